import type { CompanionWatch } from './types';

export type { CompanionWatch } from './types';

/** Android pairs with none. */
export const watch: CompanionWatch = {
  isPaired: async () => false,
  isAppInstalled: async () => false,
};
