import { useEffect, useState } from 'react';

import { clock } from '@/platform/clock';

const RETRY_MS = 1000;

export interface OnDemand<Code> {
  load(): Promise<Code>;
  /** Undefined until it has been loaded. */
  loaded(): Code | undefined;
}

/** A browser without a connection can't fetch the code, so it keeps asking until that is back. */
async function loadOnceConnected<Code>(load: () => Promise<Code>): Promise<Code> {
  try {
    return await load();
  } catch (error) {
    if ((error as Error).name !== 'AsyncRequireError') throw error;
    await new Promise((resolve) => clock.setTimeout(() => resolve(undefined), RETRY_MS));
    return loadOnceConnected(load);
  }
}

/**
 * Code that the app's start doesn't wait for: a screen, or the engine behind a root provider.
 *
 *     const recorder = onDemand(() => import('./recorder'));
 *     const start = async () => (await recorder.load()).start();
 */
export function onDemand<Code>(importCode: () => Promise<Code>): OnDemand<Code> {
  let code: Code | undefined;
  let loading: Promise<Code> | undefined;
  const load = async () => {
    try {
      return (code = await loadOnceConnected(importCode));
    } finally {
      loading = undefined;
    }
  };
  return { load: async () => code ?? (loading ??= load()), loaded: () => code };
}

/**
 * Loads the code once it is needed, and gives it when it is there. A failure goes to the nearest error boundary. React's
 * own `lazy` would hold the caller back for 300 ms, however soon the code comes.
 */
export function useOnDemand<Code>({ load, loaded }: OnDemand<Code>, isNeeded = true): Code | undefined {
  const [code, setCode] = useState(loaded);

  useEffect(() => {
    if (code || !isNeeded) return;
    load().then(
      (found) => setCode(() => found),
      (error: unknown) =>
        setCode(() => {
          throw error;
        }),
    );
  }, [code, isNeeded, load]);

  return code;
}
