import { turboModule } from '../support/nativeHalf';

const AVAILABLE = 3;

export const healthConnect = turboModule('HealthConnect', {
  getSdkStatus: async () => AVAILABLE,
  initialize: async () => true,
  getGrantedPermissions: async () => [],
  requestPermission: async () => [],
  revokeAllPermissions: async () => undefined,
});
