import { haptics } from '@/platform/haptics';

import { getSound } from './getSound';
import { ALARM_SOUND } from './sounds';

/** Sounds until the returned function is called. An alarm that can't be heard is felt instead. */
export function startAlarm(): () => void {
  let isOver = false;
  let silence = () => {};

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

  sound().catch(() => {
    if (!isOver) silence = haptics.vibrate();
  });

  return () => {
    isOver = true;
    silence();
  };
}
