/**
 * The names that the app knows while it starts: navigators, screens that nobody needs to be signed in for, and all that
 * links open or spare. What loads before the sign-in takes them from here; everybody else from `@/services/routes`.
 */
export const ROUTE_STACK_ROOT = 'Root';
export const ROUTE_SECURE_ROOT = 'SecureRoot';
export const ROUTE_SECURE_ONBOARDING_STACK_ROOT = 'SecureOnboardingStackRoot';
export const ROUTE_ACCOUNT_STACK = 'AccountStack';
export const ROUTE_PLAN_EDIT_STACK = 'PlanEditStack';
export const ROUTE_ACTIVITY_STACK = 'ActivityStack';
export const ROUTE_WORKOUT_STACK = 'WorkoutStack';
export const ROUTE_STRENGTH_STACK = 'StrengthStack';
export const ROUTE_MOBILITY_PILATES_STACK = 'MobilityPilatesStack';
export const ROUTE_TRAIN_TAB = 'Train';
export const ROUTE_ACTIVITIES_TAB = 'Activities';
export const ROUTE_COMMUNITY_TAB = 'Community';
export const ROUTE_SUPPORT_TAB = 'Support';
export const ROUTE_WELCOME = 'Welcome';
export const ROUTE_MIGRATION_SIGN_IN = 'MigrationSignIn';
export const ROUTE_SIGN_IN_EMAIL = 'SignInEmail';
export const ROUTE_SIGN_IN_PASSWORD = 'SignInPassword';
export const ROUTE_FORGOTTEN_PASSWORD = 'ForgottenPassword';
export const ROUTE_RESET_PASSWORD = 'ResetPassword';
export const ROUTE_SIGN_UP = 'SignUp';
export const ROUTE_WELCOME_TO_CLUB = 'WelcomeToClub';
export const ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING = 'ReferralPlanCreateOnboarding';
export const ROUTE_WHATS_YOUR_GOAL = 'WhatsYourGoal';
export const ROUTE_RACE_OVERVIEW = 'RaceOverview';
export const ROUTE_ONBOARDING_SHARE_PLAN = 'OnboardingSharePlan';
export const ROUTE_TRAIN_PLAN_OVERVIEW = 'TrainPlanOverview';
export const ROUTE_TRAIN_WEEK_DETAIL = 'TrainWeekDetail';
export const ROUTE_ACTIVITIES_HOME = 'ActivitiesHome';
export const ROUTE_SUPPORT_HOME = 'SupportHome';
export const ROUTE_ACCOUNT_OVERVIEW = 'AccountOverview';
export const ROUTE_ACCOUNT_CONNECTED_APPS = 'ConnectedApps';
export const ROUTE_GARMIN_AUTH_SUCCESS = 'GarminAuthSuccess';
export const ROUTE_ACCOUNT_NOTIFICATION_SETTINGS = 'NotificationSettings';
export const ROUTE_ACCOUNT_COMMUNITY_SETTINGS = 'CommunitySettings';
export const ROUTE_PLAN_EDIT_OVERVIEW = 'PlanEditOverview';
export const ROUTE_TRAIN_DAY_DETAIL = 'TrainDayDetail';
export const ROUTE_ACTIVITY_SUMMARY = 'ActivitySummary';
export const ROUTE_COMMUNITY_FEED = 'CommunityFeed';
export const ROUTE_COMMUNITY_POST = 'CommunityPost';
export const ROUTE_COMMUNITY_COMMENT = 'CommunityComment';
export const ROUTE_COMMUNITY_SPACE = 'CommunitySpace';
