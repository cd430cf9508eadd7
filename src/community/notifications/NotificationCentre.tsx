import { useEffect, useEffectEvent } from 'react';

import { useAppClient, useGetNotificationsQuery } from '@/api';
import { notifications as pushMessages } from '@/platform/notifications';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { logger } from '@/services/logger';

import type { NotificationCentreValue } from '../NotificationCentreProvider';
import {
  fetchMoreNotifications,
  FIRST_PAGE,
  markAllNotificationsAsSeenAndRead,
  markNotificationAsRead,
} from './changeNotifications';

/** Keeps the signed-in runner's notifications up to date for `NotificationCentreProvider`. Draws nothing. */
export function NotificationCentre({ onChange }: { onChange: (value: NotificationCentreValue) => void }) {
  const client = useAppClient();
  const { data, loading, refetch } = useGetNotificationsQuery({
    variables: FIRST_PAGE,
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
  });

  const refresh = () => {
    refetch().catch((error: unknown) => logger.info('No news of notifications', error));
  };
  useOnForeground({ onForeground: refresh });
  // A message tells of what the bell doesn't know yet.
  const hear = useEffectEvent(refresh);
  useEffect(() => {
    const stops = [pushMessages.onReceived(() => hear()), pushMessages.onPressed(() => hear())];
    return () => stops.forEach((stop) => stop());
  }, []);

  const list = data?.getNotifications;
  useEffect(() => {
    onChange({
      unseenCount: list?.unseenCount ?? 0,
      notifications: list?.notifications ?? undefined,
      hasMoreNotifications: list?.hasMore ?? false,
      notificationsLoading: loading,
      markNotificationAsRead: (id) => markNotificationAsRead(client, id),
      fetchLatestNotifications: async () => void (await refetch()),
      markAllNotificationsAsSeenAndRead: () => markAllNotificationsAsSeenAndRead(client),
      fetchMoreNotifications: () => fetchMoreNotifications(client),
    });
  }, [list, loading, client, refetch, onChange]);

  return null;
}
