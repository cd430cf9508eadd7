import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { SPACING } from '@/ui/theme';

interface MapCreditProps {
  color: string;
  /** For a small map. */
  isSmall?: boolean;
  style?: StyleProp<TextStyle>;
}

/** The map's own credit lies outside a card's edges, but a picture has to name its makers too. */
export const MapCredit = ({ color, isSmall, style }: MapCreditProps) => (
  <AppText
    type="labelXxs"
    allowFontScaling={false}
    color={color}
    style={[styles.corner, isSmall && styles.small, style]}
  >
    {strings.shareWorkoutScreen.mapCredit}
  </AppText>
);

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: SPACING.s4, bottom: SPACING.s2 },
  small: { fontSize: 5, lineHeight: 7, right: SPACING.s2 },
});
