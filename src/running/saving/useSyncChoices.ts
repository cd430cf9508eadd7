import { useState } from 'react';

import type { ActivityType } from '@/api/enums';
import { isIOS } from '@/platform/device';
import { HKAuthorizationRequestStatus, useAppleHealthPermissions } from '@/running/connections/appleHealthPermissions';
import { guarded } from '@/services/guarded';
import { logger } from '@/services/logger';
import {
  getActivitySyncPreferencesFromMkkvStorage,
  updateActivitySyncPreferencesInMkkvStorage,
} from '@/services/store';

import type { SyncSwitches } from './SyncToApplications';

/** The export goes on after this, but the save no longer waits for it. */
export const EXPORT_LIMIT_MS = 15_000;

export interface SyncChoices extends SyncSwitches {
  /** Keeps the choices for the next activity of this type. */
  remember(): void;
  /** Runs the export if the runner chose it, after asking for access where that is still due. It never fails. */
  exportToAppleHealth(upload: () => Promise<unknown>): Promise<void>;
}

/**
 * Where a saved activity is sent too; spread it into `SyncToApplications`. An untouched switch shows the runner's
 * last choice as soon as its service is known to be there, however late that is.
 */
export function useSyncChoices(activityType: ActivityType, hasStravaToken: boolean): SyncChoices {
  const [healthStatus, requestHealthAccess] = useAppleHealthPermissions();
  const [stored] = useState(() => getActivitySyncPreferencesFromMkkvStorage(activityType));
  const [stravaChoice, setSyncStrava] = useState<boolean>();
  const [healthChoice, setHealthChoice] = useState<boolean>();

  const appleHealthEnabled = isIOS() && healthStatus === HKAuthorizationRequestStatus.unnecessary;
  const syncStrava = hasStravaToken && (stravaChoice ?? stored.strava);
  const syncToAppleHealth = healthChoice ?? (appleHealthEnabled && stored.appleHealth);
  const logFailure = (error: unknown) => logger.error('Error requesting Apple Health permissions', error);

  return {
    hasStravaToken,
    syncStrava,
    setSyncStrava,
    appleHealthEnabled,
    syncToAppleHealth,
    toggleSyncAppleHealth(isOn) {
      if (!isOn || appleHealthEnabled) setHealthChoice(isOn);
      else requestHealthAccess().then(() => setHealthChoice(true), logFailure);
    },
    remember() {
      // A switch that was off because its service was missing says nothing of what the runner wants.
      updateActivitySyncPreferencesInMkkvStorage(activityType, {
        strava: stravaChoice ?? stored.strava,
        appleHealth: healthChoice ?? stored.appleHealth,
      });
    },
    async exportToAppleHealth(upload) {
      if (!syncToAppleHealth) return;
      if (!appleHealthEnabled) await requestHealthAccess().catch(logFailure);
      await guarded('Exporting to Apple Health', EXPORT_LIMIT_MS, upload);
    },
  };
}
