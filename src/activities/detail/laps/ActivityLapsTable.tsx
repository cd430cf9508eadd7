import { type ComponentRef, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { UnitOfMeasurementV2 } from '@/api';
import { SPACING } from '@/ui/theme';

import { CHART_HEIGHT } from './ActivityLapsChart';
import { ActivityLapsSummaryTable } from './ActivityLapsSummaryTable';
import { LapsSummaryCard } from './LapsSummaryCard';
import type { Lap, LapTarget } from './types';

interface ActivityLapsTableProps {
  laps?: readonly Lap[];
  flatStepsV2?: readonly LapTarget[];
  unit: UnitOfMeasurementV2;
  unitShort: string;
}

/** The chart above the table. A lap that is pressed in either is highlighted in both. */
export function ActivityLapsTable({ laps, flatStepsV2, unit, unitShort }: ActivityLapsTableProps) {
  const insets = useSafeAreaInsets();
  const table = useRef<ComponentRef<typeof ScrollView>>(null);
  const rowHeight = useRef(0);
  const [selectedIndex, setSelectedIndex] = useState<number>();
  if (!laps?.length) return null;

  const shared = { laps, flatStepsV2, selectedIndex, setSelectedIndex };
  const scrollToIndex = (index: number | undefined) => {
    if (index !== undefined) table.current?.scrollTo({ y: index * rowHeight.current, animated: true });
  };

  return (
    <>
      <View style={styles.chart}>
        <ActivityLapsSummaryTable {...shared} unit={unit} scrollToIndex={scrollToIndex} />
      </View>
      <ScrollView ref={table} contentContainerStyle={{ paddingBottom: insets.bottom }}>
        <LapsSummaryCard
          {...shared}
          uom={unit}
          unitShort={unitShort}
          hideTitle
          hideDivider
          updateRowHeight={(height) => (rowHeight.current = height)}
        />
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  chart: { height: CHART_HEIGHT + SPACING.s40, paddingTop: SPACING.s8, paddingHorizontal: SPACING.s16 },
});
