import type { GestureResponderEvent, PressableProps, Role } from 'react-native';

/** Only browsers need help with the space bar. */
export const pressOnSpace = (_press: (event: GestureResponderEvent) => void, _role?: Role): PressableProps => ({});
