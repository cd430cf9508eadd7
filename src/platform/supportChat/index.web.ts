import { recordCall } from '../simulator';
import type { SupportChat } from './types';

export type { SupportChat, SupportChatUser } from './types';

const record =
  (call: keyof SupportChat) =>
  (...args: unknown[]) =>
    recordCall('supportChat', call, ...args);

export const supportChat: SupportChat = {
  setUserHash: record('setUserHash'),
  logIn: record('logIn'),
  logInUnidentified: record('logInUnidentified'),
  logOut: record('logOut'),
  updateUser: record('updateUser'),
  logEvent: record('logEvent'),
  openComposer: record('openComposer'),
  openArticle: record('openArticle'),
};
