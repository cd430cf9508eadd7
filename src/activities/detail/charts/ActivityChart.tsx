import { useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Svg, { Path, Text } from 'react-native-svg';

import { useHasRendered } from '@/services/hooks/useHasRendered';
import { spoken } from '@/text/spoken';
import { wordPaces } from '@/text/units/spokenPace';
import { AppText, TEXT_TYPES } from '@/ui/AppText';
import { COLORS_V2, SPACING, type Themes, useThemeColors } from '@/ui/theme';

import type { ChartPoint, MetricRow } from './chartSeries';
import { courseOf } from './course';
import { Clipped, GradientArea } from './GradientArea';
import { LABEL_OFFSET, linePath, type Plot, plot, type PlotOptions, Y_LABELS } from './plot';
import { thinned } from './thinning';

/** A flat run would otherwise look like a mountain. */
export const ELEVATION_MIN_Y_RANGE = 3;

interface DrawingProps extends PlotOptions {
  /** In the order of distance. */
  data: readonly ChartPoint[];
  type?: 'line' | 'area' | 'scatter';
  color?: string;
  axisLabelColor?: string;
  showXGrid?: boolean;
  showYGrid?: boolean;
  showYLine?: boolean;
  themeOverride?: Themes;
}

export interface ActivityChartProps extends DrawingProps {
  title?: string;
  /** What screen readers call it where its title stands outside. */
  name?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** The unit, above the chart. */
  yLabel?: string;
  metrics?: readonly MetricRow[];
  /** Milliseconds before it is drawn. */
  timeout?: number;
  height?: number;
  /** All there is, unless given. */
  width?: number;
  style?: StyleProp<ViewStyle>;
}

/** One series of an activity against its distance, with the series' figures below. */
export function ActivityChart(props: ActivityChartProps) {
  const { codBlack, shuttleGrey, porcelain } = useThemeColors(props.themeOverride);
  const isDue = useHasRendered(props.timeout);
  const [measuredWidth, setMeasuredWidth] = useState(0);
  const {
    title,
    name = title,
    titleStyle,
    yLabel,
    metrics = NO_METRICS,
    height = 300,
    width,
    style,
    ...drawingProps
  } = props;
  const labelColor = drawingProps.axisLabelColor ?? shuttleGrey.text;
  const { data, yAxisFormat = 'raw' } = drawingProps;
  const course = isDue ? courseOf(data).map(Y_LABELS[yAxisFormat]) : [];

  return (
    <View style={[styles.container, style]}>
      {!!title && (
        <AppText type="titleSm" color={codBlack} style={[titleStyle, !isDue && styles.waiting]}>
          {title}
        </AppText>
      )}
      {!!yLabel && (
        <AppText type="labelSm" color={labelColor} style={[styles.caption, !isDue && styles.waiting]}>
          {yLabel}
        </AppText>
      )}
      <View
        accessible
        role="img"
        aria-label={wordPaces(spoken.chart(name, yLabel, course))}
        onLayout={width ? undefined : ({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width)}
        style={{ width, height }}
      >
        {isDue && (
          <Drawing {...drawingProps} axisLabelColor={labelColor} width={width ?? measuredWidth} height={height} />
        )}
      </View>
      {metrics.map(({ label, value }, index) => (
        <View
          key={label}
          accessible
          style={[styles.metric, { borderBottomColor: porcelain.border }, index === metrics.length - 1 && styles.last]}
        >
          <AppText type="bodySm" color={codBlack} style={styles.label}>
            {label}
          </AppText>
          <AppText type="bodySmBold" color={codBlack}>
            {value}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const NO_METRICS: readonly MetricRow[] = [];
const { fontFamily, fontSize } = TEXT_TYPES.labelSm;
/** The drawing reaches this far beyond its box, for the labels at its corners. */
const OVERHANG = SPACING.s8;
/** From the bottom of the plotting area to the base line of the labels under it. */
const X_LABEL_DROP = 14;

function Drawing(props: DrawingProps & { width: number; height: number }) {
  const { porcelain } = useThemeColors(props.themeOverride);
  const series = useMemo(() => thinned(props.data), [props.data]);
  const {
    type = 'line',
    color = COLORS_V2.primary.burntSienna,
    axisLabelColor,
    showXGrid = true,
    showYGrid = true,
    showYLine = true,
    width,
    height,
    ...options
  } = props;
  if (width <= 0) return null;

  const { bounds, points, xTicks, yTicks, unitLabel } = plot(series, width, height, options);
  const { top, right, bottom, left } = bounds;
  const verticals = [...(showXGrid ? xTicks.map(({ at }) => at) : []), ...(showYLine ? [left] : [])];
  const horizontals = [...(showYGrid ? yTicks.map(({ at }) => at) : []), ...(options.showX === false ? [] : [bottom])];
  const lines = [
    ...verticals.map((x) => `M${x} ${top}V${bottom}`),
    ...horizontals.map((y) => `M${left} ${y}H${right}`),
  ];
  const font = { fontFamily, fontSize, fill: axisLabelColor };
  const size = { width: width + 2 * OVERHANG, height: height + 2 * OVERHANG };

  return (
    <Svg
      testID="activity-chart"
      {...size}
      viewBox={`${-OVERHANG} ${-OVERHANG} ${size.width} ${size.height}`}
      style={styles.drawing}
    >
      <Path d={lines.join('')} stroke={porcelain.shuttleGrey} strokeWidth={1} />
      {type === 'area' ? (
        <GradientArea {...bounds} points={points} color={color} />
      ) : (
        <Clipped {...bounds}>
          <Path
            d={type === 'line' ? linePath(points) : dotsPath(points)}
            fill="none"
            stroke={color}
            strokeWidth={type === 'line' ? 2 : SPACING.s4}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Clipped>
      )}
      {yTicks.map(({ at, label }) => (
        <Text key={at} {...font} x={left - LABEL_OFFSET.y} y={at + fontSize / 3} textAnchor="end">
          {label}
        </Text>
      ))}
      {xTicks.map(({ at, label }) => (
        <Text key={at} {...font} x={at} y={bottom + X_LABEL_DROP} textAnchor="middle">
          {label}
        </Text>
      ))}
      {unitLabel && options.showX !== false && (
        <Text {...font} x={right - SPACING.s16} y={bottom + X_LABEL_DROP}>
          {unitLabel}
        </Text>
      )}
    </Svg>
  );
}

/** Strokes of next to no length, whose round ends make the dots. */
const dotsPath = (points: Plot['points']) => points.map((point) => `${linePath([point])}h0.01`).join('');

const styles = StyleSheet.create({
  container: { padding: SPACING.s8 },
  // It keeps its room, or the page would jump under the runner's finger.
  waiting: { opacity: 0 },
  caption: { marginBottom: SPACING.s8 },
  drawing: { position: 'absolute', top: -OVERHANG, left: -OVERHANG },
  metric: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: SPACING.s8,
    paddingVertical: SPACING.s12,
    borderBottomWidth: 1,
  },
  last: { paddingBottom: 0, borderBottomColor: COLORS_V2.primary.transparent },
  label: { flexShrink: 1 },
});
