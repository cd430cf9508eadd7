import * as route from '../../src/services/routes/names.ts';
import { type ParamsHelp, screen, type ScreenEntry, type Step } from './entry.ts';

type Situation = Omit<ScreenEntry, 'route' | 'params'>;

const flow: Pick<Situation, 'as' | 'stacks'> = { as: 'ana', stacks: [route.ROUTE_INSTANT_WORKOUTS_STACK] };
export const tourSeen = { HAS_VIEWED_INSTANT_WORKOUTS_ONBOARDING: true };

const type = (launchScreen: 'RecordActivityHome' | 'TrainWeekEdit', entry: Situation) =>
  screen(route.ROUTE_INSTANT_WORKOUTS_TYPE, { ...flow, stored: tourSeen, params: { launchScreen }, ...entry });

const goal = (workoutType: 'EASY_RUN' | 'LONG_RUN' | 'HILLS' | 'INTERVALS' | 'RACE', entry: Situation) =>
  screen(route.ROUTE_INSTANT_WORKOUTS_RUN_GOAL, {
    ...flow,
    stored: tourSeen,
    params: { activityType: 'RUN', workoutType, launchScreen: 'TodayHome', presetDistance: 10_000 },
    ...entry,
  });

const tour = (entry: Situation) => screen(route.ROUTE_INSTANT_WORKOUTS_ONBOARDING, { ...flow, ...entry });

/** Ana's easy run of today. */
export async function todaysOneOff({ ask }: Pick<ParamsHelp, 'ask'>) {
  const { all } = await ask<{ all: { id: string; runType: string }[] }>(
    '{ all: getInstantWorkouts(input: {}) { id runType } }',
  );
  return { dayId: all.find(({ runType }) => runType === 'EASY_RUN')!.id };
}

const detail = (entry: Situation) =>
  screen(route.ROUTE_INSTANT_WORKOUT_DETAIL, {
    as: 'ana',
    stacks: [route.ROUTE_WORKOUT_STACK],
    params: todaysOneOff,
    ...entry,
  });

const benchmarkKnown: Step = { waitFor: { text: /^current estimated$/i } };
const goOn: Step[] = [benchmarkKnown, { press: { testID: 'continue' } }];
const next: Step = { press: { testID: 'next-button' } };
const list = { steps: goOn, leadsTo: route.ROUTE_INSTANT_WORKOUTS_RECOMMENDATIONS } as const;

export const instant = {
  type: type('RecordActivityHome', { shows: { text: "Today's workouts" } }),
  typeForDay: type('TrainWeekEdit', { shows: { testID: 'iw-types-race' } }),
  longRun: goal('LONG_RUN', { shows: { text: /^current estimated$/i } }),
  noPlan: goal('EASY_RUN', { as: 'new', shows: { text: /based of a recent personal best/ } }),
  race: goal('RACE', { as: 'miles', shows: { text: /\/mi$/ } }),
  picker: goal('HILLS', { steps: [{ press: { testID: 'distance-picker' } }], shows: { button: 'Done' } }),
  presets: goal('LONG_RUN', {
    steps: [{ press: { button: 'Preset Distance' } }],
    leadsTo: route.ROUTE_INSTANT_WORKOUTS_GOAL_PRESETS,
    shows: { text: 'Half Marathon' },
  }),
  benchmark: goal('HILLS', {
    steps: [{ press: { text: /^current estimated$/i } }],
    leadsTo: route.ROUTE_INSTANT_WORKOUTS_BENCHMARK,
    shows: { text: 'Use this pace to update my plan' },
  }),
  planUpdate: screen(route.ROUTE_INSTANT_WORKOUTS_PLAN_BENCHMARK_UPDATE_SCREEN, {
    ...flow,
    params: async ({ ask }) => ({
      orderId: (await ask<{ order: { id: string } }>('{ order: getActiveOrderV2 { id } }')).order.id,
      planBenchmark: { distance: 'TEN_K' as const, secs: 2940 },
      previousTimeSecs: 3120,
      raceTerrain: 'Flat' as const,
      launchScreen: 'TodayHome' as const,
    }),
    shows: { text: /estimated finishing time/ },
  }),
  recommendations: goal('HILLS', { ...list, shows: { testID: 'see-more' } }),
  recommendationsFailed: goal('HILLS', {
    ...list,
    faults: [{ operation: 'GetRunWorkoutRecommendations', status: 500 }],
    shows: { text: /^Something went wrong/ },
  }),
  more: goal('LONG_RUN', {
    steps: [...goOn, { press: { testID: 'see-more' } }],
    leadsTo: route.ROUTE_INSTANT_WORKOUTS_SEE_MORE_RECOMMENDATIONS,
    shows: { text: 'Recommended workouts' },
  }),
  recommendation: goal('INTERVALS', {
    steps: [...goOn, { press: { testID: 'recommendation-card' } }],
    leadsTo: route.ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS,
    shows: { testID: 'iw-select-recommendation' },
  }),
  tour: tour({ shows: { text: 'Welcome to Instant Workouts!' } }),
  tourEnd: tour({ steps: [next, next, next, next], shows: { button: 'Done' } }),
  detail: detail({ shows: { testID: 'start-workout-button' } }),
  remove: detail({ steps: [{ press: { text: /^remove$/i } }], shows: { text: 'Delete workout?' } }),
  gone: screen(route.ROUTE_INSTANT_WORKOUT_DETAIL, {
    as: 'ana',
    stacks: [route.ROUTE_WORKOUT_STACK],
    params: { dayId: 'instant_gone' },
    shows: { text: 'This workout is no longer available' },
  }),
};
