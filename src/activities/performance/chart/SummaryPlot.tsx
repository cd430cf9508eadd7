import { type ComponentRef, useMemo, useRef, useState } from 'react';
import { type AccessibilityActionEvent, ScrollView, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { spoken } from '@/text/spoken';
import { RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppText } from '@/ui/AppText';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { TOUCH_ACTION } from '@/ui/touchAction';

import { ActivitiesSummaryBars, GridBarLines, LABEL_ROOM } from './ActivitiesSummaryBars';
import {
  type ActivitiesTimeWindows,
  getActivitySummaryChartData,
  getScaleTop,
  nearestPoint,
  type Period,
  PERIOD_WIDTH,
  placePoints,
  pointsBetween,
} from './chartData';
import { activitiesSummaryChartTestIDs as testIDs } from './testIDs';

interface SummaryPlotProps {
  data: readonly Period[];
  timeWindow: ActivitiesTimeWindows;
  unit: UnitOfMeasurementV2;
  height: number;
  fill: string;
  /** The start of the selected period, and its dates in words. */
  selected: number;
  selectedName: string;
  onSelect(start: number): void;
}

/** Sooner than this a finger that moves scrolls; later it moves the selection. */
const PRESS_DELAY_MS = 100;
/** The view, and at least half of its width on either side. */
const DRAWN_WINDOWS = 3;
const SCALE_WIDTH = SPACING.s40;
const ADJUSTMENTS = [{ name: 'increment' }, { name: 'decrement' }];

/** The scrolling bars and their scale. Years are metres wide: only the periods near the view are drawn. */
export function SummaryPlot({
  data,
  timeWindow,
  unit,
  height,
  fill,
  selected,
  selectedName,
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
    // Bars come and go a window's width at a time, so that most of a scroll draws nothing.
    const drawnUntil = width - Math.round(back / windowWidth - 1) * windowWidth;
    return { top: getScaleTop(inView.length ? inView : points, timeWindow), drawnUntil };
  };
  const { top, drawnUntil } = viewAt(scrolledBack);

  const follow = (offset: number) => {
    const back = width - windowWidth - offset;
    const view = viewAt(back);
    if (view.top !== top || view.drawnUntil !== drawnUntil) setScrolledBack(back);
  };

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

  const adjust = ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => {
    const point = points[points.findIndex(({ x }) => x === selected) + (actionName === 'increment' ? 1 : -1)];
    if (!point) return;
    onSelect(point.x);
    scroller.current?.scrollTo({ x: point.left - windowWidth / 2, animated: false });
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
            <GestureDetector gesture={press}>
              <View
                collapsable={false}
                accessible
                role="slider"
                aria-label={spoken.distance}
                aria-valuemin={0}
                aria-valuemax={points.length}
                aria-valuenow={points.findIndex(({ x }) => x === selected) + 1}
                aria-valuetext={selectedName}
                accessibilityActions={ADJUSTMENTS}
                onAccessibilityAction={adjust}
                style={{ width, height }}
              >
                <ActivitiesSummaryBars
                  points={pointsBetween(points, drawnUntil - DRAWN_WINDOWS * windowWidth, drawnUntil)}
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
