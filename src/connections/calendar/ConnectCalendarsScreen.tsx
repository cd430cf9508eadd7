import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { View } from 'react-native';

import { Watch } from '@/api';
import { isIOS } from '@/platform/device';
import { supportChat } from '@/platform/supportChat';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { openLink } from '@/services/links';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ACCOUNT_CONNECT_CALENDAR_APP,
  type ROUTE_ACCOUNT_CONNECT_CALENDARS,
  ROUTE_CONNECTED_APPS_SETUP,
  ROUTE_CONNECTED_APPS_SETUP_STACK,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import {
  CALENDAR_SYNCING_GOOGLE_LEARN_MORE_ARTICLE_ID,
  CALENDAR_SYNCING_OUTLOOK_LEARN_MORE_ARTICLE_ID,
} from '@/text/constants/articles';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { AppText } from '@/ui/AppText';
import { Cell } from '@/ui/Cell';
import { Icon } from '@/ui/Icon';
import { SettingsPage } from '@/ui/SettingsPage';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import { DisconnectAlert } from '../apps/DisconnectAlert';
import { ServiceRows } from '../apps/ServiceRows';
import { CalendarAppType } from './CalendarAppType';
import { CalendarIcon } from './CalendarIcon';
import { useCalendarRunner } from './useCalendarRunner';

const { connectCalendars: texts, connectedApps } = strings;

const CALENDARS = {
  GoogleCalendar: {
    title: connectedApps.googleCalendar,
    tokenField: 'googleCalendarToken',
    article: CALENDAR_SYNCING_GOOGLE_LEARN_MORE_ARTICLE_ID,
  },
  OutlookCalendar: {
    title: connectedApps.outlookCalendar,
    tokenField: 'outlookCalendarToken',
    article: CALENDAR_SYNCING_OUTLOOK_LEARN_MORE_ARTICLE_ID,
  },
} as const;
type Account = keyof typeof CALENDARS;

/** Where the runner's workouts should appear. */
export function ConnectCalendarsScreen({
  navigation,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ACCOUNT_CONNECT_CALENDARS>) {
  const { codBlack } = useThemeColors();
  const styles = useStyles();
  const runner = useCalendarRunner();
  const { evaluate } = useFeatureFlags();
  const canLinkOutlook =
    evaluate({ flag: FeatureFlag.OUTLOOK_CALENDAR_SYNC_V2 }) && evaluate({ flag: FeatureFlag.CALENDAR_SYNC_V2 });
  const [leaving, setLeaving] = useState<Account>();

  const showSteps = (calendarAppType: CalendarAppType) =>
    navigateTo(navigation, ROUTE_ACCOUNT_CONNECT_CALENDAR_APP, { calendarAppType });

  const connect = (account: Account) =>
    navigateTo(navigation, ROUTE_CONNECTED_APPS_SETUP_STACK, {
      screen: ROUTE_CONNECTED_APPS_SETUP,
      params: { watch: Watch[account] },
    });

  const switchFor = (account: Account) => {
    const { title, tokenField, article } = CALENDARS[account];
    const isConnected = !!runner?.[tokenField];
    return (
      <ToggleSwitchCard
        title={title}
        icon={<CalendarIcon calendar={account} />}
        isChecked={isConnected}
        onToggle={() => (isConnected ? setLeaving(account) : connect(account))}
        onPressInfo={() => void supportChat.openArticle(article)}
      />
    );
  };

  return (
    <SettingsPage>
      <AppText type="bodySm">{connectedApps.schedulingSubtitle}</AppText>
      {isIOS() && (
        <Cell labelTop={texts.phone}>
          <AccountInfoCard
            title={texts.phoneCalendar}
            icon={<Icon name="phone" color={codBlack} />}
            showChevron={false}
            customIconRight={
              <View style={styles.badge}>
                <AppText type="labelBoldSm" style={styles.badgeText}>
                  {texts.connect}
                </AppText>
              </View>
            }
            onPress={() => runner?.iCalendarUrl && void openLink(runner.iCalendarUrl)}
            trackingEvent={{ name: 'Connect Phone Calendar pressed (iOS)' }}
          />
        </Cell>
      )}
      <ServiceRows
        heading={connectedApps.calendarsTitle}
        rows={[
          { key: 'google', content: switchFor('GoogleCalendar') },
          {
            key: 'outlook',
            content: canLinkOutlook ? (
              switchFor('OutlookCalendar')
            ) : (
              <AccountInfoCard
                title={texts.outlookCalendar}
                icon={<CalendarIcon calendar="OutlookCalendar" />}
                onPress={() => showSteps(CalendarAppType.OUTLOOK)}
                trackingEvent={{ name: 'Connect Outlook Calendar pressed' }}
              />
            ),
          },
          {
            key: 'other',
            content: (
              <AccountInfoCard
                title={texts.otherCalendar}
                icon={<Icon name="calendar" color={codBlack} />}
                onPress={() => showSteps(CalendarAppType.OTHER)}
                trackingEvent={{ name: 'Connect Other Calendar pressed' }}
              />
            ),
          },
        ]}
      />
      {runner && <DisconnectAlert userId={runner.id} service={leaving} onClose={() => setLeaving(undefined)} />}
    </SettingsPage>
  );
}

const useStyles = makeStyles((colors) => ({
  badge: {
    paddingVertical: SPACING.s4,
    paddingHorizontal: SPACING.s8,
    borderRadius: SPACING.s8,
    borderWidth: 1,
    borderColor: colors.burntSienna,
  },
  badgeText: { color: colors.burntSienna, textTransform: 'uppercase' },
}));
