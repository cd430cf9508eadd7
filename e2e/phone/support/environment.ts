import { TestEnvironment } from 'jest-environment-node';

declare global {
  /** Node's own, for what happens outside the phone. */
  var outside: {
    fetch: typeof fetch;
    stopwatch(): number;
    /** The app's timers stand still until this has settled. */
    inNoTime<T>(work: Promise<T>): Promise<T>;
    /** As much time goes by on the phone at once. */
    pass(ms: number): void;
    wait(ms: number): Promise<void>;
    nextFrame(draw: (time: number) => void): number;
    cancelFrame(id: number): void;
    /** Ends every timer of the app, as the end of its process does. */
    endTimers(): void;
  };
}

type Callback = (...args: unknown[]) => void;

interface Timer {
  due: number;
  ring(): void;
  alarm?: NodeJS.Timeout;
}

const FRAME_MS = 16;
const BEAT_MS = 10;
/** However long one turn of the event loop takes here, the app's timers see no more of it. */
const LONGEST_TURN_MS = 40;

/**
 * Owns the app's timers, so that none outlives it. Expo's environment would keep every app that ever ran in memory.
 *
 * They count the time that the app waits, not the time that this machine needs: loading and drawing may take a minute
 * here that no phone would see, and no time limit of the app may run out over it.
 */
export default class PhoneEnvironment extends TestEnvironment {
  override customExportConditions = ['require', 'react-native'];
  private beat = { at: performance.now(), reading: 0 };
  private heart: NodeJS.Timeout | undefined;
  private holds = 0;
  private timers = new Map<number, Timer>();
  private lastTimer = 0;
  private isOver = false;

  override async setup() {
    await super.setup();
    this.heart = setInterval(() => this.takeReading(), BEAT_MS);
    Object.assign(this.global, {
      setTimeout: (run: Callback, ms = 0, ...args: unknown[]) => this.startTimer(() => run(...args), ms),
      setInterval: (run: Callback, ms = 0, ...args: unknown[]) => this.startTimer(() => run(...args), ms, true),
      clearTimeout: (id: number) => this.endTimer(id),
      clearInterval: (id: number) => this.endTimer(id),
    });
    this.global.outside = {
      fetch,
      stopwatch: () => this.stopwatch(),
      inNoTime: (work) => this.inNoTime(work),
      pass: (ms) => this.pass(ms),
      wait: (ms) => new Promise((resolve) => setTimeout(resolve, ms)),
      // Not among the app's timers: the animation library outlives the app, and would wait for its frame for ever.
      nextFrame: (draw) => Number(setTimeout(() => this.isOver || draw(this.stopwatch()), FRAME_MS)),
      cancelFrame: clearTimeout,
      endTimers: () => this.endTimers(),
    } satisfies typeof outside;
  }

  override async teardown() {
    this.isOver = true;
    clearInterval(this.heart);
    this.endTimers();
    await super.teardown();
    // Otherwise a process seems to be full after each test file, and ends.
    globalThis.gc?.();
  }

  private stopwatch() {
    const { at, reading } = this.beat;
    return this.holds > 0 ? reading : reading + Math.min(performance.now() - at, LONGEST_TURN_MS);
  }

  private takeReading() {
    this.beat = { reading: this.stopwatch(), at: performance.now() };
  }

  private inNoTime<T>(work: Promise<T>): Promise<T> {
    this.takeReading();
    this.holds++;
    return work.finally(() => {
      this.takeReading();
      this.holds--;
    });
  }

  private pass(ms: number) {
    this.takeReading();
    this.beat.reading += ms;
    const timers = [...this.timers.values()].sort((one, other) => one.due - other.due);
    for (const timer of timers) this.setAlarm(timer);
  }

  private startTimer(run: () => void, ms: number, repeats = false): number {
    const id = ++this.lastTimer;
    const start = () => {
      const timer = { due: this.stopwatch() + ms, ring };
      this.timers.set(id, timer);
      this.setAlarm(timer);
    };
    const ring = () => {
      if (repeats) start();
      else this.timers.delete(id);
      run();
    };
    start();
    return id;
  }

  private setAlarm(timer: Timer) {
    clearTimeout(timer.alarm);
    const look = () => (this.stopwatch() < timer.due ? this.setAlarm(timer) : timer.ring());
    if (!this.isOver) timer.alarm = setTimeout(look, Math.max(0, timer.due - this.stopwatch()));
  }

  private endTimer(id: number) {
    clearTimeout(this.timers.get(id)?.alarm);
    this.timers.delete(id);
  }

  private endTimers() {
    for (const id of this.timers.keys()) this.endTimer(id);
  }
}
