import { createListeners } from '../listeners';
import { noteCall, recordCall, simulatedDevice } from '../simulator';
import type { Attribution, AttributionDeepLink } from './types';

export type { Attribution, AttributionDeepLink } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    attribution: {
      /** Reports a resolved link with these values, for example `{ deep_link_value: 'shareplan' }`. */
      deliver(data: Record<string, string>, status?: string): void;
    };
  }
}

const listeners = createListeners<[AttributionDeepLink]>();

export const attribution: Attribution = {
  onDeepLink: listeners.add,
  setConsent: (consent) => noteCall('attribution', 'setConsent', consent),
  initialise: (settings) => recordCall('attribution', 'initialise', settings),
  setLinkDomains: (domains) => recordCall('attribution', 'setLinkDomains', domains),
  setCustomerId: (id) => recordCall('attribution', 'setCustomerId', id),
  start: () => noteCall('attribution', 'start'),
  logEvent: (name, values) => recordCall('attribution', 'logEvent', name, values),
};

simulatedDevice.attribution = {
  deliver: (data, deepLinkStatus = 'FOUND') => listeners.tell({ deepLinkStatus, data }),
};
