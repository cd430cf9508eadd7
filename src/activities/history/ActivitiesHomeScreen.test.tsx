import { StackActions } from '@react-navigation/native';
import { act, screen, waitFor, within } from '@testing-library/react';
import type { ComponentProps } from 'react';

import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';
import { usePendingActivitySelector } from '@/record/PendingActivityProvider';
import type { PendingActivity } from '@/running/recording/model';
import { navigationRef } from '@/services/navigation';
import { ROUTE_ACTIVITIES_HOME, ROUTE_ACTIVITIES_UNSYNCED, ROUTE_RECORD_STACK } from '@/services/routes';
import {
  GARMIN_AUTH_MIGRATION_LAST_SEEN,
  getStringFromMkkvStorage,
  getWorkoutIdsFromMmkvStorage,
  MkkvStorage,
  RECORD_ACTIVITY,
  RECORD_ACTIVITY_STATUS,
  setObjectToMkkvStorage,
  setPhoneWorkoutToMkkvStorage,
  setStringToMkkvStorage,
} from '@/services/store';
import { calls, openRouteNames, openRoutes, pass, press, renderScreen, server, settle, toast } from '@/testing';
import { ONE_DAY_MS, ONE_HOUR_MS } from '@/text/time';

import { keptRun, veteran } from '../../../e2e/screens/activities.ts';
import { accountOf, tell, type World } from '../../../e2e/support/world.ts';
import { ActivitiesHomeScreen } from './ActivitiesHomeScreen';
import { countPeriods } from './useHistory';

const pending = { current: null as PendingActivity | null, set: (_: PendingActivity) => {} };

function Home(props: ComponentProps<typeof ActivitiesHomeScreen>) {
  'use no memo';
  Object.assign(pending, {
    current: usePendingActivitySelector((state) => state.pendingActivity),
    set: usePendingActivitySelector((state) => state.setPendingActivity),
  });
  return <ActivitiesHomeScreen {...props} />;
}

async function show(options: Parameters<typeof renderScreen<typeof ROUTE_ACTIVITIES_HOME>>[2]) {
  const app = await renderScreen(ROUTE_ACTIVITIES_HOME, Home, options);
  await pass(10, 1);
  return app;
}

const lists = () => server.sent('GetAllActivitiesByDate');

/** Finding by role takes seconds on a screen of this size. */
const pressText = (text: string) => press(screen.getByText(text));

async function filter(type: string, value: string) {
  await pressText(type);
  await press(screen.getByTestId(`filter-option-${value}`));
  await press(screen.getByTestId('close-button'));
}

async function arrive(world: World, id: string, { as = 'ana', start = world.now, more = {} } = {}) {
  const workout = { ...keptRun(id, 'Fresh Run', start), ...more };
  await fetch('http://localhost:4100/w/main/rodWorkoutUpload', {
    method: 'POST',
    headers: { Authorization: `Bearer ${accountOf(world, as).idToken}` },
    body: JSON.stringify({ workoutId: '', workout, syncStrava: false }),
  });
}

async function comeBack(afterMs: number) {
  act(() => simulatedDevice.system.set({ appState: 'background' }));
  simulatedDevice.clock.set(clock.now() + afterMs);
  act(() => simulatedDevice.system.set({ appState: 'active' }));
  await settle();
}

test.each([
  [new Date(2021, 0, 1), 1, 5],
  [new Date(2026, 11, 31), 72, 314],
])('on %s the summaries count %d months and %d weeks', (date, numMonths, numWeeks) => {
  expect(countPeriods(+date)).toEqual({ numMonths, numWeeks });
});

test('the runs are in the runner’s unit from the first, whatever the phone’s country uses', async () => {
  simulatedDevice.locale.set({ tags: ['en-US'] });
  server.on('GetWorkoutsSummaries', () => new Promise(() => {}));
  await show({ as: 'ana' });
  expect(screen.queryAllByText(/\d ?km$/).length).toBeGreaterThan(0);
  expect(screen.queryAllByText(/\d ?mi$/)).toEqual([]);
});

test('a saved run clears the dates, and is asked for without the list, ever more seldom, until it is listed', async () => {
  // In January last year would hold runs.
  const { world } = await show({ as: 'ana', world: { now: '2027-07-01T12:00Z', config: { uploadSeconds: 0 } } });
  await filter('Year', '2026');
  screen.getByText('No activities to show');

  act(() => pending.set({ status: 'success', activityId: 'fresh', workoutId: '' }));
  await settle();
  expect(screen.queryByLabelText(/^Year: /)).toBeNull();
  const before = lists().length;
  const asked = () => server.sent('GetEditActivity').length;
  const askedWithin = async (ms: number) => {
    const earlier = asked();
    await pass(ms, 2500);
    return asked() - earlier;
  };
  expect([await askedWithin(12_500), await askedWithin(60_000), await askedWithin(60_000)]).toEqual([5, 5, 1]);
  expect(lists()).toHaveLength(before);
  screen.getByText('Activity syncing...');

  act(() => simulatedDevice.system.set({ appState: 'background' }));
  expect(await askedWithin(60_000)).toBe(0);
  act(() => simulatedDevice.system.set({ appState: 'active' }));
  await settle();

  await arrive(world!, 'fresh');
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  expect(await askedWithin(60_000)).toBe(0);
  screen.getByText('Activity syncing...');
  act(() => simulatedDevice.network.set({ state: 'online' }));
  await waitFor(() => expect(pending.current).toBeNull());
  expect(screen.queryByText('Activity syncing...')).toBeNull();
  await within(screen.getByTestId('total-activities')).findByText('9');
});

test('a run whose upload failed is not waited for, and leaves the filters to the runner', async () => {
  const { world } = await show({ as: 'ana' });
  act(() => pending.set({ status: 'failure', activityId: 'stuck', workoutId: '' }));
  const year = String(new Date(world!.now).getFullYear() - 1);
  await filter('Year', year);
  const before = lists().length;
  await pass(5000, 2500);
  expect(lists()).toHaveLength(before);
  screen.getByLabelText(`Year: ${year}`);
});

test.each(['on the list', 'elsewhere'])(
  'a run whose upload has failed is sent again: the runner is %s',
  async (place) => {
    const { world } = await show({ as: 'ana', world: { config: { uploadSeconds: 3 } } });
    await pass(250);
    if (place === 'elsewhere') act(() => navigationRef.dispatch(StackActions.push(ROUTE_ACTIVITIES_UNSYNCED)));
    act(() => {
      setPhoneWorkoutToMkkvStorage(keptRun('slow', 'Fresh Run', world!.now) as never);
      pending.set({ status: 'failure', activityId: 'slow', workoutId: '' });
    });
    await pass(250);
    // Its workout waits for it too.
    const awaited = { status: 'success', activityId: 'slow', workoutId: '' };
    await waitFor(() => expect([getWorkoutIdsFromMmkvStorage(), pending.current]).toEqual([[], awaited]));

    await tell(world!, 'clock', { advance: 3000 });
    if (place === 'elsewhere') act(() => navigationRef.goBack());
    await pass(2500);
    await waitFor(() => expect(pending.current).toBeNull());
    await waitFor(() => expect(server.sent('GetWeekDetail')).toHaveLength(1));
  },
);

test('the card of a finished run leads back to its save screen, whatever else is unsent', async () => {
  const { world } = await show({ as: 'ana' });
  act(() => {
    setPhoneWorkoutToMkkvStorage(keptRun('other', 'Old Run', world!.now) as never);
    setObjectToMkkvStorage(RECORD_ACTIVITY, { ...keptRun('fresh', 'Run', world!.now), type: 'RUN' } as never);
    setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, 'finished');
  });
  await pressText('Your activity is finished. Tap here to save it.');
  expect(openRouteNames()).toContain(ROUTE_RECORD_STACK);
});

test('a return to the screen asks for the totals only once it is painted', async () => {
  await show({ as: 'ana' });
  await pass(250);
  act(() => navigationRef.dispatch(StackActions.push(ROUTE_ACTIVITIES_UNSYNCED)));
  await settle();
  const totals = () => server.sent('GetPerformanceSummaries').length;
  const before = totals();
  act(() => navigationRef.goBack());
  await settle();
  expect(totals()).toBe(before);
  await pass(250);
  expect(totals()).toBe(before + 1);
});

test('days later the list reaches the new day, and keeps its rows without a signal', async () => {
  await show({ as: 'ana' });
  const cards = screen.getAllByTestId('activity-summary-card').length;
  server.answer = () => Promise.reject(new TypeError('Failed to fetch'));
  await comeBack(3 * ONE_DAY_MS);
  expect(lists().at(-1)?.endDate).toBeGreaterThan(clock.now());
  expect(screen.getAllByTestId('activity-summary-card')).toHaveLength(cards);
});

test('no service’s token is stored with the list', async () => {
  server.change = (key, value) => (key === 'accessToken' ? 'secret' : value);
  await show({ as: 'ana' });
  expect(MkkvStorage.getString('LAST_HISTORY')).toContain('accessToken');
  expect(MkkvStorage.getString('LAST_HISTORY')).not.toContain('secret');
});

test.each([
  ['the server', '2027-01-31T23:00:00Z', 2],
  ['the phone', '2027-02-01T04:00:00Z', 2],
])('a first run shows once a new day has begun for %s alone', async (_, now, hours) => {
  const { world } = await show({ as: 'new', world: { now, config: { uploadSeconds: 0 } } });
  screen.getByText('Record Run');
  await tell(world!, 'clock', { advance: hours * ONE_HOUR_MS });
  await arrive(world!, 'first', { as: 'new', start: world!.now + ONE_HOUR_MS });
  await comeBack(hours * ONE_HOUR_MS);
  screen.getByText('Fresh Run');
});

test('an older run that arrives shows among the rows already loaded', async () => {
  const { world } = await show({ ...veteran, world: { ...veteran.world, config: { uploadSeconds: 0 } } });
  await filter('Workout Type', 'PILATES');
  const start = world!.now - 200 * ONE_DAY_MS;
  await arrive(world!, 'old', { as: 'history', start, more: { type: 'PILATES' } });
  await comeBack(1000);
  screen.getByText('Fresh Run');
}, 60_000);

test('a rare type is found in a few large pages', async () => {
  await show(veteran);
  await filter('Workout Type', 'PILATES');
  screen.getAllByText('January 2021');
  expect(lists().length).toBeLessThan(15);
}, 60_000);

test('a page that fails while a type is searched for ends the wait', async () => {
  await show(veteran);
  server.on('GetAllActivitiesByDate', { status: 500 });
  await filter('Workout Type', 'PILATES');
  screen.getByText('Could not load activities');
});

test('failed summaries are no empty history', async () => {
  server.on('GetPerformanceSummaries', { status: 500 });
  await show({ as: 'new' });
  expect(screen.queryByText('Record Run')).toBeNull();
  server.on('GetPerformanceSummaries', undefined);
  await press('Refresh');
  await press('Record Run');
  expect(openRoutes().at(-1)).toMatchObject({ name: 'RecordActivityStack', params: { screen: 'RecordActivityHome' } });
});

test.each([
  ['activityCount', null],
  ['activityCount', 0],
  ['getPreviousWeeklySummaries', null],
  ['createdOn', null],
] as const)('runs are listed though the server answers %s with %s', async (field, answer) => {
  server.change = (key, value) => (key === field ? answer : value);
  await show({ as: 'ana' });
  expect(screen.getAllByTestId('activity-name').length).toBeGreaterThan(1);
});

describe("Garmin's prompt", () => {
  test.each([
    [7 * ONE_DAY_MS + ONE_HOUR_MS, true],
    [7 * ONE_DAY_MS - ONE_HOUR_MS, false],
  ])('after %d ms shows: %s, and its time is renewed', async (ago, shows) => {
    setStringToMkkvStorage(GARMIN_AUTH_MIGRATION_LAST_SEEN, String(new Date(Date.now() - ago)));
    await show({ as: 'history' });
    await pass(250);
    expect(!!screen.queryByText('Reconnect')).toBe(shows);
    expect(Date.parse(getStringFromMkkvStorage(GARMIN_AUTH_MIGRATION_LAST_SEEN)!)).toBeGreaterThan(
      clock.now() - 60_000,
    );
  });

  test('stays open after a failure, and opens the browser once Garmin is disconnected', async () => {
    const open = jest.spyOn(window, 'open').mockReturnValue(null);
    await show({ as: 'history' });
    await pass(250);
    server.on('UpdateToggleWatch', { status: 500 });
    await pressText('Reconnect');
    await pass(1000);
    expect([toast(), open.mock.calls]).toEqual(['Something went wrong, please try again', []]);

    server.on('UpdateToggleWatch', undefined);
    await pressText('Reconnect');
    expect(server.sent('UpdateToggleWatch').at(-1)).toEqual({ input: { watch: 'Garmin', enable: false } });
    await pass(750);
    const page = /\/app\/connect\/garmin\?redirectUrl=.+&userId=\w/;
    expect(open.mock.calls[0]?.[0]).toMatch(page);
    // The test's browser refuses the window, so the system's is asked.
    expect(calls('system', 'open')).toEqual([[expect.stringMatching(page)]]);
  });
});

test.each([
  ['ana', true],
  ['couch', false],
])('the score of %s shows: %s', async (as, shows) => {
  await show({ as, world: { accounts: { [as]: { activeWeek: 3, activities: [{ daysAgo: 0, hour: 0, week: 3 }] } } } });
  screen.getByTestId('all-time-stats');
  expect(!!screen.queryByText(/^(You can do it|Keep it going) \w+!$/)).toBe(shows);
});

test('a distance without a record opens by its type', async () => {
  await show({ as: 'ana' });
  await press(screen.getByTestId('pb-touchable-100km'));
  expect(openRoutes().at(-1)).toMatchObject({ params: { screen: 'UserPB', params: { pb: { id: 'HUNDREDKM' } } } });
});
