import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isIOS } from '@/platform/device';
import { useFontScale } from '@/platform/textSize';
import { navigateTo, navigateToTarget } from '@/services/navigation';
import {
  ROUTE_ACCOUNT_OVERVIEW,
  ROUTE_ACCOUNT_STACK,
  ROUTE_NOTIFICATION_FEED,
  ROUTE_NOTIFICATIONS_STACK,
  type RouteTarget,
} from '@/services/routes';
import { spoken } from '@/text/spoken';
import { AppBackButton } from '@/ui/AppBackButton';
import { goBackOrHome, type ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { AppHeaderButton, type AppHeaderButtonType } from '@/ui/AppHeaderButton';
import { AppHeaderProfileIcon } from '@/ui/AppHeaderProfileIcon';
import { AppHeaderStatus } from '@/ui/AppHeaderStatus';
import { AppText } from '@/ui/AppText';
import { useHeaderFeed } from '@/ui/headerFeed';
import { HeaderProgressBar } from '@/ui/HeaderProgressBar';
import { NotificationIcon } from '@/ui/NotificationIcon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { makeStyles, SPACING, type Themes, useThemeColors } from '@/ui/theme';

interface AppHeaderProps {
  /** That of the header's own screen when missing. */
  navigation?: ScreenNavigation;
  /** Where the back action leads instead of back. */
  customBackNavigation?: RouteTarget;
  /** Shows this button on the left; it always goes back. */
  headerLeft?: AppHeaderButtonType;
  headerLeftTitle?: string;
  customHeaderLeft?: ReactNode;
  showNotificationIcon?: boolean;
  headerTitle?: string;
  inlineHeaderIcon?: ReactNode;
  customHeaderTitle?: ReactNode;
  /** From 0 to 1. */
  progress?: number;
  /** Closes the screen, goes to the first screen of the stack, or closes the whole stack. */
  headerRight?: 'close' | 'closePopToTop' | 'closeStack';
  customHeaderRight?: ReactNode;
  showStatus?: boolean;
  showProfileIcon?: boolean;
  headerShadow?: boolean;
  noInset?: boolean;
  screenPresentationType?: string;
  customBackgroundColor?: string;
  themeOverride?: Themes;
  style?: StyleProp<ViewStyle>;
  scrollSeparator?: boolean;
}

/** The bar at the top of the signed-in screens. */
export function AppHeader({
  navigation: given,
  customBackNavigation,
  headerLeft,
  headerLeftTitle,
  customHeaderLeft,
  showNotificationIcon,
  headerTitle,
  inlineHeaderIcon,
  customHeaderTitle,
  progress,
  headerRight,
  customHeaderRight,
  showStatus,
  showProfileIcon,
  headerShadow,
  noInset,
  screenPresentationType,
  customBackgroundColor,
  themeOverride,
  style,
  scrollSeparator,
}: AppHeaderProps) {
  const styles = useStyles(themeOverride);
  const { codBlack } = useThemeColors(themeOverride);
  const { top } = useSafeAreaInsets();
  const isEnlarged = useFontScale() > 1;
  const own: ScreenNavigation = useNavigation();
  const navigation = given ?? own;

  // A card-style modal starts below the status bar.
  const isCard = isIOS() && screenPresentationType === 'modal';
  const paddingTop = isCard ? SPACING.s16 : (noInset ? 0 : top) + SPACING.s2;

  const goBack = () => {
    if (customBackNavigation) navigateToTarget(navigation, customBackNavigation);
    else goBackOrHome(navigation);
  };

  return (
    <>
      <View
        style={[
          styles.row,
          { paddingTop },
          !!customBackgroundColor && { backgroundColor: customBackgroundColor },
          headerShadow && styles.ruled,
          style,
        ]}
      >
        <View style={[styles.left, !!headerLeftTitle && styles.titled]}>
          {headerLeft && <AppHeaderButton type={headerLeft} color={codBlack} onPress={goBack} />}
          {headerLeft && headerLeftTitle && (
            <AppText
              type="titleSm"
              color={codBlack}
              numberOfLines={1}
              maxFontSizeMultiplier={MAX_SCALE}
              style={styles.title}
            >
              {headerLeftTitle}
            </AppText>
          )}
          {showNotificationIcon && <NotificationButton navigation={navigation} />}
          {customHeaderLeft}
        </View>
        {(!!headerTitle || !!progress) && (
          <View style={styles.centre}>
            {headerTitle && inlineHeaderIcon}
            {headerTitle && (
              <AppText
                type="titleSm"
                color={codBlack}
                role="heading"
                textAlign="center"
                numberOfLines={1}
                maxFontSizeMultiplier={MAX_SCALE}
                adjustsFontSizeToFit={isEnlarged}
                minimumFontScale={1 / MAX_SCALE}
                style={styles.title}
              >
                {headerTitle}
              </AppText>
            )}
            {!!progress && <HeaderProgressBar progress={progress} />}
          </View>
        )}
        {customHeaderTitle}
        <View style={styles.right}>
          {showStatus && <AppHeaderStatus navigation={navigation} />}
          {customHeaderRight}
          {showProfileIcon && <ProfileButton navigation={navigation} />}
          {headerRight === 'close' && <AppHeaderButton type="close" color={codBlack} onPress={goBack} />}
          {(headerRight === 'closePopToTop' || headerRight === 'closeStack') && (
            <AppBackButton
              type="close"
              color={codBlack}
              navigation={navigation}
              popToTop={headerRight === 'closePopToTop'}
              closeStack={headerRight === 'closeStack'}
            />
          )}
        </View>
      </View>
      {scrollSeparator && <ScrollSeparator />}
    </>
  );
}

function NotificationButton({ navigation }: { navigation: ScreenNavigation }) {
  const count = useHeaderFeed((feed) => feed.unseenNotifications);
  return (
    <AppHeaderButton
      type="custom"
      customIcon={<NotificationIcon />}
      aria-label={spoken.notifications(count)}
      allowOverflow
      onPress={() => navigateTo(navigation, ROUTE_NOTIFICATIONS_STACK, { screen: ROUTE_NOTIFICATION_FEED })}
    />
  );
}

function ProfileButton({ navigation }: { navigation: ScreenNavigation }) {
  const picture = useHeaderFeed((feed) => feed.picture);
  return (
    <AppHeaderProfileIcon
      profileUri={picture}
      onPressProfile={() => navigateTo(navigation, ROUTE_ACCOUNT_STACK, { screen: ROUTE_ACCOUNT_OVERVIEW })}
    />
  );
}

/** Larger text wouldn't fit between the buttons. */
const MAX_SCALE = 1.3;

const useStyles = makeStyles((colors) => {
  const area = { flex: 1, flexDirection: 'row', alignItems: 'center' } as const;
  return {
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingBottom: SPACING.s8,
      backgroundColor: colors.background,
    },
    ruled: { borderBottomWidth: 1, borderBottomColor: colors.porcelain.border },
    left: { ...area, paddingLeft: SPACING.s8 },
    titled: { flex: 3 },
    centre: { ...area, flex: 3, justifyContent: 'center', gap: SPACING.s4 },
    right: { ...area, justifyContent: 'flex-end', paddingRight: SPACING.s12, gap: SPACING.s8 },
    title: { flexShrink: 1 },
  };
});
