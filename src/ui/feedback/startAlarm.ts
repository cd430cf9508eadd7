import { haptics } from '@/platform/haptics';
import { logger } from '@/services/logger';

import { getSound } from './getSound';
import { ALARM_SOUND } from './sounds';

/** Sounds until the returned function is called. It is felt too, as headphones may keep the sound to themselves. */
export function startAlarm(): () => void {
  let isOver = false;
  let silence = () => {};
  const stopVibrating = haptics.vibrate();

  async function sound() {
    const alarm = await getSound(ALARM_SOUND);
    if (isOver) return alarm.release();
    silence = () => {
      alarm.stop();
      alarm.release();
    };
    const hasPlayed = await alarm.play();
    if (!hasPlayed) throw new Error('The alarm fell silent');
  }

  sound().catch((error: unknown) => logger.error('The alarm can’t be heard', error));

  return () => {
    isOver = true;
    stopVibrating();
    silence();
  };
}
