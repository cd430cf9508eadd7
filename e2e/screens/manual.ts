import * as route from '../../src/services/routes/names.ts';
import { screen, type ScreenEntry, type Step } from './entry.ts';

const step = (entry: Omit<ScreenEntry, 'route' | 'params'>) =>
  screen(route.ROUTE_MANUAL_ACTIVITY_TYPE, { as: 'ana', stacks: [route.ROUTE_MANUAL_ACTIVITY_STACK], ...entry });

const details = { leadsTo: route.ROUTE_MANUAL_ACTIVITY_DETAILS } as const;
const tempo: Step = { press: { testID: 'manual-activities-types-tempo' } };
const addLap: Step[] = [tempo, { press: { text: 'Configure Laps' } }, { press: { text: 'Add New Lap' } }];

export const manual = {
  type: step({ as: 'couch', shows: { text: 'Walk-Run' } }),
  run: step({ ...details, steps: [tempo], shows: { text: 'Configure Laps' } }),
  strength: step({
    ...details,
    steps: [{ press: { testID: 'manual-activities-types-strength' } }],
    shows: { text: 'Total Time' },
  }),
  date: step({
    ...details,
    steps: [tempo, { press: { testID: 'manual-activity-details-screen-date-selector' } }],
    shows: { button: 'Done' },
  }),
  discard: step({ ...details, steps: [tempo, { press: { button: 'Close' } }], shows: { button: 'Discard' } }),
  laps: step({ leadsTo: route.ROUTE_MANUAL_ACTIVITY_LAPS, steps: addLap, shows: { text: 'LAP 1' } }),
  emptyLap: step({
    ...details,
    steps: [...addLap, { press: { button: 'Save' } }],
    shows: { text: 'Found laps with no distance or time' },
  }),
  summary: screen(route.ROUTE_MANUAL_ACTIVITY_SUMMARY, {
    as: 'ana',
    stacks: [route.ROUTE_MANUAL_ACTIVITY_STACK],
    shows: { testID: 'manual-activity-summary-screen-save' },
  }),
};
