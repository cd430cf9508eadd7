import { type Sound, sounds } from '@/platform/sound';
import { logger } from '@/services/logger';

import { soundFile, type SoundName } from './sounds';

/** Ready to play over everything else, for ever unless told otherwise. Fails when it can't be loaded. */
export async function getSound(name: SoundName, volume = 1, loops = true): Promise<Sound> {
  try {
    return await sounds.load(soundFile(name), { volume, loops });
  } catch (error) {
    logger.error('failed to load the sound', error);
    throw error;
  }
}
