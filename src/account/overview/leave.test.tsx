import { screen, waitFor, within } from '@testing-library/react';

import { identity } from '@/platform/identity';
import { AuthRef } from '@/services/authRef';
import { ROUTE_ACCOUNT_OVERVIEW } from '@/services/routes';
import {
  getBooleanFromMkkvStorage,
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  setObjectToMkkvStorage,
  setPhoneWorkoutToMkkvStorage,
  setStringToMkkvStorage,
  SIGN_OUT_PENDING,
  USER_ID,
} from '@/services/store';
import { press, renderScreen, server, toast } from '@/testing';
import { Toast } from '@/ui/Toast';

import { ask } from '../../../e2e/support/world.ts';
import { AccountOverviewScreen } from './AccountOverviewScreen';
import { leaveDeletedAccount } from './leave';

test('a late answer to the deletion leaves whoever has signed in since alone', () => {
  setStringToMkkvStorage(USER_ID, 'ben');
  void leaveDeletedAccount('ana', [], async () => true);
  expect(getBooleanFromMkkvStorage(SIGN_OUT_PENDING)).toBeUndefined();
});

test('an app that ends right after the deletion signs out at its next start', () => {
  setStringToMkkvStorage(USER_ID, 'ana');
  const signOut = jest.fn(async () => true);
  void leaveDeletedAccount('ana', [], signOut);
  expect([getBooleanFromMkkvStorage(SIGN_OUT_PENDING), signOut.mock.calls.length]).toEqual([true, 0]);
});

test.each([
  ['ana', undefined],
  ['ben', { owner: 'ana', guest: { id: 'ben', since: 0 } }],
])('the phone forgets whose it is with the account of its owner only: %s', (leaves, left) => {
  setObjectToMkkvStorage('PHONE_RUNNERS', { owner: 'ana', guest: { id: 'ben', since: 0 } });
  setStringToMkkvStorage(USER_ID, leaves);
  void leaveDeletedAccount(leaves, [], async () => true);
  expect(getObjectFromMkkvStorage('PHONE_RUNNERS')).toEqual(left);
});

test('what the deleted account had half written goes with it, and nobody else’s', () => {
  setObjectToMkkvStorage('UNSENT_CONTENT', {
    'ana day': { text: 'Sore knee', before: '' },
    'ben day': { text: 'Windy', before: '' },
  });
  void leaveDeletedAccount('ana', [], async () => true);
  expect(Object.keys(getObjectFromMkkvStorage('UNSENT_CONTENT')!)).toEqual(['ben day']);
});

const keepCorrection = (owner: string) =>
  setObjectToMkkvStorage('OUTBOX', [{ kind: 'activityEdit', about: 'run', owner, payload: {}, since: 0 }]);

test.each([
  ['a run of theirs', (owner: string) => setPhoneWorkoutToMkkvStorage({ id: 'run' } as never, owner), true],
  ['a correction of theirs', (owner: string) => keepCorrection(owner), true],
  ['a correction of somebody else', () => keepCorrection('ben'), false],
])('who signs out while only this phone has %s', async (_, keep, isTold) => {
  await renderScreen(ROUTE_ACCOUNT_OVERVIEW, AccountOverviewScreen, { as: 'ana' });
  keep(getStringFromMkkvStorage(USER_ID)!);
  await press('Sign out');
  expect(!!screen.queryByText(/is only on this phone/)).toBe(isTold);
  if (isTold) {
    expect(AuthRef.current!.isLoggedIn).toBe(true);
    await press(within(screen.getByRole('dialog')).getByRole('button', { name: 'Sign out' }));
  }
  await waitFor(() => expect(AuthRef.current!.isLoggedIn).toBe(false));
});

test('a deletion that fails is told at once; if only its answer was lost, the next request leads out', async () => {
  const { world } = await renderScreen(ROUTE_ACCOUNT_OVERVIEW, AccountOverviewScreen, { as: 'ana' });
  const show = jest.spyOn(Toast, 'show');
  async function fail() {
    await press('Delete Account');
    await press('Delete account');
    await waitFor(() => expect(show).toHaveBeenCalled());
    expect([toast(), AuthRef.current!.isLoggedIn]).toEqual(['Something went wrong, please try again', true]);
    show.mockClear();
  }
  server.on('DeleteUserAccount', { errors: [{ message: 'Refused' }] });
  await fail();
  server.on('DeleteUserAccount', async ({ query }) => {
    await ask(world!, 'ana', query);
    throw new TypeError('Connection lost');
  });
  await fail();
  server.on('DeleteUserAccount', undefined);
  jest.spyOn(identity, 'freshToken').mockResolvedValue(null);
  await press('Delete Account');
  await press('Delete account');
  await waitFor(() => expect(AuthRef.current!.isLoggedIn).toBe(false));
});
