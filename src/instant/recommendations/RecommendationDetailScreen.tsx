import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Coach, RunType, SpeedUomV2 } from '@/api/enums';
import { ChatBubble } from '@/running/coaches';
import { RunWorkoutDescriptionContainer } from '@/running/workout/description/RunWorkoutDescriptionContainer';
import { DescriptionTitle } from '@/running/workout/description/WorkoutDescriptionHeader';
import { findRecord, type ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { FormattedDurationLabel } from '@/ui/FormattedDurationLabel';
import { SPACING, useThemeColors } from '@/ui/theme';

import { topOfFlow } from '../flow';
import { ErrorPage } from '../PlainPage';
import { instantWorkoutsTestIDs } from '../testIDs';
import { WorkoutPage } from '../WorkoutPage';
import { useSelection } from './useSelection';

/** One recommended workout in full, for the runner to take. */
export function RecommendationDetailScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS>) {
  const { lightOverlay } = useThemeColors();
  const { select, isSelecting } = useSelection(params);
  const [speedType, setSpeedType] = useState<SpeedUomV2>(SpeedUomV2.Outdoor);
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const testIDs = instantWorkoutsTestIDs.recommendation;

  const recommendation = findRecord(params.recommendationKey);
  if (!recommendation) return <ErrorPage />;
  const { runType, durationFormatted, comment, outdoor, treadmill } = recommendation;
  const variant = speedType === SpeedUomV2.Outdoor ? outdoor : treadmill;

  return (
    <>
      <WorkoutPage {...topOfFlow()} testID={testIDs.screen} workout={recommendation} footerHeight={footerButtonsHeight}>
        {!!durationFormatted && (
          <View style={styles.duration}>
            <FormattedDurationLabel duration={durationFormatted} />
          </View>
        )}
        <DescriptionTitle choice={{ speedType, setSpeedType }} />
        <RunWorkoutDescriptionContainer steps={variant?.stepsV2 ?? []} workoutType={runType} />
        {!!comment && (
          <View style={styles.comment}>
            <ChatBubble
              overrideShowFull
              text={comment}
              coach={Coach.Zuvo}
              parseText={runType === RunType.Race}
              customBackgroundColor={lightOverlay}
            />
          </View>
        )}
      </WorkoutPage>
      <FooterButtons
        onLayout={onLayoutFooterButtons}
        row1={
          <AppButton testID={testIDs.select} loading={isSelecting} onPress={() => select(recommendation)}>
            {strings.instantWorkouts.recommendationsScreen.select}
          </AppButton>
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  duration: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', margin: SPACING.s16, marginBottom: 0 },
  comment: { marginHorizontal: SPACING.s16, marginTop: SPACING.s12 },
});
