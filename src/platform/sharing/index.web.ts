import { recordCall } from '../simulator';
import type { Sharing } from './types';

export type { SharedLink, Sharing } from './types';

export const sharing: Sharing = {
  shareLink: (link) => recordCall('sharing', 'shareLink', link),
  async copyText(text) {
    await recordCall('sharing', 'copyText', text);
    // A browser may keep its own clipboard shut; the simulated phone has the text all the same.
    await globalThis.navigator?.clipboard?.writeText(text).catch(() => {});
  },
};
