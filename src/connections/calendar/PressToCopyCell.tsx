import { StyleSheet } from 'react-native';

import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Cell } from '@/ui/Cell';
import { copyText } from '@/ui/copyText';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

/** Copies the text that it shows. */
export function PressToCopyCell({ text }: { text: string }) {
  const { burntSienna } = useThemeColors();
  return (
    <Cell styleContainer={styles.cell}>
      <AppTouchable onPress={() => copyText(text)} style={styles.row}>
        <AppText type="bodyMd" numberOfLines={1} style={styles.text}>
          {text}
        </AppText>
        <Icon name="copy" size={SPACING.s16} color={burntSienna} />
      </AppTouchable>
    </Cell>
  );
}

const styles = StyleSheet.create({
  cell: { alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12, padding: SPACING.s16 },
  text: { flex: 1 },
});
