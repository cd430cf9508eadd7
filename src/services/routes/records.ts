import { random } from '@/platform/random';

import { attempt } from '../guarded';
import { getObjectFromMkkvStorage, MkkvStorage, ROUTE_RECORD_IDS, setObjectToMkkvStorage } from '../store';

/** Stands for a big record among a route's parameters; finds the record again after a restart. */
export type RecordKey<T> = string & { readonly __record: T };

const PREFIX = 'ROUTE_RECORD.';
const open = new Map<string, unknown>();
const storedIds = () => getObjectFromMkkvStorage(ROUTE_RECORD_IDS) ?? [];

/**
 * Keeps a record for the screen that is opened next; pass the key as its parameter. The navigation state is written
 * again and again, and a run of four hours would add megabytes to it each time.
 */
export function keepRecord<T>(record: T): RecordKey<T> {
  const key = random.uuid();
  open.set(key, record);
  return key as RecordKey<T>;
}

export function findRecord<T>(key: RecordKey<T>): T | undefined {
  if (!open.has(key)) {
    const text = MkkvStorage.getString(PREFIX + key);
    // A damaged record counts as missing.
    if (text) attempt('Reading a route’s record', () => open.set(key, JSON.parse(text)));
  }
  return open.get(key) as T | undefined;
}

/** Stores, once, the records that the stored routes refer to, and forgets those whose screens were closed. */
export function storeRecordsOf(navigationState: string): void {
  const before = storedIds();
  const referred = [...new Set([...open.keys(), ...before])].filter((id) => navigationState.includes(id));
  for (const id of open.keys()) {
    if (!referred.includes(id)) open.delete(id);
    else if (!before.includes(id)) MkkvStorage.set(PREFIX + id, JSON.stringify(open.get(id)));
  }
  for (const id of before) if (!referred.includes(id)) MkkvStorage.delete(PREFIX + id);
  if (referred.join() !== before.join()) setObjectToMkkvStorage(ROUTE_RECORD_IDS, referred);
}
