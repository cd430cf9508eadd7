import { recordCall } from '../simulator';
import type { AppAnalytics } from './types';

export type { AppAnalytics } from './types';

export const appAnalytics: AppAnalytics = {
  setConsent: (granted) => recordCall('appAnalytics', 'setConsent', granted),
  setUserId: (id) => recordCall('appAnalytics', 'setUserId', id),
  logEvent: (name, parameters) => recordCall('appAnalytics', 'logEvent', name, parameters),
  logPurchase: (purchase) => recordCall('appAnalytics', 'logPurchase', purchase),
};
