import { onReset, remember, simulatedDevice } from '../simulator';
import { type ClockControls, type ClockState, createSimulatedClock } from './simulatedClock';
import type { Clock } from './types';

export type { Clock, TimerId } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    clock: ClockControls;
  }
}

const memory = remember<ClockState | null>('clock', null);

const simulated = createSimulatedClock(memory.read(), (state) => memory.write(state));

export const clock: Clock = simulated;

simulatedDevice.clock = simulated;

onReset(() => {
  simulated.set(Date.now());
  simulated.run();
});
