import { remember, simulatedDevice } from '../simulator';
import { createSimulatedClock } from './simulatedClock';
import type { Clock } from './types';

export type { Clock, TimerId } from './types';

const memory = remember('clock', null);

const simulated = createSimulatedClock(memory.read(), (state) => memory.write(state));

export const clock: Clock = simulated;

simulatedDevice.clock = simulated;
