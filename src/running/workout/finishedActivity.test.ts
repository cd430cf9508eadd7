import { act } from '@testing-library/react';

import { type CreateManualActivityInput, useAppClient } from '@/api';
import { add, flush, waiting } from '@/services/outbox';
import { renderHookInApp, server } from '@/testing';

import { ask } from '../../../e2e/support/world.ts';
import { saveEntry, session } from './finishedActivity';

const HOUR_MS = 3_600_000;
const startTime = Date.UTC(2026, 2, 3, 9);
const run = (
  name: string,
  distance: number,
  fields?: Partial<CreateManualActivityInput>,
): CreateManualActivityInput => ({
  ...{ name, type: 'RUN', startTime, duration: 1_800_000, tzOffset: 0, strava: false },
  additionalRunInfo: { runType: 'EASY_RUN', distance, speed: distance / 1800 },
  ...fields,
});
const clubRun = run('Club run', 6000, { privateNote: 'Knee hurts' });
const home = run('Home', 5000);

const cardOf = ({ name, privateNote = '', additionalRunInfo }: CreateManualActivityInput) => ({
  name,
  privateNote,
  summary: { distance: additionalRunInfo!.distance },
});

/** A history with the club run in it. Once, `fail` answers the next entry, which the server has stored or not. */
async function openWorld(isStored: boolean, fail: () => unknown) {
  const { result, world } = await renderHookInApp(useAppClient, { as: 'new' });
  const attempt = {};
  const save = async (input: CreateManualActivityInput) =>
    act(() =>
      saveEntry(result.current, attempt, input).then(
        (saved) => (saved ? 'saved' : 'kept'),
        () => 'refused',
      ),
    );
  await saveEntry(result.current, {}, clubRun);
  let isFirst = true;
  server.on('createManualActivity', async ({ query, variables }) => {
    if (!isFirst) return undefined;
    isFirst = false;
    if (isStored) await ask(world!, 'new', query, variables);
    return fail() as never;
  });
  const history = async () => {
    const fields = 'name privateNote summary { distance }';
    const { list } = await ask<{ list: { activities: Record<string, unknown>[] } }>(
      world!,
      'new',
      `{ list: getAllActivities(filterDuplicates: false) { activities { ${fields} } } }`,
    );
    return list.activities;
  };
  return { save, history };
}

function loseConnection() {
  throw new TypeError('Connection lost');
}
const refuse = () => ({ errors: [{ message: 'Execution timed out.' }] });

test.each([false, true])('an entry without an answer is sent later, and stands once: stored %s', async (isStored) => {
  const { save, history } = await openWorld(isStored, loseConnection);
  expect(await save(home)).toBe('kept');
  await act(flush);
  expect([await history(), waiting()]).toEqual([[clubRun, home].map(cardOf), []]);
});

test.each([
  ['never stored', false, home],
  ['stored', true, home],
  ['stored, and has another name now', true, run('To the sea', 5000)],
  ['stored, and a step back its distance was mended', true, run('Home', 5500)],
  ['stored, and a step back its start was mended', true, { ...home, startTime: startTime - 300_000 }],
])('a refused entry stays with its runner, and stands once after the next try: %s', async (_, isStored, latest) => {
  const { save, history } = await openWorld(isStored, refuse);
  expect([await save(home), waiting()]).toEqual(['refused', []]);
  expect(await save(latest)).toBe('saved');
  expect(await history()).toEqual([clubRun, latest].map(cardOf));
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
