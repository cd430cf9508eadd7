import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Locator, Page } from 'playwright-core';

import { calendar } from './screens/calendar.ts';
import type { ScreenEntry } from './screens/entry.ts';
import { buttonInFront as button } from './support/find.ts';
import {
  ask,
  createWorld,
  drag,
  goOffline,
  goOnline,
  swipe,
  tell,
  touch,
  useBrowser,
  type World,
} from './support/page.ts';

const openApp = useBrowser();

const HOLD = { holdMs: 500 };
const DAY_HEIGHT = 66;
const WEDNESDAY = '2026-06-10T10:00:00Z';
/** Ana's hard runs of this week. */
const [INTERVALS, TEMPO] = ['4 × 600m', 'Strong 3.5km'];

const on = (entry: ScreenEntry, now = WEDNESDAY): ScreenEntry => ({ ...entry, world: { ...entry.world, now } });

/** In the calendar, the current week is the third. */
const row = (page: Page, day: string, week = 0) => page.getByRole('group', { name: day, exact: true }).nth(week);
const card = (within: Locator, title: string | RegExp) => within.getByRole('button', { name: title });
const centre = (target: Locator) => target.evaluate((element) => element.scrollIntoView({ block: 'center' }));

const whenOpacity = (page: Page, testID: string, opacity: string) =>
  page.waitForFunction(
    ([id, wanted]) => getComputedStyle(document.querySelector(`[data-testid="${id}"]`)!).opacity === wanted,
    [testID, opacity],
  );

interface Day {
  runTitle?: string;
  day: string;
  date: string;
}

async function daysOf(world: World, week: number, as = 'ana') {
  type Answer = { order: { plan: { weeks: { days: Day[] }[] } } };
  const query = '{ order: getActiveOrderV2 { plan { weeks { days { ... on Day { runTitle day date } } } } } }';
  return (await ask<Answer>(world, as, query)).order.plan.weeks[week - 1]!.days;
}

const dayOfRun = async (world: World, week: number, title: string) =>
  (await daysOf(world, week)).find(({ runTitle }) => runTitle === title)?.day;

async function save(page: Page) {
  await button(page, 'Save').tap();
  await button(page, 'Save').waitFor({ state: 'hidden' });
}

test('the calendar opens with this week at its top, and nothing of the week before', async () => {
  const { page } = await openApp.at(on(calendar.weeks));
  const heading = page.getByRole('heading', { name: /^Jun 8 - / });
  const room = await heading.evaluate((title) => {
    let list = title.parentElement!;
    while (!/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement!;
    return title.getBoundingClientRect().top - list.getBoundingClientRect().top;
  });
  // The card's padding, and no more than the gap between two cards.
  assert.ok(room >= 16 && room <= 33, `${room} points above the week's title`);
});

test('a finger swaps two runs of a week; the moves outlast a failed save', async () => {
  const { page, world } = await openApp.at(on(calendar.week), { motion: true });
  const finger = await touch(card(row(page, 'Tuesday'), INTERVALS));
  await finger.rest(HOLD.holdMs);
  await finger.move({ y: 2 * DAY_HEIGHT });
  await finger.rest(500);
  await whenOpacity(page, 'dropzone-indicator', '1');
  await whenOpacity(page, 'dropzone-indicator-REPLACE', '1');
  const marked = await page.getByTestId('dropzone-indicator-REPLACE').textContent();
  await finger.lift();
  assert.equal(marked, 'THURSDAY');
  await card(row(page, 'Tuesday'), TEMPO).waitFor();
  await whenOpacity(page, 'lifted-card', '0');

  await button(page, 'Go back').tap();
  await button(page, 'No, take me back').tap();
  await tell(world, 'faults', { operation: 'UpdateWorkoutDays', status: 500 });
  await button(page, 'Save').tap();
  await page.getByText('Something went wrong, please try again').waitFor();
  await save(page);
  assert.deepEqual([await dayOfRun(world, 3, INTERVALS), await dayOfRun(world, 3, TEMPO)], ['THURSDAY', 'TUESDAY']);
});

test('a finger that does not wait scrolls, a tap opens the schedule, and a mouse drags from a scrolled row', async () => {
  const { page } = await openApp.at(on(calendar.week));
  const intervals = card(row(page, 'Tuesday'), INTERVALS);
  const before = (await intervals.boundingBox())!.y;
  await swipe(intervals, { y: -160 });
  // A page that still coasts would swallow the next finger.
  let after = before;
  for (let last; after !== last; after = (await intervals.boundingBox())!.y) {
    last = after;
    await page.waitForTimeout(600);
  }
  assert.ok(after < before - 40);
  assert.ok(await button(page, 'Save').isDisabled());

  const friday = row(page, 'Friday');
  await centre(friday);
  await swipe(friday, { x: -170 });
  const mobility = (await friday.getByRole('button').nth(1).boundingBox())!;
  assert.ok(mobility.x < 180, `${mobility.x}`);
  await page.mouse.move(mobility.x + 60, mobility.y + 25);
  await page.mouse.down();
  await page.waitForTimeout(HOLD.holdMs);
  await page.mouse.move(mobility.x + 40, mobility.y + 25 - DAY_HEIGHT, { steps: 8 });
  await page.waitForTimeout(200);
  await page.mouse.up();
  await card(row(page, 'Thursday'), /30m/).waitFor();
  // The row has lost the card that it was scrolled to.
  await page.waitForTimeout(200);
  assert.equal((await card(friday, 'Relaxed Run').boundingBox())!.x, (await friday.boundingBox())!.x);

  await card(friday, 'Relaxed Run').tap();
  await page.getByTestId('schedule-picker-bottom-sheet').getByText('Easy Run').first().waitFor();
});

for (const [timeZone, now, monday] of [
  ['America/New_York', '2026-10-28T15:00:00Z', '2026-11-02'],
  ['Europe/Berlin', '2026-10-21T10:00:00Z', '2026-10-26'],
  ['Australia/Sydney', '2026-09-30T02:00:00Z', '2026-10-05'],
] as const) {
  test(`in ${timeZone} a run is dragged over the night on which the clocks change`, async () => {
    const { page, world } = await openApp.at(on(calendar.weeks, now), { timeZone });
    const longRun = card(row(page, 'Sunday', 2), 'Endurance Run');
    await centre(longRun);
    await drag(longRun, row(page, 'Monday', 3), HOLD);
    await card(row(page, 'Monday', 3), /Endurance Run.*W3/).waitFor();

    // The moves are laid over whatever is loaded next.
    await button(page, 'Load more').last().tap();
    await card(row(page, 'Monday', 1), /Endurance Run.*W3/).waitFor();
    await card(row(page, 'Sunday', 0), /Relaxed Run.*W4/).waitFor();
    await save(page);
    const moved = (await daysOf(world, 4)).find(({ day }) => day === 'MONDAY');
    assert.deepEqual([moved?.runTitle, moved?.date.slice(0, 10)], ['Endurance Run', monday]);
  });
}

test('the page follows a card held at its edge, and a skipped week gives the card back', async () => {
  const { page } = await openApp.at(on(calendar.weeks), { motion: true });
  const tuesday = row(page, 'Tuesday', 2);
  const before = (await tuesday.boundingBox())!;
  const finger = await touch(card(tuesday, INTERVALS));
  await finger.rest(HOLD.holdMs);
  await finger.move({ y: 60 - before.y }, 40);
  await finger.move({ y: 180 });
  await whenOpacity(page, 'dropzone-indicator-NOT_ALLOWED', '1');
  await whenOpacity(page, 'dropzone-indicator', '1');
  await finger.lift();

  const after = (await tuesday.boundingBox())!;
  assert.ok(after.y > before.y + 60, `${before.y} to ${after.y}`);
  await card(tuesday, INTERVALS).waitFor();
  await whenOpacity(page, 'lifted-card', '0');
});

test('the list editor scrolls under a held pill, asks before leaving, and sends moves after a reset', async () => {
  const { page, world } = await openApp.at(on(calendar.list));
  const pill = (title: string) => page.getByTestId('workout-pill').filter({ hasText: title }).getByText(title);
  await button(page, 'Reset').tap();

  await centre(pill(INTERVALS));
  const finger = await touch(pill(INTERVALS));
  await finger.rest(HOLD.holdMs);
  await finger.move({ y: 230 });
  await page.waitForFunction(
    () => document.querySelector('[data-testid="SUNDAY_RUN"]')!.getBoundingClientRect().top < 330,
  );
  await finger.move({ y: -200 });
  await finger.rest(500);
  await finger.move(page.getByTestId('SUNDAY_RUN'));
  await finger.rest(200);
  await finger.lift();

  await button(page, 'Go back').tap();
  await button(page, 'No, take me back').tap();
  await save(page);
  const days = (await daysOf(world, 3)).filter(({ runTitle }) => runTitle);
  assert.deepEqual(Object.fromEntries(days.map(({ day, runTitle }) => [day, runTitle])), {
    MONDAY: 'Relaxed Run',
    TUESDAY: 'Endurance Run',
    THURSDAY: TEMPO,
    SATURDAY: 'Relaxed Run',
    SUNDAY: INTERVALS,
  });
});

test('the keyboard moves a run to a chosen day, in both editors', async () => {
  const inCalendar = (page: Page, day: string, title: string) => card(row(page, day), title);
  const inList = (page: Page, day: string, title: string) => button(page, new RegExp(`^${day}, ${title}`));
  for (const [entry, run, key] of [
    [calendar.week, inCalendar, 'ArrowDown'] as const,
    [calendar.list, inList, 'Enter'] as const,
  ]) {
    const { page } = await openApp.at(on(entry));
    await run(page, 'Tuesday', INTERVALS).focus();
    await page.keyboard.press(key);
    await button(page, /^Sunday.*\(swap\)/).focus();
    await page.keyboard.press('Enter');
    await run(page, 'Sunday', INTERVALS).waitFor();
    await page.locator('[aria-live]', { hasText: `${INTERVALS} moved to Sunday` }).waitFor({ state: 'attached' });
    await run(page, 'Tuesday', 'Endurance Run').waitFor();
    await run(page, 'Thursday', TEMPO).waitFor();
    assert.ok((await page.locator(':focus').textContent())!.startsWith(INTERVALS));
  }
});

test('a message opens its screen over unsaved moves, and the tab that then closes them asks', async () => {
  const page = await openApp(await createWorld({ now: WEDNESDAY }), { as: 'ana', path: '/rearrangeWeek' });
  await card(row(page, 'Tuesday'), INTERVALS).press('ArrowDown');
  await button(page, /^Sunday.*\(swap\)/).press('Enter');
  const moved = card(row(page, 'Sunday'), INTERVALS).filter({ visible: true });
  await moved.waitFor();

  for (const answer of ['No, take me back', 'Yes']) {
    await page.getByTestId('today-tab').tap();
    await page.evaluate(() => window.device.notifications.press({ link: 'com.mosswing.dev://planOverview' }));
    await button(page, 'Plan Introduction').waitFor();
    await page.getByTestId('train-tab').tap();
    await button(page, answer).tap();
    await moved.waitFor({ state: answer === 'Yes' ? 'hidden' : 'visible' });
  }
  await button(page, 'Record Run').waitFor();
});

test('under another tab the calendar is not painted, and keeps its place', async () => {
  const { page } = await openApp.at(on(calendar.weeks));
  const week = page.getByText('Week 4', { exact: true }).filter({ visible: true }).last();
  await centre(week);
  const before = await week.boundingBox();
  await page.getByTestId('activities-tab').tap();
  await page.getByText('Calendar', { exact: true }).waitFor({ state: 'hidden' });
  await page.getByTestId('today-tab').tap();
  assert.deepEqual(await week.boundingBox(), before);
});

test('without a signal the calendar has the plan, and all the rest once that is back', async () => {
  const page = await openApp(await createWorld({ now: WEDNESDAY }), { as: 'ana' });
  await page.getByTestId('workout-overview-card-strength').waitFor();
  await goOffline(page);
  await button(page, 'Training calendar').tap();
  const cards = row(page, 'Wednesday', 2).getByRole('button', { name: '•' });
  await cards.first().waitFor();
  assert.equal(await cards.count(), 1);

  await goOnline(page);
  await cards.nth(1).waitFor();
});

test('the list editor shows both runs of a day, and moves either', async () => {
  const { page, world } = await openApp.at(on(calendar.listOfTwoRuns));
  const pill = (title: string) => page.getByTestId('workout-pill').filter({ hasText: title }).getByText(title);
  const [first, second] = [(await pill(INTERVALS).boundingBox())!, (await pill(TEMPO).boundingBox())!];
  assert.ok(second.y > first.y + first.height, `${first.y} and ${second.y}`);

  await drag(pill(INTERVALS), page.getByTestId('MONDAY_RUN'), HOLD);
  await save(page);
  assert.deepEqual([await dayOfRun(world, 3, INTERVALS), await dayOfRun(world, 3, TEMPO)], ['MONDAY', 'TUESDAY']);
});

test('a card at the end of a row, to which the focus has scrolled, can be dragged on', async () => {
  const to = { week: 3, day: 'TUESDAY' } as const;
  const moves = (['WEDNESDAY', 'THURSDAY'] as const).map((day) => ({ from: { week: 3, day }, to }));
  const { page } = await openApp.at(on({ ...calendar.week, world: { accounts: { ana: { schedule: { moves } } } } }));
  const last = card(row(page, 'Tuesday'), TEMPO);
  await last.focus();
  await drag(last, row(page, 'Wednesday'), HOLD);
  await card(row(page, 'Wednesday'), TEMPO).waitFor();
});
