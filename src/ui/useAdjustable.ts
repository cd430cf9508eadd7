import type { ViewProps } from 'react-native';

const ADJUSTMENTS = [{ name: 'increment' }, { name: 'decrement' }];

/** Lets a screen reader move a slider. */
export const useAdjustable = (move: (steps: number) => void): ViewProps => ({
  accessible: true,
  // iOS lets a swipe move it under this name only, not as a "slider".
  accessibilityRole: 'adjustable',
  accessibilityActions: ADJUSTMENTS,
  onAccessibilityAction: ({ nativeEvent }) => move(nativeEvent.actionName === 'increment' ? 1 : -1),
});
