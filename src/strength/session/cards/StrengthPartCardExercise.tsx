import { View } from 'react-native';

import { GradeType } from '@/api/enums';
import { ExerciseLottie } from '@/running/exercises/ExerciseLottie';
import { strings } from '@/text';
import { AppText, TEXT_TYPES } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { EquipmentIcon } from '../EquipmentIcon';
import type { StrengthExercise } from '../parts';

interface StrengthPartCardExerciseProps {
  exercise: StrengthExercise;
  /** Joined to the next exercise, which follows without a rest. */
  isLinked: boolean;
  partColour: string;
}

export function StrengthPartCardExercise({ exercise, isLinked, partColour }: StrengthPartCardExerciseProps) {
  const styles = useStyles();
  const { newGrey } = useThemeColors();
  const { exerciseGrades, exerciseIsUnilateral } = exercise;
  const unit = strings.strengthV2.strengthPart.gradeUnits(
    exerciseGrades?.gradeType ?? GradeType.Reps,
    !!exerciseIsUnilateral,
  );
  return (
    <View style={styles.row}>
      <ExerciseLottie lottieId={exercise.exerciseLottie} />
      <View style={styles.facts}>
        <AppText type="bodyMdBold">{exercise.exerciseTitle}</AppText>
        <View style={styles.equipment}>
          <EquipmentIcon type={exercise.exerciseRequires} size={SPACING.s16} fill={newGrey} />
          <AppText type="bodySm" color={newGrey} style={styles.shrinks}>
            {exercise.exerciseRequiresDisplay}
          </AppText>
        </View>
        <AppText type="bodySm">
          <AppText type="bodySmBold" maxFontSizeMultiplier={TEXT_TYPES.bodySm.maxFontSizeMultiplier}>
            {exerciseGrades?.gradesV2?.[0]}
          </AppText>
          {unit}
        </AppText>
      </View>
      {isLinked && (
        <View style={styles.edge}>
          <View style={[styles.link, { backgroundColor: partColour }]}>
            <Icon name="link" size={SPACING.s12} color={COLORS_V2.primary.white} />
          </View>
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s12,
    padding: SPACING.s12,
    borderBottomWidth: 1,
    borderBottomColor: colors.porcelain.shuttleGrey,
  },
  facts: { flex: 1, gap: SPACING.s4 },
  equipment: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
  shrinks: { flexShrink: 1 },
  // Phones would take half of the width without the padding, which isn't the middle.
  edge: { position: 'absolute', bottom: -10, left: 0, right: 0, zIndex: 1, alignItems: 'center' },
  // Lies on its side, so that the chain stands upright.
  link: {
    width: 28,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SPACING.s16,
    transform: [{ rotate: '90deg' }],
  },
}));
