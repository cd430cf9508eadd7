import { clock, type TimerId } from '@/platform/clock';
import { startBackgroundClock } from '@/running/recording/startBackgroundClock';
import { appState } from '@/services/appState';

export type CountdownState = 'idle' | 'running' | 'paused' | 'ended';

interface CountdownEvents {
  /** As time passes, only while the app is seen. */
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
  let stopWatchingApp: (() => void) | undefined;

  function change(next: CountdownState, time: number) {
    state = next;
    elapsed = time;
    onChange(state, elapsed);
  }

  function halt() {
    clock.clearTimeout(timer);
    stopWatchingApp?.();
    stopBackgroundClock?.();
    stopBackgroundClock = undefined;
  }

  function tick() {
    if (state !== 'running') return;
    clock.clearTimeout(timer);
    const time = clock.now() - startedAt;
    if (time < lengthMs) {
      const isSeen = appState.current() !== 'background';
      timer = clock.setTimeout(tick, isSeen ? TICK_MS : lengthMs - time);
      if (isSeen) change('running', time);
      return;
    }
    change('ended', 0);
    void onEnd().then(() => state !== 'running' && halt());
  }

  function start() {
    halt();
    startedAt = clock.now() - elapsed;
    stopBackgroundClock = startBackgroundClock(tick);
    stopWatchingApp = appState.subscribe(tick);
    state = 'running';
    tick();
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
