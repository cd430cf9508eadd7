import { StackActions } from '@react-navigation/native';

import { TrackingEventType } from '@/services/analytics';
import { navigateTo } from '@/services/navigation';
import { ROUTE_PLAN_EDIT_OVERVIEW, ROUTE_PLAN_EDIT_STACK } from '@/services/routes';
import { spoken } from '@/text/spoken';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

/**
 * From a questionnaire to the plan's settings, where most open it. From elsewhere they take its place, so that "back"
 * doesn't lead into it again.
 */
export function leaveForPlanSettings(navigation: ScreenNavigation) {
  const around = navigation.getParent();
  const isBeneath = around?.getState().routes.some(({ name }) => name === ROUTE_PLAN_EDIT_STACK);
  if (around && !isBeneath) around.dispatch(StackActions.replace(ROUTE_PLAN_EDIT_STACK));
  else navigateTo(navigation, ROUTE_PLAN_EDIT_STACK, { screen: ROUTE_PLAN_EDIT_OVERVIEW });
}

/** Closes the questions for strength, mobility and pilates. */
export function PlanEditStackCloseButton({ navigation }: { navigation?: ScreenNavigation }) {
  const { codBlack } = useThemeColors();
  return (
    <AppTouchable
      aria-label={spoken.close}
      onPress={() => navigation && leaveForPlanSettings(navigation)}
      trackingEvent={{ name: 'Onboarding Close Pressed', type: TrackingEventType.LOG }}
      style={{ padding: 10, margin: -10, borderRadius: SPACING.s12 }}
    >
      <Icon name="close" color={codBlack} />
    </AppTouchable>
  );
}
