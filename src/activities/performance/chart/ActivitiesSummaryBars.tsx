import { memo, useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Line, Text } from 'react-native-svg';

import { formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';
import { TEXT_TYPES } from '@/ui/AppText';
import { ANIMATION_DURATION } from '@/ui/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { ActivitiesTimeWindows, BAR_WIDTH, type PlacedPoint } from './chartData';
import { activitiesSummaryChartTestIDs as testIDs } from './testIDs';

/** Below the plot. */
export const LABEL_ROOM = SPACING.s24;
/** A period's drawing begins with its label, this far left of its point. */
const LABEL_LEAD = SPACING.s4;
const LABEL_WIDTH = SPACING.s60;
const GROWTH = { duration: ANIMATION_DURATION.dur600, easing: Easing.ease };

interface ActivitiesSummaryBarsProps {
  /** Each keeps its place in this list for as long as it is drawn, so that views are used again. */
  points: readonly PlacedPoint[];
  /** The distance at the plot's upper edge. */
  top: number;
  height: number;
  timeWindow: ActivitiesTimeWindows;
  fill: string;
  selected: number;
}

export function ActivitiesSummaryBars({ points, top, height, timeWindow, fill, selected }: ActivitiesSummaryBarsProps) {
  const { shuttleGrey } = useThemeColors();
  const isReduced = useReducedMotion();
  // The bars follow a new scale by themselves: none is drawn again for it.
  const shownTop = useSharedValue(top);
  useEffect(() => shownTop.set(isReduced ? top : withTiming(top, GROWTH)), [shownTop, top, isReduced]);

  return points.map(({ x, y, left }, place) => (
    <ActivitiesBar
      key={place}
      start={x}
      left={left}
      distance={y}
      top={shownTop}
      height={height}
      timeWindow={timeWindow}
      color={x === selected ? fill : shuttleGrey.buttonBackground}
    />
  ));
}

interface ActivitiesBarProps extends Pick<ActivitiesSummaryBarsProps, 'height' | 'timeWindow'> {
  start: number;
  left: number;
  distance: number;
  top: SharedValue<number>;
  color: string;
}

/** One period: guide line, label and bar. The bar slides within a slot, which needs no new layout as it grows. */
const ActivitiesBar = memo(function ActivitiesBar({
  start,
  left,
  distance,
  top,
  height,
  timeWindow,
  color,
}: ActivitiesBarProps) {
  const styles = useStyles();
  const colors = useThemeColors();
  const plotHeight = height - LABEL_ROOM;
  const rise = useAnimatedStyle(() => ({
    transform: [{ translateY: plotHeight * Math.max(0, 1 - distance / top.get()) }],
  }));
  const guide = LABEL_LEAD + BAR_WIDTH;
  const dateStyle = timeWindow === ActivitiesTimeWindows.WEEK ? LocalisedDateStyle.SHORT : LocalisedDateStyle.MONTH;
  const { fontFamily, fontSize } = TEXT_TYPES.labelSm;

  return (
    <View testID={testIDs.bar} style={[styles.period, { left: left - LABEL_LEAD }]}>
      <Svg width={LABEL_WIDTH} height={height} aria-hidden>
        <Line x1={guide} x2={guide} y1={0} y2={plotHeight} stroke={colors.porcelain.border} strokeDasharray="6 8" />
        <Text y={plotHeight + SPACING.s16} fontFamily={fontFamily} fontSize={fontSize} fill={colors.shuttleGrey.text}>
          {formatAppDateTimeStringUTC(start, dateStyle)}
        </Text>
      </Svg>
      <View style={styles.slot}>
        <Animated.View style={[styles.bar, { backgroundColor: color }, rise]} />
      </View>
    </View>
  );
});

/** Lines at the top, the middle and the bottom. They look the same everywhere, so they needn't scroll. */
export function GridBarLines() {
  const styles = useStyles();
  return (
    <View style={styles.grid}>
      <View style={styles.line} />
      <View style={styles.line} />
      <View style={styles.line} />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  period: { position: 'absolute', top: 0, pointerEvents: 'none' },
  slot: {
    position: 'absolute',
    top: 0,
    bottom: LABEL_ROOM,
    left: LABEL_LEAD + BAR_WIDTH / 2,
    width: BAR_WIDTH,
    overflow: 'hidden',
  },
  bar: { flex: 1, borderTopLeftRadius: SPACING.s2, borderTopRightRadius: SPACING.s2 },
  grid: { position: 'absolute', top: 0, bottom: LABEL_ROOM, left: 0, right: 0, justifyContent: 'space-between' },
  line: { height: 1, backgroundColor: colors.porcelain.border },
}));
