import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useState } from 'react';

import { KeepsAnswers } from '@/running/questions/useAnswer';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import * as route from '@/services/routes';
import { PlanEditStackCloseButton } from '@/strength/plan/PlanEditStackCloseButton';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { AppHeader } from '@/ui/AppHeader';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';

type Options = (screen: { navigation: ScreenNavigation }) => NativeStackNavigationOptions;

/** Strength sessions and classes end on the same screen. */
const result = {
  screen: lazyScreen(() => import('@/strength/result/BasicActivityResultScreen'), 'BasicActivityResultScreen'),
  options: { gestureEnabled: false, animation: 'slide_from_right' },
} as const;

const StrengthV1Navigator = createStack<route.StrengthV1Screens>(route.ROUTE_STRENGTH_PARTS_OVERVIEW, {
  [route.ROUTE_STRENGTH_PARTS_OVERVIEW]: lazyScreen(
    () => import('@/strength/session/guided/StrengthPartsOverviewScreen'),
    'StrengthPartsOverviewScreen',
  ),
  [route.ROUTE_STRENGTH_RESULT]: result,
});

const StrengthV2Navigator = createStack<route.StrengthV2Screens>(route.ROUTE_STRENGTH_WORKOUT, {
  [route.ROUTE_STRENGTH_WORKOUT]: lazyScreen(
    () => import('@/strength/session/cards/StrengthWorkoutScreen'),
    'StrengthWorkoutScreen',
  ),
});

/** Two generations of the strength session live side by side. */
export function StrengthNavigator() {
  const { evaluate } = useFeatureFlags();
  // Newer flags come whenever the phone is unlocked, and would take the session away.
  const [isV2] = useState(() => evaluate({ flag: FeatureFlag.STRENGTH_V2 }));
  return isV2 ? <StrengthV2Navigator /> : <StrengthV1Navigator />;
}

/** Back, progress and the way out, to the plan's settings. */
const question =
  (progress: number): Options =>
  ({ navigation }) => ({
    header: () => (
      <AppHeader
        navigation={navigation}
        headerLeft="back"
        progress={progress}
        customHeaderRight={<PlanEditStackCloseButton navigation={navigation} />}
      />
    ),
  });

const loadQuestions = () => import('@/strength/plan/StrengthOnboardingScreens');

const step = <Name extends keyof Awaited<ReturnType<typeof loadQuestions>>>(number: number, name: Name) => ({
  screen: lazyScreen(loadQuestions, name),
  options: question(number / 7),
});

const StrengthQuestions = createStack<route.StrengthOnboardingScreens>(route.ROUTE_STRENGTH_ABILITY_ONBOARDING, {
  [route.ROUTE_STRENGTH_ABILITY_ONBOARDING]: step(1, 'StrengthAbilityOnboardingScreen'),
  [route.ROUTE_STRENGTH_GOAL_ONBOARDING]: step(2, 'StrengthGoalOnboardingScreen'),
  [route.ROUTE_STRENGTH_SESSION_LENGTH_ONBOARDING]: step(3, 'StrengthSessionLengthOnboardingScreen'),
  [route.ROUTE_STRENGTH_HOW_MANY_DAYS_ONBOARDING]: step(4, 'StrengthHowManyDaysOnboardingScreen'),
  [route.ROUTE_STRENGTH_DAYS_AVAILABLE_ONBOARDING]: step(5, 'StrengthDaysAvailableOnboardingScreen'),
  [route.ROUTE_STRENGTH_EQUIPMENT_ONBOARDING]: step(6, 'StrengthEquipmentOnboardingScreen'),
});

export const StrengthOnboardingStackNavigator = () => (
  <KeepsAnswers>
    <StrengthQuestions />
  </KeepsAnswers>
);

export const MobilityPilatesNavigator = createStack<route.MobilityPilatesScreens>(route.ROUTE_MOBILITY_PILATES_VIDEO, {
  [route.ROUTE_MOBILITY_PILATES_VIDEO]: lazyScreen(() => import('@/strength/video/VideoScreen'), 'VideoScreen'),
  [route.ROUTE_MOBILITY_PILATES_RESULT]: result,
});

export const MobilityPilatesOnboardingStackNavigator = createStack<route.MobilityPilatesOnboardingScreens>(
  route.ROUTE_WHAT_MOBILITY_PILATES_DAYS,
  {
    [route.ROUTE_WHAT_MOBILITY_PILATES_DAYS]: {
      screen: lazyScreen(
        () => import('@/strength/plan/WhatMobilityPilatesDaysScreen'),
        'WhatMobilityPilatesDaysScreen',
      ),
      options: question(0.5),
    },
  },
);
