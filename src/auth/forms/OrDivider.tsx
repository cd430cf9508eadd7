import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';

export function OrDivider() {
  const { border } = useThemeColors().porcelain;
  const line = <View style={[styles.line, { backgroundColor: border }]} />;
  return (
    <View style={styles.row}>
      {line}
      <AppText type="bodySm">{strings.signInEmailScreen.or}</AppText>
      {line}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12, marginVertical: SPACING.s8 },
  line: { flex: 1, height: 1 },
});
