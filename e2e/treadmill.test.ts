/*
 * Takes an interval workout through a treadmill run and compares what the server saved with the
 * simulated machine's own counters, or with an entered or estimated distance where no machine is
 * connected. A test starts with the clock stopped, moves it on second by second, disturbs the run
 * or leaves it alone, and then saves. The clock has to run again before the save, which either the
 * finishing helper or the test itself sees to.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { treadmill } from './screens/treadmill.ts';
import { button } from './support/find.ts';
import { ask, hold, relaunch, tell, useBrowser, type World } from './support/page.ts';

const openApp = useBrowser();

type Counted = { metres: number; seconds: number };

const belt = (page: Page) => page.evaluate(() => window.device.bluetooth.belt());

/** Second by second, so that the machine gets each step's commands when they are due. */
const live = (page: Page, seconds: number) =>
  page.evaluate(async (left) => {
    // The zero timeout lets waiting work run between two simulated seconds. One jump over the
    // whole stretch would give it no turn until the end.
    while (left-- > 0) {
      window.device.clock.advance(1000);
      await new Promise((resolve) => setTimeout(resolve));
    }
  }, seconds);

/** Starts Ana's intervals with the clock stopped, and gives what the machine's counters gain from then on. */
async function startOn(machine?: RegExp) {
  // With a pattern the machine of that name is connected first; without one the run starts with no
  // machine.
  const { page, world } = await openApp.at(machine ? treadmill.machines : treadmill.planned);
  if (machine) {
    await page.getByText(machine).tap();
    await page.getByText('Read Data').waitFor();
    await button(page, 'Done').tap();
  }
  await page.getByTestId('start-button').tap();
  await button(page, 'I acknowledge').waitFor();
  // Stopped before the tap that begins the countdown, so the five seconds of the countdown pass
  // through the stepping below and not in real time.
  await page.evaluate(() => window.device.clock.stop());
  await button(page, 'I acknowledge').tap();
  await page.getByTestId('countdown-modal').waitFor();
  await live(page, 5);
  await button(page, 'Pause').waitFor();
  return { page, world, counted: await watchCounters(page) };
}

async function watchCounters(page: Page) {
  // Read once, when the watch begins. Calling the result doesn't reset it, so a later call gives
  // the whole gain since then.
  const before = await belt(page);
  return async (): Promise<Counted> => {
    const { metres, seconds } = await belt(page);
    return { metres: metres - before.metres, seconds: seconds - before.seconds };
  };
}

async function finish(page: Page) {
  // The pause comes before the clock is let go, so that the time the hold takes isn't run time.
  await button(page, 'Pause').tap();
  await page.evaluate(() => window.device.clock.run());
  await hold(page.getByTestId('finish-button'), 1300);
}

/**
 * The last press is the one that sends the upload; where a question comes in between, that is
 * another button than the usual one.
 */
async function save(page: Page, world: World, lastPress = page.getByTestId('save-button')) {
  const answer = page.waitForResponse(/rodWorkoutUpload/);
  await lastPress.tap();
  assert.equal((await answer).status(), 200);
  await tell(world, 'clock', { advance: 5000 });
  const { list } = await ask<{ list: { activities: { summary: { distance: number; movingTime: number } }[] } }>(
    world,
    'ana',
    `{ list: getAllActivitiesByDate(startDate: ${world.now - 1000}, endDate: 9e12) { activities { summary { distance movingTime } } } }`,
  );
  // Exactly one activity may have come of it, so a run that was uploaded twice fails here.
  assert.equal(list.activities.length, 1);
  const { distance, movingTime } = list.activities[0]!.summary;
  return { metres: distance, seconds: movingTime / 1000 };
}

function assertMatches(saved: Counted, ...stretches: Counted[]) {
  // Takes all stretches off the saved value. With 900 m saved and stretches of 600 m and 297 m, 3
  // m are left, which is within the 5 m allowed.
  const off = (name: keyof Counted) => Math.abs(stretches.reduce((left, stretch) => left - stretch[name], saved[name]));
  assert.ok(off('metres') <= 5 && off('seconds') <= 2, JSON.stringify({ saved, stretches }));
}

test('a driven workout survives a lost link and a kill, and is saved as the machine counted it', async () => {
  const { page, world, counted } = await startOn(/^JustUsed/);
  await live(page, 250);
  assert.equal((await belt(page)).target.toFixed(1), '12.1');
  // Read before the link is lost. The next count begins after the reconnection, so what the belt
  // does in between belongs to neither stretch and must not be in the saved run.
  const first = await counted();

  await page.evaluate(() => window.device.bluetooth.loseLink());
  const reconnect = async () => {
    await page
      .getByRole('dialog')
      .getByText(/^JustUsed/)
      .tap();
    await page.getByRole('dialog').getByRole('button', { name: 'Resume' }).tap();
    await page.getByText('Treadmill Issue').waitFor({ state: 'hidden' });
  };
  await live(page, 20);
  await reconnect();
  const second = await watchCounters(page);
  await live(page, 20);

  // Moves the simulated clock on by 30 seconds as the page goes, so that the app finds time gone
  // when it starts again.
  await page.evaluate(() =>
    addEventListener('pagehide', () => window.device.clock.set(window.device.clock.state().simulated + 30_000)),
  );
  await relaunch(page);
  await button(page, 'Pause').waitFor();
  await live(page, 3);
  await reconnect();
  await live(page, 620);
  await page.getByText('All steps complete').waitFor();

  // The starting values are kept in the test's process and not in the page, so this count spans
  // the relaunch.
  const rest = await second();
  await finish(page);
  assertMatches(await save(page, world), first, rest);
  assert.equal((await belt(page)).phase, 'stopped');
});

test('a machine that is only read is worked at its console, up to the stop', async () => {
  const { page, world, counted } = await startOn(/^ReadOnly/);
  await page.evaluate(() => {
    window.device.bluetooth.press('start');
    window.device.bluetooth.setSpeed(15);
  });
  await live(page, 200);
  // Read before the console's stop, as the run is to be saved up to there.
  const truth = await counted();
  await page.evaluate(() => {
    window.device.bluetooth.press('stop');
    window.device.clock.run();
  });
  assertMatches(await save(page, world), truth);
  // An empty list shows that the app sent this machine no command during the whole run.
  assert.deepEqual(await page.evaluate(() => window.device.bluetooth.written()), []);
});

test('a plain treadmill’s estimate is corrected lap by lap', async () => {
  const { page, world } = await startOn();
  await live(page, 180);
  await finish(page);
  await button(page, 'Edit lap 1').tap();
  await page
    .getByRole('dialog')
    .getByText(/distance/i)
    .tap();
  await page.getByRole('textbox', { name: /^Dist.* of lap 1/i }).fill('0.50');
  await button(page, 'Confirm lap 1').tap();
  // The lap's distance is entered in kilometres and saved in metres, 0.50 becoming 500.
  assert.equal((await save(page, world)).metres, 500);
});

test('an estimate that stays as it is has to be confirmed', async () => {
  const { page, world } = await startOn();
  await live(page, 180);
  await finish(page);
  // This first press brings up the question; the upload comes with the second button, which is
  // therefore handed to the helper.
  await page.getByTestId('save-button').tap();
  assert.ok((await save(page, world, page.getByTestId('proceed-button'))).metres > 0);
});
