import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppBackButton } from '@/ui/AppBackButton';
import { HeaderProgressBar } from '@/ui/HeaderProgressBar';
import { SPACING, useThemeColors } from '@/ui/theme';

/** The way back, and how far the runner is through signing in. */
export function SignedOutHeader({ progress }: { progress?: number }) {
  const { top } = useSafeAreaInsets();
  const { background } = useThemeColors();
  return (
    <View style={[styles.bar, { paddingTop: top + SPACING.s2, backgroundColor: background }]}>
      <View style={styles.side}>
        <AppBackButton />
      </View>
      {progress !== undefined && <HeaderProgressBar progress={progress} />}
      <View style={styles.side} />
    </View>
  );
}

const styles = StyleSheet.create({
  // In line with the headers of the questionnaire, which follows.
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: SPACING.s6, paddingBottom: SPACING.s8 },
  side: { flex: 1, height: SPACING.s32, justifyContent: 'center' },
});
