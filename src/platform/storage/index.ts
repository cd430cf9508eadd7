import { createMMKV } from 'react-native-mmkv';

import type { KeyValueStorage } from './types';

export type { KeyValueStorage } from './types';

// When the battery dies in the cold, the last writes may be torn. By default the library would then drop all there is.
const store = createMMKV({ id: 'mmkv.default', recoveryStrategy: 'recover-on-error' });

export const storage: KeyValueStorage = {
  set: (key, value) => store.set(key, value),
  getString: (key) => store.getString(key),
  getNumber: (key) => store.getNumber(key),
  getBoolean: (key) => store.getBoolean(key),
  has: (key) => store.contains(key),
  delete: (key) => {
    store.remove(key);
  },
  onChange: (listener) => {
    const subscription = store.addOnValueChangedListener(listener);
    return () => subscription.remove();
  },
  ready: Promise.resolve(),
};
