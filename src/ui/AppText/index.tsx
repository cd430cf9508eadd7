import { type ReactNode } from 'react';
import { StyleSheet, Text, type TextProps, type TextStyle, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';

import { hexWithOpacity, makeStyles, useThemeColors } from '@/ui/theme';

import { Markdown } from './Markdown';
import { TEXT_TYPES, type TextType } from './textTypes';

export * from './textTypes';

export const textTypeProps = { ...TEXT_TYPES };

export interface AppTextProps extends TextProps, Pick<TextStyle, 'textAlign' | 'textTransform' | 'lineHeight'> {
  type?: TextType;
  /** The theme's text colour unless given. */
  color?: string;
  opacity?: number;
  underline?: boolean;
  /** Digits of equal width, so that running figures don't shift sideways. */
  usesTabularNums?: boolean;
  animatedStyle?: AnimatedStyle<ViewStyle>;
  /** The children are one Markdown text. */
  markdown?: boolean;
  children?: ReactNode;
}

export function AppText({
  type,
  color,
  opacity,
  underline,
  usesTabularNums,
  animatedStyle,
  markdown,
  textAlign,
  textTransform,
  lineHeight,
  style,
  children,
  ...textProps
}: AppTextProps) {
  const themeStyles = useThemeStyles();
  const themeColor = useThemeColors().codBlack;
  const tint =
    opacity !== undefined
      ? { color: hexWithOpacity(color ?? themeColor, opacity) }
      : color
        ? { color }
        : themeStyles.text;
  const digits = usesTabularNums && styles.tabular;
  const rowName = type && type in textTypeProps ? type : 'bodySm';

  if (markdown && !animatedStyle) {
    const { fontSize, lineHeight: rowHeight } = textTypeProps[rowName];
    return <Markdown style={[{ fontSize, lineHeight: rowHeight }, tint, digits]}>{String(children)}</Markdown>;
  }

  const text = (
    <Text
      maxFontSizeMultiplier={textTypeProps[rowName].maxFontSizeMultiplier}
      {...textProps}
      style={[
        typeStyles[rowName],
        tint,
        underline && styles.underline,
        (textAlign || textTransform || lineHeight !== undefined) && { textAlign, textTransform, lineHeight },
        style,
        digits,
      ]}
    >
      {children}
    </Text>
  );
  return animatedStyle ? <Animated.View style={animatedStyle}>{text}</Animated.View> : text;
}

const useThemeStyles = makeStyles((colors) => ({ text: { color: colors.codBlack } }));

const styles = StyleSheet.create({
  tabular: { fontVariant: ['tabular-nums'] },
  underline: { textDecorationLine: 'underline' },
});

const typeStyles = StyleSheet.create(
  Object.fromEntries(
    Object.entries(TEXT_TYPES).map(([type, { maxFontSizeMultiplier: _, ...style }]) => [type, style]),
  ) as Record<TextType, TextStyle>,
);
