import { useEffect, useRef, useState } from 'react';
import { filter, firstValueFrom } from 'rxjs';

import {
  GetCommunityFeedDocument,
  type GetCommunityFeedQueryVariables,
  useGetCommunityFeedQuery,
  useGetCommunitySettingsQuery,
} from '@/api';
import type { AppClient } from '@/api/client/AppClient';
import { useAppClient } from '@/api/client/useAppClient';
import type { CommunityFeedSorting } from '@/api/enums';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { logger } from '@/services/logger';
import { useIsConnected } from '@/services/useIsConnected';
import { community } from '@/text/table/community';
import { Toast } from '@/ui/Toast';

import { addPageToFeed, BATCH_PAGE_SIZE, refetchFeed } from './feedCache';

interface FeedOptions {
  /** Without it, the posts of all the runner's spaces. */
  spaceId?: string;
  sorting: CommunityFeedSorting;
  skip: boolean;
}

const query = GetCommunityFeedDocument;
const FIRST_PAGE = { limit: BATCH_PAGE_SIZE, offset: 0 };

/** Loads the next page of the stored feed, unless that page is no longer wanted when it comes. */
async function loadNextPage(
  client: AppClient,
  variables: GetCommunityFeedQueryVariables,
  isWanted: () => boolean,
): Promise<void> {
  // As the screen reads it, so that the cache has it ready.
  const read = () => client.readQuery({ query, variables, optimistic: true })?.getCommunityFeed;
  const offset = read()?.posts?.length ?? 0;
  const pagination = { limit: BATCH_PAGE_SIZE, offset };
  const { data } = await client.query({ query, variables: { ...variables, pagination }, fetchPolicy: 'no-cache' });
  const feed = read();
  if (!feed || !isWanted()) return;
  // A refresh or a new post has moved the rest: this page would leave a gap, or begin too early.
  if (feed.posts?.length !== offset) return feed.hasMore ? loadNextPage(client, variables, isWanted) : undefined;
  addPageToFeed(client.cache, variables, data?.getCommunityFeed);
}

/** A feed in pages of twenty. All that are loaded stand in the cache as its first page, so returning to it shows them. */
export function usePostFeed({ spaceId, sorting, skip }: FeedOptions) {
  const client = useAppClient();
  const settings = useGetCommunitySettingsQuery({ fetchPolicy: 'cache-and-network' });
  const hideShareYourRunPosts = settings.data?.userProfile?.community?.settings?.hideShareYourRun ?? false;
  const variables = { pagination: FIRST_PAGE, spaceId, sorting, hideShareYourRunPosts };
  const { data, error, observable } = useGetCommunityFeedQuery({
    variables,
    skip,
    fetchPolicy: 'cache-and-network',
    onError: tellOfFailure,
  });
  const feed = data?.getCommunityFeed;
  function tellOfFailure(failure: unknown) {
    logger.error('PostFeed.useGetCommunityFeedQuery: Error fetching community feed', failure);
    // In place of the posts the page says so itself.
    if (feed?.posts) Toast.show({ type: 'error', text1: community.errors.posts });
  }
  const [isRefreshing, setIsRefreshing] = useState(false);
  /** The page on its way. Another feed has no use for it. */
  const loading = useRef<object>(undefined);
  /** The last page hasn't come. The list tells of its end only once. */
  const isMissing = useRef(false);
  const isConnected = useIsConnected();
  useEffect(() => () => void (loading.current = undefined), [spaceId, sorting, hideShareYourRunPosts]);

  const loadMore = () => {
    if (!feed?.hasMore || isRefreshing || loading.current) return;
    const page = {};
    loading.current = page;
    isMissing.current = false;
    const isWanted = () => loading.current === page;
    const end = () => {
      if (isWanted()) loading.current = undefined;
    };
    // An answer that is still due begins the feed anew, and would take the page away again.
    firstValueFrom(observable.pipe(filter((result) => !result.loading)), { defaultValue: undefined })
      .then(() => loadNextPage(client, variables, isWanted))
      .then(end, (failure: unknown) => {
        isMissing.current = isWanted();
        end();
        tellOfFailure(failure);
      });
  };

  const retry = () => {
    if (isMissing.current) loadMore();
  };
  useOnReconnect(retry);

  const refresh = async () => {
    // In the new order it would begin elsewhere.
    loading.current = undefined;
    setIsRefreshing(true);
    await client
      .query({ query, variables: { ...variables, refreshFeed: true }, fetchPolicy: 'network-only' })
      .catch(tellOfFailure);
    setIsRefreshing(false);
  };

  return {
    posts: feed?.posts ?? undefined,
    hasMore: !!feed?.hasMore,
    // An answer may also come without a list.
    hasFailed: !feed?.posts && !!(error ?? data),
    isRefreshing,
    loadMore,
    /** For a touch on the list; nothing while the phone is known to be offline. */
    retry: isConnected ? retry : undefined,
    refresh,
    /** Quietly, and without losing the reader's place. Rejects when it fails. */
    catchUp: () => refetchFeed(client, variables),
  };
}
