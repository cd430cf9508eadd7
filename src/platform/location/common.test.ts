import { Location as Native } from 'expo-location/next';
import { Platform } from 'react-native';

import { common } from './common';

jest.mock('expo-location/next', () => ({
  Location: { getPosition: jest.fn(), hasLocationServicesEnabled: () => true },
  LocationProfile: {},
}));

const MINUTE = 60_000;

/** The phone knows of one position, and finds another one or none within ten seconds. */
function receiver(known: number | null, found: number | null) {
  const position = (timestamp: number | null) => timestamp && { timestamp, coordinates: {} };
  jest
    .mocked(Native.getPosition)
    .mockImplementation((async ({ timeout }: { timeout: number }) => position((timeout && found) || known)) as never);
}

test.each([
  ['a new position', -20 * MINUTE, 0, true],
  ['a new position, where the phone’s clock is five minutes ahead of the satellites', -20 * MINUTE, -5 * MINUTE, true],
  ['the phone’s first position ever, with such a clock', null, -5 * MINUTE, true],
  ['the last known position, for want of a new one', -20 * MINUTE, null, false],
  ['nothing', null, null, false],
])('on Android %s', async (_name, known, found, isFresh) => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const now = Date.now();
  receiver(known && now + known, found === null ? null : now + found);
  const fix = await common.current();
  expect(fix?.time).toBe(isFresh ? now + found! : undefined);
});
