/*
 * Checks how metres, metres per second and milliseconds become the texts a runner reads, and how
 * paces are worded for a screen reader. Many cases sit just beside a limit or where floating-point
 * division lands slightly off a whole number. The conversions depend on their arguments alone; the
 * default unit comes from the device's locale, which its test sets first.
 */
import { simulatedDevice } from '@/platform/simulator';

import {
  calculateTimeDifference,
  convertDigitDisplayToMs,
  convertMeters,
  convertMsToDigitDisplay,
  convertSpeedToPace,
  convertSpeedToPaceValue,
  elevationValue,
  formatLivePace,
  formatPace,
  formatSpeed,
  getDefaultUom,
  isSlowLap,
  NEVER,
} from '.';
import { wordPaces } from './spokenPace';

// 999 m is below one unit, so it gets two decimals although one was asked for, and 0.999 rounds to
// '1.00'. The same limit for miles, 1609.344 m, lies between the last two cases.
test.each([
  [0, 'KILOMETERS', 1, '0.0'],
  [NaN, 'MILES', undefined, '0.00'],
  [-5000, 'KILOMETERS', undefined, '5.00'],
  [1005, 'KILOMETERS', undefined, '1.01'],
  [999, 'KILOMETERS', 1, '1.00'],
  [1000, 'KILOMETERS', 1, '1.0'],
  [1609, 'MILES', 1, '1.00'],
  [1610, 'MILES', 1, '1.0'],
] as const)('%d m in %s with %s decimals read %s', (meters, unit, decimals, text) => {
  expect(convertMeters(meters, unit, decimals)).toBe(text);
});

// At 4 m/s a kilometre takes 250 s, or 4:10. A live pace of 331 s goes up to the next multiple of
// 5, 335 s. Exactly 0.5 m/s counts as standing for a live pace only; otherwise it gives 2000 s, or
// 33:20.
test.each([
  [{ speed: 4 }, '4:10'],
  [{ speed: 4, toUnit: 'MILES' }, '6:42'],
  [{ speed: 10_000 / 3900 }, '6:30'],
  [{ speed: 10_000 / 3900, livePace: true }, '6:30'],
  [{ speed: 1000 / 331, livePace: true }, '5:35'],
  [{ speed: 0.5 }, '33:20'],
  [{ speed: 0.5, livePace: true }, '--:--'],
  [{ speed: 0.25 }, '1:06:40'],
  [{ speed: 0.25, truncate: true }, '+1hr'],
  [{ speed: Infinity }, '--:--'],
] as const)('the pace of %o is %s', (options, text) => {
  // The default unit comes before the spread so that a case can replace it.
  expect(convertSpeedToPace({ toUnit: 'KILOMETERS', ...options })).toBe(text);
});

// Division can land a hair below or above the whole second. The slack is added before formatPace
// floors and subtracted before formatLivePace rounds up, so neither is off by a second.
test('every whole pace survives the way through its speed', () => {
  for (let seconds = 120; seconds <= 1200; seconds++) {
    const pace = convertSpeedToPaceValue(10_000 / (seconds * 10), 'KILOMETERS');
    expect([formatPace(pace), formatLivePace(pace, 1)]).toEqual([formatPace(seconds), formatPace(seconds)]);
  }
  // The slack is too small to lift a real fraction to the next second.
  expect(formatPace(59.9)).toBe('0:59');
});

test.each([
  [59_999, '0:59'],
  [3_725_000, '1:02:05'],
  [25 * 3_600_000, '25:00:00'],
  [NEVER, '0:00'],
])('%d ms read %s', (ms, text) => expect(convertMsToDigitDisplay(ms)).toBe(text));

// Seconds need two digits, minutes end at 59 and hours at 23; any other text gives undefined, not
// 0.
test.each([
  ['05', 5000],
  ['1:05', 65_000],
  ['01:02:03', 3_723_000],
  ['5', undefined],
  ['1:5', undefined],
  ['60:00', undefined],
  ['24:00:00', undefined],
])('"%s" is %s ms', (text, ms) => expect(convertDigitDisplayToMs(text)).toBe(ms));

test('differences, speeds, elevations and slow laps', () => {
  // 330 s minus 3600 s is -3270 s, and formatPace drops the sign, which leaves 54:30.
  expect([calculateTimeDifference('5:30', '1:00:00'), calculateTimeDifference('--:--', '5:30')]).toEqual([
    '54:30',
    '--:--',
  ]);
  expect([formatSpeed(2.5, 'KILOMETERS'), formatSpeed(2.5, 'MILES')]).toEqual(['9.0KPH', '5.6MPH']);
  expect([elevationValue(-10, 'KILOMETERS'), elevationValue(-10, 'MILES')]).toEqual([-10, 33]);
  // A lap is slow from 30 percent below the reference: 7 of 10 is, 7.1 is not. A reference of 0
  // never makes a lap slow.
  expect([isSlowLap(7, 10), isSlowLap(7.1, 10), isSlowLap(-1, 0)]).toEqual([true, false, false]);
});

test.each([
  ['en-US', 'MILES'],
  ['de-DE', 'KILOMETERS'],
])('a runner in %s counts in %s', (tag, unit) => {
  simulatedDevice.locale.set({ tags: [tag] });
  expect(getDefaultUom()).toBe(unit);
});

// In '8:00-8:30/mi' the first pace counts too, because only digits, colons, spaces or dashes, at
// most 20 of them, stand before the unit. '12/42 km' has neither a colon nor a slash right before
// its unit.
test.each([
  ['5:07 /km', '5 minutes 7 seconds per kilometer'],
  ['2km @ 8:00-8:30/mi, relaxed', '2km @ 8 minutes-8 minutes 30 seconds per mile, relaxed'],
  ['400M @ 4:01/KM', '400M @ 4 minutes 1 second per kilometer'],
  // Of a time of day, a race's time and a week's progress nothing is a pace.
  ['17:30', '17:30'],
  ['10km in 45:12', '10km in 45:12'],
  ['12/42 km', '12/42 km'],
])('a screen reader says %s as "%s"', (text, words) => expect(wordPaces(text)).toBe(words));
