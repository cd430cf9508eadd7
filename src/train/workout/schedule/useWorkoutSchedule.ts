import { type RefObject, useState } from 'react';

import {
  knownRoutines,
  PlanChangedError,
  ScheduleTimeAction,
  useAppClient,
  useUpdateWorkoutMutation,
  useUpdateWorkoutScheduledTimeMutation,
} from '@/api';
import { getDayType, getOptimisticSkipResponse } from '@/running/workout/day';
import { failureToast } from '@/running/workout/tickFeedback';
import { removeSecondsFromTime24Hour } from '@/running/workout/timeOfDay';
import { useDeleteOneOff } from '@/running/workout/useDeleteOneOff';
import { logger } from '@/services/logger';
import { Toast } from '@/ui/Toast';

import { type ScheduledWorkout, secondsOf, storedTimeOf } from './scheduledWorkout';

interface Form {
  workoutId?: string;
  /** A 24-hour time; none until the picker has shown the stored one. */
  pickedTime?: string;
  /** The picker sets the end, and the start follows. */
  isEndEdited: boolean;
  hasTime: boolean;
  applyAsDefault: boolean;
  isAlertOpen: boolean;
  /** The request that has no answer yet. */
  sending?: 'time' | 'skip' | 'deletion';
  /** The last change of the time. */
  hasFailed: boolean;
}

const formFor = (workoutId?: string): Form => ({
  workoutId,
  isEndEdited: false,
  hasTime: true,
  applyAsDefault: false,
  isAlertOpen: false,
  hasFailed: false,
});

export type WorkoutSchedule = NonNullable<ReturnType<typeof useWorkoutSchedule>>;

/** What the schedule sheet holds and does. It outlives the sheet's content, and starts afresh for another workout. */
export function useWorkoutSchedule(
  workout: ScheduledWorkout | undefined,
  /** What the open sheet shows: another view for each workout, and each time it opens. */
  content: RefObject<unknown>,
  closeSheet: () => void,
  afterDelete?: () => Promise<unknown>,
) {
  const client = useAppClient();
  const [updateTime] = useUpdateWorkoutScheduledTimeMutation({
    refetchQueries: ['GetWeekDetail'],
  });
  const [updateWorkout] = useUpdateWorkoutMutation({
    refetchQueries: ['GetWeekDetail', 'GetAppleWatchWorkouts'],
  });
  const { deleteOneOff } = useDeleteOneOff([]);

  const [form, setForm] = useState(() => formFor(workout?.id));
  if (form.workoutId !== workout?.id) setForm(formFor(workout?.id));
  if (!workout) return undefined;

  const { id } = workout;
  // A late answer may find the sheet on another workout.
  const change = (changes: Partial<Form>) =>
    setForm((last) => (last.workoutId === id ? { ...last, ...changes } : last));

  /** By the time of the answer the runner may have closed the sheet, or opened it for another workout. */
  const send = (sending: Form['sending'], failure: string, request: () => Promise<unknown>) => {
    const opened = content.current;
    const isStillOpen = () => content.current === opened;
    change({ sending, hasFailed: false });
    return request().then(
      () => {
        if (isStillOpen()) closeSheet();
        change({ sending: undefined, applyAsDefault: false, isAlertOpen: false });
      },
      (error: unknown) => {
        logger.error(failure, error);
        const hasFailed = sending === 'time' && isStillOpen() && !(error instanceof PlanChangedError);
        change({ sending: undefined, hasFailed });
        if (!hasFailed) Toast.show(failureToast(error));
      },
    );
  };

  /** Without a time it removes the stored one. */
  const sendTime = (applyAsDefault: boolean, scheduledTime?: string) => {
    const action = scheduledTime ? ScheduleTimeAction.Add : ScheduleTimeAction.Remove;
    const expected = {
      __typename: getDayType(workout),
      id,
      scheduled24HourTime: scheduledTime ?? null,
      scheduledTimeIsDefault: scheduledTime ? applyAsDefault : null,
    };
    return send('time', `Error ${scheduledTime ? 'updating' : 'removing'} workout scheduled time`, () =>
      updateTime({
        variables: { input: { id, scheduledTime, applyAsDefault, action } },
        optimisticResponse: { updateWorkoutScheduledTime: [expected] },
      }),
    );
  };

  const onPressSave = async () => {
    if (!form.hasTime) {
      // Only a removal that failed leaves it: the runner tries again.
      if (workout.scheduled24HourTime) return removeTime();
      change({ applyAsDefault: false });
      return closeSheet();
    }
    const picked = form.pickedTime ?? storedTimeOf(workout, form.isEndEdited);
    const start = form.isEndEdited ? removeSecondsFromTime24Hour(picked, secondsOf(workout)) : picked;
    await sendTime(form.applyAsDefault, start);
  };

  const deleteHandler = async (applyAsDefault: boolean) => {
    change({ hasTime: false });
    await sendTime(applyAsDefault);
  };

  const removeTime = () => {
    if (workout.scheduledTimeIsDefault) change({ isAlertOpen: true });
    else void deleteHandler(false);
  };

  /** When the picker comes back, a workout without a time starts about now again. */
  const onPickerHidden = () => {
    if (!workout.scheduled24HourTime) change({ pickedTime: undefined });
  };

  const timeEnabledHandler = () => {
    if (!form.hasTime || !workout.scheduled24HourTime) {
      onPickerHidden();
      change({ hasTime: !form.hasTime });
    } else removeTime();
  };

  const skip = async () => {
    const { data } = await updateWorkout({
      variables: { input: { id, skipped: !workout.skipped } },
      optimisticResponse: getOptimisticSkipResponse({ ...workout, ...knownRoutines(client, id) }),
    });
    if (data?.updateWorkoutV2?.__typename !== getDayType(workout)) throw new Error('The server refused');
  };

  const onSkipWorkoutPress = async () => {
    logger.info('Skip workout pressed');
    await send('skip', 'Error skipping workout', skip);
  };

  const deleteWorkout = async () => {
    if (!(await deleteOneOff(id))) throw new Error('The server refused');
    // The workout is gone, however the lists' refresh ends.
    await Promise.allSettled([client.refetch(['GetInstantWorkoutSummaries', 'GetTrainingCalendar'])]);
    await afterDelete?.();
  };

  const onDeleteWorkout = async () => {
    logger.info('Delete workout pressed');
    await send('deletion', 'Error deleting workout', deleteWorkout);
  };

  return {
    ...form,
    workout,
    pick: (pickedTime: string) => change({ pickedTime }),
    isEndTimeHandler: (isEndEdited: boolean) => change({ isEndEdited, pickedTime: storedTimeOf(workout, isEndEdited) }),
    toggleDefault: () => change({ applyAsDefault: !form.applyAsDefault }),
    closeAlert: () => change({ isAlertOpen: false }),
    onPickerHidden,
    timeEnabledHandler,
    onPressSave,
    deleteHandler,
    onSkipWorkoutPress,
    onDeleteWorkout,
  };
}
