import { act } from '@testing-library/react';

import { AllOrdersDocument, GetWorkoutNoteDocument, SwitchOrderDocument, useAppClient } from '@/api';
import { simulatedDevice } from '@/platform/simulator';
import { renderHookInApp } from '@/testing';

import { isActiveDay } from './day';
import { saveNote, sendUnsentNotes } from './unsentNotes';

test('a note reaches its own plan, also when the runner has gone over to another one before it was sent', async () => {
  const { client } = await renderHookInApp(useAppClient, { as: 'miles' });
  const order = (await client.loadPlan())!.getActiveOrderV2!;
  const { data: all } = await client.query({ query: AllOrdersDocument });
  const other = all!.getAllOrders!.find(({ id }) => id !== order.id)!;
  const day = order.plan!.weeks!.flatMap(({ days }) => days ?? []).findLast(isActiveDay)!;
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  expect(await act(() => saveNote(client, day, 'New shoes', day.note))).toBe(false);
  act(() => simulatedDevice.network.set({ state: 'online' }));

  const input = { oldOrderId: order.id, newOrderId: other.id };
  await act(() => client.mutate({ mutation: SwitchOrderDocument, variables: { input } }));
  await act(() => sendUnsentNotes(client));
  const variables = { workoutId: day.id };
  const { data } = await client.query({ query: GetWorkoutNoteDocument, variables, fetchPolicy: 'no-cache' });
  expect(data?.getWorkout).toMatchObject({ note: 'New shoes' });
});
