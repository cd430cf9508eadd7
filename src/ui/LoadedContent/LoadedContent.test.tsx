import { act, render } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';

import { LoadedContent, LoadFailed } from '.';

test('what failed for want of a signal is asked for once the signal is back', () => {
  simulatedDevice.network.set({ state: 'offline' });
  const refresh = jest.fn();
  render(
    <LoadedContent data={undefined} loading={false} onPressRefresh={refresh}>
      {() => null}
    </LoadedContent>,
  );
  expect(refresh).not.toHaveBeenCalled();
  act(() => simulatedDevice.network.set({ state: 'online' }));
  expect(refresh).toHaveBeenCalledTimes(1);
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  expect(refresh).toHaveBeenCalledTimes(1);
});

test('what failed before anybody saw it is asked for once it is seen', () => {
  simulatedDevice.system.set({ appState: 'background' });
  const refresh = jest.fn();
  render(<LoadFailed onPressRefresh={refresh} />);
  expect(refresh).not.toHaveBeenCalled();
  act(() => simulatedDevice.system.set({ appState: 'active' }));
  expect(refresh).toHaveBeenCalledTimes(1);
});
