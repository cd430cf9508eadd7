import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAuthSelector } from '@/services/authContext';
import { AppScreen } from '@/ui/AppScreen';
import { PageTitle } from '@/ui/PageTitle';
import { SPACING } from '@/ui/theme';

interface FormScreenProps {
  title: string;
  children: ReactNode;
  testID?: string;
  /** Of the area that holds the form. */
  formTestID?: string;
}

/**
 * A form that scrolls above the keyboard. Its buttons take a tap while the keyboard is open. Whoever leaves it gives up
 * the sign-in that it has begun.
 */
export function FormScreen({ title, children, testID, formTestID }: FormScreenProps) {
  const { bottom } = useSafeAreaInsets();
  const giveUpSignIn = useAuthSelector((auth) => auth.giveUpSignIn);
  useFocusEffect(useCallback(() => giveUpSignIn, [giveUpSignIn]));
  return (
    <AppScreen keyboardAware scrollView testID={testID}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: bottom + SPACING.s16 }]}
        style={styles.fill}
        testID={formTestID}
      >
        <View style={styles.title}>
          <PageTitle>{title}</PageTitle>
        </View>
        {children}
      </ScrollView>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: SPACING.s8 },
  fill: { flex: 1 },
  content: { gap: SPACING.s12, paddingHorizontal: SPACING.s16 },
});
