import { act, render, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';

import { AppErrorScreen } from '.';

const title = () => screen.getByRole('alert').textContent;

test('follows the connection while it is shown, and always offers help', () => {
  simulatedDevice.network.set({ state: 'online' });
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
