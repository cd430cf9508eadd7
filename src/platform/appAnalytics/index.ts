import { getAnalytics, logEvent, setConsent, setUserId } from '@react-native-firebase/analytics';

import type { AppAnalytics } from './types';

export type { AppAnalytics } from './types';

export const appAnalytics: AppAnalytics = {
  async setConsent(granted) {
    await setConsent(getAnalytics(), {
      analytics_storage: granted,
      ad_storage: granted,
      ad_user_data: granted,
      ad_personalization: granted,
    });
  },
  async setUserId(id) {
    await setUserId(getAnalytics(), id);
  },
  async logEvent(name, parameters) {
    await logEvent(getAnalytics(), name, parameters);
  },
  async logPurchase(purchase) {
    await logEvent(getAnalytics(), 'purchase', purchase);
  },
};
