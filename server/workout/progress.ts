import type { LockedTypeV3 } from '../../src/api/enums.ts';
import { effortOfRun } from '../plan/index.ts';
import { isWorkout, type PlanWeek, type Workout } from './workouts.ts';

export interface Progress {
  /** By week, counting from 0. */
  isComplete: boolean[];
  /** The week that the runner is in; after the last one it stays there. */
  active: number;
  isFinished: boolean;
}

const isRaceDone = ({ recipe, completed }: Workout) =>
  completed && recipe.type === 'RUN' && effortOfRun(recipe.run) === 'RACE';

/** Work done moves a plan on, not the calendar. Its race ends it, whatever was missed on the way there. */
export function progressOf(
  weeks: readonly PlanWeek[],
  workoutsOfWeek: (index: number) => readonly Workout[],
): Progress {
  const states = weeks.map((week) => {
    const workouts = workoutsOfWeek(week.index).filter(isWorkout);
    const isComplete =
      workouts.some(({ completed }) => completed) && workouts.every(({ completed, skipped }) => completed || skipped);
    return { isComplete, isBehind: isComplete || week.skipped || workouts.length === 0 };
  });
  const isRaced = workoutsOfWeek(weeks.at(-1)?.index ?? 0).some(isRaceDone);
  const next = isRaced ? -1 : states.findIndex(({ isBehind }) => !isBehind);
  return {
    isComplete: states.map(({ isComplete }) => isComplete),
    active: next < 0 ? Math.max(0, weeks.length - 1) : next,
    isFinished: next < 0 && weeks.length > 0,
  };
}

/** The active week and the one before are open, the next may be looked at. */
export function lockOf(week: PlanWeek, active: number) {
  const lockedType = week.lock ?? lockByDistance(week.index - 1 - active);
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
