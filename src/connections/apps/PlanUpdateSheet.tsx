import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useMigrateOrdersToV2Mutation } from '@/api';
import { clock } from '@/platform/clock';
import type { OrderWait } from '@/running/order';
import { useTimeout } from '@/services/hooks/useTimeout';
import { logger } from '@/services/logger';
import { useIsConnected } from '@/services/useIsConnected';
import { strings } from '@/text';
import { AlertText } from '@/ui/AlertText';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { type SheetRef, TallSheet } from '@/ui/TallSheet';
import { SPACING, useThemeColors } from '@/ui/theme';

const CLOSING_DELAY_MS = 100;
const SNAP_POINTS = ['50%'];

interface PlanUpdateSheetProps {
  sheet: SheetRef;
  placeOrder: OrderWait['placeOrder'];
}

/** Offers to bring the plan into the format that the Apple Watch needs. */
export function PlanUpdateSheet({ sheet, placeOrder }: PlanUpdateSheetProps) {
  const { red, whiteBackground } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const isConnected = useIsConnected();
  const timerRef = useTimeout();
  const [hasFailed, setHasFailed] = useState(false);
  const [migrate, { loading }] = useMigrateOrdersToV2Mutation();
  const { title, subtitle, updateBtn } = strings.connectedAppsSetup.stepsV2UpdateBottomSheet;

  async function update() {
    setHasFailed(false);
    try {
      await placeOrder(async () => (await migrate()).data?.migrateOrdersToV2);
      timerRef.current = clock.setTimeout(() => sheet.current?.dismiss(), CLOSING_DELAY_MS);
    } catch (failure) {
      setHasFailed(true);
      logger.info('The plan was not updated for the watch', failure);
    }
  }

  return (
    <TallSheet
      sheet={sheet}
      name={title}
      snapPoints={SNAP_POINTS}
      footer={
        <View style={[styles.footer, { paddingBottom: bottom + SPACING.s16, backgroundColor: whiteBackground }]}>
          {/* Under the text it would lie behind the button on a small phone. */}
          {hasFailed && (
            <AlertText type="bodySm" color={red}>
              {isConnected ? strings.common.error : strings.common.networkError}
            </AlertText>
          )}
          <AppButton loading={loading} onPress={update} trackingEvent={{ name: 'Update Plan To StepsV2 Pressed' }}>
            {updateBtn}
          </AppButton>
        </View>
      }
    >
      <BottomSheetScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + FOOTER_ROOM }]}>
        <AppText type="titleMd" role="heading">
          {title}
        </AppText>
        <AppText type="bodySm">{subtitle}</AppText>
      </BottomSheetScrollView>
    </TallSheet>
  );
}

const FOOTER_ROOM = 120;

const styles = StyleSheet.create({
  content: { gap: SPACING.s12, padding: SPACING.s16 },
  footer: { gap: SPACING.s8, paddingTop: SPACING.s8, paddingHorizontal: SPACING.s16 },
});
