import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

/** Everything that outlives the app's end, but for whose phone it is, which a sign-out doesn't change. */
export const keptOnPhone = (page: Page): Promise<string> =>
  page.evaluate(async () => {
    const finished = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve) => (request.onsuccess = () => resolve(request.result)));
    const kept: unknown[] = [{ ...localStorage }];
    for (const { name } of await indexedDB.databases()) {
      const database = await finished(indexedDB.open(name!));
      for (const store of database.objectStoreNames) {
        const values = await finished(database.transaction(store).objectStore(store).getAll());
        kept.push(values.filter((value) => !String(value).startsWith('{"owner":')));
      }
      database.close();
    }
    return JSON.stringify(kept);
  });

/** Waits until all of this is gone: the app clears up behind the next screen, on a busy machine for seconds. */
export async function waitUntilGone(page: Page, traces: RegExp): Promise<void> {
  for (let tries = 0; tries < 20; tries++) {
    // Something may still be written after the app has cleared up.
    await page.waitForTimeout(1200);
    if (!traces.test(await keptOnPhone(page))) return;
  }
  assert.fail(`Still on the phone: ${traces.exec(await keptOnPhone(page))?.[0]}`);
}
