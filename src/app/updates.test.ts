import { simulatedDevice } from '@/platform/simulator';
import { type AppState, system } from '@/platform/system';
import { navigationRef } from '@/services/navigation';
import { MkkvStorage } from '@/services/store';

import { installUpdates } from './updates';

const restart = jest.spyOn(system, 'restart').mockResolvedValue();
const go = async (...states: AppState[]) => {
  for (const appState of states) {
    simulatedDevice.system.set({ appState });
    await Promise.resolve();
    await Promise.resolve();
    await Promise.resolve();
  }
};

beforeEach(() => {
  simulatedDevice.reset();
  restart.mockClear();
  MkkvStorage.delete('RECORD_ACTIVITY_STATUS');
});

it.each([
  ['an update waits', true, 'inactive', ['Tabs'], 1],
  ['there is none', false, 'inactive', ['Tabs'], 0],
  ['a run is being recorded', true, 'active', ['Tabs'], 0],
  ['a strength session lies over the tabs', true, 'inactive', ['Tabs', 'Strength'], 0],
])('when %s, leaving the app restarts it or not', async (_, isNew, recording, open, restarts) => {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  const state = { routes: [{ name: 'Root', state: { routes: open.map((name) => ({ name })) } }] };
  jest.spyOn(navigationRef, 'getRootState').mockReturnValue(state as never);
  jest.spyOn(system, 'fetchUpdate').mockResolvedValue(isNew);
  MkkvStorage.set('RECORD_ACTIVITY_STATUS', recording);
  const stop = installUpdates();
  await go('background', 'active');
  expect(restart).not.toHaveBeenCalled();
  await go('background');
  expect(restart).toHaveBeenCalledTimes(restarts);
  stop();
  await go('active');
});
