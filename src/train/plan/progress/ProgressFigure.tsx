import { StyleSheet, View } from 'react-native';

import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { Icon, type IconName } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

interface ProgressFigureProps {
  icon: IconName;
  label: string;
  figure: string;
  /** Without colour, for what was skipped. */
  isGrey?: boolean;
}

/** "WORKOUTS: 3/4" after its icon. */
export function ProgressFigure({ icon, label, figure, isGrey = false }: ProgressFigureProps) {
  const colors = useThemeColors();
  return (
    <View style={styles.row}>
      <Icon name={icon} size={SPACING.s16} color={isGrey ? colors.newGrey : colors.burntSienna} />
      <AppText type="labelLg" color={colors.shuttleGrey.text} maxFontSizeMultiplier={MAX_SCALE} style={styles.text}>
        {label}
        <AppText
          type="labelLg"
          color={isGrey ? colors.newGrey : colors.codBlack}
          maxFontSizeMultiplier={MAX_SCALE}
          style={styles.figure}
        >
          {figure}
        </AppText>
      </AppText>
    </View>
  );
}

/** Two of them have to fit side by side. */
const MAX_SCALE = 1.2;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
  text: { textTransform: 'uppercase' },
  figure: { textTransform: 'uppercase', fontWeight: FONT_WEIGHTS.bold },
});
