import type { GetStrengthPartsOverviewQuery } from '@/api';

type Maybe<T> = T | null | undefined;

type AnyDay = GetStrengthPartsOverviewQuery['getWorkout'];
export type StrengthDay = Extract<NonNullable<AnyDay>, { __typename: 'DayStrength' }>;
export type StrengthPart = NonNullable<StrengthDay['parts']>[number];
export type StrengthExercise = NonNullable<StrengthPart['exercises']>[number];

export const TIMED_REST_ID = 'TIMED_REST';

export const isStrengthDay = (day: Maybe<AnyDay>): day is StrengthDay => day?.__typename === 'DayStrength';

export const isWarmup = ({ id }: Pick<StrengthPart, 'id'>): boolean => id.endsWith('PART_0');

const NEEDED = [
  'exerciseTitle',
  'exerciseRequires',
  'exerciseRequiresDisplay',
  'exerciseIsUnilateral',
  'exerciseDescription',
  'exerciseLottie',
  'exerciseGrades',
] as const;

/** An entry that is fully described; rests and half-known exercises aren't. */
export const isExercise = (entry: Maybe<StrengthExercise>): entry is StrengthExercise =>
  entry?.__typename === 'StrengthExercise' &&
  entry.exerciseId !== TIMED_REST_ID &&
  NEEDED.every((field) => (entry[field] ?? null) !== null);

const isTimedRest = (entry: Maybe<StrengthExercise>): entry is StrengthExercise & { timer: number } =>
  entry?.__typename === 'StrengthExercise' && entry.exerciseId === TIMED_REST_ID && (entry.timer ?? null) !== null;

export function extractExercisesFromStrengthPart({ exercises }: Pick<StrengthPart, 'exercises'>) {
  return { exercises: exercises?.filter(isExercise) ?? [], rest: exercises?.find(isTimedRest) };
}

/** Several exercises that are done in turn, without a rest between them. */
export const isSuperset = (part: Pick<StrengthPart, 'exercises'>): boolean =>
  extractExercisesFromStrengthPart(part).exercises.length > 1;
