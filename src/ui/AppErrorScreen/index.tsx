import { useState } from 'react';
import { View } from 'react-native';

import { openContactUsLink } from '@/services/links';
import { useIsConnected } from '@/services/useIsConnected';
import { common } from '@/text/table/common';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { makeStyles, SPACING, type Themes, useThemeColors } from '@/ui/theme';
import { useAnnouncement } from '@/ui/useAnnouncement';

interface AppErrorScreenProps {
  /** Without it there is no refresh button. Until the promise that it may give is settled, the button shows so. */
  onPressRefresh?: () => unknown;
  refreshText?: string;
  title?: string;
  message?: string;
  themeOverride?: Themes;
  customBackgroundColor?: string;
}

/** Stands in for a screen that couldn't load, and tells a lost connection from trouble with the service. */
export function AppErrorScreen({
  onPressRefresh,
  refreshText,
  title,
  message,
  themeOverride,
  customBackgroundColor,
}: AppErrorScreenProps) {
  const isConnected = useIsConnected();
  const { codBlack } = useThemeColors(themeOverride);
  const styles = useStyles(themeOverride);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const heading = title ?? (isConnected ? common.apiError : common.errorScreenNetworkError);
  useAnnouncement(message ? `${heading} ${message}` : heading);

  async function refresh() {
    // A query's `refetch` would take the event for its variables.
    const attempt = onPressRefresh?.();
    if (!(attempt instanceof Promise)) return;
    setIsRefreshing(true);
    // What fails again leaves this screen as it is.
    await attempt.catch(() => {});
    setIsRefreshing(false);
  }

  return (
    <View style={[styles.screen, !!customBackgroundColor && { backgroundColor: customBackgroundColor }]}>
      <Icon name={isConnected ? 'error' : 'offline'} size={SPACING.s48} color={codBlack} />
      <View role="alert" accessibilityLiveRegion="polite">
        <AppText type="titleSm" color={codBlack} textAlign="center" style={styles.text}>
          {heading}
        </AppText>
        {message && (
          <AppText type="bodyMd" color={codBlack} textAlign="center" style={styles.text}>
            {message}
          </AppText>
        )}
      </View>
      {onPressRefresh && (
        <AppButton
          type="primary"
          themeOverride={themeOverride}
          loading={isRefreshing}
          onPress={refresh}
          trackingEvent={{ name: 'Error Refresh Pressed' }}
          containerStyle={styles.refresh}
        >
          {refreshText ?? (isConnected ? common.apiRefreshBtn : common.connectionRefreshBtn)}
        </AppButton>
      )}
      <AppButton
        type="secondary"
        themeOverride={themeOverride}
        onPress={openContactUsLink}
        trackingEvent={{ name: 'Error Contact Us Pressed' }}
        containerStyle={styles.contact}
      >
        {common.contactUsShortBtn}
      </AppButton>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: SPACING.s16,
    backgroundColor: colors.background,
  },
  text: { marginVertical: SPACING.s8 },
  refresh: { alignSelf: 'stretch', marginTop: SPACING.s56 },
  contact: { alignSelf: 'stretch', marginTop: SPACING.s16 },
}));
