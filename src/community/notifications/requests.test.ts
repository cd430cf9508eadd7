import { type AppClient, GetNotificationsDocument } from '@/api';
import { renderInApp, server, settle } from '@/testing';

import { fetchLatestNotifications, fetchMoreNotifications, FIRST_PAGE } from './requests';

/** As many notifications as the server has; the newest first. */
let newest = 0;
function serve() {
  server.on('GetNotifications', ({ variables }) => {
    const { offset, limit } = (variables as typeof FIRST_PAGE).input.pagination;
    const notifications = Array.from({ length: limit }, (_, i) => ({
      __typename: 'CommunityReactionNotification',
      id: String(newest - offset - i),
      createdAt: 1,
      read: false,
      reaction: 'LIKE',
      actors: [],
      parentContent: null,
    }));
    return {
      data: { getNotifications: { __typename: 'NotificationPage', notifications, unseenCount: 0, hasMore: true } },
    };
  });
}

const idsIn = (client: AppClient) =>
  client
    .readQuery({ query: GetNotificationsDocument, variables: FIRST_PAGE })
    ?.getNotifications?.notifications?.map(({ id }) => Number(id)) ?? [];
const isWithoutHoles = (ids: number[]) => ids.every((id, i) => i === 0 || id === ids[i - 1]! - 1);

test('further pages join the list without repeats or holes, and a refresh drops them', async () => {
  newest = 100;
  serve();
  const { client } = await renderInApp(null);
  await fetchLatestNotifications(client);
  newest++;
  await fetchMoreNotifications(client);
  expect(idsIn(client)).toHaveLength(39);
  expect(isWithoutHoles(idsIn(client))).toBe(true);

  const late = fetchMoreNotifications(client);
  await fetchLatestNotifications(client);
  await late;
  await settle();
  expect(idsIn(client)).toHaveLength(20);
});
