import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentProps } from 'react';

import { GoalHeader, OpensOnGoal, QuestionHeader } from '@/planning/questionnaire/headers';
import { useOnboardingDefaults } from '@/planning/questionnaire/useOnboardingDefaults';
import { KeepsAnswers } from '@/running/questions/useAnswer';
import * as route from '@/services/routes';
import { strings } from '@/text';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { AppHeader } from '@/ui/AppHeader';
import { Themes } from '@/ui/theme';

import { createStack, withTheme } from '../createStack';
import { lazyScreen } from '../lazyScreen';
import { withSheets } from '../withSheets';
import { introMeetCoachModal, planLearnMoreModal, runTypeModal } from './explanations';

type Options = (screen: { navigation: ScreenNavigation }) => NativeStackNavigationOptions;

const header =
  (parts: ComponentProps<typeof AppHeader>): Options =>
  ({ navigation }) => ({
    header: () => <AppHeader navigation={navigation} headerLeft="back" {...parts} />,
  });

const IntroductionStack = createStack<route.IntroductionScreens>(route.ROUTE_INTRO_WELCOME, {
  [route.ROUTE_INTRO_WELCOME]: lazyScreen(
    () => import('@/planning/introduction/IntroWelcomeScreen'),
    'IntroWelcomeScreen',
  ),
  [route.ROUTE_INTRO_COACH]: lazyScreen(
    () => import('@/train/introduction/TrainIntroCoachScreen'),
    'TrainIntroCoachScreen',
  ),
  [route.ROUTE_INTRO_WORKOUTS]: {
    screen: lazyScreen(() => import('@/planning/introduction/IntroWorkoutsScreen'), 'IntroWorkoutsScreen'),
    options: header({}),
  },
  [route.ROUTE_INTRO_WORKOUT_DETAILS_MODAL]: runTypeModal,
  [route.ROUTE_INTRO_MEET_COACH]: introMeetCoachModal,
});

export const IntroductionStackNavigator = withTheme(withSheets(IntroductionStack));

/** Back, progress and the way out. The progress is each route's own, not the runner's place on the way. */
const question =
  (progress?: number): Options =>
  ({ navigation }) => ({
    header: () => <QuestionHeader navigation={navigation} progress={progress} />,
  });

const advancedSetting = header({ headerTitle: strings.advancedPlanSettings.title });

const QuestionnaireStack = createStack<route.OnboardingScreens>(route.ROUTE_WELCOME_TO_CLUB, {
  [route.ROUTE_WELCOME_TO_CLUB]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/entry/WelcomeToClubScreen'), 'WelcomeToClubScreen'),
    options: { gestureEnabled: false },
  },
  [route.ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/entry/ReferralPlanScreen'), 'ReferralPlanScreen'),
    options: question(),
  },
  [route.ROUTE_CONGRATULATIONS]: lazyScreen(
    () => import('@/planning/questionnaire/catalogue/CongratulationsScreen'),
    'CongratulationsScreen',
  ),
  [route.ROUTE_COACH_INTRODUCTION_ONBOARDING]: lazyScreen(
    () => import('@/planning/questionnaire/entry/CoachIntroductionScreen'),
    'CoachIntroductionScreen',
  ),
  [route.ROUTE_WHATS_YOUR_GOAL]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/goal/WhatsYourGoalScreen'), 'WhatsYourGoalScreen'),
    options: ({ navigation }) => ({ header: () => <GoalHeader navigation={navigation} /> }),
  },
  [route.ROUTE_WHAT_DISTANCE_GOAL]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/goal/WhatDistanceGoalScreen'), 'WhatDistanceGoalScreen'),
    options: question(0.1),
  },
  [route.ROUTE_WHAT_ULTRA_GOAL]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/goal/WhatUltraGoalScreen'), 'WhatUltraGoalScreen'),
    options: question(0.1),
  },
  [route.ROUTE_FIND_YOUR_RACE]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/races/FindYourRaceScreen'), 'FindYourRaceScreen'),
    options: question(0.1),
  },
  [route.ROUTE_RACE_OVERVIEW]: lazyScreen(
    () => import('@/planning/questionnaire/races/RaceOverviewScreen'),
    'RaceOverviewScreen',
  ),
  [route.ROUTE_CREATE_RACE]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/races/CreateRaceScreen'), 'CreateRaceScreen'),
    options: question(0.2),
  },
  [route.ROUTE_REPORT_RACE_PROBLEM]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/races/ReportRaceProblemScreen'),
      'ReportRaceProblemScreen',
    ),
    options: { presentation: 'modal' },
  },
  [route.ROUTE_HELP_SELECT_GOAL]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/goal/HelpSelectGoalScreen'), 'HelpSelectGoalScreen'),
    options: question(0.25),
  },
  [route.ROUTE_WHATS_YOUR_RUNNING_ABILITY]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/profile/ability/AbilityScreens'),
      'WhatsYourRunningAbilityScreen',
    ),
    options: question(0.3),
  },
  [route.ROUTE_C25K_LEVEL]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/goal/WhatsYourC25kLevelScreen'),
      'WhatsYourC25kLevelScreen',
    ),
    options: question(0.3),
  },
  [route.ROUTE_SOCIAL_PROOF]: lazyScreen(
    () => import('@/planning/questionnaire/profile/optional/SocialProofScreens'),
    'SocialProofScreen',
  ),
  [route.ROUTE_SOCIAL_PROOF_V1]: lazyScreen(
    () => import('@/planning/questionnaire/profile/optional/SocialProofScreens'),
    'SocialProofScreenV1',
  ),
  [route.ROUTE_DATE_OF_BIRTH_V1]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/profile/optional/DateOfBirthScreens'),
      'DateOfBirthScreenV1',
    ),
    options: question(0.33),
  },
  [route.ROUTE_GENDER_V1]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/profile/optional/GenderScreens'), 'GenderScreenV1'),
    options: question(0.37),
  },
  [route.ROUTE_PLAN_RECOMMENDATION]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/catalogue/PlanRecommendationScreen'),
      'PlanRecommendationScreen',
    ),
    options: question(0.4),
  },
  [route.ROUTE_PLAN_TESTIMONIAL_ONBOARDING_V1]: lazyScreen(
    () => import('@/planning/questionnaire/profile/optional/PlanTestimonialScreens'),
    'PlanTestimonialScreenV1',
  ),
  [route.ROUTE_ALL_PLANS]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/catalogue/AllPlansScreen'), 'AllPlansScreen'),
    options: header({ progress: 0.4 }),
  },
  [route.ROUTE_WHATS_YOUR_RACE_TIME]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/profile/race-time/RaceTimeScreens'),
      'WhatsYourRaceTimeScreen',
    ),
    options: header({ progress: 0.5, headerRight: 'close' }),
  },
  [route.ROUTE_HOW_MANY_DAYS]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/schedule/HowManyDaysScreens'), 'HowManyDaysScreen'),
    options: question(0.55),
  },
  [route.ROUTE_WHAT_DAYS]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/schedule/WhatDaysScreens'), 'WhatDaysScreen'),
    options: question(0.6),
  },
  [route.ROUTE_WHEN_LONG_RUN]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/schedule/LongRunDayScreens'), 'WhenLongRunScreen'),
    options: question(0.7),
  },
  [route.ROUTE_WHEN_RACE_DAY]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/schedule/WhenRaceDayScreen'), 'WhenRaceDayScreen'),
    options: question(0.8),
  },
  [route.ROUTE_WHAT_UOM]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/schedule/UomScreens'), 'WhatUomScreen'),
    options: question(0.9),
  },
  [route.ROUTE_NOTIFICATIONS_ONBOARDING_V1]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/profile/notifications/NotificationsScreens'),
      'NotificationsOnboardingV1Screen',
    ),
    options: question(0.9),
  },
  [route.ROUTE_YOUR_PLAN_IS_READY_V2]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/plan-ready/YourPlanIsReadyScreenV2'),
      'YourPlanIsReadyScreenV2',
    ),
    options: header({ progress: 1 }),
  },
  [route.ROUTE_ONBOARDING_SHARE_PLAN]: lazyScreen(
    () => import('@/planning/questionnaire/entry/SharePlanOnboardingModal'),
    'SharePlanOnboardingModal',
  ),
  [route.ROUTE_PLAN_DETAILS_MODAL]: lazyScreen(
    () => import('@/planning/questionnaire/catalogue/PlanDetailsModalScreen'),
    'PlanDetailsModalScreen',
  ),
  [route.ROUTE_PLAN_LEARN_MORE_MODAL]: planLearnMoreModal,
  [route.ROUTE_TERRAIN_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/profile/terrain/TerrainOnboardingScreen'),
      'TerrainOnboardingScreen',
    ),
    options: question(0.1),
  },
  [route.ROUTE_PLAN_TESTIMONIAL_ONBOARDING]: lazyScreen(
    () => import('@/planning/questionnaire/profile/optional/PlanTestimonialScreens'),
    'PlanTestimonialScreen',
  ),
  [route.ROUTE_ABILITY_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/profile/ability/AbilityScreens'),
      'AbilityOnboardingScreen',
    ),
    options: question(0.2),
  },
  [route.ROUTE_DATE_OF_BIRTH]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/profile/optional/DateOfBirthScreens'),
      'DateOfBirthScreen',
    ),
    options: question(0.23),
  },
  [route.ROUTE_GENDER]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/profile/optional/GenderScreens'), 'GenderScreen'),
    options: question(0.27),
  },
  [route.ROUTE_CURRENT_RACE_TIME_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/profile/race-time/RaceTimeScreens'),
      'CurrentRaceTimeOnboardingScreen',
    ),
    options: question(0.3),
  },
  [route.ROUTE_HOW_MANY_DAYS_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/schedule/HowManyDaysScreens'),
      'HowManyDaysOnboardingScreen',
    ),
    options: question(0.4),
  },
  [route.ROUTE_DAYS_AVAILABLE_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/schedule/WhatDaysScreens'),
      'DaysAvailableOnboardingScreen',
    ),
    options: question(0.5),
  },
  [route.ROUTE_LONG_RUN_DAY_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/schedule/LongRunDayScreens'),
      'LongRunDayOnboardingScreen',
    ),
    options: question(0.6),
  },
  [route.ROUTE_NOTIFICATIONS_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/profile/notifications/NotificationsScreens'),
      'NotificationsOnboardingScreen',
    ),
    options: question(0.7),
  },
  [route.ROUTE_PLAN_START_DATE_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/dates/PlanStartDateOnboardingScreen'),
      'PlanStartDateOnboardingScreen',
    ),
    options: question(0.7),
  },
  [route.ROUTE_START_DAY_CONFIRMATION_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/dates/StartDayConfirmationOnboardingScreen'),
      'StartDayConfirmationOnboardingScreen',
    ),
    options: question(0.7),
  },
  [route.ROUTE_HOW_LONG_PLAN_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/dates/HowLongPlanOnboardingScreen'),
      'HowLongPlanOnboardingScreen',
    ),
    options: question(0.8),
  },
  [route.ROUTE_PLAN_END_DAY_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/dates/PlanEndDayOnboardingScreen'),
      'PlanEndDayOnboardingScreen',
    ),
    options: question(0.8),
  },
  [route.ROUTE_UOM_ONBOARDING]: {
    screen: lazyScreen(() => import('@/planning/questionnaire/schedule/UomScreens'), 'UOMOnboardingScreen'),
    options: question(0.9),
  },
  [route.ROUTE_PLAN_READY_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/plan-ready/PlanReadyOnboardingScreen'),
      'PlanReadyOnboardingScreen',
    ),
    options: header({ progress: 1 }),
  },
  [route.ROUTE_ADVANCED_SETTINGS_ONBOARDING]: lazyScreen(
    () => import('@/planning/questionnaire/advanced/AdvancedSettingsOnboardingScreen'),
    'AdvancedSettingsOnboardingScreen',
  ),
  [route.ROUTE_LONGEST_RUN_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/advanced/MileageOnboardingScreens'),
      'LongestRunOnboardingScreen',
    ),
    options: advancedSetting,
  },
  [route.ROUTE_WEEKLY_MILEAGE_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/advanced/MileageOnboardingScreens'),
      'WeeklyMileageOnboardingScreen',
    ),
    options: advancedSetting,
  },
  [route.ROUTE_TRAINING_MODE_ONBOARDING]: {
    screen: lazyScreen(
      () => import('@/planning/questionnaire/advanced/TrainingModeOnboardingScreen'),
      'TrainingModeOnboardingScreen',
    ),
    options: advancedSetting,
  },
});

function Questionnaire({ initialRouteName }: ComponentProps<typeof QuestionnaireStack>) {
  // Asked for now, so that they are there when a step takes its default.
  useOnboardingDefaults();
  return (
    <OpensOnGoal value={initialRouteName === route.ROUTE_WHATS_YOUR_GOAL}>
      <KeepsAnswers>
        <QuestionnaireStack initialRouteName={initialRouteName} />
      </KeepsAnswers>
    </OpensOnGoal>
  );
}

export const OnboardingStackNavigator = withTheme(withSheets(Questionnaire), Themes.dark);
