import type { HealthConnect } from './types';

export type * from './types';

export const healthConnect: HealthConnect = {
  availability: async () => 'unavailable',
  start: async () => false,
  granted: async () => [],
  async ask() {},
  async revoke() {},
};
