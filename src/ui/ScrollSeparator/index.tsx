import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { COLORS_V2, useThemeColors } from '@/ui/theme';

export { updateSeparator } from './updateSeparator';

interface ScrollSeparatorProps {
  hide?: boolean;
  /** Decides alone when given: the line follows the scroll without redrawing the screen. */
  animatedHide?: SharedValue<boolean>;
  lineColor?: string;
  style?: StyleProp<ViewStyle>;
}

const HIDDEN = COLORS_V2.primary.transparent;

/** The line that lifts a header from the content scrolled under it; also a plain divider. */
export function ScrollSeparator({ hide, animatedHide, lineColor, style }: ScrollSeparatorProps) {
  const colors = useThemeColors();
  const color = lineColor ?? colors.porcelain.border;
  if (animatedHide) return <AnimatedScrollSeparator animatedHide={animatedHide} lineColor={color} style={style} />;
  return <View style={[{ borderBottomWidth: 1, borderBottomColor: hide ? HIDDEN : color }, style]} />;
}

type AnimatedScrollSeparatorProps = Required<Pick<ScrollSeparatorProps, 'animatedHide' | 'lineColor'>> &
  Pick<ScrollSeparatorProps, 'style'>;

export function AnimatedScrollSeparator({ animatedHide, lineColor, style }: AnimatedScrollSeparatorProps) {
  const lineStyle = useAnimatedStyle(() => ({ borderBottomColor: animatedHide.get() ? HIDDEN : lineColor }));
  return <Animated.View style={[{ borderBottomWidth: 1 }, lineStyle, style]} />;
}
