import type { GetInstantWorkoutBenchmarkQuery } from '@/api';
import { asDay } from '@/services/calendarDay';

import { getPresets } from './presets';
import { getDurationBounds, getPlanBenchmark } from './rules';

test.each([
  ['no benchmark', [5, 20], 0, [0, 36_000]],
  ['25:00', [5, 20], 1500, [1621, 5582]],
  ['no shortest distance', [0, 20], 1500, [0, 5582]],
  ['bounds that would cross', [8, 10], 3200, [5120, 6400]],
  ['slower than the margin', [1, 50], 25_000, [5000, 36_000]],
] as const)('the durations on offer for %s', (_, [min, max], fiveK, [shortest, longest]) => {
  expect(getDurationBounds({ min, max }, 5000, fiveK)).toEqual({ min: shortest, max: longest });
});

test.each([
  ['DISTANCE', 'KILOMETERS', 12, '5k, 10k'],
  ['DISTANCE', 'KILOMETERS', 21.0975, '5k, 10k, 15k, Half Marathon'],
  ['DISTANCE', 'MILES', 21.0975, '3 Mile, 5 Mile, 10 Mile'],
  ['DURATION', 'MILES', 12, '30:00, 45:00, 1:00:00, 1:15:00'],
] as const)('presets of %s in %s up to %d km', (goal, uom, max, labels) => {
  const presets = getPresets({ goal, uom, mileageBounds: { min: 8, max }, durationBounds: { min: 1200, max: 5000 } });
  expect(presets.map(({ label }) => label).join(', ')).toBe(labels);
});

test('the plan’s estimate counts until the runner has been away for 31 calendar days', () => {
  const weeks = [
    [{ key: 'FIVE_K', secs: 1500 }],
    [
      { key: 'FIVE_K', secs: 1480 },
      { key: 'HALF', secs: null },
    ],
  ];
  const lastActiveOn = (lastActive: Date, estimatedRaceTimeType = 'FIVE_K') =>
    getPlanBenchmark(
      {
        userProfile: { lastActive: Number(lastActive) },
        getActiveOrderV2: {
          estimatedRaceTime: '25:00',
          estimatedRaceTimeType,
          plan: { activeWeekIndex: 1, weeks: weeks.map((times) => ({ estCurrentRaceTimesV2: times })) },
        },
      } as GetInstantWorkoutBenchmarkQuery,
      asDay('2026-06-01'),
    );

  expect(lastActiveOn(new Date(2026, 4, 2, 0, 1))).toEqual({
    time: 1500,
    type: 'FIVE_K',
    planBenchmarkTimes: { FIVE_K: 1480, TEN_K: 0, HALF: 0, MARATHON: 0, MILE: 0 },
  });
  expect(lastActiveOn(new Date(2026, 4, 1, 23, 59))).toEqual({ missing: 'inactive' });
  // The runner is asked for a time then.
  expect(lastActiveOn(new Date(2026, 4, 2, 0, 1), 'A_DISTANCE_OF_TOMORROW')).toEqual({});
});
