import { lazy, type ReactNode, Suspense } from 'react';
import { StyleSheet, Text, type TextProps, type TextStyle, type ViewStyle } from 'react-native';
import type { AnimatedStyle } from 'react-native-reanimated';

import { shrinkToFit, useEnlargedText } from '@/platform/textSize';
import { COLORS_V2, hexWithOpacity, useTheme } from '@/ui/theme';

import { Markdown } from './Markdown';
import { pressOnEnter } from './pressOnEnter';
import { readPaces } from './readPaces';
import { TEXT_TYPES, type TextType } from './textTypes';

export * from './textTypes';

/** Few texts move, and every screen has texts: the first one would wait for the animation library. */
const AnimatedView = lazy(async () => ({ default: (await import('react-native-reanimated')).default.View }));

export const textTypeProps = { ...TEXT_TYPES };

export interface AppTextProps extends TextProps, Pick<TextStyle, 'textAlign' | 'lineHeight'> {
  /** Capitals for words, but not for units, are written by `capitaliseWords`. */
  textTransform?: 'uppercase' | 'lowercase';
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
  const theme = useTheme();
  const rowName = type && type in textTypeProps ? type : 'bodySm';
  const row = textTypeProps[rowName];
  const { maxFontSizeMultiplier: givenLimit, allowFontScaling = true } = textProps;
  const maxFontSizeMultiplier = givenLimit === undefined ? row.maxFontSizeMultiplier : givenLimit;
  const enlarged = useEnlargedText(
    { fontSize: row.fontSize, lineHeight: lineHeight ?? row.lineHeight },
    allowFontScaling ? (maxFontSizeMultiplier ?? Infinity) : 1,
  );
  const digits = usesTabularNums && styles.tabular;
  const tint =
    opacity !== undefined
      ? { color: hexWithOpacity(color ?? COLORS_V2[theme].codBlack, opacity) }
      : color
        ? { color }
        : themeTints[theme];

  if (markdown && !animatedStyle) {
    const size = { fontSize: row.fontSize, lineHeight: row.lineHeight };
    return <Markdown style={[size, tint, enlarged, digits]}>{String(children)}</Markdown>;
  }

  const text = (
    <Text
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      onLayout={textProps.adjustsFontSizeToFit ? shrinkToFit : undefined}
      {...pressOnEnter(textProps.onPress)}
      {...readPaces(children)}
      {...textProps}
      style={[
        typeStyles[rowName],
        tint,
        underline && styles.underline,
        (textAlign || textTransform || lineHeight !== undefined) && { textAlign, textTransform, lineHeight },
        enlarged,
        style,
        digits,
      ]}
    >
      {children}
    </Text>
  );
  if (!animatedStyle) return text;
  return (
    <Suspense fallback={null}>
      <AnimatedView style={animatedStyle}>{text}</AnimatedView>
    </Suspense>
  );
}

const styles = StyleSheet.create({
  tabular: { fontVariant: ['tabular-nums'] },
  underline: { textDecorationLine: 'underline' },
});

const themeTints = StyleSheet.create({
  light: { color: COLORS_V2.light.codBlack },
  dark: { color: COLORS_V2.dark.codBlack },
});

const typeStyles = StyleSheet.create(
  Object.fromEntries(
    Object.entries(TEXT_TYPES).map(([type, { maxFontSizeMultiplier: _, ...style }]) => [type, style]),
  ) as Record<TextType, TextStyle>,
);
