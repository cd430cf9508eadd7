import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Coach, RunType, SpeedUomV2 } from '@/api/enums';
import { ChatBubble, getCoachScreenParams } from '@/running/coaches';
import { RunWorkoutDescriptionContainer } from '@/running/workout/description/RunWorkoutDescriptionContainer';
import { WorkoutDescriptionHeader } from '@/running/workout/description/WorkoutDescriptionHeader';
import { navigateTo } from '@/services/navigation';
import { ROUTE_MEET_COACH, ROUTE_WORKOUT_STACK } from '@/services/routes';
import { SPACING, useThemeColors } from '@/ui/theme';

import type { InstantWorkout } from './useInstantWorkout';

/** What there is to do, outdoors or on the treadmill, and what the coach says to it. */
export function Description({ workout }: { workout: InstantWorkout }) {
  const navigation = useNavigation();
  const { porcelain } = useThemeColors();
  const [speedType, setSpeedType] = useState<SpeedUomV2>(SpeedUomV2.Outdoor);
  const variant = speedType === SpeedUomV2.Outdoor ? workout.outdoor : workout.treadmill;

  function meetCoach() {
    const params = workout.coach && getCoachScreenParams(workout.coach);
    if (params?.image && params.imageSquare) {
      navigateTo(navigation, ROUTE_WORKOUT_STACK, { screen: ROUTE_MEET_COACH, params });
    }
  }

  return (
    <>
      <WorkoutDescriptionHeader workout={workout} speedType={speedType} setSpeedType={setSpeedType} />
      {!!variant?.stepsV2?.length && (
        <RunWorkoutDescriptionContainer steps={variant.stepsV2} workoutType={workout.runType} />
      )}
      {!!variant?.comment && (
        <View style={styles.comment}>
          <ChatBubble
            overrideShowFull
            text={variant.comment}
            coach={workout.coach ?? Coach.Zuvo}
            parseText={workout.runType === RunType.Race}
            customBackgroundColor={porcelain.shuttleGrey}
            onPressMeetCoach={meetCoach}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ comment: { marginHorizontal: SPACING.s16, marginTop: SPACING.s12 } });
