import { ReactToContentDocument } from '@/api';
import type { AppClient } from '@/api/client/AppClient';
import { type CommunityContentType, CommunityReaction } from '@/api/enums';
import { clock, type TimerId } from '@/platform/clock';
import { createListeners } from '@/platform/listeners';
import { logger } from '@/services/logger';
import { onSignOut } from '@/services/signOut';
import { community } from '@/text/table/community';

import { tellOfFailure } from '../content/gone';
import { updateReactionsCache } from './cache';

export interface LikedContent {
  contentId: string;
  contentType: CommunityContentType;
}

interface Change extends LikedContent {
  client: AppClient;
  /** What the runner wants, and what the server knows. */
  isLiked: boolean;
  isLikedOnServer: boolean;
  isSending: boolean;
  timer?: TimerId;
}

/** Taps that follow each other within this time are sent as one. */
const PAUSE_MS = 250;

/** What the cache doesn't know yet, by content. */
const changes = new Map<string, Change>();
const listeners = createListeners();

const keyOf = ({ contentId, contentType }: LikedContent) => `${contentType} ${contentId}`;

export const onLikesChange = (listener: () => void) => listeners.add(listener);

/** Undefined unless the runner has just changed it. */
export const wantedLike = (content: LikedContent): boolean | undefined => changes.get(keyOf(content))?.isLiked;

export const isSendingLike = (content: LikedContent): boolean => !!changes.get(keyOf(content))?.isSending;

/** Shows at once, wherever the content does. The row that was tapped may belong to something else when it is sent. */
export function setLiked(client: AppClient, { contentId, contentType }: LikedContent, isLiked: boolean): void {
  const key = keyOf({ contentId, contentType });
  const fresh = { client, contentId, contentType, isLiked, isLikedOnServer: !isLiked, isSending: false };
  const change: Change = changes.get(key) ?? fresh;
  changes.set(key, change);
  change.isLiked = isLiked;
  clock.clearTimeout(change.timer);
  // One request at a time, so that they can't overtake each other: the answer sees to what has changed meanwhile.
  if (!change.isSending) change.timer = clock.setTimeout(() => void sendLatest(change), PAUSE_MS);
  listeners.tell();
}

async function sendLatest(change: Change): Promise<void> {
  change.isSending = true;
  listeners.tell();
  while (change.isLiked !== change.isLikedOnServer) {
    const { isLiked } = change;
    if (await send(change)) change.isLikedOnServer = isLiked;
    else if (change.isLiked === isLiked) {
      void tellOfFailure(change.client, change, community.errors.reactions(change.contentType));
      break;
    }
  }
  change.isSending = false;
  // Screens hear of the cache's change a moment later than of this one.
  change.timer = clock.setTimeout(() => forget(change), 0);
}

async function send({ client, contentId, contentType, isLiked }: Change): Promise<boolean> {
  const reaction = isLiked ? CommunityReaction.Like : null;
  try {
    const variables = { contentId, contentType, reaction };
    const { data } = await client.mutate({ mutation: ReactToContentDocument, variables });
    if (!data?.reactToCommunityContent) throw new Error('The server has not taken the reaction');
    updateReactionsCache({ cache: client.cache, contentType, contentId, reaction });
    return true;
  } catch (error) {
    logger.error('ContentReactionControls: useOptimisticReactions: Error reacting to content', error);
    return false;
  }
}

function forget(change: Change): void {
  changes.delete(keyOf(change));
  listeners.tell();
}

onSignOut('likes', () => {
  changes.forEach((change) => {
    clock.clearTimeout(change.timer);
    // Ends the loop of one that is being sent.
    change.isLikedOnServer = change.isLiked;
  });
  changes.clear();
  listeners.tell();
});
