import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { act, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';

import { press, renderInApp, server, settle } from '@/testing';

import { PlanUpgradeBottomSheet } from './PlanUpgradeBottomSheet';

const onPressUpdate = jest.fn();

const inputs = () => server.requests.map(({ variables }) => variables.input);
const isOpen = () => !!screen.queryByText('Dismiss');

beforeEach(async () => {
  onPressUpdate.mockClear();
  const sheet = createRef<BottomSheetModal>();
  await renderInApp(
    <PlanUpgradeBottomSheet bottomSheetModalRef={sheet} onPressUpdate={onPressUpdate} orderId="order" />,
  );
  act(() => sheet.current?.present());
  await screen.findByText('Dismiss');
  await settle();
});

test('taking the upgrade closes the sheet and hands over to its host', async () => {
  await press('Update');
  expect(inputs()).toEqual([{ orderId: 'order' }]);
  await waitFor(() => expect(isOpen()).toBe(false));
  expect(onPressUpdate).toHaveBeenCalledTimes(1);
});

test('dismissing turns the upgrade down; a failure stays in sight until the next try', async () => {
  server.answer = () => ({ errors: [{ message: 'Out of order' }] });
  await press('Dismiss');
  expect(isOpen()).toBe(true);
  expect(screen.getByRole('alert').textContent).toBe('Something went wrong, please try again');

  server.answer = undefined;
  await press('Dismiss');
  expect(inputs()).toEqual(Array(2).fill({ orderId: 'order', skip: true }));
  await waitFor(() => expect(isOpen()).toBe(false));
  expect(onPressUpdate).not.toHaveBeenCalled();
});
