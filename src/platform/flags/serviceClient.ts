import { StatsigClientExpo } from '@statsig/expo-bindings';
import { createMMKV } from 'react-native-mmkv';

import type { FlagsClient, FlagsSettings } from './types';

/**
 * Answers at once, while the library's own store has to be waited for. Until then every gate would be off, also for the
 * first tab and the recorder, which ask only once; and a gate read too early made the library drop the kept values.
 */
function openStore() {
  const store = createMMKV({ id: 'flags' });
  return {
    isReady: () => true,
    isReadyResolver: () => null,
    getProviderName: () => 'MMKV',
    getItem: (key: string) => store.getString(key) ?? null,
    setItem: (key: string, value: string) => store.set(key, value),
    removeItem: (key: string) => void store.remove(key),
    getAllKeys: () => store.getAllKeys(),
  };
}

export function createServiceClient({ sdkKey, user, environment }: FlagsSettings): FlagsClient {
  const client = new StatsigClientExpo(sdkKey, user, {
    environment: environment ? { tier: environment } : undefined,
    storageProvider: openStore(),
    networkConfig: {
      networkOverrideFunc: (url, request) =>
        fetch(url, {
          ...request,
          headers: { 'Content-Type': 'application/json', ...(request?.headers as Record<string, string>) },
        }),
    },
  });
  let current = user;

  // The last run's values hold until the service has answered.
  client.updateUserSync(user, { disableBackgroundCacheRefresh: true });

  return {
    async start() {
      await client.initializeAsync();
    },
    // Initialising a second time does nothing. This takes what was fetched last, and fetches anew for the next time.
    restart: () => void client.updateUserSync(current),
    user: () => current,
    async prefetch(next) {
      await client.dataAdapter.prefetchData(next);
      // It doesn't tell that it failed, and a user without values would lose every feature.
      if (!client.dataAdapter.getDataSync(next)) throw new Error('No values came for this user');
    },
    switchUser(next) {
      current = next;
      client.updateUserSync(next);
    },
    gate: (name) => client.checkGate(name),
    experiment: (name, parameter) => client.getExperiment(name).value[parameter],
    layer: (name, parameter) => client.getLayer(name).get(parameter),
    store: (name, parameter) => client.getParameterStore(name).get(parameter),
    logEvent: (name, value, metadata) => client.logEvent(name, value, metadata as Record<string, string>),
    onChange(listener) {
      client.on('values_updated', listener);
      return () => client.off('values_updated', listener);
    },
  };
}
