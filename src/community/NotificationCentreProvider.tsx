import { type ReactNode, useState } from 'react';

import type { GetNotificationsQuery } from '@/api';
import { useAuthSelector } from '@/services/authContext';
import { onDemand, useOnDemand } from '@/services/onDemand';
import { createSelectorContext } from '@/services/selectorContext';

export type Notification = NonNullable<NonNullable<GetNotificationsQuery['getNotifications']>['notifications']>[number];

export interface NotificationCentreValue {
  /** Zero until it is known. */
  unseenCount: number;
  /** Newest first; undefined until they are known. */
  notifications: readonly Notification[] | undefined;
  hasMoreNotifications: boolean;
  notificationsLoading: boolean;
  markNotificationAsRead: (id: string) => Promise<void>;
  /** Starts again with the newest. Rejects when the server doesn't answer. */
  fetchLatestNotifications: () => Promise<void>;
  markAllNotificationsAsSeenAndRead: () => Promise<void>;
  fetchMoreNotifications: () => Promise<void>;
}

const doNothing = async () => {};

const NOBODYS: NotificationCentreValue = {
  unseenCount: 0,
  notifications: undefined,
  hasMoreNotifications: false,
  notificationsLoading: false,
  markNotificationAsRead: doNothing,
  fetchLatestNotifications: doNothing,
  markAllNotificationsAsSeenAndRead: doNothing,
  fetchMoreNotifications: doNothing,
};

const [NotificationCentreContext, useNotificationCentre] = createSelectorContext('NotificationCentre', NOBODYS);

const notificationCentre = onDemand(() => import('./notifications/NotificationCentre'));

/** What other runners did with this one's posts and comments: the bell's number, and the list behind it. */
export function NotificationCentreProvider({ children }: { children: ReactNode }) {
  const isLoggedIn = useAuthSelector((auth) => auth.isLoggedIn);
  const NotificationCentre = useOnDemand(notificationCentre, isLoggedIn)?.NotificationCentre;
  const [value, setValue] = useState(NOBODYS);
  return (
    <NotificationCentreContext value={isLoggedIn ? value : NOBODYS}>
      {isLoggedIn && NotificationCentre && <NotificationCentre onChange={setValue} />}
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
