import type { ApolloCache, Reference } from '@apollo/client';

import {
  CommunityPostWithReactionsFragmentDoc,
  GetCommunityFeedDocument,
  type GetCommunityFeedQuery,
  type GetCommunityFeedQueryVariables,
} from '@/api';
import type { AppClient } from '@/api/client/AppClient';
import { logger } from '@/services/logger';

export const BATCH_PAGE_SIZE = 20;

type Feed = NonNullable<GetCommunityFeedQuery['getCommunityFeed']>;
type Posts = readonly Reference[];

interface ListEdits {
  /** Without a space it is the feed of all the runner's spaces. */
  feed?: (posts: Posts, spaceId: string | undefined) => Posts;
  pinned?: (posts: Posts, spaceId: string) => Posts;
}

/** The arguments that a list was asked for with, as the cache notes them behind the field's name. */
const argumentsOf = (storeFieldName: string): Partial<GetCommunityFeedQueryVariables> => {
  const json = storeFieldName.slice(storeFieldName.indexOf('{')).replace(/\)$/, '');
  return json.startsWith('{') ? JSON.parse(json) : {};
};

/** Edits every stored feed and every stored list of pinned posts, on whichever screen it shows. */
export function editPostLists(cache: ApolloCache, { feed, pinned }: ListEdits): void {
  cache.modify({
    fields: {
      getCommunityFeed(list, { storeFieldName }) {
        if (!feed || !list?.posts) return list;
        return { ...list, posts: feed(list.posts, argumentsOf(storeFieldName).spaceId ?? undefined) };
      },
      getCommunityPinnedPosts(list, { storeFieldName }) {
        const { spaceId } = argumentsOf(storeFieldName);
        if (!pinned || !spaceId || !list?.posts) return list;
        return { ...list, posts: pinned(list.posts, spaceId) };
      },
    },
  });
}

/**
 * Puts a further page behind a feed; one without any posts ends it. Only the new posts are written: the whole list would
 * take longer with each page, while the runner scrolls.
 */
export function addPageToFeed(
  cache: ApolloCache,
  { spaceId, sorting, pagination }: GetCommunityFeedQueryVariables,
  page: Feed | null | undefined,
): void {
  const isThisFeed = (feed: Partial<GetCommunityFeedQueryVariables>) =>
    (feed.spaceId ?? undefined) === (spaceId ?? undefined) &&
    feed.sorting === sorting &&
    feed.pagination?.offset === pagination.offset &&
    feed.pagination?.limit === pagination.limit;

  cache.batch({
    update() {
      const fragment = { fragment: CommunityPostWithReactionsFragmentDoc, fragmentName: 'CommunityPostWithReactions' };
      const added = page?.posts?.flatMap((data) => cache.writeFragment({ ...fragment, data }) ?? []) ?? [];
      cache.modify({
        fields: {
          getCommunityFeed(feed, { storeFieldName }) {
            if (!isThisFeed(argumentsOf(storeFieldName))) return feed;
            if (!page || !added.length) return { ...feed, hasMore: false };
            const held = new Set((feed.posts as Posts).map(({ __ref }) => __ref));
            const posts = [...feed.posts, ...added.filter(({ __ref }) => !held.has(__ref))];
            return { ...feed, posts, errors: page.errors, hasMore: page.hasMore };
          },
        },
      });
    },
  });
}

/** Asks again for a feed, as far as it has been read: nobody loses their place. */
export async function refetchFeed(client: AppClient, variables: GetCommunityFeedQueryVariables): Promise<void> {
  const query = GetCommunityFeedDocument;
  const held = client.readQuery({ query, variables, optimistic: true })?.getCommunityFeed?.posts?.length ?? 0;
  const pagination = { offset: 0, limit: Math.max(held, BATCH_PAGE_SIZE) };
  const { data } = await client.query({ query, variables: { ...variables, pagination }, fetchPolicy: 'no-cache' });
  if (data?.getCommunityFeed) client.writeQuery({ query, variables, data });
}

/** Those on open screens. */
export async function refetchFeeds(client: AppClient): Promise<void> {
  const open = [...client.getObservableQueries('active')].filter(({ queryName }) => queryName === 'GetCommunityFeed');
  await Promise.all(
    open.map(({ variables }) =>
      refetchFeed(client, variables as GetCommunityFeedQueryVariables).catch((error: unknown) =>
        logger.info('Could not refresh a community feed', error),
      ),
    ),
  );
}
