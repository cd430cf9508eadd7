import type { StoredValue } from './types';

const DATABASE = 'device-store';
const TABLE = 'values';

/**
 * Keeps the browser's copy of the store. Local storage would end near 5 MB, which a long run with its track exceeds.
 * Writes go out in order within one transaction per turn, so a reload right after a write still finds it.
 */
export function openMirror() {
  if (typeof indexedDB === 'undefined') {
    return { put() {}, remove() {}, readAll: async () => [] as [string, StoredValue][] };
  }

  const database = new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open(DATABASE, 1);
    request.onupgradeneeded = () => request.result.createObjectStore(TABLE);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

  let pending: Map<string, StoredValue | undefined> | null = null;

  async function flush() {
    const changes = pending;
    pending = null;
    if (!changes) return;
    const table = (await database).transaction(TABLE, 'readwrite').objectStore(TABLE);
    for (const [key, value] of changes) {
      if (value === undefined) table.delete(key);
      else table.put(value, key);
    }
    // Left to itself it would wait to hear back from every write, and a reload meanwhile would undo them.
    table.transaction.commit();
  }

  function note(key: string, value: StoredValue | undefined) {
    if (!pending) {
      pending = new Map();
      queueMicrotask(() => void flush());
    }
    pending.set(key, value);
  }

  return {
    put: (key: string, value: StoredValue) => note(key, value),
    remove: (key: string) => note(key, undefined),
    async readAll(): Promise<[string, StoredValue][]> {
      const table = (await database).transaction(TABLE, 'readonly').objectStore(TABLE);
      const [keys, values] = await Promise.all([settled(table.getAllKeys()), settled(table.getAll())]);
      return keys.map((key, index) => [String(key), values[index] as StoredValue]);
    },
  };
}

function settled<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
