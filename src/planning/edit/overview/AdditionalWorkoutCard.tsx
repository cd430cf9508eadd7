import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { FONT_WEIGHTS } from '@/ui/AppText/textTypes';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

interface AdditionalWorkoutCardProps {
  title: string;
  text: string;
  icon: ReactNode;
  onPress: () => void;
  borderColor?: string;
  borderOpacity?: number;
  backgroundColor?: string;
  backgroundOpacity?: number;
  testID?: string;
}

const { neptune, white } = COLORS_V2.primary;

/** Offers a kind of workout that the plan doesn't have yet. */
export function AdditionalWorkoutCard({
  title,
  text,
  icon,
  borderColor = neptune,
  borderOpacity = 1,
  backgroundColor = white,
  backgroundOpacity = 1,
  ...touchable
}: AdditionalWorkoutCardProps) {
  const colors = useThemeColors();
  const look = {
    borderColor: hexWithOpacity(borderColor, borderOpacity),
    backgroundColor: hexWithOpacity(backgroundColor, backgroundOpacity),
  };
  return (
    <AppTouchable {...touchable} style={[styles.card, look]}>
      {icon}
      <View style={styles.texts}>
        <AppText type="titleSm">{title}</AppText>
        <AppText type="bodySm" color={colors.shuttleGrey.text} style={styles.text}>
          {text}
        </AppText>
      </View>
      <Icon name="chevronRight" size={SPACING.s16} color={colors.newGrey} />
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s8,
    padding: SPACING.s16,
    borderRadius: SPACING.s12,
    borderWidth: 2,
  },
  texts: { flex: 1, gap: SPACING.s4 },
  text: { fontWeight: FONT_WEIGHTS.medium },
});
