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

/** The newest post of the runner's feed that is like this. */
export const postThat =
  (isMeant: (post: Post) => boolean) =>
  async ({ ask }: Pick<ParamsHelp, 'ask'>) => {
    const { feed: page } = await ask<{ feed: { posts: Post[] } }>(
      `{ feed: getCommunityFeed(pagination: { limit: 200, offset: 0 }, sorting: RECENT) {
        posts { id title author { name } images { s3Key } reactions { comments } } } }`,
    );
    return { postId: page.posts.find(isMeant)!.id };
  };

export const postTitled = (title: string) => postThat((post) => post.title === title);

const post = (title: string, entry: Situation) =>
  screen(route.ROUTE_COMMUNITY_POST, { ...tab, params: postTitled(title), ...entry });

/** The last comment under a post is its first one. */
const firstCommentOn =
  (title: string) =>
  async ({ ask }: Pick<ParamsHelp, 'ask'>) => {
    const { postId } = await postTitled(title)({ ask });
    const { found } = await ask<{ found: { comments: { comments: { id: string }[] } } }>(
      `{ found: getCommunityPostById(postId: "${postId}", commentsPagination: { limit: 50 }) { comments { comments { id } } } }`,
    );
    return { commentId: found.comments.comments.at(-1)!.id };
  };

const comment = (title: string, entry: Situation) =>
  screen(route.ROUTE_COMMUNITY_COMMENT, { ...tab, params: firstCommentOn(title), ...entry });

const openMenu = { press: { button: 'More actions' } } as const;
const EASY_RUNS = 'How do you keep easy runs easy?';
const LONGEST = 'My longest run so far';

export const community = {
  feed: feed({ shows: { button: /like/ } }),
  feedWithPictures: feed({
    flags: { allow_multiple_photos: true, community_image_gesture_modal: true },
    shows: { button: /like/ },
  }),
  loading: feed({ faults: [{ operation: 'GetCommunityFeed', delay: 60_000 }], shows: { text: 'Explore All' } }),
  failed: feed({
    faults: [{ operation: 'GetCommunityFeed', status: 500 }],
    shows: { text: 'Failed to load posts' },
  }),
  noSpaces: feed({ as: 'tenk', shows: { button: 'Explore Spaces' } }),
  tour: feed({ as: 'classic', leadsTo: route.ROUTE_COMMUNITY_FEATURE_TOUR, shows: { button: 'Next' } }),
  post: post(EASY_RUNS, { shows: { text: /warming up/ } }),
  postWithPictures: post(LONGEST, {
    flags: { allow_multiple_photos: true, community_image_gesture_modal: true },
    shows: { text: /That’s how it’s done/ },
  }),
  picture: post(LONGEST, {
    flags: { allow_multiple_photos: true, community_image_gesture_modal: true },
    steps: [{ press: { button: 'Picture' } }],
    shows: { button: 'Close' },
  }),
  noComments: post('What a view', { shows: { text: /get the conversation started/ } }),
  noPost: screen(route.ROUTE_COMMUNITY_POST, {
    ...tab,
    params: { postId: 'gone' },
    shows: { button: 'Go to feed' },
  }),
  comment: comment(EASY_RUNS, { shows: { text: /Stealing this/ } }),
  menu: post(EASY_RUNS, { steps: [openMenu], shows: { text: 'Report Grace' } }),
  ownMenu: post(LONGEST, { steps: [openMenu], shows: { text: 'Delete Post' } }),
  report: post(EASY_RUNS, {
    steps: [openMenu, { press: { text: 'Report Post' } }],
    shows: { text: 'Abuse and Harassment' },
  }),
  reported: post(EASY_RUNS, {
    steps: [openMenu, { press: { text: 'Report Post' } }, { press: { text: 'Spam' } }, { press: { button: 'Submit' } }],
    shows: { button: 'Done' },
  }),
};
