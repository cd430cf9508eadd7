import { useState } from 'react';

import { useAuthSelector } from '@/services/authContext';
import { logger } from '@/services/logger';
import { strings } from '@/text';

import { isTaken } from '../awsAuthErrors';
import type { SignUpMethod } from './useNewAccount';

interface NewAccount {
  firstName: string;
  email: string;
  password: string;
}

/** The text for the address when that is what was refused. */
function addressError(error: unknown): string | undefined {
  if (isTaken(error)) return strings.signUpScreen.alreadyExistsError;
  const isInvalid = error instanceof Error && error.message.includes('INVALID_EMAIL');
  return isInvalid ? strings.common.invalidEmail : undefined;
}

export type EmailSignUp = ReturnType<typeof useEmailSignUp>;

export function useEmailSignUp(goOn: (method: SignUpMethod) => Promise<void>) {
  const signUp = useAuthSelector((auth) => auth.signUp);
  const [isSigningUp, setIsSigningUp] = useState(false);
  const [emailError, setEmailError] = useState('');
  const [error, setError] = useState('');

  async function attempt({ firstName, email, password }: NewAccount) {
    if (isSigningUp) return;
    setIsSigningUp(true);
    setEmailError('');
    setError('');
    try {
      if (await signUp({ username: email, password, name: firstName.trim() })) await goOn('email');
    } catch (failure) {
      const wrongAddress = addressError(failure);
      if (wrongAddress) {
        setEmailError(wrongAddress);
      } else {
        logger.error('Error signing up', failure);
        setError(strings.signUpScreen.authError);
      }
    }
    setIsSigningUp(false);
  }

  return {
    isSigningUp,
    emailError,
    clearEmailError: () => setEmailError(''),
    error,
    clearError: () => setError(''),
    attempt,
  };
}
