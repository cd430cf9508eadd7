import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import type { CellGradient } from '@/ui/Cell';
import { SPACING, type ThemeColors, useThemeColors } from '@/ui/theme';

interface DistanceProgressBarProps {
  /** Both in the same unit, whichever it is. */
  distance?: number | null;
  targetDistance?: number | null;
  /** Counts only with a stop for each of its colours. */
  activeGradient?: CellGradient;
  inactiveColor?: string;
}

/** From this share of its target on, a shoe is nearly worn out. */
const WORN = 0.8;

/** How much of its life a shoe has run. Without a target nobody knows. */
export function DistanceProgressBar({
  distance,
  targetDistance,
  activeGradient,
  inactiveColor,
}: DistanceProgressBarProps) {
  const colors = useThemeColors();
  if (!targetDistance) return null;

  const share = Math.min((distance ?? 0) / targetDistance, 1);
  const isComplete = activeGradient && activeGradient.colors.length === activeGradient.locations?.length;
  return (
    <View style={[styles.track, { backgroundColor: inactiveColor ?? colors.porcelain.shuttleGrey }]}>
      <LinearGradient
        {...(isComplete ? activeGradient : wearGradient(share, colors))}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={[styles.filled, { width: `${share * 100}%` }]}
      />
    </View>
  );
}

const wearGradient = (share: number, { green, red }: ThemeColors): CellGradient =>
  share > WORN
    ? { colors: [green, red], locations: [WORN + 1 - share, 1] }
    : { colors: [green, green], locations: [0, 1] };

const styles = StyleSheet.create({
  track: { height: SPACING.s4, borderRadius: SPACING.s100 },
  filled: { height: SPACING.s4, borderRadius: 14 },
});
