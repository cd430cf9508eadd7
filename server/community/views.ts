import type { CommunityReaction } from '../../src/api/enums.ts';
import { pictureAddress, profileOf } from '../account/profiles.ts';
import type { RunnerContext } from '../context.ts';
import { pageAfter } from '../cursor.ts';
import { sizeOfPicture } from '../http/pictures.ts';
import { artworkKey, photoOf } from '../sample/pictures.ts';
import {
  badges,
  type Comment,
  comments,
  followOf,
  follows,
  isVisible,
  pairId,
  type Post,
  posts,
  reactions,
  type Space,
  spaces,
  visibleComments,
} from './content.ts';

export function profileView(context: RunnerContext, runner: string) {
  const { id, name, picture } = profileOf(context, runner);
  return {
    id,
    name,
    profileImageUrl: pictureAddress(context, picture),
    badges: badges(context)
      .ofRunner(runner)
      .map(({ space, badge }) => ({ spaceId: space, badge })),
  };
}

export function spaceView(context: RunnerContext, space: Space) {
  const { id, name, type, info, createdAt, city, country, date, picture } = space;
  return {
    id,
    name,
    type,
    info,
    createdAt,
    city,
    country,
    date,
    iconUri: pictureAddress(context, artworkKey(`${picture}-icon`)),
    backgroundImageUri: pictureAddress(context, artworkKey(picture)),
    membersCount: space.otherMembers + follows(context).ofParent(id).length,
    followingStatus: followingView(context, id),
  };
}

export function followingView(context: RunnerContext, space: string) {
  const follow = followOf(context, space);
  return { isFollowing: follow !== undefined, isPinned: follow?.pinned ?? false };
}

/** An uploaded picture is its own variants: this server doesn't shrink any. */
function imageView(context: RunnerContext, key: string) {
  const photo = photoOf(key);
  const { THUMBNAIL, ORIGINAL, TWO_X, THREE_X } = photo?.variants ?? {};
  const uri = (file = key) => `${context.address}/pictures/${file}`;
  return {
    s3Key: key,
    variants: { THUMBNAIL: uri(THUMBNAIL), ORIGINAL: uri(ORIGINAL), TWO_X: uri(TWO_X), THREE_X: uri(THREE_X) },
    dimensions: photo?.dimensions ?? sizeOfPicture(context, key),
  };
}

export function postView(context: RunnerContext, post: Post) {
  const { id, title, content, createdOn, imageKeys } = post;
  return {
    id,
    title,
    content,
    createdOn,
    updatedOn: createdOn,
    space: spaceView(context, spaces(context).get(post.parent)!),
    author: profileView(context, post.runner),
    images: imageKeys.map((key) => imageView(context, key)),
  };
}

export function commentView(context: RunnerContext, comment: Comment) {
  const { id, content, createdOn, imageKey, parent } = comment;
  return {
    id,
    content,
    createdOn,
    updatedOn: createdOn,
    space: spaceView(context, spaces(context).get(posts(context).get(comment.post)!.parent)!),
    author: profileView(context, comment.runner),
    image: imageKey ? imageView(context, imageKey) : null,
    parentId: parent,
    parentType: posts(context).get(parent) ? ('POST' as const) : ('COMMENT' as const),
  };
}

/** How often each reaction was given, the number of answers and the reader's own reaction. */
export function reactionsView(context: RunnerContext, id: string) {
  const given = reactions(context).ofParent(id);
  const count = (reaction: CommunityReaction) => given.filter((each) => each.reaction === reaction).length;
  return {
    reactions: {
      like: count('LIKE'),
      love: count('LOVE'),
      laugh: count('LAUGH'),
      wow: count('WOW'),
      sad: count('SAD'),
      angry: count('ANGRY'),
      comments: answerCount(context, id),
    },
    currentReaction: reactions(context).get(pairId(context.runner, id))?.reaction ?? null,
  };
}

/** A post's comments, or a comment's replies. */
export const answerCount = (context: RunnerContext, id: string): number => visibleComments(context, id).length;

/** Newest first. */
export function commentPage(
  context: RunnerContext,
  parent: string,
  { limit, cursor }: { limit: number; cursor?: string | null },
) {
  const all = visibleComments(context, parent).toSorted((a, b) => b.createdOn - a.createdOn);
  const { items, next } = pageAfter(all, limit, cursor);
  return {
    comments: items.map((comment) => ({ ...commentView(context, comment), ...reactionsView(context, comment.id) })),
    errors: [],
    nextCursor: next,
  };
}

/** A post or comment that still exists and that the reader hasn't hidden. */
export function contentView(context: RunnerContext, id: string) {
  const post = posts(context).get(id);
  if (post && isVisible(context, post)) return { __typename: 'CommunityPost' as const, ...postView(context, post) };
  const comment = comments(context).get(id);
  if (!comment || !isVisible(context, comment)) return null;
  return { __typename: 'CommunityComment' as const, ...commentView(context, comment) };
}
