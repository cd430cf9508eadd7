// Written by `npm run api` from the schema and the operations. Do not edit.

import type {
  Ability,
  ActivityType,
  AdaptabilityStatus,
  Channel,
  Coach,
  CommunityContentType,
  CommunityFeedSorting,
  CommunityProfileBadge,
  CommunityReaction,
  CommunitySpaceType,
  CompletedActivityCalendarSyncMode,
  DaysOfWeek,
  DurationType,
  DurationValueType,
  EquipmentType,
  EstimatedRaceTimeType,
  EstimatedRaceTimeTypeV2,
  GarminPermissions,
  Goal,
  GradeType,
  Intensity,
  LockedTypeV2,
  LockedTypeV3,
  LoginType,
  MailingListStatus,
  OrderStatus,
  PbType,
  Platform,
  RaceTerrain,
  RecordType,
  RunType,
  RunTypeClassification,
  RunningModelVersion,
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
  WeatherStatus,
  WorkoutFocusType,
} from './enums';
import type {
  Maybe,
  AddDateOfBirthToUserInput,
  AddGenderToUserInput,
  AddUserToMailingListInput,
  CreateCommunityCommentInput,
  CreateCommunityPostInput,
  CreateManualActivityInput,
  CreateRaceInput,
  CreateShoeInput,
  CreateSubOrderInputV2,
  CursorPagination,
  DeleteActivityInput,
  DeleteInstantWorkoutInput,
  DeletePbInput,
  DisableOrderInput,
  GetAllowedAbilitiesInput,
  GetAllowedNumberOfWeeksInput,
  GetAllowedStartDatesInput,
  GetEstimatedRaceTimeInput,
  GetInstantWorkoutsInput,
  GetNotificationsInput,
  GetPlanMetadataInput,
  GetRunWorkoutRecommendationsInput,
  GetSharePlanDetailsInputV2,
  GetUserDefaultMileagesInput,
  GetUserWeatherInput,
  GetWorkoutInput,
  GetWorkoutTypeMileageBoundsInput,
  LimitOffsetPagination,
  LinkActivityInput,
  LinkInstantWorkoutInput,
  OverrideSpeedTargetForWorkoutInput,
  RemoveContentInput,
  ReportContentInput,
  ReportUserInput,
  ResetWorkoutDaysInput,
  SaveBasicActivityInput,
  SaveDevicePushTokenInput,
  SelectWorkoutRecommendationInput,
  ShareRunCommunityInputV3,
  SkipToWeekInput,
  SubmitRaceFeedbackInput,
  SwitchOrderInput,
  SyncActivityToStravaInput,
  ToggleWatchInput,
  UnlinkActivityInput,
  UnlinkInstantWorkoutInput,
  UpdateActiveBetaFeaturesInput,
  UpdateActivityInput,
  UpdateActivityRunTypeInput,
  UpdateAppleHealthResyncStatusInput,
  UpdateCalendarSyncingSettingsInput,
  UpdateCommunitySettingsInput,
  UpdateCustomPlanNameInput,
  UpdateEmailInput,
  UpdateInstantWorkoutInput,
  UpdateMobilityPilatesInput,
  UpdateNameInput,
  UpdateNotificationSettingsInput,
  UpdateParametersInput,
  UpdatePbInput,
  UpdateProfilePictureInput,
  UpdateRecordSettingsInput,
  UpdateShoeInput,
  UpdateStrengthExerciseNotesInput,
  UpdateStrengthInput,
  UpdateTimeZoneInput,
  UpdateTrainingCalendarInput,
  UpdateUomSpeedTargetInput,
  UpdateUserTrophyInput,
  UpdateWarmCoolRoutineInput,
  UpdateWatchesSpeedUomInput,
  UpdateWeekWorkoutsInput,
  UpdateWorkoutDaysInput,
  UpdateWorkoutInput,
  UpdateWorkoutNotesInput,
  UpdateWorkoutScheduledTimeInput,
  UpgradeOrderInput,
} from './types';

type Awaitable<T> = T | Promise<T>;

/** A value, or a function that works it out when a request asks for it. */
type Given<T> = Awaitable<T> | (() => Awaitable<T>);

/** What stands behind an object: the server's own row where it names one, else the object's fields. */
export type Source<Rows, T extends keyof Objects<Rows>> = T extends keyof Rows ? Rows[T] : Objects<Rows>[T];

/** A union's member says its type, unless the server tells it by `__resolveType`. */
type Member<Rows, T extends keyof Objects<Rows>> = Source<Rows, T> & { __typename?: T };

export type Resolver<Context, Parent, Args, Value> = (parent: Parent, args: Args, context: Context) => Awaitable<Value>;

/** Objects as the server may answer them. */
export interface Objects<Rows> {
  Activity: {
    __typename?: 'Activity';
    id?: Given<string>;
    type?: Given<Maybe<ActivityType>>;
    treadmillType?: Given<Maybe<TreadmillType>>;
    recordType?: Given<Maybe<RecordType>>;
    runType?: Given<Maybe<RunType>>;
    predictedRunType?: Given<Maybe<RunTypeClassification>>;
    name?: Given<Maybe<string>>;
    description?: Given<Maybe<string>>;
    privateNote?: Given<Maybe<string>>;
    address?: Given<Maybe<string>>;
    createdOn?: Given<Maybe<number>>;
    tzOffset?: Given<Maybe<number>>;
    workoutId?: Given<Maybe<string>>;
    linkedToWorkout?: Given<Maybe<boolean>>;
    plannedWorkoutMetadataV2?: Given<Maybe<Source<Rows, 'WorkoutMetadataV2'>>>;
    instantWorkoutMetadata?: Given<Maybe<Source<Rows, 'InstantWorkoutMetadata'>>>;
    duplicateActivitiesInfo?: Given<Maybe<Array<Source<Rows, 'DuplicateActivityInfo'>>>>;
    stravaActivities?: Given<Maybe<Array<Source<Rows, 'StravaActivity'>>>>;
    shoe?: Given<Maybe<Source<Rows, 'Shoe'>>>;
    summary?: Given<Maybe<Source<Rows, 'ActivitySummary'>>>;
    streams?: Given<Maybe<Source<Rows, 'ActivityStreams'>>>;
    laps?: Given<Maybe<Array<Source<Rows, 'ActivityLap'>>>>;
    kmSplits?: Given<Maybe<Array<Array<Maybe<number>>>>>;
    mileSplits?: Given<Maybe<Array<Array<Maybe<number>>>>>;
    fastestTimes?: Given<Maybe<Array<Source<Rows, 'FastestTime'>>>>;
    pbs?: Given<Maybe<Array<PbType>>>;
    activePbs?: Given<Maybe<Array<PbType>>>;
    averageGpsAccuracy?: Given<Maybe<number>>;
    mapPolyline?: Given<Maybe<string>>;
    routeSVG?: Given<Maybe<string>>;
  };
  ActivityLap: {
    __typename?: 'ActivityLap';
    startTimestamp?: Given<Maybe<number>>;
    startCoordinate?: Given<Maybe<Source<Rows, 'Coordinate'>>>;
    endCoordinate?: Given<Maybe<Source<Rows, 'Coordinate'>>>;
    distance?: Given<Maybe<number>>;
    movingTime?: Given<Maybe<number>>;
    totalTime?: Given<Maybe<number>>;
    averageSpeed?: Given<Maybe<number>>;
    maxSpeed?: Given<Maybe<number>>;
    elevationGain?: Given<Maybe<number>>;
    maxElevation?: Given<Maybe<number>>;
    minElevation?: Given<Maybe<number>>;
    averageHeartRate?: Given<Maybe<number>>;
    maxHeartRate?: Given<Maybe<number>>;
    minHeartRate?: Given<Maybe<number>>;
    averageCadence?: Given<Maybe<number>>;
    maxCadence?: Given<Maybe<number>>;
    calories?: Given<Maybe<number>>;
  };
  ActivityPage: {
    __typename?: 'ActivityPage';
    nextToken?: Given<Maybe<string>>;
    activities?: Given<Maybe<Array<Source<Rows, 'Activity'>>>>;
  };
  ActivityStreams: {
    __typename?: 'ActivityStreams';
    distance?: Given<Maybe<Array<Maybe<number>>>>;
    elevation?: Given<Maybe<Array<Maybe<number>>>>;
    speed?: Given<Maybe<Array<Maybe<number>>>>;
    heartRate?: Given<Maybe<Array<Maybe<number>>>>;
    cadence?: Given<Maybe<Array<Maybe<number>>>>;
    power?: Given<Maybe<Array<Maybe<number>>>>;
    strideLength?: Given<Maybe<Array<Maybe<number>>>>;
    groundContactTime?: Given<Maybe<Array<Maybe<number>>>>;
    verticalOscillation?: Given<Maybe<Array<Maybe<number>>>>;
  };
  ActivitySummary: {
    __typename?: 'ActivitySummary';
    startTimestamp?: Given<Maybe<number>>;
    endTimestamp?: Given<Maybe<number>>;
    movingTime?: Given<Maybe<number>>;
    totalTime?: Given<Maybe<number>>;
    distance?: Given<Maybe<number>>;
    averageSpeed?: Given<Maybe<number>>;
    maxSpeed?: Given<Maybe<number>>;
    elevationGain?: Given<Maybe<number>>;
    maxElevation?: Given<Maybe<number>>;
    minElevation?: Given<Maybe<number>>;
    averageHeartRate?: Given<Maybe<number>>;
    maxHeartRate?: Given<Maybe<number>>;
    minHeartRate?: Given<Maybe<number>>;
    averageCadence?: Given<Maybe<number>>;
    maxCadence?: Given<Maybe<number>>;
    calories?: Given<Maybe<number>>;
    averagePower?: Given<Maybe<number>>;
    maxPower?: Given<Maybe<number>>;
    averageGroundContactTime?: Given<Maybe<number>>;
    maxGroundContactTime?: Given<Maybe<number>>;
    averageStrideLength?: Given<Maybe<number>>;
    maxStrideLength?: Given<Maybe<number>>;
    averageVerticalOscillation?: Given<Maybe<number>>;
    maxVerticalOscillation?: Given<Maybe<number>>;
  };
  AdaptabilityUpdateOffer: {
    __typename?: 'AdaptabilityUpdateOffer';
    userId?: Given<Maybe<string>>;
    timestamp?: Given<Maybe<number>>;
    category?: Given<Maybe<AdaptabilityStatus>>;
    paceShift?: Given<Maybe<number>>;
  };
  AllowedUpdates: {
    __typename?: 'AllowedUpdates';
    currentLongestRun?: Given<Maybe<Source<Rows, 'MileageBounds'>>>;
    currentWeeklyMileage?: Given<Maybe<Source<Rows, 'MileageBounds'>>>;
    goalRaceDate?: Given<Maybe<Source<Rows, 'DateBounds'>>>;
    planStartDate?: Given<Maybe<Source<Rows, 'DateBounds'>>>;
    planLength?: Given<Maybe<Source<Rows, 'WeekBounds'>>>;
    runningAbility?: Given<Maybe<Array<Ability>>>;
    terrain?: Given<Maybe<Array<Terrain>>>;
  };
  AppConfig: {
    __typename?: 'AppConfig';
    platform?: Given<Maybe<string>>;
    minimumAppVersion?: Given<Maybe<string>>;
    recommendedAppVersion?: Given<Maybe<string>>;
    latestEngineVersion?: Given<Maybe<number>>;
    migrationEnabled?: Given<Maybe<boolean>>;
    communityV2Enabled?: Given<Maybe<boolean>>;
    communityFeatureTourCutOffDate?: Given<Maybe<string>>;
  };
  CalendarSyncing: {
    __typename?: 'CalendarSyncing';
    iCalendarUrl?: Given<Maybe<string>>;
    completedActivitySyncMode?: Given<Maybe<CompletedActivityCalendarSyncMode>>;
  };
  CommunityComment: {
    __typename?: 'CommunityComment';
    id?: Given<string>;
    space?: Given<Maybe<Source<Rows, 'CommunitySpace'>>>;
    author?: Given<Maybe<Source<Rows, 'CommunityProfile'>>>;
    content?: Given<Maybe<string>>;
    image?: Given<Maybe<Source<Rows, 'CommunityImage'>>>;
    createdOn?: Given<Maybe<number>>;
    updatedOn?: Given<Maybe<number>>;
    parentId?: Given<Maybe<string>>;
    parentType?: Given<Maybe<CommunityContentType>>;
  };
  CommunityCommentPage: {
    __typename?: 'CommunityCommentPage';
    comments?: Given<Maybe<Array<Source<Rows, 'CommunityCommentWithReactions'>>>>;
    errors?: Given<Maybe<Array<Source<Rows, 'CommunityError'>>>>;
    nextCursor?: Given<Maybe<string>>;
  };
  CommunityCommentWithReactions: {
    __typename?: 'CommunityCommentWithReactions';
    id?: Given<string>;
    space?: Given<Maybe<Source<Rows, 'CommunitySpace'>>>;
    author?: Given<Maybe<Source<Rows, 'CommunityProfile'>>>;
    content?: Given<Maybe<string>>;
    image?: Given<Maybe<Source<Rows, 'CommunityImage'>>>;
    createdOn?: Given<Maybe<number>>;
    updatedOn?: Given<Maybe<number>>;
    parentId?: Given<Maybe<string>>;
    parentType?: Given<Maybe<CommunityContentType>>;
    reactions?: Given<Maybe<Source<Rows, 'CommunityReactionsSummary'>>>;
    currentReaction?: Given<Maybe<CommunityReaction>>;
  };
  CommunityCommentWithReactionsAndReplies: {
    __typename?: 'CommunityCommentWithReactionsAndReplies';
    id?: Given<string>;
    space?: Given<Maybe<Source<Rows, 'CommunitySpace'>>>;
    author?: Given<Maybe<Source<Rows, 'CommunityProfile'>>>;
    content?: Given<Maybe<string>>;
    image?: Given<Maybe<Source<Rows, 'CommunityImage'>>>;
    createdOn?: Given<Maybe<number>>;
    updatedOn?: Given<Maybe<number>>;
    parentId?: Given<Maybe<string>>;
    parentType?: Given<Maybe<CommunityContentType>>;
    reactions?: Given<Maybe<Source<Rows, 'CommunityReactionsSummary'>>>;
    currentReaction?: Given<Maybe<CommunityReaction>>;
    replies?: Given<Maybe<Source<Rows, 'CommunityCommentPage'>>>;
  };
  CommunityError: {
    __typename?: 'CommunityError';
    message?: Given<Maybe<string>>;
  };
  CommunityFeed: {
    __typename?: 'CommunityFeed';
    posts?: Given<Maybe<Array<Source<Rows, 'CommunityPostWithReactions'>>>>;
    errors?: Given<Maybe<Array<Source<Rows, 'CommunityError'>>>>;
    hasMore?: Given<Maybe<boolean>>;
  };
  CommunityImage: {
    __typename?: 'CommunityImage';
    s3Key?: Given<Maybe<string>>;
    variants?: Given<Maybe<Source<Rows, 'CommunityImageVariants'>>>;
    dimensions?: Given<Maybe<Source<Rows, 'ImageDimensions'>>>;
  };
  CommunityImageVariants: {
    __typename?: 'CommunityImageVariants';
    THUMBNAIL?: Given<Maybe<string>>;
    ORIGINAL?: Given<Maybe<string>>;
    TWO_X?: Given<Maybe<string>>;
    THREE_X?: Given<Maybe<string>>;
  };
  CommunityOnboardingFlags: {
    __typename?: 'CommunityOnboardingFlags';
    featureTourComplete?: Given<Maybe<boolean>>;
    onboarded?: Given<Maybe<boolean>>;
  };
  CommunityPost: {
    __typename?: 'CommunityPost';
    id?: Given<string>;
    space?: Given<Maybe<Source<Rows, 'CommunitySpace'>>>;
    author?: Given<Maybe<Source<Rows, 'CommunityProfile'>>>;
    title?: Given<Maybe<string>>;
    content?: Given<Maybe<string>>;
    images?: Given<Maybe<Array<Source<Rows, 'CommunityImage'>>>>;
    createdOn?: Given<Maybe<number>>;
    updatedOn?: Given<Maybe<number>>;
  };
  CommunityPostWithReactions: {
    __typename?: 'CommunityPostWithReactions';
    id?: Given<string>;
    space?: Given<Maybe<Source<Rows, 'CommunitySpace'>>>;
    author?: Given<Maybe<Source<Rows, 'CommunityProfile'>>>;
    title?: Given<Maybe<string>>;
    content?: Given<Maybe<string>>;
    images?: Given<Maybe<Array<Source<Rows, 'CommunityImage'>>>>;
    createdOn?: Given<Maybe<number>>;
    updatedOn?: Given<Maybe<number>>;
    reactions?: Given<Maybe<Source<Rows, 'CommunityReactionsSummary'>>>;
    currentReaction?: Given<Maybe<CommunityReaction>>;
  };
  CommunityPostWithReactionsAndComments: {
    __typename?: 'CommunityPostWithReactionsAndComments';
    id?: Given<string>;
    space?: Given<Maybe<Source<Rows, 'CommunitySpace'>>>;
    author?: Given<Maybe<Source<Rows, 'CommunityProfile'>>>;
    title?: Given<Maybe<string>>;
    content?: Given<Maybe<string>>;
    images?: Given<Maybe<Array<Source<Rows, 'CommunityImage'>>>>;
    createdOn?: Given<Maybe<number>>;
    updatedOn?: Given<Maybe<number>>;
    reactions?: Given<Maybe<Source<Rows, 'CommunityReactionsSummary'>>>;
    currentReaction?: Given<Maybe<CommunityReaction>>;
    comments?: Given<Maybe<Source<Rows, 'CommunityCommentPage'>>>;
  };
  CommunityProfile: {
    __typename?: 'CommunityProfile';
    id?: Given<string>;
    name?: Given<Maybe<string>>;
    profileImageUrl?: Given<Maybe<string>>;
    badges?: Given<Maybe<Array<Source<Rows, 'CommunitySpaceBadge'>>>>;
  };
  CommunityReactionNotification: {
    __typename?: 'CommunityReactionNotification';
    id?: Given<string>;
    createdAt?: Given<Maybe<number>>;
    read?: Given<Maybe<boolean>>;
    reaction?: Given<Maybe<CommunityReaction>>;
    actors?: Given<Maybe<Array<Source<Rows, 'CommunityProfile'>>>>;
    parentContent?: Given<Maybe<Member<Rows, 'CommunityComment'> | Member<Rows, 'CommunityPost'>>>;
  };
  CommunityReactionsSummary: {
    __typename?: 'CommunityReactionsSummary';
    like?: Given<Maybe<number>>;
    love?: Given<Maybe<number>>;
    laugh?: Given<Maybe<number>>;
    wow?: Given<Maybe<number>>;
    sad?: Given<Maybe<number>>;
    angry?: Given<Maybe<number>>;
    comments?: Given<Maybe<number>>;
  };
  CommunityReplyNotification: {
    __typename?: 'CommunityReplyNotification';
    id?: Given<string>;
    createdAt?: Given<Maybe<number>>;
    read?: Given<Maybe<boolean>>;
    actor?: Given<Maybe<Source<Rows, 'CommunityProfile'>>>;
    content?: Given<Maybe<Source<Rows, 'CommunityComment'>>>;
    parentContent?: Given<Maybe<Member<Rows, 'CommunityComment'> | Member<Rows, 'CommunityPost'>>>;
  };
  CommunitySettings: {
    __typename?: 'CommunitySettings';
    hideShareYourRun?: Given<Maybe<boolean>>;
  };
  CommunitySignedUploadUrl: {
    __typename?: 'CommunitySignedUploadUrl';
    url?: Given<Maybe<string>>;
    key?: Given<Maybe<string>>;
    fields?: Given<Maybe<Array<Source<Rows, 'UploadFormField'>>>>;
  };
  CommunitySpace: {
    __typename?: 'CommunitySpace';
    id?: Given<string>;
    name?: Given<Maybe<string>>;
    type?: Given<Maybe<CommunitySpaceType>>;
    info?: Given<Maybe<string>>;
    iconUri?: Given<Maybe<string>>;
    backgroundImageUri?: Given<Maybe<string>>;
    membersCount?: Given<Maybe<number>>;
    createdAt?: Given<Maybe<number>>;
    city?: Given<Maybe<string>>;
    country?: Given<Maybe<string>>;
    date?: Given<Maybe<string>>;
    followingStatus?: Given<Maybe<Source<Rows, 'CommunitySpaceFollowingStatus'>>>;
  };
  CommunitySpaceBadge: {
    __typename?: 'CommunitySpaceBadge';
    spaceId?: Given<Maybe<string>>;
    badge?: Given<Maybe<CommunityProfileBadge>>;
  };
  CommunitySpaceFollowingStatus: {
    __typename?: 'CommunitySpaceFollowingStatus';
    isFollowing?: Given<Maybe<boolean>>;
    isPinned?: Given<Maybe<boolean>>;
  };
  ConfigFile: {
    __typename?: 'ConfigFile';
    filename?: Given<Maybe<string>>;
    content?: Given<Maybe<string>>;
  };
  Coordinate: {
    __typename?: 'Coordinate';
    latitude?: Given<Maybe<number>>;
    longitude?: Given<Maybe<number>>;
  };
  DateBounds: {
    __typename?: 'DateBounds';
    min?: Given<Maybe<string>>;
    max?: Given<Maybe<string>>;
  };
  Day: {
    __typename?: 'Day';
    id?: Given<string>;
    runType?: Given<Maybe<RunType>>;
    runTitle?: Given<Maybe<string>>;
    workoutName?: Given<Maybe<string>>;
    description?: Given<Maybe<string>>;
    comment?: Given<Maybe<string>>;
    coach?: Given<Maybe<Coach>>;
    article?: Given<Maybe<string>>;
    focusType?: Given<Maybe<WorkoutFocusType>>;
    terrain?: Given<Maybe<Terrain>>;
    isInstant?: Given<Maybe<boolean>>;
    day?: Given<Maybe<DaysOfWeek>>;
    originalDay?: Given<Maybe<DaysOfWeek>>;
    weekIndex?: Given<Maybe<number>>;
    originalWeekIndex?: Given<Maybe<number>>;
    date?: Given<Maybe<string>>;
    scheduleDate?: Given<Maybe<string>>;
    watchScheduleDate?: Given<Maybe<string>>;
    scheduled24HourTime?: Given<Maybe<string>>;
    scheduledTimeIsDefault?: Given<Maybe<boolean>>;
    distance?: Given<Maybe<number>>;
    distanceFormatted?: Given<Maybe<string>>;
    duration?: Given<Maybe<Array<number>>>;
    durationFormatted?: Given<Maybe<string>>;
    stepsV2?: Given<Maybe<Array<Source<Rows, 'StepV2'>>>>;
    outdoor?: Given<Maybe<Source<Rows, 'Speed'>>>;
    treadmill?: Given<Maybe<Source<Rows, 'Speed'>>>;
    warmUpRoutine?: Given<Maybe<Source<Rows, 'WarmCoolRoutine'>>>;
    coolDownRoutine?: Given<Maybe<Source<Rows, 'WarmCoolRoutine'>>>;
    preferredSpeedTarget?: Given<Maybe<SpeedTarget>>;
    speedTargetOverride?: Given<Maybe<SpeedTarget>>;
    currentEst5kTimeInSecs?: Given<Maybe<number>>;
    completed?: Given<Maybe<boolean>>;
    skipped?: Given<Maybe<boolean>>;
    note?: Given<Maybe<string>>;
    lockedV2?: Given<Maybe<Source<Rows, 'LockedV2'>>>;
    lockedV3?: Given<Maybe<Source<Rows, 'LockedV3'>>>;
    linkedActivities?: Given<Maybe<Array<string>>>;
    linkedActivitiesV2?: Given<Maybe<Array<Source<Rows, 'Activity'>>>>;
    garminUpdatedAt?: Given<Maybe<string>>;
    corosUpdatedAt?: Given<Maybe<string>>;
    suuntoUpdatedAt?: Given<Maybe<string>>;
  };
  DayMobility: {
    __typename?: 'DayMobility';
    id?: Given<string>;
    mobilityTitle?: Given<Maybe<string>>;
    mobilityDescription?: Given<Maybe<string>>;
    sessionLevel?: Given<Maybe<string>>;
    coach?: Given<Maybe<Coach>>;
    comment?: Given<Maybe<string>>;
    videoId?: Given<Maybe<string>>;
    videoPath?: Given<Maybe<string>>;
    youtubeId?: Given<Maybe<string>>;
    isInstant?: Given<Maybe<boolean>>;
    day?: Given<Maybe<DaysOfWeek>>;
    originalDay?: Given<Maybe<DaysOfWeek>>;
    weekIndex?: Given<Maybe<number>>;
    originalWeekIndex?: Given<Maybe<number>>;
    date?: Given<Maybe<string>>;
    scheduleDate?: Given<Maybe<string>>;
    scheduled24HourTime?: Given<Maybe<string>>;
    scheduledTimeIsDefault?: Given<Maybe<boolean>>;
    duration?: Given<Maybe<Array<number>>>;
    durationFormatted?: Given<Maybe<string>>;
    completed?: Given<Maybe<boolean>>;
    skipped?: Given<Maybe<boolean>>;
    note?: Given<Maybe<string>>;
    lockedV3?: Given<Maybe<Source<Rows, 'LockedV3'>>>;
    linkedActivitiesV2?: Given<Maybe<Array<Source<Rows, 'Activity'>>>>;
  };
  DayPilates: {
    __typename?: 'DayPilates';
    id?: Given<string>;
    pilatesTitle?: Given<Maybe<string>>;
    pilatesDescription?: Given<Maybe<string>>;
    sessionLevel?: Given<Maybe<string>>;
    coach?: Given<Maybe<Coach>>;
    comment?: Given<Maybe<string>>;
    videoId?: Given<Maybe<string>>;
    videoPath?: Given<Maybe<string>>;
    youtubeId?: Given<Maybe<string>>;
    isInstant?: Given<Maybe<boolean>>;
    day?: Given<Maybe<DaysOfWeek>>;
    originalDay?: Given<Maybe<DaysOfWeek>>;
    weekIndex?: Given<Maybe<number>>;
    originalWeekIndex?: Given<Maybe<number>>;
    date?: Given<Maybe<string>>;
    scheduleDate?: Given<Maybe<string>>;
    scheduled24HourTime?: Given<Maybe<string>>;
    scheduledTimeIsDefault?: Given<Maybe<boolean>>;
    duration?: Given<Maybe<Array<number>>>;
    durationFormatted?: Given<Maybe<string>>;
    completed?: Given<Maybe<boolean>>;
    skipped?: Given<Maybe<boolean>>;
    note?: Given<Maybe<string>>;
    lockedV3?: Given<Maybe<Source<Rows, 'LockedV3'>>>;
    linkedActivitiesV2?: Given<Maybe<Array<Source<Rows, 'Activity'>>>>;
  };
  DayStrength: {
    __typename?: 'DayStrength';
    id?: Given<string>;
    strengthType?: Given<Maybe<StrengthType>>;
    strengthTypeV2?: Given<Maybe<StrengthTypeV2>>;
    strengthTypeDisplay?: Given<Maybe<string>>;
    strengthTypeIndex?: Given<Maybe<number>>;
    strengthTitle?: Given<Maybe<string>>;
    strengthDescription?: Given<Maybe<string>>;
    strengthPhase?: Given<Maybe<StrengthPhase>>;
    parts?: Given<Maybe<Array<Source<Rows, 'StrengthPart'>>>>;
    isInstant?: Given<Maybe<boolean>>;
    day?: Given<Maybe<DaysOfWeek>>;
    originalDay?: Given<Maybe<DaysOfWeek>>;
    weekIndex?: Given<Maybe<number>>;
    originalWeekIndex?: Given<Maybe<number>>;
    date?: Given<Maybe<string>>;
    scheduleDate?: Given<Maybe<string>>;
    scheduled24HourTime?: Given<Maybe<string>>;
    scheduledTimeIsDefault?: Given<Maybe<boolean>>;
    duration?: Given<Maybe<Array<number>>>;
    durationFormatted?: Given<Maybe<string>>;
    completed?: Given<Maybe<boolean>>;
    skipped?: Given<Maybe<boolean>>;
    note?: Given<Maybe<string>>;
    lockedV3?: Given<Maybe<Source<Rows, 'LockedV3'>>>;
    linkedActivitiesV2?: Given<Maybe<Array<Source<Rows, 'Activity'>>>>;
  };
  DevicePushTokens: {
    __typename?: 'DevicePushTokens';
    iosToken?: Given<Maybe<string>>;
    androidToken?: Given<Maybe<string>>;
  };
  DuplicateActivityInfo: {
    __typename?: 'DuplicateActivityInfo';
    id?: Given<string>;
    recordType?: Given<Maybe<RecordType>>;
  };
  EstimatedRaceTime: {
    __typename?: 'EstimatedRaceTime';
    key?: Given<Maybe<EstimatedRaceTimeType>>;
    secs?: Given<Maybe<number>>;
    display?: Given<Maybe<string>>;
  };
  EstimatedRaceTimeResult: {
    __typename?: 'EstimatedRaceTimeResult';
    estimatedRaceTime?: Given<Maybe<Array<number>>>;
  };
  EstimatedRaceTimeV2: {
    __typename?: 'EstimatedRaceTimeV2';
    key?: Given<Maybe<EstimatedRaceTimeTypeV2>>;
    secs?: Given<Maybe<number>>;
    display?: Given<Maybe<string>>;
  };
  FastestTime: {
    __typename?: 'FastestTime';
    type?: Given<Maybe<PbType>>;
    time?: Given<Maybe<number>>;
    distance?: Given<Maybe<number>>;
  };
  ImageDimensions: {
    __typename?: 'ImageDimensions';
    width?: Given<Maybe<number>>;
    height?: Given<Maybe<number>>;
  };
  InstantWorkoutMetadata: {
    __typename?: 'InstantWorkoutMetadata';
    day?: Given<
      Maybe<
        Member<Rows, 'Day'> | Member<Rows, 'DayMobility'> | Member<Rows, 'DayPilates'> | Member<Rows, 'DayStrength'>
      >
    >;
  };
  IntroComment: {
    __typename?: 'IntroComment';
    coach?: Given<Maybe<Coach>>;
    comment?: Given<Maybe<string>>;
  };
  LockedV2: {
    __typename?: 'LockedV2';
    isLocked?: Given<Maybe<boolean>>;
    lockedType?: Given<Maybe<LockedTypeV2>>;
    unlockedInDays?: Given<Maybe<number>>;
  };
  LockedV3: {
    __typename?: 'LockedV3';
    isLocked?: Given<Maybe<boolean>>;
    lockedType?: Given<Maybe<LockedTypeV3>>;
    unlockedInDays?: Given<Maybe<number>>;
  };
  MileageBounds: {
    __typename?: 'MileageBounds';
    min?: Given<Maybe<number>>;
    max?: Given<Maybe<number>>;
    default?: Given<Maybe<number>>;
  };
  NotificationPage: {
    __typename?: 'NotificationPage';
    notifications?: Given<
      Maybe<Array<Member<Rows, 'CommunityReactionNotification'> | Member<Rows, 'CommunityReplyNotification'>>>
    >;
    unseenCount?: Given<Maybe<number>>;
    hasMore?: Given<Maybe<boolean>>;
  };
  NotificationSettings: {
    __typename?: 'NotificationSettings';
    support?: Given<Maybe<boolean>>;
    community?: Given<Maybe<boolean>>;
    workouts?: Given<Maybe<boolean>>;
    activities?: Given<Maybe<boolean>>;
    whatsNew?: Given<Maybe<boolean>>;
    emailMarketing?: Given<Maybe<boolean>>;
  };
  Order: {
    __typename?: 'Order';
    id?: Given<string>;
    status?: Given<Maybe<OrderStatus>>;
    planId?: Given<Maybe<string>>;
    planVersion?: Given<Maybe<number>>;
    engineVersion?: Given<Maybe<string>>;
    runningModelVersion?: Given<Maybe<RunningModelVersion>>;
    customPlanName?: Given<Maybe<string>>;
    channel?: Given<Maybe<Channel>>;
    createdOn?: Given<Maybe<number>>;
    isActive?: Given<Maybe<boolean>>;
    linked?: Given<Maybe<boolean>>;
    disabled?: Given<Maybe<boolean>>;
    upgradeRecommended?: Given<Maybe<boolean>>;
    planOverviewPdfUrl?: Given<Maybe<string>>;
    plan?: Given<Maybe<Source<Rows, 'Plan'>>>;
    planV2?: Given<Maybe<Source<Rows, 'PlanV2'>>>;
    race?: Given<Maybe<Source<Rows, 'Race'>>>;
    raceDay?: Given<Maybe<DaysOfWeek>>;
    raceDate?: Given<Maybe<string>>;
    raceName?: Given<Maybe<string>>;
    startDate?: Given<Maybe<string>>;
    runningAbility?: Given<Maybe<Ability>>;
    runsPerWeek?: Given<Maybe<string>>;
    daysOfWeekRun?: Given<Maybe<Array<Maybe<DaysOfWeek>>>>;
    longRun?: Given<Maybe<DaysOfWeek>>;
    terrain?: Given<Maybe<RaceTerrain>>;
    trainingMode?: Given<Maybe<TrainingMode>>;
    currentLongestRun?: Given<Maybe<string>>;
    currentWeeklyMileage?: Given<Maybe<string>>;
    estimatedRaceTime?: Given<Maybe<string>>;
    estimatedRaceTimeType?: Given<Maybe<EstimatedRaceTimeTypeV2>>;
    uomV2?: Given<Maybe<UnitOfMeasurementV2>>;
    baseUOM?: Given<Maybe<UnitOfMeasurementV2>>;
    speedTarget?: Given<Maybe<SpeedTarget>>;
    sessionsPerWeek?: Given<Maybe<number>>;
    strengthAbility?: Given<Maybe<StrengthAbility>>;
    strengthGoal?: Given<Maybe<StrengthGoal>>;
    strengthDaysAvailable?: Given<Maybe<Array<Maybe<DaysOfWeek>>>>;
    strengthTimeAvailable?: Given<Maybe<string>>;
    equipmentAvailable?: Given<Maybe<Array<EquipmentType>>>;
    mobilityDay?: Given<Maybe<DaysOfWeek>>;
    pilatesDay?: Given<Maybe<DaysOfWeek>>;
    updateLimits?: Given<Maybe<Source<Rows, 'UpdateLimits'>>>;
    adaptabilityStatus?: Given<Maybe<AdaptabilityStatus>>;
    adaptabilityUpdateOffer?: Given<Maybe<Source<Rows, 'AdaptabilityUpdateOffer'>>>;
    raceTimeUpdateOffer?: Given<Maybe<Source<Rows, 'RaceTimeUpdateOffer'>>>;
    sharedOrderMetrics?: Given<Maybe<Source<Rows, 'SharedOrderMetrics'>>>;
  };
  OrderOutdated: {
    __typename?: 'OrderOutdated';
    message?: Given<Maybe<string>>;
  };
  OrderSummary: {
    __typename?: 'OrderSummary';
    id?: Given<string>;
    planId?: Given<Maybe<string>>;
    completed?: Given<Maybe<boolean>>;
    createdOn?: Given<Maybe<number>>;
    customPlanName?: Given<Maybe<string>>;
    disabled?: Given<Maybe<boolean>>;
    runningModelVersion?: Given<Maybe<RunningModelVersion>>;
    plan?: Given<Maybe<Source<Rows, 'PlanV2'>>>;
    race?: Given<Maybe<Source<Rows, 'Race'>>>;
  };
  PaceInfo: {
    __typename?: 'PaceInfo';
    text?: Given<Maybe<string>>;
    mps?: Given<Maybe<number>>;
  };
  Paces: {
    __typename?: 'Paces';
    slow?: Given<Maybe<Source<Rows, 'PaceInfo'>>>;
    fast?: Given<Maybe<Source<Rows, 'PaceInfo'>>>;
    average?: Given<Maybe<Source<Rows, 'PaceInfo'>>>;
    mwPace?: Given<Maybe<string>>;
  };
  PeriodSummary: {
    __typename?: 'PeriodSummary';
    id?: Given<string>;
    key?: Given<Maybe<string>>;
    distance?: Given<Maybe<number>>;
    time?: Given<Maybe<number>>;
    tsRange?: Given<Maybe<Array<number>>>;
    activityCount?: Given<Maybe<number>>;
  };
  PersonalBest: {
    __typename?: 'PersonalBest';
    id?: Given<string>;
    activityId?: Given<Maybe<string>>;
    distance?: Given<Maybe<number>>;
    time?: Given<Maybe<number>>;
    isNew?: Given<Maybe<boolean>>;
    active?: Given<Maybe<boolean>>;
    createdOn?: Given<Maybe<number>>;
  };
  PinCommunityPostSuccess: {
    __typename?: 'PinCommunityPostSuccess';
    success?: Given<Maybe<boolean>>;
  };
  PinnedPosts: {
    __typename?: 'PinnedPosts';
    posts?: Given<Maybe<Array<Source<Rows, 'CommunityPostWithReactions'>>>>;
    errors?: Given<Maybe<Array<Source<Rows, 'CommunityError'>>>>;
  };
  Plan: {
    __typename?: 'Plan';
    id?: Given<string>;
    completed?: Given<Maybe<boolean>>;
    activeWeekIndex?: Given<Maybe<number>>;
    weeks?: Given<Maybe<Array<Source<Rows, 'Week'>>>>;
    coaches?: Given<Maybe<Array<Coach>>>;
    introComment?: Given<Maybe<string>>;
    introComments?: Given<Maybe<Array<Source<Rows, 'IntroComment'>>>>;
    workoutIntroComments?: Given<Maybe<Array<Source<Rows, 'WorkoutIntroCommentsTuple'>>>>;
    estimatedRaceTimes?: Given<Maybe<Array<string>>>;
    predictedPlanTimes?: Given<Maybe<Array<Source<Rows, 'PredictedPlanTime'>>>>;
    finishingAbilityV2?: Given<Maybe<Ability>>;
    availableSpeedUOMs?: Given<Maybe<Array<SpeedUom>>>;
    pdfTemplate?: Given<Maybe<string>>;
  };
  PlanV2: {
    __typename?: 'PlanV2';
    id?: Given<string>;
    planLength?: Given<Maybe<number>>;
    raceDistance?: Given<Maybe<number>>;
    raceDistName?: Given<Maybe<string>>;
    hasRace?: Given<Maybe<boolean>>;
    shortPlanName?: Given<Maybe<string>>;
    veryShortPlanName?: Given<Maybe<string>>;
    description?: Given<Maybe<string>>;
    salesline?: Given<Maybe<string>>;
    dontStopNowText?: Given<Maybe<string>>;
    iconText?: Given<Maybe<string>>;
    color?: Given<Maybe<string>>;
    imageId?: Given<Maybe<string>>;
    introVideoYoutubeId?: Given<Maybe<string>>;
    excludedAbilities?: Given<Maybe<Array<Ability>>>;
    enabledInApp?: Given<Maybe<boolean>>;
  };
  PredictedPlanTime: {
    __typename?: 'PredictedPlanTime';
    key?: Given<Maybe<string>>;
    value?: Given<Maybe<string>>;
  };
  Race: {
    __typename?: 'Race';
    id?: Given<string>;
    name?: Given<Maybe<string>>;
    author?: Given<Maybe<string>>;
    enabled?: Given<Maybe<boolean>>;
    city?: Given<Maybe<string>>;
    country?: Given<Maybe<string>>;
    date?: Given<Maybe<string>>;
    distance?: Given<Maybe<string>>;
    distanceValue?: Given<Maybe<number>>;
    elevationGain?: Given<Maybe<number>>;
    elevationProfile?: Given<Maybe<RaceTerrain>>;
    raceUom?: Given<Maybe<UnitOfMeasurementV2>>;
    bioShort?: Given<Maybe<string>>;
    bioLong?: Given<Maybe<string>>;
    image?: Given<Maybe<string>>;
    imageUrl?: Given<Maybe<string>>;
    imageLowResUrl?: Given<Maybe<string>>;
    participants?: Given<Maybe<number>>;
    usersRegistered?: Given<Maybe<number>>;
    website?: Given<Maybe<string>>;
  };
  RaceTimeUpdateOffer: {
    __typename?: 'RaceTimeUpdateOffer';
    key?: Given<Maybe<EstimatedRaceTimeTypeV2>>;
    secs?: Given<Maybe<number>>;
  };
  ReportContentSuccess: {
    __typename?: 'ReportContentSuccess';
    success?: Given<Maybe<boolean>>;
  };
  Rest: {
    __typename?: 'Rest';
    id?: Given<string>;
  };
  ServiceSwitch: {
    __typename?: 'ServiceSwitch';
    enabled?: Given<Maybe<boolean>>;
  };
  ServiceToken: {
    __typename?: 'ServiceToken';
    accessToken?: Given<Maybe<string>>;
  };
  SharePlanDetails: {
    __typename?: 'SharePlanDetails';
    ownerName?: Given<Maybe<string>>;
    ownerPicture?: Given<Maybe<string>>;
    race?: Given<Maybe<Source<Rows, 'Race'>>>;
    plan?: Given<Maybe<Source<Rows, 'PlanV2'>>>;
    orderDetails?: Given<Maybe<Source<Rows, 'SharedOrderDetails'>>>;
  };
  SharedOrderDetails: {
    __typename?: 'SharedOrderDetails';
    orderId?: Given<Maybe<string>>;
    customPlanName?: Given<Maybe<string>>;
    runningModelVersion?: Given<Maybe<RunningModelVersion>>;
    runningAbility?: Given<Maybe<Ability>>;
    estimatedRaceTime?: Given<Maybe<string>>;
    runsPerWeek?: Given<Maybe<string>>;
    daysOfWeekRun?: Given<Maybe<Array<Maybe<DaysOfWeek>>>>;
    longRun?: Given<Maybe<DaysOfWeek>>;
    raceDay?: Given<Maybe<DaysOfWeek>>;
    raceDate?: Given<Maybe<string>>;
    planStartDate?: Given<Maybe<string>>;
    terrain?: Given<Maybe<RaceTerrain>>;
    trainingMode?: Given<Maybe<TrainingMode>>;
    goalRaceDistance?: Given<Maybe<number>>;
    currentWeeklyMileage?: Given<Maybe<string>>;
    currentLongestRun?: Given<Maybe<string>>;
  };
  SharedOrderMetrics: {
    __typename?: 'SharedOrderMetrics';
    orderSharedCount?: Given<Maybe<number>>;
    sharedWithProfilePictures?: Given<Maybe<Array<string>>>;
  };
  Shoe: {
    __typename?: 'Shoe';
    id?: Given<string>;
    active?: Given<Maybe<boolean>>;
    brand?: Given<Maybe<string>>;
    model?: Given<Maybe<string>>;
    color?: Given<Maybe<string>>;
    name?: Given<Maybe<string>>;
    createdOn?: Given<Maybe<number>>;
    distance?: Given<Maybe<number>>;
    targetDistance?: Given<Maybe<number>>;
    time?: Given<Maybe<number>>;
    runs?: Given<Maybe<number>>;
    visible?: Given<Maybe<boolean>>;
    retired?: Given<Maybe<boolean>>;
  };
  SpacesByType: {
    __typename?: 'SpacesByType';
    spaces?: Given<Maybe<Array<Source<Rows, 'CommunitySpace'>>>>;
    nextCursor?: Given<Maybe<string>>;
  };
  Speed: {
    __typename?: 'Speed';
    id?: Given<string>;
    description?: Given<Maybe<string>>;
    comment?: Given<Maybe<string>>;
    stepsV2?: Given<Maybe<Array<Source<Rows, 'StepV2'>>>>;
    assumedSpeedAfterWorkoutComplete?: Given<Maybe<number>>;
  };
  StepV2: {
    __typename?: 'StepV2';
    id?: Given<string>;
    type?: Given<Maybe<StepType>>;
    stepOrder?: Given<Maybe<number>>;
    repeatValue?: Given<Maybe<number>>;
    steps?: Given<Maybe<Array<Source<Rows, 'StepV2'>>>>;
    intensity?: Given<Maybe<Intensity>>;
    description?: Given<Maybe<string>>;
    durationType?: Given<Maybe<DurationType>>;
    durationValue?: Given<Maybe<number>>;
    durationValueType?: Given<Maybe<DurationValueType>>;
    targetType?: Given<Maybe<TargetType>>;
    speedDesc?: Given<Maybe<SpeedDesc>>;
    paces?: Given<Maybe<Source<Rows, 'Paces'>>>;
    treadSpeedDis?: Given<Maybe<string>>;
    treadSpeedMPS?: Given<Maybe<number>>;
    treadIncline?: Given<Maybe<boolean>>;
    primaryText?: Given<Maybe<string>>;
    joinString?: Given<Maybe<string>>;
    secondaryText?: Given<Maybe<string>>;
    additionalText?: Given<Maybe<string>>;
  };
  StravaAccountData: {
    __typename?: 'StravaAccountData';
    id?: Given<string>;
    username?: Given<Maybe<string>>;
    firstname?: Given<Maybe<string>>;
    lastname?: Given<Maybe<string>>;
    createdAt?: Given<Maybe<string>>;
    profileUrl?: Given<Maybe<string>>;
    friendCount?: Given<Maybe<number>>;
    followerCount?: Given<Maybe<number>>;
    totalRuns?: Given<Maybe<number>>;
  };
  StravaActivity: {
    __typename?: 'StravaActivity';
    stravaUploadId?: Given<Maybe<string>>;
    stravaActivityId?: Given<Maybe<string>>;
  };
  StrengthExercise: {
    __typename?: 'StrengthExercise';
    id?: Given<string>;
    exerciseId?: Given<Maybe<string>>;
    exerciseTitle?: Given<Maybe<string>>;
    exerciseRequires?: Given<Maybe<EquipmentType>>;
    exerciseRequiresDisplay?: Given<Maybe<string>>;
    exerciseIsUnilateral?: Given<Maybe<boolean>>;
    exerciseDescription?: Given<Maybe<string>>;
    exerciseTip?: Given<Maybe<string>>;
    exerciseWeight?: Given<Maybe<string>>;
    exerciseVideo?: Given<Maybe<string>>;
    exerciseLottie?: Given<Maybe<string>>;
    exerciseGrades?: Given<Maybe<Source<Rows, 'StrengthExerciseGrades'>>>;
    timer?: Given<Maybe<number>>;
    note?: Given<Maybe<string>>;
  };
  StrengthExerciseGrades: {
    __typename?: 'StrengthExerciseGrades';
    gradeType?: Given<Maybe<GradeType>>;
    grades?: Given<Maybe<Array<string>>>;
    gradesV2?: Given<Maybe<Array<number>>>;
  };
  StrengthPart: {
    __typename?: 'StrengthPart';
    id?: Given<string>;
    partSets?: Given<Maybe<number>>;
    partCoach?: Given<Maybe<Coach>>;
    partComment?: Given<Maybe<string>>;
    exercises?: Given<Maybe<Array<Source<Rows, 'StrengthExercise'>>>>;
  };
  SubscribedSpaces: {
    __typename?: 'SubscribedSpaces';
    spaces?: Given<Maybe<Array<Source<Rows, 'CommunitySpace'>>>>;
    hasMore?: Given<Maybe<boolean>>;
  };
  TodayTip: {
    __typename?: 'TodayTip';
    id?: Given<string>;
    title?: Given<Maybe<string>>;
    imageUrl?: Given<Maybe<string>>;
  };
  TooManyPinnedPostsError: {
    __typename?: 'TooManyPinnedPostsError';
    message?: Given<Maybe<string>>;
  };
  UpdateEmailError: {
    __typename?: 'UpdateEmailError';
    code?: Given<Maybe<UpdateEmailErrorCodes>>;
  };
  UpdateLimits: {
    __typename?: 'UpdateLimits';
    timeLimit?: Given<Maybe<boolean>>;
    runningAbility?: Given<Maybe<boolean>>;
    schedule?: Given<Maybe<boolean>>;
    raceTime?: Given<Maybe<boolean>>;
  };
  UpdateOrderEditLimit: {
    __typename?: 'UpdateOrderEditLimit';
    message?: Given<Maybe<string>>;
  };
  UpdateOrderTimeLimit: {
    __typename?: 'UpdateOrderTimeLimit';
    message?: Given<Maybe<string>>;
  };
  UpdateWeekWorkoutLocked: {
    __typename?: 'UpdateWeekWorkoutLocked';
    message?: Given<Maybe<string>>;
  };
  UpdateWorkoutLocked: {
    __typename?: 'UpdateWorkoutLocked';
    message?: Given<Maybe<string>>;
  };
  UploadFormField: {
    __typename?: 'UploadFormField';
    key?: Given<Maybe<string>>;
    value?: Given<Maybe<string>>;
  };
  User: {
    __typename?: 'User';
    id?: Given<string>;
    email?: Given<Maybe<string>>;
    name?: Given<Maybe<string>>;
    picture?: Given<Maybe<string>>;
    createdOn?: Given<Maybe<number>>;
    lastActive?: Given<Maybe<number>>;
    timeZone?: Given<Maybe<string>>;
    acceptedTerms?: Given<Maybe<boolean>>;
    activeOrder?: Given<Maybe<string>>;
    affiliateCode?: Given<Maybe<string>>;
    partnerCodeRaceAttribution?: Given<Maybe<string>>;
    isKelvoLabsUser?: Given<Maybe<boolean>>;
    blockedOnIntercom?: Given<Maybe<boolean>>;
    unitOfMeasurementV2?: Given<Maybe<UnitOfMeasurementV2>>;
    speedTarget?: Given<Maybe<SpeedTarget>>;
    limits?: Given<Maybe<Source<Rows, 'UserLimits'>>>;
    notificationSettings?: Given<Maybe<Source<Rows, 'NotificationSettings'>>>;
    devicePushTokens?: Given<Maybe<Source<Rows, 'DevicePushTokens'>>>;
    community?: Given<Maybe<Source<Rows, 'UserCommunity'>>>;
    autoPause?: Given<Maybe<boolean>>;
    startOnMotion?: Given<Maybe<boolean>>;
    countdownTime?: Given<Maybe<number>>;
    freeRunAudioSplitDistance?: Given<Maybe<number>>;
    rodAudioStartStop?: Given<Maybe<boolean>>;
    rodAudioSplits?: Given<Maybe<boolean>>;
    rodAudioPace?: Given<Maybe<boolean>>;
    workoutSettings?: Given<Maybe<Source<Rows, 'WorkoutSettings'>>>;
    shoe?: Given<Maybe<Source<Rows, 'Shoe'>>>;
    appleWatch?: Given<Maybe<boolean>>;
    appleHealthResync?: Given<Maybe<boolean>>;
    appleFitness?: Given<Maybe<Source<Rows, 'ServiceSwitch'>>>;
    healthConnect?: Given<Maybe<Source<Rows, 'ServiceSwitch'>>>;
    garminToken?: Given<Maybe<Source<Rows, 'ServiceToken'>>>;
    garminPermissions?: Given<Maybe<Array<GarminPermissions>>>;
    stravaToken?: Given<Maybe<Source<Rows, 'ServiceToken'>>>;
    corosToken?: Given<Maybe<Source<Rows, 'ServiceToken'>>>;
    suuntoToken?: Given<Maybe<Source<Rows, 'ServiceToken'>>>;
    fitbitToken?: Given<Maybe<Source<Rows, 'ServiceToken'>>>;
    googleCalendarToken?: Given<Maybe<Source<Rows, 'ServiceToken'>>>;
    outlookCalendarToken?: Given<Maybe<Source<Rows, 'ServiceToken'>>>;
    watchesSpeedUom?: Given<Maybe<Source<Rows, 'WatchesSpeedUom'>>>;
    iCalendarUrl?: Given<Maybe<string>>;
    calendarSyncing?: Given<Maybe<Source<Rows, 'CalendarSyncing'>>>;
    stravaAccountData?: Given<Maybe<Source<Rows, 'StravaAccountData'>>>;
  };
  UserAlreadyExists: {
    __typename?: 'UserAlreadyExists';
    message?: Given<Maybe<string>>;
  };
  UserCommunity: {
    __typename?: 'UserCommunity';
    settings?: Given<Maybe<Source<Rows, 'CommunitySettings'>>>;
  };
  UserDefaultMileages: {
    __typename?: 'UserDefaultMileages';
    totalWeekly?: Given<Maybe<Source<Rows, 'MileageBounds'>>>;
    longRun?: Given<Maybe<Source<Rows, 'MileageBounds'>>>;
  };
  UserHasAlreadyReportedContentError: {
    __typename?: 'UserHasAlreadyReportedContentError';
    message?: Given<Maybe<string>>;
  };
  UserLimits: {
    __typename?: 'UserLimits';
    workoutsCompleted?: Given<Maybe<boolean>>;
    plansCreated?: Given<Maybe<boolean>>;
  };
  UserMetrics: {
    __typename?: 'UserMetrics';
    id?: Given<string>;
    longestRun?: Given<Maybe<number>>;
    totalDistance?: Given<Maybe<number>>;
    totalTime?: Given<Maybe<number>>;
    totalActivities?: Given<Maybe<number>>;
    completedPlans?: Given<Maybe<number>>;
    totalCompletedRunWorkouts?: Given<Maybe<number>>;
    totalCompletedStrengthWorkouts?: Given<Maybe<number>>;
    totalCompletedMobilityWorkouts?: Given<Maybe<number>>;
    totalCompletedPilatesWorkouts?: Given<Maybe<number>>;
  };
  UserTrophy: {
    __typename?: 'UserTrophy';
    id?: Given<string>;
    userId?: Given<Maybe<string>>;
    type?: Given<Maybe<TrophyType>>;
    name?: Given<Maybe<string>>;
    label?: Given<Maybe<string>>;
    value?: Given<Maybe<number>>;
    completed?: Given<Maybe<boolean>>;
    isNew?: Given<Maybe<boolean>>;
    createdOn?: Given<Maybe<number>>;
  };
  UserWeather: {
    __typename?: 'UserWeather';
    timestamp?: Given<Maybe<number>>;
    status?: Given<Maybe<WeatherStatus>>;
    temperature?: Given<Maybe<number>>;
    preciptation?: Given<Maybe<number>>;
    sunrise?: Given<Maybe<number>>;
    sunset?: Given<Maybe<number>>;
    windSpeed?: Given<Maybe<number>>;
    city?: Given<Maybe<string>>;
  };
  WarmCoolExercise: {
    __typename?: 'WarmCoolExercise';
    id?: Given<string>;
    order?: Given<Maybe<number>>;
    duration?: Given<Maybe<number>>;
    exerciseDetails?: Given<Maybe<Source<Rows, 'WarmCoolExerciseDetails'>>>;
  };
  WarmCoolExerciseDetails: {
    __typename?: 'WarmCoolExerciseDetails';
    name?: Given<Maybe<string>>;
    description?: Given<Maybe<string>>;
    tip?: Given<Maybe<string>>;
    videoId?: Given<Maybe<string>>;
    lottieCode?: Given<Maybe<string>>;
    unilateral?: Given<Maybe<boolean>>;
  };
  WarmCoolRoutine: {
    __typename?: 'WarmCoolRoutine';
    id?: Given<string>;
    type?: Given<Maybe<WarmCoolType>>;
    coach?: Given<Maybe<Coach>>;
    completed?: Given<Maybe<boolean>>;
    videoId?: Given<Maybe<string>>;
    exercises?: Given<Maybe<Array<Source<Rows, 'WarmCoolExercise'>>>>;
  };
  WatchesSpeedUom: {
    __typename?: 'WatchesSpeedUom';
    garmin?: Given<Maybe<SpeedUomV2>>;
    coros?: Given<Maybe<SpeedUomV2>>;
    suunto?: Given<Maybe<SpeedUomV2>>;
  };
  Week: {
    __typename?: 'Week';
    id?: Given<string>;
    weekIndex?: Given<Maybe<number>>;
    title?: Given<Maybe<string>>;
    completed?: Given<Maybe<boolean>>;
    skipped?: Given<Maybe<boolean>>;
    lockedV3?: Given<Maybe<Source<Rows, 'LockedV3'>>>;
    days?: Given<
      Maybe<
        Array<
          | Member<Rows, 'Day'>
          | Member<Rows, 'DayMobility'>
          | Member<Rows, 'DayPilates'>
          | Member<Rows, 'DayStrength'>
          | Member<Rows, 'Rest'>
        >
      >
    >;
    totalDistance?: Given<Maybe<number>>;
    totalDistanceFormatted?: Given<Maybe<string>>;
    kelvoScore?: Given<Maybe<number>>;
    weeklyComment?: Given<Maybe<string>>;
    weeklyCommentCoach?: Given<Maybe<Coach>>;
    weeklyArticle?: Given<Maybe<string>>;
    estCurrentRaceTimes?: Given<Maybe<Array<Source<Rows, 'EstimatedRaceTime'>>>>;
    estCurrentRaceTimesV2?: Given<Maybe<Array<Source<Rows, 'EstimatedRaceTimeV2'>>>>;
    allowedUpdates?: Given<Maybe<Source<Rows, 'AllowedUpdates'>>>;
  };
  WeekBounds: {
    __typename?: 'WeekBounds';
    min?: Given<Maybe<number>>;
    max?: Given<Maybe<number>>;
  };
  WorkoutIntroCommentsTuple: {
    __typename?: 'WorkoutIntroCommentsTuple';
    key?: Given<RunType>;
    value?: Given<Maybe<string>>;
  };
  WorkoutMetadataV2: {
    __typename?: 'WorkoutMetadataV2';
    day?: Given<
      Maybe<
        Member<Rows, 'Day'> | Member<Rows, 'DayMobility'> | Member<Rows, 'DayPilates'> | Member<Rows, 'DayStrength'>
      >
    >;
    weekIndex?: Given<Maybe<number>>;
    weekTitle?: Given<Maybe<string>>;
    planDetails?: Given<Maybe<Source<Rows, 'WorkoutPlanDetails'>>>;
  };
  WorkoutPlanDetails: {
    __typename?: 'WorkoutPlanDetails';
    id?: Given<string>;
    planLength?: Given<Maybe<number>>;
    shortPlanName?: Given<Maybe<string>>;
  };
  WorkoutSettings: {
    __typename?: 'WorkoutSettings';
    openWarmup?: Given<Maybe<boolean>>;
    trackIntervals?: Given<Maybe<boolean>>;
    paceTargets?: Given<Maybe<boolean>>;
    paceTargetsEasyRun?: Given<Maybe<boolean>>;
  };
}

/** A theme answers its part; all parts merged answer the schema. `Rows` maps type names to stored rows. */
export interface Resolvers<Context, Rows = object> {
  Activity?: {
    id?: Resolver<Context, Source<Rows, 'Activity'>, object, string>;
    type?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<ActivityType>>;
    treadmillType?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<TreadmillType>>;
    recordType?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<RecordType>>;
    runType?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<RunType>>;
    predictedRunType?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<RunTypeClassification>>;
    name?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<string>>;
    description?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<string>>;
    privateNote?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<string>>;
    address?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<string>>;
    createdOn?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<number>>;
    tzOffset?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<number>>;
    workoutId?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<string>>;
    linkedToWorkout?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<boolean>>;
    plannedWorkoutMetadataV2?: Resolver<
      Context,
      Source<Rows, 'Activity'>,
      object,
      Maybe<Source<Rows, 'WorkoutMetadataV2'>>
    >;
    instantWorkoutMetadata?: Resolver<
      Context,
      Source<Rows, 'Activity'>,
      object,
      Maybe<Source<Rows, 'InstantWorkoutMetadata'>>
    >;
    duplicateActivitiesInfo?: Resolver<
      Context,
      Source<Rows, 'Activity'>,
      object,
      Maybe<Array<Source<Rows, 'DuplicateActivityInfo'>>>
    >;
    stravaActivities?: Resolver<
      Context,
      Source<Rows, 'Activity'>,
      object,
      Maybe<Array<Source<Rows, 'StravaActivity'>>>
    >;
    shoe?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<Source<Rows, 'Shoe'>>>;
    summary?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<Source<Rows, 'ActivitySummary'>>>;
    streams?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<Source<Rows, 'ActivityStreams'>>>;
    laps?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<Array<Source<Rows, 'ActivityLap'>>>>;
    kmSplits?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<Array<Array<Maybe<number>>>>>;
    mileSplits?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<Array<Array<Maybe<number>>>>>;
    fastestTimes?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<Array<Source<Rows, 'FastestTime'>>>>;
    pbs?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<Array<PbType>>>;
    activePbs?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<Array<PbType>>>;
    averageGpsAccuracy?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<number>>;
    mapPolyline?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<string>>;
    routeSVG?: Resolver<Context, Source<Rows, 'Activity'>, object, Maybe<string>>;
  };
  ActivityLap?: {
    startTimestamp?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
    startCoordinate?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<Source<Rows, 'Coordinate'>>>;
    endCoordinate?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<Source<Rows, 'Coordinate'>>>;
    distance?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
    movingTime?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
    totalTime?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
    averageSpeed?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
    maxSpeed?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
    elevationGain?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
    maxElevation?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
    minElevation?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
    averageHeartRate?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
    maxHeartRate?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
    minHeartRate?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
    averageCadence?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
    maxCadence?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
    calories?: Resolver<Context, Source<Rows, 'ActivityLap'>, object, Maybe<number>>;
  };
  ActivityPage?: {
    nextToken?: Resolver<Context, Source<Rows, 'ActivityPage'>, object, Maybe<string>>;
    activities?: Resolver<Context, Source<Rows, 'ActivityPage'>, object, Maybe<Array<Source<Rows, 'Activity'>>>>;
  };
  ActivityStreams?: {
    distance?: Resolver<Context, Source<Rows, 'ActivityStreams'>, object, Maybe<Array<Maybe<number>>>>;
    elevation?: Resolver<Context, Source<Rows, 'ActivityStreams'>, object, Maybe<Array<Maybe<number>>>>;
    speed?: Resolver<Context, Source<Rows, 'ActivityStreams'>, object, Maybe<Array<Maybe<number>>>>;
    heartRate?: Resolver<Context, Source<Rows, 'ActivityStreams'>, object, Maybe<Array<Maybe<number>>>>;
    cadence?: Resolver<Context, Source<Rows, 'ActivityStreams'>, object, Maybe<Array<Maybe<number>>>>;
    power?: Resolver<Context, Source<Rows, 'ActivityStreams'>, object, Maybe<Array<Maybe<number>>>>;
    strideLength?: Resolver<Context, Source<Rows, 'ActivityStreams'>, object, Maybe<Array<Maybe<number>>>>;
    groundContactTime?: Resolver<Context, Source<Rows, 'ActivityStreams'>, object, Maybe<Array<Maybe<number>>>>;
    verticalOscillation?: Resolver<Context, Source<Rows, 'ActivityStreams'>, object, Maybe<Array<Maybe<number>>>>;
  };
  ActivitySummary?: {
    startTimestamp?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    endTimestamp?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    movingTime?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    totalTime?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    distance?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    averageSpeed?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    maxSpeed?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    elevationGain?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    maxElevation?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    minElevation?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    averageHeartRate?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    maxHeartRate?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    minHeartRate?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    averageCadence?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    maxCadence?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    calories?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    averagePower?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    maxPower?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    averageGroundContactTime?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    maxGroundContactTime?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    averageStrideLength?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    maxStrideLength?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    averageVerticalOscillation?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
    maxVerticalOscillation?: Resolver<Context, Source<Rows, 'ActivitySummary'>, object, Maybe<number>>;
  };
  AdaptabilityUpdateOffer?: {
    userId?: Resolver<Context, Source<Rows, 'AdaptabilityUpdateOffer'>, object, Maybe<string>>;
    timestamp?: Resolver<Context, Source<Rows, 'AdaptabilityUpdateOffer'>, object, Maybe<number>>;
    category?: Resolver<Context, Source<Rows, 'AdaptabilityUpdateOffer'>, object, Maybe<AdaptabilityStatus>>;
    paceShift?: Resolver<Context, Source<Rows, 'AdaptabilityUpdateOffer'>, object, Maybe<number>>;
  };
  AllowedUpdates?: {
    currentLongestRun?: Resolver<Context, Source<Rows, 'AllowedUpdates'>, object, Maybe<Source<Rows, 'MileageBounds'>>>;
    currentWeeklyMileage?: Resolver<
      Context,
      Source<Rows, 'AllowedUpdates'>,
      object,
      Maybe<Source<Rows, 'MileageBounds'>>
    >;
    goalRaceDate?: Resolver<Context, Source<Rows, 'AllowedUpdates'>, object, Maybe<Source<Rows, 'DateBounds'>>>;
    planStartDate?: Resolver<Context, Source<Rows, 'AllowedUpdates'>, object, Maybe<Source<Rows, 'DateBounds'>>>;
    planLength?: Resolver<Context, Source<Rows, 'AllowedUpdates'>, object, Maybe<Source<Rows, 'WeekBounds'>>>;
    runningAbility?: Resolver<Context, Source<Rows, 'AllowedUpdates'>, object, Maybe<Array<Ability>>>;
    terrain?: Resolver<Context, Source<Rows, 'AllowedUpdates'>, object, Maybe<Array<Terrain>>>;
  };
  AppConfig?: {
    platform?: Resolver<Context, Source<Rows, 'AppConfig'>, object, Maybe<string>>;
    minimumAppVersion?: Resolver<Context, Source<Rows, 'AppConfig'>, object, Maybe<string>>;
    recommendedAppVersion?: Resolver<Context, Source<Rows, 'AppConfig'>, object, Maybe<string>>;
    latestEngineVersion?: Resolver<Context, Source<Rows, 'AppConfig'>, object, Maybe<number>>;
    migrationEnabled?: Resolver<Context, Source<Rows, 'AppConfig'>, object, Maybe<boolean>>;
    communityV2Enabled?: Resolver<Context, Source<Rows, 'AppConfig'>, object, Maybe<boolean>>;
    communityFeatureTourCutOffDate?: Resolver<Context, Source<Rows, 'AppConfig'>, object, Maybe<string>>;
  };
  CalendarSyncing?: {
    iCalendarUrl?: Resolver<Context, Source<Rows, 'CalendarSyncing'>, object, Maybe<string>>;
    completedActivitySyncMode?: Resolver<
      Context,
      Source<Rows, 'CalendarSyncing'>,
      object,
      Maybe<CompletedActivityCalendarSyncMode>
    >;
  };
  CommunityComment?: {
    id?: Resolver<Context, Source<Rows, 'CommunityComment'>, object, string>;
    space?: Resolver<Context, Source<Rows, 'CommunityComment'>, object, Maybe<Source<Rows, 'CommunitySpace'>>>;
    author?: Resolver<Context, Source<Rows, 'CommunityComment'>, object, Maybe<Source<Rows, 'CommunityProfile'>>>;
    content?: Resolver<Context, Source<Rows, 'CommunityComment'>, object, Maybe<string>>;
    image?: Resolver<Context, Source<Rows, 'CommunityComment'>, object, Maybe<Source<Rows, 'CommunityImage'>>>;
    createdOn?: Resolver<Context, Source<Rows, 'CommunityComment'>, object, Maybe<number>>;
    updatedOn?: Resolver<Context, Source<Rows, 'CommunityComment'>, object, Maybe<number>>;
    parentId?: Resolver<Context, Source<Rows, 'CommunityComment'>, object, Maybe<string>>;
    parentType?: Resolver<Context, Source<Rows, 'CommunityComment'>, object, Maybe<CommunityContentType>>;
  };
  CommunityCommentPage?: {
    comments?: Resolver<
      Context,
      Source<Rows, 'CommunityCommentPage'>,
      object,
      Maybe<Array<Source<Rows, 'CommunityCommentWithReactions'>>>
    >;
    errors?: Resolver<
      Context,
      Source<Rows, 'CommunityCommentPage'>,
      object,
      Maybe<Array<Source<Rows, 'CommunityError'>>>
    >;
    nextCursor?: Resolver<Context, Source<Rows, 'CommunityCommentPage'>, object, Maybe<string>>;
  };
  CommunityCommentWithReactions?: {
    id?: Resolver<Context, Source<Rows, 'CommunityCommentWithReactions'>, object, string>;
    space?: Resolver<
      Context,
      Source<Rows, 'CommunityCommentWithReactions'>,
      object,
      Maybe<Source<Rows, 'CommunitySpace'>>
    >;
    author?: Resolver<
      Context,
      Source<Rows, 'CommunityCommentWithReactions'>,
      object,
      Maybe<Source<Rows, 'CommunityProfile'>>
    >;
    content?: Resolver<Context, Source<Rows, 'CommunityCommentWithReactions'>, object, Maybe<string>>;
    image?: Resolver<
      Context,
      Source<Rows, 'CommunityCommentWithReactions'>,
      object,
      Maybe<Source<Rows, 'CommunityImage'>>
    >;
    createdOn?: Resolver<Context, Source<Rows, 'CommunityCommentWithReactions'>, object, Maybe<number>>;
    updatedOn?: Resolver<Context, Source<Rows, 'CommunityCommentWithReactions'>, object, Maybe<number>>;
    parentId?: Resolver<Context, Source<Rows, 'CommunityCommentWithReactions'>, object, Maybe<string>>;
    parentType?: Resolver<Context, Source<Rows, 'CommunityCommentWithReactions'>, object, Maybe<CommunityContentType>>;
    reactions?: Resolver<
      Context,
      Source<Rows, 'CommunityCommentWithReactions'>,
      object,
      Maybe<Source<Rows, 'CommunityReactionsSummary'>>
    >;
    currentReaction?: Resolver<
      Context,
      Source<Rows, 'CommunityCommentWithReactions'>,
      object,
      Maybe<CommunityReaction>
    >;
  };
  CommunityCommentWithReactionsAndReplies?: {
    id?: Resolver<Context, Source<Rows, 'CommunityCommentWithReactionsAndReplies'>, object, string>;
    space?: Resolver<
      Context,
      Source<Rows, 'CommunityCommentWithReactionsAndReplies'>,
      object,
      Maybe<Source<Rows, 'CommunitySpace'>>
    >;
    author?: Resolver<
      Context,
      Source<Rows, 'CommunityCommentWithReactionsAndReplies'>,
      object,
      Maybe<Source<Rows, 'CommunityProfile'>>
    >;
    content?: Resolver<Context, Source<Rows, 'CommunityCommentWithReactionsAndReplies'>, object, Maybe<string>>;
    image?: Resolver<
      Context,
      Source<Rows, 'CommunityCommentWithReactionsAndReplies'>,
      object,
      Maybe<Source<Rows, 'CommunityImage'>>
    >;
    createdOn?: Resolver<Context, Source<Rows, 'CommunityCommentWithReactionsAndReplies'>, object, Maybe<number>>;
    updatedOn?: Resolver<Context, Source<Rows, 'CommunityCommentWithReactionsAndReplies'>, object, Maybe<number>>;
    parentId?: Resolver<Context, Source<Rows, 'CommunityCommentWithReactionsAndReplies'>, object, Maybe<string>>;
    parentType?: Resolver<
      Context,
      Source<Rows, 'CommunityCommentWithReactionsAndReplies'>,
      object,
      Maybe<CommunityContentType>
    >;
    reactions?: Resolver<
      Context,
      Source<Rows, 'CommunityCommentWithReactionsAndReplies'>,
      object,
      Maybe<Source<Rows, 'CommunityReactionsSummary'>>
    >;
    currentReaction?: Resolver<
      Context,
      Source<Rows, 'CommunityCommentWithReactionsAndReplies'>,
      object,
      Maybe<CommunityReaction>
    >;
    replies?: Resolver<
      Context,
      Source<Rows, 'CommunityCommentWithReactionsAndReplies'>,
      object,
      Maybe<Source<Rows, 'CommunityCommentPage'>>
    >;
  };
  CommunityError?: {
    message?: Resolver<Context, Source<Rows, 'CommunityError'>, object, Maybe<string>>;
  };
  CommunityFeed?: {
    posts?: Resolver<
      Context,
      Source<Rows, 'CommunityFeed'>,
      object,
      Maybe<Array<Source<Rows, 'CommunityPostWithReactions'>>>
    >;
    errors?: Resolver<Context, Source<Rows, 'CommunityFeed'>, object, Maybe<Array<Source<Rows, 'CommunityError'>>>>;
    hasMore?: Resolver<Context, Source<Rows, 'CommunityFeed'>, object, Maybe<boolean>>;
  };
  CommunityImage?: {
    s3Key?: Resolver<Context, Source<Rows, 'CommunityImage'>, object, Maybe<string>>;
    variants?: Resolver<Context, Source<Rows, 'CommunityImage'>, object, Maybe<Source<Rows, 'CommunityImageVariants'>>>;
    dimensions?: Resolver<Context, Source<Rows, 'CommunityImage'>, object, Maybe<Source<Rows, 'ImageDimensions'>>>;
  };
  CommunityImageVariants?: {
    THUMBNAIL?: Resolver<Context, Source<Rows, 'CommunityImageVariants'>, object, Maybe<string>>;
    ORIGINAL?: Resolver<Context, Source<Rows, 'CommunityImageVariants'>, object, Maybe<string>>;
    TWO_X?: Resolver<Context, Source<Rows, 'CommunityImageVariants'>, object, Maybe<string>>;
    THREE_X?: Resolver<Context, Source<Rows, 'CommunityImageVariants'>, object, Maybe<string>>;
  };
  CommunityOnboardingFlags?: {
    featureTourComplete?: Resolver<Context, Source<Rows, 'CommunityOnboardingFlags'>, object, Maybe<boolean>>;
    onboarded?: Resolver<Context, Source<Rows, 'CommunityOnboardingFlags'>, object, Maybe<boolean>>;
  };
  CommunityPost?: {
    id?: Resolver<Context, Source<Rows, 'CommunityPost'>, object, string>;
    space?: Resolver<Context, Source<Rows, 'CommunityPost'>, object, Maybe<Source<Rows, 'CommunitySpace'>>>;
    author?: Resolver<Context, Source<Rows, 'CommunityPost'>, object, Maybe<Source<Rows, 'CommunityProfile'>>>;
    title?: Resolver<Context, Source<Rows, 'CommunityPost'>, object, Maybe<string>>;
    content?: Resolver<Context, Source<Rows, 'CommunityPost'>, object, Maybe<string>>;
    images?: Resolver<Context, Source<Rows, 'CommunityPost'>, object, Maybe<Array<Source<Rows, 'CommunityImage'>>>>;
    createdOn?: Resolver<Context, Source<Rows, 'CommunityPost'>, object, Maybe<number>>;
    updatedOn?: Resolver<Context, Source<Rows, 'CommunityPost'>, object, Maybe<number>>;
  };
  CommunityPostWithReactions?: {
    id?: Resolver<Context, Source<Rows, 'CommunityPostWithReactions'>, object, string>;
    space?: Resolver<
      Context,
      Source<Rows, 'CommunityPostWithReactions'>,
      object,
      Maybe<Source<Rows, 'CommunitySpace'>>
    >;
    author?: Resolver<
      Context,
      Source<Rows, 'CommunityPostWithReactions'>,
      object,
      Maybe<Source<Rows, 'CommunityProfile'>>
    >;
    title?: Resolver<Context, Source<Rows, 'CommunityPostWithReactions'>, object, Maybe<string>>;
    content?: Resolver<Context, Source<Rows, 'CommunityPostWithReactions'>, object, Maybe<string>>;
    images?: Resolver<
      Context,
      Source<Rows, 'CommunityPostWithReactions'>,
      object,
      Maybe<Array<Source<Rows, 'CommunityImage'>>>
    >;
    createdOn?: Resolver<Context, Source<Rows, 'CommunityPostWithReactions'>, object, Maybe<number>>;
    updatedOn?: Resolver<Context, Source<Rows, 'CommunityPostWithReactions'>, object, Maybe<number>>;
    reactions?: Resolver<
      Context,
      Source<Rows, 'CommunityPostWithReactions'>,
      object,
      Maybe<Source<Rows, 'CommunityReactionsSummary'>>
    >;
    currentReaction?: Resolver<Context, Source<Rows, 'CommunityPostWithReactions'>, object, Maybe<CommunityReaction>>;
  };
  CommunityPostWithReactionsAndComments?: {
    id?: Resolver<Context, Source<Rows, 'CommunityPostWithReactionsAndComments'>, object, string>;
    space?: Resolver<
      Context,
      Source<Rows, 'CommunityPostWithReactionsAndComments'>,
      object,
      Maybe<Source<Rows, 'CommunitySpace'>>
    >;
    author?: Resolver<
      Context,
      Source<Rows, 'CommunityPostWithReactionsAndComments'>,
      object,
      Maybe<Source<Rows, 'CommunityProfile'>>
    >;
    title?: Resolver<Context, Source<Rows, 'CommunityPostWithReactionsAndComments'>, object, Maybe<string>>;
    content?: Resolver<Context, Source<Rows, 'CommunityPostWithReactionsAndComments'>, object, Maybe<string>>;
    images?: Resolver<
      Context,
      Source<Rows, 'CommunityPostWithReactionsAndComments'>,
      object,
      Maybe<Array<Source<Rows, 'CommunityImage'>>>
    >;
    createdOn?: Resolver<Context, Source<Rows, 'CommunityPostWithReactionsAndComments'>, object, Maybe<number>>;
    updatedOn?: Resolver<Context, Source<Rows, 'CommunityPostWithReactionsAndComments'>, object, Maybe<number>>;
    reactions?: Resolver<
      Context,
      Source<Rows, 'CommunityPostWithReactionsAndComments'>,
      object,
      Maybe<Source<Rows, 'CommunityReactionsSummary'>>
    >;
    currentReaction?: Resolver<
      Context,
      Source<Rows, 'CommunityPostWithReactionsAndComments'>,
      object,
      Maybe<CommunityReaction>
    >;
    comments?: Resolver<
      Context,
      Source<Rows, 'CommunityPostWithReactionsAndComments'>,
      object,
      Maybe<Source<Rows, 'CommunityCommentPage'>>
    >;
  };
  CommunityProfile?: {
    id?: Resolver<Context, Source<Rows, 'CommunityProfile'>, object, string>;
    name?: Resolver<Context, Source<Rows, 'CommunityProfile'>, object, Maybe<string>>;
    profileImageUrl?: Resolver<Context, Source<Rows, 'CommunityProfile'>, object, Maybe<string>>;
    badges?: Resolver<
      Context,
      Source<Rows, 'CommunityProfile'>,
      object,
      Maybe<Array<Source<Rows, 'CommunitySpaceBadge'>>>
    >;
  };
  CommunityReactionNotification?: {
    id?: Resolver<Context, Source<Rows, 'CommunityReactionNotification'>, object, string>;
    createdAt?: Resolver<Context, Source<Rows, 'CommunityReactionNotification'>, object, Maybe<number>>;
    read?: Resolver<Context, Source<Rows, 'CommunityReactionNotification'>, object, Maybe<boolean>>;
    reaction?: Resolver<Context, Source<Rows, 'CommunityReactionNotification'>, object, Maybe<CommunityReaction>>;
    actors?: Resolver<
      Context,
      Source<Rows, 'CommunityReactionNotification'>,
      object,
      Maybe<Array<Source<Rows, 'CommunityProfile'>>>
    >;
    parentContent?: Resolver<
      Context,
      Source<Rows, 'CommunityReactionNotification'>,
      object,
      Maybe<Member<Rows, 'CommunityComment'> | Member<Rows, 'CommunityPost'>>
    >;
  };
  CommunityReactionsSummary?: {
    like?: Resolver<Context, Source<Rows, 'CommunityReactionsSummary'>, object, Maybe<number>>;
    love?: Resolver<Context, Source<Rows, 'CommunityReactionsSummary'>, object, Maybe<number>>;
    laugh?: Resolver<Context, Source<Rows, 'CommunityReactionsSummary'>, object, Maybe<number>>;
    wow?: Resolver<Context, Source<Rows, 'CommunityReactionsSummary'>, object, Maybe<number>>;
    sad?: Resolver<Context, Source<Rows, 'CommunityReactionsSummary'>, object, Maybe<number>>;
    angry?: Resolver<Context, Source<Rows, 'CommunityReactionsSummary'>, object, Maybe<number>>;
    comments?: Resolver<Context, Source<Rows, 'CommunityReactionsSummary'>, object, Maybe<number>>;
  };
  CommunityReplyNotification?: {
    id?: Resolver<Context, Source<Rows, 'CommunityReplyNotification'>, object, string>;
    createdAt?: Resolver<Context, Source<Rows, 'CommunityReplyNotification'>, object, Maybe<number>>;
    read?: Resolver<Context, Source<Rows, 'CommunityReplyNotification'>, object, Maybe<boolean>>;
    actor?: Resolver<
      Context,
      Source<Rows, 'CommunityReplyNotification'>,
      object,
      Maybe<Source<Rows, 'CommunityProfile'>>
    >;
    content?: Resolver<
      Context,
      Source<Rows, 'CommunityReplyNotification'>,
      object,
      Maybe<Source<Rows, 'CommunityComment'>>
    >;
    parentContent?: Resolver<
      Context,
      Source<Rows, 'CommunityReplyNotification'>,
      object,
      Maybe<Member<Rows, 'CommunityComment'> | Member<Rows, 'CommunityPost'>>
    >;
  };
  CommunitySettings?: {
    hideShareYourRun?: Resolver<Context, Source<Rows, 'CommunitySettings'>, object, Maybe<boolean>>;
  };
  CommunitySignedUploadUrl?: {
    url?: Resolver<Context, Source<Rows, 'CommunitySignedUploadUrl'>, object, Maybe<string>>;
    key?: Resolver<Context, Source<Rows, 'CommunitySignedUploadUrl'>, object, Maybe<string>>;
    fields?: Resolver<
      Context,
      Source<Rows, 'CommunitySignedUploadUrl'>,
      object,
      Maybe<Array<Source<Rows, 'UploadFormField'>>>
    >;
  };
  CommunitySpace?: {
    id?: Resolver<Context, Source<Rows, 'CommunitySpace'>, object, string>;
    name?: Resolver<Context, Source<Rows, 'CommunitySpace'>, object, Maybe<string>>;
    type?: Resolver<Context, Source<Rows, 'CommunitySpace'>, object, Maybe<CommunitySpaceType>>;
    info?: Resolver<Context, Source<Rows, 'CommunitySpace'>, object, Maybe<string>>;
    iconUri?: Resolver<Context, Source<Rows, 'CommunitySpace'>, object, Maybe<string>>;
    backgroundImageUri?: Resolver<Context, Source<Rows, 'CommunitySpace'>, object, Maybe<string>>;
    membersCount?: Resolver<Context, Source<Rows, 'CommunitySpace'>, object, Maybe<number>>;
    createdAt?: Resolver<Context, Source<Rows, 'CommunitySpace'>, object, Maybe<number>>;
    city?: Resolver<Context, Source<Rows, 'CommunitySpace'>, object, Maybe<string>>;
    country?: Resolver<Context, Source<Rows, 'CommunitySpace'>, object, Maybe<string>>;
    date?: Resolver<Context, Source<Rows, 'CommunitySpace'>, object, Maybe<string>>;
    followingStatus?: Resolver<
      Context,
      Source<Rows, 'CommunitySpace'>,
      object,
      Maybe<Source<Rows, 'CommunitySpaceFollowingStatus'>>
    >;
  };
  CommunitySpaceBadge?: {
    spaceId?: Resolver<Context, Source<Rows, 'CommunitySpaceBadge'>, object, Maybe<string>>;
    badge?: Resolver<Context, Source<Rows, 'CommunitySpaceBadge'>, object, Maybe<CommunityProfileBadge>>;
  };
  CommunitySpaceFollowingStatus?: {
    isFollowing?: Resolver<Context, Source<Rows, 'CommunitySpaceFollowingStatus'>, object, Maybe<boolean>>;
    isPinned?: Resolver<Context, Source<Rows, 'CommunitySpaceFollowingStatus'>, object, Maybe<boolean>>;
  };
  ConfigFile?: {
    filename?: Resolver<Context, Source<Rows, 'ConfigFile'>, object, Maybe<string>>;
    content?: Resolver<Context, Source<Rows, 'ConfigFile'>, object, Maybe<string>>;
  };
  Coordinate?: {
    latitude?: Resolver<Context, Source<Rows, 'Coordinate'>, object, Maybe<number>>;
    longitude?: Resolver<Context, Source<Rows, 'Coordinate'>, object, Maybe<number>>;
  };
  DateBounds?: {
    min?: Resolver<Context, Source<Rows, 'DateBounds'>, object, Maybe<string>>;
    max?: Resolver<Context, Source<Rows, 'DateBounds'>, object, Maybe<string>>;
  };
  Day?: {
    id?: Resolver<Context, Source<Rows, 'Day'>, object, string>;
    runType?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<RunType>>;
    runTitle?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
    workoutName?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
    description?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
    comment?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
    coach?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<Coach>>;
    article?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
    focusType?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<WorkoutFocusType>>;
    terrain?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<Terrain>>;
    isInstant?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<boolean>>;
    day?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<DaysOfWeek>>;
    originalDay?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<DaysOfWeek>>;
    weekIndex?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<number>>;
    originalWeekIndex?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<number>>;
    date?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
    scheduleDate?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
    watchScheduleDate?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
    scheduled24HourTime?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
    scheduledTimeIsDefault?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<boolean>>;
    distance?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<number>>;
    distanceFormatted?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
    duration?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<Array<number>>>;
    durationFormatted?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
    stepsV2?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<Array<Source<Rows, 'StepV2'>>>>;
    outdoor?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<Source<Rows, 'Speed'>>>;
    treadmill?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<Source<Rows, 'Speed'>>>;
    warmUpRoutine?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<Source<Rows, 'WarmCoolRoutine'>>>;
    coolDownRoutine?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<Source<Rows, 'WarmCoolRoutine'>>>;
    preferredSpeedTarget?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<SpeedTarget>>;
    speedTargetOverride?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<SpeedTarget>>;
    currentEst5kTimeInSecs?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<number>>;
    completed?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<boolean>>;
    skipped?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<boolean>>;
    note?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
    lockedV2?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<Source<Rows, 'LockedV2'>>>;
    lockedV3?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<Source<Rows, 'LockedV3'>>>;
    linkedActivities?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<Array<string>>>;
    linkedActivitiesV2?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<Array<Source<Rows, 'Activity'>>>>;
    garminUpdatedAt?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
    corosUpdatedAt?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
    suuntoUpdatedAt?: Resolver<Context, Source<Rows, 'Day'>, object, Maybe<string>>;
  };
  DayMobility?: {
    id?: Resolver<Context, Source<Rows, 'DayMobility'>, object, string>;
    mobilityTitle?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<string>>;
    mobilityDescription?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<string>>;
    sessionLevel?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<string>>;
    coach?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<Coach>>;
    comment?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<string>>;
    videoId?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<string>>;
    videoPath?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<string>>;
    youtubeId?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<string>>;
    isInstant?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<boolean>>;
    day?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<DaysOfWeek>>;
    originalDay?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<DaysOfWeek>>;
    weekIndex?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<number>>;
    originalWeekIndex?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<number>>;
    date?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<string>>;
    scheduleDate?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<string>>;
    scheduled24HourTime?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<string>>;
    scheduledTimeIsDefault?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<boolean>>;
    duration?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<Array<number>>>;
    durationFormatted?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<string>>;
    completed?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<boolean>>;
    skipped?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<boolean>>;
    note?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<string>>;
    lockedV3?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<Source<Rows, 'LockedV3'>>>;
    linkedActivitiesV2?: Resolver<Context, Source<Rows, 'DayMobility'>, object, Maybe<Array<Source<Rows, 'Activity'>>>>;
  };
  DayPilates?: {
    id?: Resolver<Context, Source<Rows, 'DayPilates'>, object, string>;
    pilatesTitle?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<string>>;
    pilatesDescription?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<string>>;
    sessionLevel?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<string>>;
    coach?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<Coach>>;
    comment?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<string>>;
    videoId?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<string>>;
    videoPath?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<string>>;
    youtubeId?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<string>>;
    isInstant?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<boolean>>;
    day?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<DaysOfWeek>>;
    originalDay?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<DaysOfWeek>>;
    weekIndex?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<number>>;
    originalWeekIndex?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<number>>;
    date?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<string>>;
    scheduleDate?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<string>>;
    scheduled24HourTime?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<string>>;
    scheduledTimeIsDefault?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<boolean>>;
    duration?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<Array<number>>>;
    durationFormatted?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<string>>;
    completed?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<boolean>>;
    skipped?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<boolean>>;
    note?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<string>>;
    lockedV3?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<Source<Rows, 'LockedV3'>>>;
    linkedActivitiesV2?: Resolver<Context, Source<Rows, 'DayPilates'>, object, Maybe<Array<Source<Rows, 'Activity'>>>>;
  };
  DayStrength?: {
    id?: Resolver<Context, Source<Rows, 'DayStrength'>, object, string>;
    strengthType?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<StrengthType>>;
    strengthTypeV2?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<StrengthTypeV2>>;
    strengthTypeDisplay?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<string>>;
    strengthTypeIndex?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<number>>;
    strengthTitle?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<string>>;
    strengthDescription?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<string>>;
    strengthPhase?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<StrengthPhase>>;
    parts?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<Array<Source<Rows, 'StrengthPart'>>>>;
    isInstant?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<boolean>>;
    day?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<DaysOfWeek>>;
    originalDay?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<DaysOfWeek>>;
    weekIndex?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<number>>;
    originalWeekIndex?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<number>>;
    date?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<string>>;
    scheduleDate?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<string>>;
    scheduled24HourTime?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<string>>;
    scheduledTimeIsDefault?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<boolean>>;
    duration?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<Array<number>>>;
    durationFormatted?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<string>>;
    completed?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<boolean>>;
    skipped?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<boolean>>;
    note?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<string>>;
    lockedV3?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<Source<Rows, 'LockedV3'>>>;
    linkedActivitiesV2?: Resolver<Context, Source<Rows, 'DayStrength'>, object, Maybe<Array<Source<Rows, 'Activity'>>>>;
  };
  DevicePushTokens?: {
    iosToken?: Resolver<Context, Source<Rows, 'DevicePushTokens'>, object, Maybe<string>>;
    androidToken?: Resolver<Context, Source<Rows, 'DevicePushTokens'>, object, Maybe<string>>;
  };
  DuplicateActivityInfo?: {
    id?: Resolver<Context, Source<Rows, 'DuplicateActivityInfo'>, object, string>;
    recordType?: Resolver<Context, Source<Rows, 'DuplicateActivityInfo'>, object, Maybe<RecordType>>;
  };
  EstimatedRaceTime?: {
    key?: Resolver<Context, Source<Rows, 'EstimatedRaceTime'>, object, Maybe<EstimatedRaceTimeType>>;
    secs?: Resolver<Context, Source<Rows, 'EstimatedRaceTime'>, object, Maybe<number>>;
    display?: Resolver<Context, Source<Rows, 'EstimatedRaceTime'>, object, Maybe<string>>;
  };
  EstimatedRaceTimeResult?: {
    estimatedRaceTime?: Resolver<Context, Source<Rows, 'EstimatedRaceTimeResult'>, object, Maybe<Array<number>>>;
  };
  EstimatedRaceTimeV2?: {
    key?: Resolver<Context, Source<Rows, 'EstimatedRaceTimeV2'>, object, Maybe<EstimatedRaceTimeTypeV2>>;
    secs?: Resolver<Context, Source<Rows, 'EstimatedRaceTimeV2'>, object, Maybe<number>>;
    display?: Resolver<Context, Source<Rows, 'EstimatedRaceTimeV2'>, object, Maybe<string>>;
  };
  FastestTime?: {
    type?: Resolver<Context, Source<Rows, 'FastestTime'>, object, Maybe<PbType>>;
    time?: Resolver<Context, Source<Rows, 'FastestTime'>, object, Maybe<number>>;
    distance?: Resolver<Context, Source<Rows, 'FastestTime'>, object, Maybe<number>>;
  };
  ImageDimensions?: {
    width?: Resolver<Context, Source<Rows, 'ImageDimensions'>, object, Maybe<number>>;
    height?: Resolver<Context, Source<Rows, 'ImageDimensions'>, object, Maybe<number>>;
  };
  InstantWorkoutMetadata?: {
    day?: Resolver<
      Context,
      Source<Rows, 'InstantWorkoutMetadata'>,
      object,
      Maybe<
        Member<Rows, 'Day'> | Member<Rows, 'DayMobility'> | Member<Rows, 'DayPilates'> | Member<Rows, 'DayStrength'>
      >
    >;
  };
  IntroComment?: {
    coach?: Resolver<Context, Source<Rows, 'IntroComment'>, object, Maybe<Coach>>;
    comment?: Resolver<Context, Source<Rows, 'IntroComment'>, object, Maybe<string>>;
  };
  LockedV2?: {
    isLocked?: Resolver<Context, Source<Rows, 'LockedV2'>, object, Maybe<boolean>>;
    lockedType?: Resolver<Context, Source<Rows, 'LockedV2'>, object, Maybe<LockedTypeV2>>;
    unlockedInDays?: Resolver<Context, Source<Rows, 'LockedV2'>, object, Maybe<number>>;
  };
  LockedV3?: {
    isLocked?: Resolver<Context, Source<Rows, 'LockedV3'>, object, Maybe<boolean>>;
    lockedType?: Resolver<Context, Source<Rows, 'LockedV3'>, object, Maybe<LockedTypeV3>>;
    unlockedInDays?: Resolver<Context, Source<Rows, 'LockedV3'>, object, Maybe<number>>;
  };
  MileageBounds?: {
    min?: Resolver<Context, Source<Rows, 'MileageBounds'>, object, Maybe<number>>;
    max?: Resolver<Context, Source<Rows, 'MileageBounds'>, object, Maybe<number>>;
    default?: Resolver<Context, Source<Rows, 'MileageBounds'>, object, Maybe<number>>;
  };
  Mutation?: {
    updateName?: Resolver<Context, unknown, { input: UpdateNameInput }, Maybe<Source<Rows, 'User'>>>;
    updateEmail?: Resolver<
      Context,
      unknown,
      { input: UpdateEmailInput },
      Maybe<Member<Rows, 'User'> | Member<Rows, 'UpdateEmailError'>>
    >;
    updateProfilePicture?: Resolver<
      Context,
      unknown,
      { input: UpdateProfilePictureInput },
      Maybe<Source<Rows, 'User'>>
    >;
    updateTimeZone?: Resolver<Context, unknown, { input: UpdateTimeZoneInput }, Maybe<Source<Rows, 'User'>>>;
    updateUomSpeedTarget?: Resolver<
      Context,
      unknown,
      { input: UpdateUomSpeedTargetInput },
      Maybe<Source<Rows, 'User'>>
    >;
    updateNotificationSettings?: Resolver<
      Context,
      unknown,
      { input: UpdateNotificationSettingsInput },
      Maybe<Source<Rows, 'User'>>
    >;
    updateRecordSettings?: Resolver<
      Context,
      unknown,
      { input: UpdateRecordSettingsInput },
      Maybe<Source<Rows, 'User'>>
    >;
    updateCommunitySettings?: Resolver<
      Context,
      unknown,
      { input: UpdateCommunitySettingsInput },
      Maybe<Source<Rows, 'User'>>
    >;
    updateActiveBetaFeatures?: Resolver<
      Context,
      unknown,
      { input: UpdateActiveBetaFeaturesInput },
      Maybe<Source<Rows, 'User'>>
    >;
    updateAcceptedTerms?: Resolver<Context, unknown, object, Maybe<Source<Rows, 'User'>>>;
    updateLastActiveV2?: Resolver<Context, unknown, object, Maybe<Source<Rows, 'User'>>>;
    addUserToMailingList?: Resolver<
      Context,
      unknown,
      { input?: Maybe<AddUserToMailingListInput> },
      Maybe<Source<Rows, 'User'>>
    >;
    addDateOfBirthToUser?: Resolver<Context, unknown, { input: AddDateOfBirthToUserInput }, Maybe<boolean>>;
    addGenderToUser?: Resolver<Context, unknown, { input: AddGenderToUserInput }, Maybe<boolean>>;
    saveDevicePushToken?: Resolver<Context, unknown, { input: SaveDevicePushTokenInput }, Maybe<Source<Rows, 'User'>>>;
    deleteUser?: Resolver<Context, unknown, object, Maybe<boolean>>;
    createManualActivity?: Resolver<
      Context,
      unknown,
      { input: CreateManualActivityInput },
      Maybe<Source<Rows, 'Activity'>>
    >;
    saveBasicActivity?: Resolver<Context, unknown, { input: SaveBasicActivityInput }, Maybe<Source<Rows, 'Activity'>>>;
    updateActivity?: Resolver<Context, unknown, { input: UpdateActivityInput }, Maybe<Source<Rows, 'Activity'>>>;
    updateActivityRunType?: Resolver<
      Context,
      unknown,
      { input: UpdateActivityRunTypeInput },
      Maybe<Source<Rows, 'Activity'>>
    >;
    deleteActivity?: Resolver<Context, unknown, { input: DeleteActivityInput }, Maybe<boolean>>;
    linkActivity?: Resolver<Context, unknown, { input: LinkActivityInput }, Maybe<Source<Rows, 'Activity'>>>;
    unlinkActivity?: Resolver<Context, unknown, { input: UnlinkActivityInput }, Maybe<Source<Rows, 'Activity'>>>;
    syncActivityToStrava?: Resolver<Context, unknown, { input: SyncActivityToStravaInput }, Maybe<boolean>>;
    createShoe?: Resolver<Context, unknown, { input: CreateShoeInput }, Maybe<Source<Rows, 'Shoe'>>>;
    updateShoe?: Resolver<Context, unknown, { input: UpdateShoeInput }, Maybe<Source<Rows, 'Shoe'>>>;
    updatePb?: Resolver<Context, unknown, { input: UpdatePbInput }, Maybe<Source<Rows, 'PersonalBest'>>>;
    deletePb?: Resolver<Context, unknown, { input: DeletePbInput }, Maybe<boolean>>;
    updateUserTrophy?: Resolver<Context, unknown, { input: UpdateUserTrophyInput }, Maybe<Source<Rows, 'UserTrophy'>>>;
    createCommunityPost?: Resolver<
      Context,
      unknown,
      { input: CreateCommunityPostInput },
      Maybe<Source<Rows, 'CommunityPost'>>
    >;
    createCommunityComment?: Resolver<
      Context,
      unknown,
      { input: CreateCommunityCommentInput },
      Maybe<Source<Rows, 'CommunityComment'>>
    >;
    shareRunCommunityV3?: Resolver<Context, unknown, { input: ShareRunCommunityInputV3 }, Maybe<string>>;
    removeContent?: Resolver<Context, unknown, { input: RemoveContentInput }, Maybe<boolean>>;
    reactToCommunityContent?: Resolver<
      Context,
      unknown,
      { contentId: string; contentType: CommunityContentType; reaction?: Maybe<CommunityReaction> },
      Maybe<boolean>
    >;
    reportContent?: Resolver<
      Context,
      unknown,
      { input: ReportContentInput },
      Maybe<Member<Rows, 'ReportContentSuccess'> | Member<Rows, 'UserHasAlreadyReportedContentError'>>
    >;
    reportUser?: Resolver<
      Context,
      unknown,
      { input: ReportUserInput },
      Maybe<Member<Rows, 'ReportContentSuccess'> | Member<Rows, 'UserHasAlreadyReportedContentError'>>
    >;
    blockUser?: Resolver<Context, unknown, { userId: string }, Maybe<boolean>>;
    pinCommunityPost?: Resolver<
      Context,
      unknown,
      { postId: string },
      Maybe<Member<Rows, 'PinCommunityPostSuccess'> | Member<Rows, 'TooManyPinnedPostsError'>>
    >;
    unpinCommunityPost?: Resolver<Context, unknown, { postId: string }, Maybe<boolean>>;
    triggerViewCommunityUserDetails?: Resolver<Context, unknown, { userId: string; postId: string }, Maybe<boolean>>;
    generateCommunitySignedUploadUrl?: Resolver<
      Context,
      unknown,
      { count?: Maybe<number> },
      Maybe<Array<Source<Rows, 'CommunitySignedUploadUrl'>>>
    >;
    followSpace?: Resolver<Context, unknown, { spaceId: string }, Maybe<Source<Rows, 'CommunitySpaceFollowingStatus'>>>;
    unfollowSpace?: Resolver<
      Context,
      unknown,
      { spaceId: string },
      Maybe<Source<Rows, 'CommunitySpaceFollowingStatus'>>
    >;
    pinSpace?: Resolver<Context, unknown, { spaceId: string }, Maybe<Source<Rows, 'CommunitySpaceFollowingStatus'>>>;
    unpinSpace?: Resolver<Context, unknown, { spaceId: string }, Maybe<Source<Rows, 'CommunitySpaceFollowingStatus'>>>;
    processCommunityFeedViewedPosts?: Resolver<Context, unknown, { viewedPosts: Array<string> }, Maybe<boolean>>;
    markCommunityV2FeatureTourComplete?: Resolver<Context, unknown, object, Maybe<boolean>>;
    onboardUserToCommunity?: Resolver<Context, unknown, object, Maybe<boolean>>;
    selectWorkoutRecommendation?: Resolver<
      Context,
      unknown,
      { input: SelectWorkoutRecommendationInput },
      Maybe<Source<Rows, 'Day'>>
    >;
    updateInstantWorkout?: Resolver<Context, unknown, { input: UpdateInstantWorkoutInput }, Maybe<Source<Rows, 'Day'>>>;
    deleteInstantWorkout?: Resolver<Context, unknown, { input: DeleteInstantWorkoutInput }, Maybe<boolean>>;
    linkInstantWorkout?: Resolver<
      Context,
      unknown,
      { input: LinkInstantWorkoutInput },
      Maybe<Source<Rows, 'Activity'>>
    >;
    unlinkInstantWorkout?: Resolver<
      Context,
      unknown,
      { input: UnlinkInstantWorkoutInput },
      Maybe<Source<Rows, 'Activity'>>
    >;
    markNotificationAsRead?: Resolver<
      Context,
      unknown,
      { notificationId: string },
      Maybe<Member<Rows, 'CommunityReactionNotification'> | Member<Rows, 'CommunityReplyNotification'>>
    >;
    markAllNotificationsAsSeen?: Resolver<Context, unknown, object, Maybe<boolean>>;
    markAllNotificationsAsSeenAndRead?: Resolver<Context, unknown, object, Maybe<boolean>>;
    createSubOrderV2?: Resolver<Context, unknown, { input: CreateSubOrderInputV2 }, Maybe<Source<Rows, 'User'>>>;
    updateParameters?: Resolver<
      Context,
      unknown,
      { input: UpdateParametersInput },
      Maybe<Member<Rows, 'Order'> | Member<Rows, 'UpdateOrderEditLimit'> | Member<Rows, 'UpdateOrderTimeLimit'>>
    >;
    updateStrengthV2?: Resolver<Context, unknown, { input: UpdateStrengthInput }, Maybe<Source<Rows, 'Order'>>>;
    updateMobilityPilates?: Resolver<
      Context,
      unknown,
      { input: UpdateMobilityPilatesInput },
      Maybe<Source<Rows, 'Order'>>
    >;
    updateCustomPlanName?: Resolver<
      Context,
      unknown,
      { input: UpdateCustomPlanNameInput },
      Maybe<Source<Rows, 'Order'>>
    >;
    removeRaceTimeUpdateOffer?: Resolver<Context, unknown, object, Maybe<Source<Rows, 'Order'>>>;
    removeAdaptabilityUpdateOffer?: Resolver<Context, unknown, object, Maybe<Source<Rows, 'Order'>>>;
    skipToWeek?: Resolver<
      Context,
      unknown,
      { input: SkipToWeekInput },
      Maybe<Member<Rows, 'Order'> | Member<Rows, 'UpdateOrderEditLimit'> | Member<Rows, 'UpdateOrderTimeLimit'>>
    >;
    upgradeOrder?: Resolver<Context, unknown, { input: UpgradeOrderInput }, Maybe<Source<Rows, 'Order'>>>;
    restartCurrentPlan?: Resolver<Context, unknown, object, Maybe<Source<Rows, 'Order'>>>;
    migrateOrdersToV2?: Resolver<Context, unknown, object, Maybe<Source<Rows, 'Order'>>>;
    switchOrder?: Resolver<Context, unknown, { input: SwitchOrderInput }, Maybe<Source<Rows, 'User'>>>;
    disableOrder?: Resolver<Context, unknown, { input: DisableOrderInput }, Maybe<Source<Rows, 'OrderSummary'>>>;
    createRace?: Resolver<Context, unknown, { input: CreateRaceInput }, Maybe<Source<Rows, 'Race'>>>;
    submitRaceFeedback?: Resolver<Context, unknown, { input: SubmitRaceFeedbackInput }, Maybe<boolean>>;
    clearPartnerRaceAttribution?: Resolver<Context, unknown, object, Maybe<Source<Rows, 'User'>>>;
    toggleWatch?: Resolver<Context, unknown, { input: ToggleWatchInput }, Maybe<Source<Rows, 'User'>>>;
    updateWatchesSpeedUom?: Resolver<
      Context,
      unknown,
      { input: UpdateWatchesSpeedUomInput },
      Maybe<Source<Rows, 'User'>>
    >;
    updateCalendarSyncingSettings?: Resolver<
      Context,
      unknown,
      { input: UpdateCalendarSyncingSettingsInput },
      Maybe<Source<Rows, 'User'>>
    >;
    updateAppleHealthResyncStatus?: Resolver<
      Context,
      unknown,
      { input: UpdateAppleHealthResyncStatusInput },
      Maybe<Source<Rows, 'User'>>
    >;
    updateWorkoutV2?: Resolver<
      Context,
      unknown,
      { input: UpdateWorkoutInput },
      Maybe<
        | Member<Rows, 'Day'>
        | Member<Rows, 'DayMobility'>
        | Member<Rows, 'DayPilates'>
        | Member<Rows, 'DayStrength'>
        | Member<Rows, 'Rest'>
        | Member<Rows, 'UpdateWorkoutLocked'>
      >
    >;
    updateWorkoutNotesV2?: Resolver<
      Context,
      unknown,
      { input: UpdateWorkoutNotesInput },
      Maybe<
        | Member<Rows, 'Day'>
        | Member<Rows, 'DayMobility'>
        | Member<Rows, 'DayPilates'>
        | Member<Rows, 'DayStrength'>
        | Member<Rows, 'Rest'>
      >
    >;
    updateWeekWorkoutsV2?: Resolver<
      Context,
      unknown,
      { input: UpdateWeekWorkoutsInput },
      Maybe<Member<Rows, 'Week'> | Member<Rows, 'UpdateWeekWorkoutLocked'>>
    >;
    overrideSpeedTargetForWorkout?: Resolver<
      Context,
      unknown,
      { input: OverrideSpeedTargetForWorkoutInput },
      Maybe<boolean>
    >;
    updateWarmCoolRoutine?: Resolver<
      Context,
      unknown,
      { input: UpdateWarmCoolRoutineInput },
      Maybe<
        | Member<Rows, 'Day'>
        | Member<Rows, 'DayMobility'>
        | Member<Rows, 'DayPilates'>
        | Member<Rows, 'DayStrength'>
        | Member<Rows, 'Rest'>
      >
    >;
    updateStrengthExerciseNotes?: Resolver<
      Context,
      unknown,
      { input: UpdateStrengthExerciseNotesInput },
      Maybe<Source<Rows, 'StrengthExercise'>>
    >;
    updateWorkoutDays?: Resolver<
      Context,
      unknown,
      { input: UpdateWorkoutDaysInput },
      Maybe<
        Array<
          | Member<Rows, 'Day'>
          | Member<Rows, 'DayMobility'>
          | Member<Rows, 'DayPilates'>
          | Member<Rows, 'DayStrength'>
          | Member<Rows, 'Rest'>
        >
      >
    >;
    resetWorkoutDays?: Resolver<
      Context,
      unknown,
      { input: ResetWorkoutDaysInput },
      Maybe<
        Array<
          | Member<Rows, 'Day'>
          | Member<Rows, 'DayMobility'>
          | Member<Rows, 'DayPilates'>
          | Member<Rows, 'DayStrength'>
          | Member<Rows, 'Rest'>
        >
      >
    >;
    updateWorkoutScheduledTime?: Resolver<
      Context,
      unknown,
      { input: UpdateWorkoutScheduledTimeInput },
      Maybe<
        Array<
          | Member<Rows, 'Day'>
          | Member<Rows, 'DayMobility'>
          | Member<Rows, 'DayPilates'>
          | Member<Rows, 'DayStrength'>
          | Member<Rows, 'Rest'>
        >
      >
    >;
    updateTrainingCalendar?: Resolver<
      Context,
      unknown,
      { input: UpdateTrainingCalendarInput },
      Maybe<
        Array<
          | Member<Rows, 'Day'>
          | Member<Rows, 'DayMobility'>
          | Member<Rows, 'DayPilates'>
          | Member<Rows, 'DayStrength'>
          | Member<Rows, 'Rest'>
        >
      >
    >;
  };
  NotificationPage?: {
    notifications?: Resolver<
      Context,
      Source<Rows, 'NotificationPage'>,
      object,
      Maybe<Array<Member<Rows, 'CommunityReactionNotification'> | Member<Rows, 'CommunityReplyNotification'>>>
    >;
    unseenCount?: Resolver<Context, Source<Rows, 'NotificationPage'>, object, Maybe<number>>;
    hasMore?: Resolver<Context, Source<Rows, 'NotificationPage'>, object, Maybe<boolean>>;
  };
  NotificationSettings?: {
    support?: Resolver<Context, Source<Rows, 'NotificationSettings'>, object, Maybe<boolean>>;
    community?: Resolver<Context, Source<Rows, 'NotificationSettings'>, object, Maybe<boolean>>;
    workouts?: Resolver<Context, Source<Rows, 'NotificationSettings'>, object, Maybe<boolean>>;
    activities?: Resolver<Context, Source<Rows, 'NotificationSettings'>, object, Maybe<boolean>>;
    whatsNew?: Resolver<Context, Source<Rows, 'NotificationSettings'>, object, Maybe<boolean>>;
    emailMarketing?: Resolver<Context, Source<Rows, 'NotificationSettings'>, object, Maybe<boolean>>;
  };
  Order?: {
    id?: Resolver<Context, Source<Rows, 'Order'>, object, string>;
    status?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<OrderStatus>>;
    planId?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<string>>;
    planVersion?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<number>>;
    engineVersion?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<string>>;
    runningModelVersion?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<RunningModelVersion>>;
    customPlanName?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<string>>;
    channel?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<Channel>>;
    createdOn?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<number>>;
    isActive?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<boolean>>;
    linked?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<boolean>>;
    disabled?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<boolean>>;
    upgradeRecommended?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<boolean>>;
    planOverviewPdfUrl?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<string>>;
    plan?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<Source<Rows, 'Plan'>>>;
    planV2?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<Source<Rows, 'PlanV2'>>>;
    race?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<Source<Rows, 'Race'>>>;
    raceDay?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<DaysOfWeek>>;
    raceDate?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<string>>;
    raceName?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<string>>;
    startDate?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<string>>;
    runningAbility?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<Ability>>;
    runsPerWeek?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<string>>;
    daysOfWeekRun?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<Array<Maybe<DaysOfWeek>>>>;
    longRun?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<DaysOfWeek>>;
    terrain?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<RaceTerrain>>;
    trainingMode?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<TrainingMode>>;
    currentLongestRun?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<string>>;
    currentWeeklyMileage?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<string>>;
    estimatedRaceTime?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<string>>;
    estimatedRaceTimeType?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<EstimatedRaceTimeTypeV2>>;
    uomV2?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<UnitOfMeasurementV2>>;
    baseUOM?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<UnitOfMeasurementV2>>;
    speedTarget?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<SpeedTarget>>;
    sessionsPerWeek?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<number>>;
    strengthAbility?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<StrengthAbility>>;
    strengthGoal?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<StrengthGoal>>;
    strengthDaysAvailable?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<Array<Maybe<DaysOfWeek>>>>;
    strengthTimeAvailable?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<string>>;
    equipmentAvailable?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<Array<EquipmentType>>>;
    mobilityDay?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<DaysOfWeek>>;
    pilatesDay?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<DaysOfWeek>>;
    updateLimits?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<Source<Rows, 'UpdateLimits'>>>;
    adaptabilityStatus?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<AdaptabilityStatus>>;
    adaptabilityUpdateOffer?: Resolver<
      Context,
      Source<Rows, 'Order'>,
      object,
      Maybe<Source<Rows, 'AdaptabilityUpdateOffer'>>
    >;
    raceTimeUpdateOffer?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<Source<Rows, 'RaceTimeUpdateOffer'>>>;
    sharedOrderMetrics?: Resolver<Context, Source<Rows, 'Order'>, object, Maybe<Source<Rows, 'SharedOrderMetrics'>>>;
  };
  OrderOutdated?: {
    message?: Resolver<Context, Source<Rows, 'OrderOutdated'>, object, Maybe<string>>;
  };
  OrderSummary?: {
    id?: Resolver<Context, Source<Rows, 'OrderSummary'>, object, string>;
    planId?: Resolver<Context, Source<Rows, 'OrderSummary'>, object, Maybe<string>>;
    completed?: Resolver<Context, Source<Rows, 'OrderSummary'>, object, Maybe<boolean>>;
    createdOn?: Resolver<Context, Source<Rows, 'OrderSummary'>, object, Maybe<number>>;
    customPlanName?: Resolver<Context, Source<Rows, 'OrderSummary'>, object, Maybe<string>>;
    disabled?: Resolver<Context, Source<Rows, 'OrderSummary'>, object, Maybe<boolean>>;
    runningModelVersion?: Resolver<Context, Source<Rows, 'OrderSummary'>, object, Maybe<RunningModelVersion>>;
    plan?: Resolver<Context, Source<Rows, 'OrderSummary'>, object, Maybe<Source<Rows, 'PlanV2'>>>;
    race?: Resolver<Context, Source<Rows, 'OrderSummary'>, object, Maybe<Source<Rows, 'Race'>>>;
  };
  PaceInfo?: {
    text?: Resolver<Context, Source<Rows, 'PaceInfo'>, object, Maybe<string>>;
    mps?: Resolver<Context, Source<Rows, 'PaceInfo'>, object, Maybe<number>>;
  };
  Paces?: {
    slow?: Resolver<Context, Source<Rows, 'Paces'>, object, Maybe<Source<Rows, 'PaceInfo'>>>;
    fast?: Resolver<Context, Source<Rows, 'Paces'>, object, Maybe<Source<Rows, 'PaceInfo'>>>;
    average?: Resolver<Context, Source<Rows, 'Paces'>, object, Maybe<Source<Rows, 'PaceInfo'>>>;
    mwPace?: Resolver<Context, Source<Rows, 'Paces'>, object, Maybe<string>>;
  };
  PeriodSummary?: {
    id?: Resolver<Context, Source<Rows, 'PeriodSummary'>, object, string>;
    key?: Resolver<Context, Source<Rows, 'PeriodSummary'>, object, Maybe<string>>;
    distance?: Resolver<Context, Source<Rows, 'PeriodSummary'>, object, Maybe<number>>;
    time?: Resolver<Context, Source<Rows, 'PeriodSummary'>, object, Maybe<number>>;
    tsRange?: Resolver<Context, Source<Rows, 'PeriodSummary'>, object, Maybe<Array<number>>>;
    activityCount?: Resolver<Context, Source<Rows, 'PeriodSummary'>, object, Maybe<number>>;
  };
  PersonalBest?: {
    id?: Resolver<Context, Source<Rows, 'PersonalBest'>, object, string>;
    activityId?: Resolver<Context, Source<Rows, 'PersonalBest'>, object, Maybe<string>>;
    distance?: Resolver<Context, Source<Rows, 'PersonalBest'>, object, Maybe<number>>;
    time?: Resolver<Context, Source<Rows, 'PersonalBest'>, object, Maybe<number>>;
    isNew?: Resolver<Context, Source<Rows, 'PersonalBest'>, object, Maybe<boolean>>;
    active?: Resolver<Context, Source<Rows, 'PersonalBest'>, object, Maybe<boolean>>;
    createdOn?: Resolver<Context, Source<Rows, 'PersonalBest'>, object, Maybe<number>>;
  };
  PinCommunityPostSuccess?: {
    success?: Resolver<Context, Source<Rows, 'PinCommunityPostSuccess'>, object, Maybe<boolean>>;
  };
  PinnedPosts?: {
    posts?: Resolver<
      Context,
      Source<Rows, 'PinnedPosts'>,
      object,
      Maybe<Array<Source<Rows, 'CommunityPostWithReactions'>>>
    >;
    errors?: Resolver<Context, Source<Rows, 'PinnedPosts'>, object, Maybe<Array<Source<Rows, 'CommunityError'>>>>;
  };
  Plan?: {
    id?: Resolver<Context, Source<Rows, 'Plan'>, object, string>;
    completed?: Resolver<Context, Source<Rows, 'Plan'>, object, Maybe<boolean>>;
    activeWeekIndex?: Resolver<Context, Source<Rows, 'Plan'>, object, Maybe<number>>;
    weeks?: Resolver<Context, Source<Rows, 'Plan'>, object, Maybe<Array<Source<Rows, 'Week'>>>>;
    coaches?: Resolver<Context, Source<Rows, 'Plan'>, object, Maybe<Array<Coach>>>;
    introComment?: Resolver<Context, Source<Rows, 'Plan'>, object, Maybe<string>>;
    introComments?: Resolver<Context, Source<Rows, 'Plan'>, object, Maybe<Array<Source<Rows, 'IntroComment'>>>>;
    workoutIntroComments?: Resolver<
      Context,
      Source<Rows, 'Plan'>,
      object,
      Maybe<Array<Source<Rows, 'WorkoutIntroCommentsTuple'>>>
    >;
    estimatedRaceTimes?: Resolver<Context, Source<Rows, 'Plan'>, object, Maybe<Array<string>>>;
    predictedPlanTimes?: Resolver<
      Context,
      Source<Rows, 'Plan'>,
      object,
      Maybe<Array<Source<Rows, 'PredictedPlanTime'>>>
    >;
    finishingAbilityV2?: Resolver<Context, Source<Rows, 'Plan'>, object, Maybe<Ability>>;
    availableSpeedUOMs?: Resolver<Context, Source<Rows, 'Plan'>, object, Maybe<Array<SpeedUom>>>;
    pdfTemplate?: Resolver<Context, Source<Rows, 'Plan'>, object, Maybe<string>>;
  };
  PlanV2?: {
    id?: Resolver<Context, Source<Rows, 'PlanV2'>, object, string>;
    planLength?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<number>>;
    raceDistance?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<number>>;
    raceDistName?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<string>>;
    hasRace?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<boolean>>;
    shortPlanName?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<string>>;
    veryShortPlanName?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<string>>;
    description?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<string>>;
    salesline?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<string>>;
    dontStopNowText?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<string>>;
    iconText?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<string>>;
    color?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<string>>;
    imageId?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<string>>;
    introVideoYoutubeId?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<string>>;
    excludedAbilities?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<Array<Ability>>>;
    enabledInApp?: Resolver<Context, Source<Rows, 'PlanV2'>, object, Maybe<boolean>>;
  };
  PredictedPlanTime?: {
    key?: Resolver<Context, Source<Rows, 'PredictedPlanTime'>, object, Maybe<string>>;
    value?: Resolver<Context, Source<Rows, 'PredictedPlanTime'>, object, Maybe<string>>;
  };
  Query?: {
    userProfile?: Resolver<Context, unknown, object, Maybe<Source<Rows, 'User'>>>;
    getAppConfig?: Resolver<Context, unknown, object, Maybe<Source<Rows, 'AppConfig'>>>;
    checkEmailAddress?: Resolver<Context, unknown, { email: string }, Maybe<Array<LoginType>>>;
    getMailingListStatus?: Resolver<Context, unknown, { email: string }, Maybe<MailingListStatus>>;
    getIntercomHash?: Resolver<Context, unknown, { platform: Platform }, Maybe<string>>;
    getTodayTips?: Resolver<Context, unknown, object, Maybe<Array<Source<Rows, 'TodayTip'>>>>;
    getUserWeather?: Resolver<Context, unknown, { input: GetUserWeatherInput }, Maybe<Source<Rows, 'UserWeather'>>>;
    getActivity?: Resolver<
      Context,
      unknown,
      { id: string; includeAllPbs?: Maybe<boolean>; mergeDuplicates?: Maybe<boolean> },
      Maybe<Source<Rows, 'Activity'>>
    >;
    getAllActivities?: Resolver<
      Context,
      unknown,
      {
        limit?: Maybe<number>;
        nextToken?: Maybe<string>;
        unlinked?: Maybe<boolean>;
        activityType?: Maybe<Array<Maybe<ActivityType>>>;
        includeAllPbs?: Maybe<boolean>;
        filterDuplicates?: Maybe<boolean>;
      },
      Maybe<Source<Rows, 'ActivityPage'>>
    >;
    getAllActivitiesByDate?: Resolver<
      Context,
      unknown,
      {
        limit?: Maybe<number>;
        nextToken?: Maybe<string>;
        startDate?: Maybe<number>;
        endDate?: Maybe<number>;
        includeAllPbs?: Maybe<boolean>;
        filterDuplicates?: Maybe<boolean>;
      },
      Maybe<Source<Rows, 'ActivityPage'>>
    >;
    getRunTypeClassification?: Resolver<Context, unknown, { id: string }, Maybe<RunTypeClassification>>;
    getPreviousWeeklySummaries?: Resolver<
      Context,
      unknown,
      { numWeeks: number; startDate: string },
      Maybe<Array<Source<Rows, 'PeriodSummary'>>>
    >;
    getPreviousMonthlySummaries?: Resolver<
      Context,
      unknown,
      { numMonths: number; startDate: string },
      Maybe<Array<Source<Rows, 'PeriodSummary'>>>
    >;
    getUserMetrics?: Resolver<Context, unknown, object, Maybe<Source<Rows, 'UserMetrics'>>>;
    getPbs?: Resolver<
      Context,
      unknown,
      { includeInactive?: Maybe<boolean> },
      Maybe<Array<Source<Rows, 'PersonalBest'>>>
    >;
    getUserTrophies?: Resolver<Context, unknown, object, Maybe<Array<Source<Rows, 'UserTrophy'>>>>;
    getUserShoes?: Resolver<Context, unknown, object, Maybe<Array<Source<Rows, 'Shoe'>>>>;
    getCommunityProfileById?: Resolver<Context, unknown, object, Maybe<Source<Rows, 'CommunityProfile'>>>;
    getCommunityFeed?: Resolver<
      Context,
      unknown,
      {
        pagination: LimitOffsetPagination;
        spaceId?: Maybe<string>;
        refreshFeed?: Maybe<boolean>;
        sorting?: Maybe<CommunityFeedSorting>;
        hideShareYourRunPosts?: Maybe<boolean>;
      },
      Maybe<Source<Rows, 'CommunityFeed'>>
    >;
    getCommunityPinnedPosts?: Resolver<Context, unknown, { spaceId: string }, Maybe<Source<Rows, 'PinnedPosts'>>>;
    getCommunityPostById?: Resolver<
      Context,
      unknown,
      { postId: string; commentsPagination: CursorPagination },
      Maybe<Source<Rows, 'CommunityPostWithReactionsAndComments'>>
    >;
    getCommunityCommentById?: Resolver<
      Context,
      unknown,
      { commentId: string; repliesPagination: CursorPagination },
      Maybe<Source<Rows, 'CommunityCommentWithReactionsAndReplies'>>
    >;
    getSubscribedSpaces?: Resolver<
      Context,
      unknown,
      { pagination: LimitOffsetPagination; pinned?: Maybe<boolean>; isShareYourRunPost?: Maybe<boolean> },
      Maybe<Source<Rows, 'SubscribedSpaces'>>
    >;
    getSpacesByType?: Resolver<
      Context,
      unknown,
      { pagination: CursorPagination; type: CommunitySpaceType },
      Maybe<Source<Rows, 'SpacesByType'>>
    >;
    getSpaceById?: Resolver<Context, unknown, { spaceId: string }, Maybe<Source<Rows, 'CommunitySpace'>>>;
    getSpaceByCode?: Resolver<Context, unknown, { code: string }, Maybe<Source<Rows, 'CommunitySpace'>>>;
    getCommunitySpaceIndexConfig?: Resolver<Context, unknown, object, Maybe<Source<Rows, 'ConfigFile'>>>;
    getCommunityOnboardingFlags?: Resolver<Context, unknown, object, Maybe<Source<Rows, 'CommunityOnboardingFlags'>>>;
    getInstantWorkouts?: Resolver<
      Context,
      unknown,
      { input: GetInstantWorkoutsInput },
      Maybe<Array<Source<Rows, 'Day'>>>
    >;
    getRunWorkoutRecommendations?: Resolver<
      Context,
      unknown,
      { input: GetRunWorkoutRecommendationsInput },
      Maybe<Array<Source<Rows, 'Day'>>>
    >;
    getWorkoutTypeMileageBounds?: Resolver<
      Context,
      unknown,
      { input: GetWorkoutTypeMileageBoundsInput },
      Maybe<Source<Rows, 'MileageBounds'>>
    >;
    getNotifications?: Resolver<
      Context,
      unknown,
      { input: GetNotificationsInput },
      Maybe<Source<Rows, 'NotificationPage'>>
    >;
    getActiveOrderV2?: Resolver<Context, unknown, object, Maybe<Source<Rows, 'Order'>>>;
    getOrderInfo?: Resolver<Context, unknown, { orderId: string }, Maybe<Source<Rows, 'Order'>>>;
    getAllOrders?: Resolver<Context, unknown, object, Maybe<Array<Source<Rows, 'OrderSummary'>>>>;
    hasV1Orders?: Resolver<Context, unknown, object, Maybe<boolean>>;
    getEngineVersion?: Resolver<Context, unknown, object, Maybe<number>>;
    plansV2?: Resolver<Context, unknown, object, Maybe<Array<Source<Rows, 'PlanV2'>>>>;
    plansV3?: Resolver<Context, unknown, object, Maybe<Array<Source<Rows, 'PlanV2'>>>>;
    getPlanMetadata?: Resolver<Context, unknown, { input: GetPlanMetadataInput }, Maybe<Source<Rows, 'PlanV2'>>>;
    getRecommendations?: Resolver<Context, unknown, { goal: Goal; ability: Ability }, Maybe<Array<string>>>;
    getSharePlanDetailsV3?: Resolver<
      Context,
      unknown,
      { input: GetSharePlanDetailsInputV2 },
      Maybe<Source<Rows, 'SharePlanDetails'>>
    >;
    getAbilities?: Resolver<Context, unknown, { goal: Goal }, Maybe<Array<Ability>>>;
    getAllowedAbilities?: Resolver<Context, unknown, { input: GetAllowedAbilitiesInput }, Maybe<Array<Ability>>>;
    getAllowedStartDates?: Resolver<
      Context,
      unknown,
      { input: GetAllowedStartDatesInput },
      Maybe<Source<Rows, 'DateBounds'>>
    >;
    getAllowedNumberOfWeeks?: Resolver<
      Context,
      unknown,
      { input: GetAllowedNumberOfWeeksInput },
      Maybe<Source<Rows, 'WeekBounds'>>
    >;
    getUserDefaultMileages?: Resolver<
      Context,
      unknown,
      { input: GetUserDefaultMileagesInput },
      Maybe<Source<Rows, 'UserDefaultMileages'>>
    >;
    getEstimatedRaceTime?: Resolver<
      Context,
      unknown,
      { input: GetEstimatedRaceTimeInput },
      Maybe<Source<Rows, 'EstimatedRaceTimeResult'>>
    >;
    getRace?: Resolver<Context, unknown, { id: string }, Maybe<Source<Rows, 'Race'>>>;
    getRaces?: Resolver<Context, unknown, { raceIds: Array<Maybe<string>> }, Maybe<Array<Source<Rows, 'Race'>>>>;
    getMostPopularRaces?: Resolver<Context, unknown, { countryCode: string }, Maybe<Array<Source<Rows, 'Race'>>>>;
    getRaceIndexConfig?: Resolver<Context, unknown, object, Maybe<Array<Source<Rows, 'ConfigFile'>>>>;
    getWorkout?: Resolver<
      Context,
      unknown,
      { input: GetWorkoutInput },
      Maybe<
        | Member<Rows, 'Day'>
        | Member<Rows, 'DayMobility'>
        | Member<Rows, 'DayPilates'>
        | Member<Rows, 'DayStrength'>
        | Member<Rows, 'Rest'>
      >
    >;
  };
  Race?: {
    id?: Resolver<Context, Source<Rows, 'Race'>, object, string>;
    name?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<string>>;
    author?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<string>>;
    enabled?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<boolean>>;
    city?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<string>>;
    country?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<string>>;
    date?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<string>>;
    distance?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<string>>;
    distanceValue?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<number>>;
    elevationGain?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<number>>;
    elevationProfile?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<RaceTerrain>>;
    raceUom?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<UnitOfMeasurementV2>>;
    bioShort?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<string>>;
    bioLong?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<string>>;
    image?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<string>>;
    imageUrl?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<string>>;
    imageLowResUrl?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<string>>;
    participants?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<number>>;
    usersRegistered?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<number>>;
    website?: Resolver<Context, Source<Rows, 'Race'>, object, Maybe<string>>;
  };
  RaceTimeUpdateOffer?: {
    key?: Resolver<Context, Source<Rows, 'RaceTimeUpdateOffer'>, object, Maybe<EstimatedRaceTimeTypeV2>>;
    secs?: Resolver<Context, Source<Rows, 'RaceTimeUpdateOffer'>, object, Maybe<number>>;
  };
  ReportContentSuccess?: {
    success?: Resolver<Context, Source<Rows, 'ReportContentSuccess'>, object, Maybe<boolean>>;
  };
  Rest?: {
    id?: Resolver<Context, Source<Rows, 'Rest'>, object, string>;
  };
  ServiceSwitch?: {
    enabled?: Resolver<Context, Source<Rows, 'ServiceSwitch'>, object, Maybe<boolean>>;
  };
  ServiceToken?: {
    accessToken?: Resolver<Context, Source<Rows, 'ServiceToken'>, object, Maybe<string>>;
  };
  SharePlanDetails?: {
    ownerName?: Resolver<Context, Source<Rows, 'SharePlanDetails'>, object, Maybe<string>>;
    ownerPicture?: Resolver<Context, Source<Rows, 'SharePlanDetails'>, object, Maybe<string>>;
    race?: Resolver<Context, Source<Rows, 'SharePlanDetails'>, object, Maybe<Source<Rows, 'Race'>>>;
    plan?: Resolver<Context, Source<Rows, 'SharePlanDetails'>, object, Maybe<Source<Rows, 'PlanV2'>>>;
    orderDetails?: Resolver<
      Context,
      Source<Rows, 'SharePlanDetails'>,
      object,
      Maybe<Source<Rows, 'SharedOrderDetails'>>
    >;
  };
  SharedOrderDetails?: {
    orderId?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<string>>;
    customPlanName?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<string>>;
    runningModelVersion?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<RunningModelVersion>>;
    runningAbility?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<Ability>>;
    estimatedRaceTime?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<string>>;
    runsPerWeek?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<string>>;
    daysOfWeekRun?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<Array<Maybe<DaysOfWeek>>>>;
    longRun?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<DaysOfWeek>>;
    raceDay?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<DaysOfWeek>>;
    raceDate?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<string>>;
    planStartDate?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<string>>;
    terrain?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<RaceTerrain>>;
    trainingMode?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<TrainingMode>>;
    goalRaceDistance?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<number>>;
    currentWeeklyMileage?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<string>>;
    currentLongestRun?: Resolver<Context, Source<Rows, 'SharedOrderDetails'>, object, Maybe<string>>;
  };
  SharedOrderMetrics?: {
    orderSharedCount?: Resolver<Context, Source<Rows, 'SharedOrderMetrics'>, object, Maybe<number>>;
    sharedWithProfilePictures?: Resolver<Context, Source<Rows, 'SharedOrderMetrics'>, object, Maybe<Array<string>>>;
  };
  Shoe?: {
    id?: Resolver<Context, Source<Rows, 'Shoe'>, object, string>;
    active?: Resolver<Context, Source<Rows, 'Shoe'>, object, Maybe<boolean>>;
    brand?: Resolver<Context, Source<Rows, 'Shoe'>, object, Maybe<string>>;
    model?: Resolver<Context, Source<Rows, 'Shoe'>, object, Maybe<string>>;
    color?: Resolver<Context, Source<Rows, 'Shoe'>, object, Maybe<string>>;
    name?: Resolver<Context, Source<Rows, 'Shoe'>, object, Maybe<string>>;
    createdOn?: Resolver<Context, Source<Rows, 'Shoe'>, object, Maybe<number>>;
    distance?: Resolver<Context, Source<Rows, 'Shoe'>, object, Maybe<number>>;
    targetDistance?: Resolver<Context, Source<Rows, 'Shoe'>, object, Maybe<number>>;
    time?: Resolver<Context, Source<Rows, 'Shoe'>, object, Maybe<number>>;
    runs?: Resolver<Context, Source<Rows, 'Shoe'>, object, Maybe<number>>;
    visible?: Resolver<Context, Source<Rows, 'Shoe'>, object, Maybe<boolean>>;
    retired?: Resolver<Context, Source<Rows, 'Shoe'>, object, Maybe<boolean>>;
  };
  SpacesByType?: {
    spaces?: Resolver<Context, Source<Rows, 'SpacesByType'>, object, Maybe<Array<Source<Rows, 'CommunitySpace'>>>>;
    nextCursor?: Resolver<Context, Source<Rows, 'SpacesByType'>, object, Maybe<string>>;
  };
  Speed?: {
    id?: Resolver<Context, Source<Rows, 'Speed'>, object, string>;
    description?: Resolver<Context, Source<Rows, 'Speed'>, object, Maybe<string>>;
    comment?: Resolver<Context, Source<Rows, 'Speed'>, object, Maybe<string>>;
    stepsV2?: Resolver<Context, Source<Rows, 'Speed'>, object, Maybe<Array<Source<Rows, 'StepV2'>>>>;
    assumedSpeedAfterWorkoutComplete?: Resolver<Context, Source<Rows, 'Speed'>, object, Maybe<number>>;
  };
  StepV2?: {
    id?: Resolver<Context, Source<Rows, 'StepV2'>, object, string>;
    type?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<StepType>>;
    stepOrder?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<number>>;
    repeatValue?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<number>>;
    steps?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<Array<Source<Rows, 'StepV2'>>>>;
    intensity?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<Intensity>>;
    description?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<string>>;
    durationType?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<DurationType>>;
    durationValue?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<number>>;
    durationValueType?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<DurationValueType>>;
    targetType?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<TargetType>>;
    speedDesc?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<SpeedDesc>>;
    paces?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<Source<Rows, 'Paces'>>>;
    treadSpeedDis?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<string>>;
    treadSpeedMPS?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<number>>;
    treadIncline?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<boolean>>;
    primaryText?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<string>>;
    joinString?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<string>>;
    secondaryText?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<string>>;
    additionalText?: Resolver<Context, Source<Rows, 'StepV2'>, object, Maybe<string>>;
  };
  StravaAccountData?: {
    id?: Resolver<Context, Source<Rows, 'StravaAccountData'>, object, string>;
    username?: Resolver<Context, Source<Rows, 'StravaAccountData'>, object, Maybe<string>>;
    firstname?: Resolver<Context, Source<Rows, 'StravaAccountData'>, object, Maybe<string>>;
    lastname?: Resolver<Context, Source<Rows, 'StravaAccountData'>, object, Maybe<string>>;
    createdAt?: Resolver<Context, Source<Rows, 'StravaAccountData'>, object, Maybe<string>>;
    profileUrl?: Resolver<Context, Source<Rows, 'StravaAccountData'>, object, Maybe<string>>;
    friendCount?: Resolver<Context, Source<Rows, 'StravaAccountData'>, object, Maybe<number>>;
    followerCount?: Resolver<Context, Source<Rows, 'StravaAccountData'>, object, Maybe<number>>;
    totalRuns?: Resolver<Context, Source<Rows, 'StravaAccountData'>, object, Maybe<number>>;
  };
  StravaActivity?: {
    stravaUploadId?: Resolver<Context, Source<Rows, 'StravaActivity'>, object, Maybe<string>>;
    stravaActivityId?: Resolver<Context, Source<Rows, 'StravaActivity'>, object, Maybe<string>>;
  };
  StrengthExercise?: {
    id?: Resolver<Context, Source<Rows, 'StrengthExercise'>, object, string>;
    exerciseId?: Resolver<Context, Source<Rows, 'StrengthExercise'>, object, Maybe<string>>;
    exerciseTitle?: Resolver<Context, Source<Rows, 'StrengthExercise'>, object, Maybe<string>>;
    exerciseRequires?: Resolver<Context, Source<Rows, 'StrengthExercise'>, object, Maybe<EquipmentType>>;
    exerciseRequiresDisplay?: Resolver<Context, Source<Rows, 'StrengthExercise'>, object, Maybe<string>>;
    exerciseIsUnilateral?: Resolver<Context, Source<Rows, 'StrengthExercise'>, object, Maybe<boolean>>;
    exerciseDescription?: Resolver<Context, Source<Rows, 'StrengthExercise'>, object, Maybe<string>>;
    exerciseTip?: Resolver<Context, Source<Rows, 'StrengthExercise'>, object, Maybe<string>>;
    exerciseWeight?: Resolver<Context, Source<Rows, 'StrengthExercise'>, object, Maybe<string>>;
    exerciseVideo?: Resolver<Context, Source<Rows, 'StrengthExercise'>, object, Maybe<string>>;
    exerciseLottie?: Resolver<Context, Source<Rows, 'StrengthExercise'>, object, Maybe<string>>;
    exerciseGrades?: Resolver<
      Context,
      Source<Rows, 'StrengthExercise'>,
      object,
      Maybe<Source<Rows, 'StrengthExerciseGrades'>>
    >;
    timer?: Resolver<Context, Source<Rows, 'StrengthExercise'>, object, Maybe<number>>;
    note?: Resolver<Context, Source<Rows, 'StrengthExercise'>, object, Maybe<string>>;
  };
  StrengthExerciseGrades?: {
    gradeType?: Resolver<Context, Source<Rows, 'StrengthExerciseGrades'>, object, Maybe<GradeType>>;
    grades?: Resolver<Context, Source<Rows, 'StrengthExerciseGrades'>, object, Maybe<Array<string>>>;
    gradesV2?: Resolver<Context, Source<Rows, 'StrengthExerciseGrades'>, object, Maybe<Array<number>>>;
  };
  StrengthPart?: {
    id?: Resolver<Context, Source<Rows, 'StrengthPart'>, object, string>;
    partSets?: Resolver<Context, Source<Rows, 'StrengthPart'>, object, Maybe<number>>;
    partCoach?: Resolver<Context, Source<Rows, 'StrengthPart'>, object, Maybe<Coach>>;
    partComment?: Resolver<Context, Source<Rows, 'StrengthPart'>, object, Maybe<string>>;
    exercises?: Resolver<Context, Source<Rows, 'StrengthPart'>, object, Maybe<Array<Source<Rows, 'StrengthExercise'>>>>;
  };
  SubscribedSpaces?: {
    spaces?: Resolver<Context, Source<Rows, 'SubscribedSpaces'>, object, Maybe<Array<Source<Rows, 'CommunitySpace'>>>>;
    hasMore?: Resolver<Context, Source<Rows, 'SubscribedSpaces'>, object, Maybe<boolean>>;
  };
  TodayTip?: {
    id?: Resolver<Context, Source<Rows, 'TodayTip'>, object, string>;
    title?: Resolver<Context, Source<Rows, 'TodayTip'>, object, Maybe<string>>;
    imageUrl?: Resolver<Context, Source<Rows, 'TodayTip'>, object, Maybe<string>>;
  };
  TooManyPinnedPostsError?: {
    message?: Resolver<Context, Source<Rows, 'TooManyPinnedPostsError'>, object, Maybe<string>>;
  };
  UpdateEmailError?: {
    code?: Resolver<Context, Source<Rows, 'UpdateEmailError'>, object, Maybe<UpdateEmailErrorCodes>>;
  };
  UpdateLimits?: {
    timeLimit?: Resolver<Context, Source<Rows, 'UpdateLimits'>, object, Maybe<boolean>>;
    runningAbility?: Resolver<Context, Source<Rows, 'UpdateLimits'>, object, Maybe<boolean>>;
    schedule?: Resolver<Context, Source<Rows, 'UpdateLimits'>, object, Maybe<boolean>>;
    raceTime?: Resolver<Context, Source<Rows, 'UpdateLimits'>, object, Maybe<boolean>>;
  };
  UpdateOrderEditLimit?: {
    message?: Resolver<Context, Source<Rows, 'UpdateOrderEditLimit'>, object, Maybe<string>>;
  };
  UpdateOrderTimeLimit?: {
    message?: Resolver<Context, Source<Rows, 'UpdateOrderTimeLimit'>, object, Maybe<string>>;
  };
  UpdateWeekWorkoutLocked?: {
    message?: Resolver<Context, Source<Rows, 'UpdateWeekWorkoutLocked'>, object, Maybe<string>>;
  };
  UpdateWorkoutLocked?: {
    message?: Resolver<Context, Source<Rows, 'UpdateWorkoutLocked'>, object, Maybe<string>>;
  };
  UploadFormField?: {
    key?: Resolver<Context, Source<Rows, 'UploadFormField'>, object, Maybe<string>>;
    value?: Resolver<Context, Source<Rows, 'UploadFormField'>, object, Maybe<string>>;
  };
  User?: {
    id?: Resolver<Context, Source<Rows, 'User'>, object, string>;
    email?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<string>>;
    name?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<string>>;
    picture?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<string>>;
    createdOn?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<number>>;
    lastActive?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<number>>;
    timeZone?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<string>>;
    acceptedTerms?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<boolean>>;
    activeOrder?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<string>>;
    affiliateCode?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<string>>;
    partnerCodeRaceAttribution?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<string>>;
    isKelvoLabsUser?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<boolean>>;
    blockedOnIntercom?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<boolean>>;
    unitOfMeasurementV2?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<UnitOfMeasurementV2>>;
    speedTarget?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<SpeedTarget>>;
    limits?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'UserLimits'>>>;
    notificationSettings?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'NotificationSettings'>>>;
    devicePushTokens?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'DevicePushTokens'>>>;
    community?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'UserCommunity'>>>;
    autoPause?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<boolean>>;
    startOnMotion?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<boolean>>;
    countdownTime?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<number>>;
    freeRunAudioSplitDistance?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<number>>;
    rodAudioStartStop?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<boolean>>;
    rodAudioSplits?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<boolean>>;
    rodAudioPace?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<boolean>>;
    workoutSettings?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'WorkoutSettings'>>>;
    shoe?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'Shoe'>>>;
    appleWatch?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<boolean>>;
    appleHealthResync?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<boolean>>;
    appleFitness?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'ServiceSwitch'>>>;
    healthConnect?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'ServiceSwitch'>>>;
    garminToken?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'ServiceToken'>>>;
    garminPermissions?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Array<GarminPermissions>>>;
    stravaToken?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'ServiceToken'>>>;
    corosToken?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'ServiceToken'>>>;
    suuntoToken?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'ServiceToken'>>>;
    fitbitToken?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'ServiceToken'>>>;
    googleCalendarToken?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'ServiceToken'>>>;
    outlookCalendarToken?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'ServiceToken'>>>;
    watchesSpeedUom?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'WatchesSpeedUom'>>>;
    iCalendarUrl?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<string>>;
    calendarSyncing?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'CalendarSyncing'>>>;
    stravaAccountData?: Resolver<Context, Source<Rows, 'User'>, object, Maybe<Source<Rows, 'StravaAccountData'>>>;
  };
  UserAlreadyExists?: {
    message?: Resolver<Context, Source<Rows, 'UserAlreadyExists'>, object, Maybe<string>>;
  };
  UserCommunity?: {
    settings?: Resolver<Context, Source<Rows, 'UserCommunity'>, object, Maybe<Source<Rows, 'CommunitySettings'>>>;
  };
  UserDefaultMileages?: {
    totalWeekly?: Resolver<Context, Source<Rows, 'UserDefaultMileages'>, object, Maybe<Source<Rows, 'MileageBounds'>>>;
    longRun?: Resolver<Context, Source<Rows, 'UserDefaultMileages'>, object, Maybe<Source<Rows, 'MileageBounds'>>>;
  };
  UserHasAlreadyReportedContentError?: {
    message?: Resolver<Context, Source<Rows, 'UserHasAlreadyReportedContentError'>, object, Maybe<string>>;
  };
  UserLimits?: {
    workoutsCompleted?: Resolver<Context, Source<Rows, 'UserLimits'>, object, Maybe<boolean>>;
    plansCreated?: Resolver<Context, Source<Rows, 'UserLimits'>, object, Maybe<boolean>>;
  };
  UserMetrics?: {
    id?: Resolver<Context, Source<Rows, 'UserMetrics'>, object, string>;
    longestRun?: Resolver<Context, Source<Rows, 'UserMetrics'>, object, Maybe<number>>;
    totalDistance?: Resolver<Context, Source<Rows, 'UserMetrics'>, object, Maybe<number>>;
    totalTime?: Resolver<Context, Source<Rows, 'UserMetrics'>, object, Maybe<number>>;
    totalActivities?: Resolver<Context, Source<Rows, 'UserMetrics'>, object, Maybe<number>>;
    completedPlans?: Resolver<Context, Source<Rows, 'UserMetrics'>, object, Maybe<number>>;
    totalCompletedRunWorkouts?: Resolver<Context, Source<Rows, 'UserMetrics'>, object, Maybe<number>>;
    totalCompletedStrengthWorkouts?: Resolver<Context, Source<Rows, 'UserMetrics'>, object, Maybe<number>>;
    totalCompletedMobilityWorkouts?: Resolver<Context, Source<Rows, 'UserMetrics'>, object, Maybe<number>>;
    totalCompletedPilatesWorkouts?: Resolver<Context, Source<Rows, 'UserMetrics'>, object, Maybe<number>>;
  };
  UserTrophy?: {
    id?: Resolver<Context, Source<Rows, 'UserTrophy'>, object, string>;
    userId?: Resolver<Context, Source<Rows, 'UserTrophy'>, object, Maybe<string>>;
    type?: Resolver<Context, Source<Rows, 'UserTrophy'>, object, Maybe<TrophyType>>;
    name?: Resolver<Context, Source<Rows, 'UserTrophy'>, object, Maybe<string>>;
    label?: Resolver<Context, Source<Rows, 'UserTrophy'>, object, Maybe<string>>;
    value?: Resolver<Context, Source<Rows, 'UserTrophy'>, object, Maybe<number>>;
    completed?: Resolver<Context, Source<Rows, 'UserTrophy'>, object, Maybe<boolean>>;
    isNew?: Resolver<Context, Source<Rows, 'UserTrophy'>, object, Maybe<boolean>>;
    createdOn?: Resolver<Context, Source<Rows, 'UserTrophy'>, object, Maybe<number>>;
  };
  UserWeather?: {
    timestamp?: Resolver<Context, Source<Rows, 'UserWeather'>, object, Maybe<number>>;
    status?: Resolver<Context, Source<Rows, 'UserWeather'>, object, Maybe<WeatherStatus>>;
    temperature?: Resolver<Context, Source<Rows, 'UserWeather'>, object, Maybe<number>>;
    preciptation?: Resolver<Context, Source<Rows, 'UserWeather'>, object, Maybe<number>>;
    sunrise?: Resolver<Context, Source<Rows, 'UserWeather'>, object, Maybe<number>>;
    sunset?: Resolver<Context, Source<Rows, 'UserWeather'>, object, Maybe<number>>;
    windSpeed?: Resolver<Context, Source<Rows, 'UserWeather'>, object, Maybe<number>>;
    city?: Resolver<Context, Source<Rows, 'UserWeather'>, object, Maybe<string>>;
  };
  WarmCoolExercise?: {
    id?: Resolver<Context, Source<Rows, 'WarmCoolExercise'>, object, string>;
    order?: Resolver<Context, Source<Rows, 'WarmCoolExercise'>, object, Maybe<number>>;
    duration?: Resolver<Context, Source<Rows, 'WarmCoolExercise'>, object, Maybe<number>>;
    exerciseDetails?: Resolver<
      Context,
      Source<Rows, 'WarmCoolExercise'>,
      object,
      Maybe<Source<Rows, 'WarmCoolExerciseDetails'>>
    >;
  };
  WarmCoolExerciseDetails?: {
    name?: Resolver<Context, Source<Rows, 'WarmCoolExerciseDetails'>, object, Maybe<string>>;
    description?: Resolver<Context, Source<Rows, 'WarmCoolExerciseDetails'>, object, Maybe<string>>;
    tip?: Resolver<Context, Source<Rows, 'WarmCoolExerciseDetails'>, object, Maybe<string>>;
    videoId?: Resolver<Context, Source<Rows, 'WarmCoolExerciseDetails'>, object, Maybe<string>>;
    lottieCode?: Resolver<Context, Source<Rows, 'WarmCoolExerciseDetails'>, object, Maybe<string>>;
    unilateral?: Resolver<Context, Source<Rows, 'WarmCoolExerciseDetails'>, object, Maybe<boolean>>;
  };
  WarmCoolRoutine?: {
    id?: Resolver<Context, Source<Rows, 'WarmCoolRoutine'>, object, string>;
    type?: Resolver<Context, Source<Rows, 'WarmCoolRoutine'>, object, Maybe<WarmCoolType>>;
    coach?: Resolver<Context, Source<Rows, 'WarmCoolRoutine'>, object, Maybe<Coach>>;
    completed?: Resolver<Context, Source<Rows, 'WarmCoolRoutine'>, object, Maybe<boolean>>;
    videoId?: Resolver<Context, Source<Rows, 'WarmCoolRoutine'>, object, Maybe<string>>;
    exercises?: Resolver<
      Context,
      Source<Rows, 'WarmCoolRoutine'>,
      object,
      Maybe<Array<Source<Rows, 'WarmCoolExercise'>>>
    >;
  };
  WatchesSpeedUom?: {
    garmin?: Resolver<Context, Source<Rows, 'WatchesSpeedUom'>, object, Maybe<SpeedUomV2>>;
    coros?: Resolver<Context, Source<Rows, 'WatchesSpeedUom'>, object, Maybe<SpeedUomV2>>;
    suunto?: Resolver<Context, Source<Rows, 'WatchesSpeedUom'>, object, Maybe<SpeedUomV2>>;
  };
  Week?: {
    id?: Resolver<Context, Source<Rows, 'Week'>, object, string>;
    weekIndex?: Resolver<Context, Source<Rows, 'Week'>, object, Maybe<number>>;
    title?: Resolver<Context, Source<Rows, 'Week'>, object, Maybe<string>>;
    completed?: Resolver<Context, Source<Rows, 'Week'>, object, Maybe<boolean>>;
    skipped?: Resolver<Context, Source<Rows, 'Week'>, object, Maybe<boolean>>;
    lockedV3?: Resolver<Context, Source<Rows, 'Week'>, object, Maybe<Source<Rows, 'LockedV3'>>>;
    days?: Resolver<
      Context,
      Source<Rows, 'Week'>,
      object,
      Maybe<
        Array<
          | Member<Rows, 'Day'>
          | Member<Rows, 'DayMobility'>
          | Member<Rows, 'DayPilates'>
          | Member<Rows, 'DayStrength'>
          | Member<Rows, 'Rest'>
        >
      >
    >;
    totalDistance?: Resolver<Context, Source<Rows, 'Week'>, object, Maybe<number>>;
    totalDistanceFormatted?: Resolver<Context, Source<Rows, 'Week'>, object, Maybe<string>>;
    kelvoScore?: Resolver<Context, Source<Rows, 'Week'>, object, Maybe<number>>;
    weeklyComment?: Resolver<Context, Source<Rows, 'Week'>, object, Maybe<string>>;
    weeklyCommentCoach?: Resolver<Context, Source<Rows, 'Week'>, object, Maybe<Coach>>;
    weeklyArticle?: Resolver<Context, Source<Rows, 'Week'>, object, Maybe<string>>;
    estCurrentRaceTimes?: Resolver<
      Context,
      Source<Rows, 'Week'>,
      object,
      Maybe<Array<Source<Rows, 'EstimatedRaceTime'>>>
    >;
    estCurrentRaceTimesV2?: Resolver<
      Context,
      Source<Rows, 'Week'>,
      object,
      Maybe<Array<Source<Rows, 'EstimatedRaceTimeV2'>>>
    >;
    allowedUpdates?: Resolver<Context, Source<Rows, 'Week'>, object, Maybe<Source<Rows, 'AllowedUpdates'>>>;
  };
  WeekBounds?: {
    min?: Resolver<Context, Source<Rows, 'WeekBounds'>, object, Maybe<number>>;
    max?: Resolver<Context, Source<Rows, 'WeekBounds'>, object, Maybe<number>>;
  };
  WorkoutIntroCommentsTuple?: {
    key?: Resolver<Context, Source<Rows, 'WorkoutIntroCommentsTuple'>, object, RunType>;
    value?: Resolver<Context, Source<Rows, 'WorkoutIntroCommentsTuple'>, object, Maybe<string>>;
  };
  WorkoutMetadataV2?: {
    day?: Resolver<
      Context,
      Source<Rows, 'WorkoutMetadataV2'>,
      object,
      Maybe<
        Member<Rows, 'Day'> | Member<Rows, 'DayMobility'> | Member<Rows, 'DayPilates'> | Member<Rows, 'DayStrength'>
      >
    >;
    weekIndex?: Resolver<Context, Source<Rows, 'WorkoutMetadataV2'>, object, Maybe<number>>;
    weekTitle?: Resolver<Context, Source<Rows, 'WorkoutMetadataV2'>, object, Maybe<string>>;
    planDetails?: Resolver<
      Context,
      Source<Rows, 'WorkoutMetadataV2'>,
      object,
      Maybe<Source<Rows, 'WorkoutPlanDetails'>>
    >;
  };
  WorkoutPlanDetails?: {
    id?: Resolver<Context, Source<Rows, 'WorkoutPlanDetails'>, object, string>;
    planLength?: Resolver<Context, Source<Rows, 'WorkoutPlanDetails'>, object, Maybe<number>>;
    shortPlanName?: Resolver<Context, Source<Rows, 'WorkoutPlanDetails'>, object, Maybe<string>>;
  };
  WorkoutSettings?: {
    openWarmup?: Resolver<Context, Source<Rows, 'WorkoutSettings'>, object, Maybe<boolean>>;
    trackIntervals?: Resolver<Context, Source<Rows, 'WorkoutSettings'>, object, Maybe<boolean>>;
    paceTargets?: Resolver<Context, Source<Rows, 'WorkoutSettings'>, object, Maybe<boolean>>;
    paceTargetsEasyRun?: Resolver<Context, Source<Rows, 'WorkoutSettings'>, object, Maybe<boolean>>;
  };
  CommunityCommentInterface?: {
    __resolveType(
      value:
        | Member<Rows, 'CommunityComment'>
        | Member<Rows, 'CommunityCommentWithReactions'>
        | Member<Rows, 'CommunityCommentWithReactionsAndReplies'>,
    ): 'CommunityComment' | 'CommunityCommentWithReactions' | 'CommunityCommentWithReactionsAndReplies';
  };
  CommunityContent?: {
    __resolveType(
      value: Member<Rows, 'CommunityComment'> | Member<Rows, 'CommunityPost'>,
    ): 'CommunityComment' | 'CommunityPost';
  };
  CommunityPostInterface?: {
    __resolveType(
      value:
        | Member<Rows, 'CommunityPost'>
        | Member<Rows, 'CommunityPostWithReactions'>
        | Member<Rows, 'CommunityPostWithReactionsAndComments'>,
    ): 'CommunityPost' | 'CommunityPostWithReactions' | 'CommunityPostWithReactionsAndComments';
  };
  DaysResult?: {
    __resolveType(
      value:
        | Member<Rows, 'Day'>
        | Member<Rows, 'DayMobility'>
        | Member<Rows, 'DayPilates'>
        | Member<Rows, 'DayStrength'>
        | Member<Rows, 'Rest'>,
    ): 'Day' | 'DayMobility' | 'DayPilates' | 'DayStrength' | 'Rest';
  };
  Notification?: {
    __resolveType(
      value: Member<Rows, 'CommunityReactionNotification'> | Member<Rows, 'CommunityReplyNotification'>,
    ): 'CommunityReactionNotification' | 'CommunityReplyNotification';
  };
  OrderV3?: { __resolveType(value: Member<Rows, 'Order'> | Member<Rows, 'OrderOutdated'>): 'Order' | 'OrderOutdated' };
  PinCommunityPostResult?: {
    __resolveType(
      value: Member<Rows, 'PinCommunityPostSuccess'> | Member<Rows, 'TooManyPinnedPostsError'>,
    ): 'PinCommunityPostSuccess' | 'TooManyPinnedPostsError';
  };
  ReportContentResult?: {
    __resolveType(
      value: Member<Rows, 'ReportContentSuccess'> | Member<Rows, 'UserHasAlreadyReportedContentError'>,
    ): 'ReportContentSuccess' | 'UserHasAlreadyReportedContentError';
  };
  UpdateEmail?: {
    __resolveType(value: Member<Rows, 'User'> | Member<Rows, 'UpdateEmailError'>): 'User' | 'UpdateEmailError';
  };
  UpdateOrder?: {
    __resolveType(
      value: Member<Rows, 'Order'> | Member<Rows, 'UpdateOrderEditLimit'> | Member<Rows, 'UpdateOrderTimeLimit'>,
    ): 'Order' | 'UpdateOrderEditLimit' | 'UpdateOrderTimeLimit';
  };
  UpdateWeekWorkout?: {
    __resolveType(
      value: Member<Rows, 'Week'> | Member<Rows, 'UpdateWeekWorkoutLocked'>,
    ): 'Week' | 'UpdateWeekWorkoutLocked';
  };
  UpdateWorkout?: {
    __resolveType(
      value:
        | Member<Rows, 'Day'>
        | Member<Rows, 'DayMobility'>
        | Member<Rows, 'DayPilates'>
        | Member<Rows, 'DayStrength'>
        | Member<Rows, 'Rest'>
        | Member<Rows, 'UpdateWorkoutLocked'>,
    ): 'Day' | 'DayMobility' | 'DayPilates' | 'DayStrength' | 'Rest' | 'UpdateWorkoutLocked';
  };
  UpdateWorkoutNote?: {
    __resolveType(
      value:
        | Member<Rows, 'Day'>
        | Member<Rows, 'DayMobility'>
        | Member<Rows, 'DayPilates'>
        | Member<Rows, 'DayStrength'>
        | Member<Rows, 'Rest'>,
    ): 'Day' | 'DayMobility' | 'DayPilates' | 'DayStrength' | 'Rest';
  };
  UserProfile?: {
    __resolveType(value: Member<Rows, 'User'> | Member<Rows, 'UserAlreadyExists'>): 'User' | 'UserAlreadyExists';
  };
  WorkoutMetadataDay?: {
    __resolveType(
      value:
        Member<Rows, 'Day'> | Member<Rows, 'DayMobility'> | Member<Rows, 'DayPilates'> | Member<Rows, 'DayStrength'>,
    ): 'Day' | 'DayMobility' | 'DayPilates' | 'DayStrength';
  };
}
