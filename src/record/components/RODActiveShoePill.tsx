import { StyleSheet } from 'react-native';

import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { CIRCLE_BORDER_RADIUS, HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

import { recordActivityTestIDs } from './testIDs';

interface RODActiveShoePillProps {
  activeShoe?: { name?: string | null } | null;
  onPress(): void;
}

export function RODActiveShoePill({ activeShoe, onPress }: RODActiveShoePillProps) {
  const { burntSienna, white } = useThemeColors();
  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s16}>
      <AppTouchable
        onPress={onPress}
        hitSlop={HIT_SLOP.s8}
        style={[styles.pill, { backgroundColor: burntSienna }]}
        testID={recordActivityTestIDs.activeShoesPill}
      >
        <Icon name="shoe" size={SPACING.s16} color={white} />
        <AppText type="bodyXsBold" color={white} numberOfLines={1} style={styles.name}>
          {activeShoe?.name || strings.recordActivity.setActiveShoe}
        </AppText>
      </AppTouchable>
    </SkiaShadow>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s4,
    paddingVertical: SPACING.s8,
    paddingHorizontal: SPACING.s12,
    borderRadius: CIRCLE_BORDER_RADIUS,
  },
  name: { flexShrink: 1 },
});
