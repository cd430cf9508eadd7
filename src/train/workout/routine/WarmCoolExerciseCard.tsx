import { View } from 'react-native';

import type { WarmCoolExerciseFragment } from '@/api';
import { ExerciseLottie } from '@/running/exercises/ExerciseLottie';
import { getExerciseLottie } from '@/running/exercises/getExerciseLottie';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

interface WarmCoolExerciseCardProps {
  exercise: WarmCoolExerciseFragment;
  showLottie?: boolean;
  onExercisePress: () => void;
}

export function WarmCoolExerciseCard({ exercise, showLottie = true, onExercisePress }: WarmCoolExerciseCardProps) {
  const styles = useStyles();
  const { newGrey } = useThemeColors();
  const { duration, exerciseDetails } = exercise;
  const lottieId = exerciseDetails?.lottieCode;
  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s16}>
      <AppTouchable onPress={onExercisePress} style={styles.card}>
        {showLottie && !!getExerciseLottie(lottieId) && <ExerciseLottie lottieId={lottieId} size="medium" active />}
        <View style={styles.texts}>
          <AppText type="titleSm">{exerciseDetails?.name}</AppText>
          <AppText color={newGrey} maxFontSizeMultiplier={1.2}>
            <AppText type="bodySmBold">{duration}</AppText> {strings.warmCoolExerciseCard.secondsLabel}
          </AppText>
        </View>
      </AppTouchable>
    </SkiaShadow>
  );
}

const useStyles = makeStyles((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s16,
    padding: SPACING.s16,
    borderRadius: SPACING.s16,
    borderWidth: 1.5,
    borderColor: colors.porcelain.border,
    backgroundColor: colors.white,
  },
  texts: { flex: 1, gap: SPACING.s4 },
}));
