import { simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { Locale } from './types';

export type { Locale } from './types';

interface LocaleState {
  /** Null follows the browser. */
  tags: string[] | null;
}

declare module '../simulator' {
  interface SimulatedDevice {
    locale: SimulatedState<LocaleState>;
  }
}

const state = simulateState<LocaleState>('locale', { tags: null });

export const locale: Locale = {
  tags: () => state.get().tags ?? [...(globalThis.navigator?.languages ?? [])],
};

simulatedDevice.locale = state;
