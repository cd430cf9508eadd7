import type { RunnerWishes } from '../../server/sample/wishes/index.ts';
import * as route from '../../src/services/routes/names.ts';
import { type ParamsHelp, screen, type ScreenEntry, type Step } from './entry.ts';

type Run = NonNullable<RunnerWishes['nextRuns']>[number];
type Situation = Omit<ScreenEntry, 'route' | 'params' | 'world'> & { profile?: RunnerWishes['profile'] };

const stacks: ScreenEntry['stacks'] = [route.ROUTE_RECORD_STACK];

/** Every run that a wish has replaced comes first among those from today on. */
export async function nextRunOf({ ask, now }: Pick<ParamsHelp, 'ask' | 'now'>): Promise<{ dayId: string }> {
  type Day = { id?: string; date?: string };
  const { order, userProfile } = await ask<{
    order: { plan: { weeks: { days: Day[] }[] } };
    userProfile: { timeZone: string };
  }>('{ order: getActiveOrderV2 { plan { weeks { days { ... on Day { id date } } } } } userProfile { timeZone } }');
  const today = new Date(now).toLocaleDateString('sv-SE', userProfile);
  const runs = order.plan.weeks.flatMap(({ days }) => days).filter(({ date }) => date && date.slice(0, 10) >= today);
  return { dayId: runs.sort((a, b) => a.date!.localeCompare(b.date!))[0]!.id! };
}

function live(run: Run | undefined, { profile, ...entry }: Situation) {
  const ana = { profile: { countdownTime: 0, autoPause: false, ...profile }, nextRuns: run ? [run] : [] };
  return screen(route.ROUTE_RECORD_HOME, {
    as: 'ana',
    stacks,
    world: { accounts: { ana } },
    params: run && nextRunOf,
    ...entry,
  });
}

const prepared = { testID: 'next-step-value' };
const start: Step[] = [{ waitFor: prepared }, { press: { testID: 'start-button' } }];
const running = (runMetres: number): Step[] => [...start, { waitFor: { button: 'Pause' } }, { runMetres }];
const pause: Step = { press: { button: 'Pause' } };
const finished: Step[] = [...running(2400), pause, { hold: { testID: 'finish-button' } }];

export const record = {
  freeRun: live(undefined, { shows: { button: 'Add Target / Workout' } }),
  planned: live('shortIntervals', { shows: prepared }),
  manySteps: live('manySteps', { shows: prepared }),
  hillGuide: live('hills', { shows: { testID: 'first-hill-workout-modal' } }),
  openWarmUp: live('shortIntervals', {
    profile: { workoutSettings: { openWarmup: true }, unitOfMeasurementV2: 'MILES' },
    shows: { text: 'Open Warm Up - Press Continue to Proceed' },
  }),
  onTrack: live('shortIntervals', {
    profile: { workoutSettings: { trackIntervals: true } },
    steps: [{ press: { button: 'Intervals/Tempo on Track Enabled' } }],
    shows: { button: 'Got it' },
  }),
  clearWorkout: live('shortIntervals', {
    steps: [{ waitFor: prepared }, { press: { testID: 'target-button' } }],
    shows: { button: 'Clear' },
  }),
  countdown: live('shortIntervals', {
    profile: { countdownTime: 60 },
    steps: start,
    shows: { testID: 'countdown-modal' },
  }),
  waitingForMotion: live('shortIntervals', {
    profile: { startOnMotion: true },
    steps: start,
    shows: { text: 'Start Running' },
  }),
  firstStep: live('shortIntervals', { steps: running(300), shows: { text: 'Average Pace' } }),
  inRest: live('shortIntervals', { steps: running(1060), shows: { testID: 'completed-step-container' } }),
  secondRepeat: live('shortIntervals', { steps: running(1500), shows: { testID: 'lap-distance-metric' } }),
  paused: live('shortIntervals', { steps: [...running(1500), pause], shows: { testID: 'pause-banner' } }),
  laps: live('shortIntervals', {
    steps: [...running(1500), { press: { testID: 'laps-button' } }],
    shows: { testID: 'swipe-up-label' },
  }),

  result: live('shortIntervals', {
    steps: finished,
    leadsTo: route.ROUTE_RECORD_RESULT,
    shows: { testID: 'save-button' },
  }),
  discard: live('shortIntervals', {
    steps: [...finished, { press: { testID: 'discard-button' } }],
    leadsTo: route.ROUTE_RECORD_RESULT,
    shows: { testID: 'discard-modal' },
  }),
  resultWithoutRun: screen(route.ROUTE_RECORD_RESULT, {
    as: 'ana',
    stacks,
    shows: { text: 'No workout data available' },
  }),
};
