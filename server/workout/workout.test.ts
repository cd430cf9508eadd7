/*
 * Checks what happens to a plan when its workouts are ticked off, skipped, moved, reset, timed or
 * read, by sending requests to a test server instead of calling inner functions. The server is
 * shared by the whole file, while each test makes a world of its own. planOf takes a snapshot of a
 * runner's plan, and the tests take a new one after a change, since an old one doesn't follow it.
 * Weeks, dates and locks hang on the fixed time, so another value for it would upset the expected
 * numbers.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { WEEKDAYS } from '../plan/index.ts';
import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();
/** A Wednesday: Ana is in week 3, which began on the 8th. */
const now = '2027-03-10T09:00:00Z';

/**
 * Only what the tests look at. Days that aren't runs have no runType, and that is how the runs are
 * picked out.
 */
interface Day {
  id: string;
  __typename: string;
  runType?: string;
  runTitle?: string;
  day: string;
  originalDay: string;
  date: string;
  weekIndex: number;
  originalWeekIndex: number;
  completed: boolean;
  scheduled24HourTime: string | null;
}

/**
 * Flattens the weeks into one list of days. The find it returns searches this snapshot only and
 * expects the id to be there.
 */
async function planOf(world: TestWorld, name = 'ana') {
  const { plan } = (await ask(world, name, 'GetWeekDetail')).getActiveOrderV2;
  const days: Day[] = plan.weeks.flatMap((week: { days: Day[] }) => week.days);
  return { plan, days, find: (id: string) => days.find((day) => day.id === id)! };
}

/**
 * The first run of the week that is still to be done. Weeks count from 1 here but from 0 in
 * plan.weeks, so week 6 is weeks[5].
 */
const openRun = (days: Day[], week: number) =>
  days.find((day) => day.weekIndex === week && day.runType && !day.completed)!;

test('work done moves the plan on, and taking it back moves it back', async () => {
  const world = await newWorld({ now });
  const { plan, days } = await planOf(world);
  const workouts = days.filter((day) => day.weekIndex === 3 && day.__typename !== 'Rest');
  // The one called last is the first in the list; it is named for being dealt with after the
  // others.
  const [last, ...rest] = workouts;
  for (const { id } of rest) await ask(world, 'ana', 'UpdateWorkout', { input: { id, completed: true } });
  // The active week counts from 0, so 2 means week 3. A single open workout is enough to hold the
  // plan there.
  assert.equal((await planOf(world)).plan.activeWeekIndex, 2);

  // Skipping closes a workout for this purpose just as completing it does, so the week is done and
  // the plan moves to index 3.
  await ask(world, 'ana', 'UpdateWorkout', { input: { id: last!.id, skipped: true } });
  const moved = (await planOf(world)).plan;
  assert.deepEqual([moved.activeWeekIndex, moved.weeks[2].completed], [3, true]);
  assert.ok(moved.weeks[2].kelvoScore > 700 && moved.weeks[2].kelvoScore < 1000);
  // With index 3 active, the weeks up to it are open, the next one can be looked at and the one
  // after that is locked.
  assert.deepEqual(
    moved.weeks.slice(0, 6).map((week: { lockedV3: { lockedType: string } }) => week.lockedV3.lockedType),
    [...Array(4).fill('NOT_LOCKED'), 'FUTURE_WEEK_VIEWABLE', 'FUTURE_WEEK_LOCKED'],
  );

  // Taking back the whole week also makes it the active one again.
  await ask(world, 'ana', 'UpdateWeekWorkouts', { input: { weekId: plan.weeks[2].id, completed: false } });
  assert.equal((await planOf(world)).plan.activeWeekIndex, 2);
});

test('a week that was run opens again, and a second tick restores it', async () => {
  // The plan begins this week and has one recorded run in it, so the week isn't made of plain
  // ticks alone.
  const account = { plan: { weeksAgo: 0 }, activities: [{ km: 6, week: 1 }] };
  const world = await newWorld({ now, accounts: { zoe: account } });
  const weekId = (await planOf(world, 'zoe')).plan.weeks[0].id;
  // Ticks the whole week on or off and returns the ids of what is done afterwards, in the order of
  // the plan, so that two results can be compared directly.
  const doneAfter = async (completed: boolean) => {
    await ask(world, 'zoe', 'UpdateWeekWorkouts', { input: { weekId, completed } });
    return (await planOf(world, 'zoe')).days.filter((day) => day.completed).map(({ id }) => id);
  };
  const all = await doneAfter(true);
  assert.ok(all.length > 1);
  // The recorded activity must not keep anything done once the week is taken back.
  assert.deepEqual(await doneAfter(false), []);
  assert.deepEqual(await doneAfter(true), all);
});

test('what was missed holds nothing back, least of all the race, and can still be done', async () => {
  // Eight weeks that began seven weeks ago put the runner into the last one, which has index 7.
  const plan = { km: 10, weeks: 8, weeksAgo: 7 };
  const world = await newWorld({ now, accounts: { zoe: { plan, activeWeek: 1 } } });
  const { plan: raceWeek, days } = await planOf(world, 'zoe');
  assert.equal(raceWeek.activeWeekIndex, 7);
  // One missed run from early in the plan and the race itself, which has the run type TIME_TRIAL.
  for (const { id } of [openRun(days, 2), days.find(({ runType }) => runType === 'TIME_TRIAL')!]) {
    const { updateWorkoutV2 } = await ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed: true } });
    assert.equal(updateWorkoutV2.completed, true);
  }
  const done = (await planOf(world, 'zoe')).plan;
  // The race completes the plan although week 2 still has open workouts; ticking one late run
  // there doesn't complete that week.
  assert.deepEqual([done.completed, done.activeWeekIndex, done.weeks[1].completed], [true, 7, false]);
});

test('a week begins on the runner’s own Monday, and the first one with its plan', async () => {
  // At this moment it is already Monday, one o'clock at night, in Auckland, but still Sunday
  // morning in New York.
  const sunday = { now: '2027-03-14T12:00:00Z' };
  // Each row has the time zone, the weeks since the plan began, and then the active index with the
  // locks of the second and third week. A start of -3 lies three weeks ahead, and the first week
  // is active all the same.
  for (const [timeZone, weeksAgo, expected] of [
    ['Pacific/Auckland', 0, [1, 'NOT_LOCKED', 'FUTURE_WEEK_VIEWABLE']],
    ['America/New_York', 0, [0, 'FUTURE_WEEK_VIEWABLE', 'FUTURE_WEEK_LOCKED']],
    ['America/New_York', -3, [0, 'FUTURE_WEEK_VIEWABLE', 'FUTURE_WEEK_LOCKED']],
  ] as const) {
    const zoe = { profile: { timeZone }, plan: { weeksAgo }, activeWeek: 1 };
    const { activeWeekIndex, weeks } = (await planOf(await newWorld({ ...sunday, accounts: { zoe } }), 'zoe')).plan;
    const [, second, third] = weeks.map((week: { lockedV3: { lockedType: string } }) => week.lockedV3.lockedType);
    assert.deepEqual([activeWeekIndex, second, third], expected, `${timeZone}, ${weeksAgo}`);
  }
});

test('a plan without a race is over after its last day, for whoever still ran in the last week', async () => {
  // A start eight weeks ago would make this week 9, so the run of week 8 that is ticked below lies
  // in the past.
  const plan = { planId: 'NEW_YEAR_FIT_PLAN', weeksAgo: 8 };
  const world = await newWorld({ now, accounts: { zoe: { plan, activeWeek: 3 } } });
  const { id } = openRun((await planOf(world, 'zoe')).days, 8);
  // Both ways are tried on the same run: ticking it ends the plan, and taking the tick back opens
  // it again.
  for (const completed of [true, false]) {
    await ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed } });
    assert.equal((await planOf(world, 'zoe')).plan.completed, completed);
  }
});

test('its race ends a plan, also for a runner who missed a run in the last week', async () => {
  const world = await newWorld({ now, accounts: { zoe: { plan: { km: 10, weeks: 8, weeksAgo: 7 } } } });
  const { id } = (await planOf(world, 'zoe')).days.find(({ runType }) => runType === 'TIME_TRIAL')!;
  for (const completed of [true, false]) {
    await ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed } });
    const { plan } = await planOf(world, 'zoe');
    // Only the completion follows the race. The active week stays the last one either way, as
    // there is none to move on to.
    assert.deepEqual([plan.completed, plan.activeWeekIndex], [completed, 7]);
  }
});

test('the title of a session or class doesn’t say again what stands beside it', async () => {
  const account = { plan: { strength: {}, mobilityDay: 'FRIDAY', pilatesDay: 'SUNDAY' } } as const;
  const { days } = await planOf(await newWorld({ now, accounts: { zoe: account } }), 'zoe');
  // Pairs each title with the word shown beside it: the focus for strength, the kind of class for
  // the others. Days with neither give empty titles, which can't contain any of these words.
  const titles = (days as unknown as Record<string, string>[]).flatMap((day) =>
    day.strengthTitle
      ? [[day.strengthTitle, day.strengthTypeDisplay!]]
      : [
          [day.mobilityTitle ?? '', 'Mobility'],
          [day.pilatesTitle ?? '', 'Pilates'],
        ],
  );
  // Without this check the next one would also pass if no titles came at all.
  assert.ok(titles.filter(([title]) => title).length > 20);
  assert.deepEqual(
    titles.filter(([title, beside]) => title!.includes(beside!)),
    [],
  );
});

test('a locked workout is refused completion but can be moved', async () => {
  const world = await newWorld({ now });
  const { plan, days } = await planOf(world);
  // Week 6 lies three weeks after the active one and is therefore locked.
  const { id } = openRun(days, 6);
  const { updateWorkoutV2 } = await ask(world, 'ana', 'UpdateWorkout', { input: { id, completed: true } });
  // The refusal is an answer with a type of its own and not an error, so it is read from the
  // result, for the single workout and for the week alike.
  assert.equal(updateWorkoutV2.__typename, 'UpdateWorkoutLocked');
  const week = await ask(world, 'ana', 'UpdateWeekWorkouts', { input: { weekId: plan.weeks[5].id, completed: true } });
  assert.equal(week.updateWeekWorkoutsV2.__typename, 'UpdateWeekWorkoutLocked');
  assert.equal((await planOf(world)).find(id).completed, false);

  // Date.UTC counts months from 0, so 3 is April. With week 3 beginning on 8 March, week 7 begins
  // on 5 April, and its Wednesday is the 7th.
  const input = {
    workouts: [{ id, dayOverride: 'WEDNESDAY', scheduleOverride: Date.UTC(2027, 3, 7), weekIndexOverride: 7 }],
  };
  const moved = (await ask(world, 'ana', 'UpdateWorkoutDays', { input })).updateWorkoutDays;
  assert.deepEqual(
    moved.map((day: Day) => [day.id, day.day]),
    [[id, 'WEDNESDAY']],
  );
  const day = (await planOf(world)).find(id);
  assert.deepEqual([day.date, day.weekIndex], ['2027-04-07', 7]);
});

test('a run that was recorded for a locked workout makes it done', async () => {
  const world = await newWorld({ now });
  const { id } = openRun((await planOf(world)).days, 6);
  // The phone ticks it off before it sends the run.
  await ask(world, 'ana', 'UpdateWorkout', { input: { id, completed: true } });
  // It began an hour before the fixed time. The workoutId ties it to the locked workout, which is
  // what makes that one done.
  const run = { type: 'RUN', startTime: Date.parse(now) - 3_600_000, duration: 1_800_000, workoutId: id };
  await ask(world, 'ana', 'createManualActivity', { input: { ...run, additionalRunInfo: { distance: 5000 } } });
  assert.equal((await planOf(world)).find(id).completed, true);
  // Starts with false because the recorded run has just made it done. From then on the lock stops
  // neither taking the tick back nor setting it again.
  for (const completed of [false, true]) {
    const { updateWorkoutV2 } = await ask(world, 'ana', 'UpdateWorkout', { input: { id, completed } });
    assert.equal(updateWorkoutV2.completed, completed);
  }
});

test('a midnight west or east of Greenwich means the weekday that was chosen', async () => {
  const world = await newWorld({ now });
  const { id } = openRun((await planOf(world)).days, 4);
  // Midnight on 19 March is 13:00 UTC on the 18th for somebody 11 hours ahead, and 11:00 UTC on
  // the 19th for somebody 11 hours behind. Both must end up on Friday the 19th, though the first
  // falls on a Thursday in UTC.
  for (const hours of [-11, 11]) {
    const scheduleOverride = Date.UTC(2027, 2, 19, hours);
    await ask(world, 'ana', 'UpdateWorkoutDays', {
      input: { workouts: [{ id, dayOverride: 'FRIDAY', scheduleOverride }] },
    });
    assert.equal((await planOf(world)).find(id).date, '2027-03-19');
  }
  await ask(world, 'ana', 'ResetWorkoutDays', { input: { workouts: [{ id }] } });
  assert.notEqual((await planOf(world)).find(id).day, 'FRIDAY');
});

/** Week 3 has begun, and of week 2 nothing is done yet. */
const resets: [string, string, number, string[], { done?: string; skippedTo?: number }?][] = [
  ['a run of the next week goes home', '4 SUN > 3 FRI', 3, []],
  ['so does whoever stands in its place', '4 SUN > 3 FRI, 4 THU > 4 SUN, 5 TUE > 4 THU', 3, []],
  ['a swap is undone as a whole', '3 SUN > 4 SAT, 4 SUN > 3 SUN, 3 THU > 3 FRI', 3, []],
  ['what is done stays on its day', '4 SUN > 3 MON, 3 TUE > 3 WED', 3, ['4 SUN > 3 MON'], { done: '4 SUN' }],
  ['a skipped week takes nothing', '3 SUN > 4 FRI, 4 THU > 4 SAT', 4, ['3 SUN > 4 FRI'], { skippedTo: 4 }],
  ['nor does a week that is over', '2 SUN > 3 SAT', 3, ['2 SUN > 3 SAT']],
  ['what was put off gives way', '3 SUN > 3 FRI, 2 SUN > 3 SUN', 3, ['2 SUN > 3 FRI']],
];

// A row holds its name, the moves, the week that is reset and the runs that must still be away
// afterwards. A move reads "home > place": "4 SUN > 3 FRI" takes the run planned for Sunday of
// week 4 to Friday of week 3. In the last row the run from week 2 has to leave that Sunday to its
// owner and gets the Friday which the owner gives up.
for (const [name, moved, week, expected, { done, skippedTo } = {}] of resets) {
  test(`a reset puts no two runs on one day: ${name}`, async () => {
    const plan = { weeksAgo: 2, days: ['TUESDAY', 'THURSDAY', 'SUNDAY'] } as const;
    const world = await newWorld({
      now,
      accounts: { zoe: { plan: { ...plan, days: [...plan.days] }, activeWeek: 2 } },
    });
    // Adds to each run its home and its move in the notation of the table, so that the outcome can
    // be compared as text. A run that never moved reads "3 SUN > 3 SUN".
    const runs = async () =>
      (await planOf(world, 'zoe')).days
        .filter(({ runType }) => runType)
        .map((run) => {
          const home = `${run.originalWeekIndex} ${run.originalDay.slice(0, 3)}`;
          return { ...run, home, move: `${home} > ${run.weekIndex} ${run.day.slice(0, 3)}` };
        });
    const before = await runs();
    // Homes don't change when runs are moved, so the list from before the moves serves for the
    // whole test.
    const idOf = (place: string) => before.find(({ home }) => home === place)!.id;
    // Takes the notation apart again: "3 FRI" gives week 3 and, from its third character on,
    // "FRI", which finds FRIDAY. Only weeks of one digit can be written this way.
    const plannedWorkouts = moved.split(', ').map((move) => {
      const [home, to] = move.split(' > ') as [string, string];
      const dayOverride = WEEKDAYS.find((day) => day.startsWith(to.slice(2)));
      return { workoutId: idOf(home), dayOverride, weekIndexOverride: Number(to[0]) };
    });
    await ask(world, 'zoe', 'UpdateTrainingCalendar', { input: { plannedWorkouts } });
    // Comes after the moves, so that the run is done on its new day and the reset finds it there.
    if (done) await ask(world, 'zoe', 'UpdateWorkout', { input: { id: idOf(done), completed: true } });
    const weeks = (await planOf(world, 'zoe')).plan.weeks;
    if (skippedTo) await ask(world, 'zoe', 'SkipToWeek', { input: { weekId: weeks[skippedTo - 1].id } });

    // Runs that stand in the week are sent along with those that belong to it, so a run brought
    // forward from week 4 is part of a reset of week 3.
    const ofWeek = (await runs()).filter((run) => run.weekIndex === week || run.originalWeekIndex === week);
    const workouts = ofWeek.map(({ id }) => ({ id }));
    await ask(world, 'zoe', 'ResetWorkoutDays', { input: { workouts } });
    // Looks at the runs of the whole plan, not just at those that were sent, so a run pushed aside
    // in another week would show up too.
    const strayed = (await runs()).filter(({ home, move }) => move !== `${home} > ${home}`);
    assert.deepEqual(
      strayed.map(({ move }) => move),
      expected,
    );
  });
}

test('a default time covers all open workouts of the same kind', async () => {
  const world = await newWorld({ now });
  const { days } = await planOf(world);
  const run = openRun(days, 3);
  const schedule = (input: object) =>
    ask(world, 'ana', 'UpdateWorkoutScheduledTime', { input: { id: run.id, ...input } });
  const timed = async () => (await planOf(world)).days.filter((day) => day.scheduled24HourTime === '07:30');

  await schedule({ action: 'ADD', scheduledTime: '07:30', applyAsDefault: true });
  const same = (await timed()).map(({ id }) => id);
  assert.ok(same.length > 5);
  // The default reaches the open runs of the same type in every week, and leaves out other types
  // and what is already completed.
  assert.deepEqual(
    same,
    days.filter((day) => day.runType === run.runType && !day.completed).map(({ id }) => id),
  );
  // Without applyAsDefault only this one run loses its time.
  await schedule({ action: 'REMOVE', applyAsDefault: false });
  assert.equal((await timed()).length, same.length - 1);
  // Sets the default anew, so that the removal for all begins with the full number of runs.
  await schedule({ action: 'ADD', scheduledTime: '07:30', applyAsDefault: true });
  await schedule({ action: 'REMOVE', applyAsDefault: true });
  assert.equal((await timed()).length, 0);
});

test('units and targets show at once in every step', async () => {
  const world = await newWorld({ now });
  const { id } = openRun((await planOf(world)).days, 3);
  // Turns the steps into one text, so that a pattern finds the unit or target wherever it stands
  // in them.
  const texts = async () =>
    JSON.stringify(
      (await ask(world, 'ana', 'getFullDayDetail', { input: { workoutId: id } })).getWorkout.outdoor.stepsV2,
    );
  assert.match(await texts(), /\/km/);
  await ask(world, 'ana', 'UpdateUomSpeedTarget', { input: { uom: 'MILES', speedTarget: 'PACE' } });
  assert.match(await texts(), /\/mi/);
  // A target for this one workout has to win over the pace target that was set for everything just
  // before.
  await ask(world, 'ana', 'OverrideSpeedTargetForWorkout', { input: { workoutId: id, newSpeedTarget: 'RPE' } });
  assert.match(await texts(), /effort/);
});

test('runs of the same length take equally long, in miles too', async () => {
  // Running on all seven days gives weeks with several easy runs, which the comparison needs.
  const plan = { km: 10, weeks: 16, ability: 'ELITE', raceTime: '18:00' } as const;
  const days = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY', 'SUNDAY'] as const;
  const profile = { unitOfMeasurementV2: 'MILES' } as const;
  const world = await newWorld({ now, accounts: { zoe: { plan: { ...plan, days: [...days] }, profile } } });
  for (const week of (await planOf(world, 'zoe')).plan.weeks) {
    const easy = week.days.filter(({ runType }: Day) => runType === 'EASY_RUN');
    // Grouped by the length as it is shown, within one week. Each group may have just one duration
    // among its runs, or two runs that look the same would seem to take different times.
    const byLength = Map.groupBy(easy as Record<string, string>[], ({ distanceFormatted }) => distanceFormatted);
    for (const [length, runs] of byLength) {
      assert.equal(new Set(runs.map(({ durationFormatted }) => durationFormatted)).size, 1, `${week.title}: ${length}`);
    }
  }
});

test("another runner's plan can neither be read nor changed", async () => {
  const world = await newWorld({ now });
  const { plan, days } = await planOf(world);
  const { id } = openRun(days, 3);
  // Reading answers with null, while the changes below are refused with an error.
  assert.equal((await ask(world, 'miles', 'GetRecordWorkoutSteps', { workoutId: id })).getWorkout, null);
  await assert.rejects(ask(world, 'miles', 'UpdateWorkout', { input: { id, completed: true } }));
  await assert.rejects(ask(world, 'miles', 'UpdateWorkoutNotes', { input: { id, note: 'Mine' } }));
  await assert.rejects(
    ask(world, 'miles', 'UpdateWeekWorkouts', { input: { weekId: plan.weeks[2].id, completed: true } }),
  );
  // Seen from the owner's side, to make sure that the refused requests left no tick behind.
  assert.equal((await planOf(world)).find(id).completed, false);
});
