/*
 * Paints the glow from two stacked gradients. The kind of day and the theme pick an entry of
 * GLOWS, whose colours the radial gradient spreads until they end in the page background. A linear
 * gradient on top then fades into that same background, so the glow has no visible lower edge.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { RadialGradientBackground } from '@/ui/RadialGradientBackground';
import { COLORS_V2, hexWithOpacity, useTheme, useThemeColors } from '@/ui/theme';

const { darkNeptune, burntSienna, neptune } = COLORS_V2.primary;
const { oceanBlue } = COLORS_V2.secondary;

/** The centre lies at this share of the width, and so far down; the glow reaches as far beyond the width. */
const GLOWS = {
  workout: {
    light: { colors: [hexWithOpacity(darkNeptune, 0.2)], across: 0.5, down: 50 },
    dark: { colors: [hexWithOpacity(burntSienna, 0.6)], across: 0.9, down: 50 },
  },
  rest: {
    light: { colors: [hexWithOpacity(neptune, 0.4), hexWithOpacity(oceanBlue, 0.3)], across: 0.1, down: 200 },
    dark: { colors: [hexWithOpacity(neptune, 0.5), hexWithOpacity(oceanBlue, 0.5)], across: 0.1, down: 200 },
  },
};

/** The glow behind the top of the page, which scrolls with it. */
export function TodayBackgroundGradient({ isRestDay }: { isRestDay: boolean }) {
  const { width, height } = useWindowDimensions();
  const { background } = useThemeColors();
  // In a window 400 wide, a workout day in the dark theme has its centre at x 360, y 50 and a
  // radius of 450.
  const { colors, across, down } = GLOWS[isRestDay ? 'rest' : 'workout'][useTheme()];
  // The layer starts 200 above its parent, so a centre with down at 200 lies level with the
  // parent's top. The fade is clear down to 0.3 of the height and opaque from 0.6.
  return (
    <View style={[styles.layer, { height }]}>
      <RadialGradientBackground
        canvasWidth={width}
        canvasHeight={height}
        radialCenterX={across * width}
        radialCenterY={down}
        radiusSize={width + down}
        colors={[...colors, background]}
      />
      <LinearGradient
        colors={[hexWithOpacity(background, 0), background]}
        locations={[0.3, 0.6]}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: -200, left: 0, right: 0, pointerEvents: 'none' },
});
