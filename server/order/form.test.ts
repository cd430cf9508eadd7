import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();

interface Step {
  treadSpeedMPS: number | null;
  steps?: Step[];
}

const fastest = (steps: Step[]): number =>
  Math.max(0, ...steps.flatMap(({ treadSpeedMPS, steps: inner = [] }) => [3.6 * treadSpeedMPS!, fastest(inner)]));

test('no treadmill is told to go faster than its runner can, whatever time was mistyped', async () => {
  const runs = (minutes: number) => Array.from({ length: 6 }, (_, i) => ({ daysAgo: i + 1, km: 5, minutes }));
  const slip = { raceTime: '0:51', raceTimeType: '10km' } as const;
  const world = await newWorld({
    now: '2027-03-10T09:00:00Z',
    accounts: {
      usual: { plan: { raceTime: '25:00' } },
      good: { plan: { raceTime: '15:00' }, activities: runs(27) },
      slip: { plan: slip },
      // 41 minutes were meant.
      wrong: { plan: { raceTime: '14:00' }, activities: runs(45) },
      walker: { plan: { raceTime: '1:00:00' } },
      stranger: {},
      jogger: { activities: runs(26) },
      finished: { plan: { raceTime: '16:00', weeks: 8, weeksAgo: 20 }, activeWeek: 'finished' },
    },
  });

  const planned: [account: string, least: number, most: number][] = [
    ['usual', 12, 13],
    ['good', 20, 21],
    ['slip', 9, 11],
    ['wrong', 9, 13.4],
  ];
  for (const [account, least, most] of planned) {
    const { weeks } = (await ask(world, account, 'GetWeekDetail')).getActiveOrderV2.plan;
    const days: { treadmill?: { stepsV2: Step[] } }[] = weeks.flatMap(({ days }: { days: object[] }) => days);
    const kmh = fastest(days.flatMap(({ treadmill }) => treadmill?.stepsV2 ?? []));
    assert.ok(kmh >= least && kmh <= most, `${account}'s plan: ${kmh} km/h`);
  }

  const races: [account: string, km: number, minutes: number, kmh: number | 'refused'][] = [
    ['usual', 10, 50, 12],
    ['usual', 5, 14, 15],
    ['good', 5, 14, 21.4],
    ['walker', 5, 75, 4],
    ['finished', 5, 16, 18.75],
    ['jogger', 5, 14, 15],
    ['stranger', 5, 14, 10],
    ['stranger', 5, 40, 7.5],
    // World records, and times that nobody has run.
    ['stranger', 1.609344, 3.72, 10.7],
    ['stranger', 1.609344, 3.68, 'refused'],
    ['stranger', 5, 12.6, 10],
    ['stranger', 5, 12.5, 'refused'],
    ['stranger', 10, 26.2, 9.6],
    ['stranger', 10, 25.17, 'refused'],
    ['stranger', 21.0975, 56.7, 9.2],
    ['stranger', 21.0975, 56, 'refused'],
    ['stranger', 42.195, 120, 8.8],
    ['stranger', 42.195, 118, 'refused'],
  ];
  for (const [account, km, minutes, expected] of races) {
    const benchmark = { benchmarkDistance: km, benchmarkTime: 60 * minutes };
    const input = { ...benchmark, runType: 'RACE', goalType: 'DISTANCE', goalValue: km, recommendations: 1 };
    const asked = ask(world, account, 'GetRunWorkoutRecommendations', { input });
    if (expected === 'refused') {
      await assert.rejects(asked, /not possible/, `${km} km in ${minutes} minutes`);
      continue;
    }
    const { getRunWorkoutRecommendations: list } = await asked;
    const kmh = fastest(list[0].treadmill.stepsV2);
    assert.ok(Math.abs(kmh - expected) < 0.1, `${account}, ${km} km in ${minutes} minutes: ${kmh} km/h`);
  }
});
