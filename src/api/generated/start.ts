// Written by `npm run api` from the schema and the operations. Do not edit.

import { lazy, watched } from '../accessors';
import { query } from '../document';
import type * as T from './types';

export const GetAppConfigDocument = query<T.GetAppConfigQuery, T.GetAppConfigQueryVariables>(
  `query GetAppConfig@serialize(key:"onAppStart"){getAppConfig{communityV2Enabled minimumAppVersion recommendedAppVersion migrationEnabled latestEngineVersion}}`,
);
export const useGetAppConfigQuery = watched(GetAppConfigDocument);
export const useGetAppConfigLazyQuery = lazy(GetAppConfigDocument);

export const GetUserInfoDocument = query<T.GetUserInfoQuery, T.GetUserInfoQueryVariables>(
  `query GetUserInfo{userProfile{id email name picture isKelvoLabsUser}}`,
);
export const useGetUserInfoQuery = watched(GetUserInfoDocument);
export const useGetUserInfoLazyQuery = lazy(GetUserInfoDocument);

export const GetIntercomHashDocument = query<T.GetIntercomHashQuery, T.GetIntercomHashQueryVariables>(
  `query GetIntercomHash($platform:Platform!){getIntercomHash(platform:$platform)}`,
);
export const useGetIntercomHashQuery = watched(GetIntercomHashDocument);
export const useGetIntercomHashLazyQuery = lazy(GetIntercomHashDocument);
