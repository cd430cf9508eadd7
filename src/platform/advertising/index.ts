import { AppEventsLogger, Settings } from 'react-native-fbsdk-next';

import type { Advertising } from './types';

export type { Advertising } from './types';

const { AppEventParams, AppEvents } = AppEventsLogger;

export const advertising: Advertising = {
  // The library only answers that it has done so, be it on or off.
  allowTracking: async (allowed) => (await Settings.setAdvertiserTrackingEnabled(allowed)) && allowed,
  start: () => Settings.initializeSDK(),
  setUser: (id) => AppEventsLogger.setUserID(id),
  logRegistration: (method) =>
    AppEventsLogger.logEvent(AppEvents.CompletedRegistration, { [AppEventParams.RegistrationMethod]: method }),
  logPurchase({ amount, currency, items, contentType, description }) {
    AppEventsLogger.logPurchase(amount, currency, {
      [AppEventParams.NumItems]: items,
      [AppEventParams.Currency]: currency,
      [AppEventParams.ContentType]: contentType,
      [AppEventParams.Description]: description,
    });
  },
};
