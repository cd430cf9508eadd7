import { getBooleanFromMkkvStorage, SIGN_OUT_PENDING } from '@/services/store';

import { leaveDeletedAccount } from './leave';

test('an app that ends right after the deletion signs out at its next start', () => {
  const signOut = jest.fn(async () => true);
  void leaveDeletedAccount(signOut);
  expect([getBooleanFromMkkvStorage(SIGN_OUT_PENDING), signOut.mock.calls.length]).toEqual([true, 0]);
});
