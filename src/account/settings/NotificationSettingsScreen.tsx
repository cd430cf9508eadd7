import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import {
  GetNotificationsSettingsDocument,
  useAddUserToMailingListMutation,
  useAppClient,
  useGetNotificationsSettingsQuery,
  useUpdateNotificationSettingsMutation,
} from '@/api';
import { useNotificationsSelector } from '@/community/NotificationsProvider';
import { usePushNotificationHandler } from '@/community/usePushNotificationHandler';
import { isAndroid, isIOS } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { MailingListEmailModal } from '@/running/questions/MailingListEmailModal';
import { ENABLE_NOTIFICATIONS } from '@/services/links';
import { logger } from '@/services/logger';
import { openNotificationSettings } from '@/services/permissions';
import type { ROUTE_ACCOUNT_NOTIFICATION_SETTINGS, RouteParams } from '@/services/routes';
import {
  getBooleanFromMkkvStorage,
  PUSH_NOTIFICATION_ASKED_KEY,
  PUSH_NOTIFICATIONS_ASKED_KEY,
  setBooleanToMkkvStorage,
} from '@/services/store';
import { strings } from '@/text';
import { NotificationSource } from '@/text/constants/notifications';
import { getHiddenEmailType } from '@/text/words';
import { Cell, cellPosition } from '@/ui/Cell';
import { Icon } from '@/ui/Icon';
import { LoadFailed } from '@/ui/LoadedContent';
import { SettingsPage } from '@/ui/SettingsPage';
import { COLORS_V2, SPACING } from '@/ui/theme';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import { GetNotifiedAlert } from '../GetNotifiedAlert';
import { saveSetting } from './saveSetting';

export const notificationSettingsTestIDs = { screen: 'notification-settings-screen' };

const ALL_OFF = {
  support: false,
  community: false,
  workouts: false,
  activities: false,
  whatsNew: false,
  emailMarketing: false,
};
type Settings = typeof ALL_OFF;
type PushSetting = Exclude<keyof Settings, 'emailMarketing'>;

const texts = strings.notificationSettings;

const PUSH_GROUPS: { setting: PushSetting; title: string; body?: string }[][] = [
  [
    { setting: 'workouts', ...texts.workoutReminders },
    { setting: 'whatsNew', ...texts.whatsNew },
    { setting: 'support', ...texts.support },
    { setting: 'community', ...texts.community },
  ],
  [{ setting: 'activities', ...texts.activities }],
];

type Profile = NonNullable<ReturnType<typeof useGetNotificationsSettingsQuery>['data']>['userProfile'];

/** All of them: one that the runner never had counts as off. */
function settingsOf(profile: Profile | undefined): Settings {
  const settings = { ...ALL_OFF };
  for (const name of Object.keys(ALL_OFF) as (keyof Settings)[]) {
    settings[name] = profile?.notificationSettings?.[name] ?? false;
  }
  return settings;
}

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_ACCOUNT_NOTIFICATION_SETTINGS>;

/** Which messages the runner gets. Push messages also need the system's leave, and a phone that is signed up for them. */
export function NotificationSettingsScreen({ navigation, route: { params } }: Props) {
  const client = useAppClient();
  const { data, loading, refetch } = useGetNotificationsSettingsQuery({ fetchPolicy: 'cache-and-network' });
  const profile = data?.userProfile;
  const [updateSettings] = useUpdateNotificationSettingsMutation();
  const [addToMailingList] = useAddUserToMailingListMutation();
  const register = useNotificationsSelector((value) => value.onRegisterRemoteNotifications);
  /** Switched on without the system's leave: it waits for that. */
  const [waiting, setWaiting] = useState<PushSetting>();
  const [isEmailAsked, setIsEmailAsked] = useState(false);

  const settings = settingsOf(profile);
  const change = async (input: Partial<Settings>) => {
    if (!profile) return;
    // Another switch may have moved while this change waited for the system or the mailing list.
    const shown = client.readQuery({ query: GetNotificationsSettingsDocument, optimistic: true });
    const next = { ...settingsOf(shown?.userProfile ?? profile), ...input };
    const request = updateSettings({
      // The others may have been changed on another phone, or by the link in an e-mail.
      variables: { input: { ...input, source: NotificationSource.PREFERENCE_CENTRE } },
      optimisticResponse: {
        updateNotificationSettings: {
          __typename: 'User',
          id: profile.id,
          notificationSettings: { __typename: 'NotificationSettings', ...next },
        },
      },
    });
    await saveSetting('A notification setting', request);
  };

  const signUpPhone = (ask = register) =>
    ask().catch((error: unknown) => logger.info('The phone was not registered for push messages', error));
  const { requestPushNotificationPermission } = usePushNotificationHandler({
    userId: profile?.id,
    notificationSettings: profile?.notificationSettings,
  });
  useEnableAction(params?.action, () => {
    // Forgotten at once, so that the same link works again.
    navigation.setParams({ action: undefined });
    const wasAsked = getBooleanFromMkkvStorage(PUSH_NOTIFICATION_ASKED_KEY);
    void signUpPhone(wasAsked ? register : requestPushNotificationPermission);
  });

  const changePush = async (setting: PushSetting, isOn: boolean) => {
    if (setting === 'workouts' && isOn) setBooleanToMkkvStorage(PUSH_NOTIFICATIONS_ASKED_KEY, true);
    const isAllowed = (await permissions.check('notifications')) === 'granted';
    if (isOn && !isAllowed) return setWaiting(setting);
    await change({ [setting]: isOn });
    const { iosToken, androidToken } = profile?.devicePushTokens ?? {};
    if (isAllowed && !(isIOS() ? iosToken : androidToken)) await signUpPhone();
  };

  const enable = async () => {
    const wasBlocked = (await permissions.check('notifications')) === 'blocked';
    const outcome = await permissions.ask('notifications');
    // Whoever has just said no on iOS needn't see its settings. Android tells only when asked that it no longer asks.
    if (outcome === 'blocked' && (wasBlocked || isAndroid())) await openNotificationSettings();
    setWaiting(undefined);
    if (outcome !== 'granted') return;
    if (waiting) await change({ [waiting]: true });
    // Afterwards: its answer holds the settings, too.
    await signUpPhone();
  };

  const subscribe = async (email: string) => {
    if (!profile) return;
    const request = addToMailingList({
      variables: { input: { email } },
      optimisticResponse: {
        addUserToMailingList: {
          __typename: 'User',
          id: profile.id,
          notificationSettings: { __typename: 'NotificationSettings', emailMarketing: true },
        },
      },
    });
    if (await saveSetting('The mailing list', request)) await change({ emailMarketing: true });
  };
  const changeEmail = (isOn: boolean) => {
    const email = profile?.email;
    if (!isOn || !email) void change({ emailMarketing: isOn });
    else if (getHiddenEmailType(email)) setIsEmailAsked(true);
    else void subscribe(email);
  };
  const closeEmail = () => {
    Keyboard.dismiss();
    setIsEmailAsked(false);
  };

  if (!profile && !loading) return <LoadFailed onPressRefresh={refetch} />;
  return (
    <SettingsPage testID={notificationSettingsTestIDs.screen}>
      <Cell styleCell={styles.accented}>
        <ToggleSwitchCard
          title={texts.emails.title}
          infoText={texts.emails.bodyNew}
          icon={<Icon name="mail" size={SPACING.s20} color={COLORS_V2.primary.burntSienna} />}
          isChecked={settings.emailMarketing}
          isDisabled={!profile}
          onToggle={changeEmail}
        />
      </Cell>
      {PUSH_GROUPS.map((group, index) => (
        <View key={index}>
          {group.map(({ setting, title, body }, place) => (
            <Cell key={setting} position={cellPosition(place, group.length)}>
              <ToggleSwitchCard
                title={title}
                infoText={body}
                isChecked={settings[setting]}
                isDisabled={!profile}
                onToggle={(isOn) => void changePush(setting, isOn)}
              />
            </Cell>
          ))}
        </View>
      ))}
      <GetNotifiedAlert
        message={texts.modal.body}
        place="Account Overview"
        isOpen={!!waiting}
        onClose={() => setWaiting(undefined)}
        onPressEnable={enable}
      />
      <MailingListEmailModal
        isOpen={isEmailAsked}
        onClose={closeEmail}
        onSubmit={(email) => {
          closeEmail();
          void subscribe(email);
        }}
      />
    </SettingsPage>
  );
}

/**
 * Anybody can send such a link, so it switches messages on only for a runner who was never asked about them. What others
 * have switched off stays off.
 */
function useEnableAction(action: string | undefined, onAsked: () => void) {
  const enable = useEffectEvent(onAsked);
  const isAsked = action === ENABLE_NOTIFICATIONS;
  useEffect(() => {
    if (isAsked) enable();
  }, [isAsked]);
}

const styles = StyleSheet.create({ accented: { borderColor: COLORS_V2.primary.burntSienna } });
