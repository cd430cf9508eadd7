import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';

import * as api from '@/api';
import { AnalyticsContext } from '@/services/analytics/context';
import { AuthContext } from '@/services/authContext';
import type { AuthContextValue } from '@/services/authRef';
import { MkkvStorage } from '@/services/store';

import { useNewAccount } from './useNewAccount';

jest.mock('@/api', () => ({ useGetUserActiveOrderLazyQuery: jest.fn() }));

const authenticateUser = jest.fn();
const track = jest.fn();
const flush = jest.fn();

async function goOn(activeOrder: () => Promise<string | null>) {
  const getOrder = async () => ({ data: { userProfile: { activeOrder: await activeOrder() } } });
  (api.useGetUserActiveOrderLazyQuery as jest.Mock).mockReturnValue([getOrder]);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AnalyticsContext value={{ track, flush } as never}>
      <AuthContext value={{ authenticateUser } as unknown as AuthContextValue}>{children}</AuthContext>
    </AnalyticsContext>
  );
  const { result } = renderHook(useNewAccount, { wrapper });
  await act(() => result.current('Google'));
}

beforeEach(() => {
  jest.clearAllMocks();
  MkkvStorage.set('USER_ID', 'new');
  MkkvStorage.set('PUSH_NOTIFICATIONS_ASKED_KEY', true);
  MkkvStorage.set('ONELINK_PLAN_REFERRAL_CODE', 'R1');
  MkkvStorage.delete('ONBOARDING_SIGN_UP_METHOD');
});

const kept = () => ({
  userId: MkkvStorage.getString('USER_ID'),
  asked: MkkvStorage.getBoolean('PUSH_NOTIFICATIONS_ASKED_KEY'),
  referral: MkkvStorage.getString('ONELINK_PLAN_REFERRAL_CODE'),
  method: MkkvStorage.getString('ONBOARDING_SIGN_UP_METHOD'),
});

it('lets a runner in whose account has a plan, and changes nothing', async () => {
  await goOn(async () => 'order');
  expect(authenticateUser).toHaveBeenCalledWith({ state: 'AUTHENTICATED' });
  expect(track).not.toHaveBeenCalled();
  expect(kept()).toEqual({ userId: 'new', asked: true, referral: 'R1', method: undefined });
});

it.each([
  ['no plan', async () => null, () => {}],
  ['an unknown plan', () => Promise.reject(new Error('500')), () => {}],
  [
    'no plan and failing analytics',
    async () => null,
    () => {
      throw new Error('Full');
    },
  ],
])('with %s the runner comes to the questionnaire, as a new one on this phone', async (_name, order, flushing) => {
  flush.mockImplementation(flushing);
  await goOn(order);
  expect(authenticateUser).toHaveBeenCalledWith({ state: 'ONBOARDING' });
  expect(track).toHaveBeenCalledWith('User Signed Up', { method: 'Google' }, true);
  expect(kept()).toEqual({ userId: 'new', asked: undefined, referral: 'R1', method: 'Google' });
});
