import { getWorkoutDayType } from '../day';
import type { ListedWorkout } from './types';

const card = 'workout-overview-card';

export const workoutOverviewCardTestIDs = {
  card,
  bin: `${card}-bin`,
  easyRun: `${card}-EASY_RUN`,
  brickRun: `${card}-BRICK_RUN`,
  freeRun: `${card}-FREE_RUN`,
  hills: `${card}-HILLS`,
  intervals: `${card}-INTERVALS`,
  longRun: `${card}-LONG_RUN`,
  race: `${card}-RACE`,
  rest: `${card}-REST`,
  taperIntervals: `${card}-TAPER_INTERVALS`,
  tempo: `${card}-TEMPO`,
  walkRun: `${card}-WALK_RUN`,
  strength: `${card}-strength`,
};

export function testIDOf(day: ListedWorkout): string {
  const kind = day.__typename === 'Day' ? day.runType : getWorkoutDayType(day)?.toLowerCase();
  return kind ? `${card}-${kind}` : card;
}
