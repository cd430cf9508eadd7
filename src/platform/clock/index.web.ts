import { createListeners } from '../listeners';
import { onReset, remember, simulatedDevice } from '../simulator';
import { type ClockControls, type ClockState, createSimulatedClock } from './simulatedClock';
import type { Clock } from './types';

export type { Clock, TimerId } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    clock: ClockControls & {
      /** Hears of every change by hand, and of a fast clock's signs of life. */
      onChange(listener: () => void): () => void;
    };
  }
}

const memory = remember<ClockState | null>('clock', null);
const changes = createListeners();

const simulated = createSimulatedClock(memory.read(), (state) => {
  memory.write(state);
  changes.tell();
});

export const clock: Clock = simulated;

simulatedDevice.clock = { ...simulated, onChange: changes.add };

// Nobody looks at it then, or the page is being closed.
globalThis.document?.addEventListener('visibilitychange', () => {
  if (document.hidden && simulated.state().rate > 1) simulated.run();
});

onReset(() => {
  simulated.set(Date.now());
  simulated.run();
});
