export type StoredValue = string | number | boolean;

/** A small synchronous key-value store in the app's private storage. */
export interface KeyValueStorage {
  set(key: string, value: StoredValue): void;
  getString(key: string): string | undefined;
  getNumber(key: string): number | undefined;
  getBoolean(key: string): boolean | undefined;
  /** Whatever its form. */
  has(key: string): boolean;
  delete(key: string): void;
  /** Hears the key of every write and deletion; returns its own unsubscribe. */
  onChange(listener: (key: string) => void): () => void;
  /** Settles once the store can be read. The browser has to fetch its copy first. */
  ready: Promise<void>;
}
