import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();
/** A Wednesday. */
const wishes = { now: '2027-03-10T09:00:00Z', config: { planSeconds: 0 } };

interface Day {
  id: string;
  __typename: string;
  runType?: string;
  workoutName?: string;
  day: string;
  originalDay: string;
  date: string;
  note?: string;
  scheduled24HourTime?: string;
}

const weeksOf = async (world: TestWorld): Promise<{ days: Day[] }[]> =>
  (await ask(world, 'zoe', 'GetWeekDetail')).getActiveOrderV2.plan.weeks;

/** Where every run stands that the runner still has before them. */
const runsOf = async (world: TestWorld) =>
  (await weeksOf(world)).map(({ days }) =>
    days.filter(({ runType }) => runType).map(({ date, originalDay, note }) => ({ date, originalDay, note })),
  );

const move = (world: TestWorld, day: Day, dayOverride: string, weekIndexOverride: number) =>
  ask(world, 'zoe', 'UpdateTrainingCalendar', {
    input: { plannedWorkouts: [{ workoutId: day.id, dayOverride, weekIndexOverride }] },
  });

test('what the runner has moved and noted outlasts every change that leaves the running days alone', async () => {
  const world = await newWorld({ ...wishes, accounts: { zoe: { plan: { weeksAgo: 2 } } } });
  const run = async (week: number, index: number) =>
    (await weeksOf(world))[week - 1]!.days.filter(({ runType }) => runType)[index]!;
  await move(world, await run(3, 1), 'FRIDAY', 3);
  await move(world, await run(4, 0), 'SATURDAY', 3);
  await move(world, await run(3, 2), 'MONDAY', 4);
  await move(world, await run(6, 0), 'WEDNESDAY', 7);
  await ask(world, 'zoe', 'UpdateWorkoutNotes', { input: { id: (await run(5, 1)).id, note: 'With Ana' } });
  const before = await runsOf(world);

  for (const [operation, input] of [
    ['UpdateName', { name: 'Zoe Two' }],
    ['UpdateParameters', { baseUOM: 'MILES' }],
    ['UpdateParameters', { runningAbility: 'ADVANCED' }],
    ['UpdateStrengthV2', { sessionsPerWeek: 1, daysAvailable: ['MONDAY'] }],
  ] as const) {
    await ask(world, 'zoe', operation, { input });
    assert.deepEqual(await runsOf(world), before, operation);
  }
});

test('a run that was brought forward and done is not planned again in its first week', async () => {
  const world = await newWorld({ ...wishes, accounts: { zoe: { plan: { weeksAgo: 2 } } } });
  const [, , , fourth] = await weeksOf(world);
  const early = fourth!.days.find(({ runType }) => runType)!;
  await move(world, early, 'FRIDAY', 3);
  await ask(world, 'zoe', 'UpdateWorkout', { input: { id: early.id, completed: true } });
  const counts = async () => (await runsOf(world)).slice(2, 5).map((runs) => runs.length);
  const before = await counts();
  await ask(world, 'zoe', 'UpdateParameters', { input: { longRun: 'SATURDAY' } });
  assert.deepEqual(await counts(), before);
});

test('another day for the long run, chosen in the middle of a week, leaves no two demanding days side by side', async () => {
  for (const [done, longRun] of [
    [4, 'MONDAY'],
    [3, 'THURSDAY'],
  ] as const) {
    const world = await newWorld({ ...wishes, accounts: { zoe: { plan: { weeksAgo: 2, km: 21.1, weeks: 14 } } } });
    const week = (await weeksOf(world))[2]!.days.filter(({ runType }) => runType);
    // It is Wednesday.
    for (const { id } of week.slice(0, done))
      await ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed: true } });
    await ask(world, 'zoe', 'UpdateParameters', { input: { longRun } });
    const runs = (await weeksOf(world)).slice(2, 5).flatMap(({ days }) => days.filter(({ runType }) => runType));
    assert.equal(new Set(runs.map(({ date }) => date)).size, runs.length, `${done} ${longRun}`);
    const demanding = runs.filter(({ runType, date }) => runType !== 'EASY_RUN' && date >= '2027-03-10');
    const gaps = demanding.slice(1).map(({ date }, i) => Date.parse(date) - Date.parse(demanding[i]!.date));
    assert.ok(Math.min(...gaps) > 86_400_000, `${done} ${longRun}: ${demanding.map(({ date }) => date).join()}`);
  }
});
