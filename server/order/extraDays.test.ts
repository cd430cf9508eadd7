import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();
/** It is a Monday, three weeks after the plan's first. */
const threeWeeksOn = (now = '2027-03-08T09:00:00Z') =>
  newWorld({
    now,
    config: { planSeconds: 0 },
    accounts: {
      zoe: {
        plan: {
          weeksAgo: 3,
          days: ['TUESDAY', 'THURSDAY', 'SUNDAY'],
          strength: { days: ['MONDAY'], minutes: 30 },
          mobilityDay: 'FRIDAY',
          pilatesDay: 'FRIDAY',
        },
      },
    },
  });

interface Day {
  id: string;
  __typename: string;
  day: string;
  date: string;
  runType?: string;
  durationFormatted: string;
  strengthTypeDisplay?: string;
}

const comingWeeks = async (world: TestWorld): Promise<Day[][]> =>
  (await ask(world, 'zoe', 'GetWeekDetail')).getActiveOrderV2.plan.weeks
    .slice(3, -1)
    .map(({ days }: { days: Day[] }) => days);

const daysOf = (weeks: Day[][], type: string) =>
  weeks.map((days) => days.filter(({ __typename }) => __typename === type).map(({ day }) => day));

const move = (world: TestWorld, { id }: Day, dayOverride: string) =>
  ask(world, 'zoe', 'UpdateTrainingCalendar', {
    input: { plannedWorkouts: [{ workoutId: id, dayOverride, weekIndexOverride: 4 }] },
  });

test('new days for strength, mobility and pilates count at once, and runs stay where the runner has moved them', async () => {
  for (const [operation, input, type, expected] of [
    ['UpdateStrengthV2', { daysAvailable: ['WEDNESDAY'] }, 'DayStrength', ['WEDNESDAY']],
    [
      'UpdateStrengthV2',
      { daysAvailable: ['MONDAY', 'FRIDAY'], sessionsPerWeek: 2 },
      'DayStrength',
      ['MONDAY', 'FRIDAY'],
    ],
    ['UpdateStrengthV2', { sessionsPerWeek: 0 }, 'DayStrength', []],
    ['UpdateMobilityPilates', { workoutType: 'MOBILITY', dayOfWeek: 'WEDNESDAY' }, 'DayMobility', ['WEDNESDAY']],
    ['UpdateMobilityPilates', { workoutType: 'PILATES', dayOfWeek: 'MONDAY' }, 'DayPilates', ['MONDAY']],
  ] as const) {
    const world = await threeWeeksOn();
    await move(
      world,
      (await comingWeeks(world))[0]!.find(({ runType }) => runType)!,
      'SATURDAY',
    );
    const runs = daysOf(await comingWeeks(world), 'Day');
    assert.ok(runs[0]!.includes('SATURDAY'));
    await ask(world, 'zoe', operation, { input });
    const after = await comingWeeks(world);
    for (const days of daysOf(after, type)) assert.deepEqual(days, expected, JSON.stringify(input));
    assert.deepEqual(daysOf(after, 'Day'), runs, JSON.stringify(input));
  }
});

test('a new day that has passed already counts from the next week on, and nothing was missed', async () => {
  const world = await threeWeeksOn('2027-03-11T09:00:00Z');
  await ask(world, 'zoe', 'UpdateMobilityPilates', { input: { workoutType: 'MOBILITY', dayOfWeek: 'WEDNESDAY' } });
  const weeks = await comingWeeks(world);
  assert.deepEqual(daysOf(weeks, 'DayMobility').slice(0, 2), [[], ['WEDNESDAY']]);
});

test('a session that the runner has moved stays there when only its length changes', async () => {
  const world = await threeWeeksOn();
  await move(
    world,
    (await comingWeeks(world))[0]!.find(({ __typename }) => __typename === 'DayStrength')!,
    'WEDNESDAY',
  );
  await ask(world, 'zoe', 'UpdateStrengthV2', { input: { timeAvailable: '45' } });
  const sessions = (await comingWeeks(world)).map((days) =>
    days.find(({ __typename }) => __typename === 'DayStrength')!,
  );
  // The first of these weeks is a lighter one.
  assert.deepEqual([sessions[0]!.day, sessions[1]!.durationFormatted], ['WEDNESDAY', '45m']);
});

test('legs rest before a long run that the runner has moved, too', async () => {
  const world = await threeWeeksOn();
  const sessionOf = (days: Day[]) => days.find(({ __typename }) => __typename === 'DayStrength')!;
  const [before] = await comingWeeks(world);
  assert.notEqual(sessionOf(before!).strengthTypeDisplay, 'Upper and Core');
  await move(
    world,
    before!.find(({ runType }) => runType === 'LONG_RUN')!,
    'TUESDAY',
  );
  await ask(world, 'zoe', 'UpdateStrengthV2', { input: { timeAvailable: '45' } });
  assert.equal(sessionOf((await comingWeeks(world))[0]!).strengthTypeDisplay, 'Upper and Core');
});
