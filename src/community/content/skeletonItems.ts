/** Rows of a list that is still loading. */
export const SKELETONS: readonly { id: string }[] = Array.from({ length: 5 }, (_, index) => ({
  id: `postfeed-skeleton-${index}`,
}));
