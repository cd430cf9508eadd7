/**
 * The name of every screen and stack. The values stand in saved navigation states and in links, so they never change.
 * A name stands under the navigator that registers it first; src/app/routeTable says which screen it opens. A new one
 * also joins its stack in screens.ts.
 */

export * from './startNames.ts';

// SecureNavigator
export const ROUTE_NOTIFICATIONS_STACK = 'NotificationsStack';
export const ROUTE_PLAN_INFO_STACK = 'PlanInfoStack';
export const ROUTE_RECORD_STACK = 'RecordActivityStack';
export const ROUTE_ACTIVITIES_STACK = 'ActivitiesStack';
export const ROUTE_MOBILITY_PILATES_ONBOARDING_STACK = 'MobilityPilatesOnboardingStack';
export const ROUTE_STRENGTH_ONBOARDING_STACK = 'StrengthOnboardingStack';
export const ROUTE_ACHIEVEMENTS_STACK = 'AchievementsStack';
export const ROUTE_NEW_FEATURE_STACK = 'NewFeatureStack';
export const ROUTE_MANUAL_ACTIVITY_STACK = 'ManualActivityStack';
export const ROUTE_PLAN_MILESTONE = 'PlanMilestone';
export const ROUTE_COMMUNITY_STACK = 'CommunityStack';

// TabNavigator
export const ROUTE_TODAY_TAB = 'Today';

// IntroductionStackNavigator
export const ROUTE_INTRO_WELCOME = 'IntroWelcome';
export const ROUTE_INTRO_COACH = 'IntroCoach';
export const ROUTE_INTRO_WORKOUTS = 'IntroWorkouts';
export const ROUTE_INTRO_WORKOUT_DETAILS_MODAL = 'IntroWorkoutDetailsModal';
export const ROUTE_INTRO_MEET_COACH = 'IntroMeetCoach';

// OnboardingStackNavigator
export const ROUTE_CONGRATULATIONS = 'Congratulations';
export const ROUTE_COACH_INTRODUCTION_ONBOARDING = 'CoachIntroductionOnboarding';
export const ROUTE_WHAT_DISTANCE_GOAL = 'WhatDistanceGoal';
export const ROUTE_WHAT_ULTRA_GOAL = 'WhatUltraGoal';
export const ROUTE_FIND_YOUR_RACE = 'FindYourRace';
export const ROUTE_CREATE_RACE = 'CreateRace';
export const ROUTE_REPORT_RACE_PROBLEM = 'ReportRaceProblem';
export const ROUTE_HELP_SELECT_GOAL = 'HelpSelectGoal';
export const ROUTE_WHATS_YOUR_RUNNING_ABILITY = 'WhatsYourRunningAbility';
export const ROUTE_C25K_LEVEL = 'WhatsYourC25kLevel';
export const ROUTE_SOCIAL_PROOF = 'SocialProof';
export const ROUTE_SOCIAL_PROOF_V1 = 'SocialProofV1';
export const ROUTE_DATE_OF_BIRTH_V1 = 'DateOfBirthV1';
export const ROUTE_GENDER_V1 = 'GenderV1';
export const ROUTE_PLAN_RECOMMENDATION = 'PlanRecommendation';
export const ROUTE_PLAN_TESTIMONIAL_ONBOARDING_V1 = 'PlanTestimonialOnboardingV1';
export const ROUTE_ALL_PLANS = 'AllPlans';
export const ROUTE_WHATS_YOUR_RACE_TIME = 'WhatsYourRaceTime';
export const ROUTE_HOW_MANY_DAYS = 'HowManyDays';
export const ROUTE_WHAT_DAYS = 'WhatDays';
export const ROUTE_WHEN_LONG_RUN = 'WhenLongRun';
export const ROUTE_WHEN_RACE_DAY = 'WhenRaceDay';
export const ROUTE_WHAT_UOM = 'WhatUOM';
export const ROUTE_NOTIFICATIONS_ONBOARDING_V1 = 'NotificationsOnboardingV1';
export const ROUTE_YOUR_PLAN_IS_READY_V2 = 'YourPlanIsReadyV2';
export const ROUTE_PLAN_DETAILS_MODAL = 'PlanDetailsModal';
export const ROUTE_PLAN_LEARN_MORE_MODAL = 'PlanLearnMoreModal';
export const ROUTE_TERRAIN_ONBOARDING = 'TerrainOnboarding';
export const ROUTE_PLAN_TESTIMONIAL_ONBOARDING = 'PlanTestimonialOnboarding';
export const ROUTE_ABILITY_ONBOARDING = 'AbilityOnboarding';
export const ROUTE_DATE_OF_BIRTH = 'DateOfBirth';
export const ROUTE_GENDER = 'Gender';
export const ROUTE_CURRENT_RACE_TIME_ONBOARDING = 'CurrentRaceTimeOnboarding';
export const ROUTE_HOW_MANY_DAYS_ONBOARDING = 'HowManyDaysOnboarding';
export const ROUTE_DAYS_AVAILABLE_ONBOARDING = 'DaysAvailableOnboarding';
export const ROUTE_LONG_RUN_DAY_ONBOARDING = 'LongRunDayOnboarding';
export const ROUTE_NOTIFICATIONS_ONBOARDING = 'NotificationsOnboarding';
export const ROUTE_PLAN_START_DATE_ONBOARDING = 'PlanStartDateOnboarding';
export const ROUTE_START_DAY_CONFIRMATION_ONBOARDING = 'StartDayConfirmationOnboarding';
export const ROUTE_HOW_LONG_PLAN_ONBOARDING = 'HowLongPlanOnboarding';
export const ROUTE_PLAN_END_DAY_ONBOARDING = 'PlanEndDayOnboarding';
export const ROUTE_UOM_ONBOARDING = 'UOMOnboarding';
export const ROUTE_PLAN_READY_ONBOARDING = 'PlanReadyOnboarding';
export const ROUTE_ADVANCED_SETTINGS_ONBOARDING = 'AdvancedSettingsOnboarding';
export const ROUTE_LONGEST_RUN_ONBOARDING = 'LongestRunOnboarding';
export const ROUTE_WEEKLY_MILEAGE_ONBOARDING = 'WeeklyMileageOnboarding';
export const ROUTE_TRAINING_MODE_ONBOARDING = 'TrainingModeOnboarding';

// TrainStackNavigator
export const ROUTE_TRAIN_WEEK_EDIT = 'TrainWeekEdit';
export const ROUTE_NEW_PLAN_LEARN_MORE = 'AccountPlanLearnMore';
export const ROUTE_UPDATE_RACE_TIME = 'UpdateRaceTime';
export const ROUTE_PACE_ADAPTABILITY_UPDATE = 'PaceAdaptabilityUpdate';

// TodayStackNavigator
export const ROUTE_TODAY_HOME = 'TodayHome';
export const ROUTE_TRAINING_CALENDAR = 'TrainingCalendar';

// ActivitiesStackNavigator
export const ROUTE_ACTIVITIES_UNSYNCED = 'ActivitiesUnsynced';

// AccountStackNavigator
export const ROUTE_ACCOUNT_MANAGE_PROFILE = 'AccountManageProfile';
export const ROUTE_ACCOUNT_APPLE_WATCH_CONNECTIVITY_STATUS = 'AppleWatchConnectivityStatus';
export const ROUTE_ACCOUNT_CONNECT_CALENDARS = 'ConnectCalendars';
export const ROUTE_ACCOUNT_CONNECT_CALENDAR_APP = 'ConnectCalendarApp';
export const ROUTE_CALENDAR_SYNC = 'CalendarSync';
export const ROUTE_GARMIN_USER_EDUCATION = 'GarminEducation';
export const ROUTE_RECORD_SETTINGS = 'RecordActivitySettings';
export const ROUTE_WORKOUT_SETTINGS = 'WorkoutSettings';
export const ROUTE_COUNTDOWN_SETTINGS = 'CountdownSettings';
export const ROUTE_RECORD_VOICE_SETTINGS = 'RecordActivityVoiceSettings';
export const ROUTE_RECORD_VOLUME_SETTINGS = 'RecordActivityVolumeSettings';
export const ROUTE_ACCOUNT_KELVO_LABS = 'KelvoLabs';
export const ROUTE_ACCOUNT_EDIT_NAME = 'AccountEdit';
export const ROUTE_ACCOUNT_EDIT_EMAIL = 'AccountEditEmail';
export const ROUTE_ACCOUNT_UNITS_EDIT = 'AccountUnitsEdit';
export const ROUTE_ACCOUNT_CHANGE_APP_ICON = 'AppIcon';
export const ROUTE_ACCOUNT_EDIT_THEME = 'AccountEditTheme';
export const ROUTE_CONNECTED_APPS_SETUP_STACK = 'ConnectedAppsSetupStack';
export const ROUTE_ACCOUNT_MY_SHOES = 'MyShoes';
export const ROUTE_ACCOUNT_EDIT_SHOE = 'EditShoe';
export const ROUTE_ACCOUNT_SHOE_OVERVIEW = 'ShoeOverview';

// ConnectedAppsSetupStackNavigator
export const ROUTE_CONNECTED_APPS_SETUP = 'ConnectedAppsSetup';
export const ROUTE_CONNECTED_APPS_SETUP_APPLE_PERMISSIONS = 'ApplePermissions';

// PlanInfoStackNavigator
export const ROUTE_TRAIN_PLAN_INTRO = 'TrainPlanIntro';
export const ROUTE_TRAIN_WORKOUT_DETAILS_MODAL = 'TrainWorkoutDetailsModal';
export const ROUTE_MEET_COACH = 'MeetCoach';
export const ROUTE_TRAIN_RACE_OVERVIEW = 'TrainRaceOverview';
export const ROUTE_TRAIN_RACE_PROBLEM = 'TrainRaceProblem';

// PlanEditStackNavigator
export const ROUTE_PLAN_EDIT_UNITS = 'PlanEditUnits';
export const ROUTE_CURRENT_PLAN = 'PlanEditRecentPlansScreen';
export const ROUTE_PLAN_OVERVIEW_PDF = 'PlanOverviewPDF';
export const ROUTE_PLAN_EDIT_STRENGTH_ABILITY = 'PlanEditStrengthAbility';
export const ROUTE_PLAN_EDIT_WHATS_STRENGTH_GOAL = 'PlanEditWhatsStrengthGoal';
export const ROUTE_PLAN_EDIT_HOW_LONG_STRENGTH_SESSIONS = 'PlanEditHowLongStrengthSessions';
export const ROUTE_PLAN_EDIT_HOW_MANY_STRENGTH_DAYS = 'PlanEditHowManyStrengthDays';
export const ROUTE_PLAN_EDIT_WHAT_STRENGTH_DAYS = 'PlanEditWhatStrengthDays';
export const ROUTE_PLAN_EDIT_WHAT_EQUIPMENT = 'PlanEditWhatEquipment';
export const ROUTE_PLAN_EDIT_WHAT_MOBILITY_PILATES_DAYS = 'PlanEditWhatMobilityPilatesDays';
export const ROUTE_PLAN_EDIT_SHARE_PLAN_STACK = 'PlanEditSharePlanModalStack';
export const ROUTE_ABILITY_PLAN_EDIT = 'AbilityPlanEdit';
export const ROUTE_HOW_MANY_DAYS_PLAN_EDIT = 'HowManyDaysPlanEdit';
export const ROUTE_DAYS_AVAILABLE_PLAN_EDIT = 'DaysAvailablePlanEdit';
export const ROUTE_LONG_RUN_DAY_PLAN_EDIT = 'LongRunDayPlanEdit';
export const ROUTE_TERRAIN_PLAN_EDIT = 'TerrainPlanEdit';
export const ROUTE_CURRENT_RACE_TIME_PLAN_EDIT = 'CurrentRaceTimePlanEdit';
export const ROUTE_PLAN_START_DATE_PLAN_EDIT = 'PlanStartDatePlanEdit';
export const ROUTE_HOW_LONG_PLAN_PLAN_EDIT = 'HowLongPlanPlanEdit';
export const ROUTE_PLAN_END_DAY_PLAN_EDIT = 'PlanEndDayPlanEdit';
export const ROUTE_RACE_DAY_PLAN_EDIT = 'RaceDayPlanEdit';
export const ROUTE_ADVANCED_SETTINGS_PLAN_EDIT = 'AdvancedSettingsPlanEdit';
export const ROUTE_WEEKLY_MILEAGE_PLAN_EDIT = 'WeeklyMileagePlanEdit';
export const ROUTE_LONGEST_RUN_PLAN_EDIT = 'LongestRunPlanEdit';
export const ROUTE_TRAINING_MODE_PLAN_EDIT = 'TrainingModePlanEdit';

// SharePlanModalNavigator
export const ROUTE_PLAN_EDIT_SHARE_PLAN = 'PlanEditSharePlanModalScreen';
export const ROUTE_PLAN_EDIT_SHARE_PLAN_QR = 'PlanEditSharePlanModalScreenQR';

// WorkoutStackNavigator
export const ROUTE_INSTANT_WORKOUT_DETAIL = 'InstantWorkoutDetail';
export const ROUTE_WORKOUT_WARM_COOL = 'WorkoutWarmCool';
export const ROUTE_WORKOUT_WARM_COOL_EXERCISE_MODAL = 'WorkoutWarmCoolExerciseModal';

// RecordActivityNavigator
export const ROUTE_RECORD_HOME = 'RecordActivityHome';
export const ROUTE_RECORD_TREADMILL_HOME = 'RecordTreadmillHome';
export const ROUTE_RECORD_RESULT = 'RecordActivityResult';
export const ROUTE_RECORD_TREADMILL_RESULT = 'RecordTreadmillActivityResult';
export const ROUTE_RECORD_PERMISSIONS = 'RecordActivityPermissions';
export const ROUTE_RECORD_LAP_CONFIRMATION = 'RecordLapConfirmation';

// ActivityDetailNavigator
export const ROUTE_ACTIVITY_MAP = 'ActivityMap';
export const ROUTE_SHARE_WORKOUT_SCREEN = 'ShareWorkoutScreen';
export const ROUTE_SHARE_TO_SCREEN = 'ShareToScreen';
export const ROUTE_SHARE_TO_COMMUNITY_SCREEN = 'ShareToCommunityScreen';
export const ROUTE_ACTIVITY_ANALYSIS = 'ActivityAnalysis';
export const ROUTE_ACTIVITY_LAPS = 'ActivityLaps';
export const ROUTE_ACTIVITY_EDIT = 'ActivityEdit';
export const ROUTE_ACTIVITY_NOTE_MODAL = 'ActivityNoteModal';

// AchievementsStackNavigator
export const ROUTE_USER_TROPHIES = 'UserTrophies';
export const ROUTE_USER_PB = 'UserPB';
export const ROUTE_USER_EDIT_PB = 'UserEditPB';

// ManualActivityStackNavigator
export const ROUTE_MANUAL_ACTIVITY_TYPE = 'ManualActivityType';
export const ROUTE_MANUAL_ACTIVITY_DETAILS = 'ManualActivityDetails';
export const ROUTE_MANUAL_ACTIVITY_LAPS = 'ManualActivityLaps';
export const ROUTE_MANUAL_ACTIVITY_SUMMARY = 'ManualActivitySummary';

// StrengthV1Navigator
export const ROUTE_STRENGTH_PARTS_OVERVIEW = 'StrengthPartsOverview';
export const ROUTE_STRENGTH_RESULT = 'StrengthResult';

// StrengthV2Navigator
export const ROUTE_STRENGTH_WORKOUT = 'StrengthWorkout';

// StrengthOnboardingStackNavigator
export const ROUTE_STRENGTH_ABILITY_ONBOARDING = 'StrengthAbilityOnboarding';
export const ROUTE_STRENGTH_GOAL_ONBOARDING = 'StrengthGoalOnboarding';
export const ROUTE_STRENGTH_SESSION_LENGTH_ONBOARDING = 'StrengthSessionLengthOnboarding';
export const ROUTE_STRENGTH_HOW_MANY_DAYS_ONBOARDING = 'StrengthHowManyDaysOnboarding';
export const ROUTE_STRENGTH_DAYS_AVAILABLE_ONBOARDING = 'StrengthDaysAvailableOnboarding';
export const ROUTE_STRENGTH_EQUIPMENT_ONBOARDING = 'StrengthEquipmentOnboarding';

// MobilityPilatesNavigator
export const ROUTE_MOBILITY_PILATES_VIDEO = 'MobilityPilatesVideo';
export const ROUTE_MOBILITY_PILATES_RESULT = 'MobilityPilatesResult';

// MobilityPilatesOnboardingStackNavigator
export const ROUTE_WHAT_MOBILITY_PILATES_DAYS = 'WhatMobilityPilatesDays';

// NewFeatureStackNavigator
export const ROUTE_NEW_UI_WELCOME = 'NewUIWelcome';
export const ROUTE_THEME_DEMO = 'ThemeDemo';

// CommunityNavigator
export const ROUTE_COMMUNITY_SPACES = 'CommunitySpaces';
export const ROUTE_COMMUNITY_EXPLORE_SPACES = 'CommunityExploreSpaces';
export const ROUTE_COMMUNITY_SUBSCRIBED_SPACES = 'CommunitySubscribedSpaces';
export const ROUTE_COMMUNITY_FEATURE_TOUR = 'CommunityFeatureTour';
export const ROUTE_COMMUNITY_SPACES_CODE_INPUT = 'CommunitySpacesCodeInput';
export const ROUTE_COMMUNITY_CREATE_POST = 'CommunityCreatePost';

// NotificationNavigator
export const ROUTE_NOTIFICATION_FEED = 'NotificationFeed';
export const ROUTE_NOTIFICATION_COMMUNITY_STACK = 'NotificationCommunityStack';
export const ROUTE_NOTIFICATION_TRAIN_STACK = 'NotificationTrainStack';
export const ROUTE_NOTIFICATION_ACTIVITY_STACK = 'NotificationActivityStack';
export const ROUTE_NOTIFICATION_SUPPORT_STACK = 'NotificationSupportStack';

// InstantWorkoutsNavigator
export const ROUTE_INSTANT_WORKOUTS_STACK = 'InstantWorkoutsStack';
export const ROUTE_INSTANT_WORKOUTS_TYPE = 'InstantWorkoutsType';
export const ROUTE_INSTANT_WORKOUTS_RUN_GOAL = 'InstantWorkoutsRunGoal';
export const ROUTE_INSTANT_WORKOUTS_BENCHMARK = 'InstantWorkoutsBenchmark';
export const ROUTE_INSTANT_WORKOUTS_PLAN_BENCHMARK_UPDATE_SCREEN = 'InstantWorkoutsPlanBenchmarkUpdateScreen';
export const ROUTE_INSTANT_WORKOUTS_GOAL_PRESETS = 'InstantWorkoutsGoalPresets';
export const ROUTE_INSTANT_WORKOUTS_RECOMMENDATIONS = 'InstantWorkoutsRecommendations';
export const ROUTE_INSTANT_WORKOUTS_SEE_MORE_RECOMMENDATIONS = 'InstantWorkoutsSeeMoreRecommendations';
export const ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS = 'InstantWorkoutsRecommendationDetails';
export const ROUTE_INSTANT_WORKOUTS_ONBOARDING = 'InstantWorkoutsOnboarding';
