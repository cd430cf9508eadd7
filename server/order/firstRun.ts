import { addDays, type CalendarDay, mondayOf } from '../../src/services/calendarDay.ts';
import { todayOf } from '../account/profiles.ts';
import type { RunnerContext } from '../context.ts';
import { buildPlan } from '../plan/index.ts';
import { type Answers, type Order, planAnswers } from './orders.ts';

/**
 * A plan whose first week would hold no run begins on the next Monday: an empty week would count as one of its own. What
 * has begun already stays, and so do the weeks of a catalogue plan before its race.
 */
export function fromFirstRun(context: RunnerContext, order: Order): Answers {
  const { answers } = order;
  const told = planAnswers(order);
  const monday = addDays(mondayOf(told.startDate), 7);
  const isFixed = order.model === 'V1' && Boolean(answers.raceDate);
  if (isFixed || told.startDate < todayOf(context) || told.endDate < monday) return answers;
  const isEmpty = buildPlan(told)[0]!.days.every(({ recipe }) => recipe.type !== 'RUN');
  return isEmpty ? { ...answers, planStartDate: monday } : answers;
}

/** Whoever joins a plan after the last run of its week begins with the next one, and their own weeks count from there. */
export function joinedFrom(order: Order): CalendarDay | undefined {
  const told = planAnswers(order);
  const monday = addDays(mondayOf(told.joinedOn ?? told.startDate), 7);
  const isEmpty = buildPlan(told)[told.firstWeek - 1]?.days.every(({ recipe }) => recipe.type !== 'RUN');
  return isEmpty && monday <= told.endDate ? monday : order.orderedOn;
}
