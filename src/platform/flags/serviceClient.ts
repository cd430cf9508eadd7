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

const CUSTOM = 'custom';
/** Or it would fetch the values once more. */
const JUST_SWITCH = { disableBackgroundCacheRefresh: true };

export function createServiceClient({ sdkKey, user, environment }: FlagsSettings): FlagsClient {
  const store = openStore();
  const client = new StatsigClientExpo(sdkKey, user, {
    environment: environment ? { tier: environment } : undefined,
    storageProvider: store,
    networkConfig: {
      networkOverrideFunc: (url, request) =>
        fetch(url, {
          ...request,
          headers: { 'Content-Type': 'application/json', ...(request?.headers as Record<string, string>) },
        }),
    },
  });
  let current = user;
  // A start knows only the runner's id. Asked with no more than that, the service would close what the Labs have opened.
  const custom = user.userID ? JSON.parse(store.getItem(CUSTOM) ?? '{}') : undefined;
  const asLastKnown = () => ({ custom, ...current });

  // The last run's values hold until the service has answered.
  client.updateUserSync(asLastKnown(), JUST_SWITCH);

  return {
    async start() {
      await client.initializeAsync();
    },
    // Initialising a second time does nothing. This takes what was fetched last, and fetches anew for the next time.
    restart: () => void client.updateUserSync(asLastKnown()),
    user: () => current,
    async prefetch(next) {
      await client.dataAdapter.prefetchData(next);
      // It doesn't tell that it failed, and a user without values would lose every feature.
      if (!client.dataAdapter.getDataSync(next)) throw new Error('No values came for this user');
    },
    switchUser(next) {
      current = next;
      client.updateUserSync(next, JUST_SWITCH);
      store.setItem(CUSTOM, JSON.stringify(next.custom ?? {}));
    },
    gate: (name) => client.checkGate(name),
    experiment: (name, parameter) => client.getExperiment(name).value[parameter],
    layer: (name, parameter) => client.getLayer(name).get(parameter),
    store: (name, parameter) => client.getParameterStore(name).get(parameter),
    logEvent: (name, value, metadata) => client.logEvent(name, value, metadata as Record<string, string>),
    onChange(listener) {
      // When it begins to load, the values are still the same.
      const onUpdate = ({ status }: { status: string }) => void (status === 'Ready' && listener());
      client.on('values_updated', onUpdate);
      return () => client.off('values_updated', onUpdate);
    },
  };
}
