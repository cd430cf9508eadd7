import { addDays, type CalendarDay, mondayOf, weeksBetween } from '../../src/services/calendarDay.ts';
import { todayOf } from '../account/profiles.ts';
import { activitiesOfWorkout, unlinkPlan } from '../activity/links.ts';
import type { RunnerContext } from '../context.ts';
import { allowedWeeks, buildPlan, type PlanAnswers, weekCountOf } from '../plan/index.ts';
import { progressOf } from '../workout/progress.ts';
import { replacePlan } from '../workout/replacePlan.ts';
import { reachedBefore, weeks, workouts } from '../workout/workouts.ts';
import { generatedPlanId, planById } from './catalogue.ts';
import { checkPlan } from './checks.ts';
import { fromFirstRun } from './firstRun.ts';
import { fiveKInWeek } from './form.ts';
import { moveFinishedWork } from './movedStart.ts';
import {
  activeOrder,
  type Answers,
  latestAnswers,
  NEWEST_PLAN_VERSION,
  type Order,
  orders,
  type PendingChange,
  planAnswers,
} from './orders.ts';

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
  rebuildOrder(context, order, { answers });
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
  const isTimed =
    change.answers.raceTime !== order.answers.raceTime || change.answers.raceTimeType !== order.answers.raceTimeType;
  const changed = {
    ...order,
    answers: change.answers,
    planId: change.planId,
    builtOn: isUnderWay ? order.builtOn : todayOf(context),
    timedInWeek: isTimed ? active : change.restarts ? 1 : order.timedInWeek,
    ...(change.upgrades && { model: 'V2' as const, planVersion: NEWEST_PLAN_VERSION, engineVersion: undefined }),
  };
  if (change.restarts) clearPlan(context, order);
  if (isUnderWay) keepAsDone(context, order, active);

  const told = planAnswers(changed);
  const movedWeeks = isUnderWay && active === 1 ? weeksBetween(planAnswers(order).startDate, told.startDate) : 0;
  if (movedWeeks !== 0) moveFinishedWork(context, order, movedWeeks);
  const from = Math.min(active, weekCountOf(told));
  const planned = buildPlan(told, reachedBefore(weeks(context).ofParent(order.id), from));
  const nextWorkout = replacePlan(context, {
    order: order.id,
    planned,
    from,
    today: todayOf(context),
    count: order.nextWorkout,
    keepsDays: isUnderWay && hasSameDays(planAnswers(order), told),
    isLinked: ({ id }) => activitiesOfWorkout(context, id).length > 0,
  });
  const isJoined = !order.hasPlan || movedWeeks !== 0;
  const missed = isJoined ? weeksMissed(told, order.hasPlan ? todayOf(context) : order.builtOn) : 0;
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
  orders(context).put({ ...changed, ...built, answers, planId, nextWorkout, timedInWeek });
}

const hasSameDays = (former: PlanAnswers, next: PlanAnswers) =>
  (['runDays', 'longRunDay', 'runsPerWeek', 'startDate', 'endDate', 'runOnStartDay'] as const).every(
    (key) => String(former[key]) === String(next[key]),
  );

/** New answers change the paces, hills and exercises of what is to come, and of nothing that lies behind. */
function keepAsDone(context: RunnerContext, order: Order, activeWeek: number) {
  const answers = planAnswers(order);
  const { terrain, strength } = answers;
  for (const { id, week, completed, asDone } of workouts(context).ofParent(order.id)) {
    if (asDone || (week >= activeWeek && !completed)) continue;
    workouts(context).change(id, { asDone: { fiveKSeconds: fiveKInWeek(context, order, answers, week), terrain, strength } });
  }
}

/** A friend's plan, or one counted back from a near race, began before it was ordered: the runner joins it this week. */
const weeksMissed = ({ startDate, endDate }: PlanAnswers, orderedOn: CalendarDay) =>
  endDate < orderedOn ? 0 : Math.max(0, weeksBetween(startDate, orderedOn));

function clearPlan(context: RunnerContext, order: Order) {
  for (const workout of workouts(context).ofParent(order.id)) workouts(context).remove(workout.id);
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
 * Week 1 is this week, from today on. A race that has come too close is left out; catalogue plans always have all their
 * weeks, and whole ones.
 */
export function restartOrder(context: RunnerContext, order: Order): Order {
  const today = todayOf(context);
  const monday = mondayOf(today);
  const told = planAnswers(order);
  const { startDate, endDate } = told;
  const length = weeksBetween(startDate, endDate) + 1;
  const left = endDate > monday ? weeksBetween(monday, endDate) + 1 : 0;
  const isCatalogued = order.model === 'V1';
  const fits = isCatalogued ? left === length : left >= allowedWeeks(told).min;
  const answers: Answers = {
    ...latestAnswers(order),
    planStartDate: isCatalogued ? monday : today,
    ...(!fits && { raceDate: isCatalogued ? null : addDays(monday, 7 * length - 1), raceName: null, raceId: null }),
  };
  return rebuildOrder(context, order, { answers, restarts: true });
}
