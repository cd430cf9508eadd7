import { withoutLeaps } from './leaps';
import type { RecordedActivity } from './model';

const START = Date.parse('2026-03-02T12:30:00Z');
const LEAP = 16_000_000;

/** Two minutes at 2 m/s in laps of one, with a sample every ten seconds. */
function runWith(leapAt: number | undefined, fields: Partial<RecordedActivity> = {}) {
  const distanceAt = (second: number) => second * 2 + (second >= (leapAt ?? Infinity) ? LEAP : 0);
  const samples = Array.from({ length: 12 }, (_, index) => (index + 1) * 10);
  const waypoints = samples.map((second) => ({
    timestamp: START + second * 1000,
    movingTime: second * 1000,
    distance: distanceAt(second),
    speed: second === leapAt ? LEAP / 10 : 2,
  }));
  const times = { movingTime: 60_000, totalTime: 60_000 };
  const laps = [0, 60].map((from) => {
    const distance = distanceAt(from + 60) - distanceAt(from);
    return { ...times, startTimestamp: START + from * 1000, distance, averageSpeed: distance / 60 };
  });
  const distance = distanceAt(120);
  const summary = {
    startTimestamp: START,
    movingTime: 120_000,
    totalTime: 120_000,
    distance,
    averageSpeed: distance / 120,
  };
  return { type: 'INDOOR_RUN', waypoints, laps, summary, ...fields } as RecordedActivity;
}

test.each([20, 30, 60, 90, 120])('a treadmill run that leapt after %s s is what was run', (leapAt) => {
  expect(withoutLeaps(runWith(leapAt))).toEqual(runWith(undefined));
});

test.each([
  ['a sound one', runWith(undefined)],
  ['an outdoor one', runWith(30, { type: 'RUN' })],
  ['one without samples to tell', runWith(30, { waypoints: [] })],
])('%s stays as it is', (_, run) => expect(withoutLeaps(run)).toBe(run));
