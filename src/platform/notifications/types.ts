/** What a push message or a notification carries for the app. */
export type MessageData = Record<string, unknown>;

/** Every `on…` returns its own unsubscribe. */
export interface Notifications {
  /** Signs the phone up for push messages, and answers the token by which its system's service reaches it. */
  register(): Promise<string>;
  /** The message whose press started the app. */
  launchMessage(): Promise<MessageData | null>;
  /** A message arrived while the app is in front. */
  onReceived(listener: (data: MessageData) => void): () => void;
  /** A notification was pressed while the app runs, in front or behind. */
  onPressed(listener: (data: MessageData) => void): () => void;
  /**
   * A message arrived while the app is not in front, or not running at all: the system then starts it without a user
   * interface. To be called while the entry module loads.
   */
  handleInBackground(handler: (data: MessageData) => Promise<void>): void;
  /** The number on the app's icon; 0 removes it. */
  setBadge(count: number): Promise<void>;
}
