import { type ReactNode, useEffect, useState } from 'react';

import { appState } from '../appState';
import { logger } from '../logger';
import { isRecorderBusy } from '../recordingStatus';
import { flagsClient, readFlags } from './client';
import { FeatureFlagsContext } from './context';

/** Fetches the runner's values once, and uses fresher ones whenever the app comes back to the front. */
function useFeatureFlagProvider() {
  const [flags, setFlags] = useState(readFlags);

  useEffect(() => flagsClient.onChange(() => setFlags(readFlags())), []);

  useEffect(() => {
    let isInitialized = false;
    flagsClient.start().then(
      () => (isInitialized = true),
      (error: unknown) => logger.error('Feature flags did not start', error),
    );
    return appState.subscribe(({ state }) => {
      if (isInitialized && state === 'active' && !isRecorderBusy()) flagsClient.restart();
    });
  }, []);

  return flags;
}

export function FeatureFlagsProvider({ children }: { children: ReactNode }) {
  return <FeatureFlagsContext value={useFeatureFlagProvider()}>{children}</FeatureFlagsContext>;
}
