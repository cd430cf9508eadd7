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
  /** A phone fresh from its box: first states, no calls, no failures. */
  reset(): void;
  /** Signs a ready-made account in, for the panel; there once the app can do it. */
  signIn?(email: string, password: string): Promise<void>;
  /** Opens any screen, for tests and pictures: see app/openScreen. */
  openScreen?(address: { path: string[] }): Promise<void>;
  /** Hears every recorded call and every change of a state; returns its own unsubscribe. */
  onChange(listener: () => void): () => void;
}

export interface SimulatedState<T> {
  get(): T;
  set(change: Partial<T>): void;
  onChange(listener: (state: T) => void): () => void;
}

const MEMORY_PREFIX = 'simulated-phone.';
const failures = new Map<string, string>();
const resets = new Set<() => void>();
const listeners = new Set<() => void>();

const tellListeners = () => listeners.forEach((listener) => listener());

/** Facilities add their own controls as their browser files load. */
export const simulatedDevice = {
  calls: [],
  fail(name: string, message: string | null) {
    if (message === null) failures.delete(name);
    else failures.set(name, message);
  },
  reset() {
    simulatedDevice.calls.length = 0;
    failures.clear();
    resets.forEach((reset) => reset());
    tellListeners();
  },
  onChange(listener: () => void) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
} as Partial<SimulatedDevice> as SimulatedDevice;

/** Notes a call to a recorded facility; fails when the test or the panel told it to. */
export async function recordCall(facility: string, call: string, ...args: unknown[]): Promise<void> {
  simulatedDevice.calls.push({ facility, call, args });
  tellListeners();
  const failure = failures.get(`${facility}.${call}`);
  if (failure !== undefined) throw new Error(failure);
}

/** For calls that answer nothing: whoever makes them couldn't hear of a failure. */
export function noteCall(facility: string, call: string, ...args: unknown[]): void {
  recordCall(facility, call, ...args).catch(() => {});
}

/** A value kept over reloads of the page, which count as the app being killed and launched again. */
export function remember<T>(name: string, initial: T) {
  const key = MEMORY_PREFIX + name;
  return {
    read(): T {
      const text = globalThis.localStorage?.getItem(key);
      return text ? (JSON.parse(text) as T) : initial;
    },
    write(value: T) {
      globalThis.localStorage?.setItem(key, JSON.stringify(value));
    },
  };
}

/** For devices that keep more than a settable state. */
export function onReset(run: () => void): void {
  resets.add(run);
}

/** The settable state of a simulated device, kept over reloads. */
export function simulateState<T extends object>(name: string, initial: T): SimulatedState<T> {
  // Only what was changed: the rest may follow the browser or a newer build.
  const memory = remember<Partial<T>>(name, {});
  const ownListeners = new Set<(state: T) => void>();
  let changes = memory.read();
  let state: T = { ...initial, ...changes };

  function change(next: Partial<T>) {
    changes = next;
    state = { ...initial, ...next };
    memory.write(next);
    ownListeners.forEach((listener) => listener(state));
    tellListeners();
  }

  onReset(() => change({}));
  return {
    get: () => state,
    set: (part) => change({ ...changes, ...part }),
    onChange(listener) {
      ownListeners.add(listener);
      return () => ownListeners.delete(listener);
    },
  };
}

declare global {
  interface Window {
    /** The simulated phone, for the panel, tests and the curious. */
    device: SimulatedDevice;
  }
}

if (typeof window !== 'undefined') window.device = simulatedDevice;
