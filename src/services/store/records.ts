import { attempt } from '../guarded';
import { getObjectFromMkkvStorage, getStringFromMkkvStorage, setObjectToMkkvStorage } from './accessors';
import type { ActivitySyncPreference, ActivitySyncPreferences, SharePlanDeepLinkParams } from './forms';
import { AF_SHARE_PLAN, USER_ID } from './keys';

const SYNC_PREFERENCES = 'ACTIVITY_SYNC_PREFERENCES';

export const setSharePlanDeepLinkParamsToMkkvStorage = (params: SharePlanDeepLinkParams): void =>
  attempt('Storing the shared plan', () => setObjectToMkkvStorage(AF_SHARE_PLAN, params));

export const getSharePlanDeepLinkParamsFromMkkvStorage = (): SharePlanDeepLinkParams | undefined =>
  getObjectFromMkkvStorage(AF_SHARE_PLAN);

/** Each runner has their own, and finds them again after lending the phone. */
const keyOf = (activityType: string) => `${getStringFromMkkvStorage(USER_ID)} ${activityType}`;

/** Where a saved activity of this type is also sent. Until a guest says so, not to the health store: it is the owner's. */
export function getActivitySyncPreferencesFromMkkvStorage(activityType: string): ActivitySyncPreference {
  const stored = getObjectFromMkkvStorage(SYNC_PREFERENCES);
  const isGuest = !!getObjectFromMkkvStorage('PHONE_RUNNERS')?.guest;
  return (
    stored?.[keyOf(activityType)] ?? {
      strava: true,
      appleHealth: true,
      // Earlier versions didn't note whose choice it was.
      ...stored?.[activityType],
      ...(isGuest && { appleHealth: false }),
    }
  );
}

/** A full phone refuses them, which must not keep the activity itself from being saved. */
export const setActivitySyncPreferencesToMkkvStorage = (preferences: ActivitySyncPreferences): void =>
  attempt('Storing the sync choices', () => setObjectToMkkvStorage(SYNC_PREFERENCES, preferences));

export const updateActivitySyncPreferencesInMkkvStorage = (
  activityType: string,
  chosen: ActivitySyncPreference,
): void =>
  setActivitySyncPreferencesToMkkvStorage({
    ...getObjectFromMkkvStorage(SYNC_PREFERENCES),
    [keyOf(activityType)]: chosen,
  });
