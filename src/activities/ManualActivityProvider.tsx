import type { ReactNode } from 'react';

/** The activity being entered by hand. Not built yet. */
export function ManualActivityProvider({ children }: { children: ReactNode }) {
  return children;
}
