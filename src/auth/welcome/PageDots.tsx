import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { SPACING, useThemeColors } from '@/ui/theme';

interface PageDotsProps {
  count: number;
  pageWidth: number;
  /** How far the pages have been scrolled. */
  offset: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
}

/** The current page's dot is larger and in the accent colour; both move with the finger. */
export const PageDots = ({ count, pageWidth, offset, style }: PageDotsProps) => (
  <View style={[styles.row, style]}>
    {Array.from({ length: count }, (_, page) => (
      <Dot key={page} page={page} pageWidth={pageWidth} offset={offset} />
    ))}
  </View>
);

function Dot({ page, pageWidth, offset }: Pick<PageDotsProps, 'pageWidth' | 'offset'> & { page: number }) {
  const colors = useThemeColors();
  const size = useAnimatedStyle(() => {
    const distance = Math.min(1, Math.abs(offset.get() / pageWidth - page));
    return { transform: [{ scale: 1.4 - 0.4 * distance }] };
  });
  const accent = useAnimatedStyle(() => ({ opacity: Math.max(0, 1 - Math.abs(offset.get() / pageWidth - page)) }));
  return (
    <Animated.View style={[styles.dot, { backgroundColor: colors.darkGrey }, size]}>
      <Animated.View style={[styles.dot, { backgroundColor: colors.burntSienna }, accent]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: SPACING.s12,
    pointerEvents: 'none',
  },
  dot: { width: SPACING.s8, height: SPACING.s8, borderRadius: SPACING.s4 },
});
