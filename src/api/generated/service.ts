// Written by `npm run api` from the schema and the operations. Do not edit.

import { lazy, mutation, watched } from '../accessors';
import { document, query } from '../document';
import type * as T from './types';

export const GetConnecetdAppsInfoDocument = query<T.GetConnecetdAppsInfoQuery, T.GetConnecetdAppsInfoQueryVariables>(
  `query GetConnecetdAppsInfo{userProfile{id garminToken{accessToken}garminPermissions appleWatch appleFitness{enabled}healthConnect{enabled}stravaToken{accessToken}corosToken{accessToken}suuntoToken{accessToken}watchesSpeedUom{garmin coros suunto}iCalendarUrl calendarSyncing{completedActivitySyncMode}fitbitToken{accessToken}googleCalendarToken{accessToken}outlookCalendarToken{accessToken}}getActiveOrderV2{id planId plan{id activeWeekIndex weeks{id days{...on Day{id runTitle garminUpdatedAt corosUpdatedAt suuntoUpdatedAt completed outdoor{id stepsV2{id type}}}...on DayStrength{id}...on DayMobility{id}...on DayPilates{id}...on Rest{id}}}}}}`,
);
export const useGetConnecetdAppsInfoQuery = watched(GetConnecetdAppsInfoDocument);
export const useGetConnecetdAppsInfoLazyQuery = lazy(GetConnecetdAppsInfoDocument);

export const GetStravaTokenDocument = query<T.GetStravaTokenQuery, T.GetStravaTokenQueryVariables>(
  `query getStravaToken{userProfile{id stravaToken{accessToken}}}`,
);
export const useGetStravaTokenQuery = watched(GetStravaTokenDocument);
export const useGetStravaTokenLazyQuery = lazy(GetStravaTokenDocument);

export const GetRecordActivityPermissionInfoDocument = query<
  T.GetRecordActivityPermissionInfoQuery,
  T.GetRecordActivityPermissionInfoQueryVariables
>(`query GetRecordActivityPermissionInfo{userProfile{id stravaToken{accessToken}}}`);
export const useGetRecordActivityPermissionInfoQuery = watched(GetRecordActivityPermissionInfoDocument);
export const useGetRecordActivityPermissionInfoLazyQuery = lazy(GetRecordActivityPermissionInfoDocument);

export const GetAppleFitnessUserInfoDocument = query<
  T.GetAppleFitnessUserInfoQuery,
  T.GetAppleFitnessUserInfoQueryVariables
>(`query GetAppleFitnessUserInfo{userProfile{id appleFitness{enabled}}}`);
export const useGetAppleFitnessUserInfoQuery = watched(GetAppleFitnessUserInfoDocument);
export const useGetAppleFitnessUserInfoLazyQuery = lazy(GetAppleFitnessUserInfoDocument);

export const GetAppleHealthSyncUserDocument = query<
  T.GetAppleHealthSyncUserQuery,
  T.GetAppleHealthSyncUserQueryVariables
>(
  `query GetAppleHealthSyncUser@serialize(key:"onAppStart"){userProfile{id unitOfMeasurementV2 appleWatch name appleHealthResync}}`,
);
export const useGetAppleHealthSyncUserQuery = watched(GetAppleHealthSyncUserDocument);
export const useGetAppleHealthSyncUserLazyQuery = lazy(GetAppleHealthSyncUserDocument);

export const GetAppleWatchUserInfoDocument = query<T.GetAppleWatchUserInfoQuery, T.GetAppleWatchUserInfoQueryVariables>(
  `query GetAppleWatchUserInfo@serialize(key:"onAppStart"){userProfile{id unitOfMeasurementV2 appleWatch name}getActiveOrderV2{id planV2{id shortPlanName planLength description}}}`,
);
export const useGetAppleWatchUserInfoQuery = watched(GetAppleWatchUserInfoDocument);
export const useGetAppleWatchUserInfoLazyQuery = lazy(GetAppleWatchUserInfoDocument);

export const UpdateToggleWatchDocument = document<T.UpdateToggleWatchMutation, T.UpdateToggleWatchMutationVariables>(
  `mutation UpdateToggleWatch($input:ToggleWatchInput!){toggleWatch(input:$input){id garminToken{accessToken}garminPermissions appleWatch appleFitness{enabled}healthConnect{enabled}stravaToken{accessToken}corosToken{accessToken}fitbitToken{accessToken}suuntoToken{accessToken}calendarSyncing{iCalendarUrl completedActivitySyncMode}stravaAccountData{id username firstname lastname createdAt profileUrl friendCount followerCount totalRuns}googleCalendarToken{accessToken}outlookCalendarToken{accessToken}}}`,
);
export const useUpdateToggleWatchMutation = mutation(UpdateToggleWatchDocument);

export const UpdateWatchesSpeedUomDocument = document<
  T.UpdateWatchesSpeedUomMutation,
  T.UpdateWatchesSpeedUomMutationVariables
>(
  `mutation UpdateWatchesSpeedUom($input:UpdateWatchesSpeedUomInput!){updateWatchesSpeedUom(input:$input){id watchesSpeedUom{garmin coros suunto}}}`,
);
export const useUpdateWatchesSpeedUomMutation = mutation(UpdateWatchesSpeedUomDocument);

export const UpdateCalendarSyncingSettingsDocument = document<
  T.UpdateCalendarSyncingSettingsMutation,
  T.UpdateCalendarSyncingSettingsMutationVariables
>(
  `mutation UpdateCalendarSyncingSettings($input:UpdateCalendarSyncingSettingsInput!){updateCalendarSyncingSettings(input:$input){id calendarSyncing{completedActivitySyncMode}}}`,
);
export const useUpdateCalendarSyncingSettingsMutation = mutation(UpdateCalendarSyncingSettingsDocument);

export const UpdateAppleHealthResyncStatusDocument = document<
  T.UpdateAppleHealthResyncStatusMutation,
  T.UpdateAppleHealthResyncStatusMutationVariables
>(
  `mutation UpdateAppleHealthResyncStatus($input:UpdateAppleHealthResyncStatusInput!){updateAppleHealthResyncStatus(input:$input){id appleHealthResync}}`,
);
export const useUpdateAppleHealthResyncStatusMutation = mutation(UpdateAppleHealthResyncStatusDocument);
