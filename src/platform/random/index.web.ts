import type { Random } from './types';

export type { Random } from './types';

export const random: Random = {
  uuid: () => crypto.randomUUID(),
  async sha256(text) {
    const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text));
    return btoa(String.fromCharCode(...new Uint8Array(digest)));
  },
};
