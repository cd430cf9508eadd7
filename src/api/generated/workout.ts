// Written by `npm run api` from the schema and the operations. Do not edit.

import { lazy, mutation, watched } from '../accessors';
import { document, query } from '../document';
import {
  ActivitySummaryDayMetadataFragmentDoc,
  InstantWorkoutSummaryFragmentDoc,
  StepsRecursiveFragmentDoc,
  WarmCoolRoutineFragmentDoc,
} from './fragments';
import type * as T from './types';

export const GetWeekDetailDocument = query<T.GetWeekDetailQuery, T.GetWeekDetailQueryVariables>(
  `query GetWeekDetail@serialize(key:"onAppStart"){userProfile{id picture name activeOrder isKelvoLabsUser garminToken{accessToken}garminPermissions createdOn limits{workoutsCompleted plansCreated}partnerCodeRaceAttribution affiliateCode lastActive acceptedTerms unitOfMeasurementV2 speedTarget appleWatch autoPause countdownTime startOnMotion notificationSettings{support community workouts activities whatsNew emailMarketing}devicePushTokens{iosToken androidToken}stravaToken{accessToken}corosToken{accessToken}fitbitToken{accessToken}watchesSpeedUom{garmin coros suunto}appleHealthResync appleFitness{enabled}rodAudioStartStop shoe{active brand color createdOn distance id model name runs targetDistance time visible retired}workoutSettings{openWarmup trackIntervals paceTargets paceTargetsEasyRun}}getActiveOrderV2{id planId planVersion customPlanName sessionsPerWeek upgradeRecommended runningAbility channel createdOn isActive raceDay linked longRun uomV2 baseUOM speedTarget estimatedRaceTime estimatedRaceTimeType daysOfWeekRun runsPerWeek raceDate raceName status mobilityDay pilatesDay terrain trainingMode currentLongestRun currentWeeklyMileage startDate engineVersion adaptabilityStatus adaptabilityUpdateOffer{timestamp category paceShift}planV2{id introVideoYoutubeId planLength raceDistance hasRace salesline description iconText color imageId shortPlanName veryShortPlanName raceDistName}race{id enabled author bioLong bioShort city country date distance distanceValue elevationGain elevationProfile image imageUrl name participants usersRegistered website raceUom}updateLimits{timeLimit runningAbility schedule raceTime}raceTimeUpdateOffer{key secs}strengthAbility strengthDaysAvailable strengthTimeAvailable strengthGoal equipmentAvailable runningModelVersion plan{id completed finishingAbilityV2 activeWeekIndex availableSpeedUOMs estimatedRaceTimes introComment coaches pdfTemplate workoutIntroComments{key value}introComments{coach comment}predictedPlanTimes{key value}weeks{id title weeklyComment weeklyCommentCoach weeklyArticle weekIndex completed skipped kelvoScore totalDistance totalDistanceFormatted lockedV3{isLocked lockedType unlockedInDays}estCurrentRaceTimes{display key secs}estCurrentRaceTimesV2{key secs display}days{...on Day{id completed runType runTitle workoutName day weekIndex originalWeekIndex date terrain preferredSpeedTarget speedTargetOverride watchScheduleDate scheduleDate distanceFormatted durationFormatted duration originalDay coach distance article lockedV3{isLocked lockedType unlockedInDays}skipped note garminUpdatedAt corosUpdatedAt suuntoUpdatedAt linkedActivities linkedActivitiesV2{id createdOn name type summary{distance movingTime averageSpeed}pbs recordType routeSVG tzOffset workoutId duplicateActivitiesInfo{id recordType}}description comment outdoor{id description comment stepsV2{...StepsRecursive}}treadmill{id description comment assumedSpeedAfterWorkoutComplete stepsV2{...StepsRecursive}}warmUpRoutine{...WarmCoolRoutine}coolDownRoutine{...WarmCoolRoutine}currentEst5kTimeInSecs scheduled24HourTime scheduledTimeIsDefault}...on DayStrength{id day weekIndex originalWeekIndex strengthType strengthTypeV2 strengthTypeDisplay strengthTitle strengthPhase strengthTypeIndex duration originalDay date scheduleDate durationFormatted strengthDescription completed lockedV3{isLocked lockedType unlockedInDays}skipped note parts{id partSets partCoach partComment exercises{id exerciseId exerciseTitle exerciseRequires exerciseRequiresDisplay exerciseIsUnilateral exerciseDescription exerciseTip exerciseWeight exerciseVideo exerciseLottie exerciseGrades{gradeType grades gradesV2}timer note}}linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}scheduled24HourTime scheduledTimeIsDefault}...on DayMobility{id mobilityTitle mobilityDescription duration originalDay scheduleDate durationFormatted day weekIndex originalWeekIndex coach comment sessionLevel completed skipped date note lockedV3{isLocked lockedType unlockedInDays}linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}videoId videoPath youtubeId scheduled24HourTime scheduledTimeIsDefault}...on DayPilates{id pilatesTitle pilatesDescription duration originalDay durationFormatted day weekIndex originalWeekIndex coach comment sessionLevel completed skipped note date scheduleDate lockedV3{isLocked lockedType unlockedInDays}linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}videoId videoPath youtubeId scheduled24HourTime scheduledTimeIsDefault}...on Rest{id}}allowedUpdates{currentLongestRun{default max min}currentWeeklyMileage{default max min}goalRaceDate{min max}planStartDate{min max}planLength{min max}runningAbility terrain}}}sharedOrderMetrics{orderSharedCount sharedWithProfilePictures}}getTodayTips{id imageUrl title}getAppConfig{recommendedAppVersion minimumAppVersion migrationEnabled}getAllOrders{id planId completed createdOn customPlanName disabled runningModelVersion plan{id planLength raceDistance raceDistName iconText color imageId shortPlanName}}getPbs{id activityId distance time isNew}getUserMetrics{id longestRun completedPlans totalActivities totalCompletedRunWorkouts totalCompletedStrengthWorkouts totalDistance totalTime}getUserShoes{id active brand color createdOn distance model name runs targetDistance time visible retired}getEngineVersion}`,
  [StepsRecursiveFragmentDoc, WarmCoolRoutineFragmentDoc],
);
export const useGetWeekDetailQuery = watched(GetWeekDetailDocument);
export const useGetWeekDetailLazyQuery = lazy(GetWeekDetailDocument);

export const GetTodayHomeDataDocument = query<T.GetTodayHomeDataQuery, T.GetTodayHomeDataQueryVariables>(
  `query GetTodayHomeData@serialize(key:"onAppStart"){userProfile{id name picture activeOrder lastActive unitOfMeasurementV2 limits{workoutsCompleted plansCreated}}getActiveOrderV2{id planId planVersion customPlanName sessionsPerWeek raceDay raceDate raceName status startDate runningAbility planV2{id planLength raceDistance hasRace iconText color imageId shortPlanName veryShortPlanName raceDistName}plan{id completed activeWeekIndex introComment coaches workoutIntroComments{key value}introComments{coach comment}weeks{id title weeklyComment weeklyCommentCoach weeklyArticle weekIndex completed skipped kelvoScore totalDistance totalDistanceFormatted lockedV3{isLocked lockedType unlockedInDays}days{...on Day{id completed runType runTitle day weekIndex originalWeekIndex date scheduleDate distanceFormatted durationFormatted originalDay coach distance lockedV3{isLocked lockedType unlockedInDays}skipped note garminUpdatedAt corosUpdatedAt suuntoUpdatedAt linkedActivitiesV2{id createdOn name type summary{distance movingTime averageSpeed}pbs recordType routeSVG tzOffset workoutId}description comment workoutName}...on DayStrength{id day weekIndex originalWeekIndex strengthType strengthTypeV2 strengthTypeDisplay strengthTitle duration originalDay date durationFormatted strengthDescription completed lockedV3{isLocked lockedType unlockedInDays}skipped note}...on DayMobility{id mobilityTitle mobilityDescription duration originalDay durationFormatted day weekIndex originalWeekIndex coach comment sessionLevel completed skipped date note lockedV3{isLocked lockedType unlockedInDays}linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}}...on DayPilates{id pilatesTitle pilatesDescription duration originalDay durationFormatted day weekIndex originalWeekIndex coach comment sessionLevel completed skipped note date lockedV3{isLocked lockedType unlockedInDays}linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}}...on Rest{id}}}}}getTodayTips{id imageUrl title}}`,
);
export const useGetTodayHomeDataQuery = watched(GetTodayHomeDataDocument);
export const useGetTodayHomeDataLazyQuery = lazy(GetTodayHomeDataDocument);

export const GetTrainingCalendarDocument = query<T.GetTrainingCalendarQuery, T.GetTrainingCalendarQueryVariables>(
  `query GetTrainingCalendar($startDate:Float$endDate:Float$filterDuplicates:Boolean){userProfile{id unitOfMeasurementV2}getAllActivitiesByDate(startDate:$startDate endDate:$endDate filterDuplicates:$filterDuplicates){activities{id type treadmillType name createdOn tzOffset recordType pbs stravaActivities{stravaUploadId}linkedToWorkout summary{distance averageSpeed movingTime totalTime startTimestamp}duplicateActivitiesInfo{id recordType}routeSVG runType plannedWorkoutMetadataV2{...on WorkoutMetadataV2{day{...ActivitySummaryDayMetadata}planDetails{id}}}instantWorkoutMetadata{day{...ActivitySummaryDayMetadata}}workoutId}}getInstantWorkouts(input:{startDate:$startDate endDate:$endDate}){...InstantWorkoutSummary}getActiveOrderV2{id planV2{id iconText}plan{id activeWeekIndex weeks{id title weekIndex completed skipped totalDistanceFormatted days{...on Day{id completed runType runTitle day date scheduleDate scheduled24HourTime distanceFormatted duration durationFormatted originalDay weekIndex originalWeekIndex skipped linkedActivitiesV2{id}}...on DayStrength{id day strengthType strengthTypeV2 strengthTypeDisplay strengthTitle duration originalDay weekIndex originalWeekIndex date durationFormatted completed skipped scheduleDate scheduled24HourTime linkedActivitiesV2{id}}...on DayMobility{id mobilityTitle duration originalDay weekIndex originalWeekIndex durationFormatted day sessionLevel completed skipped date scheduleDate scheduled24HourTime linkedActivitiesV2{id}}...on DayPilates{id pilatesTitle duration originalDay weekIndex originalWeekIndex durationFormatted day sessionLevel completed skipped date scheduleDate scheduled24HourTime linkedActivitiesV2{id}}...on Rest{id}}}}}getAllOrders{id planId plan{id iconText color imageId shortPlanName planLength}race{id image imageUrl}}}`,
  [ActivitySummaryDayMetadataFragmentDoc, InstantWorkoutSummaryFragmentDoc],
);
export const useGetTrainingCalendarQuery = watched(GetTrainingCalendarDocument);
export const useGetTrainingCalendarLazyQuery = lazy(GetTrainingCalendarDocument);

export const GetDayDetailDocument = query<T.GetDayDetailQuery, T.GetDayDetailQueryVariables>(
  `query GetDayDetail{userProfile{id name unitOfMeasurementV2 speedTarget limits{workoutsCompleted plansCreated}}getActiveOrderV2{id planId customPlanName engineVersion terrain planV2{id iconText color imageId shortPlanName planLength}race{id image imageUrl}plan{id activeWeekIndex workoutIntroComments{key}weeks{id completed skipped weekIndex days{...on Day{id completed runType runTitle day weekIndex originalWeekIndex date distance duration terrain preferredSpeedTarget speedTargetOverride distanceFormatted durationFormatted coach article lockedV3{isLocked lockedType unlockedInDays}skipped note garminUpdatedAt corosUpdatedAt suuntoUpdatedAt description comment outdoor{id description comment stepsV2{...StepsRecursive}}treadmill{id description comment stepsV2{...StepsRecursive}}linkedActivities warmUpRoutine{...WarmCoolRoutine}coolDownRoutine{...WarmCoolRoutine}linkedActivitiesV2{id createdOn name type summary{distance movingTime averageSpeed}pbs recordType routeSVG tzOffset workoutId duplicateActivitiesInfo{id recordType}}currentEst5kTimeInSecs scheduled24HourTime scheduledTimeIsDefault}...on DayStrength{id day weekIndex originalWeekIndex strengthType strengthTypeV2 strengthTypeDisplay strengthTitle strengthPhase duration date durationFormatted strengthDescription completed lockedV3{isLocked lockedType unlockedInDays}skipped note parts{id exercises{id exerciseRequires exerciseRequiresDisplay}}linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}scheduled24HourTime scheduledTimeIsDefault}...on DayMobility{id mobilityTitle mobilityDescription duration durationFormatted day weekIndex originalWeekIndex coach comment sessionLevel completed skipped date note videoId videoPath youtubeId lockedV3{isLocked lockedType unlockedInDays}linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}scheduled24HourTime scheduledTimeIsDefault}...on DayPilates{id pilatesTitle pilatesDescription duration durationFormatted day weekIndex originalWeekIndex coach comment sessionLevel completed skipped date note videoId videoPath youtubeId lockedV3{isLocked lockedType unlockedInDays}linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}scheduled24HourTime scheduledTimeIsDefault}...on Rest{id}}}}}}`,
  [StepsRecursiveFragmentDoc, WarmCoolRoutineFragmentDoc],
);
export const useGetDayDetailQuery = watched(GetDayDetailDocument);
export const useGetDayDetailLazyQuery = lazy(GetDayDetailDocument);

export const GetFullDayDetailDocument = query<T.GetFullDayDetailQuery, T.GetFullDayDetailQueryVariables>(
  `query getFullDayDetail($input:GetWorkoutInput!){getWorkout(input:$input){...on Day{id weekIndex runTitle originalWeekIndex outdoor{stepsV2{...StepsRecursive}}treadmill{stepsV2{...StepsRecursive}}speedTargetOverride}...on DayMobility{id mobilityTitle weekIndex originalWeekIndex}...on DayPilates{id pilatesTitle weekIndex originalWeekIndex}...on DayStrength{id strengthTitle weekIndex originalWeekIndex}...on Rest{id}}}`,
  [StepsRecursiveFragmentDoc],
);
export const useGetFullDayDetailQuery = watched(GetFullDayDetailDocument);
export const useGetFullDayDetailLazyQuery = lazy(GetFullDayDetailDocument);

export const GetRecordWorkoutStepsDocument = query<T.GetRecordWorkoutStepsQuery, T.GetRecordWorkoutStepsQueryVariables>(
  `query GetRecordWorkoutSteps($workoutId:String){userProfile{id unitOfMeasurementV2 speedTarget autoPause startOnMotion countdownTime rodAudioStartStop shoe{active brand color createdOn distance id model name runs targetDistance time visible retired}workoutSettings{trackIntervals}}getActiveOrderV2{id customPlanName planVersion uomV2 speedTarget planV2{id shortPlanName planLength description}plan{id weeks{id weekIndex title}}}getWorkout(input:{workoutId:$workoutId}){...on Day{id day date weekIndex runType runTitle distanceFormatted distance durationFormatted duration workoutName coach outdoor{id description stepsV2{...StepsRecursive}}treadmill{id description assumedSpeedAfterWorkoutComplete stepsV2{...StepsRecursive}}currentEst5kTimeInSecs}}}`,
  [StepsRecursiveFragmentDoc],
);
export const useGetRecordWorkoutStepsQuery = watched(GetRecordWorkoutStepsDocument);
export const useGetRecordWorkoutStepsLazyQuery = lazy(GetRecordWorkoutStepsDocument);

export const GetRecordActivityResultDocument = query<
  T.GetRecordActivityResultQuery,
  T.GetRecordActivityResultQueryVariables
>(
  `query GetRecordActivityResult{userProfile{id name unitOfMeasurementV2 stravaToken{accessToken}}getActiveOrderV2{id planId plan{id activeWeekIndex weeks{id days{...on Day{id runType note}}}}}}`,
);
export const useGetRecordActivityResultQuery = watched(GetRecordActivityResultDocument);
export const useGetRecordActivityResultLazyQuery = lazy(GetRecordActivityResultDocument);

export const GetAppleWatchWorkoutsDocument = query<T.GetAppleWatchWorkoutsQuery, T.GetAppleWatchWorkoutsQueryVariables>(
  `query GetAppleWatchWorkouts@serialize(key:"onAppStart"){getActiveOrderV2{id uomV2 speedTarget customPlanName planId plan{id weeks{id weekIndex title completed skipped days{...on Day{id completed skipped runType runTitle day weekIndex date watchScheduleDate distanceFormatted coach workoutName distance duration durationFormatted outdoor{id description comment stepsV2{...StepsRecursive}}treadmill{id description comment stepsV2{...StepsRecursive}}currentEst5kTimeInSecs}...on DayStrength{id}...on DayMobility{id}...on DayPilates{id}...on Rest{id}}lockedV3{isLocked lockedType unlockedInDays}}}}}`,
  [StepsRecursiveFragmentDoc],
);
export const useGetAppleWatchWorkoutsQuery = watched(GetAppleWatchWorkoutsDocument);
export const useGetAppleWatchWorkoutsLazyQuery = lazy(GetAppleWatchWorkoutsDocument);

export const GetStrengthPartsOverviewDocument = query<
  T.GetStrengthPartsOverviewQuery,
  T.GetStrengthPartsOverviewQueryVariables
>(
  `query GetStrengthPartsOverview($workoutId:String){userProfile{id name}getWorkout(input:{workoutId:$workoutId}){...on DayStrength{id strengthTitle completed day originalDay strengthDescription strengthPhase strengthType strengthTypeDisplay strengthTypeIndex strengthTypeV2 parts{id partSets partCoach partComment exercises{id exerciseId exerciseTitle exerciseRequires exerciseRequiresDisplay exerciseIsUnilateral exerciseDescription exerciseTip exerciseWeight exerciseVideo exerciseLottie exerciseGrades{gradeType grades gradesV2}timer note}}}...on Rest{id}...on Day{id completed}...on DayMobility{id completed}...on DayPilates{id completed}}}`,
);
export const useGetStrengthPartsOverviewQuery = watched(GetStrengthPartsOverviewDocument);
export const useGetStrengthPartsOverviewLazyQuery = lazy(GetStrengthPartsOverviewDocument);

export const GetWarmCoolRoutineDocument = query<T.GetWarmCoolRoutineQuery, T.GetWarmCoolRoutineQueryVariables>(
  `query GetWarmCoolRoutine($workoutId:String){getWorkout(input:{workoutId:$workoutId}){...on Day{id runTitle warmUpRoutine{...WarmCoolRoutine}coolDownRoutine{...WarmCoolRoutine}}...on DayStrength{id}...on DayMobility{id}...on DayPilates{id}...on Rest{id}}}`,
  [WarmCoolRoutineFragmentDoc],
);
export const useGetWarmCoolRoutineQuery = watched(GetWarmCoolRoutineDocument);
export const useGetWarmCoolRoutineLazyQuery = lazy(GetWarmCoolRoutineDocument);

export const GetWorkoutNoteDocument = query<T.GetWorkoutNoteQuery, T.GetWorkoutNoteQueryVariables>(
  `query GetWorkoutNote($workoutId:String){getWorkout(input:{workoutId:$workoutId}){...on Day{id note}...on DayStrength{id note}...on DayMobility{id note}...on DayPilates{id note}...on Rest{id}}}`,
);
export const useGetWorkoutNoteQuery = watched(GetWorkoutNoteDocument);
export const useGetWorkoutNoteLazyQuery = lazy(GetWorkoutNoteDocument);

export const GetPlanNewsDocument = query<T.GetPlanNewsQuery, T.GetPlanNewsQueryVariables>(
  `query GetPlanNews($workoutId:String){getActiveOrderV2{id status}getWorkout(input:{workoutId:$workoutId}){...on Day{id date linkedActivitiesV2{id}}...on DayStrength{id date linkedActivitiesV2{id}}...on DayMobility{id date linkedActivitiesV2{id}}...on DayPilates{id date linkedActivitiesV2{id}}}}`,
);
export const useGetPlanNewsQuery = watched(GetPlanNewsDocument);
export const useGetPlanNewsLazyQuery = lazy(GetPlanNewsDocument);

export const UpdateWorkoutDocument = document<T.UpdateWorkoutMutation, T.UpdateWorkoutMutationVariables>(
  `mutation UpdateWorkout($input:UpdateWorkoutInput!){updateWorkoutV2(input:$input){...on Day{id completed skipped warmUpRoutine{...WarmCoolRoutine}coolDownRoutine{...WarmCoolRoutine}}...on DayStrength{id completed skipped}...on DayMobility{id completed skipped}...on DayPilates{id completed skipped}...on Rest{id}...on UpdateWorkoutLocked{message}}}`,
  [WarmCoolRoutineFragmentDoc],
);
export const useUpdateWorkoutMutation = mutation(UpdateWorkoutDocument);

export const UpdateWorkoutNotesDocument = document<T.UpdateWorkoutNotesMutation, T.UpdateWorkoutNotesMutationVariables>(
  `mutation UpdateWorkoutNotes($input:UpdateWorkoutNotesInput!){updateWorkoutNotesV2(input:$input){...on Day{id note}...on DayStrength{id note}...on DayMobility{id note}...on DayPilates{id note}...on Rest{id}}}`,
);
export const useUpdateWorkoutNotesMutation = mutation(UpdateWorkoutNotesDocument);

export const UpdateWeekWorkoutsDocument = document<T.UpdateWeekWorkoutsMutation, T.UpdateWeekWorkoutsMutationVariables>(
  `mutation UpdateWeekWorkouts($input:UpdateWeekWorkoutsInput!){updateWeekWorkoutsV2(input:$input){...on Week{id lockedV3{isLocked lockedType unlockedInDays}skipped completed days{...on Day{id completed lockedV3{isLocked lockedType unlockedInDays}skipped}...on DayStrength{id completed lockedV3{isLocked lockedType unlockedInDays}skipped}...on DayMobility{id completed lockedV3{isLocked lockedType unlockedInDays}skipped}...on DayPilates{id completed lockedV3{isLocked lockedType unlockedInDays}skipped}...on Rest{id}}}...on UpdateWeekWorkoutLocked{message}}}`,
);
export const useUpdateWeekWorkoutsMutation = mutation(UpdateWeekWorkoutsDocument);

export const OverrideSpeedTargetForWorkoutDocument = document<
  T.OverrideSpeedTargetForWorkoutMutation,
  T.OverrideSpeedTargetForWorkoutMutationVariables
>(
  `mutation OverrideSpeedTargetForWorkout($input:OverrideSpeedTargetForWorkoutInput!){overrideSpeedTargetForWorkout(input:$input)}`,
);
export const useOverrideSpeedTargetForWorkoutMutation = mutation(OverrideSpeedTargetForWorkoutDocument);

export const UpdateWorkoutDaysDocument = document<T.UpdateWorkoutDaysMutation, T.UpdateWorkoutDaysMutationVariables>(
  `mutation UpdateWorkoutDays($input:UpdateWorkoutDaysInput!){updateWorkoutDays(input:$input){...on Day{id day}...on DayStrength{id day}...on DayMobility{id day}...on DayPilates{id day}}}`,
);
export const useUpdateWorkoutDaysMutation = mutation(UpdateWorkoutDaysDocument);

export const ResetWorkoutDaysDocument = document<T.ResetWorkoutDaysMutation, T.ResetWorkoutDaysMutationVariables>(
  `mutation ResetWorkoutDays($input:ResetWorkoutDaysInput!){resetWorkoutDays(input:$input){...on Day{id day}...on DayStrength{id day}...on DayMobility{id day}...on DayPilates{id day}}}`,
);
export const useResetWorkoutDaysMutation = mutation(ResetWorkoutDaysDocument);

export const UpdateWorkoutScheduledTimeDocument = document<
  T.UpdateWorkoutScheduledTimeMutation,
  T.UpdateWorkoutScheduledTimeMutationVariables
>(
  `mutation UpdateWorkoutScheduledTime($input:UpdateWorkoutScheduledTimeInput!){updateWorkoutScheduledTime(input:$input){...on Day{id scheduled24HourTime scheduledTimeIsDefault}...on DayStrength{id scheduled24HourTime scheduledTimeIsDefault}...on DayMobility{id scheduled24HourTime scheduledTimeIsDefault}...on DayPilates{id scheduled24HourTime scheduledTimeIsDefault}}}`,
);
export const useUpdateWorkoutScheduledTimeMutation = mutation(UpdateWorkoutScheduledTimeDocument);

export const UpdateTrainingCalendarDocument = document<
  T.UpdateTrainingCalendarMutation,
  T.UpdateTrainingCalendarMutationVariables
>(
  `mutation UpdateTrainingCalendar($input:UpdateTrainingCalendarInput!){updateTrainingCalendar(input:$input){...on Day{id day}...on DayStrength{id day}...on DayMobility{id day}...on DayPilates{id day}}}`,
);
export const useUpdateTrainingCalendarMutation = mutation(UpdateTrainingCalendarDocument);

export const UpdateStrengthExerciseNotesDocument = document<
  T.UpdateStrengthExerciseNotesMutation,
  T.UpdateStrengthExerciseNotesMutationVariables
>(
  `mutation UpdateStrengthExerciseNotes($input:UpdateStrengthExerciseNotesInput!){updateStrengthExerciseNotes(input:$input){id note}}`,
);
export const useUpdateStrengthExerciseNotesMutation = mutation(UpdateStrengthExerciseNotesDocument);

export const UpdateWarmCoolRoutineDocument = document<
  T.UpdateWarmCoolRoutineMutation,
  T.UpdateWarmCoolRoutineMutationVariables
>(
  `mutation UpdateWarmCoolRoutine($input:UpdateWarmCoolRoutineInput!){updateWarmCoolRoutine(input:$input){...on Day{id warmUpRoutine{...WarmCoolRoutine}coolDownRoutine{...WarmCoolRoutine}}...on DayStrength{id}...on DayMobility{id}...on DayPilates{id}...on Rest{id}}}`,
  [WarmCoolRoutineFragmentDoc],
);
export const useUpdateWarmCoolRoutineMutation = mutation(UpdateWarmCoolRoutineDocument);
