import * as route from '../../src/services/routes/names.ts';
import { type ParamsHelp, screen, type ScreenEntry } from './entry.ts';

type Entry = Omit<ScreenEntry, 'route' | 'params'>;

/** The activity of this name, as the list of activities would open it. */
export const activityNamed =
  (name: string) =>
  async ({ ask }: Pick<ParamsHelp, 'ask'>) => {
    const { page, order } = await ask<{
      page: { activities: { id: string; name: string; workoutId: string | null }[] };
      order: { planV2: { id: string; iconText: string; color: string } } | null;
    }>(
      '{ page: getAllActivities { activities { id name workoutId } } order: getActiveOrderV2 { planV2 { id iconText color } } }',
    );
    const { id, workoutId } = page.activities.find((activity) => activity.name === name)!;
    return { activityId: id, linkedPlan: workoutId ? order?.planV2 : undefined };
  };

export const activity = (name: string, entry: Entry) =>
  screen(route.ROUTE_ACTIVITY_SUMMARY, {
    as: 'varied',
    stacks: [route.ROUTE_ACTIVITY_STACK],
    params: activityNamed(name),
    ...entry,
  });

const chart = { testID: 'activity-chart' };
const notes = { testID: 'add-notes-button' };
const menu = { press: { testID: 'menu-button' } };
const toAnalysis = {
  steps: [{ waitFor: chart }, { press: { button: 'More Analysis' } }],
  leadsTo: route.ROUTE_ACTIVITY_ANALYSIS,
} satisfies Partial<Entry>;
const toLaps = {
  steps: [{ press: { button: 'VIEW DETAILS' } }],
  leadsTo: route.ROUTE_ACTIVITY_LAPS,
} satisfies Partial<Entry>;

export const activityDetail = {
  planned: activity('Round the lake with the club', { shows: chart }),
  beingClassified: activity('Run by the river', {
    as: 'zoe',
    world: { config: { runTypeSeconds: 600 }, accounts: { zoe: { activityKinds: ['unclassified'] } } },
    shows: { text: 'Analyzing...' },
  }),
  treadmill: activity('Rainy day', { shows: chart }),
  imported: activity('Lunch loop with Kelvo ✅', { flags: { merge_duplicate_activities: false }, shows: chart }),
  mergedInMiles: activity('Park and back', {
    world: { accounts: { varied: { profile: { unitOfMeasurementV2: 'MILES' } } } },
    shows: chart,
  }),
  strength: activity('Legs and core', { shows: notes }),
  manual: activity('Track, no watch', { shows: { testID: 'laps-card' } }),
  bare: activity('', { shows: notes }),
  failed: activity('Round the lake with the club', {
    faults: [{ operation: 'GetFullActivity', times: 99, error: 'Out of order' }],
    shows: { button: 'Refresh' },
  }),

  menu: activity('Round the lake with the club', { steps: [menu], shows: { testID: 'unlink-button' } }),
  deleteQuestion: activity('Legs and core', {
    steps: [menu, { press: { testID: 'delete-button' } }],
    shows: { testID: 'delete-modal' },
  }),
  // The watch broke off, and the runner has entered the whole run.
  deleteEntryQuestion: screen(route.ROUTE_ACTIVITY_SUMMARY, {
    as: 'varied',
    stacks: [route.ROUTE_ACTIVITY_STACK],
    async params({ ask }) {
      const place = await activityNamed('Park and back')({ ask });
      const { recorded } = await ask<{ recorded: { summary: { startTimestamp: number } } }>(
        'query ($id: String!) { recorded: getActivity(id: $id) { summary { startTimestamp } } }',
        { id: place.activityId },
      );
      const startTime = recorded.summary.startTimestamp;
      await ask('mutation ($input: CreateManualActivityInput!) { createManualActivity(input: $input) { id } }', {
        input: { type: 'RUN', startTime, duration: 16 * 340_000, additionalRunInfo: { distance: 16_000 } },
      });
      return place;
    },
    steps: [menu, { press: { testID: 'delete-button' } }],
    shows: { button: 'Delete your entry' },
  }),
  shoes: activity('Rainy day', { steps: [{ press: { testID: 'shoe-card' } }], shows: { text: 'Mud shoe' } }),
  poorGps: activity('Run by the river', { steps: [{ press: { testID: 'gps-signal' } }], shows: { button: 'Got it' } }),
  runTypeSuggestion: activity('Park and back', {
    steps: [{ press: { button: /Suggested/ } }],
    shows: { button: 'Confirm' },
  }),
  runTypePicker: activity('Track, no watch', {
    steps: [{ press: { button: 'Intervals' } }],
    shows: { text: 'Long Run' },
  }),

  laps: activity('Round the lake with the club', {
    ...toLaps,
    steps: [...toLaps.steps, { press: { button: /^Lap 2,/ } }],
    shows: { testID: 'lap-row' },
  }),
  analysis: activity('Rainy day', { ...toAnalysis, shows: { text: 'Avg. HR' } }),
  analysisFailed: activity('Rainy day', {
    ...toAnalysis,
    faults: [{ operation: 'GetExtraActivityData', times: 99, error: 'Out of order' }],
    shows: { button: 'Refresh' },
  }),
  edit: activity('Park and back', {
    steps: [menu, { press: { testID: 'edit-button' } }],
    leadsTo: route.ROUTE_ACTIVITY_EDIT,
    shows: { testID: 'update-button' },
  }),
  note: activity('Legs and core', {
    steps: [{ press: notes }],
    leadsTo: route.ROUTE_ACTIVITY_NOTE_MODAL,
    shows: { testID: 'save-button' },
  }),
  noteWritten: activity('Legs and core', {
    steps: [{ press: notes }, { type: 'The left calf was tight again', into: { testID: 'activity-note-input' } }],
    leadsTo: route.ROUTE_ACTIVITY_NOTE_MODAL,
    shows: { button: 'Save' },
  }),
};
