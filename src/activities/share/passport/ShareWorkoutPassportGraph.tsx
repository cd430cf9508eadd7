import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { SPACING, type Themes, useThemeColors } from '@/ui/theme';

import { ActivityChart } from '../../detail/charts/ActivityChart';
import type { ActivityGraphConfig } from '../../detail/summary/graphs';
import type { ViewShot } from '../card/ShareWorkoutCardBackgroundImage';

interface ShareWorkoutPassportGraphProps {
  graph: ActivityGraphConfig;
  colorOverride?: string;
  /** It shares its row with another. */
  halfWidth: boolean;
  themeOverride: Themes;
  viewShot?: ViewShot;
  /** The photographed graph, in the place of the live one. */
  image?: string;
}

export const ShareWorkoutPassportGraph = memo(function ShareWorkoutPassportGraph({
  graph: { title, units, yLabel: _yLabel, ...graph },
  colorOverride,
  halfWidth,
  themeOverride,
  viewShot,
  image,
}: ShareWorkoutPassportGraphProps) {
  const { background, codBlack } = useThemeColors(themeOverride);
  const { width } = useWindowDimensions();
  return (
    <View ref={viewShot} collapsable={false} style={[styles.room, { backgroundColor: background }]}>
      {image ? (
        <AppImage source={{ uri: image }} style={StyleSheet.absoluteFill} />
      ) : (
        <>
          <ActivityChart
            {...graph}
            name={title}
            color={colorOverride ?? graph.color}
            showX={false}
            showYLine={false}
            maxYTickCount={3}
            height={width / 5 - SPACING.s24}
            width={(halfWidth ? width / 2 : width) - SPACING.s24}
            padding={PADDING}
            themeOverride={themeOverride}
            style={[styles.chart, { backgroundColor: background }]}
          />
          <AppText
            type="labelSm"
            color={codBlack}
            allowFontScaling={false}
            style={[styles.caption, { backgroundColor: background }]}
          >
            {units ? `${title} (${units})` : title}
          </AppText>
        </>
      )}
    </View>
  );
});

const PADDING = { top: SPACING.s8, bottom: SPACING.s4, left: SPACING.s4, right: SPACING.s4 };

const styles = StyleSheet.create({
  room: { ...StyleSheet.absoluteFill, padding: SPACING.s8, paddingLeft: SPACING.s4 },
  chart: { padding: 0 },
  caption: { position: 'absolute', top: 0, right: 1 },
});
