import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { CreateShoeDocument, useGetRecordWorkoutStepsQuery } from '@/api';
import { navigationRef } from '@/services/navigation';
import { ROUTE_ACCOUNT_EDIT_SHOE, ROUTE_ACCOUNT_SHOE_OVERVIEW } from '@/services/routes';
import { openRouteNames, press, renderInApp, renderScreen, server, settle, toast } from '@/testing';
import { AppText } from '@/ui/AppText';

import { ask } from '../../../e2e/support/world.ts';
import { EditShoeScreen } from './EditShoeScreen';
import { MyShoesScreen } from './MyShoesScreen';
import { ShoeOverviewScreen } from './ShoeOverviewScreen';
import { editShoeScreenTestIDs } from './testIDs';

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
  const userProfile = { __typename: 'User', id: 'User.id', unitOfMeasurementV2: 'KILOMETERS', shoe: null };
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

test('a change that fails is told where the runner looks: in the open dialog, or over the page', async () => {
  const problem = 'Something went wrong, please try again';
  server.on('UpdateShoe', { status: 500 });
  await renderScreen(ROUTE_ACCOUNT_SHOE_OVERVIEW, ShoeOverviewScreen, {
    params: { shoe: { id: 'shoe', name: 'Daily' } },
  });
  await press('Set Active');
  expect(toast()).toBe(problem);

  await press(screen.getByTestId('shoe-action-menu-btn'));
  await press('Delete Shoe');
  expect(screen.queryByRole('alert')).toBeNull();
  await press('Delete');
  expect(screen.getByRole('alert').textContent).toBe(problem);
});

test('a first shoe is named at once by the record screen, though no open screen lists the shoes', async () => {
  const Beneath = () => {
    const { data } = useGetRecordWorkoutStepsQuery({ variables: {} });
    return <AppText>{data?.userProfile?.shoe?.name ?? 'No shoe'}</AppText>;
  };
  const Screens = (props: Parameters<typeof EditShoeScreen>[0]) => (
    <>
      <Beneath />
      <EditShoeScreen {...props} />
    </>
  );
  await renderScreen(ROUTE_ACCOUNT_EDIT_SHOE, Screens, { as: 'new' });
  screen.getByText('No shoe');
  fireEvent.change(screen.getByTestId(editShoeScreenTestIDs.brand), { target: { value: 'Swift' } });
  fireEvent.change(screen.getByTestId(editShoeScreenTestIDs.name), { target: { value: 'Daily' } });
  await press(screen.getByTestId(editShoeScreenTestIDs.saveButton));
  screen.getByText('Daily');
});

test('a shoe of which only the answer was lost isn’t added again beside the old pair of the same make', async () => {
  const { world, client } = await renderScreen(ROUTE_ACCOUNT_EDIT_SHOE, EditShoeScreen, { as: 'new' });
  const brand = { brand: 'Swift', model: '', name: 'Old pair' };
  await client.mutate({ mutation: CreateShoeDocument, variables: { input: brand } });
  let isLost = true;
  server.on('CreateShoe', async ({ query, variables }) => {
    if (!isLost) return undefined;
    isLost = false;
    await ask(world!, 'new', query, variables);
    throw new TypeError('Connection lost');
  });
  const save = async (name: string) => {
    fireEvent.change(screen.getByTestId(editShoeScreenTestIDs.name), { target: { value: name } });
    await press(screen.getByTestId(editShoeScreenTestIDs.saveButton));
  };
  fireEvent.change(screen.getByTestId(editShoeScreenTestIDs.brand), { target: { value: 'Swift' } });
  await save('Dayly');
  await waitFor(() => expect(toast()).toBeTruthy());
  await save('Daily');
  const { shoes } = await ask<{ shoes: object[] }>(world!, 'new', '{ shoes: getUserShoes { name } }');
  expect(shoes).toEqual([{ name: 'Old pair' }, { name: 'Daily' }]);
});

test('whoever leaves while a shoe is being changed isn’t pulled back to the shoes', async () => {
  let answer!: () => void;
  await renderScreen(ROUTE_ACCOUNT_SHOE_OVERVIEW, ShoeOverviewScreen, {
    params: { shoe: { id: 'shoe', name: 'Daily' } },
  });
  server.answer = () => new Promise((resolve) => (answer = () => resolve({ data: { updateShoe: null } })));
  await press('Set Active');
  act(() => navigationRef.goBack());
  answer();
  await settle();
  expect(openRouteNames()).toEqual([]);
});
