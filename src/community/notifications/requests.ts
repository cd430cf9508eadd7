import {
  type AppClient,
  GetNotificationsDocument,
  type GetNotificationsQuery,
  MarkAllNotificationsAsSeenAndReadDocument,
  MarkNotificationAsReadDocument,
} from '@/api';
import { logger } from '@/services/logger';

const PAGE_LENGTH = 20;

const page = (offset: number) => ({ input: { pagination: { limit: PAGE_LENGTH, offset } } });

/** All pages are kept under the first one's, so the next answer to it drops them. */
export const FIRST_PAGE = page(0);

/** Rejects when the server doesn't answer; what is known then stays. */
export async function fetchLatestNotifications(client: AppClient): Promise<void> {
  await client.query({ query: GetNotificationsDocument, variables: FIRST_PAGE, fetchPolicy: 'network-only' });
}

export async function markNotificationAsRead(client: AppClient, id: string): Promise<void> {
  try {
    await client.mutate({ mutation: MarkNotificationAsReadDocument, variables: { id } });
  } catch (error) {
    logger.info('The notification stays unread', error);
  }
}

/** The badge waits for the server: what it doesn't know would come back with its next answer. */
export async function markAllNotificationsAsSeenAndRead(client: AppClient): Promise<void> {
  try {
    await client.mutate({ mutation: MarkAllNotificationsAsSeenAndReadDocument });
  } catch (error) {
    return logger.info('The notifications stay unread', error);
  }
  client.cache.updateQuery({ query: GetNotificationsDocument, variables: FIRST_PAGE }, (held) => {
    const list = held?.getNotifications;
    if (!list) return undefined;
    const notifications = list.notifications?.map((notification) => ({ ...notification, read: true })) ?? null;
    return { getNotifications: { ...list, notifications, unseenCount: 0 } };
  });
}

/** Rejects when the server doesn't answer. */
export async function fetchMoreNotifications(client: AppClient): Promise<void> {
  const list = client.readQuery({ query: GetNotificationsDocument, variables: FIRST_PAGE })?.getNotifications;
  if (!list?.hasMore) return;
  const offset = list.notifications?.length ?? 0;
  const { data } = await client.query({
    query: GetNotificationsDocument,
    variables: page(offset),
    fetchPolicy: 'no-cache',
  });
  const next = data?.getNotifications;
  if (next) append(client, offset, next);
}

type Page = NonNullable<GetNotificationsQuery['getNotifications']>;

/** A list that was refreshed meanwhile is shorter, and would get a hole. */
function append(client: AppClient, offset: number, next: Page) {
  client.cache.updateQuery({ query: GetNotificationsDocument, variables: FIRST_PAGE }, (held) => {
    const shown = held?.getNotifications?.notifications ?? [];
    if (!held?.getNotifications || shown.length !== offset) return undefined;
    const known = new Set(shown.map(({ id }) => id));
    const added = next.notifications?.filter(({ id }) => !known.has(id)) ?? [];
    return { getNotifications: { ...next, notifications: [...shown, ...added] } };
  });
}
