import { isIOS } from '@/platform/device';
import { haptics } from '@/platform/haptics';
import { speech, type SpeechEvent } from '@/platform/speech';
import { attempt } from '@/services/guarded';
import { logger } from '@/services/logger';
import { FEEDBACK_VOICE, setObjectToMkkvStorage } from '@/services/store';

import { FEEDBACK_VOLUME_NORMAL, getPreferredVoice, getStoredVoice, getStoredVolume, VoiceIds } from './settings';

const SPEECH_DEFAULTS = { rate: 0.51, pitch: 1.1, language: 'en' };

const EVENT_LINES: Record<SpeechEvent, string> = {
  start: 'Starting audio cue.',
  finish: 'Finishing audio cue.',
  cancel: 'Cancelling audio cue.',
};

const FAILURE_LINES: Record<string, string> = {
  no_engine: 'Android - no TTS engine installed',
  lang_missing_data: 'Android - missing lang data',
};

let stopListening: (() => void) | undefined;

/** Drops what is queued too. */
export const stopSpeaking = (): void => void attempt('Stopping speech', () => speech.stop());

function removeTtsListeners() {
  stopSpeaking();
  stopListening?.();
}

/** Sets speech up for cues. After a failure they are spoken with whatever the phone has. */
export async function initTts(): Promise<void> {
  try {
    removeTtsListeners();
    stopListening = speech.onEvent((event) => logger.info(EVENT_LINES[event]));
    await speech.prepare(SPEECH_DEFAULTS);
    await configureDefaultVoice();
    logger.info('TTS initialised');
  } catch (error) {
    logger.error(FAILURE_LINES[(error as { code?: string } | null)?.code ?? ''] ?? 'Failed to init TTS, ', error);
  }
}

/** Queues the text, at the volume chosen by now. Gives it back, or the empty text when it can't be spoken. */
export function speak(text: string, interrupt = false): string {
  logger.info(`TTS: ${text}`);
  const chosen = getStoredVolume();
  try {
    speech.speak(text, { volume: chosen > 0 && chosen <= 1 ? chosen : FEEDBACK_VOLUME_NORMAL, interrupts: interrupt });
    return text;
  } catch (error) {
    logger.error('Speaking failed', error);
    return '';
  }
}

async function configureDefaultVoice() {
  if (!isIOS()) return;
  const stored = getStoredVoice()?.voiceId;
  if (stored === VoiceIds.System) return;
  if (stored) return speech.setVoice(stored);
  const { id, name } = getPreferredVoice();
  if ((await speech.voices()).some((voice) => voice.id === id)) await setDefaultVoice(id, name);
}

/** iOS only. Stores the choice at once, and settles when the next text will be spoken in it. */
export async function setDefaultVoice(voiceId: string, voiceName: string): Promise<void> {
  if (!isIOS() || !voiceId) return;
  attempt('Storing the voice', () => setObjectToMkkvStorage(FEEDBACK_VOICE, { voiceId, voiceName }));
  if (voiceId === VoiceIds.System) return;
  await speech.setVoice(voiceId).catch((error: unknown) => logger.error('Choosing a voice failed', error));
}

export function fireDefaultHaptic(): void {
  haptics.play('heavy').catch((error: unknown) => logger.warn('No haptic for a cue', error));
}
