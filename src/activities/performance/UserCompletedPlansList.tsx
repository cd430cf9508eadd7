/*
 * Picks the plans out of the completed orders, drops repeats and shows the rest three to a row, or
 * a line of text when there are none.
 */
import { StyleSheet, View } from 'react-native';

import type { GetAchievementsAndMetricsQuery } from '@/api';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';

type Orders = GetAchievementsAndMetricsQuery['getAllOrders'];
type Plan = NonNullable<NonNullable<NonNullable<Orders>[number]>['plan']>;

/**
 * The same plan for another race distance counts as a different one. This also serves as the React
 * key, so a list with repeats must go through getCompletedPlans first.
 */
const identityOf = ({ id, raceDistance }: Plan) => `${id}-${raceDistance}`;

/** A plan that was followed twice is listed once. */
export function getCompletedPlans(orders: Orders | undefined): Plan[] {
  const plans = (orders ?? []).flatMap((order) => (order?.completed && order.plan ? [order.plan] : []));
  // A plan stays only where its identity occurs first: of A, B, A the last finds its match at
  // place 0, not 2, and is dropped.
  return plans.filter((plan, place) => plans.findIndex((other) => identityOf(other) === identityOf(plan)) === place);
}

export function UserCompletedPlansList({ completedPlans }: { completedPlans: readonly Plan[] }) {
  const { shuttleGrey } = useThemeColors();
  if (!completedPlans.length) {
    return (
      <AppText color={shuttleGrey.text} textAlign="center" style={styles.empty}>
        {strings.achievementsHomeScreen.noCompletedPlans}
      </AppText>
    );
  }
  return (
    <View style={styles.grid}>
      {completedPlans.map((plan) => (
        <View key={identityOf(plan)} style={styles.cell}>
          <PlanIcon size="smallMedium" color={plan.color} iconText={plan.iconText} imageId={plan.imageId} />
          <AppText type="labelSm" textAlign="center">
            {plan.shortPlanName}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { marginHorizontal: SPACING.s16, marginVertical: SPACING.s24 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '33.33%', alignItems: 'center', gap: SPACING.s8, padding: SPACING.s8 },
});
