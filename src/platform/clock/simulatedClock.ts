import type { Clock, TimerId } from './types';

interface Timer {
  due: number;
  every: number | null;
  run: () => void;
}

export interface ClockState {
  /** Simulated and real time at the moment of the last change. */
  simulated: number;
  real: number;
  /** 0 stands still, 1 is real time, 60 an hour a minute. */
  rate: number;
}

export interface ClockControls {
  /** As if the phone's owner changed its date: whatever waits goes on waiting as long. */
  set(time: number | string | Date): void;
  /** Lives through this time at once; timers that fall due on the way fire in order. */
  advance(ms: number): void;
  stop(): void;
  run(rate?: number): void;
  state(): ClockState;
  now(): number;
}

const RETRY_LIMIT_MS = 2 ** 31 - 1;
/** While somebody looks, a fast clock gives a sign of life this often. */
const SIGN_MS = 1000;
/** Without a sign of life for so long, the computer sleeps or the page is gone: time passes as usual from there. */
const LONGEST_FAST_MS = 5000;

function timeOf({ simulated, real, rate }: ClockState): number {
  const passed = Date.now() - real;
  return Math.floor(simulated + (rate <= 1 ? passed * rate : passed + Math.min(passed, LONGEST_FAST_MS) * (rate - 1)));
}

/** A clock that can be set, stopped, or run up to 1000 times faster. */
export function createSimulatedClock(
  initial: ClockState | null,
  onChange: (state: ClockState) => void = () => {},
): Clock & ClockControls {
  let state: ClockState = initial ?? { simulated: Date.now(), real: Date.now(), rate: 1 };
  // Nobody looked meanwhile.
  if (state.rate > 1) state = { simulated: timeOf(state), real: Date.now(), rate: 1 };
  const timers = new Map<TimerId, Timer>();
  let nextId = 1;
  let wakeUp: ReturnType<typeof setTimeout> | undefined;

  const now = () => timeOf(state);

  function change(next: Partial<ClockState>) {
    state = { simulated: now(), real: Date.now(), rate: state.rate, ...next };
    onChange(state);
    schedule();
  }

  function nextDue(limit: number): [TimerId, Timer] | null {
    let first: [TimerId, Timer] | null = null;
    for (const entry of timers) {
      if (entry[1].due <= limit && (!first || entry[1].due < first[1].due)) first = entry;
    }
    return first;
  }

  function fire(id: TimerId, timer: Timer) {
    if (timer.every === null) timers.delete(id);
    else timer.due += timer.every;
    timer.run();
  }

  function fireDue() {
    const limit = now();
    if (state.rate > 1 && Date.now() - state.real >= SIGN_MS) change({});
    try {
      for (let due = nextDue(limit); due; due = nextDue(limit)) fire(...due);
    } finally {
      // One that throws must not stop the others.
      schedule();
    }
  }

  function schedule() {
    clearTimeout(wakeUp);
    const first = nextDue(Infinity);
    if (state.rate === 0 || (!first && state.rate === 1)) return;
    const wait = first ? Math.max(0, (first[1].due - now()) / state.rate) : SIGN_MS;
    wakeUp = setTimeout(fireDue, Math.min(wait, state.rate > 1 ? SIGN_MS : RETRY_LIMIT_MS));
  }

  function add(run: () => void, ms: number, repeats: boolean): TimerId {
    const wait = Math.max(repeats ? 1 : 0, ms || 0);
    const id = nextId++;
    timers.set(id, { due: now() + wait, every: repeats ? wait : null, run });
    schedule();
    return id;
  }

  function remove(id: TimerId | null | undefined) {
    if (id != null && timers.delete(id)) schedule();
  }

  function moveTo(target: number) {
    for (let due = nextDue(target); due; due = nextDue(target)) {
      state = { ...state, simulated: Math.max(now(), due[1].due), real: Date.now() };
      fire(...due);
    }
    change({ simulated: target });
  }

  return {
    now,
    timeZone: () => Intl.DateTimeFormat().resolvedOptions().timeZone,
    setTimeout: (run, ms) => add(run, ms, false),
    clearTimeout: remove,
    setInterval: (run, ms) => add(run, ms, true),
    clearInterval: remove,
    set(time) {
      const target = new Date(time).getTime();
      const shift = target - now();
      for (const timer of timers.values()) timer.due += shift;
      change({ simulated: target });
    },
    advance: (ms) => moveTo(now() + ms),
    stop: () => change({ rate: 0 }),
    run: (rate = 1) => change({ rate: Math.min(1000, Math.max(1, rate)) }),
    state: () => state,
  };
}
