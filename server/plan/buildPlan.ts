import { addDays, type CalendarDay, mondayOf, weeksBetween } from '../../src/services/calendarDay.ts';
import { planRuns, type Runs } from './runs.ts';
import { createStrengthDays } from './strengthDays.ts';
import type { PlanAnswers, PlannedDay, PlannedWeek, Reached, Recipe, Weekday } from './types.ts';
import { weeklyLoads } from './volume.ts';

/** The weeks from the start's through the end's, both counted. */
export const weekCountOf = ({ startDate, endDate }: Pick<PlanAnswers, 'startDate' | 'endDate'>) =>
  Math.max(1, weeksBetween(startDate, endDate) + 1);

/** The whole plan as facts, week by week. Same answers, same plan; a runner on the way goes on from where they are. */
export function buildPlan(answers: PlanAnswers, reached?: Reached): PlannedWeek[] {
  const loads = weeklyLoads(answers, weekCountOf(answers), reached);
  const runs = planRuns(answers, loads);
  const strengthIn = createStrengthDays(answers, runs, loads.length);

  return loads.map((load, i) => {
    const index = i + 1;
    const monday = addDays(mondayOf(answers.startDate), 7 * i);
    const days = fillWeek(runs, strengthIn(load, index, monday), index, monday, answers);
    return { index, monday, kind: load.kind, level: load.level, days };
  });
}

/** Runs first on their day, then the rest; a day without anything is a rest day. */
function fillWeek(
  runs: Runs,
  strength: [Weekday, Recipe][],
  week: number,
  monday: CalendarDay,
  answers: PlanAnswers,
): PlannedDay[] {
  const { startDate, endDate, mobilityDay, pilatesDay } = answers;
  const days: PlannedDay[] = [];
  for (let weekday = 0; weekday < 7; weekday++) {
    const date = addDays(monday, weekday);
    const run = runs.get(date);
    const others = strength.filter(([day]) => day === weekday).map(([, recipe]) => recipe);
    if (date >= startDate && date <= endDate && run?.run !== 'RACE') {
      if (mobilityDay === weekday) others.push({ type: 'MOBILITY', turn: week - 1 });
      if (pilatesDay === weekday) others.push({ type: 'PILATES', turn: week - 1 });
    }
    const recipes: Recipe[] = run ? [run, ...others] : others.length > 0 ? others : [{ type: 'REST' }];
    for (const recipe of recipes) days.push({ weekday, date, recipe });
  }
  return days;
}
