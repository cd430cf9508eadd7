import { useRef, useState } from 'react';

import {
  GetCommunityFeedDocument,
  type GetCommunityFeedQuery,
  type GetCommunityFeedQueryVariables,
  useGetCommunityFeedQuery,
  useGetCommunitySettingsQuery,
} from '@/api';
import type { AppClient } from '@/api/client/AppClient';
import { useAppClient } from '@/api/client/useAppClient';
import type { CommunityFeedSorting } from '@/api/enums';
import { logger } from '@/services/logger';
import { community } from '@/text/table/community';
import { Toast } from '@/ui/Toast';

import { BATCH_PAGE_SIZE } from './feedCache';

interface FeedOptions {
  /** Without it, the posts of all the runner's spaces. */
  spaceId?: string;
  sorting: CommunityFeedSorting;
  skip: boolean;
}

type Feed = NonNullable<GetCommunityFeedQuery['getCommunityFeed']>;

const query = GetCommunityFeedDocument;
const FIRST_PAGE = { limit: BATCH_PAGE_SIZE, offset: 0 };

function tellOfFailure(error: unknown) {
  logger.error('PostFeed.useGetCommunityFeedQuery: Error fetching community feed', error);
  Toast.show({ type: 'error', text1: community.errors.posts });
}

/** The feed with the posts of a further page behind those it has; a page without any ends it. */
function withPage(feed: Feed, page: Feed | null | undefined): Feed {
  const held = new Set(feed.posts?.map(({ id }) => id));
  if (!page?.posts?.length) return { ...feed, hasMore: false };
  return { ...page, posts: [...(feed.posts ?? []), ...page.posts.filter(({ id }) => !held.has(id))] };
}

/** Puts the next page behind the stored feed, where every reader of it finds the post. */
async function loadNextPage(client: AppClient, variables: GetCommunityFeedQueryVariables): Promise<void> {
  const read = () => client.readQuery({ query, variables })?.getCommunityFeed;
  const offset = read()?.posts?.length ?? 0;
  const pagination = { limit: BATCH_PAGE_SIZE, offset };
  const { data } = await client.query({ query, variables: { ...variables, pagination }, fetchPolicy: 'no-cache' });
  const feed = read();
  if (!feed) return;
  // A refresh or a new post has moved the rest: this page would leave a gap, or begin too early.
  if (feed.posts?.length !== offset) return feed.hasMore ? loadNextPage(client, variables) : undefined;
  client.writeQuery({ query, variables, data: { getCommunityFeed: withPage(feed, data?.getCommunityFeed) } });
}

/** A feed in pages of twenty. All that are loaded stand in the cache as its first page, so returning to it shows them. */
export function usePostFeed({ spaceId, sorting, skip }: FeedOptions) {
  const client = useAppClient();
  const settings = useGetCommunitySettingsQuery({ fetchPolicy: 'cache-and-network' });
  const hideShareYourRunPosts = settings.data?.userProfile?.community?.settings?.hideShareYourRun ?? false;
  const variables = { pagination: FIRST_PAGE, spaceId, sorting, hideShareYourRunPosts };
  const { data, error } = useGetCommunityFeedQuery({
    variables,
    skip,
    fetchPolicy: 'cache-and-network',
    onError: tellOfFailure,
  });
  const feed = data?.getCommunityFeed;
  const [isRefreshing, setIsRefreshing] = useState(false);
  /** The feed whose next page is on its way. */
  const loading = useRef<string>(undefined);

  const loadMore = () => {
    const key = JSON.stringify(variables);
    if (!feed?.hasMore || isRefreshing || loading.current === key) return;
    loading.current = key;
    const end = () => {
      if (loading.current === key) loading.current = undefined;
    };
    loadNextPage(client, variables).then(end, (failure: unknown) => {
      end();
      tellOfFailure(failure);
    });
  };

  const refresh = async () => {
    setIsRefreshing(true);
    await client
      .query({ query, variables: { ...variables, refreshFeed: true }, fetchPolicy: 'network-only' })
      .catch(tellOfFailure);
    setIsRefreshing(false);
  };

  return {
    posts: feed?.posts ?? undefined,
    hasMore: !!feed?.hasMore,
    hasFailed: !!error && !feed,
    isRefreshing,
    loadMore,
    refresh,
  };
}
