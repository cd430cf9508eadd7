import { AppLottie, AppLottieKeyPath, AppLottieView, getLottie } from '@/ui/AppLottieView';
import { SPACING, useTheme, useThemeColors } from '@/ui/theme';

/** Stands on cards about an activity that is on its way to the server. */
export function CloudSyncIcon() {
  const theme = useTheme();
  const { codBlack } = useThemeColors();
  return (
    <AppLottieView
      source={getLottie(theme, AppLottie.CLOUD_SYNC)}
      layerColors={{ [AppLottieKeyPath.cloud]: codBlack, [AppLottieKeyPath.arrows]: codBlack }}
      style={{ width: SPACING.s32, height: SPACING.s32 }}
    />
  );
}
