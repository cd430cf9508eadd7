import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { clock } from '@/platform/clock';
import { NATIVELY } from '@/ui/motion/light';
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
  const [progress] = useState(() => new Animated.Value(0));
  const complete = useEffectEvent(onComplete);

  useEffect(() => {
    progress.setValue(isComplete ? 1 : 0);
    if (!isActive) return;
    // It tells the time, so it moves for those who want less motion too.
    const growth = Animated.timing(progress, { toValue: 1, duration, easing: Easing.linear, ...NATIVELY });
    growth.start();
    const timer = clock.setTimeout(complete, duration);
    return () => {
      growth.stop();
      clock.clearTimeout(timer);
    };
  }, [progress, duration, isActive, isComplete]);

  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, { transform: [{ scaleX: progress }] }]} />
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
  fill: { height: SPACING.s4, backgroundColor: light, transformOrigin: 'left' },
});
