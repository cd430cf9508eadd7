import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppButton } from '@/ui/AppButton';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

import { CALENDAR_CARD_HEIGHT } from '../drag/geometry';
import { slotAt } from './CardFace';

interface AddWorkoutButtonProps {
  index: number;
  dayName: string;
  onPress: () => void;
}

/** Follows a day's last card, and leads to a one-off workout on that day. */
export function AddWorkoutButton({ index, dayName, onPress }: AddWorkoutButtonProps) {
  const { newGrey } = useThemeColors();
  return (
    <View style={[styles.slot, slotAt(index)]}>
      <AppButton
        type="text"
        aria-label={spoken.addOn(strings.trainingCalendar.add, dayName)}
        onPress={onPress}
        iconLeft={<Icon name="plus" size={SPACING.s16} />}
        iconFill={newGrey}
        textStyle={{ color: newGrey }}
        style={styles.button}
      >
        {strings.trainingCalendar.add}
      </AppButton>
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { position: 'absolute', height: CALENDAR_CARD_HEIGHT, justifyContent: 'center' },
  button: { paddingHorizontal: SPACING.s8 },
});
