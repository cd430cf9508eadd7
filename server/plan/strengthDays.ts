import { addDays, type CalendarDay } from '../../src/services/calendarDay.ts';
import { sum } from './numbers.ts';
import type { Runs } from './runs.ts';
import type { PlanAnswers, RunRecipe, StrengthRecipe, Weekday, WeekKind } from './types.ts';
import type { WeekLoad } from './volume.ts';
import { choose, gapsOf } from './weekdays.ts';

/** Before a race: days off, and days without heavy work for the legs. */
const DAYS_BEFORE_RACE = { rest: 2, lightLegs: 6 };
const MOST_LEG_DAYS = 2;
/** Not a comeback to running: whoever has kept up their strength goes on. */
const EASY_WEEKS: WeekKind[] = ['CUT_BACK', 'RECOVERY'];
/** What speaks against a day: the runner would rather have more of one than of the next. */
const COST = {
  lastRestDay: 12,
  longRun: 9,
  hardRun: 7,
  onlyLightLegs: 6,
  run: 3,
  beforeHardRun: 2,
  afterLongRun: 1,
  otherDay: 1,
};
const COST_OF_GAP = [0, 3, 1, 0];
const WEEK: Weekday[] = [0, 1, 2, 3, 4, 5, 6];

const isLong = (run?: RunRecipe) => run?.run === 'LONG_RUN' || run?.run === 'RACE' || run?.run === 'TIME_TRIAL';

/** A run that wants fresh legs. */
export const isDemanding = (run?: RunRecipe) => isLong(run) || Boolean(run?.repeats ?? run?.tempoKm);

/** After intervals legs may work once more, since an easy day follows; before them, and around a long run, they rest. */
export const sparesLegs = (runOn: (offset: -1 | 0 | 1) => RunRecipe | undefined) =>
  isLong(runOn(-1)) || isLong(runOn(0)) || isDemanding(runOn(1));

/** Chooses every week's strength sessions and their days around its runs. */
export function createStrengthDays(answers: PlanAnswers, runs: Runs, weekCount: number) {
  const { strength, startDate, endDate, raceKm } = answers;
  const hasRace = raceKm > 0;
  const lastDay = hasRace ? addDays(endDate, -DAYS_BEFORE_RACE.rest - 1) : endDate;
  const lastLegDay = hasRace ? addDays(endDate, -DAYS_BEFORE_RACE.lightLegs - 1) : endDate;
  let usual: Weekday[] = [];
  let lastLegs: CalendarDay | undefined;
  let turn = 0;

  return ({ kind, progress }: WeekLoad, week: number, monday: CalendarDay): [Weekday, StrengthRecipe][] => {
    const dateOf = (day: Weekday) => addDays(monday, day);
    const isInPlan = (day: Weekday) => dateOf(day) >= startDate && dateOf(day) <= lastDay;
    // The first Monday is as the others will be: after a long run.
    const runOn = (day: Weekday) => runs.get(dateOf(day < 0 && week === 1 ? day + 7 : day));
    // The first weeks after a big race.
    const isResting = kind === 'RECOVERY' && progress < 0.5;
    const mayLoadLegs = (day: Weekday) =>
      !isResting && dateOf(day) <= lastLegDay && !isLong(runOn(day)) && !isLong(runOn(day + 1));
    const hasFreshLegs = (day: Weekday) => mayLoadLegs(day) && !sparesLegs((offset) => runOn(day + offset));

    const costOf = (day: Weekday) => {
      const run = runOn(day);
      const ofRun = isLong(run) ? COST.longRun : isDemanding(run) ? COST.hardRun : run ? COST.run : 0;
      return (
        ofRun +
        (isDemanding(runOn(day + 1)) ? COST.beforeHardRun : 0) +
        (isLong(runOn(day - 1)) ? COST.afterLongRun : 0) +
        (usual.length > 0 && !usual.includes(day) ? COST.otherDay : 0)
      );
    };
    const costOfAll = (days: Weekday[]) =>
      sum(days.map(costOf)) +
      sum(gapsOf(days).map((gap) => COST_OF_GAP[gap]!)) +
      (days.some(hasFreshLegs) ? 0 : COST.onlyLightLegs) +
      (WEEK.every((day) => runOn(day) || days.includes(day)) ? COST.lastRestDay : 0);

    const ticked = [...new Set(strength?.days)].sort().filter(isInPlan);
    // A part of a week holds a part of its sessions, and the week of the race no more than one.
    const daysInPlan = WEEK.filter(isInPlan).length;
    const wanted = Math.ceil(((strength?.sessionsPerWeek ?? 0) * daysInPlan) / 7);
    const count = Math.min(ticked.length, wanted, hasRace && kind === 'RACE' ? 1 : Infinity);
    const choices = [...choose(ticked, count)];
    const days = choices.reduce((best, next) => (costOfAll(next) < costOfAll(best) ? next : best), choices[0] ?? []);
    if (daysInPlan === 7) usual = days;

    const possible = days.filter((day) => mayLoadLegs(day) && lastLegs !== dateOf(day - 1));
    const fresh = possible.filter(hasFreshLegs);
    // A week without fresh legs trains them on its best day all the same, with less weight.
    const isOnlyLegDay = fresh.length === 0;
    const legDays: Weekday[] = [];
    for (const day of (isOnlyLegDay ? possible : fresh).toSorted((a, b) => costOf(a) - costOf(b))) {
      const isBeside = legDays.some((other) => Math.abs(other - day) === 1);
      if (!isBeside && legDays.length < (isOnlyLegDay ? 1 : MOST_LEG_DAYS)) legDays.push(day);
    }
    legDays.sort();
    if (fresh.length > 0) lastLegs = dateOf(legDays.at(-1)!);

    const isForRunning = strength?.goal === 'RUNNING_FOCUS';
    let lightDays = 0;
    /** Legs are trained every week, and on two days at most by whoever wants to be strong all over. */
    const focusOf = (day: Weekday): Pick<StrengthRecipe, 'focus' | 'lightLegs' | 'isOnlyLegDay'> => {
      if (isResting) return { focus: 'UPPER_AND_CORE' };
      if (legDays.includes(day)) {
        if (isOnlyLegDay) return { focus: 'FULL_BODY', lightLegs: true, isOnlyLegDay };
        const isSecond = day === legDays[1] && (isForRunning || days.length > 2);
        return { focus: isSecond ? 'LEGS_AND_CORE' : 'FULL_BODY' };
      }
      const hasLegs = isForRunning || legDays.length + lightDays++ < MOST_LEG_DAYS;
      return hasLegs ? { focus: 'FULL_BODY', lightLegs: true } : { focus: 'UPPER_AND_CORE' };
    };

    const staysLight = answers.isCareful || answers.recovers || week <= weekCount / 2;
    const phase =
      hasRace && (week > weekCount - 2 || kind === 'TAPER') ? 'TAPER' : staysLight ? 'ENDURANCE' : 'STRENGTH';
    return days.map((day) => {
      const recipe: StrengthRecipe = {
        type: 'STRENGTH',
        ...focusOf(day),
        phase,
        minutes: strength!.minutes,
        turn: turn++,
      };
      if (EASY_WEEKS.includes(kind)) recipe.easy = true;
      if (answers.isCareful) recipe.careful = true;
      return [day, recipe];
    });
  };
}
