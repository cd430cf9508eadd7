import { act, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { navigationRef } from '@/services/navigation';
import { ROUTE_ACCOUNT_MY_SHOES, ROUTE_SUPPORT_HOME, type RouteParams } from '@/services/routes';
import { calls, pass, press, renderScreen, settle } from '@/testing';

import { SupportHome } from './SupportHome';

const show = (params?: RouteParams[typeof ROUTE_SUPPORT_HOME], as = 'new') =>
  renderScreen(ROUTE_SUPPORT_HOME, SupportHome, { as, params });

const openings = () => calls('supportChat', 'openHome').length;

test('the chat opens although the phone can’t be registered', async () => {
  await show();
  simulatedDevice.fail('notifications.register', 'No push service');
  await press(/^Customer support/);
  expect(openings()).toBe(1);
});

test.each(['Enable', 'Not now'])(
  'before the first chat it asks about notifications; after "%s" the chat follows',
  async (answer) => {
    simulatedDevice.permissions.set({ notifications: 'denied' });
    await show();
    await press(/^Customer support/);
    expect(openings()).toBe(0);
    await press(answer);
    expect(openings()).toBe(1);
    await press(/^Customer support/);
    expect(openings()).toBe(2);
  },
);

test('a notification that is pressed in front of the question leads where it says, and not into the chat', async () => {
  simulatedDevice.permissions.set({ notifications: 'denied' });
  await show();
  await press(/^Customer support/);
  act(() => {
    simulatedDevice.notifications.press({});
    navigationRef.navigate(ROUTE_ACCOUNT_MY_SHOES);
  });
  await pass(1000);
  expect([screen.queryByText('Not now'), openings()]).toEqual([null, 0]);
});

test('links open the chat, an article or a collection, each time', async () => {
  await show({ action: 'intercomSupport' });
  expect(openings()).toBe(1);
  for (const params of [
    { deep_link_sub1: 'chat' },
    { deep_link_sub1: 'collection-plan-2' },
    { id: '7' },
    { id: '7' },
  ]) {
    act(() => navigationRef.setParams(params));
    await settle();
  }
  act(() => navigationRef.setParams({ deep_link_sub1: 'collection-' }));
  await settle();
  expect([openings(), calls('supportChat', 'openCollection'), calls('supportChat', 'openArticle')]).toEqual([
    2,
    [['plan']],
    [['7'], ['7']],
  ]);
});

test('whoever is blocked from the chat still finds help', async () => {
  await show({ action: 'intercomSupport' }, 'social');
  screen.getByText('Your training plan');
  expect(screen.queryByText('Customer support')).toBeNull();
  expect(screen.queryByText('Report a problem')).toBeNull();
  act(() => navigationRef.setParams({ deep_link_sub1: 'chat' }));
  await settle();
  expect(calls('supportChat', 'openHome')).toHaveLength(0);
});
