import { clock } from '@/platform/clock';

import { checkLaps, newManualActivity, startOfActivity, withDerivedFields } from './manualForm';
import { createManualActivityLap, cumulativeAverageLapsSpeed, getMaxPlottableSpeeds, lapOf } from './manualLaps';

const AFTER_MIDNIGHT = new Date(2026, 2, 4, 0, 20);
beforeEach(() => jest.spyOn(clock, 'now').mockReturnValue(AFTER_MIDNIGHT.getTime()));
afterEach(() => jest.restoreAllMocks());

test('shortly after midnight a new activity began yesterday', () => {
  const form = newManualActivity();
  expect(startOfActivity(form)).toEqual(new Date(2026, 2, 3, 23, 20));
  expect(form.placeholderName).toMatch(/^Tuesday .* Run$/);
});

test('another type than a run keeps its duration only', () => {
  const run = newManualActivity({ runType: 'TEMPO', distance: 5000, duration: 1500, laps: [lapOf(5000, 1500)] });
  expect(withDerivedFields({ ...run, activityType: 'INDOOR_RUN', speed: 9 })).toMatchObject({ speed: 5000 / 1500 });
  expect(withDerivedFields({ ...run, activityType: 'STRENGTH' })).toMatchObject({
    ...{ runType: undefined, laps: [], distance: 0, speed: 0, duration: 1500 },
    placeholderName: expect.stringMatching(/Strength$/),
  });
});

test.each([
  ['a rounding error', 16.1 * 1000, 4000, false, false],
  ['a metre more', 16_101, 4000, true, false],
  ['a metre less', 16_099, 4000, true, false],
  ['a second more', 16_100, 4001, false, true],
])('totals with %s against their laps', (_, distance, duration, differentLapsDistance, differentLapsDuration) => {
  const laps = [lapOf(8100, 2000), lapOf(8000, 2000)];
  expect(checkLaps({ laps, distance, duration })).toEqual({
    differentLapsDistance,
    differentLapsDuration,
    validLaps: true,
  });
});

test('a new lap takes what is left, and never less than nothing', () => {
  const currentLaps = [lapOf(6000, 1200)];
  expect(createManualActivityLap({ currentLaps, totalDistance: 7000, totalDuration: 1450 })).toEqual(lapOf(1000, 250));
  expect(createManualActivityLap({ currentLaps, totalDistance: 5000, totalDuration: 1450 })).toEqual(lapOf(0, 250));
});

test('the bars’ scale holds the laps and their targets; laps without a speed are left out', () => {
  const laps = [{ averageSpeed: 3 }, { averageSpeed: 4 }, {}];
  const target = (slow: number, fast: number) => ({ paces: { slow: { mps: slow }, fast: { mps: fast } } });
  const flatStepsV2 = [target(2.8, 3.2), target(3.4, 3.8), target(1, 9)];
  expect(getMaxPlottableSpeeds({ laps, flatStepsV2 })).toEqual({ min: 2.8, max: 4 });
  expect(cumulativeAverageLapsSpeed(laps)).toBe(3.5);
});
