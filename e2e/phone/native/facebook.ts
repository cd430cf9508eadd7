import { turboModule } from '../support/nativeHalf';

export const facebookEvents = turboModule('FBAppEventsLogger', {
  getConstants: () => ({ AppEvents: {}, AppEventParams: {} }),
});
export const facebookSettings = turboModule('FBSettings', { setAdvertiserTrackingEnabled: async () => true });
turboModule('FBAccessToken');
