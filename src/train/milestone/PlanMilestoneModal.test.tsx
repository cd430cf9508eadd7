import { screen } from '@testing-library/react';

import { ROUTE_PLAN_MILESTONE } from '@/services/routes';
import { openRoutes, press, renderScreen } from '@/testing';

import { PlanMilestoneModal } from './PlanMilestoneModal';

test('half a plan is celebrated, and the runner goes back to it', async () => {
  await renderScreen(ROUTE_PLAN_MILESTONE, PlanMilestoneModal, { as: 'ana', params: { isPlanHalfway: true } });
  screen.getByText('Halfway there, Ana!');
  screen.getByText('6/12');
  await press('Continue');
  expect(openRoutes()).toEqual([]);
});

test('a finished plan leads on to the next, with no way back to the celebration', async () => {
  await renderScreen(ROUTE_PLAN_MILESTONE, PlanMilestoneModal, { as: 'done', params: { isPlanHalfway: false } });
  await press('Continue');
  expect(openRoutes()).toEqual([{ name: 'SecureOnboardingStackRoot', params: { screen: 'Congratulations' } }]);
});

test('whoever has finished is congratulated, also where the phone was empty on the way', async () => {
  const plan = { km: 21.1, weeks: 10, weeksAgo: 9, runsPerWeek: 3, raceName: 'City Half' };
  const activities = [5, 5, 12].map((km) => ({ week: 10, daysAgo: 0, km, minutes: 6 * km }));
  const world = { accounts: { zoe: { profile: { name: 'Zoe' }, plan, activities } } };
  await renderScreen(ROUTE_PLAN_MILESTONE, PlanMilestoneModal, { as: 'zoe', world, params: { isPlanHalfway: false } });
  screen.getByRole('heading', { name: 'Congratulations Zoe, you did it!' });
  screen.getByText('10/10');
});
