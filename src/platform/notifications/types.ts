/** What a push message or a notification carries for the app. */
export type MessageData = Record<string, unknown>;

/** By which the phone is reached. Each system's own service has one; on iOS ours goes through it with another. */
export interface PushTokens {
  /** Missing where our push service couldn't give one. */
  registration?: string;
  /** iOS only. */
  apns?: string;
}

/** Every `on…` returns its own unsubscribe. */
export interface Notifications {
  /** iOS then delivers notifications without sound, until the runner is asked. It shows no prompt. */
  allowQuietly(): Promise<void>;
  /** Signs the phone up for push messages. Rejects when it can't be reached by any. */
  register(): Promise<PushTokens>;
  /** From here on no message reaches the phone by the tokens that it had. */
  unregister(): Promise<void>;
  /** The push service has given the phone a registration token. Some systems also tell of one that was asked for. */
  onToken(listener: (registration: string) => void): () => void;
  /** Lets the push service count how many messages arrive. */
  countDeliveries(): Promise<void>;
  /** Takes the message whose press opened the app. */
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
  /** Takes back all that the phone still shows of the app's. */
  dismissAll(): Promise<void>;
  /** The system's settings of the app's notifications. Rejects where there are none. */
  openSettings(): Promise<void>;
}
