import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SPACING, type Themes, useThemeColors } from '@/ui/theme';

interface PassportCellProps {
  theme: Themes;
  /** Its share of the row. */
  weight: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function PassportCell({ theme, weight, style, children }: PassportCellProps) {
  const { background, newGrey } = useThemeColors(theme);
  return (
    <View style={[styles.cell, { flex: weight, backgroundColor: background, borderColor: newGrey }, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { borderWidth: 1, borderRadius: SPACING.s4, margin: SPACING.s4, overflow: 'hidden' },
});
