import { simulatedDevice } from '@/platform/simulator';

import { setupBackgroundObservers } from './setupBackgroundObservers';

beforeEach(() => simulatedDevice.reset());

it.each([
  ['ios', 1],
  ['android', 0],
] as const)('on %s the health store is asked %i times', async (platform, times) => {
  simulatedDevice.phone.set({ platform });
  await setupBackgroundObservers();
  expect(simulatedDevice.calls.filter(({ facility }) => facility === 'healthStore')).toHaveLength(times);
});

it('starts the app all the same when the health store refuses', async () => {
  simulatedDevice.fail('healthStore.deliverWorkouts', 'Not authorized');
  await expect(setupBackgroundObservers()).resolves.toBeUndefined();
});
