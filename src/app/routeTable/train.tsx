import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import * as route from '@/services/routes';
import { PlanOverviewHeader, WeekDetailHeader } from '@/train/plan/overview/headers';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';
import { meetCoachModal, planLearnMoreModal, runTypeModal } from './explanations';
import { planOffers } from './planOffers';
import { weekEdit } from './weekEdit';

const TrainStack = createStack<route.TrainScreens>(route.ROUTE_TRAIN_PLAN_OVERVIEW, {
  [route.ROUTE_TRAIN_PLAN_OVERVIEW]: {
    screen: lazyScreen(() => import('@/train/plan/overview/TrainPlanOverviewScreen'), 'TrainPlanOverviewScreen'),
    options: ({ navigation, route: opened }) => ({
      headerShown: true,
      header: () => <PlanOverviewHeader navigation={navigation} route={opened} />,
      animation: opened.params ? 'slide_from_right' : 'default',
    }),
  },
  [route.ROUTE_TRAIN_WEEK_DETAIL]: {
    screen: lazyScreen(() => import('@/train/week/TrainWeekDetailScreen'), 'TrainWeekDetailScreen'),
    options: ({ navigation }) => ({ headerShown: true, header: () => <WeekDetailHeader navigation={navigation} /> }),
  },
  [route.ROUTE_TRAIN_WEEK_EDIT]: weekEdit,
  [route.ROUTE_NEW_PLAN_LEARN_MORE]: planLearnMoreModal,
  ...planOffers,
});

/** Where the Today tab shows the day, this one starts with the whole plan. */
export function TrainStackNavigator() {
  const hasToday = useFeatureFlags().evaluate({ flag: FeatureFlag.TODAY_SCREEN });
  return <TrainStack initialRouteName={hasToday ? route.ROUTE_TRAIN_PLAN_OVERVIEW : route.ROUTE_TRAIN_WEEK_DETAIL} />;
}

export const PlanInfoStackNavigator = createStack<route.PlanInfoScreens>(route.ROUTE_TRAIN_PLAN_INTRO, {
  [route.ROUTE_TRAIN_PLAN_INTRO]: lazyScreen(
    () => import('@/train/introduction/TrainIntroCoachScreen'),
    'TrainIntroCoachScreen',
  ),
  [route.ROUTE_TRAIN_WORKOUT_DETAILS_MODAL]: runTypeModal,
  [route.ROUTE_MEET_COACH]: meetCoachModal,
  [route.ROUTE_TRAIN_RACE_OVERVIEW]: lazyScreen(
    () => import('@/planning/questionnaire/races/RaceOverviewScreen'),
    'RaceOverviewScreen',
  ),
  [route.ROUTE_TRAIN_RACE_PROBLEM]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/races/ReportRaceProblemScreen'),
      'ReportRaceProblemScreen',
    ),
    options: { presentation: 'modal' },
  },
});
