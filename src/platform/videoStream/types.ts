import type { Ref } from 'react';

export interface VideoLoopProps {
  /** Of a stream (HLS) or a file. */
  uri: string;
  plays: boolean;
  /** Otherwise it is heard even when the phone is set to silent. */
  isMuted: boolean;
  /** Never called for a video that fails to load. */
  onLoaded(): void;
}

export interface VideoStreamControls {
  /** To this second. */
  seek(seconds: number): void;
  /** The system's player covers the phone, lying on its side, with buttons of its own. */
  enterFullScreen(): void;
  exitFullScreen(): void;
}

export interface VideoStreamProps extends Omit<VideoLoopProps, 'onLoaded'> {
  ref?: Ref<VideoStreamControls>;
  /** Its length in seconds. May come again, when that is known better. */
  onLoaded(duration: number): void;
  /** Several times a second while it plays. */
  onProgress(seconds: number): void;
  onEnd(): void;
  onError(reason: string): void;
  /** By the buttons of the full screen, or by the system. */
  onPlaysChange(plays: boolean): void;
}
