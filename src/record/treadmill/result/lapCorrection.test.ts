import type { ActivityLap } from '@/running/recording/model';

import { correctLap, type LapEditType, type LapTexts, summaryOfLaps, textsOfLap } from './lapCorrection';

const NOWHERE = { latitude: 0, longitude: 0 };
/** At 10.08 km/h. */
const lap: ActivityLap = {
  startTimestamp: 1,
  distance: 1009.4,
  movingTime: 360_500,
  totalTime: 400_000,
  averageSpeed: 2.8,
  startCoordinate: NOWHERE,
  endCoordinate: NOWHERE,
};

const corrected = (kmh: number, distance: number, movingTime: number) => ({
  ...lap,
  averageSpeed: expect.closeTo(kmh / 3.6, 4),
  distance: expect.closeTo(distance, 1),
  movingTime,
});

test.each<[LapEditType, Partial<LapTexts>, kmh: number, metres: number, ms: number]>([
  ['SPEED', { speed: '12' }, 12, 1200, 360_500],
  ['SPEED', { speed: '10,5' }, 10.5, 1050, 360_500],
  ['SPEED', { speed: '.5' }, 0.5, 50, 360_500],
  ['SPEED', { speed: '0' }, 0, 0, 360_500],
  ['SPEED', {}, 10.08, 1009.4, 360_500],
  ['SPEED', { speed: '10001' }, 10_001, 0, 360_500],
  ['SPEED_AND_DISTANCE', { speed: '12', distance: '2' }, 12, 2000, 600_000],
  ['SPEED_AND_DISTANCE', { speed: '12', distance: '2.' }, 12, 1200, 360_500],
  ['SPEED_AND_DISTANCE', { speed: '0', distance: '1.4' }, 13.9806, 1400, 360_500],
  ['SPEED_AND_DISTANCE', { speed: '12', distance: '0' }, 10.08, 1009.4, 360_500],
  ['SPEED_AND_TIME', { speed: '12', time: '1:30' }, 12, 300, 90_000],
  ['SPEED_AND_TIME', { speed: '0', time: '9:59:59' }, 0, 0, 35_999_000],
])('%s with %j gives %d km/h, %d m in %d ms', (type, typed, kmh, metres, ms) => {
  const texts = { ...textsOfLap(lap, 'KILOMETERS'), ...typed };
  expect(correctLap(lap, type, texts, 'KILOMETERS')).toEqual(corrected(kmh, metres, ms));
});

test.each(['', '05', '10.', '-1', '1e3', '1,0,5', '9'.repeat(400)])('the speed "%s" is refused', (speed) => {
  const texts = { speed, distance: '', time: '1:40' };
  expect(correctLap(lap, 'SPEED_AND_TIME', texts, 'KILOMETERS')).toEqual(corrected(10.08, 280, 100_000));
});

test.each(['5', '60', '1:5', '60:00', '24:00:00', '0:00'])('the time "%s" is refused', (time) => {
  const texts = { speed: '7.2', distance: '', time };
  expect(correctLap(lap, 'SPEED_AND_TIME', texts, 'KILOMETERS')).toEqual(corrected(7.2, 721, 360_500));
});

test('a runner in miles types miles', () => {
  const { distance, movingTime } = correctLap(
    lap,
    'SPEED_AND_DISTANCE',
    { speed: '6', distance: '1', time: '' },
    'MILES',
  );
  expect([distance, Math.round(movingTime / 1000)]).toEqual([1609.344, 600]);
});

test.each([
  ['the distance alone', {}],
  ['the speed of the console as well', { speed: '11.0' }],
])('after half an hour on a belt, %s corrects distance and speed, and the run still lasted 30:00', (_, typed) => {
  const run = { ...lap, distance: 4640, movingTime: 1_800_400, averageSpeed: 4640 / 1800.4 };
  const texts = { ...textsOfLap(run, 'KILOMETERS'), distance: '5.50', ...typed };
  const saved = summaryOfLaps([correctLap(run, 'SPEED_AND_DISTANCE', texts, 'KILOMETERS')]);
  expect(saved).toEqual({ distance: 5500, movingTime: 1_800_400, totalTime: 1_800_400, averageSpeed: 5500 / 1800.4 });
});

test('a lap of no time takes no distance without a speed', () => {
  const empty = { ...lap, distance: 0, averageSpeed: 0, movingTime: 0 };
  expect(correctLap(empty, 'SPEED_AND_DISTANCE', { speed: '0', distance: '1', time: '' }, 'MILES')).toBe(empty);
});
