import { StyleSheet } from 'react-native';

import { sharing } from '@/platform/sharing';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Cell } from '@/ui/Cell';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

const TOAST_MS = 3000;

/** Copies the text that it shows. */
export function PressToCopyCell({ text }: { text: string }) {
  const { burntSienna } = useThemeColors();

  const copy = () =>
    sharing.copyText(text).then(
      () => Toast.show({ text1: strings.common.copiedToClipboard, visibilityTime: TOAST_MS }),
      (error: unknown) => {
        logger.info('Nothing was copied', error);
        Toast.show({ type: 'error', text1: strings.common.error });
      },
    );

  return (
    <Cell styleContainer={styles.cell}>
      <AppTouchable onPress={copy} style={styles.row}>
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
