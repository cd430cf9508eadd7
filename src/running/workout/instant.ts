import type { Day } from '@/api/generated/types';

/** A one-off workout as it is handed to a recorder. It counts only with a `runTitle` and with `isInstant` true. */
export interface InstantWorkoutMetadata {
  day: Day;
}

export function isInstantWorkoutId(workoutId: string): boolean {
  'worklet';
  return workoutId.toLowerCase().includes('instant');
}
