import { type ReactNode, useLayoutEffect, useState } from 'react';

import { AuthContext } from '@/services/authContext';
import { type AuthContextValue, AuthRef, AuthState } from '@/services/authRef';

interface AuthProviderProps {
  children: ReactNode;
  /** Empties the API client's cache; the last step of a sign-out. */
  clearCache: () => Promise<void>;
}

const SIGNED_OUT: readonly AuthState[] = [AuthState.UNAUTHORIZED, AuthState.FORCE_UPDATE, AuthState.COGNITO_MIGRATION];

/** Nobody can sign in yet: every start is signed out. */
export function AuthProvider({ children, clearCache }: AuthProviderProps) {
  const [authState, setAuthState] = useState<AuthState>(AuthState.UNAUTHORIZED);
  const notYet = () => Promise.reject(new Error('Signing in is not possible yet'));

  const value: AuthContextValue = {
    authState,
    isLoggedIn: !SIGNED_OUT.includes(authState),
    setAuthState,
    authenticateUser: async ({ state }) => state && setAuthState(state),
    signIn: notYet,
    signUp: notYet,
    signInSocial: notYet,
    finishSocialSignIn: notYet,
    forgottenPassword: notYet,
    async signOut() {
      setAuthState(AuthState.UNAUTHORIZED);
      await clearCache();
      return true;
    },
    getIdToken: async () => null,
    getRefreshToken: async () => null,
    forceRefreshToken: async () => {},
    checkForceAppUpdate: async () => false,
  };
  useLayoutEffect(() => {
    AuthRef.current = value;
  });

  return <AuthContext value={value}>{children}</AuthContext>;
}
