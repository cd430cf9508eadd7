import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

import { useAppClient } from '@/api';
import { AdaptivitySource } from '@/api/enums';
import { OrderStatusScreen } from '@/running/order';
import { EstimatedTimeUpdateCard } from '@/running/plan/raceTimes/EstimatedTimeUpdateCard';
import { useRaceTimeUpdate, useTimeComparison } from '@/running/plan/raceTimes/useRaceTimeUpdate';
import { useAnalytics } from '@/services/analytics';
import type { ROUTE_INSTANT_WORKOUTS_PLAN_BENCHMARK_UPDATE_SCREEN, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { colorForEstimatedRaceTimeTypeV2, SPACING, useThemeColors } from '@/ui/theme';

import { useFlow } from '../flow';
import { GradientPage } from '../GradientPage';

/** Rebuilds the plan on the benchmark, after showing what that would change. */
export function PlanUpdateModal({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_INSTANT_WORKOUTS_PLAN_BENCHMARK_UPDATE_SCREEN>) {
  const { planBenchmark, previousTimeSecs, raceTerrain, orderId, launchScreen } = params;
  const { distance, secs } = planBenchmark;
  const client = useAppClient();
  const { track } = useAnalytics();
  const { returnToGoal } = useFlow();
  const { newGrey } = useThemeColors();

  const proposal = { offer: { key: distance, secs }, orderId, previousTimeSecs, updateType: AdaptivitySource.Manual };
  const comparison = useTimeComparison(proposal, raceTerrain);
  const { update, isUpdating, orderWait } = useRaceTimeUpdate(
    proposal,
    () => {
      void client.refetch(['GetInstantWorkoutBenchmark']);
      returnToGoal({ estimatedRaceTime: secs, estimatedRaceTimeType: distance, launchScreen });
    },
    () => track('Update Estimated Race Time', { from: 'Instant Workouts flow' }),
  );

  const texts = strings.instantWorkouts.benchmarkScreen.planUpdateModal;
  const { buttons, updateWarning } = strings.paceAdaptability;

  return (
    <GradientPage
      color={colorForEstimatedRaceTimeTypeV2(distance)}
      title={texts.title}
      compactHeader={{ title: texts.compactTitle, hideBack: true, hideClose: true }}
      footer={{
        row1: (
          <AppButton loading={isUpdating} onPress={update}>
            {buttons.update}
          </AppButton>
        ),
        row2: (
          <AppButton type="text" disabled={isUpdating} onPress={() => navigation.goBack()}>
            {buttons.notNow}
          </AppButton>
        ),
      }}
    >
      <OrderStatusScreen {...orderWait}>
        <View style={styles.content}>
          <AppText type="bodyMd" textAlign="center" style={styles.text}>
            {texts.description}
          </AppText>
          <EstimatedTimeUpdateCard {...comparison} currentType={distance} positiveChange={previousTimeSecs > secs} />
          <AppText type="bodyXs" color={newGrey} textAlign="center" style={styles.text}>
            {updateWarning}
          </AppText>
        </View>
      </OrderStatusScreen>
    </GradientPage>
  );
}

// The card brings eight more points for its shadow.
const styles = StyleSheet.create({
  content: { gap: SPACING.s16, marginHorizontal: SPACING.s8 },
  text: { marginHorizontal: SPACING.s8 },
});
