import * as route from '../../src/services/routes/names.ts';
import { type ParamsHelp, screen, type ScreenEntry } from './entry.ts';

const stacks: ScreenEntry['stacks'] = [route.ROUTE_SECURE_ROOT, route.ROUTE_TRAIN_TAB];
const planInfo: ScreenEntry['stacks'] = [route.ROUTE_PLAN_INFO_STACK];
const plan = { button: 'Plan Introduction' };

/** A runner whose first plan is being built, for longer than anybody looks. */
export const newPlan = {
  as: 'new',
  world: { config: { planSeconds: 600 } },
  params: async ({ ask }: ParamsHelp) => {
    const input = { planId: 'TWELVE_WEEK_HALF', ability: 'INTERMEDIATE' };
    await ask('mutation ($input: CreateSubOrderInputV2!) { createSubOrderV2(input: $input) { id } }', { input });
    return undefined;
  },
} satisfies Partial<ScreenEntry>;

const overview = (entry: Omit<ScreenEntry, 'route' | 'params'>) =>
  screen(route.ROUTE_TRAIN_PLAN_OVERVIEW, { stacks, ...entry });

async function fasterFiveK({ ask }: ParamsHelp) {
  const { order } = await ask<{ order: { id: string } }>('{ order: getActiveOrderV2 { id } }');
  return { orderId: order.id, offer: { key: 'FIVE_K', secs: 1440 }, previousTimeSecs: 1530 } as const;
}

export const train = {
  overview: overview({ as: 'ana', shows: plan }),
  overviewInMiles: overview({ as: 'miles', shows: plan }),
  overviewFinished: overview({ as: 'done', shows: plan }),
  overviewUnprepared: overview({
    as: 'zoe',
    world: {
      accounts: { zoe: { plan: { km: 42.2, weeks: 18, weeksAgo: 13, raceName: 'City Marathon' }, activeWeek: 1 } },
    },
    shows: plan,
  }),
  overviewCouchTo5K: overview({ as: 'couch', shows: plan }),
  overviewWithoutToday: overview({ as: 'ana', flags: { today_screen: false }, shows: plan }),
  overviewFailed: overview({
    as: 'ana',
    faults: [{ operation: 'GetWeekDetail', times: 99, error: 'Out of order' }],
    shows: { button: 'Refresh' },
  }),
  overviewLoading: overview({
    as: 'ana',
    faults: [{ operation: 'GetWeekDetail', times: 99, delay: 15_000 }],
    shows: { testID: 'train-plan-overview-screen' },
  }),
  noPlan: overview({ as: 'new', shows: { button: 'Get started' } }),
  planBeingBuilt: screen(route.ROUTE_TRAIN_PLAN_OVERVIEW, {
    ...newPlan,
    stacks,
    shows: { testID: 'order-loading-screen' },
  }),
  welcomeBack: overview({ as: 'away', shows: { text: 'Continue plan' } }),
  restartWarning: overview({
    as: 'away',
    steps: [{ press: { text: 'Restart current plan' } }],
    shows: { button: 'OK' },
  }),

  raceTimeOffer: screen(route.ROUTE_UPDATE_RACE_TIME, {
    as: 'ana',
    stacks,
    params: fasterFiveK,
    shows: { button: 'Not now' },
  }),
  paceOffer: screen(route.ROUTE_PACE_ADAPTABILITY_UPDATE, {
    as: 'ana',
    stacks,
    params: async (help) => ({ ...(await fasterFiveK(help)), trainingStatus: 'CONFIDENT_BEATING_TARGETS' as const }),
    shows: { button: 'Update pace' },
  }),
  rebuildingPlan: screen(route.ROUTE_UPDATE_RACE_TIME, {
    as: 'ana',
    world: { config: { planSeconds: 600 } },
    stacks,
    params: fasterFiveK,
    steps: [{ press: { button: 'Update' } }],
    shows: { testID: 'order-loading-screen' },
  }),
  // Perhaps for want of a signal.
  rebuildingSlowly: screen(route.ROUTE_UPDATE_RACE_TIME, {
    as: 'ana',
    world: { config: { planSeconds: 600 } },
    stacks,
    params: fasterFiveK,
    steps: [{ press: { button: 'Update' } }],
    shows: { button: 'Go on without waiting' },
  }),

  halfway: screen(route.ROUTE_PLAN_MILESTONE, {
    as: 'ana',
    params: { isPlanHalfway: true },
    shows: { text: 'Halfway there, Ana!' },
  }),
  planComplete: screen(route.ROUTE_PLAN_MILESTONE, {
    as: 'done',
    params: { isPlanHalfway: false },
    shows: { text: 'Congratulations Done, you did it!' },
  }),

  introduction: screen(route.ROUTE_TRAIN_PLAN_INTRO, {
    as: 'ana',
    stacks: planInfo,
    shows: { text: 'Hi Ana, welcome to your Half Marathon' },
  }),
  runType: screen(route.ROUTE_TRAIN_PLAN_INTRO, {
    as: 'ana',
    stacks: planInfo,
    steps: [{ waitFor: { text: 'Hi Ana, welcome to your Half Marathon' } }, { press: { button: 'Intervals' } }],
    leadsTo: route.ROUTE_TRAIN_WORKOUT_DETAILS_MODAL,
    shows: { text: /^Intervals are fast repeats/ },
  }),
  meetCoach: screen(route.ROUTE_TRAIN_PLAN_INTRO, {
    as: 'ana',
    stacks: planInfo,
    steps: [{ press: { button: /^Zuvo Marlow/ } }],
    leadsTo: route.ROUTE_MEET_COACH,
    shows: { text: /^I have coached runners/ },
  }),
};
