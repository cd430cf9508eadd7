import type { HealthConnectPermission } from '@/platform/healthConnect';
import { connectedApps } from '@/text/table/connectedApps';

export const HealthConnectSdkStatus = {
  /** Not asked yet. */
  UNINITIALIZED: 0,
  UNAVAILABLE: 1,
  INITIALIZATION_FAILED: 2,
  /** The app behind it must be installed or updated. */
  UPDATE_REQUIRED: 3,
  INITIALIZED: 4,
} as const;
export type HealthConnectSdkStatus = (typeof HealthConnectSdkStatus)[keyof typeof HealthConnectSdkStatus];

export const HealthConnectPermissionStatus = {
  /** Not read yet. */
  UNINITIALIZED: 0,
  REQUIRED_ALL: 1,
  REQUIRED_PARTIAL: 2,
  AUTHORIZED: 3,
} as const;
export type HealthConnectPermissionStatus =
  (typeof HealthConnectPermissionStatus)[keyof typeof HealthConnectPermissionStatus];

const getPermissionForRecordType = (recordType: string): HealthConnectPermission => ({
  recordType,
  accessType: 'read',
});

export const HEALTH_CONNECT_PERMISSIONS = [
  'Distance',
  'ElevationGained',
  'ExerciseSession',
  'HeartRate',
  'Power',
  'Speed',
  'Steps',
  'TotalCaloriesBurned',
].map(getPermissionForRecordType);

/** The store calls a granted session by another name than an asked one. */
const nameOf = (recordType: string) => (recordType === 'Exercise' ? 'ExerciseSession' : recordType);

export function calculateHealthConnectPermissionStatus(
  granted: readonly HealthConnectPermission[],
): HealthConnectPermissionStatus {
  if (granted.length === 0) return HealthConnectPermissionStatus.REQUIRED_ALL;
  const hasAll = HEALTH_CONNECT_PERMISSIONS.every(({ recordType, accessType }) =>
    granted.some((each) => nameOf(each.recordType) === recordType && each.accessType === accessType),
  );
  return hasAll ? HealthConnectPermissionStatus.AUTHORIZED : HealthConnectPermissionStatus.REQUIRED_PARTIAL;
}

const texts = connectedApps.healthConnect;

const PERMISSION_TEXTS: Record<HealthConnectPermissionStatus, string> = {
  [HealthConnectPermissionStatus.UNINITIALIZED]: '',
  [HealthConnectPermissionStatus.REQUIRED_ALL]: texts.toggleInfoEnable,
  [HealthConnectPermissionStatus.REQUIRED_PARTIAL]: texts.toggleInfoInsufficientPermissions,
  [HealthConnectPermissionStatus.AUTHORIZED]: texts.toggleInfoEnabled,
};

export function getHealthConnectToggleInfoText(
  sdk: HealthConnectSdkStatus,
  permissions: HealthConnectPermissionStatus,
): string {
  if (sdk === HealthConnectSdkStatus.UPDATE_REQUIRED) return texts.toggleInfoSDKUpdateRequired;
  if (sdk === HealthConnectSdkStatus.INITIALIZATION_FAILED) return texts.toggleInfoRestart;
  return sdk === HealthConnectSdkStatus.INITIALIZED ? PERMISSION_TEXTS[permissions] : '';
}
