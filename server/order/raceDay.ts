import { type CalendarDay, parseDay } from '../../src/services/calendarDay.ts';
import type { RunnerContext } from '../context.ts';
import { effortOfRun } from '../plan/index.ts';
import { workouts } from '../workout/workouts.ts';
import { latestAnswers, type Order } from './orders.ts';

/** The day of the plan's race, if it leads to one. It can be moved by some days like any workout. */
export function raceDayOf(context: RunnerContext, order: Order): CalendarDay | null {
  const told = parseDay(latestAnswers(order).raceDate) ?? null;
  if (!told || order.change) return told;
  const race = workouts(context)
    .ofParent(order.id)
    .find(({ recipe }) => recipe.type === 'RUN' && effortOfRun(recipe.run) === 'RACE');
  return race?.date ?? told;
}
