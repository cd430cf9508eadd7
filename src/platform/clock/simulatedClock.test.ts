import { type ClockState, createSimulatedClock } from './simulatedClock';

function stoppedClock() {
  const clock = createSimulatedClock({ simulated: 0, real: Date.now(), rate: 0 });
  const fired: string[] = [];
  const note = (name: string) => () => fired.push(`${name} at ${clock.now()}`);
  return { clock, fired, note };
}

test('moving on fires what falls due, in order and at its own time', () => {
  const { clock, fired, note } = stoppedClock();
  clock.setTimeout(note('last'), 2500);
  clock.setInterval(note('tick'), 1000);
  const cancelled = clock.setTimeout(note('never'), 500);
  clock.clearTimeout(cancelled);
  clock.setTimeout(() => clock.setTimeout(note('chained'), 100), 1000);

  clock.advance(2600);
  expect(fired).toEqual(['tick at 1000', 'chained at 1100', 'tick at 2000', 'last at 2500']);
  expect(clock.now()).toBe(2600);
});

test('running faster brings timers forward, and a stopped clock fires none', () => {
  jest.useFakeTimers();
  const clock = createSimulatedClock(null);
  const hourPassed = jest.fn();
  clock.run(60);
  clock.setTimeout(hourPassed, 3_600_000);
  jest.advanceTimersByTime(59_000);
  clock.stop();
  jest.advanceTimersByTime(10_000);
  expect(hourPassed).not.toHaveBeenCalled();
  clock.run(60);
  jest.advanceTimersByTime(1_000);
  expect(hourPassed).toHaveBeenCalledTimes(1);
});

test('a night asleep, or with the app closed, is one night to a fast clock', () => {
  const NIGHT_MS = 8 * 3_600_000;
  const MINUTES_MS = 600_000;
  jest.useFakeTimers({ now: 0 });
  let kept: ClockState | null = null;
  const clock = createSimulatedClock(null, (state) => (kept = state));
  clock.run(40);
  jest.advanceTimersByTime(10_000);
  expect(clock.now()).toBe(400_000);

  // Nothing fires meanwhile.
  jest.setSystemTime(NIGHT_MS);
  const closed = createSimulatedClock(kept);
  for (const { now } of [clock, closed]) expect(Math.abs(now() - NIGHT_MS)).toBeLessThan(MINUTES_MS);
  expect(closed.state().rate).toBe(1);
  jest.useRealTimers();
});

test('a changed date neither fires what waits nor lets it wait for days', () => {
  const { clock, fired, note } = stoppedClock();
  clock.setTimeout(note('soon'), 1000);
  clock.set('2026-03-02T08:00:00Z');
  clock.set('2026-03-01T08:00:00Z');
  expect(fired).toEqual([]);
  clock.advance(1000);
  expect(fired).toHaveLength(1);
});
