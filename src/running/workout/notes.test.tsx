import { act } from '@testing-library/react';

import { AllOrdersDocument, type AppClient, GetWeekDetailDocument, GetWorkoutNoteDocument, useAppClient } from '@/api';
import { createAppClient } from '@/api/client/createAppClient';
import { simulatedDevice } from '@/platform/simulator';
import { waiting } from '@/services/outbox';
import { pass, renderHookInApp, server, settle, toast } from '@/testing';

import { ask } from '../../../e2e/support/world.ts';
import { isActiveDay } from './day';
import { saveExerciseNote, saveWorkoutNote } from './notes';

const goOffline = () => act(() => simulatedDevice.network.set({ state: 'offline' }));

async function noteOnServer(client: AppClient, workoutId: string) {
  const request = { query: GetWorkoutNoteDocument, variables: { workoutId } };
  const { data } = await client.query({ ...request, fetchPolicy: 'no-cache' });
  return data?.getWorkout;
}

async function startWithPlan(as: 'ana' | 'miles') {
  const { client, world } = await renderHookInApp(useAppClient, { as });
  const order = (await client.loadPlan())!.getActiveOrderV2!;
  const { id } = order.plan!.weeks!.flatMap(({ days }) => days ?? []).findLast(isActiveDay)!;
  return { client, world: world!, order, id };
}

test('a note reaches its own plan, also when the runner has gone over to another one before it was sent', async () => {
  const { client, world, order, id } = await startWithPlan('miles');
  const { data: all } = await client.query({ query: AllOrdersDocument });
  const other = all!.getAllOrders!.find((each) => each.id !== order.id)!;
  goOffline();
  await act(() => saveWorkoutNote(client, id, 'New shoes', ''));

  const input = { oldOrderId: order.id, newOrderId: other.id };
  await ask(world, 'miles', 'mutation ($input: SwitchOrderInput!) { switchOrder(input: $input) { id } }', { input });
  act(() => simulatedDevice.network.set({ state: 'online' }));
  await settle();
  expect(await noteOnServer(client, id)).toMatchObject({ note: 'New shoes' });
});

test.each(['online', 'offline'] as const)('whose workout has gone reads their own words: %s', async (state) => {
  const { client, order } = await startWithPlan('ana');
  act(() => simulatedDevice.network.set({ state }));
  await act(() => saveWorkoutNote(client, `${order.id}_gone`, 'Windy', ''));
  act(() => simulatedDevice.network.set({ state: 'online' }));
  await settle();
  // They come after what was told before.
  await pass(5000);
  expect([toast(), waiting()]).toEqual([expect.stringMatching(/was removed.*“Windy”/), []]);
});

test('a note that is shortened while it is on its way ends as it was written last', async () => {
  const { client, id } = await startWithPlan('ana');
  let second: Promise<boolean> | undefined;
  server.on('UpdateWorkoutNotes', () => {
    second ??= saveWorkoutNote(client, id, 'Windy', 'Windy day');
    return undefined;
  });
  await act(() => saveWorkoutNote(client, id, 'Windy day', ''));
  await act(() => second);
  expect(await noteOnServer(client, id)).toMatchObject({ note: 'Windy' });
});

test('a note that is rewritten before its lost answer is made up for has only the last words', async () => {
  const { client, world, id } = await startWithPlan('ana');
  server.on('UpdateWorkoutNotes', async ({ query, variables }) => {
    server.on('UpdateWorkoutNotes', undefined);
    await ask(world, 'ana', query, variables);
    throw new TypeError('Connection lost');
  });
  await act(() => saveWorkoutNote(client, id, 'Left knee hurts', ''));
  goOffline();
  await act(() => saveWorkoutNote(client, id, 'Right knee aches', 'Left knee hurts'));
  await act(() => saveWorkoutNote(client, id, 'Right knee hurts', 'Right knee aches'));
  act(() => simulatedDevice.network.set({ state: 'online' }));
  await settle();
  expect(await noteOnServer(client, id)).toMatchObject({ note: 'Right knee hurts' });
});

test('a note on an exercise shows in every session that has it, also after a restart without a signal', async () => {
  const { client } = await startWithPlan('ana');
  const exercisesIn = ({ cache }: AppClient) => {
    const { plan } = cache.readQuery({ query: GetWeekDetailDocument })!.getActiveOrderV2!;
    const days = plan!.weeks!.flatMap((week) => week.days ?? []);
    const parts = days.flatMap((day) => (day.__typename === 'DayStrength' ? (day.parts ?? []) : []));
    return parts.flatMap(({ exercises }) => exercises ?? []);
  };
  // Its snapshot is stored by then.
  await pass(1000);
  goOffline();
  const { id, exerciseId } = exercisesIn(client)[0]!;
  const sessions = exercisesIn(client).filter((each) => each.exerciseId === exerciseId);
  await act(() => saveExerciseNote(client, id, exerciseId!, '12 kg'));
  expect(sessions.length).toBeGreaterThan(1);
  for (const app of [client, createAppClient().client])
    expect(exercisesIn(app).filter(({ note }) => note === '12 kg')).toHaveLength(sessions.length);
});
