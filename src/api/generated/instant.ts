// Written by `npm run api` from the schema and the operations. Do not edit.

import { lazy, mutation, watched } from '../accessors';
import { document, query } from '../document';
import {
  FullInstantWorkoutFragmentDoc,
  InstantWorkoutSummaryFragmentDoc,
  StepsRecursiveFragmentDoc,
} from './fragments';
import type * as T from './types';

export const GetInstantWorkoutSummariesDocument = query<
  T.GetInstantWorkoutSummariesQuery,
  T.GetInstantWorkoutSummariesQueryVariables
>(
  `query GetInstantWorkoutSummaries($input:GetInstantWorkoutsInput!){getInstantWorkouts(input:$input){...FullInstantWorkout}}`,
  [FullInstantWorkoutFragmentDoc],
);
export const useGetInstantWorkoutSummariesQuery = watched(GetInstantWorkoutSummariesDocument);
export const useGetInstantWorkoutSummariesLazyQuery = lazy(GetInstantWorkoutSummariesDocument);

export const GetFullInstantWorkoutDocument = query<T.GetFullInstantWorkoutQuery, T.GetFullInstantWorkoutQueryVariables>(
  `query GetFullInstantWorkout($input:GetInstantWorkoutsInput!){getInstantWorkouts(input:$input){...FullInstantWorkout}userProfile{id unitOfMeasurementV2}}`,
  [FullInstantWorkoutFragmentDoc],
);
export const useGetFullInstantWorkoutQuery = watched(GetFullInstantWorkoutDocument);
export const useGetFullInstantWorkoutLazyQuery = lazy(GetFullInstantWorkoutDocument);

export const GetRunWorkoutRecommendationsDocument = query<
  T.GetRunWorkoutRecommendationsQuery,
  T.GetRunWorkoutRecommendationsQueryVariables
>(
  `query GetRunWorkoutRecommendations($input:GetRunWorkoutRecommendationsInput!){getRunWorkoutRecommendations(input:$input){id runType runTitle distanceFormatted durationFormatted description focusType comment isInstant outdoor{id stepsV2{...StepsRecursive}description}treadmill{id stepsV2{...StepsRecursive}description assumedSpeedAfterWorkoutComplete}}}`,
  [StepsRecursiveFragmentDoc],
);
export const useGetRunWorkoutRecommendationsQuery = watched(GetRunWorkoutRecommendationsDocument);
export const useGetRunWorkoutRecommendationsLazyQuery = lazy(GetRunWorkoutRecommendationsDocument);

export const GetInstantWorkoutBenchmarkDocument = query<
  T.GetInstantWorkoutBenchmarkQuery,
  T.GetInstantWorkoutBenchmarkQueryVariables
>(
  `query GetInstantWorkoutBenchmark{getActiveOrderV2{id estimatedRaceTime estimatedRaceTimeType plan{id activeWeekIndex weeks{id estCurrentRaceTimesV2{key secs display}}}runningModelVersion planV2{raceDistance}}userProfile{id unitOfMeasurementV2 lastActive}}`,
);
export const useGetInstantWorkoutBenchmarkQuery = watched(GetInstantWorkoutBenchmarkDocument);
export const useGetInstantWorkoutBenchmarkLazyQuery = lazy(GetInstantWorkoutBenchmarkDocument);

export const GetWorkoutTypeMileageBoundsDocument = query<
  T.GetWorkoutTypeMileageBoundsQuery,
  T.GetWorkoutTypeMileageBoundsQueryVariables
>(
  `query GetWorkoutTypeMileageBounds($input:GetWorkoutTypeMileageBoundsInput!){getWorkoutTypeMileageBounds(input:$input){min max}}`,
);
export const useGetWorkoutTypeMileageBoundsQuery = watched(GetWorkoutTypeMileageBoundsDocument);
export const useGetWorkoutTypeMileageBoundsLazyQuery = lazy(GetWorkoutTypeMileageBoundsDocument);

export const SelectWorkoutRecommendationDocument = document<
  T.SelectWorkoutRecommendationMutation,
  T.SelectWorkoutRecommendationMutationVariables
>(
  `mutation SelectWorkoutRecommendation($input:SelectWorkoutRecommendationInput!){selectWorkoutRecommendation(input:$input){id}}`,
);
export const useSelectWorkoutRecommendationMutation = mutation(SelectWorkoutRecommendationDocument);

export const UpdateInstantWorkoutDocument = document<
  T.UpdateInstantWorkoutMutation,
  T.UpdateInstantWorkoutMutationVariables
>(
  `mutation UpdateInstantWorkout($input:UpdateInstantWorkoutInput!){updateInstantWorkout(input:$input){...InstantWorkoutSummary}}`,
  [InstantWorkoutSummaryFragmentDoc],
);
export const useUpdateInstantWorkoutMutation = mutation(UpdateInstantWorkoutDocument);

export const LinkInstantWorkoutDocument = document<T.LinkInstantWorkoutMutation, T.LinkInstantWorkoutMutationVariables>(
  `mutation LinkInstantWorkout($input:LinkInstantWorkoutInput!){linkInstantWorkout(input:$input){id}}`,
);
export const useLinkInstantWorkoutMutation = mutation(LinkInstantWorkoutDocument);

export const UnlinkInstantWorkoutDocument = document<
  T.UnlinkInstantWorkoutMutation,
  T.UnlinkInstantWorkoutMutationVariables
>(`mutation UnlinkInstantWorkout($input:UnlinkInstantWorkoutInput!){unlinkInstantWorkout(input:$input){id}}`);
export const useUnlinkInstantWorkoutMutation = mutation(UnlinkInstantWorkoutDocument);

export const DeleteInstantWorkoutDocument = document<
  T.DeleteInstantWorkoutMutation,
  T.DeleteInstantWorkoutMutationVariables
>(`mutation DeleteInstantWorkout($input:DeleteInstantWorkoutInput!){deleteInstantWorkout(input:$input)}`);
export const useDeleteInstantWorkoutMutation = mutation(DeleteInstantWorkoutDocument);
