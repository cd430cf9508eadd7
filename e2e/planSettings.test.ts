import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';

import jsQR from 'jsqr';
import type { Download, Locator, Page } from 'playwright-core';
import { extractText } from 'unpdf';

import { button } from './support/find.ts';
import { createWorld, tell, useBrowser } from './support/page.ts';

const openApp = useBrowser();
const config = { planSeconds: 0 };

/** Runs in the page, which has a decoder for pictures. Doubles the size, as a camera that comes close does. */
async function pixelsOf(png: string) {
  const picture = await createImageBitmap(await (await fetch(`data:image/png;base64,${png}`)).blob());
  const [width, height] = [2 * picture.width, 2 * picture.height];
  const canvas = new OffscreenCanvas(width, height).getContext('2d')!;
  canvas.drawImage(picture, 0, 0, width, height);
  const { data } = canvas.getImageData(0, 0, width, height);
  return { width, height, bytes: Array.from(data, (byte) => String.fromCharCode(byte)).join('') };
}

/** What a QR reader finds in a photograph of the code, logo and all. */
async function scan(code: Locator): Promise<string | undefined> {
  await code.locator('img').evaluate((logo: HTMLImageElement) => logo.decode());
  const png = (await code.screenshot()).toString('base64');
  const { width, height, bytes } = await code.page().evaluate(pixelsOf, png);
  return jsQR(new Uint8ClampedArray(Buffer.from(bytes, 'latin1')), width, height)?.data;
}

/** Whether a photograph shows mostly white paper. */
async function isPaper(view: Locator): Promise<boolean> {
  const { bytes } = await view.page().evaluate(pixelsOf, (await view.screenshot()).toString('base64'));
  return Buffer.from(bytes, 'latin1').filter((byte) => byte === 255).length > 0.7 * bytes.length;
}

const sharedLink = (page: Page) =>
  page.evaluate(() => window.device.calls.find(({ call }) => call === 'shareLink')?.args[0] as { url: string });

for (const [owner, word] of [
  ['veteran', 'shareplan'],
  ['friend', 'referplan'],
] as const) {
  test(`a scanner reads the ${word} link from the code, and it shows another runner the plan`, async () => {
    const world = await createWorld();
    const page = await openApp(world, { as: owner, path: '/managePlan/shareYourPlan', theme: 'dark' });
    await page.getByTestId('share-btn').tap();
    const { url } = await sharedLink(page);
    assert.match(url, new RegExp(`^https://join\\.[^/]+/join/${word}\\?deep_link_sub1=.+`));

    await page.getByTestId('qr-btn').tap();
    assert.equal(await scan(page.getByTestId('qr-screen').getByRole('img', { name: 'QR code' })), url);
    await page.getByTestId('qr-screen').getByRole('button', { name: 'Close' }).tap();
    await page.getByTestId('share-plan-modal').waitFor({ state: 'detached' });
    await page.getByTestId('share-plan-cell').waitFor();

    const other = await openApp(world, { as: 'miles' });
    await other.getByTestId('train-tab').waitFor();
    await other.evaluate((link) => window.device.system.openLink(link), url);
    await other.getByText(new RegExp(`^Ready to join ${owner}'s`, 'i')).waitFor();
  });
}

for (const platform of ['ios', 'android'] as const) {
  test(`on ${platform} the plan is shared as a PDF under its new name, and no copy stays`, async () => {
    const page = await openApp(await createWorld(), { as: 'ana', platform, path: '/managePlan' });
    await button(page, 'Edit your plan name').tap();
    await page.getByPlaceholder('Plan name').fill('../My plan');
    await button(page, 'Update').tap();
    await page.getByRole('dialog').waitFor({ state: 'detached' });

    await button(page, 'Download PDF').tap();
    await page.getByTestId('pdf-view').waitFor();
    // Without a viewer, what would be shown is a download too.
    const isShared = (file: Download) => file.suggestedFilename() === '-My plan Overview.pdf';
    const [download] = await Promise.all([page.waitForEvent('download', isShared), button(page, 'Share').tap()]);
    const { text } = await extractText(new Uint8Array(readFileSync(await download.path())), { mergePages: true });
    assert.match(text, /^\.\.\/My plan\n12 weeks for Ana[^]*Week 12/);

    await button(page, 'Go back').last().tap();
    await page.waitForFunction(() => window.device.files().length === 0);
  });
}

test('the document is seen', { timeout: 240_000 }, async () => {
  const page = await openApp(await createWorld(), { as: 'ana', path: '/managePlan', theme: 'dark' });
  const hasViewer = await page.evaluate(() => navigator.pdfViewerEnabled);
  // The headless shell takes what it would show as a file.
  const file = hasViewer ? undefined : page.waitForEvent('download');
  await button(page, 'Download PDF').tap();
  if (file) assert.match((await file).url(), /^data:application\/pdf/);
  // The browser's viewer starts dark, and tells nobody when it has drawn.
  while (hasViewer && !(await isPaper(page.getByTestId('pdf-view')))) await page.waitForTimeout(200);
});

test('a recent plan becomes the one that the app shows', async () => {
  const page = await openApp(await createWorld(), { as: 'veteran', path: '/managePlan' });
  await page.getByTestId('view-recent-plans-button').tap();
  await button(page, /Summer 10k/).tap();
  await page.getByTestId('confirm-switch-button').tap();
  await page.getByText('Plan changed').waitFor();

  await button(page, 'Go back').last().tap();
  await page.getByRole('heading', { name: 'Summer 10k' }).waitFor();
  await button(page, 'Go back').tap();
  await page.getByTestId('train-tab').tap();
  await page.getByTestId('train-plan-overview-screen').getByText('4/8', { exact: true }).waitFor();
});

test('deleted strength is gone from Today and the week, and the week that was done stays done', async () => {
  const wednesday = '2027-03-10T12:00:00Z';
  const page = await openApp(await createWorld({ config, now: wednesday }), { as: 'veteran' });
  const todaysStrength = page.getByTestId('workout-overview-card-strength');
  await todaysStrength.waitFor();
  await page.getByTestId('train-tab').tap();
  const plan = page.getByTestId('train-plan-overview-screen');
  const week = plan.getByTestId('week-overview-card').filter({ has: page.getByRole('heading', { name: 'Week 2' }) });
  assert.match(await week.innerText(), /Full Body/);

  await plan.getByRole('button', { name: /Manage plan/i }).tap();
  await page.getByTestId('strength-plan-management-table-delete').tap();
  await button(page, 'Delete strength').tap();
  await page.getByText('Delete strength plan?').waitFor({ state: 'detached' });
  await page.getByTestId('additional-workout-strength').waitFor();

  await button(page, 'Go back').last().tap();
  await plan.getByText('1/8', { exact: true }).waitFor();
  assert.doesNotMatch(await week.innerText(), /Full Body/);
  await page.getByTestId('today-tab').tap();
  await todaysStrength.waitFor({ state: 'detached' });
});

test('a rebuild that the runner does not wait for still reaches the plan', async () => {
  const world = await createWorld({ config: { planSeconds: 300 } });
  const page = await openApp(world, { as: 'veteran' });
  await page.getByTestId('train-tab').tap();
  const plan = page.getByTestId('train-plan-overview-screen');
  const week = plan.getByTestId('week-overview-card').filter({ has: page.getByRole('heading', { name: 'Week 2' }) });
  await week.getByText(/Mobility/).waitFor();

  await plan.getByRole('button', { name: /Manage plan/i }).tap();
  await button(page, 'Delete Mobility plan').tap();
  await button(page, 'Delete mobility').tap();
  await page.getByTestId('additional-workout-mobility').waitFor();
  await button(page, 'Close').tap();
  await button(page, 'Go back').last().tap();
  await page.getByTestId('plan-edit-overview-screen').waitFor({ state: 'detached' });

  await tell(world, 'clock', { advance: 300_000 });
  await week.getByText(/Mobility/).waitFor({ state: 'detached' });
});

test('the second step of a chain of edits can be closed, back to the settings', async () => {
  const page = await openApp(await createWorld(), { as: 'veteran', path: '/managePlan' });
  await page.getByTestId('runs-per-week').tap();
  await page.getByTestId('how-many-days-screen').getByTestId('5').tap();
  assert.equal(await button(page, 'Close').count(), 0);
  await page.getByTestId('continue-button').tap();
  await button(page, 'Close').tap();
  await page.getByTestId('how-many-days-screen').waitFor({ state: 'detached' });
  await page.getByTestId('runs-per-week').waitFor();
});
