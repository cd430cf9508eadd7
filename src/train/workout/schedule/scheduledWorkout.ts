import type { RunType, StrengthType, WarmCoolRoutineFragment } from '@/api';
import { addSecondsToTime24Hour, formatDateTo24Hour, getWorkoutTimeDate } from '@/running/workout/timeOfDay';
import { roundSecondsToUpper5Minutes } from '@/text/time';

/** A planned or one-off workout, with as many of these fields as its kind and its query have. */
export interface ScheduledWorkout {
  id: string;
  isInstant?: boolean | null;
  skipped?: boolean | null;
  completed?: boolean | null;
  scheduled24HourTime?: string | null;
  scheduledTimeIsDefault?: boolean | null;
  duration?: readonly number[] | null;
  durationFormatted?: string | null;
  distanceFormatted?: string | null;
  runType?: RunType | null;
  runTitle?: string | null;
  strengthType?: StrengthType | null;
  strengthTitle?: string | null;
  mobilityTitle?: string | null;
  pilatesTitle?: string | null;
  warmUpRoutine?: WarmCoolRoutineFragment | null;
  coolDownRoutine?: WarmCoolRoutineFragment | null;
}

const USUAL_SECONDS = 1800;

/** The seconds to keep free for it. */
export const secondsOf = ({ duration }: ScheduledWorkout): number =>
  roundSecondsToUpper5Minutes(duration?.at(-1) ?? USUAL_SECONDS);

/** Its start or end as stored, on the picker's five minutes. A workout without a time starts about now. */
export function storedTimeOf(workout: ScheduledWorkout, isEnd: boolean): string {
  const start = formatDateTo24Hour(getWorkoutTimeDate(workout.scheduled24HourTime));
  return addSecondsToTime24Hour(start, isEnd ? secondsOf(workout) : 0);
}

export const workoutScheduleTestIDs = {
  sheet: 'schedule-picker-bottom-sheet',
  switch: { addTime: 'add-time-switch' },
  button: { startTime: 'start-time-button', endTime: 'end-time-button' },
};
