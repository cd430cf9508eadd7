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

/** The tabs alone, with these screens in the one in front. */
const tabsWith = (...names: string[]) => {
  const state = { type: 'stack', index: names.length - 1, routes: names.map((name) => ({ name })) };
  return [{ name: 'Tabs', state: { type: 'tab', index: 1, routes: [{ name: 'Train' }, { name: 'Tab', state }] } }];
};
const home = tabsWith('TodayHome');

it.each([
  ['an update waits', true, 'inactive', home, 1],
  ['there is none', false, 'inactive', home, 0],
  ['a run is being recorded', true, 'active', home, 0],
  ['a strength session lies over the tabs', true, 'inactive', [...home, { name: 'Strength' }], 0],
  ['a comment may be being written', true, 'inactive', tabsWith('CommunityFeed', 'CommunityPost'), 0],
  ['a post may be being written', true, 'inactive', tabsWith('CommunityFeed'), 0],
])('when %s, leaving the app restarts it or not', async (_, isNew, recording, open, restarts) => {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  const state = { type: 'stack', routes: [{ name: 'Root', state: { type: 'stack', routes: open } }] };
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
