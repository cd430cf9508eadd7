import {
  getGrantedPermissions,
  getSdkStatus,
  initialize,
  type Permission,
  requestPermission,
  revokeAllPermissions,
  SdkAvailabilityStatus,
} from 'react-native-health-connect';

import type { HealthConnect } from './types';

export type * from './types';

export const healthConnect: HealthConnect = {
  async availability() {
    const status = await getSdkStatus();
    if (status === SdkAvailabilityStatus.SDK_AVAILABLE) return 'available';
    const needsUpdate = status === SdkAvailabilityStatus.SDK_UNAVAILABLE_PROVIDER_UPDATE_REQUIRED;
    return needsUpdate ? 'needsUpdate' : 'unavailable';
  },
  start: () => initialize(),
  granted: getGrantedPermissions,
  async ask(permissions) {
    await requestPermission(permissions as Permission[]);
  },
  async revoke() {
    await revokeAllPermissions();
  },
};
