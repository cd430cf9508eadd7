import { clock } from '../clock';
import { recordCall, simulatedDevice } from '../simulator';
import type { BackgroundClock } from './types';

export type { BackgroundClock } from './types';

/** Browsers hold back the timers of a hidden page, but not those of its workers. */
function keepClockGoing(periodMs: number): () => void {
  if (typeof Worker === 'undefined') return () => {};
  const code = new Blob([`setInterval(() => postMessage(0), ${periodMs})`], { type: 'text/javascript' });
  const address = URL.createObjectURL(code);
  const worker = new Worker(address);
  worker.onmessage = () => document.hidden && simulatedDevice.clock.advance(0);
  return () => {
    worker.terminate();
    URL.revokeObjectURL(address);
  };
}

export const backgroundClock: BackgroundClock = {
  start({ periodMs, onTick, onError }) {
    recordCall('backgroundClock', 'start', periodMs).catch(onError);
    const timer = clock.setInterval(onTick, periodMs);
    const stopWorker = keepClockGoing(periodMs);
    return () => {
      clock.clearInterval(timer);
      stopWorker();
    };
  },
};
