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

const nameOf = ({ name }: { name?: string | null }) => withoutBoldMarkers(name ?? '');

/** A sentence with bold names. */
export function headlineOf(notification: Notification): string {
  const names = actorsOf(notification).map(nameOf);
  const isAboutComment = notification.parentContent?.__typename === 'CommunityComment';
  if (notification.__typename === 'CommunityReactionNotification') {
    const { communityReactionsDictionary: verbs, communityParentContentDictionary: nouns } = texts;
    const noun = isAboutComment ? nouns.CommunityComment : nouns.CommunityPost;
    // The server may know more reactions than this version of the app.
    const verb = verbs[notification.reaction ?? 'LIKE'] ?? verbs.LIKE;
    return texts.communityReactionNotification(names, verb, noun);
  }
  const { comment, post } = texts.communityReplyNotification;
  const [name = ''] = names;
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
