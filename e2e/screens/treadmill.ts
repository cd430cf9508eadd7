import type { RunnerWishes } from '../../server/sample/wishes/index.ts';
import * as route from '../../src/services/routes/names.ts';
import { screen, type ScreenEntry, type Step } from './entry.ts';
import { nextRunOf } from './record.ts';

type Situation = Omit<ScreenEntry, 'route' | 'params' | 'world'> & { profile?: RunnerWishes['profile'] };

const stacks: ScreenEntry['stacks'] = [route.ROUTE_RECORD_STACK];

/** Ana's next run is 600 m, twice 400 m with a rest, and 600 m. */
const planned = ({ profile, ...entry }: Situation) =>
  screen(route.ROUTE_RECORD_TREADMILL_HOME, {
    as: 'ana',
    stacks,
    world: { accounts: { ana: { nextRuns: ['shortIntervals'], ...(profile && { profile }) } } },
    params: nextRunOf,
    ...entry,
  });

const prepared = { testID: 'next-step-value' };
const acknowledge: Step = { press: { button: 'I acknowledge' } };
const pressStart: Step[] = [{ waitFor: prepared }, { press: { testID: 'start-button' } }];
const pressConnect: Step = { press: { testID: 'connect-button' } };
const nextLap: Step = { hold: { testID: 'lap-button' } };
const pause: Step = { press: { button: 'Pause' } };
/** The browser's machine, or that of the phone tests. */
const machine = { text: /^(FullControl|BeltOne)-/ };

const listing: Step[] = [pressConnect, acknowledge, pressConnect];
const connected: Step[] = [
  ...listing,
  { press: machine },
  { waitFor: { text: 'Speed Control' } },
  { press: { button: 'Done' } },
];
const counting: Step[] = [...pressStart, acknowledge, { waitFor: { testID: 'countdown-modal' } }];
// Metres stand for time here: 20 of them take six seconds.
const runningIndoors: Step[] = [...counting, { runMetres: 20 }, { waitFor: { button: 'Pause' } }, { runMetres: 60 }];
const driven = [...connected, ...runningIndoors];
const finishing: Step[] = [
  { runMetres: 200 },
  nextLap,
  { runMetres: 100 },
  pause,
  { hold: { testID: 'finish-button' } },
];
const estimatedResult = [...runningIndoors, ...finishing];
const lapMenu: Step[] = [...estimatedResult, { press: { button: 'Edit lap 1' } }];
const result = (entry: Situation) => planned({ leadsTo: route.ROUTE_RECORD_TREADMILL_RESULT, ...entry });

export const treadmill = {
  freeRun: screen(route.ROUTE_RECORD_TREADMILL_HOME, {
    as: 'indoors',
    stacks,
    shows: { button: 'Add Target / Workout' },
  }),
  oldPlan: screen(route.ROUTE_RECORD_TREADMILL_HOME, {
    as: 'classic',
    stacks,
    shows: { testID: 'upgrade-plan-modal' },
  }),
  planned: planned({ shows: prepared }),
  disclaimer: planned({ steps: pressStart, shows: { testID: 'disclaimer-modal' } }),
  connectDisclaimer: planned({ steps: [pressConnect], shows: { testID: 'connected-treadmill-disclaimer-modal' } }),
  machines: planned({ steps: listing, shows: machine }),
  connected: planned({ steps: connected, shows: { button: / connected$/ } }),
  countdown: planned({ profile: { countdownTime: 60 }, steps: counting, shows: { button: 'Cancel' } }),
  estimated: planned({
    profile: { unitOfMeasurementV2: 'MILES' },
    steps: runningIndoors,
    shows: { text: 'Est. Lap Speed' },
  }),
  driven: planned({ steps: driven, shows: { button: 'Increase incline' } }),
  openWarmUp: planned({
    profile: { workoutSettings: { openWarmup: true } },
    steps: runningIndoors,
    shows: { testID: 'lap-info-panel' },
  }),
  rest: planned({
    steps: [...runningIndoors, nextLap, { runMetres: 40 }, nextLap, { runMetres: 40 }],
    shows: { testID: 'rest-timer' },
  }),
  laps: planned({
    steps: [...runningIndoors, nextLap, { runMetres: 40 }, { press: { testID: 'laps-button' } }],
    shows: { testID: 'swipe-up-label' },
  }),
  paused: planned({ steps: [...driven, pause], shows: { testID: 'pause-banner' } }),
  safetyKey: planned({ steps: [...driven, { treadmill: 'safetyKey' }], shows: { text: 'Safety Key Pulled' } }),
  lostLink: planned({ steps: [...driven, { treadmill: 'loseLink' }], shows: { text: 'Treadmill Issue' } }),
  machineChosen: planned({ steps: [...listing, { press: machine }], shows: { text: 'Speed Control' } }),

  resultMeasured: result({
    steps: [...driven, pause, { hold: { testID: 'finish-button' } }],
    shows: { testID: 'save-button' },
  }),
  resultEstimated: result({ steps: estimatedResult, shows: { button: 'Edit lap 1' } }),
  resultLapMenu: result({ steps: lapMenu, shows: { button: 'Edit speed' } }),
  resultLapEdit: result({
    steps: [...lapMenu, { press: { button: 'Edit distance and speed' } }],
    shows: { button: 'Confirm lap 1' },
  }),
  resultConfirmation: result({
    steps: [...estimatedResult, { press: { testID: 'save-button' } }],
    leadsTo: route.ROUTE_RECORD_LAP_CONFIRMATION,
    shows: { testID: 'proceed-button' },
  }),
  resultWithoutRun: screen(route.ROUTE_RECORD_TREADMILL_RESULT, {
    as: 'ana',
    stacks,
    shows: { text: 'No workout data available' },
  }),
};
