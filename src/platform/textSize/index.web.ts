import { useSyncExternalStore } from 'react';
import type { LayoutChangeEvent } from 'react-native';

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

/** What a phone does to a text with `adjustsFontSizeToFit`, for its `onLayout`. */
export function shrinkToFit({ nativeEvent }: LayoutChangeEvent) {
  const { target: text } = nativeEvent as unknown as { target: HTMLElement };
  if (text.style.zoom) Object.assign(text.style, { zoom: '', paddingBlock: '' });
  const { clientWidth, scrollWidth, clientHeight } = text;
  if (scrollWidth <= clientWidth) return;
  // A pixel less than there is: a longer text then takes more room, and is heard of.
  const scale = (clientWidth - 1) / scrollWidth;
  // The line keeps its height.
  Object.assign(text.style, { zoom: scale, paddingBlock: `${(clientHeight * (1 / scale - 1)) / 2}px` });
}
