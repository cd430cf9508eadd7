/*
 * Lists the kinds of run that the plan explains, each opening a page with its details, and lets
 * the runner into the app. The list is derived from the comments that come with the active plan.
 * The button doesn't navigate: it changes the auth state, and the app follows from that.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { useGetIntroWorkoutsQuery } from '@/api';
import type { RunType } from '@/api/enums';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { explainedRunTypes } from '@/running/workout/explainedRunTypes';
import { WorkoutItem } from '@/running/workout/WorkoutItem';
import { TrackingEventType } from '@/services/analytics';
import { useAuthSelector } from '@/services/authContext';
import { AuthState } from '@/services/authRef';
import { navigateTo } from '@/services/navigation';
import { ROUTE_INTRO_WORKOUT_DETAILS_MODAL, type ROUTE_INTRO_WORKOUTS, type RouteParams } from '@/services/routes';
import { HAS_SEEN_INTRO_WORKOUTS_SCREEN, setBooleanToMkkvStorage } from '@/services/store';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { SPACING } from '@/ui/theme';

export const introWorkoutsScreenTestIDs = { screen: 'intro-workouts-screen' };

/** The types of run in the new plan; the last page before the app. */
export function IntroWorkoutsScreen({ navigation }: NativeStackScreenProps<RouteParams, typeof ROUTE_INTRO_WORKOUTS>) {
  const texts = strings.introWorkoutsScreen;
  const setAuthState = useAuthSelector((auth) => auth.setAuthState);
  // What the cache holds is shown at once while the server is asked as well, so the list may
  // change after the first render. Until there is an answer the plan can be undefined, which the
  // reads below allow for.
  const plan = useGetIntroWorkoutsQuery({ fetchPolicy: 'cache-and-network' }).data?.getActiveOrderV2?.plan;
  const explain = (runType: RunType) => navigateTo(navigation, ROUTE_INTRO_WORKOUT_DETAILS_MODAL, { runType });

  // The empty dependency list makes this run on mount, so the page counts as seen once it is
  // shown, even if the runner never presses the button.
  useEffect(() => setBooleanToMkkvStorage(HAS_SEEN_INTRO_WORKOUTS_SCREEN, true), []);

  // The footer's height is known only to the question screen, which passes it to the function
  // below. The body reserves that much and a little more, so the last run can be scrolled clear of
  // the button.
  return (
    <QuestionScreen
      testID={introWorkoutsScreenTestIDs.screen}
      button={{
        text: texts.continueBtn,
        onPress: () => setAuthState(AuthState.AUTHENTICATED),
        trackingEvent: {
          name: 'Intro Workouts Continue Pressed',
          type: TrackingEventType.EVENT,
          properties: { planId: plan?.id },
        },
      }}
    >
      {(footerButtonsHeight) => (
        <QuestionBody footerButtonsHeight={footerButtonsHeight + SPACING.s16}>
          <OnboardingTitle title={texts.title} />
          <AppText type="titleMd" role="heading" style={styles.heading}>
            {texts.runTypeTitle}
          </AppText>
          {explainedRunTypes(plan?.workoutIntroComments).map((runType) => (
            <WorkoutItem key={runType} runType={runType} onPress={explain} />
          ))}
        </QuestionBody>
      )}
    </QuestionScreen>
  );
}

const styles = StyleSheet.create({ heading: { marginBottom: SPACING.s12 } });
