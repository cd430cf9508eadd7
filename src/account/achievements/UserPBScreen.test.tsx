import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { GetAllActivitiesByDateDocument } from '@/api';
import { ROUTE_USER_EDIT_PB, ROUTE_USER_PB } from '@/services/routes';
import { press, renderScreen, server, settle } from '@/testing';

import { ask } from '../../../e2e/support/world.ts';
import { userEditPbScreenTestIDs, userPbScreenTestIDs } from './testIDs';
import { UserEditPbScreen } from './UserEditPbScreen';
import { UserPBScreen } from './UserPBScreen';

const best = (id: string, minutes: number) => ({
  __typename: 'PersonalBest',
  id: `FIVEKM_${id}`,
  activityId: null,
  distance: 5000,
  time: minutes * 60_000,
  isNew: false,
  createdOn: minutes,
  active: id === 'now',
});

test('a slow deletion leaves the question about another best open', async () => {
  server.on('GetAllPbs', { data: { getPbs: [best('now', 22), best('before', 24)], getActiveOrderV2: null } });
  let answer = (_: object) => {};
  server.on('DeletePb', () => new Promise((resolve) => (answer = resolve)));
  await renderScreen(ROUTE_USER_PB, UserPBScreen, { params: { pb: { id: 'FIVEKM_now' } } });
  await press('Delete 22:00');
  await press('Delete');
  await press('Close');
  await settle();
  await press('Delete 24:00');
  await act(async () => answer({ data: { deletePb: true } }));
  await settle();
  screen.getByRole('button', { name: 'Delete' });
});

test('an entered best whose answer was lost stands once, as it was last entered', async () => {
  const pb = { id: 'FIVEKM_now', time: 25 * 60_000 };
  const { world } = await renderScreen(ROUTE_USER_EDIT_PB, UserEditPbScreen, {
    as: 'new',
    params: { pb, type: 'FIVEKM', title: 'Fastest 5k' },
  });
  let isLost = true;
  server.on('UpdatePb', async ({ query, variables }) => {
    if (!isLost) return undefined;
    isLost = false;
    await ask(world!, 'new', query, variables);
    throw new TypeError('Connection lost');
  });
  await press('Save');
  await waitFor(() => screen.getByRole('alert'));
  await press(screen.getByTestId(userEditPbScreenTestIDs.time));
  fireEvent.change(await screen.findByRole('combobox', { name: 'Minutes' }), { target: { value: '24' } });
  await press('Done');
  await press('Save');
  const { pbs } = await ask<{ pbs: object[] }>(world!, 'new', '{ pbs: getPbs(includeInactive: true) { time } }');
  expect(pbs).toEqual([{ time: 24 * 60_000 }]);
});

test.each([
  ['a moment later', false],
  ['only when the runner presses again', true],
])('a best whose deletion lost its answer is found gone, %s', async (_, isOffline) => {
  const { world } = await renderScreen(ROUTE_USER_PB, UserPBScreen, {
    as: 'ana',
    params: { pb: { id: 'FIVEKM_now' } },
  });
  const cards = () => screen.queryAllByTestId(userPbScreenTestIDs.card).length;
  const before = cards();
  server.on('DeletePb', async ({ query, variables }) => {
    if (isOffline) server.on('GetAllPbs', () => Promise.reject(new TypeError('No connection')));
    server.on('DeletePb', undefined);
    await ask(world!, 'ana', query, variables);
    throw new TypeError('Connection lost');
  });
  await press(screen.getAllByTestId(userPbScreenTestIDs.deleteButton)[0]!);
  await press('Delete');
  await waitFor(() => expect(server.sent('DeletePb')).toHaveLength(1));
  if (isOffline) {
    await screen.findByRole('alert');
    server.on('GetAllPbs', undefined);
    await press('Delete');
  }
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Delete' })).toBeNull());
  await waitFor(() => expect(cards()).toBe(before - 1));
});

test('a best keeps the day of the place where it was run', async () => {
  const { client, world } = await renderScreen(ROUTE_USER_PB, UserPBScreen, {
    as: 'new',
    world: { now: '2026-03-04T12:00:00Z' },
    params: { pb: { id: 'FIVEKM' } },
  });
  const add = 'mutation ($input: CreateManualActivityInput!) { createManualActivity(input: $input) { id } }';
  const additionalRunInfo = { distance: 5000, runType: 'EASY_RUN' };
  // In Kiritimati it is the next day already.
  const when = { startTime: Date.parse('2026-03-02T12:00:00Z'), duration: 1_500_000, tzOffset: 14 * 3_600_000 };
  await ask(world!, 'new', add, { input: { name: 'Beach', type: 'RUN', ...when, additionalRunInfo } });
  await act(() => client.query({ query: GetAllActivitiesByDateDocument }));
  await act(() => client.refetch(['GetAllPbs']));
  await settle();
  expect(screen.getAllByText(/\b3\b.*2026/)).toHaveLength(2);
});
