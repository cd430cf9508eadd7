import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api';
import { getMaxPlottableSpeeds } from '@/running/activity/manualLaps';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { LapsTargetLegend } from './LapsTargetLegend';
import { CELL_TEXT, LapSummaryRow, type LapSummaryRowProps, lapSummaryStyles } from './LapSummaryRow';
import type { Lap, LapSelection, LapTarget } from './types';

interface LapsSummaryCardProps extends LapSelection {
  laps: readonly Lap[];
  flatStepsV2?: readonly LapTarget[];
  uom: UnitOfMeasurementV2;
  unitShort: string;
  hideTitle?: boolean;
  hideDivider?: boolean;
  updateRowHeight?: (height: number) => void;
}

/** The table of laps, each with its pace against its target. It keeps 16 points clear on both sides. */
export function LapsSummaryCard({
  laps,
  flatStepsV2,
  uom,
  unitShort,
  hideTitle,
  hideDivider,
  selectedIndex,
  setSelectedIndex,
  updateRowHeight,
}: LapsSummaryCardProps) {
  const { lapColors, shuttleGrey } = useThemeColors();
  if (laps.length === 0) return null;

  const texts = strings.createManualActivity.activityDetailsScreen;
  const headings = [
    [texts.lap, lapSummaryStyles.lap],
    [texts.distance, lapSummaryStyles.distance],
    [texts.time, lapSummaryStyles.time],
    [texts.paceShort, lapSummaryStyles.pace],
  ] as const;
  const maxPlottableSpeeds = getMaxPlottableSpeeds({ laps, flatStepsV2 });
  const averageSpeed = laps.reduce((sum, lap) => sum + (lap.averageSpeed ?? 0), 0) / laps.length;

  return (
    <View style={styles.table}>
      {!hideTitle && (
        <View style={[lapSummaryStyles.row, styles.inset, styles.title]}>
          <AppText type="titleSm" role="heading">
            {texts.laps}
          </AppText>
          <LapsTargetLegend title={strings.activitySummary.target} legendColour={lapColors.target} />
        </View>
      )}
      <View style={[lapSummaryStyles.row, styles.inset, styles.headings]}>
        {headings.map(([heading, column]) => (
          <AppText key={heading} {...CELL_TEXT} type="labelSm" color={shuttleGrey.text} style={column}>
            {heading}
          </AppText>
        ))}
      </View>
      {laps.map((lap, index) => (
        <Row
          key={index}
          {...{ lap, index, maxPlottableSpeeds, averageSpeed, uom, unitShort }}
          step={flatStepsV2?.[index]}
          isSelected={index === selectedIndex}
          onSelect={setSelectedIndex}
          onHeight={updateRowHeight}
        />
      ))}
      {!hideDivider && <ScrollSeparator style={styles.divider} />}
    </View>
  );
}

interface RowProps extends LapSummaryRowProps {
  isSelected: boolean;
  onSelect: LapSelection['setSelectedIndex'];
  onHeight?: (height: number) => void;
}

const Row = memo(function Row({ isSelected, onSelect, onHeight, ...lapProps }: RowProps) {
  const { echoBlue } = useThemeColors();
  const row = <LapSummaryRow {...lapProps} />;
  if (!onSelect)
    return (
      <View accessible style={styles.inset}>
        {row}
      </View>
    );
  return (
    <AppTouchable
      testID="lap-row"
      aria-pressed={isSelected}
      onPress={() => onSelect(isSelected ? undefined : lapProps.index)}
      onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}
      style={[styles.inset, isSelected && { backgroundColor: hexWithOpacity(echoBlue, 0.4) }]}
    >
      {row}
    </AppTouchable>
  );
});

const styles = StyleSheet.create({
  table: { paddingHorizontal: SPACING.s8 },
  // A selected row's highlight reaches this far beyond its texts.
  inset: { paddingHorizontal: SPACING.s8 },
  title: { marginTop: SPACING.s16 },
  headings: { paddingVertical: SPACING.s8 },
  divider: { marginTop: SPACING.s12, marginHorizontal: SPACING.s8 },
});
