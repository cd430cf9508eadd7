import { ScrollView } from 'react-native';

import { CheckedRadioButton, UncheckedRadioButton } from '@/ui/AppRadioGroup';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { SPACING, type Themes, useTheme, useThemeColors } from '@/ui/theme';

interface AppCircleRadioGroupProps<T> {
  value: T;
  setValue: (value: T) => void;
  options: { value: T; label?: string }[];
  trackingId: string;
  themeOverride?: Themes;
}

/** Radio buttons as chips in a row that scrolls sideways. */
export function AppCircleRadioGroup<T>({
  value,
  setValue,
  options,
  trackingId,
  themeOverride,
}: AppCircleRadioGroupProps<T>) {
  const theme = useTheme(themeOverride);
  const colors = useThemeColors(themeOverride);
  return (
    <ScrollView
      horizontal
      role="radiogroup"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{ paddingHorizontal: SPACING.s16, gap: SPACING.s8 }}
    >
      {options.map((option, index) => {
        const isChosen = option.value === value;
        const Look = isChosen ? CheckedRadioButton : UncheckedRadioButton;
        return (
          <AppTouchable
            key={`${String(option.value)}-${index}`}
            role="radio"
            aria-checked={isChosen}
            haptic="selection"
            onPress={() => setValue(option.value)}
            trackingEvent={{
              name: `${trackingId} Radio ${isChosen ? 'Checked' : 'Unchecked'}`,
              properties: { label: option.label },
            }}
            themeOverride={themeOverride}
            style={{
              flexDirection: 'row',
              alignItems: 'center',
              gap: SPACING.s4,
              paddingVertical: SPACING.s10,
              paddingHorizontal: SPACING.s20,
              borderRadius: SPACING.s8,
              backgroundColor: colors.porcelain.border,
            }}
          >
            <Look theme={theme} />
            {option.label && (
              <AppText type="bodyMd" color={colors.codBlack}>
                {option.label}
              </AppText>
            )}
          </AppTouchable>
        );
      })}
    </ScrollView>
  );
}
