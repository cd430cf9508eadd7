/*
 * Draws a small round badge from four nested circles, in shades derived from one colour. A ring is
 * no border but the padding of a circle, through which its own background shows around the next
 * one. With the defaults in the dark theme, 36 across less 1 and 2 on either side leaves 30 for
 * the middle.
 */
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { isIOS } from '@/platform/device';
import { getPlanColors } from '@/running/plan/look/getPlanColors';
import { AppText } from '@/ui/AppText';
import { COLORS_V2, hexWithOpacity, Themes, useTheme } from '@/ui/theme';

interface RadialIconProps {
  color: string;
  /**
   * Shown when icon is null or undefined. Any other value, even an empty string, takes its place.
   */
  iconText?: string;
  /** Takes the text's place. */
  icon?: ReactNode;
  shadowColor?: string;
  /** The badge's whole width. */
  radius?: number;
  /** The outer ring, which only the dark theme has. */
  padding?: number;
  paddingInner?: number;
  fontSize?: number;
  lineHeight?: number;
}

/** A round badge in a plan's colour. */
export function RadialIcon({
  color,
  iconText,
  icon,
  shadowColor,
  radius = 36,
  padding = 1,
  paddingInner = 2,
  fontSize = 12,
  lineHeight = 15,
}: RadialIconProps) {
  // Zero padding lets the next circle cover the outermost one, so the ring vanishes without a
  // change in the badge's size.
  const outerRing = useTheme() === Themes.dark ? padding : 0;
  const colors = getPlanColors(color);
  // Half the width makes a circle: 36 gives corners of 18. The smaller circles inside get the same
  // value, which is more than they need and still rounds them fully.
  const circle = (backgroundColor: string, ring = 0) => ({ borderRadius: radius / 2, backgroundColor, padding: ring });
  // These shadow properties are for iOS. Elsewhere, or without a colour, this is a falsy entry,
  // which a style array ignores.
  const glow = !!shadowColor && isIOS() && { shadowColor, shadowOpacity: 1, shadowRadius: 80 };

  return (
    <View aria-hidden style={[{ width: radius, height: radius }, circle(colors.lightBgColor, outerRing), glow]}>
      <View style={[styles.fill, circle(colors.color, paddingInner)]}>
        <View style={[styles.fill, circle(colors.darkBgColor)]}>
          <View style={[styles.centre, circle(VEIL)]}>
            {icon ?? (
              <AppText
                type="labelBoldSm"
                color={COLORS_V2.primary.white}
                allowFontScaling={false}
                style={[styles.slanted, { fontSize, lineHeight }]}
              >
                {iconText}
              </AppText>
            )}
          </View>
        </View>
      </View>
    </View>
  );
}

/**
 * Darkens the innermost circle by half, so that the white icon or text stands out from any plan
 * colour.
 */
const VEIL = hexWithOpacity(COLORS_V2.primary.black, 0.5);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  // Slanted letters reach out of their box, where Android would cut them.
  slanted: { fontStyle: 'italic', ...Platform.select({ web: {}, android: { overflow: 'visible' } as const }) },
});
