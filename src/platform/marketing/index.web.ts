import { noteCall, recordCall, simulatedDevice } from '../simulator';
import type { Marketing, MarketingConfig } from './types';

export type { Marketing, MarketingConfig } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    marketing: {
      /** Presses a link in one of the service's messages. */
      pressLink(url: string): void;
    };
  }
}

let config: MarketingConfig | null = null;

export const marketing: Marketing = {
  async start(apiKey, given) {
    await recordCall('marketing', 'start', apiKey);
    config = given;
  },
  setUserId: (id) => noteCall('marketing', 'setUserId', id),
  updateUser: (fields) => noteCall('marketing', 'updateUser', fields),
  track: (event, properties) => noteCall('marketing', 'track', event, properties),
  followClickLink: (url) => recordCall('marketing', 'followClickLink', url),
};

simulatedDevice.marketing = { pressLink: (url) => config?.onLink?.(url) };
