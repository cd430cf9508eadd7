import Intercom, { IntercomContent, IntercomEvents, Space } from '@intercom/intercom-react-native';
import { NativeEventEmitter, NativeModules, Platform } from 'react-native';

import { buildConfig } from '../buildConfig';
import type { SupportChat } from './types';

export type { HelpCentreCollection, SupportChat, SupportChatUser } from './types';

const started = Intercom.initialize(
  buildConfig(Platform.OS === 'ios' ? 'SUPPORT_CHAT_IOS_KEY' : 'SUPPORT_CHAT_ANDROID_KEY') ?? '',
  buildConfig('SUPPORT_CHAT_APP_ID') ?? '',
);
started.catch(() => {});

async function ask<T>(run: () => Promise<T>): Promise<T> {
  await started;
  return run();
}

const call = async (run: () => Promise<boolean>) => void (await ask(run));

export const supportChat: SupportChat = {
  setUserHash: (hash) => call(() => Intercom.setUserHash(hash)),
  logIn: (user) => call(() => Intercom.loginUserWithUserAttributes(user)),
  logInUnidentified: () => call(() => Intercom.loginUnidentifiedUser()),
  logOut: () => call(() => Intercom.logout()),
  updateUser: ({ custom, ...user }) => call(() => Intercom.updateUser({ ...user, customAttributes: custom })),
  logEvent: (name, properties) => call(() => Intercom.logEvent(name, properties)),
  registerDevice: (pushToken) => call(() => Intercom.sendTokenToIntercom(pushToken)),
  openHome: () => call(() => Intercom.present()),
  openComposer: (text) => call(() => Intercom.presentMessageComposer(text)),
  openHelpCentre: () => call(() => Intercom.presentSpace(Space.helpCenter)),
  openCollection: (id) => call(() => Intercom.presentContent(IntercomContent.helpCenterCollectionsWithIds([id]))),
  openArticle: (id) => call(() => Intercom.presentContent(IntercomContent.articleWithArticleId(id))),
  collections: () => ask(() => Intercom.fetchHelpCenterCollections()),
  unreadCount: () => ask(() => Intercom.getUnreadConversationCount()),
  onUnreadCount(listener) {
    // Android sends none before the service has started.
    const events = ask(async () => Intercom.bootstrapEventListeners());
    const subscription = new NativeEventEmitter(NativeModules.IntercomEventEmitter).addListener(
      IntercomEvents.IntercomUnreadCountDidChange,
      (event) => listener((event as { count: number }).count),
    );
    return () => {
      subscription.remove();
      events.then(
        (stop) => stop(),
        () => {},
      );
    };
  },
};
