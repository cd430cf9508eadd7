import { StyleSheet, View } from 'react-native';

import { AppText, type AppTextProps } from '@/ui/AppText';
import { SPACING } from '@/ui/theme';

interface BulletsProps extends Pick<AppTextProps, 'type' | 'lineHeight'> {
  texts: readonly string[];
}

export const Bullets = ({ texts, ...textProps }: BulletsProps) => (
  <View role="list" style={styles.list}>
    {texts.map((text) => (
      <View key={text} role="listitem" style={styles.row}>
        <AppText {...textProps}>•</AppText>
        <AppText {...textProps} style={styles.text}>
          {text}
        </AppText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  // On phones a list as narrow as its content would leave the texts no width at all.
  list: { alignSelf: 'stretch', gap: SPACING.s8 },
  row: { flexDirection: 'row', gap: SPACING.s8 },
  text: { flex: 1 },
});
