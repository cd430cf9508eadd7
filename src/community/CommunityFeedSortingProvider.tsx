import { type ReactNode, useState } from 'react';

import type { CommunityFeedSorting } from '@/api/enums';
import { createSelectorContext } from '@/services/selectorContext';

interface FeedSortingValue {
  feedSortingMethod: CommunityFeedSorting;
  setFeedSortingMethod: (method: CommunityFeedSorting) => void;
}

const outside: FeedSortingValue = { feedSortingMethod: 'POPULAR', setFeedSortingMethod: () => {} };

const [FeedSortingContext, useCommunityFeedSorting] = createSelectorContext('CommunityFeedSorting', outside);
export { useCommunityFeedSorting };

/** How the runner has sorted the main feed, until the app is closed. */
export function CommunityFeedSortingProvider({ children }: { children: ReactNode }) {
  const [feedSortingMethod, setFeedSortingMethod] = useState<CommunityFeedSorting>(outside.feedSortingMethod);
  return <FeedSortingContext value={{ feedSortingMethod, setFeedSortingMethod }}>{children}</FeedSortingContext>;
}
