import { useState } from 'react';

import {
  ActivityType,
  type UpdateWorkoutMutation,
  useSaveBasicActivityMutation,
  useUpdateActivityMutation,
  useUpdateWorkoutMutation,
} from '@/api';
import {
  mapActivityTypeToAppleHealthType,
  uploadBasicActivityToAppleHealth,
} from '@/running/connections/appleHealthExport';
import { getRoughPlace, requestLocationPermissions } from '@/running/recording/permissions';
import { getActivityAppVersion, getDeviceName, getTZOffset } from '@/running/recording/phone';
import type { ActivityTexts } from '@/running/saving/useSaveInputs';
import type { SyncChoices } from '@/running/saving/useSyncChoices';
import { guarded } from '@/services/guarded';
import { logger } from '@/services/logger';
import { shallowEqual } from '@/services/shallowEqual';
import { strings } from '@/text';
import { ONE_SEC_MS } from '@/text/time';
import { Toast } from '@/ui/Toast';

import type { FinishedSession } from './session';

/** Gyms lie deep inside buildings. */
const LOCATION_LIMIT_MS = 5000;

interface SavedActivity {
  id: string;
  texts: ActivityTexts;
  isExported: boolean;
}

/** Saves a session step by step. After a failure, the next try goes on where the last one ended. */
export function useSaveSession({ workoutType, day, startTime, lasted }: FinishedSession, finishedAt: Date) {
  const [saveActivity] = useSaveBasicActivityMutation();
  const [updateActivity] = useUpdateActivityMutation();
  const [updateWorkout] = useUpdateWorkoutMutation({
    refetchQueries: ['GetDayDetail', 'GetWorkoutsSummaries', 'GetPerformanceSummaries'],
  });
  const [isSaving, setIsSaving] = useState(false);
  const [saved, setSaved] = useState<SavedActivity>();

  const isStrength = workoutType === ActivityType.Strength;
  const duration = isStrength ? lasted && lasted / ONE_SEC_MS : (day.duration?.[0] ?? undefined);

  async function createActivity(texts: ActivityTexts, syncToStrava: boolean): Promise<string> {
    const place = (await requestLocationPermissions('rough'))
      ? await guarded('Getting the location', LOCATION_LIMIT_MS, getRoughPlace)
      : undefined;
    const { data } = await saveActivity({
      variables: {
        input: {
          ...texts,
          type: workoutType,
          workoutId: day.id,
          duration,
          createdOn: startTime,
          appVersion: getActivityAppVersion(),
          deviceName: getDeviceName(),
          tzOffset: getTZOffset(finishedAt),
          lat: place?.latitude,
          lon: place?.longitude,
          syncToStrava,
        },
      },
    });
    if (!data?.saveBasicActivity) throw new Error('The answer holds no activity');
    return data.saveBasicActivity.id;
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

  /** Answers why a day can't be completed, if it is locked. */
  async function completeDay(): Promise<string | null | undefined> {
    const { __typename, id } = day;
    const ticked = { id, completed: true, skipped: false };
    const optimisticResponse: UpdateWorkoutMutation | undefined = __typename && {
      updateWorkoutV2: { __typename, ...ticked },
    };
    const { data } = await updateWorkout({ variables: { input: { id, completed: true } }, optimisticResponse });
    return data?.updateWorkoutV2?.__typename === 'UpdateWorkoutLocked' ? data.updateWorkoutV2.message : undefined;
  }

  async function takeSteps(texts: ActivityTexts, sync: SyncChoices): Promise<string> {
    const id = saved?.id ?? (await createActivity(texts, sync.syncStrava));
    if (saved && !shallowEqual(saved.texts, texts)) await updateActivity({ variables: { input: { id, ...texts } } });
    const wasExported = !!saved?.isExported;
    setSaved({ id, texts, isExported: wasExported });
    if (!wasExported) await sync.exportToAppleHealth(exportToAppleHealth);
    setSaved({ id, texts, isExported: wasExported || sync.syncToAppleHealth });

    const refusal = await completeDay();
    sync.remember();
    // Trying again wouldn't unlock the day, and the activity is safe.
    if (refusal) Toast.show({ type: 'error', text1: refusal });
    return id;
  }

  /** Answers the activity's id once all is done. */
  async function save(texts: ActivityTexts, sync: SyncChoices): Promise<string | undefined> {
    setIsSaving(true);
    try {
      return await takeSteps(texts, sync);
    } catch (error) {
      logger.error('Error saving workout:', error);
      Toast.show({ type: 'error', text1: strings.common.error });
      setIsSaving(false);
      return undefined;
    }
  }

  return { isSaving, savedId: saved?.id, save };
}
