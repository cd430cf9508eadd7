import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { useAuthSelector } from '@/services/authContext';
import { AuthState } from '@/services/authRef';
import { navigateTo, navigateToTarget } from '@/services/navigation';
import { ROUTE_SECURE_ROOT, type RouteTarget } from '@/services/routes';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { SPACING } from '@/ui/theme';

/** Stands for a screen that isn't built yet. Leads to the flow's next built screen, else into the signed-in app. */
export function placeholder(screenName: string, next?: RouteTarget) {
  return function PlaceholderScreen() {
    const navigation = useNavigation();
    const { authState, setAuthState } = useAuthSelector((auth) => auth);

    const goOn = () => {
      if (next) navigateToTarget(navigation, next);
      else if (authState === AuthState.AUTHENTICATED) navigateTo(navigation, ROUTE_SECURE_ROOT);
      else setAuthState(AuthState.AUTHENTICATED);
    };

    return (
      <AppScreen edges={['top', 'bottom']} style={styles.content}>
        <AppText type="titleMd">{screenName}</AppText>
        <AppButton onPress={goOn}>Continue</AppButton>
      </AppScreen>
    );
  };
}

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: SPACING.s24 },
});
