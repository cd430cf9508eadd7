/*
 * Picks one of four looks from two flags, box or circle and chosen or not, and spaces it from the
 * row's text.
 */
import { View } from 'react-native';

import { CheckedCheckbox, UncheckedCheckbox } from '@/ui/AppCheckbox';
import { SPACING, type Themes } from '@/ui/theme';

import { CheckedRadioButton, UncheckedRadioButton } from './RadioButtons';

interface RowButtonProps {
  isBox: boolean;
  isChosen: boolean;
  disabled: boolean;
  theme: Themes;
  side: 'left' | 'right';
}

/** The circle or box of a row. The row itself takes the press. */
export function RowButton({ isBox, isChosen, disabled, theme, side }: RowButtonProps) {
  const Look = isBox
    ? isChosen
      ? CheckedCheckbox
      : UncheckedCheckbox
    : isChosen
      ? CheckedRadioButton
      : UncheckedRadioButton;
  // The margin goes on the side facing the text: a button on the left gets it on its right.
  return (
    <View style={side === 'left' ? { marginRight: SPACING.s16 } : { marginLeft: SPACING.s16 }}>
      <Look theme={theme} disabled={disabled} />
    </View>
  );
}
