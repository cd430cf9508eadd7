/*
 * Draws the two kinds of pressable card from which a goal is chosen: a slim row with an icon and a
 * chevron, and a tall one with words over a picture. Both hand testID and onPress through to the
 * touchable, and add their own tracking event, labelled with the text on the card. They keep no
 * state, so the parent decides what a press does.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TrackingEventType } from '@/services/analytics';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import type { PictureSource } from '@/ui/localImages';
import { COLORS_V2, hexWithOpacity, SPACING, Themes, useTheme, useThemeColors } from '@/ui/theme';

interface CardProps {
  /** Hexadecimal. */
  color: string;
  testID: string;
  onPress: () => void;
}

/**
 * The icon comes ready-made, so the card neither sizes nor colours it.
 */
interface GoalCardProps extends CardProps {
  icon: ReactNode;
  text: string;
  info?: string;
}

/**
 * What is left in touchable is spread first, so the tracking event and the style given here can't
 * be overridden by it.
 */
export function GoalCard({ icon, text, info, color, ...touchable }: GoalCardProps) {
  const { newGrey } = useThemeColors();
  // Adds a missing hash: 'FF8800' becomes '#FF8800', and a colour that has one stays as it is. The
  // border and the tenth-strength background both build on the result. HeaderGoalCard has no such
  // step, and uses its colour as given.
  const borderColor = color.startsWith('#') ? color : `#${color}`;
  return (
    <View style={styles.spaced}>
      <AppTouchable
        {...touchable}
        trackingEvent={{ name: 'Goal pressed', type: TrackingEventType.EVENT, properties: { label: text } }}
        style={[styles.card, styles.row, { borderColor, backgroundColor: hexWithOpacity(borderColor, 0.1) }]}
      >
        {icon}
        <View style={styles.texts}>
          <AppText type="titleSm" maxFontSizeMultiplier={1.4}>
            {text}
          </AppText>
          {!!info && (
            <AppText color={newGrey} maxFontSizeMultiplier={1.2}>
              {info}
            </AppText>
          )}
        </View>
        <Icon name="chevronRight" size={SPACING.s20} color={newGrey} />
      </AppTouchable>
    </View>
  );
}

interface HeaderGoalCardProps extends CardProps {
  title: string;
  subtitle?: string;
  backgroundImage?: PictureSource;
}

/** A large card with a picture, for the goals that most runners have. */
export function HeaderGoalCard({ title, subtitle, color, backgroundImage, ...touchable }: HeaderGoalCardProps) {
  // Dims the picture more outside the light theme. The order of the children matters too: the
  // picture lies lowest, then the gradient, then the words, as later siblings are drawn over
  // earlier ones.
  const opacity = useTheme() === Themes.light ? 0.9 : 0.6;
  // White in both themes, since the words lie on the darkened picture and not on the page.
  const { white } = COLORS_V2.primary;
  return (
    <View style={styles.spaced}>
      <AppTouchable
        {...touchable}
        trackingEvent={{ name: 'Header goal pressed', type: TrackingEventType.EVENT, properties: { label: title } }}
        style={[styles.card, styles.large, { borderColor: color }]}
      >
        {backgroundImage && (
          <AppImage
            source={backgroundImage}
            style={[StyleSheet.absoluteFill, { borderRadius: SPACING.s10, opacity }]}
          />
        )}
        <LinearGradient colors={DARKENING} style={[StyleSheet.absoluteFill, { borderRadius: SPACING.s10 }]} />
        <AppText type="titleMd" color={white} maxFontSizeMultiplier={1.4}>
          {title}
        </AppText>
        {!!subtitle && (
          <AppText color={white} maxFontSizeMultiplier={1.1}>
            {subtitle}
          </AppText>
        )}
      </AppTouchable>
    </View>
  );
}

/** Keeps the words legible on a busy picture. */
const DARKENING = [hexWithOpacity(COLORS_V2.primary.black, 0), hexWithOpacity(COLORS_V2.primary.black, 0.6)] as const;

/**
 * The large card pushes its words to the bottom, where the gradient is darkest. The layers inside
 * it use a smaller corner than the card, because they lie within its border.
 */
const styles = StyleSheet.create({
  spaced: { marginBottom: SPACING.s12 },
  card: { padding: SPACING.s16, borderRadius: SPACING.s12, borderWidth: 1.5 },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12 },
  texts: { flex: 1, gap: SPACING.s4 },
  large: { height: 160, justifyContent: 'flex-end', gap: SPACING.s4 },
});
