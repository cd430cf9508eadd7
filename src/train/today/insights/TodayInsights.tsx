import { useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import type { PlanOrder, PlanWeek } from '@/running/plan/data/usePlan';
import { countWeeksDone } from '@/running/plan/rules/weeks';
import { useToday } from '@/services/hooks/useToday';
import { strings } from '@/text';
import { SPACING } from '@/ui/theme';

import { calculateActualWeeklyDistanceComplete, calculatedCompletedPlanDistance } from '../../plan/progress/distances';
import { SectionWithTitleLayout, SnappingRow } from '../sections';
import type { Weather } from '../useWeather';
import { TodayInsightCardPlanDistance, TodayInsightCardWeeklyMileage } from './distanceCards';
import { daysUntilRace, presentWeek } from './figures';
import { useCardSide } from './TodayInsightCardContainer';
import { TodayInsightCardRaceCountdown } from './TodayInsightCardRaceCountdown';
import { TodayInsightCardWeather } from './TodayInsightCardWeather';
import { TodayInsightCardPlanWorkouts, TodayInsightCardWeekWorkouts } from './workoutCards';

interface TodayInsightsProps {
  order?: PlanOrder | null;
  /** Holds the selected day. */
  selectedWeek?: PlanWeek;
  uom: UnitOfMeasurementV2;
  weather: Weather | null;
  weatherLoading: boolean;
}

/** Up to six cards that sum up the runner's training, in a row or in two columns. */
export function TodayInsights({
  order: latestOrder,
  selectedWeek: latestWeek,
  uom,
  weather,
  weatherLoading,
}: TodayInsightsProps) {
  // A tick is painted before its sums.
  const order = useDeferredValue(latestOrder);
  const selectedWeek = useDeferredValue(latestWeek);
  const [isExpanded, setIsExpanded] = useState(false);
  const side = useCardSide();
  const today = useToday();
  const days = daysUntilRace(order?.raceDate, today);

  const weeks = order?.plan?.weeks ?? [];
  const activeWeekIndex = order?.plan?.activeWeekIndex ?? 0;
  const week = presentWeek(weeks, activeWeekIndex, today);
  const planWeeks = order?.planV2?.planLength ?? 0;
  const distance = calculatedCompletedPlanDistance(weeks);

  const weatherCard = <TodayInsightCardWeather weather={weather} loading={weatherLoading} />;
  const weeklyMileage = (
    <TodayInsightCardWeeklyMileage
      actualWeekDistance={calculateActualWeeklyDistanceComplete(week?.days, uom)}
      plannedWeekDistance={week?.totalDistance ?? 0}
      uom={uom}
    />
  );
  const planDistance = (
    <TodayInsightCardPlanDistance
      planDistance={distance.total}
      planDistanceComplete={distance.completed}
      planWeeks={planWeeks}
      planWeeksComplete={countWeeksDone(order?.plan)}
      uom={uom}
    />
  );
  const countdown = days !== undefined && <TodayInsightCardRaceCountdown days={days} raceName={order?.raceName} />;
  const weekWorkouts = !!selectedWeek && <TodayInsightCardWeekWorkouts week={selectedWeek} />;
  const planWorkouts = <TodayInsightCardPlanWorkouts weeks={weeks} />;
  const title = strings.todayScreen.insightsTitle;

  return (
    <SectionWithTitleLayout
      headerText={title}
      showMoreText={isExpanded ? strings.common.collapse : strings.common.expand}
      expanded={isExpanded}
      onPressShowMore={() => setIsExpanded(!isExpanded)}
    >
      {isExpanded ? (
        <>
          <View style={styles.pair}>
            {weatherCard}
            {weeklyMileage}
          </View>
          <View style={styles.pair}>
            {planDistance}
            {countdown}
          </View>
          <View style={styles.pair}>
            {weekWorkouts}
            {planWorkouts}
          </View>
        </>
      ) : (
        <SnappingRow interval={side + SPACING.s8} inset={SPACING.s8} label={title}>
          {weatherCard}
          {weeklyMileage}
          {planDistance}
          {countdown}
          {weekWorkouts}
          {planWorkouts}
        </SnappingRow>
      )}
    </SectionWithTitleLayout>
  );
}

const styles = StyleSheet.create({ pair: { flexDirection: 'row', paddingHorizontal: SPACING.s8 } });
