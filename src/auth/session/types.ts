/*
 * Types shared by the session's code: the fetch policy handed down to its queries, the operations
 * of the auth context without its two state fields, and the services that setting up a user calls
 * on.
 */
import type { WatchQueryFetchPolicy } from '@apollo/client';

import type { GetUserInfoQuery } from '@/api';
import type { Analytics } from '@/services/analytics';
import type { AuthContextValue } from '@/services/authRef';
import type { FeatureFlags } from '@/services/flags';

export type FetchPolicy = WatchQueryFetchPolicy | undefined;

export type AuthOperations = Omit<AuthContextValue, 'authState' | 'isLoggedIn'>;

/** What the session needs of the providers around it. */
export interface SessionServices {
  analytics: Analytics;
  updateFeatureFlagUser: FeatureFlags['updateFeatureFlagUser'];
  getUserInfo(fetchPolicy: FetchPolicy): Promise<GetUserInfoQuery | undefined>;
  /**
   * Without a hash, or when the request fails, the support chat is logged in without a user,
   * unless the session has closed meanwhile.
   */
  getIntercomHash(fetchPolicy: FetchPolicy): Promise<string | null | undefined>;
  getMinimumAppVersion(): Promise<string | null | undefined>;
  /** Empties the API client's cache. */
  clearCache(): Promise<void>;
}
