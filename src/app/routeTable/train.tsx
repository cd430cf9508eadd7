import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';

const TrainStack = createStack(route.ROUTE_TRAIN_PLAN_OVERVIEW, {
  [route.ROUTE_TRAIN_PLAN_OVERVIEW]: placeholder('TrainPlanOverviewScreen'),
  [route.ROUTE_TRAIN_WEEK_DETAIL]: placeholder('TrainWeekDetailScreen'),
  [route.ROUTE_TRAIN_WEEK_EDIT]: placeholder('RearrangeScreenV2'),
  [route.ROUTE_NEW_PLAN_LEARN_MORE]: placeholder('PlanLearnMoreModalScreen'),
  [route.ROUTE_UPDATE_RACE_TIME]: placeholder('UpdateRaceTimeScreen'),
  [route.ROUTE_PACE_ADAPTABILITY_UPDATE]: placeholder('PaceAdaptabilityUpdateScreen'),
});

/** Where the Today tab shows the day, this one starts with the whole plan. */
export function TrainStackNavigator() {
  const hasToday = useFeatureFlags().evaluate({ flag: FeatureFlag.TODAY_SCREEN });
  return <TrainStack initialRouteName={hasToday ? route.ROUTE_TRAIN_PLAN_OVERVIEW : route.ROUTE_TRAIN_WEEK_DETAIL} />;
}

export const PlanInfoStackNavigator = createStack(route.ROUTE_TRAIN_PLAN_INTRO, {
  [route.ROUTE_TRAIN_PLAN_INTRO]: placeholder('TrainIntroCoachScreen'),
  [route.ROUTE_TRAIN_WORKOUT_DETAILS_MODAL]: placeholder('IntroWorkoutDetailsModal'),
  [route.ROUTE_MEET_COACH]: placeholder('MeetCoachScreen'),
  [route.ROUTE_TRAIN_RACE_OVERVIEW]: placeholder('RaceOverviewScreen'),
  [route.ROUTE_TRAIN_RACE_PROBLEM]: placeholder('ReportRaceProblemScreen'),
});
