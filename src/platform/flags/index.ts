import { StatsigClientExpo } from '@statsig/expo-bindings';

import type { FlagsClient, FlagsSettings } from './types';

export type { FlagsClient, FlagsSettings, FlagsUser } from './types';

export function createFlagsClient({ sdkKey, user, environment }: FlagsSettings): FlagsClient {
  const client = new StatsigClientExpo(sdkKey, user, {
    environment: environment ? { tier: environment } : undefined,
    networkConfig: {
      networkOverrideFunc: (url, request) =>
        fetch(url, {
          ...request,
          headers: { 'Content-Type': 'application/json', ...(request?.headers as Record<string, string>) },
        }),
    },
  });
  let current = user;
  return {
    // Answers with the last run's values, which it keeps on the device, until the service has answered.
    async start() {
      await client.initializeAsync();
    },
    restart: () => void client.initializeSync(),
    user: () => current,
    prefetch: (next) => client.dataAdapter.prefetchData(next),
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
