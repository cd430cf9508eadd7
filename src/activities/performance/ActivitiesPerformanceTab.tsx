/*
 * Lays out the performance page from two sources: the summaries handed in by the parent feed the
 * chart and the name beside the score, while a query of its own brings records, plans, trophies,
 * totals and the active plan. The chosen time window is kept here and picks the periods that the
 * chart draws. Each card has its own condition for being shown, so the page fills up as answers
 * arrive. Presses on a record or on the trophies lead into the achievements stack.
 */
import { type ComponentRef, type Ref, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { type GetPerformanceSummariesQuery, type UnitOfMeasurementV2, useGetAchievementsAndMetricsQuery } from '@/api';
import { sortPBs } from '@/running/personalBests/tables';
import { isC25KPlan } from '@/running/plan/rules/planIds';
import { getRecentTrophies } from '@/running/trophies/trophies';
import { UserTrophiesList } from '@/running/trophies/UserTrophiesList';
import { useLaterWhenCovered } from '@/services/hooks/useLaterWhenCovered';
import { useOnReturn } from '@/services/hooks/useOnReturn';
import { navigateTo } from '@/services/navigation';
import { ROUTE_ACHIEVEMENTS_STACK, ROUTE_USER_PB, ROUTE_USER_TROPHIES } from '@/services/routes';
import { strings } from '@/text';
import { CardWithTitleLayout } from '@/ui/CardWithTitleLayout';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { SPACING, useThemeColors } from '@/ui/theme';
import { useBottomInset } from '@/ui/useBottomInset';

import { activitiesHomeTestIDs } from '../history/testIDs';
import type { Navigation } from '../history/types';
import { ActivitiesSummaryChart } from './chart/ActivitiesSummaryChart';
import { ActivitiesTimeWindows, trimPeriods } from './chart/chartData';
import { KelvoScore } from './KelvoScore';
import { PbRowsList } from './PbRowsList';
import { getCompletedPlans, UserCompletedPlansList } from './UserCompletedPlansList';
import { UserStatisticsList } from './UserStatisticsList';

/**
 * The summaries may be missing while the parent still waits for them; the chart then gets no
 * periods and the score no name.
 */
interface ActivitiesPerformanceTabProps {
  navigation: Navigation;
  scrollRef?: Ref<ComponentRef<typeof ScrollView>>;
  summaryData?: GetPerformanceSummariesQuery;
  unit: UnitOfMeasurementV2;
}

const CHART_ROOM = { top: SPACING.s16, bottom: SPACING.s16, left: 0, right: 0 };

/** Sums up the runner's training: distances, records, plans, trophies, totals and this week's score. */
export function ActivitiesPerformanceTab({ navigation, scrollRef, summaryData, unit }: ActivitiesPerformanceTabProps) {
  const { burntSienna } = useThemeColors();
  // The first request shows what the cache holds and asks the server as well. From then on the
  // cache is enough, or later cache changes could set off further requests; a refetch still goes
  // to the server.
  const { data: latest, refetch } = useGetAchievementsAndMetricsQuery({
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
  });
  // The cards below read this value and not the latest one, so they change together.
  const data = useLaterWhenCovered(latest);
  // The page lives as long as its tab, while workouts are ticked off elsewhere.
  useOnReturn(() => Promise.allSettled([refetch()]));
  // The chart shows and changes the window, but the state lives up here because it decides which
  // list the chart is given.
  const [timeWindow, setTimeWindow] = useState<ActivitiesTimeWindows>(ActivitiesTimeWindows.WEEK);
  // Both lists come with the same summaries, so a switch between weeks and months needs no new
  // request.
  const periods =
    timeWindow === ActivitiesTimeWindows.WEEK
      ? summaryData?.getPreviousWeeklySummaries
      : summaryData?.getPreviousMonthlySummaries;

  // The empty object lets this run before the first answer; each name is then undefined, and the
  // conditions further down deal with that.
  const { getUserMetrics: metrics, getActiveOrderV2: order, getAllOrders, getUserTrophies } = data ?? {};
  const paddingBottom = SPACING.s32 + useBottomInset();
  // A missing active week index counts as 0, the first week. With no order, no plan or no week at
  // that index the chain ends in undefined, and the score card is left out.
  const score = order?.plan?.weeks?.[order.plan.activeWeekIndex ?? 0]?.kelvoScore;
  const { pbsTitle, completedPlansTitle, achievementsTitle, statsTitle } = strings.activitiesHomeScreen;

  // The records card needs no data, since its distances can be listed without times. Plans and
  // trophies wait for it, because an empty list would tell the runner too early that no plan was
  // completed. The totals wait for the metrics. A score of 0 hides its card just as a missing one
  // does, and so does a C25K plan.
  return (
    <ScrollView ref={scrollRef} testID={activitiesHomeTestIDs.performanceTab} contentContainerStyle={{ paddingBottom }}>
      <SkiaShadow type="card" canvasPadding={CHART_ROOM}>
        <ActivitiesSummaryChart
          unit={unit}
          fill={burntSienna}
          data={trimPeriods(periods)}
          timeWindow={timeWindow}
          updateTimeWindow={setTimeWindow}
        />
      </SkiaShadow>
      <View style={styles.cards}>
        <CardWithTitleLayout headerText={pbsTitle} testID="personal-records">
          <PbRowsList
            pbs={sortPBs(data?.getPbs)}
            onPbSelected={(pb) =>
              navigateTo(navigation, ROUTE_ACHIEVEMENTS_STACK, { screen: ROUTE_USER_PB, params: { pb } })
            }
          />
        </CardWithTitleLayout>
        {data && (
          <>
            <CardWithTitleLayout headerText={completedPlansTitle} testID="completed-plans" style={styles.plans}>
              <UserCompletedPlansList completedPlans={getCompletedPlans(getAllOrders)} />
            </CardWithTitleLayout>
            <CardWithTitleLayout
              headerText={achievementsTitle}
              testID="achievements"
              style={styles.spaced}
              onPressShowMore={() => navigateTo(navigation, ROUTE_ACHIEVEMENTS_STACK, { screen: ROUTE_USER_TROPHIES })}
            >
              <UserTrophiesList trophies={getRecentTrophies(getUserTrophies)} />
            </CardWithTitleLayout>
          </>
        )}
        {metrics && (
          <CardWithTitleLayout headerText={statsTitle} testID="all-time-stats" style={styles.spaced}>
            <UserStatisticsList
              unit={unit}
              totalDistance={metrics.totalDistance}
              numRuns={metrics.totalActivities}
              totalTime={metrics.totalTime}
              longestRun={metrics.longestRun}
              numRunWorkoutsComplete={metrics.totalCompletedRunWorkouts}
              numStrengthWorkoutsComplete={metrics.totalCompletedStrengthWorkouts}
              numMobilityWorkoutsComplete={metrics.totalCompletedMobilityWorkouts}
              numPilatesWorkoutsComplete={metrics.totalCompletedPilatesWorkouts}
            />
          </CardWithTitleLayout>
        )}
        {!!score && !isC25KPlan(order?.planId) && (
          <CardWithTitleLayout
            headerText={strings.achievementsHomeScreen.kelvoScoreTitle}
            testID="kelvo-score"
            style={styles.spaced}
          >
            <KelvoScore score={score} name={summaryData?.userProfile?.name} />
          </CardWithTitleLayout>
        )}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  cards: { marginHorizontal: SPACING.s8, marginTop: SPACING.s8 },
  plans: { marginTop: SPACING.s16 },
  spaced: { marginBottom: SPACING.s16 },
});
