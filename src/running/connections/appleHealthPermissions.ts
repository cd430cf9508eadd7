import { useEffect, useState } from 'react';

import { type HealthAccess, type HealthRequestStatus, healthStore } from '@/platform/healthStore';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { logger } from '@/services/logger';

export const APPLE_HEALTH_READ_PERMISSIONS: HealthAccess['read'] = [
  'heartRate',
  'distanceWalkingRunning',
  'stepCount',
  'runningStrideLength',
  'runningGroundContactTime',
  'runningVerticalOscillation',
  'runningPower',
  'runningSpeed',
  'activeEnergyBurned',
  'activitySummary',
];
export const APPLE_HEALTH_WRITE_PERMISSIONS: HealthAccess['write'] = ['workout', 'workoutRoute'];

export const APPLE_HEALTH_READ_PERMISSIONS_V2: HealthAccess['read'] = [
  ...APPLE_HEALTH_READ_PERMISSIONS,
  'workout',
  'workoutRoute',
];
export const APPLE_HEALTH_WRITE_PERMISSIONS_V2: HealthAccess['write'] = [
  ...APPLE_HEALTH_WRITE_PERMISSIONS,
  'distanceWalkingRunning',
  'runningSpeed',
];

const V1 = { read: APPLE_HEALTH_READ_PERMISSIONS, write: APPLE_HEALTH_WRITE_PERMISSIONS };
const V2 = { read: APPLE_HEALTH_READ_PERMISSIONS_V2, write: APPLE_HEALTH_WRITE_PERMISSIONS_V2 };

/** `unnecessary` means that the runner has been asked about everything, which is all the store lets us know. */
export const HKAuthorizationRequestStatus = {
  unknown: 'unknown',
  shouldRequest: 'shouldRequest',
  unnecessary: 'unnecessary',
} as const satisfies Record<HealthRequestStatus, HealthRequestStatus>;

/** The status, null until it has been read, and the request that shows the system's sheet and may fail. */
export function useAppleHealthPermissions(): [HealthRequestStatus | null, () => Promise<HealthRequestStatus>] {
  const isFlagOn = useFeatureFlags().evaluate({ flag: FeatureFlag.APPLE_HEALTH_PERMISSIONS });
  const [usesV2, setUsesV2] = useState(isFlagOn);
  if (isFlagOn && !usesV2) setUsesV2(true);
  const access = usesV2 ? V2 : V1;
  const [status, setStatus] = useState<HealthRequestStatus | null>(null);

  useEffect(() => {
    let isCurrent = true;
    healthStore.requestStatus(access).then(
      (read) => isCurrent && setStatus(read),
      (error) => logger.error('Error reading the Apple Health permissions', error),
    );
    return () => void (isCurrent = false);
  }, [access, isFlagOn]);

  async function request() {
    await healthStore.ask(access);
    const read = await healthStore.requestStatus(access);
    setStatus(read);
    return read;
  }

  return [status, request];
}
