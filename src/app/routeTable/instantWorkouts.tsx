import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';

export const InstantWorkoutsNavigator = createStack<route.InstantWorkoutsScreens>(route.ROUTE_INSTANT_WORKOUTS_TYPE, {
  [route.ROUTE_INSTANT_WORKOUTS_TYPE]: placeholder('TypeSelectionScreen'),
  [route.ROUTE_INSTANT_WORKOUTS_RUN_GOAL]: placeholder('ConfigureGoalScreen'),
  [route.ROUTE_INSTANT_WORKOUTS_BENCHMARK]: placeholder('BenchmarkScreen'),
  [route.ROUTE_INSTANT_WORKOUTS_PLAN_BENCHMARK_UPDATE_SCREEN]: placeholder('PlanUpdateModal'),
  [route.ROUTE_INSTANT_WORKOUTS_GOAL_PRESETS]: placeholder('GoalPresetsScreen'),
  [route.ROUTE_INSTANT_WORKOUTS_RECOMMENDATIONS]: placeholder('WorkoutRecommendationScreen'),
  [route.ROUTE_INSTANT_WORKOUTS_SEE_MORE_RECOMMENDATIONS]: placeholder('SeeMoreRecommendationsScreen'),
  [route.ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS]: placeholder('RecommendationDetailScreen'),
  [route.ROUTE_INSTANT_WORKOUTS_ONBOARDING]: placeholder('InstantWorkoutsOnboardingScreen'),
});
