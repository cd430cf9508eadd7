import { addDays, type CalendarDay, daysBetween, mondayOf, utcDayOf } from '../../src/services/calendarDay.ts';
import { todayOf } from '../account/profiles.ts';
import { activitiesOf, type Activity, isRun, timeOf } from '../activity/activities.ts';
import { activitiesOfWorkout } from '../activity/links.ts';
import type { RunnerContext } from '../context.ts';
import { effortOfRun, ESTIMATE_DISTANCES, type Habits, type Level, runDuration, sum } from '../plan/index.ts';
import { completedWorkouts, isOpen, weeks, type Workout, workouts } from '../workout/workouts.ts';
import { orders, planAnswers } from './orders.ts';

export interface Run {
  day: CalendarDay;
  km: number;
  /** The Monday of the week that it counts for: one that was put off belongs to the week that had asked for it. */
  monday: CalendarDay;
  isRace: boolean;
}

/** Recorded runs, in the plan or not, and those that were only ticked off or recorded without a distance. Oldest first. */
export function runsOf(context: RunnerContext): Run[] {
  const today = todayOf(context);
  return context.store.compute(`runs ${context.runner} ${today}`, () => findRuns(context, today));
}

function findRuns(context: RunnerContext, today: CalendarDay): Run[] {
  const all = [...workouts(context).ofRunner(context.runner), ...completedWorkouts(context)];
  const planned = new Map(all.map((workout) => [workout.id, workout]));
  const races = [...planned.values()].flatMap(({ recipe, date }) =>
    recipe.type === 'RUN' && effortOfRun(recipe.run) === 'RACE' ? [{ day: date, km: recipe.km }] : [],
  );
  // Further than this is a race: only plans for longer ones ask for a marathon in training.
  const mostKm = Math.max(
    DONE_SHARE * ESTIMATE_DISTANCES.MARATHON,
    ...all.flatMap(trainingKm).map((km) => km / DONE_SHARE),
  );
  const runOf = (day: CalendarDay, km: number, workout?: Workout, isRace = false): Run => ({
    day,
    km,
    monday: (workout && mondayAsked(context, workout)) ?? mondayOf(day),
    // Also one that was recorded like any other run.
    isRace: isRace || km > mostKm || races.some((race) => race.day === day && km >= DONE_SHARE * race.km),
  });
  const recorded = activitiesOf(context)
    .filter(isRun)
    .map((run) => {
      const workout = planned.get(run.workoutId ?? '');
      const day = utcDayOf(run.createdOn + run.tzOffset);
      return runOf(day, kmDone(context, run, workout), workout, run.runType === 'RACE');
    });
  const ticked = [...planned.values()].flatMap((workout) => {
    const { id, recipe, date, completed, wasRecorded } = workout;
    const isSeen = wasRecorded || activitiesOfWorkout(context, id).some(({ summary }) => summary.distance);
    if (recipe.type !== 'RUN' || !completed || isSeen) return [];
    return [runOf(date && date < today ? date : today, recipe.km, workout)];
  });
  return [...recorded, ...ticked].toSorted((a, b) => a.day.localeCompare(b.day));
}

const mondayAsked = (context: RunnerContext, { parent, firstWeek }: Workout) =>
  weeks(context)
    .ofParent(parent ?? '')
    .find(({ index }) => index === firstWeek)?.monday;

/** A tenth less than was asked for is all of it, however it is rounded: devices measure short, and not everybody is as fast. */
const DONE_SHARE = 0.89;

/** Whoever was out for a part of the time that a workout takes has done as much of it, whatever the distance says. */
function kmDone(context: RunnerContext, run: Activity, workout?: Workout): number {
  const km = run.summary.distance / 1000;
  const order = orders(context).get(workout?.parent ?? '');
  if (!order || workout?.recipe.type !== 'RUN') return km;
  const seconds = sum(runDuration(workout.recipe, planAnswers(order).fiveKSeconds)) / 2;
  return Math.max(km, workout.recipe.km * Math.min(1, timeOf(run) / 1000 / seconds));
}

/** The same without races: who has run a marathon once isn't used to it. */
const trainingOf = (context: RunnerContext) => runsOf(context).filter(({ isRace }) => !isRace);

/** What a week shows that the runner can do. */
interface WeekDone extends Level {
  index: number;
  monday: CalendarDay;
  /** A run as long as the longest that it asked for. */
  hasLong: boolean;
  /** Of what the week asked for. */
  share: number;
  /** Of the runs that it asked for. */
  averageKm: number;
}

const trainingKm = ({ recipe }: Workout) =>
  recipe.type === 'RUN' && effortOfRun(recipe.run) !== 'RACE' ? [recipe.km] : [];

const longestFirst = (a: number, b: number) => b - a;

/** What was run in each week of a plan, with it or without it. A run that still stands in the plan isn't missed. */
export function weeksDone(context: RunnerContext, plan: string): WeekDone[] {
  const today = todayOf(context);
  return context.store.compute(`weeks done ${plan} ${today}`, () => {
    const byMonday = Map.groupBy(runsOf(context), ({ monday }) => monday);
    const planned = Map.groupBy(workouts(context).ofParent(plan), ({ firstWeek }) => firstWeek);
    return weeks(context)
      .ofParent(plan)
      .map(({ index, monday, level, skipped }) => {
        const ofWeek = planned.get(index) ?? [];
        const asked = ofWeek.flatMap(trainingKm);
        const week = { index, monday, averageKm: sum(asked) / Math.max(1, asked.length) };
        // Whoever skips ahead knows what they can do.
        if (skipped || monday > today || asked.length === 0) return { ...week, hasLong: true, share: 1, ...level };
        const putOff = ofWeek.filter((run) => run.week > index && run.date! >= today && isOpen(run));
        const runs = byMonday.get(monday) ?? [];
        const ran = [...runs.map(({ km }) => km), ...putOff.flatMap(trainingKm)].toSorted(longestFirst);
        const [longestKm = 0, ...shorter] = ran;
        const [askedKm = 0, ...askedOthers] = asked.toSorted(longestFirst);
        const hasLong = longestKm >= DONE_SHARE * askedKm;
        const days = new Set(runs.map(({ day }) => day)).size + putOff.length;
        // Whoever ran as often as asked, but not even as far as the other runs were to be, has cut the long one short, too.
        const isShortened = days >= asked.length && askedOthers.some((km, i) => ran[i]! < DONE_SHARE * km);
        const others = hasLong || isShortened ? shorter : ran;
        const othersKm = sum(others);
        // One run more is a safe step by itself, so a missed one doesn't make the others shorter.
        const sparedKm = others.length > 0 && others.length < askedOthers.length ? othersKm / others.length : 0;
        // A first week may have room for the long run only.
        const shareOfOthers = askedOthers.length > 0 ? (othersKm + sparedKm) / sum(askedOthers) : 1;
        return {
          ...week,
          hasLong,
          share: sum(ran) / sum(asked),
          // Lighter weeks keep the level that they ease off from.
          longKm: hasLong ? Math.max(longestKm, level.longKm) : longestKm,
          otherKm: level.otherKm * (shareOfOthers >= DONE_SHARE ? 1 : shareOfOthers),
        };
      })
      .toSorted((a, b) => a.index - b.index);
  });
}

/** Whoever trains runs again within so many days. */
const RHYTHM_DAYS = 3;
/** What a runner without a plan is used to shows in so many days. */
const REMEMBERED_DAYS = 112;
/** With less than this share of an average run, somebody has only tried. */
const LEAST_SHARE = 0.5;

/**
 * The runs that keep up one's form: a short one now and then doesn't, with or without a plan, but the last one before an
 * illness did.
 */
export function runsThatCount(context: RunnerContext, plan?: string): Run[] {
  const asked = new Map(plan ? weeksDone(context, plan).map((week) => [week.monday, week.averageKm]) : []);
  const begin = addDays(todayOf(context), -REMEMBERED_DAYS);
  const recent = trainingOf(context).filter(({ day }) => day > begin);
  const averageKm = sum(recent.map(({ km }) => km)) / Math.max(1, recent.length);
  let lastDay: CalendarDay | undefined;
  return runsOf(context).filter(({ day, km, monday }) => {
    const isTraining = km >= LEAST_SHARE * (asked.get(monday) ?? averageKm);
    if (isTraining) lastDay = day;
    return isTraining || (lastDay !== undefined && daysBetween(lastDay, day) <= RHYTHM_DAYS);
  });
}

const RECENT_WEEKS = 4;

/** What was run in the weeks up to a day. A run now and then says little about what a runner is used to. */
export function habitsOf(context: RunnerContext, until = todayOf(context)): Habits | undefined {
  const recent = trainingOf(context).filter(({ day }) => day <= until && day > addDays(until, -7 * RECENT_WEEKS));
  if (recent.length < RECENT_WEEKS) return undefined;
  const weeks = Map.groupBy(recent, ({ day }) => Math.floor(daysBetween(day, until) / 7));
  const kms = [...weeks.values()].map((runs) => sum(runs.map(({ km }) => km)));
  return {
    weeklyKm: sum(kms) / RECENT_WEEKS,
    bestWeekKm: Math.max(...kms),
    longestKm: Math.max(...recent.map(({ km }) => km)),
    usualKm: recent.map(({ km }) => km).toSorted((a, b) => a - b)[Math.floor((recent.length - 1) / 2)]!,
  };
}
