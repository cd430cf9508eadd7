// Written by `npm run api` from the schema and the operations. Do not edit.

import { lazy, mutation, watched } from '../accessors';
import { document, query } from '../document';
import { BlockedOnIntercomFragmentDoc, RecordingSettingsFragmentDoc } from './fragments';
import type * as T from './types';

export const CheckEmailAddressDocument = query<T.CheckEmailAddressQuery, T.CheckEmailAddressQueryVariables>(
  `query CheckEmailAddress($email:String!){checkEmailAddress(email:$email)}`,
);
export const useCheckEmailAddressQuery = watched(CheckEmailAddressDocument);
export const useCheckEmailAddressLazyQuery = lazy(CheckEmailAddressDocument);

export const GetUserActiveOrderDocument = query<T.GetUserActiveOrderQuery, T.GetUserActiveOrderQueryVariables>(
  `query GetUserActiveOrder{userProfile{id activeOrder}}`,
);
export const useGetUserActiveOrderQuery = watched(GetUserActiveOrderDocument);
export const useGetUserActiveOrderLazyQuery = lazy(GetUserActiveOrderDocument);

export const GetAccountOverviewDocument = query<T.GetAccountOverviewQuery, T.GetAccountOverviewQueryVariables>(
  `query GetAccountOverview{userProfile{id email name picture createdOn appleWatch appleHealthResync unitOfMeasurementV2 notificationSettings{support community workouts activities whatsNew emailMarketing}devicePushTokens{iosToken androidToken}}getActiveOrderV2{id terrain sessionsPerWeek upgradeRecommended raceTimeUpdateOffer{key secs}adaptabilityStatus adaptabilityUpdateOffer{timestamp category paceShift}plan{id activeWeekIndex estimatedRaceTimes weeks{id weekIndex completed skipped estCurrentRaceTimesV2{key secs display}}}}getAppConfig{recommendedAppVersion minimumAppVersion migrationEnabled}}`,
);
export const useGetAccountOverviewQuery = watched(GetAccountOverviewDocument);
export const useGetAccountOverviewLazyQuery = lazy(GetAccountOverviewDocument);

export const GetActionCardsDocument = query<T.GetActionCardsQuery, T.GetActionCardsQueryVariables>(
  `query GetActionCards{userProfile{id createdOn acceptedTerms appleWatch appleHealthResync notificationSettings{workouts}garminToken{accessToken}stravaToken{accessToken}corosToken{accessToken}}getActiveOrderV2{id sessionsPerWeek upgradeRecommended raceTimeUpdateOffer{key secs}adaptabilityStatus adaptabilityUpdateOffer{timestamp category paceShift}plan{id weeks{id weekIndex completed skipped}}}getAppConfig{recommendedAppVersion}}`,
);
export const useGetActionCardsQuery = watched(GetActionCardsDocument);
export const useGetActionCardsLazyQuery = lazy(GetActionCardsDocument);

export const GetEditProfileInfoDocument = query<T.GetEditProfileInfoQuery, T.GetEditProfileInfoQueryVariables>(
  `query GetEditProfileInfo{userProfile{id name picture email}}`,
);
export const useGetEditProfileInfoQuery = watched(GetEditProfileInfoDocument);
export const useGetEditProfileInfoLazyQuery = lazy(GetEditProfileInfoDocument);

export const GetNameAndPictureDocument = query<T.GetNameAndPictureQuery, T.GetNameAndPictureQueryVariables>(
  `query GetNameAndPicture{userProfile{id name picture}}`,
);
export const useGetNameAndPictureQuery = watched(GetNameAndPictureDocument);
export const useGetNameAndPictureLazyQuery = lazy(GetNameAndPictureDocument);

export const GetHelpSelectGoalScreenDocument = query<
  T.GetHelpSelectGoalScreenQuery,
  T.GetHelpSelectGoalScreenQueryVariables
>(`query GetHelpSelectGoalScreen{userProfile{id name}}`);
export const useGetHelpSelectGoalScreenQuery = watched(GetHelpSelectGoalScreenDocument);
export const useGetHelpSelectGoalScreenLazyQuery = lazy(GetHelpSelectGoalScreenDocument);

export const GetRecordActivityUserInfoDocument = query<
  T.GetRecordActivityUserInfoQuery,
  T.GetRecordActivityUserInfoQueryVariables
>(`query GetRecordActivityUserInfo{userProfile{id unitOfMeasurementV2}}`);
export const useGetRecordActivityUserInfoQuery = watched(GetRecordActivityUserInfoDocument);
export const useGetRecordActivityUserInfoLazyQuery = lazy(GetRecordActivityUserInfoDocument);

export const GetNotificationSettingsDocument = query<
  T.GetNotificationSettingsQuery,
  T.GetNotificationSettingsQueryVariables
>(
  `query GetNotificationSettings@serialize(key:"onAppStart"){userProfile{id notificationSettings{support community workouts activities whatsNew emailMarketing}}}`,
);
export const useGetNotificationSettingsQuery = watched(GetNotificationSettingsDocument);
export const useGetNotificationSettingsLazyQuery = lazy(GetNotificationSettingsDocument);

export const GetNotificationsSettingsDocument = query<
  T.GetNotificationsSettingsQuery,
  T.GetNotificationsSettingsQueryVariables
>(
  `query GetNotificationsSettings{userProfile{id email name notificationSettings{support community workouts activities whatsNew emailMarketing}devicePushTokens{iosToken androidToken}}}`,
);
export const useGetNotificationsSettingsQuery = watched(GetNotificationsSettingsDocument);
export const useGetNotificationsSettingsLazyQuery = lazy(GetNotificationsSettingsDocument);

export const GetCommunitySettingsDocument = query<T.GetCommunitySettingsQuery, T.GetCommunitySettingsQueryVariables>(
  `query GetCommunitySettings@serialize(key:"onAppStart"){userProfile{id community{settings{hideShareYourRun}}}}`,
);
export const useGetCommunitySettingsQuery = watched(GetCommunitySettingsDocument);
export const useGetCommunitySettingsLazyQuery = lazy(GetCommunitySettingsDocument);

export const GetWelcomeToClubDocument = query<T.GetWelcomeToClubQuery, T.GetWelcomeToClubQueryVariables>(
  `query GetWelcomeToClub{userProfile{id name unitOfMeasurementV2 speedTarget email notificationSettings{support community workouts activities whatsNew emailMarketing}partnerCodeRaceAttribution}getActiveOrderV2{id}}`,
);
export const useGetWelcomeToClubQuery = watched(GetWelcomeToClubDocument);
export const useGetWelcomeToClubLazyQuery = lazy(GetWelcomeToClubDocument);

export const GetMailingListStatusDocument = query<T.GetMailingListStatusQuery, T.GetMailingListStatusQueryVariables>(
  `query GetMailingListStatus($email:String!){getMailingListStatus(email:$email)}`,
);
export const useGetMailingListStatusQuery = watched(GetMailingListStatusDocument);
export const useGetMailingListStatusLazyQuery = lazy(GetMailingListStatusDocument);

export const GetUserRecordSettingsDocument = query<T.GetUserRecordSettingsQuery, T.GetUserRecordSettingsQueryVariables>(
  `query GetUserRecordSettings@serialize(key:"onAppStart"){userProfile{id name unitOfMeasurementV2 ...RecordingSettings}}`,
  [RecordingSettingsFragmentDoc],
);
export const useGetUserRecordSettingsQuery = watched(GetUserRecordSettingsDocument);
export const useGetUserRecordSettingsLazyQuery = lazy(GetUserRecordSettingsDocument);

export const GetRecordSettingsDocument = query<T.GetRecordSettingsQuery, T.GetRecordSettingsQueryVariables>(
  `query GetRecordSettings{userProfile{id unitOfMeasurementV2 ...RecordingSettings}}`,
  [RecordingSettingsFragmentDoc],
);
export const useGetRecordSettingsQuery = watched(GetRecordSettingsDocument);
export const useGetRecordSettingsLazyQuery = lazy(GetRecordSettingsDocument);

export const GetCountdownSettingsDocument = query<T.GetCountdownSettingsQuery, T.GetCountdownSettingsQueryVariables>(
  `query GetCountdownSettings{userProfile{id startOnMotion countdownTime}}`,
);
export const useGetCountdownSettingsQuery = watched(GetCountdownSettingsDocument);
export const useGetCountdownSettingsLazyQuery = lazy(GetCountdownSettingsDocument);

export const GetWorkoutSettingsDocument = query<T.GetWorkoutSettingsQuery, T.GetWorkoutSettingsQueryVariables>(
  `query GetWorkoutSettings{userProfile{id workoutSettings{openWarmup trackIntervals paceTargets paceTargetsEasyRun}}getActiveOrderV2{id planId planVersion}}`,
);
export const useGetWorkoutSettingsQuery = watched(GetWorkoutSettingsDocument);
export const useGetWorkoutSettingsLazyQuery = lazy(GetWorkoutSettingsDocument);

export const GetActiveBetaFeaturesDocument = query<T.GetActiveBetaFeaturesQuery, T.GetActiveBetaFeaturesQueryVariables>(
  `query GetActiveBetaFeatures{userProfile{id isKelvoLabsUser}}`,
);
export const useGetActiveBetaFeaturesQuery = watched(GetActiveBetaFeaturesDocument);
export const useGetActiveBetaFeaturesLazyQuery = lazy(GetActiveBetaFeaturesDocument);

export const GetSupportHomeDataDocument = query<T.GetSupportHomeDataQuery, T.GetSupportHomeDataQueryVariables>(
  `query GetSupportHomeData($platform:Platform!)@serialize(key:"onAppStart"){getIntercomHash(platform:$platform)userProfile{id picture devicePushTokens{iosToken androidToken}...BlockedOnIntercom}getPbs{id isNew}}`,
  [BlockedOnIntercomFragmentDoc],
);
export const useGetSupportHomeDataQuery = watched(GetSupportHomeDataDocument);
export const useGetSupportHomeDataLazyQuery = lazy(GetSupportHomeDataDocument);

export const GetUserWeatherDocument = query<T.GetUserWeatherQuery, T.GetUserWeatherQueryVariables>(
  `query GetUserWeather($input:GetUserWeatherInput!){getUserWeather(input:$input){timestamp status temperature preciptation sunrise sunset windSpeed city}}`,
);
export const useGetUserWeatherQuery = watched(GetUserWeatherDocument);
export const useGetUserWeatherLazyQuery = lazy(GetUserWeatherDocument);

export const UpdateAcceptedTermsDocument = document<
  T.UpdateAcceptedTermsMutation,
  T.UpdateAcceptedTermsMutationVariables
>(`mutation UpdateAcceptedTerms{updateAcceptedTerms{id acceptedTerms}}`);
export const useUpdateAcceptedTermsMutation = mutation(UpdateAcceptedTermsDocument);

export const UpdateTimeZoneDocument = document<T.UpdateTimeZoneMutation, T.UpdateTimeZoneMutationVariables>(
  `mutation UpdateTimeZone($input:UpdateTimeZoneInput!){updateTimeZone(input:$input){id timeZone}}`,
);
export const useUpdateTimeZoneMutation = mutation(UpdateTimeZoneDocument);

export const UpdateEmailDocument = document<T.UpdateEmailMutation, T.UpdateEmailMutationVariables>(
  `mutation UpdateEmail($input:UpdateEmailInput!){updateEmail(input:$input){...on User{id email}...on UpdateEmailError{code}}}`,
);
export const useUpdateEmailMutation = mutation(UpdateEmailDocument);

export const UpdateNameDocument = document<T.UpdateNameMutation, T.UpdateNameMutationVariables>(
  `mutation UpdateName($input:UpdateNameInput!){updateName(input:$input){id name activeOrder}}`,
);
export const useUpdateNameMutation = mutation(UpdateNameDocument);

export const UpdateProfilePictureDocument = document<
  T.UpdateProfilePictureMutation,
  T.UpdateProfilePictureMutationVariables
>(`mutation UpdateProfilePicture($input:UpdateProfilePictureInput!){updateProfilePicture(input:$input){id picture}}`);
export const useUpdateProfilePictureMutation = mutation(UpdateProfilePictureDocument);

export const UpdateNotificationSettingsDocument = document<
  T.UpdateNotificationSettingsMutation,
  T.UpdateNotificationSettingsMutationVariables
>(
  `mutation UpdateNotificationSettings($input:UpdateNotificationSettingsInput!){updateNotificationSettings(input:$input){id notificationSettings{support community workouts activities whatsNew emailMarketing}}}`,
);
export const useUpdateNotificationSettingsMutation = mutation(UpdateNotificationSettingsDocument);

export const SaveDevicePushTokenDocument = document<
  T.SaveDevicePushTokenMutation,
  T.SaveDevicePushTokenMutationVariables
>(
  `mutation SaveDevicePushToken($input:SaveDevicePushTokenInput!){saveDevicePushToken(input:$input){id devicePushTokens{iosToken androidToken}notificationSettings{support community workouts activities whatsNew emailMarketing}}}`,
);
export const useSaveDevicePushTokenMutation = mutation(SaveDevicePushTokenDocument);

export const UpdateCommunitySettingsDocument = document<
  T.UpdateCommunitySettingsMutation,
  T.UpdateCommunitySettingsMutationVariables
>(
  `mutation UpdateCommunitySettings($input:UpdateCommunitySettingsInput!){updateCommunitySettings(input:$input){id community{settings{hideShareYourRun}}}}`,
);
export const useUpdateCommunitySettingsMutation = mutation(UpdateCommunitySettingsDocument);

export const UpdateRecordSettingsDocument = document<
  T.UpdateRecordSettingsMutation,
  T.UpdateRecordSettingsMutationVariables
>(
  `mutation UpdateRecordSettings($input:UpdateRecordSettingsInput!){updateRecordSettings(input:$input){id ...RecordingSettings}}`,
  [RecordingSettingsFragmentDoc],
);
export const useUpdateRecordSettingsMutation = mutation(UpdateRecordSettingsDocument);

export const UpdateCountdownSettingsDocument = document<
  T.UpdateCountdownSettingsMutation,
  T.UpdateCountdownSettingsMutationVariables
>(
  `mutation UpdateCountdownSettings($input:UpdateRecordSettingsInput!){updateRecordSettings(input:$input){id startOnMotion countdownTime}}`,
);
export const useUpdateCountdownSettingsMutation = mutation(UpdateCountdownSettingsDocument);

export const UpdateWorkoutSettingsDocument = document<
  T.UpdateWorkoutSettingsMutation,
  T.UpdateWorkoutSettingsMutationVariables
>(
  `mutation UpdateWorkoutSettings($input:UpdateRecordSettingsInput!){updateRecordSettings(input:$input){id workoutSettings{openWarmup trackIntervals paceTargets paceTargetsEasyRun}}}`,
);
export const useUpdateWorkoutSettingsMutation = mutation(UpdateWorkoutSettingsDocument);

export const UpdateActiveBetaFeaturesDocument = document<
  T.UpdateActiveBetaFeaturesMutation,
  T.UpdateActiveBetaFeaturesMutationVariables
>(
  `mutation UpdateActiveBetaFeatures($input:UpdateActiveBetaFeaturesInput!){updateActiveBetaFeatures(input:$input){id isKelvoLabsUser}}`,
);
export const useUpdateActiveBetaFeaturesMutation = mutation(UpdateActiveBetaFeaturesDocument);

export const UpdateUomSpeedTargetDocument = document<
  T.UpdateUomSpeedTargetMutation,
  T.UpdateUomSpeedTargetMutationVariables
>(
  `mutation UpdateUomSpeedTarget($input:UpdateUomSpeedTargetInput!){updateUomSpeedTarget(input:$input){id unitOfMeasurementV2 speedTarget}}`,
);
export const useUpdateUomSpeedTargetMutation = mutation(UpdateUomSpeedTargetDocument);

export const UpdateUserLastActiveV2Document = document<
  T.UpdateUserLastActiveV2Mutation,
  T.UpdateUserLastActiveV2MutationVariables
>(`mutation UpdateUserLastActiveV2{updateLastActiveV2{id lastActive}}`);
export const useUpdateUserLastActiveV2Mutation = mutation(UpdateUserLastActiveV2Document);

export const AddUserToMailingListDocument = document<
  T.AddUserToMailingListMutation,
  T.AddUserToMailingListMutationVariables
>(
  `mutation AddUserToMailingList($input:AddUserToMailingListInput){addUserToMailingList(input:$input){id notificationSettings{emailMarketing}}}`,
);
export const useAddUserToMailingListMutation = mutation(AddUserToMailingListDocument);

export const AddDateOfBirthToUserDocument = document<
  T.AddDateOfBirthToUserMutation,
  T.AddDateOfBirthToUserMutationVariables
>(`mutation AddDateOfBirthToUser($input:AddDateOfBirthToUserInput!){addDateOfBirthToUser(input:$input)}`);
export const useAddDateOfBirthToUserMutation = mutation(AddDateOfBirthToUserDocument);

export const AddGenderToUserDocument = document<T.AddGenderToUserMutation, T.AddGenderToUserMutationVariables>(
  `mutation AddGenderToUser($input:AddGenderToUserInput!){addGenderToUser(input:$input)}`,
);
export const useAddGenderToUserMutation = mutation(AddGenderToUserDocument);

export const DeleteUserAccountDocument = document<T.DeleteUserAccountMutation, T.DeleteUserAccountMutationVariables>(
  `mutation DeleteUserAccount{deleteUser}`,
);
export const useDeleteUserAccountMutation = mutation(DeleteUserAccountDocument);
