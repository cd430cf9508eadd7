import type { GestureResponderEvent, TextProps } from 'react-native';

/** Browsers press links with the Enter key only when they have an address. */
export const pressOnEnter = (press: TextProps['onPress']) =>
  press && {
    onKeyDown(event: KeyboardEvent) {
      if (event.key === 'Enter') press(event as unknown as GestureResponderEvent);
    },
  };
