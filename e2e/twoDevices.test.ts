/*
 * Checks that a change made on the phone arrives although another device has altered the same plan
 * in the meantime. The other device is mostly played by direct requests to the simulated server,
 * and in one test by a second page. A table lists changes with a part before and a part after the
 * plan is rebuilt; a loop runs them all in the same order and then asks the server whether the
 * change has landed. The remaining tests add a lost signal, a lost answer and a workout that no
 * longer exists.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { calendar } from './screens/calendar.ts';
import type { ScreenEntry } from './screens/entry.ts';
import { workout } from './screens/workout.ts';
import { button, buttonInFront } from './support/find.ts';
import {
  ask,
  createWorld,
  drag,
  goOffline,
  goOnline,
  hold,
  relaunch,
  tell,
  useBrowser,
  type World,
} from './support/page.ts';
import { scrollTo } from './support/scroll.ts';
import { until } from './support/until.ts';

const openApp = useBrowser();

const WEDNESDAY = '2026-03-04T12:00:00Z';
const config = { planSeconds: 0 };
const [INTERVALS, TEMPO] = [/\d × \d/, /Strong/];

/**
 * The optional fields are asked for on run days alone, so a strength day comes without them and a
 * condition on them finds undefined.
 */
interface Day {
  __typename: string;
  id: string;
  day: string;
  runType?: string;
  completed: boolean;
  skipped: boolean;
  note: string | null;
  scheduled24HourTime: string | null;
  speedTargetOverride?: string | null;
  warmUpRoutine?: { completed: boolean };
  linkedActivitiesV2: { id: string }[];
}

const COMMON = 'id day completed skipped note scheduled24HourTime linkedActivitiesV2 { id }';
const DAYS = `{ order: getActiveOrderV2 { plan { weeks { days { __typename
  ... on Day { ${COMMON} runType speedTargetOverride warmUpRoutine { completed } }
  ... on DayStrength { ${COMMON} } } } } } }`;

/**
 * Weeks count from 1 here, while the list starts at 0. A week outside the plan makes this throw.
 */
async function daysOf(world: World, as: string, week: number): Promise<Day[]> {
  const { order } = await ask<{ order: { plan: { weeks: { days: Day[] }[] } } }>(world, as, DAYS);
  return order.plan.weeks[week - 1]!.days;
}

/** What the runner changes on the tablet meanwhile: every open workout gets a new id. */
const rebuild = (world: World, as: string) =>
  ask(world, as, 'mutation { updateMobilityPilates(input: { workoutType: PILATES, dayOfWeek: SATURDAY }) { id } }');

/**
 * Keeps the entry's accounts and other settings, and replaces the time and the configuration, so
 * that all cases play on the same Wednesday.
 */
const on = (entry: ScreenEntry): ScreenEntry => ({
  ...entry,
  world: { ...entry.world, now: WEDNESDAY, config },
});

/**
 * Picks among equal weekday names by their order in the document, from 0: index 2 is the third
 * Tuesday drawn.
 */
const row = (page: Page, day: string, week = 0) => page.getByRole('group', { name: day, exact: true }).nth(week);
const tick = (page: Page) => page.getByRole('checkbox').first().tap();

async function swap(page: Page, week?: number) {
  const run = row(page, 'Tuesday', week).getByRole('button', { name: INTERVALS });
  // Puts the run in the middle of the window, so that the row it is dragged to is likely to be in
  // reach as well.
  await run.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  await drag(run, row(page, 'Thursday', week), { holdMs: 500 });
  // The drop has taken effect once the tempo run stands on Tuesday, in the place of the intervals.
  // Nothing is saved at this point.
  await row(page, 'Tuesday', week).getByRole('button', { name: TEMPO }).waitFor();
}

const save = (page: Page) => buttonInFront(page, 'Save').tap();
/**
 * Looks for the workout by its kind and not by its id, because the rebuild gives it a new one. The
 * condition may return any value; a scheduled time counts as soon as it isn't null or empty.
 */
const run = (type: string, isChanged: (day: Day) => unknown) => (days: Day[]) =>
  days.some((day) => day.runType === type && isChanged(day));

/** The change on the phone, begun before and ended after the one on the tablet, and what the server has to hold then. */
const changes: [
  change: string,
  entry: ScreenEntry,
  before: (page: Page) => Promise<unknown>,
  after: (page: Page) => Promise<unknown>,
  isMade: (days: Day[]) => boolean,
][] = [
  ['a tick', workout.intervals, async () => {}, tick, run('INTERVALS', ({ completed }) => completed)],
  [
    'a skip',
    workout.intervals,
    async () => {},
    (page) => button(page, /Skip/).tap(),
    run('INTERVALS', ({ skipped }) => skipped),
  ],
  [
    'a note',
    workout.intervals,
    (page) => page.getByPlaceholder('Add some notes').fill('New shoes'),
    (page) => button(page, 'Done').tap(),
    run('INTERVALS', ({ note }) => note === 'New shoes'),
  ],
  [
    'a warm-up',
    workout.intervals,
    async (page) => {
      // The stretches are already open when the plan is rebuilt, so the finish is sent from a
      // screen that was opened for the former workout.
      await button(page, 'Warm-Up Stretches').tap();
      await button(page, /secs/).first().waitFor();
    },
    (page) => hold(button(page, 'Hold to Finish'), 1500),
    run('INTERVALS', ({ warmUpRoutine }) => warmUpRoutine?.completed),
  ],
  [
    'another target',
    workout.longRunByEffort,
    async () => {},
    (page) => page.getByRole('switch', { name: 'Switch to RPE' }).tap(),
    run('LONG_RUN', ({ speedTargetOverride }) => speedTargetOverride === 'RPE'),
  ],
  [
    'a link to a run',
    workout.link,
    async (page) => scrollTo(page.getByText('Run 5', { exact: true })),
    (page) => page.getByText('Run 5', { exact: true }).tap(),
    run('EASY_RUN', ({ completed, linkedActivitiesV2 }) => completed && linkedActivitiesV2.length === 1),
  ],
  [
    'a time',
    calendar.week,
    async (page) => {
      // The picker is opened on the former plan and left open; its Save comes after the rebuild.
      await row(page, 'Tuesday').getByRole('button', { name: INTERVALS }).tap();
      await page.getByTestId('schedule-picker-bottom-sheet').getByText('Intervals').first().waitFor();
    },
    (page) => page.getByTestId('schedule-picker-bottom-sheet').getByRole('button', { name: 'Save' }).tap(),
    run('INTERVALS', ({ scheduled24HourTime }) => scheduled24HourTime),
  ],
  ['a rearranged week', calendar.week, swap, save, run('INTERVALS', ({ day }) => day === 'THURSDAY')],
  [
    'a rearranged week under which the new plan came in',
    calendar.week,
    swap,
    async (page) => {
      // A time is saved while the swap is still a draft. Tempo still standing on Tuesday
      // afterwards shows that the draft outlived the new plan, and then the week itself is saved.
      await row(page, 'Tuesday').getByRole('button', { name: TEMPO }).tap();
      const sheet = page.getByTestId('schedule-picker-bottom-sheet');
      await sheet.getByRole('button', { name: 'Save' }).tap();
      await sheet.waitFor({ state: 'hidden' });
      await row(page, 'Tuesday').getByRole('button', { name: TEMPO }).waitFor();
      await save(page);
    },
    run('INTERVALS', ({ day }) => day === 'THURSDAY'),
  ],
  [
    'a week put back in the list editor',
    calendar.list,
    (page) => button(page, 'Reset').tap(),
    save,
    run('EASY_RUN', ({ day }) => day === 'MONDAY'),
  ],
  [
    'moves in the calendar',
    calendar.weeks,
    (page) => swap(page, 2),
    save,
    run('INTERVALS', ({ day }) => day === 'THURSDAY'),
  ],
];

for (const [change, entry, before, after, isMade] of changes) {
  test(`after the plan was rebuilt on the tablet, the phone’s change reaches the workout of that day: ${change}`, async () => {
    const { page, world } = await openApp.at(on(entry));
    const as = entry.as!;
    // Zoe's cases look at the first week of her plan, the others at the third.
    const week = as === 'zoe' ? 1 : 3;
    await before(page);
    // Read after the first part of the change and right before the rebuild, so that the comparison
    // below covers the rebuild alone.
    const former = await daysOf(world, as, week);
    await rebuild(world, as);
    // Without at least one new id there would be no conflict, and the case would pass without
    // testing anything.
    assert.ok((await daysOf(world, as, week)).some(({ id }) => former.every((day) => day.id !== id)));

    // Set up before the change is finished, since the message may be gone by the time the server
    // has been asked.
    const told = page.getByText('Your plan was changed on another device').waitFor();
    await after(page);
    // Asks the server again until the change is there, because the phone may need more than one
    // request to bring it to the new id.
    await until(async () => isMade(await daysOf(world, as, week)));
    await told;
    assert.equal(await page.getByText(/try again|couldn’t be saved/).count(), 0);
  });
}

test('a note that was written without a signal outlasts a kill, and joins what the tablet has written meanwhile', async () => {
  const { page, world } = await openApp.at(on(workout.intervals));
  // Reads the server anew at each call, as both the note and the id can change.
  const intervals = async () => (await daysOf(world, 'ana', 3)).find(({ runType }) => runType === 'INTERVALS')!;
  await goOffline(page);
  const field = page.getByPlaceholder('Add some notes');
  await field.fill('New shoes');
  await button(page, 'Done').tap();
  await page.getByText('Kept on this phone').waitFor();
  assert.equal(await field.inputValue(), 'New shoes');

  // The other device's note goes straight to the server while the phone is offline with its own
  // note unsent.
  const input = { id: (await intervals()).id, note: 'Windy' };
  const write = 'mutation ($input: UpdateWorkoutNotesInput!) { updateWorkoutNotesV2(input: $input) { __typename } }';
  await ask(world, 'ana', write, { input });
  await relaunch(page);
  await page.getByTestId('today-tab').waitFor();
  await goOnline(page);
  // Neither note replaces the other: the one the server already had comes first, and the phone's
  // follows on a new line.
  await until(async () => (await intervals()).note === 'Windy\nNew shoes');
});

test('a phone and a tablet tick the same session, lose an answer, and hear of one that is gone', async () => {
  const world = await createWorld({ now: WEDNESDAY, config });
  const [phone, tablet] = [await openApp(world, { as: 'ana' }), await openApp(world, { as: 'ana' })];
  // Left out, checked matches the box in either state; given, it makes a wait hold on until the
  // box shows that state.
  const strength = (page: Page, checked?: boolean) => page.getByRole('checkbox', { name: /Strength/, checked });
  await strength(phone).waitFor();
  await strength(tablet).waitFor();

  // Both pages have drawn the session by now, so each still holds the plan from before the
  // rebuild.
  await rebuild(world, 'ana');
  await strength(phone).tap();
  await strength(phone, true).waitFor();
  // Affects the next such update, which is the tablet's. The phone has ticked the session already,
  // so the tablet's tick, sent again or not, must leave it ticked.
  await tell(world, 'faults', { operation: 'UpdateWorkout', after: true, drop: true });
  await strength(tablet).tap();
  await strength(tablet, true).waitFor();
  // Leaves time for a late answer to turn a tick back or to bring up an error, which the checks
  // below would then find.
  await phone.waitForTimeout(1000);
  for (const page of [phone, tablet]) {
    assert.equal(await strength(page).getAttribute('aria-checked'), 'true');
    assert.equal(await page.getByText(/try again|couldn’t be saved/).count(), 0);
  }

  await strength(phone).tap();
  await strength(phone, false).waitFor();
  // Until the phone has had its answers.
  await phone.waitForTimeout(2000);
  // Removes the strength sessions behind the phone's back. Its page still shows one, and the next
  // tap is on a workout that the server no longer has.
  await ask(world, 'ana', 'mutation { updateStrengthV2(input: { sessionsPerWeek: 0 }) { id } }');
  await strength(phone).tap();
  // Here there is no workout left to carry the tick over to, so the message differs from the one
  // for a rebuilt plan, and the session leaves the page.
  await phone.getByText('Your plan has changed on another device').waitFor();
  await strength(phone).waitFor({ state: 'detached' });
});
