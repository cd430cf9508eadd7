import type { ClockControls, ClockState } from '../clock/simulatedClock';

/** A call that an adapter passed to an outside service which the browser build doesn't have. */
export interface RecordedCall {
  facility: string;
  call: string;
  args: unknown[];
}

/** What the panel and the tests steer. Each facility's browser file adds its own controls by declaration merging. */
export interface SimulatedDevice {
  /** Everything handed to recorded facilities, oldest first. */
  calls: RecordedCall[];
  /** Makes the next calls of "facility.call" fail with this message; null heals it. */
  fail(name: string, message: string | null): void;
  clock?: ClockControls;
}

/** States that survive a reload, which counts as the app being killed and launched again. */
export interface RememberedStates {
  clock: ClockState | null;
}

const MEMORY_PREFIX = 'simulated-phone.';
const failures = new Map<string, string>();

export const simulatedDevice: SimulatedDevice = {
  calls: [],
  fail(name, message) {
    if (message === null) failures.delete(name);
    else failures.set(name, message);
  },
};

/** Notes a call to a recorded facility; fails when the test or the panel told it to. */
export async function recordCall(facility: string, call: string, ...args: unknown[]): Promise<void> {
  simulatedDevice.calls.push({ facility, call, args });
  const failure = failures.get(`${facility}.${call}`);
  if (failure !== undefined) throw new Error(failure);
}

/** A simulated device's state, kept over reloads of the page. */
export function remember<K extends keyof RememberedStates>(name: K, initial: RememberedStates[K]) {
  const key = MEMORY_PREFIX + name;
  return {
    read(): RememberedStates[K] {
      const text = globalThis.localStorage?.getItem(key);
      return text ? (JSON.parse(text) as RememberedStates[K]) : initial;
    },
    write(state: RememberedStates[K]) {
      globalThis.localStorage?.setItem(key, JSON.stringify(state));
    },
  };
}

declare global {
  interface Window {
    /** The simulated phone, for the panel, tests and the curious. */
    device?: SimulatedDevice;
  }
}

if (typeof window !== 'undefined') window.device = simulatedDevice;
