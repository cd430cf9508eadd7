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

/** Browsers don't tell the measurement system. */
const REGIONS_WITH_MILES = /-(US|GB|LR|MM)\b/;

export const locale: Locale = {
  tags: () => state.get().tags ?? [...(globalThis.navigator?.languages ?? [])],
  region: () => /-([A-Z]{2})\b/.exec(locale.tags()[0] ?? '')?.[1],
  isMetric: () => !REGIONS_WITH_MILES.test(locale.tags()[0] ?? ''),
};

simulatedDevice.locale = state;
