/*
 * Sums up a finished plan and offers ways to go on. `describePlan` supplies the figures for the
 * summary card, while the plans loaded from the server feed the suggestions below it. Both the
 * recovery card and the general suggestions start a plan through the same `actions`. The ability
 * reached in the old plan, or else the runner's own, carries over into what is started next.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGetPlansQuery } from '@/api';
import type { PlanOrder } from '@/running/plan/data/usePlan';
import { CongratulationInfoBody } from '@/running/plan/next/CongratulationInfoBody';
import { cardOf, type NextPlanActions, POST_RACE_RECOVERY_PLAN_ID } from '@/running/plan/next/nextPlans';
import { PlanStartNewCard } from '@/running/plan/next/PlanStartNewCard';
import { startNextPlan } from '@/running/plan/next/startNextPlan';
import { navigateTo } from '@/services/navigation';
import { ROUTE_ALL_PLANS, ROUTE_SECURE_ONBOARDING_STACK_ROOT, ROUTE_WHATS_YOUR_GOAL } from '@/services/routes';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

import { describePlan } from '../plan/overview/describePlan';
import { PlanOptionsCard } from '../plan/summary/PlanOptionsCard';
import { PlanSummaryCard } from '../plan/summary/PlanSummaryCard';
import { weekLinks, type WeekNavigation } from './weekLinks';

interface CongratulationsWeekDetailScreenProps {
  navigation: WeekNavigation;
  order: PlanOrder;
  /** The runner's. */
  name: string;
}

/** After longer races the runner is offered a plan to recover with. */
const LONGEST_SHORT_RACE_KM = 10;

/** The page after a completed plan's last week: what was done, and what could come next. */
export const CongratulationsWeekDetailScreen = memo(function CongratulationsWeekDetailScreen({
  navigation,
  order,
  name,
}: CongratulationsWeekDetailScreenProps) {
  // Undefined until the query has data; the recovery card is left out until then, and the
  // suggestions receive undefined.
  const plans = useGetPlansQuery().data?.plansV2;
  const { name: planName, raceDate, weeks, weeksDone, isCompleted } = describePlan(order);
  const reachedAbility = order.plan?.finishingAbilityV2;
  // `||` also passes over an empty value, not just a missing one.
  const ability = reachedAbility || order.runningAbility;
  // This page stands one past the last week: after a plan of 12 weeks its links are made for week
  // 13.
  const { onPressLearnMore, onPressPlanOverview, onPressConnectedApps, onPressPlanEdit } = weekLinks(
    navigation,
    weeks.length + 1,
  );
  // Strictly more than the limit: a 10 km race needs no recovery plan, one of 21 km does. An
  // unknown distance counts as 0.
  const needsRecovery = isCompleted && (order.planV2?.raceDistance ?? 0) > LONGEST_SHORT_RACE_KM;
  // Either false or undefined when there is nothing to offer, and both keep the card from
  // rendering.
  const recoveryPlan = needsRecovery && plans?.find(({ id }) => id === POST_RACE_RECOVERY_PLAN_ID);

  const actions: NextPlanActions = {
    onPressLearnMore,
    // The reached ability is passed on even when missing, with the fallback beside it, so
    // `startNextPlan` can tell the two apart.
    onPressStartPlan: ({ id }) =>
      startNextPlan({
        planId: id,
        ability: reachedAbility,
        defaultAbility: ability,
        navigation,
        isWeekDetailScreen: true,
      }),
  };
  const startNewPlan = () =>
    navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, { screen: ROUTE_WHATS_YOUR_GOAL });
  const viewAll = () => {
    // The list of all plans takes an ability as its parameter, so without one the press does
    // nothing.
    if (!ability) return;
    navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, { screen: ROUTE_ALL_PLANS, params: { ability } });
  };

  return (
    <View style={styles.page}>
      <PlanSummaryCard
        planName={planName}
        raceDate={raceDate}
        planLengthWeeks={weeks.length}
        weeksDone={weeksDone}
        planIconText={order.planV2?.iconText}
        planColor={order.planV2?.color}
      >
        <PlanOptionsCard
          type="inline"
          onPressPlanOverview={onPressPlanOverview}
          onPressConnectedApps={onPressConnectedApps}
          onPressPlanEdit={onPressPlanEdit}
          onPressStartNewPlan={startNewPlan}
        />
      </PlanSummaryCard>
      <View style={styles.next}>
        <ScrollSeparator />
        {recoveryPlan && <PlanStartNewCard {...cardOf(recoveryPlan, actions)} />}
        <CongratulationInfoBody
          {...actions}
          name={name}
          plans={plans}
          predictedPlanTimes={order.plan?.predictedPlanTimes}
          onPressViewAll={viewAll}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { padding: SPACING.s8 },
  next: { gap: SPACING.s16, padding: SPACING.s8 },
});
