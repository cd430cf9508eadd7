import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { WarningLabel } from '@/ui/WarningLabel';

import type { AppDateTimePickerProps } from './types';

interface FieldFrameProps extends Pick<AppDateTimePickerProps, 'error' | 'customBorderRadius' | 'style'> {
  /** The keyboard's focus is in it. */
  isFocused?: boolean;
  children: ReactNode;
}

/** The field's box, with what is wrong under it. */
export function FieldFrame({ error, isFocused, customBorderRadius = SPACING.s8, style, children }: FieldFrameProps) {
  const styles = useStyles();
  return (
    <View>
      <View
        style={[styles.box, (isFocused || !!error) && styles.accented, { borderRadius: customBorderRadius }, style]}
      >
        {children}
      </View>
      {!!error && <WarningLabel label={error} style={styles.error} />}
    </View>
  );
}

interface FieldRowProps {
  label?: string;
  children: ReactNode;
}

export function FieldRow({ label, children }: FieldRowProps) {
  const colors = useThemeColors();
  return (
    <View style={rowStyles.row}>
      <View style={rowStyles.texts}>
        {label && (
          <AppText type="labelSm" textTransform="uppercase" color={colors.shuttleGrey.text}>
            {label}
          </AppText>
        )}
        {children}
      </View>
      <Icon name="calendar" color={colors.codBlack} />
    </View>
  );
}

const rowStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s12 },
  texts: { flex: 1 },
});

const useStyles = makeStyles((colors) => ({
  box: { overflow: 'hidden', borderWidth: 1, borderColor: colors.porcelain.border, backgroundColor: colors.white },
  accented: { borderColor: colors.burntSienna },
  error: { marginTop: SPACING.s4 },
}));
