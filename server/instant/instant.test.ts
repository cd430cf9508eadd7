import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();
const now = '2027-03-10T09:00:00Z';

interface Step {
  repeatValue: number | null;
  durationType: string;
  durationValue: number;
  steps?: Step[];
}

const lengthOf = (steps: Step[]): number =>
  steps.reduce((sum, { repeatValue, durationType, durationValue, steps: inner = [] }) => {
    if (repeatValue) return sum + repeatValue * lengthOf(inner);
    return sum + (durationType === 'TIME' ? 0 : durationValue);
  }, 0);

const request = { benchmarkDistance: 5, benchmarkTime: 1500, recommendations: 10, uom: 'KILOMETERS', locale: 'en-GB' };

test('ten suggestions of every kind of run add up to the goal, with all three focuses', async () => {
  const world = await newWorld({ now });
  for (const runType of ['EASY_RUN', 'LONG_RUN', 'INTERVALS', 'HILLS', 'TEMPO']) {
    const input = { ...request, runType, goalType: 'DISTANCE', goalValue: 9 };
    const { getRunWorkoutRecommendations: list } = await ask(world, 'new', 'GetRunWorkoutRecommendations', { input });
    assert.equal(list.length, 10);
    assert.equal(new Set(list.map(({ focusType }: { focusType: string }) => focusType)).size, 3, runType);
    for (const { outdoor, treadmill, isInstant } of list) {
      assert.ok(isInstant);
      for (const { stepsV2 } of [outdoor, treadmill]) assert.ok(Math.abs(lengthOf(stepsV2) - 9) < 0.05, runType);
    }
  }
});

test('a run for a duration takes that long, for slow runners, too', async () => {
  const world = await newWorld({ now });
  for (const [goalValue, benchmarkTime] of [
    [2700, 1500],
    [1200, 2700],
    [1200, 3000],
  ] as const) {
    const input = { ...request, runType: 'EASY_RUN', goalType: 'DURATION', goalValue, benchmarkTime };
    const { getRunWorkoutRecommendations: list } = await ask(world, 'new', 'GetRunWorkoutRecommendations', { input });
    const minutes = list[0].durationFormatted.match(/\d+/g).map(Number);
    const isNear = Math.min(...minutes) <= goalValue / 60 + 2 && Math.max(...minutes) >= goalValue / 60 - 2;
    assert.ok(isNear, `${benchmarkTime}: ${list[0].durationFormatted}`);
  }
});

test('in miles a run is as long as was asked, and no suggestion comes twice', async () => {
  const world = await newWorld({ now, accounts: { mia: { profile: { unitOfMeasurementV2: 'MILES' } } } });
  for (const runType of ['EASY_RUN', 'INTERVALS', 'TEMPO', 'LONG_RUN']) {
    for (const miles of [5, 5.3, 6.2, 13.1]) {
      const input = { ...request, runType, goalType: 'DISTANCE', goalValue: miles * 1.609344, uom: 'MILES' };
      const { getRunWorkoutRecommendations: list } = await ask(world, 'mia', 'GetRunWorkoutRecommendations', { input });
      const told: string[] = list.map(({ outdoor }: { outdoor: { description: string } }) => outdoor.description);
      assert.equal(new Set(told).size, told.length, `${runType} ${miles}: ${told.join(' / ')}`);
      assert.ok(told.length >= 3);
      for (const { distanceFormatted } of list) assert.equal(distanceFormatted, `${miles}mi`);
    }
  }
});

test('easy suggestions stay easy at any length, differ from each other and say what they hold', async () => {
  const world = await newWorld({ now });
  const wishes = [
    ...[1, 2, 3.5, 9, 25].map((goalValue) => ({ runType: 'EASY_RUN', goalValue })),
    { runType: 'LONG_RUN', goalValue: 20, longRunDifficulty: 'EASY' },
  ];
  for (const wish of wishes) {
    const input = { ...request, goalType: 'DISTANCE', ...wish };
    const { getRunWorkoutRecommendations: list } = await ask(world, 'new', 'GetRunWorkoutRecommendations', { input });
    assert.equal(new Set(list.map(({ description }: { description: string }) => description)).size, list.length);
    for (const { description, outdoor } of list) {
      assert.doesNotMatch(outdoor.description, /rest|warm up|00m @/);
      assert.equal(description.includes('conversational'), outdoor.stepsV2.length === 1, description);
      assert.ok(Math.abs(lengthOf(outdoor.stepsV2) - wish.goalValue) < 0.05, outdoor.description);
    }
  }
});

test('a chosen suggestion becomes a workout of its own: dated, done, moved and deleted', async () => {
  const world = await newWorld({ now });
  const input = { ...request, runType: 'TEMPO', goalType: 'DURATION', goalValue: 2400 };
  const [suggestion] = (await ask(world, 'new', 'GetRunWorkoutRecommendations', { input }))
    .getRunWorkoutRecommendations;
  const select = async (when: object) =>
    (await ask(world, 'new', 'SelectWorkoutRecommendation', { input: { workoutId: suggestion.id, ...when } }))
      .selectWorkoutRecommendation.id;
  // Midnight of the 12th in Tokyo.
  const id = await select({ scheduleDate: Date.UTC(2027, 2, 11, 15), tzOffset: 9 * 3_600_000 });
  await select({});
  const between = async (from: string, to: string) =>
    (
      await ask(world, 'new', 'GetInstantWorkoutSummaries', {
        input: { startDate: Date.parse(from), endDate: Date.parse(to) },
      })
    ).getInstantWorkouts;
  assert.deepEqual(
    (await between('2027-03-08', '2027-03-14')).map(({ date }: { date: string }) => date),
    ['2027-03-12', '2027-03-10'],
  );

  await ask(world, 'new', 'UpdateInstantWorkout', { input: { id, completed: true } });
  const { getUserMetrics, getUserTrophies } = await ask(world, 'new', 'GetAchievementsAndMetrics');
  const earned = getUserTrophies.filter(({ completed }: { completed: boolean }) => completed);
  assert.deepEqual([getUserMetrics.totalCompletedRunWorkouts, earned], [0, []], 'no plan had asked for it');
  const move = {
    instantWorkouts: [{ workoutId: id, dayOverride: 'TUESDAY', scheduleOverride: Date.UTC(2027, 2, 16) }],
  };
  await ask(world, 'new', 'UpdateTrainingCalendar', { input: move });
  const [moved] = await between('2027-03-15', '2027-03-21');
  assert.deepEqual([moved.id, moved.day, moved.completed], [id, 'TUESDAY', true]);
  const onSunday = { workouts: [{ id, dayOverride: 'SUNDAY' }] };
  await ask(world, 'new', 'UpdateWorkoutDays', { input: onSunday });
  assert.equal((await between('2027-03-15', '2027-03-21'))[0].date, '2027-03-21');
  await ask(world, 'new', 'DeleteInstantWorkout', { input: { id } });
  assert.equal((await between('2027-03-08', '2027-03-21')).length, 1);
});

const HALF = 21.0975;
const MARATHON = 42.195;

test('whoever enters a target or a recent best gets it, whatever the plan or the recordings say', async () => {
  const jogs = Array.from({ length: 12 }, (_, i) => ({ daysAgo: 2 * i + 1, km: 7, minutes: 52 }));
  const world = await newWorld({
    now,
    accounts: {
      stranger: {},
      // Always with the stroller.
      jogger: { activities: jogs },
      improved: { plan: { km: 10, weeks: 12, weeksAgo: 4, raceTime: '40:00' } },
    },
  });
  interface Paced extends Step {
    paces: { average: { mps: number } } | null;
    steps?: Paced[];
  }
  const fastest = (steps: Paced[]): number =>
    Math.max(0, ...steps.flatMap(({ paces, steps: inner = [] }) => [paces?.average.mps ?? 0, fastest(inner)]));

  for (const account of ['stranger', 'jogger', 'improved']) {
    for (const [runType, km, benchmarkTime] of [
      ['RACE', 5, 1470],
      ['RACE', 10, 2700],
      ['RACE', HALF, 6300],
      ['RACE', MARATHON, 13_500],
      ['INTERVALS', 5, 1350],
    ] as const) {
      const input = { ...request, runType, goalType: 'DISTANCE', goalValue: km, benchmarkDistance: km, benchmarkTime };
      const { getRunWorkoutRecommendations: list } = await ask(world, account, 'GetRunWorkoutRecommendations', {
        input,
      });
      const choice = { input: { workoutId: list[0].id } };
      const { id } = (await ask(world, account, 'SelectWorkoutRecommendation', choice)).selectWorkoutRecommendation;
      const kept = (await ask(world, account, 'GetFullInstantWorkout', { input: { workoutId: id } }))
        .getInstantWorkouts;
      for (const { outdoor } of [list[0], kept[0]]) {
        const seconds = (1000 * km) / fastest(outdoor.stepsV2);
        assert.ok(Math.abs(seconds / benchmarkTime - 1) < 0.005, `${account}, ${km} km ${runType}: ${seconds} s`);
      }
    }
  }
});

test('long runs follow the wanted difficulty, and an open one offers them all', async () => {
  const world = await newWorld({ now });
  const suggested = async (longRunDifficulty?: string): Promise<string[]> => {
    const input = { ...request, runType: 'LONG_RUN', goalType: 'DISTANCE', goalValue: 16, longRunDifficulty };
    const { getRunWorkoutRecommendations: list } = await ask(world, 'new', 'GetRunWorkoutRecommendations', { input });
    return list.map(({ description }: { description: string }) => description);
  };
  const levels = await Promise.all(['EASY', 'MEDIUM', 'HARD'].map(suggested));
  assert.equal(new Set(levels.flat()).size, 12);
  assert.deepEqual(
    (await suggested()).slice(0, 3),
    levels.map(([best]) => best),
  );
});

test('a one-off run is done while a recorded or entered run belongs to it, and reaches a watch after it was chosen', async () => {
  const accounts = { zoe: { connections: { garmin: true }, activities: [{ km: 5 }] } };
  const world = await newWorld({ now, accounts });
  await post(`${world.address}/dev/clock`, { advance: 600_000 });
  const input = { ...request, runType: 'EASY_RUN', goalType: 'DISTANCE', goalValue: 5 };
  const { getRunWorkoutRecommendations: list } = await ask(world, 'zoe', 'GetRunWorkoutRecommendations', { input });
  const choose = async () =>
    (await ask(world, 'zoe', 'SelectWorkoutRecommendation', { input: { workoutId: list[0].id } }))
      .selectWorkoutRecommendation.id;
  const look = async (workoutId: string) =>
    (await ask(world, 'zoe', 'GetFullInstantWorkout', { input: { workoutId } })).getInstantWorkouts[0];

  const linked = await choose();
  const { completed, garminUpdatedAt } = await look(linked);
  assert.equal(completed, false);
  assert.ok(Date.parse(garminUpdatedAt) > Date.parse(now) + 600_000);
  const { activities } = (await ask(world, 'zoe', 'GetAllActivitiesByDate')).getAllActivitiesByDate;
  await ask(world, 'zoe', 'LinkInstantWorkout', { input: { id: activities[0].id, workoutId: linked } });
  assert.ok((await look(linked)).completed);

  const entered = await choose();
  const run = { type: 'RUN', startTime: Date.parse(now), duration: 1_800_000, workoutId: entered };
  await ask(world, 'zoe', 'createManualActivity', { input: run });
  assert.ok((await look(entered)).completed);

  await ask(world, 'zoe', 'LinkInstantWorkout', { input: { id: activities[0].id, workoutId: entered } });
  assert.equal((await look(linked)).completed, false);
  for (const { id } of (await look(entered)).linkedActivitiesV2) {
    assert.ok((await look(entered)).completed);
    await ask(world, 'zoe', 'DeleteActivity', { input: { id } });
  }
  assert.equal((await look(entered)).completed, false);
});
