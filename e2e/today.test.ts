/*
 * Exercises the app's opening screen in a browser page that talks to a simulated server world:
 * starts without a network, the day strip with its weeks and months, the runner's own time zone,
 * the free run dialog and the greeting. A test makes a world, opens a page on it through the
 * shared opener and then works by taps, swipes and waits on what is visible. Where dates matter
 * the world gets a fixed time, and the days and week numbers expected later follow from it. Waits
 * for server answers are set up before the action that causes them, because an answer that came
 * earlier would be missed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { train } from './screens/train.ts';
import { button } from './support/find.ts';
import { createWorld, goOffline, relaunch, swipe, tell, useBrowser } from './support/page.ts';

const openApp = useBrowser();

/** A Wednesday, on which she has strength training and a one-off run. */
const now = '2026-03-04T12:00:00Z';

/**
 * Both conditions sit in one selector, so waiting for it covers the day being drawn as well as
 * being the chosen one.
 */
const selected = (page: Page, day: string) => page.locator(`[data-testid="day-${day}"][aria-checked="true"]`);

/** Waits until the strip has settled on this day's page, and has drawn the next one. A tap before would only stop it. */
const atRest = (page: Page, day: string) =>
  page.waitForFunction((id) => {
    // A copy of the day inside an inert part is passed over, and closest climbs from the day to
    // the page on which the strip snaps.
    const shown = document.querySelector(`[data-testid="day-${id}"]:not([inert] *)`)?.closest('[style*="snap-stop"]');
    // More than one page is not inert while the strip is between two of them, so exactly one has
    // to be left.
    const isAlone = shown?.parentElement?.querySelectorAll(':scope > :not([inert])').length === 1;
    // A position may be a fraction of a pixel, hence the margin of one. The next page must exist
    // and have content, so this wait can't succeed for a day on the strip's last page.
    return isAlone && Math.abs(shown.getBoundingClientRect().left) < 1 && shown.nextElementSibling?.hasChildNodes();
  }, day);

test('today’s workouts are there after a relaunch without a network, as they were ticked', async () => {
  const page = await openApp(await createWorld({ now }), { as: 'ana' });
  const strength = page.getByRole('checkbox', { name: /Strength/ });
  // The quotation marks belong to the match: an operation whose name merely begins with
  // UpdateWorkout doesn't count.
  const refreshed = page.waitForResponse((answer) => !!answer.request().postData()?.includes('"UpdateWorkout"'));
  await strength.tap();
  await refreshed;
  await page.getByTestId('workout-overview-card-EASY_RUN').waitFor();

  await goOffline(page);
  await relaunch(page);
  assert.equal(await strength.getAttribute('aria-checked'), 'true');
  await page.getByTestId('workout-overview-card-EASY_RUN').waitFor();
  await page.getByText('No weather data found for this date').waitFor();
});

test('whoever has no plan and no runs yet finds the same on all tabs after a relaunch without a network', async () => {
  // Without the const assertion the literal would widen to string.
  const accounts = { zoe: { like: 'new' as const, profile: { acceptedTerms: true } } };
  const page = await openApp(await createWorld({ now, accounts }), { as: 'zoe' });
  // Starts on the opening screen and ends on the activities tab. The relaunch between the two
  // calls brings the opening screen back.
  const look = async () => {
    await page.getByText('Start a workout or create a plan').waitFor();
    await page.getByTestId('train-tab').tap();
    await button(page, 'Get started').waitFor();
    await page.getByTestId('activities-tab').tap();
    await button(page, 'Record Run').waitFor();
  };
  // The last tab shows its button before all that it asks for has come.
  const answers = ['GetAllActivitiesByDate', 'GetWorkoutsSummaries'].map((name) =>
    page.waitForResponse((response) => response.request().postData()?.includes(name) === true),
  );
  await look();
  await Promise.all(answers);
  await goOffline(page);
  await relaunch(page);
  await look();
});

test('a first start without an answer can be tried again, and an open month stays', async () => {
  const world = await createWorld({ now });
  // One failure is enough: the app's first request meets it, and the one that Refresh sends gets
  // through. It has to be in place before the app opens.
  await tell(world, 'faults', { operation: 'GetWeekDetail', times: 1, status: 500 });
  const page = await openApp(world, { as: 'ana' });
  await button(page, 'Show the month').tap();
  await button(page, 'Refresh').tap();
  await page.getByTestId('workout-overview-card-strength').waitFor();
  // The week of 4 March ends on the 8th, so the 21st can be at rest here because the month stayed
  // open through the failure and the retry.
  await atRest(page, '2026-03-21');
});

test('the strip is swiped by weeks, and pulled open into months that choose no day', async () => {
  const page = await openApp(await createWorld({ now }), { as: 'ana' });
  await button(page, 'Week 3/12').waitFor();
  await atRest(page, '2026-03-07');
  // A week's swipe carries the choice along by seven days, from Wednesday the 4th to Wednesday the
  // 11th, and the title goes from week 3 to week 4.
  await swipe(page.getByTestId('day-2026-03-07'), { x: -150 });
  await selected(page, '2026-03-11').waitFor();
  await button(page, 'Week 4/12').waitFor();

  await swipe(button(page, 'Show the month'), { y: 40 });
  await atRest(page, '2026-03-21');
  await swipe(page.getByTestId('day-2026-03-21'), { x: -150 });
  await atRest(page, '2026-04-14');
  // April is in view, but the title still belongs to 11 March, since paging through months chooses
  // nothing.
  await button(page, 'Week 4/12').waitFor();
  // Week 3 begins on Monday 2 March. 14 April lies in the week of 13 April, six weeks later, which
  // makes week 9. Choosing a day also closes the month again.
  await page.getByRole('radio', { name: /Apr 14/ }).tap();
  await button(page, 'Week 9/12').waitFor();
  await button(page, 'Show the month').waitFor();
});

test('the strip arrives at a chosen week though the phone stalls on the way', async () => {
  const page = await openApp(await createWorld({ now }), { as: 'ana', motion: true });
  await atRest(page, '2026-03-04');
  await button(page, 'Week 3/12').tap();
  await page.evaluate(() => {
    // A glide's first step is reported, and then nothing for a while.
    const { scroll } = Element.prototype;
    // Stands in for the browser's own scroll: the event goes out at once while the position is
    // unchanged, and the real call follows 600 ms later on the same element. It is installed once
    // the strip is at rest and the menu is open, so that it meets the scroll to the chosen week.
    Element.prototype.scroll = function (this: Element, to: ScrollToOptions) {
      this.dispatchEvent(new Event('scroll'));
      setTimeout(() => Reflect.apply(scroll, this, [to]), 600);
    } as typeof scroll;
  });
  await page.getByRole('menuitem', { name: 'Week 4' }).tap();
  // Choosing week 4 in the menu selects its Monday, whereas a swipe keeps the weekday.
  await atRest(page, '2026-03-09');
  await selected(page, '2026-03-09').waitFor();
});

// Both times fall on another date in UTC. New York is four hours behind, as summer time began that
// day, so it is 23:30 on the 8th; Sydney is eleven hours ahead, so it is 01:30 on the 5th.
for (const [timeZone, time, day] of [
  ['America/New_York', '2026-03-09T03:30:00Z', '2026-03-08'],
  ['Australia/Sydney', '2026-03-04T14:30:00Z', '2026-03-05'],
] as const) {
  test(`today is the runner’s own day in ${timeZone}`, async () => {
    const page = await openApp(await createWorld({ now: time }), { as: 'ana', timeZone });
    await selected(page, day).waitFor();
    await page
      .getByText(`Mar ${Number(day.slice(8))}`, { exact: true })
      .first()
      .waitFor();
    // In New York it is still Sunday when Monday has begun in UTC, so the runner is one week
    // lower. In Sydney the 4th and the 5th share a week.
    await button(page, timeZone.includes('York') ? 'Week 2/12' : 'Week 3/12').waitFor();
  });
}

test('a one-off run stays on its day over the date line, where that day comes twice', async () => {
  const world = await createWorld({ now: '2026-03-04T05:00:00Z' });
  const page = await openApp(world, { as: 'ana' });
  // The zone has to change under a living page, which the browser's debugging protocol can do
  // after the page was opened.
  const phone = await page.context().newCDPSession(page);
  const fly = (timezoneId: string) => phone.send('Emulation.setTimezoneOverride', { timezoneId });
  await fly('Pacific/Apia');
  await relaunch(page);
  const oneOff = page.getByTestId('workout-overview-card-EASY_RUN');
  await oneOff.waitFor();

  // Midnight of 4 March in Pago Pago, eleven hours behind UTC. A request that starts there shows
  // that the app has taken up the new zone.
  const midnight = Date.parse('2026-03-04T11:00:00Z');
  const asked = page.waitForResponse((answer) => !!answer.request().postData()?.includes(`"startDate":${midnight}`));
  // Zone and clocks change while the app is in the background, and its return makes it ask again.
  // In Apia, thirteen hours ahead, it was 18:00 on the 4th; at 20:00 UTC it is 09:00 on the 4th in
  // Pago Pago.
  await page.evaluate(() => window.device.system.set({ appState: 'background' }));
  await fly('Pacific/Pago_Pago');
  await tell(world, 'clock', { set: '2026-03-04T20:00:00Z' });
  await page.evaluate(() => {
    window.device.clock.set('2026-03-04T20:00:00Z');
    window.device.system.set({ appState: 'active' });
  });
  await asked;
  await oneOff.waitFor();
  await phone.detach();
});

test('a free run asks for what it lacks only once the dialog has gone', async () => {
  const page = await openApp(await createWorld(), { as: 'ana' });
  await button(page, 'Free Run').tap();
  await page.evaluate(() => window.device.permissions.set({ motion: 'denied' }));
  await button(page, 'Treadmill Run').waitFor();
  await page.keyboard.press('Escape');
  await button(page, 'Free Run').tap();
  await button(page, 'Treadmill Run').tap();
  await page.getByTestId('record-activity-permission-screen').waitFor();
});

test('a greeting keeps both ends of a name without a break', async () => {
  const name = 'Abcdefghij'.repeat(10);
  const { page } = await openApp.at({ ...train.noPlan, world: { accounts: { new: { profile: { name } } } } });
  const { x, width } = (await page.getByText(`Hey, ${name}!`).boundingBox())!;
  // The name is a hundred letters without a space, so it fits the width only if it is broken or
  // shortened.
  assert.ok(x >= 0 && x + width <= page.viewportSize()!.width, `${x} … ${x + width}`);
});
