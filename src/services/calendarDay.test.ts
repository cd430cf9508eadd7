import {
  addDays,
  asDay,
  calendarDay,
  dayOf,
  daysBetween,
  mondayOf,
  parseDay,
  weekdayOf,
  weeksBetween,
} from './calendarDay';

test('arithmetic follows the calendar over clock changes, leap days and years', () => {
  expect(addDays(asDay('2026-03-28'), 2)).toBe('2026-03-30');
  expect(addDays(asDay('2028-02-28'), 1)).toBe('2028-02-29');
  expect(addDays(asDay('2026-12-31'), 1)).toBe('2027-01-01');
  // A plan that may be as long as a number can be.
  expect(addDays(asDay('2026-12-31'), 7 * 2_147_483_647)).toBe('9999-12-31');
  expect(addDays(asDay('2026-12-31'), -7 * 2_147_483_647)).toBe('0001-01-01');
  expect(daysBetween(asDay('2026-10-24'), asDay('2026-10-26'))).toBe(2);
  expect(calendarDay(2026, 13, 1)).toBe('2027-01-01');
});

test('weeks run from Monday to Sunday', () => {
  expect(weekdayOf(asDay('2026-12-26'))).toBe(5);
  expect(mondayOf(asDay('2026-12-27'))).toBe('2026-12-21');
  expect(mondayOf(asDay('2026-12-21'))).toBe('2026-12-21');
  expect(weeksBetween(asDay('2026-12-27'), asDay('2026-12-28'))).toBe(1);
});

test('a moment falls on the day that the device shows', () => {
  expect(dayOf(new Date(2026, 0, 1, 23, 59))).toBe('2026-01-01');
});

test.each([
  ['2026-03-01T00:00:00.000Z', '2026-03-01'],
  ['2026-03-01', '2026-03-01'],
  ['2026-13-01', null],
  ['2026-02-31', null],
  ['soon', null],
  [null, null],
])('reads %p as %p', (text, day) => {
  expect(parseDay(text)).toBe(day);
});

test('a text that may carry a time is no day until it is parsed', () => {
  const serverDate: string = '2026-03-01T00:00:00.000Z';
  // @ts-expect-error -- what would throw doesn't compile
  expect(() => addDays(serverDate, 1)).toThrow();
  expect(() => asDay(serverDate)).toThrow('is not a day');
});
