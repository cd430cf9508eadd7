import type { Day } from '@/api/generated/types';
import { addDays, type CalendarDay, parseDay, startOfDay } from '@/services/calendarDay';
import { useStartOfDay } from '@/services/hooks/useToday';

/** A one-off workout as it is handed to a recorder. It counts only with a `runTitle` and with `isInstant` true. */
export interface InstantWorkoutMetadata {
  day: Day;
}

export function isInstantWorkoutId(workoutId: string): boolean {
  'worklet';
  return workoutId.toLowerCase().includes('instant');
}

/** What asks for the one-off workouts of one day. Screens share an answer only if they ask alike. */
export const oneOffsOn = (day: CalendarDay) => ({
  input: { startDate: Number(startOfDay(day)), endDate: Number(startOfDay(addDays(day, 1))) - 1 },
});

/** The same for a screen that stays open. */
export function useOneOffsOn(day: CalendarDay): ReturnType<typeof oneOffsOn> {
  const startDate = useStartOfDay(day);
  const endDate = useStartOfDay(addDays(day, 1)) - 1;
  return { input: { startDate, endDate } };
}

/** After a flight the server may still count by the zone that the runner has left, and add a neighbouring day's. */
export const withoutOtherDays = <Workout extends { scheduleDate?: string | null }>(
  workouts: readonly Workout[] | null | undefined,
  first: CalendarDay,
  last = first,
): Workout[] =>
  workouts?.filter(({ scheduleDate }) => {
    const day = parseDay(scheduleDate) ?? first;
    return first <= day && day <= last;
  }) ?? [];
