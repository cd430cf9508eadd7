export interface SharedVideoProps {
  /** The video's id on the video-sharing service. */
  videoId: string;
  height: number;
  plays: boolean;
  isMuted: boolean;
  onReady(): void;
  /** "playing", "paused", "ended" and others. */
  onStateChange(state: string): void;
  /** The player itself couldn't be loaded. */
  onError(): void;
}
