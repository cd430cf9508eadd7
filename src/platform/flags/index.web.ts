import { noteCall, recordCall, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import { localGate } from './localGates';
import type { FlagsClient, FlagsSettings } from './types';

type Parameters = Record<string, Record<string, unknown>>;

interface FlagValues {
  gates: Record<string, boolean>;
  experiments: Parameters;
  layers: Parameters;
  stores: Parameters;
}

interface FlagControls extends SimulatedState<FlagValues> {
  /** All that the app has asked for, and those that are set. */
  gates(): Record<string, boolean>;
  setGate(name: string, on: boolean): void;
}

declare module '../simulator' {
  interface SimulatedDevice {
    flags: FlagControls;
  }
}

const values = simulateState<FlagValues>('flags', {
  gates: {},
  experiments: {},
  layers: {},
  stores: {},
});

const askedGates = new Set<string>();

function gate(name: string): boolean {
  askedGates.add(name);
  return values.get().gates[name] ?? localGate(name);
}

/** Gates named in the page's address: "?flags=strength_v2,-today_screen" turns one on and the other off. */
const named = new URLSearchParams(globalThis.location?.search).get('flags')?.split(',');
if (named) {
  const gates = named.map((name) => [name.replace('-', ''), !name.startsWith('-')]);
  values.set({ gates: { ...values.get().gates, ...Object.fromEntries(gates) } });
}

export function createFlagsClient(settings: FlagsSettings): FlagsClient {
  let user = settings.user;
  return {
    start: () => recordCall('flags', 'start'),
    restart: () => noteCall('flags', 'restart'),
    user: () => user,
    prefetch: (next) => recordCall('flags', 'prefetch', next),
    switchUser(next) {
      user = next;
      noteCall('flags', 'switchUser', next);
    },
    gate,
    experiment: (name, parameter) => values.get().experiments[name]?.[parameter],
    layer: (name, parameter) => values.get().layers[name]?.[parameter],
    store: (name, parameter) => values.get().stores[name]?.[parameter],
    logEvent: (name, value, metadata) => noteCall('flags', 'logEvent', name, value, metadata),
    onChange: (listener) => values.onChange(listener),
  };
}

simulatedDevice.flags = {
  ...values,
  gates: () => ({
    ...Object.fromEntries([...askedGates].map((name) => [name, localGate(name)])),
    ...values.get().gates,
  }),
  setGate: (name, on) => values.set({ gates: { ...values.get().gates, [name]: on } }),
};
