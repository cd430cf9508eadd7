export type NetworkState = 'online' | 'offline' | 'unknown';

export interface Network {
  /** "unknown" until the first answer after the app's start. */
  state(): NetworkState;
  onChange(listener: (state: NetworkState) => void): () => void;
}
