import { backgroundClock } from '@/platform/backgroundClock';
import { device } from '@/platform/device';
import type { SoundFile } from '@/platform/sound';
import { logger } from '@/services/logger';

import { BACKGROUND_TIMER_UPDATE_INTERVAL } from './constants';

const SILENT_AUDIO = require('@assets/sounds/1-minute-of-silence.mp3') as SoundFile;

function logError(error: unknown) {
  const system = device.platform.replace(/^./, (letter) => letter.toUpperCase());
  logger.error(`ROD: ${system} Video Error. ${device.systemVersion}`, error);
}

/** Ticks behind other apps too, until the returned function is called. It has to begin while the app is in front. */
export function startBackgroundClock(onTick: () => void) {
  try {
    const periodMs = BACKGROUND_TIMER_UPDATE_INTERVAL;
    return backgroundClock.start({ silence: SILENT_AUDIO, periodMs, onTick, onError: logError });
  } catch (error) {
    logError(error);
    return undefined;
  }
}
