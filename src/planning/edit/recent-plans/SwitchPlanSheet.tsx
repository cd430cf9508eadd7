import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type AppClient, SwitchOrderDocument, useAppClient } from '@/api';
import { clock } from '@/platform/clock';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { ANIMATION_DURATION } from '@/ui/motion';
import { type SheetRef, TallSheet } from '@/ui/TallSheet';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast, type ToastRequest } from '@/ui/Toast';

import { planEditRecentPlansScreenTestIDs as testIDs } from '../../cards/PlanTouchable';
import { PlanIconWithText } from './PlanIconWithText';
import type { RecentPlan } from './recentPlans';

/** As things stood when the runner chose: the lists change while the sheet is still open. */
export interface PlanSwitch {
  oldOrderId?: string;
  from?: RecentPlan;
  to: RecentPlan;
}

const TOAST_MS = 3000;
const texts = strings.planEditRecentPlansScreen;

/** Ends when all that shows the plan has been loaded anew, or has failed to. Answers whether the server has switched. */
async function switchPlan(client: AppClient, oldOrderId: string | undefined, newOrderId: string): Promise<boolean> {
  const refresh = () => client.refetch(['AllOrders', 'GetAppleWatchWorkouts', 'GetWeekDetail']).catch(() => {});
  try {
    if (!oldOrderId) throw new Error('There is no active plan');
    await client.mutate({ mutation: SwitchOrderDocument, variables: { input: { oldOrderId, newOrderId } } });
  } catch (error) {
    logger.info('Something went wrong trying to switch plans', error);
    // Perhaps only the answer was lost.
    void refresh();
    return false;
  }
  await refresh();
  return true;
}

interface SwitchPlanSheetProps {
  sheetRef: SheetRef;
  planSwitch?: PlanSwitch;
  isSwitching: boolean;
  setIsSwitching: (isSwitching: boolean) => void;
}

/** Asks before another plan becomes the active one. */
export function SwitchPlanSheet({ sheetRef, planSwitch, isSwitching, setIsSwitching }: SwitchPlanSheetProps) {
  const client = useAppClient();
  const { codBlack } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const { oldOrderId, from, to } = planSwitch ?? {};
  const properties = { oldPlan: from?.plan.id, newPlan: to?.plan.id };
  const dismiss = () => sheetRef.current?.dismiss();

  const confirm = async () => {
    if (!to) return;
    setIsSwitching(true);
    const toast: ToastRequest = (await switchPlan(client, oldOrderId, to.order.id))
      ? { type: 'success', text1: texts.switchToastSuccess }
      : { type: 'error', text1: texts.confirmError };
    setIsSwitching(false);
    dismiss();
    // When the sheet has gone.
    clock.setTimeout(() => Toast.show({ ...toast, visibilityTime: TOAST_MS }), ANIMATION_DURATION.dur300);
  };

  return (
    <TallSheet sheet={sheetRef} name={texts.switchTitle}>
      <BottomSheetScrollView
        testID={testIDs.confirmSwitchBottomSheet}
        contentContainerStyle={[styles.content, { paddingBottom: bottom || SPACING.s16 }]}
      >
        <AppText type="titleLg" role="heading" textAlign="center">
          {texts.switchTitle}
        </AppText>
        <AppText type="bodySm" textAlign="center" maxFontSizeMultiplier={1.4}>
          {texts.switchSubTitle}
        </AppText>
        <View style={styles.middle}>
          <View style={styles.plans}>
            <View style={styles.plan}>
              {!!from?.plan.shortPlanName && <PlanIconWithText {...from.plan} isBlurred />}
            </View>
            <View style={styles.arrow}>
              <Icon name="arrowRight" size={SPACING.s48} color={codBlack} />
            </View>
            <View style={styles.plan}>{to && <PlanIconWithText {...to.plan} />}</View>
          </View>
        </View>
        <AppButton
          testID={testIDs.confirmSwitchButton}
          loading={isSwitching}
          onPress={confirm}
          trackingEvent={{ name: 'Plan Switch Confirm Pressed', properties }}
        >
          {texts.confirmSwitch}
        </AppButton>
        <AppButton
          type="secondary"
          disabled={isSwitching}
          onPress={dismiss}
          trackingEvent={{ name: 'Plan Switch Cancel Pressed', properties }}
        >
          {texts.cancel}
        </AppButton>
      </BottomSheetScrollView>
    </TallSheet>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: SPACING.s12, padding: SPACING.s16 },
  middle: { flexGrow: 1, justifyContent: 'center', paddingTop: SPACING.s16, paddingBottom: 56 },
  plans: { flexDirection: 'row', gap: SPACING.s8 },
  plan: { flex: 1 },
  arrow: { marginTop: SPACING.s24 },
});
