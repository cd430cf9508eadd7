import { act, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';

import { simulatedDevice } from '@/platform/simulator';
import { usePendingActivitySelector } from '@/record/PendingActivityProvider';
import { useKeptPendingActivity } from '@/record/useKeptPendingActivity';
import { navigationRef } from '@/services/navigation';
import { ROUTE_STRENGTH_STACK, ROUTE_TODAY_HOME, ROUTE_TRAIN_WEEK_DETAIL } from '@/services/routes';
import {
  AF_RACE_REFER_PLAN_ID,
  MkkvStorage,
  ONELINK_PLAN_REFERRAL_CODE,
  RECORD_ACTIVITY_STATUS,
  setSharePlanDeepLinkParamsToMkkvStorage,
  setStringToMkkvStorage,
} from '@/services/store';
import {
  calls,
  openRouteNames,
  openRoutes,
  pass,
  press,
  renderHookInApp,
  renderScreen,
  server,
  settle,
} from '@/testing';

import { keptRun } from '../../../e2e/screens/activities.ts';
import { nextRunOf } from '../../../e2e/screens/record.ts';
import { accountOf, ask } from '../../../e2e/support/world.ts';
import type { WorldWishes } from '../../../server/dev/newWorld.ts';
import { TodayHome } from '../today/TodayHome';
import { TrainWeekDetailScreen } from '../week/TrainWeekDetailScreen';
import { takeDueMessage } from './messages/dueMessage';
import { checkForSpecialDayToday } from './messages/specialDays';

const showToday = (as = 'ana', world?: WorldWishes) => renderScreen(ROUTE_TODAY_HOME, TodayHome, { as, world });
const showWeek = () =>
  renderScreen(ROUTE_TRAIN_WEEK_DETAIL, TrainWeekDetailScreen, { as: 'ana', flags: { today_screen: false } });

async function leaveAndReturn() {
  act(() => simulatedDevice.system.set({ appState: 'background' }));
  act(() => simulatedDevice.system.set({ appState: 'active' }));
  await settle();
  await pass(1000, 500);
}

test.each([
  ['Today', showToday],
  ['the week', showWeek],
])('%s as home follows referrals', async (_, show) => {
  setStringToMkkvStorage(ONELINK_PLAN_REFERRAL_CODE, 'plan');
  await show();
  await pass(500);
  expect(openRoutes()[1]?.params).toMatchObject({ screen: 'ReferralPlanCreateOnboarding', params: { planId: 'plan' } });

  setStringToMkkvStorage(AF_RACE_REFER_PLAN_ID, 'race');
  await leaveAndReturn();
  expect(openRoutes()[1]?.params).toMatchObject({ screen: 'RaceOverview', params: { raceIds: ['race'] } });
});

describe('notifications', () => {
  // Nothing else asks about them then.
  const notificationSettings = {
    support: false,
    community: false,
    workouts: false,
    activities: false,
    whatsNew: false,
  };
  const withoutMessages = { accounts: { ana: { profile: { notificationSettings } } } };
  const questions = () => calls('permissions', 'ask').filter(([permission]) => permission === 'notifications').length;

  test('home asks about them once there is a plan, and never again, nor over a run', async () => {
    simulatedDevice.permissions.set({ notifications: 'denied' });
    let sendPlan = () => {};
    server.on('GetWeekDetail', () => new Promise((resolve) => (sendPlan = () => resolve(undefined))));
    await showToday('ana', withoutMessages);
    act(() => setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, 'active'));
    sendPlan();
    await settle();
    const asked = [questions()];
    act(() => setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, 'inactive'));
    for (let visit = 0; visit < 2; visit += 1) {
      act(() => navigationRef.navigate(ROUTE_STRENGTH_STACK as never));
      act(() => navigationRef.goBack());
      await settle();
      asked.push(questions());
    }
    expect(asked).toEqual([0, 1, 1]);
  });

  test('who has no plan yet is asked by the questions that lead to it', async () => {
    await showToday('new');
    expect(questions()).toBe(0);
  });
});

test('a link’s race that comes late opens over the home screen, but over nothing else', async () => {
  await showToday();
  await pass(1000, 500);
  act(() => setStringToMkkvStorage(AF_RACE_REFER_PLAN_ID, 'race'));
  expect(openRoutes()[1]?.params).toMatchObject({ screen: 'RaceOverview', params: { raceIds: ['race'] } });

  act(() => setStringToMkkvStorage(ONELINK_PLAN_REFERRAL_CODE, 'plan'));
  expect(openRoutes()[1]?.params).toMatchObject({ screen: 'RaceOverview' });
});

test('what only a signal can show waits for it, and isn’t in the way at each return', async () => {
  await showToday();
  await pass(1000, 500);
  act(() => {
    simulatedDevice.network.set({ state: 'offline' });
    setSharePlanDeepLinkParamsToMkkvStorage({ param: 'code', action: 'refer' });
  });
  await pass(500);
  expect(openRoutes()[1]?.params).toMatchObject({ screen: 'OnboardingSharePlan' });
  act(() => navigationRef.goBack());
  await leaveAndReturn();
  expect(openRoutes()).toHaveLength(1);

  act(() => simulatedDevice.network.set({ state: 'online' }));
  await pass(500);
  expect(openRoutes()[1]?.params).toMatchObject({ screen: 'OnboardingSharePlan' });
});

test('nothing that is due at the start covers a run; it comes afterwards', async () => {
  simulatedDevice.phone.set({ version: '6.14.1' });
  setStringToMkkvStorage(ONELINK_PLAN_REFERRAL_CODE, 'plan');
  simulatedDevice.clock.stop();
  await showToday();
  act(() => setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, 'active'));
  await pass(1000, 500);
  expect(openRoutes()).toHaveLength(1);
  expect(screen.queryByText('Better handling of duplicate activities')).toBeNull();

  act(() => setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, 'inactive'));
  await leaveAndReturn();
  expect(openRoutes()[1]?.params).toMatchObject({ screen: 'ReferralPlanCreateOnboarding' });
});

test('a link’s race doesn’t lie over a strength session; it comes afterwards', async () => {
  await showToday();
  await pass(1000, 500);
  act(() => navigationRef.navigate(ROUTE_STRENGTH_STACK as never));
  setStringToMkkvStorage(AF_RACE_REFER_PLAN_ID, 'race');
  await leaveAndReturn();
  expect(openRouteNames().at(-1)).toBe(ROUTE_STRENGTH_STACK);

  act(() => navigationRef.goBack());
  await leaveAndReturn();
  expect(openRoutes()[1]?.params).toMatchObject({ screen: 'RaceOverview' });
});

test('a return refreshes the plan, the weather and a paired watch, but not under a recording', async () => {
  simulatedDevice.watch.set({ isPaired: true, isAppInstalled: true });
  await showToday('ana', { accounts: { ana: { connections: { appleWatch: true } } } });
  server.requests.length = 0;
  await leaveAndReturn();
  expect(server.asked()).toEqual(expect.arrayContaining(['GetWeekDetail', 'GetUserWeather', 'GetAppleWatchWorkouts']));

  server.requests.length = 0;
  act(() => setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, 'active'));
  await leaveAndReturn();
  expect(server.asked()).toEqual([]);
});

test('a run that was sent before the app ended comes into the plan once the server lists it, by small questions', async () => {
  const former = await renderHookInApp(() => {
    useKeptPendingActivity();
    return usePendingActivitySelector((uploads) => uploads.setPendingActivity);
  });
  act(() => former.result.current({ activityId: 'run', workoutId: 'day', status: 'success' }));
  former.unmount();

  const Restarted = (props: ComponentProps<typeof TodayHome>) => {
    useKeptPendingActivity();
    return <TodayHome {...props} />;
  };
  const { world } = await renderScreen(ROUTE_TODAY_HOME, Restarted, {
    as: 'ana',
    // A Tuesday, on which she runs.
    world: {
      now: Date.parse('2026-06-09T12:00:00Z'),
      config: { uploadSeconds: 0 },
      accounts: { ana: { nextRuns: ['hills'] } },
    },
  });
  await pass(7500, 2500);
  const plans = server.sent('GetWeekDetail').length;
  expect(server.sent('GetEditActivity')).toHaveLength(2);

  const { dayId: workoutId } = await nextRunOf({ ask: (query) => ask(world!, 'ana', query), now: world!.now });
  await fetch('http://localhost:4100/w/main/rodWorkoutUpload', {
    method: 'POST',
    headers: { Authorization: `Bearer ${accountOf(world!, 'ana').idToken}` },
    body: JSON.stringify({ workoutId, workout: keptRun('run', 'Up and down', world!.now), syncStrava: false }),
  });
  expect(screen.queryByText('30:00')).toBeNull();
  // The signal is lost before the plan has come.
  server.on('GetWeekDetail', { status: 503 });
  await pass(10_000, 2500);
  expect([server.sent('GetEditActivity').length, server.sent('GetWeekDetail').length]).toEqual([3, plans + 1]);
  server.answer = undefined;
  await pass(10_000, 2500);
  await screen.findByText('30:00');
  await pass(60_000, 10_000);
  expect([server.sent('GetEditActivity').length, server.sent('GetWeekDetail').length]).toEqual([4, plans + 2]);
});

test('a run that no list has shown for a day is waited for no longer; one that a full phone couldn’t note stays', async () => {
  const { result } = await renderHookInApp(() => {
    useKeptPendingActivity();
    return usePendingActivitySelector((uploads) => uploads);
  });
  act(() => result.current.setPendingActivity({ activityId: 'run', workoutId: 'day', status: 'success' }));
  await leaveAndReturn();
  expect(result.current.pendingActivity).not.toBeNull();
  act(() => simulatedDevice.clock.advance(25 * 3_600_000));
  const full = jest.spyOn(MkkvStorage, 'set').mockImplementation(() => {
    throw new Error('no room');
  });
  act(() => result.current.setPendingActivity({ activityId: 'next', workoutId: 'day', status: 'started' }));
  await leaveAndReturn();
  expect(result.current.pendingActivity?.activityId).toBe('next');
  full.mockRestore();

  act(() => result.current.setPendingActivity({ activityId: 'run', workoutId: 'day', status: 'success' }));
  act(() => simulatedDevice.clock.advance(25 * 3_600_000));
  await leaveAndReturn();
  expect(result.current.pendingActivity).toBeNull();
});

test('a refused permission saves no token until the runner gives it in the settings, and isn’t asked for again', async () => {
  simulatedDevice.permissions.set({ notifications: 'blocked' });
  await showToday();
  const asked = calls('permissions', 'ask').length;
  await leaveAndReturn();
  expect([server.sent('SaveDevicePushToken'), calls('permissions', 'ask').length]).toEqual([[], asked]);
  simulatedDevice.permissions.set({ notifications: 'granted' });
  await leaveAndReturn();
  expect(server.sent('SaveDevicePushToken')).toHaveLength(1);
});

test('a phone whose place another one has taken gets its runner’s messages again at their return', async () => {
  const { world } = await showToday();
  const reached = 'devicePushTokens { iosToken }';
  const read = () => ask<object>(world!, 'ana', `{ userProfile { ${reached} } }`);
  const before = await read();
  await ask(world!, 'ana', `mutation { saveDevicePushToken(input: { iosToken: "other" }) { ${reached} } }`);
  await leaveAndReturn();
  expect(await read()).toEqual(before);
});

const setTime = (local: string) => simulatedDevice.clock.set(Number(new Date(local)));

test.each([
  ['2026-12-23T23:59', null],
  ['2026-12-24T00:00', 'CHRISTMAS'],
  ['2026-12-26T00:00:01', null],
  ['2026-12-31T23:00', null],
  ['2027-01-01T23:00', 'NEW_YEARS_DAY'],
  ['2027-02-12T00:00', 'VALENTINES_DAY'],
  ['2027-02-16T00:00:01', null],
])('%s is %s', (time, day) => {
  setTime(time);
  expect(checkForSpecialDayToday()).toBe(day);
});

test('each message is due once, and the news wait for the end of a special day', () => {
  simulatedDevice.phone.set({ version: '6.14.1' });
  setTime('2026-12-25T12:00');
  expect([takeDueMessage(), takeDueMessage()]).toEqual([{ kind: 'specialDay', specialDay: 'CHRISTMAS' }, undefined]);
  setTime('2026-12-27T12:00');
  expect([takeDueMessage(), takeDueMessage()]).toEqual([{ kind: 'whatsnew', version: '6.14.1' }, undefined]);
  simulatedDevice.phone.set({ version: '6.14.2' });
  expect(takeDueMessage()).toBeUndefined();
});

test('the news of a version open over the home screen and lead to their article', async () => {
  simulatedDevice.phone.set({ version: '6.14.1' });
  await showToday();
  await pass(1000, 500);
  screen.getByText('Better handling of duplicate activities');
  await press(screen.getByText('here'));
  expect(calls('supportChat', 'openArticle')).toHaveLength(1);
});

test('news wait beneath the friend’s plan that opens at the start', async () => {
  simulatedDevice.phone.set({ version: '6.14.1' });
  setStringToMkkvStorage(ONELINK_PLAN_REFERRAL_CODE, 'plan');
  simulatedDevice.clock.stop();
  await showToday();
  await pass(1500, 500);
  expect(openRoutes()).toHaveLength(2);
  expect(screen.queryByTestId('whats-new-modal')).toBeNull();

  act(() => navigationRef.goBack());
  await pass(1000, 500);
  screen.getByTestId('whats-new-modal');
});
