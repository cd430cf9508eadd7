import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { clock } from '@/platform/clock';
import { identity, type SocialSignInEvent } from '@/platform/identity';
import { useAuthSelector } from '@/services/authContext';
import type { SocialProvider } from '@/services/authRef';
import { useTimeout } from '@/services/hooks/useTimeout';
import { logger } from '@/services/logger';
import { strings } from '@/text';

/** A page that the runner closes says nothing; the buttons come back after this time. */
const RESET_MS = 2000;

interface SocialSignInSteps {
  /** The provider's page could not be opened. Gives the text to show. */
  onError(error: unknown): string;
  /** The account is signed in, and the app still where it was. */
  onSignedIn(kind: SocialProvider): Promise<void>;
  /** The sign-in was refused. Gives the text to show, if any. */
  onRefused(error: Error | undefined): string | undefined;
}

export type SocialSignIn = ReturnType<typeof useSocialSignIn>;

/**
 * From the press of a social button to the signed-in account. The provider's page answers by an event, which may come
 * before or after the page is gone.
 */
export function useSocialSignIn({ onError, onSignedIn, onRefused }: SocialSignInSteps) {
  const navigation = useNavigation();
  const auth = useAuthSelector(({ signInSocial, finishSocialSignIn, signOut }) => ({
    signInSocial,
    finishSocialSignIn,
    signOut,
  }));
  const [busyKind, setBusyKind] = useState<SocialProvider>();
  const [error, setError] = useState('');
  const awaitedKind = useRef<SocialProvider>(undefined);
  const isHandled = useRef(false);
  const resetTimerRef = useTimeout();

  async function press(kind: SocialProvider) {
    Keyboard.dismiss();
    clock.clearTimeout(resetTimerRef.current);
    awaitedKind.current = kind;
    isHandled.current = false;
    setError('');
    setBusyKind(kind);
    try {
      await auth.signInSocial({ type: kind });
    } catch (failure) {
      setError(onError(failure));
    }
    if (!isHandled.current) resetTimerRef.current = clock.setTimeout(() => setBusyKind(undefined), RESET_MS);
  }

  async function enterAccount(kind: SocialProvider | undefined) {
    if (!kind) throw new Error('This screen did not start the sign-in');
    const { email } = await auth.finishSocialSignIn(kind);
    if (!navigation.isFocused()) return undefined;
    if (email) return onSignedIn(kind);
    setError(strings.signUpScreen.authNoEmailError);
    await auth.signOut();
  }

  async function finish() {
    const kind = awaitedKind.current;
    isHandled.current = true;
    setBusyKind(kind);
    try {
      await enterAccount(kind);
    } catch (failure) {
      logger.error('Error finishing the social sign-in', failure);
      setError(strings.signUpScreen.authError);
    }
    setBusyKind(undefined);
    awaitedKind.current = undefined;
  }

  const hear = useEffectEvent(({ event, error: refusal }: SocialSignInEvent) => {
    // The screen in front has begun it, and lets the account in. That can be done only once.
    if (!navigation.isFocused()) return;
    if (event === 'signInWithRedirect') return void finish();
    setError(onRefused(refusal) ?? '');
    setBusyKind(undefined);
    awaitedKind.current = undefined;
  });
  useEffect(() => identity.onSocialSignIn(hear), []);

  return { busyKind, error, press };
}
