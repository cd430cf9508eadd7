/*
 * Draws the two states of a radio button as plain views without any press handling. The box styles
 * are shared with the checkbox; the circle put on last gives them their size and roundness.
 */
import { View } from 'react-native';

import { useChoiceStyles } from '@/ui/AppCheckbox/looks';
import { CIRCLE_BORDER_RADIUS, SPACING, Themes, useThemeColors } from '@/ui/theme';

interface RadioButtonProps {
  theme?: Themes;
  disabled?: boolean;
}

const circle = { width: SPACING.s24, height: SPACING.s24, borderRadius: CIRCLE_BORDER_RADIUS };
const dot = { width: SPACING.s8, height: SPACING.s8, borderRadius: CIRCLE_BORDER_RADIUS };

export function CheckedRadioButton({ theme = Themes.dark, disabled }: RadioButtonProps) {
  const styles = useChoiceStyles(theme);
  const colors = useThemeColors(theme);
  // Disabled replaces the chosen look here, and the dot turns grey with it.
  return (
    <View style={[styles.box, disabled ? styles.faint : styles.chosen, circle]}>
      <View style={[dot, { backgroundColor: disabled ? colors.newGrey : colors.white }]} />
    </View>
  );
}

export function UncheckedRadioButton({ theme = Themes.dark, disabled }: RadioButtonProps) {
  const styles = useChoiceStyles(theme);
  // The faint style follows the outline, so it wins wherever both set the same property.
  return <View style={[styles.box, styles.outline, disabled && styles.faint, circle]} />;
}
