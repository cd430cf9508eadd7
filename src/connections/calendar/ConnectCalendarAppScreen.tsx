import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { buildConfig } from '@/platform/buildConfig';
import type { ROUTE_ACCOUNT_CONNECT_CALENDAR_APP, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { IconWithCircularBackground } from '../setup/IconWithCircularBackground';
import { CalendarAppType } from './CalendarAppType';
import { CALENDAR_COLORS, CalendarIcon } from './CalendarIcon';
import { ConnectCalendarAppScreenContent } from './ConnectCalendarAppScreenContent';
import { FadingHeader } from './FadingHeader';
import { ModalWebView } from './ModalWebView';
import { PressToCopyCell } from './PressToCopyCell';
import { useCalendarRunner } from './useCalendarRunner';

const { outlook, other } = strings.connectCalendarApp;
const { primary } = COLORS_V2;
const ICON_SIZE = 64;
/** The sign-in page refuses browsers that it doesn't know. */
const USER_AGENT = 'Chrome/106.0.0.0 Safari/537.36';

/** How to subscribe to the runner's calendar in an app that can't be linked as an account. */
export function ConnectCalendarAppScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ACCOUNT_CONNECT_CALENDAR_APP>) {
  const { background, burntSienna } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const address = useCalendarRunner()?.iCalendarUrl;
  const [offset] = useState(() => new Animated.Value(0));
  const [isPageOpen, setIsPageOpen] = useState(false);

  const isOutlook = params.calendarAppType === CalendarAppType.OUTLOOK;
  const texts = isOutlook ? outlook : other;
  const look = isOutlook
    ? {
        icon: <CalendarIcon calendar="OutlookCalendar" size={ICON_SIZE} />,
        firstColor: CALENDAR_COLORS.OutlookCalendar,
        secondColor: background,
        screenshot: 'OUTLOOK_CALENDAR_SCREENSHOT' as const,
        footerButton: (
          <AppButton onPress={() => setIsPageOpen(true)} trackingEvent={{ name: 'Button pressed' }}>
            {outlook.openOutlookCalendar}
          </AppButton>
        ),
      }
    : {
        icon: (
          <IconWithCircularBackground backgroundColor={burntSienna} spacing={SPACING.s12}>
            <Icon name="calendar" size={ICON_SIZE - 2 * SPACING.s12} color={primary.white} />
          </IconWithCircularBackground>
        ),
        firstColor: primary.neptune,
        secondColor: primary.burntSienna,
      };
  const step = (text: string) => (
    <AppText type="bodySm" markdown>
      {text}
    </AppText>
  );

  return (
    <AppScreen>
      <ConnectCalendarAppScreenContent
        {...look}
        offset={offset}
        title={texts.title}
        instructions={
          <>
            {step(texts.step1)}
            {!!address && <PressToCopyCell text={address} />}
            <ScrollSeparator />
            {step(texts.step2)}
            {!isOutlook && (
              <>
                <ScrollSeparator />
                {step(other.step3)}
              </>
            )}
          </>
        }
      />
      <FadingHeader title={texts.title} offset={offset} />
      <AppHeaderButton type="back" onPress={() => navigation.goBack()} style={[styles.back, { top }]} />
      <ModalWebView
        title={texts.title}
        address={buildConfig('OUTLOOK_ADD_CALENDAR_URL') ?? ''}
        userAgent={USER_AGENT}
        isVisible={isPageOpen}
        setIsVisible={setIsPageOpen}
      />
    </AppScreen>
  );
}

const styles = StyleSheet.create({ back: { position: 'absolute', left: SPACING.s8 } });
