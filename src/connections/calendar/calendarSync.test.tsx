import { act } from '@testing-library/react';

import { navigateTo, navigationRef } from '@/services/navigation';
import { ROUTE_CALENDAR_SYNC, ROUTE_TODAY_HOME } from '@/services/routes';
import { calls, openRouteNames, pass, press, renderScreen, server, settle, toast } from '@/testing';

import { CalendarSyncScreen } from './CalendarSyncScreen';

const show = () => renderScreen(ROUTE_CALENDAR_SYNC, CalendarSyncScreen, { as: 'ana' });
const connected = { data: { toggleWatch: null } };

test('who leaves before the server answers isn’t taken elsewhere later', async () => {
  await show();
  let answer = (_: typeof connected) => {};
  server.on('UpdateToggleWatch', () => new Promise((resolve) => (answer = resolve)));
  await press('Connect calendar');
  await press('Maybe later');
  server.requests.length = 0;
  answer(connected);
  await settle();
  await pass(6000, 2000);
  expect([openRouteNames(), server.sent('GetConnecetdAppsInfo')]).toEqual([[], []]);
});

test('who has opened another screen by the time the calendar is there stays on it', async () => {
  await renderScreen(ROUTE_CALENDAR_SYNC, CalendarSyncScreen);
  let answer = (_: typeof connected) => {};
  server.on('UpdateToggleWatch', () => new Promise((resolve) => (answer = resolve)));
  await press('Connect calendar');
  act(() => navigateTo(navigationRef, ROUTE_TODAY_HOME));
  answer(connected);
  await settle();
  expect(calls('appAnalytics', 'logEvent')).toContainEqual(['mw_connect_watch', { watch: 'Calendar' }]);
  expect(openRouteNames()).toEqual([ROUTE_CALENDAR_SYNC, ROUTE_TODAY_HOME]);
});

test('a refusal is told, and the button can be pressed again', async () => {
  await show();
  server.on('UpdateToggleWatch', { status: 500 });
  await press('Connect calendar');
  expect(toast()).toBe('Unable to enable Calendar Syncing at this time');
  server.on('UpdateToggleWatch', undefined);
  await press('Connect calendar');
  expect(server.sent('UpdateToggleWatch')).toHaveLength(2);
});
