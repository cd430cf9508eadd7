import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

import { useHasRendered } from '@/services/hooks/useHasRendered';
import { navigateTo } from '@/services/navigation';
import { type ROUTE_NEW_UI_WELCOME, ROUTE_THEME_DEMO, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppConfettiCannon } from '@/ui/AppConfettiCannon';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { getLocalImage } from '@/ui/localImages';
import { COLORS_V2, FIXED_THEME, SPACING, ThemeContext } from '@/ui/theme';

const CONFETTI_AFTER_MS = 200;

/** Announces the app's new look, in light colours whatever the runner's theme. */
export function NewUIWelcomeScreen({ navigation }: NativeStackScreenProps<RouteParams, typeof ROUTE_NEW_UI_WELCOME>) {
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const startsConfetti = useHasRendered(CONFETTI_AFTER_MS);
  const { title, body, continue: goOn } = strings.newUIOnboarding.newUIWelcomeScreen;
  return (
    <ThemeContext value={FIXED_THEME.light}>
      <AppScreen customBackgroundColor={COLORS_V2.primary.background}>
        <AppImage source={getLocalImage('WELCOME_BACK_REDESIGN')} style={styles.picture} />
        <View style={[styles.texts, { marginBottom: footerButtonsHeight + SPACING.s24 }]}>
          <AppText type="titleLg" role="heading" textAlign="center">
            {title}
          </AppText>
          <AppText type="bodySm" color={COLORS_V2.primary.shuttleGrey} textAlign="center">
            {body}
          </AppText>
        </View>
        <FooterButtons
          onLayout={onLayoutFooterButtons}
          row1={<AppButton onPress={() => navigateTo(navigation, ROUTE_THEME_DEMO)}>{goOn}</AppButton>}
        />
        <AppConfettiCannon startConfetti={startsConfetti} />
      </AppScreen>
    </ThemeContext>
  );
}

const styles = StyleSheet.create({
  picture: { flex: 1 },
  texts: { gap: SPACING.s16, marginTop: SPACING.s32, marginHorizontal: SPACING.s16 },
});
