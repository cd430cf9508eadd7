/*
 * Checks the texts made from times and durations, mostly as tables of inputs beside expected
 * results. The cases sit on both sides of a limit, such as the last second before an hour or the
 * minute at which a label changes. Only the ages depend on the current moment, so that test fixes
 * the simulated clock before it formats anything.
 */
import { simulatedDevice } from '@/platform/simulator';

import { formatRelativeTimeFromNow } from './age';
import { getTimeOfDayLabel, getWorkoutDayLabel } from './dayParts';
import { msDurationToTime, msDurationToTimeShort } from './durations';
import {
  getSecondsFromTimeString,
  getTimeFromDate,
  getTimeString,
  getTimeStringFromSeconds,
  parseTimeString,
  timeDifferenceString,
} from './time';

// 3599.99 must not round up to an hour: it splits into 59 minutes and 59.99 seconds, and the
// seconds are floored.
test.each([
  [3907, '1:05:07'],
  [307.4567, '05:07'],
  [3599.99, '59:59'],
  [36_000, '10:00:00'],
])('%d s are written as %s and read back', (seconds, text) => {
  expect(getTimeStringFromSeconds(seconds)).toBe(text);
  // The text has lost the fraction, so 307.4567 comes back as 307.
  expect(getSecondsFromTimeString(text)).toBe(Math.floor(seconds));
});

test('hours show when they are forced', () => {
  expect(getTimeString(0, 5, 7, true)).toBe('0:05:07');
});

// '5:' ends in an empty part that parses to NaN; the sum becomes NaN and falls back to 0. Parts
// are taken from the right, so a fourth one, here the leading 1, is ignored.
test('texts that are no time read as nothing', () => {
  expect(getSecondsFromTimeString('5:')).toBe(0);
  expect(getSecondsFromTimeString('abc')).toBe(0);
  expect(parseTimeString('1:02:03:04')).toEqual({ hour: 2, minute: 3, second: 4 });
  expect(parseTimeString('5:07')).toEqual({ hour: undefined, minute: 5, second: 7 });
});

// The sign is removed before flooring, so -59.4 gives 59 and not 60. Minutes don't roll over into
// hours.
test.each([
  [65, '1m 5s'],
  [-65, '+1m 5s'],
  [-59.4, '+59s'],
  [0, '0s'],
  [3600, '60m 0s'],
])('a difference of %d s reads %s', (seconds, text) => {
  expect(timeDifferenceString(seconds)).toBe(text);
});

// The short form drops seconds from an hour on without rounding: 1h 30m 59s stays at 30min.
test.each([
  [999, '0m 0s', '0m 0s'],
  [3_599_999, '59m 59s', '59m 59s'],
  [3_600_000, '1h 0m 0s', '1hr 0min'],
  [5_459_000, '1h 30m 59s', '1hr 30min'],
])('%i ms last %s, or in short %s', (ms, long, short) => {
  expect(msDurationToTime(ms)).toBe(long);
  expect(msDurationToTimeShort(ms, true)).toBe(short);
});

// Hours 0 and 12 both leave 0 after % 12 and are shown as 12; only the meridium tells them apart.
test.each([
  [0, 12, 'AM'],
  [12, 12, 'PM'],
  [23, 11, 'PM'],
])('%i o’clock is %i %s', (hour, hours, meridium) => {
  expect(getTimeFromDate(new Date(2026, 0, 1, hour), true)).toEqual({ hours, minutes: 0, meridium });
});

// The two labels divide the day differently, so 11:00 is already Lunch for a workout but still
// Morning for a greeting.
test.each([
  ['03:59', 'Night', 'Morning'],
  ['04:00', 'Morning', 'Morning'],
  ['10:59', 'Morning', 'Morning'],
  ['11:00', 'Lunch', 'Morning'],
  ['13:59', 'Lunch', 'Afternoon'],
  ['17:59', 'Afternoon', 'Afternoon'],
  ['20:59', 'Evening', 'Evening'],
  ['21:00', 'Night', 'Evening'],
])('%s is %s for a workout and %s for a greeting', (time, workout, greeting) => {
  const date = new Date(`2026-01-01T${time}`);
  expect(getWorkoutDayLabel(date)).toBe(workout);
  expect(getTimeOfDayLabel(date)).toBe(greeting);
});

// Half a minute ahead counts as now, just like half a minute ago. 1 April 2025 is one day short of
// a year and stays at 11 months.
test.each([
  ['2026-03-31T12:00:30', 'Just now'],
  ['2026-03-31T11:59:30', 'Just now'],
  ['2026-03-31T10:59', '1h'],
  ['2026-03-30T12:01', '23h'],
  ['2026-03-28T12:00', '3d'],
  ['2026-03-01T12:00', '30d'],
  ['2026-02-28T12:00', '1mo'],
  ['2025-04-01T12:00', '11mo'],
  ['2024-03-31T12:00', '2y'],
])('at noon on 31 March 2026, %s is %s', (moment, age) => {
  // Ages count from the current moment, so it is pinned to the noon that the cases assume.
  simulatedDevice.clock.stop();
  simulatedDevice.clock.set('2026-03-31T12:00');
  expect(formatRelativeTimeFromNow(new Date(moment))).toBe(age);
});
