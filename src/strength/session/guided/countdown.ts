import { clock, type TimerId } from '@/platform/clock';
import { startBackgroundClock } from '@/running/recording/startBackgroundClock';

export type CountdownState = 'idle' | 'running' | 'paused' | 'ended';

interface CountdownEvents {
  onChange(state: CountdownState, elapsedMs: number): void;
  /** Resolves when its sound is over: behind other apps the phone may then put this one to sleep. */
  onEnd(): Promise<void>;
}

export type Countdown = ReturnType<typeof createCountdown>;

const TICK_MS = 100;

/** Times one exercise or rest by the clock: it is neither late nor forgotten while the runner uses another app. */
export function createCountdown(lengthMs: number, { onChange, onEnd }: CountdownEvents) {
  let state: CountdownState = 'idle';
  let startedAt = 0;
  let elapsed = 0;
  let timer: TimerId | undefined;
  let stopBackgroundClock: (() => void) | undefined;

  function change(next: CountdownState, time: number) {
    state = next;
    elapsed = time;
    onChange(state, elapsed);
  }

  function halt() {
    clock.clearInterval(timer);
    stopBackgroundClock?.();
    stopBackgroundClock = undefined;
  }

  function tick() {
    if (state !== 'running') return;
    const time = clock.now() - startedAt;
    if (time < lengthMs) return change('running', time);
    clock.clearInterval(timer);
    change('ended', 0);
    void onEnd().then(() => state !== 'running' && halt());
  }

  function start() {
    halt();
    startedAt = clock.now() - elapsed;
    timer = clock.setInterval(tick, TICK_MS);
    stopBackgroundClock = startBackgroundClock(tick);
    change('running', elapsed);
  }

  function pause() {
    const time = clock.now() - startedAt;
    // The second of two quick taps.
    if (time < TICK_MS) return;
    halt();
    change('paused', Math.min(time, lengthMs));
  }

  return {
    start,
    pause,
    reset() {
      halt();
      change('idle', 0);
    },
    halt,
  };
}
