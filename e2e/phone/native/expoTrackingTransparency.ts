import { expoModule } from '../support/nativeHalf';

export const tracking = expoModule('ExpoTrackingTransparency', {
  requestPermissionsAsync: async () => ({ granted: true }),
});
