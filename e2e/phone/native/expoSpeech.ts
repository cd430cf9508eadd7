import { expoModule } from '../support/nativeHalf';

/** `speech.calls('speak')` are `[id, text, options]`; `speech.emit('Exponent.speakingDone', { id })` ends one. */
export const speech = expoModule('ExpoSpeech', {
  getVoices: async () => [
    { identifier: 'com.apple.ttsbundle.siri_Nicky_en-US_compact', name: 'Nicky', language: 'en-US' },
    { identifier: 'daniel', name: 'Daniel', language: 'en-GB' },
  ],
  speak: async () => {},
  stop: async () => {},
  listenerCount: () => 0,
});
