import { act } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { clearRunnersData } from '@/services/signOut';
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
