import type { ReactNode } from 'react';

/** The recorder of treadmill runs. Not built yet. */
export function RecordTreadmillActivityProvider({ children }: { children: ReactNode }) {
  return children;
}
