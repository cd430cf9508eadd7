import { act } from '@testing-library/react';

import { identity, type SocialSignInEvent } from '@/platform/identity';
import { simulatedDevice } from '@/platform/simulator';
import { navigationRef } from '@/services/navigation';
import { ROUTE_SIGN_UP } from '@/services/routes';
import { pass, renderHookInApp } from '@/testing';

import { useSocialSignIn } from './useSocialSignIn';

/** The provider's page is open until `closePage`; what it says comes through `tell`. */
let closePage: (error?: Error) => void;
let tell: (event: SocialSignInEvent) => void;
let email: string | undefined;

const auth = {
  signInSocial: () =>
    new Promise<void>((resolve, reject) => {
      closePage = (error) => (error ? reject(error) : resolve());
    }),
  finishSocialSignIn: async () => ({ email }),
  signOut: jest.fn(async () => true),
};

const onSignedIn = jest.fn(async () => {});

async function start() {
  const steps = { onError: () => 'not opened', onRefused: () => 'refused', onSignedIn };
  return (await renderHookInApp(() => useSocialSignIn(steps), { as: null, auth })).result;
}

const press = (screen: Awaited<ReturnType<typeof start>>, kind: 'Apple' | 'Google') =>
  act(async () => void screen.current.press(kind));

beforeEach(() => {
  email = 'ana@example.com';
  simulatedDevice.clock.stop();
  jest.spyOn(identity, 'onSocialSignIn').mockImplementation((listener) => {
    tell = listener;
    return () => {};
  });
});

it('gives the buttons back 2 seconds after a page that was closed without a word', async () => {
  const screen = await start();
  await press(screen, 'Google');
  await act(async () => closePage());
  await pass(1900);
  expect(screen.current.busyKind).toBe('Google');
  await pass(200);
  expect(screen.current.busyKind).toBeUndefined();
});

it('does so after an earlier success too, and a new press keeps its own time', async () => {
  email = '';
  const screen = await start();
  await press(screen, 'Google');
  await act(async () => tell({ event: 'signInWithRedirect' }));
  await act(async () => closePage());
  expect(screen.current.error).toMatch(/does not have a valid email address/);
  expect(auth.signOut).toHaveBeenCalled();

  await press(screen, 'Apple');
  await act(async () => closePage());
  await pass(1000);
  await press(screen, 'Google');
  await pass(1500);
  expect(screen.current).toMatchObject({ busyKind: 'Google', error: '' });
  await act(async () => closePage());
  await pass(2100);
  expect(screen.current.busyKind).toBeUndefined();
});

it.each([
  ['a success', 'signInWithRedirect', '', 1],
  ['a refusal', 'signInWithRedirect_failure', 'refused', 0],
] as const)('goes on after %s', async (_name, event, error, signIns) => {
  onSignedIn.mockClear();
  const screen = await start();
  await press(screen, 'Google');
  await act(async () => tell({ event }));
  expect(screen.current).toMatchObject({ busyKind: undefined, error });
  expect(onSignedIn).toHaveBeenCalledTimes(signIns);
});

it('leaves an account to the screen in front, though it was itself at the same provider’s before', async () => {
  const finish = jest.spyOn(auth, 'finishSocialSignIn');
  const screen = await start();
  await press(screen, 'Google');
  await act(async () => closePage());
  await act(async () => navigationRef.dispatch({ type: 'PUSH', payload: { name: ROUTE_SIGN_UP } }));
  await act(async () => tell({ event: 'signInWithRedirect' }));
  expect(finish).not.toHaveBeenCalled();
});

it('says so when the page cannot be opened, or when another screen opened it', async () => {
  const screen = await start();
  await act(async () => tell({ event: 'signInWithRedirect' }));
  expect(screen.current.error).toBe('Something went wrong, please try again');
  await press(screen, 'Google');
  await act(async () => closePage(new Error('Blocked')));
  expect(screen.current.error).toBe('not opened');
});
