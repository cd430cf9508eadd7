import type { ApolloCache, Reference } from '@apollo/client';

import type { CommunityPostWithReactionsFragment } from '@/api';
import type { CommunityContentType, CommunityReaction } from '@/api/enums';

/** The cache holds the same thing once for each form that it was asked for in. */
const FORMS = {
  POST: ['CommunityPostWithReactions', 'CommunityPostWithReactionsAndComments'],
  COMMENT: ['CommunityCommentWithReactions', 'CommunityCommentWithReactionsAndReplies'],
} as const;

interface ReactionsUpdate {
  cache: ApolloCache;
  contentType: CommunityContentType;
  contentId: string;
  reaction?: CommunityReaction | null;
  /** "comments" counts one more answer and leaves the runner's own reaction alone. */
  reactionsKey?: 'like' | 'comments';
}

interface Page {
  comments: readonly Reference[];
}

type Counts = Record<string, unknown> | null;

const raise = (counts: Counts, key: string, by: number): Counts =>
  counts && { ...counts, [key]: Math.max(0, Number(counts[key] ?? 0) + by) };

/** Changes a reaction, or the number of answers, wherever the post or comment shows. */
export function updateReactionsCache({
  cache,
  contentType,
  contentId,
  reaction = null,
  reactionsKey = 'like',
}: ReactionsUpdate): void {
  if (reactionsKey === 'comments') return changeAnswerCount(cache, contentType, contentId, 1);
  for (const __typename of FORMS[contentType]) {
    const id = cache.identify({ __typename, id: contentId });
    // A refetch may have brought the change already.
    let isNew = false;
    cache.modify({ id, fields: { currentReaction: (old) => ((isNew = old !== reaction), reaction) } });
    if (isNew) cache.modify({ id, fields: { reactions: (counts) => raise(counts, 'like', reaction ? 1 : -1) } });
  }
}

function changeAnswerCount(cache: ApolloCache, contentType: CommunityContentType, contentId: string, by: number) {
  for (const __typename of FORMS[contentType]) {
    const id = cache.identify({ __typename, id: contentId });
    cache.modify({ id, fields: { reactions: (counts) => raise(counts, 'comments', by) } });
  }
}

type Answer = Pick<CommunityPostWithReactionsFragment, 'reactions' | 'currentReaction'>;

/** Brings the card that lists show in step with what the server has just said of the same thing, or takes it away. */
export function updateCard(
  cache: ApolloCache,
  contentType: CommunityContentType,
  contentId: string,
  answer: Answer | null,
): void {
  const id = cache.identify({ __typename: FORMS[contentType][0], id: contentId });
  // Lists leave out what isn't there.
  if (!answer) cache.evict({ id });
  else
    cache.modify({ id, fields: { reactions: () => answer.reactions, currentReaction: () => answer.currentReaction } });
}

interface DeletedComment {
  id: string;
  parentId: string | null;
  parentType: CommunityContentType | null;
}

/** Takes a comment or reply from its list, and lowers the count on every card of what it answered. */
export function removeCommentFromCache(cache: ApolloCache, { id, parentId, parentType }: DeletedComment): void {
  if (!parentId || !parentType) return;
  const deleted = cache.identify({ __typename: 'CommunityCommentWithReactions', id });
  const withoutIt = (page: Page | null) =>
    page && { ...page, comments: page.comments.filter(({ __ref }) => __ref !== deleted) };
  // A post has only the first of these fields, a comment only the second.
  cache.modify({
    id: cache.identify({ __typename: FORMS[parentType][1], id: parentId }),
    fields: { comments: (page) => withoutIt(page), replies: (page) => withoutIt(page) },
  });
  changeAnswerCount(cache, parentType, parentId, -1);
}
