import type { SoundFile } from '../sound/types';

export interface BackgroundClockOptions {
  /** A clip of silence, which plays muted and in a loop. */
  silence: SoundFile;
  periodMs: number;
  onTick(): void;
  /** The clock tries to go on. */
  onError(error: unknown): void;
}

/** Timers rest behind other apps, but a player's reports of its progress go on. Other apps' music plays on beside it. */
export interface BackgroundClock {
  /** Ticks, in front and behind, until the returned function is called. */
  start(options: BackgroundClockOptions): () => void;
}
