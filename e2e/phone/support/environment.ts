import { TestEnvironment } from 'jest-environment-node';

declare global {
  /** Node's own, for what happens outside the phone. */
  var outside: {
    fetch: typeof fetch;
    stopwatch(): number;
    wait(ms: number): Promise<void>;
    nextFrame(draw: (time: number) => void): number;
    cancelFrame(id: number): void;
    /** Ends every timer of the app, as the end of its process does. */
    endTimers(): void;
  };
}

type Callback = (...args: unknown[]) => void;

const FRAME_MS = 16;

/** Owns the app's timers, so that none outlives it. Expo's environment would keep every app that ever ran in memory. */
export default class PhoneEnvironment extends TestEnvironment {
  override customExportConditions = ['require', 'react-native'];
  private heldMs = 0;
  private timers = new Map<number, NodeJS.Timeout>();
  private lastTimer = 0;
  private isOver = false;

  override async setup() {
    await super.setup();
    Object.assign(this.global, {
      setTimeout: (run: Callback, ms = 0, ...args: unknown[]) => this.startTimer(() => run(...args), ms),
      setInterval: (run: Callback, ms = 0, ...args: unknown[]) => this.startTimer(() => run(...args), ms, true),
      clearTimeout: (id: number) => this.endTimer(id),
      clearInterval: (id: number) => this.endTimer(id),
    });
    this.global.outside = {
      fetch,
      stopwatch: () => this.stopwatch(),
      wait: (ms) => new Promise((resolve) => setTimeout(resolve, ms)),
      // Not among the app's timers: the animation library outlives the app, and would wait for its frame for ever.
      nextFrame: (draw) => Number(setTimeout(() => this.isOver || draw(this.stopwatch()), FRAME_MS)),
      cancelFrame: clearTimeout,
      endTimers: () => this.endTimers(),
    } satisfies typeof outside;
  }

  override async teardown() {
    this.isOver = true;
    this.endTimers();
    await super.teardown();
  }

  /** Loading code may take a minute here that no phone would see, and no time limit of the app may run out over it. */
  holdTimers(): () => void {
    const before = this.stopwatch();
    return () => void (this.heldMs = performance.now() - before);
  }

  private stopwatch() {
    return performance.now() - this.heldMs;
  }

  private startTimer(run: () => void, ms: number, repeats = false): number {
    const id = ++this.lastTimer;
    const waitUntil = (due: number) => {
      const ring = () => {
        if (this.stopwatch() < due) return waitUntil(due);
        if (repeats) waitUntil(this.stopwatch() + ms);
        else this.timers.delete(id);
        run();
      };
      if (!this.isOver) this.timers.set(id, setTimeout(ring, Math.max(0, due - this.stopwatch())));
    };
    waitUntil(this.stopwatch() + ms);
    return id;
  }

  private endTimer(id: number) {
    clearTimeout(this.timers.get(id));
    this.timers.delete(id);
  }

  private endTimers() {
    for (const id of this.timers.keys()) this.endTimer(id);
  }
}
