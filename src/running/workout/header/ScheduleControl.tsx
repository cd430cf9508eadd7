import { StyleSheet } from 'react-native';

import { strings } from '@/text';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

import { trainDayDetailScreenTestIDs as testIDs } from '../testIDs';

interface ScheduleControlProps {
  /** "07:00 - 07:45", once the runner has chosen. */
  time?: string;
  isDisabled: boolean;
  onPress?: () => void;
}

const ICON_SIZE = 18;

/** A workout's time of day, or the offer to give it one. Lay it out in a row. */
export function ScheduleControl({ time, isDisabled, onPress }: ScheduleControlProps) {
  const { burntSienna, shuttleGrey } = useThemeColors();
  const color = isDisabled ? shuttleGrey.text : burntSienna;
  const { schedule } = strings.trainDayDetailScreen;
  const clock = <Icon name="clock" size={ICON_SIZE} color={color} />;
  const button = { disabled: isDisabled, onPress, hitSlop: HIT_SLOP.s12, testID: testIDs.button.scheduleWorkoutButton };
  return time ? (
    <>
      <AppText type="labelBoldSm" testID={testIDs.scheduledTime}>
        {time}
      </AppText>
      <AppIconButton
        {...button}
        accessibilityLabel={schedule}
        type="transparent"
        size="xs"
        icon={clock}
        iconSize={ICON_SIZE}
      />
    </>
  ) : (
    <AppTouchable {...button} style={styles.offer}>
      {clock}
      <AppText type="buttonXs" textTransform="uppercase" color={color}>
        {schedule}
      </AppText>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  offer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s4,
    minHeight: SPACING.s24,
    paddingHorizontal: SPACING.s4,
    borderRadius: SPACING.s6,
  },
});
