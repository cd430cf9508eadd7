import { useEffect, useEffectEvent } from 'react';

import { appState, type AppStateChange } from '../appState';
import { isRecorderBusy } from '../recordingStatus';

interface OnForegroundOptions {
  onForeground?: () => void;
  /** Whole minutes that the app must have been away. */
  waitTime?: number;
  /** Runs at every other change of the app's state. */
  onBackground?: () => void;
  /** A change of it renews the subscription. */
  deps?: unknown;
  /** Without it nothing is refreshed under a run that is being recorded. */
  ignoreROX?: boolean;
}

/** Acts when the runner comes back to the app after a while. The latest actions always count. */
export function useOnForeground(options: OnForegroundOptions): void {
  const react = useEffectEvent(({ state, previous, awayMs }: AppStateChange) => {
    const { onForeground, waitTime = 5, onBackground, ignoreROX = false } = options;
    const isBack = previous !== 'active' && state === 'active';
    if (!onForeground || !isBack || (isRecorderBusy() && !ignoreROX)) {
      onBackground?.();
    } else if (awayMs !== undefined && Math.floor(awayMs / 60_000) >= waitTime) {
      onForeground();
    }
  });

  useEffect(() => appState.subscribe(react), [options.deps]);
}
