/*
 * Checks through the server's own API that edits of an ordered plan change the weeks they should.
 * Each test builds a world of its own on one shared test server, sends an edit with ask and then
 * reads the order again, mostly by orderOf. Plans from before and after are compared as plain
 * answers; seen and record decide how much of them counts. All worlds start on the same Wednesday,
 * so week numbers and dates can be written out.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { extractText } from 'unpdf';

import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();
/** A Wednesday. */
const now = '2027-03-10T09:00:00Z';
const config = { planSeconds: 0 };

interface Week {
  completed: boolean;
  days: Record<string, unknown>[];
}

const orderOf = async (world: TestWorld, name = 'zoe') => (await ask(world, name, 'GetWeekDetail')).getActiveOrderV2;

/** What a runner sees of some weeks. Ids are left out: every rebuild makes new ones. */
const seen = (weeks: Week[]) =>
  weeks.map(({ days }) =>
    days.map(({ __typename, date, workoutName, terrain, duration, completed }) => ({
      __typename,
      date,
      workoutName,
      terrain,
      duration,
      completed,
    })),
  );

/** All of their workouts, down to the pace of each step. */
const record = (weeks: Week[]) => weeks.map(({ days }) => days);

const parameters = (input: object) => ['UpdateParameters', input] as const;

/**
 * Each key ends a test's name. An edit has to differ from the plan that the loop below sets up, or
 * there would be no change to see: strength is on there and mobility on Friday, so zero sessions
 * and a null day take them away, while pilates is added.
 */
const EDITS = {
  ability: parameters({ runningAbility: 'ADVANCED' }),
  'race time': parameters({ estimatedRaceTimeType: 'TEN_K', estimatedRaceTime: '42:00' }),
  terrain: parameters({ terrain: 'Hilly' }),
  'runs per week': parameters({ runsPerWeek: 3 }),
  days: parameters({ runsPerWeek: 4, daysOfWeekRun: ['MONDAY', 'WEDNESDAY', 'FRIDAY', 'SUNDAY'], longRun: 'SUNDAY' }),
  'long run day': parameters({ longRun: 'SATURDAY' }),
  length: parameters({ raceDate: '2027-05-30' }),
  'end day': parameters({ raceDate: '2027-05-08' }),
  'weekly mileage': parameters({ currentWeeklyMileage: '25.00' }),
  'longest run': parameters({ currentLongestRun: '8.00' }),
  'training mode': parameters({ trainingMode: 'BALANCED' }),
  strength: ['UpdateStrengthV2', { sessionsPerWeek: 0 }],
  mobility: ['UpdateMobilityPilates', { workoutType: 'MOBILITY', dayOfWeek: null }],
  pilates: ['UpdateMobilityPilates', { workoutType: 'PILATES', dayOfWeek: 'WEDNESDAY' }],
} as const;

for (const [name, [operation, input]] of Object.entries(EDITS)) {
  test(`a change of ${name} shows in the weeks to come, and leaves those that are done`, async () => {
    const plan = { weeksAgo: 3, weeklyKm: 40, longestKm: 14, strength: {}, mobilityDay: 'FRIDAY' as const };
    const world = await newWorld({ now, config, accounts: { zoe: { plan } } });
    const before = (await orderOf(world)).plan.weeks;
    await ask(world, 'zoe', operation, { input });
    const { status, plan: after } = await orderOf(world);

    assert.equal(status, 'COMPLETE');
    assert.equal(after.activeWeekIndex, 3);
    // Compared in full, ids included: weeks that are done must not be rebuilt at all.
    assert.deepEqual(record(after.weeks.slice(0, 3)), record(before.slice(0, 3)));
    assert.ok(after.weeks.slice(0, 3).every(({ completed }: Week) => completed));
    // Here only seen will do. New ids would make full records differ even if the edit had changed
    // nothing.
    assert.notDeepEqual(seen(after.weeks.slice(3)), seen(before.slice(3)));
  });
}

test('a plan that is made for miles has round miles, and one for kilometres round kilometres', async () => {
  const world = await newWorld({ now, config, accounts: { zoe: { plan: {} } } });
  const lengths = async (baseUOM: string, uom: string): Promise<string[]> => {
    await ask(world, 'zoe', 'UpdateUomSpeedTarget', { input: { uom, speedTarget: 'PACE' } });
    await ask(world, 'zoe', 'UpdateParameters', { input: { baseUOM } });
    const days: Week['days'] = (await orderOf(world)).plan.weeks.flatMap((week: Week) => week.days);
    return days.filter(({ runType }) => runType && runType !== 'RACE').map((day) => String(day.distanceFormatted));
  };
  const isRound = (text: string) => /^\d+(\.5)?(km|mi)$/.test(text);
  for (const unit of ['KILOMETERS', 'MILES']) {
    const other = unit === 'MILES' ? 'KILOMETERS' : 'MILES';
    assert.ok((await lengths(unit, unit)).every(isRound), unit);
    // The counter-check: 5 km are about 3.1 miles. Without it a server that rounds whatever it
    // shows would pass.
    assert.ok(!(await lengths(unit, other)).every(isRound), `${unit} shown as ${other}`);
  }
});

test('a long run is never on a day that is taken, whatever two phones have sent', async () => {
  const days = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'FRIDAY', 'SUNDAY'] as const;
  const world = await newWorld({ now, config, accounts: { zoe: { plan: { days: [...days] } } } });
  // Gives the order's own long run day, then each weekday on which a long run was built from the
  // second week on. Two equal entries thus mean that the setting and those weeks agree; a stray
  // week would add a third.
  const longRuns = async (input: object) => {
    await ask(world, 'zoe', 'UpdateParameters', { input });
    const { longRun, plan } = await orderOf(world);
    const coming = plan.weeks.slice(1).flatMap((week: Week) => week.days);
    const built = coming.filter(({ runType }: Week['days'][number]) => runType === 'LONG_RUN');
    return [longRun, ...new Set(built.map(({ day }: Week['days'][number]) => day))];
  };
  // One phone takes Tuesday and Friday away. The next edit, as if from a phone that does not know
  // it yet, asks for Friday and must leave Sunday alone.
  await longRuns({ runsPerWeek: 3, daysOfWeekRun: ['MONDAY', 'WEDNESDAY', 'SUNDAY'] });
  assert.deepEqual(await longRuns({ longRun: 'FRIDAY' }), ['SUNDAY', 'SUNDAY']);
  // Nor does it move once that day is free again.
  assert.deepEqual(await longRuns({ daysOfWeekRun: days }), ['SUNDAY', 'SUNDAY']);
  assert.deepEqual(await longRuns({ longRun: 'FRIDAY' }), ['FRIDAY', 'FRIDAY']);
  // Friday is no longer a day to run on, so the long run has to go to one that is left.
  assert.deepEqual(await longRuns({ daysOfWeekRun: ['MONDAY', 'TUESDAY', 'SATURDAY'] }), ['SATURDAY', 'SATURDAY']);
});

test('a new race day of a catalogue plan moves its last run', async () => {
  const world = await newWorld({ now, config });
  await ask(world, 'classic', 'UpdateParameters', { input: { raceDay: 'SATURDAY', raceDate: '2027-05-22' } });
  const { plan } = await orderOf(world, 'classic');
  const { date, runType } = plan.weeks.at(-1).days.findLast((day: { date?: string }) => day.date);
  assert.deepEqual([date, runType, plan.activeWeekIndex], ['2027-05-22', 'TIME_TRIAL', 3]);
});

test('a new start moves all weeks, and the end stays', async () => {
  const world = await newWorld({ now, config, accounts: { zoe: { plan: {} } } });
  await ask(world, 'zoe', 'UpdateParameters', { input: { startDate: '2027-03-22' } });
  const { startDate, raceDate, plan } = await orderOf(world);
  // From Monday 22 March to Sunday 30 May are 70 days with both ends, which makes ten weeks.
  assert.deepEqual([startDate, raceDate, plan.weeks.length], ['2027-03-22', '2027-05-30', 10]);
  assert.equal(plan.weeks[0].days.find(({ date }: { date?: string }) => date).date, '2027-03-22');
});

test('a PDF reader finds the whole plan in its document, which only its own address opens', async () => {
  // The name tries what a PDF may garble: an accent and a curly apostrophe, brackets, which
  // delimit strings in a PDF, and an emoji that the built-in fonts lack and that must come out as
  // a question mark.
  const plan = { km: 42.2, weeks: 26, weeksAgo: 1, strength: {}, customPlanName: 'Zoë’s (big) day 🏃' };
  const world = await newWorld({ now, config, accounts: { zoe: { plan } } });
  const { planOverviewPdfUrl: address } = (await ask(world, 'zoe', 'GetPlanOverviewPDF')).getActiveOrderV2;
  const read = async () => {
    const response = await fetch(address);
    assert.equal(response.headers.get('content-type'), 'application/pdf');
    return extractText(await response.bytes(), { mergePages: true });
  };

  const { totalPages, text } = await read();
  assert.ok(totalPages > 1);
  assert.match(text, /^Zoë’s \(big\) day \?/);
  for (const { title, days } of (await orderOf(world)).plan.weeks) {
    assert.ok(text.includes(`${title} `), title);
    for (const { workoutName, strengthTitle } of days) assert.ok(text.includes(workoutName ?? strengthTitle ?? ''));
  }
  assert.match(text, /Done/);

  // The plan began in the week of 1 March. From that Monday to 1 August are 154 days, or 22 weeks.
  // The address is still the one from before the edit, so the document has to be made anew and the
  // key has to stay.
  await ask(world, 'zoe', 'UpdateParameters', { input: { raceDate: '2027-08-01' } });
  await orderOf(world);
  assert.match((await read()).text, /22 weeks for Zoe/);
  for (const guess of [address.split('?')[0], `${address}0`]) assert.equal((await fetch(guess)).status, 404);
});

test('an older engine tells no bounds until its plan is upgraded', async () => {
  const world = await newWorld({ now, config, accounts: { zoe: { plan: { engineVersion: '8.2.0' } } } });
  const older = await orderOf(world);
  assert.deepEqual([older.engineVersion, older.plan.weeks[0].allowedUpdates], ['8.2.0', null]);
  await ask(world, 'zoe', 'UpgradeOrder', { input: { orderId: older.id } });
  // Read anew, as the version and the bounds in older are those from before the upgrade.
  const newer = await orderOf(world);
  assert.equal(newer.engineVersion, '9.0.0');
  assert.ok(newer.plan.weeks[0].allowedUpdates);
});
