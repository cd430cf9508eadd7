import { simulatedDevice } from '@/platform/simulator';
import { utcDayOf } from '@/services/calendarDay';

import {
  getActivitySummaryChartData,
  getScaleTop,
  nearestPoint,
  placePoints,
  pointsAround,
  trimPeriods,
} from './chartData';

const period = (day: string, distance: number) => ({ tsRange: [Date.parse(day)], distance });

test.each([
  ['Week', [period('2026-04-06', 12_500), { distance: 1 }], '2026-03-23:0 2026-03-30:0 2026-04-06:13'],
  ['Month', [period('2026-01-01', 46_400)], '2025-11-01:0 2025-12-01:0 2026-01-01:46'],
  ['Week', [], '2026-02-15:0 2026-02-22:0 2026-03-01:0'],
  ['Month', [], '2026-01-01:0 2026-02-01:0 2026-03-01:0'],
] as const)('by %s, %j fills the view as %s', (timeWindow, data, expected) => {
  simulatedDevice.clock.set(new Date(2026, 2, 4, 0, 30));
  const points = getActivitySummaryChartData({ data, timeWindow, unit: 'KILOMETERS', viewWidth: 100 });
  expect(points.map(({ x, y }) => `${utcDayOf(x)}:${y}`).join(' ')).toBe(expected);
});

test.each([
  ['Week', 12, 13],
  ['Month', 0, 10],
  ['Month', 40, 50],
  ['Month', 49, 50],
] as const)('by %s, a longest bar of %d gives a scale up to %d', (timeWindow, y, top) => {
  expect(getScaleTop([{ x: 1, y }], timeWindow)).toBe(top);
});

test('the history begins with the first distance, and keeps the breaks after it', () => {
  const distances = (list: number[]) => trimPeriods(list.map((distance) => ({ distance }))).map((p) => p.distance);
  expect(distances([0, 0, 5, 0, 3])).toEqual([5, 0, 3]);
  expect(distances([0, 0])).toEqual([]);
});

test('points stand linearly in time between the insets, and a finger finds the nearest', () => {
  const points = placePoints([1, 2, 3, 5].map((x) => ({ x, y: 0 })));
  expect(points.map(({ left }) => left)).toEqual([36, 62, 88, 140]);
  expect([0, 80, 130].map((place) => nearestPoint(points, place)?.x)).toEqual([1, 2, 5]);
});

test('a scroll replaces the drawn points one by one, and leaves the others their views', () => {
  const points = placePoints([1, 2, 3, 4, 5, 6].map((x) => ({ x, y: 0 })));
  const drawn = (period: number, count = 4) =>
    pointsAround(points, 44 * period, count)
      .map(({ x }) => x)
      .join('');
  expect([0, 2, 3, 4, 9].map((period) => drawn(period))).toEqual(['1234', '1234', '5234', '5634', '5634']);
  expect(drawn(3, 10)).toBe('123456');
});
