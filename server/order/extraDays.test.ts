/*
 * Checks how new days or lengths for strength, mobility and pilates go together with what the
 * runner has moved by hand. Each test takes a fresh world from threeWeeksOn, changes it by move or
 * by an edit and reads the result with comingWeeks. Workouts are looked up in a fresh answer
 * before they are moved, because move needs their id.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();
/** It is a Monday, three weeks after the plan's first. */
const threeWeeksOn = (now = '2027-03-08T09:00:00Z', strength: object = { days: ['MONDAY'], minutes: 30 }) =>
  newWorld({
    now,
    config: { planSeconds: 0 },
    accounts: {
      zoe: {
        plan: {
          weeksAgo: 3,
          days: ['TUESDAY', 'THURSDAY', 'SUNDAY'],
          strength,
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

/**
 * Index 3 is the week under way, so that is index 0 of the result; the plan's last week is left
 * out.
 */
const comingWeeks = async (world: TestWorld): Promise<Day[][]> =>
  (await ask(world, 'zoe', 'GetWeekDetail')).getActiveOrderV2.plan.weeks
    .slice(3, -1)
    .map(({ days }: { days: Day[] }) => days);

const daysOf = (weeks: Day[][], type: string) =>
  weeks.map((days) => days.filter(({ __typename }) => __typename === type).map(({ day }) => day));

/**
 * Weeks count from one here: 4 is the first of comingWeeks. A workout from a later week would
 * change its week as well as its day.
 */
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
    // Makes sure that the move took place; otherwise equal runs before and after the edit would
    // prove nothing about it.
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
  // It is Thursday: this week loses its Friday session but gets none on the Wednesday that is
  // over, and the next week has the new day.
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
  // The first week shows whether the move was kept, the second whether the new length arrived.
  const sessions = (await comingWeeks(world)).map((days) =>
    days.find(({ __typename }) => __typename === 'DayStrength')!,
  );
  // The first of these weeks is a lighter one.
  assert.deepEqual([sessions[0]!.day, sessions[1]!.durationFormatted], ['WEDNESDAY', '35m']);
});

test('legs work lightly before a long run that the runner has moved, too', async () => {
  const strength = { ability: 'INTERMEDIATE', days: ['FRIDAY'], equipment: ['DB'] };
  const world = await threeWeeksOn(undefined, strength);
  const squat = async () => {
    // Looked up anew each time, as the session may have another id after an edit.
    const { id } = (await comingWeeks(world))[0]!.find(({ __typename }) => __typename === 'DayStrength')!;
    const { getWorkout } = await ask(world, 'zoe', 'GetStrengthPartsOverview', { workoutId: id });
    return /\w+ squat/.exec(JSON.stringify(getWorkout))?.[0];
  };
  assert.equal(await squat(), 'Goblet squat');
  const [before] = await comingWeeks(world);
  await move(
    world,
    before!.find(({ runType }) => runType === 'LONG_RUN')!,
    'SATURDAY',
  );
  // The long run now comes the day after Friday's session. The edit itself only sets the time and
  // says nothing of legs, so the lighter squat must come from the move.
  await ask(world, 'zoe', 'UpdateStrengthV2', { input: { timeAvailable: '45' } });
  assert.equal(await squat(), 'Bodyweight squat');
});
