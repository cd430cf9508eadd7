import type { SpeedTarget, UnitOfMeasurementV2 } from '@/api/enums';
import type { Day } from '@/api/generated/types';

type Maybe<T> = T | null | undefined;

/** A run day with as much as its caller has fetched; all of it travels inside the record. */
export type RecordedDay = Day;

/** The one-off run that a record belongs to. */
export interface RecordedInstantMetadata {
  day: RecordedDay;
}

export interface PlannedWorkoutMetadata {
  day: RecordedDay;
  /** Counts from 1. */
  weekIndex?: Maybe<number>;
  weekTitle?: Maybe<string>;
  planDetails: {
    id?: Maybe<string>;
    planLength?: Maybe<number>;
    description?: Maybe<string>;
    shortPlanName?: Maybe<string>;
  };
  uomV2?: Maybe<UnitOfMeasurementV2>;
  speedTarget?: Maybe<SpeedTarget>;
}

interface WorkoutInPlan {
  order: Maybe<Pick<PlannedWorkoutMetadata, 'uomV2' | 'speedTarget'> & { customPlanName?: Maybe<string> }>;
  plan: Maybe<PlannedWorkoutMetadata['planDetails']>;
  week: Maybe<{ weekIndex?: Maybe<number>; title?: Maybe<string> }>;
  day: RecordedDay;
}

export const generateWorkoutMetaData = ({ order, plan, week, day }: WorkoutInPlan): PlannedWorkoutMetadata => ({
  day,
  weekIndex: week?.weekIndex,
  weekTitle: week?.title,
  planDetails: {
    id: plan?.id,
    planLength: plan?.planLength,
    description: plan?.description,
    shortPlanName: order?.customPlanName || plan?.shortPlanName,
  },
  uomV2: order?.uomV2,
  speedTarget: order?.speedTarget,
});

/** A one-off workout of any kind; only runs can be recorded. */
export type AnyInstantMetadata = { day?: Maybe<object> };

export function isRunInstantMetadata(metadata: Maybe<AnyInstantMetadata>): metadata is RecordedInstantMetadata {
  const day = metadata?.day;
  return !!day && 'runTitle' in day && 'isInstant' in day && day.isInstant === true;
}

/** The day that a record follows: a one-off run comes before the plan's. Nothing for a free run. */
export const getRunDayFromActivityRecord = (
  activity: Maybe<{
    plannedWorkoutMetadata?: Maybe<PlannedWorkoutMetadata>;
    instantWorkoutMetadata?: RecordedInstantMetadata;
  }>,
): RecordedDay | undefined => (activity?.instantWorkoutMetadata ?? activity?.plannedWorkoutMetadata)?.day;
