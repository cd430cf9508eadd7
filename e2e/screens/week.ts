import * as route from '../../src/services/routes/names.ts';
import { screen, type ScreenEntry } from './entry.ts';

const stacks: ScreenEntry['stacks'] = [route.ROUTE_SECURE_ROOT, route.ROUTE_TRAIN_TAB];
const asHome = { today_screen: false };

const page = (weekIndex: number | undefined, entry: Omit<ScreenEntry, 'route' | 'params'>) =>
  screen(route.ROUTE_TRAIN_WEEK_DETAIL, { stacks, params: { weekIndex }, ...entry });

export const week = {
  current: page(undefined, { as: 'ana', shows: { button: 'Record Run' } }),
  asHome: page(undefined, { as: 'miles', flags: asHome, shows: { button: 'Record Run' } }),
  past: page(2, { as: 'ana', shows: { button: 'Go to current week' } }),
  rearranged: page(undefined, { as: 'busy', shows: { button: 'Record Run' } }),
  menu: page(undefined, { as: 'ana', steps: [{ press: { button: 'Week 3' } }], shows: { text: 'Week 7' } }),
  skipAhead: page(6, { as: 'ana', steps: [{ press: { button: 'Skip to week' } }], shows: { button: 'Skip ahead' } }),
  runType: page(undefined, {
    as: 'ana',
    steps: [{ press: { button: 'Record Run' } }],
    shows: { button: 'Treadmill Run' },
  }),
  schedule: screen(route.ROUTE_TRAIN_WEEK_EDIT, {
    as: 'busy',
    stacks,
    params: { weekIndex: 2 },
    flags: { rearrange_week_v2: false },
    steps: [{ press: { button: /^Edit Time: Relaxed Run/ } }],
    shows: { testID: 'add-time-switch' },
  }),
  planCompleted: page(undefined, { as: 'done', shows: { button: 'START PLAN' } }),
  aboutNextPlan: page(undefined, {
    as: 'done',
    steps: [{ press: { button: 'LEARN MORE' } }],
    leadsTo: route.ROUTE_NEW_PLAN_LEARN_MORE,
    shows: { button: 'Close' },
  }),
  failed: page(undefined, {
    as: 'ana',
    flags: asHome,
    faults: [{ operation: 'GetWeekDetail', times: 99, status: 500 }],
    shows: { button: 'Refresh' },
  }),
};
