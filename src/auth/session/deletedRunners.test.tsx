import { act } from '@testing-library/react';

import { useAppClient } from '@/api/client/useAppClient';
import { AuthRef } from '@/services/authRef';
import { getObjectFromMkkvStorage, MkkvStorage, setObjectToMkkvStorage } from '@/services/store';
import { renderHookInApp, server, settle, toast } from '@/testing';
import { endedSession } from '@/text/table/endedSession';

import { ask } from '../../../e2e/support/world.ts';
import { forgetDeletedRunners } from './deletedRunners';

/** What the phone keeps, by whose it is. */
function keepFor(runners: string[]) {
  const each = <T,>(make: (owner: string) => T) => runners.map(make);
  setObjectToMkkvStorage('RECORD_WORKOUTS', each((owner) => ({ id: `run-${owner}`, summary: {} })) as never);
  setObjectToMkkvStorage('BACKUP_OWNERS', Object.fromEntries(each((owner) => [`run-${owner}`, owner])));
  setObjectToMkkvStorage(
    'APPLE_HEALTH_FOUND',
    each((owner) => ({ id: `found-${owner}`, start: 1, end: 2, owner })),
  );
  setObjectToMkkvStorage(
    'UNSENT_NOTES',
    each((owner) => ({ id: 'day', note: 'Legs', before: '', owner })),
  );
  setObjectToMkkvStorage(
    'KEPT_CHANGES',
    each((owner) => ({ owner, edit: { id: 'run', name: 'Park' } })),
  );
  const drafts = each((owner) => [`${owner} NEW_POST`, { textContent: 'Hills' }]);
  setObjectToMkkvStorage('UNSENT_CONTENT', Object.fromEntries(drafts));
}

const LISTS = [
  'RECORD_WORKOUTS',
  'BACKUP_OWNERS',
  'APPLE_HEALTH_FOUND',
  'UNSENT_NOTES',
  'KEPT_CHANGES',
  'UNSENT_CONTENT',
] as const;
const listsWith = (runner: string) => LISTS.filter((key) => MkkvStorage.getString(key)?.includes(runner));

test('what waits for a runner goes when they have deleted their account elsewhere, and only then', async () => {
  const { world } = await renderHookInApp(useAppClient, { as: 'ana' });
  const [ana, miles] = ['ana', 'miles'].map((name) => world!.accounts[name]!.id) as [string, string];
  act(() => keepFor([ana, miles]));

  await act(() => AuthRef.current!.signOut());
  await settle();
  expect([listsWith(ana), listsWith(miles)]).toEqual([LISTS, LISTS]);

  await ask(world!, 'ana', 'mutation { deleteUser }');
  await act(() => AuthRef.current!.signOut());
  await settle();
  expect([listsWith(ana), listsWith(miles)]).toEqual([[], LISTS]);
  expect(getObjectFromMkkvStorage('RECORD_WORKOUTS')).toHaveLength(1);
});

test.each([
  ['still has an account', false, 200, endedSession.expired, LISTS],
  ['has deleted it elsewhere', true, 200, endedSession.accountDeleted, []],
  ['may have done so: nobody knows', true, 500, endedSession.unknown, LISTS],
])('whose session has ended, and who %s, is promised nothing untrue', async (_, isDeleted, status, word, kept) => {
  const { world, client } = await renderHookInApp(useAppClient, { as: 'ana' });
  const { id } = world!.accounts.ana!;
  await act(() => AuthRef.current!.signOut());
  act(() => keepFor([id]));
  if (isDeleted) await ask(world!, 'ana', 'mutation { deleteUser }');
  if (status !== 200) server.on('GetDeletedUsers', { status });
  await act(() => forgetDeletedRunners(client, id));
  expect([toast(), listsWith(id)]).toEqual([word, kept]);
});
