import type { ViewProps } from 'react-native';

import { isIOS } from '@/platform/device';
import { spoken } from '@/text/spoken';

const MOVE = { name: 'move', label: spoken.moveToAnotherDay };
const ACTIONS = [{ name: 'activate' }, MOVE];
/** iOS would read "activate" out as one more choice, and tells of a double tap by itself. */
const IOS_ACTIONS = [MOVE];

/** Lets a screen reader move a workout, which otherwise takes a drag. A press asks for the day too, unless it has a use. */
export const moveActions = (askForDay: () => void, press = askForDay): ViewProps => ({
  accessibilityActions: isIOS() ? IOS_ACTIONS : ACTIONS,
  onAccessibilityAction: ({ nativeEvent }) => (nativeEvent.actionName === MOVE.name ? askForDay() : press()),
  onAccessibilityTap: press,
});
