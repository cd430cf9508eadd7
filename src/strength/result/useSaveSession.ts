import { useState } from 'react';

import {
  type AppClient,
  DeleteActivityDocument,
  GetAllActivitiesByDateDocument,
  SaveBasicActivityDocument,
  type SaveBasicActivityInput,
  UpdateActivityDocument,
  useAppClient,
} from '@/api';
import { ActivityType } from '@/api/enums';
import {
  mapActivityTypeToAppleHealthType,
  uploadBasicActivityToAppleHealth,
} from '@/running/connections/appleHealthExport';
import { completeFinished, followPlan, moveActivity, tellIfGone } from '@/running/recording/finishedWorkout';
import { getRoughPlace, requestLocationPermissions } from '@/running/recording/permissions';
import { getActivityAppVersion, getDeviceName, getTZOffset } from '@/running/recording/phone';
import { type Attempt, createOnce } from '@/running/saving/createOnce';
import type { ActivityTexts } from '@/running/saving/useSaveInputs';
import type { SyncChoices } from '@/running/saving/useSyncChoices';
import { getDayType } from '@/running/workout/day';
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

/** By the moment at which a session began: its runner may go back into it, and end it again. */
const attempts = new Map<number, Attempt<SaveBasicActivityInput>>();

/** Creates the session's activity, unless an earlier try has, of which only the answer was lost. */
async function createActivity(client: AppClient, input: SaveBasicActivityInput): Promise<string> {
  const attempt = attempts.get(input.createdOn) ?? {};
  attempts.set(input.createdOn, attempt);

  const { id } = await createOnce(attempt, input, {
    async list({ createdOn, type }) {
      // Nothing else began in the same millisecond.
      if (!attempt.open) return [];
      const variables = { startDate: createdOn, endDate: createdOn, filterDuplicates: false };
      const { data } = await client.query({
        query: GetAllActivitiesByDateDocument,
        variables,
        fetchPolicy: 'no-cache',
      });
      const activities = data?.getAllActivitiesByDate?.activities;
      if (!activities) throw new Error('The activities of that time are unknown');
      return activities.flatMap((each) => (each?.type === type ? [each] : []));
    },
    async create() {
      const { data } = await client.mutate({ mutation: SaveBasicActivityDocument, variables: { input } });
      if (!data?.saveBasicActivity) throw new Error('The answer holds no activity');
      return data.saveBasicActivity;
    },
    async change(created, { name, description, privateNote, duration, syncToStrava }, sent) {
      if (duration === sent.duration && syncToStrava === sent.syncToStrava) {
        const changed = { id: created.id, name, description, privateNote };
        await client.mutate({ mutation: UpdateActivityDocument, variables: { input: changed } });
        return created;
      }
      const former = { id: created.id, deleteAllDuplicates: false };
      await client.mutate({ mutation: DeleteActivityDocument, variables: { input: former } });
      return undefined;
    },
  });
  attempts.delete(input.createdOn);
  return id;
}

/** Saves a session step by step. After a failure, the next try goes on where the last one ended. */
export function useSaveSession({ workoutType, day, startTime, lasted }: FinishedSession, finishedAt: Date) {
  const client = useAppClient();
  const [isSaving, setIsSaving] = useState(false);
  const [saved, setSaved] = useState<SavedActivity>();

  const isStrength = workoutType === ActivityType.Strength;
  const duration = isStrength ? lasted && lasted / ONE_SEC_MS : (day.duration?.[0] ?? undefined);

  async function create(texts: ActivityTexts, syncToStrava: boolean): Promise<string> {
    const place = (await requestLocationPermissions('rough'))
      ? await guarded('Getting the location', LOCATION_LIMIT_MS, getRoughPlace)
      : undefined;
    return createActivity(client, {
      ...texts,
      type: workoutType,
      workoutId: day.id,
      duration,
      createdOn: startTime,
      appVersion: getActivityAppVersion(),
      deviceName: getDeviceName(),
      tzOffset: getTZOffset(new Date(startTime || finishedAt)),
      lat: place?.latitude,
      lon: place?.longitude,
      syncToStrava,
    });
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

  /** Answers the day that the activity belongs to now; an empty one if there is none. */
  async function completeDay(activityId: string): Promise<string> {
    const __typename = getDayType(day);
    const { workoutId, refusal } = await completeFinished(client, { id: day.id, __typename });
    await moveActivity(client, activityId, day.id, workoutId);
    void client.refetch(['GetDayDetail', 'GetWorkoutsSummaries', 'GetPerformanceSummaries']).catch(() => {});
    if (workoutId) void followPlan(client, activityId, { id: workoutId, __typename });
    // Trying again wouldn't unlock the day, and the activity is safe.
    if (refusal) Toast.show({ type: 'error', text1: refusal });
    tellIfGone(day.id, workoutId);
    return workoutId;
  }

  async function takeSteps(texts: ActivityTexts, sync: SyncChoices) {
    const id = saved?.id ?? (await create(texts, sync.syncStrava));
    if (saved && !shallowEqual(saved.texts, texts)) {
      await client.mutate({ mutation: UpdateActivityDocument, variables: { input: { id, ...texts } } });
    }
    const wasExported = !!saved?.isExported;
    setSaved({ id, texts, isExported: wasExported });
    if (!wasExported) await sync.exportToAppleHealth(exportToAppleHealth);
    setSaved({ id, texts, isExported: wasExported || sync.syncToAppleHealth });

    const dayId = await completeDay(id);
    sync.remember();
    return { activityId: id, dayId };
  }

  /** Answers where the session is found once all is done. */
  async function save(texts: ActivityTexts, sync: SyncChoices) {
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
