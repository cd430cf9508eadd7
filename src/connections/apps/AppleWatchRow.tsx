import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  type GetConnecetdAppsInfoQuery,
  HasV1OrdersDocument,
  MigrateOrdersToV2Document,
  useAppClient,
  Watch,
} from '@/api';
import { supportChat } from '@/platform/supportChat';
import { useToggleWatch } from '@/running/connections/useToggleWatch';
import type { OrderWait } from '@/running/order';
import { useAuthSelector } from '@/services/authContext';
import { AuthState } from '@/services/authRef';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { APPLE_WATCH_INTERCOM_ARTICLE_ID } from '@/text/constants/articles';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import { useWatchLink } from '../watch/useWatchLink';
import { hasNewSteps } from './connectedApps';
import { PlanUpdateSheet } from './PlanUpdateSheet';

const texts = strings.connectedApps;

interface AppleWatchRowProps extends Pick<OrderWait, 'placeOrder'> {
  info: GetConnecetdAppsInfoQuery | undefined;
  onConnect: () => void;
  onPressStatus: () => void;
}

/** Sends the plan to our app on an Apple Watch. That needs a plan, in the newer format of steps. */
export function AppleWatchRow({ info, placeOrder, onConnect, onPressStatus }: AppleWatchRowProps) {
  const { codBlack, red } = useThemeColors();
  const client = useAppClient();
  const authenticateUser = useAuthSelector((auth) => auth.authenticateUser);
  const sheet = useRef<BottomSheetModal>(null);
  const [isAlertOpen, setIsAlertOpen] = useState(false);
  const { isPaired, isAppInstalled } = useWatchLink();
  const { toggle } = useToggleWatch(info?.userProfile?.id);
  const isOn = !!info?.userProfile?.appleWatch;

  const disconnect = () =>
    toggle({ watch: Watch.Apple, enable: false }, { appleWatch: false }, ['GetAppleWatchWorkouts']).catch(
      (error: unknown) => {
        logger.error('Unable to disconnect the Apple Watch', error);
        Toast.show({ type: 'error', text1: strings.common.error });
      },
    );

  /** Plans that aren't the current one may still be in the older format. */
  async function migrateOtherPlans() {
    const { data } = await client.query({ query: HasV1OrdersDocument, fetchPolicy: 'network-only' });
    if (data?.hasV1Orders) await client.mutate({ mutation: MigrateOrdersToV2Document });
  }

  function press() {
    if (!info?.getActiveOrderV2) return setIsAlertOpen(true);
    if (!hasNewSteps(info.getActiveOrderV2.plan)) return sheet.current?.present();
    if (isOn) return void disconnect();
    onConnect();
    migrateOtherPlans().catch((error: unknown) => logger.info('Older plans were not migrated', error));
  }

  return (
    <>
      <ToggleSwitchCard
        title={texts.appleWatch}
        icon={<Icon name="watch" color={codBlack} />}
        isChecked={isOn}
        isDisabled={!info}
        onToggle={press}
        onPressInfo={() => void supportChat.openArticle(APPLE_WATCH_INTERCOM_ARTICLE_ID)}
      />
      {isOn && !(isPaired && isAppInstalled) && (
        <View style={styles.status}>
          <Icon name="error" size={SPACING.s20} color={red} />
          <AppText type="bodySm" style={styles.statusText}>
            {texts.connectionStatus}
          </AppText>
          <AppIconButton
            type="transparent"
            accessibilityLabel={texts.connectionStatus}
            icon={<Icon name="chevronRight" color={codBlack} />}
            onPress={onPressStatus}
            trackingEvent={{ name: 'Watch Connection Status Button Pressed' }}
          />
        </View>
      )}
      <AppAlertModalV2
        isOpen={isAlertOpen}
        onClose={() => setIsAlertOpen(false)}
        title={texts.alertNoPlanTitle}
        message={texts.alertNoPlanMessage}
        confirmBtn={{
          text: texts.alertCreatePlanBtn,
          next: () => void authenticateUser({ state: AuthState.ONBOARDING_RETURNED }),
          trackingEvent: { name: 'Create Plan For Apple Watch Pressed' },
        }}
        secondaryBtn={{ text: texts.alertNotNow }}
      />
      <PlanUpdateSheet sheet={sheet} placeOrder={placeOrder} />
    </>
  );
}

const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8, paddingLeft: SPACING.s16 },
  statusText: { flex: 1 },
});
