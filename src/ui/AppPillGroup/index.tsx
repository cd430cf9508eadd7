/*
 * Lays out one AppPill per option and marks those whose value equals the current one. The group
 * holds no state: a press hands the option's value to the caller, and the colours change when the
 * caller passes the new value back. Colours come from the theme, while size, radius and padding go
 * through to the pills.
 */
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';

import { AppPill, type AppPillSize } from '@/ui/AppPill';
import { SPACING, type Themes, useThemeColors } from '@/ui/theme';

interface AppPillGroupProps<T> {
  /**
   * With undefined no pill is chosen, as long as no option has undefined for its value.
   */
  value: T | undefined;
  setValue: (value: T) => void;
  /** Called right after `setValue`. */
  additionalSetValue?: (value: T) => void;
  options: { value: T; label: string; testID?: string; icon?: ReactNode }[];
  trackingId: string;
  /**
   * Left undefined, this and `padding` fall back to AppPill's own defaults.
   */
  pillRadius?: number;
  minPillSize?: keyof typeof AppPillSize;
  padding?: number;
  /** Of the pills that aren't chosen. */
  pillBackground?: string;
  style?: StyleProp<ViewStyle>;
  themeOverride?: Themes;
}

/** One choice among pills in a row that scrolls sideways. */
export function AppPillGroup<T>({
  value,
  setValue,
  additionalSetValue,
  options,
  trackingId,
  pillRadius,
  minPillSize,
  padding,
  pillBackground,
  style,
  themeOverride,
}: AppPillGroupProps<T>) {
  const colors = useThemeColors(themeOverride);
  return (
    <ScrollView
      horizontal
      role="radiogroup"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[{ gap: SPACING.s8 }, style]}
    >
      {options.map((option, index) => {
        // Strict equality: options with object values need the very same object in `value`, not an
        // equal copy.
        const isChosen = option.value === value;
        return (
          <AppPill
            key={`${String(option.value)}-${index}`}
            role="radio"
            aria-checked={isChosen}
            text={option.label}
            icon={option.icon}
            testID={option.testID}
            textColor={isChosen ? colors.white : colors.codBlack}
            backgroundColor={isChosen ? colors.burntSienna : (pillBackground ?? colors.porcelain.shuttleGrey)}
            radius={pillRadius}
            minSize={minPillSize}
            padding={padding}
            haptic="selection"
            onPress={() => {
              // Runs on a press of the chosen pill too, so a choice can't be cleared here and both
              // callbacks must cope with a repeated value.
              setValue(option.value);
              additionalSetValue?.(option.value);
            }}
            trackingEvent={{
              name: `${trackingId} Pill ${isChosen ? 'Selected' : 'Deselected'}`,
              properties: { label: option.label },
            }}
          />
        );
      })}
    </ScrollView>
  );
}
