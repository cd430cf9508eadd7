import { speech, type Voice } from '@/platform/speech';
import { EXCLUDED_VOICES, getPreferredVoice, getStoredVoice, setDefaultVoice, VoiceIds } from '@/running/speech';
import { logger } from '@/services/logger';
import { strings } from '@/text';

export interface VoiceOption {
  value: string;
  label: string;
  info: string;
  /** What the choice is stored as. */
  name: string;
}

const { systemDefaultLabel, systemDefaultInfo, appDefault } = strings.recordActivitySettings.voice;

const SYSTEM = { value: VoiceIds.System, label: systemDefaultLabel, info: systemDefaultInfo, name: systemDefaultLabel };

const isOffered = ({ name, language }: Voice) => language.includes('en') && !EXCLUDED_VOICES.includes(name);

/** Empty when the phone speaks no English. Whoever has chosen no voice yet is given the app's own. */
export async function loadVoiceOptions(): Promise<VoiceOption[]> {
  let voices: Voice[];
  try {
    voices = (await speech.voices()).filter(isOffered);
  } catch (error) {
    logger.warn('The voices could not be read', error);
    return [SYSTEM];
  }
  if (voices.length === 0) return [];

  const preferred = getPreferredVoice();
  const others = voices
    .filter(({ id }) => id !== preferred.id)
    .map(({ id, name, language }) => ({ value: id, label: name, info: language, name }));
  if (others.length === voices.length) return [SYSTEM, ...others];

  const { id, name, info } = preferred;
  if (!getStoredVoice()) void setDefaultVoice(id, name);
  return [{ value: id, label: appDefault(name), info, name }, SYSTEM, ...others];
}
