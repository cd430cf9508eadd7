import type { HostInstance } from 'react-native';

/** Takes the keys there, and the screen reader with them. */
export const focusOn = (view: HostInstance): void => view.focus();
