/** An installed voice. */
export interface Voice {
  id: string;
  name: string;
  /** For example "en-GB". */
  language: string;
}

export interface SpeechDefaults {
  /** 0.5 is the voice's own. */
  rate: number;
  /** 1 is the voice's own. */
  pitch: number;
  language: string;
}

export interface Utterance {
  /** 0 to 1. */
  volume: number;
  /** iOS: other apps' speech, such as a podcast, rests meanwhile instead of being lowered. */
  interrupts: boolean;
}

export type SpeechEvent = 'start' | 'finish' | 'cancel';

/** Speaks although the phone is muted or locked, and lowers other apps' sound meanwhile. */
export interface Speech {
  /**
   * Sets how all later texts are spoken, and waits for the phone's engine. On Android it fails with the `code`
   * "no_engine" or "lang_missing_data".
   */
  prepare(defaults: SpeechDefaults): Promise<void>;
  voices(): Promise<Voice[]>;
  /** For all later texts; fails when the phone hasn't this voice. */
  setVoice(id: string): Promise<void>;
  /** Queues the text behind what is being said. */
  speak(text: string, utterance: Utterance): void;
  /** Drops the queue too. */
  stop(): void;
  /** Returns its own unsubscribe. */
  onEvent(listener: (event: SpeechEvent) => void): () => void;
}
