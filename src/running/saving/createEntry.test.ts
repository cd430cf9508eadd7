import { act } from '@testing-library/react';

import { type CreateManualActivityInput, useAppClient } from '@/api';
import { renderHookInApp, server } from '@/testing';

import { ask } from '../../../e2e/support/world.ts';
import { createEntry } from './createEntry';
import type { Attempt } from './createOnce';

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

/** Once: the server does as asked or not, and its answer doesn't come. */
async function openWorld(arrives: boolean) {
  const { result, world } = await renderHookInApp(useAppClient, { as: 'new' });
  const send = async (input: CreateManualActivityInput, attempt: Attempt<CreateManualActivityInput>) =>
    act(() =>
      createEntry(result.current, attempt, input).then(
        () => 'saved',
        () => 'failed',
      ),
    );
  await send(clubRun, {});
  let isLost = true;
  server.on('createManualActivity', async ({ query, variables }) => {
    if (!isLost) return undefined;
    isLost = false;
    if (arrives) await ask(world!, 'new', query, variables);
    throw new TypeError('Connection lost');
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
  return { world: world!, send, history };
}

const cardOf = ({ name, privateNote = '', additionalRunInfo }: CreateManualActivityInput) => ({
  name,
  privateNote,
  summary: { distance: additionalRunInfo!.distance },
});

const home = run('Home', 5000);

test.each([
  ['never arrived', false, home],
  ['was stored', true, home],
  ['was stored, and has another name now', true, run('To the sea', 5000)],
  ['was stored, and a step back its distance was mended', true, run('Home', 5500)],
  ['was stored, and a step back its start was mended', true, { ...home, startTime: startTime - 300_000 }],
])('beside a run of the same start, an entry stands once when the first try %s', async (_, arrives, latest) => {
  const { send, history } = await openWorld(arrives);
  const attempt = {};
  expect(await send(home, attempt)).toBe('failed');
  expect(await send(latest, attempt)).toBe('saved');
  expect(await history()).toEqual([clubRun, latest].map(cardOf));
});

test('a run that is renamed and named as before stands so, though only the answers were lost', async () => {
  const { world, send, history } = await openWorld(true);
  const attempt = {};
  await send(home, attempt);
  server.on('UpdateActivity', async ({ query, variables }) => {
    server.on('UpdateActivity', () => undefined);
    await ask(world, 'new', query, variables);
    throw new TypeError('Connection lost');
  });
  expect(await send(run('To the sea', 5000), attempt)).toBe('failed');
  expect(await send(home, attempt)).toBe('saved');
  expect(await history()).toEqual([clubRun, home].map(cardOf));
});

test.each([
  ['the same run', home, [home]],
  ['the same run, five minutes later by the form’s own start', { ...home, startTime: startTime + 300_000 }, [home]],
  ['a longer one', run('Home', 7000), [home, run('Home', 7000)]],
  ['the next day’s', { ...home, startTime: startTime + 86_400_000 }, [home, home]],
])('after a restart, %s is entered beside a run whose answer was lost', async (_, next, runs) => {
  const { send, history } = await openWorld(true);
  expect(await send(home, {})).toBe('failed');
  expect(await send(next, {})).toBe('saved');
  const cards = await history();
  expect(cards).toHaveLength(1 + runs.length);
  expect(cards).toEqual(expect.arrayContaining([clubRun, ...runs].map(cardOf)));
});
