import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import { random } from '../random';
import { storage } from '../storage';
import type { SecureStore } from './types';

export type { SecureStore } from './types';

const INSTALLATION = 'SECURE_STORE_INSTALLATION';

/** iOS keeps the vault when the app is deleted: installed again, it would still be signed in. */
function installation(): string {
  const known = storage.getString(INSTALLATION);
  if (known) return known;
  const id = random.uuid();
  storage.set(INSTALLATION, id);
  return id;
}

/** The vault takes letters, digits, ".", "-" and "_" only. */
const vaultKey = (key: string) =>
  `${installation()}.${key.replace(/[^A-Za-z0-9.-]/g, (sign) => `_${sign.codePointAt(0)!.toString(16)}_`)}`;

/** A run that ends with the screen locked must still be able to read its runner's token. */
const OPTIONS = { keychainAccessible: AFTER_FIRST_UNLOCK };

export const secureStore: SecureStore = {
  read: async (key) => getItemAsync(vaultKey(key), OPTIONS),
  write: async (key, value) => setItemAsync(vaultKey(key), value, OPTIONS),
  delete: async (key) => deleteItemAsync(vaultKey(key), OPTIONS),
};
