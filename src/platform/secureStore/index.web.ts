import type { SecureStore } from './types';

export type { SecureStore } from './types';

const PREFIX = 'secure.';

export const secureStore: SecureStore = {
  read: async (key) => localStorage.getItem(PREFIX + key),
  write: async (key, value) => localStorage.setItem(PREFIX + key, value),
  delete: async (key) => localStorage.removeItem(PREFIX + key),
};
