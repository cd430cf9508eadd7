import { act, screen } from '@testing-library/react';

import { browser } from '@/platform/browser';
import { simulatedDevice } from '@/platform/simulator';
import { addLogSink, type LogLine } from '@/services/logger';
import { ROUTE_RECORD_HOME, ROUTE_RECORD_PERMISSIONS, ROUTE_RECORD_STACK } from '@/services/routes';
import { RECORD_ACTIVITY_STATUS, setStringToMkkvStorage } from '@/services/store';
import { calls, openRoutes, press, renderScreen, server, settle, toast } from '@/testing';

import { RecordActivityPermissionScreen } from './RecordActivityPermissionScreen';

const show = (params?: { dayId?: string; treadmill?: boolean }, as?: string) =>
  renderScreen(ROUTE_RECORD_PERMISSIONS, RecordActivityPermissionScreen, { params, as });
const toggle = (name: string) => press(screen.getByTestId(`${name}-toggle`));
const isChecked = (name: string) => !!screen.queryByTestId(`${name}-toggle-checked`);
const canContinue = () => screen.getByTestId('continue-button').getAttribute('aria-disabled') !== 'true';

async function leaveAndReturn() {
  act(() => simulatedDevice.system.set({ appState: 'background' }));
  act(() => simulatedDevice.system.set({ appState: 'active' }));
  await settle();
}

test('a run outdoors needs location and motion, and location while in use stays enough', async () => {
  simulatedDevice.asked.set({ locationInUse: false, motion: false });
  await show({ dayId: 'day' });
  await toggle('location');
  expect([isChecked('location'), canContinue()]).toEqual([true, false]);
  await toggle('motion');
  await leaveAndReturn();
  await press('Continue');
  expect(openRoutes()).toEqual([
    { name: ROUTE_RECORD_STACK, params: { screen: ROUTE_RECORD_HOME, params: { dayId: 'day' } } },
  ]);
});

test('a treadmill needs nothing', async () => {
  simulatedDevice.permissions.set({ locationInUse: 'blocked', motion: 'blocked' });
  await show({ treadmill: true });
  await press('Continue');
  expect(openRoutes()).toMatchObject([{ params: { screen: 'RecordTreadmillHome' } }]);
});

test('a run that is over can be saved without them', async () => {
  simulatedDevice.permissions.set({ locationInUse: 'blocked' });
  await show();
  act(() => setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, 'finished'));
  await press('Continue');
  expect(openRoutes()).toMatchObject([{ params: { screen: ROUTE_RECORD_HOME } }]);
});

test('an Android without the motion permission has no card for it, and notifications are optional', async () => {
  simulatedDevice.phone.set({ platform: 'android', apiLevel: 28 });
  simulatedDevice.permissions.set({ motion: 'unavailable', notifications: 'blocked' });
  await show();
  await toggle('notifications');
  screen.getByText('Notifications are off');
  expect([screen.queryByTestId('motion-toggle'), screen.queryByText('Apple Health')]).toEqual([null, null]);
  expect([isChecked('notifications'), canContinue()]).toEqual([false, true]);
});

test.each(['inactive', 'paused'] as const)('with a run %s, what was blocked counts on the way back', async (status) => {
  simulatedDevice.permissions.set({ motion: 'blocked' });
  await show();
  act(() => setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, status));
  await toggle('motion');
  screen.getByText('Motion and Fitness services are off');
  await press('Settings');
  expect(calls('permissions', 'openSettings')).toHaveLength(1);
  simulatedDevice.permissions.set({ motion: 'granted' });
  await leaveAndReturn();
  expect([isChecked('motion'), canContinue()]).toEqual([true, true]);
});

test('Apple Health that refuses to ask is explained', async () => {
  simulatedDevice.fail('healthStore.ask', 'Restricted');
  await show();
  await press(screen.getByRole('switch', { name: 'Apple Health' }));
  screen.getByText('Apple Health services are off');
});

describe('Strava', () => {
  const BOTH = 'read,activity:write,activity:read_all';
  const granting = (scope: string) => async () => ({ authorizationCode: 'secret', codeVerifier: '', scopes: [scope] });
  const failing = (message: string) => () => Promise.reject(new Error(message));

  async function connect(authorise: typeof browser.authorise) {
    const lines: LogLine[] = [];
    jest.spyOn(browser, 'authorise').mockImplementation(authorise);
    const stop = addLogSink((line) => lines.push(line));
    await toggle('strava');
    stop();
    expect(JSON.stringify(lines)).not.toContain('secret');
    return lines.filter(({ level }) => level === 'error').map(({ text }) => text);
  }

  test('is connected once', async () => {
    server.on('UpdateToggleWatch', { data: { toggleWatch: null } });
    await show({}, 'miles');
    await connect(granting(BOTH));
    await toggle('strava');
    expect(server.sent('UpdateToggleWatch')).toEqual([
      { input: { watch: 'Strava', enable: true, authorizationCode: 'secret', scopes: BOTH, isStravaV2: true } },
    ]);
    expect(isChecked('strava')).toBe(true);
    expect(calls('appAnalytics', 'logEvent')).toContainEqual(['mw_connect_watch', { watch: 'Strava' }]);
  });

  test.each([
    ['a scope that is missing', granting('read,activity:write'), []],
    ['a cancel', failing('Closed (error -3)'), []],
    ['a refusal', failing('access_denied'), ['Strava oauth2 failed']],
  ])('stays off after %s', async (_, authorise, errors) => {
    await show({}, 'miles');
    expect(await connect(authorise)).toEqual(errors);
    expect([isChecked('strava'), server.sent('UpdateToggleWatch')]).toEqual([false, []]);
  });

  test('stays off, and says so, when the backend doesn’t get the code', async () => {
    await show({}, 'miles');
    server.answer = () => Promise.reject(new TypeError('Failed to fetch'));
    await connect(granting(BOTH));
    expect([isChecked('strava'), toast()]).toEqual([false, 'Unable to sync to Strava at this time']);
  });
});
