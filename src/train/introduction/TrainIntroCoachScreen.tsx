import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

import type { RunType } from '@/api/enums';
import type { CoachScreenParams } from '@/running/coaches';
import { usePlan } from '@/running/plan/data/usePlan';
import { getPlanImage } from '@/running/plan/look/getPlanImage';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { onboardingButtonTestIDs } from '@/running/questions/testIDs';
import { getRaceImageURIFromName } from '@/running/races/getRaceImageURIFromName';
import { explainedRunTypes } from '@/running/workout/explainedRunTypes';
import { WorkoutItem } from '@/running/workout/WorkoutItem';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_INTRO_COACH,
  ROUTE_INTRO_MEET_COACH,
  ROUTE_INTRO_WORKOUTS,
  ROUTE_MEET_COACH,
  type ROUTE_TRAIN_PLAN_INTRO,
  ROUTE_TRAIN_WORKOUT_DETAILS_MODAL,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { AppYoutubePlayer } from '@/ui/AppYoutubePlayer';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { PictureHeaderPage } from '@/ui/PictureHeaderPage';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { PlanRaceTimes } from '../plan/raceTimes/PlanRaceTimes';
import { CoachingTeam } from './CoachingTeam';
import { PlanFacts } from './PlanFacts';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_INTRO_COACH | typeof ROUTE_TRAIN_PLAN_INTRO>;

/** Introduces the plan: once when it is new, with a way on, and later whenever the runner wants to read it again. */
export function TrainIntroCoachScreen({ navigation, route }: Props) {
  const isNewPlan = route.name === ROUTE_INTRO_COACH;
  const texts = strings.trainIntroCoachScreen;
  const { newGrey } = useThemeColors();
  const { data, error } = usePlan();
  const name = data?.userProfile?.name;
  const order = data?.getActiveOrderV2;
  const planV2 = order?.planV2;
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();

  const meetCoach = (coach: CoachScreenParams) =>
    navigateTo(navigation, isNewPlan ? ROUTE_INTRO_MEET_COACH : ROUTE_MEET_COACH, coach);
  const explain = (runType: RunType) => navigateTo(navigation, ROUTE_TRAIN_WORKOUT_DETAILS_MODAL, { runType });

  return (
    <PictureHeaderPage
      testID={trainIntroCoachScreenTestIDs.screen}
      headerTitle={texts.headerTitle}
      title={isNewPlan ? texts.introTitle(name) : texts.title(name, order?.customPlanName || planV2?.shortPlanName)}
      picture={getRaceImageURIFromName(order?.race?.image) ?? getPlanImage(planV2?.imageId)}
      badge={<PlanIcon size="small" iconText={planV2?.iconText} color={planV2?.color} hideImage />}
      onPressBack={navigation.goBack}
      footerHeight={footerButtonsHeight}
      footer={
        isNewPlan && (
          <FooterButtons
            shadow
            onLayout={onLayoutFooterButtons}
            row1={
              <AppButton
                testID={onboardingButtonTestIDs.button.continue}
                onPress={() => navigateTo(navigation, ROUTE_INTRO_WORKOUTS)}
                trackingEvent={{ name: 'Intro Coach Continue Pressed' }}
              >
                {texts.continueBtn}
              </AppButton>
            }
          />
        )
      }
    >
      <View style={styles.section}>
        {order && <PlanFacts order={order} />}
        <AppText type="bodyMd" style={styles.welcome}>
          {strings.introWorkoutVideoModal.subtitle}
        </AppText>
        <AppYoutubePlayer videoId={planV2?.introVideoYoutubeId} loading={!data && !error} autoPlayVideo />
      </View>
      {order && <PlanRaceTimes order={order} />}
      <View style={styles.section}>
        <CoachingTeam plan={order?.plan} onPressCoach={meetCoach} />
      </View>
      {!isNewPlan && (
        <View style={styles.section}>
          <ScrollSeparator lineColor={hexWithOpacity(newGrey, 0.5)} />
          <AppText type="titleMd" role="heading" style={styles.typesHeading}>
            {strings.introWorkoutsScreen.runTypeTitle}
          </AppText>
          {explainedRunTypes(order?.plan?.workoutIntroComments).map((runType) => (
            <WorkoutItem key={runType} runType={runType} onPress={explain} />
          ))}
        </View>
      )}
    </PictureHeaderPage>
  );
}

export const trainIntroCoachScreenTestIDs = { screen: 'train-intro-coach-screen' };

const styles = StyleSheet.create({
  // With the page's own padding, in line with the cards and their shadows.
  section: { paddingHorizontal: SPACING.s8 },
  welcome: { marginVertical: SPACING.s16 },
  typesHeading: { marginTop: SPACING.s24, marginBottom: SPACING.s12 },
});
