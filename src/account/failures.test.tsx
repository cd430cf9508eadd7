import { act, screen } from '@testing-library/react';
import type { ComponentType } from 'react';

import { press, renderInApp, server } from '@/testing';

import { UserPBScreen } from './achievements/UserPBScreen';
import { UserTrophiesScreen } from './achievements/UserTrophiesScreen';
import { AccountOverviewScreen } from './overview/AccountOverviewScreen';
import { ManageProfileScreen } from './profile/ManageProfileScreen';
import { UnitsEditScreen } from './settings/UnitsEditScreen';
import { EditShoeScreen } from './shoes/EditShoeScreen';
import { MyShoesScreen } from './shoes/MyShoesScreen';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- no screen is left from here, so none needs its navigation
const SCREENS: [name: string, Screen: ComponentType<any>, then: string | RegExp][] = [
  ['account', AccountOverviewScreen, 'User.name'],
  ['profile', ManageProfileScreen, 'User.email'],
  ['units', UnitsEditScreen, 'Running Pace'],
  ['shoes', MyShoesScreen, 'Shoe.name'],
  ['new shoe', EditShoeScreen, 'Distance Goal'],
  ['trophies', UserTrophiesScreen, 'All Trophies'],
  ['personal best', UserPBScreen, 'No milestones to display yet'],
];

test.each(SCREENS)('the %s neither looks empty while it loads nor when that fails', async (_, Screen, then) => {
  const { client, rerender } = await renderInApp(null);
  await act(() => client.clearStore());
  server.answer = () => ({ status: 500 });
  await rerender(<Screen route={{ params: { pb: { id: 'KM' } } }} />);
  expect(screen.queryByText(then)).toBeNull();
  server.answer = undefined;
  await press('Refresh');
  await screen.findByText(then);
});
