import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { TEXT_TYPES } from '@/ui/AppText';
import { COLORS_V2, SPACING } from '@/ui/theme';

import { ActivityChart } from '../../detail/charts/ActivityChart';
import type { ActivityGraphConfig } from '../../detail/summary/graphs';

interface ShareWorkoutGraphImageProps {
  graph: ActivityGraphConfig;
  colorOverride?: string;
  /** The height there is for it, title included. */
  room: number;
}

const { white, porcelain, transparent } = COLORS_V2.primary;

/** A chart at the size of a card. */
export const ShareWorkoutGraphImage = memo(function ShareWorkoutGraphImage({
  graph: { title, yLabel, units = yLabel, ...graph },
  colorOverride,
  room,
}: ShareWorkoutGraphImageProps) {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.room}>
      {graph.data.length > 1 && (
        <ActivityChart
          {...graph}
          title={units ? `${title} (${units})` : title}
          titleStyle={styles.title}
          color={colorOverride ?? graph.color}
          axisLabelColor={porcelain}
          showXGrid={false}
          width={width - SPACING.s64}
          height={Math.min(width / 2, room - TEXT_TYPES.titleSm.lineHeight)}
          padding={PADDING}
          style={styles.chart}
        />
      )}
    </View>
  );
});

const PADDING = { left: SPACING.s2, top: SPACING.s4, right: SPACING.s2 };

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { color: white },
  chart: { backgroundColor: transparent, padding: 0, alignItems: 'center' },
});
