import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

import { Ability, Goal, useGetRecommendationsQuery, useGetUserUomQuery } from '@/api';
import { aboutPlan } from '@/running/plan/next/nextPlans';
import { onPressCreatePlan } from '@/running/plan/rules/onPressCreatePlan';
import { filterBaselineMarathonPlan, V1_TO_V2_PARAMS_PLAN_MAP } from '@/running/plan/rules/planIds';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { useAnswer } from '@/running/questions/useAnswer';
import { TrackingEventType } from '@/services/analytics';
import { useFeatureFlags } from '@/services/flags';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ALL_PLANS,
  ROUTE_CURRENT_RACE_TIME_ONBOARDING,
  ROUTE_PLAN_LEARN_MORE_MODAL,
  type ROUTE_PLAN_RECOMMENDATION,
  ROUTE_PLAN_TESTIMONIAL_ONBOARDING,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { FOLLOWING_A_PLAN_ARTICLE_ID } from '@/text/constants/articles';
import { getDefaultUom } from '@/text/units';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { LoadFailed } from '@/ui/LoadedContent';
import { SPACING } from '@/ui/theme';

import { PlanCarousel } from '../../cards/PlanCarousel';
import { showsTestimonial } from '../profile/optional/experiments';
import { bestFirst, raceOf } from './catalogueRules';
import { planRecommendationScreenTestIDs as testIDs } from './testIDs';

const texts = strings.planRecommendations;

/** The catalogue's plans for the runner's goal and ability, the best first. */
export function PlanRecommendationScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_PLAN_RECOMMENDATION>) {
  const { goal = Goal.FiveK, ability = Ability.Beginner, raceId, raceName, raceDate, raceKm, raceTerrain } = params;
  const chosenRace = { raceId, raceName, raceDate, raceKm, raceTerrain };
  const flags = useFeatureFlags();
  const { data, loading, refetch } = useGetRecommendationsQuery({
    variables: { goal, ability },
    notifyOnNetworkStatusChange: true,
  });
  const runner = useGetUserUomQuery().data;
  const [swipedTo, setSwipedTo] = useAnswer<string | undefined>('plan', undefined);

  if (!data && !loading) {
    return (
      <AppScreen>
        <LoadFailed onPressRefresh={refetch} />
      </AppScreen>
    );
  }

  const recommended = filterBaselineMarathonPlan(data?.getRecommendations ?? [], raceDate).flatMap(
    (id) => data?.plansV2?.find((plan) => plan.id === id) ?? [],
  );
  const plans = bestFirst(recommended, { ...chosenRace, planId: params.planId });
  const index = Math.max(
    plans.findIndex(({ id }) => id === swipedTo),
    0,
  );
  const chosen = plans[index];
  const planId = chosen?.id;

  const select = () => {
    if (!planId) return;
    const race = raceOf(chosen, plans, chosenRace);
    const showTestimonial = showsTestimonial(flags, !runner?.getActiveOrderV2);
    const counterpart = V1_TO_V2_PARAMS_PLAN_MAP(planId);
    if (!counterpart) return onPressCreatePlan({ planId, ability, race, navigation, showTestimonial });
    navigateTo(navigation, showTestimonial ? ROUTE_PLAN_TESTIMONIAL_ONBOARDING : ROUTE_CURRENT_RACE_TIME_ONBOARDING, {
      ...race,
      ability,
      distanceGoal: counterpart.distance,
      distanceGoalUnit: runner?.userProfile?.unitOfMeasurementV2 ?? getDefaultUom(),
      terrain: race.raceTerrain ?? counterpart.terrain,
    });
  };

  const cards = plans.map((plan) => ({
    id: plan.id,
    title: plan.shortPlanName,
    weeks: plan.planLength,
    tagline: plan.salesline,
    distance: plan.raceDistance,
    iconText: plan.iconText,
    color: plan.color,
    imageId: plan.imageId,
    onPressLearnMore: () => navigateTo(navigation, ROUTE_PLAN_LEARN_MORE_MODAL, aboutPlan(plan)),
  }));

  return (
    <AppScreen testID={testIDs.screen} edges={['bottom']} style={styles.screen}>
      <OnboardingTitle title={texts.title} intercomArticleId={FOLLOWING_A_PLAN_ARTICLE_ID} style={styles.title} />
      <PlanCarousel data={cards} index={index} setIndex={(page) => setSwipedTo(plans[page]?.id)} />
      <View style={styles.buttons}>
        <AppButton
          testID={testIDs.createButton}
          onPress={select}
          trackingEvent={{
            name: 'Create Recommended Plan Pressed',
            type: TrackingEventType.LOG,
            properties: { planId },
          }}
        >
          {texts.createBtn}
        </AppButton>
        <AppButton
          type="secondary"
          testID={testIDs.viewAllButton}
          onPress={() => navigateTo(navigation, ROUTE_ALL_PLANS, { ...chosenRace, ability })}
          trackingEvent={{ name: 'View All Plans Pressed', type: TrackingEventType.EVENT }}
        >
          {texts.viewAllBtn}
        </AppButton>
      </View>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  screen: { paddingBottom: SPACING.s12 },
  title: { marginHorizontal: SPACING.s16, marginBottom: SPACING.s16 },
  buttons: { gap: SPACING.s12, marginHorizontal: SPACING.s16, marginTop: SPACING.s12 },
});
