import { Iterable, IterableConfig, IterableDataRegion, IterableLogLevel } from '@iterable/react-native-sdk';

import type { Marketing } from './types';

export type { Marketing, MarketingConfig } from './types';

let begin = () => {};
const begun = new Promise<void>((resolve) => (begin = resolve));

export const marketing: Marketing = {
  async start(apiKey, config) {
    const settings = new IterableConfig();
    settings.dataRegion = IterableDataRegion.EU;
    // At their defaults, both would write into the phone's log who the runner is.
    settings.logReactNativeSdkCalls = false;
    settings.logLevel = IterableLogLevel.error;
    settings.autoPushRegistration = true;
    settings.allowedProtocols = config.allowedProtocols;
    settings.urlHandler = (url) => {
      config.onLink?.(url);
      return true;
    };
    // On iOS the answer only says whether messages were fetched, which takes a runner whom it learns of later.
    await Iterable.initialize(apiKey, settings);
    begin();
  },
  setUserId: (id) => Iterable.setUserId(id),
  updateUser: (fields) => Iterable.updateUser(fields, true),
  track: (event, properties) => Iterable.trackEvent(event, properties),
  async followClickLink(url) {
    // One that opens the app comes first, and its target would have nowhere to go.
    await begun;
    await Iterable.handleAppLink(url);
  },
};
