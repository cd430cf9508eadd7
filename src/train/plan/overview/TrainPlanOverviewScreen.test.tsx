import { act, screen } from '@testing-library/react';

import { ROUTE_TRAIN_PLAN_OVERVIEW } from '@/services/routes';
import { pass, press, renderScreen, server } from '@/testing';

import { TrainPlanOverviewScreen } from './TrainPlanOverviewScreen';

test.each([
  ['in the week of its race', 7, 1],
  ['whose race was missed', 8, 0],
])('a plan %s promises only what is still to come', async (_, weeksAgo, count) => {
  const zoe = { plan: { weeks: 8, weeksAgo }, activeWeek: 8 };
  await renderScreen(ROUTE_TRAIN_PLAN_OVERVIEW, TrainPlanOverviewScreen, { as: 'zoe', world: { accounts: { zoe } } });
  await pass(1000);
  expect(screen.queryAllByText(/in 1 weeks/i)).toHaveLength(count);
  expect(screen.queryAllByText('Monitoring your pace data')).toHaveLength(count);
});

test('a plan without an id is a plan all the same', async () => {
  server.change = (key, value) => (key === 'planId' ? null : value);
  await renderScreen(ROUTE_TRAIN_PLAN_OVERVIEW, TrainPlanOverviewScreen, { as: 'ana', flags: { today_screen: true } });
  await pass(1000);
  screen.getByRole('heading', { name: 'Half Marathon' });
});

test('a distance that the server leaves out is that of the days', async () => {
  server.change = (key, value) => (key === 'totalDistance' ? null : value);
  await renderScreen(ROUTE_TRAIN_PLAN_OVERVIEW, TrainPlanOverviewScreen, { as: 'ana' });
  await pass(1000);
  screen.getByText(/^\d+(\.\d)?\/[1-9][\d.]* km$/);
});

const LOCKED = { data: { updateWeekWorkoutsV2: { __typename: 'UpdateWeekWorkoutLocked', message: 'Locked' } } };

test.each([
  ['accepted stays without a flicker', undefined, ['false']],
  ['refused goes back once', LOCKED, ['false', 'true']],
])('a week’s tick that is %s', async (_, refusal, left) => {
  const zoe = { plan: { weeks: 8 } };
  await renderScreen(ROUTE_TRAIN_PLAN_OVERVIEW, TrainPlanOverviewScreen, { as: 'zoe', world: { accounts: { zoe } } });
  await pass(1000);
  if (refusal) server.on('UpdateWeekWorkouts', refusal);

  const box = screen.getByRole('checkbox', { name: 'Week 1' });
  const former: unknown[] = [];
  const watch = new MutationObserver((changes) => former.push(...changes.map(({ oldValue }) => oldValue)));
  watch.observe(box, { attributeFilter: ['aria-checked'], attributeOldValue: true });
  await press(box);
  // On a slow phone the server has answered before the plan is drawn again.
  await act(() => pass(1000));
  expect(server.sent('UpdateWeekWorkouts')).toHaveLength(1);
  expect(former).toEqual(left);
});
