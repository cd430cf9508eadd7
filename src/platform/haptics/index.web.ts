import { recordCall } from '../simulator';
import type { Haptics } from './types';

export type { HapticKind, Haptics } from './types';

export const haptics: Haptics = {
  play: (kind) => recordCall('haptics', 'play', kind),
};
