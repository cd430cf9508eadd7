import { expoModule } from '../support/nativeHalf';

export const webBrowser = expoModule('ExpoWebBrowser', {
  warmUpAsync: async () => ({}),
  mayInitWithUrlAsync: async () => ({}),
});
