import { View } from 'react-native';

import { Icon } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, makeStyles, SPACING, Themes, useThemeColors } from '@/ui/theme';

export type CheckboxSize = 'small' | 'large';

export const appCheckboxTestIDs = { checked: 'checked-checkbox', unchecked: 'unchecked-checkbox' };

interface LookProps {
  size?: CheckboxSize;
  disabled?: boolean;
  theme?: Themes;
}

const SIDE = { small: SPACING.s24, large: SPACING.s32 };
const LOCK_SIDE = { small: SPACING.s24, large: SPACING.s28 };
const SKIP_ICON = { small: SPACING.s16, large: SPACING.s24 };

interface CheckedCheckboxProps extends LookProps {
  boxColor?: string;
  checkColor?: string;
}

export function CheckedCheckbox({ size = 'small', disabled, theme, boxColor, checkColor }: CheckedCheckboxProps) {
  const styles = useChoiceStyles(theme);
  const colors = useThemeColors(theme);
  return (
    <View
      testID={appCheckboxTestIDs.checked}
      style={[
        styles.box,
        { width: SIDE[size], height: SIDE[size] },
        disabled ? styles.faint : styles.chosen,
        !!boxColor && { backgroundColor: boxColor },
      ]}
    >
      <Icon name="check" size={18} color={disabled ? colors.newGrey : (checkColor ?? colors.white)} />
    </View>
  );
}

interface UncheckedCheckboxProps extends LookProps {
  outlineColor?: string;
}

export function UncheckedCheckbox({ size = 'small', disabled, theme, outlineColor }: UncheckedCheckboxProps) {
  const styles = useChoiceStyles(theme);
  return (
    <View
      testID={appCheckboxTestIDs.unchecked}
      style={[
        styles.box,
        styles.outline,
        { width: SIDE[size], height: SIDE[size] },
        !!outlineColor && { borderColor: outlineColor },
        disabled && styles.faint,
      ]}
    />
  );
}

export function SkippedIcon({ size = 'small', disabled, theme }: LookProps) {
  const styles = useChoiceStyles(theme);
  const colors = useThemeColors(theme);
  return (
    <View style={[styles.box, { width: SIDE[size], height: SIDE[size] }, disabled ? styles.faint : styles.skipped]}>
      <Icon name="skip" size={SKIP_ICON[size]} color={disabled ? colors.newGrey : colors.white} />
    </View>
  );
}

export function LockedCheckbox({ size = 'small' }: Pick<LookProps, 'size'>) {
  const styles = useChoiceStyles();
  const side = LOCK_SIDE[size];
  return (
    <View style={[styles.box, styles.lock, { width: side, height: side }]}>
      <Icon name="lock" size={(side * 2) / 3} color={COLORS_V2.primary.neptune} />
    </View>
  );
}

/** What boxes and radio buttons have in common. */
export const useChoiceStyles = makeStyles((colors, theme) => {
  const grey = (lightOpacity: number, darkOpacity: number) =>
    hexWithOpacity(colors.shuttleGrey.text, theme === Themes.light ? lightOpacity : darkOpacity);
  return {
    box: { borderRadius: SPACING.s8, alignItems: 'center', justifyContent: 'center' },
    outline: { borderWidth: 2, borderColor: grey(0.16, 0.3) },
    chosen: { backgroundColor: colors.burntSienna },
    skipped: { backgroundColor: colors.newGrey },
    faint: { backgroundColor: grey(0.08, 0.15) },
    lock: { borderRadius: 17, backgroundColor: COLORS_V2.primary.codBlack },
  };
});
