import type { ChartSummary } from '@/activities/detail/charts/chartSeries';
import type { LapsWithTargets } from '@/activities/detail/laps/types';
import type { ShareWorkoutData } from '@/activities/detail/summary/shareWorkoutData';
import type { CardDimensions, ShareToRouteParams } from '@/activities/share/vocabulary';
import type { DayMobility, DayPilates, PersonalBest, PlanV2, Race, Shoe, WarmCoolExerciseFragment } from '@/api';
import type {
  Ability,
  ActivityType,
  AdaptabilityStatus,
  AdaptivitySource,
  CommunitySpaceType,
  DaysOfWeek,
  EquipmentType,
  EstimatedRaceTimeTypeV2,
  InstantWorkoutGoal,
  LoginType,
  MobilityPilates,
  PbType,
  RaceTerrain,
  RunType,
  StrengthAbility,
  StrengthGoal,
  TrainingMode,
  UnitOfMeasurementV2,
  WarmCoolType,
  Watch,
} from '@/api/enums';
import type { GetRunWorkoutRecommendationsInput } from '@/api/generated/types';
import type { CalendarAppType } from '@/connections/calendar/CalendarAppType';
import type { Recommendation } from '@/instant/recommendations/recommendation';
import type { Coordinate, MapCamera } from '@/platform/map';
import type { CoachScreenParams } from '@/running/coaches';
import type { CataloguePlan } from '@/running/plan/next/nextPlans';
import type { ChosenRace, OnboardingParams, OnboardingParamsV1 } from '@/running/questions/answers';
import type { ActivityTexts } from '@/running/saving/useSaveInputs';
import type { StrengthOnboardingParams } from '@/strength/plan/answers';
import type { FinishedSession } from '@/strength/result/session';
import type { PictureSource } from '@/ui/localImages';

import type { CalendarDay } from '../calendarDay';
import type { SHARE_YOUR_PLAN, STRENGTH } from '../links/pathWords';
import type * as route from './names';
import type { RecordKey } from './records';

type Bounds = { min: number; max: number; default?: number };
/** Those of the strength questions that stand before a screen. */
type StrengthAnswers<Name extends keyof StrengthOnboardingParams> = Pick<StrengthOnboardingParams, Name>;

type ReportedRace = Pick<Race, 'name' | 'date' | 'distance'>;

interface PlanLearnMoreParams {
  title?: string | null;
  tagline?: string | null;
  description?: string | null;
  /** Offers to start the plan with this `id`. */
  showStartPlanButton?: boolean;
  id?: string;
  ability?: Ability;
}

interface RecordingParams {
  dayId?: string;
  usesEstimates?: boolean;
}

/** A race time that the plan could be built on. */
export interface UpdateRaceTimeParams {
  offer: { key: EstimatedRaceTimeTypeV2; secs: number | null };
  orderId?: string;
  updateType?: AdaptivitySource;
  previousTimeSecs?: number;
}

export interface PaceAdaptabilityUpdateParams extends UpdateRaceTimeParams {
  trainingStatus: AdaptabilityStatus;
  raceTerrain?: RaceTerrain;
}

/** The activity's screen loads neither its plan nor its race: whoever opens it passes on what they know. */
export interface ActivitySummaryRouteParams {
  activityId: string;
  linkedPlan?: Pick<PlanV2, 'id' | 'iconText' | 'color' | 'imageId' | 'shortPlanName' | 'planLength'> | null;
  linkedRace?: Pick<Race, 'id' | 'image' | 'imageUrl'> | null;
}

/** A share card, photographed. */
export interface ShareImage {
  /** The path of its JPEG file, which the card's own screen deletes. */
  tempFileRef: string;
}

interface StrengthWeek {
  /** Minutes. */
  timeAvailable: string;
  sessionsPerWeek: number;
  daysAvailable: DaysOfWeek[];
}

interface RaceDay {
  existingRaceDate?: CalendarDay;
  existingRaceName?: string;
  existingRaceDay?: DaysOfWeek;
}

interface PlanLength {
  planId: string;
  ability: Ability;
  existingStartDate: CalendarDay;
  existingEndDate: CalendarDay;
  distanceGoal: number;
  engineVersion?: number;
  planLengthBounds?: { min: number; max: number };
}

interface PlanLoad {
  ability: Ability;
  raceDistance: number;
  runsPerWeek: number;
  existingTrainingMode?: TrainingMode;
  planStartDate: CalendarDay;
  goalRaceDate: CalendarDay;
  engineVersion?: number;
}

/** Kilometres. */
type MileageRange = { min: number; max: number; default: number };

export interface AdvancedSettingsEditParams extends PlanLoad {
  planAllowedCurrentLongestRun?: MileageRange;
  planAllowedCurrentWeeklyMileage?: MileageRange;
  uom?: UnitOfMeasurementV2;
}

export interface SharePlanScreenParams {
  /** Empty without an active plan. */
  orderId: string;
  plan?: Pick<PlanV2, 'iconText' | 'color' | 'imageId'>;
  race?: Pick<Race, 'image' | 'imageUrl'>;
  affiliateCode?: string;
}

export interface InstantWorkoutParams {
  /** The screen that opened the flow; it decides how the flow ends. */
  launchScreen: 'TrainWeekEdit' | 'TodayHome' | 'RecordActivityHome' | 'RecordTreadmillHome';
  scheduleDate?: number;
  activityType?: ActivityType;
}

export interface InstantWorkoutRunGoal extends InstantWorkoutParams {
  workoutType: RunType;
  estimatedRaceTime?: number;
  estimatedRaceTimeType?: EstimatedRaceTimeTypeV2;
  presetDistance?: number;
  presetDuration?: number;
}

interface InstantWorkoutChoice extends InstantWorkoutRunGoal {
  uom: UnitOfMeasurementV2;
  query: GetRunWorkoutRecommendationsInput;
}

/**
 * Which screens each stack holds, and the parameters that each takes; for a route that opens a stack, that stack. The
 * route tables are made from these types (`createStack<AccountScreens>`), so a screen that stands on one side only
 * doesn't compile. The whole navigation state is stored again and again, so records of any size (activities, share cards,
 * recommended workouts) travel as a key: see records.ts.
 */
export interface StackOf<First extends keyof Screens, Screens> {
  /** Shown when the stack is opened without naming a screen. */
  first: First;
  screens: Screens;
}

interface PlanOffers {
  [route.ROUTE_UPDATE_RACE_TIME]: UpdateRaceTimeParams;
  [route.ROUTE_PACE_ADAPTABILITY_UPDATE]: PaceAdaptabilityUpdateParams;
}

interface RecordSettings {
  [route.ROUTE_RECORD_SETTINGS]: { runType?: RunType; activityType?: ActivityType } | undefined;
  [route.ROUTE_COUNTDOWN_SETTINGS]: undefined;
  [route.ROUTE_RECORD_VOICE_SETTINGS]: undefined;
  [route.ROUTE_RECORD_VOLUME_SETTINGS]: undefined;
}

export type TabScreens = StackOf<
  typeof route.ROUTE_TRAIN_TAB | typeof route.ROUTE_TODAY_TAB,
  {
    [route.ROUTE_TRAIN_TAB]: TrainScreens;
    [route.ROUTE_TODAY_TAB]: TodayScreens;
    [route.ROUTE_ACTIVITIES_TAB]: ActivitiesScreens;
    [route.ROUTE_COMMUNITY_TAB]: CommunityScreens;
    [route.ROUTE_SUPPORT_TAB]: SupportScreens;
  }
>;

export type SecureScreens = StackOf<
  typeof route.ROUTE_SECURE_ROOT,
  {
    [route.ROUTE_SECURE_ROOT]: TabScreens;
    [route.ROUTE_NOTIFICATIONS_STACK]: NotificationScreens;
    [route.ROUTE_SECURE_ONBOARDING_STACK_ROOT]: OnboardingScreens;
    [route.ROUTE_ACCOUNT_STACK]: AccountScreens;
    [route.ROUTE_PLAN_INFO_STACK]: PlanInfoScreens;
    [route.ROUTE_PLAN_EDIT_STACK]: PlanEditScreens;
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
    [route.ROUTE_PLAN_MILESTONE]: { isPlanHalfway: boolean };
    // The share step opens it over itself, so that back returns there.
    [route.ROUTE_COMMUNITY_CREATE_POST]: { shareImage?: ShareImage } | undefined;
    // And that leads to the spaces without losing what was written.
    [route.ROUTE_COMMUNITY_STACK]: CommunityScreens;
  }
>;

export type ConnectedAppsSetupScreens = StackOf<
  typeof route.ROUTE_CONNECTED_APPS_SETUP,
  {
    [route.ROUTE_CONNECTED_APPS_SETUP]: { watch: Watch; appleSyncSuccess?: boolean };
    [route.ROUTE_CONNECTED_APPS_SETUP_APPLE_PERMISSIONS]: undefined;
  }
>;

export type AccountScreens = StackOf<
  typeof route.ROUTE_ACCOUNT_OVERVIEW,
  PlanOffers &
    RecordSettings & {
      [route.ROUTE_ACCOUNT_OVERVIEW]: undefined;
      [route.ROUTE_ACCOUNT_MANAGE_PROFILE]: undefined;
      [route.ROUTE_ACCOUNT_CONNECTED_APPS]: undefined;
      [route.ROUTE_ACCOUNT_APPLE_WATCH_CONNECTIVITY_STATUS]: undefined;
      [route.ROUTE_ACCOUNT_CONNECT_CALENDARS]: undefined;
      [route.ROUTE_ACCOUNT_CONNECT_CALENDAR_APP]: { calendarAppType: CalendarAppType };
      [route.ROUTE_CALENDAR_SYNC]: undefined;
      [route.ROUTE_GARMIN_AUTH_SUCCESS]: { access_token?: string; access_secret?: string } | undefined;
      [route.ROUTE_GARMIN_USER_EDUCATION]: undefined;
      [route.ROUTE_WORKOUT_SETTINGS]: undefined;
      [route.ROUTE_ACCOUNT_KELVO_LABS]: undefined;
      [route.ROUTE_ACCOUNT_NOTIFICATION_SETTINGS]: { action?: string } | undefined;
      [route.ROUTE_ACCOUNT_COMMUNITY_SETTINGS]: undefined;
      [route.ROUTE_ACCOUNT_EDIT_NAME]: { name?: string };
      [route.ROUTE_ACCOUNT_EDIT_EMAIL]: { email?: string };
      [route.ROUTE_ACCOUNT_UNITS_EDIT]: undefined;
      [route.ROUTE_ACCOUNT_CHANGE_APP_ICON]: undefined;
      [route.ROUTE_ACCOUNT_EDIT_THEME]: undefined;
      [route.ROUTE_CONNECTED_APPS_SETUP_STACK]: ConnectedAppsSetupScreens;
      [route.ROUTE_ACCOUNT_MY_SHOES]: undefined;
      [route.ROUTE_ACCOUNT_EDIT_SHOE]: { shoe?: Shoe; fromROD?: boolean } | undefined;
      [route.ROUTE_ACCOUNT_SHOE_OVERVIEW]: { shoe: Shoe };
    }
>;

export type AchievementsScreens = StackOf<
  typeof route.ROUTE_USER_TROPHIES,
  {
    [route.ROUTE_USER_TROPHIES]: undefined;
    /** For a distance without a record, its type stands in the id's place. */
    [route.ROUTE_USER_PB]: { pb: Pick<PersonalBest, 'id'> & Partial<PersonalBest> };
    [route.ROUTE_USER_EDIT_PB]: { pb?: Partial<Pick<PersonalBest, 'time'>>; type: PbType; title: string };
  }
>;

export type NewFeatureScreens = StackOf<
  typeof route.ROUTE_NEW_UI_WELCOME,
  {
    [route.ROUTE_NEW_UI_WELCOME]: undefined;
    [route.ROUTE_THEME_DEMO]: undefined;
  }
>;

export type ActivitiesScreens = StackOf<
  typeof route.ROUTE_ACTIVITIES_HOME,
  {
    [route.ROUTE_ACTIVITIES_HOME]: { activitiesTab?: string } | undefined;
    [route.ROUTE_ACTIVITIES_UNSYNCED]: undefined;
  }
>;

export type ActivityDetailScreens = StackOf<
  typeof route.ROUTE_ACTIVITY_SUMMARY,
  {
    [route.ROUTE_ACTIVITY_SUMMARY]: ActivitySummaryRouteParams;
    [route.ROUTE_ACTIVITY_MAP]: { coordinatesKey: RecordKey<readonly Coordinate[]>; initialMapCamera?: MapCamera };
    [route.ROUTE_SHARE_WORKOUT_SCREEN]: { dataKey: RecordKey<ShareWorkoutData> };
    [route.ROUTE_SHARE_TO_SCREEN]: { shareKey: RecordKey<ShareToRouteParams> };
    [route.ROUTE_SHARE_TO_COMMUNITY_SCREEN]: { cardDimensions: CardDimensions; shareImage: ShareImage };
    [route.ROUTE_ACTIVITY_ANALYSIS]: {
      activityId: string;
      unit: UnitOfMeasurementV2;
      summaryKey: RecordKey<ChartSummary>;
    };
    [route.ROUTE_ACTIVITY_LAPS]: { lapsKey: RecordKey<LapsWithTargets>; unit: UnitOfMeasurementV2; unitShort: string };
    [route.ROUTE_ACTIVITY_EDIT]: { activityId: string; textsKey: RecordKey<ActivityTexts> };
    [route.ROUTE_ACTIVITY_NOTE_MODAL]: { activityId: string };
  }
>;

export type ManualActivityScreens = StackOf<
  typeof route.ROUTE_MANUAL_ACTIVITY_TYPE,
  {
    [route.ROUTE_MANUAL_ACTIVITY_TYPE]: undefined;
    [route.ROUTE_MANUAL_ACTIVITY_DETAILS]: undefined;
    [route.ROUTE_MANUAL_ACTIVITY_LAPS]: undefined;
    [route.ROUTE_MANUAL_ACTIVITY_SUMMARY]: undefined;
  }
>;

export type CommunityScreens = StackOf<
  typeof route.ROUTE_COMMUNITY_FEED,
  {
    [route.ROUTE_COMMUNITY_FEED]: undefined;
    [route.ROUTE_COMMUNITY_POST]: { postId: string; shouldFocusComments?: boolean };
    [route.ROUTE_COMMUNITY_SPACES]: { spaceType?: CommunitySpaceType } | undefined;
    [route.ROUTE_COMMUNITY_EXPLORE_SPACES]: undefined;
    [route.ROUTE_COMMUNITY_SPACE]: { spaceId: string; shouldAutoJoinSpace?: boolean };
    [route.ROUTE_COMMUNITY_COMMENT]: { commentId: string; shouldFocusComments?: boolean };
    [route.ROUTE_COMMUNITY_SUBSCRIBED_SPACES]: undefined;
    [route.ROUTE_COMMUNITY_FEATURE_TOUR]: undefined;
    [route.ROUTE_COMMUNITY_SPACES_CODE_INPUT]: undefined;
    [route.ROUTE_COMMUNITY_CREATE_POST]: { shareImage?: ShareImage } | undefined;
  }
>;

export type InstantWorkoutsScreens = StackOf<
  typeof route.ROUTE_INSTANT_WORKOUTS_TYPE,
  {
    [route.ROUTE_INSTANT_WORKOUTS_TYPE]: InstantWorkoutParams;
    [route.ROUTE_INSTANT_WORKOUTS_RUN_GOAL]: InstantWorkoutRunGoal;
    [route.ROUTE_INSTANT_WORKOUTS_BENCHMARK]: Pick<
      InstantWorkoutRunGoal,
      'launchScreen' | 'estimatedRaceTime' | 'estimatedRaceTimeType'
    > & { planBenchmarkTimes?: Record<EstimatedRaceTimeTypeV2, number>; orderId?: string };
    [route.ROUTE_INSTANT_WORKOUTS_PLAN_BENCHMARK_UPDATE_SCREEN]: Pick<InstantWorkoutParams, 'launchScreen'> & {
      planBenchmark: { distance: EstimatedRaceTimeTypeV2; secs: number };
      previousTimeSecs: number;
      raceTerrain: RaceTerrain;
      orderId?: string;
    };
    [route.ROUTE_INSTANT_WORKOUTS_GOAL_PRESETS]: Pick<InstantWorkoutParams, 'launchScreen'> & {
      goal: InstantWorkoutGoal;
      uom: UnitOfMeasurementV2;
      currentGoalValue: number;
      mileageBounds: Bounds;
      durationBounds: Bounds;
    };
    [route.ROUTE_INSTANT_WORKOUTS_RECOMMENDATIONS]: InstantWorkoutChoice;
    [route.ROUTE_INSTANT_WORKOUTS_SEE_MORE_RECOMMENDATIONS]: InstantWorkoutChoice & {
      recommendationsKey: RecordKey<Recommendation[]>;
    };
    [route.ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS]: InstantWorkoutRunGoal & {
      uom: UnitOfMeasurementV2;
      recommendationKey: RecordKey<Recommendation>;
    };
    [route.ROUTE_INSTANT_WORKOUTS_ONBOARDING]: undefined;
  }
>;

export type NotificationScreens = StackOf<
  typeof route.ROUTE_NOTIFICATION_FEED,
  {
    [route.ROUTE_NOTIFICATION_FEED]: undefined;
    [route.ROUTE_NOTIFICATION_COMMUNITY_STACK]: CommunityScreens;
    [route.ROUTE_NOTIFICATION_TRAIN_STACK]: TrainScreens;
    [route.ROUTE_NOTIFICATION_ACTIVITY_STACK]: ActivitiesScreens;
    [route.ROUTE_NOTIFICATION_SUPPORT_STACK]: SupportScreens;
  }
>;

export type SharePlanModalScreens = StackOf<
  typeof route.ROUTE_PLAN_EDIT_SHARE_PLAN,
  {
    [route.ROUTE_PLAN_EDIT_SHARE_PLAN]: SharePlanScreenParams;
    [route.ROUTE_PLAN_EDIT_SHARE_PLAN_QR]: { shareLink: string; headerImg?: PictureSource };
  }
>;

export type PlanEditScreens = StackOf<
  typeof route.ROUTE_PLAN_EDIT_OVERVIEW,
  {
    [route.ROUTE_PLAN_EDIT_OVERVIEW]: { action?: typeof STRENGTH | typeof SHARE_YOUR_PLAN } | undefined;
    [route.ROUTE_PLAN_EDIT_UNITS]: undefined;
    [route.ROUTE_CURRENT_PLAN]: undefined;
    [route.ROUTE_PLAN_OVERVIEW_PDF]: undefined;
    [route.ROUTE_PLAN_EDIT_STRENGTH_ABILITY]: { ability: StrengthAbility };
    [route.ROUTE_PLAN_EDIT_WHATS_STRENGTH_GOAL]: { goal: StrengthGoal };
    [route.ROUTE_PLAN_EDIT_HOW_LONG_STRENGTH_SESSIONS]: StrengthWeek;
    [route.ROUTE_PLAN_EDIT_HOW_MANY_STRENGTH_DAYS]: StrengthWeek;
    [route.ROUTE_PLAN_EDIT_WHAT_STRENGTH_DAYS]: StrengthWeek;
    [route.ROUTE_PLAN_EDIT_WHAT_EQUIPMENT]: { equipmentAvailable: EquipmentType[] };
    [route.ROUTE_PLAN_EDIT_WHAT_MOBILITY_PILATES_DAYS]: { workoutType: MobilityPilates; selectedDays?: DaysOfWeek };
    [route.ROUTE_PLAN_EDIT_SHARE_PLAN_STACK]: SharePlanModalScreens;
    [route.ROUTE_ABILITY_PLAN_EDIT]: { ability: Ability; planId: string; planAllowedAbilities?: Ability[] };
    [route.ROUTE_HOW_MANY_DAYS_PLAN_EDIT]: RaceDay & { ability: Ability; planId: string; runsPerWeek: number };
    [route.ROUTE_DAYS_AVAILABLE_PLAN_EDIT]: RaceDay & { ability: Ability; runsPerWeek: number };
    [route.ROUTE_LONG_RUN_DAY_PLAN_EDIT]: RaceDay & {
      ability: Ability;
      runsPerWeek: number;
      daysAvailable: DaysOfWeek[];
    };
    [route.ROUTE_TERRAIN_PLAN_EDIT]: { terrain: RaceTerrain; allowedTerrains?: RaceTerrain[] };
    [route.ROUTE_CURRENT_RACE_TIME_PLAN_EDIT]: {
      planId: string;
      raceTime: string;
      raceTimeType: EstimatedRaceTimeTypeV2;
      estimatedRaceTime?: string;
      estimatedRaceTimeType?: EstimatedRaceTimeTypeV2;
    };
    [route.ROUTE_PLAN_START_DATE_PLAN_EDIT]: PlanLength & {
      planStartDateBounds?: { min: CalendarDay; max: CalendarDay };
    };
    [route.ROUTE_HOW_LONG_PLAN_PLAN_EDIT]: PlanLength;
    [route.ROUTE_PLAN_END_DAY_PLAN_EDIT]: {
      endDate: CalendarDay;
      distanceGoal: number;
      distanceGoalUnit: UnitOfMeasurementV2;
    };
    [route.ROUTE_RACE_DAY_PLAN_EDIT]: RaceDay & {
      existingRaceDay: DaysOfWeek;
      startDate?: CalendarDay;
      planLength: number;
      runsPerWeek: number;
      daysAvailable: DaysOfWeek[];
      longRunDay: DaysOfWeek;
      raceDistanceName: string;
    };
    [route.ROUTE_ADVANCED_SETTINGS_PLAN_EDIT]: AdvancedSettingsEditParams;
    [route.ROUTE_WEEKLY_MILEAGE_PLAN_EDIT]: AdvancedSettingsEditParams & {
      planAllowedCurrentWeeklyMileage: MileageRange;
    };
    [route.ROUTE_LONGEST_RUN_PLAN_EDIT]: AdvancedSettingsEditParams & { planAllowedCurrentLongestRun: MileageRange };
    [route.ROUTE_TRAINING_MODE_PLAN_EDIT]: PlanLoad;
  }
>;

export type IntroductionScreens = StackOf<
  typeof route.ROUTE_INTRO_WELCOME,
  {
    [route.ROUTE_INTRO_WELCOME]: undefined;
    [route.ROUTE_INTRO_COACH]: undefined;
    [route.ROUTE_INTRO_WORKOUTS]: undefined;
    [route.ROUTE_INTRO_WORKOUT_DETAILS_MODAL]: { runType: RunType };
    [route.ROUTE_INTRO_MEET_COACH]: CoachScreenParams;
  }
>;

export type OnboardingScreens = StackOf<
  typeof route.ROUTE_WELCOME_TO_CLUB,
  {
    [route.ROUTE_WELCOME_TO_CLUB]: undefined;
    /** A link names the plan as `plan`. */
    [route.ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING]: { planId?: string; plan?: string } | undefined;
    [route.ROUTE_CONGRATULATIONS]: undefined;
    [route.ROUTE_COACH_INTRODUCTION_ONBOARDING]:
      | { nextScreen: typeof route.ROUTE_WHATS_YOUR_GOAL }
      | { nextScreen: typeof route.ROUTE_ONBOARDING_SHARE_PLAN; deep_link_sub1: string; action: string }
      | { nextScreen: typeof route.ROUTE_RACE_OVERVIEW; raceIds: string[] }
      | { nextScreen: typeof route.ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING; planId: string }
      | undefined;
    [route.ROUTE_WHATS_YOUR_GOAL]: undefined;
    [route.ROUTE_WHAT_DISTANCE_GOAL]: undefined;
    [route.ROUTE_WHAT_ULTRA_GOAL]: undefined;
    [route.ROUTE_FIND_YOUR_RACE]: { countryCode?: string } | undefined;
    /** A link gives one id as text. */
    [route.ROUTE_RACE_OVERVIEW]: { raceIds?: string[] | string } | undefined;
    [route.ROUTE_CREATE_RACE]: { searchString?: string } | undefined;
    [route.ROUTE_REPORT_RACE_PROBLEM]: { race: ReportedRace };
    [route.ROUTE_HELP_SELECT_GOAL]: undefined;
    [route.ROUTE_WHATS_YOUR_RUNNING_ABILITY]: OnboardingParamsV1;
    [route.ROUTE_C25K_LEVEL]: OnboardingParamsV1;
    [route.ROUTE_SOCIAL_PROOF]: OnboardingParams;
    [route.ROUTE_SOCIAL_PROOF_V1]: OnboardingParamsV1;
    [route.ROUTE_DATE_OF_BIRTH_V1]: OnboardingParamsV1;
    [route.ROUTE_GENDER_V1]: OnboardingParamsV1;
    [route.ROUTE_PLAN_RECOMMENDATION]: OnboardingParamsV1;
    [route.ROUTE_PLAN_TESTIMONIAL_ONBOARDING_V1]: OnboardingParamsV1;
    [route.ROUTE_ALL_PLANS]: (ChosenRace & { ability?: Ability }) | undefined;
    [route.ROUTE_WHATS_YOUR_RACE_TIME]: OnboardingParamsV1;
    [route.ROUTE_HOW_MANY_DAYS]: OnboardingParamsV1;
    [route.ROUTE_WHAT_DAYS]: OnboardingParamsV1;
    [route.ROUTE_WHEN_LONG_RUN]: OnboardingParamsV1;
    [route.ROUTE_WHEN_RACE_DAY]: OnboardingParamsV1;
    [route.ROUTE_WHAT_UOM]: OnboardingParamsV1;
    [route.ROUTE_NOTIFICATIONS_ONBOARDING_V1]: OnboardingParamsV1;
    [route.ROUTE_YOUR_PLAN_IS_READY_V2]: OnboardingParamsV1;
    /** The action is "share" or "refer", if the link is sound. */
    [route.ROUTE_ONBOARDING_SHARE_PLAN]: { deep_link_sub1?: string; action?: string } | undefined;
    [route.ROUTE_PLAN_DETAILS_MODAL]: ChosenRace & { plan: CataloguePlan; ability?: Ability };
    [route.ROUTE_PLAN_LEARN_MORE_MODAL]: PlanLearnMoreParams | undefined;
    [route.ROUTE_TERRAIN_ONBOARDING]: OnboardingParams;
    [route.ROUTE_PLAN_TESTIMONIAL_ONBOARDING]: OnboardingParams;
    [route.ROUTE_ABILITY_ONBOARDING]: OnboardingParams;
    [route.ROUTE_DATE_OF_BIRTH]: OnboardingParams;
    [route.ROUTE_GENDER]: OnboardingParams;
    [route.ROUTE_CURRENT_RACE_TIME_ONBOARDING]: OnboardingParams;
    [route.ROUTE_HOW_MANY_DAYS_ONBOARDING]: OnboardingParams;
    [route.ROUTE_DAYS_AVAILABLE_ONBOARDING]: OnboardingParams;
    [route.ROUTE_LONG_RUN_DAY_ONBOARDING]: OnboardingParams;
    [route.ROUTE_NOTIFICATIONS_ONBOARDING]: OnboardingParams;
    [route.ROUTE_PLAN_START_DATE_ONBOARDING]: OnboardingParams;
    [route.ROUTE_START_DAY_CONFIRMATION_ONBOARDING]: OnboardingParams;
    [route.ROUTE_HOW_LONG_PLAN_ONBOARDING]: OnboardingParams;
    [route.ROUTE_PLAN_END_DAY_ONBOARDING]: OnboardingParams & { endDate: CalendarDay };
    [route.ROUTE_UOM_ONBOARDING]: OnboardingParams;
    [route.ROUTE_PLAN_READY_ONBOARDING]: OnboardingParams;
    [route.ROUTE_ADVANCED_SETTINGS_ONBOARDING]: OnboardingParams;
    [route.ROUTE_LONGEST_RUN_ONBOARDING]: OnboardingParams;
    [route.ROUTE_WEEKLY_MILEAGE_ONBOARDING]: OnboardingParams;
    [route.ROUTE_TRAINING_MODE_ONBOARDING]: OnboardingParams;
  }
>;

export type RecordActivityScreens = StackOf<
  typeof route.ROUTE_RECORD_HOME,
  RecordSettings & {
    [route.ROUTE_RECORD_HOME]: RecordingParams | undefined;
    [route.ROUTE_RECORD_TREADMILL_HOME]: RecordingParams | undefined;
    [route.ROUTE_RECORD_RESULT]: RecordingParams | undefined;
    [route.ROUTE_RECORD_TREADMILL_RESULT]: RecordingParams | undefined;
    [route.ROUTE_RECORD_PERMISSIONS]: { dayId?: string; treadmill?: boolean } | undefined;
    [route.ROUTE_RECORD_LAP_CONFIRMATION]: {
      userId: string;
      activityId: string;
      unit: UnitOfMeasurementV2;
      syncStrava: boolean;
      syncApple: boolean;
    };
  }
>;

export type InsecureScreens = StackOf<
  typeof route.ROUTE_WELCOME,
  {
    [route.ROUTE_WELCOME]: undefined;
    [route.ROUTE_MIGRATION_SIGN_IN]: { email?: string; loginTypes?: readonly LoginType[] } | undefined;
    [route.ROUTE_SIGN_IN_EMAIL]: { email?: string; loginTypes?: readonly LoginType[] } | undefined;
    [route.ROUTE_SIGN_IN_PASSWORD]: { email: string };
    [route.ROUTE_FORGOTTEN_PASSWORD]: undefined;
    [route.ROUTE_RESET_PASSWORD]: { code?: string; email?: string } | undefined;
    [route.ROUTE_SIGN_UP]: undefined;
  }
>;

export type StrengthV1Screens = StackOf<
  typeof route.ROUTE_STRENGTH_PARTS_OVERVIEW,
  {
    [route.ROUTE_STRENGTH_PARTS_OVERVIEW]: { dayId: string };
    [route.ROUTE_STRENGTH_RESULT]: FinishedSession;
  }
>;

export type StrengthV2Screens = StackOf<
  typeof route.ROUTE_STRENGTH_WORKOUT,
  {
    [route.ROUTE_STRENGTH_WORKOUT]: { workoutId: string };
  }
>;

export type StrengthOnboardingScreens = StackOf<
  typeof route.ROUTE_STRENGTH_ABILITY_ONBOARDING,
  {
    [route.ROUTE_STRENGTH_ABILITY_ONBOARDING]: undefined;
    [route.ROUTE_STRENGTH_GOAL_ONBOARDING]: StrengthAnswers<'ability'>;
    [route.ROUTE_STRENGTH_SESSION_LENGTH_ONBOARDING]: StrengthAnswers<'ability' | 'goal'>;
    [route.ROUTE_STRENGTH_HOW_MANY_DAYS_ONBOARDING]: StrengthAnswers<'ability' | 'goal' | 'sessionLength'>;
    [route.ROUTE_STRENGTH_DAYS_AVAILABLE_ONBOARDING]: Omit<StrengthOnboardingParams, 'daysAvailable'>;
    [route.ROUTE_STRENGTH_EQUIPMENT_ONBOARDING]: StrengthOnboardingParams;
  }
>;

export type MobilityPilatesScreens = StackOf<
  typeof route.ROUTE_MOBILITY_PILATES_VIDEO,
  {
    [route.ROUTE_MOBILITY_PILATES_VIDEO]: { workoutType: MobilityPilates; day: DayMobility | DayPilates };
    [route.ROUTE_MOBILITY_PILATES_RESULT]: FinishedSession;
  }
>;

export type MobilityPilatesOnboardingScreens = StackOf<
  typeof route.ROUTE_WHAT_MOBILITY_PILATES_DAYS,
  {
    [route.ROUTE_WHAT_MOBILITY_PILATES_DAYS]: { workoutType: MobilityPilates };
  }
>;

export type SupportScreens = StackOf<
  typeof route.ROUTE_SUPPORT_HOME,
  {
    [route.ROUTE_SUPPORT_HOME]: { action?: string; id?: string; deep_link_sub1?: string } | undefined;
  }
>;

export type TodayScreens = StackOf<
  typeof route.ROUTE_TODAY_HOME,
  {
    [route.ROUTE_TODAY_HOME]: undefined;
    [route.ROUTE_TRAIN_WEEK_EDIT]: { weekIndex: number };
    [route.ROUTE_TRAINING_CALENDAR]: undefined;
  }
>;

export type TrainScreens = StackOf<
  typeof route.ROUTE_TRAIN_PLAN_OVERVIEW,
  PlanOffers & {
    /** Weeks count from 1. */
    [route.ROUTE_TRAIN_PLAN_OVERVIEW]: { sourceWeekIndex?: number; hideBackButton?: boolean } | undefined;
    [route.ROUTE_TRAIN_WEEK_DETAIL]: { weekIndex?: number } | undefined;
    [route.ROUTE_TRAIN_WEEK_EDIT]: { weekIndex: number };
    [route.ROUTE_NEW_PLAN_LEARN_MORE]: PlanLearnMoreParams | undefined;
  }
>;

export type PlanInfoScreens = StackOf<
  typeof route.ROUTE_TRAIN_PLAN_INTRO,
  {
    [route.ROUTE_TRAIN_PLAN_INTRO]: undefined;
    [route.ROUTE_TRAIN_WORKOUT_DETAILS_MODAL]: { runType: RunType };
    [route.ROUTE_MEET_COACH]: CoachScreenParams;
    [route.ROUTE_TRAIN_RACE_OVERVIEW]: { raceIds: string[] };
    [route.ROUTE_TRAIN_RACE_PROBLEM]: { race: ReportedRace };
  }
>;

export type WorkoutScreens = StackOf<
  typeof route.ROUTE_TRAIN_DAY_DETAIL,
  {
    [route.ROUTE_TRAIN_DAY_DETAIL]: { dayId: string; newActivityId?: string; date?: string };
    [route.ROUTE_INSTANT_WORKOUT_DETAIL]: { dayId: string; newActivityId?: string };
    [route.ROUTE_WORKOUT_WARM_COOL]: { dayId: string; routineType: WarmCoolType };
    [route.ROUTE_WORKOUT_WARM_COOL_EXERCISE_MODAL]: { exercise: WarmCoolExerciseFragment };
    [route.ROUTE_TRAIN_WORKOUT_DETAILS_MODAL]: { runType: RunType };
    [route.ROUTE_MEET_COACH]: CoachScreenParams;
  }
>;

interface Root {
  [route.ROUTE_STACK_ROOT]: InsecureScreens | IntroductionScreens | OnboardingScreens | SecureScreens;
}

type Held<Stack> = Stack extends { screens: infer Screens } ? Screens : never;

/** One flat list, which a new stack joins: names are unique over all navigators. */
interface AllScreens
  extends
    Root,
    Held<TabScreens>,
    Held<SecureScreens>,
    Held<ConnectedAppsSetupScreens>,
    Held<AccountScreens>,
    Held<AchievementsScreens>,
    Held<NewFeatureScreens>,
    Held<ActivitiesScreens>,
    Held<ActivityDetailScreens>,
    Held<ManualActivityScreens>,
    Held<CommunityScreens>,
    Held<InstantWorkoutsScreens>,
    Held<NotificationScreens>,
    Held<SharePlanModalScreens>,
    Held<PlanEditScreens>,
    Held<IntroductionScreens>,
    Held<OnboardingScreens>,
    Held<RecordActivityScreens>,
    Held<InsecureScreens>,
    Held<StrengthV1Screens>,
    Held<StrengthV2Screens>,
    Held<StrengthOnboardingScreens>,
    Held<MobilityPilatesScreens>,
    Held<MobilityPilatesOnboardingScreens>,
    Held<SupportScreens>,
    Held<TodayScreens>,
    Held<TrainScreens>,
    Held<PlanInfoScreens>,
    Held<WorkoutScreens> {}

export type RouteName = keyof AllScreens;

export interface AnyStack {
  first: RouteName;
  screens: Partial<AllScreens>;
}

/** What a route opens: a stack, or a screen with its parameters. */
export type Opened<Name extends RouteName> = AllScreens[Name];

export type NameIn<Stack extends AnyStack> = Stack extends AnyStack ? keyof Stack['screens'] & RouteName : never;

/** Every route's parameters. */
export type RouteParams = {
  [Name in RouteName]: [AllScreens[Name]] extends [AnyStack] ? StackParams<AllScreens[Name]> : AllScreens[Name];
};

/** A route's parameters as a member, which may be left out only where the screen needs none. */
type WithParams<Name extends RouteName> = undefined extends RouteParams[Name]
  ? { params?: RouteParams[Name] }
  : { params: RouteParams[Name] };

type NestedScreen<Name extends RouteName> = Name extends RouteName
  ? {
      screen: Name;
      /** False puts the stack's first screen beneath it. */
      initial?: boolean;
    } & WithParams<Name>
  : never;

type NeedsParams<Name extends RouteName> = Name extends RouteName
  ? undefined extends RouteParams[Name]
    ? never
    : Name
  : never;

/** What a stack takes: one of its screens with that screen's parameters, or nothing if its first screen needs none. */
type StackParams<Stack extends AnyStack> =
  NestedScreen<NameIn<Stack>> | ([NeedsParams<Stack['first']>] extends [never] ? undefined : never);

/** A route together with its parameters, for where a destination is handed around as a value. */
export type RouteTarget<Name extends RouteName = RouteName> = Name extends RouteName
  ? { route: Name } & WithParams<Name>
  : never;

declare global {
  // eslint-disable-next-line @typescript-eslint/no-namespace
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends RouteParams {}
  }
}
