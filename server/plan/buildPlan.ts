import { addDays, type CalendarDay, mondayOf, weeksBetween } from '../../src/services/calendarDay.ts';
import { planRuns, type Runs } from './runs.ts';
import type { PlanAnswers, PlannedDay, PlannedWeek, Reached, Recipe, StrengthRecipe, Weekday } from './types.ts';
import { weeklyLoads } from './volume.ts';

const STRENGTH_TURNS = ['FULL_BODY', 'LEGS_AND_CORE', 'UPPER_AND_CORE'] as const;
/** Legs need this many days to get over a strength session before a race. */
const DAYS_WITHOUT_STRENGTH = 2;

/** The weeks from the start's through the end's, both counted. */
export const weekCountOf = ({ startDate, endDate }: Pick<PlanAnswers, 'startDate' | 'endDate'>) =>
  Math.max(1, weeksBetween(startDate, endDate) + 1);

/** The whole plan as facts, week by week. Same answers, same plan; a runner on the way goes on from where they are. */
export function buildPlan(answers: PlanAnswers, reached?: Reached): PlannedWeek[] {
  const loads = weeklyLoads(answers, weekCountOf(answers), reached);
  const runs = planRuns(answers, loads);
  const extras = createExtras(answers, loads.length);

  return loads.map(({ kind, level }, i) => {
    const index = i + 1;
    const monday = addDays(mondayOf(answers.startDate), 7 * i);
    return { index, monday, kind, level, days: fillWeek(runs, extras(index), monday, answers) };
  });
}

/** Strength sessions and video classes by weekday. */
function createExtras(answers: PlanAnswers, weekCount: number) {
  let strengthTurn = 0;
  const { strength } = answers;

  function strengthRecipe(week: number, minutes: number): StrengthRecipe {
    const turn = strengthTurn++;
    const phase = week > weekCount - 2 ? 'TAPER' : week <= weekCount / 2 ? 'ENDURANCE' : 'STRENGTH';
    return { type: 'STRENGTH', focus: STRENGTH_TURNS[turn % STRENGTH_TURNS.length]!, phase, minutes, turn };
  }

  return (week: number): [Weekday, Recipe][] => {
    const extras: [Weekday, Recipe][] = [];
    for (const day of strength?.days.slice(0, strength.sessionsPerWeek) ?? []) {
      extras.push([day, strengthRecipe(week, strength!.minutes)]);
    }
    if (answers.mobilityDay !== null) extras.push([answers.mobilityDay, { type: 'MOBILITY', turn: week - 1 }]);
    if (answers.pilatesDay !== null) extras.push([answers.pilatesDay, { type: 'PILATES', turn: week - 1 }]);
    return extras;
  };
}

/** Runs first on their day, then the rest; a day without anything is a rest day. */
function fillWeek(runs: Runs, extras: [Weekday, Recipe][], monday: CalendarDay, answers: PlanAnswers): PlannedDay[] {
  const { startDate, endDate, raceKm } = answers;
  const lastStrength = raceKm > 0 ? addDays(endDate, -DAYS_WITHOUT_STRENGTH - 1) : endDate;
  const days: PlannedDay[] = [];
  for (let weekday = 0; weekday < 7; weekday++) {
    const date = addDays(monday, weekday);
    const run = runs.get(date);
    const isInPlan = date >= startDate && date <= endDate && run?.run !== 'RACE';
    const others = extras
      .filter(([day, { type }]) => isInPlan && day === weekday && (type !== 'STRENGTH' || date <= lastStrength))
      .map(([, recipe]) => recipe);
    const recipes: Recipe[] = run ? [run, ...others] : others.length > 0 ? others : [{ type: 'REST' }];
    for (const recipe of recipes) days.push({ weekday, date, recipe });
  }
  return days;
}
