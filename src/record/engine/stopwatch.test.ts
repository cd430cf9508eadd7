import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';
import { NEVER } from '@/text/units';

import { createStopwatch } from './stopwatch';

const pass = (seconds: number) => simulatedDevice.clock.advance(seconds * 1000);

beforeEach(() => simulatedDevice.clock.stop());

test('leaves pauses out of the moving times, and begins no lap in one', () => {
  const stopwatch = createStopwatch({ interval: 0 });
  stopwatch.start();
  pass(10);
  stopwatch.pause();
  pass(5);
  stopwatch.pause();
  stopwatch.lap();
  stopwatch.tick();
  expect(stopwatch.times).toMatchObject({ elapsedMovingTime: 10_000, elapsedTotalTime: 15_000, lapTotalTime: 15_000 });

  stopwatch.resume();
  stopwatch.resume();
  stopwatch.lap();
  pass(3);
  expect(stopwatch.tick()).toBe(13_000);
  expect(stopwatch.times).toMatchObject({ lapMovingTime: 3000, lapTotalTime: 3000 });

  stopwatch.stop();
  pass(3);
  expect(stopwatch.tick()).toBe(13_000);
  stopwatch.reset();
  expect(stopwatch.tick()).toBe(NEVER);
});

test('ticks by itself while started, pauses included, until its period is 0', () => {
  const onTick = jest.fn();
  const stopwatch = createStopwatch({ interval: 500, onTick });
  pass(1);
  stopwatch.start();
  pass(1);
  stopwatch.pause();
  pass(1);
  stopwatch.setTimerInterval(0);
  pass(1);
  expect(onTick).toHaveBeenCalledTimes(4);
});

test.each([
  ['active', undefined, { elapsedMovingTime: 145_000, lapMovingTime: 93_000 }],
  ['paused', 60_000, { elapsedMovingTime: 80_000, lapMovingTime: 28_000, elapsedPauseTime: 85_000 }],
  ['finished', undefined, { elapsedMovingTime: 140_000, elapsedTotalTime: 160_000 }],
] as const)('restores a recording that is %s', (activityStatus, pausedFor, expected) => {
  const now = clock.now();
  const stopwatch = createStopwatch({ interval: 0 });
  stopwatch.restore({
    startTimestamp: now - 160_000,
    latestMovingTime: 80_000,
    latestTotalTime: 100_000,
    lapStartTimestamp: now - 90_000,
    latestLapMovingTime: 28_000,
    latestLapTotalTime: 30_000,
    pauseTimestamp: pausedFor && now - pausedFor,
    activityStatus,
  });
  pass(5);
  stopwatch.resume();
  stopwatch.tick();
  expect(stopwatch.times).toMatchObject(expected);
});
