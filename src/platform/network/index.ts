import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

import { buildConfig } from '../buildConfig';
import { clock } from '../clock';
import type { Network, NetworkState } from './types';

export type { Network } from './types';

const PING_PERIOD_MS = 20_000;
const PING_LIMIT_MS = 10_000;

let state: NetworkState = 'unknown';
const listeners = new Set<(state: NetworkState) => void>();

function change(next: NetworkState) {
  if (next === state) return;
  state = next;
  listeners.forEach((listener) => listener(next));
}

/** Any answer will do: a phone can be connected to a network that leads nowhere. */
async function ping() {
  const patience = new AbortController();
  const timer = clock.setTimeout(() => patience.abort(), PING_LIMIT_MS);
  try {
    await fetch(buildConfig('MW_API_URL') ?? '', { method: 'HEAD', signal: patience.signal });
    change('online');
  } catch {
    change('offline');
  } finally {
    clock.clearTimeout(timer);
  }
}

function hear({ isConnected }: { isConnected?: boolean }) {
  if (isConnected === false) change('offline');
  else void ping();
}

getNetworkStateAsync().then(hear, () => void ping());
addNetworkStateListener(hear);
clock.setInterval(() => void ping(), PING_PERIOD_MS);

export const network: Network = {
  state: () => state,
  onChange(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
