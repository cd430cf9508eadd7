import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

import { CardBlock, CardFrame, PresetLink } from './cardParts';
import type { Bounds } from './rules';
import { DistanceCell } from './valueCells';

interface InstantWorkoutRaceDistanceCardProps {
  /** In metres. */
  distance: number;
  setDistance: (meters: number) => void;
  uom: UnitOfMeasurementV2;
  openPresets: () => void;
  /** In kilometres. */
  mileageBounds: Bounds;
}

export function InstantWorkoutRaceDistanceCard(card: InstantWorkoutRaceDistanceCardProps) {
  const { distance, setDistance, uom, openPresets, mileageBounds } = card;
  const { typeSelectionScreen, configureGoalScreen } = strings.instantWorkouts;
  return (
    <CardFrame>
      <View style={styles.header}>
        <AppText type="buttonSm">{typeSelectionScreen.distance}</AppText>
        <PresetLink onPress={openPresets}>{configureGoalScreen.presetDistances}</PresetLink>
      </View>
      <ScrollSeparator />
      <CardBlock>
        <DistanceCell meters={distance} uom={uom} bounds={mileageBounds} onDone={setDistance} />
      </CardBlock>
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: SPACING.s16,
  },
});
