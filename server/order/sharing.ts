import type { RaceTerrain } from '../../src/api/enums.ts';
import { mondayOf, parseDay } from '../../src/services/calendarDay.ts';
import { pictureAddress, profileOf, todayOf } from '../account/profiles.ts';
import { hasRejected } from '../community/content.ts';
import type { RunnerContext } from '../context.ts';
import { logins } from '../identity/logins.ts';
import { weekdayNumber, WEEKDAYS } from '../plan/index.ts';
import { raceById } from '../race/races.ts';
import { planById } from './catalogue.ts';
import { activeOrder, type Answers, type Order, orders, planAnswers } from './orders.ts';

/** Whoever was blocked learns nothing more by an old link. */
const isBlocked = (context: RunnerContext, by: string) => hasRejected(context, by, context.runner);

/** What anybody with the link may see of a plan: never its workouts, results or address. */
export function sharedDetails(
  context: RunnerContext,
  { orderId, affiliateCode }: { orderId?: string | null; affiliateCode?: string | null },
) {
  const referrer = logins(context)
    .all()
    .find((login) => affiliateCode && login.affiliateCode === affiliateCode);
  const order = orderId ? orders(context).get(orderId) : referrer && activeOrder({ ...context, runner: referrer.id });
  if (!order?.hasPlan || !logins(context).get(order.runner) || isBlocked(context, order.runner)) return null;

  const owner = profileOf(context, order.runner);
  const { answers, model } = order;
  const read = planAnswers(order);
  const raceDay = weekdayNumber(answers.raceDay);
  return {
    ownerName: owner.name,
    ownerPicture: pictureAddress(context, owner.picture),
    race: raceById(context, answers.raceId),
    plan: planById(order.planId),
    orderDetails: {
      orderId: order.id,
      customPlanName: order.customPlanName,
      runningModelVersion: model,
      runningAbility: read.ability,
      estimatedRaceTime: answers.raceTime,
      runsPerWeek: String(read.runsPerWeek),
      daysOfWeekRun: read.runDays.map((day) => WEEKDAYS[day]!),
      longRun: WEEKDAYS[read.longRunDay]!,
      raceDay: raceDay === null ? null : WEEKDAYS[raceDay]!,
      raceDate: parseDay(answers.raceDate),
      planStartDate: read.startDate,
      terrain: (answers.terrain as RaceTerrain | null) ?? null,
      trainingMode: model === 'V2' ? read.mode : null,
      goalRaceDistance: read.raceKm,
      currentWeeklyMileage: answers.currentWeeklyMileage || null,
      currentLongestRun: answers.currentLongestRun || null,
    },
  };
}

/** A copy without dates of its own runs in the same weeks as the friend's plan, unless that is over. */
export function copyFor(context: RunnerContext, seed: string | null | undefined, answers: Answers): Answers {
  const copied = seed && orders(context).get(seed);
  if (!copied || isBlocked(context, copied.runner) || answers.planStartDate || answers.raceDate) return answers;
  const { startDate, endDate } = planAnswers(copied);
  return mondayOf(endDate) > todayOf(context) ? { ...answers, planStartDate: startDate } : answers;
}

/** How many runners have copied the plan, and the faces of the latest. */
export function sharesOf(context: RunnerContext, order: Order) {
  const copies = orders(context)
    .all()
    .filter(({ copiedFrom }) => copiedFrom === order.id);
  const faces = copies
    .filter(({ runner }) => logins(context).get(runner) && !isBlocked(context, runner))
    .map(({ runner }) => profileOf(context, runner).picture);
  return {
    orderSharedCount: copies.length,
    sharedWithProfilePictures: faces
      .filter((face) => typeof face === 'string')
      .map((face) => pictureAddress(context, face)!),
  };
}
