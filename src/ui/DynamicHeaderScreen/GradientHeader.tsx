import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';

import { COLORS_V2, hexWithOpacity, useThemeColors } from '@/ui/theme';

import { RunningTrack } from './RunningTrack';

export interface GradientHeaderProps {
  /** The header's own laid-out height. */
  viewHeight: number;
  backgroundColor?: string;
  /** The header ends in this colour, so that the screen joins it without a seam. */
  fadeOutColor?: string;
  onLayout?: (event: LayoutChangeEvent) => void;
  runningTrack?: boolean;
  children?: ReactNode;
}

export function DynamicScreenGradientHeader({
  viewHeight,
  backgroundColor = COLORS_V2.secondary.purple,
  fadeOutColor,
  onLayout,
  runningTrack,
  children,
}: GradientHeaderProps) {
  const { whiteBackground } = useThemeColors();
  const window = useWindowDimensions();
  const end = fadeOutColor ?? whiteBackground;
  // Pulled down, the page still shows the header's colour above it.
  const above = window.height / 2;
  return (
    <View onLayout={onLayout} style={{ backgroundColor }}>
      <View style={[styles.backdrop, { top: -above, height: viewHeight + above, backgroundColor }]}>
        {runningTrack && (
          <View
            style={{
              width: 2 * window.width,
              height: window.height,
              marginLeft: -0.75 * window.width,
              transform: [{ rotate: '295deg' }],
            }}
          >
            <RunningTrack />
          </View>
        )}
      </View>
      <LinearGradient colors={[hexWithOpacity(end, 0), end]} style={styles.fade} />
      {children}
    </View>
  );
}

export const RunningTrackGradientHeader = (props: GradientHeaderProps) => (
  <DynamicScreenGradientHeader {...props} runningTrack />
);

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', left: 0, right: 0, overflow: 'hidden' },
  // A fraction of a pixel more, or a line of the header's colour may show under it.
  fade: { ...StyleSheet.absoluteFill, bottom: -1 },
});
