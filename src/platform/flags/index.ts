import { buildConfig } from '../buildConfig';
import { localGate } from './localGates';
import { createServiceClient } from './serviceClient';
import type { FlagsClient, FlagsSettings } from './types';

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
