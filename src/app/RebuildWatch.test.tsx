import { screen } from '@testing-library/react';

import { UpdateParametersDocument } from '@/api';
import { PlanEditUpdateScreen, usePlanUpdate } from '@/running/order';
import { ROUTE_TERRAIN_PLAN_EDIT } from '@/services/routes';
import { openRouteNames, pass, press, renderInApp, renderScreen, server, settle, toast } from '@/testing';
import { AppButton } from '@/ui/AppButton';

import { RebuildWatch } from './RebuildWatch';

test('a build that fails while no screen waits for it is told of', async () => {
  const world = { config: { planSeconds: 0, plansFail: true } };
  const { client } = await renderInApp(<RebuildWatch />, { as: 'friend', world });
  void client.loadPlan();
  await settle();
  void client.mutate({ mutation: UpdateParametersDocument, variables: { input: { terrain: 'Hilly' } } });
  await settle();
  await pass(9000, 1000);
  expect(toast()).toMatch(/when building your plan/);
});

function TerrainEdit() {
  const planUpdate = usePlanUpdate();
  return (
    <>
      <RebuildWatch />
      <PlanEditUpdateScreen planUpdate={planUpdate}>
        <AppButton onPress={() => planUpdate.update({ terrain: 'Hilly' })}>Update</AppButton>
      </PlanEditUpdateScreen>
    </>
  );
}

test('whoever loses the signal while the plan is built can go on, and is told once it is there', async () => {
  await renderScreen(ROUTE_TERRAIN_PLAN_EDIT, TerrainEdit, {
    ...{ as: 'friend', params: { terrain: 'Flat' }, world: { config: { planSeconds: 0 } } },
  });
  await press('Update');
  server.answer = () => Promise.reject(new TypeError('Failed to fetch'));
  await pass(9500, 500);
  expect(screen.queryByText('Go on without waiting')).toBeNull();
  await pass(500);
  await press('Go on without waiting');
  expect([openRouteNames().at(-1), screen.queryByTestId('order-loading-screen')]).toEqual(['PlanEditOverview', null]);
  await pass(60_000, 2500);
  expect(toast()).toBeUndefined();

  server.answer = undefined;
  await pass(10_000, 500);
  expect(toast()).toBe('Your plan is ready');
});
