import { FullPlanDayFragmentDoc, NamedOperations, useAppClient, useGetFullInstantWorkoutQuery } from '@/api';
import { type PlanOrder, usePlan } from '@/running/plan/data/usePlan';
import { getPlanForDay } from '@/running/plan/rules/days';
import { generateWorkoutMetaData, type RecordedDay } from '@/running/recording/metadata';
import { isRunDay } from '@/running/workout/day';
import { useOneOffsOn, withoutOtherDays } from '@/running/workout/instant';
import { useToday } from '@/services/hooks/useToday';
import { getDefaultUom } from '@/text/units';

import { asInstant } from '../useRecorderSetup';

/** Today's runs, those of the plan first. */
export function useTodaysWorkouts() {
  const client = useAppClient();
  const date = useToday();
  const { data } = usePlan();
  const oneOffs = useGetFullInstantWorkoutQuery({ fetchPolicy: 'cache-and-network', variables: useOneOffsOn(date) });

  const order = data?.getActiveOrderV2;
  const planned = getPlanForDay({ date, plan: order?.plan }).filter(isRunDay);
  const instant = withoutOtherDays(oneOffs.data?.getInstantWorkouts, date);

  /** The plan lists its days without their steps. */
  const inFull = ({ id }: { id: string }) =>
    client.readFragment({
      fragment: FullPlanDayFragmentDoc,
      fragmentName: NamedOperations.Fragment.FullPlanDay,
      id: client.cache.identify({ __typename: 'Day', id }),
    });

  /** What a recorder is given for one of them. */
  function metadataOf(workoutId: string) {
    const plannedDays = planned.map(inFull).filter(isRunDay);
    const plannedWorkoutMetadata = findPlannedWorkoutMetadata({ workoutId, plannedDays, order });
    if (plannedWorkoutMetadata) return { plannedWorkoutMetadata, instantWorkoutMetadata: null };
    const day = instant.find(({ id }) => id === workoutId);
    return day && asInstant(day);
  }

  return {
    workouts: [...planned, ...instant],
    unit: data?.userProfile?.unitOfMeasurementV2 ?? getDefaultUom(),
    metadataOf,
  };
}

interface PlannedRuns {
  workoutId: string;
  plannedDays: readonly RecordedDay[];
  order: PlanOrder | null | undefined;
}

/** Nothing for a day that has no week in the plan. */
function findPlannedWorkoutMetadata({ workoutId, plannedDays, order }: PlannedRuns) {
  const day = plannedDays.find(({ id }) => id === workoutId);
  const week = order?.plan?.weeks?.[(day?.weekIndex ?? 0) - 1];
  return day && week && order.planV2 ? generateWorkoutMetaData({ order, plan: order.planV2, week, day }) : undefined;
}
