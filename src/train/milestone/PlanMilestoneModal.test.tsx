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
