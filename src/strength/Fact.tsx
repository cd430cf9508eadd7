import { StyleSheet, View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { Icon, type IconName } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

/** A line about a session; nothing without a text. */
export function Fact({ icon, text }: { icon: IconName; text?: string | null }) {
  const { codBlack } = useThemeColors();
  if (!text) return null;
  return (
    <View style={styles.row}>
      <Icon name={icon} size={SPACING.s20} color={codBlack} />
      <AppText type="bodySmBold" numberOfLines={4} style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8, flexShrink: 1 },
  text: { flexShrink: 1 },
});
