import { expoModule, whenErased } from '../support/nativeHalf';

export const vault = new Map<string, string>();
whenErased(() => vault.clear());

export const secureStore = expoModule('ExpoSecureStore', {
  getValueWithKeyAsync: async (key) => vault.get(key) ?? null,
  setValueWithKeyAsync: async (value, key) => void vault.set(key, value),
  deleteValueWithKeyAsync: async (key) => void vault.delete(key),
});
