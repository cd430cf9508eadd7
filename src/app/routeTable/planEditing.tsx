import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { AppShareButton } from '@/planning/edit/document/AppShareButton';
import { planEditHeaderRight } from '@/planning/edit/planEditHeaderRight';
import * as route from '@/services/routes';
import { strings } from '@/text';
import { AppHeader } from '@/ui/AppHeader';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';

const titled = (title?: string): NativeStackNavigationOptions => ({
  header: () => <AppHeader headerLeft="back" headerTitle={title} />,
});

const back = titled();

/** For a screen that can be a later step of a chain of edits. */
const backAndClose: NativeStackNavigationOptions = {
  header: ({ navigation, route: own }) => (
    <AppHeader headerLeft="back" headerRight={planEditHeaderRight(navigation, own)} />
  ),
};

const loadStrengthEdits = () => import('@/strength/plan/StrengthEditScreens');

const SharePlanModalNavigator = createStack<route.SharePlanModalScreens>(route.ROUTE_PLAN_EDIT_SHARE_PLAN, {
  [route.ROUTE_PLAN_EDIT_SHARE_PLAN]: lazyScreen(
    () => import('@/planning/edit/share/SharePlanModal'),
    'SharePlanModal',
  ),
  [route.ROUTE_PLAN_EDIT_SHARE_PLAN_QR]: {
    screen: lazyScreen(() => import('@/planning/edit/share/SharePlanQR'), 'SharePlanQR'),
    options: { animation: 'slide_from_right' },
  },
});

export const PlanEditStackNavigator = createStack<route.PlanEditScreens>(
  route.ROUTE_PLAN_EDIT_OVERVIEW,
  {
    [route.ROUTE_PLAN_EDIT_OVERVIEW]: lazyScreen(
      () => import('@/planning/edit/overview/PlanEditOverviewScreen'),
      'PlanEditOverviewScreen',
    ),
    [route.ROUTE_PLAN_EDIT_UNITS]: lazyScreen(() => import('@/account/settings/UnitsEditScreen'), 'UnitsEditScreen'),
    [route.ROUTE_CURRENT_PLAN]: {
      screen: lazyScreen(
        () => import('@/planning/edit/recent-plans/PlanEditRecentPlansScreen'),
        'PlanEditRecentPlansScreen',
      ),
      options: titled(strings.planEditRecentPlansScreen.title),
    },
    [route.ROUTE_PLAN_OVERVIEW_PDF]: {
      screen: lazyScreen(() => import('@/planning/edit/document/PlanOverviewPDFScreen'), 'PlanOverviewPDFScreen'),
      options: { header: () => <AppHeader headerLeft="back" customHeaderRight={<AppShareButton />} /> },
    },
    [route.ROUTE_PLAN_EDIT_STRENGTH_ABILITY]: {
      screen: lazyScreen(loadStrengthEdits, 'WhatsYourStrengthAbilityScreen'),
      options: back,
    },
    [route.ROUTE_PLAN_EDIT_WHATS_STRENGTH_GOAL]: {
      screen: lazyScreen(loadStrengthEdits, 'WhatsStrengthGoalScreen'),
      options: back,
    },
    [route.ROUTE_PLAN_EDIT_HOW_LONG_STRENGTH_SESSIONS]: {
      screen: lazyScreen(loadStrengthEdits, 'HowLongStrengthSessions'),
      options: back,
    },
    [route.ROUTE_PLAN_EDIT_HOW_MANY_STRENGTH_DAYS]: {
      screen: lazyScreen(loadStrengthEdits, 'HowManyStrengthDaysScreen'),
      options: back,
    },
    [route.ROUTE_PLAN_EDIT_WHAT_STRENGTH_DAYS]: {
      screen: lazyScreen(loadStrengthEdits, 'WhatStrengthDaysScreen'),
      options: backAndClose,
    },
    [route.ROUTE_PLAN_EDIT_WHAT_EQUIPMENT]: {
      screen: lazyScreen(loadStrengthEdits, 'WhatEquipmentScreen'),
      options: back,
    },
    [route.ROUTE_PLAN_EDIT_WHAT_MOBILITY_PILATES_DAYS]: {
      screen: lazyScreen(
        () => import('@/strength/plan/WhatMobilityPilatesDaysScreen'),
        'WhatMobilityPilatesDaysScreen',
      ),
      options: back,
    },
    [route.ROUTE_PLAN_EDIT_SHARE_PLAN_STACK]: { screen: SharePlanModalNavigator, options: { presentation: 'modal' } },
    [route.ROUTE_ABILITY_PLAN_EDIT]: {
      screen: lazyScreen(() => import('@/planning/edit/profile/AbilityPlanEditScreen'), 'AbilityPlanEditScreen'),
      options: backAndClose,
    },
    [route.ROUTE_HOW_MANY_DAYS_PLAN_EDIT]: {
      screen: lazyScreen(
        () => import('@/planning/edit/schedule/HowManyDaysPlanEditScreen'),
        'HowManyDaysPlanEditScreen',
      ),
      options: backAndClose,
    },
    [route.ROUTE_DAYS_AVAILABLE_PLAN_EDIT]: {
      screen: lazyScreen(
        () => import('@/planning/edit/schedule/DaysAvailablePlanEditScreen'),
        'DaysAvailablePlanEditScreen',
      ),
      options: backAndClose,
    },
    [route.ROUTE_LONG_RUN_DAY_PLAN_EDIT]: {
      screen: lazyScreen(() => import('@/planning/edit/schedule/LongRunDayPlanEditScreen'), 'LongRunDayPlanEditScreen'),
      options: backAndClose,
    },
    [route.ROUTE_TERRAIN_PLAN_EDIT]: {
      screen: lazyScreen(() => import('@/planning/edit/profile/TerrainPlanEditScreen'), 'TerrainPlanEditScreen'),
      options: backAndClose,
    },
    [route.ROUTE_CURRENT_RACE_TIME_PLAN_EDIT]: {
      screen: lazyScreen(
        () => import('@/planning/edit/profile/CurrentRaceTimePlanEditScreen'),
        'CurrentRaceTimePlanEditScreen',
      ),
      options: backAndClose,
    },
    [route.ROUTE_PLAN_START_DATE_PLAN_EDIT]: {
      screen: lazyScreen(
        () => import('@/planning/edit/dates/PlanStartDatePlanEditScreen'),
        'PlanStartDatePlanEditScreen',
      ),
      options: backAndClose,
    },
    [route.ROUTE_HOW_LONG_PLAN_PLAN_EDIT]: {
      screen: lazyScreen(() => import('@/planning/edit/dates/HowLongPlanPlanEditScreen'), 'HowLongPlanPlanEditScreen'),
      options: backAndClose,
    },
    [route.ROUTE_PLAN_END_DAY_PLAN_EDIT]: {
      screen: lazyScreen(() => import('@/planning/edit/dates/PlanEndDayPlanEditScreen'), 'PlanEndDayPlanEditScreen'),
      options: backAndClose,
    },
    [route.ROUTE_RACE_DAY_PLAN_EDIT]: {
      screen: lazyScreen(() => import('@/planning/edit/dates/RaceDayPlanEditScreen'), 'RaceDayPlanEditScreen'),
      options: backAndClose,
    },
    [route.ROUTE_ADVANCED_SETTINGS_PLAN_EDIT]: {
      screen: lazyScreen(
        () => import('@/planning/edit/advanced/AdvancedSettingsPlanEditScreen'),
        'AdvancedSettingsPlanEditScreen',
      ),
      options: titled(strings.advancedPlanSettings.title),
    },
    [route.ROUTE_WEEKLY_MILEAGE_PLAN_EDIT]: {
      screen: lazyScreen(
        () => import('@/planning/edit/advanced/MileagePlanEditScreens'),
        'WeeklyMileagePlanEditScreen',
      ),
      options: back,
    },
    [route.ROUTE_LONGEST_RUN_PLAN_EDIT]: {
      screen: lazyScreen(() => import('@/planning/edit/advanced/MileagePlanEditScreens'), 'LongestRunPlanEditScreen'),
      options: back,
    },
    [route.ROUTE_TRAINING_MODE_PLAN_EDIT]: {
      screen: lazyScreen(
        () => import('@/planning/edit/advanced/TrainingModePlanEditScreen'),
        'TrainingModePlanEditScreen',
      ),
      options: back,
    },
  },
  { presentation: 'card' },
);
