import type { Page } from 'playwright-core';

/** Everything that outlives the app's end. */
export const keptOnPhone = (page: Page): Promise<string> =>
  page.evaluate(async () => {
    const finished = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve) => (request.onsuccess = () => resolve(request.result)));
    const kept: unknown[] = [{ ...localStorage }];
    for (const { name } of await indexedDB.databases()) {
      const database = await finished(indexedDB.open(name!));
      for (const store of database.objectStoreNames) {
        kept.push(await finished(database.transaction(store).objectStore(store).getAll()));
      }
      database.close();
    }
    return JSON.stringify(kept);
  });
