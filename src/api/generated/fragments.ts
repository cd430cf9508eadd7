// Written by `npm run api` from the schema and the operations. Do not edit.

import { document } from '../document';
import type * as T from './types';

export const BlockedOnIntercomFragmentDoc = document<T.BlockedOnIntercomFragment>(
  `fragment BlockedOnIntercom on User{id blockedOnIntercom}`,
);

export const RecordingSettingsFragmentDoc = document<T.RecordingSettingsFragment>(
  `fragment RecordingSettings on User{autoPause startOnMotion freeRunAudioSplitDistance countdownTime rodAudioStartStop rodAudioSplits rodAudioPace}`,
);

export const SubStepsFieldsFragmentDoc = document<T.SubStepsFieldsFragment>(
  `fragment SubStepsFields on StepV2{id type stepOrder repeatValue intensity description durationType durationValue durationValueType targetType speedDesc paces{slow{text mps}fast{text mps}average{text mps}mwPace}treadSpeedDis treadIncline treadSpeedMPS primaryText joinString secondaryText additionalText}`,
);

export const StepsRecursiveFragmentDoc = document<T.StepsRecursiveFragment>(
  `fragment StepsRecursive on StepV2{...SubStepsFields steps{...SubStepsFields steps{...SubStepsFields}}}`,
  [SubStepsFieldsFragmentDoc],
);

export const FullDayMetadataFragmentDoc = document<T.FullDayMetadataFragment>(
  `fragment FullDayMetadata on WorkoutMetadataDay{...on Day{id runType runTitle description distanceFormatted stepsV2{...StepsRecursive}treadmill{id stepsV2{...StepsRecursive}}isInstant}...on DayMobility{id mobilityTitle}...on DayPilates{id pilatesTitle}}`,
  [StepsRecursiveFragmentDoc],
);

export const FullActivityFragmentDoc = document<T.FullActivityFragment>(
  `fragment FullActivity on Activity{id type treadmillType name description privateNote address tzOffset mapPolyline routeSVG createdOn workoutId recordType pbs activePbs predictedRunType fastestTimes{type time distance}stravaActivities{stravaActivityId}linkedToWorkout runType duplicateActivitiesInfo{id recordType}plannedWorkoutMetadataV2{...on WorkoutMetadataV2{day{...FullDayMetadata}weekIndex weekTitle planDetails{id planLength shortPlanName}}}instantWorkoutMetadata{day{...FullDayMetadata}}summary{startTimestamp endTimestamp movingTime totalTime distance averageSpeed maxSpeed elevationGain maxElevation minElevation averageHeartRate maxHeartRate minHeartRate averageCadence maxCadence calories averagePower maxPower averageGroundContactTime maxGroundContactTime averageStrideLength maxStrideLength averageVerticalOscillation maxVerticalOscillation}streams{distance elevation speed heartRate}laps{startTimestamp startCoordinate{latitude longitude}endCoordinate{latitude longitude}distance movingTime totalTime averageSpeed maxSpeed elevationGain maxElevation minElevation averageHeartRate maxHeartRate minHeartRate averageCadence maxCadence calories}kmSplits mileSplits shoe{id active brand color createdOn distance model name runs targetDistance time visible retired}averageGpsAccuracy}`,
  [FullDayMetadataFragmentDoc],
);

export const ActivitySummaryDayMetadataFragmentDoc = document<T.ActivitySummaryDayMetadataFragment>(
  `fragment ActivitySummaryDayMetadata on WorkoutMetadataDay{...on Day{id runType runTitle isInstant}...on DayMobility{id mobilityTitle isInstant}...on DayPilates{id pilatesTitle isInstant}...on DayStrength{id strengthTitle isInstant}}`,
);

export const UnlinkDayMetadataFragmentDoc = document<T.UnlinkDayMetadataFragment>(
  `fragment UnlinkDayMetadata on WorkoutMetadataDay{...on Day{id runType isInstant}...on DayMobility{id}...on DayPilates{id}...on DayStrength{id strengthType isInstant}}`,
);

export const CommunitySpaceFragmentDoc = document<T.CommunitySpaceFragment>(
  `fragment CommunitySpace on CommunitySpace{id name iconUri membersCount backgroundImageUri type}`,
);

export const CommunityProfileFragmentDoc = document<T.CommunityProfileFragment>(
  `fragment CommunityProfile on CommunityProfile{id name profileImageUrl badges{spaceId badge}}`,
);

export const CommunityImageFragmentDoc = document<T.CommunityImageFragment>(
  `fragment CommunityImage on CommunityImage{s3Key variants{THUMBNAIL ORIGINAL TWO_X THREE_X}dimensions{width height}}`,
);

export const CommunityPostFragmentDoc = document<T.CommunityPostFragment>(
  `fragment CommunityPost on CommunityPostInterface{id space{...CommunitySpace}author{...CommunityProfile}title content images{...CommunityImage}createdOn}`,
  [CommunitySpaceFragmentDoc, CommunityProfileFragmentDoc, CommunityImageFragmentDoc],
);

export const CommunityPostWithReactionsFragmentDoc = document<T.CommunityPostWithReactionsFragment>(
  `fragment CommunityPostWithReactions on CommunityPostWithReactions{...CommunityPost reactions{like love laugh wow sad angry comments}currentReaction}`,
  [CommunityPostFragmentDoc],
);

export const CommunityCommentFragmentDoc = document<T.CommunityCommentFragment>(
  `fragment CommunityComment on CommunityCommentInterface{id space{...CommunitySpace}author{...CommunityProfile}content image{...CommunityImage}createdOn parentId parentType}`,
  [CommunitySpaceFragmentDoc, CommunityProfileFragmentDoc, CommunityImageFragmentDoc],
);

export const CommunityCommentWithReactionsFragmentDoc = document<T.CommunityCommentWithReactionsFragment>(
  `fragment CommunityCommentWithReactions on CommunityCommentWithReactions{...CommunityComment reactions{like love laugh wow sad angry comments}currentReaction}`,
  [CommunityCommentFragmentDoc],
);

export const CommunityPostWithReactionsAndCommentsFragmentDoc =
  document<T.CommunityPostWithReactionsAndCommentsFragment>(
    `fragment CommunityPostWithReactionsAndComments on CommunityPostWithReactionsAndComments{...CommunityPost reactions{like love laugh wow sad angry comments}currentReaction comments{comments{...CommunityCommentWithReactions}errors{message}nextCursor}}`,
    [CommunityPostFragmentDoc, CommunityCommentWithReactionsFragmentDoc],
  );

export const CommunityCommentWithReactionsAndRepliesFragmentDoc =
  document<T.CommunityCommentWithReactionsAndRepliesFragment>(
    `fragment CommunityCommentWithReactionsAndReplies on CommunityCommentWithReactionsAndReplies{...CommunityComment reactions{like love laugh wow sad angry comments}currentReaction replies{comments{...CommunityCommentWithReactions}errors{message}nextCursor}}`,
    [CommunityCommentFragmentDoc, CommunityCommentWithReactionsFragmentDoc],
  );

export const CommunitySpaceFollowingStatusFragmentDoc = document<T.CommunitySpaceFollowingStatusFragment>(
  `fragment CommunitySpaceFollowingStatus on CommunitySpaceFollowingStatus{isFollowing isPinned}`,
);

export const SubscribedCommunitySpaceFragmentDoc = document<T.SubscribedCommunitySpaceFragment>(
  `fragment SubscribedCommunitySpace on CommunitySpace{...CommunitySpace followingStatus{...CommunitySpaceFollowingStatus}}`,
  [CommunitySpaceFragmentDoc, CommunitySpaceFollowingStatusFragmentDoc],
);

export const ExploreCommunitySpaceFragmentDoc = document<T.ExploreCommunitySpaceFragment>(
  `fragment ExploreCommunitySpace on CommunitySpace{...CommunitySpace city country date}`,
  [CommunitySpaceFragmentDoc],
);

export const HydratedCommunitySpaceFragmentDoc = document<T.HydratedCommunitySpaceFragment>(
  `fragment HydratedCommunitySpace on CommunitySpace{...ExploreCommunitySpace info createdAt followingStatus{...CommunitySpaceFollowingStatus}}`,
  [ExploreCommunitySpaceFragmentDoc, CommunitySpaceFollowingStatusFragmentDoc],
);

export const ReportContentResultFragmentDoc = document<T.ReportContentResultFragment>(
  `fragment ReportContentResult on ReportContentResult{...on ReportContentSuccess{success}...on UserHasAlreadyReportedContentError{message}}`,
);

export const WarmCoolExerciseDetailsFragmentDoc = document<T.WarmCoolExerciseDetailsFragment>(
  `fragment WarmCoolExerciseDetails on WarmCoolExerciseDetails{name description tip videoId lottieCode unilateral}`,
);

export const WarmCoolExerciseFragmentDoc = document<T.WarmCoolExerciseFragment>(
  `fragment WarmCoolExercise on WarmCoolExercise{id duration order exerciseDetails{...WarmCoolExerciseDetails}}`,
  [WarmCoolExerciseDetailsFragmentDoc],
);

export const WarmCoolRoutineFragmentDoc = document<T.WarmCoolRoutineFragment>(
  `fragment WarmCoolRoutine on WarmCoolRoutine{id coach completed type videoId exercises{...WarmCoolExercise}}`,
  [WarmCoolExerciseFragmentDoc],
);

export const InstantWorkoutSummaryFragmentDoc = document<T.InstantWorkoutSummaryFragment>(
  `fragment InstantWorkoutSummary on Day{id completed runType runTitle focusType day weekIndex date scheduleDate scheduled24HourTime distanceFormatted durationFormatted originalDay coach distance description comment workoutName isInstant skipped note garminUpdatedAt corosUpdatedAt suuntoUpdatedAt warmUpRoutine{...WarmCoolRoutine}coolDownRoutine{...WarmCoolRoutine}lockedV2{isLocked lockedType unlockedInDays}lockedV3{isLocked lockedType unlockedInDays}linkedActivitiesV2{id createdOn name type summary{distance movingTime averageSpeed}pbs recordType routeSVG tzOffset workoutId}}`,
  [WarmCoolRoutineFragmentDoc],
);

export const FullInstantWorkoutFragmentDoc = document<T.FullInstantWorkoutFragment>(
  `fragment FullInstantWorkout on Day{...InstantWorkoutSummary outdoor{id comment description stepsV2{...StepsRecursive}}treadmill{id comment description stepsV2{...StepsRecursive}assumedSpeedAfterWorkoutComplete}}`,
  [InstantWorkoutSummaryFragmentDoc, StepsRecursiveFragmentDoc],
);

export const CommunityNotificationParentContentFragmentDoc = document<T.CommunityNotificationParentContentFragment>(
  `fragment CommunityNotificationParentContent on CommunityContent{__typename ...on CommunityPost{id title content author{...CommunityProfile}createdOn updatedOn space{...CommunitySpace}images{...CommunityImage}}...on CommunityComment{id content author{...CommunityProfile}createdOn updatedOn image{...CommunityImage}parentId parentType}}`,
  [CommunityProfileFragmentDoc, CommunitySpaceFragmentDoc, CommunityImageFragmentDoc],
);

export const CommunityReactionNotificationFragmentDoc = document<T.CommunityReactionNotificationFragment>(
  `fragment CommunityReactionNotification on CommunityReactionNotification{id createdAt read reaction actors{id name profileImageUrl}parentContent{...CommunityNotificationParentContent}}`,
  [CommunityNotificationParentContentFragmentDoc],
);

export const CommunityNotificationReplyContentFragmentDoc = document<T.CommunityNotificationReplyContentFragment>(
  `fragment CommunityNotificationReplyContent on CommunityComment{id content}`,
);

export const CommunityReplyNotificationFragmentDoc = document<T.CommunityReplyNotificationFragment>(
  `fragment CommunityReplyNotification on CommunityReplyNotification{id createdAt read content{...CommunityNotificationReplyContent}parentContent{...CommunityNotificationParentContent}actor{id name profileImageUrl}}`,
  [CommunityNotificationReplyContentFragmentDoc, CommunityNotificationParentContentFragmentDoc],
);

export const PlanOverviewFragmentDoc = document<T.PlanOverviewFragment>(
  `fragment PlanOverview on Query{userProfile{id name picture lastActive affiliateCode unitOfMeasurementV2 speedTarget partnerCodeRaceAttribution limits{workoutsCompleted plansCreated}}getActiveOrderV2{id status planId planVersion engineVersion customPlanName runningAbility sessionsPerWeek startDate raceDate raceDay raceName terrain uomV2 speedTarget runningModelVersion trainingMode runsPerWeek daysOfWeekRun longRun estimatedRaceTime estimatedRaceTimeType currentWeeklyMileage currentLongestRun strengthAbility strengthGoal strengthDaysAvailable strengthTimeAvailable equipmentAvailable mobilityDay pilatesDay updateLimits{timeLimit runningAbility schedule raceTime}sharedOrderMetrics{orderSharedCount sharedWithProfilePictures}adaptabilityStatus adaptabilityUpdateOffer{paceShift}planV2{id planLength hasRace raceDistance raceDistName iconText color imageId shortPlanName veryShortPlanName salesline introVideoYoutubeId}race{id name image imageUrl elevationProfile}plan{id completed activeWeekIndex finishingAbilityV2 estimatedRaceTimes predictedPlanTimes{key value}introComment coaches introComments{coach comment}workoutIntroComments{key value}weeks{id title weekIndex completed skipped totalDistance totalDistanceFormatted weeklyComment weeklyCommentCoach weeklyArticle lockedV3{isLocked lockedType unlockedInDays}estCurrentRaceTimesV2{key secs display}allowedUpdates{currentLongestRun{default max min}currentWeeklyMileage{default max min}planStartDate{min max}planLength{min max}runningAbility terrain}days{...on Day{id day originalDay weekIndex originalWeekIndex date scheduleDate scheduled24HourTime scheduledTimeIsDefault duration durationFormatted completed skipped note lockedV3{isLocked lockedType unlockedInDays}runType runTitle terrain distance distanceFormatted linkedActivitiesV2{id createdOn name type summary{distance movingTime averageSpeed}pbs recordType routeSVG tzOffset workoutId duplicateActivitiesInfo{id recordType}}}...on DayStrength{id day originalDay weekIndex originalWeekIndex date scheduleDate scheduled24HourTime scheduledTimeIsDefault duration durationFormatted completed skipped note lockedV3{isLocked lockedType unlockedInDays}strengthTitle strengthType strengthTypeV2 strengthTypeDisplay linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}}...on DayMobility{id day originalDay weekIndex originalWeekIndex date scheduleDate scheduled24HourTime scheduledTimeIsDefault duration durationFormatted completed skipped note lockedV3{isLocked lockedType unlockedInDays}mobilityTitle sessionLevel linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}}...on DayPilates{id day originalDay weekIndex originalWeekIndex date scheduleDate scheduled24HourTime scheduledTimeIsDefault duration durationFormatted completed skipped note lockedV3{isLocked lockedType unlockedInDays}pilatesTitle sessionLevel linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}}...on Rest{id}}}}}getUserMetrics{id totalCompletedRunWorkouts}getTodayTips{id imageUrl title}}`,
);

export const FullPlanDayFragmentDoc = document<T.FullPlanDayFragment>(
  `fragment FullPlanDay on DaysResult{...on Day{id day originalDay weekIndex originalWeekIndex date scheduleDate scheduled24HourTime scheduledTimeIsDefault duration durationFormatted completed skipped note lockedV3{isLocked lockedType unlockedInDays}runType runTitle terrain distance distanceFormatted linkedActivitiesV2{id createdOn name type summary{distance movingTime averageSpeed}pbs recordType routeSVG tzOffset workoutId duplicateActivitiesInfo{id recordType}}workoutName description comment coach article preferredSpeedTarget speedTargetOverride currentEst5kTimeInSecs garminUpdatedAt corosUpdatedAt suuntoUpdatedAt linkedActivities outdoor{id description comment stepsV2{...StepsRecursive}}treadmill{id description comment assumedSpeedAfterWorkoutComplete stepsV2{...StepsRecursive}}warmUpRoutine{...WarmCoolRoutine}coolDownRoutine{...WarmCoolRoutine}}...on DayStrength{id day originalDay weekIndex originalWeekIndex date scheduleDate scheduled24HourTime scheduledTimeIsDefault duration durationFormatted completed skipped note lockedV3{isLocked lockedType unlockedInDays}strengthTitle strengthType strengthTypeV2 strengthTypeDisplay linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}strengthDescription strengthPhase strengthTypeIndex parts{id exercises{id exerciseRequires exerciseRequiresDisplay}}}...on DayMobility{id day originalDay weekIndex originalWeekIndex date scheduleDate scheduled24HourTime scheduledTimeIsDefault duration durationFormatted completed skipped note lockedV3{isLocked lockedType unlockedInDays}mobilityTitle sessionLevel linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}mobilityDescription coach comment videoId videoPath youtubeId}...on DayPilates{id day originalDay weekIndex originalWeekIndex date scheduleDate scheduled24HourTime scheduledTimeIsDefault duration durationFormatted completed skipped note lockedV3{isLocked lockedType unlockedInDays}pilatesTitle sessionLevel linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}pilatesDescription coach comment videoId videoPath youtubeId}...on Rest{id}}`,
  [StepsRecursiveFragmentDoc, WarmCoolRoutineFragmentDoc],
);
