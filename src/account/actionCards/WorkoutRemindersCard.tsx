import { useState } from 'react';

import { useUpdateNotificationSettingsMutation } from '@/api';
import { useNotificationsSelector } from '@/community/NotificationsProvider';
import { permissions } from '@/platform/permissions';
import { TrackingEventType } from '@/services/analytics';
import { logger } from '@/services/logger';
import { openNotificationSettings } from '@/services/permissions';
import { PUSH_NOTIFICATIONS_ASKED_KEY, setBooleanToMkkvStorage } from '@/services/store';
import { strings } from '@/text';
import { EVERY_PUSH_MESSAGE, NotificationSource } from '@/text/constants/notifications';
import { ActionCard } from '@/ui/ActionCard';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { Icon } from '@/ui/Icon';
import { COLORS_V2 } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { CARD_ICON_SIZE, CARD_STYLE } from './look';
import type { Profile } from './types';

const { pushNotificationsCard: texts, notificationsDisabled: alert } = strings.actionCards;
const { EVENT } = TrackingEventType;

export function WorkoutRemindersCard({ profile }: { profile: Profile }) {
  const register = useNotificationsSelector((value) => value.onRegisterRemoteNotifications);
  const showCard = useNotificationsSelector((value) => value.setShowPushNotificationsCard);
  const [updateSettings] = useUpdateNotificationSettingsMutation();
  const [isAlertOpen, setIsAlertOpen] = useState(false);

  const sendSettings = () => {
    const settings = profile?.notificationSettings;
    return updateSettings({
      variables: { input: { ...EVERY_PUSH_MESSAGE, source: NotificationSource.CARD_MANAGER } },
      optimisticResponse: settings
        ? {
            updateNotificationSettings: {
              __typename: 'User',
              id: profile.id,
              notificationSettings: { ...settings, ...EVERY_PUSH_MESSAGE },
            },
          }
        : undefined,
    });
  };

  const turnOn = async () => {
    setBooleanToMkkvStorage(PUSH_NOTIFICATIONS_ASKED_KEY, true);
    try {
      await register();
      if ((await permissions.check('notifications')) !== 'granted') return setIsAlertOpen(true);
      showCard(false);
      await sendSettings();
    } catch (error) {
      logger.info('updateNotificationSettings error', error);
      showCard(true);
      Toast.show({ type: 'error', text1: strings.common.error });
    }
  };

  return (
    <>
      <ActionCard
        title={texts.title}
        text={texts.body}
        icon={<Icon name="bell" size={CARD_ICON_SIZE} color={COLORS_V2.primary.burntSienna} />}
        borderColor={COLORS_V2.primary.burntSienna}
        primaryBtn={{
          text: texts.enable,
          onPress: () => void turnOn(),
          trackingEvent: { name: 'Push notification "enable" pressed', type: EVENT },
        }}
        secondaryBtn={{
          text: texts.dismiss,
          onPress() {
            setBooleanToMkkvStorage(PUSH_NOTIFICATIONS_ASKED_KEY, true);
            showCard(false);
          },
          trackingEvent: { name: 'Push notification "not now" pressed', type: EVENT },
        }}
        style={CARD_STYLE}
      />
      <AppAlertModalV2
        isOpen={isAlertOpen}
        onClose={() => setIsAlertOpen(false)}
        title={alert.title}
        message={alert.body}
        confirmBtn={{
          text: alert.openSettings,
          onPress() {
            setIsAlertOpen(false);
            void openNotificationSettings();
          },
          trackingEvent: { name: 'Open settings to enable workout reminders', type: EVENT },
        }}
      />
    </>
  );
}
