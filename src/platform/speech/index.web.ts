import '../clock';

import { noteCall, recordCall, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import { createManner } from './common';
import type { Speech, Voice } from './types';

export type { Speech, SpeechEvent, Voice } from './types';

interface SpeechState {
  /** Null gives the browser's own. */
  voices: Voice[] | null;
  isAudible: boolean;
}

declare module '../simulator' {
  interface SimulatedDevice {
    speech: SimulatedState<SpeechState> & {
      /** Every text since the app was launched, oldest first. */
      spoken(): string[];
    };
  }
}

const VOICES_LIMIT_MS = 1500;

/** For a browser that has none; nothing is heard then. */
const SAMPLE_VOICES: Voice[] = [
  { id: 'daniel', name: 'Daniel', language: 'en-GB' },
  { id: 'com.apple.ttsbundle.siri_Nicky_en-US_compact', name: 'Nicky', language: 'en-US' },
  { id: 'karen', name: 'Karen', language: 'en-AU' },
  { id: 'bells', name: 'Bells', language: 'en-US' },
  { id: 'anna', name: 'Anna', language: 'de-DE' },
];

const state = simulateState<SpeechState>('speech', { voices: null, isAudible: true });
const synthesis = globalThis.speechSynthesis as SpeechSynthesis | undefined;

/** A browser looks for its voices only when first asked, and says nothing if it finds none. */
async function voicesOfBrowser(): Promise<Voice[]> {
  if (!synthesis) return SAMPLE_VOICES;
  if (synthesis.getVoices().length === 0) {
    await new Promise((resolve) => {
      synthesis.addEventListener('voiceschanged', resolve, { once: true });
      setTimeout(resolve, VOICES_LIMIT_MS);
    });
  }
  const voices = synthesis.getVoices().map(({ voiceURI, name, lang }) => ({ id: voiceURI, name, language: lang }));
  return voices.length > 0 ? voices : SAMPLE_VOICES;
}

const manner = createManner(async () => {
  await recordCall('speech', 'voices');
  return state.get().voices ?? voicesOfBrowser();
});

function sayAloud(text: string, volume: number) {
  if (!synthesis || !state.get().isAudible) return;
  // No voice keeps up with a fast clock: a queue would go on long after the run.
  if (synthesis.speaking && simulatedDevice.clock.state().rate > 1) return;
  const { rate, pitch = 1, language = '', voice } = manner.current();
  const utterance = Object.assign(new SpeechSynthesisUtterance(text), { rate, pitch, volume, lang: language });
  utterance.voice = synthesis.getVoices().find(({ voiceURI }) => voiceURI === voice) ?? null;
  utterance.onstart = () => manner.tell('start');
  utterance.onend = () => manner.tell('finish');
  utterance.onerror = () => manner.tell('cancel');
  synthesis.speak(utterance);
}

export const speech: Speech = {
  ...manner.shared,
  prepare(defaults) {
    manner.setDefaults(defaults);
    return recordCall('speech', 'prepare', defaults);
  },
  speak(text, utterance) {
    noteCall('speech', 'speak', text, { ...utterance, voice: manner.current().voice });
    sayAloud(text, utterance.volume);
  },
  stop() {
    noteCall('speech', 'stop');
    synthesis?.cancel();
  },
};

simulatedDevice.speech = {
  ...state,
  spoken: () =>
    simulatedDevice.calls
      .filter(({ facility, call }) => facility === 'speech' && call === 'speak')
      .map(({ args }) => args[0] as string),
};
