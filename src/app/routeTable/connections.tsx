import type { Watch } from '@/api/enums';
import { CALENDAR_COLORS } from '@/connections/calendar/CalendarIcon';
import * as route from '@/services/routes';
import { strings } from '@/text';
import { CALENDAR_SYNCING_LEARN_MORE_ARTICLE_ID } from '@/text/constants/articles';
import { AppHeader } from '@/ui/AppHeader';
import { AppHeaderInfoButton } from '@/ui/AppHeaderInfoButton';
import { AppText } from '@/ui/AppText';
import { SPACING, Themes } from '@/ui/theme';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';
import { closableModal } from './closableModal';

/** The page of a calendar begins in its colour. */
const HEADER_COLORS: Partial<Record<Watch, string>> = CALENDAR_COLORS;

const ConnectedAppsSetupStackNavigator = createStack<route.ConnectedAppsSetupScreens>(
  route.ROUTE_CONNECTED_APPS_SETUP,
  {
    [route.ROUTE_CONNECTED_APPS_SETUP]: {
      screen: lazyScreen(() => import('@/connections/setup/ConnectedAppSetupScreen'), 'ConnectedAppSetupScreen'),
      options: ({ navigation, route: { params } }) => ({
        presentation: 'modal',
        header: () => (
          <AppHeader
            navigation={navigation}
            headerRight="close"
            screenPresentationType="modal"
            customBackgroundColor={HEADER_COLORS[params.watch]}
            themeOverride={params.watch in HEADER_COLORS ? Themes.dark : undefined}
          />
        ),
      }),
    },
    [route.ROUTE_CONNECTED_APPS_SETUP_APPLE_PERMISSIONS]: {
      screen: lazyScreen(() => import('@/connections/watch/SyncApplePermissionScreen'), 'SyncApplePermissionScreen'),
      options: ({ navigation }) => ({
        presentation: 'card',
        header: () => <AppHeader navigation={navigation} headerLeft="back" screenPresentationType="modal" />,
      }),
    },
  },
);

/** Watches, services and calendars, in the account's stack. */
export const connections = {
  [route.ROUTE_ACCOUNT_CONNECTED_APPS]: {
    screen: lazyScreen(() => import('@/connections/apps/ConnectedAppsScreen'), 'ConnectedAppsScreen'),
    options: {
      // Too long for the room that headers give their titles on small phones.
      header: () => (
        <AppHeader
          headerLeft="back"
          headerShadow
          customHeaderTitle={
            <AppText type="titleSm" role="heading" numberOfLines={1} maxFontSizeMultiplier={1}>
              {strings.accountOverview.connectedApps}
            </AppText>
          }
        />
      ),
    },
  },
  [route.ROUTE_ACCOUNT_APPLE_WATCH_CONNECTIVITY_STATUS]: {
    screen: lazyScreen(
      () => import('@/connections/watch/AppleWatchConnectivityStatusScreen'),
      'AppleWatchConnectivityStatusScreen',
    ),
    options: closableModal,
  },
  [route.ROUTE_ACCOUNT_CONNECT_CALENDARS]: {
    screen: lazyScreen(() => import('@/connections/calendar/ConnectCalendarsScreen'), 'ConnectCalendarsScreen'),
    options: {
      header: () => (
        <AppHeader
          headerLeft="back"
          headerTitle={strings.accountOverview.connectCalendars}
          headerShadow
          customHeaderRight={
            <AppHeaderInfoButton intercomArticleId={CALENDAR_SYNCING_LEARN_MORE_ARTICLE_ID} iconSize={SPACING.s20} />
          }
        />
      ),
    },
  },
  [route.ROUTE_ACCOUNT_CONNECT_CALENDAR_APP]: lazyScreen(
    () => import('@/connections/calendar/ConnectCalendarAppScreen'),
    'ConnectCalendarAppScreen',
  ),
  [route.ROUTE_CALENDAR_SYNC]: {
    screen: lazyScreen(() => import('@/connections/calendar/CalendarSyncScreen'), 'CalendarSyncScreen'),
    options: { presentation: 'card', animation: 'slide_from_right' },
  },
  [route.ROUTE_GARMIN_AUTH_SUCCESS]: {
    screen: lazyScreen(() => import('@/connections/garmin/GarminAuthSuccessScreen'), 'GarminAuthSuccessScreen'),
    options: closableModal,
  },
  [route.ROUTE_GARMIN_USER_EDUCATION]: {
    screen: lazyScreen(() => import('@/connections/garmin/GarminEducationScreen'), 'GarminEducationScreen'),
    options: { presentation: 'modal' },
  },
  [route.ROUTE_CONNECTED_APPS_SETUP_STACK]: {
    screen: ConnectedAppsSetupStackNavigator,
    options: { presentation: 'modal' },
  },
} as const;
