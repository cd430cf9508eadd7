import { addDays, type CalendarDay, daysBetween, utcDayOf } from '../../src/services/calendarDay.ts';
import { todayOf } from '../account/profiles.ts';
import { activitiesOf, isRun } from '../activity/activities.ts';
import { activitiesOfWorkout } from '../activity/links.ts';
import type { RunnerContext } from '../context.ts';
import { effortOfRun, type Habits, sum } from '../plan/index.ts';
import { completedWorkouts } from '../workout/workouts.ts';

export interface Run {
  day: CalendarDay;
  km: number;
}

/** Recorded runs, in the plan or not, and those that were only ticked off or recorded without a distance. Oldest first. */
export function runsOf(context: RunnerContext): Run[] {
  const today = todayOf(context);
  return context.store.compute(`runs ${context.runner} ${today}`, () => findRuns(context, today));
}

function findRuns(context: RunnerContext, today: CalendarDay): Run[] {
  const recorded = activitiesOf(context)
    .filter(isRun)
    .map(({ createdOn, tzOffset, summary }) => ({ day: utcDayOf(createdOn + tzOffset), km: summary.distance / 1000 }));
  const ticked = completedWorkouts(context).flatMap(({ id, recipe, date }) =>
    recipe.type === 'RUN' && activitiesOfWorkout(context, id).every(({ summary }) => !summary.distance)
      ? [{ day: date && date < today ? date : today, km: recipe.km }]
      : [],
  );
  return [...recorded, ...ticked].toSorted((a, b) => a.day.localeCompare(b.day));
}

/** The same without races: who has run a marathon once isn't used to it. */
export function trainingOf(context: RunnerContext): Run[] {
  const races = new Map(
    completedWorkouts(context).flatMap(({ recipe, date }) =>
      date && recipe.type === 'RUN' && effortOfRun(recipe.run) === 'RACE' ? [[date, recipe.km]] : [],
    ),
  );
  const isRace = ({ day, km }: Run) => km > 0.9 * (races.get(day) ?? Infinity);
  return runsOf(context).filter((run) => !isRace(run));
}

const RECENT_WEEKS = 4;

/** What was run in the last weeks. A run now and then says little about what a runner is used to. */
export function habitsOf(context: RunnerContext): Habits | undefined {
  const today = todayOf(context);
  const recent = trainingOf(context).filter(({ day }) => day > addDays(today, -7 * RECENT_WEEKS));
  if (recent.length < RECENT_WEEKS) return undefined;
  const weeks = Map.groupBy(recent, ({ day }) => Math.floor(daysBetween(day, today) / 7));
  const kms = [...weeks.values()].map((runs) => sum(runs.map(({ km }) => km)));
  return {
    weeklyKm: sum(kms) / RECENT_WEEKS,
    bestWeekKm: Math.max(...kms),
    longestKm: Math.max(...recent.map(({ km }) => km)),
  };
}
