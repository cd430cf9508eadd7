import { Mixpanel } from 'mixpanel-react-native';

import { buildConfig } from '../buildConfig';
import type { ProductAnalytics } from './types';

export type { ProductAnalytics } from './types';

// Without a token it throws, and the app wouldn't start.
const client = new Mixpanel(buildConfig('MIXPANEL_PROJECT_TOKEN') || 'none', true);

// The library drops what it gets before it is initialised.
let begin = () => {};
const begun = new Promise<void>((resolve) => (begin = resolve));
const later = (run: () => void) => void begun.then(run);

export const productAnalytics: ProductAnalytics = {
  async start(host) {
    try {
      await client.init(false, {}, host);
    } finally {
      begin();
    }
  },
  distinctId: () => begun.then(() => client.getDistinctId()),
  identify: (userId) => begun.then(() => client.identify(userId)),
  setProfile: (property, value) => later(() => client.getPeople().set(property, value)),
  track: (event, properties) => later(() => client.track(event, properties)),
  reset: () => later(() => client.reset()),
  flush: () => later(() => client.flush()),
};
