import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';

const SharePlanModalNavigator = createStack<route.SharePlanModalScreens>(route.ROUTE_PLAN_EDIT_SHARE_PLAN, {
  [route.ROUTE_PLAN_EDIT_SHARE_PLAN]: placeholder('SharePlanModal'),
  [route.ROUTE_PLAN_EDIT_SHARE_PLAN_QR]: placeholder('SharePlanQR'),
});

export const PlanEditStackNavigator = createStack<route.PlanEditScreens>(route.ROUTE_PLAN_EDIT_OVERVIEW, {
  [route.ROUTE_PLAN_EDIT_OVERVIEW]: placeholder('PlanEditOverviewScreen'),
  [route.ROUTE_PLAN_EDIT_UNITS]: placeholder('UnitsEditScreen'),
  [route.ROUTE_CURRENT_PLAN]: placeholder('PlanEditRecentPlansScreen'),
  [route.ROUTE_PLAN_OVERVIEW_PDF]: placeholder('PlanOverviewPDFScreen'),
  [route.ROUTE_PLAN_EDIT_STRENGTH_ABILITY]: placeholder('WhatsYourStrengthAbilityScreen'),
  [route.ROUTE_PLAN_EDIT_WHATS_STRENGTH_GOAL]: placeholder('WhatsStrengthGoalScreen'),
  [route.ROUTE_PLAN_EDIT_HOW_LONG_STRENGTH_SESSIONS]: placeholder('HowLongStrengthSessions'),
  [route.ROUTE_PLAN_EDIT_HOW_MANY_STRENGTH_DAYS]: placeholder('HowManyStrengthDaysScreen'),
  [route.ROUTE_PLAN_EDIT_WHAT_STRENGTH_DAYS]: placeholder('WhatStrengthDaysScreen'),
  [route.ROUTE_PLAN_EDIT_WHAT_EQUIPMENT]: placeholder('WhatEquipmentScreen'),
  [route.ROUTE_PLAN_EDIT_WHAT_MOBILITY_PILATES_DAYS]: placeholder('WhatMobilityPilatesDaysScreen'),
  [route.ROUTE_PLAN_EDIT_SHARE_PLAN_STACK]: SharePlanModalNavigator,
  [route.ROUTE_ABILITY_PLAN_EDIT]: placeholder('AbilityPlanEditScreen'),
  [route.ROUTE_HOW_MANY_DAYS_PLAN_EDIT]: placeholder('HowManyDaysPlanEditScreen'),
  [route.ROUTE_DAYS_AVAILABLE_PLAN_EDIT]: placeholder('DaysAvailablePlanEditScreen'),
  [route.ROUTE_LONG_RUN_DAY_PLAN_EDIT]: placeholder('LongRunDayPlanEditScreen'),
  [route.ROUTE_TERRAIN_PLAN_EDIT]: placeholder('TerrainPlanEditScreen'),
  [route.ROUTE_CURRENT_RACE_TIME_PLAN_EDIT]: placeholder('CurrentRaceTimePlanEditScreen'),
  [route.ROUTE_PLAN_START_DATE_PLAN_EDIT]: placeholder('PlanStartDatePlanEditScreen'),
  [route.ROUTE_HOW_LONG_PLAN_PLAN_EDIT]: placeholder('HowLongPlanPlanEditScreen'),
  [route.ROUTE_PLAN_END_DAY_PLAN_EDIT]: placeholder('PlanEndDayPlanEditScreen'),
  [route.ROUTE_RACE_DAY_PLAN_EDIT]: placeholder('RaceDayPlanEditScreen'),
  [route.ROUTE_ADVANCED_SETTINGS_PLAN_EDIT]: placeholder('AdvancedSettingsPlanEditScreen'),
  [route.ROUTE_WEEKLY_MILEAGE_PLAN_EDIT]: placeholder('WeeklyMileagePlanEditScreen'),
  [route.ROUTE_LONGEST_RUN_PLAN_EDIT]: placeholder('LongestRunPlanEditScreen'),
  [route.ROUTE_TRAINING_MODE_PLAN_EDIT]: placeholder('TrainingModePlanEditScreen'),
});
