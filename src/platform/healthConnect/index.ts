import {
  getGrantedPermissions,
  getSdkStatus,
  initialize,
  type Permission,
  requestPermission,
  revokeAllPermissions,
  SdkAvailabilityStatus,
} from 'react-native-health-connect';

import { buildConfig } from '../buildConfig';
import type { HealthConnect } from './types';

export type * from './types';

export const healthConnect: HealthConnect = {
  async availability() {
    // It would refuse whatever is asked for.
    if (!buildConfig('HEALTH_CONNECT')) return 'unavailable';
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
