/*
 * Pins down how days pass between the device's calendar, the server's UTC midnights and plain day
 * texts, and how weeks are counted from their Mondays. Dates built from numbers are local moments,
 * with months counted from 0, so 2 is March. Tests that depend on the present time or the locale
 * set the simulated device first.
 */
import { simulatedDevice } from '@/platform/simulator';
import { asDay } from '@/services/calendarDay';

import {
  dateStringToLocalDate,
  dateToDaysOfWeek,
  dateToUTCDate,
  dateToUTCDateDay,
  findWeekStartDateFromDays,
  getDateOfDayFromWeek,
  getDateString,
  getLocalDateString,
  getPlanLengthInWeeks,
  getPotentialPlanRaceDate,
} from './calendar';

// Every expectation holds in each of the world's zones.

test('a day picked late in the evening reaches the server as that day, and comes back as it', () => {
  const evening = new Date(2026, 2, 5, 23, 45);
  // West of UTC, 23:45 is already 6 March in UTC, so the day must pass through `dateToUTCDateDay`
  // before `getDateString` reads it.
  expect(getDateString(dateToUTCDateDay(evening))).toBe('2026-03-05');
  expect(getLocalDateString(dateToUTCDate('2026-03-05T00:00:00.000Z'), 'dd MMM yyyy')).toBe('05 Mar 2026');
  expect(getDateString(NaN)).toBe('');
  expect(getLocalDateString(undefined)).toBe('');
});

test('a chosen start day keeps its date at any hour', () => {
  simulatedDevice.clock.set(new Date(2026, 0, 1, 0, 5));
  expect(dateStringToLocalDate(asDay('2026-03-29'))).toEqual(new Date(2026, 2, 29, 0, 5));
  simulatedDevice.clock.set(new Date(2026, 0, 1, 23, 55));
  expect(getLocalDateString(dateStringToLocalDate(asDay('2026-03-29')))).toBe('2026-03-29');
});

test('weeks run from Monday to Sunday, over clock changes too', () => {
  const sunday = new Date(2026, 2, 29, 12);
  expect(dateToDaysOfWeek(sunday)).toBe('SUNDAY');
  expect(getDateOfDayFromWeek(sunday, 'MONDAY')).toEqual(new Date(2026, 2, 23));
  expect(getDateOfDayFromWeek(asDay('2026-03-23'), 'SUNDAY')).toEqual(new Date(2026, 2, 29));
});

// Both ends are moved to their Mondays: 29 and 30 March give the 23rd and 30th, one week apart,
// plus 1 is 2. An end one week before the start gives 0.
test.each([
  ['2026-03-29', '2026-03-23', 1],
  ['2026-03-30', '2026-03-29', 2],
  ['2026-11-01', '2026-03-01', 36],
  ['2026-03-16', '2026-03-23', 0],
])('a plan to %s from %s touches %i weeks', (end, start, weeks) => {
  expect(getPlanLengthInWeeks(asDay(end), asDay(start))).toBe(weeks);
});

// Monday 6 January counts from 30 December, Wednesday the 8th from 6 January; 16 * 7 + 5 = 117
// days later are 26 April and 3 May.
test.each([
  ['2025-01-06', '2025-04-26'],
  ['2025-01-08', '2025-05-03'],
  ['2025-01-12', '2025-05-03'],
])('16 weeks from %s end with the race on %s', (start, race) => {
  expect(getPotentialPlanRaceDate(asDay(start), 16)).toBe(race);
});

test('a week is told by its first workout with a date', () => {
  simulatedDevice.locale.set({ tags: ['en-GB'] });
  const rest = { date: '2026-03-01' };
  const unscheduled = { runTitle: 'Tempo', date: null };
  const run = { runTitle: 'Long Run', date: null, scheduleDate: '2026-03-29T00:00:00.000Z' };
  // `rest` has a date but no title and `unscheduled` no date, so `run` decides, through its
  // `scheduleDate`.
  expect(findWeekStartDateFromDays([rest, unscheduled, run])).toEqual({
    weekStartDate: new Date(2026, 2, 23),
    weekEndDate: new Date(2026, 2, 29, 23, 59, 59, 999),
    formattedDate: '23 Mar - 29 Mar',
  });
  expect(findWeekStartDateFromDays([rest, unscheduled])).toBeNull();
  expect(findWeekStartDateFromDays(undefined)).toBeNull();
});
