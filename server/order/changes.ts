import { addDays, type CalendarDay, mondayOf, weeksBetween } from '../../src/services/calendarDay.ts';
import { todayOf } from '../account/profiles.ts';
import { activitiesOfWorkout, unlinkPlan } from '../activity/links.ts';
import type { RunnerContext } from '../context.ts';
import { allowedWeeks, buildPlan, type PlanAnswers, type Reached, type Recipe, weekCountOf } from '../plan/index.ts';
import { progressOf } from '../workout/progress.ts';
import { replacePlan } from '../workout/replacePlan.ts';
import { reachedBefore, retireWorkout, weeks, workouts } from '../workout/workouts.ts';
import { generatedPlanId, planById } from './catalogue.ts';
import { checkPlan } from './checks.ts';
import {
  comebackOf,
  comebackToStart,
  reachedIn,
  standingAfterMissing,
  standingAsTold,
  weeksRepeated,
  withHabits,
} from './comeback.ts';
import { fromFirstRun, joinedFrom } from './firstRun.ts';
import { fiveKInWeek } from './form.ts';
import { moveFinishedWork } from './movedStart.ts';
import {
  activeOrder,
  type Answers,
  type Comeback,
  latestAnswers,
  NEWEST_PLAN_VERSION,
  type Order,
  orders,
  type PendingChange,
  planAnswers,
} from './orders.ts';
import { finishedPlans, isFinished } from './plan.ts';

/** Orders a rebuild of the plan; until it is ready the former weeks are served. Takes in what is still being built. */
export function rebuildOrder(context: RunnerContext, order: Order, change: Partial<PendingChange> = {}): Order {
  const { now, settings } = context;
  const told = change.answers && { ...order, answers: change.answers };
  if (told) checkPlan(context, told);
  return orders(context).change(order.id, {
    failed: false,
    request: undefined,
    change: {
      answers: order.answers,
      planId: order.planId,
      ...order.change,
      ...change,
      ...(told && { answers: fromFirstRun(context, told) }),
      readyAt: now() + settings.planSeconds * 1000,
      fails: settings.plansFail,
    },
  });
}

export function rebuildActiveOrder(context: RunnerContext): Order | undefined {
  const order = activeOrder(context);
  return order && rebuildOrder(context, order);
}

interface NewOrder {
  answers: Answers;
  planId: string;
  model: 'V1' | 'V2';
  copiedFrom?: string | null;
}

/** The same request within this time is a second try after a lost answer. */
const RETRY_MS = 30 * 60_000;

/** The former plan joins the past plans. The same request sent twice makes one order. */
export function createOrder(context: RunnerContext, { answers, planId, model, copiedFrom }: NewOrder): Order {
  const former = activeOrder(context);
  const request = JSON.stringify([planId, model, answers]);
  if (former?.request === request && context.now() - former.createdOn < RETRY_MS) return former;
  if (former) orders(context).change(former.id, { active: false });
  const order = orders(context).put({
    id: context.newId(),
    runner: context.runner,
    createdOn: context.now(),
    answers,
    planId,
    model,
    planVersion: NEWEST_PLAN_VERSION,
    customPlanName: null,
    active: true,
    disabled: false,
    builtOn: todayOf(context),
    orderedOn: todayOf(context),
    timedInWeek: 1,
    nextWorkout: 0,
    hasPlan: false,
    failed: false,
    copiedFrom,
    replaces: former?.hasPlan ? former.id : former?.replaces,
  });
  // What the runner is used to can only be fitted to a plan that exists.
  checkPlan(context, order);
  rebuildOrder(context, order, { answers: withHabits(context, order) });
  return orders(context).change(order.id, { request });
}

/** Everything that has become ready since the last request. */
export function finishChanges(context: RunnerContext) {
  for (const order of orders(context).ofRunner(context.runner)) {
    const { change } = order;
    if (!change || change.readyAt > context.now()) continue;
    if (change.fails || !isBuilt(context, order, change)) failChange(context, order);
  }
}

/** A new order that fails has no weeks to show: the runner is back on the former plan, or has none. */
function failChange(context: RunnerContext, { id, active, hasPlan, replaces }: Order) {
  orders(context).change(id, { change: undefined, failed: true, active: active && hasPlan });
  if (active && !hasPlan && replaces) orders(context).change(replaces, { active: true });
}

/** A plan that can't be built fails once, and not with every request of its runner. */
function isBuilt(context: RunnerContext, order: Order, change: PendingChange): boolean {
  try {
    context.store.transaction(() => finishChange(context, order, change));
    return true;
  } catch (error) {
    console.error(error);
    return false;
  }
}

function finishChange(context: RunnerContext, order: Order, change: PendingChange) {
  const isUnderWay = order.hasPlan && !change.restarts;
  const active = isUnderWay ? activeWeekOf(context, order) : 1;
  const followed = finishedPlans(context, [order]);
  const changed: Order = {
    ...order,
    answers: change.answers,
    planId: change.planId,
    builtOn: isUnderWay ? order.builtOn : todayOf(context),
    ...(!isUnderWay && { comeback: undefined, repeatedWeeks: undefined }),
    ...(change.restarts && { orderedOn: todayOf(context) }),
    timedInWeek: change.isTimed ? active : change.restarts ? 1 : order.timedInWeek,
    ...(change.upgrades && { model: 'V2' as const, planVersion: NEWEST_PLAN_VERSION, engineVersion: undefined }),
  };
  if (isUnderWay) keepAsDone(context, order, active);
  else changed.orderedOn = joinedFrom(changed);

  const told = planAnswers(changed);
  const movedWeeks = isUnderWay && active === 1 ? weeksBetween(planAnswers(order).startDate, told.startDate) : 0;
  if (movedWeeks !== 0) moveFinishedWork(context, order, movedWeeks);
  const isJoined = !isUnderWay || movedWeeks !== 0;
  const missed = isJoined ? weeksMissed(told, order.hasPlan ? todayOf(context) : order.builtOn) : 0;
  if (isJoined) changed.comeback = comebackToStart(context, order, missed);
  if (change.restarts) clearPlan(context, order);
  const from = Math.min(active, weekCountOf(told));
  if (isJoined) Object.assign(changed, { standing: undefined, longestTold: undefined });
  else Object.assign(changed, standingAsTold(context, order, changed, from));
  const reached = isJoined ? changed.comeback?.reached : reachedIn(context, changed, from);
  const planned = buildPlan(told, reached);
  const nextWorkout = replacePlan(context, {
    order: order.id,
    planned,
    from,
    today: todayOf(context),
    count: order.nextWorkout,
    keepsDays: (type) => isUnderWay && hasSameDays(planAnswers(order), told, type),
    isLinked: ({ id }) => activitiesOfWorkout(context, id).length > 0,
  });
  for (const { id, index } of weeks(context).ofParent(order.id)) {
    if (index <= missed) weeks(context).change(id, { skipped: true });
  }
  // Only a distance can be generated for. The hills of a catalogue plan go over into the answers.
  const { raceKm } = told;
  const planId = changed.model === 'V1' || raceKm === 0 ? changed.planId : generatedPlanId(raceKm, planned.length);
  const answers = { ...changed.answers, terrain: changed.answers.terrain ?? planById(changed.planId)?.terrain };
  // Nobody gets faster by weeks that they missed.
  const timedInWeek = missed > 0 ? missed + 1 : changed.timedInWeek;
  const built = { hasPlan: true, failed: false, change: undefined };
  const next = orders(context).put({ ...changed, ...built, answers, planId, nextWorkout, timedInWeek });
  if (followed.length > 0 && !isFinished(context, next)) orders(context).change(next.id, { finishedBefore: followed });
}

/**
 * After ten days without a run the coming weeks begin at what is safe, and grow back from there. Walk-runs also wait for
 * whoever does few of them. The workouts stay the same ones, on their days and with their notes: they only hold less.
 */
export function easeComeback(context: RunnerContext) {
  const order = activeOrder(context);
  if (!order?.hasPlan || order.change) return;
  const { active, comeback, repeatedWeeks } = context.store.compute(`comeback ${order.id} ${todayOf(context)}`, () => {
    const active = activeWeekOf(context, order);
    if (isFinished(context, order)) return { ...order, active };
    const comeback = comebackOf(context, order, active);
    return { active, comeback, repeatedWeeks: weeksRepeated(context, { ...order, comeback }, active) };
  });
  const isRepeated = repeatedWeeks !== order.repeatedWeeks;
  if (!isRepeated && JSON.stringify(comeback) === JSON.stringify(order.comeback)) return;
  const changed = orders(context).change(order.id, { comeback, repeatedWeeks });
  const change = ({ reached, firstWeek }: Partial<Comeback> = {}) => JSON.stringify([reached, firstWeek]);
  const isSameBreak = change(comeback) === change(order.comeback);
  if (!isRepeated && isSameBreak) return;
  const reached = isSameBreak
    ? reachedIn(context, changed, active)
    : (comeback?.reached ?? reachedBefore(weeks(context).ofParent(order.id), order.comeback!.from));
  refit(context, changed, active, reached);
}

/** Once long runs were missed, the coming weeks go on from what was run. Whatever undoes that brings them back. */
export function easeMissedRuns(context: RunnerContext) {
  const order = activeOrder(context);
  if (!order?.hasPlan || order.change) return;
  const { active, present, standing } = context.store.compute(`standing ${order.id} ${todayOf(context)}`, () => {
    const active = activeWeekOf(context, order);
    // A week that was done with may be open again.
    const present = order.standing && order.standing.week >= active - 1 ? order.standing : undefined;
    const isSettled = Boolean(present?.isTold) || isFinished(context, order);
    return { active, present, standing: isSettled ? present : standingAfterMissing(context, order, active) };
  });
  if (JSON.stringify(standing) === JSON.stringify(present)) return;
  const changed = orders(context).change(order.id, { standing });
  refit(context, changed, active, reachedIn(context, changed, active));
}

/** The coming weeks hold what fits the runner now, in the same workouts. */
function refit(context: RunnerContext, order: Order, activeWeek: number, reached?: Reached) {
  const planned = buildPlan(planAnswers(order), reached);
  const nextWorkout = replacePlan(context, {
    order: order.id,
    planned,
    // A plan that was made longer for a break may be as long as before.
    from: Math.min(activeWeek, planned.length),
    today: todayOf(context),
    count: order.nextWorkout,
    keepsDays: () => true,
    keepsIds: true,
    isLinked: ({ id }) => activitiesOfWorkout(context, id).length > 0,
  });
  orders(context).change(order.id, { nextWorkout });
}

const RUN_DAYS = ['runDays', 'longRunDay', 'runsPerWeek', 'startDate', 'endDate', 'runOnStartDay'] as const;

/** Whether the runner has left the days for this kind of workout alone. Strength lies around the runs. */
function hasSameDays(former: PlanAnswers, next: PlanAnswers, type: Recipe['type']): boolean {
  const isSame = (read: (answers: PlanAnswers) => unknown) => String(read(former)) === String(read(next));
  if (type === 'MOBILITY') return isSame(({ mobilityDay }) => mobilityDay);
  if (type === 'PILATES') return isSame(({ pilatesDay }) => pilatesDay);
  return (
    RUN_DAYS.every((key) => isSame((answers) => answers[key])) &&
    (type !== 'STRENGTH' || isSame(({ strength }) => [strength?.days, strength?.sessionsPerWeek]))
  );
}

/** New answers change the paces, hills and exercises of what is to come, and of nothing that lies behind. */
function keepAsDone(context: RunnerContext, order: Order, activeWeek: number) {
  const answers = planAnswers(order);
  const { terrain, strength } = answers;
  for (const { id, week, completed, asDone } of workouts(context).ofParent(order.id)) {
    if (asDone || (week >= activeWeek && !completed)) continue;
    workouts(context).change(id, {
      asDone: {
        fiveKSeconds: fiveKInWeek(context, order, answers, week),
        toldFiveK: answers.fiveKSeconds,
        terrain,
        strength,
      },
    });
  }
}

/** A friend's plan, or one counted back from a near race, began before it was ordered: the runner joins it this week. */
const weeksMissed = ({ startDate, endDate }: PlanAnswers, orderedOn: CalendarDay) =>
  endDate < orderedOn ? 0 : Math.max(0, weeksBetween(startDate, orderedOn));

function clearPlan(context: RunnerContext, order: Order) {
  for (const workout of workouts(context).ofParent(order.id)) retireWorkout(context, workout);
  for (const week of weeks(context).ofParent(order.id)) weeks(context).remove(week.id);
  unlinkPlan(context, order.id);
}

/** Counts from 1. */
export function activeWeekOf(context: RunnerContext, order: Order): number {
  const all = workouts(context).ofParent(order.id);
  const ofWeek = (index: number) => all.filter(({ week }) => week === index);
  const { active } = progressOf(weeks(context).ofParent(order.id), ofWeek, todayOf(context));
  return active + 1;
}

/**
 * Week 1 is this week, from today on. A race stays on its day: when no whole plan fits before it any more, the runner
 * joins at the week that still leads there. So they do in catalogue plans, whose length is fixed.
 */
export function restartOrder(context: RunnerContext, order: Order): Order {
  const today = todayOf(context);
  const latest = latestAnswers(order);
  const told = planAnswers({ ...order, answers: latest });
  const { endDate, hasNamedRace } = told;
  const length = weekCountOf(told);
  const isCatalogued = order.model === 'V1';
  const least = isCatalogued ? length : Math.min(length, allowedWeeks(told).min);
  const fits = !isCatalogued && weekCountOf({ startDate: today, endDate }) >= least;
  const isRace = Boolean(latest.raceDate) && (isCatalogued || hasNamedRace);
  const keepsEnd = endDate >= today && !isFinished(context, order) && (isRace || fits);
  const monday = mondayOf(today);
  const answers: Answers = {
    ...latest,
    planStartDate: keepsEnd && !fits ? addDays(mondayOf(endDate), -7 * (least - 1)) : isCatalogued ? monday : today,
    ...(!keepsEnd && { raceDate: isCatalogued ? null : addDays(monday, 7 * length - 1), raceName: null, raceId: null }),
  };
  return rebuildOrder(context, order, { answers: withHabits(context, { ...order, answers }, order), restarts: true });
}
