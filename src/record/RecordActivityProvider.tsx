import type { ReactNode } from 'react';

/** The recorder of outdoor runs. Not built yet. */
export function RecordActivityProvider({ children }: { children: ReactNode }) {
  return children;
}
