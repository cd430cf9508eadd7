import { noteCall, recordCall } from '../simulator';
import type { Advertising } from './types';

export type { Advertising } from './types';

export const advertising: Advertising = {
  async allowTracking(allowed) {
    await recordCall('advertising', 'allowTracking', allowed);
    return allowed;
  },
  start: () => noteCall('advertising', 'start'),
  setUser: (id) => noteCall('advertising', 'setUser', id),
  logRegistration: (method) => noteCall('advertising', 'logRegistration', method),
  logPurchase: (purchase) => noteCall('advertising', 'logPurchase', purchase),
};
