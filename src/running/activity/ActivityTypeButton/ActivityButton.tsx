import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TrackingEvent } from '@/services/analytics';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

export interface ActivityButtonProps {
  title: string;
  backgroundColor?: string;
  /** Drawn over the colour. */
  backgroundGradient?: ReactNode;
  /** The tile's width in a row. */
  flexBasis?: number;
  smallIcon: ReactNode;
  largeIcon: ReactNode;
  onPress: () => void;
  trackingEvent?: TrackingEvent;
  testId?: string;
}

/** How a tile's two icons are drawn. */
export const TILE_ICONS = {
  small: { size: 20, color: COLORS_V2.primary.white },
  large: { size: 52, color: hexWithOpacity(COLORS_V2.primary.white, 0.4) },
};

/** A coloured tile that starts something. */
export function ActivityButton({
  title,
  backgroundColor,
  backgroundGradient,
  flexBasis,
  smallIcon,
  largeIcon,
  onPress,
  trackingEvent,
  testId,
}: ActivityButtonProps) {
  const { whiteBackground } = useThemeColors();
  return (
    <View style={{ flexBasis }}>
      <AppTouchable
        testID={testId}
        onPress={onPress}
        trackingEvent={trackingEvent}
        style={[styles.tile, { backgroundColor }]}
      >
        {backgroundGradient}
        <LinearGradient
          colors={[hexWithOpacity(whiteBackground, 0.4), hexWithOpacity(whiteBackground, 0)]}
          style={StyleSheet.absoluteFill}
        >
          <View style={styles.largeIcon}>{largeIcon}</View>
        </LinearGradient>
        <View>{smallIcon}</View>
        <AppText type="titleXs" color={COLORS_V2.primary.white} allowFontScaling={false} lineHeight={SPACING.s16}>
          {title}
        </AppText>
      </AppTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    height: 78,
    justifyContent: 'space-between',
    padding: SPACING.s12,
    borderRadius: SPACING.s8,
    overflow: 'hidden',
  },
  largeIcon: { position: 'absolute', right: -SPACING.s4, bottom: -SPACING.s4 },
});
