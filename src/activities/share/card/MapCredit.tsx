import { StyleSheet } from 'react-native';

import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

interface MapCreditProps {
  color?: string;
  /** For a small map. */
  isSmall?: boolean;
}

/** The map's own credit lies outside a card's edges, but a picture has to name its makers too. */
export function MapCredit({ color, isSmall }: MapCreditProps) {
  const { shuttleGrey } = useThemeColors();
  return (
    <AppText
      type="labelXxs"
      allowFontScaling={false}
      color={color ?? hexWithOpacity(shuttleGrey.text, 0.8)}
      style={[styles.corner, isSmall && styles.small]}
    >
      {strings.shareWorkoutScreen.mapCredit}
    </AppText>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: SPACING.s4, bottom: SPACING.s2 },
  small: { fontSize: 5, lineHeight: 7, right: SPACING.s2 },
});
