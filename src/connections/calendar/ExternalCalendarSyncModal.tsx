import { useState } from 'react';
import { Animated, View } from 'react-native';

import { supportChat } from '@/platform/supportChat';
import { useConnectService } from '@/running/connections/useConnectService';
import { strings } from '@/text';
import {
  CALENDAR_SYNCING_GOOGLE_LEARN_MORE_ARTICLE_ID,
  CALENDAR_SYNCING_OUTLOOK_LEARN_MORE_ARTICLE_ID,
} from '@/text/constants/articles';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { WebLink } from '@/ui/AppText/WebLink';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import type { ConnectedRunner } from '../apps/connectedApps';
import { SERVICES } from '../setup/services';
import { CALENDAR_COLORS, CalendarIcon } from './CalendarIcon';
import { ConnectCalendarAppScreenContent } from './ConnectCalendarAppScreenContent';
import { FadingHeader } from './FadingHeader';

const { connectCalendarApp, trainPlanOverviewScreen, connectedAppsSetup, common } = strings;
const ICON_SIZE = 64;

const CALENDARS = {
  GoogleCalendar: { texts: connectCalendarApp.google, article: CALENDAR_SYNCING_GOOGLE_LEARN_MORE_ARTICLE_ID },
  OutlookCalendar: { texts: connectCalendarApp.outlook, article: CALENDAR_SYNCING_OUTLOOK_LEARN_MORE_ARTICLE_ID },
} as const;

interface ExternalCalendarSyncModalProps {
  dismissModal: () => void;
  userProfile: ConnectedRunner | null | undefined;
  calendarType: keyof typeof CALENDARS;
}

/** Links a calendar account, into which the backend then writes the workouts. */
export function ExternalCalendarSyncModal({ dismissModal, userProfile, calendarType }: ExternalCalendarSyncModalProps) {
  const { background } = useThemeColors();
  const { texts, article } = CALENDARS[calendarType];
  const service = SERVICES[calendarType];
  const { connect } = useConnectService(service, {
    id: userProfile?.id,
    isConnected: !!userProfile?.[service.tokenField]?.accessToken,
  });
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const [offset] = useState(() => new Animated.Value(0));
  const [isBusy, setIsBusy] = useState(false);
  const [isDone, setIsDone] = useState(false);

  async function press() {
    setIsBusy(true);
    const outcome = await connect();
    setIsBusy(false);
    if (outcome === 'connected') return setIsDone(true);
    dismissModal();
    if (outcome !== 'cancelled') Toast.show({ type: 'error', text1: common.error });
  }

  const { part1, linkPart, part2, hyperlink } = texts.disclosure;
  return (
    <View style={{ flex: 1 }}>
      <ConnectCalendarAppScreenContent
        offset={offset}
        icon={<CalendarIcon calendar={calendarType} size={ICON_SIZE} />}
        title={isDone ? connectCalendarApp.connectedTitle : texts.title}
        firstColor={CALENDAR_COLORS[calendarType]}
        secondColor={background}
        footerHeight={footerButtonsHeight}
        noInset
        instructions={
          <AppText type="bodyMd" textAlign="center">
            {isDone ? texts.successMessage : texts.syncV2Info}
          </AppText>
        }
      />
      <FadingHeader title={texts.title} offset={offset} noInset />
      <FooterButtons
        onLayout={onLayoutFooterButtons}
        labelNode={
          <AppText type="labelSm" textAlign="center">
            {part1}
            <WebLink address={hyperlink} linkStyle={{ textDecorationLine: 'underline' }}>
              {linkPart}
            </WebLink>
            {part2}
          </AppText>
        }
        row1={
          <AppButton
            type="secondary"
            onPress={() => void supportChat.openArticle(article)}
            trackingEvent={{ name: `${calendarType} Learn More Pressed` }}
          >
            {trainPlanOverviewScreen.learnMoreBtn}
          </AppButton>
        }
        row2={
          isDone ? (
            <AppButton onPress={dismissModal} trackingEvent={{ name: `${calendarType} Calendar Lets Go Pressed` }}>
              {connectedAppsSetup.letsGoBtn}
            </AppButton>
          ) : (
            <AppButton loading={isBusy} onPress={press} trackingEvent={{ name: `${calendarType} Connect Pressed` }}>
              {texts.title}
            </AppButton>
          )
        }
      />
    </View>
  );
}
