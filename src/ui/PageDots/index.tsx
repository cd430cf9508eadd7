import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SPACING, useThemeColors } from '@/ui/theme';

interface PageDotsProps {
  count: number;
  pageWidth: number;
  /** How far the pages have been scrolled. */
  offset: Animated.Value;
  /** Of the pages that aren't shown. */
  color?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** One for each of the pages side by side. The current one's is larger and in the accent colour, and follows the finger. */
export function PageDots({ count, pageWidth, offset, color, size = SPACING.s8, style }: PageDotsProps) {
  const colors = useThemeColors();
  const dot = { width: size, height: size, borderRadius: size / 2 };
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
            style={[dot, { backgroundColor: color ?? colors.darkGrey, transform: [{ scale }] }]}
          >
            <Animated.View style={[dot, { backgroundColor: colors.burntSienna, opacity: nearness }]} />
          </Animated.View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: SPACING.s12, pointerEvents: 'none' },
});
