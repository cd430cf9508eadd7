import { useState } from 'react';

import { useAuthSelector } from '@/services/authContext';
import { strings } from '@/text';

import { isAuthError } from '../awsAuthErrors';

function errorText(error: unknown, otherwise: string): string {
  const { authEmailPasswordError, networkError, tooManyAttemptsError } = strings.signInPasswordScreen;
  if (isAuthError(error, 'emailPassword')) return authEmailPasswordError;
  if (isAuthError(error, 'network')) return networkError;
  if (isAuthError(error, 'tooManyAttempts')) return tooManyAttemptsError;
  return otherwise;
}

export type PasswordSignIn = ReturnType<typeof usePasswordSignIn>;

/** One attempt after the other. What stands under the password when one fails for no known reason is the caller's. */
export function usePasswordSignIn(otherwise: string) {
  const signIn = useAuthSelector((auth) => auth.signIn);
  const [isSigningIn, setIsSigningIn] = useState(false);
  const [error, setError] = useState('');

  async function attempt(username: string, password: string) {
    // The keyboard's key stays there while the button waits.
    if (isSigningIn) return;
    setIsSigningIn(true);
    setError('');
    try {
      await signIn({ username, password });
    } catch (failure) {
      setError(errorText(failure, otherwise));
    }
    setIsSigningIn(false);
  }

  return { isSigningIn, error, clearError: () => setError(''), attempt };
}
