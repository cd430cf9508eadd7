/** What `require('@assets/sounds/…')` gives. */
export type SoundFile = number | string;

export interface SoundOptions {
  /** 0 to 1. */
  volume?: number;
  loops?: boolean;
  /** Plays over other apps' music instead of stopping it. */
  mixes?: boolean;
  /** Heard although the phone is muted; unless told, what doesn't mix is. */
  whenMuted?: boolean;
}

export interface Sound {
  /** True once it has played to its end, false when it failed on the way. */
  play(): Promise<boolean>;
  stop(): void;
  /** Frees the player; the sound can't be played again. */
  release(): void;
}

export interface Sounds {
  /** Fails when the file can't be read. */
  load(file: SoundFile, options?: SoundOptions): Promise<Sound>;
}
