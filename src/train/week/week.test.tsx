import { act, screen } from '@testing-library/react';

import { AllOrdersDocument, SwitchOrderDocument } from '@/api';
import { simulatedDevice } from '@/platform/simulator';
import type { PlanWeek } from '@/running/plan/data/usePlan';
import { asDay } from '@/services/calendarDay';
import { navigationRef } from '@/services/navigation';
import { ROUTE_TRAIN_PLAN_OVERVIEW, ROUTE_TRAIN_WEEK_DETAIL } from '@/services/routes';
import {
  getBooleanFromMkkvStorage,
  HAS_SEEN_INTRO_WORKOUTS_SCREEN,
  RECORD_ACTIVITY_STATUS,
  setBooleanToMkkvStorage,
  setStringToMkkvStorage,
} from '@/services/store';
import { openRouteNames, openRoutes, pass, press, renderScreen, server, settle, toast } from '@/testing';
import type { AppOptions } from '@/testing/render';

import { WeekDetailHeader } from '../plan/overview/headers';
import { pagesOf } from './pages';
import { TrainWeekDetailScreen } from './TrainWeekDetailScreen';
import { countWeeksBehind } from './weekDates';

const FAILURE = 'Something went wrong, please try again';

test.each([
  // Completed, active week's index, requested week; then pages, the current one and the one that opens.
  [false, 1, undefined, [3, 1, 1]],
  [false, 1, 3, [3, 1, 2]],
  [false, 1, 4, [3, 1, 1]],
  [false, 7, 0, [3, -1, 0]],
  [true, 2, undefined, [4, 3, 3]],
  [true, 3, undefined, [4, 3, 3]],
  [true, 9, 1, [4, 3, 0]],
])('three weeks, completed %s, at %s, asked for %s', (completed, activeWeekIndex, requested, expected) => {
  const weeks = [1, 2, 3].map((weekIndex) => ({ id: `week ${weekIndex}`, weekIndex }) as PlanWeek);
  const { pages, currentWeekPage, openingPage } = pagesOf({ completed, activeWeekIndex, weeks }, requested);
  expect([pages.length, currentWeekPage, openingPage]).toEqual(expected);
});

test.each([
  ['has done two weeks by Wednesday of the second', [], 2, 2],
  ['has skipped the second and third', [2, 3], 3, 1],
  ['joined in the second', [1], 1, 1],
])('the race comes no nearer by weeks that are skipped: whoever %s', (_, skipped, activeWeekIndex, behind) => {
  const weeks = ['2027-03-01', '2027-03-08', '2027-03-15', '2027-03-22'].map((date, i) => {
    const weekIndex = i + 1;
    return { weekIndex, skipped: skipped.includes(weekIndex), days: [{ runTitle: 'Easy', date }] };
  });
  expect(countWeeksBehind(weeks, activeWeekIndex, asDay('2027-03-10'))).toBe(behind);
});

const show = (options: AppOptions, weekIndex?: number) =>
  renderScreen(ROUTE_TRAIN_WEEK_DETAIL, TrainWeekDetailScreen, { ...options, params: { weekIndex } });

const button = (name: string) => screen.queryByRole('button', { name });
const box = (name: RegExp) => screen.getByRole('checkbox', { name });

test('the way back leads to the plan’s overview, also from a week that a link opened', async () => {
  await renderScreen(ROUTE_TRAIN_WEEK_DETAIL, WeekDetailHeader, { flags: { today_screen: true } });
  await press('Go back');
  expect(openRouteNames().at(-1)).toBe(ROUTE_TRAIN_PLAN_OVERVIEW);
});

test('only the last open workout completes the week, and mobility counts', async () => {
  const plan = { days: ['MONDAY' as const, 'WEDNESDAY' as const], mobilityDay: 'FRIDAY' as const };
  await show({ as: 'zoe', world: { accounts: { zoe: { plan } } } }, 1);
  // Toasts stay until they are read.
  simulatedDevice.clock.stop();
  await press(box(/^Monday/));
  await press(box(/^Wednesday/));
  expect(toast()).toMatch(/ Zoe!$/);
  await press(box(/Mobility/));
  expect(toast()).toBe('🎉 Week 1 complete!');
});

test.each([
  [5, true],
  [9, false],
])('whoever runs for the last time on a Saturday celebrates week %s of nine, too', async (week, isPlanHalfway) => {
  await show({ as: 'couch', world: { accounts: { couch: { activeWeek: week } } } }, week);
  await press(box(/^Thursday/));
  expect(openRoutes()).toHaveLength(1);
  await press(box(/^Saturday/));
  expect(openRoutes()[1]).toEqual({ name: 'PlanMilestone', params: { isPlanHalfway } });
});

test('completing a week leaves finished workouts ticked meanwhile, and a failure takes it back', async () => {
  await show({ as: 'ana' }, 3);
  await press(box(/^Tuesday/));
  const ticks = () => screen.getAllByRole('checkbox').map((each) => each.getAttribute('aria-checked'));
  const before = ticks();
  let whileWaiting: unknown[] = [];
  server.on('UpdateWeekWorkouts', async () => {
    await new Promise((resolve) => setTimeout(resolve));
    whileWaiting = ticks();
    return { status: 500 };
  });
  await press('Complete week');
  expect(whileWaiting).toEqual(before.map(() => 'true'));
  expect(ticks()).toEqual(before);
  expect(toast()).toBe(FAILURE);
});

test('a runner skips ahead once, and is then told of the limit', async () => {
  await show({ as: 'ana' }, 5);
  await press('Skip to week');
  await press('Skip ahead');
  expect(button('Week 5') && button('Record Run')).toBeTruthy();

  await press('Next');
  await press('Skip to week');
  await press('Skip ahead');
  expect(toast()).toBe('You can only skip once per week');
  expect(button('Week 6') && button('Go to current week')).toBeTruthy();
});

test('whoever goes to another tab comes back to the week that was last chosen, not to one that was opened before', async () => {
  await show({ as: 'ana' }, 2);
  const leaveAndReturn = async () => {
    act(() => navigationRef.navigate(ROUTE_TRAIN_PLAN_OVERVIEW));
    act(() => navigationRef.goBack());
    await settle();
  };
  await press('Go to current week');
  await leaveAndReturn();
  await press('Week 3');
  await press(screen.getByRole('menuitem', { name: 'Week 5' }));
  await leaveAndReturn();
  expect(button('Week 5')).toBeTruthy();
});

test('a skipped week is unskipped, and a locked one explains itself in place of opening', async () => {
  await show({ as: 'ana' }, 2);
  await press('Unskip week');
  expect(button('Unskip week')).toBeNull();

  await press('Week 2');
  await press(screen.getByRole('menuitem', { name: 'Week 8' }));
  await press(screen.getAllByTestId('workout-overview-card-LONG_RUN').at(-1)!);
  screen.getByText('You’re moving too fast!');
  expect(openRouteNames()).toEqual(['TrainWeekDetail']);
});

test.each([
  ['done', true],
  ['tenk', false],
])('the closing page of %s offers recovery: %s', async (as, isOffered) => {
  await show({ as });
  expect(button('Plan Completed') && button('Record Run')).toBeTruthy();
  expect(!!screen.queryByText('Post-Race Recovery')).toBe(isOffered);
  await press(screen.getAllByRole('button', { name: 'START PLAN' })[0]!);
  expect(openRoutes()[1]?.params).toMatchObject(
    isOffered
      ? { screen: 'WhatsYourRaceTime', params: { planId: 'POST_MARATHON_RECOVERY_PLAN' } }
      : { screen: 'CurrentRaceTimeOnboarding', params: { distanceGoal: 5, distanceGoalUnit: 'KILOMETERS' } },
  );
});

test('another plan opens on its own current week', async () => {
  const { client } = await show({ as: 'veteran' }, 1);
  expect(button('Go to current week')).toBeTruthy();
  const { data } = await client.query({ query: AllOrdersDocument });
  const ids = data!.getAllOrders!.map((order) => order!.id);
  const oldOrderId = data!.getActiveOrderV2!.id;
  const input = { oldOrderId, newOrderId: ids.find((id) => id !== oldOrderId)! };
  await client.mutate({ mutation: SwitchOrderDocument, variables: { input }, refetchQueries: ['GetWeekDetail'] });
  await settle();
  expect(openRoutes()[0]?.params).toEqual({ weekIndex: undefined });
});

test('what a plan is like is read without leaving the closing page', async () => {
  await show({ as: 'done' }, 11);
  await press('Go to current week');
  await press(screen.getAllByRole('button', { name: 'LEARN MORE' })[0]!);
  act(() => navigationRef.goBack());
  await settle();
  expect(button('Plan Completed') && button('Record Run')).toBeTruthy();
});

test('the footer follows a recording that begins while it is shown', async () => {
  await show({ as: 'ana' });
  act(() => setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, 'paused'));
  expect(button('Return to Recording')).toBeTruthy();
});

test.each([
  [true, ['TrainWeekDetail']],
  [false, ['TrainWeekDetail', 'TrainPlanOverview']],
])('after the introduction, with Today %s, %j is open', async (today_screen, routes) => {
  setBooleanToMkkvStorage(HAS_SEEN_INTRO_WORKOUTS_SCREEN, true);
  await show({ as: 'ana', flags: { today_screen } });
  await pass(100);
  expect(openRouteNames()).toEqual(routes);
  expect(getBooleanFromMkkvStorage(HAS_SEEN_INTRO_WORKOUTS_SCREEN)).toBe(false);
});
