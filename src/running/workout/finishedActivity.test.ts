import { act } from '@testing-library/react';

import { type CreateManualActivityInput, useAppClient } from '@/api';
import { add, flush, waiting } from '@/services/outbox';
import { renderHookInApp, server } from '@/testing';

import { ask } from '../../../e2e/support/world.ts';
import { saveEntry, session } from './finishedActivity';

const HOUR_MS = 3_600_000;
const startTime = Date.UTC(2026, 2, 3, 9);
const run = (name: string, distance: number, privateNote = ''): CreateManualActivityInput => ({
  ...{ name, privateNote, type: 'RUN', startTime, duration: 1_800_000, tzOffset: 0, strava: false },
  additionalRunInfo: { runType: 'EASY_RUN', distance, speed: distance / 1800 },
});
const clubRun = run('Club run', 6000, 'Knee hurts');
const home = run('Home', 5000);

const cardOf = ({ name, privateNote, additionalRunInfo }: CreateManualActivityInput) => ({
  name,
  privateNote,
  summary: { distance: additionalRunInfo!.distance },
});

test.each([
  ['lost before it was stored', false, () => Promise.reject(new TypeError('Connection lost'))],
  ['stored, and only its answer lost', true, () => Promise.reject(new TypeError('Connection lost'))],
  ['stored under a passing error', true, async () => ({ errors: [{ message: 'Execution timed out.' }] })],
])('beside a run of the same start, an entry stands once in the end: %s', async (_, isStored, fail) => {
  const { result, world } = await renderHookInApp(useAppClient, { as: 'new' });
  await act(() => saveEntry(result.current, clubRun));
  server.on('createManualActivity', async ({ query, variables }) => {
    server.on('createManualActivity', undefined);
    if (isStored) await ask(world!, 'new', query, variables);
    return fail();
  });
  server.on('GetAllActivitiesByDate', { status: 500 });
  expect(await act(() => saveEntry(result.current, home))).toBeUndefined();
  await act(flush);
  server.on('GetAllActivitiesByDate', undefined);
  await act(flush);
  const fields = 'name privateNote summary { distance }';
  const history = `{ list: getAllActivities(filterDuplicates: false) { activities { ${fields} } } }`;
  const { list } = await ask<{ list: object }>(world!, 'new', history);
  expect([list, waiting()]).toEqual([{ activities: [clubRun, home].map(cardOf) }, []]);
});

test('a session is saved though the server lists nothing, and once after a lost answer', async () => {
  const { result, world } = await renderHookInApp(useAppClient, { as: 'new' });
  const workout = { id: 'day', __typename: 'DayStrength' } as const;
  const save = (createdOn: number) =>
    act(() =>
      add(result.current, session, String(createdOn), {
        input: { name: 'Home', type: 'STRENGTH', createdOn },
        workout,
      }),
    );
  server.on('UpdateWorkout', { data: { updateWorkoutV2: { ...workout, completed: true, skipped: false } } });
  server.on('GetAllActivitiesByDate', () => new Promise(() => {}));
  expect(await save(world!.now - 24 * HOUR_MS)).toMatchObject({ workoutId: 'day' });

  server.on('GetAllActivitiesByDate', undefined);
  let isLost = true;
  server.on('saveBasicActivity', async ({ query, variables }) => {
    if (!isLost) return undefined;
    isLost = false;
    await ask(world!, 'new', query, variables);
    throw new TypeError('Connection lost');
  });
  expect(await save(world!.now - HOUR_MS)).toBeUndefined();
  await act(flush);
  expect([server.sent('saveBasicActivity').length, waiting()]).toEqual([2, []]);
});
