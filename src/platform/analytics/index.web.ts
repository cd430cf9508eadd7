import { noteCall, recordCall } from '../simulator';
import type { ProductAnalytics } from './types';

export type { ProductAnalytics } from './types';

let userId: string | null = null;

export const productAnalytics: ProductAnalytics = {
  start: (host) => recordCall('analytics', 'start', host),
  distinctId: async () => userId ?? 'simulated-installation',
  async identify(id) {
    await recordCall('analytics', 'identify', id);
    userId = id;
  },
  setProfile: (property, value) => noteCall('analytics', 'setProfile', property, value),
  track: (event, properties) => noteCall('analytics', 'track', event, properties),
  reset() {
    userId = null;
    noteCall('analytics', 'reset');
  },
  flush: () => noteCall('analytics', 'flush'),
};
