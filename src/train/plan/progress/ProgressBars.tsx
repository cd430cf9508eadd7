import { StyleSheet, View } from 'react-native';

import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

/** What the segments stand for; the bar looks the same. */
export const ProgressUnits = { weeks: 'weeks', workouts: 'workouts' } as const;
export type ProgressUnits = (typeof ProgressUnits)[keyof typeof ProgressUnits];

interface ProgressBarsProps {
  totalSteps: number;
  progress: number;
  units?: ProgressUnits;
  completedColor?: string;
  displaySmallBar?: boolean;
  /** A red line after the last full segment. Of an odd number of steps it marks the exact middle. */
  displayMarker?: boolean;
}

/** A bar of one segment for each step, as many of them filled as are done. */
export function ProgressBars({
  totalSteps,
  progress,
  completedColor,
  displaySmallBar = false,
  displayMarker = false,
}: ProgressBarsProps) {
  const colors = useThemeColors();
  const full = completedColor ?? colors.darkOverlay;
  const empty = hexWithOpacity(colors.newGrey, 0.5);
  const height = displaySmallBar ? 3 : 5;

  // The middle of an odd plan lies within a week, so that week is drawn as two halves at the ends.
  const hasHalves = displayMarker && totalSteps % 2 === 1;
  const whole = hasHalves ? totalSteps - 1 : totalSteps;
  const filled = hasHalves ? progress - 1 : progress;

  const segment = (isFull: boolean, flex = 1) => [
    styles.segment,
    { flex, height, backgroundColor: isFull ? full : empty },
  ];

  return (
    <View aria-hidden style={styles.bar}>
      {hasHalves && <View style={segment(true, 0.5)} />}
      {Array.from({ length: whole }, (_, i) => (
        <View key={i} style={segment(i < filled)}>
          {displayMarker && i === filled - 1 && <View style={[styles.marker, { top: (height - MARKER_HEIGHT) / 2 }]} />}
        </View>
      ))}
      {hasHalves && <View style={segment(false, 0.5)} />}
    </View>
  );
}

const GAP = SPACING.s2;
const MARKER_HEIGHT = 45;

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: GAP },
  segment: { borderRadius: SPACING.s4 },
  marker: {
    position: 'absolute',
    right: -1.5,
    width: 1,
    height: MARKER_HEIGHT,
    backgroundColor: COLORS_V2.secondary.red,
  },
});
