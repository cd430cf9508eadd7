import { simulatedDevice } from '@/platform/simulator';

import {
  appRequestCameraPermissions,
  appRequestGalleryPermissions,
  appRequestSaveToDevicePermissions,
  requestAndroidNotificationPermissions,
} from './permissions';

const asked = () => simulatedDevice.calls.filter(({ call }) => call === 'ask').map(({ args }) => args[0]);

beforeEach(() => simulatedDevice.reset());

test.each([
  ['ios', 0, ['photoLibrary', 'photoLibrary', 'camera']],
  ['android', 28, ['readStorage', 'writeStorage', 'camera']],
  ['android', 32, ['readStorage', 'camera']],
  ['android', 33, ['camera', 'notifications']],
  ['other', 0, []],
] as const)('%s %i is asked for %p', async (platform, apiLevel, permissions) => {
  simulatedDevice.phone.set({ platform, apiLevel });
  expect(await appRequestGalleryPermissions()).toBe(true);
  expect(await appRequestSaveToDevicePermissions()).toBe(true);
  expect(await appRequestCameraPermissions()).toBe(true);
  expect(await requestAndroidNotificationPermissions()).toBe(true);
  expect(asked()).toEqual(permissions);
});

test.each([
  ['limited', true, 0],
  ['denied', false, 0],
  ['blocked', false, 1],
] as const)('%s access lets the caller go ahead: %p', async (outcome, answer, explanations) => {
  const explain = jest.fn();
  simulatedDevice.permissions.set({ photoLibrary: outcome });
  expect(await appRequestGalleryPermissions(explain)).toBe(answer);
  expect(explain).toHaveBeenCalledTimes(explanations);
});

test('a prompt that fails is a refusal', async () => {
  simulatedDevice.fail('permissions.ask', 'no activity');
  expect(await appRequestCameraPermissions()).toBe(false);
});
