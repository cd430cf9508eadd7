export type HapticKind = 'light' | 'medium' | 'heavy' | 'selection' | 'longPress';

export interface Haptics {
  /** Gives nothing where the phone's owner switched touch feedback off. */
  play(kind: HapticKind): Promise<void>;
  /** Vibrates on and off until the returned function is called. */
  vibrate(): () => void;
}
