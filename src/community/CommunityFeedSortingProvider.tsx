import type { ReactNode } from 'react';

/** How the community feed is sorted. Not built yet. */
export function CommunityFeedSortingProvider({ children }: { children: ReactNode }) {
  return children;
}
