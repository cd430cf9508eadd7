import { addDays, type CalendarDay } from '../../src/services/calendarDay.ts';
import { sum } from './numbers.ts';
import type { Runs } from './runs.ts';
import type { PlanAnswers, RunRecipe, StrengthRecipe, Weekday, WeekKind } from './types.ts';
import type { WeekLoad } from './volume.ts';
import { choose, gapsOf } from './weekdays.ts';

type Focus = StrengthRecipe['focus'];

const TURNS: readonly Focus[] = ['FULL_BODY', 'LEGS_AND_CORE', 'UPPER_AND_CORE'];
/** Before a race: days off, and days without work for the legs. */
const DAYS_BEFORE_RACE = { rest: 2, noLegs: 6 };
const MOST_LEG_DAYS = 2;
const EASY_WEEKS: WeekKind[] = ['CUT_BACK', 'RECOVERY', 'COMEBACK'];
/** What speaks against a day: the runner would rather have more of one than of the next. */
const COST = { longRun: 8, hardRun: 5, run: 3, beforeHardRun: 2, afterLongRun: 1, noLegs: 2, otherDay: 1 };
const COST_OF_GAP = [0, 3, 1, 0];

const isLong = (run?: RunRecipe) => run?.run === 'LONG_RUN' || run?.run === 'RACE' || run?.run === 'TIME_TRIAL';

/** A run that wants fresh legs. */
export const isDemanding = (run?: RunRecipe) => isLong(run) || Boolean(run?.repeats ?? run?.tempoKm);

/** After intervals legs may work once more, since an easy day follows; before them, and around a long run, they rest. */
export const sparesLegs = (today?: RunRecipe, tomorrow?: RunRecipe) => isLong(today) || isDemanding(tomorrow);

export const trainsLegs = (focus: Focus) => focus !== 'UPPER_AND_CORE';

/** Chooses every week's strength sessions and their days around its runs. */
export function createStrengthDays(answers: PlanAnswers, runs: Runs, weekCount: number) {
  const { strength, startDate, endDate, raceKm } = answers;
  const hasRace = raceKm > 0;
  const lastDay = hasRace ? addDays(endDate, -DAYS_BEFORE_RACE.rest - 1) : endDate;
  const lastLegDay = hasRace ? addDays(endDate, -DAYS_BEFORE_RACE.noLegs - 1) : endDate;
  let usual: Weekday[] = [];
  let lastLegs: CalendarDay | undefined;
  let turn = 0;

  return ({ kind, progress }: WeekLoad, week: number, monday: CalendarDay): [Weekday, StrengthRecipe][] => {
    const dateOf = (day: Weekday) => addDays(monday, day);
    const isInPlan = (day: Weekday) => dateOf(day) >= startDate && dateOf(day) <= lastDay;
    const runOn = (day: Weekday) => runs.get(dateOf(day));
    // The first weeks after a big race.
    const isResting = kind === 'RECOVERY' && progress < 0.5;
    const hasFreshLegs = (day: Weekday) =>
      !isResting && dateOf(day) <= lastLegDay && !sparesLegs(runOn(day), runOn(day + 1));

    const costOf = (day: Weekday) => {
      const run = runOn(day);
      const ofRun = isLong(run) ? COST.longRun : isDemanding(run) ? COST.hardRun : run ? COST.run : 0;
      return (
        ofRun +
        (isDemanding(runOn(day + 1)) ? COST.beforeHardRun : 0) +
        (day === (answers.longRunDay + 1) % 7 ? COST.afterLongRun : 0) +
        (usual.length > 0 && !usual.includes(day) ? COST.otherDay : 0)
      );
    };
    const costOfAll = (days: Weekday[]) =>
      sum(days.map(costOf)) +
      sum(gapsOf(days).map((gap) => COST_OF_GAP[gap]!)) +
      (days.some(hasFreshLegs) ? 0 : COST.noLegs);

    const ticked = [...new Set(strength?.days)].sort().filter(isInPlan);
    // A part of a week holds a part of its sessions, and the week of the race no more than one.
    const daysInPlan = [0, 1, 2, 3, 4, 5, 6].filter(isInPlan).length;
    const wanted = Math.ceil(((strength?.sessionsPerWeek ?? 0) * daysInPlan) / 7);
    const count = Math.min(ticked.length, wanted, hasRace && kind === 'RACE' ? 1 : Infinity);
    const choices = [...choose(ticked, count)];
    const days = choices.reduce((best, next) => (costOfAll(next) < costOfAll(best) ? next : best), choices[0] ?? []);
    if (daysInPlan === 7) usual = days;

    const staysLight = answers.returns || answers.recovers || week <= weekCount / 2;
    const phase = hasRace && week > weekCount - 2 ? 'TAPER' : staysLight ? 'ENDURANCE' : 'STRENGTH';
    const focuses = days.map((_, i) => TURNS[(turn + i) % TURNS.length]!);
    let legDays = 0;
    return days.map((weekday) => {
      const date = dateOf(weekday);
      const isForLegs = hasFreshLegs(weekday) && lastLegs !== addDays(date, -1) && legDays < MOST_LEG_DAYS;
      const next = focuses.findIndex((each) => trainsLegs(each) === isForLegs);
      const focus = next < 0 ? 'UPPER_AND_CORE' : focuses.splice(next, 1)[0]!;
      if (trainsLegs(focus)) [lastLegs, legDays] = [date, legDays + 1];
      const recipe: StrengthRecipe = { type: 'STRENGTH', focus, phase, minutes: strength!.minutes, turn: turn++ };
      if (EASY_WEEKS.includes(kind)) recipe.easy = true;
      if (answers.returns) recipe.careful = true;
      return [weekday, recipe];
    });
  };
}
