import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppButton } from '@/ui/AppButton';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { AppTouchable, type AppTouchableProps } from '@/ui/AppTouchable';
import { Cell } from '@/ui/Cell';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { SPACING, useThemeColors } from '@/ui/theme';

/** For the figure or name that stands out in a sentence. */
export const EXTRA_BOLD = { fontFamily: 'Manrope-ExtraBold', fontWeight: FONT_WEIGHTS.extraBold };

export const CardFrame = ({ children }: { children: ReactNode }) => (
  <View style={styles.frame}>
    <SkiaShadow type="card" canvasRadius={SPACING.s12}>
      <Cell>{children}</Cell>
    </SkiaShadow>
  </View>
);

/** The part of a card that holds its value. */
export const CardBlock = ({ children }: { children: ReactNode }) => <View style={styles.block}>{children}</View>;

export function Caption({ children }: { children: string }) {
  const { shuttleGrey } = useThemeColors();
  return (
    <AppText type="bodySm" color={shuttleGrey.text} textAlign="center" style={styles.caption}>
      {children}
    </AppText>
  );
}

/** Shows a value that a press changes. */
export function AppTouchableCell({ style, ...touchable }: AppTouchableProps) {
  const { porcelain } = useThemeColors();
  return <AppTouchable {...touchable} style={[styles.cell, { backgroundColor: porcelain.shuttleGrey }, style]} />;
}

export function PresetLink({ onPress, children }: { onPress: () => void; children: string }) {
  const { burntSienna } = useThemeColors();
  return (
    <AppButton type="text" textStyle={{ color: burntSienna }} onPress={onPress}>
      {children}
    </AppButton>
  );
}

const styles = StyleSheet.create({
  // The shadow brings eight more points.
  frame: { marginHorizontal: SPACING.s8 },
  block: { alignItems: 'center', gap: SPACING.s16, padding: SPACING.s16 },
  caption: { marginHorizontal: SPACING.s16, marginVertical: SPACING.s8 },
  cell: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'center',
    paddingHorizontal: SPACING.s24,
    paddingVertical: SPACING.s8,
    borderRadius: SPACING.s12,
  },
});
