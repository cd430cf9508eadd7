import { Platform } from 'react-native';
import { AppEventsLogger, Settings } from 'react-native-fbsdk-next';

import type { Advertising } from './types';

export type { Advertising } from './types';

const { AppEventParams, AppEvents } = AppEventsLogger;

// Android starts the library with the app. On iOS it drops events until its start, and then takes the id that it has stored.
let begin = () => {};
const begun = Platform.OS === 'ios' && new Promise<void>((resolve) => (begin = resolve));
const later = (run: () => void) => (begun ? void begun.then(run) : run());

export const advertising: Advertising = {
  // The library only answers that it has done so, be it on or off.
  allowTracking: async (allowed) => (await Settings.setAdvertiserTrackingEnabled(allowed)) && allowed,
  start() {
    Settings.initializeSDK();
    begin();
  },
  setUser: (id) => later(() => AppEventsLogger.setUserID(id)),
  logRegistration: (method) =>
    later(() =>
      AppEventsLogger.logEvent(AppEvents.CompletedRegistration, { [AppEventParams.RegistrationMethod]: method }),
    ),
  logPurchase: ({ amount, currency, items, contentType, description }) =>
    later(() =>
      AppEventsLogger.logPurchase(amount, currency, {
        [AppEventParams.NumItems]: items,
        [AppEventParams.Currency]: currency,
        [AppEventParams.ContentType]: contentType,
        [AppEventParams.Description]: description,
      }),
    ),
};
