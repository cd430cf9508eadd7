import { useEffect, useEffectEvent } from 'react';

import { useAppClient, useGetNotificationsQuery } from '@/api';
import { notifications as pushMessages } from '@/platform/notifications';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { logger } from '@/services/logger';

import type { NotificationList } from '../NotificationCentreProvider';
import { fetchLatestNotifications, FIRST_PAGE } from './requests';

/** Keeps what `NotificationCentreProvider` knows of the signed-in runner's notifications up to date. Draws nothing. */
export function NotificationCentre({ onChange }: { onChange: (list: NotificationList) => void }) {
  const client = useAppClient();
  const { data, loading } = useGetNotificationsQuery({
    variables: FIRST_PAGE,
    fetchPolicy: 'cache-and-network',
  });

  const refresh = () => {
    fetchLatestNotifications(client).catch((failure: unknown) => logger.info('No news of notifications', failure));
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
    });
  }, [list, loading, onChange]);

  return null;
}
