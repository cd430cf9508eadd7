import type { ReactNode } from 'react';

/** The Bluetooth connection to a treadmill. Not built yet. */
export function BLEProvider({ children }: { children: ReactNode }) {
  return children;
}
