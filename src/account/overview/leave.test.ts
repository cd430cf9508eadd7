import type { AppClient } from '@/api';
import { simulatedDevice } from '@/platform/simulator';
import { getBooleanFromMkkvStorage, setStringToMkkvStorage, SIGN_OUT_PENDING, USER_ID } from '@/services/store';
import { isWorkUnsaved, sessionEnd } from '@/services/unsavedWork';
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
  ['gone', ['ana'], false, ['no answer', 'signed out']],
  ['still there', [], false, ['no answer', 'failed late']],
  ['still there, while only the session has ended', [], true, ['no answer', 'asked to sign in']],
  ['left meanwhile', undefined, false, ['no answer']],
])(
  'a deletion whose answer is lost with the signal, of an account that is %s',
  async (_, deleted, hasEnded, expected) => {
    simulatedDevice.clock.stop();
    setStringToMkkvStorage(USER_ID, 'ana');
    const offline = new Error('Network error');
    const query = jest.fn().mockRejectedValue(offline);
    const heard: string[] = [];
    sessionEnd.leave = hasEnded ? () => heard.push('asked to sign in') : undefined;
    void deleteAccount({
      client: { query } as unknown as AppClient,
      send: () => Promise.reject(offline),
      signOut: async () => heard.push('signed out') > 0,
      onNoAnswer: () => heard.push('no answer'),
      onFailure: (isLate) => heard.push(isLate ? 'failed late' : 'failed'),
    });
    await pass(10_000, 1000);
    expect([heard, isWorkUnsaved()]).toEqual([['no answer'], true]);
    if (deleted) query.mockResolvedValue({ data: { getDeletedUsers: deleted } });
    else setStringToMkkvStorage(USER_ID, 'ben');
    await pass(10_000, 1000);
    expect([heard, isWorkUnsaved()]).toEqual([expected, false]);
    sessionEnd.leave = undefined;
  },
);
