// Written by `npm run api` from the schema and the operations. Do not edit.

export const Ability = {
  Advanced: 'ADVANCED',
  Beginner: 'BEGINNER',
  Elite: 'ELITE',
  ElitePlus: 'ELITE_PLUS',
  Intermediate: 'INTERMEDIATE',
  NewToRunning: 'NEW_TO_RUNNING',
  ReturningToRunning: 'RETURNING_TO_RUNNING',
} as const;
export type Ability = (typeof Ability)[keyof typeof Ability];

export const ActivityType = {
  IndoorRun: 'INDOOR_RUN',
  Mobility: 'MOBILITY',
  Pilates: 'PILATES',
  Run: 'RUN',
  Strength: 'STRENGTH',
} as const;
export type ActivityType = (typeof ActivityType)[keyof typeof ActivityType];

export const AdaptabilityStatus = {
  ConfidentBeatingTargets: 'CONFIDENT_BEATING_TARGETS',
  ConfidentMissingTargets: 'CONFIDENT_MISSING_TARGETS',
  Determining: 'DETERMINING',
  OnPace: 'ON_PACE',
  UnconfidentBeatingTargets: 'UNCONFIDENT_BEATING_TARGETS',
  UnconfidentMissingTargets: 'UNCONFIDENT_MISSING_TARGETS',
} as const;
export type AdaptabilityStatus = (typeof AdaptabilityStatus)[keyof typeof AdaptabilityStatus];

export const AdaptivitySource = {
  Auto: 'AUTO',
  Manual: 'MANUAL',
  Pb: 'PB',
} as const;
export type AdaptivitySource = (typeof AdaptivitySource)[keyof typeof AdaptivitySource];

export const CardTemplate = {
  TemplateA: 'TEMPLATE_A',
  TemplateB: 'TEMPLATE_B',
  TemplateC: 'TEMPLATE_C',
  TemplateD: 'TEMPLATE_D',
  TemplateE: 'TEMPLATE_E',
  TemplateF: 'TEMPLATE_F',
  TemplateG: 'TEMPLATE_G',
  TemplateH: 'TEMPLATE_H',
} as const;
export type CardTemplate = (typeof CardTemplate)[keyof typeof CardTemplate];

export const Channel = {
  App: 'APP',
  Squarespace: 'SQUARESPACE',
  Web: 'WEB',
} as const;
export type Channel = (typeof Channel)[keyof typeof Channel];

export const Coach = {
  Vorel: 'VOREL',
  Mirto: 'MIRTO',
  Sanve: 'SANVE',
  Zuvo: 'ZUVO',
  Kiru: 'KIRU',
  Parden: 'PARDEN',
  Torva: 'TORVA',
  Luma: 'LUMA',
  Ravik: 'RAVIK',
  Nuvia: 'NUVIA',
} as const;
export type Coach = (typeof Coach)[keyof typeof Coach];

export const CommunityContentType = {
  Comment: 'COMMENT',
  Post: 'POST',
} as const;
export type CommunityContentType = (typeof CommunityContentType)[keyof typeof CommunityContentType];

export const CommunityFeedSorting = {
  Popular: 'POPULAR',
  Recent: 'RECENT',
  Top: 'TOP',
} as const;
export type CommunityFeedSorting = (typeof CommunityFeedSorting)[keyof typeof CommunityFeedSorting];

export const CommunityPostTag = {
  Other: 'OTHER',
  ShareYourRun: 'SHARE_YOUR_RUN',
} as const;
export type CommunityPostTag = (typeof CommunityPostTag)[keyof typeof CommunityPostTag];

export const CommunityProfileBadge = {
  Athlete: 'ATHLETE',
  Coach: 'COACH',
  HeadCoach: 'HEAD_COACH',
  KovaTeam: 'KOVA_TEAM',
  KelvoTeam: 'KELVO_TEAM',
} as const;
export type CommunityProfileBadge = (typeof CommunityProfileBadge)[keyof typeof CommunityProfileBadge];

export const CommunityReaction = {
  Angry: 'ANGRY',
  Laugh: 'LAUGH',
  Like: 'LIKE',
  Love: 'LOVE',
  Sad: 'SAD',
  Wow: 'WOW',
} as const;
export type CommunityReaction = (typeof CommunityReaction)[keyof typeof CommunityReaction];

export const CommunityReportType = {
  AdultContent: 'ADULT_CONTENT',
  Harassment: 'HARASSMENT',
  HarmfulActivities: 'HARMFUL_ACTIVITIES',
  Misinformation: 'MISINFORMATION',
  Other: 'OTHER',
  Spam: 'SPAM',
} as const;
export type CommunityReportType = (typeof CommunityReportType)[keyof typeof CommunityReportType];

export const CommunitySpaceType = {
  Ambassador: 'AMBASSADOR',
  General: 'GENERAL',
  Location: 'LOCATION',
  Race: 'RACE',
} as const;
export type CommunitySpaceType = (typeof CommunitySpaceType)[keyof typeof CommunitySpaceType];

export const CompletedActivityCalendarSyncMode = {
  All: 'ALL',
  None: 'NONE',
  PlanOnly: 'PLAN_ONLY',
} as const;
export type CompletedActivityCalendarSyncMode =
  (typeof CompletedActivityCalendarSyncMode)[keyof typeof CompletedActivityCalendarSyncMode];

export const DaysOfWeek = {
  Friday: 'FRIDAY',
  Monday: 'MONDAY',
  Saturday: 'SATURDAY',
  Sunday: 'SUNDAY',
  Thursday: 'THURSDAY',
  Tuesday: 'TUESDAY',
  Wednesday: 'WEDNESDAY',
} as const;
export type DaysOfWeek = (typeof DaysOfWeek)[keyof typeof DaysOfWeek];

export const DurationType = {
  Calories: 'CALORIES',
  Distance: 'DISTANCE',
  FixedRest: 'FIXED_REST',
  HrGreaterThan: 'HR_GREATER_THAN',
  HrLessThan: 'HR_LESS_THAN',
  Open: 'OPEN',
  PowerGreaterThan: 'POWER_GREATER_THAN',
  PowerLessThan: 'POWER_LESS_THAN',
  RepetitionTime: 'REPETITION_TIME',
  Reps: 'REPS',
  Time: 'TIME',
  TimeAtValidCda: 'TIME_AT_VALID_CDA',
} as const;
export type DurationType = (typeof DurationType)[keyof typeof DurationType];

export const DurationValueType = {
  Kilometer: 'KILOMETER',
  Meter: 'METER',
  Mile: 'MILE',
  Percent: 'PERCENT',
  Yard: 'YARD',
} as const;
export type DurationValueType = (typeof DurationValueType)[keyof typeof DurationValueType];

export const EquipmentType = {
  Band: 'BAND',
  Barbell: 'BARBELL',
  Bench: 'BENCH',
  Box: 'BOX',
  Bw: 'BW',
  Db: 'DB',
  Kb: 'KB',
  Machine: 'MACHINE',
  Pub: 'PUB',
  Step: 'STEP',
  Swissball: 'SWISSBALL',
} as const;
export type EquipmentType = (typeof EquipmentType)[keyof typeof EquipmentType];

export const EstimatedRaceTimeType = {
  FiveK: 'FIVE_K',
  Half: 'HALF',
  TenK: 'TEN_K',
} as const;
export type EstimatedRaceTimeType = (typeof EstimatedRaceTimeType)[keyof typeof EstimatedRaceTimeType];

export const EstimatedRaceTimeTypeV2 = {
  FiveK: 'FIVE_K',
  Half: 'HALF',
  Marathon: 'MARATHON',
  Mile: 'MILE',
  TenK: 'TEN_K',
} as const;
export type EstimatedRaceTimeTypeV2 = (typeof EstimatedRaceTimeTypeV2)[keyof typeof EstimatedRaceTimeTypeV2];

export const GarminPermissions = {
  ActivityExport: 'ACTIVITY_EXPORT',
  CourseImport: 'COURSE_IMPORT',
  HealthExport: 'HEALTH_EXPORT',
  MctExport: 'MCT_EXPORT',
  WorkoutImport: 'WORKOUT_IMPORT',
} as const;
export type GarminPermissions = (typeof GarminPermissions)[keyof typeof GarminPermissions];

export const Gender = {
  Female: 'FEMALE',
  Male: 'MALE',
  NonBinary: 'NON_BINARY',
  NotProvided: 'NOT_PROVIDED',
} as const;
export type Gender = (typeof Gender)[keyof typeof Gender];

export const Goal = {
  CouchToFiveK: 'COUCH_TO_FIVE_K',
  Endurance: 'ENDURANCE',
  FiveK: 'FIVE_K',
  Full: 'FULL',
  FunctionalFitness: 'FUNCTIONAL_FITNESS',
  GetFit: 'GET_FIT',
  Half: 'HALF',
  InjuryRecovery: 'INJURY_RECOVERY',
  Maintenance: 'MAINTENANCE',
  PostNatal: 'POST_NATAL',
  PostRecovery: 'POST_RECOVERY',
  Race: 'RACE',
  Speed: 'SPEED',
  TenK: 'TEN_K',
  TenMile: 'TEN_MILE',
  Tri: 'TRI',
  Ultra: 'ULTRA',
} as const;
export type Goal = (typeof Goal)[keyof typeof Goal];

export const GradeType = {
  Reps: 'REPS',
  Seconds: 'SECONDS',
} as const;
export type GradeType = (typeof GradeType)[keyof typeof GradeType];

export const ImageVariant = {
  Original: 'ORIGINAL',
  ThreeX: 'THREE_X',
  Thumbnail: 'THUMBNAIL',
  TwoX: 'TWO_X',
} as const;
export type ImageVariant = (typeof ImageVariant)[keyof typeof ImageVariant];

export const InstantWorkoutGoal = {
  Distance: 'DISTANCE',
  Duration: 'DURATION',
} as const;
export type InstantWorkoutGoal = (typeof InstantWorkoutGoal)[keyof typeof InstantWorkoutGoal];

export const Intensity = {
  Active: 'ACTIVE',
  Cooldown: 'COOLDOWN',
  Interval: 'INTERVAL',
  Recovery: 'RECOVERY',
  Rest: 'REST',
  Warmup: 'WARMUP',
} as const;
export type Intensity = (typeof Intensity)[keyof typeof Intensity];

export const LockedTypeV2 = {
  FutureWeekLocked: 'FUTURE_WEEK_LOCKED',
  LastWeekSkipped: 'LAST_WEEK_SKIPPED',
  NotActiveWeek: 'NOT_ACTIVE_WEEK',
  NotLocked: 'NOT_LOCKED',
  PastWeekLocked: 'PAST_WEEK_LOCKED',
  TimeLimitReached: 'TIME_LIMIT_REACHED',
  UncompleteTimeLimitReached: 'UNCOMPLETE_TIME_LIMIT_REACHED',
} as const;
export type LockedTypeV2 = (typeof LockedTypeV2)[keyof typeof LockedTypeV2];

export const LockedTypeV3 = {
  FutureWeekLocked: 'FUTURE_WEEK_LOCKED',
  FutureWeekViewable: 'FUTURE_WEEK_VIEWABLE',
  LastWeekSkipped: 'LAST_WEEK_SKIPPED',
  NotActiveWeek: 'NOT_ACTIVE_WEEK',
  NotLocked: 'NOT_LOCKED',
  PastWeekLocked: 'PAST_WEEK_LOCKED',
  TimeLimitReached: 'TIME_LIMIT_REACHED',
  UncompleteTimeLimitReached: 'UNCOMPLETE_TIME_LIMIT_REACHED',
} as const;
export type LockedTypeV3 = (typeof LockedTypeV3)[keyof typeof LockedTypeV3];

export const LoginType = {
  Apple: 'APPLE',
  Email: 'EMAIL',
  Facebook: 'FACEBOOK',
  Google: 'GOOGLE',
  None: 'None',
} as const;
export type LoginType = (typeof LoginType)[keyof typeof LoginType];

export const LongRunDifficulty = {
  Easy: 'EASY',
  Hard: 'HARD',
  Medium: 'MEDIUM',
} as const;
export type LongRunDifficulty = (typeof LongRunDifficulty)[keyof typeof LongRunDifficulty];

export const MailingListStatus = {
  NotRegistered: 'NOT_REGISTERED',
  Registered: 'REGISTERED',
} as const;
export type MailingListStatus = (typeof MailingListStatus)[keyof typeof MailingListStatus];

export const MobilityPilates = {
  Mobility: 'MOBILITY',
  Pilates: 'PILATES',
} as const;
export type MobilityPilates = (typeof MobilityPilates)[keyof typeof MobilityPilates];

export const OrderStatus = {
  Complete: 'COMPLETE',
  Failed: 'FAILED',
  Pending: 'PENDING',
} as const;
export type OrderStatus = (typeof OrderStatus)[keyof typeof OrderStatus];

export const PbType = {
  Fiftykm: 'FIFTYKM',
  Fivekm: 'FIVEKM',
  Fivemi: 'FIVEMI',
  Halfmarathon: 'HALFMARATHON',
  Hundredkm: 'HUNDREDKM',
  Km: 'KM',
  Marathon: 'MARATHON',
  Mile: 'MILE',
  Tenkm: 'TENKM',
  Tenmi: 'TENMI',
  Twomi: 'TWOMI',
} as const;
export type PbType = (typeof PbType)[keyof typeof PbType];

export const Platform = {
  Android: 'ANDROID',
  Ios: 'IOS',
} as const;
export type Platform = (typeof Platform)[keyof typeof Platform];

export const RaceTerrain = {
  Flat: 'Flat',
  Hilly: 'Hilly',
  Moderate: 'Moderate',
  Rolling: 'Rolling',
  Tbd: 'TBD',
} as const;
export type RaceTerrain = (typeof RaceTerrain)[keyof typeof RaceTerrain];

export const RecordType = {
  AppleFitness: 'APPLE_FITNESS',
  AppleWatch: 'APPLE_WATCH',
  Coros: 'COROS',
  Fitbit: 'FITBIT',
  Garmin: 'GARMIN',
  Manual: 'MANUAL',
  Phone: 'PHONE',
  Strava: 'STRAVA',
  Suunto: 'SUUNTO',
} as const;
export type RecordType = (typeof RecordType)[keyof typeof RecordType];

export const RepeatType = {
  RepeatUntilCalories: 'REPEAT_UNTIL_CALORIES',
  RepeatUntilDistance: 'REPEAT_UNTIL_DISTANCE',
  RepeatUntilHrGreaterThan: 'REPEAT_UNTIL_HR_GREATER_THAN',
  RepeatUntilHrLessThan: 'REPEAT_UNTIL_HR_LESS_THAN',
  RepeatUntilMaxPowerLastLapLessThan: 'REPEAT_UNTIL_MAX_POWER_LAST_LAP_LESS_THAN',
  RepeatUntilPowerGreaterThan: 'REPEAT_UNTIL_POWER_GREATER_THAN',
  RepeatUntilPowerLastLapLessThan: 'REPEAT_UNTIL_POWER_LAST_LAP_LESS_THAN',
  RepeatUntilPowerLessThan: 'REPEAT_UNTIL_POWER_LESS_THAN',
  RepeatUntilStepsCmplt: 'REPEAT_UNTIL_STEPS_CMPLT',
  RepeatUntilTime: 'REPEAT_UNTIL_TIME',
} as const;
export type RepeatType = (typeof RepeatType)[keyof typeof RepeatType];

export const RunType = {
  BrickRun: 'BRICK_RUN',
  EasyRun: 'EASY_RUN',
  FreeRun: 'FREE_RUN',
  Hills: 'HILLS',
  Intervals: 'INTERVALS',
  LongRun: 'LONG_RUN',
  Race: 'RACE',
  Rest: 'REST',
  TaperIntervals: 'TAPER_INTERVALS',
  Tempo: 'TEMPO',
  TimeTrial: 'TIME_TRIAL',
  WalkRun: 'WALK_RUN',
} as const;
export type RunType = (typeof RunType)[keyof typeof RunType];

export const RunTypeClassification = {
  EasyRun: 'EASY_RUN',
  Hills: 'HILLS',
  Intervals: 'INTERVALS',
  LongRun: 'LONG_RUN',
  Other: 'OTHER',
  Pending: 'PENDING',
  Tempo: 'TEMPO',
  Unclassified: 'UNCLASSIFIED',
} as const;
export type RunTypeClassification = (typeof RunTypeClassification)[keyof typeof RunTypeClassification];

export const RunningModelVersion = {
  V1: 'V1',
  V2: 'V2',
} as const;
export type RunningModelVersion = (typeof RunningModelVersion)[keyof typeof RunningModelVersion];

export const ScheduleTimeAction = {
  Add: 'ADD',
  Remove: 'REMOVE',
} as const;
export type ScheduleTimeAction = (typeof ScheduleTimeAction)[keyof typeof ScheduleTimeAction];

export const SocialLoginStatus = {
  AccountLinked: 'ACCOUNT_LINKED',
  Authorized: 'AUTHORIZED',
  Unauthorized: 'UNAUTHORIZED',
} as const;
export type SocialLoginStatus = (typeof SocialLoginStatus)[keyof typeof SocialLoginStatus];

export const SpeedDesc = {
  Fast: 'FAST',
  Run: 'RUN',
  Walk: 'WALK',
} as const;
export type SpeedDesc = (typeof SpeedDesc)[keyof typeof SpeedDesc];

export const SpeedTarget = {
  Pace: 'PACE',
  Rpe: 'RPE',
} as const;
export type SpeedTarget = (typeof SpeedTarget)[keyof typeof SpeedTarget];

export const SpeedUom = {
  Outdoor: 'OUTDOOR',
  Rpe: 'RPE',
  RpeTreadmill: 'RPE_TREADMILL',
  Treadmill: 'TREADMILL',
} as const;
export type SpeedUom = (typeof SpeedUom)[keyof typeof SpeedUom];

export const SpeedUomV2 = {
  Outdoor: 'OUTDOOR',
  Treadmill: 'TREADMILL',
} as const;
export type SpeedUomV2 = (typeof SpeedUomV2)[keyof typeof SpeedUomV2];

export const StepType = {
  WorkoutRepeatStep: 'WorkoutRepeatStep',
  WorkoutStep: 'WorkoutStep',
} as const;
export type StepType = (typeof StepType)[keyof typeof StepType];

export const StrengthAbility = {
  Advanced: 'ADVANCED',
  Beginner: 'BEGINNER',
  Intermediate: 'INTERMEDIATE',
} as const;
export type StrengthAbility = (typeof StrengthAbility)[keyof typeof StrengthAbility];

export const StrengthGoal = {
  AllRoundStrength: 'ALL_ROUND_STRENGTH',
  RunningFocus: 'RUNNING_FOCUS',
} as const;
export type StrengthGoal = (typeof StrengthGoal)[keyof typeof StrengthGoal];

export const StrengthPhase = {
  Endurance: 'ENDURANCE',
  Strength: 'STRENGTH',
  Taper: 'TAPER',
} as const;
export type StrengthPhase = (typeof StrengthPhase)[keyof typeof StrengthPhase];

export const StrengthType = {
  FullBody: 'FULL_BODY',
  Legs: 'LEGS',
  LegsAndCore: 'LEGS_AND_CORE',
  UpperAndCore: 'UPPER_AND_CORE',
} as const;
export type StrengthType = (typeof StrengthType)[keyof typeof StrengthType];

export const StrengthTypeV2 = {
  FullBody: 'FULL_BODY',
  Legs: 'LEGS',
  LegsAndCore: 'LEGS_AND_CORE',
  UpperAndCore: 'UPPER_AND_CORE',
  UpperBody: 'UPPER_BODY',
} as const;
export type StrengthTypeV2 = (typeof StrengthTypeV2)[keyof typeof StrengthTypeV2];

export const SyncGarminStatus = {
  Complete: 'COMPLETE',
  Unauthorized: 'UNAUTHORIZED',
} as const;
export type SyncGarminStatus = (typeof SyncGarminStatus)[keyof typeof SyncGarminStatus];

export const TargetType = {
  Cadence: 'CADENCE',
  Grade: 'GRADE',
  HeartRate: 'HEART_RATE',
  HeartRateLap: 'HEART_RATE_LAP',
  Open: 'OPEN',
  Pace: 'PACE',
  Power: 'POWER',
  Power_3S: 'POWER_3S',
  Power_10S: 'POWER_10S',
  Power_30S: 'POWER_30S',
  PowerLap: 'POWER_LAP',
  Resistance: 'RESISTANCE',
  Speed: 'SPEED',
  SpeedLap: 'SPEED_LAP',
  SwimStroke: 'SWIM_STROKE',
} as const;
export type TargetType = (typeof TargetType)[keyof typeof TargetType];

export const Terrain = {
  Flat: 'FLAT',
  Hilly: 'HILLY',
  Moderate: 'MODERATE',
  Rolling: 'ROLLING',
} as const;
export type Terrain = (typeof Terrain)[keyof typeof Terrain];

export const TimeZoneService = {
  CommunityReminders: 'COMMUNITY_REMINDERS',
  Coros: 'COROS',
  ExternalCalendars: 'EXTERNAL_CALENDARS',
  Garmin: 'GARMIN',
  Suunto: 'SUUNTO',
  WorkoutReminders: 'WORKOUT_REMINDERS',
} as const;
export type TimeZoneService = (typeof TimeZoneService)[keyof typeof TimeZoneService];

export const TrainingMode = {
  Balanced: 'BALANCED',
  Lifestyle: 'LIFESTYLE',
  Optimal: 'OPTIMAL',
} as const;
export type TrainingMode = (typeof TrainingMode)[keyof typeof TrainingMode];

export const TreadmillType = {
  Dumb: 'DUMB',
  Smart: 'SMART',
} as const;
export type TreadmillType = (typeof TreadmillType)[keyof typeof TreadmillType];

export const TrophyType = {
  CompletedPlans: 'COMPLETED_PLANS',
  MaxDistance: 'MAX_DISTANCE',
  PlanMobility: 'PLAN_MOBILITY',
  PlanPilates: 'PLAN_PILATES',
  PlanRuns: 'PLAN_RUNS',
  PlanStrength: 'PLAN_STRENGTH',
  TotalDistance: 'TOTAL_DISTANCE',
} as const;
export type TrophyType = (typeof TrophyType)[keyof typeof TrophyType];

export const UnitOfMeasurement = {
  Kilometers: 'KILOMETERS',
  Miles: 'MILES',
  RpeKilometers: 'RPE_KILOMETERS',
  RpeMiles: 'RPE_MILES',
  TreadmillKph: 'TREADMILL_KPH',
  TreadmillMph: 'TREADMILL_MPH',
} as const;
export type UnitOfMeasurement = (typeof UnitOfMeasurement)[keyof typeof UnitOfMeasurement];

export const UnitOfMeasurementV2 = {
  Kilometers: 'KILOMETERS',
  Miles: 'MILES',
} as const;
export type UnitOfMeasurementV2 = (typeof UnitOfMeasurementV2)[keyof typeof UnitOfMeasurementV2];

export const UpdateEmailErrorCodes = {
  EmailAlreadyExists: 'EMAIL_ALREADY_EXISTS',
  InvalidEmail: 'INVALID_EMAIL',
  UsedSocialLogin: 'USED_SOCIAL_LOGIN',
} as const;
export type UpdateEmailErrorCodes = (typeof UpdateEmailErrorCodes)[keyof typeof UpdateEmailErrorCodes];

export const WarmCoolDifficulty = {
  Easy: 'EASY',
  Hard: 'HARD',
} as const;
export type WarmCoolDifficulty = (typeof WarmCoolDifficulty)[keyof typeof WarmCoolDifficulty];

export const WarmCoolType = {
  CoolDown: 'COOL_DOWN',
  WarmUp: 'WARM_UP',
} as const;
export type WarmCoolType = (typeof WarmCoolType)[keyof typeof WarmCoolType];

export const Watch = {
  Apple: 'Apple',
  AppleFitness: 'AppleFitness',
  AppleWorkoutsApp: 'AppleWorkoutsApp',
  Calendar: 'Calendar',
  Coros: 'Coros',
  Fitbit: 'Fitbit',
  Garmin: 'Garmin',
  GoogleCalendar: 'GoogleCalendar',
  HealthConnect: 'HealthConnect',
  OutlookCalendar: 'OutlookCalendar',
  Strava: 'Strava',
  Suunto: 'Suunto',
} as const;
export type Watch = (typeof Watch)[keyof typeof Watch];

export const WeatherStatus = {
  Ash: 'ASH',
  Clear: 'CLEAR',
  Clouds: 'CLOUDS',
  Drizzle: 'DRIZZLE',
  Dust: 'DUST',
  Fog: 'FOG',
  Haze: 'HAZE',
  Mist: 'MIST',
  Rain: 'RAIN',
  Sand: 'SAND',
  Smoke: 'SMOKE',
  Snow: 'SNOW',
  Squall: 'SQUALL',
  Thunderstorm: 'THUNDERSTORM',
  Tornado: 'TORNADO',
} as const;
export type WeatherStatus = (typeof WeatherStatus)[keyof typeof WeatherStatus];

export const WorkoutFocusType = {
  Balanced: 'BALANCED',
  Endurance: 'ENDURANCE',
  Speed: 'SPEED',
} as const;
export type WorkoutFocusType = (typeof WorkoutFocusType)[keyof typeof WorkoutFocusType];
