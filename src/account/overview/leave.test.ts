import { getBooleanFromMkkvStorage, setStringToMkkvStorage, SIGN_OUT_PENDING, USER_ID } from '@/services/store';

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
