import type { LockedTypeV3 } from '../../src/api/enums.ts';
import { addDays, type CalendarDay } from '../../src/services/calendarDay.ts';
import { effortOfRun } from '../plan/index.ts';
import { isWorkout, type PlanWeek, type Workout } from './workouts.ts';

export interface Progress {
  /** By week, counting from 0. */
  isComplete: boolean[];
  /** The week that the runner is in; after the last one it stays there. */
  active: number;
  isFinished: boolean;
}

const isRace = ({ recipe }: Workout) => recipe.type === 'RUN' && effortOfRun(recipe.run) === 'RACE';

/**
 * The calendar moves a plan on, and so does work done ahead of it; what was missed holds nothing back. The race ends the
 * plan, or all of the last week's work. One without a race also ends with its last day, for whoever still ran that week.
 */
export function progressOf(
  weeks: readonly PlanWeek[],
  workoutsOfWeek: (index: number) => readonly Workout[],
  today: CalendarDay,
): Progress {
  const states = weeks.map((week) => {
    const workouts = workoutsOfWeek(week.index).filter(isWorkout);
    const isComplete =
      workouts.some(({ completed }) => completed) && workouts.every(({ completed, skipped }) => completed || skipped);
    return { isComplete, isBehind: isComplete || week.skipped || workouts.length === 0 };
  });
  const last = weeks.at(-1);
  const lastRuns = last ? workoutsOfWeek(last.index).filter(isWorkout) : [];
  const isOver = !!last && today >= addDays(last.monday, 7);
  const isDone = lastRuns.some((run) => run.completed && (isRace(run) || (isOver && !lastRuns.some(isRace))));

  const reached = weeks.findLastIndex((week) => hasBegun(week, today));
  const next = isDone ? -1 : states.findIndex(({ isBehind }, index) => index >= reached && !isBehind);
  return {
    isComplete: states.map(({ isComplete }) => isComplete),
    active: next < 0 ? Math.max(0, weeks.length - 1) : next,
    isFinished: next < 0 && weeks.length > 0,
  };
}

const hasBegun = ({ monday }: PlanWeek, today: CalendarDay) => monday <= today;

/** Weeks that have begun are open, and so are the active one and the one before. The next may be looked at. */
export function lockOf(week: PlanWeek, active: number, today: CalendarDay) {
  const lockedType = week.lock ?? (hasBegun(week, today) ? 'NOT_LOCKED' : lockByDistance(week.index - 1 - active));
  return {
    isLocked: lockedType !== 'NOT_LOCKED',
    lockedType,
    unlockedInDays: week.lock === 'UNCOMPLETE_TIME_LIMIT_REACHED' || week.lock === 'TIME_LIMIT_REACHED' ? 4 : null,
  };
}

function lockByDistance(ahead: number): LockedTypeV3 {
  if (ahead < -1) return 'PAST_WEEK_LOCKED';
  if (ahead <= 0) return 'NOT_LOCKED';
  return ahead === 1 ? 'FUTURE_WEEK_VIEWABLE' : 'FUTURE_WEEK_LOCKED';
}
