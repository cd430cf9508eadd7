import { useNavigation } from '@react-navigation/native';

import { navigateToTarget } from '@/services/navigation';
import { AdditionalWorkoutBottomSheet } from '@/train/plan/sheets/AdditionalWorkoutBottomSheet';
import { CircleView } from '@/ui/CircleView';
import { Icon } from '@/ui/Icon';
import type { SheetRef } from '@/ui/TallSheet';
import { COLORS_V2 } from '@/ui/theme';

import { WORKOUT_KINDS, type WorkoutKind } from './workoutKinds';

/** Tells what a kind of workout is, and leads to its questions. */
export function IntroductionSheet({ kind, sheetRef }: { kind: WorkoutKind; sheetRef: SheetRef }) {
  const navigation = useNavigation();
  const { introduction, questionnaire, color } = WORKOUT_KINDS[kind];
  return (
    <AdditionalWorkoutBottomSheet
      {...introduction}
      bottomSheetModalRef={sheetRef}
      onPressGetStarted={() => navigateToTarget(navigation, questionnaire)}
      icon={
        <CircleView size={160} color={color}>
          <Icon name={kind} size={96} color={COLORS_V2.primary.white} />
        </CircleView>
      }
    />
  );
}
