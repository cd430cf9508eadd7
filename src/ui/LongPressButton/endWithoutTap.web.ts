import type { GestureResponderEvent } from 'react-native';

/** A browser takes the lifted finger for a tap on whatever lies under it by then, such as the next screen's button. */
export function endWithoutTap({ nativeEvent }: GestureResponderEvent): void {
  const touched = nativeEvent.target as unknown as EventTarget | undefined;
  touched?.addEventListener('touchend', (end) => end.cancelable && end.preventDefault(), { once: true });
}
