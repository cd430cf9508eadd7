import { simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { Network, NetworkState } from './types';

export type { Network } from './types';

interface NetworkSwitch {
  state: NetworkState;
}

declare module '../simulator' {
  interface SimulatedDevice {
    network: SimulatedState<NetworkSwitch>;
  }
}

const simulated = simulateState<NetworkSwitch>('network', { state: 'online' });

const state = (): NetworkState => (globalThis.navigator?.onLine === false ? 'offline' : simulated.get().state);

/** The app's packaged files, and what it holds in memory: a phone needs no network for them. */
const isOwnFile = (request: RequestInfo | URL): boolean =>
  /^(blob:|data:|(https?:\/\/[^/]+)?\/assets\/)/.test(request instanceof Request ? request.url : String(request));

/** A page that reads a whole plan as text answers no press meanwhile. As on phones, a blob first takes it in beside the app. */
function readBeside(response: Response): Response {
  response.text = async () => (await response.blob()).text();
  return response;
}

const realFetch = globalThis.fetch;
if (realFetch) {
  // With the simulated network off, requests fail as they would on a phone.
  globalThis.fetch = async (...request) => {
    if (simulated.get().state === 'offline' && !isOwnFile(request[0])) throw new TypeError('Network request failed');
    return readBeside(await realFetch.apply(globalThis, request));
  };
}

export const network: Network = {
  state,
  onChange(listener) {
    let last = state();
    const check = () => {
      if (state() === last) return;
      last = state();
      listener(last);
    };
    const stop = simulated.onChange(check);
    window.addEventListener('online', check);
    window.addEventListener('offline', check);
    return () => {
      stop();
      window.removeEventListener('online', check);
      window.removeEventListener('offline', check);
    };
  },
};

simulatedDevice.network = simulated;
