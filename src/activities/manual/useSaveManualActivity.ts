/*
 * Turns a filled-in form and its texts into the input for the server, passes it to saveEntry and
 * leaves the flow once the result has been dealt with. The state and the saved result work as a
 * pair: saving without a result blocks the way back, and the arrival of a result both lifts that
 * block and starts the leaving. A failed creation ends in its own state, with the form still open.
 */
import { usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';

import { type CreateManualActivityInput, RunType, useAppClient } from '@/api';
import { type ManualActivityForm, startOfActivity } from '@/running/activity/manualForm';
import {
  mapActivityTypeToAppleHealthType,
  uploadManualActivityToAppleHealth,
} from '@/running/connections/appleHealthExport';
import { tellIfGone } from '@/running/recording/finishedWorkout';
import { getActivityAppVersion, getDeviceName, getTZOffset } from '@/running/recording/phone';
import type { ActivityTexts } from '@/running/saving/useSaveInputs';
import type { SyncChoices } from '@/running/saving/useSyncChoices';
import { isDummyShoe } from '@/running/shoes/shoe';
import { dayTypeOf } from '@/running/workout/day';
import { type SavedActivity, saveEntry } from '@/running/workout/finishedActivity';
import { useOnceInFront } from '@/services/hooks/useOnceInFront';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { ONE_SEC_MS } from '@/text/time';
import { tidyFinished } from '@/text/words';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { Toast } from '@/ui/Toast';

import { isRunForm, leaveFlow } from './flow';

/**
 * The form counts its duration in seconds and the input in milliseconds, so 1800 becomes 1800000.
 * Run details go along only for a run form with a speed above zero.
 */
function toInput(form: ManualActivityForm, texts: ActivityTexts, strava: boolean): CreateManualActivityInput {
  const { laps, runType = RunType.FreeRun, distance, speed, shoe } = form;
  // The time zone offset is taken at this start rather than at the moment of saving, as the two
  // may lie on different sides of a clock change.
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

/**
 * A type without an Apple counterpart is logged and passed over, so the save goes on without an
 * export.
 */
async function exportActivity(form: ManualActivityForm) {
  const workoutType = mapActivityTypeToAppleHealthType(form.activityType);
  if (!workoutType) return logger.error('No Apple workout type found for: ', form.activityType);
  const startTime = startOfActivity(form).getTime();
  const duration = form.duration * ONE_SEC_MS;
  await uploadManualActivityToAppleHealth({ startTime, duration, distance: form.distance, workoutType });
}

/** Creates the activity, and then leaves the flow whatever else fails: another press would create it twice. */
export function useSaveManualActivity(navigation: ScreenNavigation, form: ManualActivityForm, sync: SyncChoices) {
  // This stays at saving after a success, so isSaving holds until the screen is gone.
  const [state, setState] = useState<'editing' | 'saving' | 'failed'>('editing');
  const [saved, setSaved] = useState<Partial<SavedActivity>>();
  const client = useAppClient();

  // Back a step and on again, the runner would find Save ready while the first is on its way.
  usePreventRemove(state === 'saving' && !saved, () => {});
  useOnceInFront(!!saved, () => leaveFlow(navigation, saved?.workoutId, saved?.activityId));

  /** Without an answer it is sent later. */
  async function finish(answer: SavedActivity | undefined) {
    // The export is awaited before the result is set, because setting it is what leaves the
    // screen.
    await sync.exportToAppleHealth(() => exportActivity(form));
    sync.remember();
    if (!answer) Toast.show({ text1: strings.common.keptOnPhone });
    if (answer?.refusal) Toast.show({ type: 'error', text1: answer.refusal });
    tellIfGone(form.workoutId, answer?.workoutId);
    // Without an answer an object is set all the same, or the flow would never be left; it just
    // has no activity id.
    setSaved(answer ?? { workoutId: form.workoutId });
  }

  function save(texts: ActivityTexts) {
    const { workoutId, activityType } = form;
    const workout = workoutId ? { id: workoutId, __typename: dayTypeOf(activityType) } : undefined;
    setState('saving');
    // The error handler is the second argument, so it hears of a failed saveEntry alone. An error
    // inside finish must not be told as a failed creation.
    saveEntry(client, toInput(form, texts, sync.syncStrava), workout).then(finish, (error: unknown) => {
      logger.error('Error creating manual activity', error);
      Toast.show({ type: 'error', text1: strings.createManualActivity.summaryScreen.error });
      setState('failed');
    });
  }

  return { save, isSaving: state === 'saving', hasFailed: state === 'failed' };
}
