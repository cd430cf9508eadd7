import { useEffect, useEffectEvent } from 'react';

import { backgroundClock } from '@/platform/backgroundClock';
import { device } from '@/platform/device';
import { screen } from '@/platform/screen';
import type { SoundFile } from '@/platform/sound';
import { BACKGROUND_TIMER_UPDATE_INTERVAL } from '@/running/recording/constants';
import { logger } from '@/services/logger';

const SILENT_AUDIO = require('@assets/sounds/1-minute-of-silence.mp3') as SoundFile;

function logError(error: unknown) {
  const system = device.platform.replace(/^./, (letter) => letter.toUpperCase());
  logger.error(`ROD: ${system} Video Error. ${device.systemVersion}`, error);
}

export function startBackgroundClock(onTick: () => void) {
  try {
    const periodMs = BACKGROUND_TIMER_UPDATE_INTERVAL;
    return backgroundClock.start({ silence: SILENT_AUDIO, periodMs, onTick, onError: logError });
  } catch (error) {
    logError(error);
    return undefined;
  }
}

/** While a record screen exists, this keeps the display on and gives it a tick that goes on behind other apps. */
export function RecordSilentVideo({ updateTimer }: { updateTimer(): void }) {
  const onTick = useEffectEvent(updateTimer);
  useEffect(() => startBackgroundClock(() => onTick()), []);
  useEffect(() => screen.keepAwake(), []);
  return null;
}
