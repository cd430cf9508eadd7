import type { CommunityProfileBadge, CommunityReaction } from '../../src/api/enums.ts';
import type { CreateCommunityCommentInput, CreateCommunityPostInput } from '../../src/api/generated/types.ts';
import { MOST_PICTURES } from '../../src/api/limits.ts';
import type { RunnerContext } from '../context.ts';
import { logins } from '../identity/logins.ts';
import { tellAuthor } from '../notification/push.ts';
import { Refusal } from '../refusal.ts';
import { type Row, table } from '../store.ts';
import {
  badges,
  type Comment,
  comments,
  contentOrFail,
  flags,
  followOf,
  follows,
  hasBadge,
  opened,
  pairId,
  type Post,
  posts,
  reactions,
  reports,
  type Space,
  spaceOrFail,
  spaces,
} from './content.ts';
import { leadOwnFeeds } from './feed.ts';

const MOST_PINNED = 3;
const MAX_WRONG_CODES_AN_HOUR = 10;
const HOUR = 3_600_000;

export function createPost(context: RunnerContext, input: CreateCommunityPostInput): Post {
  if ((input.imageKeys?.length ?? 0) > MOST_PICTURES) throw new Refusal(`A post has up to ${MOST_PICTURES} pictures`);
  const post = posts(context).put({
    id: context.newId(),
    runner: context.runner,
    parent: spaceOrFail(context, input.spaceId).id,
    title: input.title ?? '',
    content: input.content ?? '',
    imageKeys: input.imageKeys ?? [],
    tags: input.tags ?? [],
    createdOn: context.now(),
  });
  leadOwnFeeds(context, post);
  return post;
}

export function createComment(context: RunnerContext, input: CreateCommunityCommentInput): Comment {
  const parent = contentOrFail(context, input.parentId);
  tellAuthor(context, parent.id, 'commented on');
  return comments(context).put({
    id: context.newId(),
    runner: context.runner,
    parent: parent.id,
    post: 'post' in parent ? parent.post : parent.id,
    content: input.content ?? '',
    imageKey: input.imageKey ?? null,
    createdOn: context.now(),
  });
}

/** One reaction for each runner; none takes it back. */
export function react(context: RunnerContext, content: string, reaction: CommunityReaction | null) {
  const id = pairId(context.runner, contentOrFail(context, content).id);
  if (!reaction) return reactions(context).remove(id);
  if (!reactions(context).get(id)) tellAuthor(context, content, 'liked');
  reactions(context).put({ id, runner: context.runner, parent: content, reaction, createdOn: context.now() });
}

/** Authors remove what is theirs, with all that stands below it. */
export function removeContent(context: RunnerContext, id: string) {
  const content = posts(context).get(id) ?? comments(context).get(id);
  if (content?.runner !== context.runner) throw new Refusal(`Not Authorized to access "${id}"`);
  removeTree(context, id);
}

function removeTree(context: RunnerContext, id: string) {
  for (const reply of comments(context).ofParent(id)) removeTree(context, reply.id);
  for (const reaction of reactions(context).ofParent(id)) reactions(context).remove(reaction.id);
  posts(context).remove(id);
  comments(context).remove(id);
}

/** Answers false when the space has all the pinned posts that it may have. */
export function pinPost(context: RunnerContext, id: string, pinned: boolean): boolean {
  const post = posts(context).get(id);
  if (!post || !hasBadge(context, post.parent)) throw new Refusal(`Not Authorized to access "${id}"`);
  const others = posts(context)
    .ofParent(post.parent)
    .filter((other) => other.pinned && other.id !== id);
  if (pinned && others.length >= MOST_PINNED) return false;
  posts(context).change(id, { pinned });
  return true;
}

export function followSpace(context: RunnerContext, space: string) {
  const { id } = spaceOrFail(context, space);
  const { runner } = context;
  if (!followOf(context, id)) follows(context).put({ id: pairId(runner, id), runner, parent: id, pinned: false });
}

interface WrongCodes extends Row {
  times: number[];
}

const wrongCodes = table<WrongCodes>('community_wrong_codes');

/** The private space with this code, which the runner may enter from now on. Too many wrong ones are refused. */
export function openSpace(context: RunnerContext, code: string): Space | undefined {
  const { runner, now } = context;
  const lastHour = (wrongCodes(context).get(runner)?.times ?? []).filter((time) => time > now() - HOUR);
  if (lastHour.length >= MAX_WRONG_CODES_AN_HOUR) throw new Refusal('Too many wrong codes, please try again later');
  const space = spaces(context)
    .all()
    .find((each) => each.code?.toLowerCase() === code.trim().toLowerCase());
  if (space) opened(context).put({ id: pairId(runner, space.id), runner });
  else wrongCodes(context).put({ id: runner, runner, times: [...lastHour, now()] });
  return space;
}

export const unfollowSpace = (context: RunnerContext, space: string) =>
  follows(context).remove(pairId(context.runner, space));

export function pinSpace(context: RunnerContext, space: string, pinned: boolean) {
  followSpace(context, space);
  follows(context).change(pairId(context.runner, space), { pinned });
}

/** Answers false when the runner has reported it before. Reported content is hidden at once, a person isn't. */
export function report(context: RunnerContext, target: string, type: string, reason?: string | null): boolean {
  const isPerson = logins(context).get(target) !== undefined;
  if (!isPerson && !posts(context).get(target) && !comments(context).get(target)) {
    throw new Refusal(`"${target}" can't be reported`);
  }
  refuseOneself(context, target);
  const id = pairId(context.runner, isPerson ? `person_${target}` : target);
  if (reports(context).get(id)) return false;
  reports(context).put({ id, runner: context.runner, target, type, reason });
  return true;
}

export function block(context: RunnerContext, person: string) {
  refuseOneself(context, person);
  if (!logins(context).get(person)) throw new Refusal(`No runner "${person}"`);
  const id = pairId(context.runner, person);
  reports(context).put({ id, runner: context.runner, target: person, type: 'BLOCKED' });
}

function refuseOneself({ runner }: RunnerContext, target: string) {
  if (target === runner) throw new Refusal(`"${target}" can't be reported or blocked`);
}

export function giveBadge(context: RunnerContext, space: string | null, badge: CommunityProfileBadge) {
  const { runner } = context;
  badges(context).put({ id: pairId(runner, space ?? 'everywhere'), runner, space, badge });
}

export function setFlags(context: RunnerContext, fields: { featureTourComplete?: boolean; onboarded?: boolean }) {
  const { runner } = context;
  flags(context).put({ ...flags(context).get(runner), ...fields, id: runner, runner });
}
