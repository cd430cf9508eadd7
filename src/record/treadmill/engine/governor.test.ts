/** Somebody, a console and a clumsy machine do anything in any order: what the belt is told keeps to the rules. */
import { AT_REST, dueSpeed, follow, type Governor, hear, RISE, RISE_EVERY_MS, tell } from './governor';

const TICK_MS = 500;
const LIVES = 300;

function dice(seed: number) {
  let state = seed * 7919 + 17;
  return () => (state = (state * 48271) % 2147483647) / 2147483647;
}

/** Rounds as it likes, ramps as it likes, and reports late. */
function createMachine(random: () => number) {
  const step = [0.01, 0.1609, 0.2, 0.5, 1][Math.floor(random() * 5)]!;
  const perSecond = 0.4 + random() * 2;
  const round = [Math.round, Math.floor, Math.ceil][Math.floor(random() * 3)]!;
  const machine = { speed: 5, target: 5, reported: 5, obeys: true };
  return Object.assign(machine, {
    set: (kmh: number) => void (machine.target = Math.max(step, round(kmh / step) * step)),
    pass() {
      machine.reported = Math.round(machine.speed * 100) / 100;
      const most = (perSecond * TICK_MS) / 1000;
      machine.speed += Math.max(-most, Math.min(most, machine.target - machine.speed));
    },
  });
}

test('every command keeps to the rules, on any machine', () => {
  for (let life = 1; life <= LIVES; life++) {
    const random = dice(life);
    const machine = createMachine(random);
    let belt: Governor = follow(AT_REST, 5, 0);
    let [roseAt, slowedAt] = [-Infinity, -Infinity];
    for (let now = 10_000; now < 600_000; now += TICK_MS) {
      const turn = random();
      if (turn < 0.02) belt = { ...belt, goal: 1 + random() * 18 };
      else if (turn < 0.04) {
        belt = {
          ...belt,
          goal: Math.max(1, Math.min(belt.goal, belt.told!, belt.seen) - 0.1),
          calmUntil: now + RISE_EVERY_MS,
        };
        slowedAt = now;
        // 1.
        if (belt.goal < belt.told!) expect(dueSpeed(belt, now)).toBe(belt.goal);
      } else if (turn < 0.12 && machine.obeys) machine.set(1 + random() * 15);
      else if (turn < 0.13) machine.obeys = !machine.obeys;

      machine.pass();
      belt = hear(belt, machine.reported, now);
      const speed = dueSpeed(belt, now);
      if (speed === undefined) continue;
      // 2. and 3.
      if (speed > belt.seen) {
        expect(speed).toBeLessThanOrEqual(Math.min(belt.goal, belt.seen + RISE) + 1e-9);
        if (speed > belt.told! && belt.goal > belt.seen + 1) {
          expect(now - roseAt).toBeGreaterThanOrEqual(RISE_EVERY_MS);
          expect(now - slowedAt).toBeGreaterThanOrEqual(RISE_EVERY_MS);
          roseAt = now;
        }
      }
      belt = tell(belt, speed, now);
      if (machine.obeys) machine.set(speed);
    }
  }
});

test.each([0.01, 0.1609, 0.2, 0.5, 1])('“slower” works on a machine that counts in steps of %s', (step) => {
  let belt = follow({ ...AT_REST, seen: 10 }, 10, 0);
  let [target, speed, now] = [10, 10, 10_000];
  for (let presses = 0; presses < 12; presses++) {
    belt = { ...belt, goal: Math.min(belt.goal, belt.told!, belt.seen) - 0.1 };
    for (let ticks = 0; ticks < 8; ticks++, now += TICK_MS) {
      const due = dueSpeed(belt, now);
      if (due !== undefined) {
        belt = tell(belt, due, now);
        target = Math.round(due / step) * step;
      }
      speed += Math.max(-1, Math.min(1, target - speed));
      belt = hear(belt, speed, now);
    }
  }
  expect(speed).toBeLessThanOrEqual(9.1);
  expect(speed).toBeGreaterThanOrEqual(8);
});

test('“slower” is told until the belt obeys, though its speed trembles', () => {
  let belt = { ...follow({ ...AT_REST, seen: 12 }, 12, 0), goal: 1 };
  const toldAt: number[] = [];
  for (let now = 10_000; now < 16_000; now += TICK_MS) {
    belt = hear(belt, now % 1000 ? 12.1 : 12, now);
    if (dueSpeed(belt, now) === undefined) continue;
    belt = tell(belt, 1, now);
    toldAt.push(now);
  }
  expect(toldAt).toEqual([10_000, 12_000, 14_000]);
});

test.each([1, 3, 5, 7])(
  'Resume %s s after Pause gets a machine that obeys a second late back to its speed',
  (pause) => {
    let belt: Governor = { ...follow({ ...AT_REST, seen: 12 }, 12, 0), goal: 1 };
    let [target, speed] = [12, 12];
    const late: number[] = [];
    for (let now = 0; now < 50_000; now += TICK_MS) {
      if (now === pause * 1000) belt = { ...belt, goal: 12 };
      const due = dueSpeed(belt, now);
      if (due !== undefined) belt = tell(belt, due, now);
      target = late.length >= 1000 / TICK_MS ? late.shift()! : target;
      late.push(belt.told!);
      speed += Math.max(-0.8, Math.min(0.3, target - speed));
      belt = hear(belt, speed, now);
    }
    expect(speed).toBeCloseTo(12);
  },
);
