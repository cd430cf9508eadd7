import { type ReactNode, useEffect } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ActivityStatus } from '@/running/recording/model';
import { makeStyles, SPACING } from '@/ui/theme';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { ActivityHeaderMetricsV2 } from './ActivityHeaderMetrics';
import { ActivityHeaderMetricsFull } from './ActivityHeaderMetricsFull';
import type { RecordHeaderProps } from './figures';
import { RecordProgressSteps } from './RecordProgressSteps';
import { ActivityCurrentStep, ActivityNextStep } from './StepRows';

interface RecordActivityHeaderV2Props extends RecordHeaderProps {
  isFullScreen?: boolean;
  /** The height of the controls, where the grown sheet ends. */
  bottomInset?: number;
  noShadow?: boolean;
  /** The banners. They hang from under the steps, in front of the sheet too. */
  children?: ReactNode;
  bannersHeight?: number;
}

/** How far the header's rounded edge reaches over what follows it. */
export const HEADER_OVERLAP = SPACING.s16;

/** Spares a browser the layout of the whole page at every new figure, but not for one of a row's or column's parts. */
const SELF_CONTAINED = [StyleSheet.absoluteFill, Platform.select({ web: { contain: 'strict' } as object })];

const FIRST_HEIGHT = 200;
const SPRING = { damping: 20, mass: 0.01, stiffness: 10 };

/**
 * The steps and figures at the top of the screen, and behind them a sheet that grows down over the map to show the
 * figures large. Its layers are children of the screen itself: outside its parent a view gets no touches.
 */
export function RecordActivityHeaderV2({
  activityStatus,
  steps,
  currentStepIndex,
  figures,
  laps,
  averageSpeedMS,
  WithProgress,
  isFullScreen,
  bottomInset = 0,
  noShadow,
  children,
  bannersHeight = 0,
}: RecordActivityHeaderV2Props) {
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const [blockHeight, onLayoutBlock] = useMeasuredHeight();
  const fullHeight = useWindowDimensions().height - insets.bottom - bottomInset;
  const hasStarted = activityStatus !== ActivityStatus.INACTIVE;
  const hideLap = currentStepIndex === 0;

  const height = useSharedValue(FIRST_HEIGHT);
  const target = isFullScreen ? fullHeight : blockHeight;
  useEffect(() => height.set(withSpring(target, SPRING)), [height, target]);
  const growing = useAnimatedStyle(() => ({ height: height.get() }));

  return (
    <>
      <View
        onLayout={onLayoutBlock}
        style={[styles.block, { paddingTop: insets.top + SPACING.s28 }, !isFullScreen && !noShadow && styles.shadow]}
      >
        <ActivityCurrentStep steps={steps} currentStepIndex={currentStepIndex} hasStarted={hasStarted} />
        <ActivityNextStep steps={steps} currentStepIndex={currentStepIndex} />
        {steps.length > 0 && (
          <RecordProgressSteps
            flatSteps={steps}
            currentStepIndex={currentStepIndex}
            WithProgress={WithProgress}
            averageWorkoutSpeed={averageSpeedMS}
            laps={laps}
          />
        )}
        {!isFullScreen && <ActivityHeaderMetricsV2 {...figures} hideLap={hideLap} />}
      </View>
      {blockHeight > 0 && <View style={[styles.banners, { top: blockHeight - HEADER_OVERLAP }]}>{children}</View>}
      <Animated.View style={[styles.sheet, growing]}>
        {isFullScreen && (
          <View
            style={[SELF_CONTAINED, { height: fullHeight, paddingTop: blockHeight - HEADER_OVERLAP + bannersHeight }]}
          >
            <ActivityHeaderMetricsFull {...figures} hideLap={hideLap} />
          </View>
        )}
      </Animated.View>
    </>
  );
}

const useStyles = makeStyles((colors) => {
  const surface = {
    backgroundColor: colors.background,
    borderBottomLeftRadius: HEADER_OVERLAP,
    borderBottomRightRadius: HEADER_OVERLAP,
  };
  const layer = { position: 'absolute', left: 0, right: 0 } as const;
  return {
    sheet: { ...surface, ...layer, zIndex: 1, top: 0, overflow: 'hidden' },
    banners: { ...layer, zIndex: 2, pointerEvents: 'box-none' },
    block: { ...surface, zIndex: 3, paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s16 },
    shadow: { boxShadow: `0px 2px 8px 0px ${colors.cardShadow}` },
  };
});
