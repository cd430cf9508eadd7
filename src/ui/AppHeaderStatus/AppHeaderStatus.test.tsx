import { act, render, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { type HeaderFeed, HeaderFeedProvider } from '@/ui/headerFeed';

import { AppHeaderStatus } from '.';

const feed: HeaderFeed = { unseenNotifications: 0, activeActionCards: 0, unsyncedWorkouts: 0 };
const network = (state: 'online' | 'offline') => act(() => simulatedDevice.network.set({ state }));
const wait = (seconds: number) => act(() => simulatedDevice.clock!.advance(seconds * 1000));

beforeEach(() => network('online'));

test('says that the phone is offline only after a while, and takes it back at once', () => {
  render(<AppHeaderStatus />);
  network('offline');
  wait(10);
  network('online');
  wait(10);
  expect(screen.queryByLabelText('Offline')).toBeNull();

  network('offline');
  wait(15);
  expect(screen.queryByLabelText('Offline')).not.toBeNull();
  network('online');
  expect(screen.queryByLabelText('Offline')).toBeNull();
});

test('shows one thing at a time, a recording before waiting workouts before the lost connection', () => {
  const show = (value: HeaderFeed) => (
    <HeaderFeedProvider value={value}>
      <AppHeaderStatus />
    </HeaderFeedProvider>
  );
  network('offline');
  const { rerender } = render(show({ ...feed, unsyncedWorkouts: 1, renderRecordingStatus: () => 'Recording' }));
  wait(20);
  expect(document.body.textContent).toBe('Recording');
  rerender(show({ ...feed, unsyncedWorkouts: 1 }));
  wait(20);
  expect(screen.queryByRole('button', { name: 'Workouts waiting for upload' })).not.toBeNull();
  expect(screen.queryByLabelText('Offline')).toBeNull();
  rerender(show(feed));
  wait(20);
  expect(screen.queryByLabelText('Offline')).not.toBeNull();
});
