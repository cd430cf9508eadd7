import type { CommunitySpaceFragment, HydratedCommunitySpaceFragment } from '@/api';

/** A space as its own request tells of it, or offline what other screens have left in the cache. */
export type DisplayedSpace = Omit<CommunitySpaceFragment, '__typename'> & Partial<HydratedCommunitySpaceFragment>;
