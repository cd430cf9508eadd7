import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Takes the screen reader to this view. */
export const focusOn = (view: HostInstance): void => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
