import { attempt } from '../guarded';
import { getObjectFromMkkvStorage, setObjectToMkkvStorage } from './accessors';
import type { ActivitySyncPreference, ActivitySyncPreferences, SharePlanDeepLinkParams } from './forms';
import { AF_SHARE_PLAN } from './keys';

const SYNC_PREFERENCES = 'ACTIVITY_SYNC_PREFERENCES';

export const setSharePlanDeepLinkParamsToMkkvStorage = (params: SharePlanDeepLinkParams): void =>
  attempt('Storing the shared plan', () => setObjectToMkkvStorage(AF_SHARE_PLAN, params));

export const getSharePlanDeepLinkParamsFromMkkvStorage = (): SharePlanDeepLinkParams | undefined =>
  getObjectFromMkkvStorage(AF_SHARE_PLAN);

/** Where a saved activity of this type is also sent; everywhere until the runner has chosen. */
export const getActivitySyncPreferencesFromMkkvStorage = (activityType: string): ActivitySyncPreference =>
  getObjectFromMkkvStorage(SYNC_PREFERENCES)?.[activityType] ?? { strava: true, appleHealth: true };

/** A full phone refuses them, which must not keep the activity itself from being saved. */
export const setActivitySyncPreferencesToMkkvStorage = (preferences: ActivitySyncPreferences): void =>
  attempt('Storing the sync choices', () => setObjectToMkkvStorage(SYNC_PREFERENCES, preferences));

export const updateActivitySyncPreferencesInMkkvStorage = (
  activityType: string,
  chosen: ActivitySyncPreference,
): void =>
  setActivitySyncPreferencesToMkkvStorage({ ...getObjectFromMkkvStorage(SYNC_PREFERENCES), [activityType]: chosen });
