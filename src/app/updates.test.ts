import { simulatedDevice } from '@/platform/simulator';
import { type AppState, system } from '@/platform/system';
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
  ['an update waits', true, 'inactive', 1],
  ['there is none', false, 'inactive', 0],
  ['a run is being recorded', true, 'active', 0],
])('when %s, leaving the app restarts it or not', async (_, isNew, recording, restarts) => {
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
