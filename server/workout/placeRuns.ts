import { type CalendarDay, daysBetween } from '../../src/services/calendarDay.ts';
import { isDemanding, type PlannedDay, type Recipe, type RunRecipe } from '../plan/index.ts';

export interface DatedRun {
  date: CalendarDay;
  recipe: RunRecipe;
}

type RunDay = PlannedDay & DatedRun;

/** Of a run or anything else: where it comes, and whether the plan has another one there. */
export type Place = PlannedDay & { isFitted?: boolean };

interface Week {
  /** What the plan still asks for. */
  runs: RunDay[];
  /** Its days for runs that are done, perhaps on other ones. */
  free: RunDay[];
  /** What was run lately, in the plan or not. */
  done: DatedRun[];
  /** All weeks, with the days that count from now on. */
  planned: RunDay[];
  /** Nothing more is run on that day: it lies behind, or has had its run. */
  isOver(day: CalendarDay): boolean;
}

/** Long runs lie a week apart. Where new days bring two nearer than this, one is enough. */
const DAYS_BETWEEN_LONG_RUNS = 5;
/** By then every run is as short as its day before the race demands. */
const LAST_DAYS = 7;

export const isRun = <T extends { recipe: Recipe }>(day: T): day is T & { recipe: RunRecipe } =>
  day.recipe.type === 'RUN';

const isFinish = ({ recipe }: DatedRun) => recipe.run === 'RACE' || recipe.run === 'TIME_TRIAL';

/** 0 for an easy run, 2 for a long one. */
const strainOf = (run: DatedRun) =>
  run.recipe.run === 'LONG_RUN' || isFinish(run) ? 2 : isDemanding(run.recipe) ? 1 : 0;

/**
 * New running days begin in the middle of a week, or on the day after its long run. A run whose day is over goes to a free
 * one, if any is left. Of two demanding ones that the plan doesn't usually have so near, one changes places with another
 * run, or becomes an easy one.
 */
export function placeRuns({ runs, free, done, planned, isOver }: Week): Map<PlannedDay, Place> {
  const open = free.filter(({ date }) => !isOver(date));
  const race = planned.find(isFinish)?.date;
  const places = new Map<RunDay, RunDay>();
  for (const run of runs.toSorted((a, b) => strainOf(b) - strainOf(a))) {
    const place = isOver(run.date) && !isFinish(run) ? open.shift() : run;
    const isRaceNear = race && daysBetween(run.date, race) < LAST_DAYS;
    if (place) places.set(run, { ...place, recipe: isRaceNear ? place.recipe : run.recipe });
  }

  const usual = new Map(planned.map((run) => [run.date, run]));
  const isUsual = (run: DatedRun) => usual.has(run.date) && strainOf(usual.get(run.date)!) === strainOf(run);
  const isTooNear = (run: DatedRun, other: DatedRun) => {
    const least = [0, 2, DAYS_BETWEEN_LONG_RUNS][Math.min(strainOf(run), strainOf(other))]!;
    return Math.abs(daysBetween(run.date, other.date)) < least && !(isUsual(run) && isUsual(other));
  };
  const week = [...runs, ...free];
  const later = planned.filter(({ date }) => week.every((run) => run.date < date));
  const fits = (run: RunDay) =>
    [...done, ...places.values(), ...later].every((other) => other === run || !isTooNear(run, other));
  const swap = (a: RunDay, b: RunDay) => ([a.recipe, b.recipe] = [b.recipe, a.recipe]);

  for (const [run, place] of [...places].toSorted(([, a], [, b]) => strainOf(a) - strainOf(b))) {
    if (isFinish(place) || fits(place)) continue;
    const isSwapped = [...places.values()].some((other) => {
      if (strainOf(other) >= strainOf(place)) return false;
      swap(place, other);
      if (fits(place) && fits(other)) return true;
      swap(place, other);
      return false;
    });
    if (isSwapped) continue;
    // What was missed is not worth a run on the day after a hard one.
    const isExtra = place.date !== run.date && done.some((other) => strainOf(other) > 0 && isNextTo(place, other));
    if (isExtra) places.delete(run);
    else place.recipe = easyInstead(place, week);
  }
  return new Map([...places].map(([run, place]) => [run, { ...place, isFitted: place.recipe !== run.recipe }]));
}

const isNextTo = (run: DatedRun, other: DatedRun) => Math.abs(daysBetween(run.date, other.date)) === 1;

/** The easiest run of the week, or as short a one where all are hard. */
function easyInstead({ recipe: { km } }: DatedRun, week: RunDay[]): RunRecipe {
  const [easiest] = week.toSorted((a, b) => strainOf(a) - strainOf(b) || a.recipe.km - b.recipe.km);
  const { recipe } = easiest!;
  const easy: RunRecipe = strainOf(easiest!) === 0 ? recipe : { type: 'RUN', run: 'EASY_RUN', km: recipe.km };
  return { ...easy, km: Math.min(easy.km, km) };
}
