import type { ReactNode } from 'react';

/** The upload of the run saved last. Not built yet. */
export function PendingActivityProvider({ children }: { children: ReactNode }) {
  return children;
}
