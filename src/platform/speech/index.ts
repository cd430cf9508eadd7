import { getAvailableVoicesAsync, speak, stop } from 'expo-speech';
import { Platform } from 'react-native';

import { audioSession } from '../sound/session';
import { createManner } from './common';
import type { Speech, SpeechEvent } from './types';

export type { Speech, SpeechEvent, Voice } from './types';

const manner = createManner(async () =>
  (await getAvailableVoicesAsync()).map(({ identifier, name, language }) => ({ id: identifier, name, language })),
);

/** What is being said or waits for its turn. */
const queued = new Set<object>();

/** A cue over loud music is better than none. */
const lowerOthersWhileQueued = () => audioSession.setSpeaking(queued.size > 0).catch(() => {});

const failure = (code: string, message: string) => Object.assign(new Error(message), { code });

export const speech: Speech = {
  ...manner.shared,
  async prepare(defaults) {
    manner.setDefaults(defaults);
    if (Platform.OS !== 'android') return;
    // Answers once the engine has started, and with none when it can't.
    const voices = await speech.voices();
    if (voices.length === 0) throw failure('no_engine', 'No speech engine is installed');
    if (!voices.some(({ language }) => language.startsWith(defaults.language))) {
      throw failure('lang_missing_data', `No voice speaks "${defaults.language}"`);
    }
  },
  speak(text, { volume, interrupts }) {
    const turn = {};
    const end = (event: SpeechEvent) => () => {
      queued.delete(turn);
      void lowerOthersWhileQueued();
      manner.tell(event);
    };
    queued.add(turn);
    void lowerOthersWhileQueued();
    speak(text, {
      ...manner.current(),
      volume,
      // Only the session that iOS keeps for speech can make other speech rest.
      useApplicationAudioSession: !interrupts,
      onStart: () => manner.tell('start'),
      onDone: end('finish'),
      onStopped: end('cancel'),
      onError: end('cancel'),
    });
  },
  stop() {
    // Texts that were still waiting are dropped without a word.
    queued.clear();
    // Afterwards, so that the music stays low for a cue that follows at once.
    void stop().then(lowerOthersWhileQueued, lowerOthersWhileQueued);
  },
};
