import { noteCall, recordCall } from '../simulator';
import type { Haptics } from './types';

export type { HapticKind, Haptics } from './types';

export const haptics: Haptics = {
  play: (kind) => recordCall('haptics', 'play', kind),
  vibrate() {
    noteCall('haptics', 'vibrate');
    return () => noteCall('haptics', 'stopVibrating');
  },
};
