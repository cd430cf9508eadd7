import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { cubicBezier, FadeOut } from 'react-native-reanimated';

import { isIOS } from '@/platform/device';
import { spoken } from '@/text/spoken';
import { AppImage, type AppImageProps } from '@/ui/AppImage';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { ANIMATION_DELAY, ANIMATION_DURATION } from '@/ui/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { COLORS_V2, hexWithOpacity, HIT_SLOP, SPACING, Themes, useTheme, useThemeColors } from '@/ui/theme';

import { type ActionCardButton, CardButtons } from './CardButtons';
import { CardFrame, type CardFrameProps } from './CardFrame';

export type { ActionCardButton } from './CardButtons';

interface ActionCardProps extends Omit<CardFrameProps, 'children' | 'hasPrimaryButton'> {
  title: string;
  /** Of the title and the close icon. */
  titleColor?: string;
  text?: string;
  textColor?: string;
  icon?: ReactNode;
  iconRight?: ReactNode;
  primaryBtn?: ActionCardButton;
  secondaryBtn?: ActionCardButton;
  /** Does what the secondary button does. */
  closeIcon?: boolean;
  /** The fill contrasts with the theme, so the buttons take the other one. */
  darkCardBackground?: boolean;
  /** A photo behind the content, darkened. */
  backgroundImage?: AppImageProps['source'];
  verticalPaddingOverride?: number;
  stretchPrimaryBtn?: boolean;
  /** iOS only. */
  animated?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const OTHER_THEME = { light: Themes.dark, dark: Themes.light };
const MAX_SCALE = 1.5;

const ENTRY = {
  animationName: { from: { opacity: 0, transform: [{ translateY: SPACING.s24 }] } },
  animationDelay: ANIMATION_DELAY.dly400,
  animationDuration: ANIMATION_DURATION.dur300,
  animationTimingFunction: cubicBezier(0.5, 1, 0.89, 1),
  animationFillMode: 'backwards',
} as const;
const exiting = FadeOut.duration(ANIMATION_DURATION.dur200);

/** An offer or a prompt that stands out from the screen, with up to two buttons. */
export function ActionCard({
  title,
  titleColor,
  text,
  textColor,
  icon,
  iconRight,
  primaryBtn,
  secondaryBtn,
  closeIcon,
  darkCardBackground,
  backgroundImage,
  verticalPaddingOverride = SPACING.s12,
  stretchPrimaryBtn,
  animated = true,
  style,
  children,
  ...frame
}: ActionCardProps) {
  const theme = useTheme();
  const colors = useThemeColors();
  // Given no fill, the card is near-black in both themes.
  const isBlack = !frame.gradient && !frame.backgroundColor;
  const contentColor = isBlack ? COLORS_V2.primary.white : colors.codBlack;
  const buttonTheme = isBlack
    ? Themes.dark
    : darkCardBackground
      ? OTHER_THEME[theme]
      : frame.gradientColors
        ? Themes.light
        : theme;
  const isReduced = useReducedMotion();
  const moves = animated && isIOS() && !isReduced;
  const hasButtons = !!primaryBtn || !!secondaryBtn;

  return (
    <Animated.View exiting={moves ? exiting : undefined} style={[moves && ENTRY, style]}>
      <SkiaShadow type="card" canvasRadius={SPACING.s16}>
        <CardFrame {...frame} hasPrimaryButton={!!primaryBtn}>
          {backgroundImage && (
            <>
              <AppImage source={backgroundImage} style={[StyleSheet.absoluteFill, styles.picture]} />
              <View style={[StyleSheet.absoluteFill, styles.picture, styles.scrim]} />
            </>
          )}
          <View style={{ paddingHorizontal: SPACING.s16, paddingVertical: verticalPaddingOverride }}>
            <View style={[styles.header, hasButtons && !text && styles.headerOverButtons]}>
              {icon}
              <AppText
                type="titleSm"
                color={titleColor ?? contentColor}
                maxFontSizeMultiplier={MAX_SCALE}
                style={styles.title}
              >
                {title}
              </AppText>
              {iconRight}
              {closeIcon && secondaryBtn && (
                <AppTouchable
                  aria-label={spoken.close}
                  hitSlop={HIT_SLOP.s12}
                  onPress={secondaryBtn.onPress}
                  trackingEvent={secondaryBtn.trackingEvent}
                >
                  <Icon name="close" color={titleColor ?? contentColor} />
                </AppTouchable>
              )}
            </View>
            {text && (
              <AppText
                type="bodySm"
                color={textColor ?? contentColor}
                maxFontSizeMultiplier={MAX_SCALE}
                style={[styles.text, hasButtons && styles.textOverButtons]}
              >
                {text}
              </AppText>
            )}
            {children}
            {hasButtons && (
              <CardButtons
                primaryBtn={primaryBtn}
                secondaryBtn={secondaryBtn}
                stretchPrimaryBtn={stretchPrimaryBtn}
                theme={buttonTheme}
              />
            )}
          </View>
        </CardFrame>
      </SkiaShadow>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  picture: { borderRadius: 14 },
  scrim: { backgroundColor: hexWithOpacity(COLORS_V2.primary.codBlack, 0.6) },
  header: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8 },
  title: { flex: 1 },
  headerOverButtons: { marginBottom: SPACING.s12 },
  text: { marginVertical: SPACING.s8, fontWeight: FONT_WEIGHTS.medium },
  textOverButtons: { marginBottom: SPACING.s16 },
});
