import type { WarmCoolType } from '@/api/enums';

import { videoLink } from '../constants/links';

export const warmCoolRoutineScreen = {
  title: (type?: WarmCoolType | null) => (type === 'WARM_UP' ? 'Warm-Up' : 'Cool Down'),
  pause: 'Pause / Stop',
  play: 'Play',
  shareLink: videoLink,
  shareMessage: (type?: WarmCoolType | null) =>
    `Check out this ${type === 'WARM_UP' ? 'warm-up' : 'cooldown'} routine on Kelvo`,
};
