export interface WatchLink {
  isPaired: boolean;
  /** Our app is on it. */
  isAppInstalled: boolean;
  /** Our app runs there and is in contact. */
  isReachable: boolean;
}

/** What our app on the watch asks of the phone. */
export interface WatchMessage {
  action?: string;
  message?: string;
}

export type WatchReply = Record<string, boolean>;

/**
 * "context": it wasn't taken. "activation": there is no connection. "inactive": the runner changes to another watch.
 * "deactivated": the connection has ended. "contextReceived": the watch sent one that can't be read.
 */
export type WatchTrouble = 'context' | 'activation' | 'inactive' | 'deactivated' | 'contextReceived';

/** The Apple Watch beside an iPhone. Android has none. */
export interface CompanionWatch {
  /** As far as is known: all false until somebody listens. */
  link(): WatchLink;
  onLink(listener: () => void): () => void;
  /** Takes the place of the one that the watch holds; it arrives as soon as the watch is in reach. */
  sendContext(context: Record<string, string>): void;
  /** Without `reply` nobody waits for an answer. */
  onMessage(listener: (message: WatchMessage, reply: ((answer: WatchReply) => void) | null) => void): () => void;
  /** The error never holds a context. */
  onTrouble(listener: (trouble: WatchTrouble, error: unknown) => void): () => void;
  /** Whether the phone's sound goes to headphones. */
  hasHeadphones(): boolean;
}
