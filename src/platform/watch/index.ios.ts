import { isHeadphonesConnectedSync } from 'react-native-device-info';
import {
  getIsPaired,
  getIsWatchAppInstalled,
  getReachability,
  updateApplicationContext,
  watchEvents,
} from 'react-native-watch-connectivity';

import { createListeners } from '../listeners';
import type { CompanionWatch, WatchLink, WatchMessage, WatchTrouble } from './types';

export type * from './types';

const NO_LINK: WatchLink = { isPaired: false, isAppInstalled: false, isReachable: false };
let link = NO_LINK;
const listeners = createListeners();
let isWatching = false;

function change(part: Partial<WatchLink>) {
  link = { ...link, ...part };
  listeners.tell();
}

/** The session comes alive a moment after the app, and its changes are heard then. */
function watchLink() {
  if (isWatching) return;
  isWatching = true;
  watchEvents.on('paired', (isPaired) => change({ isPaired }));
  watchEvents.on('installed', (isAppInstalled) => change({ isAppInstalled }));
  watchEvents.on('reachability', (isReachable) => change({ isReachable }));
  // The runner changes to another watch, which knows nothing yet.
  watchEvents.on('session-did-deactivate', () => change(NO_LINK));
  void Promise.all([getIsPaired(), getIsWatchAppInstalled(), getReachability()]).then(
    ([isPaired, isAppInstalled, isReachable]) => change({ isPaired, isAppInstalled, isReachable }),
    () => {},
  );
}

export const watch: CompanionWatch = {
  link: () => link,
  onLink(listener) {
    watchLink();
    return listeners.add(listener);
  },
  sendContext: updateApplicationContext,
  onMessage: (listener) => watchEvents.on('message', (message, reply) => listener(message as WatchMessage, reply)),
  onTrouble(listener) {
    // Some come with the refused context, which holds the runner's tokens.
    const tell = (trouble: WatchTrouble) => (event: { error?: unknown }) => listener(trouble, event.error);
    const stops = [
      watchEvents.on('application-context-error', tell('context')),
      watchEvents.on('activation-error', tell('activation')),
      watchEvents.on('session-became-inactive', tell('inactive')),
      watchEvents.on('session-did-deactivate', tell('deactivated')),
      watchEvents.on('application-context-received-error', tell('contextReceived')),
    ];
    return () => stops.forEach((stop) => stop());
  },
  hasHeadphones: isHeadphonesConnectedSync,
};
