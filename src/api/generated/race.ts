// Written by `npm run api` from the schema and the operations. Do not edit.

import { lazy, mutation, watched } from '../accessors';
import { document, query } from '../document';
import type * as T from './types';

export const GetRaceIndexConfigDocument = query<T.GetRaceIndexConfigQuery, T.GetRaceIndexConfigQueryVariables>(
  `query GetRaceIndexConfig{getRaceIndexConfig{content filename}}`,
);
export const useGetRaceIndexConfigQuery = watched(GetRaceIndexConfigDocument);
export const useGetRaceIndexConfigLazyQuery = lazy(GetRaceIndexConfigDocument);

export const GetMostPopularRacesDocument = query<T.GetMostPopularRacesQuery, T.GetMostPopularRacesQueryVariables>(
  `query GetMostPopularRaces($countryCode:String!){getMostPopularRaces(countryCode:$countryCode){id author enabled city country date distance elevationProfile name imageLowResUrl imageUrl}}`,
);
export const useGetMostPopularRacesQuery = watched(GetMostPopularRacesDocument);
export const useGetMostPopularRacesLazyQuery = lazy(GetMostPopularRacesDocument);

export const GetRaceDocument = query<T.GetRaceQuery, T.GetRaceQueryVariables>(
  `query GetRace($id:String!){getRace(id:$id){id enabled author bioLong bioShort city country date distance distanceValue elevationGain elevationProfile image imageLowResUrl imageUrl name participants usersRegistered website raceUom}}`,
);
export const useGetRaceQuery = watched(GetRaceDocument);
export const useGetRaceLazyQuery = lazy(GetRaceDocument);

export const GetRacesDocument = query<T.GetRacesQuery, T.GetRacesQueryVariables>(
  `query GetRaces($raceIds:[String]!){userProfile{id unitOfMeasurementV2}getRaces(raceIds:$raceIds){id enabled author bioLong bioShort city country date distance distanceValue elevationGain elevationProfile image imageLowResUrl imageUrl name participants usersRegistered website raceUom}}`,
);
export const useGetRacesQuery = watched(GetRacesDocument);
export const useGetRacesLazyQuery = lazy(GetRacesDocument);

export const GetCreateRaceScreenDataDocument = query<
  T.GetCreateRaceScreenDataQuery,
  T.GetCreateRaceScreenDataQueryVariables
>(
  `query GetCreateRaceScreenData{getEngineVersion getAppConfig{platform latestEngineVersion}userProfile{id unitOfMeasurementV2}}`,
);
export const useGetCreateRaceScreenDataQuery = watched(GetCreateRaceScreenDataDocument);
export const useGetCreateRaceScreenDataLazyQuery = lazy(GetCreateRaceScreenDataDocument);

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
