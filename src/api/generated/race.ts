// Written by `npm run api` from the schema and the operations. Do not edit.

import { lazy, mutation, suspending, watched } from '../accessors';
import { document } from '../document';
import type * as T from './types';

export const GetRaceIndexConfigDocument = document<T.GetRaceIndexConfigQuery, T.GetRaceIndexConfigQueryVariables>(
  `query GetRaceIndexConfig{getRaceIndexConfig{content filename}}`,
);
export const useGetRaceIndexConfigQuery = watched(GetRaceIndexConfigDocument);
export const useGetRaceIndexConfigLazyQuery = lazy(GetRaceIndexConfigDocument);
export const useGetRaceIndexConfigSuspenseQuery = suspending(GetRaceIndexConfigDocument);

export const GetMostPopularRacesDocument = document<T.GetMostPopularRacesQuery, T.GetMostPopularRacesQueryVariables>(
  `query GetMostPopularRaces($countryCode:String!){getMostPopularRaces(countryCode:$countryCode){id author enabled city country date distance elevationProfile name imageLowResUrl imageUrl}}`,
);
export const useGetMostPopularRacesQuery = watched(GetMostPopularRacesDocument);
export const useGetMostPopularRacesLazyQuery = lazy(GetMostPopularRacesDocument);
export const useGetMostPopularRacesSuspenseQuery = suspending(GetMostPopularRacesDocument);

export const GetRaceDocument = document<T.GetRaceQuery, T.GetRaceQueryVariables>(
  `query GetRace($id:String!){getRace(id:$id){id enabled author bioLong bioShort city country date distance distanceValue elevationGain elevationProfile image imageLowResUrl imageUrl name participants usersRegistered website raceUom}}`,
);
export const useGetRaceQuery = watched(GetRaceDocument);
export const useGetRaceLazyQuery = lazy(GetRaceDocument);
export const useGetRaceSuspenseQuery = suspending(GetRaceDocument);

export const GetRacesDocument = document<T.GetRacesQuery, T.GetRacesQueryVariables>(
  `query GetRaces($raceIds:[String]!){userProfile{id unitOfMeasurementV2}getRaces(raceIds:$raceIds){id enabled author bioLong bioShort city country date distance distanceValue elevationGain elevationProfile image imageLowResUrl imageUrl name participants usersRegistered website raceUom}}`,
);
export const useGetRacesQuery = watched(GetRacesDocument);
export const useGetRacesLazyQuery = lazy(GetRacesDocument);
export const useGetRacesSuspenseQuery = suspending(GetRacesDocument);

export const GetCreateRaceScreenDataDocument = document<
  T.GetCreateRaceScreenDataQuery,
  T.GetCreateRaceScreenDataQueryVariables
>(
  `query GetCreateRaceScreenData{getEngineVersion getAppConfig{platform latestEngineVersion}userProfile{id unitOfMeasurementV2}}`,
);
export const useGetCreateRaceScreenDataQuery = watched(GetCreateRaceScreenDataDocument);
export const useGetCreateRaceScreenDataLazyQuery = lazy(GetCreateRaceScreenDataDocument);
export const useGetCreateRaceScreenDataSuspenseQuery = suspending(GetCreateRaceScreenDataDocument);

export const CreateRaceDocument = document<T.CreateRaceMutation, T.CreateRaceMutationVariables>(
  `mutation CreateRace($input:CreateRaceInput!){createRace(input:$input){city country date distance enabled id name author elevationProfile}}`,
);
export const useCreateRaceMutation = mutation(CreateRaceDocument);

export const SubmitRaceFeedbackDocument = document<T.SubmitRaceFeedbackMutation, T.SubmitRaceFeedbackMutationVariables>(
  `mutation SubmitRaceFeedback($input:SubmitRaceFeedbackInput!){submitRaceFeedback(input:$input)}`,
);
export const useSubmitRaceFeedbackMutation = mutation(SubmitRaceFeedbackDocument);

export const ClearPartnerRaceAttributionDocument = document<
  T.ClearPartnerRaceAttributionMutation,
  T.ClearPartnerRaceAttributionMutationVariables
>(`mutation ClearPartnerRaceAttribution{clearPartnerRaceAttribution{id}}`);
export const useClearPartnerRaceAttributionMutation = mutation(ClearPartnerRaceAttributionDocument);
