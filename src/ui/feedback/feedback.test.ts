import { device } from '@/platform/device';
import { simulatedDevice } from '@/platform/simulator';

import { startAlarm, triggerFeedback } from '.';

const calls = () => simulatedDevice.calls.map(({ facility, call }) => `${facility}.${call}`);
const settle = () => new Promise((resolve) => setTimeout(resolve, 0));

beforeEach(() => simulatedDevice.reset());

test('emulators give neither a tap nor a sound', async () => {
  simulatedDevice.phone.set({ isRealPhone: false });
  expect(device.isRealPhone).toBe(false);
  await triggerFeedback({ sound: 'notification.mp3' });
  expect(calls()).toEqual([]);
});

test('an alarm is also felt, heard or not, until it is stopped', async () => {
  simulatedDevice.fail('sound.load', 'no such file');
  const stop = startAlarm();
  await settle();
  expect(calls()).toEqual(['haptics.vibrate', 'sound.load']);
  stop();
  expect(calls()).toContain('haptics.stopVibrating');
});

test('an alarm stopped before its sound has loaded stays silent', async () => {
  const play = jest.spyOn(window.HTMLMediaElement.prototype, 'play').mockResolvedValue();
  startAlarm()();
  await settle();
  expect(play).not.toHaveBeenCalled();
  expect(calls()).toEqual(['haptics.vibrate', 'sound.load', 'haptics.stopVibrating']);
});
