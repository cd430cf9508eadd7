import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SPACING, useThemeColors } from '@/ui/theme';

interface PageDotsProps {
  count: number;
  pageWidth: number;
  /** How far the pages have been scrolled. */
  offset: Animated.Value;
  /** Of the pages that aren't shown. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** One for each of the pages side by side. The current one's is larger and in the accent colour, and follows the finger. */
export function PageDots({ count, pageWidth, offset, color, style }: PageDotsProps) {
  const colors = useThemeColors();
  return (
    <View aria-hidden style={[styles.row, style]}>
      {Array.from({ length: count }, (_, page) => {
        const nearness = offset.interpolate({
          inputRange: [page - 1, page, page + 1].map((each) => each * pageWidth),
          outputRange: [0, 1, 0],
          extrapolate: 'clamp',
        });
        const scale = nearness.interpolate({ inputRange: [0, 1], outputRange: [1, 1.4] });
        return (
          <Animated.View
            key={page}
            style={[styles.dot, { backgroundColor: color ?? colors.darkGrey, transform: [{ scale }] }]}
          >
            <Animated.View style={[styles.dot, { backgroundColor: colors.burntSienna, opacity: nearness }]} />
          </Animated.View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: SPACING.s12, pointerEvents: 'none' },
  dot: { width: SPACING.s8, height: SPACING.s8, borderRadius: SPACING.s4 },
});
