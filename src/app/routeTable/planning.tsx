import * as route from '@/services/routes';
import { Themes } from '@/ui/theme';

import { createStack, withTheme } from '../createStack';
import { lazyScreen } from '../lazyScreen';
import { placeholder } from '../PlaceholderScreen';
import { withSheets } from '../withSheets';
import { introMeetCoachModal, runTypeModal } from './explanations';

const IntroductionStack = createStack<route.IntroductionScreens>(route.ROUTE_INTRO_WELCOME, {
  [route.ROUTE_INTRO_WELCOME]: placeholder('IntroWelcomeScreen', { route: route.ROUTE_INTRO_COACH }),
  [route.ROUTE_INTRO_COACH]: lazyScreen(
    () => import('@/train/introduction/TrainIntroCoachScreen'),
    'TrainIntroCoachScreen',
  ),
  [route.ROUTE_INTRO_WORKOUTS]: placeholder('IntroWorkoutsScreen'),
  [route.ROUTE_INTRO_WORKOUT_DETAILS_MODAL]: runTypeModal,
  [route.ROUTE_INTRO_MEET_COACH]: introMeetCoachModal,
});

export const IntroductionStackNavigator = withTheme(withSheets(IntroductionStack));

const QuestionnaireStack = createStack<route.OnboardingScreens>(route.ROUTE_WELCOME_TO_CLUB, {
  [route.ROUTE_WELCOME_TO_CLUB]: placeholder('WelcomeToClubScreen'),
  [route.ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING]: placeholder('ReferralPlanScreen'),
  [route.ROUTE_CONGRATULATIONS]: placeholder('CongratulationsScreen'),
  [route.ROUTE_COACH_INTRODUCTION_ONBOARDING]: placeholder('CoachIntroductionScreen'),
  [route.ROUTE_WHATS_YOUR_GOAL]: placeholder('WhatsYourGoalScreen'),
  [route.ROUTE_WHAT_DISTANCE_GOAL]: placeholder('WhatDistanceGoalScreen'),
  [route.ROUTE_WHAT_ULTRA_GOAL]: placeholder('WhatUltraGoalScreen'),
  [route.ROUTE_FIND_YOUR_RACE]: placeholder('FindYourRaceScreen'),
  [route.ROUTE_RACE_OVERVIEW]: placeholder('RaceOverviewScreen'),
  [route.ROUTE_CREATE_RACE]: placeholder('CreateRaceScreen'),
  [route.ROUTE_REPORT_RACE_PROBLEM]: placeholder('ReportRaceProblemScreen'),
  [route.ROUTE_HELP_SELECT_GOAL]: placeholder('HelpSelectGoalScreen'),
  [route.ROUTE_WHATS_YOUR_RUNNING_ABILITY]: placeholder('WhatsYourRunningAbilityScreen'),
  [route.ROUTE_C25K_LEVEL]: placeholder('WhatsYourC25kLevelScreen'),
  [route.ROUTE_SOCIAL_PROOF]: placeholder('SocialProofScreen'),
  [route.ROUTE_SOCIAL_PROOF_V1]: placeholder('SocialProofScreenV1'),
  [route.ROUTE_DATE_OF_BIRTH_V1]: placeholder('DateOfBirthScreenV1'),
  [route.ROUTE_GENDER_V1]: placeholder('GenderScreenV1'),
  [route.ROUTE_PLAN_RECOMMENDATION]: placeholder('PlanRecommendationScreen'),
  [route.ROUTE_PLAN_TESTIMONIAL_ONBOARDING_V1]: placeholder('PlanTestimonialScreenV1'),
  [route.ROUTE_ALL_PLANS]: placeholder('AllPlansScreen'),
  [route.ROUTE_WHATS_YOUR_RACE_TIME]: placeholder('WhatsYourRaceTimeScreen'),
  [route.ROUTE_HOW_MANY_DAYS]: placeholder('HowManyDaysScreen'),
  [route.ROUTE_WHAT_DAYS]: placeholder('WhatDaysScreen'),
  [route.ROUTE_WHEN_LONG_RUN]: placeholder('WhenLongRunScreen'),
  [route.ROUTE_WHEN_RACE_DAY]: placeholder('WhenRaceDayScreen'),
  [route.ROUTE_WHAT_UOM]: placeholder('WhatUomScreen'),
  [route.ROUTE_NOTIFICATIONS_ONBOARDING_V1]: placeholder('NotificationsOnboardingV1Screen'),
  [route.ROUTE_YOUR_PLAN_IS_READY_V2]: placeholder('YourPlanIsReadyScreenV2'),
  [route.ROUTE_ONBOARDING_SHARE_PLAN]: placeholder('SharePlanOnboardingModal'),
  [route.ROUTE_PLAN_DETAILS_MODAL]: placeholder('PlanDetailsModalScreen'),
  [route.ROUTE_PLAN_LEARN_MORE_MODAL]: placeholder('PlanLearnMoreModalScreen'),
  [route.ROUTE_TERRAIN_ONBOARDING]: placeholder('TerrainOnboardingScreen'),
  [route.ROUTE_PLAN_TESTIMONIAL_ONBOARDING]: placeholder('PlanTestimonialScreen'),
  [route.ROUTE_ABILITY_ONBOARDING]: placeholder('AbilityOnboardingScreen'),
  [route.ROUTE_DATE_OF_BIRTH]: placeholder('DateOfBirthScreen'),
  [route.ROUTE_GENDER]: placeholder('GenderScreen'),
  [route.ROUTE_CURRENT_RACE_TIME_ONBOARDING]: placeholder('CurrentRaceTimeOnboardingScreen'),
  [route.ROUTE_HOW_MANY_DAYS_ONBOARDING]: placeholder('HowManyDaysOnboardingScreen'),
  [route.ROUTE_DAYS_AVAILABLE_ONBOARDING]: placeholder('DaysAvailableOnboardingScreen'),
  [route.ROUTE_LONG_RUN_DAY_ONBOARDING]: placeholder('LongRunDayOnboardingScreen'),
  [route.ROUTE_NOTIFICATIONS_ONBOARDING]: placeholder('NotificationsOnboardingScreen'),
  [route.ROUTE_PLAN_START_DATE_ONBOARDING]: placeholder('PlanStartDateOnboardingScreen'),
  [route.ROUTE_START_DAY_CONFIRMATION_ONBOARDING]: placeholder('StartDayConfirmationOnboardingScreen'),
  [route.ROUTE_HOW_LONG_PLAN_ONBOARDING]: placeholder('HowLongPlanOnboardingScreen'),
  [route.ROUTE_PLAN_END_DAY_ONBOARDING]: placeholder('PlanEndDayOnboardingScreen'),
  [route.ROUTE_UOM_ONBOARDING]: placeholder('UOMOnboardingScreen'),
  [route.ROUTE_PLAN_READY_ONBOARDING]: placeholder('PlanReadyOnboardingScreen'),
  [route.ROUTE_ADVANCED_SETTINGS_ONBOARDING]: placeholder('AdvancedSettingsOnboardingScreen'),
  [route.ROUTE_LONGEST_RUN_ONBOARDING]: placeholder('LongestRunOnboardingScreen'),
  [route.ROUTE_WEEKLY_MILEAGE_ONBOARDING]: placeholder('WeeklyMileageOnboardingScreen'),
  [route.ROUTE_TRAINING_MODE_ONBOARDING]: placeholder('TrainingModeOnboardingScreen'),
});

export const OnboardingStackNavigator = withTheme(withSheets(QuestionnaireStack), Themes.dark);
