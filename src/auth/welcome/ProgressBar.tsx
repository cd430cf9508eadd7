import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, ReduceMotion, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { clock } from '@/platform/clock';
import { COLORS_V2, hexWithOpacity, SPACING } from '@/ui/theme';

interface ProgressBarProps {
  /** Milliseconds. */
  duration: number;
  isActive: boolean;
  isComplete: boolean;
  /** Only when the bar has filled by itself. */
  onComplete: () => void;
}

/** How much is left of a story. */
export function ProgressBar({ duration, isActive, isComplete, onComplete }: ProgressBarProps) {
  const progress = useSharedValue(0);
  const fill = useAnimatedStyle(() => ({ width: `${progress.get() * 100}%` }));
  const complete = useEffectEvent(onComplete);

  useEffect(() => {
    progress.set(isComplete ? 1 : 0);
    if (!isActive) return;
    // It tells the time, so it moves for those who want less motion too.
    progress.set(withTiming(1, { duration, easing: Easing.linear, reduceMotion: ReduceMotion.Never }));
    const timer = clock.setTimeout(complete, duration);
    return () => clock.clearTimeout(timer);
  }, [progress, duration, isActive, isComplete]);

  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, fill]} />
    </View>
  );
}

const { codBlack: light } = COLORS_V2.dark;

const styles = StyleSheet.create({
  track: {
    flex: 1,
    height: SPACING.s4,
    marginHorizontal: SPACING.s2,
    borderRadius: SPACING.s2,
    overflow: 'hidden',
    backgroundColor: hexWithOpacity(light, 0.3),
  },
  fill: { height: SPACING.s4, backgroundColor: light },
});
