import { createListeners } from '../listeners';
import { simulatedDevice } from '../simulator';
import { openMirror } from './indexedDbMirror';
import type { KeyValueStorage, StoredValue } from './types';

export type { KeyValueStorage } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    /** How much has been written to the store since the launch, counting a character as a byte. */
    bytesStored: number;
  }
}

simulatedDevice.bytesStored = 0;

const values = new Map<string, StoredValue>();
const listeners = createListeners<[string]>();
const mirror = openMirror();

function read<T extends StoredValue>(key: string, type: string): T | undefined {
  const value = values.get(key);
  return typeof value === type ? (value as T) : undefined;
}

export const storage: KeyValueStorage = {
  set(key, value) {
    values.set(key, value);
    mirror.put(key, value);
    simulatedDevice.bytesStored += key.length + String(value).length;
    listeners.tell(key);
  },
  getString: (key) => read<string>(key, 'string'),
  getNumber: (key) => read<number>(key, 'number'),
  getBoolean: (key) => read<boolean>(key, 'boolean'),
  has: (key) => values.has(key),
  delete(key) {
    if (!values.delete(key)) return;
    mirror.remove(key);
    listeners.tell(key);
  },
  onChange: listeners.add,
  ready: mirror.readAll().then((entries) => {
    for (const [key, value] of entries) if (!values.has(key)) values.set(key, value);
  }),
};
