import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useGetRecordActivityPermissionInfoQuery, Watch } from '@/api';
import { HKAuthorizationRequestStatus, useAppleHealthPermissions } from '@/running/connections/appleHealthPermissions';
import { ChecklistCard } from '@/running/connections/ChecklistCard';
import { ToggleCard } from '@/running/connections/ToggleCard';
import { useToggleWatch } from '@/running/connections/useToggleWatch';
import { usePermission } from '@/running/recording/usePermission';
import { openWatchApp } from '@/services/links';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_CONNECTED_APPS_SETUP,
  type ROUTE_CONNECTED_APPS_SETUP_APPLE_PERMISSIONS,
  type RouteParams,
} from '@/services/routes';
import { logConnectWatchEvent } from '@/services/tracking';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { PageTitle } from '@/ui/PageTitle';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { AppleHealthAlert, LocationAlert } from './PermissionAlerts';
import { StravaCard } from './StravaCard';
import { useWatchLink } from './useWatchLink';

const texts = strings.syncAppleWatchPermissions;

/** All that our app on the watch needs; then the watch is switched on. */
export function SyncApplePermissionScreen({
  navigation,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_CONNECTED_APPS_SETUP_APPLE_PERMISSIONS>) {
  const colors = useThemeColors();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const [blocked, setBlocked] = useState<'health' | 'location'>();
  const location = usePermission('Location', () => setBlocked('location'));
  const [healthStatus, requestHealth] = useAppleHealthPermissions();
  const { isPaired, isAppInstalled } = useWatchLink();
  const runner = useGetRecordActivityPermissionInfoQuery().data?.userProfile;
  const { toggle, loading } = useToggleWatch(runner?.id);

  const hasHealth = healthStatus === HKAuthorizationRequestStatus.unnecessary;
  const canPair = location.isGranted && hasHealth && isPaired && isAppInstalled;
  const closeAlert = () => setBlocked(undefined);

  const askForHealth = () =>
    requestHealth().catch((error: unknown) => {
      logger.info('[ERROR] Cannot grant permissions!', error);
      setBlocked('health');
    });

  async function pair() {
    try {
      await toggle({ watch: Watch.Apple, enable: true });
    } catch (error) {
      logger.error('Unable to connect the Apple Watch', error);
      Toast.show({ type: 'error', text1: strings.common.error });
      return;
    }
    void logConnectWatchEvent(Watch.Apple);
    // Whoever has gone back meanwhile sees the watch switched on in the list.
    if (!navigation.isFocused()) return;
    navigateTo(navigation, ROUTE_CONNECTED_APPS_SETUP, { watch: Watch.Apple, appleSyncSuccess: true });
  }

  return (
    <AppScreen>
      <ScrollView
        contentContainerStyle={{
          gap: SPACING.s12,
          paddingHorizontal: SPACING.s16,
          paddingBottom: footerButtonsHeight + SPACING.s16,
        }}
      >
        <PageTitle>{texts.title}</PageTitle>
        <AppText type="bodyMd" color={colors.shuttleGrey.text}>
          {texts.subtitle}
        </AppText>
        <ToggleCard
          title={texts.location}
          subtitle={texts.locationSubtitle}
          isChecked={location.isGranted}
          loading={location.isRequesting}
          onToggleSwitch={location.request}
        />
        <ToggleCard
          title={texts.appleHealth}
          subtitle={texts.appleSubtitle}
          isChecked={hasHealth}
          onToggleSwitch={askForHealth}
        />
        <WatchCard isPaired={isPaired} isAppInstalled={isAppInstalled} />
        <StravaCard runner={runner} />
      </ScrollView>
      <FooterButtons
        onLayout={onLayoutFooterButtons}
        row1={
          <AppButton
            disabled={!canPair}
            loading={loading}
            onPress={pair}
            trackingEvent={{ name: 'Pair Apple Watch Pressed' }}
          >
            {texts.pairWatch}
          </AppButton>
        }
      />
      <AppleHealthAlert isOpen={blocked === 'health'} onClose={closeAlert} />
      <LocationAlert isOpen={blocked === 'location'} onClose={closeAlert} />
    </AppScreen>
  );
}

/** Says what to do with the watch next. */
function WatchCard({ isPaired, isAppInstalled }: { isPaired: boolean; isAppInstalled: boolean }) {
  const colors = useThemeColors();
  const isComplete = isPaired && isAppInstalled;
  const badgeColor = isComplete ? colors.burntSienna : isAppInstalled ? colors.red : colors.yellow;
  return (
    <ChecklistCard title={texts.appleWatch} subtitle={texts.appleWatchSubtitle}>
      {isPaired || isAppInstalled ? (
        <View style={[styles.badge, { backgroundColor: badgeColor }]}>
          <AppText type="labelBoldSm" color={COLORS_V2.primary.white} textAlign="center">
            {isComplete ? texts.appleWatchInstalled : texts.appleWatchOpenWatch}
          </AppText>
        </View>
      ) : (
        <AppButton size="small" onPress={() => void openWatchApp()}>
          {texts.appleWatchOpenApp}
        </AppButton>
      )}
    </ChecklistCard>
  );
}

const styles = StyleSheet.create({
  badge: { paddingVertical: SPACING.s4, paddingHorizontal: SPACING.s8, borderRadius: SPACING.s8 },
});
