import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TrackingEvent } from '@/services/analytics';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { hexWithOpacity, SPACING, textOn, useThemeColors } from '@/ui/theme';

export interface ActivityButtonProps {
  title: string;
  backgroundColor: string;
  /** The tile's width in a row. */
  flexBasis?: number;
  /** Draws it small over the title, and large and faint in the corner. */
  icon: (look: { size: number; color: string }) => ReactNode;
  onPress: () => void;
  trackingEvent?: TrackingEvent;
  testId?: string;
}

/** A coloured tile that starts something. */
export function ActivityButton({
  title,
  backgroundColor,
  flexBasis,
  icon,
  onPress,
  trackingEvent,
  testId,
}: ActivityButtonProps) {
  const { whiteBackground } = useThemeColors();
  const color = textOn(backgroundColor);
  return (
    <View style={{ flexBasis }}>
      <AppTouchable
        testID={testId}
        onPress={onPress}
        trackingEvent={trackingEvent}
        style={[styles.tile, { backgroundColor }]}
      >
        <LinearGradient
          colors={[hexWithOpacity(whiteBackground, 0.4), hexWithOpacity(whiteBackground, 0)]}
          style={StyleSheet.absoluteFill}
        >
          <View style={styles.largeIcon}>{icon({ size: 52, color: hexWithOpacity(color, 0.4) })}</View>
        </LinearGradient>
        <View>{icon({ size: 20, color })}</View>
        <AppText type="titleXs" color={color} allowFontScaling={false} lineHeight={SPACING.s16}>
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
