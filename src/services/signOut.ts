import { guarded } from './guarded';
import { clearMkkvStorageOnSignOut } from './store';

const STEP_LIMIT_MS = 10_000;
const steps = new Map<string, () => unknown>();

/**
 * Everything that belongs to the runner is cleared at one place. A feature that keeps such things outside the store
 * (a watch's context, a push token, a cache) adds how to clear them; returns its own removal.
 */
export function onSignOut(name: string, clear: () => unknown): () => void {
  steps.set(name, clear);
  return () => {
    if (steps.get(name) === clear) steps.delete(name);
  };
}

/** Never fails: what couldn't be cleared must not keep the runner signed in. */
export async function clearRunnersData(): Promise<void> {
  clearMkkvStorageOnSignOut({ clearAll: true });
  await Promise.all([...steps].map(([name, clear]) => guarded(`Clearing ${name}`, STEP_LIMIT_MS, async () => clear())));
}
