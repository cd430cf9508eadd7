import { StyleSheet } from 'react-native';

import { TrackingEventType } from '@/services/analytics';
import { openAppUpdate } from '@/services/links';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppLottie, AppLottieView, getLottie } from '@/ui/AppLottieView';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { COLORS_V2, SPACING, Themes } from '@/ui/theme';

const { codBlack, white } = COLORS_V2.primary;

/** The server no longer understands this version of the app: nothing but the update is left to do. */
export function ForceUpdateScreen() {
  const { title, subTitle, updateBtn } = strings.forceUpdateScreen;
  return (
    <AppScreen
      edges={['top', 'bottom']}
      themeOverride={Themes.dark}
      customBackgroundColor={codBlack}
      style={styles.content}
    >
      <AppLottieView source={getLottie(Themes.dark, AppLottie.FORCE_UPDATE)} style={styles.animation} />
      <AppText type="titleLg" color={white}>
        {title}
      </AppText>
      <AppText type="bodySm" color={white} textAlign="center">
        {subTitle}
      </AppText>
      <AppButton
        type="primarySienna"
        onPress={openAppUpdate}
        trackingEvent={{ name: 'Force Update Pressed', type: TrackingEventType.EVENT }}
      >
        {updateBtn}
      </AppButton>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING.s16,
    paddingHorizontal: SPACING.s24,
    backgroundColor: codBlack,
  },
  animation: { width: 100, height: 100 },
});
