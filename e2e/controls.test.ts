import assert from 'node:assert/strict';
import { test } from 'node:test';

import { record } from './screens/record.ts';
import { strength } from './screens/strength.ts';
import { train } from './screens/train.ts';
import { week } from './screens/week.ts';
import { workout } from './screens/workout.ts';
import { buttonInFront, shown } from './support/find.ts';
import { createWorld, drag, hold, swipe, touch, useBrowser } from './support/page.ts';
import { scrollToEnd } from './support/screen.ts';
import { scrollList } from './support/scroll.ts';

// What only a real browser can tell: fingers, and sizes.

const openApp = useBrowser();
const openGallery = async (control: string) => openApp(await createWorld(), { path: `/?gallery&find=${control}` });

test('“Hold to Finish” answers a finger that holds, and none that taps', async () => {
  const page = await openGallery('LongPressButton');
  const buttons = page.getByRole('button', { name: 'Hold to Finish' });
  const counts = () => page.getByText(/^Finished/).allTextContents();

  for (const button of [buttons.first(), buttons.last()]) {
    for (let taps = 0; taps < 10; taps++) await button.tap();
    // Long enough for the centred label to give way under the finger.
    await hold(button, 150);
    await page.waitForTimeout(1200);
  }
  await buttons.first().click();
  await buttons.first().press('Enter');
  await buttons.first().press('Space');
  assert.deepEqual(await counts(), ['Finished 0 times', 'Finished 0 times']);

  for (const button of [buttons.first(), buttons.last()]) await hold(button, 1500);
  assert.deepEqual(await counts(), ['Finished 1 times', 'Finished 1 times']);
});

test('a carousel starts to swipe after 20 px, one card at a time and not beyond its ends', async () => {
  const page = await openGallery('Carousel');
  const card = (name: string) => page.getByText(name, { exact: true });
  const place = async () => (await card('5K').boundingBox())!.x;
  const start = await place();

  const finger = await touch(card('5K'));
  await finger.move({ x: -19 });
  await finger.rest(100);
  assert.equal(await place(), start);
  await finger.move({ x: -40 });
  await finger.rest(300);
  assert.ok((await place()) < start - 10);
  await finger.lift();

  await drag(card('5K'), { x: 100 });
  assert.equal(await place(), start);
  await page.getByRole('button', { name: 'Next' }).tap();
  await page.getByText('Stopped at 10K').waitFor();
  await swipe(card('10K'), { x: -260 });
  await page.getByText('Stopped at Half marathon').waitFor();
  assert.equal(await page.getByRole('button', { name: 'Next' }).count(), 0);
});

for (const name of ['raceTimeOffer', 'paceOffer'] as const) {
  test(`on a small phone ${name} shows that it goes on below, until its end is reached`, async () => {
    const { page } = await openApp.at(train[name]);
    await page.getByTestId('more-below').waitFor();
    await scrollToEnd(page);
    await page.getByTestId('more-below').waitFor({ state: 'detached' });
  });
}

test('the milestone’s laurel ends above the plan’s name', async () => {
  const { page } = await openApp.at(train.halfway, { theme: 'dark' });
  const name = (await page.getByText('Half Marathon', { exact: true }).filter({ visible: true }).last().boundingBox())!;
  await page.locator('img[src*=planMilestone]').evaluate((picture: HTMLImageElement) => picture.decode());
  const goldIn = async (y: number, height: number) => {
    const shot = await page.screenshot({ clip: { x: 0, y, width: 360, height } });
    return page.evaluate(countGold, shot.toString('base64'));
  };
  const above = await goldIn(name.y - 150, 100);
  const behind = await goldIn(name.y, name.height);
  assert.ok(above > 1000 && behind < 100, `${above} points of gold beside the badge, ${behind} behind the name`);
});

/** Runs in the page. The confetti has a few points of the laurel's colour too. */
async function countGold(png: string): Promise<number> {
  const picture = await createImageBitmap(await (await fetch(`data:image/png;base64,${png}`)).blob());
  const canvas = new OffscreenCanvas(picture.width, picture.height).getContext('2d')!;
  canvas.drawImage(picture, 0, 0);
  const { data } = canvas.getImageData(0, 0, picture.width, picture.height);
  let count = 0;
  for (let at = 0; at < data.length; at += 4) {
    if ([0xff, 0xbf, 0x44].every((gold, part) => Math.abs(data[at + part]! - gold) < 24)) count++;
  }
  return count;
}

test('a finished run’s figures stay whole in large text', async () => {
  const { page } = await openApp.at(record.result);
  await page.evaluate(() => window.device.textSize.set({ scale: 1.5 }));
  const cutOff = await page.evaluate(() =>
    [...document.querySelectorAll('[dir]')]
      .filter((text) => text.scrollWidth > text.clientWidth)
      .map((text) => text.textContent),
  );
  assert.deepEqual(cutOff, []);
});

test('the numbers of the countdown leave the page its size', async () => {
  const { page } = await openApp.at(record.countdown, { motion: true });
  const widths = await page.evaluate(async () => {
    const seen = new Set<number>();
    for (const end = performance.now() + 1500; performance.now() < end; seen.add(innerWidth))
      await new Promise(requestAnimationFrame);
    return [...seen];
  });
  assert.deepEqual(widths, [360]);
});

for (const [name, entry, label, theme] of [
  ['a planned run', workout.intervals, 'Start Workout', 'light'],
  ['a strength session', strength.warmUp, 'Continue to Part 1', 'dark'],
  ['a finished run', record.result, 'Save', 'dark'],
  ['a week', week.current, 'Record Run', 'light'],
] as const) {
  test(`nothing of ${name} is seen around the button that lies over it`, async () => {
    const { page } = await openApp.at(entry, { theme });
    const { y } = (await buttonInFront(page, label).boundingBox())!;
    const look = async (clip: { y: number; height: number }) =>
      (await page.screenshot({ clip: { x: 0, width: 360, ...clip } })).toString('base64');
    const around = new Set<string>();
    const above = new Set<string>();
    for (let step = 0; step < 4; step++) {
      await page.evaluate(scrollList, 25);
      around.add(await look({ y, height: 640 - y }));
      above.add(await look({ y: y - 140, height: 100 }));
    }
    assert.deepEqual([around.size, above.size > 2], [1, true]);
  });
}

test('a dialog that fades out takes no second touch', async () => {
  const { page } = await openApp.at(workout.intervals, { motion: true });
  const skipped = page.getByRole('checkbox').filter({ visible: true });
  await buttonInFront(page, 'Skip Workout').tap();
  await skipped.tap();
  const unskip = shown(page, 'confirm-button');
  await unskip.waitFor();
  // A finger goes for the place, whatever stands there by then.
  const { x, y } = (await unskip.boundingBox())!;
  for (let taps = 0; taps < 2; taps++) {
    await page.touchscreen.tap(x + 40, y + 20);
    await page.waitForTimeout(80);
  }
  await buttonInFront(page, 'Skip Workout').waitFor();
  await page.waitForTimeout(1000);
  await buttonInFront(page, 'Skip Workout').waitFor({ timeout: 100 });
});
