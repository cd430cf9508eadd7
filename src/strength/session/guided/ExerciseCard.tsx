import { memo, type Ref } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';

import { ExerciseLottie, SquareLottieSkeletonItem } from '@/running/exercises/ExerciseLottie';
import { getEquipementAvailableForExercise } from '@/running/workout/equipment';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { FadeInDown } from '@/ui/motion/FadeInDown';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { amountText, secondsOf } from '../amounts';
import { EquipmentIcon } from '../EquipmentIcon';
import { type StrengthExercise, TIMED_REST_ID } from '../parts';
import { StrengthExerciseTimer } from './StrengthExerciseTimer';

interface ExerciseCardProps {
  exercise: StrengthExercise;
  /** Counts from 1. */
  set: number;
  isLastExercise: boolean;
  completed: boolean;
  current: boolean;
  /** Milliseconds before the drawing is loaded. */
  loadDelay: number;
  onPress(exercise: StrengthExercise, set: number): void;
  /** The current exercise is done. */
  onFinish(): void;
  ref?: Ref<HostInstance>;
}

/** A page opens with its texts and the current exercise; the other drawings follow. */
const PICTURE_DELAY_MS = 2000;

/** One exercise of one set, or the rest after it. */
export const ExerciseCard = memo(function ExerciseCard({ ref, isLastExercise, ...card }: ExerciseCardProps) {
  const { porcelain } = useThemeColors();
  const { exerciseId, exerciseTitle } = card.exercise;
  return (
    <View ref={ref} collapsable={false}>
      {exerciseId === TIMED_REST_ID && exerciseTitle ? (
        <View style={styles.rest}>
          <Timer {...card} />
        </View>
      ) : (
        <FadeInDown>
          <Card {...card} />
        </FadeInDown>
      )}
      {!isLastExercise && <View style={[styles.connector, { backgroundColor: porcelain.shuttleGrey }]} />}
    </View>
  );
});

type CardProps = Omit<ExerciseCardProps, 'ref' | 'isLastExercise'>;

function Card(card: CardProps) {
  const { exercise, set, completed, current, onPress, onFinish } = card;
  const { white, porcelain, forestGreen, shuttleGrey } = useThemeColors();
  const borderColor = completed ? hexWithOpacity(forestGreen, 0.4) : current ? forestGreen : porcelain.shuttleGrey;
  const hasTimer = secondsOf(exercise, set) > 0;
  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s16}>
      <View style={[styles.card, { backgroundColor: white, borderColor }]}>
        <AppTouchable
          onPress={() => onPress(exercise, set)}
          trackingEvent={{ name: 'Strength Exercise Card Pressed' }}
          style={styles.row}
        >
          <Picture {...card} />
          <View style={styles.facts}>
            {!!exercise.exerciseTitle && <AppText type="titleSm">{exercise.exerciseTitle}</AppText>}
            <Amount exercise={exercise} set={set} />
          </View>
          {!current && <Icon name="chevronRight" size={SPACING.s20} color={shuttleGrey.text} />}
        </AppTouchable>
        {(hasTimer || current) && (
          <View style={styles.actions}>
            {hasTimer && <Timer {...card} />}
            {current && <NextButton onPress={onFinish} />}
          </View>
        )}
      </View>
    </SkiaShadow>
  );
}

function Picture({ exercise, current, loadDelay }: CardProps) {
  const size = current ? 'medium' : 'small';
  const isDue = useHasRendered(PICTURE_DELAY_MS);
  return isDue || current ? (
    <ExerciseLottie lottieId={exercise.exerciseLottie} size={size} active={current} loadDelay={loadDelay} />
  ) : (
    <SquareLottieSkeletonItem size={size} />
  );
}

function Amount({ exercise, set }: Pick<CardProps, 'exercise' | 'set'>) {
  const { newGrey, codBlack } = useThemeColors();
  const amount = amountText(exercise, set);
  const equipment = getEquipementAvailableForExercise(exercise);
  return (
    <>
      {amount && <AppText type="bodySmBold">{amount}</AppText>}
      {equipment && (
        <View style={styles.equipment}>
          <EquipmentIcon type={exercise.exerciseRequires} size={SPACING.s20} fill={codBlack} />
          <AppText type="bodySm" color={newGrey} style={styles.shrinks}>
            {equipment}
          </AppText>
        </View>
      )}
    </>
  );
}

const Timer = ({ exercise, set, current, onFinish }: CardProps) => (
  <StrengthExerciseTimer
    isExercise={!exercise.timer}
    isUniLateral={!!exercise.exerciseIsUnilateral}
    timer={exercise.timer || secondsOf(exercise, set)}
    active={current}
    onFinish={onFinish}
  />
);

const NextButton = ({ onPress }: { onPress: () => void }) => (
  <AppButton size="small" onPress={onPress} style={styles.next}>
    {strings.strengthPartsOverviewScreen.nextExerciseBtn}
  </AppButton>
);

const styles = StyleSheet.create({
  card: { borderWidth: 2, borderRadius: SPACING.s16, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12, padding: SPACING.s12 },
  facts: { flex: 1, gap: SPACING.s4 },
  equipment: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
  shrinks: { flexShrink: 1 },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACING.s8,
    paddingHorizontal: SPACING.s12,
    paddingBottom: SPACING.s12,
  },
  // Fits beside a timer on a small phone.
  next: { paddingHorizontal: SPACING.s12 },
  rest: { alignItems: 'center', paddingVertical: SPACING.s8 },
  connector: { alignSelf: 'center', width: 2, height: SPACING.s12 },
});
