import { dismissAuthSession, mayInitWithUrlAsync, openAuthSessionAsync, warmUpAsync } from 'expo-web-browser';
import { Platform } from 'react-native';

import { authoriseIn, obtainTokensIn } from './authorise';
import type { Browser } from './types';

export type * from './types';

export const browser: Browser = {
  async warmUp(likelyPage) {
    // iOS keeps its browser ready by itself.
    if (Platform.OS !== 'android') return;
    await warmUpAsync();
    await mayInitWithUrlAsync(likelyPage);
  },
  async openSession(address, returnLink, { isPrivate = false } = {}) {
    const result = await openAuthSessionAsync(address, returnLink, { preferEphemeralSession: isPrivate });
    return result.type === 'success' && 'url' in result ? result.url : null;
  },
  authorise: (config) => authoriseIn(browser.openSession, config),
  obtainTokens: (config, isWanted) => obtainTokensIn(browser.openSession, config, isWanted),
  close() {
    // Android leaves that to the runner, and the library fails there.
    if (Platform.OS !== 'android') dismissAuthSession();
  },
};
