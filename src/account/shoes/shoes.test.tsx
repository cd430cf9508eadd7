import { act, fireEvent, screen } from '@testing-library/react';

import { useGetRecordWorkoutStepsQuery } from '@/api';
import { navigationRef } from '@/services/navigation';
import { ROUTE_ACCOUNT_EDIT_SHOE, ROUTE_ACCOUNT_SHOE_OVERVIEW } from '@/services/routes';
import { openRouteNames, press, renderInApp, renderScreen, server, settle, toast } from '@/testing';
import { AppText } from '@/ui/AppText';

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
