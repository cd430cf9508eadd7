import { usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';

import { type CreateManualActivityInput, RunType, useAppClient } from '@/api';
import { type ManualActivityForm, startOfActivity } from '@/running/activity/manualForm';
import {
  mapActivityTypeToAppleHealthType,
  uploadManualActivityToAppleHealth,
} from '@/running/connections/appleHealthExport';
import {
  completeFinished,
  followPlan,
  isWorkoutGone,
  moveActivity,
  tellIfGone,
} from '@/running/recording/finishedWorkout';
import { getActivityAppVersion, getDeviceName, getTZOffset } from '@/running/recording/phone';
import { createEntry } from '@/running/saving/createEntry';
import type { ActivityTexts } from '@/running/saving/useSaveInputs';
import type { SyncChoices } from '@/running/saving/useSyncChoices';
import { isDummyShoe } from '@/running/shoes/shoe';
import { dayTypeOf } from '@/running/workout/day';
import { isInstantWorkoutId } from '@/running/workout/instant';
import { keepForSignIn } from '@/running/workout/keptChanges';
import { useOnceInFront } from '@/services/hooks/useOnceInFront';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { ONE_SEC_MS } from '@/text/time';
import { tidyFinished } from '@/text/words';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { Toast } from '@/ui/Toast';

import { isRunForm, leaveFlow } from './flow';

function toInput(form: ManualActivityForm, texts: ActivityTexts, strava: boolean): CreateManualActivityInput {
  const { laps, runType = RunType.FreeRun, distance, speed, shoe } = form;
  const start = startOfActivity(form);
  const shoeId = isDummyShoe(shoe) ? undefined : shoe.id;
  return {
    name: tidyFinished(texts.name) || form.placeholderName,
    startTime: start.getTime(),
    type: form.activityType,
    description: tidyFinished(texts.description),
    privateNote: tidyFinished(texts.privateNote),
    additionalRunInfo: isRunForm(form) && speed > 0 ? { laps, runType, distance, speed, shoeId } : undefined,
    duration: form.duration * ONE_SEC_MS,
    appVersion: getActivityAppVersion(),
    deviceName: getDeviceName(),
    tzOffset: getTZOffset(start),
    strava,
    workoutId: form.workoutId,
  };
}

async function exportActivity(form: ManualActivityForm) {
  const workoutType = mapActivityTypeToAppleHealthType(form.activityType);
  if (!workoutType) return logger.error('No Apple workout type found for: ', form.activityType);
  const startTime = startOfActivity(form).getTime();
  const duration = form.duration * ONE_SEC_MS;
  await uploadManualActivityToAppleHealth({ startTime, duration, distance: form.distance, workoutType });
}

function tellOfFailure(what: string, error: unknown, text1: string) {
  logger.error(what, error);
  Toast.show({ type: 'error', text1 });
}

/** Creates the activity, and then leaves the flow whatever else fails: another press would create it twice. */
export function useSaveManualActivity(navigation: ScreenNavigation, form: ManualActivityForm, sync: SyncChoices) {
  const [state, setState] = useState<'editing' | 'saving' | 'failed'>('editing');
  const [saved, setSaved] = useState<{ id: string; workoutId: string | undefined }>();
  const client = useAppClient();

  // Back a step and on again, the runner would find Save ready while the first is on its way.
  usePreventRemove(state === 'saving' && !saved, () => {});
  useOnceInFront(!!saved, () => leaveFlow(navigation, saved?.workoutId, saved?.id));

  /** Answers the workout that the activity belongs to now; an empty one if there is none. */
  async function complete(activityId: string, formerId: string): Promise<string> {
    // The server ticks off a one-off workout by itself.
    const isOneOff = isInstantWorkoutId(formerId);
    const __typename = dayTypeOf(form.activityType);
    const { workoutId, refusal } = isOneOff
      ? { workoutId: (await isWorkoutGone(client, formerId).catch(() => false)) ? '' : formerId }
      : await completeFinished(client, { id: formerId, __typename });
    await moveActivity(client, activityId, formerId, workoutId);
    void client.refetch(['GetDayDetail', 'GetWorkoutsSummaries', 'GetPerformanceSummaries']).catch(() => {});
    if (workoutId && !isOneOff) void followPlan(client, activityId, { id: workoutId, __typename });
    if (refusal) throw new Error('The workout is locked');
    return workoutId;
  }

  async function finish(activityId: string) {
    const formerId = form.workoutId;
    await sync.exportToAppleHealth(() => exportActivity(form));
    sync.remember();
    const workoutId =
      formerId &&
      (await complete(activityId, formerId).catch((error: unknown) => {
        tellOfFailure('Error completing workout', error, strings.common.error);
        return formerId;
      }));
    tellIfGone(formerId, workoutId);
    setSaved({ id: activityId, workoutId });
  }

  function save(texts: ActivityTexts) {
    const input = toInput(form, texts, sync.syncStrava);
    setState('saving');
    createEntry(client, form.attempt, input).then(finish, (error: unknown) => {
      if (keepForSignIn({ entry: input, attempt: form.attempt })) return;
      tellOfFailure('Error creating manual activity', error, strings.createManualActivity.summaryScreen.error);
      setState('failed');
    });
  }

  return { save, isSaving: state === 'saving', hasFailed: state === 'failed' };
}
