import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { PremiumGradient } from '@/ui/PremiumGradient';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

export interface CardFrameProps {
  borderColor?: string;
  borderOpacity?: number;
  /** Used as it is, in place of colour and opacity. */
  customBorderColor?: string;
  borderWidthOverride?: number;
  backgroundColor?: string;
  backgroundOpacity?: number;
  gradient?: boolean;
  /** Two colours; any other number gives the app's own gradient. */
  gradientColors?: string[];
  gradientOpacity?: number;
  hasPrimaryButton: boolean;
  children: ReactNode;
}

/** The card's border and what lies behind its content: a fill, two colours or the app's own gradient. */
export function CardFrame({
  borderColor,
  borderOpacity = 1,
  customBorderColor,
  borderWidthOverride = 2,
  backgroundColor = COLORS_V2.primary.codBlack,
  backgroundOpacity = 1,
  gradient,
  gradientColors,
  gradientOpacity = 1,
  hasPrimaryButton,
  children,
}: CardFrameProps) {
  const colors = useThemeColors();
  const border: ViewStyle = {
    borderWidth: borderWidthOverride,
    borderColor: customBorderColor ?? hexWithOpacity(borderColor ?? colors.neptune, borderOpacity),
  };
  if (!gradient) {
    return (
      <View style={[styles.card, border, { backgroundColor: hexWithOpacity(backgroundColor, backgroundOpacity) }]}>
        {children}
      </View>
    );
  }
  const [from, to, ...more] = gradientColors ?? [];
  const isPair = from && to && more.length === 0;
  return (
    // A translucent gradient gets a base when a button must stand out from it.
    <View style={[styles.card, isPair && hasPrimaryButton && { backgroundColor: colors.white }]}>
      {isPair ? (
        <LinearGradient
          colors={[hexWithOpacity(from, gradientOpacity), hexWithOpacity(to, gradientOpacity)]}
          locations={[0.2, 1]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0.9 }}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <PremiumGradient />
      )}
      <View style={[styles.card, border]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ card: { borderRadius: SPACING.s16, overflow: 'hidden' } });
