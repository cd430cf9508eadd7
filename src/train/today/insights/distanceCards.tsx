import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { roundToDecimalPlace } from '@/text/numbers';
import { RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppText } from '@/ui/AppText';
import { Center } from '@/ui/Center';
import { Icon } from '@/ui/Icon';
import { ProgressDonutChart } from '@/ui/ProgressDonutChart';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { SHRINKS, SMALL_PRINT, TodayInsightCardContainer } from './TodayInsightCardContainer';

const shown = (distance: number) => roundToDecimalPlace(distance, 1);
const unitOf = (uom: UnitOfMeasurementV2) => RECORD_UNIT_MAP_SHORT[uom].toUpperCase();

interface WeeklyMileageProps {
  actualWeekDistance: number;
  plannedWeekDistance: number;
  uom: UnitOfMeasurementV2;
}

/** What the runner has run in the current week, against the plan. */
export function TodayInsightCardWeeklyMileage({ actualWeekDistance, plannedWeekDistance, uom }: WeeklyMileageProps) {
  const colors = useThemeColors();
  const planned = Math.max(0, plannedWeekDistance);
  return (
    <TodayInsightCardContainer testID="insight-weekly-distance">
      <Center>
        <View>
          <ProgressDonutChart
            size={130}
            lineWidth={10}
            startDegree={90}
            gapPercentage={7}
            percent={planned && (100 * Math.round(actualWeekDistance)) / planned}
            colorOverride={colors.burntSienna}
            inactiveColor={colors.porcelain.border}
          />
          <Center style={styles.inRing}>
            <AppText type="titleSm" {...SHRINKS}>
              {shown(actualWeekDistance)}/{shown(planned)}
            </AppText>
            <AppText type="labelSm" color={colors.shuttleGrey.text} {...SMALL_PRINT}>
              {unitOf(uom)}
            </AppText>
          </Center>
          <View style={styles.inGap}>
            <Icon name="distance" size={SPACING.s16} color={colors.burntSienna} />
          </View>
        </View>
        <AppText type="labelSemiBoldXs" color={colors.shuttleGrey.text} {...SMALL_PRINT}>
          {strings.todayScreen.insights.totalDistance}
        </AppText>
      </Center>
    </TodayInsightCardContainer>
  );
}

interface PlanDistanceProps {
  planDistance: number;
  planDistanceComplete: number;
  planWeeks: number;
  planWeeksComplete: number;
  uom: UnitOfMeasurementV2;
}

const { porcelain, newGrey, neptune, burntSienna } = COLORS_V2.primary;

/** How much of the whole plan lies behind the runner. */
export function TodayInsightCardPlanDistance({
  planDistance,
  planDistanceComplete,
  planWeeks,
  planWeeksComplete,
  uom,
}: PlanDistanceProps) {
  const share = planDistance > 0 ? Math.min(1, planDistanceComplete / planDistance) : 0;
  return (
    <TodayInsightCardContainer testID="insight-plan-distance" displayPremiumBackground>
      <View style={styles.plan}>
        <WayToFlag />
        <View style={styles.figures}>
          <View style={styles.distance}>
            <View style={styles.barRow}>
              <View style={styles.track}>
                <View style={[styles.fill, { width: `${100 * share}%` }]} />
              </View>
              <Icon name="race" size={SPACING.s12} color={porcelain} />
            </View>
            <Fraction done={shown(planDistanceComplete)} of={`${shown(planDistance)} ${unitOf(uom)}`} />
          </View>
          <View style={styles.weeks}>
            <Icon name="calendar" size={SPACING.s16} color={porcelain} />
            <Fraction done={planWeeksComplete} of={planWeeks} />
          </View>
        </View>
      </View>
    </TodayInsightCardContainer>
  );
}

const Fraction = ({ done, of }: { done: number; of: number | string }) => (
  <AppText type="labelSemiBoldXs" color={newGrey} {...SHRINKS}>
    <AppText type="labelSemiBoldXs" color={porcelain} {...SMALL_PRINT}>
      {done}
    </AppText>
    {` / ${of}`}
  </AppText>
);

const WayToFlag = () => (
  <Svg width={52} height={64} viewBox="0 0 52 64" fill="none" strokeLinecap="round" aria-hidden>
    <Path d="M10 58h28a8 8 0 0 0 0-16H14a8 8 0 0 1 0-16h20" stroke={porcelain} strokeWidth={3} strokeDasharray="5 6" />
    <Circle cx={7} cy={58} r={5} fill={neptune} />
    <Path d="M36 3h15l-4 6 4 6H36z" fill={burntSienna} />
    <Path d="M36 26V3" stroke={porcelain} strokeWidth={3} />
  </Svg>
);

const styles = StyleSheet.create({
  inRing: { ...StyleSheet.absoluteFill, paddingHorizontal: SPACING.s16 },
  inGap: { position: 'absolute', bottom: SPACING.s4, alignSelf: 'center' },
  plan: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: SPACING.s16 },
  figures: { flexDirection: 'row', alignSelf: 'stretch', gap: SPACING.s8 },
  distance: { flex: 1, gap: SPACING.s4 },
  barRow: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4, height: SPACING.s16 },
  track: { flex: 1, height: 3, justifyContent: 'center', borderRadius: 3, backgroundColor: newGrey },
  fill: { height: 5, borderRadius: 3, backgroundColor: porcelain },
  weeks: { alignItems: 'center', gap: SPACING.s4 },
});
