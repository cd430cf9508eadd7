import { memo } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api';
import { spoken } from '@/text/spoken';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { COLORS_V2, SPACING, type Themes, useThemeColors } from '@/ui/theme';

import { type LapBar, lapBars } from './bars';
import type { Lap, LapSelection, LapTarget } from './types';

interface BarLook {
  themeOverride?: Themes;
  /** Paces sit closer to the top of their bars. */
  isPassport?: boolean;
  /** Paces are smaller. */
  isHalfWidth?: boolean;
  /** Hilly laps get a colour of their own. */
  displayElevationGain?: boolean;
}

interface ActivityLapsChartProps extends LapSelection, BarLook {
  laps: readonly Lap[];
  targets?: readonly LapTarget[];
  uom: UnitOfMeasurementV2;
  chartHeight?: DimensionValue;
  containerStyle?: StyleProp<ViewStyle>;
}

export const CHART_HEIGHT = 200;

/** The laps side by side, each in front of the range of paces that was planned for it. */
export function ActivityLapsChart({
  laps,
  targets,
  uom,
  selectedIndex,
  setSelectedIndex,
  chartHeight = CHART_HEIGHT,
  containerStyle,
  ...look
}: ActivityLapsChartProps) {
  const { porcelain } = useThemeColors(look.themeOverride);
  const bars = lapBars(laps, targets, uom);
  return (
    <View style={[styles.chart, { height: chartHeight, borderBottomColor: porcelain.border }, containerStyle]}>
      <View style={styles.fill}>
        {bars.map((bar, index) => (
          <Bar
            key={index}
            bar={bar}
            index={index}
            isLast={index === bars.length - 1}
            isSelected={index === selectedIndex}
            onSelect={setSelectedIndex}
            {...look}
          />
        ))}
      </View>
    </View>
  );
}

interface BarProps extends BarLook {
  bar: LapBar;
  index: number;
  isLast: boolean;
  isSelected: boolean;
  onSelect: LapSelection['setSelectedIndex'];
}

/** A smaller bar has no room for its pace. */
const LABELLED_ABOVE = { width: 10, height: 5 };
/** In percent: beside narrower bars the usual gap would leave nothing of an ultramarathon's laps. */
const NARROW = 3;

const Bar = memo(function Bar({ bar, index, isLast, isSelected, onSelect, ...look }: BarProps) {
  const { lapColors, shuttleGrey, codBlack } = useThemeColors(look.themeOverride);
  const { start, width, height, band, pace } = bar;
  const ownColor = bar.isSlow ? lapColors.slow : lapColors.fast;
  const backgroundColor = look.displayElevationGain && bar.isHilly ? lapColors.highElevation : ownColor;
  const borderColor = isSelected ? shuttleGrey.text : COLORS_V2.primary.transparent;

  const drawing = (
    <View style={[styles.bar, !isLast && (width < NARROW ? styles.narrowGap : styles.gap)]}>
      <View style={[styles.color, { backgroundColor }]} />
      <View style={[styles.outline, { borderColor }]} />
      {width > LABELLED_ABOVE.width && height > LABELLED_ABOVE.height && (
        <AppText
          type={look.isHalfWidth ? 'labelXxs' : 'bodyXs'}
          color={codBlack}
          textAlign="center"
          numberOfLines={1}
          adjustsFontSizeToFit
          allowFontScaling={false}
          style={[!look.isHalfWidth && styles.semiBold, { marginTop: look.isPassport ? SPACING.s4 : SPACING.s12 }]}
        >
          {pace}
        </AppText>
      )}
    </View>
  );

  return (
    <>
      {band && (
        <View
          style={[
            styles.band,
            {
              backgroundColor: lapColors.target,
              left: `${start - 0.5}%`,
              width: `${width + (isLast ? 1 : 0.5)}%`,
              bottom: `${band.bottom}%`,
              height: `${band.height}%`,
            },
          ]}
        />
      )}
      <View style={[styles.slot, { left: `${start}%`, width: `${width}%`, height: `${height}%` }]}>
        {onSelect ? (
          <AppTouchable
            aria-label={spoken.lap(index + 1, pace)}
            aria-pressed={isSelected}
            onPress={() => onSelect(isSelected ? undefined : index)}
            style={styles.fill}
          >
            {drawing}
          </AppTouchable>
        ) : (
          drawing
        )}
      </View>
    </>
  );
});

const rounded = { borderTopLeftRadius: SPACING.s2, borderTopRightRadius: SPACING.s2 };

const styles = StyleSheet.create({
  chart: { width: '100%', paddingTop: SPACING.s24, marginBottom: SPACING.s20, borderBottomWidth: 1 },
  fill: { flex: 1 },
  band: { position: 'absolute', borderRadius: SPACING.s2, pointerEvents: 'none' },
  slot: { position: 'absolute', bottom: 0 },
  bar: { ...rounded, flex: 1, overflow: 'hidden' },
  gap: { marginRight: SPACING.s2 },
  narrowGap: { marginRight: '25%' },
  color: { ...StyleSheet.absoluteFill, opacity: 0.6 },
  outline: { ...StyleSheet.absoluteFill, ...rounded, borderWidth: 1.4, borderBottomWidth: 0 },
  semiBold: { fontFamily: 'Inter-SemiBold', fontWeight: FONT_WEIGHTS.semiBold },
});
