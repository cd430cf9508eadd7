import { screen } from '@testing-library/react';

import { ROUTE_PLAN_MILESTONE } from '@/services/routes';
import { openRoutes, press, renderScreen } from '@/testing';

import { PlanMilestoneModal } from './PlanMilestoneModal';

test('half a plan is celebrated with the weeks that were run, and the runner goes back to it', async () => {
  const world = { accounts: { zoe: { profile: { name: 'Zoe' }, plan: { weeks: 12, weeksAgo: 6 }, activeWeek: 5 } } };
  await renderScreen(ROUTE_PLAN_MILESTONE, PlanMilestoneModal, { as: 'zoe', world, params: { isPlanHalfway: true } });
  screen.getByText('Halfway there, Zoe!');
  screen.getByText('4/12');
  await press('Continue');
  expect(openRoutes()).toEqual([]);
});

test('a finished plan leads on to the next, with no way back to the celebration', async () => {
  await renderScreen(ROUTE_PLAN_MILESTONE, PlanMilestoneModal, { as: 'done', params: { isPlanHalfway: false } });
  await press('Continue');
  expect(openRoutes()).toEqual([{ name: 'SecureOnboardingStackRoot', params: { screen: 'Congratulations' } }]);
});

test.each([
  [21.05, 'Congratulations Zoe, you did it!'],
  [12, 'The end of your plan, Zoe'],
])('after %d km of a half marathon one reads “%s”', async (km, title) => {
  const plan = { km: 21.1, weeks: 10, weeksAgo: 9, runsPerWeek: 3, raceName: 'City Half' };
  const activities = [5, 5, km].map((length) => ({ week: 10, daysAgo: 0, km: length, minutes: 6 * length }));
  const world = { accounts: { zoe: { profile: { name: 'Zoe' }, plan, activities } } };
  await renderScreen(ROUTE_PLAN_MILESTONE, PlanMilestoneModal, { as: 'zoe', world, params: { isPlanHalfway: false } });
  screen.getByRole('heading', { name: title });
});

test('after couch to 5K nobody who still walks on the way reads that they did it', async () => {
  const plan = { planId: 'NEW_TO_RUNNING', ability: 'NEW_TO_RUNNING' as const, weeksAgo: 6, raceName: 'Park Run' };
  const world = { accounts: { zoe: { profile: { name: 'Zoe' }, plan, activeWeek: 4 } } };
  await renderScreen(ROUTE_PLAN_MILESTONE, PlanMilestoneModal, { as: 'zoe', world, params: { isPlanHalfway: false } });
  screen.getByRole('heading', { name: 'The end of your plan, Zoe' });
});
