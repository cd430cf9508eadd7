import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppScreen } from '@/ui/AppScreen';
import { SPACING } from '@/ui/theme';

/** Groups of settings, one below the other, under a stack's header. */
export function SettingsPage({ testID, children }: { testID?: string; children?: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <AppScreen testID={testID}>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + SPACING.s16 }]}>
        {children}
      </ScrollView>
    </AppScreen>
  );
}

const styles = StyleSheet.create({ content: { gap: SPACING.s24, padding: SPACING.s16 } });
