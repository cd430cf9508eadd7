import { StackActions, useNavigation } from '@react-navigation/native';

import { isIOS } from '@/platform/device';
import { logger } from '@/services/logger';
import { type InstantWorkoutRunGoal, ROUTE_INSTANT_WORKOUTS_RUN_GOAL } from '@/services/routes';
import { strings } from '@/text';
import { SPACING } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

/** The ways back from a screen of the flow. */
export function useFlow() {
  const navigation = useNavigation();
  /** The runner may have closed it while a request was on its way. */
  const isOpen = () => !!navigation.getParent()?.isFocused();
  return {
    isOpen,
    close() {
      if (isOpen()) navigation.getParent()?.goBack();
    },
    /** The goal screen keeps its other parameters. */
    returnToGoal(choice: Partial<InstantWorkoutRunGoal>) {
      navigation.dispatch(StackActions.popTo(ROUTE_INSTANT_WORKOUTS_RUN_GOAL, choice, { merge: true }));
    },
  };
}

/** For a `DynamicHeaderScreen` of the flow, which on iOS is a card that begins below the status bar. */
export const topOfFlow = () => (isIOS() ? { includeInset: false, topMargin: SPACING.s24 } : { topMargin: SPACING.s12 });

export function tellOfFailure(what: string, error?: unknown, text1 = strings.common.error): void {
  logger.info(what, error);
  Toast.show({ type: 'error', text1 });
}
