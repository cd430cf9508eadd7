import { StyleSheet, View } from 'react-native';

import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppText } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';

interface SheetTitleProps {
  title: string;
  onClose: () => void;
}

export function SheetTitle({ title, onClose }: SheetTitleProps) {
  const { burntSienna } = useThemeColors();
  return (
    <View style={styles.row}>
      <AppText type="titleMd" role="heading" textAlign="center" style={styles.title}>
        {title}
      </AppText>
      <AppHeaderButton color={burntSienna} onPress={onClose} style={styles.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: SPACING.s20, paddingHorizontal: SPACING.s8 },
  title: { flex: 1, marginHorizontal: SPACING.s40 },
  close: { position: 'absolute', left: SPACING.s8 },
});
