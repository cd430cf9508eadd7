import { noteCall, recordCall, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { FlagsClient, FlagsSettings } from './types';

export type { FlagsClient, FlagsSettings, FlagsUser } from './types';

type Parameters = Record<string, Record<string, unknown>>;

interface FlagValues {
  gates: Record<string, boolean>;
  experiments: Parameters;
  layers: Parameters;
  stores: Parameters;
}

interface FlagControls extends SimulatedState<FlagValues> {
  setGate(name: string, on: boolean): void;
}

declare module '../simulator' {
  interface SimulatedDevice {
    flags: FlagControls;
  }
}

const values = simulateState<FlagValues>('flags', {
  gates: { running_model_v2: true, today_screen: true, pace_adaptivity_engine_v2: true },
  experiments: {},
  layers: {},
  stores: {},
});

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
    gate: (name) => values.get().gates[name] ?? false,
    experiment: (name, parameter) => values.get().experiments[name]?.[parameter],
    layer: (name, parameter) => values.get().layers[name]?.[parameter],
    store: (name, parameter) => values.get().stores[name]?.[parameter],
    logEvent: (name, value, metadata) => noteCall('flags', 'logEvent', name, value, metadata),
    onChange: (listener) => values.onChange(listener),
  };
}

simulatedDevice.flags = {
  ...values,
  setGate: (name, on) => values.set({ gates: { ...values.get().gates, [name]: on } }),
};
