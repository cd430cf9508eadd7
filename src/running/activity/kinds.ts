import {
  ActivityType,
  MobilityPilates,
  RunType,
  type RunTypeClassification,
  type StrengthType,
  StrengthTypeV2,
} from '@/api/enums';
import { strings } from '@/text';
import { MOBILITY_PILATES_COLOR_MAP, STRENGTH_COLOR_MAP, WORKOUT_COLOR_MAP } from '@/ui/theme/workoutColors';

import {
  getRunActivityMetadata,
  getStrengthActivityMetadata,
  isRunPlannedMetadataV2,
  type LinkedActivity,
} from './metadata';

type Maybe<T> = T | null | undefined;

export interface TypedActivity extends LinkedActivity {
  type?: Maybe<ActivityType>;
  runType?: Maybe<RunType>;
}

const OTHER_TYPES: readonly unknown[] = [ActivityType.Strength, ActivityType.Mobility, ActivityType.Pilates];

/** The server may come to know kinds of runs that this app doesn't. */
export const isRunActivityType = (type: Maybe<ActivityType>): boolean => !OTHER_TYPES.includes(type);

interface Kind {
  activityType?: Maybe<ActivityType>;
  runType?: Maybe<RunType>;
  strengthType?: Maybe<StrengthType | StrengthTypeV2>;
}

export function getActivityTypeColor({ activityType, runType, strengthType }: Kind): string {
  switch (activityType) {
    case ActivityType.Mobility:
      return MOBILITY_PILATES_COLOR_MAP(MobilityPilates.Mobility);
    case ActivityType.Pilates:
      return MOBILITY_PILATES_COLOR_MAP(MobilityPilates.Pilates);
    case ActivityType.Strength:
      return STRENGTH_COLOR_MAP(strengthType ?? StrengthTypeV2.FullBody);
    default:
      return WORKOUT_COLOR_MAP(runType ?? RunType.FreeRun);
  }
}

/** Its workout's run type, else its own. A record with only the older planned metadata goes by its own. */
export function getActivityRunType(activity: TypedActivity): Maybe<RunType> {
  const knowsWorkout = 'plannedWorkoutMetadataV2' in activity || 'instantWorkoutMetadata' in activity;
  return (knowsWorkout ? getRunActivityMetadata(activity)?.runType : null) ?? activity.runType;
}

export const getActivityColor = (activity: Maybe<TypedActivity>): string =>
  getActivityTypeColor({
    activityType: activity?.type,
    runType: activity && getActivityRunType(activity),
    strengthType: getStrengthActivityMetadata(activity)?.strengthTypeV2,
  });

/** "Strength", "Tempo", "Free Run". */
export function getActivityTypeString(activity: Maybe<TypedActivity>): string {
  if (!activity) return '';
  const runType = getRunActivityMetadata(activity)?.runType ?? activity.runType ?? RunType.FreeRun;
  return strings.activityTitle(activity.type ?? ActivityType.Run, runType);
}

const CLASSIFIED: Partial<Record<RunTypeClassification, RunType>> = {
  EASY_RUN: RunType.EasyRun,
  HILLS: RunType.Hills,
  INTERVALS: RunType.Intervals,
  LONG_RUN: RunType.LongRun,
  TEMPO: RunType.Tempo,
};

/** Nothing where the classifier has no suggestion. */
export const runTypeClassificationToRunType = (classification: Maybe<RunTypeClassification>): RunType | undefined =>
  classification ? CLASSIFIED[classification] : undefined;

/** Runs go by the plan's day alone: every run without one is a free run, one-off workouts included. */
export function filterActivitiesByType<A extends TypedActivity>(
  activities: readonly A[],
  values: readonly (RunType | ActivityType)[],
): A[] {
  return activities.filter(({ type, plannedWorkoutMetadataV2: planned }: TypedActivity) =>
    values.some(
      (value) =>
        value === type ||
        (value === RunType.FreeRun && planned === null && isRunActivityType(type)) ||
        (isRunPlannedMetadataV2(planned) && value === planned.day.runType),
    ),
  );
}
