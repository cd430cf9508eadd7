import { screen } from '@testing-library/react';

import { renderInApp, server } from '@/testing';

import { MyShoesScreen } from './MyShoesScreen';

test('the list, once loaded, follows the runs that come after', async () => {
  const details = { brand: 'Swift', model: '', color: '', createdOn: 0, targetDistance: 700_000, time: 1 };
  const shoe = {
    __typename: 'Shoe',
    id: 'shoe',
    name: 'Daily',
    ...details,
    active: true,
    retired: false,
    visible: true,
  };
  const userProfile = { __typename: 'User', id: 'runner', unitOfMeasurementV2: 'KILOMETERS', shoe: null };
  const answer = (distance: number, runs: number) =>
    server.on('GetShoes', { data: { userProfile, getUserShoes: [{ ...shoe, distance, runs }] } });

  answer(100_000, 10);
  const list = <MyShoesScreen {...({} as Parameters<typeof MyShoesScreen>[0])} />;
  const { rerender } = await renderInApp(list);
  screen.getByText('100/700 km');
  await rerender(null);
  answer(112_000, 11);
  await rerender(list);
  screen.getByText('112/700 km');
});
