import { useSyncExternalStore } from 'react';

import { createListeners } from '@/platform/listeners';

/** Where a video is, in seconds. It moves several times a second, so only what shows it is drawn again. */
export function createPlayhead(start = 0) {
  const listeners = createListeners();
  let seconds = start;
  return {
    get: () => seconds,
    set(next: number) {
      seconds = next;
      listeners.tell();
    },
    onChange: listeners.add,
  };
}

export type Playhead = ReturnType<typeof createPlayhead>;

export const usePlayhead = ({ onChange, get }: Playhead) => useSyncExternalStore(onChange, get, get);
