import * as route from '../../src/services/routes/names.ts';
import { screen, type ScreenEntry } from './entry.ts';

type Entry = Omit<ScreenEntry, 'route' | 'params'>;

const stacks: ScreenEntry['stacks'] = [route.ROUTE_SECURE_ROOT, route.ROUTE_ACTIVITIES_TAB];
const card = { testID: 'activity-summary-card' };

const home = (entry: Entry) => screen(route.ROUTE_ACTIVITIES_HOME, { stacks, ...entry });
const performance = (entry: Entry) =>
  screen(route.ROUTE_ACTIVITIES_HOME, { stacks, params: { activitiesTab: 'performance' }, ...entry });
const unsynced = (entry: Entry) =>
  screen(route.ROUTE_ACTIVITIES_UNSYNCED, { stacks: [route.ROUTE_ACTIVITIES_STACK], ...entry });

/** The runner with years of activities, whom Garmin's prompt leaves alone. */
export const veteran = {
  as: 'history',
  world: { accounts: { history: { connections: { garmin: true } } } },
} satisfies Partial<Entry>;

/** Five kilometres in half an hour, as the phone keeps them. */
export const keptRun = (id: string, name: string, startTimestamp: number) => ({
  id,
  name,
  type: 'RUN',
  recordType: 'PHONE',
  workoutId: '',
  waypoints: [],
  laps: [],
  summary: {
    startTimestamp,
    endTimestamp: startTimestamp + 1_800_000,
    totalTime: 1_800_000,
    movingTime: 1_800_000,
    distance: 5000,
    averageSpeed: 5000 / 1800,
  },
});

const MORNING = Date.UTC(2026, 2, 3, 8);
const placeAfter = (seconds: number) => ({
  timestamp: MORNING + seconds * 1000,
  movingTime: seconds * 1000,
  distance: (seconds * 5000) / 1800,
  latitude: 51.5 + seconds / 40_000,
  longitude: -0.17,
  elevation: 20,
  speed: 5000 / 1800,
  accuracy: 5,
  stepIndex: 0,
  lapIndex: 0,
});
const stuck = {
  as: 'ana',
  faults: [{ path: 'rodWorkoutUpload', times: 99, delay: 15_000 }],
  stored: {
    RECORD_WORKOUTS: [keptRun('kept', 'Tuesday Morning Run', MORNING)],
    APPLE_HEALTH_WORKOUTS: [
      { id: 'health', name: 'Outdoor Run', recordType: 'APPLE_FITNESS', startTimestamp: MORNING },
    ],
  },
} satisfies Partial<Entry>;

const failing = (operation: string) => [{ operation, times: 99, error: 'Out of order' }];
const hint = { button: 'Scroll to see previous weeks' };

export const activities = {
  list: home({ as: 'ana', shows: card }),
  listInMiles: home({ as: 'miles', shows: card }),
  listOfYears: home({ ...veteran, shows: card }),
  typeFilter: home({ as: 'ana', steps: [{ press: { button: 'Workout Type' } }], shows: { text: 'Brick Run' } }),
  filtered: home({
    ...veteran,
    steps: [
      { press: { button: 'Workout Type' } },
      { press: { testID: 'filter-option-MOBILITY' } },
      { press: { testID: 'filter-option-PILATES' } },
      { press: { testID: 'close-button' } },
    ],
    shows: { button: /^Workout Type ?2$/ },
  }),
  syncing: home({ ...stuck, shows: { text: '2 activities syncing...' } }),
  runToSave: home({
    as: 'ana',
    stored: {
      RECORD_ACTIVITY: keptRun('finished', 'Tuesday Morning Run', MORNING),
      RECORD_ACTIVITY_STATUS: 'finished',
      // A run without any is dropped as soon as the recorder has loaded.
      RECORD_WAYPOINTS: { waypoints: [placeAfter(0), placeAfter(1800)] },
    },
    shows: { text: 'Your activity is finished. Tap here to save it.' },
  }),
  garminPrompt: home({ as: 'history', shows: { button: 'Reconnect' } }),
  none: home({ as: 'new', shows: { button: 'Record Run' } }),
  loading: home({
    as: 'ana',
    faults: [{ operation: 'GetPerformanceSummaries', times: 99, delay: 15_000 }],
    shows: { testID: 'activities-list-skeleton' },
  }),
  failed: home({ as: 'ana', faults: failing('GetPerformanceSummaries'), shows: { button: 'Refresh' } }),
  listFailed: home({
    as: 'ana',
    faults: failing('GetAllActivitiesByDate'),
    shows: { text: 'Could not load activities' },
  }),

  performance: performance({
    as: 'ana',
    world: { accounts: { ana: { activities: [{ daysAgo: 0, hour: 0, week: 3 }] } } },
    shows: { text: 'Kelvo Score' },
  }),
  completedPlan: performance({ as: 'done', shows: { text: 'Completed Plans' } }),
  performanceByMonth: performance({
    ...veteran,
    steps: [
      { press: hint },
      { press: { testID: 'timewindow-dropdown-button' } },
      { press: { testID: 'dropdown-option-month' } },
    ],
    shows: { text: 'VIEW BY: MONTH' },
  }),

  unsynced: unsynced({ ...stuck, shows: { button: 'Sync activities' } }),
  unsyncedDeletion: unsynced({
    ...stuck,
    steps: [{ press: { button: 'Delete all' } }],
    shows: { text: 'Delete 2 Activities?' },
  }),
  unsyncedNone: unsynced({ as: 'ana', shows: { text: 'No unsynced activities' } }),
} satisfies Record<string, ScreenEntry>;
