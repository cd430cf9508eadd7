import { StatsigClientExpo } from '@statsig/expo-bindings';

import { buildConfig } from '../buildConfig';
import { localGate } from './localGates';
import type { FlagsClient, FlagsSettings } from './types';

export type { FlagsClient, FlagsSettings, FlagsUser } from './types';

/** The service doesn't know the key of a build for the local backend, and would turn every gate off. */
export const createFlagsClient = buildConfig('LOCAL_BACKEND') ? createLocalClient : createServiceClient;

function createLocalClient({ user }: FlagsSettings): FlagsClient {
  let current = user;
  const noValue = () => undefined;
  return {
    start: async () => {},
    restart: () => {},
    user: () => current,
    prefetch: async () => {},
    switchUser: (next) => void (current = next),
    gate: localGate,
    experiment: noValue,
    layer: noValue,
    store: noValue,
    logEvent: () => {},
    onChange: () => () => {},
  };
}

function createServiceClient({ sdkKey, user, environment }: FlagsSettings): FlagsClient {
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
