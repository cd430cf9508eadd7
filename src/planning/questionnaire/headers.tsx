import { createContext, use } from 'react';

import { TrackingEventType } from '@/services/analytics';
import { useAuthSelector } from '@/services/authContext';
import { AuthState } from '@/services/authRef';
import { navigationGoBackDeepLink } from '@/services/navigation';
import { spoken } from '@/text/spoken';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { AppHeader } from '@/ui/AppHeader';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

/** Leaves the questionnaire for the signed-in app, and drops the answers. */
export function OnboardingCloseButton({ navigation }: { navigation?: ScreenNavigation }) {
  const { codBlack } = useThemeColors();
  const authenticateUser = useAuthSelector((auth) => auth.authenticateUser);
  const isWithinApp = useAuthSelector((auth) => auth.authState === AuthState.AUTHENTICATED);

  const close = async () => {
    await authenticateUser({ state: AuthState.AUTHENTICATED });
    const parent = navigation?.getParent();
    // A second tap finds the questionnaire gone, and must not close what lay beneath it.
    if (isWithinApp && parent?.isFocused()) navigationGoBackDeepLink(parent);
  };

  return (
    <AppTouchable
      aria-label={spoken.close}
      hitSlop={HIT_SLOP.s8}
      onPress={close}
      trackingEvent={{ name: 'Onboarding Close Pressed', type: TrackingEventType.LOG }}
      style={{ padding: SPACING.s4 }}
    >
      <Icon name="close" color={codBlack} />
    </AppTouchable>
  );
}

interface QuestionHeaderProps {
  navigation: ScreenNavigation;
  progress?: number;
  hideBack?: boolean;
}

export function QuestionHeader({ navigation, progress, hideBack }: QuestionHeaderProps) {
  return (
    <AppHeader
      navigation={navigation}
      headerLeft={hideBack ? undefined : 'back'}
      progress={progress}
      customHeaderRight={<OnboardingCloseButton navigation={navigation} />}
    />
  );
}

/** Whether the goal question is the first screen, with nothing to go back to. */
export const OpensOnGoal = createContext(false);

export function GoalHeader({ navigation }: Pick<QuestionHeaderProps, 'navigation'>) {
  return <QuestionHeader navigation={navigation} progress={0.2} hideBack={use(OpensOnGoal)} />;
}
