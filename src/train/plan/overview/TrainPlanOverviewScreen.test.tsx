import { screen } from '@testing-library/react';

import { ROUTE_TRAIN_PLAN_OVERVIEW } from '@/services/routes';
import { pass, renderScreen } from '@/testing';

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
