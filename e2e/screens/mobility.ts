import * as route from '../../src/services/routes/names.ts';
import { screen, type ScreenEntry, type Step } from './entry.ts';
import { findDay, hillyWorld } from './workout.ts';

const press = (...buttons: string[]): Step[] => buttons.map((button) => ({ press: { button } }));

type Details = Pick<ScreenEntry, 'world' | 'faults' | 'steps' | 'shows'> & {
  kind?: 'DayMobility' | 'DayPilates';
  week?: number;
};

/** A class, opened from its day. */
const video = ({ kind = 'DayMobility', week, steps = [], ...entry }: Details) =>
  screen(route.ROUTE_TRAIN_DAY_DETAIL, {
    as: 'zoe',
    world: hillyWorld,
    stacks: [route.ROUTE_WORKOUT_STACK],
    params: async ({ ask }) => ({ dayId: await findDay(ask, kind, week) }),
    leadsTo: route.ROUTE_MOBILITY_PILATES_VIDEO,
    ...entry,
    steps: [...press('Play video'), ...steps],
  });

const loaded: Step = { waitFor: { text: '/30:00' } };

export const mobility = {
  day: screen(route.ROUTE_WHAT_MOBILITY_PILATES_DAYS, {
    as: 'friend',
    stacks: [route.ROUTE_MOBILITY_PILATES_ONBOARDING_STACK],
    params: { workoutType: 'PILATES' },
    shows: { text: 'Please select a day to continue' },
  }),
  editDay: screen(route.ROUTE_PLAN_EDIT_WHAT_MOBILITY_PILATES_DAYS, {
    as: 'veteran',
    stacks: [route.ROUTE_PLAN_EDIT_STACK],
    params: { workoutType: 'MOBILITY', selectedDays: 'THURSDAY' },
    shows: { button: 'Update' },
  }),
  class: video({ steps: [loaded], shows: { button: 'Start' } }),
  castTo: video({ steps: [loaded, ...press('Cast to a television')], shows: { text: 'Kitchen display' } }),
  casting: video({
    kind: 'DayPilates',
    steps: [
      loaded,
      ...press('Cast to a television', 'Connect: Living room TV'),
      { waitFor: { button: 'Pause / Stop' } },
      ...press('Cast to a television'),
    ],
    shows: { button: 'Disconnect' },
  }),
  result: screen(route.ROUTE_MOBILITY_PILATES_RESULT, {
    as: 'zoe',
    world: hillyWorld,
    stacks: [route.ROUTE_MOBILITY_PILATES_STACK],
    params: async ({ ask, now }) => ({
      workoutType: 'MOBILITY',
      day: { __typename: 'DayMobility', id: await findDay(ask, 'DayMobility'), mobilityTitle: 'Loose Hips' },
      startTime: now - 1_500_000,
    }),
    shows: { button: 'Save' },
  }),
  classFailed: video({
    kind: 'DayPilates',
    week: 3,
    world: { accounts: { zoe: { plan: { pilatesDay: 'SUNDAY', weeksAgo: 2 } } } },
    // No answer is spoilt: its stream has gone, which the app is right to log.
    faults: [],
    shows: { button: 'Go back' },
  }),
};
