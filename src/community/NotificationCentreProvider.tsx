import type { ReactNode } from 'react';

/** The in-app notifications. Not built yet. */
export function NotificationCentreProvider({ children }: { children: ReactNode }) {
  return children;
}
