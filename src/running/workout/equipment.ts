import type { EquipmentType } from '@/api/enums';
import { EQUIPMENT_NAMES } from '@/text/constants/equipment';

type Maybe<T> = T | null | undefined;

interface Exercise {
  exerciseRequires?: Maybe<EquipmentType>;
  exerciseRequiresDisplay?: Maybe<string>;
}

/** In the order in which a runner is asked for them. */
export const SUPPORTED_EQUIPMENT = Object.keys(EQUIPMENT_NAMES) as readonly EquipmentType[];

/** Nobody needs to be told to bring these. */
const ALWAYS_AT_HAND: readonly EquipmentType[] = ['BW', 'STEP'];

export function getEquipementAvailableForExercise(exercise: Maybe<Exercise>): string | null {
  if (!exercise?.exerciseRequires || ALWAYS_AT_HAND.includes(exercise.exerciseRequires)) return null;
  return exercise.exerciseRequiresDisplay || null;
}

/** "Dumbbell, Bench": each once, in the order of first use. One exercise may need both. */
export function getEquipementAvailableForExercises(exercises: Maybe<readonly Maybe<Exercise>[]>): string | null {
  const needed = new Set(
    exercises?.flatMap((exercise) => getEquipementAvailableForExercise(exercise)?.split(', ') ?? []),
  );
  return [...needed].join(', ') || null;
}

export const getEquipementAvailableForWorkout = (
  parts: Maybe<readonly Maybe<{ exercises?: Maybe<readonly Maybe<Exercise>[]> }>[]>,
): string | null => getEquipementAvailableForExercises(parts?.flatMap((part) => part?.exercises ?? []));
