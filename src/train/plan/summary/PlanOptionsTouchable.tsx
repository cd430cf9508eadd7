import { StyleSheet, View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon, type IconName } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, SPACING, useTheme, useThemeColors } from '@/ui/theme';

interface PlanOptionsTouchableProps {
  icon: IconName;
  labelLine1: string;
  labelLine2: string;
  onPress: () => void;
  disabled?: boolean;
  testID?: string;
  primaryColorOverride?: string;
}

/** A round action with its name in two lines. */
export function PlanOptionsTouchable({
  icon,
  labelLine1,
  labelLine2,
  onPress,
  disabled = false,
  testID,
  primaryColorOverride,
}: PlanOptionsTouchableProps) {
  const theme = useTheme();
  const colors = useThemeColors();
  const color = primaryColorOverride ?? colors.burntSienna;
  const isLight = theme === 'light';

  const disc = disabled
    ? {
        borderColor: hexWithOpacity(colors.darkGrey, isLight ? 0.2 : 0.4),
        backgroundColor: isLight ? COLORS_V2.primary.porcelain : COLORS_V2.primary.transparent,
      }
    : { borderColor: color, backgroundColor: hexWithOpacity(color, 0.8) };
  const halo = { borderColor: hexWithOpacity(colors.darkGrey, 0.1), backgroundColor: hexWithOpacity(color, 0.2) };

  return (
    <AppTouchable testID={testID} onPress={onPress} disabled={disabled} style={styles.action}>
      <View style={[styles.disc, disc]}>
        {!disabled && <View style={[styles.halo, halo]} />}
        <Icon name={icon} color={disabled ? colors.tableHeadingLabel : COLORS_V2.primary.white} />
      </View>
      <AppText
        type="labelBoldSm"
        color={disabled ? colors.tableHeadingLabel : colors.codBlack}
        textAlign="center"
        numberOfLines={2}
        allowFontScaling={false}
      >
        {`${labelLine1}\n${labelLine2}`}
      </AppText>
    </AppTouchable>
  );
}

const DISC = 39;
const DISC_BORDER = 1.5;
const HALO = SPACING.s44;
/** Placed from inside the disc's border. */
const HALO_INSET = (DISC - HALO) / 2 - DISC_BORDER;

const styles = StyleSheet.create({
  action: { flex: 1, alignItems: 'center', paddingTop: SPACING.s4 },
  disc: {
    width: DISC,
    height: DISC,
    marginBottom: SPACING.s8,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: DISC_BORDER,
    borderRadius: DISC / 2,
  },
  halo: {
    position: 'absolute',
    top: HALO_INSET,
    left: HALO_INSET,
    width: HALO,
    height: HALO,
    borderWidth: 1,
    borderRadius: HALO / 2,
  },
});
