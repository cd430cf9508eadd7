import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { COLORS_V2, hexToRGB, hexWithOpacity, type Themes, useTheme } from '@/ui/theme';

type GradientConfiguration = Pick<LinearGradientProps, 'colors' | 'locations' | 'start' | 'end'>;

interface PremiumGradientProps {
  style?: StyleProp<ViewStyle>;
  themeOverride?: Themes;
  customGradientConfiguration?: LinearGradientProps;
}

/** The accent colours running from corner to corner; fills its parent, behind what is drawn after it. */
export function PremiumGradient({ style, themeOverride, customGradientConfiguration }: PremiumGradientProps) {
  const theme = useTheme(themeOverride);
  const { dimming, ...gradient } = DEFAULT_PREMIUM_GRADIENT_CONFIGURATION[theme];
  return (
    <View style={[StyleSheet.absoluteFill, styles.clipped, style]}>
      <LinearGradient {...(customGradientConfiguration ?? gradient)} style={StyleSheet.absoluteFill} />
      {!customGradientConfiguration && <View style={[StyleSheet.absoluteFill, { backgroundColor: dimming }]} />}
    </View>
  );
}

const { black, neptune, burntSienna, codBlack } = COLORS_V2.primary;

export const DEFAULT_PREMIUM_GRADIENT_CONFIGURATION: Record<Themes, GradientConfiguration & { dimming: string }> = {
  light: {
    start: { x: 0, y: 0 },
    end: { x: 1, y: 1 },
    locations: [0, 0.4, 0.9],
    colors: [hexToRGB(black, 1), hexToRGB(neptune, 1), hexToRGB(burntSienna, 1)],
    dimming: hexWithOpacity(codBlack, 0.8),
  },
  dark: {
    start: { x: 0, y: 0 },
    end: { x: 1, y: 1 },
    locations: [0, 1],
    colors: [hexToRGB(neptune, 0.6), hexToRGB(burntSienna, 0.6)],
    dimming: hexWithOpacity(codBlack, 0.6),
  },
};

const styles = StyleSheet.create({ clipped: { overflow: 'hidden' } });
