import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import type { SecureStore } from './types';

export type { SecureStore } from './types';

/** The vault takes letters, digits, ".", "-" and "_" only. */
const vaultKey = (key: string) => key.replace(/[^A-Za-z0-9.-]/g, (sign) => `_${sign.codePointAt(0)!.toString(16)}_`);

/** A run that ends with the screen locked must still be able to read its runner's token. */
const OPTIONS = { keychainAccessible: AFTER_FIRST_UNLOCK };

export const secureStore: SecureStore = {
  read: (key) => getItemAsync(vaultKey(key), OPTIONS),
  write: (key, value) => setItemAsync(vaultKey(key), value, OPTIONS),
  delete: (key) => deleteItemAsync(vaultKey(key), OPTIONS),
};
