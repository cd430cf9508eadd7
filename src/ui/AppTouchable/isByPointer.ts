import type { GestureResponderEvent } from 'react-native';

/**
 * Screen readers press without a finger. A finger's press carries its touches on a phone; in a browser it is a click that
 * counts how often it came.
 */
export const isByPointer = ({ nativeEvent }: GestureResponderEvent): boolean =>
  'changedTouches' in nativeEvent || !!(nativeEvent as { detail?: number }).detail;
