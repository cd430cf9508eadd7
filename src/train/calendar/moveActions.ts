import type { ViewProps } from 'react-native';

import { isIOS } from '@/platform/device';
import { spoken } from '@/text/spoken';

const MOVE = { name: 'move', label: spoken.moveToAnotherDay };
const ACTIONS = [{ name: 'activate' }, MOVE];
/** iOS would read "activate" out as one more choice, and tells of a double tap by itself. */
const IOS_ACTIONS = [MOVE];

interface PressableCard {
  press: () => void;
  /** With its day, which phones don't tell of the row around it. */
  name: string;
}

/** Lets a screen reader move a workout, which otherwise takes a drag. A press asks for the day too, unless it has a use. */
export const moveActions = (askForDay: () => void, card?: PressableCard): ViewProps => {
  const press = card?.press ?? askForDay;
  return {
    accessibilityLabel: card?.name,
    accessibilityActions: isIOS() ? IOS_ACTIONS : ACTIONS,
    onAccessibilityAction: ({ nativeEvent }) => (nativeEvent.actionName === MOVE.name ? askForDay() : press()),
    onAccessibilityTap: press,
  };
};
