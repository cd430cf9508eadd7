import { act, screen } from '@testing-library/react';

import { ROUTE_USER_PB } from '@/services/routes';
import { press, renderScreen, server, settle } from '@/testing';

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
