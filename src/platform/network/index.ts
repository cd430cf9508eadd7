import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import { AppState } from 'react-native';

import { buildConfig } from '../buildConfig';
import { clock } from '../clock';
import { createListeners } from '../listeners';
import { withPatience } from '../patience';
import type { Network, NetworkState } from './types';

export type { Network } from './types';

const PING_PERIOD_MS = 20_000;
const PING_LIMIT_MS = 10_000;

let state: NetworkState = 'unknown';
const listeners = createListeners<[NetworkState]>();

function change(next: NetworkState) {
  if (next === state) return;
  state = next;
  listeners.tell(next);
}

let pings = 0;
let isAsking = false;

/** Any answer will do: a phone can be connected to a network that leads nowhere. */
async function ping() {
  const own = ++pings;
  isAsking = true;
  const address = buildConfig('MW_API_URL') ?? '';
  try {
    await withPatience(PING_LIMIT_MS, (signal) => fetch(address, { method: 'HEAD', signal }));
    change('online');
  } catch {
    // An earlier one may fail only because the phone has changed its network since, or was asleep.
    if (own === pings) change('offline');
  } finally {
    if (own === pings) isAsking = false;
  }
}

/** A run goes on behind other apps for hours, and each ping would wake the phone's radio. */
function look() {
  if (AppState.currentState !== 'background') void ping();
}

interface Connection {
  isConnected?: boolean;
  isInternetReachable?: boolean;
  type?: string;
}

let lastWay: string | undefined;

/** Android also tells of every change in the signal's strength. */
function hear({ isConnected, isInternetReachable, type }: Connection) {
  const way = `${type} ${isInternetReachable}`;
  if (isConnected === false) change('offline');
  else if (way !== lastWay || (state !== 'online' && !isAsking)) look();
  lastWay = way;
}

getNetworkStateAsync().then(hear, look);
addNetworkStateListener(hear);
clock.setInterval(look, PING_PERIOD_MS);
AppState.addEventListener('change', (phase) => phase === 'active' && void ping());

export const network: Network = {
  state: () => state,
  onChange: listeners.add,
};
