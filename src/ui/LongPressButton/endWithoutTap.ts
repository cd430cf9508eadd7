import type { GestureResponderEvent } from 'react-native';

/** On a phone a touch stays with the view on which it began. */
export function endWithoutTap(_hold: GestureResponderEvent): void {}
