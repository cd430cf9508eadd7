import { type ReactNode, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';

import { useGetAppConfigLazyQuery, useGetIntercomHashLazyQuery, useGetUserInfoLazyQuery } from '@/api/generated/start';
import { useAnalytics } from '@/services/analytics';
import { AuthContext } from '@/services/authContext';
import { type AuthContextValue, AuthRef, AuthState } from '@/services/authRef';
import { isIOS } from '@/services/environment';
import { useFeatureFlags } from '@/services/flags';
import { useOnForeground } from '@/services/hooks/useOnForeground';

import { createSession } from './session';

interface AuthProviderProps {
  children: ReactNode;
  /** Empties the API client's cache; the last step of a sign-out. */
  clearCache: () => Promise<void>;
}

const SIGNED_OUT: readonly (AuthState | undefined)[] = [
  undefined,
  AuthState.UNAUTHORIZED,
  AuthState.FORCE_UPDATE,
  AuthState.COGNITO_MIGRATION,
];

/** One session for the life of the app; everything it is given keeps its identity. */
function useSession(clearCache: AuthProviderProps['clearCache']) {
  const analytics = useAnalytics();
  const { updateFeatureFlagUser } = useFeatureFlags();
  const [getUserInfo] = useGetUserInfoLazyQuery();
  const [getIntercomHash] = useGetIntercomHashLazyQuery({
    variables: { platform: isIOS() ? 'IOS' : 'ANDROID' },
  });
  const [getAppConfig] = useGetAppConfigLazyQuery({ fetchPolicy: 'network-only' });

  const [session] = useState(() =>
    createSession({
      analytics,
      updateFeatureFlagUser,
      clearCache,
      getUserInfo: async (fetchPolicy) => (await getUserInfo({ fetchPolicy })).data,
      getIntercomHash: async (fetchPolicy) => (await getIntercomHash({ fetchPolicy })).data?.getIntercomHash,
      getMinimumAppVersion: async () => (await getAppConfig()).data?.getAppConfig?.minimumAppVersion,
    }),
  );
  return session;
}

export function AuthProvider({ children, clearCache }: AuthProviderProps) {
  const session = useSession(clearCache);
  const authState = useSyncExternalStore(session.subscribe, session.authState);

  useEffect(() => {
    void session.checkAuthState();
  }, [session]);
  useOnForeground({
    onForeground: () => void session.checkAuthState(),
    waitTime: 0,
    ignoreROX: true,
  });

  const value: AuthContextValue = {
    ...session.operations,
    authState,
    isLoggedIn: !SIGNED_OUT.includes(authState),
  };
  useLayoutEffect(() => {
    AuthRef.current = value;
  });

  return <AuthContext value={value}>{children}</AuthContext>;
}
