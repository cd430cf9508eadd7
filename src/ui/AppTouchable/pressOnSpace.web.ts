import type { GestureResponderEvent, Role } from 'react-native';

/** Boxes, switches and radio buttons answer the space bar; react-native-web presses only buttons with it. */
export const pressOnSpace = (press: (event: GestureResponderEvent) => void, role: Role = 'button') => ({
  onKeyDown(event: KeyboardEvent) {
    if (event.key !== ' ' || event.repeat || role === 'button' || role === 'link') return;
    event.preventDefault();
    press(event as unknown as GestureResponderEvent);
  },
});
