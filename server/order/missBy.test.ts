import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Lap } from '../activity/activities.ts';
import type { RunRecipe } from '../plan/index.ts';
import { missBy } from './missBy.ts';

/** Repeats at 5:00/km, tempo at 5:24, the rest at 6:30. */
const FIVE_K = 1500;
const intervals: RunRecipe = { type: 'RUN', run: 'INTERVALS', km: 7, repeats: { sets: 1, repeats: 4, metres: 1000 } };
const tempo: RunRecipe = { type: 'RUN', run: 'TEMPO', km: 7, tempoKm: 3 };

const lap = (distance: number, seconds: number, lapIntensity?: Lap['lapIntensity']): Lap => ({
  distance,
  movingTime: seconds * 1000,
  lapIntensity,
});
const session = (seconds: number, repeats = 4) => [
  lap(1500, 700, 'WARMUP'),
  ...Array.from({ length: repeats }, () => [lap(1000, seconds, 'ACTIVE'), lap(90, 90, 'REST')]).flat(),
  lap(1500, 700, 'COOLDOWN'),
];
const openWarmUp = session(300).with(0, lap(1500, 700, 'ACTIVE'));
const unnamed = (laps: Lap[]) => laps.map(({ distance, movingTime }) => ({ distance, movingTime }));
const byHand = (laps: Lap[]) =>
  laps.map(({ distance, movingTime }) => ({ distance, averageSpeed: (1000 * distance!) / movingTime! }));
const kilometres = [390, 345, 390, 390, 390, 435, 390].map((seconds) => lap(1000, seconds));

test('a speed workout is judged by its fast part, and rests are no slowness', () => {
  const cases: [name: string, RunRecipe, Lap[], km: number, seconds: number, percent: number | null][] = [
    ['on target after a slow warm-up', intervals, session(300), 7.36, 2960, 0],
    ['an open warm-up that an older app called active', intervals, openWarmUp, 7.36, 2960, 0],
    ['faster repeats', intervals, session(285), 7.36, 2900, -5],
    ["a watch's laps", intervals, unnamed(session(315)), 7.36, 3020, 5],
    ['laps entered by hand', intervals, byHand(session(285)), 7.36, 2900, -5],
    ['given up after one repeat', intervals, session(285, 1), 4.09, 1775, null],
    ['a tempo run', tempo, unnamed([lap(2000, 900), lap(3000, 972), lap(2000, 900)]), 7, 2772, 0],
    ['laps of a kilometre each', intervals, kilometres, 7, 2730, 0],
    ['no laps, the clock stopped for rests', intervals, [], 7, 2370, 0],
    ['no laps, faster', intervals, [], 7, 2252, -5],
    ['no laps, slower than even the rests explain', intervals, [], 7, 2848, 5],
    ['no time', intervals, [], 7, 0, null],
    ['no distance', intervals, [], 0, 2370, null],
    ['hills', { ...intervals, run: 'HILLS' }, session(400), 7.36, 3360, null],
  ];
  for (const [name, recipe, laps, km, seconds, percent] of cases) {
    const summary = { startTimestamp: 0, distance: km * 1000, totalTime: seconds * 1000 };
    const miss = missBy(recipe, { laps, summary }, FIVE_K);
    assert.equal(miss === null ? null : Math.round(miss * 100) + 0, percent, name);
  }
});
