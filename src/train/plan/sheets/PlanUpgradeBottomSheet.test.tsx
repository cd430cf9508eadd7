import { screen } from '@testing-library/react';

import { startServer } from '@/api/testing/server';
import { press, renderInApp } from '@/testing/renderInApp';

import { PlanUpgradeBottomSheet } from './PlanUpgradeBottomSheet';

jest.mock('@gorhom/bottom-sheet', () => ({ BottomSheetScrollView: ({ children }: { children: unknown }) => children }));
jest.mock('@/ui/AppBottomSheetModal', () => ({
  AppBottomSheetModal: ({ children }: { children: React.ReactNode }) => children,
}));

const close = jest.fn();
const onPressUpdate = jest.fn();
let server: ReturnType<typeof startServer>;

const inputs = () => server.requests.map(({ variables }) => variables.input);

beforeEach(() => {
  jest.clearAllMocks();
  server = startServer();
  const sheet = { current: { close } } as never;
  renderInApp(<PlanUpgradeBottomSheet bottomSheetModalRef={sheet} onPressUpdate={onPressUpdate} orderId="order" />);
});

test('taking the upgrade closes the sheet and hands over to its host', async () => {
  await press('Update');
  expect(inputs()).toEqual([{ orderId: 'order' }]);
  expect([close, onPressUpdate].map((call) => call.mock.calls.length)).toEqual([1, 1]);
});

test('dismissing turns the upgrade down; a failure stays in sight until the next try', async () => {
  server.answer = () => ({ errors: [{ message: 'Out of order' }] });
  await press('Dismiss');
  expect(close).not.toHaveBeenCalled();
  expect(screen.getByRole('alert').textContent).toBe('Something went wrong, please try again');

  server.answer = undefined;
  await press('Dismiss');
  expect(inputs()).toEqual(Array(2).fill({ orderId: 'order', skip: true }));
  expect(screen.queryByRole('alert')).toBeNull();
  expect([close, onPressUpdate].map((call) => call.mock.calls.length)).toEqual([1, 0]);
});
