import { navigateTo } from '@/services/navigation';
import { ROUTE_ACTIVITIES_STACK, ROUTE_ACTIVITIES_UNSYNCED } from '@/services/routes';
import { spoken } from '@/text/spoken';
import { AppLottie, AppLottieKeyPath, AppLottieView, getLottie } from '@/ui/AppLottieView';
import { AppTouchable } from '@/ui/AppTouchable';
import type { StatusProps } from '@/ui/headerFeed';
import { HIT_SLOP, SPACING, useTheme, useThemeColors } from '@/ui/theme';

export function UnsyncedActivitiesStatus({ navigation }: Pick<StatusProps, 'navigation'>) {
  const theme = useTheme();
  const { burntSienna } = useThemeColors();
  return (
    <AppTouchable
      aria-label={spoken.unsyncedWorkouts}
      hitSlop={HIT_SLOP.s8}
      style={{ borderRadius: SPACING.s8 }}
      onPress={() =>
        navigation && navigateTo(navigation, ROUTE_ACTIVITIES_STACK, { screen: ROUTE_ACTIVITIES_UNSYNCED })
      }
    >
      <AppLottieView
        source={getLottie(theme, AppLottie.CLOUD_SYNC)}
        layerColors={{ [AppLottieKeyPath.cloud]: burntSienna, [AppLottieKeyPath.arrows]: burntSienna }}
        style={{ width: SPACING.s28, height: SPACING.s28 }}
      />
    </AppTouchable>
  );
}
