import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { currentWorkoutsOf, useAppClient } from '@/api';
import { ActivityType } from '@/api/enums';
import { usePendingActivitySelector } from '@/record/PendingActivityProvider';
import {
  mapActivityTypeToAppleHealthType,
  uploadBasicActivityToAppleHealth,
} from '@/running/connections/appleHealthExport';
import { tellIfGone } from '@/running/recording/finishedWorkout';
import { PendingActivityStatus } from '@/running/recording/model';
import { getRoughPlace, requestLocationPermissions } from '@/running/recording/permissions';
import { getActivityAppVersion, getDeviceName, getTZOffset } from '@/running/recording/phone';
import { idOfSession, type KeptSession, sendSession, type SentSession } from '@/running/saving/keptSession';
import { isListed, outline } from '@/running/saving/unsyncedWorkouts';
import type { ActivityTexts } from '@/running/saving/useSaveInputs';
import type { SyncChoices } from '@/running/saving/useSyncChoices';
import { getDayType } from '@/running/workout/day';
import { attempt, guarded } from '@/services/guarded';
import { logger } from '@/services/logger';
import {
  checkPhoneWorkoutIsBackedUp,
  deleteWorkoutFromMkkvStorage,
  FINISHED_SESSIONS,
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  setSessionToMkkvStorage,
  USER_ID,
} from '@/services/store';
import { strings } from '@/text';
import { ONE_SEC_MS } from '@/text/time';
import { Toast } from '@/ui/Toast';

import type { FinishedSession } from './session';

/** Gyms lie deep inside buildings. */
const LOCATION_LIMIT_MS = 5000;
/** On a weak signal the save screen lets go after this, and the session is sent later. */
const PATIENCE_MS = 10_000;

/** As it was when the app ended on the save screen. */
export const findKeptSession = ({ startTime }: FinishedSession): KeptSession | undefined =>
  getObjectFromMkkvStorage(FINISHED_SESSIONS)?.find(({ id }) => id === idOfSession(startTime));

/** Keeps a finished session on the phone from the start, with what is written on the save screen, until it is sent. */
export function useSaveSession(session: FinishedSession, texts: ActivityTexts) {
  const { workoutType, day, startTime, lasted } = session;
  const client = useAppClient();
  const setPendingActivity = usePendingActivitySelector((pending) => pending.setPendingActivity);
  const [isSaving, setIsSaving] = useState(false);
  const [attemptToCreate] = useState(() => findKeptSession(session)?.attempt ?? {});
  /** Saved or discarded. The keyboard closes only then, and changes the texts once more. */
  const isOver = useRef(false);

  const id = idOfSession(startTime);
  const duration =
    workoutType === ActivityType.Strength ? lasted && lasted / ONE_SEC_MS : (day.duration?.[0] ?? undefined);

  function keep(changes: Partial<KeptSession['input']> = {}): KeptSession {
    const before = findKeptSession(session);
    const kept: KeptSession = {
      id,
      input: {
        ...before?.input,
        ...texts,
        type: workoutType,
        workoutId: day.id,
        duration,
        createdOn: startTime,
        appVersion: getActivityAppVersion(),
        deviceName: getDeviceName(),
        tzOffset: getTZOffset(new Date(startTime)),
        ...changes,
      },
      workout: { ...currentWorkoutsOf(client).placeOf(day.id), id: day.id, __typename: getDayType(day) },
      attempt: attemptToCreate,
      isExported: before?.isExported,
    };
    // A full phone is all the more reason to send it.
    attempt('Keeping the session', () => setSessionToMkkvStorage(kept));
    return kept;
  }

  const follow = useEffectEvent(() => void (isOver.current || keep()));
  useEffect(() => follow(), [texts]);

  async function findPlace() {
    if (!(await requestLocationPermissions('rough'))) return undefined;
    return guarded('Getting the location', LOCATION_LIMIT_MS, getRoughPlace);
  }

  async function exportToAppleHealth(): Promise<void> {
    const type = mapActivityTypeToAppleHealthType(workoutType);
    if (!type) return logger.warn('No Apple Health type found for workout type:', workoutType);
    if (!duration || !startTime) return logger.warn('No duration or start time for Apple Health upload');
    await uploadBasicActivityToAppleHealth({
      type,
      startTime: new Date(startTime),
      duration: duration * ONE_SEC_MS,
    });
  }

  /** Goes on when the screen has left. */
  async function send(kept: KeptSession): Promise<SentSession | undefined> {
    const runner = getStringFromMkkvStorage(USER_ID);
    const isTheirPhone = () => getStringFromMkkvStorage(USER_ID) === runner;
    const pending = { activityId: id, workoutId: day.id };
    setPendingActivity({ ...pending, status: PendingActivityStatus.STARTED });
    try {
      const sent = await sendSession(client, kept);
      if (isTheirPhone()) setPendingActivity({ ...sent, status: PendingActivityStatus.SUCCESS });
      return sent;
    } catch (error) {
      logger.error('Error saving workout:', error);
      if (isTheirPhone()) {
        setPendingActivity({ ...pending, status: PendingActivityStatus.FAILURE });
        if (checkPhoneWorkoutIsBackedUp(id) && !isListed(outline(kept)))
          Toast.show({ type: 'success', text1: strings.recordActivity.uploadFailed });
      }
      return undefined;
    }
  }

  /** Answers the day where the session is found, and its activity if the server has it. Nothing if it isn't safe yet. */
  async function save(sync: SyncChoices): Promise<{ dayId: string; activityId?: string } | undefined> {
    setIsSaving(true);
    isOver.current = true;
    sync.remember();
    keep({ syncToStrava: sync.syncStrava });
    const place = await findPlace();
    let kept = keep({ lat: place?.latitude, lon: place?.longitude });
    if (!kept.isExported && sync.syncToAppleHealth) {
      await sync.exportToAppleHealth(exportToAppleHealth);
      kept = { ...kept, isExported: true };
      attempt('Keeping the session', () => setSessionToMkkvStorage(kept));
    }

    const sent = await guarded('Sending the session', PATIENCE_MS, () => send(kept));
    if (sent) {
      // Trying again wouldn't unlock the day, and the activity is safe.
      if (sent.refusal) Toast.show({ type: 'error', text1: sent.refusal });
      tellIfGone(day.id, sent.workoutId);
      return { dayId: sent.workoutId, activityId: sent.activityId };
    }
    if (checkPhoneWorkoutIsBackedUp(id)) return { dayId: day.id };
    Toast.show({ type: 'error', text1: strings.common.error });
    isOver.current = false;
    setIsSaving(false);
    return undefined;
  }

  function discard() {
    isOver.current = true;
    deleteWorkoutFromMkkvStorage(id);
  }

  return { isSaving, save, discard };
}
