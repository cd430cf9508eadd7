import type { CommunityReaction } from '../../src/api/enums.ts';
import { type Comment, comments, hasRejected, isVisible, posts, reactions } from '../community/content.ts';
import { commentView, contentView, profileView } from '../community/views.ts';
import type { RunnerContext } from '../context.ts';
import type { Resolvers } from '../schema.ts';
import { type Row, table } from '../store.ts';

/** What a runner has done about a notification. The notification itself follows from replies and reactions. */
interface Mark extends Row {
  runner: string;
  read?: boolean;
}

interface Seen extends Row {
  until: number;
}

const marks = table<Mark>('notification_marks');
const seen = table<Seen>('notification_seen');

type Notification = { id: string; at: number } & (
  { comment: Comment } | { content: string; reaction: CommunityReaction; actors: string[] }
);

/** Replies to the runner's posts and comments, and reactions to them, newest first. */
function notificationsOf(context: RunnerContext): Notification[] {
  return context.store.compute(`notifications ${context.runner}`, () => {
    const own = [...posts(context).ofRunner(context.runner), ...comments(context).ofRunner(context.runner)];
    return own
      .filter((content) => isVisible(context, content))
      .flatMap(({ id }) => [...repliesTo(context, id), ...reactionsTo(context, id)])
      .sort((a, b) => b.at - a.at);
  });
}

const repliesTo = (context: RunnerContext, content: string): Notification[] =>
  comments(context)
    .ofParent(content)
    .filter((comment) => comment.runner !== context.runner && isVisible(context, comment))
    .map((comment) => ({ id: `reply-${comment.id}`, at: comment.createdOn, comment }));

/** All who gave the same reaction share one notification. */
function reactionsTo(context: RunnerContext, content: string): Notification[] {
  const isApart = (person: string) =>
    hasRejected(context, context.runner, person) || hasRejected(context, person, context.runner);
  const others = reactions(context)
    .ofParent(content)
    .filter(({ runner }) => runner !== context.runner && !isApart(runner));
  return [...Map.groupBy(others, ({ reaction }) => reaction)].map(([reaction, given]) => ({
    id: `reaction-${content}-${reaction}`,
    at: Math.max(...given.map(({ createdOn }) => createdOn)),
    content,
    reaction,
    actors: given.toSorted((a, b) => b.createdOn - a.createdOn).map(({ runner }) => runner),
  }));
}

function view(context: RunnerContext, notification: Notification) {
  const { id, at: createdAt } = notification;
  const common = { id, createdAt, read: marks(context).get(`${context.runner}_${id}`)?.read ?? false };
  if ('comment' in notification) {
    const { comment } = notification;
    return {
      __typename: 'CommunityReplyNotification' as const,
      ...common,
      actor: profileView(context, comment.runner),
      content: commentView(context, comment),
      parentContent: contentView(context, comment.parent),
    };
  }
  return {
    __typename: 'CommunityReactionNotification' as const,
    ...common,
    reaction: notification.reaction,
    actors: notification.actors.map((actor) => profileView(context, actor)),
    parentContent: contentView(context, notification.content),
  };
}

function markRead({ store, runner }: RunnerContext, id: string) {
  marks({ store }).put({ id: `${runner}_${id}`, runner, read: true });
}

function markAllSeen(context: RunnerContext) {
  seen(context).put({ id: context.runner, runner: context.runner, until: context.now() });
}

/** All that there are at the context's time. */
export function markAllSeenAndRead(context: RunnerContext) {
  markAllSeen(context);
  for (const { id, at } of notificationsOf(context)) if (at <= context.now()) markRead(context, id);
}

export const resolvers: Resolvers = {
  Query: {
    getNotifications: (_, { input }, context) => {
      const { limit, offset } = input.pagination;
      const all = notificationsOf(context);
      const start = offset ?? 0;
      const until = seen(context).get(context.runner)?.until ?? 0;
      return {
        notifications: all.slice(start, start + limit).map((notification) => view(context, notification)),
        unseenCount: all.filter(({ at }) => at > until).length,
        hasMore: start + limit < all.length,
      };
    },
  },

  Mutation: {
    markNotificationAsRead: (_, { notificationId }, context) => {
      const notification = notificationsOf(context).find(({ id }) => id === notificationId);
      if (!notification) return null;
      markRead(context, notificationId);
      return view(context, notification);
    },
    markAllNotificationsAsSeen: (_, _args, context) => {
      markAllSeen(context);
      return true;
    },
    markAllNotificationsAsSeenAndRead: (_, _args, context) => {
      markAllSeenAndRead(context);
      return true;
    },
  },
};
