import { ROUTE_COMMUNITY_COMMENT, ROUTE_COMMUNITY_POST } from '@/services/routes';
import { strings } from '@/text';
import { withoutBoldMarkers } from '@/ui/AppText/convertBoldTextToNestedAppText';

import type { Notification } from '../../NotificationCentreProvider';

const texts = strings.notificationCentre;

type Parent = Notification['parentContent'];

/** Those who did it, the latest first. */
export const actorsOf = (notification: Notification) =>
  (notification.__typename === 'CommunityReactionNotification' ? notification.actors : [notification.actor])?.filter(
    (actor) => actor != null,
  ) ?? [];

/** Whoever has deleted their account has no name any more. */
const nameOf = (actor: { name?: string | null } = {}) =>
  withoutBoldMarkers(actor.name || strings.signUpScreen.defaultUsername);

/** A sentence with bold names. */
export function headlineOf(notification: Notification): string {
  const [first, ...others] = actorsOf(notification);
  const name = nameOf(first);
  const isAboutComment = notification.parentContent?.__typename === 'CommunityComment';
  if (notification.__typename === 'CommunityReactionNotification') {
    const { communityReactionsDictionary: verbs, communityParentContentDictionary: nouns } = texts;
    const noun = isAboutComment ? nouns.CommunityComment : nouns.CommunityPost;
    // The server may know more reactions than this version of the app.
    const verb = verbs[notification.reaction ?? 'LIKE'] ?? verbs.LIKE;
    return texts.communityReactionNotification([name, ...others.map(nameOf)], verb, noun);
  }
  const { comment, post } = texts.communityReplyNotification;
  return isAboutComment ? comment(name, withoutBoldMarkers(notification.content?.content ?? '')) : post(name);
}

const openPost = (postId: string) => ({ screen: ROUTE_COMMUNITY_POST, params: { postId } }) as const;
const openComment = (commentId: string) => ({ screen: ROUTE_COMMUNITY_COMMENT, params: { commentId } }) as const;

/** Where a press leads: to the post, or to the comment with what stands below it. Nowhere once that is gone. */
export function targetOf({ __typename: kind, parentContent: parent }: Notification) {
  if (!parent) return undefined;
  if (parent.__typename === 'CommunityPost') return openPost(parent.id);
  if (kind === 'CommunityReplyNotification') return openComment(parent.id);
  if (!parent.parentId) return undefined;
  return parent.parentType === 'COMMENT' ? openComment(parent.parentId) : openPost(parent.parentId);
}

export const getParentContentPreviewText = (parent: Parent) =>
  parent?.__typename === 'CommunityPost' ? parent.title : parent?.content;

export const getParentContentPreviewImage = (parent: Parent): string | undefined =>
  (parent?.__typename === 'CommunityPost' ? parent.images?.[0] : parent?.image)?.variants?.ORIGINAL ?? undefined;
