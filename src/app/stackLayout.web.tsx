import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { isIOS } from '@/platform/device';
import { COLORS_V2, SPACING } from '@/ui/theme';

interface StackLayoutProps {
  state: { index: number; routes: { key: string }[] };
  descriptors: Record<string, { options: NativeStackNavigationOptions }>;
  children: ReactNode;
}

/** iOS shows a modal screen as a card that begins below the notch, and headers count on that; a browser doesn't. */
export const stackLayout = (props: StackLayoutProps) => <StackLayout {...props} />;

function StackLayout({ state: { index, routes }, descriptors, children }: StackLayoutProps) {
  const insets = useSafeAreaInsets();
  const isCard = isIOS() && index > 0 && descriptors[routes[index]!.key]?.options.presentation === 'modal';
  return (
    <View style={[styles.fill, isCard && styles.behind, isCard && { paddingTop: insets.top }]}>
      <View style={[styles.fill, isCard && styles.card]}>
        <SafeAreaInsetsContext value={isCard ? { ...insets, top: 0 } : insets}>{children}</SafeAreaInsetsContext>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  behind: { backgroundColor: COLORS_V2.primary.codBlack },
  card: { borderTopLeftRadius: SPACING.s12, borderTopRightRadius: SPACING.s12, overflow: 'hidden' },
});
