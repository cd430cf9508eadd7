import { screen } from '@testing-library/react';

import type { Ability, Goal } from '@/api/enums';
import { ROUTE_WHATS_YOUR_RUNNING_ABILITY } from '@/services/routes';
import { openRoutes, press, renderScreen, server } from '@/testing';
import { choose } from '@/testing/questions';

import { WhatsYourRunningAbilityScreen } from './AbilityScreens';

const show = (ability: Ability, goal?: Goal) =>
  renderScreen(ROUTE_WHATS_YOUR_RUNNING_ABILITY, WhatsYourRunningAbilityScreen, {
    as: 'zoe',
    world: { accounts: { zoe: { plan: { km: 10, ability, runsPerWeek: 3 } } } },
    params: { goal },
  });

async function answer() {
  await press('Continue');
  return openRoutes()[1]?.params;
}

test('Elite+ is kept from the last plan', async () => {
  await show('ELITE_PLUS');
  expect(await answer()).toEqual({ ability: 'ELITE_PLUS' });
  expect(server.sent('GetAbilities')).toEqual([]);
});

test('another level switches Elite+ off', async () => {
  await show('ELITE_PLUS');
  await choose('intermediate');
  await choose('elite');
  expect(await answer()).toEqual({ ability: 'ELITE' });
});

test('an earlier level that the goal doesn’t list is no answer', async () => {
  await show('ELITE', 'POST_NATAL');
  expect(screen.queryByTestId('elite')).toBeNull();
  expect(await answer()).toBeUndefined();
});

test('a level that the goal has no plan for is dropped, and says why', async () => {
  server.on('GetAbilities', { data: { getAbilities: ['ADVANCED'] } });
  await show('BEGINNER', 'ULTRA');
  await choose('beginner');
  await screen.findByText('Sorry, we do not currently support Beginner ability for your current plan');
  await choose('close-button');
  await choose('continue-button');
  expect(openRoutes()).toHaveLength(1);
  await choose('advanced');
  await choose('continue-button');
  expect(openRoutes()[1]).toEqual({ name: 'PlanRecommendation', params: { goal: 'ULTRA', ability: 'ADVANCED' } });
});
