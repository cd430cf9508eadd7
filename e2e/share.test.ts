import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { share } from './screens/share.ts';
import { button, buttonInFront } from './support/find.ts';
import { createWorld, useBrowser } from './support/page.ts';
import { scrollToEnd } from './support/screen.ts';
import { scrollTo } from './support/scroll.ts';

const openApp = useBrowser();

async function openEditor(page: Page, activity: string) {
  await page.getByTestId('activities-tab').tap();
  const row = page.getByTestId('activity-summary-card').filter({ hasText: activity });
  await (await scrollTo(row)).tap();
  await page.getByTestId('activity-chart').first().waitFor();
  await page.getByTestId('share-run-button').tap();
  await page.getByTestId('share-preview').waitFor();
}

/** Width and height of a JPEG file, from its frame header. */
function sizeOf(jpeg: Buffer): [number, number] {
  assert.equal(jpeg.readUInt16BE(0), 0xffd8);
  let at = 2;
  while (jpeg[at + 1]! < 0xc0 || jpeg[at + 1]! > 0xc3) at += 2 + jpeg.readUInt16BE(at + 2);
  return [jpeg.readUInt16BE(at + 7), jpeg.readUInt16BE(at + 5)];
}

async function saveCard(page: Page): Promise<Buffer> {
  const download = page.waitForEvent('download');
  await page.getByTestId('save-to-device').tap();
  const jpeg = readFileSync(await (await download).path());
  if (process.env.KEEP_CARDS) await (await download).saveAs(`${process.env.KEEP_CARDS}/${Date.now()}.jpg`);
  return jpeg;
}

test('a run becomes a picture of each shape, under a name that the activity never hears of', async () => {
  const page = await openApp(await createWorld(), { as: 'varied' });
  await openEditor(page, 'Round the lake with the club');

  await button(page, /^Edit Your Workout Title/).tap();
  await page.getByPlaceholder('Plan name').fill('my fastest five');
  await button(page, 'Update').tap();
  await page.getByTestId('share-passport').getByText('My fastest five').waitFor();
  await button(page, 'Route and figures').tap();
  await page.getByTestId('next-button').tap();
  await page.getByTestId('share-image').waitFor();

  const ratios: number[] = [];
  for (const shape of ['1 : 1', '4 : 5', '9 : 16']) {
    await button(page, shape).tap();
    const [width, height] = sizeOf(await saveCard(page));
    assert.ok(width >= 1080, `${width} pixels wide`);
    ratios.push(Math.round((100 * height) / width) / 100);
  }
  assert.deepEqual(ratios, [1, 1.25, 1.78]);

  // Something was saved, so nothing is asked.
  await page.getByTestId('done-button').tap();
  await page.getByTestId('menu-button').waitFor();
  assert.equal(await page.getByText('My fastest five').count(), 0);
});

test('a card is posted to the community, where its picture shows in the feed', async () => {
  const world = await createWorld({ accounts: { ana: { activityKinds: ['import'] } } });
  const page = await openApp(world, { as: 'ana' });
  await openEditor(page, 'Lunch loop');
  await button(page, 'Description').tap();
  await page.getByTestId('next-button').tap();
  await page.getByTestId('share-image').waitFor();

  await page.getByTestId('share-to-community').tap();
  await page.getByTestId('title-input').fill('Five fast ones');
  await page.getByTestId('space-selector').tap();
  await page.getByTestId('space-option-item').first().tap();
  await page.getByTestId('submit-post-button').tap();
  await page.getByTestId('title-input').waitFor({ state: 'detached' });

  await page.getByTestId('done-button').tap();
  await button(page, 'Continue without saving').tap();
  await page.getByTestId('menu-button').waitFor();
  await button(page, 'Go back').filter({ visible: true }).tap();
  await page.getByTestId('community-tab').tap();
  await page.getByText('Most Popular').filter({ visible: true }).first().tap();
  await page.getByText('Most Recent').filter({ visible: true }).last().tap();
  const post = page.getByTestId('community-post').filter({ hasText: 'Five fast ones' });
  const picture = post.locator('img').last();
  await picture.evaluate((image: HTMLImageElement) => image.decode());
  assert.ok((await picture.evaluate((image: HTMLImageElement) => image.naturalWidth)) >= 1080);
});

test('a small phone scrolls from the card to the whole of its caption', async () => {
  const { page } = await openApp.at(share.toCommunity);
  await scrollToEnd(page);
  const caption = (await page.getByPlaceholder(/^Say something/).boundingBox())!;
  const { height } = page.viewportSize()!;
  assert.ok(caption.y + caption.height <= height, `It ends at ${caption.y + caption.height} of ${height}`);
});

test('badges lie above a chart, not on it, and the chart ends above the figures', async () => {
  const { page } = await openApp.at(share.badges);
  const card = page.getByTestId('share-card');
  const boxOf = async (text: string) => (await card.getByText(text, { exact: true }).boundingBox())!;
  await page.getByText('Data Visuals', { exact: true }).first().tap();
  for (const [visual, title] of [
    ['Pace', 'Pace (min/km)'],
    ['Heart-Rate', 'Heart Rate (bpm)'],
  ] as const) {
    await buttonInFront(page, visual).tap();
    await card.getByText(title, { exact: true }).waitFor();
    const [badge, heading, figures] = [await boxOf('5K'), await boxOf(title), await boxOf('DISTANCE')];
    const chart = (await card.getByTestId('activity-chart').boundingBox())!;
    assert.ok(badge.y + badge.height <= heading.y, `${title}: a badge lies over it`);
    assert.ok(chart.y + chart.height <= figures.y + 8, `${title}: it reaches into the figures`);
  }
});
