export interface FlagsUser {
  userID?: string;
  email?: string;
  custom?: Record<string, string | number | boolean | undefined>;
}

export interface FlagsSettings {
  sdkKey: string;
  user: FlagsUser;
  /** Which rules apply, for example "development". */
  environment?: string;
}

/** Remote switches. Reads are answered at once, from the values that the client holds: the last run's until it started. */
export interface FlagsClient {
  /** Fetches the user's values. */
  start(): Promise<void>;
  /** Uses what was fetched since the start. */
  restart(): void;
  user(): FlagsUser;
  /** Fetches another user's values, for the switch to them. */
  prefetch(user: FlagsUser): Promise<void>;
  switchUser(user: FlagsUser): void;
  gate(name: string): boolean;
  /** Undefined where the service gives no value. */
  experiment(name: string, parameter: string): unknown;
  layer(name: string, parameter: string): unknown;
  store(name: string, parameter: string): unknown;
  logEvent(name: string, value?: string | number, metadata?: Record<string, unknown>): void;
  /** Hears that reads may answer differently now; returns its own unsubscribe. */
  onChange(listener: () => void): () => void;
}
