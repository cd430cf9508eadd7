/*
 * Draws the pill that puts the laps back as they were; whether there is anything to reset is
 * decided by its parent.
 */
import { StyleSheet } from 'react-native';

import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

/**
 * The disabled flag goes to the touchable as well as to the colours, so look and behaviour change
 * together.
 */
export function ResetButton({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const { codBlack, white, newGrey, porcelain } = useThemeColors();
  // Background first, then the one colour that text and icon share.
  const [backgroundColor, color] = disabled ? [porcelain.disabledButton, newGrey] : [codBlack, white];
  return (
    <AppTouchable
      disabled={disabled}
      onPress={onPress}
      hitSlop={HIT_SLOP.s8}
      style={[styles.pill, { backgroundColor }]}
    >
      <AppText type="buttonXs" color={color}>
        {strings.createManualActivity.activityDetailsScreen.reset}
      </AppText>
      <Icon name="undo" size={SPACING.s16} color={color} />
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s4,
    paddingHorizontal: SPACING.s12,
    paddingVertical: SPACING.s6,
    borderRadius: SPACING.s16,
  },
});
