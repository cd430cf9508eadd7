import { UpdateParametersDocument } from '@/api';
import { pass, renderInApp, settle, toast } from '@/testing';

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
