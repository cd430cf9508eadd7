import { identity } from '@/platform/identity';
import { simulatedDevice } from '@/platform/simulator';
import { getBooleanFromMkkvStorage, setStringToMkkvStorage, SIGN_OUT_PENDING, USER_ID } from '@/services/store';
import { isWorkUnsaved } from '@/services/unsavedWork';
import { pass } from '@/testing';

import { deleteAccount, leaveDeletedAccount } from './leave';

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
  ['gone', null, ['no answer', 'signed out']],
  ['still there', 'token', ['no answer', 'failed']],
  ['left meanwhile', undefined, ['no answer']],
])('a deletion whose answer is lost with the signal, of an account that is %s', async (_, token, expected) => {
  simulatedDevice.clock.stop();
  setStringToMkkvStorage(USER_ID, 'ana');
  const offline = new Error('Network error');
  const ask = jest.spyOn(identity, 'freshToken').mockRejectedValue(offline);
  const heard: string[] = [];
  void deleteAccount({
    send: () => Promise.reject(offline),
    signOut: async () => heard.push('signed out') > 0,
    onNoAnswer: () => heard.push('no answer'),
    onFailure: () => heard.push('failed'),
  });
  await pass(10_000, 1000);
  expect([heard, isWorkUnsaved()]).toEqual([['no answer'], true]);
  if (token === undefined) setStringToMkkvStorage(USER_ID, 'ben');
  else ask.mockResolvedValue(token);
  await pass(10_000, 1000);
  expect([heard, isWorkUnsaved()]).toEqual([expected, false]);
});
