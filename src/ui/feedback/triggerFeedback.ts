import { device } from '@/platform/device';
import { type HapticKind, haptics } from '@/platform/haptics';
import { sounds } from '@/platform/sound';
import { logger } from '@/services/logger';

import { soundFile, type SoundName } from './sounds';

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
  sound?: SoundName;
  /** "Ambient" is quiet when the phone is muted. Either way other apps' music goes on. */
  playbackCategory?: 'Ambient' | 'Playback';
}

/** A tap to feel, and with it a short sound. Never fails, and needn't be waited for. */
export async function triggerFeedback({
  haptic = 'impactMedium',
  sound,
  playbackCategory = 'Ambient',
}: Feedback = {}): Promise<void> {
  if (!device.isRealPhone) {
    logger.debug('Haptic feedback trigged on emulator', { haptic, sound, playbackCategory });
    return;
  }
  haptics.play(HAPTICS[haptic]).catch((error: unknown) => logger.error('Haptic feedback failed', error));
  if (sound) await playOnce(sound, playbackCategory === 'Playback');
}

async function playOnce(name: SoundName, whenMuted: boolean) {
  try {
    const sound = await sounds.load(soundFile(name), { mixes: true, whenMuted });
    const hasFinished = await sound.play();
    logger.info(hasFinished ? 'notification successfully finished playing' : 'notification playback failed');
    sound.release();
  } catch (error) {
    logger.error('failed to load the sound', error);
  }
}
