import type { WorldWishes } from '../../server/dev/newWorld.ts';
import * as route from '../../src/services/routes/names.ts';
import { type ParamsHelp, screen, type ScreenEntry, type Target } from './entry.ts';

const stacks: ScreenEntry['stacks'] = [route.ROUTE_WORKOUT_STACK];

/** In the first week of a hilly half marathon with every kind of day, two watches and 20 runs to link. */
export const hillyWorld = {
  accounts: {
    zoe: {
      plan: {
        terrain: 'Hilly',
        raceName: 'Ridge Half',
        strength: { minutes: 60, equipment: ['DB', 'BAND', 'BENCH'] },
        mobilityDay: 'FRIDAY',
        pilatesDay: 'SUNDAY',
      },
      connections: { garmin: true, coros: true },
      activities: Array.from({ length: 20 }, (_, index) => ({
        name: `Run ${index + 1}`,
        recordType: 'MANUAL' as const,
        daysAgo: 1 + 3 * index,
      })),
    },
  },
} satisfies WorldWishes;

interface ListedDay {
  __typename: string;
  id?: string;
  runType?: string;
}

const DAYS = `{ order: getActiveOrderV2 { plan { weeks { days { __typename
  ... on Day { id runType } ... on DayStrength { id } ... on DayMobility { id } ... on DayPilates { id } } } } } }`;

/** The plan's first day of a kind ("DayPilates") or run type ("HILLS"), from this week on. */
export async function findDay(ask: ParamsHelp['ask'], kind: string, week = 1): Promise<string> {
  const { order } = await ask<{ order: { plan: { weeks: { days: ListedDay[] }[] } } }>(DAYS);
  const days = order.plan.weeks.slice(week - 1).flatMap((each) => each.days);
  const id = days.find(({ __typename, runType }) => kind === __typename || kind === runType)?.id;
  if (!id) throw new Error(`The plan has no ${kind} from week ${week} on`);
  return id;
}

type Situation = Partial<Omit<ScreenEntry, 'route' | 'params'>> & { week?: number };

const description: Target = { testID: 'description' };
const whose = (as?: string) => (as ? { as } : { as: 'zoe', world: hillyWorld });

const day = (kind: string, { week, ...entry }: Situation = {}) =>
  screen(route.ROUTE_TRAIN_DAY_DETAIL, {
    ...whose(entry.as),
    stacks,
    params: async ({ ask }) => ({ dayId: await findDay(ask, kind, week) }),
    shows: description,
    ...entry,
  });

const after = (press: Target, shows: Target): Situation => ({ steps: [{ waitFor: description }, { press }], shows });

const routine = (routineType: 'WARM_UP' | 'COOL_DOWN', entry: Situation = {}) =>
  screen(route.ROUTE_WORKOUT_WARM_COOL, {
    as: 'ana',
    stacks,
    params: async ({ ask }) => ({ dayId: await findDay(ask, 'Day', 3), routineType }),
    shows: { button: /secs/ },
    ...entry,
  });

export const workout = {
  intervals: day('INTERVALS', { as: 'ana', week: 3 }),
  treadmillInMiles: day('INTERVALS', {
    as: 'zoe',
    world: { accounts: { zoe: { plan: { baseUOM: 'MILES' } } } },
    ...after({ text: /^treadmill$/i }, description),
  }),
  walkRun: day('WALK_RUN', { as: 'couch', week: 2 }),
  hills: day('HILLS'),
  longRunByEffort: day('LONG_RUN'),
  terrain: day('LONG_RUN', after({ button: /About Terrain/ }, { button: 'Done' })),
  race: day('RACE'),
  raceWithWalks: day('RACE', {
    as: 'zoe',
    world: { accounts: { zoe: { plan: { km: 42.2, weeks: 20, ability: 'BEGINNER', raceTime: '50:00' } } } },
  }),
  completed: day('Day', { as: 'ana', shows: { testID: 'linked-activity-cards' } }),
  strength: day('DayStrength'),
  strengthWithEquipment: day('DayStrength', { week: 2, shows: { text: 'Equipment Required' } }),
  mobilityWithoutCard: day('DayMobility', { flags: { mobility_pilates: false } }),
  pilates: day('DayPilates'),
  pilatesLocked: day('DayPilates', { week: 5 }),
  limitReached: day('Day', {
    as: 'limited',
    week: 5,
    ...after({ testID: 'start-workout-button' }, { text: 'Limit Reached' }),
  }),
  start: day('EASY_RUN', after({ testID: 'start-workout-button' }, { testID: 'outdoor-run-button' })),
  link: day('EASY_RUN', after({ button: 'Link Activity' }, { text: 'Run 1' })),
  nothingToLink: day('DayStrength', after({ button: 'Link Activity' }, { text: 'No activities to link' })),
  unknownDay: screen(route.ROUTE_TRAIN_DAY_DETAIL, {
    as: 'ana',
    stacks,
    params: { dayId: 'gone' },
    shows: { text: 'This workout is no longer in your plan' },
  }),

  warmUp: routine('WARM_UP'),
  coolDown: routine('COOL_DOWN'),
  exercise: routine('COOL_DOWN', {
    steps: [{ press: { button: /secs/ } }],
    leadsTo: route.ROUTE_WORKOUT_WARM_COOL_EXERCISE_MODAL,
    shows: { text: /Tip:/ },
  }),
};
