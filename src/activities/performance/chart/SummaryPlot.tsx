import { type ComponentRef, useEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { GestureDetector, useCompetingGestures, usePanGesture, useTapGesture } from 'react-native-gesture-handler';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { clock } from '@/platform/clock';
import { spoken } from '@/text/spoken';
import { RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppText } from '@/ui/AppText';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { TOUCH_ACTION } from '@/ui/touchAction';
import { useAdjustable } from '@/ui/useAdjustable';

import { ActivitiesSummaryBars, GridBarLines, LABEL_ROOM } from './ActivitiesSummaryBars';
import {
  type ActivitiesTimeWindows,
  getActivitySummaryChartData,
  getScaleTop,
  nearestPoint,
  type Period,
  PERIOD_WIDTH,
  placePoints,
  pointsAround,
  pointsBetween,
} from './chartData';
import { activitiesSummaryChartTestIDs as testIDs } from './testIDs';

interface SummaryPlotProps {
  data: readonly Period[];
  timeWindow: ActivitiesTimeWindows;
  unit: UnitOfMeasurementV2;
  height: number;
  fill: string;
  /** The start of the selected period, and its bar in words. */
  selected: number;
  selectedBar: string;
  onSelect(start: number): void;
}

/** Sooner than this a finger that moves scrolls; later it moves the selection. */
const PRESS_DELAY_MS = 100;
const TAP_REACH = 10;
/** The view, and half of its width on either side. */
const DRAWN_WINDOWS = 2;
/** Bars come and go two at a time: few enough for one frame, and most frames draw none. */
const DRAWING_STEP = 2 * PERIOD_WIDTH;
/** The scale waits until a fling has slowed down this much: to one step in so long. */
const CALM_MS = 120;
const SCALE_WIDTH = SPACING.s40;

/** The scrolling bars and their scale. Years are metres wide: only the periods near the view are drawn. */
export function SummaryPlot({
  data,
  timeWindow,
  unit,
  height,
  fill,
  selected,
  selectedBar,
  onSelect,
}: SummaryPlotProps) {
  const styles = useStyles();
  const { shuttleGrey } = useThemeColors();
  const [viewWidth, setViewWidth] = useState(0);
  // The compiler would place them anew at every step of a scroll.
  const points = useMemo(
    () => placePoints(getActivitySummaryChartData({ data, timeWindow, unit, viewWidth })),
    [data, timeWindow, unit, viewWidth],
  );
  const width = points.length * PERIOD_WIDTH;
  const windowWidth = viewWidth - SCALE_WIDTH;

  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const shownWidth = useRef(0);
  /** Counted from the end, where the plot opens. */
  const [scrolledBack, setScrolledBack] = useState(0);
  const viewAt = (back: number) => {
    const inView = pointsBetween(points, width - back - windowWidth, width - back);
    const middle = width - windowWidth / 2 - Math.round(back / DRAWING_STEP) * DRAWING_STEP;
    return { top: getScaleTop(inView.length ? inView : points, timeWindow), middle };
  };
  const [calmAt, setCalmAt] = useState(0);
  useEffect(() => {
    const timer = clock.setTimeout(() => setCalmAt(scrolledBack), CALM_MS);
    return () => clock.clearTimeout(timer);
  }, [scrolledBack]);

  // A screen that is covered measures nothing, and keeps its place.
  const jumpToEnd = (contentWidth: number) => {
    if (!contentWidth || contentWidth === shownWidth.current) return;
    shownWidth.current = contentWidth;
    setScrolledBack(0);
    scroller.current?.scrollTo({ x: contentWidth, animated: false });
  };

  const selectAt = ({ x }: { x: number }) => {
    const point = nearestPoint(points, x);
    if (point) onSelect(point.x);
  };
  const press = usePanGesture({
    activateAfterLongPress: PRESS_DELAY_MS,
    disableReanimated: true,
    [TOUCH_ACTION]: 'manipulation',
    onActivate: selectAt,
    onUpdate: selectAt,
  });
  const tap = useTapGesture({
    [TOUCH_ACTION]: 'manipulation',
    maxDistance: TAP_REACH,
    disableReanimated: true,
    onActivate: selectAt,
  });
  const gesture = useCompetingGestures(press, tap);

  const adjustable = useAdjustable((steps) => {
    const wanted = points.findIndex(({ x }) => x === selected) + steps;
    const point = points[Math.min(Math.max(wanted, 0), points.length - 1)];
    if (!point) return;
    onSelect(point.x);
    scroller.current?.scrollTo({ x: point.left - windowWidth / 2, animated: false });
  });

  const drawn = viewAt(scrolledBack);
  const { top } = viewAt(calmAt);

  const follow = (offset: number) => {
    const back = width - windowWidth - offset;
    const view = viewAt(back);
    if (view.top !== drawn.top || view.middle !== drawn.middle) setScrolledBack(back);
  };

  return (
    <View
      style={[styles.row, { height }]}
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setViewWidth(layout.width)}
    >
      <View style={styles.window}>
        <GridBarLines />
        {viewWidth > 0 && (
          <ScrollView
            ref={scroller}
            testID={testIDs.plot}
            horizontal
            nestedScrollEnabled
            focusable
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={SCROLL_EVENT_THROTTLE}
            onContentSizeChange={jumpToEnd}
            onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
          >
            <GestureDetector gesture={gesture}>
              <View
                collapsable={false}
                {...adjustable}
                aria-label={spoken.chart(spoken.distance)}
                aria-valuemin={0}
                aria-valuemax={points.length}
                aria-valuenow={points.findIndex(({ x }) => x === selected) + 1}
                aria-valuetext={selectedBar}
                style={{ width, height }}
              >
                <ActivitiesSummaryBars
                  points={pointsAround(points, drawn.middle, Math.ceil((DRAWN_WINDOWS * windowWidth) / PERIOD_WIDTH))}
                  top={top}
                  height={height}
                  timeWindow={timeWindow}
                  fill={fill}
                  selected={selected}
                />
              </View>
            </GestureDetector>
          </ScrollView>
        )}
      </View>
      <View testID={testIDs.scale} style={styles.scale}>
        {[top, top / 2, `0${RECORD_UNIT_MAP_SHORT[unit]}`].map((label, place) => (
          <AppText key={place} type="labelSm" color={shuttleGrey.text} allowFontScaling={false} numberOfLines={1}>
            {label}
          </AppText>
        ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: { flexDirection: 'row' },
  window: { flex: 1 },
  scale: {
    width: SCALE_WIDTH,
    justifyContent: 'space-between',
    marginBottom: LABEL_ROOM,
    paddingLeft: SPACING.s8,
    borderLeftWidth: 1,
    borderColor: colors.porcelain.border,
  },
}));
