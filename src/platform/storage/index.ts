import { createMMKV } from 'react-native-mmkv';

import type { KeyValueStorage } from './types';

export type { KeyValueStorage } from './types';

const store = createMMKV();

export const storage: KeyValueStorage = {
  set: (key, value) => store.set(key, value),
  getString: (key) => store.getString(key),
  getNumber: (key) => store.getNumber(key),
  getBoolean: (key) => store.getBoolean(key),
  delete: (key) => {
    store.remove(key);
  },
  onChange: (listener) => {
    const subscription = store.addOnValueChangedListener(listener);
    return () => subscription.remove();
  },
  ready: Promise.resolve(),
};
