import { daysBetween, weeksBetween } from '../../src/services/calendarDay.ts';
import { todayOf } from '../account/profiles.ts';
import type { RunnerContext } from '../context.ts';
import { Refusal } from '../refusal.ts';
import { planById } from './catalogue.ts';
import { type Order, planAnswers } from './orders.ts';

/** The questionnaire offers half of this, but the race of a running plan may be put off. */
const LONGEST_WEEKS = 53;
const FURTHEST_DAYS = 5 * 366;

/** Refuses answers that are each in order but make no plan together. */
export function checkPlan(context: RunnerContext, order: Pick<Order, 'answers' | 'planId' | 'builtOn'>) {
  const plan = planById(order.planId);
  if (!plan || !(plan.raceDistance <= 1000 && plan.planLength >= 1 && plan.planLength <= LONGEST_WEEKS))
    throw new Refusal(`No plan "${order.planId}"`);
  const { startDate, endDate } = planAnswers(order);
  if (![startDate, endDate].every((day) => Math.abs(daysBetween(todayOf(context), day)) <= FURTHEST_DAYS))
    throw new Refusal('A plan must lie within five years of today');
  if (endDate < startDate) throw new Refusal("A plan can't end before it starts");
  if (weeksBetween(startDate, endDate) >= LONGEST_WEEKS) throw new Refusal("A plan can't be longer than a year");
}
