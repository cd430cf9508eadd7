import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import {
  ExperimentActivationParameter,
  ExperimentFlag,
  ExperimentParameterValues,
  ParameterDefaultValue,
  useFeatureFlags,
} from '@/services/flags';
import { navigateTo } from '@/services/navigation';
import { onDemand, useOnDemand } from '@/services/onDemand';
import { ROUTE_SIGN_IN_EMAIL, ROUTE_SIGN_UP } from '@/services/routes/startNames';
// Not the whole text table: it would hold up the first screen.
import { welcomeScreen } from '@/text/table/welcomeScreen';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { SPACING, Themes } from '@/ui/theme';

import { WelcomeCarousel } from './WelcomeCarousel';

export const welcomeScreenTestIDs = {
  screen: 'welcome-screen',
  signUpButton: 'sign-up-button',
  existingUserButton: 'existing-user-button',
};

const STORIES: readonly string[] = [
  ExperimentParameterValues.SPLASH_VARIANT_B,
  ExperimentParameterValues.SPLASH_VARIANT_C,
];

const stories = onDemand(() => import('./SplashScreenTests'));

/** The first thing a new runner sees. */
export function WelcomeScreen() {
  const navigation = useNavigation();
  const { signUpBtn, existingUserBtn } = welcomeScreen;
  const variant = useFeatureFlags().evaluateExperimentParameters<string>({
    flag: ExperimentFlag.SPLASH_SCREEN,
    activationParameter: ExperimentActivationParameter.SPLASH_SCREEN_VARIANT,
    defaultValue: ParameterDefaultValue.SPLASH_SCREEN_VARIANT_DEFAULT,
  });

  const isStory = STORIES.includes(variant);
  const Story = useOnDemand(stories, isStory)?.SplashScreenTests;

  return (
    <AppScreen edges={['bottom']} testID={welcomeScreenTestIDs.screen}>
      <View style={styles.top}>{isStory ? Story && <Story variant={variant} /> : <WelcomeCarousel />}</View>
      <View style={styles.buttons}>
        <AppButton
          type="action"
          themeOverride={Themes.dark}
          onPress={() => navigateTo(navigation, ROUTE_SIGN_UP)}
          testID={welcomeScreenTestIDs.signUpButton}
        >
          {signUpBtn}
        </AppButton>
        <AppButton
          themeOverride={Themes.dark}
          onPress={() => navigateTo(navigation, ROUTE_SIGN_IN_EMAIL, {})}
          trackingEvent={{ name: 'Existing User Pressed' }}
          testID={welcomeScreenTestIDs.existingUserButton}
        >
          {existingUserBtn}
        </AppButton>
      </View>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  top: { flex: 1, overflow: 'hidden' },
  buttons: { gap: SPACING.s12, padding: SPACING.s16 },
});
