import type { AdaptabilityStatus, EstimatedRaceTimeTypeV2, PbType } from '../../src/api/enums.ts';
import { addDays } from '../../src/services/calendarDay.ts';
import { todayOf } from '../account/profiles.ts';
import { activitiesOf } from '../activity/activities.ts';
import { bestsOf } from '../activity/bests.ts';
import type { RunnerContext } from '../context.ts';
import { estimatesFor, paceSecondsPerKm, weekCountOf, withWalks } from '../plan/index.ts';
import { workouts } from '../workout/workouts.ts';
import { activeWeekOf } from './changes.ts';
import { fiveKInWeek } from './form.ts';
import { isSpeedRun, missBy } from './missBy.ts';
import { type Order, planAnswers } from './orders.ts';
import { planOf } from './plan.ts';
import { raceTimesOf } from './readiness.ts';

const DAY = 86_400_000;
const RUNS_COMPARED = 3;
/** Older runs don't tell what the runner can do now, and without a new one there is nothing new to say. */
const RECENT = 35 * DAY;
const NEW = 14 * DAY;
/** "Not now" holds for so long. */
const DECLINED = 28 * DAY;
const UNNOTICED = 0.02;
const SURE = 0.04;
const LARGEST_SHIFT = 30;

/** Nobody is as fast after a break as they were before it. East of Greenwich a day begins earlier. */
const formSince = ({ comeback }: Order) => (comeback ? Date.parse(addDays(comeback.until, -1)) : 0);

/** Before a race the last weeks have none: whoever gets other paces then can only spoil it. */
function hasSpeedRunsAhead(context: RunnerContext, order: Order): boolean {
  const today = todayOf(context);
  return workouts(context)
    .ofParent(order.id)
    .some(
      ({ recipe, date, completed, skipped }) => isSpeedRun(recipe) && !completed && !skipped && !!date && date >= today,
    );
}

/** The last three speed workouts against their targets; nothing while there are too few, or after the plan. */
export function adaptabilityOf(context: RunnerContext, order: Order) {
  if (planOf(context, order)?.completed) return null;
  const { newPaces = 0, pace: declined = -DECLINED } = order.offersSince ?? {};
  const now = context.now();
  const since = Math.max(newPaces, formSince(order), now - RECENT);
  const answers = planAnswers(order);
  const misses = activitiesOf(context)
    .filter(({ createdOn }) => createdOn > since)
    .flatMap((run) => {
      const workout = workouts(context).get(run.workoutId ?? '');
      if (workout?.parent !== order.id) return [];
      const fiveK = fiveKInWeek(context, order, answers, workout.week);
      const { recipe } = workout;
      const ownRecipe = recipe.type === 'RUN' ? withWalks(recipe, fiveK, answers.fiveKSeconds) : recipe;
      const miss = missBy(ownRecipe, run, fiveK);
      return miss === null ? [] : [{ at: run.createdOn, miss }];
    })
    .slice(0, RUNS_COMPARED);
  const timestamp = misses[0]?.at ?? 0;
  if (misses.length < RUNS_COMPARED || timestamp < now - NEW) return null;

  const mean = misses.reduce((sum, { miss }) => sum + miss, 0) / misses.length;
  const none = (category: AdaptabilityStatus) => ({ timestamp, category, paceShift: 0 });
  // Too fast and too slow in turn is no pace on point.
  const isEven = misses.every(({ miss }) => Math.abs(miss) <= SURE);
  if (Math.abs(mean) <= UNNOTICED) return none(isEven ? 'ON_PACE' : 'DETERMINING');
  if (!hasSpeedRunsAhead(context, order)) return null;
  if (timestamp <= declined) return none('DETERMINING');
  if (now < declined + DECLINED) return null;
  const fiveK = fiveKInWeek(context, order, answers, activeWeekOf(context, order));
  const shift = Math.max(-LARGEST_SHIFT, Math.min(LARGEST_SHIFT, Math.round(fiveK * mean)));
  // The slowest run as slowly as running goes: another time over 5 km would change none of their paces.
  const paceWith = (seconds: number) => paceSecondsPerKm(seconds, 'INTERVALS');
  if (paceWith(fiveK) === paceWith(fiveK + shift)) return null;
  const certainty = Math.abs(mean) > SURE ? 'CONFIDENT' : 'UNCONFIDENT';
  return { timestamp, category: `${certainty}_${mean < 0 ? 'BEATING' : 'MISSING'}_TARGETS` as const, paceShift: shift };
}

/** The race time that the plan will show once it is rebuilt on this time over 5 km: with the training still to come. */
export function raceEstimateWith(context: RunnerContext, order: Order, fiveKSeconds: number) {
  const answers = { ...planAnswers(order), fiveKSeconds };
  const timedNow = { ...order, timedInWeek: activeWeekOf(context, order), offersSince: { newPaces: context.now() } };
  return raceTimesOf(context, order, fiveKInWeek(context, timedNow, answers, weekCountOf(answers)));
}

const BEST_OF: Partial<Record<PbType, EstimatedRaceTimeTypeV2>> = {
  MILE: 'MILE',
  FIVEKM: 'FIVE_K',
  TENKM: 'TEN_K',
  HALFMARATHON: 'HALF',
  MARATHON: 'MARATHON',
};

/** A personal best that is faster than the plan expects; after the plan there is nothing left to change. */
export function raceTimeOfferOf(context: RunnerContext, order: Order) {
  if (planOf(context, order)?.completed) return null;
  const since = Math.max(order.createdOn, formSince(order), order.offersSince?.raceTime ?? 0);
  const estimates = new Map(
    estimatesFor(fiveKInWeek(context, order, planAnswers(order), activeWeekOf(context, order))).map(({ key, secs }) => [
      key,
      secs,
    ]),
  );
  const offers = bestsOf(context)
    .filter(({ active, createdOn }) => active && createdOn > since)
    .map(({ type, time }) => ({ key: BEST_OF[type], secs: Math.round(time / 1000) }))
    .filter(({ key, secs }) => key && secs < estimates.get(key)!);
  const [best] = offers.toSorted((a, b) => a.secs / estimates.get(a.key!)! - b.secs / estimates.get(b.key!)!);
  return best ?? null;
}
