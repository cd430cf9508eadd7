import { StyleSheet, View } from 'react-native';

import { TargetType, type UnitOfMeasurementV2 } from '@/api';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { strings } from '@/text';
import { SPACING, useThemeColors } from '@/ui/theme';

import { ActivityLapsChart, CHART_HEIGHT } from './ActivityLapsChart';
import { isHillyLap } from './bars';
import { LapsTargetLegend } from './LapsTargetLegend';
import type { Lap, LapSelection, LapTarget } from './types';

interface ActivityLapsSummaryTableProps extends LapSelection {
  laps?: readonly Lap[];
  flatStepsV2?: readonly LapTarget[];
  unit: UnitOfMeasurementV2;
  scrollToIndex?: (index: number | undefined) => void;
}

/** The chart of laps under its legend. */
export function ActivityLapsSummaryTable({
  laps,
  flatStepsV2,
  unit,
  selectedIndex,
  setSelectedIndex,
  scrollToIndex,
}: ActivityLapsSummaryTableProps) {
  const { lapColors } = useThemeColors();
  const { evaluate } = useFeatureFlags();
  if (!laps?.length) return null;

  const { target, highElevationGain, highElevationGainModal } = strings.activitySummary;
  const displayElevationGain = evaluate({ flag: FeatureFlag.ELEVATION_GAIN_LAP_CHART }) && laps.some(isHillyLap);
  const pressBar = (index: number | undefined) => {
    setSelectedIndex?.(index);
    scrollToIndex?.(index);
  };

  return (
    <View>
      <View style={styles.legend}>
        {displayElevationGain && (
          <LapsTargetLegend
            title={highElevationGain}
            legendColour={lapColors.highElevation}
            tooltipProps={highElevationGainModal}
          />
        )}
        {flatStepsV2?.some((step) => step.targetType === TargetType.Pace) && (
          <LapsTargetLegend title={target} legendColour={lapColors.target} />
        )}
      </View>
      <View style={styles.chart}>
        <ActivityLapsChart
          laps={laps}
          targets={flatStepsV2}
          uom={unit}
          selectedIndex={selectedIndex}
          setSelectedIndex={setSelectedIndex || scrollToIndex ? pressBar : undefined}
          displayElevationGain={displayElevationGain}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', justifyContent: 'flex-end', gap: SPACING.s16 },
  chart: { height: CHART_HEIGHT },
});
