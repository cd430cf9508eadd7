import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { currentWorkoutsOf, useAppClient } from '@/api';
import { ActivityType } from '@/api/enums';
import {
  mapActivityTypeToAppleHealthType,
  uploadBasicActivityToAppleHealth,
} from '@/running/connections/appleHealthExport';
import { tellIfGone } from '@/running/recording/finishedWorkout';
import { getRoughPlace, requestLocationPermissions } from '@/running/recording/permissions';
import { getActivityAppVersion, getDeviceName, getTZOffset } from '@/running/recording/phone';
import type { ActivityTexts } from '@/running/saving/useSaveInputs';
import type { SyncChoices } from '@/running/saving/useSyncChoices';
import { getDayType } from '@/running/workout/day';
import { idOfSession, type KeptSession, type SavedActivity, session as kind } from '@/running/workout/finishedActivity';
import { attempt, guarded } from '@/services/guarded';
import { logger } from '@/services/logger';
import { add, drop, keep, waiting } from '@/services/outbox';
import { strings } from '@/text';
import { ONE_SEC_MS } from '@/text/time';
import { Toast } from '@/ui/Toast';

import type { FinishedSession } from './session';

/** Gyms lie deep inside buildings. */
const LOCATION_LIMIT_MS = 5000;

/** As it was when the app ended on the save screen. */
export const findKeptSession = ({ startTime }: FinishedSession): KeptSession | undefined =>
  waiting('session').find(({ about }) => about === idOfSession(startTime))?.payload as KeptSession | undefined;

/** Keeps a finished session on the phone from the start, with what is written on the save screen, until it is sent. */
export function useSaveSession(session: FinishedSession, texts: ActivityTexts) {
  const { workoutType, day, startTime, lasted } = session;
  const client = useAppClient();
  const [isSaving, setIsSaving] = useState(false);
  /** Saved or discarded. The keyboard closes only then, and changes the texts once more. */
  const isOver = useRef(false);

  const id = idOfSession(startTime);
  const duration =
    workoutType === ActivityType.Strength ? lasted && lasted / ONE_SEC_MS : (day.duration?.[0] ?? undefined);

  const finished = (changes: Partial<KeptSession['input']> = {}): KeptSession => ({
    input: {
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
  });

  const keepHere = (changes?: Partial<KeptSession>) =>
    attempt('Keeping the session', () => keep(kind, id, { ...finished(), ...changes }));

  const follow = useEffectEvent(() => void (isOver.current || keepHere()));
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

  /** Without an answer it is sent later. */
  function leaveWith(saved: SavedActivity | undefined) {
    if (!saved) Toast.show({ text1: strings.common.keptOnPhone });
    // Trying again wouldn't unlock the day, and the activity is safe.
    if (saved?.refusal) Toast.show({ type: 'error', text1: saved.refusal });
    tellIfGone(day.id, saved?.workoutId);
    return { dayId: saved?.workoutId ?? day.id, activityId: saved?.activityId };
  }

  function stay(error: unknown) {
    logger.error('Error saving workout:', error);
    Toast.show({ type: 'error', text1: strings.common.error });
    isOver.current = false;
    setIsSaving(false);
    return undefined;
  }

  /** Answers the day where the session is found, and its activity if the server has it. Nothing if it isn't safe yet. */
  async function save(sync: SyncChoices): Promise<{ dayId: string; activityId?: string } | undefined> {
    setIsSaving(true);
    isOver.current = true;
    sync.remember();
    const place = await findPlace();
    if (!findKeptSession(session)?.isExported && sync.syncToAppleHealth) {
      await sync.exportToAppleHealth(exportToAppleHealth);
      keepHere({ isExported: true });
    }
    const input = { syncToStrava: sync.syncStrava, lat: place?.latitude, lon: place?.longitude };
    return add(client, kind, id, finished(input)).then(leaveWith, stay);
  }

  function discard() {
    isOver.current = true;
    drop(id);
  }

  return { isSaving, save, discard };
}
