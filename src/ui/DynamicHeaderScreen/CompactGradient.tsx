import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';

import { hexWithOpacity, useThemeColors } from '@/ui/theme';

interface CompactGradientProps {
  color?: string;
  fadeToColor: string;
  fade: AnimatedStyle<ViewStyle>;
}

/** Behind the small header. Most of it lies above the screen, so that only the calm end of the gradient shows. */
export function CompactGradient({ color, fadeToColor, fade }: CompactGradientProps) {
  const { porcelain } = useThemeColors();
  return (
    <Animated.View style={[styles.layer, { backgroundColor: color, borderBottomColor: porcelain.border }, fade]}>
      <LinearGradient colors={[hexWithOpacity(fadeToColor, 0), fadeToColor]} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '240%', borderBottomWidth: 1 },
});
