import { type ReactNode } from 'react';
import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';

/** Lays the parts of a value side by side. */
export const PickerRow = ({ testID, children }: { testID?: string; children: ReactNode }) => (
  <View
    testID={testID}
    style={{
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACING.s12,
      padding: SPACING.s16,
      paddingBottom: SPACING.s24,
    }}
  >
    {children}
  </View>
);

/** The colon or point between two parts. */
export function PickerSeparator({ children }: { children: string }) {
  const { shuttleGrey } = useThemeColors();
  return (
    <AppText type="titleXl" color={shuttleGrey.text} aria-hidden>
      {children}
    </AppText>
  );
}

/** The numbers from the first to the last, as choices. */
export const numberOptions = (first: number, last: number, write: (value: number) => string = String, step = 1) =>
  Array.from({ length: Math.floor((last - first) / step) + 1 }, (_, index) => {
    const value = first + index * step;
    return { value, label: write(value) };
  });
