import { act, fireEvent, render, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';

import { AppErrorScreen } from '.';

const title = () => screen.getByRole('alert').textContent;

beforeEach(() => simulatedDevice.reset());

test('follows the connection while it is shown, and always offers help', () => {
  const { rerender } = render(<AppErrorScreen onPressRefresh={() => {}} />);
  expect(title()).toMatch(/^Something went wrong/);
  expect(screen.queryByRole('button', { name: 'Refresh' })).not.toBeNull();

  act(() => simulatedDevice.network.set({ state: 'offline' }));
  expect(title()).toMatch(/^We lost you for a second/);
  expect(screen.queryByRole('button', { name: 'Try again' })).not.toBeNull();

  rerender(<AppErrorScreen title="No races found" />);
  expect(title()).toBe('No races found');
  expect(screen.getAllByRole('button').map((button) => button.textContent)).toEqual(['Contact us']);
});

test('shows that it tries again, and can be pressed anew when that fails', async () => {
  let fail = () => {};
  const refetch = jest.fn(() => new Promise((_, reject) => (fail = () => reject(new Error('Too busy')))));
  render(<AppErrorScreen onPressRefresh={refetch} />);
  const refresh = screen.getByRole<HTMLButtonElement>('button', { name: 'Refresh' });
  fireEvent.click(refresh);
  expect([refetch.mock.lastCall, refresh.disabled]).toEqual([[], true]);
  await act(async () => fail());
  expect(refresh.disabled).toBe(false);
});
