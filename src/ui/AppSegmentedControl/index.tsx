import { Segments } from '@/ui/Segments';
import { hexWithOpacity, SPACING, Themes, useThemeColors } from '@/ui/theme';

interface SegmentChange {
  nativeEvent: { selectedSegmentIndex: number; value: string };
}

interface AppSegmentedControlProps {
  values: string[];
  selectedIndex: number;
  onChange: (event: SegmentChange) => void;
  theme?: Themes;
  marginTop?: number;
}

export function AppSegmentedControl({
  values,
  selectedIndex,
  onChange,
  theme = Themes.light,
  marginTop = 0,
}: AppSegmentedControlProps) {
  const colors = useThemeColors(theme);
  return (
    <Segments
      testID="app-segmented-control"
      labels={values}
      selectedIndex={selectedIndex}
      onSelect={(index) => onChange({ nativeEvent: { selectedSegmentIndex: index, value: values[index]! } })}
      radius={SPACING.s8}
      highlightColor={colors.codBlack}
      labelColor={colors.codBlack}
      selectedLabelColor={colors.white}
      labelType="bodySm"
      selectedLabelType="bodySmBold"
      style={{
        height: SPACING.s40,
        marginTop,
        alignSelf: 'stretch',
        backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.12),
      }}
    />
  );
}
