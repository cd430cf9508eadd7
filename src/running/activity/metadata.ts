import type { RunType, StrengthTypeV2 } from '@/api/enums';
import { isRunInstantMetadata } from '@/running/recording/metadata';

type Maybe<T> = T | null | undefined;

/** Ties an activity to a workout, planned or one-off. */
export interface WorkoutMetadata {
  day?: Maybe<object>;
}

/** Which of the three an activity carries depends on the query that fetched it, or on the recorder. */
export interface LinkedActivity {
  plannedWorkoutMetadataV2?: Maybe<WorkoutMetadata>;
  plannedWorkoutMetadata?: Maybe<WorkoutMetadata>;
  instantWorkoutMetadata?: Maybe<WorkoutMetadata>;
}

type DaysIn<Metadata> = Metadata extends { day?: infer Day } ? NonNullable<Day> : never;
type DaysOf<Activity> = Activity extends unknown ? DaysIn<Activity[keyof Activity & keyof LinkedActivity]> : never;
/** Those kinds of day that carry the field; a day of which nothing is known may be any. */
type Having<Day, Field extends string> = Day extends unknown
  ? Field extends keyof Day
    ? Day
    : [keyof Day] extends [never]
      ? Day
      : never
  : never;

interface RunFields {
  runType?: Maybe<RunType>;
  isInstant?: Maybe<boolean>;
}

type RunDay<Day> = Having<Day, 'runTitle'> & RunFields;
type StrengthDay<Day> = Having<Day, 'strengthTitle'> & { strengthTypeV2?: Maybe<StrengthTypeV2> };

/** A day's kind is told by which title it carries, whatever that holds. */
export const isRunMetadata = <M extends WorkoutMetadata>(
  metadata: Maybe<M>,
): metadata is M & { day: RunDay<DaysIn<M>> } => !!metadata?.day && 'runTitle' in metadata.day;

export const isRunPlannedMetadataV2 = isRunMetadata;

export const isStrengthPlannedMetadataV2 = (metadata: Maybe<WorkoutMetadata>): boolean =>
  !!metadata?.day && 'strengthTitle' in metadata.day;

/** The run that an activity was meant to be: the one-off workout before the plan's day. */
export function getRunActivityMetadata<A extends LinkedActivity>(activity: Maybe<A>): RunDay<DaysOf<A>> | null {
  const { instantWorkoutMetadata, plannedWorkoutMetadataV2, plannedWorkoutMetadata }: LinkedActivity = activity ?? {};
  const metadata = isRunInstantMetadata(instantWorkoutMetadata)
    ? instantWorkoutMetadata
    : isRunPlannedMetadataV2(plannedWorkoutMetadataV2)
      ? plannedWorkoutMetadataV2
      : plannedWorkoutMetadata;
  return (metadata?.day ?? null) as RunDay<DaysOf<A>> | null;
}

export function getStrengthActivityMetadata<A extends LinkedActivity>(
  activity: Maybe<A>,
): StrengthDay<DaysOf<A>> | null {
  const metadata = activity?.plannedWorkoutMetadataV2;
  return isStrengthPlannedMetadataV2(metadata) ? (metadata?.day as StrengthDay<DaysOf<A>>) : null;
}
