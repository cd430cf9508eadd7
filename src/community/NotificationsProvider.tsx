import type { ReactNode } from 'react';

import { useAppClient } from '@/api/client/useAppClient';
import { onDemand } from '@/services/onDemand';
import { createSelectorContext } from '@/services/selectorContext';

interface NotificationsValue {
  /** Unread conversations with the support team; undefined until first read. */
  intercomCount?: number;
  /** Asks for the permission and saves the phone's push token. Rejects when the phone can't be registered. */
  onRegisterRemoteNotifications: () => Promise<void>;
}

const [NotificationsContext, useNotificationsSelector] = createSelectorContext<NotificationsValue>('Notifications');
export { useNotificationsSelector };

const pushRegistration = onDemand(() => import('./pushRegistration'));

/** Push messages. Action cards and the unread count are not built yet. */
export function NotificationsProvider({ children }: { children: ReactNode }) {
  const client = useAppClient();
  const onRegisterRemoteNotifications = async () => (await pushRegistration.load()).registerForPushMessages(client);
  return <NotificationsContext value={{ onRegisterRemoteNotifications }}>{children}</NotificationsContext>;
}
