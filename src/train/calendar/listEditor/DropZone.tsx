import { StyleSheet, View } from 'react-native';

import type { WorkoutType } from '@/running/workout/day';
import { WORKOUT_ICONS } from '@/running/workout/workoutIcon';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

import type { Frame } from './weekEdit';

interface DropZoneProps {
  id: string;
  workoutType: WorkoutType;
  /** The id of the row under the dragged card. */
  activeDay?: string;
  /** The week has more than runs. */
  additionalWorkouts: boolean;
  additionalTopPadding: boolean;
  additionalBottomPadding: boolean;
  handleDropZoneLayout: (id: string, frame: Frame) => void;
  onRestBubbleLayout: (frame: Frame) => void;
}

/** The slot of one day for one kind of workout. Screen readers hear the day from the workout over it. */
export function DropZone({
  id,
  workoutType,
  activeDay,
  additionalWorkouts,
  additionalTopPadding,
  additionalBottomPadding,
  handleDropZoneLayout,
  onRestBubbleLayout,
}: DropZoneProps) {
  const { codBlack, newGrey, shuttleGrey } = useThemeColors();
  const color = activeDay === id ? codBlack : newGrey;
  const padding = {
    paddingTop: additionalTopPadding ? SPACING.s12 : SPACING.s4,
    paddingBottom: additionalBottomPadding ? SPACING.s12 : SPACING.s4,
  };
  return (
    <View
      aria-hidden
      testID={id}
      style={[styles.row, padding]}
      onLayout={({ nativeEvent }) => handleDropZoneLayout(id, nativeEvent.layout)}
    >
      <View style={styles.icon}>
        <Icon name={WORKOUT_ICONS[workoutType]} color={color} />
      </View>
      <View
        style={[styles.slot, { borderColor: color, marginLeft: additionalWorkouts ? 0 : SPACING.s12 }]}
        onLayout={({ nativeEvent }) => onRestBubbleLayout(nativeEvent.layout)}
      >
        <AppText type="bodySm" color={shuttleGrey.text}>
          {strings.trainWeekEditScreen.rest}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: SPACING.s8 },
  slot: { flex: 1, padding: 14, borderWidth: 1, borderStyle: 'dashed', borderRadius: SPACING.s8 },
});
