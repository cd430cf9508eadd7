import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import type { GetSupportHomeDataQuery } from '@/api';
import { useNotificationsSelector } from '@/community/NotificationsProvider';
import { isIOS } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { supportChat } from '@/platform/supportChat';
import { logger } from '@/services/logger';
import { getBooleanFromMkkvStorage, PUSH_NOTIFICATION_ASKED_KEY, setBooleanToMkkvStorage } from '@/services/store';

const rememberAsking = () => setBooleanToMkkvStorage(PUSH_NOTIFICATION_ASKED_KEY, true);
const openChat = () =>
  void supportChat.openHome().catch((error: unknown) => logger.error('The support chat stays closed', error));

/** Opens the chat with the support team. Before the first time it sees to it that their answers reach the phone. */
export function useSupportChat(data: GetSupportHomeDataQuery | undefined) {
  const register = useNotificationsSelector((value) => value.onRegisterRemoteNotifications);
  const navigation = useNavigation();
  const [isAsking, setIsAsking] = useState(false);

  /** The chat opens whether or not this works. */
  const signUpPhone = async () => {
    await register().catch((error: unknown) => logger.info('The support team’s answers won’t be announced', error));
    rememberAsking();
  };

  const openSupportChat = async () => {
    if (getBooleanFromMkkvStorage(PUSH_NOTIFICATION_ASKED_KEY)) return openChat();
    const { iosToken, androidToken } = data?.userProfile?.devicePushTokens ?? {};
    const hasToken = !!(isIOS() ? iosToken : androidToken);
    const status = await permissions.check('notifications');
    if (status === 'denied' && !hasToken) return setIsAsking(true);
    if (status === 'granted' || hasToken) await signUpPhone();
    openChat();
  };

  const close = () => setIsAsking(false);
  return {
    openSupportChat,
    /** For the question about notifications. However it ends, the chat follows, unless a notification has led elsewhere. */
    question: {
      isOpen: isAsking,
      onClose: close,
      onModalHide: () => navigation.isFocused() && openChat(),
      onPressEnable: () => signUpPhone().then(close),
      onPressNotNow() {
        rememberAsking();
        close();
      },
    },
  };
}
