import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';

export const InstantWorkoutsNavigator = createStack<route.InstantWorkoutsScreens>(route.ROUTE_INSTANT_WORKOUTS_TYPE, {
  [route.ROUTE_INSTANT_WORKOUTS_TYPE]: lazyScreen(
    () => import('@/instant/choose/TypeSelectionScreen'),
    'TypeSelectionScreen',
  ),
  [route.ROUTE_INSTANT_WORKOUTS_RUN_GOAL]: lazyScreen(
    () => import('@/instant/goal/ConfigureGoalScreen'),
    'ConfigureGoalScreen',
  ),
  [route.ROUTE_INSTANT_WORKOUTS_BENCHMARK]: lazyScreen(
    () => import('@/instant/benchmark/BenchmarkScreen'),
    'BenchmarkScreen',
  ),
  [route.ROUTE_INSTANT_WORKOUTS_PLAN_BENCHMARK_UPDATE_SCREEN]: lazyScreen(
    () => import('@/instant/benchmark/PlanUpdateModal'),
    'PlanUpdateModal',
  ),
  [route.ROUTE_INSTANT_WORKOUTS_GOAL_PRESETS]: lazyScreen(
    () => import('@/instant/goal/GoalPresetsScreen'),
    'GoalPresetsScreen',
  ),
  [route.ROUTE_INSTANT_WORKOUTS_RECOMMENDATIONS]: lazyScreen(
    () => import('@/instant/recommendations/WorkoutRecommendationScreen'),
    'WorkoutRecommendationScreen',
  ),
  [route.ROUTE_INSTANT_WORKOUTS_SEE_MORE_RECOMMENDATIONS]: lazyScreen(
    () => import('@/instant/recommendations/SeeMoreRecommendationsScreen'),
    'SeeMoreRecommendationsScreen',
  ),
  [route.ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS]: lazyScreen(
    () => import('@/instant/recommendations/RecommendationDetailScreen'),
    'RecommendationDetailScreen',
  ),
  [route.ROUTE_INSTANT_WORKOUTS_ONBOARDING]: lazyScreen(
    () => import('@/instant/tour/InstantWorkoutsOnboardingScreen'),
    'InstantWorkoutsOnboardingScreen',
  ),
});
