import type { CommunityReaction } from '@/api/enums';

import { openingName } from '../words';

export const notificationCentre = {
  title: 'Notifications',
  emptyTitle: "You're all caught up 🎉",
  emptyMessage: 'Notifications from the Kelvo community will show up here',
  endOfFeedMessage: "You're all caught up 🎉",
  notificationCount: (count: number) => (count > 99 ? '99+' : count),
  communityReactionNotification: (names: readonly string[], verb: string, noun: string) => {
    const [first = '', second] = names.map(openingName);
    if (names.length > 2) return `**${first}, ${second}** and ${names.length - 2} others ${verb} your ${noun}`;
    return `${second === undefined ? `**${first}**` : `**${first}** and **${second}**`} ${verb} your ${noun}`;
  },
  communityReplyNotification: {
    comment: (name: string, text?: string | null) =>
      `**${openingName(name)}** replied to your comment${text ? `: ${text}` : ''}`,
    post: (name: string) => `**${openingName(name)}** commented on your post`,
  },
  communityReactionsDictionary: {
    LIKE: 'liked',
    LOVE: 'loved',
    ANGRY: 'angry reacted',
    LAUGH: 'laughed',
    SAD: 'sad reacted',
    WOW: 'wow reacted',
  } satisfies Record<CommunityReaction, string>,
  communityParentContentDictionary: { CommunityComment: 'comment', CommunityPost: 'post' },
};
