import { useEnlargedText } from '@/platform/textSize';
import { TEXT_TYPES } from '@/ui/AppText';
import { SPACING, useTheme, useThemeColors } from '@/ui/theme';

import type { PickerColumnProps } from './types';

/** One part of a value: the browser's own list, which the keyboard can type into. Columns share their row's width. */
export function PickerColumn<T extends string | number>({
  label,
  value,
  options,
  onChange,
  color,
  testID,
}: PickerColumnProps<T>) {
  const colors = useThemeColors();
  const { bodyXl } = TEXT_TYPES;
  const { fontSize } = useEnlargedText(bodyXl, bodyXl.maxFontSizeMultiplier) ?? bodyXl;
  return (
    <select
      aria-label={label}
      data-testid={testID}
      value={value}
      onChange={(event) => onChange(options[event.target.selectedIndex]!.value)}
      style={{
        flex: 1,
        minWidth: 0,
        height: SPACING.s56,
        padding: `0 ${SPACING.s12}px`,
        border: `1px solid ${colors.porcelain.border}`,
        borderRadius: SPACING.s12,
        color: color ?? colors.codBlack,
        backgroundColor: colors.white,
        colorScheme: useTheme(),
        fontFamily: bodyXl.fontFamily,
        fontSize,
      }}
    >
      {options.map((option) => (
        <option key={option.value} value={option.value}>
          {option.label}
        </option>
      ))}
    </select>
  );
}
