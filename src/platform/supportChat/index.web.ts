import { recordCall, simulatedDevice } from '../simulator';
import type { MessengerPage } from './Messenger';
import type { SupportChat } from './types';

export type { HelpCentreCollection, SupportChat, SupportChatUser } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    /** Somebody of the support team writes to the runner. */
    supportChat: { write(text: string): Promise<void> };
  }
}

const record =
  (call: keyof SupportChat) =>
  (...args: unknown[]) =>
    recordCall('supportChat', call, ...args);

const loadConversation = async () => (await import('./conversation')).conversation;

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
    (await loadConversation()).forget();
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
  unreadCount: async () => (await loadConversation()).unreadCount(),
  onUnreadCount(listener) {
    const subscription = loadConversation().then((conversation) =>
      conversation.onChange(() => listener(conversation.unreadCount())),
    );
    return () => void subscription.then((stop) => stop());
  },
};

simulatedDevice.supportChat = { write: async (text) => (await loadConversation()).receive(text) };
