import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useUpgradeOrderMutation } from '@/api';
import { TrackingEventType } from '@/services/analytics';
import { logger } from '@/services/logger';
import { useIsConnected } from '@/services/useIsConnected';
import { strings } from '@/text';
import { AlertText } from '@/ui/AlertText';
import { AppButton } from '@/ui/AppButton';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { Bullets } from '@/ui/Bullets';
import { getLocalImage } from '@/ui/localImages';
import { type SheetRef, TallSheet } from '@/ui/TallSheet';
import { COLORS_V2, SPACING } from '@/ui/theme';

interface PlanUpgradeBottomSheetProps {
  bottomSheetModalRef: SheetRef;
  /** The server has begun to rebuild the plan. */
  onPressUpdate: () => void;
  orderId?: string;
}

/** Offers to rebuild the plan with the newest workouts. Closing the sheet leaves the offer standing. */
export function PlanUpgradeBottomSheet({ bottomSheetModalRef, onPressUpdate, orderId }: PlanUpgradeBottomSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const isConnected = useIsConnected();
  const [upgradeOrder, { loading, error }] = useUpgradeOrderMutation();
  const { title, subTitle, changes, note, updateBtn, dismissBtn } = strings.planUpgradeBottomSheet;
  const close = () => bottomSheetModalRef.current?.close();

  /** Whether the server has answered; the sheet tells of a failure. */
  const send = async (input: { orderId: string; skip?: boolean }) => {
    try {
      return !!(await upgradeOrder({ variables: { input } })).data;
    } catch (failure) {
      logger.info('The plan was not upgraded', failure);
      return false;
    }
  };

  const update = async () => {
    if (!orderId || !(await send({ orderId }))) return;
    close();
    onPressUpdate();
  };
  const dismiss = async () => {
    if (!orderId || (await send({ orderId, skip: true }))) close();
  };

  return (
    <TallSheet sheet={bottomSheetModalRef} name={title}>
      <BottomSheetScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + SPACING.s16 }]}>
        <AppText type="titleLg" role="heading" textAlign="center">
          {title}
        </AppText>
        <View style={styles.coaches}>
          {(['RAVIK_PROFILE', 'MIRTO_PROFILE', 'ZUVO_PROFILE'] as const).map((coach, i) => (
            <AppImage key={coach} source={getLocalImage(coach)} style={[styles.coach, i > 0 && styles.overlapping]} />
          ))}
        </View>
        <AppText type="bodyXs">{subTitle}</AppText>
        <Bullets type="bodyXs" lineHeight={SPACING.s16} texts={changes} />
        <View style={styles.bottom}>
          {error && (
            <AlertText type="labelXxs" color={COLORS_V2.secondary.red} textAlign="center">
              {isConnected ? strings.common.error : strings.common.networkError}
            </AlertText>
          )}
          <AppText type="bodyXs" textAlign="center">
            {note}
          </AppText>
          <AppButton
            loading={loading}
            onPress={update}
            trackingEvent={{ name: 'Plan Upgrade Sheet Update Pressed', type: TrackingEventType.EVENT }}
          >
            {updateBtn}
          </AppButton>
          <AppButton
            type="text"
            disabled={loading}
            onPress={dismiss}
            trackingEvent={{ name: 'Plan Upgrade Sheet Dismiss Pressed', type: TrackingEventType.EVENT }}
          >
            {dismissBtn}
          </AppButton>
        </View>
      </BottomSheetScrollView>
    </TallSheet>
  );
}

const PORTRAIT_SIDE = 75;

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: SPACING.s16, paddingHorizontal: SPACING.s16 },
  coaches: { flexDirection: 'row', justifyContent: 'center' },
  coach: { width: PORTRAIT_SIDE, height: PORTRAIT_SIDE, borderRadius: PORTRAIT_SIDE / 2 },
  overlapping: { marginLeft: -SPACING.s20 },
  bottom: { flexGrow: 1, justifyContent: 'flex-end', gap: SPACING.s12 },
});
