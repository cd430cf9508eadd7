import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api';
import { getTimeStringFromSeconds } from '@/text/time';
import { convertKnownMeters, convertKnownMs, convertSpeedToPace, isSlowLap } from '@/text/units';
import { AppText } from '@/ui/AppText';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { percentOf, THINNEST_TARGET } from './bars';
import type { Lap, LapTarget } from './types';

export interface LapSummaryRowProps {
  lap: Lap;
  index: number;
  step?: LapTarget;
  maxPlottableSpeeds: { max: number };
  uom: UnitOfMeasurementV2;
  unitShort: string;
  /** Of all laps: far below it, a lap counts as slow. */
  averageSpeed: number;
}

export function LapSummaryRow({
  lap,
  index,
  step,
  maxPlottableSpeeds: { max },
  uom,
  unitShort,
  averageSpeed,
}: LapSummaryRowProps) {
  const { lapColors, echoBlue } = useThemeColors();
  const speed = lap.averageSpeed ?? 0;
  const barColor = isSlowLap(speed, averageSpeed) ? lapColors.slow : lapColors.fast;
  const target = targetOf(step, max);
  const marker = target && (
    <View
      testID="lap-target"
      style={[styles.marker, { left: `${target.left}%`, width: `${target.width}%`, backgroundColor: lapColors.target }]}
    />
  );

  return (
    <View style={[lapSummaryStyles.row, styles.row]}>
      <View style={[lapSummaryStyles.lap, styles.number, { borderRightColor: echoBlue }]}>
        <AppText type="bodySmBoldItalic" allowFontScaling={false}>
          {index + 1}
        </AppText>
      </View>
      <AppText {...CELL_TEXT} style={lapSummaryStyles.distance}>
        {`${convertKnownMeters(lap.distance, uom)} ${unitShort}`}
      </AppText>
      <AppText {...CELL_TEXT} style={lapSummaryStyles.time}>
        {timeOf(lap)}
      </AppText>
      <View style={lapSummaryStyles.pace}>
        {target?.isRange && marker}
        <View
          testID="lap-pace-bar"
          style={[
            styles.bar,
            { width: `${speed ? percentOf(speed, max) : 100}%`, backgroundColor: hexWithOpacity(barColor, 0.5) },
          ]}
        />
        {!target?.isRange && marker}
        <AppText {...CELL_TEXT} type="bodySmBold" style={styles.pace}>
          {`${convertSpeedToPace({ speed, toUnit: uom, truncate: true })} /${unitShort}`}
        </AppText>
      </View>
    </View>
  );
}

const timeOf = ({ movingTime, totalTime }: Lap) =>
  typeof totalTime === 'number' && !(movingTime && movingTime > 0)
    ? getTimeStringFromSeconds(totalTime)
    : convertKnownMs(movingTime);

/** In percent of the cell: the planned range, or else a line at the planned pace. */
function targetOf(step: LapTarget | undefined, fastest: number) {
  const { slow, fast, average } = step?.paces ?? {};
  if (slow?.mps != null && fast?.mps != null) {
    const left = percentOf(slow.mps, fastest);
    const width = slow.mps && fast.mps ? percentOf(fast.mps, fastest) - left : 0;
    return { isRange: true, left, width: Math.max(width, THINNEST_TARGET) };
  }
  if (average?.mps == null) return undefined;
  return { isRange: false, left: percentOf(average.mps, fastest), width: THINNEST_TARGET };
}

/** The columns are fixed, so larger text has to shrink back into them. */
export const CELL_TEXT = {
  textTransform: 'uppercase',
  numberOfLines: 1,
  adjustsFontSizeToFit: true,
  maxFontSizeMultiplier: 1.2,
} as const;

export const lapSummaryStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  lap: { flexBasis: '10%' },
  distance: { flexBasis: '24%' },
  time: { flexBasis: '20%' },
  pace: { flexBasis: '40%' },
});

const overhanging = (by: number) =>
  ({ position: 'absolute', top: -by, bottom: -by, borderRadius: SPACING.s4 }) as const;

const styles = StyleSheet.create({
  row: { minHeight: SPACING.s40 },
  number: { alignSelf: 'stretch', justifyContent: 'center', borderRightWidth: SPACING.s2 },
  bar: { ...overhanging(SPACING.s4), left: 0 },
  marker: overhanging(SPACING.s6),
  pace: { marginLeft: SPACING.s8 },
});
