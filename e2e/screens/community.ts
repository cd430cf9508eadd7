import * as route from '../../src/services/routes/names.ts';
import { type ParamsHelp, screen, type ScreenEntry } from './entry.ts';

type Situation = Omit<ScreenEntry, 'route' | 'params'>;

const tab: Pick<Situation, 'as' | 'stacks'> = {
  as: 'ana',
  stacks: [route.ROUTE_SECURE_ROOT, route.ROUTE_COMMUNITY_TAB],
};

const feed = (entry: Situation) => screen(route.ROUTE_COMMUNITY_FEED, { ...tab, ...entry });

interface Post {
  id: string;
  title: string;
  author: { name: string };
  images: unknown[];
  reactions: { comments: number };
}

/** The first post of the runner's feed that is like this. */
export const postThat =
  (isMeant: (post: Post) => boolean) =>
  async ({ ask }: Pick<ParamsHelp, 'ask'>) => {
    const { feed: page } = await ask<{ feed: { posts: Post[] } }>(
      `{ feed: getCommunityFeed(pagination: { limit: 200, offset: 0 }, sorting: RECENT) {
        posts { id title author { name } images { s3Key } reactions { comments } } } }`,
    );
    return { postId: page.posts.find(isMeant)!.id };
  };

export const community = {
  feed: feed({ shows: { button: /like/ } }),
};
