import type {
  CommunityPostTag,
  CommunityProfileBadge,
  CommunityReaction,
  CommunitySpaceType,
} from '../../src/api/enums.ts';
import type { Context, RunnerContext } from '../context.ts';
import { logins } from '../identity/logins.ts';
import { Refusal } from '../refusal.ts';
import { type Row, table } from '../store.ts';

export interface Space extends Row {
  name: string;
  type: CommunitySpaceType;
  info: string;
  createdAt: number;
  city?: string;
  country?: string;
  date?: string;
  /** The name of its artwork. */
  picture: string;
  /** Followers from before this world began. */
  otherMembers: number;
  /** Only those who know it may join. */
  code?: string;
  /** Where runs land that are shared with the community. */
  takesSharedRuns?: boolean;
}

/** A post's parent is its space. */
export interface Post extends Row {
  runner: string;
  parent: string;
  title: string;
  content: string;
  imageKeys: string[];
  tags: CommunityPostTag[];
  createdOn: number;
  pinned?: boolean;
}

/** A comment's parent is a post, a reply's parent a comment. */
export interface Comment extends Row {
  runner: string;
  parent: string;
  /** The post under which it stands, however deep. */
  post: string;
  content: string;
  imageKey: string | null;
  createdOn: number;
}

interface Reaction extends Row {
  runner: string;
  parent: string;
  reaction: CommunityReaction;
  createdOn: number;
}

interface Follow extends Row {
  runner: string;
  parent: string;
  pinned: boolean;
}

interface Badge extends Row {
  runner: string;
  /** Without one it counts in all spaces. */
  space: string | null;
  badge: CommunityProfileBadge;
}

/** What a runner has been through in the community. */
interface Flags extends Row {
  featureTourComplete?: boolean;
  onboarded?: boolean;
}

/** What a runner has reported or blocked. */
interface Report extends Row {
  runner: string;
  target: string;
  type: string;
  reason?: string | null;
}

export const spaces = table<Space>('community_spaces');
export const posts = table<Post>('community_posts');
export const comments = table<Comment>('community_comments');
export const reactions = table<Reaction>('community_reactions');
export const follows = table<Follow>('community_follows');
export const badges = table<Badge>('community_badges');
export const reports = table<Report>('community_reports');
export const flags = table<Flags>('community_flags');
/** Private spaces whose code a runner has entered. */
export const opened = table<Row>('community_opened_spaces');

/** The key of a fact that a runner holds about something. */
export const pairId = (runner: string, thing: string) => `${runner}_${thing}`;

export const followOf = ({ store, runner }: RunnerContext, space: string) =>
  follows({ store }).get(pairId(runner, space));

/** Whether a runner has reported this content, or blocked this person. */
export const hasRejected = ({ store }: Context, runner: string, thing: string) =>
  reports({ store }).get(pairId(runner, thing)) !== undefined;

/**
 * Hides closed spaces, people who have left, what the runner has rejected and who has blocked the runner, each with all
 * that stands below. Who looks after a space still sees the posts of those who have blocked them.
 */
export function isVisible(context: RunnerContext, content: Post | Comment): boolean {
  const { id, runner, parent } = content;
  const post = 'post' in content ? posts(context).get(content.post) : content;
  const space = post && spaces(context).get(post.parent);
  if (!space || !canEnter(context, space) || !logins(context).get(runner)) return false;
  if (hasRejected(context, context.runner, id) || hasRejected(context, context.runner, runner)) return false;
  if (hasRejected(context, runner, context.runner) && !hasBadge(context, space.id)) return false;
  if (content === post) return true;
  const above = contentOf(context, parent);
  return above !== undefined && isVisible(context, above);
}

const contentOf = (context: RunnerContext, id: string): Post | Comment | undefined =>
  posts(context).get(id) ?? comments(context).get(id);

export function contentOrFail(context: RunnerContext, id: string): Post | Comment {
  const content = contentOf(context, id);
  if (!content || !isVisible(context, content)) throw new Refusal(`No post or comment "${id}"`);
  return content;
}

export const visibleComments = (context: RunnerContext, parent: string) =>
  comments(context)
    .ofParent(parent)
    .filter((comment) => isVisible(context, comment));

export const hasBadge = (context: RunnerContext, space: string) =>
  badges(context)
    .ofRunner(context.runner)
    .some((badge) => !badge.space || badge.space === space);

/** A private space is open to its followers and to those who have entered its code. */
export function canEnter(context: RunnerContext, { id, code }: Space): boolean {
  return !code || Boolean(followOf(context, id) ?? opened(context).get(pairId(context.runner, id)));
}

export function spaceOrFail(context: RunnerContext, id: string): Space {
  const space = spaces(context).get(id);
  if (!space || !canEnter(context, space)) throw new Refusal(`No space "${id}"`);
  return space;
}
