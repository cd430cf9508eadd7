import type { ReactNode } from 'react';

/** Keeps the companion watch up to date. Not built yet. */
export function AppleWatchProvider({ children }: { children: ReactNode }) {
  return children;
}
