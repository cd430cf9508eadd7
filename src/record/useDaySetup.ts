import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { type GetRecordWorkoutStepsQuery, useGetRecordWorkoutStepsQuery } from '@/api';
import type { UnitOfMeasurementV2 } from '@/api/enums';
import { generateWorkoutMetaData, getRunDayFromActivityRecord } from '@/running/recording/metadata';
import type { RecordedActivity } from '@/running/recording/model';
import { getWeekIndexFromDay, isRunDay } from '@/running/workout/day';
import { isInstantWorkoutId } from '@/running/workout/instant';
import { getDefaultUom } from '@/text/units';

type Surface = 'outdoor' | 'treadmill';

export const FREE_RUN = { plannedWorkoutMetadata: null, instantWorkoutMetadata: null };

/** What the recorder should hold for this day, and under which id. Nothing for as long as the plan isn't known. */
function workoutFor(
  dayId: string | undefined,
  data: GetRecordWorkoutStepsQuery | undefined,
  surface: Surface,
  isLoading: boolean,
) {
  const free = { id: '', workout: undefined, metadata: FREE_RUN };
  if (!dayId) return free;
  // A day may be in the cache without its steps.
  const day = isRunDay(data?.getWorkout) && surface in data.getWorkout ? data.getWorkout : undefined;
  const workout = day?.[surface];
  if (day && isInstantWorkoutId(dayId)) {
    const instantWorkoutMetadata = { day: { ...day, isInstant: true } };
    return { id: dayId, workout, metadata: { ...FREE_RUN, instantWorkoutMetadata } };
  }
  const order = data?.getActiveOrderV2;
  if (!order) return undefined;
  const week = order.plan?.weeks?.[(getWeekIndexFromDay(day) ?? 0) - 1];
  // A server that can't name its plan or week still has the workout, but the phone may only not know them yet.
  if (!day || (isLoading && !(week && order.planV2))) return free;
  const plannedWorkoutMetadata = generateWorkoutMetaData({ order, plan: order.planV2, week, day });
  return { id: dayId, workout, metadata: { ...FREE_RUN, plannedWorkoutMetadata } };
}

interface DayRecorder {
  surface: Surface;
  isRestored: boolean;
  isInactive: boolean;
  activity: RecordedActivity | null;
  prepare(workout: NonNullable<ReturnType<typeof workoutFor>>, unit: UnitOfMeasurementV2): void;
}

/**
 * Keeps a recorder prepared, until the start, for the day that its screen was opened for: whatever an earlier visit
 * left behind is replaced.
 */
export function useDaySetup(params: { dayId?: string } | undefined, recorder: DayRecorder) {
  const routeDayId = params?.dayId;
  const { surface, isRestored, isInactive, activity } = recorder;
  // What the cache holds is enough to start a run without the network.
  const { data, loading, refetch } = useGetRecordWorkoutStepsQuery({
    variables: { workoutId: routeDayId },
    fetchPolicy: 'cache-and-network',
    returnPartialData: true,
  });
  const isFocused = useIsFocused();
  const [dayId, setDayId] = useState(routeDayId);
  /** The runner has had a hand in what the recorder holds, by picking, clearing or starting it. */
  const [isChosen, setIsChosen] = useState(false);
  // A screen that was left open beneath others is returned to for the day that is started there, maybe the same again.
  const [openedFor, setOpenedFor] = useState(params);
  if (openedFor !== params) {
    setOpenedFor(params);
    if (isInactive) {
      setDayId(routeDayId);
      setIsChosen(false);
    }
  }
  if (!isInactive && !isChosen) setIsChosen(true);

  const profile = data?.userProfile;
  const unit = profile?.unitOfMeasurementV2 ?? getDefaultUom();
  const wanted = workoutFor(dayId, data, surface, loading);
  /** Empty for a free run, and undefined when the recorder holds nothing. */
  const preparedId = activity?.workoutId;
  const wantedSteps = JSON.stringify(wanted?.workout);
  // The phone may have known the day only as it was before the last change of the plan.
  const isOutdated =
    isInactive &&
    !!wanted?.id &&
    wanted.id === preparedId &&
    wantedSteps !== JSON.stringify(getRunDayFromActivityRecord(activity)?.[surface]);
  const isPrepared = preparedId !== undefined && (preparedId === (dayId ?? '') || (isChosen && !dayId)) && !isOutdated;
  /** The day has turned out to be no run of the plan, and the recorder holds a free run in its place. */
  const isFreeRunInstead = !loading && wanted?.id === '' && preparedId === '';
  // The phone may know a workout without its steps, which then come from the server. Some have none at all.
  const isWhole = !loading || !dayId || !!wanted?.workout?.stepsV2;
  const isMissing = isOutdated || (!isPrepared && !!wanted && preparedId !== wanted.id);
  const isDue = isRestored && isInactive && isFocused && isMissing;

  const prepare = useEffectEvent(() => wanted && recorder.prepare(wanted, unit));
  useEffect(() => {
    if (isDue) prepare();
    // The day may change while the recorder is still loading: what that was told first would then never do.
  }, [isDue, wanted?.id, wantedSteps]);

  return {
    profile,
    unit,
    dayId,
    runDay: dayId && isRunDay(data?.getWorkout) ? data.getWorkout : undefined,
    order: data?.getActiveOrderV2,
    refetch,
    isReady: (isPrepared && isWhole) || isFreeRunInstead,
    /** Before the runner's own choice takes the day's place. */
    forgetDay() {
      setDayId(undefined);
      setIsChosen(true);
    },
  };
}
