import { getAvailableVoicesAsync, speak, stop } from 'expo-speech';
import { Platform } from 'react-native';

import { audioSession } from '../sound/session';
import { createManner } from './common';
import type { Speech, SpeechEvent } from './types';

export type { Speech, SpeechEvent, Voice } from './types';

const manner = createManner(async () =>
  (await getAvailableVoicesAsync()).map(({ identifier, name, language }) => ({ id: identifier, name, language })),
);

/** No cue takes this long. After a phone call iOS may stay in the middle of one, and Android's engine may die on it. */
const STUCK_AFTER_MS = 60_000;

/** What is being said or waits for its turn. */
const queued = new Set<{ since: number }>();

/** Otherwise the music would stay low, and every later cue would wait behind this one. */
function dropIfStuck() {
  const [oldest] = queued;
  if (oldest && Date.now() - oldest.since >= STUCK_AFTER_MS) speech.stop();
}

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
    // The timer below rests while Android shows another app.
    dropIfStuck();
    const turn = { since: Date.now() };
    const watchdog = setTimeout(dropIfStuck, STUCK_AFTER_MS + 1000);
    const end = (event: SpeechEvent) => () => {
      clearTimeout(watchdog);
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
