/*
 * Draws a rounded button from up to three layers: a clipping container, an optional countdown
 * fill, and a touchable that carries the text and icons. Look and size come from the props used
 * here, while press, tracking and accessibility props go on to the touchable untouched. The fill
 * is a sibling behind the touchable, so it shows only as far as the pill's background lets it
 * through.
 */
import { isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { AppTouchable, type AppTouchableProps } from '@/ui/AppTouchable';
import { COLORS_V2, SPACING } from '@/ui/theme';

/** Smallest width and height. */
export const AppPillSize = {
  small: { minWidth: 100, minHeight: 40 },
  medium: { minWidth: 114, minHeight: 60 },
  mediumSlim: { minWidth: 109, minHeight: 60 },
  large: { minWidth: 200, minHeight: 60 },
} as const;

type PassedOn = 'onPress' | 'onLongPress' | 'trackingEvent' | 'haptic' | 'role' | 'aria-checked' | 'aria-label';

interface AppPillProps extends Pick<AppTouchableProps, PassedOn> {
  /**
   * An element is drawn as it is, without `textColor` or the pill's own text style; other content
   * is wrapped in AppText.
   */
  text: ReactNode;
  textColor?: string;
  /**
   * Stands above the text, in the same centred column; `leftIcon` stands beside that column.
   */
  icon?: ReactNode;
  leftIcon?: ReactNode;
  backgroundColor?: string;
  /**
   * Without a colour there is no border width either, so the pill's inner space stays the same as
   * before.
   */
  borderColor?: string;
  radius?: number;
  /**
   * Left out, the pill is as small as its content and padding allow.
   */
  minSize?: keyof typeof AppPillSize;
  padding?: number;
  /** How much of a countdown has run, from 0 to 100; fills the pill from the left. */
  timerCompletionPercentage?: number;
  completedFillColor?: string;
  /**
   * Goes on the touchable, after the pill's own styles, so it can override background, border and
   * minimum size. The clipping container doesn't get it.
   */
  style?: StyleProp<ViewStyle>;
  /** Set in upper case. */
  testID?: string;
}

export function AppPill({
  text,
  textColor,
  icon,
  leftIcon,
  backgroundColor = COLORS_V2.primary.transparent,
  borderColor,
  radius = SPACING.s20,
  minSize,
  padding = SPACING.s20,
  timerCompletionPercentage,
  completedFillColor = COLORS_V2.primary.transparent,
  style,
  testID,
  ...touchableProps
}: AppPillProps) {
  // The container's hidden overflow cuts off the part of the fill that starts left of the pill.
  // The added width makes up for that shift: at 40 percent with radius 20 the fill starts at -20
  // and is 55% wide. The double negation turns a 0 into false, because React Native can't render a
  // bare number inside a View.
  return (
    <View style={[styles.container, { borderRadius: radius }]}>
      {!!timerCompletionPercentage && (
        <View
          style={[
            styles.fill,
            {
              // Starts outside, so that the rounded end shows only at the front.
              left: -radius,
              width: `${timerCompletionPercentage + 0.75 * radius}%`,
              borderRadius: radius,
              backgroundColor: completedFillColor,
            },
          ]}
        />
      )}
      <AppTouchable
        {...touchableProps}
        testID={testID?.toUpperCase()}
        style={[
          styles.pill,
          { borderRadius: radius, backgroundColor },
          !!borderColor && { borderWidth: 2, borderColor },
          minSize && AppPillSize[minSize],
          style,
        ]}
      >
        <View style={[styles.content, { paddingHorizontal: padding }]}>
          {leftIcon}
          <View style={styles.column}>
            {icon}
            {isValidElement(text) ? (
              text
            ) : (
              <AppText type="bodyMd" color={textColor} style={styles.text}>
                {text}
              </AppText>
            )}
          </View>
        </View>
      </AppTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { overflow: 'hidden' },
  fill: { position: 'absolute', top: 0, bottom: 0 },
  pill: { alignItems: 'center', justifyContent: 'center' },
  content: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s10, paddingVertical: SPACING.s2 },
  column: { alignItems: 'center' },
  text: { fontWeight: FONT_WEIGHTS.medium, textAlign: 'center' },
});
