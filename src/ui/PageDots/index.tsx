import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { SPACING, useThemeColors } from '@/ui/theme';

interface PageDotsProps {
  count: number;
  pageWidth: number;
  /** How far the pages have been scrolled. */
  offset: SharedValue<number>;
  /** Of the pages that aren't shown. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** One for each of the pages side by side. The current one's is larger and in the accent colour, and follows the finger. */
export const PageDots = ({ count, style, ...dot }: PageDotsProps) => (
  <View aria-hidden style={[styles.row, style]}>
    {Array.from({ length: count }, (_, page) => (
      <Dot key={page} page={page} {...dot} />
    ))}
  </View>
);

function Dot({ page, pageWidth, offset, color }: Omit<PageDotsProps, 'count' | 'style'> & { page: number }) {
  const colors = useThemeColors();
  const size = useAnimatedStyle(() => ({
    transform: [{ scale: 1 + 0.4 * Math.max(0, 1 - Math.abs(offset.get() / pageWidth - page)) }],
  }));
  const accent = useAnimatedStyle(() => ({ opacity: Math.max(0, 1 - Math.abs(offset.get() / pageWidth - page)) }));
  return (
    <Animated.View style={[styles.dot, { backgroundColor: color ?? colors.darkGrey }, size]}>
      <Animated.View style={[styles.dot, { backgroundColor: colors.burntSienna }, accent]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: SPACING.s12, pointerEvents: 'none' },
  dot: { width: SPACING.s8, height: SPACING.s8, borderRadius: SPACING.s4 },
});
