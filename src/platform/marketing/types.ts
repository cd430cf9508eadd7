export interface MarketingConfig {
  /** Link schemes that messages may open, without "://". */
  allowedProtocols: string[];
  /** Follows a link of a message. May be set at any time before a link is pressed. */
  onLink?: (url: string) => void;
}

/** Marketing messages: e-mails and pushes sent by what a runner does. */
export interface Marketing {
  /** The runner is named afterwards. */
  start(apiKey: string, config: MarketingConfig): Promise<void>;
  /** Null after a sign-out. */
  setUserId(id: string | null): void;
  /** Merges these fields into the user's record. */
  updateUser(fields: Record<string, unknown>): void;
  track(event: string, properties?: Record<string, unknown>): void;
  /** Resolves a click-tracking link; its target arrives at `onLink`. */
  followClickLink(url: string): Promise<void>;
}
