import { screen } from '@testing-library/react';

import {
  ROUTE_ABILITY_PLAN_EDIT,
  ROUTE_CURRENT_RACE_TIME_PLAN_EDIT,
  ROUTE_PLAN_EDIT_OVERVIEW,
  ROUTE_TERRAIN_PLAN_EDIT,
} from '@/services/routes';
import { openRouteNames, openRoutes, press, renderScreen, server } from '@/testing';
import { choose } from '@/testing/questions';

import { AbilityPlanEditScreen } from './AbilityPlanEditScreen';
import { CurrentRaceTimePlanEditScreen } from './CurrentRaceTimePlanEditScreen';
import { TerrainPlanEditScreen } from './TerrainPlanEditScreen';

const zoe = {
  as: 'zoe',
  world: { accounts: { zoe: { plan: { km: 10, ability: 'ELITE', runsPerWeek: 5 } } } },
} as const;

/** What "Update" sends; with nothing to send it has to lead back. */
async function update() {
  await choose('continue-button');
  const [sent] = server.sent('UpdateParameters');
  expect(openRouteNames().includes(ROUTE_PLAN_EDIT_OVERVIEW)).toBe(!sent);
  return sent?.input;
}

describe('the ability', () => {
  const show = () =>
    renderScreen(ROUTE_ABILITY_PLAN_EDIT, AbilityPlanEditScreen, {
      ...zoe,
      params: { ability: 'ELITE', planId: 'plan' },
    });

  test.each([
    ['elite', undefined],
    ['advanced', { runningAbility: 'ADVANCED' }],
  ])('choosing %s sends %j', async (level, input) => {
    await show();
    await choose(level);
    expect(await update()).toEqual(input);
    expect(server.sent('GetAllowedAbilities')).toMatchObject([{ input: { raceDistance: 10, runsPerWeek: 5 } }]);
  });

  test('that allows fewer runs leads to their question', async () => {
    server.on('GetAllowedAbilities', { data: { getAllowedAbilities: ['BEGINNER', 'ELITE'] } });
    await show();
    await choose('beginner');
    await choose('continue-button');
    await screen.findByText(/5 runs per week for a Beginner ability/);
    await choose('confirm-button');
    expect(openRoutes()[1]?.params).toEqual({ ability: 'BEGINNER', planId: 'plan', runsPerWeek: 5 });
    expect(server.sent('UpdateParameters')).toEqual([]);
  });

  test('says so when the plan can’t be loaded, and the button tries again', async () => {
    server.on('GetEditAbilitiesData', { status: 500 });
    await show();
    screen.getByText('Something went wrong, please try again');
    server.answer = undefined;
    await choose('advanced');
    await choose('continue-button');
    expect(await update()).toEqual({ runningAbility: 'ADVANCED' });
  });
});

test.each([
  ['5km', {}, undefined],
  ['5km', { raceTime: '00:55:00' }, undefined],
  ['10km', {}, { estimatedRaceTimeType: 'TEN_K', estimatedRaceTime: '55:00' }],
  ['5km', { estimatedRaceTime: '53:10' }, { estimatedRaceTimeType: 'FIVE_K', estimatedRaceTime: '53:10' }],
])('5km in 55:00, chosen as %s with %j, sends %j', async (pill, others, input) => {
  const params = { planId: 'plan', raceTime: '55:00', raceTimeType: 'FIVE_K', ...others } as const;
  await renderScreen(ROUTE_CURRENT_RACE_TIME_PLAN_EDIT, CurrentRaceTimePlanEditScreen, { ...zoe, params });
  expect(screen.queryByText('Marathon')).toBeNull();
  await press(screen.getByRole('radio', { name: pill }));
  expect(await update()).toEqual(input);
});

test.each([
  ['Moderate', { terrain: 'Moderate' }],
  ['Hilly', undefined],
])('of the terrains, %s sends %j', async (terrain, input) => {
  await renderScreen(ROUTE_TERRAIN_PLAN_EDIT, TerrainPlanEditScreen, {
    ...zoe,
    params: { terrain: 'Flat', allowedTerrains: ['Flat', 'Moderate'] },
  });
  await choose(terrain);
  expect(await update()).toEqual(input);
});
