import { device } from '@/platform/device';
import { type HapticKind, haptics } from '@/platform/haptics';
import { logger } from '@/services/logger';

const HAPTICS = {
  impactLight: 'light',
  impactMedium: 'medium',
  impactHeavy: 'heavy',
  selection: 'selection',
  longPress: 'longPress',
} satisfies Record<string, HapticKind>;

export type AppHaptic = keyof typeof HAPTICS;

interface Feedback {
  haptic?: AppHaptic;
}

/** A tap to feel. Never fails, and needn't be waited for. */
export async function triggerFeedback({ haptic = 'impactMedium' }: Feedback = {}): Promise<void> {
  if (!device.isRealPhone) {
    logger.debug('Haptic feedback trigged on emulator', { haptic });
    return;
  }
  await haptics.play(HAPTICS[haptic]).catch((error: unknown) => logger.error('Haptic feedback failed', error));
}
