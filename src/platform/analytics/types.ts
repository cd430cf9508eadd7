/** Product analytics. Calls made before the start reach the service all the same. */
export interface ProductAnalytics {
  /** Sends to this host from now on. */
  start(host: string): Promise<void>;
  /** The installation's own id, or the user's once identified. */
  distinctId(): Promise<string>;
  identify(userId: string): Promise<void>;
  setProfile(property: string, value: unknown): void;
  track(event: string, properties?: Record<string, unknown>): void;
  reset(): void;
  flush(): void;
}
