import * as route from '../../src/services/routes/names.ts';
import { type ParamsHelp, screen, type ScreenEntry, type Step } from './entry.ts';
import { findDay, hillyWorld } from './workout.ts';

type Situation = Partial<Omit<ScreenEntry, 'route' | 'params'>>;

const place = { as: 'zoe', world: hillyWorld, stacks: [route.ROUTE_STRENGTH_STACK] } satisfies Situation;
const findStrengthDay = ({ ask }: ParamsHelp) => findDay(ask, 'DayStrength');

const guided = (entry: Situation = {}) =>
  screen(route.ROUTE_STRENGTH_PARTS_OVERVIEW, {
    ...place,
    params: async (help) => ({ dayId: await findStrengthDay(help) }),
    shows: { button: 'Continue to Part 1' },
    ...entry,
  });

const next: Step = { press: { button: 'NEXT EXERCISE' } };

export const strength = {
  warmUp: guided(),
  secondExercise: guided({ steps: [next], shows: { button: 'NEXT EXERCISE' } }),
  firstPart: guided({
    steps: [{ press: { button: 'Continue to Part 1' } }, next],
    shows: { button: /^Rest/ },
  }),
  timed: guided({
    steps: [1, 2, 3].map((part) => ({ press: { button: `Continue to Part ${part}` } })),
    shows: { button: /^Timer/ },
  }),
  exercise: guided({
    steps: [{ press: { button: /reps/ } }],
    shows: { button: 'Edit' },
  }),
  leaving: guided({ steps: [next, { press: { button: 'Close' } }], shows: { testID: 'discard-modal' } }),
  unknownDay: screen(route.ROUTE_STRENGTH_PARTS_OVERVIEW, {
    ...place,
    params: { dayId: 'unknown' },
    shows: { button: 'Refresh' },
  }),
  result: screen(route.ROUTE_STRENGTH_RESULT, {
    ...place,
    params: async (help) => ({
      workoutType: 'STRENGTH',
      day: {
        __typename: 'DayStrength',
        id: await findStrengthDay(help),
        strengthTitle: 'Full Body Strength',
        strengthDescription: 'Plenty of reps with light weights, to build strength that lasts.',
        strengthType: 'FULL_BODY',
      },
      startTime: help.now - 2_500_000,
      lasted: 2_500_000,
    }),
    shows: { button: 'Save' },
  }),
  cards: screen(route.ROUTE_STRENGTH_WORKOUT, {
    ...place,
    flags: { strength_v2: true },
    params: async (help) => ({ workoutId: await findStrengthDay(help) }),
    shows: { text: 'Warm-up' },
  }),
};
