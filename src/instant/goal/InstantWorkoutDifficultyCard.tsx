import { ScrollView, StyleSheet } from 'react-native';

import { LongRunDifficulty } from '@/api/enums';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { Icon, type IconName } from '@/ui/Icon';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { AppTouchableCell, Caption } from './cardParts';

interface InstantWorkoutDifficultyCardProps {
  /** None leaves it open. */
  difficulty?: LongRunDifficulty;
  setDifficulty: (difficulty?: LongRunDifficulty) => void;
}

const OPTIONS: { value?: LongRunDifficulty; label: string; icon: IconName }[] = [
  { label: 'Open', icon: 'sparkle' },
  { value: LongRunDifficulty.Easy, label: 'Easy', icon: 'levelLow' },
  { value: LongRunDifficulty.Medium, label: 'Medium', icon: 'levelModerate' },
  { value: LongRunDifficulty.Hard, label: 'Hard', icon: 'levelHigh' },
];

export function InstantWorkoutDifficultyCard({ difficulty, setDifficulty }: InstantWorkoutDifficultyCardProps) {
  const { burntSienna, white, codBlack } = useThemeColors();
  return (
    <>
      <Caption>{strings.instantWorkouts.configureGoalScreen.difficultyTitle}</Caption>
      <ScrollView
        horizontal
        role="radiogroup"
        showsHorizontalScrollIndicator={false}
        style={styles.scroller}
        contentContainerStyle={styles.row}
      >
        {OPTIONS.map(({ value, label, icon }) => {
          const isChosen = value === difficulty;
          const color = isChosen ? COLORS_V2.primary.white : codBlack;
          return (
            <AppTouchableCell
              key={label}
              role="radio"
              aria-checked={isChosen}
              onPress={() => setDifficulty(value)}
              style={[styles.cell, { backgroundColor: isChosen ? burntSienna : white }]}
            >
              <Icon name={icon} color={color} />
              <AppText type="bodySmBold" color={color} maxFontSizeMultiplier={1.5} numberOfLines={1}>
                {label}
              </AppText>
            </AppTouchableCell>
          );
        })}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  scroller: { flexGrow: 0 },
  row: { flexGrow: 1, justifyContent: 'center', gap: SPACING.s8, padding: SPACING.s8 },
  cell: { minWidth: 76, flexDirection: 'column', alignItems: 'center', gap: SPACING.s4, paddingHorizontal: 0 },
});
