import type { HostInstance } from 'react-native';

export interface Viewport {
  /** Tells whether a view lies within the window: soon after the call, and then whenever that changes. */
  watch(view: HostInstance, listener: (isInWindow: boolean) => void): () => void;
}
