import { clock } from '../clock';
import { isAndroid } from '../device';
import { runnerAt } from '../location/trackPlayer';
import { recordCall, simulatedDevice } from '../simulator';
import { type Motion, type MotionSample, STANDARD_GRAVITY } from './types';

export type { Motion, MotionSample } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    motion: {
      isWatched(): boolean;
      /** One sample by hand, beside those that follow the track. */
      send(sample: MotionSample): void;
    };
  }
}

const STEPS_PER_SECOND = 2.83;

const listeners = new Set<(sample: MotionSample) => void>();

/** A phone held at a slant, which every step shakes the harder the faster the runner is. */
function shake(timestamp: number): MotionSample {
  const strength = Math.min(0.95, 0.01 + 0.3 * runnerAt(clock.now()).speed);
  const g = 1 + strength * Math.sin((2 * Math.PI * STEPS_PER_SECOND * timestamp) / 1000);
  const size = isAndroid() ? g * STANDARD_GRAVITY : g;
  return { x: 0, y: 0.8 * size, z: 0.6 * size, timestamp };
}

export const motion: Motion = {
  watch(periodMs, listener, onError) {
    let timestamp = 0;
    const timer = clock.setInterval(() => listener(shake((timestamp += periodMs))), periodMs);
    const stop = () => {
      clock.clearInterval(timer);
      listeners.delete(listener);
    };
    listeners.add(listener);
    recordCall('motion', 'watch', periodMs).catch((error: unknown) => {
      stop();
      onError?.(error);
    });
    return stop;
  },
};

simulatedDevice.motion = {
  isWatched: () => listeners.size > 0,
  send: (sample) => listeners.forEach((listener) => listener(sample)),
};
