import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { spoken } from '@/text/spoken';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

interface RaceInfoLabelProps {
  icon: ReactNode;
  /** Without one there is no row. */
  text?: string | number | null;
  textMarginTop?: number;
  onPressInfo?: () => void;
}

/** One fact of a race or a plan. */
export function RaceInfoLabel({ icon, text, textMarginTop, onPressInfo }: RaceInfoLabelProps) {
  const { codBlack } = useThemeColors();
  if (!text) return null;
  return (
    <View style={styles.row}>
      {icon}
      <AppText type="bodyMd" style={[styles.text, { marginTop: textMarginTop }]}>
        {text}
      </AppText>
      {onPressInfo && (
        <AppTouchable aria-label={spoken.info} hitSlop={HIT_SLOP.s12} onPress={onPressInfo}>
          <Icon name="info" size={SPACING.s20} color={codBlack} />
        </AppTouchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12 },
  text: { flexShrink: 1 },
});
