import { act, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { ROUTE_NOTIFICATION_FEED } from '@/services/routes';
import { openRoutes, press, renderScreen, server, settle } from '@/testing';

import type { Notification } from '../../NotificationCentreProvider';
import { headlineOf, targetOf } from './describe';
import { NotificationFeed } from './NotificationFeed';

const show = () => renderScreen(ROUTE_NOTIFICATION_FEED, NotificationFeed);

const person = (name: string) => ({ __typename: 'CommunityProfile', id: name, name, profileImageUrl: null });
const written = { content: 'Uphill again', author: null, createdOn: 1, updatedOn: 1 };
const post = { __typename: 'CommunityPost', id: 'post', title: 'Hills', images: [], space: null, ...written };
const comment = (parentType: 'POST' | 'COMMENT') => ({
  __typename: 'CommunityComment',
  id: 'comment',
  image: null,
  ...written,
  parentId: 'parent',
  parentType,
});

const reaction = (names: string[], parentContent: object | null = post, id = names.join()) =>
  ({
    __typename: 'CommunityReactionNotification',
    id,
    createdAt: Date.now(),
    read: false,
    reaction: 'LOVE',
    actors: names.map(person),
    parentContent,
  }) as unknown as Notification;
const reply = (name: string, content: string, parentContent: object | null) =>
  ({
    __typename: 'CommunityReplyNotification',
    id: 'reply',
    createdAt: Date.now(),
    read: false,
    actor: person(name),
    content: { __typename: 'CommunityComment', id: 'answer', content },
    parentContent,
  }) as unknown as Notification;

const toPost = (postId: string) => ({ screen: 'Post', params: { postId } });
const toComment = (commentId: string) => ({ screen: 'Comment', params: { commentId } });
const nameOfScreen = (target: ReturnType<typeof targetOf>) =>
  target && { ...target, screen: 'postId' in target.params ? 'Post' : 'Comment' };

test.each<[Notification, string, object | undefined]>([
  [reaction(['Ana']), '**Ana** loved your post', toPost('post')],
  [{ ...reaction(['Ana']), reaction: 'NEWER_THAN_THE_APP' } as never, '**Ana** liked your post', toPost('post')],
  [reaction(['Ana', 'Ben'], comment('POST')), '**Ana** and **Ben** loved your comment', toPost('parent')],
  [
    reaction(['Ana', 'Ben', 'Cleo'], comment('COMMENT')),
    '**Ana, Ben** and 1 others loved your comment',
    toComment('parent'),
  ],
  [reaction([]), '**Runner** loved your post', toPost('post')],
  [reply('Ana', 'Me too', comment('POST')), '**Ana** replied to your comment: Me too', toComment('comment')],
  [reply('Ana', '', comment('POST')), '**Ana** replied to your comment', toComment('comment')],
  [reply('Ana', 'Me too', post), '**Ana** commented on your post', toPost('post')],
  [reply('Ana', 'Me too', null), '**Ana** commented on your post', undefined],
])('%#: says who did what, and where it is', (notification, headline, target) => {
  expect(headlineOf(notification)).toBe(headline);
  expect(nameOfScreen(targetOf(notification))).toEqual(target);
});

test('what others write is never markup', () => {
  expect(headlineOf(reply('**Ana**', 'So **very** true', comment('POST'))).match(/\*\*/g)).toHaveLength(2);
});

function serve(list: Notification[], unseenCount = 1) {
  server.on('GetNotifications', ({ variables }) => {
    const { offset, limit } = (variables as { input: { pagination: { offset: number; limit: number } } }).input
      .pagination;
    const notifications = list.slice(offset, offset + limit);
    const hasMore = offset + limit < list.length;
    return { data: { getNotifications: { __typename: 'NotificationPage', notifications, unseenCount, hasMore } } };
  });
}

test('everything counts as read once it is shown, not before', async () => {
  serve([reaction(['Ana'])]);
  await show();
  screen.getByText('Ana');
  const asked = server.asked();
  expect(asked.indexOf('MarkAllNotificationsAsSeenAndRead')).toBeGreaterThan(asked.indexOf('GetNotifications'));
  await press(/Ana/);
  expect(server.asked()).not.toContain('MarkNotificationAsRead');
  expect(openRoutes()[1]).toMatchObject({ params: { params: { postId: 'post' } } });
});

test('a message of the push service brings what it tells of, which then counts as read', async () => {
  serve([reaction(['Ana'])]);
  await show();
  serve([reaction(['Ben']), reaction(['Ana'])]);
  act(() => simulatedDevice.notifications.send({ link: 'post' }));
  await settle();
  screen.getByText('Ben');
  expect(server.asked().slice(-2)).toEqual(['GetNotifications', 'MarkAllNotificationsAsSeenAndRead']);
});

test('the times move on while the list stays open', async () => {
  serve([reaction(['Ana'])]);
  await show();
  screen.getByText('Just now');
  act(() => simulatedDevice.clock!.advance(2 * 3_600_000));
  screen.getByText('2h');
});
