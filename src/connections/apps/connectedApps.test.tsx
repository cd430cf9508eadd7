import '@/platform/healthConnect';

import { act, screen, within } from '@testing-library/react';

import { GetConnecetdAppsInfoDocument } from '@/api';
import { simulatedDevice } from '@/platform/simulator';
import {
  ROUTE_ACCOUNT_CONNECTED_APPS,
  ROUTE_CONNECTED_APPS_SETUP,
  ROUTE_CONNECTED_APPS_SETUP_STACK,
  ROUTE_GARMIN_USER_EDUCATION,
} from '@/services/routes';
import { calls, openRoutes, press, renderScreen, server, settle, toast } from '@/testing';

import type { RunnerWishes } from '../../../server/dev/newWorld.ts';
import { GarminEducationScreen } from '../garmin/GarminEducationScreen';
import { ConnectedAppsScreen } from './ConnectedAppsScreen';

const show = (ana: RunnerWishes = {}, flags: Record<string, boolean> = {}) =>
  renderScreen(ROUTE_ACCOUNT_CONNECTED_APPS, ConnectedAppsScreen, { as: 'ana', world: { accounts: { ana } }, flags });

const theSwitch = (name: string) => screen.getByRole('switch', { name });
const isOn = (name: string) => theSwitch(name).getAttribute('aria-checked') === 'true';
const isDisabled = (name: string) => theSwitch(name).getAttribute('aria-disabled') === 'true';
const toggle = (name: string) => press(theSwitch(name));

test('nothing can be switched before the runner’s connections are known, and a failure says so', async () => {
  server.on('GetConnecetdAppsInfo', () => new Promise(() => {}));
  const { unmount } = await show({ connections: { strava: true } });
  expect(['Strava', 'Calendar Sync', 'Apple Watch', 'Garmin'].map(isDisabled)).toEqual([true, true, true, true]);
  unmount();

  server.on('GetConnecetdAppsInfo', { status: 500 });
  await show();
  server.on('GetConnecetdAppsInfo', undefined);
  await press('Refresh');
  expect(isDisabled('Strava')).toBe(false);
});

test('a service that can’t be let go shows as connected again', async () => {
  await show({ connections: { coros: true } });
  await toggle('Coros');
  server.on('UpdateToggleWatch', { status: 500 });
  await press('Switch off');
  expect([isOn('Coros'), toast()]).toEqual([true, 'Unable to sync to COROS at this time']);
  await toggle('Suunto');
  expect(openRoutes().at(-1)).toMatchObject({
    name: ROUTE_CONNECTED_APPS_SETUP_STACK,
    params: { screen: ROUTE_CONNECTED_APPS_SETUP, params: { watch: 'Suunto' } },
  });
});

test('Garmin’s late answer leaves the question alone that its runner has opened meanwhile', async () => {
  await show({ connections: { garmin: true, strava: true } });
  let answer = (_: { status: number }) => {};
  server.on('UpdateToggleWatch', () => new Promise((resolve) => (answer = resolve)));
  await toggle('Garmin');
  await press('Switch off');
  await press('Not now');
  await toggle('Strava');
  const button = screen.getByRole('button', { name: 'Switch off' });
  expect(button.getAttribute('aria-busy')).not.toBe('true');
  answer({ status: 500 });
  await settle();
  expect([isOn('Garmin'), toast()]).toEqual([true, 'Something went wrong, please try again']);
  screen.getByText('Disconnect from Strava?');
});

test('the calendar shows nothing of the past, the plan’s workouts, or all', async () => {
  await show({ connections: { calendar: true } });
  const [plan, all] = ['Sync Past Plan Workouts', 'Sync All Past Workouts'] as const;
  const state = () => [isOn(plan), isDisabled(plan), isOn(all)];
  expect(state()).toEqual([true, true, true]);
  await toggle(all);
  expect(state()).toEqual([true, false, false]);
  await toggle(plan);
  expect(state()).toEqual([false, false, false]);
  await toggle(all);
  const modes = server.sent('UpdateCalendarSyncingSettings').map(({ input }) => input as object);
  expect(modes).toEqual(['PLAN_ONLY', 'NONE', 'ALL'].map((mode) => ({ completedActivitySyncMode: mode })));
});

test('each watch keeps its own paces', async () => {
  await show({ connections: { garmin: true, coros: true } });
  const [garmin] = screen.getAllByRole('button', { name: /^Outdoor \/ Treadmill/ });
  await press(garmin!);
  await press(within(screen.getByRole('dialog')).getByRole('radio', { name: 'Treadmill' }));
  expect(server.sent('UpdateWatchesSpeedUom')).toEqual([{ input: { garmin: 'TREADMILL' } }]);
  const rows = screen.getAllByRole('button', { name: /^Outdoor \/ Treadmill/ }).map((row) => row.textContent);
  expect(rows).toEqual(['Outdoor / TreadmillTreadmill', 'Outdoor / TreadmillOutdoor']);
});

test('the way back from Garmin’s tour doesn’t lead into it again', async () => {
  await renderScreen(ROUTE_GARMIN_USER_EDUCATION, GarminEducationScreen, { as: 'ana' });
  const beneath = openRoutes().length - 1;
  await press('Close');
  expect(openRoutes().slice(beneath)).toMatchObject([{ name: ROUTE_ACCOUNT_CONNECTED_APPS }]);
});

describe('the Apple Watch', () => {
  test('needs a plan', async () => {
    await show({ plan: null });
    await toggle('Apple Watch');
    screen.getByText('Please create a plan before continuing');
  });

  test('needs a plan with the newer steps, which is built at once', async () => {
    const { client } = await show();
    const query = { query: GetConnecetdAppsInfoDocument, fetchPolicy: 'cache-only' } as const;
    const { data } = await client.query(query);
    const older = JSON.parse(JSON.stringify(data), (key, value) => (key === 'stepsV2' ? null : value));
    act(() => void client.writeQuery({ ...query, data: older }));
    await settle();
    await toggle('Apple Watch');
    server.on('MigrateOrdersToV2', { status: 500 });
    await press('Update plan');
    screen.getByText('Something went wrong, please try again');
    server.on('MigrateOrdersToV2', {
      data: { migrateOrdersToV2: { __typename: 'Order', id: 'order', status: 'PENDING' } },
    });
    await press('Update plan');
    screen.getByTestId('order-loading-screen');
  });

  test('is let go without a question, and emptied', async () => {
    simulatedDevice.watch.set({ isPaired: true, isAppInstalled: true });
    await show({ connections: { appleWatch: true } });
    expect(simulatedDevice.watch.get().context).toHaveProperty('key');
    await toggle('Apple Watch');
    expect([isOn('Apple Watch'), simulatedDevice.watch.get().context]).toEqual([false, {}]);
  });

  test('says what is wrong with its connection', async () => {
    await show({ connections: { appleWatch: true } });
    await press('Connection Status');
    expect(openRoutes().at(-1)?.name).toBe('AppleWatchConnectivityStatus');
  });
});

test('runs are imported once Apple Health may be read', async () => {
  await show({}, { apple_health_permissions: true });
  simulatedDevice.healthStore.addRun({ id: 'run' });
  expect(isDisabled('Import Completed Workouts')).toBe(true);
  await toggle('Apple Health');
  expect([isOn('Apple Health'), isDisabled('Apple Health')]).toEqual([true, true]);
  await toggle('Import Completed Workouts');
  await settle();
  expect(isOn('Import Completed Workouts')).toBe(true);
  expect(calls('appAnalytics', 'logEvent')).toContainEqual(['mw_connect_watch', { watch: 'AppleFitness' }]);
});

test.each([
  [{ availability: 'unavailable' }, undefined, undefined],
  [{ availability: 'needsUpdate' }, true, 'Download or update Health Connect app to enable syncing.'],
  [{ canStart: false }, true, 'Failed to connect to Health Connect. Please try again after restarting the app.'],
  [{}, false, 'Enable Health Connect to sync your activities recorded on wear OS devices.'],
] as const)('Health Connect as %j', async (state, isOff, text) => {
  simulatedDevice.phone.set({ platform: 'android', apiLevel: 35 });
  simulatedDevice.healthConnect.set(state);
  await show({}, { health_connect_sync: true });
  if (!text) return expect(screen.queryByText('Health Connect')).toBeNull();
  screen.getByText(text);
  expect(isDisabled('Health Connect')).toBe(isOff);
});

test('Health Connect needs every permission, and gives them back', async () => {
  simulatedDevice.phone.set({ platform: 'android', apiLevel: 35 });
  simulatedDevice.healthConnect.set({ allows: 'some' });
  await show({}, { health_connect_sync: true });
  await toggle('Health Connect');
  expect([isOn('Health Connect'), toast()]).toEqual([false, expect.stringContaining('allow all permissions')]);
  simulatedDevice.healthConnect.set({ allows: 'all' });
  await toggle('Health Connect');
  expect(isOn('Health Connect')).toBe(true);
  await toggle('Health Connect');
  await press('Disable');
  expect([isOn('Health Connect'), simulatedDevice.healthConnect.get().readable]).toEqual([false, []]);
});
