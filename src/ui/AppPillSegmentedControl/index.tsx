/*
 * Adapts a list of value and label pairs to Segments, which works with positions instead of
 * values. The current value is turned into an index on the way in, and the selected index into a
 * value on the way out.
 */
import { Segments } from '@/ui/Segments';
import { SPACING, type Themes, useThemeColors } from '@/ui/theme';

interface AppPillSegmentedControlProps<T> {
  value: T;
  setValue: (value: T) => void;
  options: { value: T; label: string }[];
  /** Takes the whole row, shared by the options. */
  fillWidth?: boolean;
  themeOverride?: Themes;
}

export function AppPillSegmentedControl<T>({
  value,
  setValue,
  options,
  fillWidth,
  themeOverride,
}: AppPillSegmentedControlProps<T>) {
  const colors = useThemeColors(themeOverride);
  // Labels keep the order of `options`, so an index from `onSelect` points at the matching option.
  // A value that no option has gives a `selectedIndex` of -1.
  return (
    <Segments
      labels={options.map(({ label }) => label.toUpperCase())}
      selectedIndex={options.findIndex((option) => option.value === value)}
      onSelect={(index) => setValue(options[index]!.value)}
      segmentWidth={fillWidth ? undefined : SPACING.s90}
      radius={SPACING.s16}
      highlightColor={colors.burntSienna}
      labelColor={colors.codBlack}
      selectedLabelColor={colors.white}
      labelType="labelSemiBoldSm"
      selectedLabelType="labelBoldSm"
      style={[
        { height: SPACING.s24 + SPACING.s2, backgroundColor: colors.porcelain.shuttleGrey },
        fillWidth && { alignSelf: 'stretch' },
      ]}
    />
  );
}
