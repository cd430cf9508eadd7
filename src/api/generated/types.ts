// Written by `npm run api` from the schema and the operations. Do not edit.

import type {
  Ability,
  ActivityType,
  AdaptabilityStatus,
  AdaptivitySource,
  Channel,
  Coach,
  CommunityContentType,
  CommunityFeedSorting,
  CommunityPostTag,
  CommunityProfileBadge,
  CommunityReaction,
  CommunityReportType,
  CommunitySpaceType,
  CompletedActivityCalendarSyncMode,
  DaysOfWeek,
  DurationType,
  DurationValueType,
  EquipmentType,
  EstimatedRaceTimeType,
  EstimatedRaceTimeTypeV2,
  GarminPermissions,
  Gender,
  Goal,
  GradeType,
  InstantWorkoutGoal,
  Intensity,
  LockedTypeV2,
  LockedTypeV3,
  LoginType,
  LongRunDifficulty,
  MailingListStatus,
  MobilityPilates,
  OrderStatus,
  PbType,
  Platform,
  RaceTerrain,
  RecordType,
  RunType,
  RunTypeClassification,
  RunningModelVersion,
  ScheduleTimeAction,
  SpeedDesc,
  SpeedTarget,
  SpeedUom,
  SpeedUomV2,
  StepType,
  StrengthAbility,
  StrengthGoal,
  StrengthPhase,
  StrengthType,
  StrengthTypeV2,
  TargetType,
  Terrain,
  TrainingMode,
  TreadmillType,
  TrophyType,
  UnitOfMeasurementV2,
  UpdateEmailErrorCodes,
  WarmCoolType,
  Watch,
  WeatherStatus,
  WorkoutFocusType,
} from './enums';

export type Maybe<T> = T | null;

/** Distances are metres, speeds metres per second, times milliseconds. */
export interface Activity {
  __typename?: 'Activity';
  id: string;
  type?: Maybe<ActivityType>;
  treadmillType?: Maybe<TreadmillType>;
  recordType?: Maybe<RecordType>;
  runType?: Maybe<RunType>;
  predictedRunType?: Maybe<RunTypeClassification>;
  name?: Maybe<string>;
  description?: Maybe<string>;
  privateNote?: Maybe<string>;
  address?: Maybe<string>;
  createdOn?: Maybe<number>;
  /** To add to a point in time for the local time at the place. */
  tzOffset?: Maybe<number>;
  /** The planned or one-off workout it belongs to. */
  workoutId?: Maybe<string>;
  linkedToWorkout?: Maybe<boolean>;
  plannedWorkoutMetadataV2?: Maybe<WorkoutMetadataV2>;
  instantWorkoutMetadata?: Maybe<InstantWorkoutMetadata>;
  duplicateActivitiesInfo?: Maybe<Array<DuplicateActivityInfo>>;
  stravaActivities?: Maybe<Array<StravaActivity>>;
  shoe?: Maybe<Shoe>;
  summary?: Maybe<ActivitySummary>;
  streams?: Maybe<ActivityStreams>;
  laps?: Maybe<Array<ActivityLap>>;
  /** Rows of metres, seconds and metres per second. */
  kmSplits?: Maybe<Array<Array<Maybe<number>>>>;
  mileSplits?: Maybe<Array<Array<Maybe<number>>>>;
  /** Best efforts. */
  fastestTimes?: Maybe<Array<FastestTime>>;
  pbs?: Maybe<Array<PbType>>;
  /** Those of the bests that still stand. */
  activePbs?: Maybe<Array<PbType>>;
  averageGpsAccuracy?: Maybe<number>;
  /** An encoded polyline of precision 5. */
  mapPolyline?: Maybe<string>;
  /** The points of a polyline in a square of 500 units. */
  routeSVG?: Maybe<string>;
}

/** Times are milliseconds in recorded activities, seconds in those entered by hand. */
export interface ActivityLap {
  __typename?: 'ActivityLap';
  startTimestamp?: Maybe<number>;
  startCoordinate?: Maybe<Coordinate>;
  endCoordinate?: Maybe<Coordinate>;
  distance?: Maybe<number>;
  movingTime?: Maybe<number>;
  totalTime?: Maybe<number>;
  averageSpeed?: Maybe<number>;
  maxSpeed?: Maybe<number>;
  elevationGain?: Maybe<number>;
  maxElevation?: Maybe<number>;
  minElevation?: Maybe<number>;
  averageHeartRate?: Maybe<number>;
  maxHeartRate?: Maybe<number>;
  minHeartRate?: Maybe<number>;
  averageCadence?: Maybe<number>;
  maxCadence?: Maybe<number>;
  calories?: Maybe<number>;
}

export interface ActivityPage {
  __typename?: 'ActivityPage';
  /** Null on the last page. */
  nextToken?: Maybe<string>;
  activities?: Maybe<Array<Activity>>;
}

/** One number per sample. */
export interface ActivityStreams {
  __typename?: 'ActivityStreams';
  distance?: Maybe<Array<Maybe<number>>>;
  elevation?: Maybe<Array<Maybe<number>>>;
  speed?: Maybe<Array<Maybe<number>>>;
  heartRate?: Maybe<Array<Maybe<number>>>;
  cadence?: Maybe<Array<Maybe<number>>>;
  power?: Maybe<Array<Maybe<number>>>;
  strideLength?: Maybe<Array<Maybe<number>>>;
  groundContactTime?: Maybe<Array<Maybe<number>>>;
  verticalOscillation?: Maybe<Array<Maybe<number>>>;
}

export interface ActivitySummary {
  __typename?: 'ActivitySummary';
  startTimestamp?: Maybe<number>;
  endTimestamp?: Maybe<number>;
  movingTime?: Maybe<number>;
  totalTime?: Maybe<number>;
  distance?: Maybe<number>;
  averageSpeed?: Maybe<number>;
  maxSpeed?: Maybe<number>;
  elevationGain?: Maybe<number>;
  maxElevation?: Maybe<number>;
  minElevation?: Maybe<number>;
  averageHeartRate?: Maybe<number>;
  maxHeartRate?: Maybe<number>;
  minHeartRate?: Maybe<number>;
  averageCadence?: Maybe<number>;
  maxCadence?: Maybe<number>;
  calories?: Maybe<number>;
  averagePower?: Maybe<number>;
  maxPower?: Maybe<number>;
  averageGroundContactTime?: Maybe<number>;
  maxGroundContactTime?: Maybe<number>;
  averageStrideLength?: Maybe<number>;
  maxStrideLength?: Maybe<number>;
  averageVerticalOscillation?: Maybe<number>;
  maxVerticalOscillation?: Maybe<number>;
}

export interface AdaptabilityUpdateOffer {
  __typename?: 'AdaptabilityUpdateOffer';
  userId?: Maybe<string>;
  timestamp?: Maybe<number>;
  category?: Maybe<AdaptabilityStatus>;
  /** Whole seconds added to the 5 km time. */
  paceShift?: Maybe<number>;
}

export interface AddDateOfBirthToUserInput {
  /** Day, short English month and year: 17 Dec 1990. */
  dateOfBirth: string;
}

export interface AddGenderToUserInput {
  gender: Gender;
}

export interface AddUserToMailingListInput {
  email: string;
}

export interface AdditionalRunInfoInput {
  runType?: Maybe<RunType>;
  distance?: Maybe<number>;
  speed?: Maybe<number>;
  shoeId?: Maybe<string>;
  laps?: Maybe<Array<ManualLapInput>>;
}

/** The bounds within which the plan's settings may change during a week. */
export interface AllowedUpdates {
  __typename?: 'AllowedUpdates';
  currentLongestRun?: Maybe<MileageBounds>;
  currentWeeklyMileage?: Maybe<MileageBounds>;
  goalRaceDate?: Maybe<DateBounds>;
  planStartDate?: Maybe<DateBounds>;
  planLength?: Maybe<WeekBounds>;
  runningAbility?: Maybe<Array<Ability>>;
  terrain?: Maybe<Array<Terrain>>;
}

export interface AppConfig {
  __typename?: 'AppConfig';
  platform?: Maybe<string>;
  minimumAppVersion?: Maybe<string>;
  recommendedAppVersion?: Maybe<string>;
  latestEngineVersion?: Maybe<number>;
  migrationEnabled?: Maybe<boolean>;
  communityV2Enabled?: Maybe<boolean>;
  communityFeatureTourCutOffDate?: Maybe<string>;
}

export interface CalendarSyncing {
  __typename?: 'CalendarSyncing';
  iCalendarUrl?: Maybe<string>;
  completedActivitySyncMode?: Maybe<CompletedActivityCalendarSyncMode>;
}

export interface CommunityComment {
  __typename?: 'CommunityComment';
  id: string;
  space?: Maybe<CommunitySpace>;
  author?: Maybe<CommunityProfile>;
  content?: Maybe<string>;
  image?: Maybe<CommunityImage>;
  createdOn?: Maybe<number>;
  updatedOn?: Maybe<number>;
  parentId?: Maybe<string>;
  parentType?: Maybe<CommunityContentType>;
}

export type CommunityCommentInterface =
  CommunityComment | CommunityCommentWithReactions | CommunityCommentWithReactionsAndReplies;

export interface CommunityCommentPage {
  __typename?: 'CommunityCommentPage';
  comments?: Maybe<Array<CommunityCommentWithReactions>>;
  errors?: Maybe<Array<CommunityError>>;
  nextCursor?: Maybe<string>;
}

export interface CommunityCommentWithReactions {
  __typename?: 'CommunityCommentWithReactions';
  id: string;
  space?: Maybe<CommunitySpace>;
  author?: Maybe<CommunityProfile>;
  content?: Maybe<string>;
  image?: Maybe<CommunityImage>;
  createdOn?: Maybe<number>;
  updatedOn?: Maybe<number>;
  parentId?: Maybe<string>;
  parentType?: Maybe<CommunityContentType>;
  reactions?: Maybe<CommunityReactionsSummary>;
  currentReaction?: Maybe<CommunityReaction>;
}

export interface CommunityCommentWithReactionsAndReplies {
  __typename?: 'CommunityCommentWithReactionsAndReplies';
  id: string;
  space?: Maybe<CommunitySpace>;
  author?: Maybe<CommunityProfile>;
  content?: Maybe<string>;
  image?: Maybe<CommunityImage>;
  createdOn?: Maybe<number>;
  updatedOn?: Maybe<number>;
  parentId?: Maybe<string>;
  parentType?: Maybe<CommunityContentType>;
  reactions?: Maybe<CommunityReactionsSummary>;
  currentReaction?: Maybe<CommunityReaction>;
  replies?: Maybe<CommunityCommentPage>;
}

export type CommunityContent = CommunityComment | CommunityPost;

export interface CommunityError {
  __typename?: 'CommunityError';
  message?: Maybe<string>;
}

export interface CommunityFeed {
  __typename?: 'CommunityFeed';
  posts?: Maybe<Array<CommunityPostWithReactions>>;
  errors?: Maybe<Array<CommunityError>>;
  hasMore?: Maybe<boolean>;
}

export interface CommunityImage {
  __typename?: 'CommunityImage';
  s3Key?: Maybe<string>;
  variants?: Maybe<CommunityImageVariants>;
  dimensions?: Maybe<ImageDimensions>;
}

export interface CommunityImageVariants {
  __typename?: 'CommunityImageVariants';
  THUMBNAIL?: Maybe<string>;
  ORIGINAL?: Maybe<string>;
  TWO_X?: Maybe<string>;
  THREE_X?: Maybe<string>;
}

export interface CommunityOnboardingFlags {
  __typename?: 'CommunityOnboardingFlags';
  featureTourComplete?: Maybe<boolean>;
  onboarded?: Maybe<boolean>;
}

export interface CommunityPost {
  __typename?: 'CommunityPost';
  id: string;
  space?: Maybe<CommunitySpace>;
  author?: Maybe<CommunityProfile>;
  title?: Maybe<string>;
  content?: Maybe<string>;
  images?: Maybe<Array<CommunityImage>>;
  createdOn?: Maybe<number>;
  updatedOn?: Maybe<number>;
}

/** A post is served under three types, by what comes with it, so that a feed's copy never overwrites the open one. */
export type CommunityPostInterface = CommunityPost | CommunityPostWithReactions | CommunityPostWithReactionsAndComments;

export interface CommunityPostWithReactions {
  __typename?: 'CommunityPostWithReactions';
  id: string;
  space?: Maybe<CommunitySpace>;
  author?: Maybe<CommunityProfile>;
  title?: Maybe<string>;
  content?: Maybe<string>;
  images?: Maybe<Array<CommunityImage>>;
  createdOn?: Maybe<number>;
  updatedOn?: Maybe<number>;
  reactions?: Maybe<CommunityReactionsSummary>;
  currentReaction?: Maybe<CommunityReaction>;
}

export interface CommunityPostWithReactionsAndComments {
  __typename?: 'CommunityPostWithReactionsAndComments';
  id: string;
  space?: Maybe<CommunitySpace>;
  author?: Maybe<CommunityProfile>;
  title?: Maybe<string>;
  content?: Maybe<string>;
  images?: Maybe<Array<CommunityImage>>;
  createdOn?: Maybe<number>;
  updatedOn?: Maybe<number>;
  reactions?: Maybe<CommunityReactionsSummary>;
  currentReaction?: Maybe<CommunityReaction>;
  comments?: Maybe<CommunityCommentPage>;
}

export interface CommunityProfile {
  __typename?: 'CommunityProfile';
  id: string;
  name?: Maybe<string>;
  profileImageUrl?: Maybe<string>;
  badges?: Maybe<Array<CommunitySpaceBadge>>;
}

export interface CommunityReactionNotification {
  __typename?: 'CommunityReactionNotification';
  id: string;
  createdAt?: Maybe<number>;
  read?: Maybe<boolean>;
  reaction?: Maybe<CommunityReaction>;
  actors?: Maybe<Array<CommunityProfile>>;
  parentContent?: Maybe<CommunityContent>;
}

export interface CommunityReactionsSummary {
  __typename?: 'CommunityReactionsSummary';
  like?: Maybe<number>;
  love?: Maybe<number>;
  laugh?: Maybe<number>;
  wow?: Maybe<number>;
  sad?: Maybe<number>;
  angry?: Maybe<number>;
  comments?: Maybe<number>;
}

export interface CommunityReplyNotification {
  __typename?: 'CommunityReplyNotification';
  id: string;
  createdAt?: Maybe<number>;
  read?: Maybe<boolean>;
  actor?: Maybe<CommunityProfile>;
  content?: Maybe<CommunityComment>;
  parentContent?: Maybe<CommunityContent>;
}

export interface CommunitySettings {
  __typename?: 'CommunitySettings';
  hideShareYourRun?: Maybe<boolean>;
}

/** Where to post one image, with the form fields to send before it, in their order. */
export interface CommunitySignedUploadUrl {
  __typename?: 'CommunitySignedUploadUrl';
  url?: Maybe<string>;
  key?: Maybe<string>;
  fields?: Maybe<Array<UploadFormField>>;
}

export interface CommunitySpace {
  __typename?: 'CommunitySpace';
  id: string;
  name?: Maybe<string>;
  type?: Maybe<CommunitySpaceType>;
  info?: Maybe<string>;
  iconUri?: Maybe<string>;
  backgroundImageUri?: Maybe<string>;
  membersCount?: Maybe<number>;
  createdAt?: Maybe<number>;
  city?: Maybe<string>;
  country?: Maybe<string>;
  date?: Maybe<string>;
  followingStatus?: Maybe<CommunitySpaceFollowingStatus>;
}

export interface CommunitySpaceBadge {
  __typename?: 'CommunitySpaceBadge';
  spaceId?: Maybe<string>;
  badge?: Maybe<CommunityProfileBadge>;
}

export interface CommunitySpaceFollowingStatus {
  __typename?: 'CommunitySpaceFollowingStatus';
  isFollowing?: Maybe<boolean>;
  isPinned?: Maybe<boolean>;
}

/** A file that the app reads on the device; the content is JSON text. */
export interface ConfigFile {
  __typename?: 'ConfigFile';
  filename?: Maybe<string>;
  content?: Maybe<string>;
}

export interface Coordinate {
  __typename?: 'Coordinate';
  latitude?: Maybe<number>;
  longitude?: Maybe<number>;
}

export interface CreateCommunityCommentInput {
  parentId: string;
  content?: Maybe<string>;
  imageKey?: Maybe<string>;
}

export interface CreateCommunityPostInput {
  title?: Maybe<string>;
  spaceId: string;
  content?: Maybe<string>;
  imageKeys?: Maybe<Array<string>>;
  tags?: Maybe<Array<CommunityPostTag>>;
}

export interface CreateManualActivityInput {
  name?: Maybe<string>;
  type: ActivityType;
  startTime: number;
  /** Milliseconds. */
  duration?: Maybe<number>;
  description?: Maybe<string>;
  privateNote?: Maybe<string>;
  additionalRunInfo?: Maybe<AdditionalRunInfoInput>;
  workoutId?: Maybe<string>;
  strava?: Maybe<boolean>;
  appVersion?: Maybe<string>;
  deviceName?: Maybe<string>;
  tzOffset?: Maybe<number>;
}

export interface CreateRaceInput {
  name: string;
  city?: Maybe<string>;
  country?: Maybe<string>;
  date?: Maybe<string>;
  distance?: Maybe<string>;
  distanceValue?: Maybe<number>;
  elevationProfile?: Maybe<RaceTerrain>;
  /** What the runner had searched for before entering the race. */
  searchString?: Maybe<string>;
}

export interface CreateShoeInput {
  brand?: Maybe<string>;
  model?: Maybe<string>;
  color?: Maybe<string>;
  name?: Maybe<string>;
  isActive?: Maybe<boolean>;
  distance?: Maybe<number>;
  targetDistance?: Maybe<number>;
}

export interface CreateSubOrderInputV2 {
  name?: Maybe<string>;
  planId?: Maybe<string>;
  ability?: Maybe<Ability>;
  /** A JSON list of weekdays. */
  days?: Maybe<string>;
  /** A whole number as text. */
  numberOfDays?: Maybe<string>;
  longRun?: Maybe<DaysOfWeek>;
  raceTime?: Maybe<string>;
  /** The distance's label, such as 10km. */
  raceTimeType?: Maybe<string>;
  raceDay?: Maybe<DaysOfWeek>;
  raceDate?: Maybe<string>;
  raceName?: Maybe<string>;
  raceId?: Maybe<string>;
  countryCode?: Maybe<string>;
  userLocale?: Maybe<string>;
  /** The shared order that this plan copies. */
  orderSeed?: Maybe<string>;
  runningModelVersion?: Maybe<RunningModelVersion>;
  terrain?: Maybe<RaceTerrain>;
  planStartDate?: Maybe<string>;
  /** Kilometres with two decimals, as the next two; empty text for none. */
  planDistance?: Maybe<string>;
  currentWeeklyMileage?: Maybe<string>;
  currentLongestRun?: Maybe<string>;
  trainingMode?: Maybe<TrainingMode>;
  engineVersion?: Maybe<number>;
  overrideStartDay?: Maybe<boolean>;
  baseUOM?: Maybe<UnitOfMeasurementV2>;
}

export interface CursorPagination {
  limit: number;
  /** The page before's nextCursor. */
  cursor?: Maybe<string>;
}

export interface DateBounds {
  __typename?: 'DateBounds';
  min?: Maybe<string>;
  max?: Maybe<string>;
}

/** A run of the plan, or a one-off run outside it (isInstant). */
export interface Day {
  __typename?: 'Day';
  id: string;
  runType?: Maybe<RunType>;
  runTitle?: Maybe<string>;
  workoutName?: Maybe<string>;
  description?: Maybe<string>;
  comment?: Maybe<string>;
  coach?: Maybe<Coach>;
  article?: Maybe<string>;
  focusType?: Maybe<WorkoutFocusType>;
  terrain?: Maybe<Terrain>;
  isInstant?: Maybe<boolean>;
  day?: Maybe<DaysOfWeek>;
  originalDay?: Maybe<DaysOfWeek>;
  weekIndex?: Maybe<number>;
  originalWeekIndex?: Maybe<number>;
  /** yyyy-MM-dd. */
  date?: Maybe<string>;
  scheduleDate?: Maybe<string>;
  watchScheduleDate?: Maybe<string>;
  scheduled24HourTime?: Maybe<string>;
  scheduledTimeIsDefault?: Maybe<boolean>;
  /** In the plan's unit. */
  distance?: Maybe<number>;
  distanceFormatted?: Maybe<string>;
  /** Seconds: one value, or the two ends of a range. */
  duration?: Maybe<Array<number>>;
  durationFormatted?: Maybe<string>;
  stepsV2?: Maybe<Array<StepV2>>;
  outdoor?: Maybe<Speed>;
  treadmill?: Maybe<Speed>;
  warmUpRoutine?: Maybe<WarmCoolRoutine>;
  coolDownRoutine?: Maybe<WarmCoolRoutine>;
  preferredSpeedTarget?: Maybe<SpeedTarget>;
  speedTargetOverride?: Maybe<SpeedTarget>;
  currentEst5kTimeInSecs?: Maybe<number>;
  completed?: Maybe<boolean>;
  skipped?: Maybe<boolean>;
  note?: Maybe<string>;
  lockedV2?: Maybe<LockedV2>;
  lockedV3?: Maybe<LockedV3>;
  linkedActivities?: Maybe<Array<string>>;
  linkedActivitiesV2?: Maybe<Array<Activity>>;
  /** When each watch service last received the run. */
  garminUpdatedAt?: Maybe<string>;
  corosUpdatedAt?: Maybe<string>;
  suuntoUpdatedAt?: Maybe<string>;
}

export interface DayMobility {
  __typename?: 'DayMobility';
  id: string;
  mobilityTitle?: Maybe<string>;
  mobilityDescription?: Maybe<string>;
  sessionLevel?: Maybe<string>;
  coach?: Maybe<Coach>;
  comment?: Maybe<string>;
  videoId?: Maybe<string>;
  videoPath?: Maybe<string>;
  youtubeId?: Maybe<string>;
  isInstant?: Maybe<boolean>;
  day?: Maybe<DaysOfWeek>;
  originalDay?: Maybe<DaysOfWeek>;
  weekIndex?: Maybe<number>;
  originalWeekIndex?: Maybe<number>;
  date?: Maybe<string>;
  scheduleDate?: Maybe<string>;
  scheduled24HourTime?: Maybe<string>;
  scheduledTimeIsDefault?: Maybe<boolean>;
  duration?: Maybe<Array<number>>;
  durationFormatted?: Maybe<string>;
  completed?: Maybe<boolean>;
  skipped?: Maybe<boolean>;
  note?: Maybe<string>;
  lockedV3?: Maybe<LockedV3>;
  linkedActivitiesV2?: Maybe<Array<Activity>>;
}

export interface DayPilates {
  __typename?: 'DayPilates';
  id: string;
  pilatesTitle?: Maybe<string>;
  pilatesDescription?: Maybe<string>;
  sessionLevel?: Maybe<string>;
  coach?: Maybe<Coach>;
  comment?: Maybe<string>;
  videoId?: Maybe<string>;
  videoPath?: Maybe<string>;
  youtubeId?: Maybe<string>;
  isInstant?: Maybe<boolean>;
  day?: Maybe<DaysOfWeek>;
  originalDay?: Maybe<DaysOfWeek>;
  weekIndex?: Maybe<number>;
  originalWeekIndex?: Maybe<number>;
  date?: Maybe<string>;
  scheduleDate?: Maybe<string>;
  scheduled24HourTime?: Maybe<string>;
  scheduledTimeIsDefault?: Maybe<boolean>;
  duration?: Maybe<Array<number>>;
  durationFormatted?: Maybe<string>;
  completed?: Maybe<boolean>;
  skipped?: Maybe<boolean>;
  note?: Maybe<string>;
  lockedV3?: Maybe<LockedV3>;
  linkedActivitiesV2?: Maybe<Array<Activity>>;
}

export interface DayStrength {
  __typename?: 'DayStrength';
  id: string;
  strengthType?: Maybe<StrengthType>;
  strengthTypeV2?: Maybe<StrengthTypeV2>;
  strengthTypeDisplay?: Maybe<string>;
  strengthTypeIndex?: Maybe<number>;
  strengthTitle?: Maybe<string>;
  strengthDescription?: Maybe<string>;
  strengthPhase?: Maybe<StrengthPhase>;
  parts?: Maybe<Array<StrengthPart>>;
  isInstant?: Maybe<boolean>;
  day?: Maybe<DaysOfWeek>;
  originalDay?: Maybe<DaysOfWeek>;
  weekIndex?: Maybe<number>;
  originalWeekIndex?: Maybe<number>;
  date?: Maybe<string>;
  scheduleDate?: Maybe<string>;
  scheduled24HourTime?: Maybe<string>;
  scheduledTimeIsDefault?: Maybe<boolean>;
  duration?: Maybe<Array<number>>;
  durationFormatted?: Maybe<string>;
  completed?: Maybe<boolean>;
  skipped?: Maybe<boolean>;
  note?: Maybe<string>;
  lockedV3?: Maybe<LockedV3>;
  linkedActivitiesV2?: Maybe<Array<Activity>>;
}

/** One day of a plan week. Fields that several members share have one type in all of them. */
export type DaysResult = Day | DayMobility | DayPilates | DayStrength | Rest;

export interface DeleteActivityInput {
  id: string;
  deleteAllDuplicates?: Maybe<boolean>;
}

export interface DeleteInstantWorkoutInput {
  id: string;
}

export interface DeletePbInput {
  id: string;
  type: PbType;
}

export interface DevicePushTokens {
  __typename?: 'DevicePushTokens';
  iosToken?: Maybe<string>;
  androidToken?: Maybe<string>;
}

export interface DisableOrderInput {
  orderId: string;
  disable: boolean;
}

/** Another recording of the same run. Not an `Activity`, which would overwrite the one it doubles. */
export interface DuplicateActivityInfo {
  __typename?: 'DuplicateActivityInfo';
  id: string;
  recordType?: Maybe<RecordType>;
}

export interface EstimatedRaceTime {
  __typename?: 'EstimatedRaceTime';
  key?: Maybe<EstimatedRaceTimeType>;
  secs?: Maybe<number>;
  display?: Maybe<string>;
}

export interface EstimatedRaceTimeResult {
  __typename?: 'EstimatedRaceTimeResult';
  /** Two finishing times in seconds, faster first. */
  estimatedRaceTime?: Maybe<Array<number>>;
}

export interface EstimatedRaceTimeV2 {
  __typename?: 'EstimatedRaceTimeV2';
  key?: Maybe<EstimatedRaceTimeTypeV2>;
  secs?: Maybe<number>;
  display?: Maybe<string>;
}

export interface FastestTime {
  __typename?: 'FastestTime';
  type?: Maybe<PbType>;
  time?: Maybe<number>;
  distance?: Maybe<number>;
}

export interface GetAllowedAbilitiesInput {
  raceDistance?: Maybe<number>;
  raceDate?: Maybe<string>;
  planStartDate?: Maybe<string>;
  terrain?: Maybe<RaceTerrain>;
  runsPerWeek?: Maybe<number>;
  trainingMode?: Maybe<TrainingMode>;
  currentWeeklyMileage?: Maybe<number>;
  currentLongestRun?: Maybe<number>;
  longRunDay?: Maybe<DaysOfWeek>;
}

export interface GetAllowedNumberOfWeeksInput {
  ability?: Maybe<Ability>;
  raceDistance?: Maybe<number>;
  runsPerWeek?: Maybe<number>;
  terrain?: Maybe<RaceTerrain>;
  engineVersion?: Maybe<number>;
}

export interface GetAllowedStartDatesInput {
  ability?: Maybe<Ability>;
  raceDistance?: Maybe<number>;
  raceDate?: Maybe<string>;
  runsPerWeek?: Maybe<number>;
  terrain?: Maybe<RaceTerrain>;
  longRunDay?: Maybe<DaysOfWeek>;
  engineVersion?: Maybe<number>;
}

export interface GetEstimatedRaceTimeInput {
  orderId: string;
  /** Whole seconds as text. */
  benchmarkRaceTime: string;
  benchmarkRaceDistance: EstimatedRaceTimeTypeV2;
}

/** Either a range of time or one workout. */
export interface GetInstantWorkoutsInput {
  startDate?: Maybe<number>;
  endDate?: Maybe<number>;
  workoutId?: Maybe<string>;
}

export interface GetNotificationsInput {
  pagination: LimitOffsetPagination;
}

export interface GetPlanMetadataInput {
  raceDistance?: Maybe<number>;
  uom?: Maybe<UnitOfMeasurementV2>;
  engineVersion?: Maybe<number>;
}

export interface GetRunWorkoutRecommendationsInput {
  runType: RunType;
  goalType: InstantWorkoutGoal;
  goalValue: number;
  /** Kilometres, and seconds over them. */
  benchmarkDistance?: Maybe<number>;
  benchmarkTime?: Maybe<number>;
  longRunDifficulty?: Maybe<LongRunDifficulty>;
  /** How many to return. */
  recommendations?: Maybe<number>;
  uom?: Maybe<UnitOfMeasurementV2>;
  locale?: Maybe<string>;
}

/** Exactly one of the two is set. */
export interface GetSharePlanDetailsInputV2 {
  orderId?: Maybe<string>;
  affiliateCode?: Maybe<string>;
}

export interface GetUserDefaultMileagesInput {
  ability?: Maybe<Ability>;
  raceDistance?: Maybe<number>;
  runsPerWeek?: Maybe<number>;
  trainingMode?: Maybe<TrainingMode>;
  planStartDate?: Maybe<string>;
  goalRaceDate?: Maybe<string>;
  engineVersion?: Maybe<number>;
}

export interface GetUserWeatherInput {
  lat?: Maybe<number>;
  long?: Maybe<number>;
}

export interface GetWorkoutInput {
  workoutId?: Maybe<string>;
}

export interface GetWorkoutTypeMileageBoundsInput {
  runType: RunType;
}

export interface ImageDimensions {
  __typename?: 'ImageDimensions';
  width?: Maybe<number>;
  height?: Maybe<number>;
}

export interface InstantWorkoutMetadata {
  __typename?: 'InstantWorkoutMetadata';
  day?: Maybe<WorkoutMetadataDay>;
}

export interface InstantWorkoutOverrideInput {
  workoutId: string;
  dayOverride: DaysOfWeek;
  scheduleOverride?: Maybe<number>;
}

export interface IntroComment {
  __typename?: 'IntroComment';
  coach?: Maybe<Coach>;
  comment?: Maybe<string>;
}

export interface LimitOffsetPagination {
  limit: number;
  /** How many items are already loaded. */
  offset?: Maybe<number>;
}

export interface LinkActivityInput {
  id: string;
  workoutId: string;
}

/** The id is the activity's. */
export interface LinkInstantWorkoutInput {
  id: string;
  workoutId: string;
}

export interface LockedV2 {
  __typename?: 'LockedV2';
  isLocked?: Maybe<boolean>;
  lockedType?: Maybe<LockedTypeV2>;
  unlockedInDays?: Maybe<number>;
}

export interface LockedV3 {
  __typename?: 'LockedV3';
  isLocked?: Maybe<boolean>;
  lockedType?: Maybe<LockedTypeV3>;
  unlockedInDays?: Maybe<number>;
}

export interface ManualLapInput {
  distance?: Maybe<number>;
  averageSpeed?: Maybe<number>;
  /** Seconds. */
  totalTime?: Maybe<number>;
}

/** Kilometres. */
export interface MileageBounds {
  __typename?: 'MileageBounds';
  min?: Maybe<number>;
  max?: Maybe<number>;
  default?: Maybe<number>;
}

export type Notification = CommunityReactionNotification | CommunityReplyNotification;

export interface NotificationPage {
  __typename?: 'NotificationPage';
  notifications?: Maybe<Array<Notification>>;
  unseenCount?: Maybe<number>;
  hasMore?: Maybe<boolean>;
}

export interface NotificationSettings {
  __typename?: 'NotificationSettings';
  support?: Maybe<boolean>;
  community?: Maybe<boolean>;
  workouts?: Maybe<boolean>;
  activities?: Maybe<boolean>;
  whatsNew?: Maybe<boolean>;
  emailMarketing?: Maybe<boolean>;
}

/** The runner's answers and the plan built from them. */
export interface Order {
  __typename?: 'Order';
  id: string;
  status?: Maybe<OrderStatus>;
  /** The catalogue plan; the generated one has its own id. */
  planId?: Maybe<string>;
  planVersion?: Maybe<number>;
  /** A version text such as 9.0.0. */
  engineVersion?: Maybe<string>;
  runningModelVersion?: Maybe<RunningModelVersion>;
  customPlanName?: Maybe<string>;
  channel?: Maybe<Channel>;
  createdOn?: Maybe<number>;
  isActive?: Maybe<boolean>;
  linked?: Maybe<boolean>;
  disabled?: Maybe<boolean>;
  upgradeRecommended?: Maybe<boolean>;
  planOverviewPdfUrl?: Maybe<string>;
  plan?: Maybe<Plan>;
  planV2?: Maybe<PlanV2>;
  race?: Maybe<Race>;
  raceDay?: Maybe<DaysOfWeek>;
  /** yyyy-MM-dd, as every date of a plan. */
  raceDate?: Maybe<string>;
  raceName?: Maybe<string>;
  startDate?: Maybe<string>;
  runningAbility?: Maybe<Ability>;
  runsPerWeek?: Maybe<string>;
  daysOfWeekRun?: Maybe<Array<Maybe<DaysOfWeek>>>;
  longRun?: Maybe<DaysOfWeek>;
  terrain?: Maybe<RaceTerrain>;
  trainingMode?: Maybe<TrainingMode>;
  /** Kilometres as decimal text. */
  currentLongestRun?: Maybe<string>;
  currentWeeklyMileage?: Maybe<string>;
  estimatedRaceTime?: Maybe<string>;
  estimatedRaceTimeType?: Maybe<EstimatedRaceTimeTypeV2>;
  uomV2?: Maybe<UnitOfMeasurementV2>;
  baseUOM?: Maybe<UnitOfMeasurementV2>;
  speedTarget?: Maybe<SpeedTarget>;
  sessionsPerWeek?: Maybe<number>;
  strengthAbility?: Maybe<StrengthAbility>;
  strengthGoal?: Maybe<StrengthGoal>;
  strengthDaysAvailable?: Maybe<Array<Maybe<DaysOfWeek>>>;
  /** Minutes as text. */
  strengthTimeAvailable?: Maybe<string>;
  equipmentAvailable?: Maybe<Array<EquipmentType>>;
  mobilityDay?: Maybe<DaysOfWeek>;
  pilatesDay?: Maybe<DaysOfWeek>;
  updateLimits?: Maybe<UpdateLimits>;
  adaptabilityStatus?: Maybe<AdaptabilityStatus>;
  adaptabilityUpdateOffer?: Maybe<AdaptabilityUpdateOffer>;
  raceTimeUpdateOffer?: Maybe<RaceTimeUpdateOffer>;
  sharedOrderMetrics?: Maybe<SharedOrderMetrics>;
}

export interface OrderOutdated {
  __typename?: 'OrderOutdated';
  message?: Maybe<string>;
}

/** An order in the list of all orders. Not an `Order`: its plan is the catalogue's, and both share one id. */
export interface OrderSummary {
  __typename?: 'OrderSummary';
  id: string;
  planId?: Maybe<string>;
  completed?: Maybe<boolean>;
  createdOn?: Maybe<number>;
  customPlanName?: Maybe<string>;
  disabled?: Maybe<boolean>;
  runningModelVersion?: Maybe<RunningModelVersion>;
  plan?: Maybe<PlanV2>;
  race?: Maybe<Race>;
}

export type OrderV3 = Order | OrderOutdated;

export interface OverrideSpeedTargetForWorkoutInput {
  workoutId: string;
  newSpeedTarget: SpeedTarget;
}

export interface PaceInfo {
  __typename?: 'PaceInfo';
  text?: Maybe<string>;
  mps?: Maybe<number>;
}

export interface Paces {
  __typename?: 'Paces';
  slow?: Maybe<PaceInfo>;
  fast?: Maybe<PaceInfo>;
  average?: Maybe<PaceInfo>;
  mwPace?: Maybe<string>;
}

export interface PeriodSummary {
  __typename?: 'PeriodSummary';
  id: string;
  /** For a month its number from 0 and the year, such as 11_2026. */
  key?: Maybe<string>;
  distance?: Maybe<number>;
  time?: Maybe<number>;
  /** Start and end. */
  tsRange?: Maybe<Array<number>>;
  activityCount?: Maybe<number>;
}

export interface PersonalBest {
  __typename?: 'PersonalBest';
  /** The distance and a number, such as FIVEKM_7. */
  id: string;
  activityId?: Maybe<string>;
  distance?: Maybe<number>;
  time?: Maybe<number>;
  isNew?: Maybe<boolean>;
  active?: Maybe<boolean>;
  createdOn?: Maybe<number>;
}

export type PinCommunityPostResult = PinCommunityPostSuccess | TooManyPinnedPostsError;

export interface PinCommunityPostSuccess {
  __typename?: 'PinCommunityPostSuccess';
  success?: Maybe<boolean>;
}

export interface PinnedPosts {
  __typename?: 'PinnedPosts';
  posts?: Maybe<Array<CommunityPostWithReactions>>;
  errors?: Maybe<Array<CommunityError>>;
}

/** The generated plan. */
export interface Plan {
  __typename?: 'Plan';
  id: string;
  completed?: Maybe<boolean>;
  /** Counts from 0, while a week's own index counts from 1. */
  activeWeekIndex?: Maybe<number>;
  weeks?: Maybe<Array<Week>>;
  coaches?: Maybe<Array<Coach>>;
  introComment?: Maybe<string>;
  introComments?: Maybe<Array<IntroComment>>;
  workoutIntroComments?: Maybe<Array<WorkoutIntroCommentsTuple>>;
  /** The two ends of the range, slower first. */
  estimatedRaceTimes?: Maybe<Array<string>>;
  predictedPlanTimes?: Maybe<Array<PredictedPlanTime>>;
  finishingAbilityV2?: Maybe<Ability>;
  availableSpeedUOMs?: Maybe<Array<SpeedUom>>;
  pdfTemplate?: Maybe<string>;
}

/** A plan of the catalogue. One id always means one length and distance. */
export interface PlanV2 {
  __typename?: 'PlanV2';
  id: string;
  /** Weeks. */
  planLength?: Maybe<number>;
  /** Kilometres; 0 for none. */
  raceDistance?: Maybe<number>;
  raceDistName?: Maybe<string>;
  hasRace?: Maybe<boolean>;
  shortPlanName?: Maybe<string>;
  veryShortPlanName?: Maybe<string>;
  description?: Maybe<string>;
  salesline?: Maybe<string>;
  dontStopNowText?: Maybe<string>;
  iconText?: Maybe<string>;
  color?: Maybe<string>;
  imageId?: Maybe<string>;
  introVideoYoutubeId?: Maybe<string>;
  excludedAbilities?: Maybe<Array<Ability>>;
  enabledInApp?: Maybe<boolean>;
}

export interface PlannedWorkoutOverrideInput {
  workoutId: string;
  dayOverride: DaysOfWeek;
  weekIndexOverride?: Maybe<number>;
}

export interface PredictedPlanTime {
  __typename?: 'PredictedPlanTime';
  /** A plan id, or assumptions. */
  key?: Maybe<string>;
  value?: Maybe<string>;
}

export interface Race {
  __typename?: 'Race';
  id: string;
  name?: Maybe<string>;
  author?: Maybe<string>;
  enabled?: Maybe<boolean>;
  city?: Maybe<string>;
  country?: Maybe<string>;
  /** yyyy-MM-dd. */
  date?: Maybe<string>;
  /** The distance's label. */
  distance?: Maybe<string>;
  /** Metres. */
  distanceValue?: Maybe<number>;
  elevationGain?: Maybe<number>;
  elevationProfile?: Maybe<RaceTerrain>;
  raceUom?: Maybe<UnitOfMeasurementV2>;
  bioShort?: Maybe<string>;
  bioLong?: Maybe<string>;
  image?: Maybe<string>;
  imageUrl?: Maybe<string>;
  imageLowResUrl?: Maybe<string>;
  participants?: Maybe<number>;
  usersRegistered?: Maybe<number>;
  website?: Maybe<string>;
}

export interface RaceTimeUpdateOffer {
  __typename?: 'RaceTimeUpdateOffer';
  key?: Maybe<EstimatedRaceTimeTypeV2>;
  secs?: Maybe<number>;
}

export interface RemoveContentInput {
  contentId: string;
}

export interface ReportContentInput {
  contentId: string;
  type: CommunityReportType;
  additionalReason?: Maybe<string>;
}

export type ReportContentResult = ReportContentSuccess | UserHasAlreadyReportedContentError;

export interface ReportContentSuccess {
  __typename?: 'ReportContentSuccess';
  success?: Maybe<boolean>;
}

export interface ReportUserInput {
  userId: string;
  type: CommunityReportType;
  additionalReason?: Maybe<string>;
}

export interface ResetWorkoutDayInput {
  id: string;
}

export interface ResetWorkoutDaysInput {
  workouts: Array<ResetWorkoutDayInput>;
}

export interface Rest {
  __typename?: 'Rest';
  id: string;
}

export interface SaveBasicActivityInput {
  name?: Maybe<string>;
  type: ActivityType;
  createdOn: number;
  /** Seconds. */
  duration?: Maybe<number>;
  description?: Maybe<string>;
  privateNote?: Maybe<string>;
  workoutId?: Maybe<string>;
  syncToStrava?: Maybe<boolean>;
  appVersion?: Maybe<string>;
  deviceName?: Maybe<string>;
  tzOffset?: Maybe<number>;
  lat?: Maybe<number>;
  lon?: Maybe<number>;
}

export interface SaveDevicePushTokenInput {
  iosFcmToken?: Maybe<string>;
  iosToken?: Maybe<string>;
  androidToken?: Maybe<string>;
}

export interface SelectWorkoutRecommendationInput {
  workoutId: string;
  scheduleDate?: Maybe<number>;
  tzOffset?: Maybe<number>;
}

export interface ServiceSwitch {
  __typename?: 'ServiceSwitch';
  enabled?: Maybe<boolean>;
}

/** The app only reads whether a service is connected. */
export interface ServiceToken {
  __typename?: 'ServiceToken';
  accessToken?: Maybe<string>;
}

export interface SharePlanDetails {
  __typename?: 'SharePlanDetails';
  ownerName?: Maybe<string>;
  ownerPicture?: Maybe<string>;
  race?: Maybe<Race>;
  plan?: Maybe<PlanV2>;
  orderDetails?: Maybe<SharedOrderDetails>;
}

export interface ShareRunCommunityInputV3 {
  imageKey: string;
  title?: Maybe<string>;
  content?: Maybe<string>;
}

export interface SharedOrderDetails {
  __typename?: 'SharedOrderDetails';
  orderId?: Maybe<string>;
  customPlanName?: Maybe<string>;
  runningModelVersion?: Maybe<RunningModelVersion>;
  runningAbility?: Maybe<Ability>;
  estimatedRaceTime?: Maybe<string>;
  runsPerWeek?: Maybe<string>;
  daysOfWeekRun?: Maybe<Array<Maybe<DaysOfWeek>>>;
  longRun?: Maybe<DaysOfWeek>;
  raceDay?: Maybe<DaysOfWeek>;
  raceDate?: Maybe<string>;
  planStartDate?: Maybe<string>;
  terrain?: Maybe<RaceTerrain>;
  trainingMode?: Maybe<TrainingMode>;
  /** Kilometres. */
  goalRaceDistance?: Maybe<number>;
  currentWeeklyMileage?: Maybe<string>;
  currentLongestRun?: Maybe<string>;
}

export interface SharedOrderMetrics {
  __typename?: 'SharedOrderMetrics';
  orderSharedCount?: Maybe<number>;
  sharedWithProfilePictures?: Maybe<Array<string>>;
}

export interface Shoe {
  __typename?: 'Shoe';
  id: string;
  active?: Maybe<boolean>;
  brand?: Maybe<string>;
  model?: Maybe<string>;
  color?: Maybe<string>;
  name?: Maybe<string>;
  createdOn?: Maybe<number>;
  distance?: Maybe<number>;
  targetDistance?: Maybe<number>;
  time?: Maybe<number>;
  runs?: Maybe<number>;
  visible?: Maybe<boolean>;
  retired?: Maybe<boolean>;
}

export interface SkipToWeekInput {
  weekId: string;
}

export interface SpacesByType {
  __typename?: 'SpacesByType';
  spaces?: Maybe<Array<CommunitySpace>>;
  nextCursor?: Maybe<string>;
}

/** A run's steps for one surface. */
export interface Speed {
  __typename?: 'Speed';
  id: string;
  description?: Maybe<string>;
  comment?: Maybe<string>;
  stepsV2?: Maybe<Array<StepV2>>;
  /** Metres per second. */
  assumedSpeedAfterWorkoutComplete?: Maybe<number>;
}

export interface StepV2 {
  __typename?: 'StepV2';
  id: string;
  type?: Maybe<StepType>;
  stepOrder?: Maybe<number>;
  /** How often a repeat block runs its steps. */
  repeatValue?: Maybe<number>;
  steps?: Maybe<Array<StepV2>>;
  intensity?: Maybe<Intensity>;
  description?: Maybe<string>;
  durationType?: Maybe<DurationType>;
  /** Seconds, or a distance in the unit of durationValueType. */
  durationValue?: Maybe<number>;
  durationValueType?: Maybe<DurationValueType>;
  targetType?: Maybe<TargetType>;
  speedDesc?: Maybe<SpeedDesc>;
  paces?: Maybe<Paces>;
  treadSpeedDis?: Maybe<string>;
  treadSpeedMPS?: Maybe<number>;
  treadIncline?: Maybe<boolean>;
  primaryText?: Maybe<string>;
  joinString?: Maybe<string>;
  secondaryText?: Maybe<string>;
  additionalText?: Maybe<string>;
}

export interface StravaAccountData {
  __typename?: 'StravaAccountData';
  id: string;
  username?: Maybe<string>;
  firstname?: Maybe<string>;
  lastname?: Maybe<string>;
  createdAt?: Maybe<string>;
  profileUrl?: Maybe<string>;
  friendCount?: Maybe<number>;
  followerCount?: Maybe<number>;
  totalRuns?: Maybe<number>;
}

export interface StravaActivity {
  __typename?: 'StravaActivity';
  stravaUploadId?: Maybe<string>;
  stravaActivityId?: Maybe<string>;
}

export interface StrengthExercise {
  __typename?: 'StrengthExercise';
  id: string;
  exerciseId?: Maybe<string>;
  exerciseTitle?: Maybe<string>;
  exerciseRequires?: Maybe<EquipmentType>;
  exerciseRequiresDisplay?: Maybe<string>;
  exerciseIsUnilateral?: Maybe<boolean>;
  exerciseDescription?: Maybe<string>;
  exerciseTip?: Maybe<string>;
  exerciseWeight?: Maybe<string>;
  exerciseVideo?: Maybe<string>;
  exerciseLottie?: Maybe<string>;
  exerciseGrades?: Maybe<StrengthExerciseGrades>;
  /** Seconds. */
  timer?: Maybe<number>;
  note?: Maybe<string>;
}

export interface StrengthExerciseGrades {
  __typename?: 'StrengthExerciseGrades';
  gradeType?: Maybe<GradeType>;
  /** One text per set. */
  grades?: Maybe<Array<string>>;
  gradesV2?: Maybe<Array<number>>;
}

export interface StrengthPart {
  __typename?: 'StrengthPart';
  id: string;
  partSets?: Maybe<number>;
  partCoach?: Maybe<Coach>;
  partComment?: Maybe<string>;
  exercises?: Maybe<Array<StrengthExercise>>;
}

export interface SubmitRaceFeedbackInput {
  problem: string;
  raceName?: Maybe<string>;
  distance?: Maybe<string>;
}

export interface SubscribedSpaces {
  __typename?: 'SubscribedSpaces';
  spaces?: Maybe<Array<CommunitySpace>>;
  hasMore?: Maybe<boolean>;
}

export interface SwitchOrderInput {
  oldOrderId: string;
  newOrderId: string;
}

export interface SyncActivityToStravaInput {
  activityId: string;
}

export interface TodayTip {
  __typename?: 'TodayTip';
  id: string;
  title?: Maybe<string>;
  imageUrl?: Maybe<string>;
}

/** A disconnection sends only the service and false. */
export interface ToggleWatchInput {
  watch: Watch;
  enable: boolean;
  authorizationCode?: Maybe<string>;
  codeVerifier?: Maybe<string>;
  accessToken?: Maybe<string>;
  refreshToken?: Maybe<string>;
  scopes?: Maybe<string>;
  expiresAt?: Maybe<string>;
  platform?: Maybe<string>;
  isStravaV2?: Maybe<boolean>;
  garminAccessToken?: Maybe<string>;
  garminAccessSecret?: Maybe<string>;
}

export interface TooManyPinnedPostsError {
  __typename?: 'TooManyPinnedPostsError';
  message?: Maybe<string>;
}

export interface UnlinkActivityInput {
  id: string;
  /** Empty when the activity has none. */
  workoutId: string;
}

export interface UnlinkInstantWorkoutInput {
  id: string;
  workoutId: string;
}

export interface UpdateActiveBetaFeaturesInput {
  enabled: boolean;
}

export interface UpdateActivityInput {
  id: string;
  name?: Maybe<string>;
  description?: Maybe<string>;
  privateNote?: Maybe<string>;
  /** Null takes the shoe off the activity. */
  shoe?: Maybe<string>;
}

export interface UpdateActivityRunTypeInput {
  activityId: string;
  runType: RunType;
}

export interface UpdateAppleHealthResyncStatusInput {
  appleHealthResync: boolean;
}

export interface UpdateCalendarSyncingSettingsInput {
  completedActivitySyncMode: CompletedActivityCalendarSyncMode;
}

export interface UpdateCommunitySettingsInput {
  hideShareYourRun?: Maybe<boolean>;
}

export interface UpdateCustomPlanNameInput {
  orderId: string;
  customPlanName: string;
}

export type UpdateEmail = User | UpdateEmailError;

export interface UpdateEmailError {
  __typename?: 'UpdateEmailError';
  code?: Maybe<UpdateEmailErrorCodes>;
}

export interface UpdateEmailInput {
  email: string;
}

export interface UpdateInstantWorkoutInput {
  id: string;
  completed: boolean;
}

export interface UpdateLimits {
  __typename?: 'UpdateLimits';
  timeLimit?: Maybe<boolean>;
  runningAbility?: Maybe<boolean>;
  schedule?: Maybe<boolean>;
  raceTime?: Maybe<boolean>;
}

export interface UpdateMobilityPilatesInput {
  workoutType: MobilityPilates;
  /** Null removes the class. */
  dayOfWeek?: Maybe<DaysOfWeek>;
}

export interface UpdateNameInput {
  name: string;
}

export interface UpdateNotificationSettingsInput {
  support?: Maybe<boolean>;
  community?: Maybe<boolean>;
  workouts?: Maybe<boolean>;
  activities?: Maybe<boolean>;
  whatsNew?: Maybe<boolean>;
  emailMarketing?: Maybe<boolean>;
  /** Where in the app the change was made. */
  source?: Maybe<string>;
}

export type UpdateOrder = Order | UpdateOrderEditLimit | UpdateOrderTimeLimit;

export interface UpdateOrderEditLimit {
  __typename?: 'UpdateOrderEditLimit';
  message?: Maybe<string>;
}

export interface UpdateOrderTimeLimit {
  __typename?: 'UpdateOrderTimeLimit';
  message?: Maybe<string>;
}

/** A request sends only what it changes. */
export interface UpdateParametersInput {
  runningAbility?: Maybe<Ability>;
  estimatedRaceTimeType?: Maybe<EstimatedRaceTimeTypeV2>;
  estimatedRaceTime?: Maybe<string>;
  updateType?: Maybe<AdaptivitySource>;
  runsPerWeek?: Maybe<number>;
  daysOfWeekRun?: Maybe<Array<DaysOfWeek>>;
  longRun?: Maybe<DaysOfWeek>;
  raceDay?: Maybe<DaysOfWeek>;
  raceDate?: Maybe<string>;
  raceName?: Maybe<string>;
  startDate?: Maybe<string>;
  terrain?: Maybe<RaceTerrain>;
  currentWeeklyMileage?: Maybe<string>;
  currentLongestRun?: Maybe<string>;
  trainingMode?: Maybe<TrainingMode>;
  baseUOM?: Maybe<UnitOfMeasurementV2>;
}

export interface UpdatePbInput {
  pbKey: PbType;
  time: number;
  createdOn?: Maybe<number>;
}

export interface UpdateProfilePictureInput {
  /** Base64. */
  image: string;
  mime: string;
}

/** Recording and workout preferences; a request sends only what it changes. */
export interface UpdateRecordSettingsInput {
  autoPause?: Maybe<boolean>;
  startOnMotion?: Maybe<boolean>;
  countdownTime?: Maybe<number>;
  freeRunAudioSplitDistance?: Maybe<number>;
  rodAudioStartStop?: Maybe<boolean>;
  rodAudioSplits?: Maybe<boolean>;
  rodAudioPace?: Maybe<boolean>;
  openWarmup?: Maybe<boolean>;
  trackIntervals?: Maybe<boolean>;
  paceTargets?: Maybe<boolean>;
  paceTargetsEasyRun?: Maybe<boolean>;
}

export interface UpdateShoeInput {
  id: string;
  brand?: Maybe<string>;
  model?: Maybe<string>;
  color?: Maybe<string>;
  name?: Maybe<string>;
  distance?: Maybe<number>;
  targetDistance?: Maybe<number>;
  active?: Maybe<boolean>;
  retired?: Maybe<boolean>;
  /** False deletes the shoe. */
  visible?: Maybe<boolean>;
}

export interface UpdateStrengthExerciseNotesInput {
  id: string;
  exerciseId: string;
  note?: Maybe<string>;
}

export interface UpdateStrengthInput {
  ability?: Maybe<StrengthAbility>;
  goal?: Maybe<StrengthGoal>;
  /** Minutes as text. */
  timeAvailable?: Maybe<string>;
  /** 0 removes strength training from the plan. */
  sessionsPerWeek?: Maybe<number>;
  daysAvailable?: Maybe<Array<DaysOfWeek>>;
  equipmentAvailable?: Maybe<Array<EquipmentType>>;
}

export interface UpdateTimeZoneInput {
  timeZone: string;
}

export interface UpdateTrainingCalendarInput {
  plannedWorkouts?: Maybe<Array<PlannedWorkoutOverrideInput>>;
  instantWorkouts?: Maybe<Array<InstantWorkoutOverrideInput>>;
}

export interface UpdateUomSpeedTargetInput {
  uom: UnitOfMeasurementV2;
  speedTarget: SpeedTarget;
}

export interface UpdateUserTrophyInput {
  id: string;
  isNew?: Maybe<boolean>;
}

export interface UpdateWarmCoolRoutineInput {
  workoutId: string;
  routineType: WarmCoolType;
  completed: boolean;
}

export interface UpdateWatchesSpeedUomInput {
  garmin?: Maybe<SpeedUomV2>;
  coros?: Maybe<SpeedUomV2>;
  suunto?: Maybe<SpeedUomV2>;
}

export type UpdateWeekWorkout = Week | UpdateWeekWorkoutLocked;

export interface UpdateWeekWorkoutLocked {
  __typename?: 'UpdateWeekWorkoutLocked';
  message?: Maybe<string>;
}

export interface UpdateWeekWorkoutsInput {
  weekId: string;
  completed: boolean;
}

export type UpdateWorkout = Day | DayMobility | DayPilates | DayStrength | Rest | UpdateWorkoutLocked;

export interface UpdateWorkoutDaysInput {
  workouts: Array<WorkoutDayOverrideInput>;
}

/** Carries one of the two states. */
export interface UpdateWorkoutInput {
  id: string;
  completed?: Maybe<boolean>;
  skipped?: Maybe<boolean>;
}

export interface UpdateWorkoutLocked {
  __typename?: 'UpdateWorkoutLocked';
  message?: Maybe<string>;
}

export type UpdateWorkoutNote = Day | DayMobility | DayPilates | DayStrength | Rest;

export interface UpdateWorkoutNotesInput {
  id: string;
  note?: Maybe<string>;
}

export interface UpdateWorkoutScheduledTimeInput {
  id: string;
  action: ScheduleTimeAction;
  /** A 24-hour time; only to add one. */
  scheduledTime?: Maybe<string>;
  applyAsDefault?: Maybe<boolean>;
}

export interface UpgradeOrderInput {
  orderId: string;
  /** Declines the upgrade. */
  skip?: Maybe<boolean>;
}

export interface UploadFormField {
  __typename?: 'UploadFormField';
  key?: Maybe<string>;
  value?: Maybe<string>;
}

export interface User {
  __typename?: 'User';
  id: string;
  email?: Maybe<string>;
  name?: Maybe<string>;
  picture?: Maybe<string>;
  createdOn?: Maybe<number>;
  lastActive?: Maybe<number>;
  timeZone?: Maybe<string>;
  acceptedTerms?: Maybe<boolean>;
  /** The id of the active plan order; null without a plan. */
  activeOrder?: Maybe<string>;
  affiliateCode?: Maybe<string>;
  /** The race that a partner's link brought the runner for. */
  partnerCodeRaceAttribution?: Maybe<string>;
  isKelvoLabsUser?: Maybe<boolean>;
  blockedOnIntercom?: Maybe<boolean>;
  unitOfMeasurementV2?: Maybe<UnitOfMeasurementV2>;
  speedTarget?: Maybe<SpeedTarget>;
  limits?: Maybe<UserLimits>;
  notificationSettings?: Maybe<NotificationSettings>;
  devicePushTokens?: Maybe<DevicePushTokens>;
  community?: Maybe<UserCommunity>;
  autoPause?: Maybe<boolean>;
  startOnMotion?: Maybe<boolean>;
  /** Seconds. */
  countdownTime?: Maybe<number>;
  /** In the runner's distance unit. */
  freeRunAudioSplitDistance?: Maybe<number>;
  rodAudioStartStop?: Maybe<boolean>;
  rodAudioSplits?: Maybe<boolean>;
  rodAudioPace?: Maybe<boolean>;
  workoutSettings?: Maybe<WorkoutSettings>;
  /** The active shoe. */
  shoe?: Maybe<Shoe>;
  appleWatch?: Maybe<boolean>;
  appleHealthResync?: Maybe<boolean>;
  appleFitness?: Maybe<ServiceSwitch>;
  healthConnect?: Maybe<ServiceSwitch>;
  garminToken?: Maybe<ServiceToken>;
  garminPermissions?: Maybe<Array<GarminPermissions>>;
  stravaToken?: Maybe<ServiceToken>;
  corosToken?: Maybe<ServiceToken>;
  suuntoToken?: Maybe<ServiceToken>;
  fitbitToken?: Maybe<ServiceToken>;
  googleCalendarToken?: Maybe<ServiceToken>;
  outlookCalendarToken?: Maybe<ServiceToken>;
  watchesSpeedUom?: Maybe<WatchesSpeedUom>;
  iCalendarUrl?: Maybe<string>;
  calendarSyncing?: Maybe<CalendarSyncing>;
  stravaAccountData?: Maybe<StravaAccountData>;
}

export interface UserAlreadyExists {
  __typename?: 'UserAlreadyExists';
  message?: Maybe<string>;
}

export interface UserCommunity {
  __typename?: 'UserCommunity';
  settings?: Maybe<CommunitySettings>;
}

export interface UserDefaultMileages {
  __typename?: 'UserDefaultMileages';
  totalWeekly?: Maybe<MileageBounds>;
  longRun?: Maybe<MileageBounds>;
}

export interface UserHasAlreadyReportedContentError {
  __typename?: 'UserHasAlreadyReportedContentError';
  message?: Maybe<string>;
}

/** A limit that is set has been reached. */
export interface UserLimits {
  __typename?: 'UserLimits';
  workoutsCompleted?: Maybe<boolean>;
  plansCreated?: Maybe<boolean>;
}

export interface UserMetrics {
  __typename?: 'UserMetrics';
  id: string;
  longestRun?: Maybe<number>;
  totalDistance?: Maybe<number>;
  totalTime?: Maybe<number>;
  totalActivities?: Maybe<number>;
  completedPlans?: Maybe<number>;
  totalCompletedRunWorkouts?: Maybe<number>;
  totalCompletedStrengthWorkouts?: Maybe<number>;
  totalCompletedMobilityWorkouts?: Maybe<number>;
  totalCompletedPilatesWorkouts?: Maybe<number>;
}

export type UserProfile = User | UserAlreadyExists;

export interface UserTrophy {
  __typename?: 'UserTrophy';
  id: string;
  userId?: Maybe<string>;
  type?: Maybe<TrophyType>;
  name?: Maybe<string>;
  label?: Maybe<string>;
  value?: Maybe<number>;
  completed?: Maybe<boolean>;
  isNew?: Maybe<boolean>;
  createdOn?: Maybe<number>;
}

/** Times are seconds since the epoch. */
export interface UserWeather {
  __typename?: 'UserWeather';
  timestamp?: Maybe<number>;
  status?: Maybe<WeatherStatus>;
  temperature?: Maybe<number>;
  /** Percent. The spelling is the server's. */
  preciptation?: Maybe<number>;
  sunrise?: Maybe<number>;
  sunset?: Maybe<number>;
  windSpeed?: Maybe<number>;
  city?: Maybe<string>;
}

export interface WarmCoolExercise {
  __typename?: 'WarmCoolExercise';
  id: string;
  order?: Maybe<number>;
  /** Seconds. */
  duration?: Maybe<number>;
  exerciseDetails?: Maybe<WarmCoolExerciseDetails>;
}

export interface WarmCoolExerciseDetails {
  __typename?: 'WarmCoolExerciseDetails';
  name?: Maybe<string>;
  description?: Maybe<string>;
  tip?: Maybe<string>;
  videoId?: Maybe<string>;
  lottieCode?: Maybe<string>;
  unilateral?: Maybe<boolean>;
}

export interface WarmCoolRoutine {
  __typename?: 'WarmCoolRoutine';
  id: string;
  type?: Maybe<WarmCoolType>;
  coach?: Maybe<Coach>;
  completed?: Maybe<boolean>;
  videoId?: Maybe<string>;
  exercises?: Maybe<Array<WarmCoolExercise>>;
}

/** Which version of each workout a watch service receives. */
export interface WatchesSpeedUom {
  __typename?: 'WatchesSpeedUom';
  garmin?: Maybe<SpeedUomV2>;
  coros?: Maybe<SpeedUomV2>;
  suunto?: Maybe<SpeedUomV2>;
}

export interface Week {
  __typename?: 'Week';
  id: string;
  /** Counts from 1. */
  weekIndex?: Maybe<number>;
  title?: Maybe<string>;
  completed?: Maybe<boolean>;
  skipped?: Maybe<boolean>;
  lockedV3?: Maybe<LockedV3>;
  days?: Maybe<Array<DaysResult>>;
  /** In the runner's unit. */
  totalDistance?: Maybe<number>;
  totalDistanceFormatted?: Maybe<string>;
  /** 0 to 1000; null before the first workout. */
  kelvoScore?: Maybe<number>;
  weeklyComment?: Maybe<string>;
  weeklyCommentCoach?: Maybe<Coach>;
  /** The id of a help article. */
  weeklyArticle?: Maybe<string>;
  estCurrentRaceTimes?: Maybe<Array<EstimatedRaceTime>>;
  estCurrentRaceTimesV2?: Maybe<Array<EstimatedRaceTimeV2>>;
  allowedUpdates?: Maybe<AllowedUpdates>;
}

export interface WeekBounds {
  __typename?: 'WeekBounds';
  min?: Maybe<number>;
  max?: Maybe<number>;
}

export interface WorkoutDayOverrideInput {
  id: string;
  dayOverride: DaysOfWeek;
  /** Milliseconds since the epoch. */
  scheduleOverride?: Maybe<number>;
  weekIndexOverride?: Maybe<number>;
}

/** Known by its key alone, so one text per run type serves all plans. */
export interface WorkoutIntroCommentsTuple {
  __typename?: 'WorkoutIntroCommentsTuple';
  key: RunType;
  value?: Maybe<string>;
}

export type WorkoutMetadataDay = Day | DayMobility | DayPilates | DayStrength;

export interface WorkoutMetadataV2 {
  __typename?: 'WorkoutMetadataV2';
  day?: Maybe<WorkoutMetadataDay>;
  weekIndex?: Maybe<number>;
  weekTitle?: Maybe<string>;
  planDetails?: Maybe<WorkoutPlanDetails>;
}

/** The plan as its order names it. Not a `PlanV2`, whose name is the catalogue's. */
export interface WorkoutPlanDetails {
  __typename?: 'WorkoutPlanDetails';
  id: string;
  planLength?: Maybe<number>;
  shortPlanName?: Maybe<string>;
}

export interface WorkoutSettings {
  __typename?: 'WorkoutSettings';
  openWarmup?: Maybe<boolean>;
  trackIntervals?: Maybe<boolean>;
  paceTargets?: Maybe<boolean>;
  paceTargetsEasyRun?: Maybe<boolean>;
}

export type BlockedOnIntercomFragment = { __typename: 'User'; id: string; blockedOnIntercom: Maybe<boolean> };

export type RecordingSettingsFragment = {
  __typename: 'User';
  autoPause: Maybe<boolean>;
  startOnMotion: Maybe<boolean>;
  freeRunAudioSplitDistance: Maybe<number>;
  countdownTime: Maybe<number>;
  rodAudioStartStop: Maybe<boolean>;
  rodAudioSplits: Maybe<boolean>;
  rodAudioPace: Maybe<boolean>;
};

export type SubStepsFieldsFragment = {
  __typename: 'StepV2';
  id: string;
  type: Maybe<StepType>;
  stepOrder: Maybe<number>;
  repeatValue: Maybe<number>;
  intensity: Maybe<Intensity>;
  description: Maybe<string>;
  durationType: Maybe<DurationType>;
  durationValue: Maybe<number>;
  durationValueType: Maybe<DurationValueType>;
  targetType: Maybe<TargetType>;
  speedDesc: Maybe<SpeedDesc>;
  paces: Maybe<{
    __typename: 'Paces';
    slow: Maybe<{ __typename: 'PaceInfo'; text: Maybe<string>; mps: Maybe<number> }>;
    fast: Maybe<{ __typename: 'PaceInfo'; text: Maybe<string>; mps: Maybe<number> }>;
    average: Maybe<{ __typename: 'PaceInfo'; text: Maybe<string>; mps: Maybe<number> }>;
    mwPace: Maybe<string>;
  }>;
  treadSpeedDis: Maybe<string>;
  treadIncline: Maybe<boolean>;
  treadSpeedMPS: Maybe<number>;
  primaryText: Maybe<string>;
  joinString: Maybe<string>;
  secondaryText: Maybe<string>;
  additionalText: Maybe<string>;
};

export type StepsRecursiveFragment = {
  __typename: 'StepV2';
  id: string;
  type: Maybe<StepType>;
  stepOrder: Maybe<number>;
  repeatValue: Maybe<number>;
  intensity: Maybe<Intensity>;
  description: Maybe<string>;
  durationType: Maybe<DurationType>;
  durationValue: Maybe<number>;
  durationValueType: Maybe<DurationValueType>;
  targetType: Maybe<TargetType>;
  speedDesc: Maybe<SpeedDesc>;
  paces: Maybe<{
    __typename: 'Paces';
    slow: Maybe<{ __typename: 'PaceInfo'; text: Maybe<string>; mps: Maybe<number> }>;
    fast: Maybe<{ __typename: 'PaceInfo'; text: Maybe<string>; mps: Maybe<number> }>;
    average: Maybe<{ __typename: 'PaceInfo'; text: Maybe<string>; mps: Maybe<number> }>;
    mwPace: Maybe<string>;
  }>;
  treadSpeedDis: Maybe<string>;
  treadIncline: Maybe<boolean>;
  treadSpeedMPS: Maybe<number>;
  primaryText: Maybe<string>;
  joinString: Maybe<string>;
  secondaryText: Maybe<string>;
  additionalText: Maybe<string>;
  steps: Maybe<
    Array<{
      __typename: 'StepV2';
      id: string;
      type: Maybe<StepType>;
      stepOrder: Maybe<number>;
      repeatValue: Maybe<number>;
      intensity: Maybe<Intensity>;
      description: Maybe<string>;
      durationType: Maybe<DurationType>;
      durationValue: Maybe<number>;
      durationValueType: Maybe<DurationValueType>;
      targetType: Maybe<TargetType>;
      speedDesc: Maybe<SpeedDesc>;
      paces: Maybe<{
        __typename: 'Paces';
        slow: Maybe<{ __typename: 'PaceInfo'; text: Maybe<string>; mps: Maybe<number> }>;
        fast: Maybe<{ __typename: 'PaceInfo'; text: Maybe<string>; mps: Maybe<number> }>;
        average: Maybe<{ __typename: 'PaceInfo'; text: Maybe<string>; mps: Maybe<number> }>;
        mwPace: Maybe<string>;
      }>;
      treadSpeedDis: Maybe<string>;
      treadIncline: Maybe<boolean>;
      treadSpeedMPS: Maybe<number>;
      primaryText: Maybe<string>;
      joinString: Maybe<string>;
      secondaryText: Maybe<string>;
      additionalText: Maybe<string>;
      steps: Maybe<Array<SubStepsFieldsFragment>>;
    }>
  >;
};

export type FullDayMetadataFragment =
  | {
      __typename: 'Day';
      id: string;
      runType: Maybe<RunType>;
      runTitle: Maybe<string>;
      description: Maybe<string>;
      distanceFormatted: Maybe<string>;
      stepsV2: Maybe<Array<StepsRecursiveFragment>>;
      treadmill: Maybe<{ __typename: 'Speed'; id: string; stepsV2: Maybe<Array<StepsRecursiveFragment>> }>;
      isInstant: Maybe<boolean>;
    }
  | { __typename: 'DayMobility'; id: string; mobilityTitle: Maybe<string> }
  | { __typename: 'DayPilates'; id: string; pilatesTitle: Maybe<string> }
  | { __typename: 'DayStrength' };

export type FullActivityFragment = {
  __typename: 'Activity';
  id: string;
  type: Maybe<ActivityType>;
  treadmillType: Maybe<TreadmillType>;
  name: Maybe<string>;
  description: Maybe<string>;
  privateNote: Maybe<string>;
  address: Maybe<string>;
  tzOffset: Maybe<number>;
  mapPolyline: Maybe<string>;
  routeSVG: Maybe<string>;
  createdOn: Maybe<number>;
  workoutId: Maybe<string>;
  recordType: Maybe<RecordType>;
  pbs: Maybe<Array<PbType>>;
  activePbs: Maybe<Array<PbType>>;
  predictedRunType: Maybe<RunTypeClassification>;
  fastestTimes: Maybe<
    Array<{ __typename: 'FastestTime'; type: Maybe<PbType>; time: Maybe<number>; distance: Maybe<number> }>
  >;
  stravaActivities: Maybe<Array<{ __typename: 'StravaActivity'; stravaActivityId: Maybe<string> }>>;
  linkedToWorkout: Maybe<boolean>;
  runType: Maybe<RunType>;
  duplicateActivitiesInfo: Maybe<
    Array<{ __typename: 'DuplicateActivityInfo'; id: string; recordType: Maybe<RecordType> }>
  >;
  plannedWorkoutMetadataV2: Maybe<{
    __typename: 'WorkoutMetadataV2';
    day: Maybe<
      | {
          __typename: 'Day';
          id: string;
          runType: Maybe<RunType>;
          runTitle: Maybe<string>;
          description: Maybe<string>;
          distanceFormatted: Maybe<string>;
          stepsV2: Maybe<Array<StepsRecursiveFragment>>;
          treadmill: Maybe<{ __typename: 'Speed'; id: string; stepsV2: Maybe<Array<StepsRecursiveFragment>> }>;
          isInstant: Maybe<boolean>;
        }
      | { __typename: 'DayMobility'; id: string; mobilityTitle: Maybe<string> }
      | { __typename: 'DayPilates'; id: string; pilatesTitle: Maybe<string> }
      | { __typename: 'DayStrength' }
    >;
    weekIndex: Maybe<number>;
    weekTitle: Maybe<string>;
    planDetails: Maybe<{
      __typename: 'WorkoutPlanDetails';
      id: string;
      planLength: Maybe<number>;
      shortPlanName: Maybe<string>;
    }>;
  }>;
  instantWorkoutMetadata: Maybe<{
    __typename: 'InstantWorkoutMetadata';
    day: Maybe<
      | {
          __typename: 'Day';
          id: string;
          runType: Maybe<RunType>;
          runTitle: Maybe<string>;
          description: Maybe<string>;
          distanceFormatted: Maybe<string>;
          stepsV2: Maybe<Array<StepsRecursiveFragment>>;
          treadmill: Maybe<{ __typename: 'Speed'; id: string; stepsV2: Maybe<Array<StepsRecursiveFragment>> }>;
          isInstant: Maybe<boolean>;
        }
      | { __typename: 'DayMobility'; id: string; mobilityTitle: Maybe<string> }
      | { __typename: 'DayPilates'; id: string; pilatesTitle: Maybe<string> }
      | { __typename: 'DayStrength' }
    >;
  }>;
  summary: Maybe<{
    __typename: 'ActivitySummary';
    startTimestamp: Maybe<number>;
    endTimestamp: Maybe<number>;
    movingTime: Maybe<number>;
    totalTime: Maybe<number>;
    distance: Maybe<number>;
    averageSpeed: Maybe<number>;
    maxSpeed: Maybe<number>;
    elevationGain: Maybe<number>;
    maxElevation: Maybe<number>;
    minElevation: Maybe<number>;
    averageHeartRate: Maybe<number>;
    maxHeartRate: Maybe<number>;
    minHeartRate: Maybe<number>;
    averageCadence: Maybe<number>;
    maxCadence: Maybe<number>;
    calories: Maybe<number>;
    averagePower: Maybe<number>;
    maxPower: Maybe<number>;
    averageGroundContactTime: Maybe<number>;
    maxGroundContactTime: Maybe<number>;
    averageStrideLength: Maybe<number>;
    maxStrideLength: Maybe<number>;
    averageVerticalOscillation: Maybe<number>;
    maxVerticalOscillation: Maybe<number>;
  }>;
  streams: Maybe<{
    __typename: 'ActivityStreams';
    distance: Maybe<Array<Maybe<number>>>;
    elevation: Maybe<Array<Maybe<number>>>;
    speed: Maybe<Array<Maybe<number>>>;
    heartRate: Maybe<Array<Maybe<number>>>;
  }>;
  laps: Maybe<
    Array<{
      __typename: 'ActivityLap';
      startTimestamp: Maybe<number>;
      startCoordinate: Maybe<{ __typename: 'Coordinate'; latitude: Maybe<number>; longitude: Maybe<number> }>;
      endCoordinate: Maybe<{ __typename: 'Coordinate'; latitude: Maybe<number>; longitude: Maybe<number> }>;
      distance: Maybe<number>;
      movingTime: Maybe<number>;
      totalTime: Maybe<number>;
      averageSpeed: Maybe<number>;
      maxSpeed: Maybe<number>;
      elevationGain: Maybe<number>;
      maxElevation: Maybe<number>;
      minElevation: Maybe<number>;
      averageHeartRate: Maybe<number>;
      maxHeartRate: Maybe<number>;
      minHeartRate: Maybe<number>;
      averageCadence: Maybe<number>;
      maxCadence: Maybe<number>;
      calories: Maybe<number>;
    }>
  >;
  kmSplits: Maybe<Array<Array<Maybe<number>>>>;
  mileSplits: Maybe<Array<Array<Maybe<number>>>>;
  shoe: Maybe<{
    __typename: 'Shoe';
    id: string;
    active: Maybe<boolean>;
    brand: Maybe<string>;
    color: Maybe<string>;
    createdOn: Maybe<number>;
    distance: Maybe<number>;
    model: Maybe<string>;
    name: Maybe<string>;
    runs: Maybe<number>;
    targetDistance: Maybe<number>;
    time: Maybe<number>;
    visible: Maybe<boolean>;
    retired: Maybe<boolean>;
  }>;
  averageGpsAccuracy: Maybe<number>;
};

export type ActivitySummaryDayMetadataFragment =
  | { __typename: 'Day'; id: string; runType: Maybe<RunType>; runTitle: Maybe<string>; isInstant: Maybe<boolean> }
  | { __typename: 'DayMobility'; id: string; mobilityTitle: Maybe<string>; isInstant: Maybe<boolean> }
  | { __typename: 'DayPilates'; id: string; pilatesTitle: Maybe<string>; isInstant: Maybe<boolean> }
  | { __typename: 'DayStrength'; id: string; strengthTitle: Maybe<string>; isInstant: Maybe<boolean> };

export type UnlinkDayMetadataFragment =
  | { __typename: 'Day'; id: string; runType: Maybe<RunType>; isInstant: Maybe<boolean> }
  | { __typename: 'DayMobility' | 'DayPilates'; id: string }
  | { __typename: 'DayStrength'; id: string; strengthType: Maybe<StrengthType>; isInstant: Maybe<boolean> };

export type CommunitySpaceFragment = {
  __typename: 'CommunitySpace';
  id: string;
  name: Maybe<string>;
  iconUri: Maybe<string>;
  membersCount: Maybe<number>;
  backgroundImageUri: Maybe<string>;
  type: Maybe<CommunitySpaceType>;
};

export type CommunityProfileFragment = {
  __typename: 'CommunityProfile';
  id: string;
  name: Maybe<string>;
  profileImageUrl: Maybe<string>;
  badges: Maybe<
    Array<{ __typename: 'CommunitySpaceBadge'; spaceId: Maybe<string>; badge: Maybe<CommunityProfileBadge> }>
  >;
};

export type CommunityImageFragment = {
  __typename: 'CommunityImage';
  s3Key: Maybe<string>;
  variants: Maybe<{
    __typename: 'CommunityImageVariants';
    THUMBNAIL: Maybe<string>;
    ORIGINAL: Maybe<string>;
    TWO_X: Maybe<string>;
    THREE_X: Maybe<string>;
  }>;
  dimensions: Maybe<{ __typename: 'ImageDimensions'; width: Maybe<number>; height: Maybe<number> }>;
};

export type CommunityPostFragment = {
  __typename: 'CommunityPost' | 'CommunityPostWithReactions' | 'CommunityPostWithReactionsAndComments';
  id: string;
  space: Maybe<CommunitySpaceFragment>;
  author: Maybe<CommunityProfileFragment>;
  title: Maybe<string>;
  content: Maybe<string>;
  images: Maybe<Array<CommunityImageFragment>>;
  createdOn: Maybe<number>;
};

export type CommunityPostWithReactionsFragment = {
  __typename: 'CommunityPostWithReactions';
  id: string;
  space: Maybe<CommunitySpaceFragment>;
  author: Maybe<CommunityProfileFragment>;
  title: Maybe<string>;
  content: Maybe<string>;
  images: Maybe<Array<CommunityImageFragment>>;
  createdOn: Maybe<number>;
  reactions: Maybe<{
    __typename: 'CommunityReactionsSummary';
    like: Maybe<number>;
    love: Maybe<number>;
    laugh: Maybe<number>;
    wow: Maybe<number>;
    sad: Maybe<number>;
    angry: Maybe<number>;
    comments: Maybe<number>;
  }>;
  currentReaction: Maybe<CommunityReaction>;
};

export type CommunityCommentFragment = {
  __typename: 'CommunityComment' | 'CommunityCommentWithReactions' | 'CommunityCommentWithReactionsAndReplies';
  id: string;
  space: Maybe<CommunitySpaceFragment>;
  author: Maybe<CommunityProfileFragment>;
  content: Maybe<string>;
  image: Maybe<CommunityImageFragment>;
  createdOn: Maybe<number>;
  parentId: Maybe<string>;
  parentType: Maybe<CommunityContentType>;
};

export type CommunityCommentWithReactionsFragment = {
  __typename: 'CommunityCommentWithReactions';
  id: string;
  space: Maybe<CommunitySpaceFragment>;
  author: Maybe<CommunityProfileFragment>;
  content: Maybe<string>;
  image: Maybe<CommunityImageFragment>;
  createdOn: Maybe<number>;
  parentId: Maybe<string>;
  parentType: Maybe<CommunityContentType>;
  reactions: Maybe<{
    __typename: 'CommunityReactionsSummary';
    like: Maybe<number>;
    love: Maybe<number>;
    laugh: Maybe<number>;
    wow: Maybe<number>;
    sad: Maybe<number>;
    angry: Maybe<number>;
    comments: Maybe<number>;
  }>;
  currentReaction: Maybe<CommunityReaction>;
};

export type CommunityPostWithReactionsAndCommentsFragment = {
  __typename: 'CommunityPostWithReactionsAndComments';
  id: string;
  space: Maybe<CommunitySpaceFragment>;
  author: Maybe<CommunityProfileFragment>;
  title: Maybe<string>;
  content: Maybe<string>;
  images: Maybe<Array<CommunityImageFragment>>;
  createdOn: Maybe<number>;
  reactions: Maybe<{
    __typename: 'CommunityReactionsSummary';
    like: Maybe<number>;
    love: Maybe<number>;
    laugh: Maybe<number>;
    wow: Maybe<number>;
    sad: Maybe<number>;
    angry: Maybe<number>;
    comments: Maybe<number>;
  }>;
  currentReaction: Maybe<CommunityReaction>;
  comments: Maybe<{
    __typename: 'CommunityCommentPage';
    comments: Maybe<Array<CommunityCommentWithReactionsFragment>>;
    errors: Maybe<Array<{ __typename: 'CommunityError'; message: Maybe<string> }>>;
    nextCursor: Maybe<string>;
  }>;
};

export type CommunityCommentWithReactionsAndRepliesFragment = {
  __typename: 'CommunityCommentWithReactionsAndReplies';
  id: string;
  space: Maybe<CommunitySpaceFragment>;
  author: Maybe<CommunityProfileFragment>;
  content: Maybe<string>;
  image: Maybe<CommunityImageFragment>;
  createdOn: Maybe<number>;
  parentId: Maybe<string>;
  parentType: Maybe<CommunityContentType>;
  reactions: Maybe<{
    __typename: 'CommunityReactionsSummary';
    like: Maybe<number>;
    love: Maybe<number>;
    laugh: Maybe<number>;
    wow: Maybe<number>;
    sad: Maybe<number>;
    angry: Maybe<number>;
    comments: Maybe<number>;
  }>;
  currentReaction: Maybe<CommunityReaction>;
  replies: Maybe<{
    __typename: 'CommunityCommentPage';
    comments: Maybe<Array<CommunityCommentWithReactionsFragment>>;
    errors: Maybe<Array<{ __typename: 'CommunityError'; message: Maybe<string> }>>;
    nextCursor: Maybe<string>;
  }>;
};

export type CommunitySpaceFollowingStatusFragment = {
  __typename: 'CommunitySpaceFollowingStatus';
  isFollowing: Maybe<boolean>;
  isPinned: Maybe<boolean>;
};

export type SubscribedCommunitySpaceFragment = {
  __typename: 'CommunitySpace';
  id: string;
  name: Maybe<string>;
  iconUri: Maybe<string>;
  membersCount: Maybe<number>;
  backgroundImageUri: Maybe<string>;
  type: Maybe<CommunitySpaceType>;
  followingStatus: Maybe<CommunitySpaceFollowingStatusFragment>;
};

export type ExploreCommunitySpaceFragment = {
  __typename: 'CommunitySpace';
  id: string;
  name: Maybe<string>;
  iconUri: Maybe<string>;
  membersCount: Maybe<number>;
  backgroundImageUri: Maybe<string>;
  type: Maybe<CommunitySpaceType>;
  city: Maybe<string>;
  country: Maybe<string>;
  date: Maybe<string>;
};

export type HydratedCommunitySpaceFragment = {
  __typename: 'CommunitySpace';
  id: string;
  name: Maybe<string>;
  iconUri: Maybe<string>;
  membersCount: Maybe<number>;
  backgroundImageUri: Maybe<string>;
  type: Maybe<CommunitySpaceType>;
  city: Maybe<string>;
  country: Maybe<string>;
  date: Maybe<string>;
  info: Maybe<string>;
  createdAt: Maybe<number>;
  followingStatus: Maybe<CommunitySpaceFollowingStatusFragment>;
};

export type ReportContentResultFragment =
  | { __typename: 'ReportContentSuccess'; success: Maybe<boolean> }
  | { __typename: 'UserHasAlreadyReportedContentError'; message: Maybe<string> };

export type WarmCoolExerciseDetailsFragment = {
  __typename: 'WarmCoolExerciseDetails';
  name: Maybe<string>;
  description: Maybe<string>;
  tip: Maybe<string>;
  videoId: Maybe<string>;
  lottieCode: Maybe<string>;
  unilateral: Maybe<boolean>;
};

export type WarmCoolExerciseFragment = {
  __typename: 'WarmCoolExercise';
  id: string;
  duration: Maybe<number>;
  order: Maybe<number>;
  exerciseDetails: Maybe<WarmCoolExerciseDetailsFragment>;
};

export type WarmCoolRoutineFragment = {
  __typename: 'WarmCoolRoutine';
  id: string;
  coach: Maybe<Coach>;
  completed: Maybe<boolean>;
  type: Maybe<WarmCoolType>;
  videoId: Maybe<string>;
  exercises: Maybe<Array<WarmCoolExerciseFragment>>;
};

export type InstantWorkoutSummaryFragment = {
  __typename: 'Day';
  id: string;
  completed: Maybe<boolean>;
  runType: Maybe<RunType>;
  runTitle: Maybe<string>;
  focusType: Maybe<WorkoutFocusType>;
  day: Maybe<DaysOfWeek>;
  weekIndex: Maybe<number>;
  date: Maybe<string>;
  scheduleDate: Maybe<string>;
  scheduled24HourTime: Maybe<string>;
  distanceFormatted: Maybe<string>;
  durationFormatted: Maybe<string>;
  originalDay: Maybe<DaysOfWeek>;
  coach: Maybe<Coach>;
  distance: Maybe<number>;
  description: Maybe<string>;
  comment: Maybe<string>;
  workoutName: Maybe<string>;
  isInstant: Maybe<boolean>;
  skipped: Maybe<boolean>;
  note: Maybe<string>;
  garminUpdatedAt: Maybe<string>;
  corosUpdatedAt: Maybe<string>;
  suuntoUpdatedAt: Maybe<string>;
  warmUpRoutine: Maybe<WarmCoolRoutineFragment>;
  coolDownRoutine: Maybe<WarmCoolRoutineFragment>;
  lockedV2: Maybe<{
    __typename: 'LockedV2';
    isLocked: Maybe<boolean>;
    lockedType: Maybe<LockedTypeV2>;
    unlockedInDays: Maybe<number>;
  }>;
  lockedV3: Maybe<{
    __typename: 'LockedV3';
    isLocked: Maybe<boolean>;
    lockedType: Maybe<LockedTypeV3>;
    unlockedInDays: Maybe<number>;
  }>;
  linkedActivitiesV2: Maybe<
    Array<{
      __typename: 'Activity';
      id: string;
      createdOn: Maybe<number>;
      name: Maybe<string>;
      type: Maybe<ActivityType>;
      summary: Maybe<{
        __typename: 'ActivitySummary';
        distance: Maybe<number>;
        movingTime: Maybe<number>;
        averageSpeed: Maybe<number>;
      }>;
      pbs: Maybe<Array<PbType>>;
      recordType: Maybe<RecordType>;
      routeSVG: Maybe<string>;
      tzOffset: Maybe<number>;
      workoutId: Maybe<string>;
    }>
  >;
};

export type FullInstantWorkoutFragment = {
  __typename: 'Day';
  id: string;
  completed: Maybe<boolean>;
  runType: Maybe<RunType>;
  runTitle: Maybe<string>;
  focusType: Maybe<WorkoutFocusType>;
  day: Maybe<DaysOfWeek>;
  weekIndex: Maybe<number>;
  date: Maybe<string>;
  scheduleDate: Maybe<string>;
  scheduled24HourTime: Maybe<string>;
  distanceFormatted: Maybe<string>;
  durationFormatted: Maybe<string>;
  originalDay: Maybe<DaysOfWeek>;
  coach: Maybe<Coach>;
  distance: Maybe<number>;
  description: Maybe<string>;
  comment: Maybe<string>;
  workoutName: Maybe<string>;
  isInstant: Maybe<boolean>;
  skipped: Maybe<boolean>;
  note: Maybe<string>;
  garminUpdatedAt: Maybe<string>;
  corosUpdatedAt: Maybe<string>;
  suuntoUpdatedAt: Maybe<string>;
  warmUpRoutine: Maybe<WarmCoolRoutineFragment>;
  coolDownRoutine: Maybe<WarmCoolRoutineFragment>;
  lockedV2: Maybe<{
    __typename: 'LockedV2';
    isLocked: Maybe<boolean>;
    lockedType: Maybe<LockedTypeV2>;
    unlockedInDays: Maybe<number>;
  }>;
  lockedV3: Maybe<{
    __typename: 'LockedV3';
    isLocked: Maybe<boolean>;
    lockedType: Maybe<LockedTypeV3>;
    unlockedInDays: Maybe<number>;
  }>;
  linkedActivitiesV2: Maybe<
    Array<{
      __typename: 'Activity';
      id: string;
      createdOn: Maybe<number>;
      name: Maybe<string>;
      type: Maybe<ActivityType>;
      summary: Maybe<{
        __typename: 'ActivitySummary';
        distance: Maybe<number>;
        movingTime: Maybe<number>;
        averageSpeed: Maybe<number>;
      }>;
      pbs: Maybe<Array<PbType>>;
      recordType: Maybe<RecordType>;
      routeSVG: Maybe<string>;
      tzOffset: Maybe<number>;
      workoutId: Maybe<string>;
    }>
  >;
  outdoor: Maybe<{
    __typename: 'Speed';
    id: string;
    comment: Maybe<string>;
    description: Maybe<string>;
    stepsV2: Maybe<Array<StepsRecursiveFragment>>;
  }>;
  treadmill: Maybe<{
    __typename: 'Speed';
    id: string;
    comment: Maybe<string>;
    description: Maybe<string>;
    stepsV2: Maybe<Array<StepsRecursiveFragment>>;
    assumedSpeedAfterWorkoutComplete: Maybe<number>;
  }>;
};

export type CommunityNotificationParentContentFragment =
  | {
      __typename: 'CommunityComment';
      id: string;
      content: Maybe<string>;
      author: Maybe<CommunityProfileFragment>;
      createdOn: Maybe<number>;
      updatedOn: Maybe<number>;
      image: Maybe<CommunityImageFragment>;
      parentId: Maybe<string>;
      parentType: Maybe<CommunityContentType>;
    }
  | {
      __typename: 'CommunityPost';
      id: string;
      title: Maybe<string>;
      content: Maybe<string>;
      author: Maybe<CommunityProfileFragment>;
      createdOn: Maybe<number>;
      updatedOn: Maybe<number>;
      space: Maybe<CommunitySpaceFragment>;
      images: Maybe<Array<CommunityImageFragment>>;
    };

export type CommunityReactionNotificationFragment = {
  __typename: 'CommunityReactionNotification';
  id: string;
  createdAt: Maybe<number>;
  read: Maybe<boolean>;
  reaction: Maybe<CommunityReaction>;
  actors: Maybe<
    Array<{ __typename: 'CommunityProfile'; id: string; name: Maybe<string>; profileImageUrl: Maybe<string> }>
  >;
  parentContent: Maybe<
    | {
        __typename: 'CommunityComment';
        id: string;
        content: Maybe<string>;
        author: Maybe<CommunityProfileFragment>;
        createdOn: Maybe<number>;
        updatedOn: Maybe<number>;
        image: Maybe<CommunityImageFragment>;
        parentId: Maybe<string>;
        parentType: Maybe<CommunityContentType>;
      }
    | {
        __typename: 'CommunityPost';
        id: string;
        title: Maybe<string>;
        content: Maybe<string>;
        author: Maybe<CommunityProfileFragment>;
        createdOn: Maybe<number>;
        updatedOn: Maybe<number>;
        space: Maybe<CommunitySpaceFragment>;
        images: Maybe<Array<CommunityImageFragment>>;
      }
  >;
};

export type CommunityNotificationReplyContentFragment = {
  __typename: 'CommunityComment';
  id: string;
  content: Maybe<string>;
};

export type CommunityReplyNotificationFragment = {
  __typename: 'CommunityReplyNotification';
  id: string;
  createdAt: Maybe<number>;
  read: Maybe<boolean>;
  content: Maybe<CommunityNotificationReplyContentFragment>;
  parentContent: Maybe<
    | {
        __typename: 'CommunityComment';
        id: string;
        content: Maybe<string>;
        author: Maybe<CommunityProfileFragment>;
        createdOn: Maybe<number>;
        updatedOn: Maybe<number>;
        image: Maybe<CommunityImageFragment>;
        parentId: Maybe<string>;
        parentType: Maybe<CommunityContentType>;
      }
    | {
        __typename: 'CommunityPost';
        id: string;
        title: Maybe<string>;
        content: Maybe<string>;
        author: Maybe<CommunityProfileFragment>;
        createdOn: Maybe<number>;
        updatedOn: Maybe<number>;
        space: Maybe<CommunitySpaceFragment>;
        images: Maybe<Array<CommunityImageFragment>>;
      }
  >;
  actor: Maybe<{ __typename: 'CommunityProfile'; id: string; name: Maybe<string>; profileImageUrl: Maybe<string> }>;
};

export type PlanOverviewFragment = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    name: Maybe<string>;
    picture: Maybe<string>;
    lastActive: Maybe<number>;
    affiliateCode: Maybe<string>;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    speedTarget: Maybe<SpeedTarget>;
    partnerCodeRaceAttribution: Maybe<string>;
    limits: Maybe<{ __typename: 'UserLimits'; workoutsCompleted: Maybe<boolean>; plansCreated: Maybe<boolean> }>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    status: Maybe<OrderStatus>;
    planId: Maybe<string>;
    planVersion: Maybe<number>;
    engineVersion: Maybe<string>;
    customPlanName: Maybe<string>;
    runningAbility: Maybe<Ability>;
    sessionsPerWeek: Maybe<number>;
    startDate: Maybe<string>;
    raceDate: Maybe<string>;
    raceDay: Maybe<DaysOfWeek>;
    raceName: Maybe<string>;
    terrain: Maybe<RaceTerrain>;
    uomV2: Maybe<UnitOfMeasurementV2>;
    speedTarget: Maybe<SpeedTarget>;
    runningModelVersion: Maybe<RunningModelVersion>;
    trainingMode: Maybe<TrainingMode>;
    runsPerWeek: Maybe<string>;
    daysOfWeekRun: Maybe<Array<Maybe<DaysOfWeek>>>;
    longRun: Maybe<DaysOfWeek>;
    estimatedRaceTime: Maybe<string>;
    estimatedRaceTimeType: Maybe<EstimatedRaceTimeTypeV2>;
    currentWeeklyMileage: Maybe<string>;
    currentLongestRun: Maybe<string>;
    strengthAbility: Maybe<StrengthAbility>;
    strengthGoal: Maybe<StrengthGoal>;
    strengthDaysAvailable: Maybe<Array<Maybe<DaysOfWeek>>>;
    strengthTimeAvailable: Maybe<string>;
    equipmentAvailable: Maybe<Array<EquipmentType>>;
    mobilityDay: Maybe<DaysOfWeek>;
    pilatesDay: Maybe<DaysOfWeek>;
    updateLimits: Maybe<{
      __typename: 'UpdateLimits';
      timeLimit: Maybe<boolean>;
      runningAbility: Maybe<boolean>;
      schedule: Maybe<boolean>;
      raceTime: Maybe<boolean>;
    }>;
    sharedOrderMetrics: Maybe<{
      __typename: 'SharedOrderMetrics';
      orderSharedCount: Maybe<number>;
      sharedWithProfilePictures: Maybe<Array<string>>;
    }>;
    adaptabilityStatus: Maybe<AdaptabilityStatus>;
    adaptabilityUpdateOffer: Maybe<{ __typename: 'AdaptabilityUpdateOffer'; paceShift: Maybe<number> }>;
    planV2: Maybe<{
      __typename: 'PlanV2';
      id: string;
      planLength: Maybe<number>;
      hasRace: Maybe<boolean>;
      raceDistance: Maybe<number>;
      raceDistName: Maybe<string>;
      iconText: Maybe<string>;
      color: Maybe<string>;
      imageId: Maybe<string>;
      shortPlanName: Maybe<string>;
      veryShortPlanName: Maybe<string>;
      salesline: Maybe<string>;
      introVideoYoutubeId: Maybe<string>;
    }>;
    race: Maybe<{
      __typename: 'Race';
      id: string;
      name: Maybe<string>;
      image: Maybe<string>;
      imageUrl: Maybe<string>;
      elevationProfile: Maybe<RaceTerrain>;
    }>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      completed: Maybe<boolean>;
      activeWeekIndex: Maybe<number>;
      finishingAbilityV2: Maybe<Ability>;
      estimatedRaceTimes: Maybe<Array<string>>;
      predictedPlanTimes: Maybe<Array<{ __typename: 'PredictedPlanTime'; key: Maybe<string>; value: Maybe<string> }>>;
      introComment: Maybe<string>;
      coaches: Maybe<Array<Coach>>;
      introComments: Maybe<Array<{ __typename: 'IntroComment'; coach: Maybe<Coach>; comment: Maybe<string> }>>;
      workoutIntroComments: Maybe<
        Array<{ __typename: 'WorkoutIntroCommentsTuple'; key: RunType; value: Maybe<string> }>
      >;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          title: Maybe<string>;
          weekIndex: Maybe<number>;
          completed: Maybe<boolean>;
          skipped: Maybe<boolean>;
          totalDistance: Maybe<number>;
          totalDistanceFormatted: Maybe<string>;
          weeklyComment: Maybe<string>;
          weeklyCommentCoach: Maybe<Coach>;
          weeklyArticle: Maybe<string>;
          lockedV3: Maybe<{
            __typename: 'LockedV3';
            isLocked: Maybe<boolean>;
            lockedType: Maybe<LockedTypeV3>;
            unlockedInDays: Maybe<number>;
          }>;
          estCurrentRaceTimesV2: Maybe<
            Array<{
              __typename: 'EstimatedRaceTimeV2';
              key: Maybe<EstimatedRaceTimeTypeV2>;
              secs: Maybe<number>;
              display: Maybe<string>;
            }>
          >;
          allowedUpdates: Maybe<{
            __typename: 'AllowedUpdates';
            currentLongestRun: Maybe<{
              __typename: 'MileageBounds';
              default: Maybe<number>;
              max: Maybe<number>;
              min: Maybe<number>;
            }>;
            currentWeeklyMileage: Maybe<{
              __typename: 'MileageBounds';
              default: Maybe<number>;
              max: Maybe<number>;
              min: Maybe<number>;
            }>;
            planStartDate: Maybe<{ __typename: 'DateBounds'; min: Maybe<string>; max: Maybe<string> }>;
            planLength: Maybe<{ __typename: 'WeekBounds'; min: Maybe<number>; max: Maybe<number> }>;
            runningAbility: Maybe<Array<Ability>>;
            terrain: Maybe<Array<Terrain>>;
          }>;
          days: Maybe<
            Array<
              | {
                  __typename: 'Day';
                  id: string;
                  day: Maybe<DaysOfWeek>;
                  originalDay: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  date: Maybe<string>;
                  scheduleDate: Maybe<string>;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                  duration: Maybe<Array<number>>;
                  durationFormatted: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  runType: Maybe<RunType>;
                  runTitle: Maybe<string>;
                  terrain: Maybe<Terrain>;
                  distance: Maybe<number>;
                  distanceFormatted: Maybe<string>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        distance: Maybe<number>;
                        movingTime: Maybe<number>;
                        averageSpeed: Maybe<number>;
                      }>;
                      pbs: Maybe<Array<PbType>>;
                      recordType: Maybe<RecordType>;
                      routeSVG: Maybe<string>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                      duplicateActivitiesInfo: Maybe<
                        Array<{ __typename: 'DuplicateActivityInfo'; id: string; recordType: Maybe<RecordType> }>
                      >;
                    }>
                  >;
                }
              | {
                  __typename: 'DayMobility';
                  id: string;
                  day: Maybe<DaysOfWeek>;
                  originalDay: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  date: Maybe<string>;
                  scheduleDate: Maybe<string>;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                  duration: Maybe<Array<number>>;
                  durationFormatted: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  mobilityTitle: Maybe<string>;
                  sessionLevel: Maybe<string>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        totalTime: Maybe<number>;
                        startTimestamp: Maybe<number>;
                      }>;
                      recordType: Maybe<RecordType>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                }
              | {
                  __typename: 'DayPilates';
                  id: string;
                  day: Maybe<DaysOfWeek>;
                  originalDay: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  date: Maybe<string>;
                  scheduleDate: Maybe<string>;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                  duration: Maybe<Array<number>>;
                  durationFormatted: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  pilatesTitle: Maybe<string>;
                  sessionLevel: Maybe<string>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        totalTime: Maybe<number>;
                        startTimestamp: Maybe<number>;
                      }>;
                      recordType: Maybe<RecordType>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                }
              | {
                  __typename: 'DayStrength';
                  id: string;
                  day: Maybe<DaysOfWeek>;
                  originalDay: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  date: Maybe<string>;
                  scheduleDate: Maybe<string>;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                  duration: Maybe<Array<number>>;
                  durationFormatted: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  strengthTitle: Maybe<string>;
                  strengthType: Maybe<StrengthType>;
                  strengthTypeV2: Maybe<StrengthTypeV2>;
                  strengthTypeDisplay: Maybe<string>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        totalTime: Maybe<number>;
                        startTimestamp: Maybe<number>;
                      }>;
                      recordType: Maybe<RecordType>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                }
              | { __typename: 'Rest'; id: string }
            >
          >;
        }>
      >;
    }>;
  }>;
  getUserMetrics: Maybe<{ __typename: 'UserMetrics'; id: string; totalCompletedRunWorkouts: Maybe<number> }>;
  getTodayTips: Maybe<Array<{ __typename: 'TodayTip'; id: string; imageUrl: Maybe<string>; title: Maybe<string> }>>;
};

export type FullPlanDayFragment =
  | {
      __typename: 'Day';
      id: string;
      day: Maybe<DaysOfWeek>;
      originalDay: Maybe<DaysOfWeek>;
      weekIndex: Maybe<number>;
      originalWeekIndex: Maybe<number>;
      date: Maybe<string>;
      scheduleDate: Maybe<string>;
      scheduled24HourTime: Maybe<string>;
      scheduledTimeIsDefault: Maybe<boolean>;
      duration: Maybe<Array<number>>;
      durationFormatted: Maybe<string>;
      completed: Maybe<boolean>;
      skipped: Maybe<boolean>;
      note: Maybe<string>;
      lockedV3: Maybe<{
        __typename: 'LockedV3';
        isLocked: Maybe<boolean>;
        lockedType: Maybe<LockedTypeV3>;
        unlockedInDays: Maybe<number>;
      }>;
      runType: Maybe<RunType>;
      runTitle: Maybe<string>;
      terrain: Maybe<Terrain>;
      distance: Maybe<number>;
      distanceFormatted: Maybe<string>;
      linkedActivitiesV2: Maybe<
        Array<{
          __typename: 'Activity';
          id: string;
          createdOn: Maybe<number>;
          name: Maybe<string>;
          type: Maybe<ActivityType>;
          summary: Maybe<{
            __typename: 'ActivitySummary';
            distance: Maybe<number>;
            movingTime: Maybe<number>;
            averageSpeed: Maybe<number>;
          }>;
          pbs: Maybe<Array<PbType>>;
          recordType: Maybe<RecordType>;
          routeSVG: Maybe<string>;
          tzOffset: Maybe<number>;
          workoutId: Maybe<string>;
          duplicateActivitiesInfo: Maybe<
            Array<{ __typename: 'DuplicateActivityInfo'; id: string; recordType: Maybe<RecordType> }>
          >;
        }>
      >;
      workoutName: Maybe<string>;
      description: Maybe<string>;
      comment: Maybe<string>;
      coach: Maybe<Coach>;
      article: Maybe<string>;
      preferredSpeedTarget: Maybe<SpeedTarget>;
      speedTargetOverride: Maybe<SpeedTarget>;
      currentEst5kTimeInSecs: Maybe<number>;
      garminUpdatedAt: Maybe<string>;
      corosUpdatedAt: Maybe<string>;
      suuntoUpdatedAt: Maybe<string>;
      linkedActivities: Maybe<Array<string>>;
      outdoor: Maybe<{
        __typename: 'Speed';
        id: string;
        description: Maybe<string>;
        comment: Maybe<string>;
        stepsV2: Maybe<Array<StepsRecursiveFragment>>;
      }>;
      treadmill: Maybe<{
        __typename: 'Speed';
        id: string;
        description: Maybe<string>;
        comment: Maybe<string>;
        assumedSpeedAfterWorkoutComplete: Maybe<number>;
        stepsV2: Maybe<Array<StepsRecursiveFragment>>;
      }>;
      warmUpRoutine: Maybe<WarmCoolRoutineFragment>;
      coolDownRoutine: Maybe<WarmCoolRoutineFragment>;
    }
  | {
      __typename: 'DayMobility';
      id: string;
      day: Maybe<DaysOfWeek>;
      originalDay: Maybe<DaysOfWeek>;
      weekIndex: Maybe<number>;
      originalWeekIndex: Maybe<number>;
      date: Maybe<string>;
      scheduleDate: Maybe<string>;
      scheduled24HourTime: Maybe<string>;
      scheduledTimeIsDefault: Maybe<boolean>;
      duration: Maybe<Array<number>>;
      durationFormatted: Maybe<string>;
      completed: Maybe<boolean>;
      skipped: Maybe<boolean>;
      note: Maybe<string>;
      lockedV3: Maybe<{
        __typename: 'LockedV3';
        isLocked: Maybe<boolean>;
        lockedType: Maybe<LockedTypeV3>;
        unlockedInDays: Maybe<number>;
      }>;
      mobilityTitle: Maybe<string>;
      sessionLevel: Maybe<string>;
      linkedActivitiesV2: Maybe<
        Array<{
          __typename: 'Activity';
          id: string;
          createdOn: Maybe<number>;
          name: Maybe<string>;
          type: Maybe<ActivityType>;
          summary: Maybe<{ __typename: 'ActivitySummary'; totalTime: Maybe<number>; startTimestamp: Maybe<number> }>;
          recordType: Maybe<RecordType>;
          tzOffset: Maybe<number>;
          workoutId: Maybe<string>;
        }>
      >;
      mobilityDescription: Maybe<string>;
      coach: Maybe<Coach>;
      comment: Maybe<string>;
      videoId: Maybe<string>;
      videoPath: Maybe<string>;
      youtubeId: Maybe<string>;
    }
  | {
      __typename: 'DayPilates';
      id: string;
      day: Maybe<DaysOfWeek>;
      originalDay: Maybe<DaysOfWeek>;
      weekIndex: Maybe<number>;
      originalWeekIndex: Maybe<number>;
      date: Maybe<string>;
      scheduleDate: Maybe<string>;
      scheduled24HourTime: Maybe<string>;
      scheduledTimeIsDefault: Maybe<boolean>;
      duration: Maybe<Array<number>>;
      durationFormatted: Maybe<string>;
      completed: Maybe<boolean>;
      skipped: Maybe<boolean>;
      note: Maybe<string>;
      lockedV3: Maybe<{
        __typename: 'LockedV3';
        isLocked: Maybe<boolean>;
        lockedType: Maybe<LockedTypeV3>;
        unlockedInDays: Maybe<number>;
      }>;
      pilatesTitle: Maybe<string>;
      sessionLevel: Maybe<string>;
      linkedActivitiesV2: Maybe<
        Array<{
          __typename: 'Activity';
          id: string;
          createdOn: Maybe<number>;
          name: Maybe<string>;
          type: Maybe<ActivityType>;
          summary: Maybe<{ __typename: 'ActivitySummary'; totalTime: Maybe<number>; startTimestamp: Maybe<number> }>;
          recordType: Maybe<RecordType>;
          tzOffset: Maybe<number>;
          workoutId: Maybe<string>;
        }>
      >;
      pilatesDescription: Maybe<string>;
      coach: Maybe<Coach>;
      comment: Maybe<string>;
      videoId: Maybe<string>;
      videoPath: Maybe<string>;
      youtubeId: Maybe<string>;
    }
  | {
      __typename: 'DayStrength';
      id: string;
      day: Maybe<DaysOfWeek>;
      originalDay: Maybe<DaysOfWeek>;
      weekIndex: Maybe<number>;
      originalWeekIndex: Maybe<number>;
      date: Maybe<string>;
      scheduleDate: Maybe<string>;
      scheduled24HourTime: Maybe<string>;
      scheduledTimeIsDefault: Maybe<boolean>;
      duration: Maybe<Array<number>>;
      durationFormatted: Maybe<string>;
      completed: Maybe<boolean>;
      skipped: Maybe<boolean>;
      note: Maybe<string>;
      lockedV3: Maybe<{
        __typename: 'LockedV3';
        isLocked: Maybe<boolean>;
        lockedType: Maybe<LockedTypeV3>;
        unlockedInDays: Maybe<number>;
      }>;
      strengthTitle: Maybe<string>;
      strengthType: Maybe<StrengthType>;
      strengthTypeV2: Maybe<StrengthTypeV2>;
      strengthTypeDisplay: Maybe<string>;
      linkedActivitiesV2: Maybe<
        Array<{
          __typename: 'Activity';
          id: string;
          createdOn: Maybe<number>;
          name: Maybe<string>;
          type: Maybe<ActivityType>;
          summary: Maybe<{ __typename: 'ActivitySummary'; totalTime: Maybe<number>; startTimestamp: Maybe<number> }>;
          recordType: Maybe<RecordType>;
          tzOffset: Maybe<number>;
          workoutId: Maybe<string>;
        }>
      >;
      strengthDescription: Maybe<string>;
      strengthPhase: Maybe<StrengthPhase>;
      strengthTypeIndex: Maybe<number>;
      parts: Maybe<
        Array<{
          __typename: 'StrengthPart';
          id: string;
          exercises: Maybe<
            Array<{
              __typename: 'StrengthExercise';
              id: string;
              exerciseRequires: Maybe<EquipmentType>;
              exerciseRequiresDisplay: Maybe<string>;
            }>
          >;
        }>
      >;
    }
  | { __typename: 'Rest'; id: string };

export type CheckEmailAddressQueryVariables = { email: string };
export type CheckEmailAddressQuery = { checkEmailAddress: Maybe<Array<LoginType>> };

export type GetUserActiveOrderQueryVariables = Record<string, never>;
export type GetUserActiveOrderQuery = {
  userProfile: Maybe<{ __typename: 'User'; id: string; activeOrder: Maybe<string> }>;
};

export type GetAccountOverviewQueryVariables = Record<string, never>;
export type GetAccountOverviewQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    email: Maybe<string>;
    name: Maybe<string>;
    picture: Maybe<string>;
    createdOn: Maybe<number>;
    appleWatch: Maybe<boolean>;
    appleHealthResync: Maybe<boolean>;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    notificationSettings: Maybe<{
      __typename: 'NotificationSettings';
      support: Maybe<boolean>;
      community: Maybe<boolean>;
      workouts: Maybe<boolean>;
      activities: Maybe<boolean>;
      whatsNew: Maybe<boolean>;
      emailMarketing: Maybe<boolean>;
    }>;
    devicePushTokens: Maybe<{ __typename: 'DevicePushTokens'; iosToken: Maybe<string>; androidToken: Maybe<string> }>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    terrain: Maybe<RaceTerrain>;
    sessionsPerWeek: Maybe<number>;
    upgradeRecommended: Maybe<boolean>;
    raceTimeUpdateOffer: Maybe<{
      __typename: 'RaceTimeUpdateOffer';
      key: Maybe<EstimatedRaceTimeTypeV2>;
      secs: Maybe<number>;
    }>;
    adaptabilityStatus: Maybe<AdaptabilityStatus>;
    adaptabilityUpdateOffer: Maybe<{
      __typename: 'AdaptabilityUpdateOffer';
      timestamp: Maybe<number>;
      category: Maybe<AdaptabilityStatus>;
      paceShift: Maybe<number>;
    }>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      activeWeekIndex: Maybe<number>;
      estimatedRaceTimes: Maybe<Array<string>>;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          weekIndex: Maybe<number>;
          completed: Maybe<boolean>;
          skipped: Maybe<boolean>;
          estCurrentRaceTimesV2: Maybe<
            Array<{
              __typename: 'EstimatedRaceTimeV2';
              key: Maybe<EstimatedRaceTimeTypeV2>;
              secs: Maybe<number>;
              display: Maybe<string>;
            }>
          >;
        }>
      >;
    }>;
  }>;
  getAppConfig: Maybe<{
    __typename: 'AppConfig';
    recommendedAppVersion: Maybe<string>;
    minimumAppVersion: Maybe<string>;
    migrationEnabled: Maybe<boolean>;
  }>;
};

export type GetActionCardsQueryVariables = Record<string, never>;
export type GetActionCardsQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    createdOn: Maybe<number>;
    acceptedTerms: Maybe<boolean>;
    appleWatch: Maybe<boolean>;
    appleHealthResync: Maybe<boolean>;
    notificationSettings: Maybe<{ __typename: 'NotificationSettings'; workouts: Maybe<boolean> }>;
    garminToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    stravaToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    corosToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    sessionsPerWeek: Maybe<number>;
    upgradeRecommended: Maybe<boolean>;
    raceTimeUpdateOffer: Maybe<{
      __typename: 'RaceTimeUpdateOffer';
      key: Maybe<EstimatedRaceTimeTypeV2>;
      secs: Maybe<number>;
    }>;
    adaptabilityStatus: Maybe<AdaptabilityStatus>;
    adaptabilityUpdateOffer: Maybe<{
      __typename: 'AdaptabilityUpdateOffer';
      timestamp: Maybe<number>;
      category: Maybe<AdaptabilityStatus>;
      paceShift: Maybe<number>;
    }>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          weekIndex: Maybe<number>;
          completed: Maybe<boolean>;
          skipped: Maybe<boolean>;
        }>
      >;
    }>;
  }>;
  getAppConfig: Maybe<{ __typename: 'AppConfig'; recommendedAppVersion: Maybe<string> }>;
};

export type GetEditProfileInfoQueryVariables = Record<string, never>;
export type GetEditProfileInfoQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    name: Maybe<string>;
    picture: Maybe<string>;
    email: Maybe<string>;
  }>;
};

export type GetNameAndPictureQueryVariables = Record<string, never>;
export type GetNameAndPictureQuery = {
  userProfile: Maybe<{ __typename: 'User'; id: string; name: Maybe<string>; picture: Maybe<string> }>;
};

export type GetHelpSelectGoalScreenQueryVariables = Record<string, never>;
export type GetHelpSelectGoalScreenQuery = {
  userProfile: Maybe<{ __typename: 'User'; id: string; name: Maybe<string> }>;
};

export type GetRecordActivityUserInfoQueryVariables = Record<string, never>;
export type GetRecordActivityUserInfoQuery = {
  userProfile: Maybe<{ __typename: 'User'; id: string; unitOfMeasurementV2: Maybe<UnitOfMeasurementV2> }>;
};

export type GetNotificationSettingsQueryVariables = Record<string, never>;
export type GetNotificationSettingsQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    notificationSettings: Maybe<{
      __typename: 'NotificationSettings';
      support: Maybe<boolean>;
      community: Maybe<boolean>;
      workouts: Maybe<boolean>;
      activities: Maybe<boolean>;
      whatsNew: Maybe<boolean>;
      emailMarketing: Maybe<boolean>;
    }>;
  }>;
};

export type GetNotificationsSettingsQueryVariables = Record<string, never>;
export type GetNotificationsSettingsQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    email: Maybe<string>;
    name: Maybe<string>;
    notificationSettings: Maybe<{
      __typename: 'NotificationSettings';
      support: Maybe<boolean>;
      community: Maybe<boolean>;
      workouts: Maybe<boolean>;
      activities: Maybe<boolean>;
      whatsNew: Maybe<boolean>;
      emailMarketing: Maybe<boolean>;
    }>;
    devicePushTokens: Maybe<{ __typename: 'DevicePushTokens'; iosToken: Maybe<string>; androidToken: Maybe<string> }>;
  }>;
};

export type GetCommunitySettingsQueryVariables = Record<string, never>;
export type GetCommunitySettingsQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    community: Maybe<{
      __typename: 'UserCommunity';
      settings: Maybe<{ __typename: 'CommunitySettings'; hideShareYourRun: Maybe<boolean> }>;
    }>;
  }>;
};

export type GetWelcomeToClubQueryVariables = Record<string, never>;
export type GetWelcomeToClubQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    name: Maybe<string>;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    speedTarget: Maybe<SpeedTarget>;
    email: Maybe<string>;
    notificationSettings: Maybe<{
      __typename: 'NotificationSettings';
      support: Maybe<boolean>;
      community: Maybe<boolean>;
      workouts: Maybe<boolean>;
      activities: Maybe<boolean>;
      whatsNew: Maybe<boolean>;
      emailMarketing: Maybe<boolean>;
    }>;
    partnerCodeRaceAttribution: Maybe<string>;
  }>;
  getActiveOrderV2: Maybe<{ __typename: 'Order'; id: string }>;
};

export type GetMailingListStatusQueryVariables = { email: string };
export type GetMailingListStatusQuery = { getMailingListStatus: Maybe<MailingListStatus> };

export type GetUserRecordSettingsQueryVariables = Record<string, never>;
export type GetUserRecordSettingsQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    name: Maybe<string>;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    autoPause: Maybe<boolean>;
    startOnMotion: Maybe<boolean>;
    freeRunAudioSplitDistance: Maybe<number>;
    countdownTime: Maybe<number>;
    rodAudioStartStop: Maybe<boolean>;
    rodAudioSplits: Maybe<boolean>;
    rodAudioPace: Maybe<boolean>;
  }>;
};

export type GetRecordSettingsQueryVariables = Record<string, never>;
export type GetRecordSettingsQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    autoPause: Maybe<boolean>;
    startOnMotion: Maybe<boolean>;
    freeRunAudioSplitDistance: Maybe<number>;
    countdownTime: Maybe<number>;
    rodAudioStartStop: Maybe<boolean>;
    rodAudioSplits: Maybe<boolean>;
    rodAudioPace: Maybe<boolean>;
  }>;
};

export type GetCountdownSettingsQueryVariables = Record<string, never>;
export type GetCountdownSettingsQuery = {
  userProfile: Maybe<{ __typename: 'User'; id: string; startOnMotion: Maybe<boolean>; countdownTime: Maybe<number> }>;
};

export type GetWorkoutSettingsQueryVariables = Record<string, never>;
export type GetWorkoutSettingsQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    workoutSettings: Maybe<{
      __typename: 'WorkoutSettings';
      openWarmup: Maybe<boolean>;
      trackIntervals: Maybe<boolean>;
      paceTargets: Maybe<boolean>;
      paceTargetsEasyRun: Maybe<boolean>;
    }>;
  }>;
  getActiveOrderV2: Maybe<{ __typename: 'Order'; id: string; planId: Maybe<string>; planVersion: Maybe<number> }>;
};

export type GetActiveBetaFeaturesQueryVariables = Record<string, never>;
export type GetActiveBetaFeaturesQuery = {
  userProfile: Maybe<{ __typename: 'User'; id: string; isKelvoLabsUser: Maybe<boolean> }>;
};

export type GetSupportHomeDataQueryVariables = { platform: Platform };
export type GetSupportHomeDataQuery = {
  getIntercomHash: Maybe<string>;
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    picture: Maybe<string>;
    devicePushTokens: Maybe<{ __typename: 'DevicePushTokens'; iosToken: Maybe<string>; androidToken: Maybe<string> }>;
    blockedOnIntercom: Maybe<boolean>;
  }>;
  getPbs: Maybe<Array<{ __typename: 'PersonalBest'; id: string; isNew: Maybe<boolean> }>>;
};

export type GetUserWeatherQueryVariables = { input: GetUserWeatherInput };
export type GetUserWeatherQuery = {
  getUserWeather: Maybe<{
    __typename: 'UserWeather';
    timestamp: Maybe<number>;
    status: Maybe<WeatherStatus>;
    temperature: Maybe<number>;
    preciptation: Maybe<number>;
    sunrise: Maybe<number>;
    sunset: Maybe<number>;
    windSpeed: Maybe<number>;
    city: Maybe<string>;
  }>;
};

export type UpdateAcceptedTermsMutationVariables = Record<string, never>;
export type UpdateAcceptedTermsMutation = {
  updateAcceptedTerms: Maybe<{ __typename: 'User'; id: string; acceptedTerms: Maybe<boolean> }>;
};

export type UpdateTimeZoneMutationVariables = { input: UpdateTimeZoneInput };
export type UpdateTimeZoneMutation = {
  updateTimeZone: Maybe<{ __typename: 'User'; id: string; timeZone: Maybe<string> }>;
};

export type UpdateEmailMutationVariables = { input: UpdateEmailInput };
export type UpdateEmailMutation = {
  updateEmail: Maybe<
    | { __typename: 'User'; id: string; email: Maybe<string> }
    | { __typename: 'UpdateEmailError'; code: Maybe<UpdateEmailErrorCodes> }
  >;
};

export type UpdateNameMutationVariables = { input: UpdateNameInput };
export type UpdateNameMutation = {
  updateName: Maybe<{ __typename: 'User'; id: string; name: Maybe<string>; activeOrder: Maybe<string> }>;
};

export type UpdateProfilePictureMutationVariables = { input: UpdateProfilePictureInput };
export type UpdateProfilePictureMutation = {
  updateProfilePicture: Maybe<{ __typename: 'User'; id: string; picture: Maybe<string> }>;
};

export type UpdateNotificationSettingsMutationVariables = { input: UpdateNotificationSettingsInput };
export type UpdateNotificationSettingsMutation = {
  updateNotificationSettings: Maybe<{
    __typename: 'User';
    id: string;
    notificationSettings: Maybe<{
      __typename: 'NotificationSettings';
      support: Maybe<boolean>;
      community: Maybe<boolean>;
      workouts: Maybe<boolean>;
      activities: Maybe<boolean>;
      whatsNew: Maybe<boolean>;
      emailMarketing: Maybe<boolean>;
    }>;
  }>;
};

export type SaveDevicePushTokenMutationVariables = { input: SaveDevicePushTokenInput };
export type SaveDevicePushTokenMutation = {
  saveDevicePushToken: Maybe<{
    __typename: 'User';
    id: string;
    devicePushTokens: Maybe<{ __typename: 'DevicePushTokens'; iosToken: Maybe<string>; androidToken: Maybe<string> }>;
    notificationSettings: Maybe<{
      __typename: 'NotificationSettings';
      support: Maybe<boolean>;
      community: Maybe<boolean>;
      workouts: Maybe<boolean>;
      activities: Maybe<boolean>;
      whatsNew: Maybe<boolean>;
      emailMarketing: Maybe<boolean>;
    }>;
  }>;
};

export type UpdateCommunitySettingsMutationVariables = { input: UpdateCommunitySettingsInput };
export type UpdateCommunitySettingsMutation = {
  updateCommunitySettings: Maybe<{
    __typename: 'User';
    id: string;
    community: Maybe<{
      __typename: 'UserCommunity';
      settings: Maybe<{ __typename: 'CommunitySettings'; hideShareYourRun: Maybe<boolean> }>;
    }>;
  }>;
};

export type UpdateRecordSettingsMutationVariables = { input: UpdateRecordSettingsInput };
export type UpdateRecordSettingsMutation = {
  updateRecordSettings: Maybe<{
    __typename: 'User';
    id: string;
    autoPause: Maybe<boolean>;
    startOnMotion: Maybe<boolean>;
    freeRunAudioSplitDistance: Maybe<number>;
    countdownTime: Maybe<number>;
    rodAudioStartStop: Maybe<boolean>;
    rodAudioSplits: Maybe<boolean>;
    rodAudioPace: Maybe<boolean>;
  }>;
};

export type UpdateCountdownSettingsMutationVariables = { input: UpdateRecordSettingsInput };
export type UpdateCountdownSettingsMutation = {
  updateRecordSettings: Maybe<{
    __typename: 'User';
    id: string;
    startOnMotion: Maybe<boolean>;
    countdownTime: Maybe<number>;
  }>;
};

export type UpdateWorkoutSettingsMutationVariables = { input: UpdateRecordSettingsInput };
export type UpdateWorkoutSettingsMutation = {
  updateRecordSettings: Maybe<{
    __typename: 'User';
    id: string;
    workoutSettings: Maybe<{
      __typename: 'WorkoutSettings';
      openWarmup: Maybe<boolean>;
      trackIntervals: Maybe<boolean>;
      paceTargets: Maybe<boolean>;
      paceTargetsEasyRun: Maybe<boolean>;
    }>;
  }>;
};

export type UpdateActiveBetaFeaturesMutationVariables = { input: UpdateActiveBetaFeaturesInput };
export type UpdateActiveBetaFeaturesMutation = {
  updateActiveBetaFeatures: Maybe<{ __typename: 'User'; id: string; isKelvoLabsUser: Maybe<boolean> }>;
};

export type UpdateUomSpeedTargetMutationVariables = { input: UpdateUomSpeedTargetInput };
export type UpdateUomSpeedTargetMutation = {
  updateUomSpeedTarget: Maybe<{
    __typename: 'User';
    id: string;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    speedTarget: Maybe<SpeedTarget>;
  }>;
};

export type UpdateUserLastActiveV2MutationVariables = Record<string, never>;
export type UpdateUserLastActiveV2Mutation = {
  updateLastActiveV2: Maybe<{ __typename: 'User'; id: string; lastActive: Maybe<number> }>;
};

export type AddUserToMailingListMutationVariables = { input?: Maybe<AddUserToMailingListInput> };
export type AddUserToMailingListMutation = {
  addUserToMailingList: Maybe<{
    __typename: 'User';
    id: string;
    notificationSettings: Maybe<{ __typename: 'NotificationSettings'; emailMarketing: Maybe<boolean> }>;
  }>;
};

export type AddDateOfBirthToUserMutationVariables = { input: AddDateOfBirthToUserInput };
export type AddDateOfBirthToUserMutation = { addDateOfBirthToUser: Maybe<boolean> };

export type AddGenderToUserMutationVariables = { input: AddGenderToUserInput };
export type AddGenderToUserMutation = { addGenderToUser: Maybe<boolean> };

export type DeleteUserAccountMutationVariables = Record<string, never>;
export type DeleteUserAccountMutation = { deleteUser: Maybe<boolean> };

export type GetAllActivitiesByDateQueryVariables = {
  limit?: Maybe<number>;
  nextToken?: Maybe<string>;
  startDate?: Maybe<number>;
  endDate?: Maybe<number>;
  includeAllPbs?: Maybe<boolean>;
  filterDuplicates?: Maybe<boolean>;
};
export type GetAllActivitiesByDateQuery = {
  getAllActivitiesByDate: Maybe<{
    __typename: 'ActivityPage';
    nextToken: Maybe<string>;
    activities: Maybe<
      Array<{
        __typename: 'Activity';
        id: string;
        type: Maybe<ActivityType>;
        treadmillType: Maybe<TreadmillType>;
        name: Maybe<string>;
        createdOn: Maybe<number>;
        tzOffset: Maybe<number>;
        recordType: Maybe<RecordType>;
        pbs: Maybe<Array<PbType>>;
        stravaActivities: Maybe<Array<{ __typename: 'StravaActivity'; stravaUploadId: Maybe<string> }>>;
        linkedToWorkout: Maybe<boolean>;
        summary: Maybe<{
          __typename: 'ActivitySummary';
          distance: Maybe<number>;
          averageSpeed: Maybe<number>;
          movingTime: Maybe<number>;
          totalTime: Maybe<number>;
        }>;
        duplicateActivitiesInfo: Maybe<
          Array<{ __typename: 'DuplicateActivityInfo'; id: string; recordType: Maybe<RecordType> }>
        >;
        routeSVG: Maybe<string>;
        runType: Maybe<RunType>;
        plannedWorkoutMetadataV2: Maybe<{
          __typename: 'WorkoutMetadataV2';
          day: Maybe<
            | {
                __typename: 'Day';
                id: string;
                runType: Maybe<RunType>;
                runTitle: Maybe<string>;
                isInstant: Maybe<boolean>;
              }
            | { __typename: 'DayMobility'; id: string; mobilityTitle: Maybe<string>; isInstant: Maybe<boolean> }
            | { __typename: 'DayPilates'; id: string; pilatesTitle: Maybe<string>; isInstant: Maybe<boolean> }
            | { __typename: 'DayStrength'; id: string; strengthTitle: Maybe<string>; isInstant: Maybe<boolean> }
          >;
          planDetails: Maybe<{ __typename: 'WorkoutPlanDetails'; id: string }>;
        }>;
        instantWorkoutMetadata: Maybe<{
          __typename: 'InstantWorkoutMetadata';
          day: Maybe<
            | {
                __typename: 'Day';
                id: string;
                runType: Maybe<RunType>;
                runTitle: Maybe<string>;
                isInstant: Maybe<boolean>;
              }
            | { __typename: 'DayMobility'; id: string; mobilityTitle: Maybe<string>; isInstant: Maybe<boolean> }
            | { __typename: 'DayPilates'; id: string; pilatesTitle: Maybe<string>; isInstant: Maybe<boolean> }
            | { __typename: 'DayStrength'; id: string; strengthTitle: Maybe<string>; isInstant: Maybe<boolean> }
          >;
        }>;
        workoutId: Maybe<string>;
      }>
    >;
  }>;
};

export type GetAllActivitiesQueryVariables = { limit?: Maybe<number>; nextToken?: Maybe<string> };
export type GetAllActivitiesQuery = {
  getAllActivities: Maybe<{
    __typename: 'ActivityPage';
    nextToken: Maybe<string>;
    activities: Maybe<
      Array<{
        __typename: 'Activity';
        id: string;
        type: Maybe<ActivityType>;
        treadmillType: Maybe<TreadmillType>;
        name: Maybe<string>;
        createdOn: Maybe<number>;
        tzOffset: Maybe<number>;
        recordType: Maybe<RecordType>;
        pbs: Maybe<Array<PbType>>;
        stravaActivities: Maybe<Array<{ __typename: 'StravaActivity'; stravaUploadId: Maybe<string> }>>;
        linkedToWorkout: Maybe<boolean>;
        summary: Maybe<{
          __typename: 'ActivitySummary';
          distance: Maybe<number>;
          averageSpeed: Maybe<number>;
          movingTime: Maybe<number>;
        }>;
        routeSVG: Maybe<string>;
        runType: Maybe<RunType>;
        plannedWorkoutMetadataV2: Maybe<{
          __typename: 'WorkoutMetadataV2';
          day: Maybe<
            | {
                __typename: 'Day';
                id: string;
                runType: Maybe<RunType>;
                runTitle: Maybe<string>;
                isInstant: Maybe<boolean>;
              }
            | { __typename: 'DayMobility'; id: string; mobilityTitle: Maybe<string>; isInstant: Maybe<boolean> }
            | { __typename: 'DayPilates'; id: string; pilatesTitle: Maybe<string>; isInstant: Maybe<boolean> }
            | { __typename: 'DayStrength'; id: string; strengthTitle: Maybe<string>; isInstant: Maybe<boolean> }
          >;
          planDetails: Maybe<{ __typename: 'WorkoutPlanDetails'; id: string }>;
        }>;
        instantWorkoutMetadata: Maybe<{
          __typename: 'InstantWorkoutMetadata';
          day: Maybe<
            | {
                __typename: 'Day';
                id: string;
                runType: Maybe<RunType>;
                runTitle: Maybe<string>;
                isInstant: Maybe<boolean>;
              }
            | { __typename: 'DayMobility'; id: string; mobilityTitle: Maybe<string>; isInstant: Maybe<boolean> }
            | { __typename: 'DayPilates'; id: string; pilatesTitle: Maybe<string>; isInstant: Maybe<boolean> }
            | { __typename: 'DayStrength'; id: string; strengthTitle: Maybe<string>; isInstant: Maybe<boolean> }
          >;
        }>;
        workoutId: Maybe<string>;
      }>
    >;
  }>;
};

export type GetAllUnlinkedActivitiesQueryVariables = {
  limit?: Maybe<number>;
  nextToken?: Maybe<string>;
  unlinked?: Maybe<boolean>;
  activityType?: Maybe<Array<Maybe<ActivityType>>>;
  includeAllPbs?: Maybe<boolean>;
  filterDuplicates?: Maybe<boolean>;
};
export type GetAllUnlinkedActivitiesQuery = {
  getAllActivities: Maybe<{
    __typename: 'ActivityPage';
    nextToken: Maybe<string>;
    activities: Maybe<
      Array<{
        __typename: 'Activity';
        id: string;
        type: Maybe<ActivityType>;
        name: Maybe<string>;
        createdOn: Maybe<number>;
        tzOffset: Maybe<number>;
        linkedToWorkout: Maybe<boolean>;
        pbs: Maybe<Array<PbType>>;
        summary: Maybe<{
          __typename: 'ActivitySummary';
          distance: Maybe<number>;
          averageSpeed: Maybe<number>;
          movingTime: Maybe<number>;
          totalTime: Maybe<number>;
        }>;
        stravaActivities: Maybe<Array<{ __typename: 'StravaActivity'; stravaUploadId: Maybe<string> }>>;
        routeSVG: Maybe<string>;
        recordType: Maybe<RecordType>;
        runType: Maybe<RunType>;
        duplicateActivitiesInfo: Maybe<
          Array<{ __typename: 'DuplicateActivityInfo'; id: string; recordType: Maybe<RecordType> }>
        >;
        plannedWorkoutMetadataV2: Maybe<{
          __typename: 'WorkoutMetadataV2';
          day: Maybe<
            | { __typename: 'Day'; id: string; runType: Maybe<RunType>; isInstant: Maybe<boolean> }
            | { __typename: 'DayMobility' | 'DayPilates'; id: string }
            | { __typename: 'DayStrength'; id: string; strengthType: Maybe<StrengthType>; isInstant: Maybe<boolean> }
          >;
        }>;
        instantWorkoutMetadata: Maybe<{
          __typename: 'InstantWorkoutMetadata';
          day: Maybe<
            | { __typename: 'Day'; id: string; runType: Maybe<RunType>; isInstant: Maybe<boolean> }
            | { __typename: 'DayMobility' | 'DayPilates'; id: string }
            | { __typename: 'DayStrength'; id: string; strengthType: Maybe<StrengthType>; isInstant: Maybe<boolean> }
          >;
        }>;
      }>
    >;
  }>;
};

export type GetFullActivityQueryVariables = {
  id: string;
  includeAllPbs?: Maybe<boolean>;
  mergeDuplicates?: Maybe<boolean>;
};
export type GetFullActivityQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    picture: Maybe<string>;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    stravaToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    customPlanName: Maybe<string>;
    planV2: Maybe<{ __typename: 'PlanV2'; id: string; iconText: Maybe<string>; color: Maybe<string> }>;
  }>;
  getActivity: Maybe<FullActivityFragment>;
};

export type GetExtraActivityDataQueryVariables = { id: string; mergeDuplicates?: Maybe<boolean> };
export type GetExtraActivityDataQuery = {
  getActivity: Maybe<{
    __typename: 'Activity';
    id: string;
    type: Maybe<ActivityType>;
    streams: Maybe<{
      __typename: 'ActivityStreams';
      cadence: Maybe<Array<Maybe<number>>>;
      distance: Maybe<Array<Maybe<number>>>;
      groundContactTime: Maybe<Array<Maybe<number>>>;
      heartRate: Maybe<Array<Maybe<number>>>;
      power: Maybe<Array<Maybe<number>>>;
      strideLength: Maybe<Array<Maybe<number>>>;
      verticalOscillation: Maybe<Array<Maybe<number>>>;
    }>;
  }>;
};

export type GetEditActivityQueryVariables = { id: string };
export type GetEditActivityQuery = {
  getActivity: Maybe<{
    __typename: 'Activity';
    id: string;
    name: Maybe<string>;
    description: Maybe<string>;
    privateNote: Maybe<string>;
  }>;
};

export type GetActivityRunTypeClassificationQueryVariables = { id: string };
export type GetActivityRunTypeClassificationQuery = { getRunTypeClassification: Maybe<RunTypeClassification> };

export type UpdateActiveOrderQueryVariables = Record<string, never>;
export type UpdateActiveOrderQuery = {
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          days: Maybe<
            Array<
              | { __typename: 'Day'; id: string; linkedActivities: Maybe<Array<string>> }
              | { __typename: 'DayMobility' | 'DayPilates' | 'DayStrength' | 'Rest' }
            >
          >;
        }>
      >;
    }>;
  }>;
};

export type GetPerformanceSummariesQueryVariables = { numWeeks: number; numMonths: number; startDate: string };
export type GetPerformanceSummariesQuery = {
  getPreviousWeeklySummaries: Maybe<
    Array<{
      __typename: 'PeriodSummary';
      id: string;
      distance: Maybe<number>;
      key: Maybe<string>;
      time: Maybe<number>;
      tsRange: Maybe<Array<number>>;
      activityCount: Maybe<number>;
    }>
  >;
  getPreviousMonthlySummaries: Maybe<
    Array<{
      __typename: 'PeriodSummary';
      id: string;
      distance: Maybe<number>;
      key: Maybe<string>;
      time: Maybe<number>;
      tsRange: Maybe<Array<number>>;
      activityCount: Maybe<number>;
    }>
  >;
  getUserMetrics: Maybe<{ __typename: 'UserMetrics'; id: string; totalDistance: Maybe<number> }>;
  userProfile: Maybe<{ __typename: 'User'; id: string; name: Maybe<string> }>;
};

export type GetWorkoutsSummariesQueryVariables = { numMonths: number; startDate: string };
export type GetWorkoutsSummariesQuery = {
  getPreviousMonthlySummaries: Maybe<
    Array<{
      __typename: 'PeriodSummary';
      id: string;
      distance: Maybe<number>;
      key: Maybe<string>;
      time: Maybe<number>;
      tsRange: Maybe<Array<number>>;
      activityCount: Maybe<number>;
    }>
  >;
  getAllOrders: Maybe<
    Array<{
      __typename: 'OrderSummary';
      id: string;
      planId: Maybe<string>;
      plan: Maybe<{
        __typename: 'PlanV2';
        id: string;
        iconText: Maybe<string>;
        color: Maybe<string>;
        imageId: Maybe<string>;
        shortPlanName: Maybe<string>;
        planLength: Maybe<number>;
      }>;
      race: Maybe<{ __typename: 'Race'; id: string; image: Maybe<string>; imageUrl: Maybe<string> }>;
    }>
  >;
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    picture: Maybe<string>;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    garminPermissions: Maybe<Array<GarminPermissions>>;
    garminToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    createdOn: Maybe<number>;
  }>;
};

export type GetAchievementsAndMetricsQueryVariables = Record<string, never>;
export type GetAchievementsAndMetricsQuery = {
  getPbs: Maybe<
    Array<{
      __typename: 'PersonalBest';
      id: string;
      activityId: Maybe<string>;
      distance: Maybe<number>;
      time: Maybe<number>;
      isNew: Maybe<boolean>;
      createdOn: Maybe<number>;
    }>
  >;
  getUserMetrics: Maybe<{
    __typename: 'UserMetrics';
    id: string;
    longestRun: Maybe<number>;
    completedPlans: Maybe<number>;
    totalActivities: Maybe<number>;
    totalCompletedRunWorkouts: Maybe<number>;
    totalCompletedStrengthWorkouts: Maybe<number>;
    totalCompletedMobilityWorkouts: Maybe<number>;
    totalCompletedPilatesWorkouts: Maybe<number>;
    totalDistance: Maybe<number>;
    totalTime: Maybe<number>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planId: Maybe<string>;
    customPlanName: Maybe<string>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      activeWeekIndex: Maybe<number>;
      estimatedRaceTimes: Maybe<Array<string>>;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          estCurrentRaceTimesV2: Maybe<
            Array<{
              __typename: 'EstimatedRaceTimeV2';
              display: Maybe<string>;
              key: Maybe<EstimatedRaceTimeTypeV2>;
              secs: Maybe<number>;
            }>
          >;
          completed: Maybe<boolean>;
          skipped: Maybe<boolean>;
          kelvoScore: Maybe<number>;
        }>
      >;
    }>;
  }>;
  getUserTrophies: Maybe<
    Array<{
      __typename: 'UserTrophy';
      id: string;
      userId: Maybe<string>;
      name: Maybe<string>;
      completed: Maybe<boolean>;
      type: Maybe<TrophyType>;
      isNew: Maybe<boolean>;
      label: Maybe<string>;
      value: Maybe<number>;
      createdOn: Maybe<number>;
    }>
  >;
  getAllOrders: Maybe<
    Array<{
      __typename: 'OrderSummary';
      id: string;
      planId: Maybe<string>;
      completed: Maybe<boolean>;
      createdOn: Maybe<number>;
      customPlanName: Maybe<string>;
      disabled: Maybe<boolean>;
      runningModelVersion: Maybe<RunningModelVersion>;
      plan: Maybe<{
        __typename: 'PlanV2';
        id: string;
        planLength: Maybe<number>;
        raceDistance: Maybe<number>;
        raceDistName: Maybe<string>;
        iconText: Maybe<string>;
        color: Maybe<string>;
        imageId: Maybe<string>;
        shortPlanName: Maybe<string>;
      }>;
    }>
  >;
};

export type GetAllPbsQueryVariables = Record<string, never>;
export type GetAllPbsQuery = {
  getPbs: Maybe<
    Array<{
      __typename: 'PersonalBest';
      id: string;
      activityId: Maybe<string>;
      distance: Maybe<number>;
      time: Maybe<number>;
      isNew: Maybe<boolean>;
      createdOn: Maybe<number>;
      active: Maybe<boolean>;
    }>
  >;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      activeWeekIndex: Maybe<number>;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          estCurrentRaceTimesV2: Maybe<
            Array<{
              __typename: 'EstimatedRaceTimeV2';
              display: Maybe<string>;
              key: Maybe<EstimatedRaceTimeTypeV2>;
              secs: Maybe<number>;
            }>
          >;
        }>
      >;
    }>;
  }>;
};

export type GetUserTrophiesQueryVariables = Record<string, never>;
export type GetUserTrophiesQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    picture: Maybe<string>;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
  }>;
  getUserTrophies: Maybe<
    Array<{
      __typename: 'UserTrophy';
      id: string;
      userId: Maybe<string>;
      name: Maybe<string>;
      completed: Maybe<boolean>;
      type: Maybe<TrophyType>;
      isNew: Maybe<boolean>;
      label: Maybe<string>;
      value: Maybe<number>;
      createdOn: Maybe<number>;
    }>
  >;
};

export type GetShoesQueryVariables = Record<string, never>;
export type GetShoesQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    shoe: Maybe<{ __typename: 'Shoe'; id: string; active: Maybe<boolean>; name: Maybe<string> }>;
  }>;
  getUserShoes: Maybe<
    Array<{
      __typename: 'Shoe';
      id: string;
      active: Maybe<boolean>;
      brand: Maybe<string>;
      color: Maybe<string>;
      createdOn: Maybe<number>;
      distance: Maybe<number>;
      model: Maybe<string>;
      name: Maybe<string>;
      runs: Maybe<number>;
      targetDistance: Maybe<number>;
      time: Maybe<number>;
      visible: Maybe<boolean>;
      retired: Maybe<boolean>;
    }>
  >;
};

export type CreateManualActivityMutationVariables = { input: CreateManualActivityInput };
export type CreateManualActivityMutation = {
  createManualActivity: Maybe<{
    __typename: 'Activity';
    id: string;
    name: Maybe<string>;
    description: Maybe<string>;
    privateNote: Maybe<string>;
    type: Maybe<ActivityType>;
    createdOn: Maybe<number>;
    recordType: Maybe<RecordType>;
    laps: Maybe<
      Array<{
        __typename: 'ActivityLap';
        distance: Maybe<number>;
        averageSpeed: Maybe<number>;
        totalTime: Maybe<number>;
      }>
    >;
    summary: Maybe<{
      __typename: 'ActivitySummary';
      distance: Maybe<number>;
      averageSpeed: Maybe<number>;
      totalTime: Maybe<number>;
      startTimestamp: Maybe<number>;
    }>;
  }>;
};

export type SaveBasicActivityMutationVariables = { input: SaveBasicActivityInput };
export type SaveBasicActivityMutation = {
  saveBasicActivity: Maybe<{
    __typename: 'Activity';
    id: string;
    workoutId: Maybe<string>;
    address: Maybe<string>;
    privateNote: Maybe<string>;
    description: Maybe<string>;
    name: Maybe<string>;
    createdOn: Maybe<number>;
    linkedToWorkout: Maybe<boolean>;
    summary: Maybe<{ __typename: 'ActivitySummary'; totalTime: Maybe<number>; startTimestamp: Maybe<number> }>;
    type: Maybe<ActivityType>;
    recordType: Maybe<RecordType>;
  }>;
};

export type UpdateActivityMutationVariables = { input: UpdateActivityInput };
export type UpdateActivityMutation = {
  updateActivity: Maybe<{
    __typename: 'Activity';
    id: string;
    name: Maybe<string>;
    description: Maybe<string>;
    privateNote: Maybe<string>;
    shoe: Maybe<{
      __typename: 'Shoe';
      id: string;
      active: Maybe<boolean>;
      brand: Maybe<string>;
      color: Maybe<string>;
      createdOn: Maybe<number>;
      distance: Maybe<number>;
      model: Maybe<string>;
      name: Maybe<string>;
      runs: Maybe<number>;
      targetDistance: Maybe<number>;
      time: Maybe<number>;
      visible: Maybe<boolean>;
      retired: Maybe<boolean>;
    }>;
  }>;
};

export type UpdateActivityRunTypeMutationVariables = { input: UpdateActivityRunTypeInput };
export type UpdateActivityRunTypeMutation = {
  updateActivityRunType: Maybe<{ __typename: 'Activity'; id: string; runType: Maybe<RunType> }>;
};

export type DeleteActivityMutationVariables = { input: DeleteActivityInput };
export type DeleteActivityMutation = { deleteActivity: Maybe<boolean> };

export type LinkActivityMutationVariables = { input: LinkActivityInput };
export type LinkActivityMutation = {
  linkActivity: Maybe<{
    __typename: 'Activity';
    id: string;
    workoutId: Maybe<string>;
    linkedToWorkout: Maybe<boolean>;
  }>;
};

export type UnlinkActivityMutationVariables = { input: UnlinkActivityInput };
export type UnlinkActivityMutation = {
  unlinkActivity: Maybe<{
    __typename: 'Activity';
    id: string;
    workoutId: Maybe<string>;
    linkedToWorkout: Maybe<boolean>;
    plannedWorkoutMetadataV2: Maybe<{
      __typename: 'WorkoutMetadataV2';
      day: Maybe<
        | { __typename: 'Day'; id: string; runType: Maybe<RunType> }
        | { __typename: 'DayMobility' | 'DayPilates'; id: string }
        | { __typename: 'DayStrength' }
      >;
    }>;
    instantWorkoutMetadata: Maybe<{
      __typename: 'InstantWorkoutMetadata';
      day: Maybe<
        | {
            __typename: 'Day';
            id: string;
            runType: Maybe<RunType>;
            runTitle: Maybe<string>;
            description: Maybe<string>;
            distanceFormatted: Maybe<string>;
            stepsV2: Maybe<Array<StepsRecursiveFragment>>;
            treadmill: Maybe<{ __typename: 'Speed'; id: string; stepsV2: Maybe<Array<StepsRecursiveFragment>> }>;
            isInstant: Maybe<boolean>;
          }
        | { __typename: 'DayMobility'; id: string; mobilityTitle: Maybe<string> }
        | { __typename: 'DayPilates'; id: string; pilatesTitle: Maybe<string> }
        | { __typename: 'DayStrength' }
      >;
    }>;
  }>;
};

export type SyncActivityToStravaMutationVariables = { input: SyncActivityToStravaInput };
export type SyncActivityToStravaMutation = { syncActivityToStrava: Maybe<boolean> };

export type CreateShoeMutationVariables = { input: CreateShoeInput };
export type CreateShoeMutation = {
  createShoe: Maybe<{
    __typename: 'Shoe';
    active: Maybe<boolean>;
    brand: Maybe<string>;
    color: Maybe<string>;
    createdOn: Maybe<number>;
    distance: Maybe<number>;
    id: string;
    model: Maybe<string>;
    name: Maybe<string>;
    runs: Maybe<number>;
    targetDistance: Maybe<number>;
    time: Maybe<number>;
    visible: Maybe<boolean>;
  }>;
};

export type UpdateShoeMutationVariables = { input: UpdateShoeInput };
export type UpdateShoeMutation = {
  updateShoe: Maybe<{
    __typename: 'Shoe';
    active: Maybe<boolean>;
    brand: Maybe<string>;
    createdOn: Maybe<number>;
    color: Maybe<string>;
    distance: Maybe<number>;
    id: string;
    model: Maybe<string>;
    name: Maybe<string>;
    runs: Maybe<number>;
    targetDistance: Maybe<number>;
    time: Maybe<number>;
    visible: Maybe<boolean>;
  }>;
};

export type UpdatePbMutationVariables = { input: UpdatePbInput };
export type UpdatePbMutation = {
  updatePb: Maybe<{
    __typename: 'PersonalBest';
    id: string;
    activityId: Maybe<string>;
    distance: Maybe<number>;
    time: Maybe<number>;
  }>;
};

export type DeletePbMutationVariables = { input: DeletePbInput };
export type DeletePbMutation = { deletePb: Maybe<boolean> };

export type UpdateUserTrophyMutationVariables = { input: UpdateUserTrophyInput };
export type UpdateUserTrophyMutation = {
  updateUserTrophy: Maybe<{
    __typename: 'UserTrophy';
    id: string;
    userId: Maybe<string>;
    name: Maybe<string>;
    completed: Maybe<boolean>;
    type: Maybe<TrophyType>;
    isNew: Maybe<boolean>;
    label: Maybe<string>;
    value: Maybe<number>;
    createdOn: Maybe<number>;
  }>;
};

export type GetCommunityFeedQueryVariables = {
  pagination: LimitOffsetPagination;
  spaceId?: Maybe<string>;
  refreshFeed?: Maybe<boolean>;
  sorting?: Maybe<CommunityFeedSorting>;
  hideShareYourRunPosts?: Maybe<boolean>;
};
export type GetCommunityFeedQuery = {
  getCommunityFeed: Maybe<{
    __typename: 'CommunityFeed';
    posts: Maybe<Array<CommunityPostWithReactionsFragment>>;
    errors: Maybe<Array<{ __typename: 'CommunityError'; message: Maybe<string> }>>;
    hasMore: Maybe<boolean>;
  }>;
};

export type GetPinnedPostsQueryVariables = { spaceId: string };
export type GetPinnedPostsQuery = {
  getCommunityPinnedPosts: Maybe<{
    __typename: 'PinnedPosts';
    posts: Maybe<Array<CommunityPostWithReactionsFragment>>;
    errors: Maybe<Array<{ __typename: 'CommunityError'; message: Maybe<string> }>>;
  }>;
};

export type GetCommunityPostWithCommentsQueryVariables = { postId: string; commentsPagination: CursorPagination };
export type GetCommunityPostWithCommentsQuery = {
  getCommunityPostById: Maybe<CommunityPostWithReactionsAndCommentsFragment>;
};

export type GetCommunityCommentWithReactionsAndRepliesQueryVariables = {
  commentId: string;
  repliesPagination: CursorPagination;
};
export type GetCommunityCommentWithReactionsAndRepliesQuery = {
  getCommunityCommentById: Maybe<CommunityCommentWithReactionsAndRepliesFragment>;
};

export type GetSubscribedSpacesQueryVariables = {
  pagination: LimitOffsetPagination;
  isShareYourRunPost?: Maybe<boolean>;
};
export type GetSubscribedSpacesQuery = {
  getSubscribedSpaces: Maybe<{
    __typename: 'SubscribedSpaces';
    spaces: Maybe<Array<SubscribedCommunitySpaceFragment>>;
    hasMore: Maybe<boolean>;
  }>;
};

export type GetPinnedSpacesQueryVariables = { pagination: LimitOffsetPagination };
export type GetPinnedSpacesQuery = {
  getSubscribedSpaces: Maybe<{
    __typename: 'SubscribedSpaces';
    spaces: Maybe<Array<SubscribedCommunitySpaceFragment>>;
    hasMore: Maybe<boolean>;
  }>;
};

export type GetCommunitySpacesByTypeQueryVariables = { pagination: CursorPagination; type: CommunitySpaceType };
export type GetCommunitySpacesByTypeQuery = {
  getSpacesByType: Maybe<{
    __typename: 'SpacesByType';
    spaces: Maybe<Array<ExploreCommunitySpaceFragment>>;
    nextCursor: Maybe<string>;
  }>;
};

export type GetCommunitySpaceQueryVariables = { spaceId: string };
export type GetCommunitySpaceQuery = { getSpaceById: Maybe<HydratedCommunitySpaceFragment> };

export type GetSpaceByCodeQueryVariables = { code: string };
export type GetSpaceByCodeQuery = { getSpaceByCode: Maybe<HydratedCommunitySpaceFragment> };

export type GetCommunitySpaceIndexConfigQueryVariables = Record<string, never>;
export type GetCommunitySpaceIndexConfigQuery = {
  getCommunitySpaceIndexConfig: Maybe<{ __typename: 'ConfigFile'; content: Maybe<string>; filename: Maybe<string> }>;
};

export type GetUserCommunityProfileQueryVariables = Record<string, never>;
export type GetUserCommunityProfileQuery = { getCommunityProfileById: Maybe<CommunityProfileFragment> };

export type GetCommunityFeatureTourDetailsQueryVariables = Record<string, never>;
export type GetCommunityFeatureTourDetailsQuery = {
  userProfile: Maybe<{ __typename: 'User'; id: string; createdOn: Maybe<number> }>;
  getCommunityOnboardingFlags: Maybe<{ __typename: 'CommunityOnboardingFlags'; featureTourComplete: Maybe<boolean> }>;
  getAppConfig: Maybe<{ __typename: 'AppConfig'; communityFeatureTourCutOffDate: Maybe<string> }>;
};

export type GetCommunityOnboardingStatusQueryVariables = Record<string, never>;
export type GetCommunityOnboardingStatusQuery = {
  getCommunityOnboardingFlags: Maybe<{ __typename: 'CommunityOnboardingFlags'; onboarded: Maybe<boolean> }>;
};

export type CreatePostMutationVariables = { input: CreateCommunityPostInput };
export type CreatePostMutation = {
  createCommunityPost: Maybe<{
    __typename: 'CommunityPost';
    id: string;
    space: Maybe<CommunitySpaceFragment>;
    author: Maybe<CommunityProfileFragment>;
    title: Maybe<string>;
    content: Maybe<string>;
    images: Maybe<Array<CommunityImageFragment>>;
    createdOn: Maybe<number>;
  }>;
};

export type CreateCommentMutationVariables = { input: CreateCommunityCommentInput };
export type CreateCommentMutation = {
  createCommunityComment: Maybe<{
    __typename: 'CommunityComment';
    id: string;
    space: Maybe<CommunitySpaceFragment>;
    author: Maybe<CommunityProfileFragment>;
    content: Maybe<string>;
    image: Maybe<CommunityImageFragment>;
    createdOn: Maybe<number>;
    parentId: Maybe<string>;
    parentType: Maybe<CommunityContentType>;
  }>;
};

export type ShareRunCommunityV3MutationVariables = { input: ShareRunCommunityInputV3 };
export type ShareRunCommunityV3Mutation = { shareRunCommunityV3: Maybe<string> };

export type RemoveContentMutationVariables = { contentId: string };
export type RemoveContentMutation = { removeContent: Maybe<boolean> };

export type ReactToContentMutationVariables = {
  contentId: string;
  contentType: CommunityContentType;
  reaction?: Maybe<CommunityReaction>;
};
export type ReactToContentMutation = { reactToCommunityContent: Maybe<boolean> };

export type ReportContentMutationVariables = { input: ReportContentInput };
export type ReportContentMutation = {
  reportContent: Maybe<
    | { __typename: 'ReportContentSuccess'; success: Maybe<boolean> }
    | { __typename: 'UserHasAlreadyReportedContentError'; message: Maybe<string> }
  >;
};

export type ReportUserMutationVariables = { input: ReportUserInput };
export type ReportUserMutation = {
  reportUser: Maybe<
    | { __typename: 'ReportContentSuccess'; success: Maybe<boolean> }
    | { __typename: 'UserHasAlreadyReportedContentError'; message: Maybe<string> }
  >;
};

export type BlockUserMutationVariables = { userId: string };
export type BlockUserMutation = { blockUser: Maybe<boolean> };

export type PinPostMutationVariables = { postId: string };
export type PinPostMutation = {
  pinCommunityPost: Maybe<
    | { __typename: 'PinCommunityPostSuccess'; success: Maybe<boolean> }
    | { __typename: 'TooManyPinnedPostsError'; message: Maybe<string> }
  >;
};

export type UnpinPostMutationVariables = { postId: string };
export type UnpinPostMutation = { unpinCommunityPost: Maybe<boolean> };

export type TriggerViewCommunityUserDetailsMutationVariables = { userId: string; postId: string };
export type TriggerViewCommunityUserDetailsMutation = { triggerViewCommunityUserDetails: Maybe<boolean> };

export type GenerateCommunitySignedUploadUrlMutationVariables = { count?: Maybe<number> };
export type GenerateCommunitySignedUploadUrlMutation = {
  generateCommunitySignedUploadUrl: Maybe<
    Array<{
      __typename: 'CommunitySignedUploadUrl';
      url: Maybe<string>;
      key: Maybe<string>;
      fields: Maybe<Array<{ __typename: 'UploadFormField'; key: Maybe<string>; value: Maybe<string> }>>;
    }>
  >;
};

export type FollowSpaceMutationVariables = { spaceId: string };
export type FollowSpaceMutation = { followSpace: Maybe<CommunitySpaceFollowingStatusFragment> };

export type UnfollowSpaceMutationVariables = { spaceId: string };
export type UnfollowSpaceMutation = { unfollowSpace: Maybe<CommunitySpaceFollowingStatusFragment> };

export type PinSpaceMutationVariables = { spaceId: string };
export type PinSpaceMutation = { pinSpace: Maybe<CommunitySpaceFollowingStatusFragment> };

export type UnpinSpaceMutationVariables = { spaceId: string };
export type UnpinSpaceMutation = { unpinSpace: Maybe<CommunitySpaceFollowingStatusFragment> };

export type ProcessCommunityFeedViewedPostsMutationVariables = { viewedPosts: Array<string> };
export type ProcessCommunityFeedViewedPostsMutation = { processCommunityFeedViewedPosts: Maybe<boolean> };

export type MarkCommunityFeatureTourCompleteMutationVariables = Record<string, never>;
export type MarkCommunityFeatureTourCompleteMutation = { markCommunityV2FeatureTourComplete: Maybe<boolean> };

export type OnboardUserToCommunityMutationVariables = Record<string, never>;
export type OnboardUserToCommunityMutation = { onboardUserToCommunity: Maybe<boolean> };

export type GetInstantWorkoutSummariesQueryVariables = { input: GetInstantWorkoutsInput };
export type GetInstantWorkoutSummariesQuery = { getInstantWorkouts: Maybe<Array<FullInstantWorkoutFragment>> };

export type GetFullInstantWorkoutQueryVariables = { input: GetInstantWorkoutsInput };
export type GetFullInstantWorkoutQuery = {
  getInstantWorkouts: Maybe<Array<FullInstantWorkoutFragment>>;
  userProfile: Maybe<{ __typename: 'User'; id: string; unitOfMeasurementV2: Maybe<UnitOfMeasurementV2> }>;
};

export type GetRunWorkoutRecommendationsQueryVariables = { input: GetRunWorkoutRecommendationsInput };
export type GetRunWorkoutRecommendationsQuery = {
  getRunWorkoutRecommendations: Maybe<
    Array<{
      __typename: 'Day';
      id: string;
      runType: Maybe<RunType>;
      runTitle: Maybe<string>;
      distanceFormatted: Maybe<string>;
      durationFormatted: Maybe<string>;
      description: Maybe<string>;
      focusType: Maybe<WorkoutFocusType>;
      comment: Maybe<string>;
      isInstant: Maybe<boolean>;
      outdoor: Maybe<{
        __typename: 'Speed';
        id: string;
        stepsV2: Maybe<Array<StepsRecursiveFragment>>;
        description: Maybe<string>;
      }>;
      treadmill: Maybe<{
        __typename: 'Speed';
        id: string;
        stepsV2: Maybe<Array<StepsRecursiveFragment>>;
        description: Maybe<string>;
        assumedSpeedAfterWorkoutComplete: Maybe<number>;
      }>;
    }>
  >;
};

export type GetInstantWorkoutBenchmarkQueryVariables = Record<string, never>;
export type GetInstantWorkoutBenchmarkQuery = {
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    estimatedRaceTime: Maybe<string>;
    estimatedRaceTimeType: Maybe<EstimatedRaceTimeTypeV2>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      activeWeekIndex: Maybe<number>;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          estCurrentRaceTimesV2: Maybe<
            Array<{
              __typename: 'EstimatedRaceTimeV2';
              key: Maybe<EstimatedRaceTimeTypeV2>;
              secs: Maybe<number>;
              display: Maybe<string>;
            }>
          >;
        }>
      >;
    }>;
    runningModelVersion: Maybe<RunningModelVersion>;
    planV2: Maybe<{ __typename: 'PlanV2'; raceDistance: Maybe<number> }>;
  }>;
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    lastActive: Maybe<number>;
  }>;
};

export type GetWorkoutTypeMileageBoundsQueryVariables = { input: GetWorkoutTypeMileageBoundsInput };
export type GetWorkoutTypeMileageBoundsQuery = {
  getWorkoutTypeMileageBounds: Maybe<{ __typename: 'MileageBounds'; min: Maybe<number>; max: Maybe<number> }>;
};

export type SelectWorkoutRecommendationMutationVariables = { input: SelectWorkoutRecommendationInput };
export type SelectWorkoutRecommendationMutation = {
  selectWorkoutRecommendation: Maybe<{ __typename: 'Day'; id: string }>;
};

export type UpdateInstantWorkoutMutationVariables = { input: UpdateInstantWorkoutInput };
export type UpdateInstantWorkoutMutation = { updateInstantWorkout: Maybe<InstantWorkoutSummaryFragment> };

export type LinkInstantWorkoutMutationVariables = { input: LinkInstantWorkoutInput };
export type LinkInstantWorkoutMutation = { linkInstantWorkout: Maybe<{ __typename: 'Activity'; id: string }> };

export type UnlinkInstantWorkoutMutationVariables = { input: UnlinkInstantWorkoutInput };
export type UnlinkInstantWorkoutMutation = { unlinkInstantWorkout: Maybe<{ __typename: 'Activity'; id: string }> };

export type DeleteInstantWorkoutMutationVariables = { input: DeleteInstantWorkoutInput };
export type DeleteInstantWorkoutMutation = { deleteInstantWorkout: Maybe<boolean> };

export type GetNotificationsQueryVariables = { input: GetNotificationsInput };
export type GetNotificationsQuery = {
  getNotifications: Maybe<{
    __typename: 'NotificationPage';
    notifications: Maybe<Array<CommunityReactionNotificationFragment | CommunityReplyNotificationFragment>>;
    unseenCount: Maybe<number>;
    hasMore: Maybe<boolean>;
  }>;
};

export type MarkNotificationAsReadMutationVariables = { id: string };
export type MarkNotificationAsReadMutation = {
  markNotificationAsRead: Maybe<CommunityReactionNotificationFragment | CommunityReplyNotificationFragment>;
};

export type MarkAllNotificationsAsSeenMutationVariables = Record<string, never>;
export type MarkAllNotificationsAsSeenMutation = { markAllNotificationsAsSeen: Maybe<boolean> };

export type MarkAllNotificationsAsSeenAndReadMutationVariables = Record<string, never>;
export type MarkAllNotificationsAsSeenAndReadMutation = { markAllNotificationsAsSeenAndRead: Maybe<boolean> };

export type GetPlanOverviewQueryVariables = Record<string, never>;
export type GetPlanOverviewQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    name: Maybe<string>;
    picture: Maybe<string>;
    affiliateCode: Maybe<string>;
    lastActive: Maybe<number>;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    limits: Maybe<{ __typename: 'UserLimits'; workoutsCompleted: Maybe<boolean>; plansCreated: Maybe<boolean> }>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planId: Maybe<string>;
    planVersion: Maybe<number>;
    customPlanName: Maybe<string>;
    sessionsPerWeek: Maybe<number>;
    upgradeRecommended: Maybe<boolean>;
    runningAbility: Maybe<Ability>;
    channel: Maybe<Channel>;
    createdOn: Maybe<number>;
    isActive: Maybe<boolean>;
    raceDay: Maybe<DaysOfWeek>;
    linked: Maybe<boolean>;
    longRun: Maybe<DaysOfWeek>;
    uomV2: Maybe<UnitOfMeasurementV2>;
    baseUOM: Maybe<UnitOfMeasurementV2>;
    speedTarget: Maybe<SpeedTarget>;
    estimatedRaceTime: Maybe<string>;
    estimatedRaceTimeType: Maybe<EstimatedRaceTimeTypeV2>;
    daysOfWeekRun: Maybe<Array<Maybe<DaysOfWeek>>>;
    runsPerWeek: Maybe<string>;
    raceDate: Maybe<string>;
    raceName: Maybe<string>;
    status: Maybe<OrderStatus>;
    mobilityDay: Maybe<DaysOfWeek>;
    pilatesDay: Maybe<DaysOfWeek>;
    terrain: Maybe<RaceTerrain>;
    trainingMode: Maybe<TrainingMode>;
    currentLongestRun: Maybe<string>;
    currentWeeklyMileage: Maybe<string>;
    startDate: Maybe<string>;
    engineVersion: Maybe<string>;
    adaptabilityStatus: Maybe<AdaptabilityStatus>;
    adaptabilityUpdateOffer: Maybe<{
      __typename: 'AdaptabilityUpdateOffer';
      timestamp: Maybe<number>;
      category: Maybe<AdaptabilityStatus>;
      paceShift: Maybe<number>;
    }>;
    planV2: Maybe<{
      __typename: 'PlanV2';
      id: string;
      introVideoYoutubeId: Maybe<string>;
      planLength: Maybe<number>;
      raceDistance: Maybe<number>;
      hasRace: Maybe<boolean>;
      salesline: Maybe<string>;
      description: Maybe<string>;
      iconText: Maybe<string>;
      color: Maybe<string>;
      imageId: Maybe<string>;
      shortPlanName: Maybe<string>;
      veryShortPlanName: Maybe<string>;
      raceDistName: Maybe<string>;
    }>;
    race: Maybe<{
      __typename: 'Race';
      id: string;
      enabled: Maybe<boolean>;
      author: Maybe<string>;
      bioLong: Maybe<string>;
      bioShort: Maybe<string>;
      city: Maybe<string>;
      country: Maybe<string>;
      date: Maybe<string>;
      distance: Maybe<string>;
      distanceValue: Maybe<number>;
      elevationGain: Maybe<number>;
      elevationProfile: Maybe<RaceTerrain>;
      image: Maybe<string>;
      imageUrl: Maybe<string>;
      name: Maybe<string>;
      participants: Maybe<number>;
      usersRegistered: Maybe<number>;
      website: Maybe<string>;
      raceUom: Maybe<UnitOfMeasurementV2>;
    }>;
    updateLimits: Maybe<{
      __typename: 'UpdateLimits';
      timeLimit: Maybe<boolean>;
      runningAbility: Maybe<boolean>;
      schedule: Maybe<boolean>;
      raceTime: Maybe<boolean>;
    }>;
    raceTimeUpdateOffer: Maybe<{
      __typename: 'RaceTimeUpdateOffer';
      key: Maybe<EstimatedRaceTimeTypeV2>;
      secs: Maybe<number>;
    }>;
    strengthAbility: Maybe<StrengthAbility>;
    strengthDaysAvailable: Maybe<Array<Maybe<DaysOfWeek>>>;
    strengthTimeAvailable: Maybe<string>;
    strengthGoal: Maybe<StrengthGoal>;
    equipmentAvailable: Maybe<Array<EquipmentType>>;
    runningModelVersion: Maybe<RunningModelVersion>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      completed: Maybe<boolean>;
      finishingAbilityV2: Maybe<Ability>;
      activeWeekIndex: Maybe<number>;
      availableSpeedUOMs: Maybe<Array<SpeedUom>>;
      estimatedRaceTimes: Maybe<Array<string>>;
      introComment: Maybe<string>;
      coaches: Maybe<Array<Coach>>;
      pdfTemplate: Maybe<string>;
      workoutIntroComments: Maybe<
        Array<{ __typename: 'WorkoutIntroCommentsTuple'; key: RunType; value: Maybe<string> }>
      >;
      introComments: Maybe<Array<{ __typename: 'IntroComment'; coach: Maybe<Coach>; comment: Maybe<string> }>>;
      predictedPlanTimes: Maybe<Array<{ __typename: 'PredictedPlanTime'; key: Maybe<string>; value: Maybe<string> }>>;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          title: Maybe<string>;
          weeklyComment: Maybe<string>;
          weeklyCommentCoach: Maybe<Coach>;
          weeklyArticle: Maybe<string>;
          weekIndex: Maybe<number>;
          completed: Maybe<boolean>;
          skipped: Maybe<boolean>;
          kelvoScore: Maybe<number>;
          totalDistance: Maybe<number>;
          totalDistanceFormatted: Maybe<string>;
          lockedV3: Maybe<{
            __typename: 'LockedV3';
            isLocked: Maybe<boolean>;
            lockedType: Maybe<LockedTypeV3>;
            unlockedInDays: Maybe<number>;
          }>;
          estCurrentRaceTimes: Maybe<
            Array<{
              __typename: 'EstimatedRaceTime';
              display: Maybe<string>;
              key: Maybe<EstimatedRaceTimeType>;
              secs: Maybe<number>;
            }>
          >;
          estCurrentRaceTimesV2: Maybe<
            Array<{
              __typename: 'EstimatedRaceTimeV2';
              key: Maybe<EstimatedRaceTimeTypeV2>;
              secs: Maybe<number>;
              display: Maybe<string>;
            }>
          >;
          days: Maybe<
            Array<
              | {
                  __typename: 'Day';
                  id: string;
                  completed: Maybe<boolean>;
                  runType: Maybe<RunType>;
                  runTitle: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  date: Maybe<string>;
                  terrain: Maybe<Terrain>;
                  preferredSpeedTarget: Maybe<SpeedTarget>;
                  watchScheduleDate: Maybe<string>;
                  scheduleDate: Maybe<string>;
                  distanceFormatted: Maybe<string>;
                  durationFormatted: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  originalDay: Maybe<DaysOfWeek>;
                  coach: Maybe<Coach>;
                  distance: Maybe<number>;
                  article: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                  garminUpdatedAt: Maybe<string>;
                  corosUpdatedAt: Maybe<string>;
                  suuntoUpdatedAt: Maybe<string>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        distance: Maybe<number>;
                        movingTime: Maybe<number>;
                        averageSpeed: Maybe<number>;
                      }>;
                      pbs: Maybe<Array<PbType>>;
                      recordType: Maybe<RecordType>;
                      routeSVG: Maybe<string>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                      duplicateActivitiesInfo: Maybe<
                        Array<{ __typename: 'DuplicateActivityInfo'; id: string; recordType: Maybe<RecordType> }>
                      >;
                    }>
                  >;
                  description: Maybe<string>;
                  comment: Maybe<string>;
                  outdoor: Maybe<{
                    __typename: 'Speed';
                    id: string;
                    description: Maybe<string>;
                    comment: Maybe<string>;
                    stepsV2: Maybe<Array<StepsRecursiveFragment>>;
                  }>;
                  treadmill: Maybe<{
                    __typename: 'Speed';
                    id: string;
                    description: Maybe<string>;
                    comment: Maybe<string>;
                    assumedSpeedAfterWorkoutComplete: Maybe<number>;
                    stepsV2: Maybe<Array<StepsRecursiveFragment>>;
                  }>;
                  warmUpRoutine: Maybe<WarmCoolRoutineFragment>;
                  coolDownRoutine: Maybe<WarmCoolRoutineFragment>;
                  currentEst5kTimeInSecs: Maybe<number>;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                }
              | {
                  __typename: 'DayMobility';
                  id: string;
                  mobilityTitle: Maybe<string>;
                  mobilityDescription: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  originalDay: Maybe<DaysOfWeek>;
                  durationFormatted: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  coach: Maybe<Coach>;
                  comment: Maybe<string>;
                  sessionLevel: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  date: Maybe<string>;
                  note: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        totalTime: Maybe<number>;
                        startTimestamp: Maybe<number>;
                      }>;
                      recordType: Maybe<RecordType>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                  videoId: Maybe<string>;
                  videoPath: Maybe<string>;
                  youtubeId: Maybe<string>;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                }
              | {
                  __typename: 'DayPilates';
                  id: string;
                  pilatesTitle: Maybe<string>;
                  pilatesDescription: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  originalDay: Maybe<DaysOfWeek>;
                  durationFormatted: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  coach: Maybe<Coach>;
                  comment: Maybe<string>;
                  sessionLevel: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                  date: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        totalTime: Maybe<number>;
                        startTimestamp: Maybe<number>;
                      }>;
                      recordType: Maybe<RecordType>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                  videoId: Maybe<string>;
                  videoPath: Maybe<string>;
                  youtubeId: Maybe<string>;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                }
              | {
                  __typename: 'DayStrength';
                  id: string;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  strengthType: Maybe<StrengthType>;
                  strengthTypeV2: Maybe<StrengthTypeV2>;
                  strengthTypeDisplay: Maybe<string>;
                  strengthTitle: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  originalDay: Maybe<DaysOfWeek>;
                  date: Maybe<string>;
                  durationFormatted: Maybe<string>;
                  strengthDescription: Maybe<string>;
                  completed: Maybe<boolean>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                  parts: Maybe<
                    Array<{
                      __typename: 'StrengthPart';
                      id: string;
                      partSets: Maybe<number>;
                      partCoach: Maybe<Coach>;
                      partComment: Maybe<string>;
                      exercises: Maybe<
                        Array<{
                          __typename: 'StrengthExercise';
                          id: string;
                          exerciseId: Maybe<string>;
                          exerciseTitle: Maybe<string>;
                          exerciseRequires: Maybe<EquipmentType>;
                          exerciseRequiresDisplay: Maybe<string>;
                          exerciseIsUnilateral: Maybe<boolean>;
                          exerciseDescription: Maybe<string>;
                          exerciseTip: Maybe<string>;
                          exerciseWeight: Maybe<string>;
                          exerciseVideo: Maybe<string>;
                          exerciseLottie: Maybe<string>;
                          exerciseGrades: Maybe<{
                            __typename: 'StrengthExerciseGrades';
                            gradeType: Maybe<GradeType>;
                            grades: Maybe<Array<string>>;
                            gradesV2: Maybe<Array<number>>;
                          }>;
                          timer: Maybe<number>;
                          note: Maybe<string>;
                        }>
                      >;
                    }>
                  >;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        totalTime: Maybe<number>;
                        startTimestamp: Maybe<number>;
                      }>;
                      recordType: Maybe<RecordType>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                }
              | { __typename: 'Rest'; id: string }
            >
          >;
          allowedUpdates: Maybe<{
            __typename: 'AllowedUpdates';
            currentLongestRun: Maybe<{
              __typename: 'MileageBounds';
              default: Maybe<number>;
              max: Maybe<number>;
              min: Maybe<number>;
            }>;
            currentWeeklyMileage: Maybe<{
              __typename: 'MileageBounds';
              default: Maybe<number>;
              max: Maybe<number>;
              min: Maybe<number>;
            }>;
            goalRaceDate: Maybe<{ __typename: 'DateBounds'; min: Maybe<string>; max: Maybe<string> }>;
            planStartDate: Maybe<{ __typename: 'DateBounds'; min: Maybe<string>; max: Maybe<string> }>;
            planLength: Maybe<{ __typename: 'WeekBounds'; min: Maybe<number>; max: Maybe<number> }>;
            runningAbility: Maybe<Array<Ability>>;
            terrain: Maybe<Array<Terrain>>;
          }>;
        }>
      >;
    }>;
    sharedOrderMetrics: Maybe<{
      __typename: 'SharedOrderMetrics';
      orderSharedCount: Maybe<number>;
      sharedWithProfilePictures: Maybe<Array<string>>;
    }>;
  }>;
};

export type GetShortPlanNameQueryVariables = Record<string, never>;
export type GetShortPlanNameQuery = {
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planV2: Maybe<{ __typename: 'PlanV2'; id: string; veryShortPlanName: Maybe<string> }>;
  }>;
};

export type GetPlanIdQueryVariables = Record<string, never>;
export type GetPlanIdQuery = { getActiveOrderV2: Maybe<{ __typename: 'Order'; id: string; planId: Maybe<string> }> };

export type GetPlanMetadataQueryVariables = Record<string, never>;
export type GetPlanMetadataQuery = {
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planId: Maybe<string>;
    customPlanName: Maybe<string>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      weeks: Maybe<Array<{ __typename: 'Week'; id: string; title: Maybe<string> }>>;
    }>;
  }>;
};

export type GetIntroWorkoutsQueryVariables = Record<string, never>;
export type GetIntroWorkoutsQuery = {
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      workoutIntroComments: Maybe<
        Array<{ __typename: 'WorkoutIntroCommentsTuple'; key: RunType; value: Maybe<string> }>
      >;
    }>;
  }>;
};

export type GetPlanOverviewPdfQueryVariables = Record<string, never>;
export type GetPlanOverviewPdfQuery = {
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planOverviewPdfUrl: Maybe<string>;
    planId: Maybe<string>;
    customPlanName: Maybe<string>;
    planV2: Maybe<{ __typename: 'PlanV2'; id: string; shortPlanName: Maybe<string> }>;
  }>;
};

export type GetPlanCongratulationsQueryVariables = Record<string, never>;
export type GetPlanCongratulationsQuery = {
  userProfile: Maybe<{ __typename: 'User'; id: string; name: Maybe<string> }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    estimatedRaceTimeType: Maybe<EstimatedRaceTimeTypeV2>;
    runsPerWeek: Maybe<string>;
    longRun: Maybe<DaysOfWeek>;
    raceDay: Maybe<DaysOfWeek>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      activeWeekIndex: Maybe<number>;
      predictedPlanTimes: Maybe<Array<{ __typename: 'PredictedPlanTime'; key: Maybe<string>; value: Maybe<string> }>>;
      finishingAbilityV2: Maybe<Ability>;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          estCurrentRaceTimesV2: Maybe<
            Array<{
              __typename: 'EstimatedRaceTimeV2';
              key: Maybe<EstimatedRaceTimeTypeV2>;
              secs: Maybe<number>;
              display: Maybe<string>;
            }>
          >;
        }>
      >;
    }>;
  }>;
  plansV2: Maybe<
    Array<{
      __typename: 'PlanV2';
      id: string;
      planLength: Maybe<number>;
      raceDistance: Maybe<number>;
      dontStopNowText: Maybe<string>;
      description: Maybe<string>;
      iconText: Maybe<string>;
      color: Maybe<string>;
      imageId: Maybe<string>;
      salesline: Maybe<string>;
      shortPlanName: Maybe<string>;
    }>
  >;
};

export type PollOrderStatusQueryVariables = { orderId: string };
export type PollOrderStatusQuery = {
  getOrderInfo: Maybe<{ __typename: 'Order'; id: string; status: Maybe<OrderStatus> }>;
};

export type AllOrdersQueryVariables = Record<string, never>;
export type AllOrdersQuery = {
  getAllOrders: Maybe<
    Array<{
      __typename: 'OrderSummary';
      id: string;
      planId: Maybe<string>;
      completed: Maybe<boolean>;
      createdOn: Maybe<number>;
      customPlanName: Maybe<string>;
      disabled: Maybe<boolean>;
      runningModelVersion: Maybe<RunningModelVersion>;
      plan: Maybe<{
        __typename: 'PlanV2';
        id: string;
        planLength: Maybe<number>;
        raceDistance: Maybe<number>;
        iconText: Maybe<string>;
        color: Maybe<string>;
        imageId: Maybe<string>;
        shortPlanName: Maybe<string>;
      }>;
      race: Maybe<{ __typename: 'Race'; id: string; image: Maybe<string>; imageUrl: Maybe<string> }>;
    }>
  >;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planId: Maybe<string>;
    customPlanName: Maybe<string>;
    disabled: Maybe<boolean>;
    runningModelVersion: Maybe<RunningModelVersion>;
    planV2: Maybe<{
      __typename: 'PlanV2';
      id: string;
      planLength: Maybe<number>;
      raceDistance: Maybe<number>;
      iconText: Maybe<string>;
      color: Maybe<string>;
      imageId: Maybe<string>;
      shortPlanName: Maybe<string>;
    }>;
    race: Maybe<{ __typename: 'Race'; id: string; image: Maybe<string>; imageUrl: Maybe<string> }>;
  }>;
};

export type HasV1OrdersQueryVariables = Record<string, never>;
export type HasV1OrdersQuery = { hasV1Orders: Maybe<boolean> };

export type GetUserOnboardingDefaultsQueryVariables = Record<string, never>;
export type GetUserOnboardingDefaultsQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    name: Maybe<string>;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    speedTarget: Maybe<SpeedTarget>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    runningAbility: Maybe<Ability>;
    estimatedRaceTime: Maybe<string>;
    estimatedRaceTimeType: Maybe<EstimatedRaceTimeTypeV2>;
    runsPerWeek: Maybe<string>;
    daysOfWeekRun: Maybe<Array<Maybe<DaysOfWeek>>>;
    longRun: Maybe<DaysOfWeek>;
    plan: Maybe<{ __typename: 'Plan'; id: string; completed: Maybe<boolean>; finishingAbilityV2: Maybe<Ability> }>;
  }>;
};

export type GetUserUomQueryVariables = Record<string, never>;
export type GetUserUomQuery = {
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    baseUOM: Maybe<UnitOfMeasurementV2>;
    plan: Maybe<{ __typename: 'Plan'; id: string; availableSpeedUOMs: Maybe<Array<SpeedUom>> }>;
  }>;
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    speedTarget: Maybe<SpeedTarget>;
  }>;
};

export type GetV2EngineVersionQueryVariables = Record<string, never>;
export type GetV2EngineVersionQuery = {
  getEngineVersion: Maybe<number>;
  getAppConfig: Maybe<{ __typename: 'AppConfig'; platform: Maybe<string>; latestEngineVersion: Maybe<number> }>;
};

export type GetPlansQueryVariables = Record<string, never>;
export type GetPlansQuery = {
  plansV2: Maybe<
    Array<{
      __typename: 'PlanV2';
      id: string;
      planLength: Maybe<number>;
      raceDistance: Maybe<number>;
      description: Maybe<string>;
      excludedAbilities: Maybe<Array<Ability>>;
      enabledInApp: Maybe<boolean>;
      iconText: Maybe<string>;
      color: Maybe<string>;
      imageId: Maybe<string>;
      salesline: Maybe<string>;
      shortPlanName: Maybe<string>;
    }>
  >;
};

export type GetPlansV3QueryVariables = Record<string, never>;
export type GetPlansV3Query = {
  plansV3: Maybe<
    Array<{
      __typename: 'PlanV2';
      id: string;
      planLength: Maybe<number>;
      raceDistance: Maybe<number>;
      description: Maybe<string>;
      excludedAbilities: Maybe<Array<Ability>>;
      enabledInApp: Maybe<boolean>;
      iconText: Maybe<string>;
      color: Maybe<string>;
      imageId: Maybe<string>;
      salesline: Maybe<string>;
      shortPlanName: Maybe<string>;
    }>
  >;
};

export type GetPlansRaceDistQueryVariables = Record<string, never>;
export type GetPlansRaceDistQuery = {
  plansV3: Maybe<Array<{ __typename: 'PlanV2'; id: string; raceDistance: Maybe<number> }>>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planV2: Maybe<{ __typename: 'PlanV2'; id: string; raceDistance: Maybe<number> }>;
  }>;
};

export type GetPlansHasRaceQueryVariables = Record<string, never>;
export type GetPlansHasRaceQuery = {
  plansV3: Maybe<
    Array<{
      __typename: 'PlanV2';
      id: string;
      raceDistName: Maybe<string>;
      hasRace: Maybe<boolean>;
      planLength: Maybe<number>;
    }>
  >;
};

export type GetYourPlanIsReadyScreenDataQueryVariables = Record<string, never>;
export type GetYourPlanIsReadyScreenDataQuery = {
  plansV3: Maybe<
    Array<{
      __typename: 'PlanV2';
      id: string;
      planLength: Maybe<number>;
      raceDistance: Maybe<number>;
      description: Maybe<string>;
      excludedAbilities: Maybe<Array<Ability>>;
      enabledInApp: Maybe<boolean>;
      iconText: Maybe<string>;
      color: Maybe<string>;
      imageId: Maybe<string>;
      salesline: Maybe<string>;
      shortPlanName: Maybe<string>;
    }>
  >;
  userProfile: Maybe<{ __typename: 'User'; id: string; unitOfMeasurementV2: Maybe<UnitOfMeasurementV2> }>;
};

export type GetPlanMetaDataQueryVariables = { planMetadataInput: GetPlanMetadataInput };
export type GetPlanMetaDataQuery = {
  getPlanMetadata: Maybe<{
    __typename: 'PlanV2';
    id: string;
    planLength: Maybe<number>;
    raceDistance: Maybe<number>;
    description: Maybe<string>;
    excludedAbilities: Maybe<Array<Ability>>;
    enabledInApp: Maybe<boolean>;
    iconText: Maybe<string>;
    color: Maybe<string>;
    imageId: Maybe<string>;
    salesline: Maybe<string>;
    shortPlanName: Maybe<string>;
  }>;
};

export type GetPlanReadyOnboardingScreenQueryVariables = { id: string; planMetadataInput: GetPlanMetadataInput };
export type GetPlanReadyOnboardingScreenQuery = {
  getRace: Maybe<{
    __typename: 'Race';
    id: string;
    enabled: Maybe<boolean>;
    author: Maybe<string>;
    bioLong: Maybe<string>;
    bioShort: Maybe<string>;
    city: Maybe<string>;
    country: Maybe<string>;
    date: Maybe<string>;
    distance: Maybe<string>;
    distanceValue: Maybe<number>;
    elevationGain: Maybe<number>;
    elevationProfile: Maybe<RaceTerrain>;
    image: Maybe<string>;
    imageLowResUrl: Maybe<string>;
    imageUrl: Maybe<string>;
    name: Maybe<string>;
    participants: Maybe<number>;
    usersRegistered: Maybe<number>;
    website: Maybe<string>;
    raceUom: Maybe<UnitOfMeasurementV2>;
  }>;
  getPlanMetadata: Maybe<{
    __typename: 'PlanV2';
    id: string;
    planLength: Maybe<number>;
    raceDistance: Maybe<number>;
    description: Maybe<string>;
    excludedAbilities: Maybe<Array<Ability>>;
    enabledInApp: Maybe<boolean>;
    iconText: Maybe<string>;
    color: Maybe<string>;
    imageId: Maybe<string>;
    salesline: Maybe<string>;
    shortPlanName: Maybe<string>;
  }>;
};

export type GetRecommendationsQueryVariables = { goal: Goal; ability: Ability };
export type GetRecommendationsQuery = {
  getRecommendations: Maybe<Array<string>>;
  plansV2: Maybe<
    Array<{
      __typename: 'PlanV2';
      id: string;
      planLength: Maybe<number>;
      raceDistance: Maybe<number>;
      hasRace: Maybe<boolean>;
      description: Maybe<string>;
      iconText: Maybe<string>;
      color: Maybe<string>;
      imageId: Maybe<string>;
      salesline: Maybe<string>;
      shortPlanName: Maybe<string>;
      raceDistName: Maybe<string>;
      enabledInApp: Maybe<boolean>;
    }>
  >;
};

export type GetAbilitiesQueryVariables = { goal: Goal };
export type GetAbilitiesQuery = { getAbilities: Maybe<Array<Ability>> };

export type GetNewPlanAbilitiesQueryVariables = { goal: Goal };
export type GetNewPlanAbilitiesQuery = {
  getAbilities: Maybe<Array<Ability>>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    runningAbility: Maybe<Ability>;
    plan: Maybe<{ __typename: 'Plan'; completed: Maybe<boolean>; finishingAbilityV2: Maybe<Ability> }>;
  }>;
};

export type GetAllowedAbilitiesQueryVariables = { input: GetAllowedAbilitiesInput };
export type GetAllowedAbilitiesQuery = { getAllowedAbilities: Maybe<Array<Ability>> };

export type GetAllowedStartDatesQueryVariables = { input: GetAllowedStartDatesInput };
export type GetAllowedStartDatesQuery = {
  getAllowedStartDates: Maybe<{ __typename: 'DateBounds'; min: Maybe<string>; max: Maybe<string> }>;
};

export type GetAllowedNumberOfWeeksQueryVariables = { input: GetAllowedNumberOfWeeksInput };
export type GetAllowedNumberOfWeeksQuery = {
  getAllowedNumberOfWeeks: Maybe<{ __typename: 'WeekBounds'; min: Maybe<number>; max: Maybe<number> }>;
};

export type GetAdvancedSettingsDefaultsQueryVariables = { defaultMileagesInput: GetUserDefaultMileagesInput };
export type GetAdvancedSettingsDefaultsQuery = {
  getUserDefaultMileages: Maybe<{
    __typename: 'UserDefaultMileages';
    totalWeekly: Maybe<{ __typename: 'MileageBounds'; min: Maybe<number>; max: Maybe<number>; default: Maybe<number> }>;
    longRun: Maybe<{ __typename: 'MileageBounds'; min: Maybe<number>; max: Maybe<number>; default: Maybe<number> }>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    runningAbility: Maybe<Ability>;
    trainingMode: Maybe<TrainingMode>;
    currentLongestRun: Maybe<string>;
    currentWeeklyMileage: Maybe<string>;
  }>;
};

export type GetSharePlanDetailsV3QueryVariables = { input: GetSharePlanDetailsInputV2 };
export type GetSharePlanDetailsV3Query = {
  getSharePlanDetailsV3: Maybe<{
    __typename: 'SharePlanDetails';
    ownerName: Maybe<string>;
    ownerPicture: Maybe<string>;
    race: Maybe<{
      __typename: 'Race';
      id: string;
      enabled: Maybe<boolean>;
      author: Maybe<string>;
      bioLong: Maybe<string>;
      bioShort: Maybe<string>;
      city: Maybe<string>;
      country: Maybe<string>;
      date: Maybe<string>;
      distance: Maybe<string>;
      distanceValue: Maybe<number>;
      elevationGain: Maybe<number>;
      elevationProfile: Maybe<RaceTerrain>;
      image: Maybe<string>;
      imageUrl: Maybe<string>;
      name: Maybe<string>;
      participants: Maybe<number>;
      usersRegistered: Maybe<number>;
      website: Maybe<string>;
      raceUom: Maybe<UnitOfMeasurementV2>;
    }>;
    plan: Maybe<{
      __typename: 'PlanV2';
      id: string;
      introVideoYoutubeId: Maybe<string>;
      planLength: Maybe<number>;
      raceDistance: Maybe<number>;
      hasRace: Maybe<boolean>;
      salesline: Maybe<string>;
      description: Maybe<string>;
      iconText: Maybe<string>;
      color: Maybe<string>;
      imageId: Maybe<string>;
      shortPlanName: Maybe<string>;
      veryShortPlanName: Maybe<string>;
      raceDistName: Maybe<string>;
    }>;
    orderDetails: Maybe<{
      __typename: 'SharedOrderDetails';
      orderId: Maybe<string>;
      raceDay: Maybe<DaysOfWeek>;
      raceDate: Maybe<string>;
      customPlanName: Maybe<string>;
      longRun: Maybe<DaysOfWeek>;
      runsPerWeek: Maybe<string>;
      daysOfWeekRun: Maybe<Array<Maybe<DaysOfWeek>>>;
      runningAbility: Maybe<Ability>;
      estimatedRaceTime: Maybe<string>;
      runningModelVersion: Maybe<RunningModelVersion>;
      terrain: Maybe<RaceTerrain>;
      trainingMode: Maybe<TrainingMode>;
      planStartDate: Maybe<string>;
      goalRaceDistance: Maybe<number>;
      currentWeeklyMileage: Maybe<string>;
      currentLongestRun: Maybe<string>;
    }>;
  }>;
};

export type GetAdvancedSettingsPlanEditDataQueryVariables = { defaultMileagesInput: GetUserDefaultMileagesInput };
export type GetAdvancedSettingsPlanEditDataQuery = {
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    runningAbility: Maybe<Ability>;
    trainingMode: Maybe<TrainingMode>;
    currentLongestRun: Maybe<string>;
    currentWeeklyMileage: Maybe<string>;
  }>;
  getUserDefaultMileages: Maybe<{
    __typename: 'UserDefaultMileages';
    totalWeekly: Maybe<{ __typename: 'MileageBounds'; min: Maybe<number>; max: Maybe<number>; default: Maybe<number> }>;
    longRun: Maybe<{ __typename: 'MileageBounds'; min: Maybe<number>; max: Maybe<number>; default: Maybe<number> }>;
  }>;
};

export type GetAllowedNumberOfWeeksPlanEditQueryVariables = { input: GetAllowedNumberOfWeeksInput };
export type GetAllowedNumberOfWeeksPlanEditQuery = {
  getAllowedNumberOfWeeks: Maybe<{ __typename: 'WeekBounds'; min: Maybe<number>; max: Maybe<number> }>;
};

export type GetHowLongPlanPlanEditScreenDataQueryVariables = Record<string, never>;
export type GetHowLongPlanPlanEditScreenDataQuery = {
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    plan: Maybe<{ __typename: 'Plan'; activeWeekIndex: Maybe<number> }>;
  }>;
};

export type GetPlanStartDateConstraintsQueryVariables = {
  allowedStartDateInput: GetAllowedStartDatesInput;
  allowedNumberOfWeeksInput: GetAllowedNumberOfWeeksInput;
};
export type GetPlanStartDateConstraintsQuery = {
  getAllowedStartDates: Maybe<{ __typename: 'DateBounds'; min: Maybe<string>; max: Maybe<string> }>;
  getAllowedNumberOfWeeks: Maybe<{ __typename: 'WeekBounds'; min: Maybe<number>; max: Maybe<number> }>;
};

export type GetPlanStartDatePlanEditDataQueryVariables = Record<string, never>;
export type GetPlanStartDatePlanEditDataQuery = {
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    plan: Maybe<{ __typename: 'Plan'; activeWeekIndex: Maybe<number> }>;
  }>;
};

export type GetWhatWhatEquipmentDataQueryVariables = Record<string, never>;
export type GetWhatWhatEquipmentDataQuery = {
  getActiveOrderV2: Maybe<{ __typename: 'Order'; id: string; equipmentAvailable: Maybe<Array<EquipmentType>> }>;
};

export type GetWhatStrengthDaysDataQueryVariables = Record<string, never>;
export type GetWhatStrengthDaysDataQuery = {
  getActiveOrderV2: Maybe<{ __typename: 'Order'; id: string; strengthDaysAvailable: Maybe<Array<Maybe<DaysOfWeek>>> }>;
};

export type GetWhatDaysDataQueryVariables = Record<string, never>;
export type GetWhatDaysDataQuery = {
  getActiveOrderV2: Maybe<{ __typename: 'Order'; id: string; daysOfWeekRun: Maybe<Array<Maybe<DaysOfWeek>>> }>;
};

export type GetEditAbilitiesDataQueryVariables = Record<string, never>;
export type GetEditAbilitiesDataQuery = {
  plansV3: Maybe<Array<{ __typename: 'PlanV2'; id: string; excludedAbilities: Maybe<Array<Ability>> }>>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    runsPerWeek: Maybe<string>;
    runningModelVersion: Maybe<RunningModelVersion>;
    terrain: Maybe<RaceTerrain>;
    trainingMode: Maybe<TrainingMode>;
    currentLongestRun: Maybe<string>;
    currentWeeklyMileage: Maybe<string>;
    startDate: Maybe<string>;
    raceDate: Maybe<string>;
    longRun: Maybe<DaysOfWeek>;
    runningAbility: Maybe<Ability>;
    planV2: Maybe<{ __typename: 'PlanV2'; raceDistance: Maybe<number> }>;
  }>;
};

export type GetActveOrderScheduleDataQueryVariables = Record<string, never>;
export type GetActveOrderScheduleDataQuery = {
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    longRun: Maybe<DaysOfWeek>;
    raceDay: Maybe<DaysOfWeek>;
    raceDate: Maybe<string>;
    raceName: Maybe<string>;
  }>;
};

export type GetV2EnginePlanConfigDataQueryVariables = {
  defaultMileagesInput: GetUserDefaultMileagesInput;
  allowedAbilitiesInput: GetAllowedAbilitiesInput;
};
export type GetV2EnginePlanConfigDataQuery = {
  getUserDefaultMileages: Maybe<{
    __typename: 'UserDefaultMileages';
    totalWeekly: Maybe<{ __typename: 'MileageBounds'; min: Maybe<number>; max: Maybe<number>; default: Maybe<number> }>;
    longRun: Maybe<{ __typename: 'MileageBounds'; min: Maybe<number>; max: Maybe<number>; default: Maybe<number> }>;
  }>;
  getAllowedAbilities: Maybe<Array<Ability>>;
};

export type GetEstimatedRaceTimeQueryVariables = { input: GetEstimatedRaceTimeInput };
export type GetEstimatedRaceTimeQuery = {
  getEstimatedRaceTime: Maybe<{ __typename: 'EstimatedRaceTimeResult'; estimatedRaceTime: Maybe<Array<number>> }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planV2: Maybe<{
      __typename: 'PlanV2';
      iconText: Maybe<string>;
      color: Maybe<string>;
      shortPlanName: Maybe<string>;
    }>;
  }>;
};

export type CreateSubOrderMutationVariables = { input: CreateSubOrderInputV2 };
export type CreateSubOrderMutation = {
  createSubOrderV2: Maybe<{ __typename: 'User'; id: string; activeOrder: Maybe<string> }>;
};

export type UpdateParametersMutationVariables = { input: UpdateParametersInput };
export type UpdateParametersMutation = {
  updateParameters: Maybe<
    | {
        __typename: 'Order';
        id: string;
        status: Maybe<OrderStatus>;
        runningAbility: Maybe<Ability>;
        estimatedRaceTime: Maybe<string>;
        estimatedRaceTimeType: Maybe<EstimatedRaceTimeTypeV2>;
        daysOfWeekRun: Maybe<Array<Maybe<DaysOfWeek>>>;
        runsPerWeek: Maybe<string>;
      }
    | { __typename: 'UpdateOrderEditLimit' | 'UpdateOrderTimeLimit'; message: Maybe<string> }
  >;
};

export type UpdateStrengthV2MutationVariables = { input: UpdateStrengthInput };
export type UpdateStrengthV2Mutation = {
  updateStrengthV2: Maybe<{
    __typename: 'Order';
    id: string;
    status: Maybe<OrderStatus>;
    strengthAbility: Maybe<StrengthAbility>;
    strengthDaysAvailable: Maybe<Array<Maybe<DaysOfWeek>>>;
    sessionsPerWeek: Maybe<number>;
    equipmentAvailable: Maybe<Array<EquipmentType>>;
  }>;
};

export type UpdateMobilityPilatesMutationVariables = { input: UpdateMobilityPilatesInput };
export type UpdateMobilityPilatesMutation = {
  updateMobilityPilates: Maybe<{
    __typename: 'Order';
    id: string;
    status: Maybe<OrderStatus>;
    pilatesDay: Maybe<DaysOfWeek>;
    mobilityDay: Maybe<DaysOfWeek>;
  }>;
};

export type UpdateCustomPlanNameMutationVariables = { input: UpdateCustomPlanNameInput };
export type UpdateCustomPlanNameMutation = {
  updateCustomPlanName: Maybe<{ __typename: 'Order'; id: string; customPlanName: Maybe<string> }>;
};

export type RemoveRaceTimeOfferMutationVariables = Record<string, never>;
export type RemoveRaceTimeOfferMutation = {
  removeRaceTimeUpdateOffer: Maybe<{
    __typename: 'Order';
    id: string;
    raceTimeUpdateOffer: Maybe<{
      __typename: 'RaceTimeUpdateOffer';
      key: Maybe<EstimatedRaceTimeTypeV2>;
      secs: Maybe<number>;
    }>;
  }>;
};

export type RemovePaceAdaptabilityOfferMutationVariables = Record<string, never>;
export type RemovePaceAdaptabilityOfferMutation = {
  removeAdaptabilityUpdateOffer: Maybe<{
    __typename: 'Order';
    id: string;
    adaptabilityStatus: Maybe<AdaptabilityStatus>;
    adaptabilityUpdateOffer: Maybe<{
      __typename: 'AdaptabilityUpdateOffer';
      userId: Maybe<string>;
      timestamp: Maybe<number>;
      category: Maybe<AdaptabilityStatus>;
      paceShift: Maybe<number>;
    }>;
  }>;
};

export type SkipToWeekMutationVariables = { input: SkipToWeekInput };
export type SkipToWeekMutation = {
  skipToWeek: Maybe<
    | {
        __typename: 'Order';
        id: string;
        plan: Maybe<{
          __typename: 'Plan';
          id: string;
          activeWeekIndex: Maybe<number>;
          weeks: Maybe<
            Array<{
              __typename: 'Week';
              id: string;
              weekIndex: Maybe<number>;
              days: Maybe<
                Array<
                  | {
                      __typename: 'Day' | 'DayMobility' | 'DayPilates' | 'DayStrength';
                      id: string;
                      completed: Maybe<boolean>;
                      lockedV3: Maybe<{
                        __typename: 'LockedV3';
                        isLocked: Maybe<boolean>;
                        lockedType: Maybe<LockedTypeV3>;
                        unlockedInDays: Maybe<number>;
                      }>;
                      skipped: Maybe<boolean>;
                    }
                  | { __typename: 'Rest'; id: string }
                >
              >;
              lockedV3: Maybe<{
                __typename: 'LockedV3';
                isLocked: Maybe<boolean>;
                lockedType: Maybe<LockedTypeV3>;
                unlockedInDays: Maybe<number>;
              }>;
              skipped: Maybe<boolean>;
              completed: Maybe<boolean>;
            }>
          >;
        }>;
        updateLimits: Maybe<{
          __typename: 'UpdateLimits';
          timeLimit: Maybe<boolean>;
          runningAbility: Maybe<boolean>;
          schedule: Maybe<boolean>;
          raceTime: Maybe<boolean>;
        }>;
      }
    | { __typename: 'UpdateOrderEditLimit' | 'UpdateOrderTimeLimit'; message: Maybe<string> }
  >;
};

export type UpgradeOrderMutationVariables = { input: UpgradeOrderInput };
export type UpgradeOrderMutation = {
  upgradeOrder: Maybe<{
    __typename: 'Order';
    id: string;
    status: Maybe<OrderStatus>;
    upgradeRecommended: Maybe<boolean>;
  }>;
};

export type RestartCurrentPlanMutationVariables = Record<string, never>;
export type RestartCurrentPlanMutation = { restartCurrentPlan: Maybe<{ __typename: 'Order'; id: string }> };

export type MigrateOrdersToV2MutationVariables = Record<string, never>;
export type MigrateOrdersToV2Mutation = {
  migrateOrdersToV2: Maybe<{ __typename: 'Order'; id: string; status: Maybe<OrderStatus> }>;
};

export type SwitchOrderMutationVariables = { input: SwitchOrderInput };
export type SwitchOrderMutation = {
  switchOrder: Maybe<{ __typename: 'User'; id: string; activeOrder: Maybe<string> }>;
};

export type DisableOrderMutationVariables = { input: DisableOrderInput };
export type DisableOrderMutation = {
  disableOrder: Maybe<{ __typename: 'OrderSummary'; id: string; disabled: Maybe<boolean> }>;
};

export type GetRaceIndexConfigQueryVariables = Record<string, never>;
export type GetRaceIndexConfigQuery = {
  getRaceIndexConfig: Maybe<Array<{ __typename: 'ConfigFile'; content: Maybe<string>; filename: Maybe<string> }>>;
};

export type GetMostPopularRacesQueryVariables = { countryCode: string };
export type GetMostPopularRacesQuery = {
  getMostPopularRaces: Maybe<
    Array<{
      __typename: 'Race';
      id: string;
      author: Maybe<string>;
      enabled: Maybe<boolean>;
      city: Maybe<string>;
      country: Maybe<string>;
      date: Maybe<string>;
      distance: Maybe<string>;
      elevationProfile: Maybe<RaceTerrain>;
      name: Maybe<string>;
      imageLowResUrl: Maybe<string>;
      imageUrl: Maybe<string>;
    }>
  >;
};

export type GetRaceQueryVariables = { id: string };
export type GetRaceQuery = {
  getRace: Maybe<{
    __typename: 'Race';
    id: string;
    enabled: Maybe<boolean>;
    author: Maybe<string>;
    bioLong: Maybe<string>;
    bioShort: Maybe<string>;
    city: Maybe<string>;
    country: Maybe<string>;
    date: Maybe<string>;
    distance: Maybe<string>;
    distanceValue: Maybe<number>;
    elevationGain: Maybe<number>;
    elevationProfile: Maybe<RaceTerrain>;
    image: Maybe<string>;
    imageLowResUrl: Maybe<string>;
    imageUrl: Maybe<string>;
    name: Maybe<string>;
    participants: Maybe<number>;
    usersRegistered: Maybe<number>;
    website: Maybe<string>;
    raceUom: Maybe<UnitOfMeasurementV2>;
  }>;
};

export type GetRacesQueryVariables = { raceIds: Array<Maybe<string>> };
export type GetRacesQuery = {
  userProfile: Maybe<{ __typename: 'User'; id: string; unitOfMeasurementV2: Maybe<UnitOfMeasurementV2> }>;
  getRaces: Maybe<
    Array<{
      __typename: 'Race';
      id: string;
      enabled: Maybe<boolean>;
      author: Maybe<string>;
      bioLong: Maybe<string>;
      bioShort: Maybe<string>;
      city: Maybe<string>;
      country: Maybe<string>;
      date: Maybe<string>;
      distance: Maybe<string>;
      distanceValue: Maybe<number>;
      elevationGain: Maybe<number>;
      elevationProfile: Maybe<RaceTerrain>;
      image: Maybe<string>;
      imageLowResUrl: Maybe<string>;
      imageUrl: Maybe<string>;
      name: Maybe<string>;
      participants: Maybe<number>;
      usersRegistered: Maybe<number>;
      website: Maybe<string>;
      raceUom: Maybe<UnitOfMeasurementV2>;
    }>
  >;
};

export type GetCreateRaceScreenDataQueryVariables = Record<string, never>;
export type GetCreateRaceScreenDataQuery = {
  getEngineVersion: Maybe<number>;
  getAppConfig: Maybe<{ __typename: 'AppConfig'; platform: Maybe<string>; latestEngineVersion: Maybe<number> }>;
  userProfile: Maybe<{ __typename: 'User'; id: string; unitOfMeasurementV2: Maybe<UnitOfMeasurementV2> }>;
};

export type CreateRaceMutationVariables = { input: CreateRaceInput };
export type CreateRaceMutation = {
  createRace: Maybe<{
    __typename: 'Race';
    city: Maybe<string>;
    country: Maybe<string>;
    date: Maybe<string>;
    distance: Maybe<string>;
    enabled: Maybe<boolean>;
    id: string;
    name: Maybe<string>;
    author: Maybe<string>;
    elevationProfile: Maybe<RaceTerrain>;
  }>;
};

export type SubmitRaceFeedbackMutationVariables = { input: SubmitRaceFeedbackInput };
export type SubmitRaceFeedbackMutation = { submitRaceFeedback: Maybe<boolean> };

export type ClearPartnerRaceAttributionMutationVariables = Record<string, never>;
export type ClearPartnerRaceAttributionMutation = {
  clearPartnerRaceAttribution: Maybe<{ __typename: 'User'; id: string }>;
};

export type GetConnecetdAppsInfoQueryVariables = Record<string, never>;
export type GetConnecetdAppsInfoQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    garminToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    garminPermissions: Maybe<Array<GarminPermissions>>;
    appleWatch: Maybe<boolean>;
    appleFitness: Maybe<{ __typename: 'ServiceSwitch'; enabled: Maybe<boolean> }>;
    healthConnect: Maybe<{ __typename: 'ServiceSwitch'; enabled: Maybe<boolean> }>;
    stravaToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    corosToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    suuntoToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    watchesSpeedUom: Maybe<{
      __typename: 'WatchesSpeedUom';
      garmin: Maybe<SpeedUomV2>;
      coros: Maybe<SpeedUomV2>;
      suunto: Maybe<SpeedUomV2>;
    }>;
    iCalendarUrl: Maybe<string>;
    calendarSyncing: Maybe<{
      __typename: 'CalendarSyncing';
      completedActivitySyncMode: Maybe<CompletedActivityCalendarSyncMode>;
    }>;
    fitbitToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    googleCalendarToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    outlookCalendarToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planId: Maybe<string>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      activeWeekIndex: Maybe<number>;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          days: Maybe<
            Array<
              | {
                  __typename: 'Day';
                  id: string;
                  runTitle: Maybe<string>;
                  garminUpdatedAt: Maybe<string>;
                  corosUpdatedAt: Maybe<string>;
                  suuntoUpdatedAt: Maybe<string>;
                  completed: Maybe<boolean>;
                  outdoor: Maybe<{
                    __typename: 'Speed';
                    id: string;
                    stepsV2: Maybe<Array<{ __typename: 'StepV2'; id: string; type: Maybe<StepType> }>>;
                  }>;
                }
              | { __typename: 'DayMobility' | 'DayPilates' | 'DayStrength' | 'Rest'; id: string }
            >
          >;
        }>
      >;
    }>;
  }>;
};

export type GetStravaTokenQueryVariables = Record<string, never>;
export type GetStravaTokenQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    stravaToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
  }>;
};

export type GetRecordActivityPermissionInfoQueryVariables = Record<string, never>;
export type GetRecordActivityPermissionInfoQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    stravaToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
  }>;
};

export type GetAppleFitnessUserInfoQueryVariables = Record<string, never>;
export type GetAppleFitnessUserInfoQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    appleFitness: Maybe<{ __typename: 'ServiceSwitch'; enabled: Maybe<boolean> }>;
  }>;
};

export type GetAppleHealthSyncUserQueryVariables = Record<string, never>;
export type GetAppleHealthSyncUserQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    appleWatch: Maybe<boolean>;
    name: Maybe<string>;
    appleHealthResync: Maybe<boolean>;
  }>;
};

export type GetAppleWatchUserInfoQueryVariables = Record<string, never>;
export type GetAppleWatchUserInfoQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    appleWatch: Maybe<boolean>;
    name: Maybe<string>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planV2: Maybe<{
      __typename: 'PlanV2';
      id: string;
      shortPlanName: Maybe<string>;
      planLength: Maybe<number>;
      description: Maybe<string>;
    }>;
  }>;
};

export type UpdateToggleWatchMutationVariables = { input: ToggleWatchInput };
export type UpdateToggleWatchMutation = {
  toggleWatch: Maybe<{
    __typename: 'User';
    id: string;
    garminToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    garminPermissions: Maybe<Array<GarminPermissions>>;
    appleWatch: Maybe<boolean>;
    appleFitness: Maybe<{ __typename: 'ServiceSwitch'; enabled: Maybe<boolean> }>;
    healthConnect: Maybe<{ __typename: 'ServiceSwitch'; enabled: Maybe<boolean> }>;
    stravaToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    corosToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    fitbitToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    suuntoToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    calendarSyncing: Maybe<{
      __typename: 'CalendarSyncing';
      iCalendarUrl: Maybe<string>;
      completedActivitySyncMode: Maybe<CompletedActivityCalendarSyncMode>;
    }>;
    stravaAccountData: Maybe<{
      __typename: 'StravaAccountData';
      id: string;
      username: Maybe<string>;
      firstname: Maybe<string>;
      lastname: Maybe<string>;
      createdAt: Maybe<string>;
      profileUrl: Maybe<string>;
      friendCount: Maybe<number>;
      followerCount: Maybe<number>;
      totalRuns: Maybe<number>;
    }>;
    googleCalendarToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    outlookCalendarToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
  }>;
};

export type UpdateWatchesSpeedUomMutationVariables = { input: UpdateWatchesSpeedUomInput };
export type UpdateWatchesSpeedUomMutation = {
  updateWatchesSpeedUom: Maybe<{
    __typename: 'User';
    id: string;
    watchesSpeedUom: Maybe<{
      __typename: 'WatchesSpeedUom';
      garmin: Maybe<SpeedUomV2>;
      coros: Maybe<SpeedUomV2>;
      suunto: Maybe<SpeedUomV2>;
    }>;
  }>;
};

export type UpdateCalendarSyncingSettingsMutationVariables = { input: UpdateCalendarSyncingSettingsInput };
export type UpdateCalendarSyncingSettingsMutation = {
  updateCalendarSyncingSettings: Maybe<{
    __typename: 'User';
    id: string;
    calendarSyncing: Maybe<{
      __typename: 'CalendarSyncing';
      completedActivitySyncMode: Maybe<CompletedActivityCalendarSyncMode>;
    }>;
  }>;
};

export type UpdateAppleHealthResyncStatusMutationVariables = { input: UpdateAppleHealthResyncStatusInput };
export type UpdateAppleHealthResyncStatusMutation = {
  updateAppleHealthResyncStatus: Maybe<{ __typename: 'User'; id: string; appleHealthResync: Maybe<boolean> }>;
};

export type GetAppConfigQueryVariables = Record<string, never>;
export type GetAppConfigQuery = {
  getAppConfig: Maybe<{
    __typename: 'AppConfig';
    communityV2Enabled: Maybe<boolean>;
    minimumAppVersion: Maybe<string>;
    recommendedAppVersion: Maybe<string>;
    migrationEnabled: Maybe<boolean>;
    latestEngineVersion: Maybe<number>;
  }>;
};

export type GetUserInfoQueryVariables = Record<string, never>;
export type GetUserInfoQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    email: Maybe<string>;
    name: Maybe<string>;
    picture: Maybe<string>;
    isKelvoLabsUser: Maybe<boolean>;
  }>;
};

export type GetIntercomHashQueryVariables = { platform: Platform };
export type GetIntercomHashQuery = { getIntercomHash: Maybe<string> };

export type GetWeekDetailQueryVariables = Record<string, never>;
export type GetWeekDetailQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    picture: Maybe<string>;
    name: Maybe<string>;
    activeOrder: Maybe<string>;
    isKelvoLabsUser: Maybe<boolean>;
    garminToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    garminPermissions: Maybe<Array<GarminPermissions>>;
    createdOn: Maybe<number>;
    limits: Maybe<{ __typename: 'UserLimits'; workoutsCompleted: Maybe<boolean>; plansCreated: Maybe<boolean> }>;
    partnerCodeRaceAttribution: Maybe<string>;
    affiliateCode: Maybe<string>;
    lastActive: Maybe<number>;
    acceptedTerms: Maybe<boolean>;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    speedTarget: Maybe<SpeedTarget>;
    appleWatch: Maybe<boolean>;
    autoPause: Maybe<boolean>;
    countdownTime: Maybe<number>;
    startOnMotion: Maybe<boolean>;
    notificationSettings: Maybe<{
      __typename: 'NotificationSettings';
      support: Maybe<boolean>;
      community: Maybe<boolean>;
      workouts: Maybe<boolean>;
      activities: Maybe<boolean>;
      whatsNew: Maybe<boolean>;
      emailMarketing: Maybe<boolean>;
    }>;
    devicePushTokens: Maybe<{ __typename: 'DevicePushTokens'; iosToken: Maybe<string>; androidToken: Maybe<string> }>;
    stravaToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    corosToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    fitbitToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
    watchesSpeedUom: Maybe<{
      __typename: 'WatchesSpeedUom';
      garmin: Maybe<SpeedUomV2>;
      coros: Maybe<SpeedUomV2>;
      suunto: Maybe<SpeedUomV2>;
    }>;
    appleHealthResync: Maybe<boolean>;
    appleFitness: Maybe<{ __typename: 'ServiceSwitch'; enabled: Maybe<boolean> }>;
    rodAudioStartStop: Maybe<boolean>;
    shoe: Maybe<{
      __typename: 'Shoe';
      active: Maybe<boolean>;
      brand: Maybe<string>;
      color: Maybe<string>;
      createdOn: Maybe<number>;
      distance: Maybe<number>;
      id: string;
      model: Maybe<string>;
      name: Maybe<string>;
      runs: Maybe<number>;
      targetDistance: Maybe<number>;
      time: Maybe<number>;
      visible: Maybe<boolean>;
      retired: Maybe<boolean>;
    }>;
    workoutSettings: Maybe<{
      __typename: 'WorkoutSettings';
      openWarmup: Maybe<boolean>;
      trackIntervals: Maybe<boolean>;
      paceTargets: Maybe<boolean>;
      paceTargetsEasyRun: Maybe<boolean>;
    }>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planId: Maybe<string>;
    planVersion: Maybe<number>;
    customPlanName: Maybe<string>;
    sessionsPerWeek: Maybe<number>;
    upgradeRecommended: Maybe<boolean>;
    runningAbility: Maybe<Ability>;
    channel: Maybe<Channel>;
    createdOn: Maybe<number>;
    isActive: Maybe<boolean>;
    raceDay: Maybe<DaysOfWeek>;
    linked: Maybe<boolean>;
    longRun: Maybe<DaysOfWeek>;
    uomV2: Maybe<UnitOfMeasurementV2>;
    baseUOM: Maybe<UnitOfMeasurementV2>;
    speedTarget: Maybe<SpeedTarget>;
    estimatedRaceTime: Maybe<string>;
    estimatedRaceTimeType: Maybe<EstimatedRaceTimeTypeV2>;
    daysOfWeekRun: Maybe<Array<Maybe<DaysOfWeek>>>;
    runsPerWeek: Maybe<string>;
    raceDate: Maybe<string>;
    raceName: Maybe<string>;
    status: Maybe<OrderStatus>;
    mobilityDay: Maybe<DaysOfWeek>;
    pilatesDay: Maybe<DaysOfWeek>;
    terrain: Maybe<RaceTerrain>;
    trainingMode: Maybe<TrainingMode>;
    currentLongestRun: Maybe<string>;
    currentWeeklyMileage: Maybe<string>;
    startDate: Maybe<string>;
    engineVersion: Maybe<string>;
    adaptabilityStatus: Maybe<AdaptabilityStatus>;
    adaptabilityUpdateOffer: Maybe<{
      __typename: 'AdaptabilityUpdateOffer';
      timestamp: Maybe<number>;
      category: Maybe<AdaptabilityStatus>;
      paceShift: Maybe<number>;
    }>;
    planV2: Maybe<{
      __typename: 'PlanV2';
      id: string;
      introVideoYoutubeId: Maybe<string>;
      planLength: Maybe<number>;
      raceDistance: Maybe<number>;
      hasRace: Maybe<boolean>;
      salesline: Maybe<string>;
      description: Maybe<string>;
      iconText: Maybe<string>;
      color: Maybe<string>;
      imageId: Maybe<string>;
      shortPlanName: Maybe<string>;
      veryShortPlanName: Maybe<string>;
      raceDistName: Maybe<string>;
    }>;
    race: Maybe<{
      __typename: 'Race';
      id: string;
      enabled: Maybe<boolean>;
      author: Maybe<string>;
      bioLong: Maybe<string>;
      bioShort: Maybe<string>;
      city: Maybe<string>;
      country: Maybe<string>;
      date: Maybe<string>;
      distance: Maybe<string>;
      distanceValue: Maybe<number>;
      elevationGain: Maybe<number>;
      elevationProfile: Maybe<RaceTerrain>;
      image: Maybe<string>;
      imageUrl: Maybe<string>;
      name: Maybe<string>;
      participants: Maybe<number>;
      usersRegistered: Maybe<number>;
      website: Maybe<string>;
      raceUom: Maybe<UnitOfMeasurementV2>;
    }>;
    updateLimits: Maybe<{
      __typename: 'UpdateLimits';
      timeLimit: Maybe<boolean>;
      runningAbility: Maybe<boolean>;
      schedule: Maybe<boolean>;
      raceTime: Maybe<boolean>;
    }>;
    raceTimeUpdateOffer: Maybe<{
      __typename: 'RaceTimeUpdateOffer';
      key: Maybe<EstimatedRaceTimeTypeV2>;
      secs: Maybe<number>;
    }>;
    strengthAbility: Maybe<StrengthAbility>;
    strengthDaysAvailable: Maybe<Array<Maybe<DaysOfWeek>>>;
    strengthTimeAvailable: Maybe<string>;
    strengthGoal: Maybe<StrengthGoal>;
    equipmentAvailable: Maybe<Array<EquipmentType>>;
    runningModelVersion: Maybe<RunningModelVersion>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      completed: Maybe<boolean>;
      finishingAbilityV2: Maybe<Ability>;
      activeWeekIndex: Maybe<number>;
      availableSpeedUOMs: Maybe<Array<SpeedUom>>;
      estimatedRaceTimes: Maybe<Array<string>>;
      introComment: Maybe<string>;
      coaches: Maybe<Array<Coach>>;
      pdfTemplate: Maybe<string>;
      workoutIntroComments: Maybe<
        Array<{ __typename: 'WorkoutIntroCommentsTuple'; key: RunType; value: Maybe<string> }>
      >;
      introComments: Maybe<Array<{ __typename: 'IntroComment'; coach: Maybe<Coach>; comment: Maybe<string> }>>;
      predictedPlanTimes: Maybe<Array<{ __typename: 'PredictedPlanTime'; key: Maybe<string>; value: Maybe<string> }>>;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          title: Maybe<string>;
          weeklyComment: Maybe<string>;
          weeklyCommentCoach: Maybe<Coach>;
          weeklyArticle: Maybe<string>;
          weekIndex: Maybe<number>;
          completed: Maybe<boolean>;
          skipped: Maybe<boolean>;
          kelvoScore: Maybe<number>;
          totalDistance: Maybe<number>;
          totalDistanceFormatted: Maybe<string>;
          lockedV3: Maybe<{
            __typename: 'LockedV3';
            isLocked: Maybe<boolean>;
            lockedType: Maybe<LockedTypeV3>;
            unlockedInDays: Maybe<number>;
          }>;
          estCurrentRaceTimes: Maybe<
            Array<{
              __typename: 'EstimatedRaceTime';
              display: Maybe<string>;
              key: Maybe<EstimatedRaceTimeType>;
              secs: Maybe<number>;
            }>
          >;
          estCurrentRaceTimesV2: Maybe<
            Array<{
              __typename: 'EstimatedRaceTimeV2';
              key: Maybe<EstimatedRaceTimeTypeV2>;
              secs: Maybe<number>;
              display: Maybe<string>;
            }>
          >;
          days: Maybe<
            Array<
              | {
                  __typename: 'Day';
                  id: string;
                  completed: Maybe<boolean>;
                  runType: Maybe<RunType>;
                  runTitle: Maybe<string>;
                  workoutName: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  date: Maybe<string>;
                  terrain: Maybe<Terrain>;
                  preferredSpeedTarget: Maybe<SpeedTarget>;
                  speedTargetOverride: Maybe<SpeedTarget>;
                  watchScheduleDate: Maybe<string>;
                  scheduleDate: Maybe<string>;
                  distanceFormatted: Maybe<string>;
                  durationFormatted: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  originalDay: Maybe<DaysOfWeek>;
                  coach: Maybe<Coach>;
                  distance: Maybe<number>;
                  article: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                  garminUpdatedAt: Maybe<string>;
                  corosUpdatedAt: Maybe<string>;
                  suuntoUpdatedAt: Maybe<string>;
                  linkedActivities: Maybe<Array<string>>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        distance: Maybe<number>;
                        movingTime: Maybe<number>;
                        averageSpeed: Maybe<number>;
                      }>;
                      pbs: Maybe<Array<PbType>>;
                      recordType: Maybe<RecordType>;
                      routeSVG: Maybe<string>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                      duplicateActivitiesInfo: Maybe<
                        Array<{ __typename: 'DuplicateActivityInfo'; id: string; recordType: Maybe<RecordType> }>
                      >;
                    }>
                  >;
                  description: Maybe<string>;
                  comment: Maybe<string>;
                  outdoor: Maybe<{
                    __typename: 'Speed';
                    id: string;
                    description: Maybe<string>;
                    comment: Maybe<string>;
                    stepsV2: Maybe<Array<StepsRecursiveFragment>>;
                  }>;
                  treadmill: Maybe<{
                    __typename: 'Speed';
                    id: string;
                    description: Maybe<string>;
                    comment: Maybe<string>;
                    assumedSpeedAfterWorkoutComplete: Maybe<number>;
                    stepsV2: Maybe<Array<StepsRecursiveFragment>>;
                  }>;
                  warmUpRoutine: Maybe<WarmCoolRoutineFragment>;
                  coolDownRoutine: Maybe<WarmCoolRoutineFragment>;
                  currentEst5kTimeInSecs: Maybe<number>;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                }
              | {
                  __typename: 'DayMobility';
                  id: string;
                  mobilityTitle: Maybe<string>;
                  mobilityDescription: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  originalDay: Maybe<DaysOfWeek>;
                  scheduleDate: Maybe<string>;
                  durationFormatted: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  coach: Maybe<Coach>;
                  comment: Maybe<string>;
                  sessionLevel: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  date: Maybe<string>;
                  note: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        totalTime: Maybe<number>;
                        startTimestamp: Maybe<number>;
                      }>;
                      recordType: Maybe<RecordType>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                  videoId: Maybe<string>;
                  videoPath: Maybe<string>;
                  youtubeId: Maybe<string>;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                }
              | {
                  __typename: 'DayPilates';
                  id: string;
                  pilatesTitle: Maybe<string>;
                  pilatesDescription: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  originalDay: Maybe<DaysOfWeek>;
                  durationFormatted: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  coach: Maybe<Coach>;
                  comment: Maybe<string>;
                  sessionLevel: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                  date: Maybe<string>;
                  scheduleDate: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        totalTime: Maybe<number>;
                        startTimestamp: Maybe<number>;
                      }>;
                      recordType: Maybe<RecordType>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                  videoId: Maybe<string>;
                  videoPath: Maybe<string>;
                  youtubeId: Maybe<string>;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                }
              | {
                  __typename: 'DayStrength';
                  id: string;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  strengthType: Maybe<StrengthType>;
                  strengthTypeV2: Maybe<StrengthTypeV2>;
                  strengthTypeDisplay: Maybe<string>;
                  strengthTitle: Maybe<string>;
                  strengthPhase: Maybe<StrengthPhase>;
                  strengthTypeIndex: Maybe<number>;
                  duration: Maybe<Array<number>>;
                  originalDay: Maybe<DaysOfWeek>;
                  date: Maybe<string>;
                  scheduleDate: Maybe<string>;
                  durationFormatted: Maybe<string>;
                  strengthDescription: Maybe<string>;
                  completed: Maybe<boolean>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                  parts: Maybe<
                    Array<{
                      __typename: 'StrengthPart';
                      id: string;
                      partSets: Maybe<number>;
                      partCoach: Maybe<Coach>;
                      partComment: Maybe<string>;
                      exercises: Maybe<
                        Array<{
                          __typename: 'StrengthExercise';
                          id: string;
                          exerciseId: Maybe<string>;
                          exerciseTitle: Maybe<string>;
                          exerciseRequires: Maybe<EquipmentType>;
                          exerciseRequiresDisplay: Maybe<string>;
                          exerciseIsUnilateral: Maybe<boolean>;
                          exerciseDescription: Maybe<string>;
                          exerciseTip: Maybe<string>;
                          exerciseWeight: Maybe<string>;
                          exerciseVideo: Maybe<string>;
                          exerciseLottie: Maybe<string>;
                          exerciseGrades: Maybe<{
                            __typename: 'StrengthExerciseGrades';
                            gradeType: Maybe<GradeType>;
                            grades: Maybe<Array<string>>;
                            gradesV2: Maybe<Array<number>>;
                          }>;
                          timer: Maybe<number>;
                          note: Maybe<string>;
                        }>
                      >;
                    }>
                  >;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        totalTime: Maybe<number>;
                        startTimestamp: Maybe<number>;
                      }>;
                      recordType: Maybe<RecordType>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                }
              | { __typename: 'Rest'; id: string }
            >
          >;
          allowedUpdates: Maybe<{
            __typename: 'AllowedUpdates';
            currentLongestRun: Maybe<{
              __typename: 'MileageBounds';
              default: Maybe<number>;
              max: Maybe<number>;
              min: Maybe<number>;
            }>;
            currentWeeklyMileage: Maybe<{
              __typename: 'MileageBounds';
              default: Maybe<number>;
              max: Maybe<number>;
              min: Maybe<number>;
            }>;
            goalRaceDate: Maybe<{ __typename: 'DateBounds'; min: Maybe<string>; max: Maybe<string> }>;
            planStartDate: Maybe<{ __typename: 'DateBounds'; min: Maybe<string>; max: Maybe<string> }>;
            planLength: Maybe<{ __typename: 'WeekBounds'; min: Maybe<number>; max: Maybe<number> }>;
            runningAbility: Maybe<Array<Ability>>;
            terrain: Maybe<Array<Terrain>>;
          }>;
        }>
      >;
    }>;
    sharedOrderMetrics: Maybe<{
      __typename: 'SharedOrderMetrics';
      orderSharedCount: Maybe<number>;
      sharedWithProfilePictures: Maybe<Array<string>>;
    }>;
  }>;
  getTodayTips: Maybe<Array<{ __typename: 'TodayTip'; id: string; imageUrl: Maybe<string>; title: Maybe<string> }>>;
  getAppConfig: Maybe<{
    __typename: 'AppConfig';
    recommendedAppVersion: Maybe<string>;
    minimumAppVersion: Maybe<string>;
    migrationEnabled: Maybe<boolean>;
  }>;
  getAllOrders: Maybe<
    Array<{
      __typename: 'OrderSummary';
      id: string;
      planId: Maybe<string>;
      completed: Maybe<boolean>;
      createdOn: Maybe<number>;
      customPlanName: Maybe<string>;
      disabled: Maybe<boolean>;
      runningModelVersion: Maybe<RunningModelVersion>;
      plan: Maybe<{
        __typename: 'PlanV2';
        id: string;
        planLength: Maybe<number>;
        raceDistance: Maybe<number>;
        raceDistName: Maybe<string>;
        iconText: Maybe<string>;
        color: Maybe<string>;
        imageId: Maybe<string>;
        shortPlanName: Maybe<string>;
      }>;
    }>
  >;
  getPbs: Maybe<
    Array<{
      __typename: 'PersonalBest';
      id: string;
      activityId: Maybe<string>;
      distance: Maybe<number>;
      time: Maybe<number>;
      isNew: Maybe<boolean>;
    }>
  >;
  getUserMetrics: Maybe<{
    __typename: 'UserMetrics';
    id: string;
    longestRun: Maybe<number>;
    completedPlans: Maybe<number>;
    totalActivities: Maybe<number>;
    totalCompletedRunWorkouts: Maybe<number>;
    totalCompletedStrengthWorkouts: Maybe<number>;
    totalDistance: Maybe<number>;
    totalTime: Maybe<number>;
  }>;
  getUserShoes: Maybe<
    Array<{
      __typename: 'Shoe';
      id: string;
      active: Maybe<boolean>;
      brand: Maybe<string>;
      color: Maybe<string>;
      createdOn: Maybe<number>;
      distance: Maybe<number>;
      model: Maybe<string>;
      name: Maybe<string>;
      runs: Maybe<number>;
      targetDistance: Maybe<number>;
      time: Maybe<number>;
      visible: Maybe<boolean>;
      retired: Maybe<boolean>;
    }>
  >;
  getEngineVersion: Maybe<number>;
};

export type GetTodayHomeDataQueryVariables = Record<string, never>;
export type GetTodayHomeDataQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    name: Maybe<string>;
    picture: Maybe<string>;
    activeOrder: Maybe<string>;
    lastActive: Maybe<number>;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    limits: Maybe<{ __typename: 'UserLimits'; workoutsCompleted: Maybe<boolean>; plansCreated: Maybe<boolean> }>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planId: Maybe<string>;
    planVersion: Maybe<number>;
    customPlanName: Maybe<string>;
    sessionsPerWeek: Maybe<number>;
    raceDay: Maybe<DaysOfWeek>;
    raceDate: Maybe<string>;
    raceName: Maybe<string>;
    status: Maybe<OrderStatus>;
    startDate: Maybe<string>;
    runningAbility: Maybe<Ability>;
    planV2: Maybe<{
      __typename: 'PlanV2';
      id: string;
      planLength: Maybe<number>;
      raceDistance: Maybe<number>;
      hasRace: Maybe<boolean>;
      iconText: Maybe<string>;
      color: Maybe<string>;
      imageId: Maybe<string>;
      shortPlanName: Maybe<string>;
      veryShortPlanName: Maybe<string>;
      raceDistName: Maybe<string>;
    }>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      completed: Maybe<boolean>;
      activeWeekIndex: Maybe<number>;
      introComment: Maybe<string>;
      coaches: Maybe<Array<Coach>>;
      workoutIntroComments: Maybe<
        Array<{ __typename: 'WorkoutIntroCommentsTuple'; key: RunType; value: Maybe<string> }>
      >;
      introComments: Maybe<Array<{ __typename: 'IntroComment'; coach: Maybe<Coach>; comment: Maybe<string> }>>;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          title: Maybe<string>;
          weeklyComment: Maybe<string>;
          weeklyCommentCoach: Maybe<Coach>;
          weeklyArticle: Maybe<string>;
          weekIndex: Maybe<number>;
          completed: Maybe<boolean>;
          skipped: Maybe<boolean>;
          kelvoScore: Maybe<number>;
          totalDistance: Maybe<number>;
          totalDistanceFormatted: Maybe<string>;
          lockedV3: Maybe<{
            __typename: 'LockedV3';
            isLocked: Maybe<boolean>;
            lockedType: Maybe<LockedTypeV3>;
            unlockedInDays: Maybe<number>;
          }>;
          days: Maybe<
            Array<
              | {
                  __typename: 'Day';
                  id: string;
                  completed: Maybe<boolean>;
                  runType: Maybe<RunType>;
                  runTitle: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  date: Maybe<string>;
                  scheduleDate: Maybe<string>;
                  distanceFormatted: Maybe<string>;
                  durationFormatted: Maybe<string>;
                  originalDay: Maybe<DaysOfWeek>;
                  coach: Maybe<Coach>;
                  distance: Maybe<number>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                  garminUpdatedAt: Maybe<string>;
                  corosUpdatedAt: Maybe<string>;
                  suuntoUpdatedAt: Maybe<string>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        distance: Maybe<number>;
                        movingTime: Maybe<number>;
                        averageSpeed: Maybe<number>;
                      }>;
                      pbs: Maybe<Array<PbType>>;
                      recordType: Maybe<RecordType>;
                      routeSVG: Maybe<string>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                  description: Maybe<string>;
                  comment: Maybe<string>;
                  workoutName: Maybe<string>;
                }
              | {
                  __typename: 'DayMobility';
                  id: string;
                  mobilityTitle: Maybe<string>;
                  mobilityDescription: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  originalDay: Maybe<DaysOfWeek>;
                  durationFormatted: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  coach: Maybe<Coach>;
                  comment: Maybe<string>;
                  sessionLevel: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  date: Maybe<string>;
                  note: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        totalTime: Maybe<number>;
                        startTimestamp: Maybe<number>;
                      }>;
                      recordType: Maybe<RecordType>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                }
              | {
                  __typename: 'DayPilates';
                  id: string;
                  pilatesTitle: Maybe<string>;
                  pilatesDescription: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  originalDay: Maybe<DaysOfWeek>;
                  durationFormatted: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  coach: Maybe<Coach>;
                  comment: Maybe<string>;
                  sessionLevel: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                  date: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        totalTime: Maybe<number>;
                        startTimestamp: Maybe<number>;
                      }>;
                      recordType: Maybe<RecordType>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                }
              | {
                  __typename: 'DayStrength';
                  id: string;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  strengthType: Maybe<StrengthType>;
                  strengthTypeV2: Maybe<StrengthTypeV2>;
                  strengthTypeDisplay: Maybe<string>;
                  strengthTitle: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  originalDay: Maybe<DaysOfWeek>;
                  date: Maybe<string>;
                  durationFormatted: Maybe<string>;
                  strengthDescription: Maybe<string>;
                  completed: Maybe<boolean>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                }
              | { __typename: 'Rest'; id: string }
            >
          >;
        }>
      >;
    }>;
  }>;
  getTodayTips: Maybe<Array<{ __typename: 'TodayTip'; id: string; imageUrl: Maybe<string>; title: Maybe<string> }>>;
};

export type GetTrainingCalendarQueryVariables = {
  startDate?: Maybe<number>;
  endDate?: Maybe<number>;
  filterDuplicates?: Maybe<boolean>;
};
export type GetTrainingCalendarQuery = {
  userProfile: Maybe<{ __typename: 'User'; id: string; unitOfMeasurementV2: Maybe<UnitOfMeasurementV2> }>;
  getAllActivitiesByDate: Maybe<{
    __typename: 'ActivityPage';
    activities: Maybe<
      Array<{
        __typename: 'Activity';
        id: string;
        type: Maybe<ActivityType>;
        treadmillType: Maybe<TreadmillType>;
        name: Maybe<string>;
        createdOn: Maybe<number>;
        tzOffset: Maybe<number>;
        recordType: Maybe<RecordType>;
        pbs: Maybe<Array<PbType>>;
        stravaActivities: Maybe<Array<{ __typename: 'StravaActivity'; stravaUploadId: Maybe<string> }>>;
        linkedToWorkout: Maybe<boolean>;
        summary: Maybe<{
          __typename: 'ActivitySummary';
          distance: Maybe<number>;
          averageSpeed: Maybe<number>;
          movingTime: Maybe<number>;
          totalTime: Maybe<number>;
          startTimestamp: Maybe<number>;
        }>;
        duplicateActivitiesInfo: Maybe<
          Array<{ __typename: 'DuplicateActivityInfo'; id: string; recordType: Maybe<RecordType> }>
        >;
        routeSVG: Maybe<string>;
        runType: Maybe<RunType>;
        plannedWorkoutMetadataV2: Maybe<{
          __typename: 'WorkoutMetadataV2';
          day: Maybe<
            | {
                __typename: 'Day';
                id: string;
                runType: Maybe<RunType>;
                runTitle: Maybe<string>;
                isInstant: Maybe<boolean>;
              }
            | { __typename: 'DayMobility'; id: string; mobilityTitle: Maybe<string>; isInstant: Maybe<boolean> }
            | { __typename: 'DayPilates'; id: string; pilatesTitle: Maybe<string>; isInstant: Maybe<boolean> }
            | { __typename: 'DayStrength'; id: string; strengthTitle: Maybe<string>; isInstant: Maybe<boolean> }
          >;
          planDetails: Maybe<{ __typename: 'WorkoutPlanDetails'; id: string }>;
        }>;
        instantWorkoutMetadata: Maybe<{
          __typename: 'InstantWorkoutMetadata';
          day: Maybe<
            | {
                __typename: 'Day';
                id: string;
                runType: Maybe<RunType>;
                runTitle: Maybe<string>;
                isInstant: Maybe<boolean>;
              }
            | { __typename: 'DayMobility'; id: string; mobilityTitle: Maybe<string>; isInstant: Maybe<boolean> }
            | { __typename: 'DayPilates'; id: string; pilatesTitle: Maybe<string>; isInstant: Maybe<boolean> }
            | { __typename: 'DayStrength'; id: string; strengthTitle: Maybe<string>; isInstant: Maybe<boolean> }
          >;
        }>;
        workoutId: Maybe<string>;
      }>
    >;
  }>;
  getInstantWorkouts: Maybe<Array<InstantWorkoutSummaryFragment>>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planV2: Maybe<{ __typename: 'PlanV2'; id: string; iconText: Maybe<string> }>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      activeWeekIndex: Maybe<number>;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          title: Maybe<string>;
          weekIndex: Maybe<number>;
          completed: Maybe<boolean>;
          skipped: Maybe<boolean>;
          totalDistanceFormatted: Maybe<string>;
          days: Maybe<
            Array<
              | {
                  __typename: 'Day';
                  id: string;
                  completed: Maybe<boolean>;
                  runType: Maybe<RunType>;
                  runTitle: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  date: Maybe<string>;
                  scheduleDate: Maybe<string>;
                  scheduled24HourTime: Maybe<string>;
                  distanceFormatted: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  durationFormatted: Maybe<string>;
                  originalDay: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  skipped: Maybe<boolean>;
                  linkedActivitiesV2: Maybe<Array<{ __typename: 'Activity'; id: string }>>;
                }
              | {
                  __typename: 'DayMobility';
                  id: string;
                  mobilityTitle: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  originalDay: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  durationFormatted: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  sessionLevel: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  date: Maybe<string>;
                  scheduleDate: Maybe<string>;
                  scheduled24HourTime: Maybe<string>;
                  linkedActivitiesV2: Maybe<Array<{ __typename: 'Activity'; id: string }>>;
                }
              | {
                  __typename: 'DayPilates';
                  id: string;
                  pilatesTitle: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  originalDay: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  durationFormatted: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  sessionLevel: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  date: Maybe<string>;
                  scheduleDate: Maybe<string>;
                  scheduled24HourTime: Maybe<string>;
                  linkedActivitiesV2: Maybe<Array<{ __typename: 'Activity'; id: string }>>;
                }
              | {
                  __typename: 'DayStrength';
                  id: string;
                  day: Maybe<DaysOfWeek>;
                  strengthType: Maybe<StrengthType>;
                  strengthTypeV2: Maybe<StrengthTypeV2>;
                  strengthTypeDisplay: Maybe<string>;
                  strengthTitle: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  originalDay: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  date: Maybe<string>;
                  durationFormatted: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  scheduleDate: Maybe<string>;
                  scheduled24HourTime: Maybe<string>;
                  linkedActivitiesV2: Maybe<Array<{ __typename: 'Activity'; id: string }>>;
                }
              | { __typename: 'Rest'; id: string }
            >
          >;
        }>
      >;
    }>;
  }>;
  getAllOrders: Maybe<
    Array<{
      __typename: 'OrderSummary';
      id: string;
      planId: Maybe<string>;
      plan: Maybe<{
        __typename: 'PlanV2';
        id: string;
        iconText: Maybe<string>;
        color: Maybe<string>;
        imageId: Maybe<string>;
        shortPlanName: Maybe<string>;
        planLength: Maybe<number>;
      }>;
      race: Maybe<{ __typename: 'Race'; id: string; image: Maybe<string>; imageUrl: Maybe<string> }>;
    }>
  >;
};

export type GetDayDetailQueryVariables = Record<string, never>;
export type GetDayDetailQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    name: Maybe<string>;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    speedTarget: Maybe<SpeedTarget>;
    limits: Maybe<{ __typename: 'UserLimits'; workoutsCompleted: Maybe<boolean>; plansCreated: Maybe<boolean> }>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planId: Maybe<string>;
    customPlanName: Maybe<string>;
    engineVersion: Maybe<string>;
    terrain: Maybe<RaceTerrain>;
    planV2: Maybe<{
      __typename: 'PlanV2';
      id: string;
      iconText: Maybe<string>;
      color: Maybe<string>;
      imageId: Maybe<string>;
      shortPlanName: Maybe<string>;
      planLength: Maybe<number>;
    }>;
    race: Maybe<{ __typename: 'Race'; id: string; image: Maybe<string>; imageUrl: Maybe<string> }>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      activeWeekIndex: Maybe<number>;
      workoutIntroComments: Maybe<Array<{ __typename: 'WorkoutIntroCommentsTuple'; key: RunType }>>;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          completed: Maybe<boolean>;
          skipped: Maybe<boolean>;
          weekIndex: Maybe<number>;
          days: Maybe<
            Array<
              | {
                  __typename: 'Day';
                  id: string;
                  completed: Maybe<boolean>;
                  runType: Maybe<RunType>;
                  runTitle: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  date: Maybe<string>;
                  distance: Maybe<number>;
                  duration: Maybe<Array<number>>;
                  terrain: Maybe<Terrain>;
                  preferredSpeedTarget: Maybe<SpeedTarget>;
                  speedTargetOverride: Maybe<SpeedTarget>;
                  distanceFormatted: Maybe<string>;
                  durationFormatted: Maybe<string>;
                  coach: Maybe<Coach>;
                  article: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                  garminUpdatedAt: Maybe<string>;
                  corosUpdatedAt: Maybe<string>;
                  suuntoUpdatedAt: Maybe<string>;
                  description: Maybe<string>;
                  comment: Maybe<string>;
                  outdoor: Maybe<{
                    __typename: 'Speed';
                    id: string;
                    description: Maybe<string>;
                    comment: Maybe<string>;
                    stepsV2: Maybe<Array<StepsRecursiveFragment>>;
                  }>;
                  treadmill: Maybe<{
                    __typename: 'Speed';
                    id: string;
                    description: Maybe<string>;
                    comment: Maybe<string>;
                    stepsV2: Maybe<Array<StepsRecursiveFragment>>;
                  }>;
                  linkedActivities: Maybe<Array<string>>;
                  warmUpRoutine: Maybe<WarmCoolRoutineFragment>;
                  coolDownRoutine: Maybe<WarmCoolRoutineFragment>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        distance: Maybe<number>;
                        movingTime: Maybe<number>;
                        averageSpeed: Maybe<number>;
                      }>;
                      pbs: Maybe<Array<PbType>>;
                      recordType: Maybe<RecordType>;
                      routeSVG: Maybe<string>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                      duplicateActivitiesInfo: Maybe<
                        Array<{ __typename: 'DuplicateActivityInfo'; id: string; recordType: Maybe<RecordType> }>
                      >;
                    }>
                  >;
                  currentEst5kTimeInSecs: Maybe<number>;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                }
              | {
                  __typename: 'DayMobility';
                  id: string;
                  mobilityTitle: Maybe<string>;
                  mobilityDescription: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  durationFormatted: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  coach: Maybe<Coach>;
                  comment: Maybe<string>;
                  sessionLevel: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  date: Maybe<string>;
                  note: Maybe<string>;
                  videoId: Maybe<string>;
                  videoPath: Maybe<string>;
                  youtubeId: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        totalTime: Maybe<number>;
                        startTimestamp: Maybe<number>;
                      }>;
                      recordType: Maybe<RecordType>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                }
              | {
                  __typename: 'DayPilates';
                  id: string;
                  pilatesTitle: Maybe<string>;
                  pilatesDescription: Maybe<string>;
                  duration: Maybe<Array<number>>;
                  durationFormatted: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  coach: Maybe<Coach>;
                  comment: Maybe<string>;
                  sessionLevel: Maybe<string>;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  date: Maybe<string>;
                  note: Maybe<string>;
                  videoId: Maybe<string>;
                  videoPath: Maybe<string>;
                  youtubeId: Maybe<string>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        totalTime: Maybe<number>;
                        startTimestamp: Maybe<number>;
                      }>;
                      recordType: Maybe<RecordType>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                }
              | {
                  __typename: 'DayStrength';
                  id: string;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  originalWeekIndex: Maybe<number>;
                  strengthType: Maybe<StrengthType>;
                  strengthTypeV2: Maybe<StrengthTypeV2>;
                  strengthTypeDisplay: Maybe<string>;
                  strengthTitle: Maybe<string>;
                  strengthPhase: Maybe<StrengthPhase>;
                  duration: Maybe<Array<number>>;
                  date: Maybe<string>;
                  durationFormatted: Maybe<string>;
                  strengthDescription: Maybe<string>;
                  completed: Maybe<boolean>;
                  lockedV3: Maybe<{
                    __typename: 'LockedV3';
                    isLocked: Maybe<boolean>;
                    lockedType: Maybe<LockedTypeV3>;
                    unlockedInDays: Maybe<number>;
                  }>;
                  skipped: Maybe<boolean>;
                  note: Maybe<string>;
                  parts: Maybe<
                    Array<{
                      __typename: 'StrengthPart';
                      id: string;
                      exercises: Maybe<
                        Array<{
                          __typename: 'StrengthExercise';
                          id: string;
                          exerciseRequires: Maybe<EquipmentType>;
                          exerciseRequiresDisplay: Maybe<string>;
                        }>
                      >;
                    }>
                  >;
                  linkedActivitiesV2: Maybe<
                    Array<{
                      __typename: 'Activity';
                      id: string;
                      createdOn: Maybe<number>;
                      name: Maybe<string>;
                      type: Maybe<ActivityType>;
                      summary: Maybe<{
                        __typename: 'ActivitySummary';
                        totalTime: Maybe<number>;
                        startTimestamp: Maybe<number>;
                      }>;
                      recordType: Maybe<RecordType>;
                      tzOffset: Maybe<number>;
                      workoutId: Maybe<string>;
                    }>
                  >;
                  scheduled24HourTime: Maybe<string>;
                  scheduledTimeIsDefault: Maybe<boolean>;
                }
              | { __typename: 'Rest'; id: string }
            >
          >;
        }>
      >;
    }>;
  }>;
};

export type GetFullDayDetailQueryVariables = { input: GetWorkoutInput };
export type GetFullDayDetailQuery = {
  getWorkout: Maybe<
    | {
        __typename: 'Day';
        id: string;
        weekIndex: Maybe<number>;
        runTitle: Maybe<string>;
        originalWeekIndex: Maybe<number>;
        outdoor: Maybe<{ __typename: 'Speed'; stepsV2: Maybe<Array<StepsRecursiveFragment>> }>;
        treadmill: Maybe<{ __typename: 'Speed'; stepsV2: Maybe<Array<StepsRecursiveFragment>> }>;
        speedTargetOverride: Maybe<SpeedTarget>;
      }
    | {
        __typename: 'DayMobility';
        id: string;
        mobilityTitle: Maybe<string>;
        weekIndex: Maybe<number>;
        originalWeekIndex: Maybe<number>;
      }
    | {
        __typename: 'DayPilates';
        id: string;
        pilatesTitle: Maybe<string>;
        weekIndex: Maybe<number>;
        originalWeekIndex: Maybe<number>;
      }
    | {
        __typename: 'DayStrength';
        id: string;
        strengthTitle: Maybe<string>;
        weekIndex: Maybe<number>;
        originalWeekIndex: Maybe<number>;
      }
    | { __typename: 'Rest'; id: string }
  >;
};

export type GetRecordWorkoutStepsQueryVariables = { workoutId?: Maybe<string> };
export type GetRecordWorkoutStepsQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    speedTarget: Maybe<SpeedTarget>;
    autoPause: Maybe<boolean>;
    startOnMotion: Maybe<boolean>;
    countdownTime: Maybe<number>;
    rodAudioStartStop: Maybe<boolean>;
    shoe: Maybe<{
      __typename: 'Shoe';
      active: Maybe<boolean>;
      brand: Maybe<string>;
      color: Maybe<string>;
      createdOn: Maybe<number>;
      distance: Maybe<number>;
      id: string;
      model: Maybe<string>;
      name: Maybe<string>;
      runs: Maybe<number>;
      targetDistance: Maybe<number>;
      time: Maybe<number>;
      visible: Maybe<boolean>;
      retired: Maybe<boolean>;
    }>;
    workoutSettings: Maybe<{ __typename: 'WorkoutSettings'; trackIntervals: Maybe<boolean> }>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    customPlanName: Maybe<string>;
    planVersion: Maybe<number>;
    uomV2: Maybe<UnitOfMeasurementV2>;
    speedTarget: Maybe<SpeedTarget>;
    planV2: Maybe<{
      __typename: 'PlanV2';
      id: string;
      shortPlanName: Maybe<string>;
      planLength: Maybe<number>;
      description: Maybe<string>;
    }>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      weeks: Maybe<Array<{ __typename: 'Week'; id: string; weekIndex: Maybe<number>; title: Maybe<string> }>>;
    }>;
  }>;
  getWorkout: Maybe<
    | {
        __typename: 'Day';
        id: string;
        day: Maybe<DaysOfWeek>;
        date: Maybe<string>;
        weekIndex: Maybe<number>;
        runType: Maybe<RunType>;
        runTitle: Maybe<string>;
        distanceFormatted: Maybe<string>;
        distance: Maybe<number>;
        durationFormatted: Maybe<string>;
        duration: Maybe<Array<number>>;
        workoutName: Maybe<string>;
        coach: Maybe<Coach>;
        outdoor: Maybe<{
          __typename: 'Speed';
          id: string;
          description: Maybe<string>;
          stepsV2: Maybe<Array<StepsRecursiveFragment>>;
        }>;
        treadmill: Maybe<{
          __typename: 'Speed';
          id: string;
          description: Maybe<string>;
          assumedSpeedAfterWorkoutComplete: Maybe<number>;
          stepsV2: Maybe<Array<StepsRecursiveFragment>>;
        }>;
        currentEst5kTimeInSecs: Maybe<number>;
      }
    | { __typename: 'DayMobility' | 'DayPilates' | 'DayStrength' | 'Rest' }
  >;
};

export type GetRecordActivityResultQueryVariables = Record<string, never>;
export type GetRecordActivityResultQuery = {
  userProfile: Maybe<{
    __typename: 'User';
    id: string;
    name: Maybe<string>;
    unitOfMeasurementV2: Maybe<UnitOfMeasurementV2>;
    stravaToken: Maybe<{ __typename: 'ServiceToken'; accessToken: Maybe<string> }>;
  }>;
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    planId: Maybe<string>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      activeWeekIndex: Maybe<number>;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          days: Maybe<
            Array<
              | { __typename: 'Day'; id: string; runType: Maybe<RunType>; note: Maybe<string> }
              | { __typename: 'DayMobility' | 'DayPilates' | 'DayStrength' | 'Rest' }
            >
          >;
        }>
      >;
    }>;
  }>;
};

export type GetAppleWatchWorkoutsQueryVariables = Record<string, never>;
export type GetAppleWatchWorkoutsQuery = {
  getActiveOrderV2: Maybe<{
    __typename: 'Order';
    id: string;
    uomV2: Maybe<UnitOfMeasurementV2>;
    speedTarget: Maybe<SpeedTarget>;
    customPlanName: Maybe<string>;
    planId: Maybe<string>;
    plan: Maybe<{
      __typename: 'Plan';
      id: string;
      weeks: Maybe<
        Array<{
          __typename: 'Week';
          id: string;
          weekIndex: Maybe<number>;
          title: Maybe<string>;
          completed: Maybe<boolean>;
          skipped: Maybe<boolean>;
          days: Maybe<
            Array<
              | {
                  __typename: 'Day';
                  id: string;
                  completed: Maybe<boolean>;
                  skipped: Maybe<boolean>;
                  runType: Maybe<RunType>;
                  runTitle: Maybe<string>;
                  day: Maybe<DaysOfWeek>;
                  weekIndex: Maybe<number>;
                  date: Maybe<string>;
                  watchScheduleDate: Maybe<string>;
                  distanceFormatted: Maybe<string>;
                  coach: Maybe<Coach>;
                  workoutName: Maybe<string>;
                  distance: Maybe<number>;
                  duration: Maybe<Array<number>>;
                  durationFormatted: Maybe<string>;
                  outdoor: Maybe<{
                    __typename: 'Speed';
                    id: string;
                    description: Maybe<string>;
                    comment: Maybe<string>;
                    stepsV2: Maybe<Array<StepsRecursiveFragment>>;
                  }>;
                  treadmill: Maybe<{
                    __typename: 'Speed';
                    id: string;
                    description: Maybe<string>;
                    comment: Maybe<string>;
                    stepsV2: Maybe<Array<StepsRecursiveFragment>>;
                  }>;
                  currentEst5kTimeInSecs: Maybe<number>;
                }
              | { __typename: 'DayMobility' | 'DayPilates' | 'DayStrength' | 'Rest'; id: string }
            >
          >;
          lockedV3: Maybe<{
            __typename: 'LockedV3';
            isLocked: Maybe<boolean>;
            lockedType: Maybe<LockedTypeV3>;
            unlockedInDays: Maybe<number>;
          }>;
        }>
      >;
    }>;
  }>;
};

export type GetStrengthPartsOverviewQueryVariables = { workoutId?: Maybe<string> };
export type GetStrengthPartsOverviewQuery = {
  userProfile: Maybe<{ __typename: 'User'; id: string; name: Maybe<string> }>;
  getWorkout: Maybe<
    | { __typename: 'Day' | 'DayMobility' | 'DayPilates'; id: string; completed: Maybe<boolean> }
    | {
        __typename: 'DayStrength';
        id: string;
        strengthTitle: Maybe<string>;
        completed: Maybe<boolean>;
        day: Maybe<DaysOfWeek>;
        originalDay: Maybe<DaysOfWeek>;
        strengthDescription: Maybe<string>;
        strengthPhase: Maybe<StrengthPhase>;
        strengthType: Maybe<StrengthType>;
        strengthTypeDisplay: Maybe<string>;
        strengthTypeIndex: Maybe<number>;
        strengthTypeV2: Maybe<StrengthTypeV2>;
        parts: Maybe<
          Array<{
            __typename: 'StrengthPart';
            id: string;
            partSets: Maybe<number>;
            partCoach: Maybe<Coach>;
            partComment: Maybe<string>;
            exercises: Maybe<
              Array<{
                __typename: 'StrengthExercise';
                id: string;
                exerciseId: Maybe<string>;
                exerciseTitle: Maybe<string>;
                exerciseRequires: Maybe<EquipmentType>;
                exerciseRequiresDisplay: Maybe<string>;
                exerciseIsUnilateral: Maybe<boolean>;
                exerciseDescription: Maybe<string>;
                exerciseTip: Maybe<string>;
                exerciseWeight: Maybe<string>;
                exerciseVideo: Maybe<string>;
                exerciseLottie: Maybe<string>;
                exerciseGrades: Maybe<{
                  __typename: 'StrengthExerciseGrades';
                  gradeType: Maybe<GradeType>;
                  grades: Maybe<Array<string>>;
                  gradesV2: Maybe<Array<number>>;
                }>;
                timer: Maybe<number>;
                note: Maybe<string>;
              }>
            >;
          }>
        >;
      }
    | { __typename: 'Rest'; id: string }
  >;
};

export type GetWarmCoolRoutineQueryVariables = { workoutId?: Maybe<string> };
export type GetWarmCoolRoutineQuery = {
  getWorkout: Maybe<
    | {
        __typename: 'Day';
        id: string;
        runTitle: Maybe<string>;
        warmUpRoutine: Maybe<WarmCoolRoutineFragment>;
        coolDownRoutine: Maybe<WarmCoolRoutineFragment>;
      }
    | { __typename: 'DayMobility' | 'DayPilates' | 'DayStrength' | 'Rest'; id: string }
  >;
};

export type GetWorkoutNoteQueryVariables = { workoutId?: Maybe<string> };
export type GetWorkoutNoteQuery = {
  getWorkout: Maybe<
    | { __typename: 'Day' | 'DayMobility' | 'DayPilates' | 'DayStrength'; id: string; note: Maybe<string> }
    | { __typename: 'Rest'; id: string }
  >;
};

export type GetPlanNewsQueryVariables = { workoutId?: Maybe<string> };
export type GetPlanNewsQuery = {
  getActiveOrderV2: Maybe<{ __typename: 'Order'; id: string; status: Maybe<OrderStatus> }>;
  getWorkout: Maybe<
    | {
        __typename: 'Day' | 'DayMobility' | 'DayPilates' | 'DayStrength';
        id: string;
        date: Maybe<string>;
        linkedActivitiesV2: Maybe<Array<{ __typename: 'Activity'; id: string }>>;
      }
    | { __typename: 'Rest' }
  >;
};

export type UpdateWorkoutMutationVariables = { input: UpdateWorkoutInput };
export type UpdateWorkoutMutation = {
  updateWorkoutV2: Maybe<
    | {
        __typename: 'Day';
        id: string;
        completed: Maybe<boolean>;
        skipped: Maybe<boolean>;
        warmUpRoutine: Maybe<WarmCoolRoutineFragment>;
        coolDownRoutine: Maybe<WarmCoolRoutineFragment>;
      }
    | {
        __typename: 'DayMobility' | 'DayPilates' | 'DayStrength';
        id: string;
        completed: Maybe<boolean>;
        skipped: Maybe<boolean>;
      }
    | { __typename: 'Rest'; id: string }
    | { __typename: 'UpdateWorkoutLocked'; message: Maybe<string> }
  >;
};

export type UpdateWorkoutNotesMutationVariables = { input: UpdateWorkoutNotesInput };
export type UpdateWorkoutNotesMutation = {
  updateWorkoutNotesV2: Maybe<
    | { __typename: 'Day' | 'DayMobility' | 'DayPilates' | 'DayStrength'; id: string; note: Maybe<string> }
    | { __typename: 'Rest'; id: string }
  >;
};

export type UpdateWeekWorkoutsMutationVariables = { input: UpdateWeekWorkoutsInput };
export type UpdateWeekWorkoutsMutation = {
  updateWeekWorkoutsV2: Maybe<
    | {
        __typename: 'Week';
        id: string;
        lockedV3: Maybe<{
          __typename: 'LockedV3';
          isLocked: Maybe<boolean>;
          lockedType: Maybe<LockedTypeV3>;
          unlockedInDays: Maybe<number>;
        }>;
        skipped: Maybe<boolean>;
        completed: Maybe<boolean>;
        days: Maybe<
          Array<
            | {
                __typename: 'Day' | 'DayMobility' | 'DayPilates' | 'DayStrength';
                id: string;
                completed: Maybe<boolean>;
                lockedV3: Maybe<{
                  __typename: 'LockedV3';
                  isLocked: Maybe<boolean>;
                  lockedType: Maybe<LockedTypeV3>;
                  unlockedInDays: Maybe<number>;
                }>;
                skipped: Maybe<boolean>;
              }
            | { __typename: 'Rest'; id: string }
          >
        >;
      }
    | { __typename: 'UpdateWeekWorkoutLocked'; message: Maybe<string> }
  >;
};

export type OverrideSpeedTargetForWorkoutMutationVariables = { input: OverrideSpeedTargetForWorkoutInput };
export type OverrideSpeedTargetForWorkoutMutation = { overrideSpeedTargetForWorkout: Maybe<boolean> };

export type UpdateWorkoutDaysMutationVariables = { input: UpdateWorkoutDaysInput };
export type UpdateWorkoutDaysMutation = {
  updateWorkoutDays: Maybe<
    Array<
      | { __typename: 'Day' | 'DayMobility' | 'DayPilates' | 'DayStrength'; id: string; day: Maybe<DaysOfWeek> }
      | { __typename: 'Rest' }
    >
  >;
};

export type ResetWorkoutDaysMutationVariables = { input: ResetWorkoutDaysInput };
export type ResetWorkoutDaysMutation = {
  resetWorkoutDays: Maybe<
    Array<
      | { __typename: 'Day' | 'DayMobility' | 'DayPilates' | 'DayStrength'; id: string; day: Maybe<DaysOfWeek> }
      | { __typename: 'Rest' }
    >
  >;
};

export type UpdateWorkoutScheduledTimeMutationVariables = { input: UpdateWorkoutScheduledTimeInput };
export type UpdateWorkoutScheduledTimeMutation = {
  updateWorkoutScheduledTime: Maybe<
    Array<
      | {
          __typename: 'Day' | 'DayMobility' | 'DayPilates' | 'DayStrength';
          id: string;
          scheduled24HourTime: Maybe<string>;
          scheduledTimeIsDefault: Maybe<boolean>;
        }
      | { __typename: 'Rest' }
    >
  >;
};

export type UpdateTrainingCalendarMutationVariables = { input: UpdateTrainingCalendarInput };
export type UpdateTrainingCalendarMutation = {
  updateTrainingCalendar: Maybe<
    Array<
      | { __typename: 'Day' | 'DayMobility' | 'DayPilates' | 'DayStrength'; id: string; day: Maybe<DaysOfWeek> }
      | { __typename: 'Rest' }
    >
  >;
};

export type UpdateStrengthExerciseNotesMutationVariables = { input: UpdateStrengthExerciseNotesInput };
export type UpdateStrengthExerciseNotesMutation = {
  updateStrengthExerciseNotes: Maybe<{ __typename: 'StrengthExercise'; id: string; note: Maybe<string> }>;
};

export type UpdateWarmCoolRoutineMutationVariables = { input: UpdateWarmCoolRoutineInput };
export type UpdateWarmCoolRoutineMutation = {
  updateWarmCoolRoutine: Maybe<
    | {
        __typename: 'Day';
        id: string;
        warmUpRoutine: Maybe<WarmCoolRoutineFragment>;
        coolDownRoutine: Maybe<WarmCoolRoutineFragment>;
      }
    | { __typename: 'DayMobility' | 'DayPilates' | 'DayStrength' | 'Rest'; id: string }
  >;
};
