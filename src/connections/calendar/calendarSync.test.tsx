import { act } from '@testing-library/react';

import { random } from '@/platform/random';
import { navigateTo, navigationRef } from '@/services/navigation';
import { ROUTE_CALENDAR_SYNC, ROUTE_CONNECTED_APPS_SETUP, ROUTE_TODAY_HOME } from '@/services/routes';
import { calls, openRouteNames, pass, press, renderScreen, server, settle, toast } from '@/testing';

import { ConnectedAppSetupScreen } from '../setup/ConnectedAppSetupScreen';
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

test('Google’s page stays away from those who have left before a slow line could tell where it is', async () => {
  await renderScreen(ROUTE_CONNECTED_APPS_SETUP, ConnectedAppSetupScreen, {
    as: 'ana',
    params: { watch: 'GoogleCalendar' },
  });
  jest.spyOn(random, 'sha256').mockResolvedValue('proof');
  const openPage = jest.spyOn(window, 'open').mockReturnValue(null);
  const { fetch: send } = globalThis;
  let goOn = () => {};
  globalThis.fetch = async (...request) => {
    if (String(request[0]).includes('openid-configuration')) await new Promise<void>((resolve) => (goOn = resolve));
    return send(...request);
  };
  await press('Connect Google Calendar');
  act(() => navigateTo(navigationRef, ROUTE_TODAY_HOME));
  goOn();
  await settle();
  expect(openPage).not.toHaveBeenCalled();
});
