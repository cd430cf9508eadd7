import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { AppScreen } from '@/ui/AppScreen';
import { SPACING } from '@/ui/theme';

interface FormScreenProps {
  children: ReactNode;
  testID?: string;
  /** Of the area that holds the form. */
  formTestID?: string;
}

/** A form that scrolls above the keyboard. Its buttons take a tap while the keyboard is open. */
export function FormScreen({ children, testID, formTestID }: FormScreenProps) {
  return (
    <AppScreen edges={['bottom']} keyboardAware scrollView testID={testID}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        style={styles.fill}
        testID={formTestID}
      >
        {children}
      </ScrollView>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: SPACING.s12, paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s16 },
});
