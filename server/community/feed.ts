import type { CommunityFeedSorting } from '../../src/api/enums.ts';
import type { RunnerContext } from '../context.ts';
import type { Store } from '../store.ts';
import { follows, isVisible, type Post, posts, reactions } from './content.ts';
import { answerCount } from './views.ts';

interface FeedQuery {
  pagination: { limit: number; offset?: number | null };
  spaceId?: string | null;
  refreshFeed?: boolean | null;
  sorting?: CommunityFeedSorting | null;
  hideShareYourRunPosts?: boolean | null;
}

const HOUR = 3_600_000;

/** A feed keeps its order until it is refreshed, or its pages would repeat posts. */
const orders = new WeakMap<Store, Map<string, string[]>>();

export function feedPage(context: RunnerContext, query: FeedQuery): { page: Post[]; hasMore: boolean } {
  const { pagination, spaceId, refreshFeed, sorting, hideShareYourRunPosts } = query;
  const kept = orders.get(context.store) ?? new Map<string, string[]>();
  orders.set(context.store, kept);
  const key = [context.runner, spaceId, sorting, hideShareYourRunPosts].join(' ');
  const offset = pagination.offset ?? 0;
  if (refreshFeed || offset === 0 || !kept.has(key))
    kept.set(
      key,
      sortedPosts(context, query).map(({ id }) => id),
    );

  const all = kept
    .get(key)!
    .map((id) => posts(context).get(id))
    .filter((post): post is Post => post !== undefined && isVisible(context, post))
    // They stand above their space's own feed.
    .filter(({ pinned }) => !(spaceId && pinned));
  return { page: all.slice(offset, offset + pagination.limit), hasMore: offset + pagination.limit < all.length };
}

/** Its author sees a new post on top at once, however the feed is sorted: the next pages follow on from that. */
export function leadOwnFeeds({ store }: RunnerContext, { id, runner, parent }: Post): void {
  for (const [key, order] of orders.get(store) ?? []) {
    const [reader, spaceId] = key.split(' ');
    if (reader === runner && (!spaceId || spaceId === parent)) order.unshift(id);
  }
}

function sortedPosts(context: RunnerContext, { spaceId, sorting, hideShareYourRunPosts }: FeedQuery): Post[] {
  const from = spaceId
    ? [spaceId]
    : follows(context)
        .ofRunner(context.runner)
        .map(({ parent }) => parent);
  const list = from
    .flatMap((id) => posts(context).ofParent(id))
    .filter((post) => isVisible(context, post) && !(hideShareYourRunPosts && post.tags.includes('SHARE_YOUR_RUN')));
  const score = scoreBy(context, sorting ?? 'RECENT');
  return list
    .map((post) => ({ post, value: score(post) }))
    .sort((a, b) => b.value - a.value || b.post.createdOn - a.post.createdOn)
    .map(({ post }) => post);
}

function scoreBy(context: RunnerContext, sorting: CommunityFeedSorting): (post: Post) => number {
  if (sorting === 'RECENT') return ({ createdOn }) => createdOn;
  const given = ({ id }: Post) => reactions(context).ofParent(id).length;
  if (sorting === 'TOP') return (post) => given(post) + answerCount(context, post.id);
  return (post) => {
    const hours = (context.now() - post.createdOn) / HOUR;
    return (given(post) + 2 * answerCount(context, post.id)) / (hours + 2) ** 1.5;
  };
}
