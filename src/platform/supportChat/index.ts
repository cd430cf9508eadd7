import Intercom, { IntercomContent } from '@intercom/intercom-react-native';
import { Platform } from 'react-native';

import { buildConfig } from '../buildConfig';
import type { SupportChat } from './types';

export type { SupportChat, SupportChatUser } from './types';

const started = Intercom.initialize(
  buildConfig(Platform.OS === 'ios' ? 'SUPPORT_CHAT_IOS_KEY' : 'SUPPORT_CHAT_ANDROID_KEY') ?? '',
  buildConfig('SUPPORT_CHAT_APP_ID') ?? '',
);
started.catch(() => {});

async function call(run: () => Promise<boolean>) {
  await started;
  await run();
}

export const supportChat: SupportChat = {
  setUserHash: (hash) => call(() => Intercom.setUserHash(hash)),
  logIn: (user) => call(() => Intercom.loginUserWithUserAttributes(user)),
  logInUnidentified: () => call(() => Intercom.loginUnidentifiedUser()),
  logOut: () => call(() => Intercom.logout()),
  updateUser: ({ custom, ...user }) => call(() => Intercom.updateUser({ ...user, customAttributes: custom })),
  logEvent: (name, properties) => call(() => Intercom.logEvent(name, properties)),
  registerDevice: (pushToken) => call(() => Intercom.sendTokenToIntercom(pushToken)),
  openComposer: (text) => call(() => Intercom.presentMessageComposer(text)),
  openArticle: (id) => call(() => Intercom.presentContent(IntercomContent.articleWithArticleId(id))),
};
