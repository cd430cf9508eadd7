/**
 * Which screens each stack holds. The route tables are made from these types (`createStack<AccountScreens>`), so a screen
 * that stands on one side only doesn't compile.
 */
import type * as route from './names';

export type RouteName = (typeof route)[keyof typeof route];

export interface StackOf<First extends RouteName, Other extends RouteName = never> {
  /** Shown when the stack is opened without naming a screen. */
  first: First;
  screen: First | Other;
}

export type AnyStack = StackOf<RouteName, RouteName>;

/** The stack behind each route that opens one. */
export interface Stacks {
  [route.ROUTE_STACK_ROOT]: InsecureScreens | IntroductionScreens | OnboardingScreens | SecureScreens;
  [route.ROUTE_SECURE_ROOT]: TabScreens;
  [route.ROUTE_TRAIN_TAB]: TrainScreens;
  [route.ROUTE_ACTIVITIES_TAB]: ActivitiesScreens;
  [route.ROUTE_TODAY_TAB]: TodayScreens;
  [route.ROUTE_COMMUNITY_TAB]: CommunityScreens;
  [route.ROUTE_SUPPORT_TAB]: SupportScreens;
  [route.ROUTE_COMMUNITY_STACK]: CommunityScreens;
  [route.ROUTE_NOTIFICATIONS_STACK]: NotificationScreens;
  [route.ROUTE_NOTIFICATION_COMMUNITY_STACK]: CommunityScreens;
  [route.ROUTE_NOTIFICATION_TRAIN_STACK]: TrainScreens;
  [route.ROUTE_NOTIFICATION_ACTIVITY_STACK]: ActivitiesScreens;
  [route.ROUTE_NOTIFICATION_SUPPORT_STACK]: SupportScreens;
  [route.ROUTE_SECURE_ONBOARDING_STACK_ROOT]: OnboardingScreens;
  [route.ROUTE_ACCOUNT_STACK]: AccountScreens;
  [route.ROUTE_CONNECTED_APPS_SETUP_STACK]: ConnectedAppsSetupScreens;
  [route.ROUTE_PLAN_INFO_STACK]: PlanInfoScreens;
  [route.ROUTE_PLAN_EDIT_STACK]: PlanEditScreens;
  [route.ROUTE_PLAN_EDIT_SHARE_PLAN_STACK]: SharePlanModalScreens;
  [route.ROUTE_RECORD_STACK]: RecordActivityScreens;
  [route.ROUTE_ACTIVITY_STACK]: ActivityDetailScreens;
  [route.ROUTE_ACTIVITIES_STACK]: ActivitiesScreens;
  [route.ROUTE_STRENGTH_STACK]: StrengthV1Screens | StrengthV2Screens;
  [route.ROUTE_MOBILITY_PILATES_STACK]: MobilityPilatesScreens;
  [route.ROUTE_MOBILITY_PILATES_ONBOARDING_STACK]: MobilityPilatesOnboardingScreens;
  [route.ROUTE_STRENGTH_ONBOARDING_STACK]: StrengthOnboardingScreens;
  [route.ROUTE_ACHIEVEMENTS_STACK]: AchievementsScreens;
  [route.ROUTE_WORKOUT_STACK]: WorkoutScreens;
  [route.ROUTE_NEW_FEATURE_STACK]: NewFeatureScreens;
  [route.ROUTE_MANUAL_ACTIVITY_STACK]: ManualActivityScreens;
  [route.ROUTE_INSTANT_WORKOUTS_STACK]: InstantWorkoutsScreens;
}

export type TabScreens = StackOf<
  typeof route.ROUTE_TRAIN_TAB | typeof route.ROUTE_TODAY_TAB,
  typeof route.ROUTE_ACTIVITIES_TAB | typeof route.ROUTE_COMMUNITY_TAB | typeof route.ROUTE_SUPPORT_TAB
>;

type PlanOfferName = typeof route.ROUTE_UPDATE_RACE_TIME | typeof route.ROUTE_PACE_ADAPTABILITY_UPDATE;

export type SecureScreens = StackOf<
  typeof route.ROUTE_SECURE_ROOT,
  | typeof route.ROUTE_NOTIFICATIONS_STACK
  | typeof route.ROUTE_SECURE_ONBOARDING_STACK_ROOT
  | typeof route.ROUTE_ACCOUNT_STACK
  | typeof route.ROUTE_PLAN_INFO_STACK
  | typeof route.ROUTE_PLAN_EDIT_STACK
  | typeof route.ROUTE_RECORD_STACK
  | typeof route.ROUTE_ACTIVITY_STACK
  | typeof route.ROUTE_ACTIVITIES_STACK
  | typeof route.ROUTE_STRENGTH_STACK
  | typeof route.ROUTE_MOBILITY_PILATES_STACK
  | typeof route.ROUTE_MOBILITY_PILATES_ONBOARDING_STACK
  | typeof route.ROUTE_STRENGTH_ONBOARDING_STACK
  | typeof route.ROUTE_ACHIEVEMENTS_STACK
  | typeof route.ROUTE_WORKOUT_STACK
  | typeof route.ROUTE_NEW_FEATURE_STACK
  | typeof route.ROUTE_MANUAL_ACTIVITY_STACK
  | typeof route.ROUTE_INSTANT_WORKOUTS_STACK
  | typeof route.ROUTE_PLAN_MILESTONE
  // The share step opens it over itself, so that back returns there.
  | typeof route.ROUTE_COMMUNITY_CREATE_POST
  // And that leads to the spaces without losing what was written.
  | typeof route.ROUTE_COMMUNITY_STACK
>;

export type ConnectedAppsSetupScreens = StackOf<
  typeof route.ROUTE_CONNECTED_APPS_SETUP,
  typeof route.ROUTE_CONNECTED_APPS_SETUP_APPLE_PERMISSIONS
>;

export type AccountScreens = StackOf<
  typeof route.ROUTE_ACCOUNT_OVERVIEW,
  | typeof route.ROUTE_ACCOUNT_MANAGE_PROFILE
  | typeof route.ROUTE_ACCOUNT_CONNECTED_APPS
  | typeof route.ROUTE_ACCOUNT_APPLE_WATCH_CONNECTIVITY_STATUS
  | typeof route.ROUTE_ACCOUNT_CONNECT_CALENDARS
  | typeof route.ROUTE_ACCOUNT_CONNECT_CALENDAR_APP
  | typeof route.ROUTE_CALENDAR_SYNC
  | typeof route.ROUTE_GARMIN_AUTH_SUCCESS
  | typeof route.ROUTE_GARMIN_USER_EDUCATION
  | typeof route.ROUTE_RECORD_SETTINGS
  | typeof route.ROUTE_WORKOUT_SETTINGS
  | typeof route.ROUTE_COUNTDOWN_SETTINGS
  | typeof route.ROUTE_RECORD_VOICE_SETTINGS
  | typeof route.ROUTE_RECORD_VOLUME_SETTINGS
  | typeof route.ROUTE_ACCOUNT_KELVO_LABS
  | typeof route.ROUTE_ACCOUNT_NOTIFICATION_SETTINGS
  | typeof route.ROUTE_ACCOUNT_COMMUNITY_SETTINGS
  | typeof route.ROUTE_ACCOUNT_EDIT_NAME
  | typeof route.ROUTE_ACCOUNT_EDIT_EMAIL
  | typeof route.ROUTE_ACCOUNT_UNITS_EDIT
  | typeof route.ROUTE_ACCOUNT_CHANGE_APP_ICON
  | typeof route.ROUTE_ACCOUNT_EDIT_THEME
  | typeof route.ROUTE_CONNECTED_APPS_SETUP_STACK
  | typeof route.ROUTE_ACCOUNT_MY_SHOES
  | typeof route.ROUTE_ACCOUNT_EDIT_SHOE
  | typeof route.ROUTE_ACCOUNT_SHOE_OVERVIEW
  | PlanOfferName
>;

export type AchievementsScreens = StackOf<
  typeof route.ROUTE_USER_TROPHIES,
  typeof route.ROUTE_USER_PB | typeof route.ROUTE_USER_EDIT_PB
>;

export type NewFeatureScreens = StackOf<typeof route.ROUTE_NEW_UI_WELCOME, typeof route.ROUTE_THEME_DEMO>;

export type ActivitiesScreens = StackOf<typeof route.ROUTE_ACTIVITIES_HOME, typeof route.ROUTE_ACTIVITIES_UNSYNCED>;

export type ActivityDetailScreens = StackOf<
  typeof route.ROUTE_ACTIVITY_SUMMARY,
  | typeof route.ROUTE_ACTIVITY_MAP
  | typeof route.ROUTE_SHARE_WORKOUT_SCREEN
  | typeof route.ROUTE_SHARE_TO_SCREEN
  | typeof route.ROUTE_SHARE_TO_COMMUNITY_SCREEN
  | typeof route.ROUTE_ACTIVITY_ANALYSIS
  | typeof route.ROUTE_ACTIVITY_LAPS
  | typeof route.ROUTE_ACTIVITY_EDIT
  | typeof route.ROUTE_ACTIVITY_NOTE_MODAL
>;

export type ManualActivityScreens = StackOf<
  typeof route.ROUTE_MANUAL_ACTIVITY_TYPE,
  | typeof route.ROUTE_MANUAL_ACTIVITY_DETAILS
  | typeof route.ROUTE_MANUAL_ACTIVITY_LAPS
  | typeof route.ROUTE_MANUAL_ACTIVITY_SUMMARY
>;

export type CommunityScreens = StackOf<
  typeof route.ROUTE_COMMUNITY_FEED,
  | typeof route.ROUTE_COMMUNITY_POST
  | typeof route.ROUTE_COMMUNITY_SPACES
  | typeof route.ROUTE_COMMUNITY_EXPLORE_SPACES
  | typeof route.ROUTE_COMMUNITY_SPACE
  | typeof route.ROUTE_COMMUNITY_COMMENT
  | typeof route.ROUTE_COMMUNITY_SUBSCRIBED_SPACES
  | typeof route.ROUTE_COMMUNITY_FEATURE_TOUR
  | typeof route.ROUTE_COMMUNITY_SPACES_CODE_INPUT
  | typeof route.ROUTE_COMMUNITY_CREATE_POST
>;

export type InstantWorkoutsScreens = StackOf<
  typeof route.ROUTE_INSTANT_WORKOUTS_TYPE,
  | typeof route.ROUTE_INSTANT_WORKOUTS_RUN_GOAL
  | typeof route.ROUTE_INSTANT_WORKOUTS_BENCHMARK
  | typeof route.ROUTE_INSTANT_WORKOUTS_PLAN_BENCHMARK_UPDATE_SCREEN
  | typeof route.ROUTE_INSTANT_WORKOUTS_GOAL_PRESETS
  | typeof route.ROUTE_INSTANT_WORKOUTS_RECOMMENDATIONS
  | typeof route.ROUTE_INSTANT_WORKOUTS_SEE_MORE_RECOMMENDATIONS
  | typeof route.ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS
  | typeof route.ROUTE_INSTANT_WORKOUTS_ONBOARDING
>;

export type NotificationScreens = StackOf<
  typeof route.ROUTE_NOTIFICATION_FEED,
  | typeof route.ROUTE_NOTIFICATION_COMMUNITY_STACK
  | typeof route.ROUTE_NOTIFICATION_TRAIN_STACK
  | typeof route.ROUTE_NOTIFICATION_ACTIVITY_STACK
  | typeof route.ROUTE_NOTIFICATION_SUPPORT_STACK
>;

export type SharePlanModalScreens = StackOf<
  typeof route.ROUTE_PLAN_EDIT_SHARE_PLAN,
  typeof route.ROUTE_PLAN_EDIT_SHARE_PLAN_QR
>;

export type PlanEditScreens = StackOf<
  typeof route.ROUTE_PLAN_EDIT_OVERVIEW,
  | typeof route.ROUTE_PLAN_EDIT_UNITS
  | typeof route.ROUTE_CURRENT_PLAN
  | typeof route.ROUTE_PLAN_OVERVIEW_PDF
  | typeof route.ROUTE_PLAN_EDIT_STRENGTH_ABILITY
  | typeof route.ROUTE_PLAN_EDIT_WHATS_STRENGTH_GOAL
  | typeof route.ROUTE_PLAN_EDIT_HOW_LONG_STRENGTH_SESSIONS
  | typeof route.ROUTE_PLAN_EDIT_HOW_MANY_STRENGTH_DAYS
  | typeof route.ROUTE_PLAN_EDIT_WHAT_STRENGTH_DAYS
  | typeof route.ROUTE_PLAN_EDIT_WHAT_EQUIPMENT
  | typeof route.ROUTE_PLAN_EDIT_WHAT_MOBILITY_PILATES_DAYS
  | typeof route.ROUTE_PLAN_EDIT_SHARE_PLAN_STACK
  | typeof route.ROUTE_ABILITY_PLAN_EDIT
  | typeof route.ROUTE_HOW_MANY_DAYS_PLAN_EDIT
  | typeof route.ROUTE_DAYS_AVAILABLE_PLAN_EDIT
  | typeof route.ROUTE_LONG_RUN_DAY_PLAN_EDIT
  | typeof route.ROUTE_TERRAIN_PLAN_EDIT
  | typeof route.ROUTE_CURRENT_RACE_TIME_PLAN_EDIT
  | typeof route.ROUTE_PLAN_START_DATE_PLAN_EDIT
  | typeof route.ROUTE_HOW_LONG_PLAN_PLAN_EDIT
  | typeof route.ROUTE_PLAN_END_DAY_PLAN_EDIT
  | typeof route.ROUTE_RACE_DAY_PLAN_EDIT
  | typeof route.ROUTE_ADVANCED_SETTINGS_PLAN_EDIT
  | typeof route.ROUTE_WEEKLY_MILEAGE_PLAN_EDIT
  | typeof route.ROUTE_LONGEST_RUN_PLAN_EDIT
  | typeof route.ROUTE_TRAINING_MODE_PLAN_EDIT
>;

export type IntroductionScreens = StackOf<
  typeof route.ROUTE_INTRO_WELCOME,
  | typeof route.ROUTE_INTRO_COACH
  | typeof route.ROUTE_INTRO_WORKOUTS
  | typeof route.ROUTE_INTRO_WORKOUT_DETAILS_MODAL
  | typeof route.ROUTE_INTRO_MEET_COACH
>;

export type OnboardingScreens = StackOf<
  typeof route.ROUTE_WELCOME_TO_CLUB,
  | typeof route.ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING
  | typeof route.ROUTE_CONGRATULATIONS
  | typeof route.ROUTE_COACH_INTRODUCTION_ONBOARDING
  | typeof route.ROUTE_WHATS_YOUR_GOAL
  | typeof route.ROUTE_WHAT_DISTANCE_GOAL
  | typeof route.ROUTE_WHAT_ULTRA_GOAL
  | typeof route.ROUTE_FIND_YOUR_RACE
  | typeof route.ROUTE_RACE_OVERVIEW
  | typeof route.ROUTE_CREATE_RACE
  | typeof route.ROUTE_REPORT_RACE_PROBLEM
  | typeof route.ROUTE_HELP_SELECT_GOAL
  | typeof route.ROUTE_WHATS_YOUR_RUNNING_ABILITY
  | typeof route.ROUTE_C25K_LEVEL
  | typeof route.ROUTE_SOCIAL_PROOF
  | typeof route.ROUTE_SOCIAL_PROOF_V1
  | typeof route.ROUTE_DATE_OF_BIRTH_V1
  | typeof route.ROUTE_GENDER_V1
  | typeof route.ROUTE_PLAN_RECOMMENDATION
  | typeof route.ROUTE_PLAN_TESTIMONIAL_ONBOARDING_V1
  | typeof route.ROUTE_ALL_PLANS
  | typeof route.ROUTE_WHATS_YOUR_RACE_TIME
  | typeof route.ROUTE_HOW_MANY_DAYS
  | typeof route.ROUTE_WHAT_DAYS
  | typeof route.ROUTE_WHEN_LONG_RUN
  | typeof route.ROUTE_WHEN_RACE_DAY
  | typeof route.ROUTE_WHAT_UOM
  | typeof route.ROUTE_NOTIFICATIONS_ONBOARDING_V1
  | typeof route.ROUTE_YOUR_PLAN_IS_READY_V2
  | typeof route.ROUTE_ONBOARDING_SHARE_PLAN
  | typeof route.ROUTE_PLAN_DETAILS_MODAL
  | typeof route.ROUTE_PLAN_LEARN_MORE_MODAL
  | typeof route.ROUTE_TERRAIN_ONBOARDING
  | typeof route.ROUTE_PLAN_TESTIMONIAL_ONBOARDING
  | typeof route.ROUTE_ABILITY_ONBOARDING
  | typeof route.ROUTE_DATE_OF_BIRTH
  | typeof route.ROUTE_GENDER
  | typeof route.ROUTE_CURRENT_RACE_TIME_ONBOARDING
  | typeof route.ROUTE_HOW_MANY_DAYS_ONBOARDING
  | typeof route.ROUTE_DAYS_AVAILABLE_ONBOARDING
  | typeof route.ROUTE_LONG_RUN_DAY_ONBOARDING
  | typeof route.ROUTE_NOTIFICATIONS_ONBOARDING
  | typeof route.ROUTE_PLAN_START_DATE_ONBOARDING
  | typeof route.ROUTE_START_DAY_CONFIRMATION_ONBOARDING
  | typeof route.ROUTE_HOW_LONG_PLAN_ONBOARDING
  | typeof route.ROUTE_PLAN_END_DAY_ONBOARDING
  | typeof route.ROUTE_UOM_ONBOARDING
  | typeof route.ROUTE_PLAN_READY_ONBOARDING
  | typeof route.ROUTE_ADVANCED_SETTINGS_ONBOARDING
  | typeof route.ROUTE_LONGEST_RUN_ONBOARDING
  | typeof route.ROUTE_WEEKLY_MILEAGE_ONBOARDING
  | typeof route.ROUTE_TRAINING_MODE_ONBOARDING
>;

export type RecordActivityScreens = StackOf<
  typeof route.ROUTE_RECORD_HOME,
  | typeof route.ROUTE_RECORD_TREADMILL_HOME
  | typeof route.ROUTE_RECORD_RESULT
  | typeof route.ROUTE_RECORD_TREADMILL_RESULT
  | typeof route.ROUTE_RECORD_PERMISSIONS
  | typeof route.ROUTE_RECORD_SETTINGS
  | typeof route.ROUTE_RECORD_VOICE_SETTINGS
  | typeof route.ROUTE_RECORD_VOLUME_SETTINGS
  | typeof route.ROUTE_COUNTDOWN_SETTINGS
  | typeof route.ROUTE_RECORD_LAP_CONFIRMATION
>;

export type InsecureScreens = StackOf<
  typeof route.ROUTE_WELCOME,
  | typeof route.ROUTE_MIGRATION_SIGN_IN
  | typeof route.ROUTE_SIGN_IN_EMAIL
  | typeof route.ROUTE_SIGN_IN_PASSWORD
  | typeof route.ROUTE_FORGOTTEN_PASSWORD
  | typeof route.ROUTE_RESET_PASSWORD
  | typeof route.ROUTE_SIGN_UP
>;

export type StrengthV1Screens = StackOf<typeof route.ROUTE_STRENGTH_PARTS_OVERVIEW, typeof route.ROUTE_STRENGTH_RESULT>;

export type StrengthV2Screens = StackOf<typeof route.ROUTE_STRENGTH_WORKOUT>;

export type StrengthOnboardingScreens = StackOf<
  typeof route.ROUTE_STRENGTH_ABILITY_ONBOARDING,
  | typeof route.ROUTE_STRENGTH_GOAL_ONBOARDING
  | typeof route.ROUTE_STRENGTH_SESSION_LENGTH_ONBOARDING
  | typeof route.ROUTE_STRENGTH_HOW_MANY_DAYS_ONBOARDING
  | typeof route.ROUTE_STRENGTH_DAYS_AVAILABLE_ONBOARDING
  | typeof route.ROUTE_STRENGTH_EQUIPMENT_ONBOARDING
>;

export type MobilityPilatesScreens = StackOf<
  typeof route.ROUTE_MOBILITY_PILATES_VIDEO,
  typeof route.ROUTE_MOBILITY_PILATES_RESULT
>;

export type MobilityPilatesOnboardingScreens = StackOf<typeof route.ROUTE_WHAT_MOBILITY_PILATES_DAYS>;

export type SupportScreens = StackOf<typeof route.ROUTE_SUPPORT_HOME>;

export type TodayScreens = StackOf<
  typeof route.ROUTE_TODAY_HOME,
  typeof route.ROUTE_TRAIN_WEEK_EDIT | typeof route.ROUTE_TRAINING_CALENDAR
>;

export type TrainScreens = StackOf<
  typeof route.ROUTE_TRAIN_PLAN_OVERVIEW,
  | typeof route.ROUTE_TRAIN_WEEK_DETAIL
  | typeof route.ROUTE_TRAIN_WEEK_EDIT
  | typeof route.ROUTE_NEW_PLAN_LEARN_MORE
  | PlanOfferName
>;

export type PlanInfoScreens = StackOf<
  typeof route.ROUTE_TRAIN_PLAN_INTRO,
  | typeof route.ROUTE_TRAIN_WORKOUT_DETAILS_MODAL
  | typeof route.ROUTE_MEET_COACH
  | typeof route.ROUTE_TRAIN_RACE_OVERVIEW
  | typeof route.ROUTE_TRAIN_RACE_PROBLEM
>;

export type WorkoutScreens = StackOf<
  typeof route.ROUTE_TRAIN_DAY_DETAIL,
  | typeof route.ROUTE_INSTANT_WORKOUT_DETAIL
  | typeof route.ROUTE_WORKOUT_WARM_COOL
  | typeof route.ROUTE_WORKOUT_WARM_COOL_EXERCISE_MODAL
  | typeof route.ROUTE_TRAIN_WORKOUT_DETAILS_MODAL
  | typeof route.ROUTE_MEET_COACH
>;
