// Written by `npm run api` from the schema and the operations. Do not edit.

import { lazy, mutation, watched } from '../accessors';
import { document, query } from '../document';
import {
  ActivitySummaryDayMetadataFragmentDoc,
  FullActivityFragmentDoc,
  FullDayMetadataFragmentDoc,
  UnlinkDayMetadataFragmentDoc,
} from './fragments';
import type * as T from './types';

export const GetAllActivitiesByDateDocument = query<
  T.GetAllActivitiesByDateQuery,
  T.GetAllActivitiesByDateQueryVariables
>(
  `query GetAllActivitiesByDate($limit:Int$nextToken:String$startDate:Float$endDate:Float$includeAllPbs:Boolean$filterDuplicates:Boolean)@serialize(key:"onAppStart"){getAllActivitiesByDate(limit:$limit nextToken:$nextToken startDate:$startDate endDate:$endDate includeAllPbs:$includeAllPbs filterDuplicates:$filterDuplicates){nextToken activities{id type treadmillType name createdOn tzOffset recordType pbs stravaActivities{stravaUploadId}linkedToWorkout summary{distance averageSpeed movingTime totalTime}duplicateActivitiesInfo{id recordType}routeSVG runType plannedWorkoutMetadataV2{...on WorkoutMetadataV2{day{...ActivitySummaryDayMetadata}planDetails{id}}}instantWorkoutMetadata{day{...ActivitySummaryDayMetadata}}workoutId}}}`,
  [ActivitySummaryDayMetadataFragmentDoc],
);
export const useGetAllActivitiesByDateQuery = watched(GetAllActivitiesByDateDocument);
export const useGetAllActivitiesByDateLazyQuery = lazy(GetAllActivitiesByDateDocument);

export const GetAllActivitiesDocument = query<T.GetAllActivitiesQuery, T.GetAllActivitiesQueryVariables>(
  `query GetAllActivities($limit:Int$nextToken:String)@serialize(key:"onAppStart"){getAllActivities(limit:$limit nextToken:$nextToken unlinked:false){nextToken activities{id type treadmillType name createdOn tzOffset recordType pbs stravaActivities{stravaUploadId}linkedToWorkout summary{distance averageSpeed movingTime}routeSVG runType plannedWorkoutMetadataV2{...on WorkoutMetadataV2{day{...ActivitySummaryDayMetadata}planDetails{id}}}instantWorkoutMetadata{day{...ActivitySummaryDayMetadata}}workoutId}}}`,
  [ActivitySummaryDayMetadataFragmentDoc],
);
export const useGetAllActivitiesQuery = watched(GetAllActivitiesDocument);
export const useGetAllActivitiesLazyQuery = lazy(GetAllActivitiesDocument);

export const GetAllUnlinkedActivitiesDocument = query<
  T.GetAllUnlinkedActivitiesQuery,
  T.GetAllUnlinkedActivitiesQueryVariables
>(
  `query GetAllUnlinkedActivities($limit:Int$nextToken:String$unlinked:Boolean$activityType:[ActivityType]$includeAllPbs:Boolean$filterDuplicates:Boolean){getAllActivities(limit:$limit nextToken:$nextToken unlinked:$unlinked activityType:$activityType includeAllPbs:$includeAllPbs filterDuplicates:$filterDuplicates){nextToken activities{id type name createdOn tzOffset linkedToWorkout pbs summary{distance averageSpeed movingTime totalTime}stravaActivities{stravaUploadId}routeSVG recordType runType duplicateActivitiesInfo{id recordType}plannedWorkoutMetadataV2{...on WorkoutMetadataV2{day{...UnlinkDayMetadata}}}instantWorkoutMetadata{day{...UnlinkDayMetadata}}}}}`,
  [UnlinkDayMetadataFragmentDoc],
);
export const useGetAllUnlinkedActivitiesQuery = watched(GetAllUnlinkedActivitiesDocument);
export const useGetAllUnlinkedActivitiesLazyQuery = lazy(GetAllUnlinkedActivitiesDocument);

export const GetFullActivityDocument = query<T.GetFullActivityQuery, T.GetFullActivityQueryVariables>(
  `query GetFullActivity($id:String!$includeAllPbs:Boolean$mergeDuplicates:Boolean){userProfile{id picture unitOfMeasurementV2 stravaToken{accessToken}}getActiveOrderV2{id customPlanName planV2{id iconText color}}getActivity(id:$id includeAllPbs:$includeAllPbs mergeDuplicates:$mergeDuplicates){...FullActivity}}`,
  [FullActivityFragmentDoc],
);
export const useGetFullActivityQuery = watched(GetFullActivityDocument);
export const useGetFullActivityLazyQuery = lazy(GetFullActivityDocument);

export const GetExtraActivityDataDocument = query<T.GetExtraActivityDataQuery, T.GetExtraActivityDataQueryVariables>(
  `query GetExtraActivityData($id:String!$mergeDuplicates:Boolean){getActivity(id:$id mergeDuplicates:$mergeDuplicates){id type streams{cadence distance groundContactTime heartRate power strideLength verticalOscillation}}}`,
);
export const useGetExtraActivityDataQuery = watched(GetExtraActivityDataDocument);
export const useGetExtraActivityDataLazyQuery = lazy(GetExtraActivityDataDocument);

export const GetEditActivityDocument = query<T.GetEditActivityQuery, T.GetEditActivityQueryVariables>(
  `query GetEditActivity($id:String!){getActivity(id:$id){id name description privateNote}}`,
);
export const useGetEditActivityQuery = watched(GetEditActivityDocument);
export const useGetEditActivityLazyQuery = lazy(GetEditActivityDocument);

export const GetActivityRunTypeClassificationDocument = query<
  T.GetActivityRunTypeClassificationQuery,
  T.GetActivityRunTypeClassificationQueryVariables
>(`query GetActivityRunTypeClassification($id:String!){getRunTypeClassification(id:$id)}`);
export const useGetActivityRunTypeClassificationQuery = watched(GetActivityRunTypeClassificationDocument);
export const useGetActivityRunTypeClassificationLazyQuery = lazy(GetActivityRunTypeClassificationDocument);

export const UpdateActiveOrderDocument = query<T.UpdateActiveOrderQuery, T.UpdateActiveOrderQueryVariables>(
  `query UpdateActiveOrder{getActiveOrderV2{id plan{id weeks{id days{...on Day{id linkedActivities}}}}}}`,
);
export const useUpdateActiveOrderQuery = watched(UpdateActiveOrderDocument);
export const useUpdateActiveOrderLazyQuery = lazy(UpdateActiveOrderDocument);

export const GetPerformanceSummariesDocument = query<
  T.GetPerformanceSummariesQuery,
  T.GetPerformanceSummariesQueryVariables
>(
  `query GetPerformanceSummaries($numWeeks:Float!$numMonths:Float!$startDate:String!)@serialize(key:"onAppStart"){getPreviousWeeklySummaries(numWeeks:$numWeeks startDate:$startDate){id distance key time tsRange activityCount}getPreviousMonthlySummaries(numMonths:$numMonths startDate:$startDate){id distance key time tsRange activityCount}getUserMetrics{id totalDistance}userProfile{id name}}`,
);
export const useGetPerformanceSummariesQuery = watched(GetPerformanceSummariesDocument);
export const useGetPerformanceSummariesLazyQuery = lazy(GetPerformanceSummariesDocument);

export const GetWorkoutsSummariesDocument = query<T.GetWorkoutsSummariesQuery, T.GetWorkoutsSummariesQueryVariables>(
  `query GetWorkoutsSummaries($numMonths:Float!$startDate:String!)@serialize(key:"onAppStart"){getPreviousMonthlySummaries(numMonths:$numMonths startDate:$startDate){id distance key time tsRange activityCount}getAllOrders{id planId plan{id iconText color imageId shortPlanName planLength}race{id image imageUrl}}userProfile{id picture unitOfMeasurementV2 garminPermissions garminToken{accessToken}createdOn}}`,
);
export const useGetWorkoutsSummariesQuery = watched(GetWorkoutsSummariesDocument);
export const useGetWorkoutsSummariesLazyQuery = lazy(GetWorkoutsSummariesDocument);

export const GetAchievementsAndMetricsDocument = query<
  T.GetAchievementsAndMetricsQuery,
  T.GetAchievementsAndMetricsQueryVariables
>(
  `query GetAchievementsAndMetrics{getPbs{id activityId distance time isNew createdOn}getUserMetrics{id longestRun completedPlans totalActivities totalCompletedRunWorkouts totalCompletedStrengthWorkouts totalCompletedMobilityWorkouts totalCompletedPilatesWorkouts totalDistance totalTime}getActiveOrderV2{id planId customPlanName plan{id activeWeekIndex estimatedRaceTimes weeks{id estCurrentRaceTimesV2{display key secs}completed skipped kelvoScore}}}getUserTrophies{id userId name completed type isNew label value createdOn}getAllOrders{id planId completed createdOn customPlanName disabled runningModelVersion plan{id planLength raceDistance raceDistName iconText color imageId shortPlanName}}}`,
);
export const useGetAchievementsAndMetricsQuery = watched(GetAchievementsAndMetricsDocument);
export const useGetAchievementsAndMetricsLazyQuery = lazy(GetAchievementsAndMetricsDocument);

export const GetAllPbsDocument = query<T.GetAllPbsQuery, T.GetAllPbsQueryVariables>(
  `query GetAllPbs{getPbs(includeInactive:true){id activityId distance time isNew createdOn active}getActiveOrderV2{id plan{id activeWeekIndex weeks{id estCurrentRaceTimesV2{display key secs}}}}}`,
);
export const useGetAllPbsQuery = watched(GetAllPbsDocument);
export const useGetAllPbsLazyQuery = lazy(GetAllPbsDocument);

export const GetUserTrophiesDocument = query<T.GetUserTrophiesQuery, T.GetUserTrophiesQueryVariables>(
  `query GetUserTrophies{userProfile{id picture unitOfMeasurementV2}getUserTrophies{id userId name completed type isNew label value createdOn}}`,
);
export const useGetUserTrophiesQuery = watched(GetUserTrophiesDocument);
export const useGetUserTrophiesLazyQuery = lazy(GetUserTrophiesDocument);

export const GetShoesDocument = query<T.GetShoesQuery, T.GetShoesQueryVariables>(
  `query GetShoes{userProfile{id unitOfMeasurementV2 shoe{id active name}}getUserShoes{id active brand color createdOn distance model name runs targetDistance time visible retired}}`,
);
export const useGetShoesQuery = watched(GetShoesDocument);
export const useGetShoesLazyQuery = lazy(GetShoesDocument);

export const CreateManualActivityDocument = document<
  T.CreateManualActivityMutation,
  T.CreateManualActivityMutationVariables
>(
  `mutation createManualActivity($input:CreateManualActivityInput!){createManualActivity(input:$input){id name description privateNote type createdOn recordType laps{distance averageSpeed totalTime}summary{distance averageSpeed totalTime startTimestamp}}}`,
);
export const useCreateManualActivityMutation = mutation(CreateManualActivityDocument);

export const SaveBasicActivityDocument = document<T.SaveBasicActivityMutation, T.SaveBasicActivityMutationVariables>(
  `mutation saveBasicActivity($input:SaveBasicActivityInput!){saveBasicActivity(input:$input){id workoutId address privateNote description name createdOn linkedToWorkout summary{totalTime startTimestamp}type recordType}}`,
);
export const useSaveBasicActivityMutation = mutation(SaveBasicActivityDocument);

export const UpdateActivityDocument = document<T.UpdateActivityMutation, T.UpdateActivityMutationVariables>(
  `mutation UpdateActivity($input:UpdateActivityInput!){updateActivity(input:$input){id name description privateNote shoe{id active brand color createdOn distance model name runs targetDistance time visible retired}}}`,
);
export const useUpdateActivityMutation = mutation(UpdateActivityDocument);

export const UpdateActivityRunTypeDocument = document<
  T.UpdateActivityRunTypeMutation,
  T.UpdateActivityRunTypeMutationVariables
>(
  `mutation UpdateActivityRunType($input:UpdateActivityRunTypeInput!){updateActivityRunType(input:$input){id runType}}`,
);
export const useUpdateActivityRunTypeMutation = mutation(UpdateActivityRunTypeDocument);

export const DeleteActivityDocument = document<T.DeleteActivityMutation, T.DeleteActivityMutationVariables>(
  `mutation DeleteActivity($input:DeleteActivityInput!){deleteActivity(input:$input)}`,
);
export const useDeleteActivityMutation = mutation(DeleteActivityDocument);

export const LinkActivityDocument = document<T.LinkActivityMutation, T.LinkActivityMutationVariables>(
  `mutation LinkActivity($input:LinkActivityInput!){linkActivity(input:$input){id workoutId linkedToWorkout}}`,
);
export const useLinkActivityMutation = mutation(LinkActivityDocument);

export const UnlinkActivityDocument = document<T.UnlinkActivityMutation, T.UnlinkActivityMutationVariables>(
  `mutation UnlinkActivity($input:UnlinkActivityInput!){unlinkActivity(input:$input){id workoutId linkedToWorkout plannedWorkoutMetadataV2{...on WorkoutMetadataV2{day{...on Day{id runType}...on DayMobility{id}...on DayPilates{id}}}}instantWorkoutMetadata{day{...FullDayMetadata}}}}`,
  [FullDayMetadataFragmentDoc],
);
export const useUnlinkActivityMutation = mutation(UnlinkActivityDocument);

export const SyncActivityToStravaDocument = document<
  T.SyncActivityToStravaMutation,
  T.SyncActivityToStravaMutationVariables
>(`mutation SyncActivityToStrava($input:SyncActivityToStravaInput!){syncActivityToStrava(input:$input)}`);
export const useSyncActivityToStravaMutation = mutation(SyncActivityToStravaDocument);

export const CreateShoeDocument = document<T.CreateShoeMutation, T.CreateShoeMutationVariables>(
  `mutation CreateShoe($input:CreateShoeInput!){createShoe(input:$input){active brand color createdOn distance id model name runs targetDistance time visible}}`,
);
export const useCreateShoeMutation = mutation(CreateShoeDocument);

export const UpdateShoeDocument = document<T.UpdateShoeMutation, T.UpdateShoeMutationVariables>(
  `mutation UpdateShoe($input:UpdateShoeInput!){updateShoe(input:$input){active brand createdOn color distance id model name runs targetDistance time visible}}`,
);
export const useUpdateShoeMutation = mutation(UpdateShoeDocument);

export const UpdatePbDocument = document<T.UpdatePbMutation, T.UpdatePbMutationVariables>(
  `mutation UpdatePb($input:UpdatePbInput!){updatePb(input:$input){id activityId distance time}}`,
);
export const useUpdatePbMutation = mutation(UpdatePbDocument);

export const DeletePbDocument = document<T.DeletePbMutation, T.DeletePbMutationVariables>(
  `mutation DeletePb($input:DeletePbInput!){deletePb(input:$input)}`,
);
export const useDeletePbMutation = mutation(DeletePbDocument);

export const UpdateUserTrophyDocument = document<T.UpdateUserTrophyMutation, T.UpdateUserTrophyMutationVariables>(
  `mutation UpdateUserTrophy($input:UpdateUserTrophyInput!){updateUserTrophy(input:$input){id userId name completed type isNew label value createdOn}}`,
);
export const useUpdateUserTrophyMutation = mutation(UpdateUserTrophyDocument);
