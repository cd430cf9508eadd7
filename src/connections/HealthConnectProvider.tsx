import type { ReactNode } from 'react';

/** Exchanges workouts with Android's health store. Not built yet. */
export function HealthConnectProvider({ children }: { children: ReactNode }) {
  return children;
}
