import type { SoundFile } from '@/platform/sound';

/** A short sound that goes with a tap. */
export const NOTIFICATION_SOUND = 'notification.mp3';
export const ALARM_SOUND = 'alarm.mp3';

const files = {
  [NOTIFICATION_SOUND]: () => require('@assets/sounds/notification.mp3') as SoundFile,
  [ALARM_SOUND]: () => require('@assets/sounds/alarm.mp3') as SoundFile,
};

export type SoundName = keyof typeof files;

export const soundFile = (name: SoundName): SoundFile => files[name]();
