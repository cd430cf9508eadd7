import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { createWorld, useBrowser } from './support/page.ts';
import { relaunch } from './support/phone.ts';

const openApp = useBrowser();

const tabInFront = (page: Page, testID: string) =>
  page.getByTestId(testID).and(page.locator('[aria-selected="true"]')).waitFor();

test('a link in the address opens its screen once, and a pressed message another', async () => {
  const page = await openApp(await createWorld(), { as: 'ana', path: '/join/intercomSupport' });
  await tabInFront(page, 'appTabBarSupportTab');
  assert.equal(new URL(page.url()).pathname, '/');

  await page.evaluate(() => window.device!.notifications.press({ link: 'com.mosswing.dev://planOverview' }));
  await tabInFront(page, 'train-tab');

  await page.reload();
  await tabInFront(page, 'today-tab');
});

test('gates of the address choose the screens', async () => {
  const page = await openApp(await createWorld(), { as: 'ana', path: '/?flags=-today_screen' });
  await tabInFront(page, 'train-tab');
  assert.equal(await page.getByTestId('today-tab').count(), 0);
});

/** Runs in the page: what the recorder leaves in the device store. */
function noteRecording(status: string): Promise<void> {
  return new Promise((resolve) => {
    indexedDB.open('device-store').onsuccess = ({ target }) => {
      const writing = (target as IDBOpenDBRequest).result.transaction('values', 'readwrite');
      writing.objectStore('values').put(status, 'RECORD_ACTIVITY_STATUS');
      writing.oncomplete = () => resolve();
    };
  });
}

test('the app reopens on its last screens only while a run is being recorded', async () => {
  const page = await openApp(await createWorld(), { as: 'ana' });
  await tabInFront(page, 'today-tab');
  await page.getByTestId('train-tab').tap();
  await tabInFront(page, 'train-tab');
  await page.evaluate(noteRecording, 'active');
  await relaunch(page);
  await tabInFront(page, 'train-tab');

  await page.evaluate(noteRecording, 'inactive');
  await page.reload();
  await tabInFront(page, 'today-tab');
});
