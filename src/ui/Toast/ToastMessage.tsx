import { useWindowDimensions, View } from 'react-native';

import { isIOS } from '@/platform/device';
// Not the whole text table: toasts load before the first screen.
import { common } from '@/text/table/common';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { COLORS_V2, makeStyles, SPACING, Themes } from '@/ui/theme';

export type ToastType = 'error' | 'success' | 'undo';

interface ToastMessageProps {
  message: string;
  type?: ToastType;
  onPress?: () => void;
}

export function ToastMessage({ message, type = 'success', onPress }: ToastMessageProps) {
  const styles = useStyles();
  const width = useWindowDimensions().width - SPACING.s32;
  const box = [styles.box, { width, maxWidth: '100%' as const }, type === 'error' && styles.error];
  const text = (
    <AppText type="bodySm" style={[styles.text, type === 'undo' && styles.left]}>
      {message}
    </AppText>
  );
  const content =
    type === 'undo' ? (
      <>
        {text}
        <AppText type="bodySm" style={[styles.text, styles.undo]}>
          {common.undo}
        </AppText>
      </>
    ) : (
      text
    );
  return onPress ? (
    <AppTouchable onPress={onPress} style={box}>
      {content}
    </AppTouchable>
  ) : (
    <View style={box}>{content}</View>
  );
}

const useStyles = makeStyles((colors, theme) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: isIOS() ? SPACING.s10 : 0,
    paddingVertical: SPACING.s12,
    paddingHorizontal: SPACING.s24,
    borderRadius: SPACING.s24,
    backgroundColor: theme === Themes.light ? colors.darkGrey : colors.newGrey,
  },
  error: { backgroundColor: COLORS_V2.secondary.red },
  text: { color: colors.white, fontWeight: FONT_WEIGHTS.medium, textAlign: 'center', flexShrink: 1 },
  left: { flex: 1, textAlign: 'left' },
  undo: { marginLeft: SPACING.s16, fontWeight: FONT_WEIGHTS.bold, flexShrink: 0 },
}));
