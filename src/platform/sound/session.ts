import { type AudioMode, setAudioModeAsync, setIsAudioActiveAsync } from 'expo-audio';

import { createListeners } from '../listeners';

/** A phone has one audio mode for the whole app. Sounds, speech and the background clock agree on it here. */
const needs = { clocks: 0, isSpeaking: false };

const listeners = createListeners();

/** No sound of ours may stop a running clock, or cut a cue short. */
async function apply(wish?: Partial<AudioMode>) {
  const isBusy = needs.clocks > 0 || needs.isSpeaking;
  await setAudioModeAsync(
    wish && !isBusy
      ? wish
      : {
          interruptionMode: needs.isSpeaking ? 'duckOthers' : 'mixWithOthers',
          playsInSilentMode: true,
          shouldPlayInBackground: isBusy,
        },
  );
  listeners.tell();
}

export const audioSession = {
  prepareSound: (wish: Partial<AudioMode>) => apply(wish),
  countClock(change: 1 | -1) {
    needs.clocks += change;
    return apply();
  },
  /** Other apps' sound is lowered meanwhile. */
  async setSpeaking(isSpeaking: boolean) {
    if (isSpeaking === needs.isSpeaking) return;
    needs.isSpeaking = isSpeaking;
    await apply();
    // iOS lowers and raises other apps when a session is activated, and the clock's has long been active.
    await setIsAudioActiveAsync(true);
  },
  isSpeaking: () => needs.isSpeaking,
  /** A change of the mode can stop what is playing. */
  onChange: listeners.add,
};
