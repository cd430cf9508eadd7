import { addDays, type CalendarDay, daysBetween, mondayOf, utcDayOf } from '../../src/services/calendarDay.ts';
import { todayOf } from '../account/profiles.ts';
import { activitiesOf, isRun } from '../activity/activities.ts';
import { activitiesOfWorkout } from '../activity/links.ts';
import type { RunnerContext } from '../context.ts';
import { effortOfRun, type Habits, sum } from '../plan/index.ts';
import { completedWorkouts, isOpen, weeks, type Workout, workouts } from '../workout/workouts.ts';

export interface Run {
  day: CalendarDay;
  km: number;
  /** The Monday of the week that it counts for: one that was put off belongs to the week that had asked for it. */
  monday: CalendarDay;
}

/** Recorded runs, in the plan or not, and those that were only ticked off or recorded without a distance. Oldest first. */
export function runsOf(context: RunnerContext): Run[] {
  const today = todayOf(context);
  return context.store.compute(`runs ${context.runner} ${today}`, () => findRuns(context, today));
}

function findRuns(context: RunnerContext, today: CalendarDay): Run[] {
  const done = completedWorkouts(context).filter(({ recipe }) => recipe.type === 'RUN');
  const mondays = new Map(done.map((workout) => [workout.id, mondayAsked(context, workout)]));
  const runOf = (day: CalendarDay, km: number, workout: string | null): Run => ({
    day,
    km,
    monday: mondays.get(workout ?? '') ?? mondayOf(day),
  });
  const recorded = activitiesOf(context)
    .filter(isRun)
    .map(({ createdOn, tzOffset, summary, workoutId }) =>
      runOf(utcDayOf(createdOn + tzOffset), summary.distance / 1000, workoutId),
    );
  const ticked = done.flatMap(({ id, recipe, date }) =>
    recipe.type === 'RUN' && activitiesOfWorkout(context, id).every(({ summary }) => !summary.distance)
      ? [runOf(date && date < today ? date : today, recipe.km, id)]
      : [],
  );
  return [...recorded, ...ticked].toSorted((a, b) => a.day.localeCompare(b.day));
}

const mondayAsked = (context: RunnerContext, { parent, firstWeek }: Workout) =>
  weeks(context)
    .ofParent(parent ?? '')
    .find(({ index }) => index === firstWeek)?.monday;

/** The same without races: who has run a marathon once isn't used to it. */
function trainingOf(context: RunnerContext): Run[] {
  const races = new Map(
    completedWorkouts(context).flatMap(({ recipe, date }) =>
      date && recipe.type === 'RUN' && effortOfRun(recipe.run) === 'RACE' ? [[date, recipe.km]] : [],
    ),
  );
  const isRace = ({ day, km }: Run) => km > 0.9 * (races.get(day) ?? Infinity);
  return runsOf(context).filter((run) => !isRace(run));
}

interface WeekDone {
  index: number;
  monday: CalendarDay;
  /** Of what the week asked for. */
  share: number;
  /** What it shows that the runner can do in a week, and in a long run. */
  weekKm: number;
  longKm: number;
}

/** With less of what was asked for, a week is one off. */
const LEAST_SHARE = 0.3;
/** A run that was recorded a little short of its distance was done all the same. */
const DONE_SHARE = 0.95;
/** Missing one now and then is a part of training, and so much of a week. */
const MISSED_SHARE = 0.1;

const trainingKm = ({ recipe }: Workout) =>
  recipe.type === 'RUN' && effortOfRun(recipe.run) !== 'RACE' ? [recipe.km] : [];

/** What was run in each week of a plan, with it or without it. A run that still stands in the plan isn't missed. */
export function weeksDone(context: RunnerContext, plan: string): WeekDone[] {
  const today = todayOf(context);
  return context.store.compute(`weeks done ${plan} ${today}`, () => {
    const byMonday = Map.groupBy(runsOf(context), ({ monday }) => monday);
    const planned = Map.groupBy(workouts(context).ofParent(plan), ({ firstWeek }) => firstWeek);
    return weeks(context)
      .ofParent(plan)
      .map(({ index, monday, level: { longKm, otherKm }, skipped }) => {
        const ofWeek = planned.get(index) ?? [];
        const asked = ofWeek.flatMap(trainingKm);
        const putOff = ofWeek.filter((run) => run.week > index && run.date! >= today && isOpen(run));
        const ran = [...(byMonday.get(monday) ?? []).map(({ km }) => km), ...putOff.flatMap(trainingKm)];
        const longestKm = Math.max(0, ...ran);
        // Whoever skips ahead knows what they can do.
        const isAhead = skipped || monday > today || asked.length === 0;
        const hasLong = isAhead || longestKm >= DONE_SHARE * Math.max(...asked);
        // Who misses the long run could have done one more like their others.
        const missedKm = hasLong ? MISSED_SHARE * sum(ran) : sum(ran) / Math.max(1, ran.length);
        const shareOf = (km: number) => (isAhead ? 1 : km / sum(asked));
        return {
          index,
          monday,
          share: shareOf(sum(ran)),
          // Lighter weeks keep the level that they ease off from.
          weekKm: Math.max(shareOf(sum(ran)), Math.min(1, shareOf(sum(ran) + missedKm))) * (longKm + otherKm),
          longKm: Math.max(longestKm, isAhead ? longKm : 0),
        };
      })
      .toSorted((a, b) => a.index - b.index);
  });
}

/** Whoever trains runs again within so many days. */
const RHYTHM_DAYS = 3;

/** What a runner without a plan is used to shows in the fullest of so many days' weeks. */
const REMEMBERED_DAYS = 112;

/**
 * The runs that keep up one's form: a short one now and then doesn't, with or without a plan, but the last one before an
 * illness did. One of a plan's present week may be the first of many.
 */
export function runsThatCount(context: RunnerContext, plan?: string): Run[] {
  const today = todayOf(context);
  const planned = new Map(plan ? weeksDone(context, plan).map(({ monday, share }) => [monday, share]) : []);
  const kmByWeek = (runs: Run[]) =>
    new Map(
      [...Map.groupBy(runs, ({ monday }) => monday)].map(([monday, ran]) => [monday, sum(ran.map(({ km }) => km))]),
    );
  const kms = kmByWeek(runsOf(context));
  const recent = trainingOf(context).filter(({ day }) => day > addDays(today, -REMEMBERED_DAYS));
  const fullestKm = Math.max(0, ...kmByWeek(recent).values());
  const isWeekOff = (monday: CalendarDay) => {
    const share = planned.get(monday);
    if (share === undefined) return kms.get(monday)! < LEAST_SHARE * fullestKm;
    return monday < mondayOf(today) && share < LEAST_SHARE;
  };
  let lastDay: CalendarDay | undefined;
  return runsOf(context).filter(({ day, monday }) => {
    const isTraining = !isWeekOff(monday);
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
