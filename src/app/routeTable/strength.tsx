import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';

const StrengthV1Navigator = createStack<route.StrengthV1Screens>(route.ROUTE_STRENGTH_PARTS_OVERVIEW, {
  [route.ROUTE_STRENGTH_PARTS_OVERVIEW]: placeholder('StrengthPartsOverviewScreen'),
  [route.ROUTE_STRENGTH_RESULT]: placeholder('BasicActivityResultScreen'),
});

const StrengthV2Navigator = createStack<route.StrengthV2Screens>(route.ROUTE_STRENGTH_WORKOUT, {
  [route.ROUTE_STRENGTH_WORKOUT]: placeholder('StrengthWorkoutScreen'),
});

/** Two generations of the strength session live side by side. */
export function StrengthNavigator() {
  const isV2 = useFeatureFlags().evaluate({ flag: FeatureFlag.STRENGTH_V2 });
  return isV2 ? <StrengthV2Navigator /> : <StrengthV1Navigator />;
}

export const StrengthOnboardingStackNavigator = createStack<route.StrengthOnboardingScreens>(
  route.ROUTE_STRENGTH_ABILITY_ONBOARDING,
  {
    [route.ROUTE_STRENGTH_ABILITY_ONBOARDING]: placeholder('StrengthAbilityOnboardingScreen'),
    [route.ROUTE_STRENGTH_GOAL_ONBOARDING]: placeholder('StrengthGoalOnboardingScreen'),
    [route.ROUTE_STRENGTH_SESSION_LENGTH_ONBOARDING]: placeholder('StrengthSessionLengthOnboardingScreen'),
    [route.ROUTE_STRENGTH_HOW_MANY_DAYS_ONBOARDING]: placeholder('StrengthHowManyDaysOnboardingScreen'),
    [route.ROUTE_STRENGTH_DAYS_AVAILABLE_ONBOARDING]: placeholder('StrengthDaysAvailableOnboardingScreen'),
    [route.ROUTE_STRENGTH_EQUIPMENT_ONBOARDING]: placeholder('StrengthEquipmentOnboardingScreen'),
  },
);

export const MobilityPilatesNavigator = createStack<route.MobilityPilatesScreens>(route.ROUTE_MOBILITY_PILATES_VIDEO, {
  [route.ROUTE_MOBILITY_PILATES_VIDEO]: placeholder('VideoScreen'),
  [route.ROUTE_MOBILITY_PILATES_RESULT]: placeholder('BasicActivityResultScreen'),
});

export const MobilityPilatesOnboardingStackNavigator = createStack<route.MobilityPilatesOnboardingScreens>(
  route.ROUTE_WHAT_MOBILITY_PILATES_DAYS,
  {
    [route.ROUTE_WHAT_MOBILITY_PILATES_DAYS]: placeholder('WhatMobilityPilatesDaysScreen'),
  },
);
