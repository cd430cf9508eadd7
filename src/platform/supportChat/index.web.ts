import { recordCall, simulatedDevice } from '../simulator';
import { conversation } from './conversation';
import type { MessengerPage } from './Messenger';
import type { SupportChat } from './types';

export type { HelpCentreCollection, SupportChat, SupportChatUser } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    /** Somebody of the support team writes to the runner. */
    supportChat: { write(text: string): void };
  }
}

const record =
  (call: keyof SupportChat) =>
  (...args: unknown[]) =>
    recordCall('supportChat', call, ...args);

async function show(page: MessengerPage, call: keyof SupportChat, ...args: unknown[]) {
  await recordCall('supportChat', call, ...args);
  const { showMessenger } = await import('./Messenger');
  showMessenger(page);
}

export const supportChat: SupportChat = {
  setUserHash: record('setUserHash'),
  logIn: record('logIn'),
  logInUnidentified: record('logInUnidentified'),
  async logOut() {
    await recordCall('supportChat', 'logOut');
    conversation.forget();
  },
  updateUser: record('updateUser'),
  logEvent: record('logEvent'),
  registerDevice: record('registerDevice'),
  openHome: () => show({ page: 'chat' }, 'openHome'),
  openComposer: (text = '') => show({ page: 'chat', text }, 'openComposer', text),
  openHelpCentre: () => show({ page: 'helpCentre' }, 'openHelpCentre'),
  openCollection: (id) => show({ page: 'helpCentre', collection: id }, 'openCollection', id),
  openArticle: (id) => show({ page: 'article', id }, 'openArticle', id),
  async collections() {
    await recordCall('supportChat', 'collections');
    const { COLLECTIONS } = await import('./helpCentre');
    return COLLECTIONS.map(({ id, title, summary }) => ({ id, title, summary }));
  },
  unreadCount: async () => conversation.unreadCount(),
  onUnreadCount: (listener) => conversation.onChange(() => listener(conversation.unreadCount())),
};

simulatedDevice.supportChat = { write: conversation.receive };
