export interface CastDevice {
  deviceId: string;
  friendlyName: string;
}

export interface CastMedia {
  /** The address from which the receiver streams by itself. */
  contentUrl: string;
  contentType: string;
  /** By which the receiver says what it plays. */
  contentId: string;
}

export interface CastMediaStatus {
  contentId?: string;
  state: 'loading' | 'playing' | 'paused' | 'buffering' | 'finished' | 'idle';
  /** In seconds, as the receiver last told it. */
  position: number;
}

export interface CastSituation {
  state: 'noDevicesAvailable' | 'notConnected' | 'connecting' | 'connected';
  /** Found so far. Some phones leave out the one that they are connected to. */
  devices: readonly CastDevice[];
  /** The connected receiver, once it has told its name. */
  device: CastDevice | null;
  /** What the connected receiver plays; undefined until it has told. */
  media: CastMediaStatus | null | undefined;
}

/** Plays videos on televisions and speakers nearby. */
export interface Cast {
  /** A new record with each change. */
  situation(): CastSituation;
  onChange(listener: () => void): () => void;
  /** Hears where the receiver is, in seconds, about once a second. */
  onPosition(listener: (seconds: number) => void): () => void;
  /** Looks for receivers until the returned function is called. On iOS the first time asks for the local network. */
  discover(): () => void;
  /** What comes of it shows in the situation. */
  connect(deviceId: string): void;
  disconnect(): void;
  /** Begins at this second. The only command that fails aloud: the others only find a receiver that has gone. */
  load(media: CastMedia, startTime: number): Promise<void>;
  play(): void;
  pause(): void;
  seek(seconds: number): void;
}
