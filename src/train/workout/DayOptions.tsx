import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { determineActiveWarmCoolRoutineType, isWarmCoolRoutinesCompleted } from '@/running/workout/day';
import { WorkoutDurationAndWatchSync } from '@/running/workout/header/WorkoutDurationAndWatchSync';
import { ActivityOptionsCard } from '@/running/workout/options/ActivityOptionsCard';
import { trainDayDetailScreenTestIDs } from '@/running/workout/testIDs';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { navigateTo } from '@/services/navigation';
import { ROUTE_WORKOUT_WARM_COOL } from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { Icon } from '@/ui/Icon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

import type { DescribedDay } from './describeDay';

interface DayOptionsProps {
  workout: DescribedDay;
  isActivityLinked: boolean;
  canSkip: boolean;
  onPressLink: () => void;
  onPressSkip: () => void;
  onDisabledPress: () => void;
}

/** The duration and, under it, stretching, linking and skipping. */
export function DayOptions(props: DayOptionsProps) {
  const navigation = useNavigation();
  const hasCardForAllKinds = useFeatureFlags().evaluate({ flag: FeatureFlag.MOBILITY_PILATES });
  const { workout, isActivityLinked, onPressLink, onPressSkip, onDisabledPress } = props;
  const { day, run, isCompleted, isSkipped, isLocked } = workout;
  if (!run && !hasCardForAllKinds) return <PlainOptions {...props} />;

  const routineType = determineActiveWarmCoolRoutineType(day);
  return (
    <>
      {/* What is done needn't be on a watch. */}
      <WorkoutDurationAndWatchSync workout={isCompleted ? { durationFormatted: day.durationFormatted } : day} />
      <ScrollSeparator />
      <ActivityOptionsCard
        onPressLinkActivity={onPressLink}
        onPressSkipWorkout={onPressSkip}
        onPressStartWarmCool={
          routineType && (() => navigateTo(navigation, ROUTE_WORKOUT_WARM_COOL, { dayId: day.id, routineType }))
        }
        handleDisablePress={onDisabledPress}
        workoutSkipped={isSkipped}
        activityLinked={isActivityLinked}
        workoutComplete={isCompleted}
        activeWarmCool={routineType}
        warmCoolComplete={isWarmCoolRoutinesCompleted(day)}
        isDisabled={isLocked}
      />
      <ScrollSeparator style={styles.lastLine} />
    </>
  );
}

/** Two buttons in place of the card, where only runs have that. */
function PlainOptions({
  workout,
  isActivityLinked,
  canSkip,
  onPressLink,
  onPressSkip,
  onDisabledPress,
}: DayOptionsProps) {
  const { day, isSkipped, isLocked } = workout;
  const { activityLinkedBtn, skipBtn, unskipBtn } = strings.trainDayDetailScreen;
  const look = { type: 'secondary', size: 'small', textStyle: styles.capitals } as const;
  return (
    <>
      <WorkoutDurationAndWatchSync workout={day}>
        {isActivityLinked && (
          <AppButton
            {...look}
            iconLeft={<Icon name="link" size={SPACING.s16} />}
            onPress={onPressLink}
            trackingEvent={{ name: 'Link Activity Pressed' }}
            testID={trainDayDetailScreenTestIDs.button.activityLinkedButton}
            containerStyle={styles.half}
          >
            {activityLinkedBtn}
          </AppButton>
        )}
      </WorkoutDurationAndWatchSync>
      {canSkip && (
        <View style={styles.skip}>
          <AppButton
            {...look}
            disabled={isLocked}
            onPress={onPressSkip}
            onDisabledPress={onDisabledPress}
            trackingEvent={{ name: isSkipped ? 'Unskip Workout Pressed' : 'Skip Workout Pressed' }}
          >
            {isSkipped ? unskipBtn : skipBtn}
          </AppButton>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  lastLine: { marginBottom: SPACING.s16 },
  capitals: { textTransform: 'uppercase' },
  half: { minWidth: '50%' },
  skip: { marginHorizontal: SPACING.s16, marginBottom: SPACING.s16 },
});
