import type { ReactNode } from 'react';

/**
 * A browser's gestures need no root, and navigators that open sheets bring their own host: both libraries would only
 * hold up the first screen.
 */
export function RootHosts({ children }: { children: ReactNode }) {
  return children;
}
