import type { Settings } from './dev/settings.ts';
import type { Store } from './store.ts';

/** All that rules and resolvers know of the outside: each test can hand them its own. */
export interface Context {
  store: Store;
  now(): number;
  newId(): string;
  settings: Settings;
  /** How the caller reached this server; every address in an answer begins with it. */
  address: string;
}

/** The context of a request whose sender is known. */
export interface RunnerContext extends Context {
  runner: string;
}
