import { act } from '@testing-library/react';

import { notifications } from '@/platform/notifications';
import { simulatedDevice } from '@/platform/simulator';
import { clearRunnersData } from '@/services/signOut';
import { getBooleanFromMkkvStorage, PUSH_TOKENS_LEFT } from '@/services/store';
import { calls, renderInApp, server, settle } from '@/testing';

import { registerForPushMessages } from './pushRegistration';

test('tokens that outlived a sign-out are given up before the next runner registers', async () => {
  const { client } = await renderInApp(null);
  await registerForPushMessages(client);
  const [first] = server.sent('SaveDevicePushToken');

  simulatedDevice.fail('notifications.unregister', 'No connection');
  await act(clearRunnersData);
  await expect(registerForPushMessages(client)).rejects.toThrow('No connection');
  expect(server.sent('SaveDevicePushToken')).toHaveLength(1);

  simulatedDevice.fail('notifications.unregister', null);
  const before = calls('notifications', 'unregister').length;
  await registerForPushMessages(client);
  await settle();
  expect(calls('notifications', 'unregister')).toHaveLength(before + 1);
  expect(server.sent('SaveDevicePushToken').at(-1)).not.toEqual(first);

  await registerForPushMessages(client);
  expect(calls('notifications', 'unregister')).toHaveLength(before + 1);
});

test('tokens left at a sign-out without a signal are given up once it is back, before the next runner’s are made', async () => {
  const { client } = await renderInApp(null);
  await registerForPushMessages(client);
  simulatedDevice.fail('notifications.unregister', 'No connection');
  await act(clearRunnersData);
  simulatedDevice.fail('notifications.unregister', null);

  let finish = () => {};
  const slowly = () => new Promise<void>((resolve) => (finish = resolve));
  const unregister = jest.spyOn(notifications, 'unregister').mockImplementationOnce(slowly);
  const regainSignal = () =>
    act(async () => {
      simulatedDevice.network.set({ state: 'offline' });
      simulatedDevice.network.set({ state: 'online' });
    });
  await regainSignal();
  expect(unregister).toHaveBeenCalledTimes(1);
  const registered = calls('notifications', 'register').length;
  const nextRunner = registerForPushMessages(client);
  await settle();
  expect(calls('notifications', 'register')).toHaveLength(registered);
  const dismissed = calls('notifications', 'dismissAll').length;
  finish();
  await nextRunner;
  expect(calls('notifications', 'dismissAll').length).toBeGreaterThan(dismissed);
  await regainSignal();
  expect(calls('notifications', 'register')).toHaveLength(registered + 1);
  expect(unregister).toHaveBeenCalledTimes(1);
});

test('a deletion from before the signal was back is repeated if it fails after that', async () => {
  await renderInApp(null);
  simulatedDevice.network.set({ state: 'offline' });
  let fail = (_: Error) => {};
  const hang = () => new Promise<void>((_, reject) => (fail = reject));
  const unregister = jest.spyOn(notifications, 'unregister').mockClear().mockImplementationOnce(hang);
  const signOut = clearRunnersData();
  await act(async () => simulatedDevice.network.set({ state: 'online' }));
  expect(unregister).toHaveBeenCalledTimes(1);
  const dismissed = calls('notifications', 'dismissAll').length;
  await act(async () => fail(new Error('SERVICE_NOT_AVAILABLE')));
  await signOut;
  await settle();
  expect(unregister).toHaveBeenCalledTimes(2);
  expect(getBooleanFromMkkvStorage(PUSH_TOKENS_LEFT)).toBeFalsy();
  expect(calls('notifications', 'dismissAll').length).toBeGreaterThan(dismissed);
});
