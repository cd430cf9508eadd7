import type { EstimatedRaceTimeTypeV2, RaceTerrain } from '../../src/api/enums.ts';
import { mondayOf, parseDay, utcDayOf } from '../../src/services/calendarDay.ts';
import { profileOf, todayOf } from '../account/profiles.ts';
import type { RunnerContext } from '../context.ts';
import {
  allowedAbilities,
  allowedStartDates,
  allowedWeeks,
  estimateKeyOf,
  fiveKSecondsOf,
  MOST_WEEKS,
  type StrengthAnswers,
  weekCountOf,
  weekdayNumber,
  WEEKDAYS,
} from '../plan/index.ts';
import { raceById } from '../race/races.ts';
import { Refusal } from '../refusal.ts';
import type { Resolvers } from '../schema.ts';
import { weeks } from '../workout/workouts.ts';
import { answersOf, changedAnswers, checkRaceTime, isEditLimited } from './answers.ts';
import { CATALOGUE, generatedPlanId, planById, plansForGoal } from './catalogue.ts';
import { activeWeekOf, createOrder, rebuildOrder, restartOrder } from './changes.ts';
import { mileagesFor } from './comeback.ts';
import { documentAddress } from './document.ts';
import { adaptabilityOf, raceEstimateWith, raceTimeOfferOf } from './offers.ts';
import {
  activeOrder,
  cataloguePlanOf,
  engineVersionOf,
  latestAnswers,
  NEWEST_ENGINE,
  NEWEST_PLAN_VERSION,
  type Order,
  orders,
  ownOrder,
  planAnswers,
  statusOf,
} from './orders.ts';
import { planOf } from './plan.ts';
import { raceDayOf } from './raceDay.ts';
import { copyFor, sharedDetails, sharesOf } from './sharing.ts';

const WEEK = 7 * 86_400_000;
const refuse = (limit: 'EDIT' | 'TIME') =>
  limit === 'EDIT'
    ? ({ __typename: 'UpdateOrderEditLimit', message: 'You have changed your plan too often.' } as const)
    : ({ __typename: 'UpdateOrderTimeLimit', message: 'This plan can no longer be changed.' } as const);

const asOrder = (order: Order) => ({ __typename: 'Order' as const, ...order });

function current(context: RunnerContext): Order {
  const order = activeOrder(context);
  if (!order) throw new Refusal('There is no active plan');
  return order;
}

/** Reads what the runner has told last, whose weeks may still be being built. */
const told =
  <Value>(read: (order: Order) => Value) =>
  (order: Order) =>
    read({ ...order, answers: latestAnswers(order) });

const readKm = (km: number | null | undefined) => km || 5;

function weeksOf(start: string | null | undefined, end: string | null | undefined) {
  const [startDate, endDate] = [parseDay(start), parseDay(end)];
  return startDate && endDate ? Math.min(MOST_WEEKS, weekCountOf({ startDate, endDate })) : undefined;
}

export const resolvers: Resolvers = {
  Query: {
    getActiveOrderV2: (_, _args, context) => activeOrder(context) ?? null,
    getOrderInfo: (_, { orderId }, context) => ownOrder(context, orderId),
    getAllOrders: (_, _args, context) =>
      orders(context)
        .ofRunner(context.runner)
        .filter(({ disabled, hasPlan, active }) => !disabled && (hasPlan || active))
        .toReversed()
        .map((order) => summaryOf(context, order)),
    hasV1Orders: (_, _args, context) =>
      orders(context)
        .ofRunner(context.runner)
        .some(({ model }) => model === 'V1'),
    getEngineVersion: () => NEWEST_ENGINE,

    plansV2: () => CATALOGUE,
    plansV3: () => CATALOGUE,
    getPlanMetadata: (_, { input }) => {
      const km = Math.min(50, Math.max(3, readKm(input.raceDistance)));
      return planById(generatedPlanId(km, allowedWeeks({ raceKm: km }).min + 2)) ?? null;
    },
    getRecommendations: (_, { goal, ability }) =>
      plansForGoal(goal)
        .filter(({ excludedAbilities }) => !excludedAbilities.includes(ability))
        .map(({ id }) => id),
    getSharePlanDetailsV3: (_, { input }, context) => sharedDetails(context, input),

    getAbilities: (_, { goal }) => {
      const plans = plansForGoal(goal);
      return (
        [
          'NEW_TO_RUNNING',
          'RETURNING_TO_RUNNING',
          'BEGINNER',
          'INTERMEDIATE',
          'ADVANCED',
          'ELITE',
          'ELITE_PLUS',
        ] as const
      ).filter((ability) => plans.some(({ excludedAbilities }) => !excludedAbilities.includes(ability)));
    },
    getAllowedAbilities: (_, { input }) =>
      allowedAbilities(
        {
          raceKm: readKm(input.raceDistance),
          runsPerWeek: input.runsPerWeek,
          weeklyKm: input.currentWeeklyMileage,
          longestKm: input.currentLongestRun,
        },
        weeksOf(input.planStartDate, input.raceDate),
      ),
    getAllowedStartDates: (_, { input }, context) =>
      allowedStartDates({ ...input, raceKm: readKm(input.raceDistance) }, parseDay(input.raceDate) ?? farDay(context)),
    getAllowedNumberOfWeeks: (_, { input }) => allowedWeeks({ ...input, raceKm: readKm(input.raceDistance) }),
    getUserDefaultMileages: (_, { input }, context) =>
      mileagesFor(
        context,
        {
          ...input,
          raceKm: readKm(input.raceDistance),
          mode: input.trainingMode,
          // A plan that has begun would be joined in this week.
          firstWeek: weeksOf(input.planStartDate, todayOf(context)),
        },
        weeksOf(input.planStartDate, input.goalRaceDate),
      ),
    getEstimatedRaceTime: (_, { input }, context) => {
      checkRaceTime(input.benchmarkRaceTime, input.benchmarkRaceDistance);
      const fiveK = fiveKSecondsOf(input.benchmarkRaceTime, input.benchmarkRaceDistance);
      return { estimatedRaceTime: raceEstimateWith(context, ownOrder(context, input.orderId), fiveK) };
    },
  },

  Mutation: {
    createSubOrderV2: (_, { input }, context) => {
      // An order from the catalogue names no unit.
      const baseUOM = input.baseUOM ?? profileOf(context).unitOfMeasurementV2;
      createOrder(context, {
        answers: copyFor(context, input.orderSeed, answersOf({ ...input, baseUOM })),
        planId: input.planId ?? 'EIGHT_WEEK_5K_IMPROVEMENT',
        model: input.runningModelVersion ?? 'V1',
        copiedFrom: input.orderSeed,
      });
      return profileOf(context);
    },
    updateParameters: (_, { input }, context) => {
      const order = current(context);
      if (order.limits?.timeLimit) return refuse('TIME');
      if (isEditLimited(order, input)) return refuse('EDIT');
      const isTimed = Boolean(input.estimatedRaceTime ?? input.estimatedRaceTimeType);
      const answers = changedAnswers(order, input, todayOf(context));
      const rebuilt = rebuildOrder(context, order, { answers, ...(isTimed && { isTimed }) });
      // An offer that was taken is used up.
      if (input.updateType === 'PB') noteOffer(context, 'raceTime');
      return asOrder(input.estimatedRaceTime ? noteOffer(context, 'newPaces') : rebuilt);
    },
    updateStrengthV2: (_, { input }, context) => {
      const order = current(context);
      const former: StrengthAnswers = latestAnswers(order).strength ?? {
        ability: 'BEGINNER',
        goal: 'RUNNING_FOCUS',
        sessionsPerWeek: 0,
        days: [],
        minutes: 30,
        equipment: ['BW'],
      };
      const strength: StrengthAnswers = {
        ability: input.ability ?? former.ability,
        goal: input.goal ?? former.goal,
        sessionsPerWeek: input.sessionsPerWeek ?? former.sessionsPerWeek,
        days: input.daysAvailable?.map((day) => weekdayNumber(day)!) ?? former.days,
        minutes: Number(input.timeAvailable) || former.minutes,
        equipment: input.equipmentAvailable ?? former.equipment,
      };
      const answers = { ...latestAnswers(order), strength: strength.sessionsPerWeek > 0 ? strength : null };
      return rebuildOrder(context, order, { answers });
    },
    updateMobilityPilates: (_, { input }, context) => {
      const order = current(context);
      const field = input.workoutType === 'MOBILITY' ? 'mobilityDay' : 'pilatesDay';
      return rebuildOrder(context, order, { answers: { ...latestAnswers(order), [field]: input.dayOfWeek ?? null } });
    },
    updateCustomPlanName: (_, { input }, context) =>
      orders(context).change(ownOrder(context, input.orderId).id, { customPlanName: input.customPlanName }),
    removeRaceTimeUpdateOffer: (_, _args, context) => noteOffer(context, 'raceTime'),
    removeAdaptabilityUpdateOffer: (_, _args, context) => noteOffer(context, 'pace'),
    skipToWeek: (_, { input }, context) => {
      const order = current(context);
      if (order.limits?.timeLimit) return refuse('TIME');
      if (order.limits?.skipToWeek || (order.skippedOn ?? -Infinity) > context.now() - WEEK) return refuse('EDIT');
      const planWeeks = weeks(context).ofParent(order.id);
      const target = planWeeks.find(({ id }) => id === input.weekId);
      if (!target) throw new Refusal(`No week "${input.weekId}"`);
      const active = activeWeekOf(context, order);
      if (target.index <= active) return asOrder(order);
      for (const { id, index } of planWeeks) {
        if (index >= active && index < target.index) weeks(context).change(id, { skipped: true });
      }
      return asOrder(orders(context).change(order.id, { skippedOn: context.now() }));
    },
    upgradeOrder: (_, { input }, context) => {
      const order = ownOrder(context, input.orderId);
      if (input.skip) return orders(context).change(order.id, { upgradeDeclined: true });
      return rebuildOrder(context, order, { upgrades: true });
    },
    migrateOrdersToV2: (_, _args, context) => {
      for (const order of orders(context).ofRunner(context.runner)) {
        if (order.active) rebuildOrder(context, order, { upgrades: true });
        else if (order.model === 'V1') orders(context).change(order.id, { model: 'V2' });
      }
      return activeOrder(context) ?? null;
    },
    restartCurrentPlan: (_, _args, context) => restartOrder(context, current(context)),
    switchOrder: (_, { input }, context) => {
      const next = ownOrder(context, input.newOrderId);
      const former = activeOrder(context);
      if (former) orders(context).change(former.id, { active: false });
      orders(context).change(next.id, { active: true, disabled: false });
      return profileOf(context);
    },
    disableOrder: (_, { input }, context) => {
      const { id } = ownOrder(context, input.orderId);
      return summaryOf(
        context,
        orders(context).change(id, { disabled: input.disable, ...(input.disable && { active: false }) }),
      );
    },
  },

  User: {
    activeOrder: (_, _args, context) => activeOrder(context)?.id ?? null,
  },

  Order: {
    status: statusOf,
    engineVersion: engineVersionOf,
    runningModelVersion: ({ model }) => model,
    channel: () => 'APP',
    isActive: ({ active }) => active,
    linked: () => true,
    upgradeRecommended: ({ planVersion, upgradeDeclined }) => planVersion < NEWEST_PLAN_VERSION && !upgradeDeclined,
    planOverviewPdfUrl: (order, _args, context) => documentAddress(context, order),

    plan: (order, _args, context) => planOf(context, order),
    planV2: (order) => cataloguePlanOf(order) ?? null,
    race: (order, _args, context) => raceById(context, latestAnswers(order).raceId),
    raceDay: told(({ answers }) => dayName(answers.raceDay)),
    raceDate: (order, _args, context) => raceDayOf(context, order),
    raceName: told(({ answers }) => answers.raceName ?? null),
    startDate: told((order) => planAnswers(order).startDate),

    runningAbility: told((order) => planAnswers(order).ability),
    runsPerWeek: told((order) => String(planAnswers(order).runsPerWeek)),
    daysOfWeekRun: told((order) => planAnswers(order).runDays.map((day) => WEEKDAYS[day]!)),
    longRun: told((order) => WEEKDAYS[planAnswers(order).longRunDay]!),
    terrain: told(({ answers }) => (answers.terrain as RaceTerrain | null) ?? null),
    trainingMode: told((order) => (order.model === 'V2' ? planAnswers(order).mode : null)),
    currentLongestRun: told(({ answers }) => answers.currentLongestRun || null),
    currentWeeklyMileage: told(({ answers }) => answers.currentWeeklyMileage || null),
    estimatedRaceTime: told(({ answers }) => answers.raceTime),
    estimatedRaceTimeType: told(({ answers }) => estimateKeyOf(answers.raceTimeType) satisfies EstimatedRaceTimeTypeV2),
    uomV2: (_, _args, context) => profileOf(context).unitOfMeasurementV2,
    baseUOM: told(({ answers }) => answers.baseUOM ?? 'KILOMETERS'),
    speedTarget: (_, _args, context) => profileOf(context).speedTarget,

    sessionsPerWeek: told(({ answers }) => answers.strength?.sessionsPerWeek ?? null),
    strengthAbility: told(({ answers }) => answers.strength?.ability ?? null),
    strengthGoal: told(({ answers }) => answers.strength?.goal ?? null),
    strengthDaysAvailable: told(({ answers }) => answers.strength?.days.map((day) => WEEKDAYS[day]!) ?? null),
    strengthTimeAvailable: told(({ answers }) => (answers.strength ? String(answers.strength.minutes) : null)),
    equipmentAvailable: told(({ answers }) => (answers.strength?.equipment as never[]) ?? null),
    mobilityDay: told(({ answers }) => dayName(answers.mobilityDay)),
    pilatesDay: told(({ answers }) => dayName(answers.pilatesDay)),

    updateLimits: ({ limits }) => ({
      timeLimit: false,
      runningAbility: false,
      schedule: false,
      raceTime: false,
      ...limits,
    }),
    adaptabilityStatus: (order, _args, context) => adaptabilityOf(context, order)?.category ?? null,
    adaptabilityUpdateOffer: (order, _args, context) => {
      const offer = adaptabilityOf(context, order);
      return offer?.paceShift ? { userId: order.runner, ...offer } : null;
    },
    raceTimeUpdateOffer: (order, _args, context) => raceTimeOfferOf(context, order),
    sharedOrderMetrics: (order, _args, context) => sharesOf(context, order),
  },
};

const dayName = (name: string | null | undefined) => {
  const day = weekdayNumber(name);
  return day === null ? null : WEEKDAYS[day]!;
};

const farDay = ({ now }: RunnerContext) => mondayOf(utcDayOf(now() + 26 * WEEK));

function noteOffer(context: RunnerContext, offer: keyof NonNullable<Order['offersSince']>): Order {
  const order = current(context);
  return orders(context).change(order.id, { offersSince: { ...order.offersSince, [offer]: context.now() } });
}

function summaryOf(context: RunnerContext, order: Order) {
  const { id, planId, createdOn, customPlanName, disabled, model, answers } = order;
  return {
    id,
    planId,
    createdOn,
    customPlanName,
    disabled,
    completed: planOf(context, order)?.completed ?? false,
    runningModelVersion: model,
    plan: planById(planId),
    race: raceById(context, answers.raceId),
  };
}
