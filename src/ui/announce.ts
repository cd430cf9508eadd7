import { AccessibilityInfo } from 'react-native';

/** Has the screen reader say what others see. It waits for what is being read, which the change itself may have set off. */
export const announce = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
