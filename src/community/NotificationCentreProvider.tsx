import { type ReactNode, useState } from 'react';

import type { GetNotificationsQuery } from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import { useAuthSelector } from '@/services/authContext';
import { onDemand, useOnDemand } from '@/services/onDemand';
import { createSelectorContext } from '@/services/selectorContext';

export type Notification = NonNullable<NonNullable<GetNotificationsQuery['getNotifications']>['notifications']>[number];

/** What is known of them. */
export interface NotificationList {
  /** Zero until it is known. */
  unseenCount: number;
  /** Newest first; undefined until they are known. */
  notifications: readonly Notification[] | undefined;
  hasMoreNotifications: boolean;
  notificationsLoading: boolean;
}

interface NotificationCentreValue extends NotificationList {
  markNotificationAsRead: (id: string) => Promise<void>;
  /** Starts again with the newest. Rejects when the server doesn't answer. */
  fetchLatestNotifications: () => Promise<void>;
  markAllNotificationsAsSeenAndRead: () => Promise<void>;
  fetchMoreNotifications: () => Promise<void>;
}

const UNKNOWN: NotificationList = {
  unseenCount: 0,
  notifications: undefined,
  hasMoreNotifications: false,
  notificationsLoading: true,
};

const doNothing = async () => {};

const [NotificationCentreContext, useNotificationCentre] = createSelectorContext<NotificationCentreValue>(
  'NotificationCentre',
  {
    ...UNKNOWN,
    markNotificationAsRead: doNothing,
    fetchLatestNotifications: doNothing,
    markAllNotificationsAsSeenAndRead: doNothing,
    fetchMoreNotifications: doNothing,
  },
);

const requests = onDemand(() => import('./notifications/requests'));
const notificationCentre = onDemand(() => import('./notifications/NotificationCentre'));

/** What other runners did with this one's posts and comments: the bell's number, and the list behind it. */
export function NotificationCentreProvider({ children }: { children: ReactNode }) {
  const client = useAppClient();
  const isLoggedIn = useAuthSelector((auth) => auth.isLoggedIn);
  const NotificationCentre = useOnDemand(notificationCentre, isLoggedIn)?.NotificationCentre;
  const [list, setList] = useState(UNKNOWN);

  const value: NotificationCentreValue = {
    ...(isLoggedIn ? list : UNKNOWN),
    markNotificationAsRead: async (id) => (await requests.load()).markNotificationAsRead(client, id),
    fetchLatestNotifications: async () => (await requests.load()).fetchLatestNotifications(client),
    markAllNotificationsAsSeenAndRead: async () => (await requests.load()).markAllNotificationsAsSeenAndRead(client),
    fetchMoreNotifications: async () => (await requests.load()).fetchMoreNotifications(client),
  };
  return (
    <NotificationCentreContext value={value}>
      {isLoggedIn && NotificationCentre && <NotificationCentre onChange={setList} />}
      {children}
    </NotificationCentreContext>
  );
}

export const useUnseenNotificationCount = () => useNotificationCentre((centre) => centre.unseenCount);

export const useNotifications = () =>
  useNotificationCentre((centre) => ({
    notifications: centre.notifications,
    hasMoreNotifications: centre.hasMoreNotifications,
    loading: centre.notificationsLoading,
    fetchMoreNotifications: centre.fetchMoreNotifications,
    fetchLatestNotifications: centre.fetchLatestNotifications,
  }));

export const useMarkAllNotificationsAsSeenAndRead = () =>
  useNotificationCentre((centre) => centre.markAllNotificationsAsSeenAndRead);

export const useMarkNotificationAsRead = () => useNotificationCentre((centre) => centre.markNotificationAsRead);
