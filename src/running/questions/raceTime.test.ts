import { getEstimatedTimeRange, getEstTimeTypeOptions, isTimeInRange } from './raceTime';

test.each([
  ['FIVE_K', 0, 13, 39, false],
  ['FIVE_K', 0, 13, 40, true],
  ['FIVE_K', 1, 0, 40, true],
  ['FIVE_K', 1, 0, 41, false],
  ['MARATHON', 2, 12, 59, false],
  ['MARATHON', 9, 49, 3, true],
  ['MILE', 0, 7, 0, false],
] as const)('%s in %i:%i:%i is in range: %s', (type, hours, minutes, seconds, isInRange) => {
  expect(isTimeInRange(type, hours, minutes, seconds)).toBe(isInRange);
});

test('ranges are written with all their digits', () => {
  expect(getEstimatedTimeRange('TEN_K')).toEqual(['00:28:30', '02:05:43']);
  expect(getEstimatedTimeRange('MILE')).toEqual([]);
});

test('a marathon time is asked for unless the race is known to be short', () => {
  const offers = [0, 20, 21.1, null, undefined].map((km) => getEstTimeTypeOptions(km).includes('MARATHON'));
  expect(offers).toEqual([false, false, true, true, true]);
});
