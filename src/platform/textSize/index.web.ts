import { useSyncExternalStore } from 'react';

import { simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { TextSizes } from './types';

interface TextSizeState {
  scale: number;
}

declare module '../simulator' {
  interface SimulatedDevice {
    textSize: SimulatedState<TextSizeState>;
  }
}

const state = simulateState<TextSizeState>('text-size', { scale: 1 });
simulatedDevice.textSize = state;

const readScale = () => state.get().scale;

/** How much larger than usual the phone's owner wants texts. */
export const useFontScale = (): number => useSyncExternalStore(state.onChange, readScale);

/** What a phone would draw instead of the given sizes, growing them by the limit at most. */
export function useEnlargedText({ fontSize, lineHeight }: TextSizes, limit: number): TextSizes | undefined {
  const scale = Math.min(useFontScale(), limit);
  return scale === 1 ? undefined : { fontSize: fontSize * scale, lineHeight: lineHeight && lineHeight * scale };
}
