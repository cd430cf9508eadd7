import * as route from '../../src/services/routes/names.ts';
import { screen, type ScreenEntry } from './entry.ts';

const today: ScreenEntry['stacks'] = [route.ROUTE_SECURE_ROOT, route.ROUTE_TODAY_TAB];
const train: ScreenEntry['stacks'] = [route.ROUTE_SECURE_ROOT, route.ROUTE_TRAIN_TAB];
const flags = { rearrange_week_v2: false };

const editor = (weekIndex: number, entry: Omit<ScreenEntry, 'route' | 'params'>) =>
  screen(route.ROUTE_TRAIN_WEEK_EDIT, { stacks: train, params: { weekIndex }, ...entry });

export const calendar = {
  weeks: screen(route.ROUTE_TRAINING_CALENDAR, { as: 'ana', stacks: today, shows: { text: 'Week 3' } }),
  weeksWithMoves: screen(route.ROUTE_TRAINING_CALENDAR, { as: 'busy', stacks: today, shows: { text: 'W3' } }),
  // Whoever has a plan sees it all the same.
  weeksFailed: screen(route.ROUTE_TRAINING_CALENDAR, {
    as: 'new',
    stacks: today,
    faults: [{ operation: 'GetTrainingCalendar', times: 99, error: 'Out of order' }],
    shows: { button: 'Refresh' },
  }),

  week: editor(3, { as: 'ana', shows: { button: /^Add, / } }),
  weekCompleted: editor(1, { as: 'busy', shows: { button: /^Add, / } }),
  weekEmptied: editor(4, { as: 'busy', stacks: today, shows: { button: /^Add, / } }),

  list: editor(3, { as: 'ana', flags, shows: { testID: 'workout-pill' } }),
  listOfTwoRuns: editor(3, {
    as: 'ana',
    world: {
      accounts: {
        ana: { schedule: { moves: [{ from: { week: 3, day: 'THURSDAY' }, to: { week: 3, day: 'TUESDAY' } }] } },
      },
    },
    flags,
    shows: { testID: 'workout-pill' },
  }),
  listOfRuns: editor(2, { as: 'couch', stacks: today, flags, shows: { testID: 'workout-pill' } }),
};
