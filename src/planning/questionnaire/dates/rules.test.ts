/*
 * Pins the date rules with fixed calendar days. The offer cases go through one helper that sets
 * the simulated clock, calls offerStarts and flattens the result to a single string, so that
 * choice, options and custom days are compared at once. The other tests call single rules on both
 * sides of a weekday or range boundary, where a shift by one day would change the result.
 */
import { simulatedDevice } from '@/platform/simulator';
import { asDay, startOfDay } from '@/services/calendarDay';
import { Themes } from '@/ui/theme';

import { generateTimeTrialEventString } from './endDayRules';
import { offerStarts } from './offerStarts';
import { baseDayOf, createLengthInfoMap as createEndWeeks, generateEndDateError } from './planLengthRules';
import { validateV1PlanLength, validateV2RaceDay } from './raceDay';
import { anchorOf, createLengthInfoMap, generateStartDateError, shouldAskFirstRunDay } from './startDateRules';

const WEDNESDAY = '2025-05-07';
/**
 * The clock stands 22 hours after the start of the day, so rules that read it are tried late in
 * the evening.
 */
const setToday = (day: string) => simulatedDevice.clock!.set(Number(startOfDay(asDay(day))) + 22 * 3600_000);

/** The offer in a line: what stands chosen, the days of "Now", the recommended days and the date field's. */
function offered(today: string, race: string, distanceGoal: number, min = '2000-01-01', max = '2100-01-01') {
  setToday(today);
  const { preselected, quickStarts, recommended, customDays } = offerStarts({
    today: asDay(today),
    raceDate: asDay(race),
    distanceGoal,
    window: { min: asDay(min), max: asDay(max) },
    theme: Themes.dark,
  });
  const days = recommended.map(({ day }) => day.slice(5));
  // The upper end of the custom days is left out, so these cases don't check it. An offer without
  // custom days ends in an empty field.
  return `${preselected.choice} | ${quickStarts.map(({ value }) => value)} | ${days} | ${customDays?.min ?? ''}`;
}

// In the first case a plan from 2025-07-07 has twelve weeks, from 06-09 sixteen and from 05-12
// twenty: short, medium and long for a marathon. A window from 2025-06-16 drops the last two, so
// short is preselected.
test.each<[string, Parameters<typeof offered>, string]>([
  [
    'a marathon in autumn',
    [WEDNESDAY, '2025-09-28', 42.195],
    'now | today,tomorrow,monday | 05-12,06-09,07-07 | 2025-05-07',
  ],
  ['a far race', [WEDNESDAY, '2026-03-29', 42.195], 'medium |  | 11-10,12-08,01-05 | 2025-05-07'],
  ['a race that Monday is too late for', [WEDNESDAY, '2025-06-15', 21.1], 'now | today,tomorrow |  | 2025-05-07'],
  [
    'a race that only Monday is late enough for',
    [WEDNESDAY, '2025-11-09', 5],
    'medium | monday | 08-18,09-15,09-29 | 2025-05-07',
  ],
  ['a window that closes today', [WEDNESDAY, '2025-07-27', 21.1, undefined, WEDNESDAY], 'now | today |  | 2025-05-07'],
  ['a window that opens later', [WEDNESDAY, '2025-09-28', 42.195, '2025-06-16'], 'short |  | 07-07 | 2025-06-16'],
  [
    'a recommended start today',
    ['2025-07-07', '2025-09-28', 42.195],
    'now | today,tomorrow,monday | 07-07 | 2025-07-07',
  ],
  [
    'a far race that needs a longer plan than is recommended',
    [WEDNESDAY, '2026-03-29', 21.1, '2025-09-29', '2025-11-24'],
    'custom |  |  | 2025-09-29',
  ],
  ['a race too near', [WEDNESDAY, '2025-06-14', 10, undefined, '2025-04-21'], 'now |  |  | '],
])('the starts on offer for %s', (_, situation, expected) => {
  expect(offered(...situation)).toBe(expected);
});

// A race from Thursday on closes the twelfth week; one from Monday to Wednesday falls in a short
// week on top, so the start moves a week earlier.
test.each([
  ['2025-09-22', '2025-06-30'],
  ['2025-09-24', '2025-06-30'],
  ['2025-09-25', '2025-07-07'],
  ['2025-09-28', '2025-07-07'],
])('twelve weeks before a race on %s begin on %s', (race, start) => {
  expect(createLengthInfoMap(anchorOf(asDay(race)))[12].date).toBe(start);
});

// The count changes between Saturday and Sunday, so Sunday 2025-07-06 counts like the Monday after
// it. The $ demands that the warning ends there; the one for 27 weeks, above the maximum of 20,
// goes on.
test.each([
  ['2025-07-05', '13 weeks. $'],
  ['2025-07-06', '12 weeks. $'],
  ['2025-07-07', '12 weeks. $'],
  ['2025-03-24', '27 weeks. Why not'],
])('a start on %s is warned of as %s', (start, weeks) => {
  const warning = generateStartDateError({
    startDate: asDay(start),
    raceDate: asDay('2025-09-28'),
    nowDate: asDay(WEDNESDAY),
    optionsGenerated: true,
    planLengthBounds: { min: 14, max: 20 },
  });
  expect(warning).toMatch(new RegExp(`14-20 weeks. By selecting this start date, your plan will be ${weeks}`));
});

// Counted from 2025-04-28, the week of Sunday 2025-05-11 is week 2. Counted from 2025-05-05 it is
// week 1, with nothing to skip.
test.each([
  ['2025-05-05', undefined],
  ['2025-04-28', 'skip to week 2 '],
])('on a Sunday, a plan that had to begin by %s is joined in the week that ends: %s', (maxDate, warning) => {
  const sunday = asDay('2025-05-11');
  const dates = { startDate: sunday, nowDate: sunday, maxDate: asDay(maxDate), raceDate: asDay('2025-06-22') };
  expect(generateStartDateError({ ...dates, optionsGenerated: false })?.match(/skip to week \d+ /)?.[0]).toBe(warning);
});

// Thursday alone asks: it is tomorrow and not a running day. Tuesday has passed, Wednesday is
// available and Friday is further off than tomorrow.
test.each([
  ['2025-05-06', false],
  [WEDNESDAY, false],
  ['2025-05-08', true],
  ['2025-05-09', false],
])('late on Wednesday, a start on %s asks for a first run: %s', (start, asks) => {
  setToday(WEDNESDAY);
  expect(shouldAskFirstRunDay({ startDate: asDay(start), daysAvailable: ['MONDAY', 'WEDNESDAY'] })).toBe(asks);
});

// Three days back from Wednesday is Sunday 2025-05-04, and twelve weeks on is 2025-07-27, in the
// week of the 21st. From Thursday the same steps give Monday 2025-07-28.
test.each([
  ['2025-05-05', '2025-07-21'],
  [WEDNESDAY, '2025-07-21'],
  ['2025-05-08', '2025-07-28'],
  ['2025-05-11', '2025-07-28'],
])('twelve weeks from %s end in the week of %s, and count as twelve', (start, monday) => {
  const baseDay = baseDayOf(asDay(start));
  expect(createEndWeeks(baseDay)[12].date).toBe(monday);
  expect(generateEndDateError(baseDay, asDay(monday), { min: 12, max: 12 })).toBeUndefined();
});

test.each([
  [21.097, 'MILES', 'Half Marathon'],
  [4.989, 'MILES', '5k'],
  [16.093, 'KILOMETERS', '16k'],
  [16.093, 'MILES', '10mi'],
] as const)('%d km in %s is a %s', (kilometres, unit, name) => {
  expect(generateTimeTrialEventString(kilometres, unit)).toBe(name);
});

test('a race day must suit the length of the plan', () => {
  const earliest = asDay('2026-05-03');
  expect(validateV1PlanLength(asDay('2026-05-02'), earliest).raceDateShorterThanPlan).toBe(true);
  // Exactly four weeks after the earliest day, one more than the three that don't yet count as far
  // away.
  expect(validateV1PlanLength(asDay('2026-05-31'), earliest)).toMatchObject({
    weeksBeforePlan: 4,
    planStartFarAway: true,
  });
  // The default range is 5 to 26 weeks; a range passed in replaces it, so 5 then fails against a
  // minimum of 6.
  expect([4, 5, 26, 27].map((weeks) => validateV2RaceDay(weeks))).toEqual([false, true, true, false]);
  expect(validateV2RaceDay(5, { min: 6, max: 26 })).toBe(false);
});
