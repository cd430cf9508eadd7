import type { ViewProps } from 'react-native';

import { spoken } from '@/text/spoken';

const MOVES = [
  { name: 'nextDay', label: spoken.moveToNextDay },
  { name: 'previousDay', label: spoken.moveToPreviousDay },
];
const MOVES_OF_BUTTON = [{ name: 'activate' }, ...MOVES];

/** Lets a screen reader move a workout, which otherwise takes a drag. */
export const moveActions = (move: (days: 1 | -1) => void, press?: () => void): ViewProps => ({
  accessibilityActions: press ? MOVES_OF_BUTTON : MOVES,
  onAccessibilityAction({ nativeEvent: { actionName } }) {
    if (actionName === 'activate') press?.();
    else move(actionName === 'nextDay' ? 1 : -1);
  },
});
