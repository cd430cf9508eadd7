import type { Random } from './types';

export type { Random } from './types';

export const random: Random = { uuid: () => crypto.randomUUID() };
