import { simulatedDevice } from '@/platform/simulator';
import { calls } from '@/testing';

import { generateActivityName } from './names';
import { requestLocationPermissions } from './permissions';
import { checkIsOldAndroidDevice, isBatteryOptimizationOn, openBatteryOptimizationSettings } from './phone';
import { uploadAppleHealthWorkout } from './upload';

const { clock, phone, power } = simulatedDevice;

test('an Android runner who has seen the battery settings isn’t warned again for an hour', async () => {
  phone.set({ platform: 'android', apiLevel: 28 });
  power.set({ isExemptFromSaving: false });
  expect([checkIsOldAndroidDevice(), await isBatteryOptimizationOn()]).toEqual([true, true]);
  openBatteryOptimizationSettings();
  expect([calls('permissions', 'openSettings').length, await isBatteryOptimizationOn()]).toEqual([1, false]);
  clock.advance(3_600_001);
  expect(await isBatteryOptimizationOn()).toBe(true);
});

test.each([
  ['rough', true],
  ['exact', false],
] as const)('a runner who allows a rough position has allowed the %s one: %s', async (precision, isAllowed) => {
  simulatedDevice.permissions.set({ locationInUse: 'limited' });
  simulatedDevice.asked.set({ locationInUse: false });
  expect(await requestLocationPermissions(precision)).toBe(isAllowed);
});

test.each([413, 504])('a health workout isn’t delivered after status %i', async (status) => {
  globalThis.fetch = async () => ({ status, text: async () => '' }) as Response;
  const upload = uploadAppleHealthWorkout({ workout: { id: 'watch' }, getAuthToken: async () => 'token' });
  await expect(upload).rejects.toThrow(`Failed to upload apple health workout, ${status}`);
});

test.each([
  ['Europe/London', 'Monday Evening Run'],
  ['Asia/Tokyo', 'Tuesday Morning Run'],
])('a run from another phone is named by the clocks of its own place: %s', (timeZone, name) => {
  expect(generateActivityName({ startTimestamp: Date.UTC(2026, 2, 2, 19), timeZone })).toBe(name);
});

test('a run whose time zone has no known name is named by the phone’s clock', () => {
  const startTimestamp = new Date(2026, 2, 2, 9).getTime();
  expect(generateActivityName({ startTimestamp, timeZone: 'Nowhere' })).toBe('Monday Morning Run');
});
