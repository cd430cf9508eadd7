import { act, screen } from '@testing-library/react';

import { navigateTo, navigationRef } from '@/services/navigation';
import { ROUTE_COMMUNITY_POST, ROUTE_TODAY_HOME } from '@/services/routes';
import { press, renderInApp, renderScreen, server, settle } from '@/testing';

import { useWelcomeBackActions } from './useWelcomeBackActions';
import { WelcomeBackScreen } from './WelcomeBackScreen';

const actions = { continuePlanLoading: false, onContinuePlan: jest.fn(), onStartNewPlan: jest.fn() };

test('a plan is restarted once, after a warning', async () => {
  let finish = () => {};
  const onRestartPlan = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  await renderInApp(<WelcomeBackScreen {...actions} onRestartPlan={onRestartPlan} />);

  await press('Restart current plan');
  expect(onRestartPlan).not.toHaveBeenCalled();
  await press('OK');
  await press('OK');
  await press('Cancel');
  expect(onRestartPlan).toHaveBeenCalledTimes(1);

  // It failed: the runner can try again, or leave it.
  await act(async () => finish());
  await press('OK');
  expect(onRestartPlan).toHaveBeenCalledTimes(2);
  await act(async () => finish());
  await press('Cancel');
  expect(screen.queryByText('Are you sure?')).toBeNull();
});

test('without a plan there is none to restart', async () => {
  await renderInApp(<WelcomeBackScreen {...actions} onRestartPlan={jest.fn()} />, { as: 'new' });
  screen.getByText('Start new plan');
  expect(screen.queryByText('Restart current plan')).toBeNull();
});

test.each([
  ['leads to its introduction', false, 1],
  ['takes nobody away from another screen', true, 0],
])('a restart that is answered late %s', async (_, hasLeft, times) => {
  const setAuthState = jest.fn();
  const Home = ({ navigation }: { navigation: Parameters<typeof useWelcomeBackActions>[0]['navigation'] }) => (
    <WelcomeBackScreen {...useWelcomeBackActions({ navigation })} />
  );
  await renderScreen(ROUTE_TODAY_HOME, Home, { as: 'ana', auth: { setAuthState } });
  let answer = () => {};
  server.on('RestartCurrentPlan', () => new Promise((resolve) => (answer = () => resolve(undefined))));
  await press('Restart current plan');
  await press('OK');
  if (hasLeft) act(() => navigateTo(navigationRef, ROUTE_COMMUNITY_POST, { postId: 'post' }));
  answer();
  await settle();
  expect(setAuthState).toHaveBeenCalledTimes(times);
});
