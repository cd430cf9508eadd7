import type { ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Lays a view over a screen that keeps its bottom edge clear, and over that edge too. */
export function useWholeScreen(): ViewStyle {
  const { bottom } = useSafeAreaInsets();
  return { position: 'absolute', top: 0, left: 0, right: 0, bottom: -bottom };
}
