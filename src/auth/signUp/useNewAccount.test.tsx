import { act } from '@testing-library/react';

import type { ServerAnswer } from '@/api/testing/server';
import { productAnalytics } from '@/platform/analytics';
import { MkkvStorage } from '@/services/store';
import { calls, renderHookInApp, server } from '@/testing';

import { useNewAccount } from './useNewAccount';

const authenticateUser = jest.fn();

const withOrder = (activeOrder: string | null): ServerAnswer => ({
  data: { userProfile: { __typename: 'User', id: 'User.id', activeOrder } },
});

async function goOn(answer: ServerAnswer) {
  server.on('GetUserActiveOrder', answer);
  const { result } = await renderHookInApp(useNewAccount, { auth: { authenticateUser } });
  await act(() => {
    MkkvStorage.set('USER_ID', 'new');
    return result.current('Google');
  });
}

beforeEach(() => {
  jest.restoreAllMocks();
  authenticateUser.mockClear();
  MkkvStorage.set('PUSH_NOTIFICATIONS_ASKED_KEY', true);
  MkkvStorage.set('ONELINK_PLAN_REFERRAL_CODE', 'R1');
});

const kept = () => ({
  userId: MkkvStorage.getString('USER_ID'),
  asked: MkkvStorage.getBoolean('PUSH_NOTIFICATIONS_ASKED_KEY'),
  referral: MkkvStorage.getString('ONELINK_PLAN_REFERRAL_CODE'),
  method: MkkvStorage.getString('ONBOARDING_SIGN_UP_METHOD'),
});

it('lets a runner in whose account has a plan, and changes nothing', async () => {
  await goOn(withOrder('order'));
  expect(authenticateUser).toHaveBeenCalledWith({ state: 'AUTHENTICATED' });
  expect(calls('analytics', 'track')).toEqual([]);
  expect(kept()).toEqual({ userId: 'new', asked: true, referral: 'R1', method: undefined });
});

it.each([
  ['no plan', withOrder(null), () => {}],
  ['an unknown plan', { status: 500 }, () => {}],
  [
    'no plan and failing analytics',
    withOrder(null),
    () => {
      throw new Error('Full');
    },
  ],
])('with %s the runner comes to the questionnaire, as a new one on this phone', async (_name, order, flushing) => {
  jest.spyOn(productAnalytics, 'flush').mockImplementation(flushing);
  await goOn(order);
  expect(authenticateUser).toHaveBeenCalledWith({ state: 'ONBOARDING' });
  expect(calls('analytics', 'track')).toEqual([['User Signed Up', { method: 'Google' }]]);
  expect(calls('supportChat', 'logEvent')).toHaveLength(1);
  expect(kept()).toEqual({ userId: 'new', asked: undefined, referral: 'R1', method: 'Google' });
});
