export interface VideoLoopProps {
  /** Of a stream (HLS) or a file. */
  uri: string;
  plays: boolean;
  /** Otherwise it is heard even when the phone is set to silent. */
  isMuted: boolean;
  /** Never called for a video that fails to load. */
  onLoaded(): void;
}
