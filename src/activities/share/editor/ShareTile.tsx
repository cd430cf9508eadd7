import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { AppCheckbox } from '@/ui/AppCheckbox';
import { AppTouchable } from '@/ui/AppTouchable';
import { SPACING, useThemeColors } from '@/ui/theme';

export const TILES_PER_ROW = 3;

interface ShareTileProps {
  /** What a screen reader says. */
  label: string;
  /** The texts of its sample say it too, and more. */
  isReadOut?: boolean;
  isSelected: boolean;
  /** Marks a choice among several. */
  hasCheckbox?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** One square of an editor's tab, a third of the window wide. */
export function ShareTile({ label, isReadOut, isSelected, hasCheckbox, onPress, children }: ShareTileProps) {
  const { burntSienna, porcelain } = useThemeColors();
  const { width } = useWindowDimensions();
  const side = width / TILES_PER_ROW;
  return (
    <View style={{ width: side, height: side }}>
      <AppTouchable
        aria-label={isReadOut ? undefined : label}
        aria-pressed={isSelected}
        onPress={onPress}
        style={styles.fill}
      >
        <View style={[styles.tile, { borderColor: isSelected ? burntSienna : porcelain.border }]}>{children}</View>
      </AppTouchable>
      {hasCheckbox && isSelected && (
        <View style={styles.checkbox}>
          <AppCheckbox aria-label={label} isChecked onPress={onPress} />
        </View>
      )}
    </View>
  );
}

export const shareTabStyles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });

const styles = StyleSheet.create({
  fill: { flex: 1 },
  tile: { flex: 1, alignItems: 'center', justifyContent: 'center', borderWidth: 1, overflow: 'hidden' },
  checkbox: { position: 'absolute', top: SPACING.s8, right: SPACING.s8 },
});
