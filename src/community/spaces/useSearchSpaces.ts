import { useEffect, useMemo } from 'react';

import { useGetCommunitySpaceIndexConfigQuery } from '@/api';
import type { CommunitySpaceType } from '@/api/enums';
import { attempt } from '@/services/guarded';
import { inIdlePieces } from '@/services/idlePieces';

import { type SearchedSpace, searchSpaceGroups } from './searchSpaceGroups';

/** What the index tells of a space. */
export interface ListedSpace extends SearchedSpace {
  id: string;
  date?: string | null;
  iconUri?: string | null;
}

type SpaceIndex = Partial<Record<CommunitySpaceType, Record<string, ListedSpace | null> | null>>;

/** A damaged index is an empty one. */
function spacesOf(content: string, type: CommunitySpaceType): ListedSpace[] {
  const index = content && attempt('Reading the space index', () => JSON.parse(content) as SpaceIndex | null);
  return Object.values((index || {})[type] ?? {}).filter((space) => space !== null);
}

/** All spaces of one type, searched on the phone. `allResults` is missing until their list has arrived. */
export function useSearchSpaces(type: CommunitySpaceType) {
  const { data, loading, refetch } = useGetCommunitySpaceIndexConfigQuery({ fetchPolicy: 'cache-and-network' });
  const content = data && (data.getCommunitySpaceIndexConfig?.content ?? '');
  const allResults = useMemo(() => (content === undefined ? undefined : spacesOf(content, type)), [content, type]);
  // The first search prepares all texts: neither the list's arrival nor a key press should pay for that.
  useEffect(() => {
    const spaces = allResults ?? [];
    const search = (some: readonly ListedSpace[]) => void searchSpaceGroups('marathon', some, 1);
    return inIdlePieces(spaces, search, () => search(spaces));
  }, [allResults]);
  return {
    allResults,
    loading,
    refetch,
    getSpaces: (query: string, most: number) => searchSpaceGroups(query, allResults ?? [], most),
  };
}
