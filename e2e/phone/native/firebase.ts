import { turboModule } from '../support/nativeHalf';

turboModule('NativeRNFBTurboApp', {
  getConstants: () => ({
    NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
    FIREBASE_RAW_JSON: '{}',
  }),
});

// The library wraps the methods that it finds listed.
turboModule('NativeRNFBTurboAnalytics', {
  setConsent: async () => {},
  setUserId: async () => {},
  logEvent: async () => {},
});

/** On iOS only: Android's build leaves the library out. */
export const firebaseMessaging = turboModule('NativeRNFBTurboMessaging', {
  getToken: async () => 'registration-token',
  deleteToken: async () => {},
  setDeliveryMetricsExportToBigQuery: async () => {},
});
