import type { ReactNode } from 'react';

import { createSelectorContext } from '@/services/selectorContext';

interface NotificationsValue {
  /** Unread conversations with the support team; undefined until first read. */
  intercomCount?: number;
}

const [NotificationsContext, useNotificationsSelector] = createSelectorContext<NotificationsValue>('Notifications');
export { useNotificationsSelector };

const NOTHING_READ: NotificationsValue = {};

/** Push messages and action cards. Not built yet: nothing is ever unread. */
export function NotificationsProvider({ children }: { children: ReactNode }) {
  return <NotificationsContext value={NOTHING_READ}>{children}</NotificationsContext>;
}
