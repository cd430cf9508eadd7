import { recordCall } from '../simulator';
import type { MessengerPage } from './Messenger';
import type { SupportChat } from './types';

export type { SupportChat, SupportChatUser } from './types';

const record =
  (call: keyof SupportChat) =>
  (...args: unknown[]) =>
    recordCall('supportChat', call, ...args);

async function show(page: MessengerPage) {
  const { showMessenger } = await import('./Messenger');
  showMessenger(page);
}

export const supportChat: SupportChat = {
  setUserHash: record('setUserHash'),
  logIn: record('logIn'),
  logInUnidentified: record('logInUnidentified'),
  logOut: record('logOut'),
  updateUser: record('updateUser'),
  logEvent: record('logEvent'),
  registerDevice: record('registerDevice'),
  async openComposer(text = '') {
    await recordCall('supportChat', 'openComposer', text);
    await show({ page: 'composer', text });
  },
  async openArticle(id) {
    await recordCall('supportChat', 'openArticle', id);
    await show({ page: 'article', id });
  },
};
