import { createListeners } from '../listeners';
import type { Speech, SpeechDefaults, SpeechEvent, Voice } from './types';

const NORMAL_RATE = 0.5;

/** Neither phones nor browsers keep a way of speaking from one text to the next, so this does. */
export function createManner(voices: () => Promise<Voice[]>) {
  const listeners = createListeners<[SpeechEvent]>();
  let defaults: SpeechDefaults | undefined;
  let voice: string | undefined;

  const shared: Pick<Speech, 'voices' | 'setVoice' | 'onEvent'> = {
    voices,
    async setVoice(id) {
      // iOS says nothing at all in a voice that it hasn't. The one used so far may be gone, too.
      const isInstalled = (await voices()).some((each) => each.id === id);
      voice = isInstalled ? id : undefined;
      if (!isInstalled) throw new Error(`The voice ${id} is not installed`);
    },
    onEvent: listeners.add,
  };
  return {
    shared,
    setDefaults(next: SpeechDefaults) {
      defaults = next;
    },
    /** With a rate of 1 for the voice's own. */
    current: () => ({ ...defaults, rate: (defaults?.rate ?? NORMAL_RATE) / NORMAL_RATE, voice }),
    tell: listeners.tell,
  };
}
