import { isIOS } from '@/platform/device';
import {
  AUDIO_FEEDBACK_DEVICE_VOLUME,
  FEEDBACK_VOICE,
  getNumberFromMkkvStorage,
  getObjectFromMkkvStorage,
  type ObjectForms,
} from '@/services/store';
import { recordActivitySettings } from '@/text/table/recordActivitySettings';

export type FeedbackVoice = ObjectForms['FEEDBACK_VOICE'];

export const VoiceIds = { System: 'system' } as const;

const IOS_PREFERRED_VOICE_ID = 'com.apple.ttsbundle.siri_Nicky_en-US_compact';
const IOS_PREFERRED_VOICE_NAME = 'Nicky';
const IOS_PREFERRED_VOICE_INFO = 'en-US';

const { voice, audioVolume } = recordActivitySettings;

export const getPreferredVoice = () =>
  isIOS()
    ? { id: IOS_PREFERRED_VOICE_ID, name: IOS_PREFERRED_VOICE_NAME, info: IOS_PREFERRED_VOICE_INFO }
    : { id: VoiceIds.System, name: voice.systemDefaultLabel, info: voice.systemDefaultInfo };

/** iOS's voices for fun, which nobody understands while running. */
export const EXCLUDED_VOICES = [
  ...['Trinoids', 'Albert', 'Jester', 'Whisper', 'Superstar', 'Bells', 'Organ', 'Bad News', 'Bubbles', 'Junior'],
  ...['Bahh', 'Wobble', 'Boing', 'Good News', 'Zarvox', 'Ralph', 'Cellos', 'Fred', 'Kathy', 'Grandma', 'Grandpa'],
];

const FEEDBACK_VOLUME_QUIET = isIOS() ? 0.3 : 0.5;
export const FEEDBACK_VOLUME_NORMAL = isIOS() ? 0.7 : 1;
const FEEDBACK_VOLUME_LOUD = 1;

export const VOLUME_MAP: { value: number; label: string }[] = [
  { value: FEEDBACK_VOLUME_QUIET, label: audioVolume.options.quiet },
  { value: FEEDBACK_VOLUME_NORMAL, label: audioVolume.options.normal },
  ...(isIOS() ? [{ value: FEEDBACK_VOLUME_LOUD, label: audioVolume.options.loud }] : []),
];

export const getStoredVoice = (): FeedbackVoice | undefined => getObjectFromMkkvStorage(FEEDBACK_VOICE);

export const getStoredVolume = (): number =>
  getNumberFromMkkvStorage(AUDIO_FEEDBACK_DEVICE_VOLUME) ?? FEEDBACK_VOLUME_NORMAL;
