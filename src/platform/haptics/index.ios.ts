import { impactAsync, ImpactFeedbackStyle, selectionAsync } from 'expo-haptics';

import type { HapticKind, Haptics } from './types';
import { vibrate } from './vibrate';

export type { HapticKind, Haptics } from './types';

const IMPACTS: Record<Exclude<HapticKind, 'selection'>, ImpactFeedbackStyle> = {
  light: ImpactFeedbackStyle.Light,
  medium: ImpactFeedbackStyle.Medium,
  heavy: ImpactFeedbackStyle.Heavy,
  longPress: ImpactFeedbackStyle.Heavy,
};

export const haptics: Haptics = {
  play: (kind) => (kind === 'selection' ? selectionAsync() : impactAsync(IMPACTS[kind])),
  vibrate,
};
