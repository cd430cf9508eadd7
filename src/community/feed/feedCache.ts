import type { ApolloCache, Reference } from '@apollo/client';

import { GetCommunityFeedDocument, type GetCommunityFeedQueryVariables } from '@/api';
import type { AppClient } from '@/api/client/AppClient';
import { logger } from '@/services/logger';

export const BATCH_PAGE_SIZE = 20;

type Posts = readonly Reference[];

interface ListEdits {
  /** Without a space it is the feed of all the runner's spaces. */
  feed?: (posts: Posts, spaceId: string | undefined) => Posts;
  pinned?: (posts: Posts, spaceId: string) => Posts;
}

/** The arguments that a list was asked for with, as the cache notes them behind the field's name. */
const argumentsOf = (storeFieldName: string): { spaceId?: string } => {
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

/** Asks again for the feeds on open screens, as far as they have been read: nobody loses their place. */
export async function refetchFeeds(client: AppClient): Promise<void> {
  const query = GetCommunityFeedDocument;
  const open = [...client.getObservableQueries('active')].filter(({ queryName }) => queryName === 'GetCommunityFeed');
  await Promise.all(
    open.map(async (feed) => {
      const variables = feed.variables as GetCommunityFeedQueryVariables;
      const held = client.readQuery({ query, variables })?.getCommunityFeed?.posts?.length ?? 0;
      const pagination = { offset: 0, limit: Math.max(held, BATCH_PAGE_SIZE) };
      try {
        const { data } = await client.query({
          query,
          variables: { ...variables, pagination },
          fetchPolicy: 'no-cache',
        });
        if (data?.getCommunityFeed) client.writeQuery({ query, variables, data });
      } catch (error) {
        logger.info('Could not refresh a community feed', error);
      }
    }),
  );
}
