import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';

const ConnectedAppsSetupStackNavigator = createStack<route.ConnectedAppsSetupScreens>(
  route.ROUTE_CONNECTED_APPS_SETUP,
  {
    [route.ROUTE_CONNECTED_APPS_SETUP]: placeholder('ConnectedAppSetupScreen'),
    [route.ROUTE_CONNECTED_APPS_SETUP_APPLE_PERMISSIONS]: placeholder('SyncApplePermissionScreen'),
  },
);

/** Watches, services and calendars, in the account's stack. */
export const connections = {
  [route.ROUTE_ACCOUNT_CONNECTED_APPS]: placeholder('ConnectedAppsScreen'),
  [route.ROUTE_ACCOUNT_APPLE_WATCH_CONNECTIVITY_STATUS]: placeholder('AppleWatchConnectivityStatusScreen'),
  [route.ROUTE_ACCOUNT_CONNECT_CALENDARS]: placeholder('ConnectCalendarsScreen'),
  [route.ROUTE_ACCOUNT_CONNECT_CALENDAR_APP]: placeholder('ConnectCalendarAppScreen'),
  [route.ROUTE_CALENDAR_SYNC]: placeholder('CalendarSyncScreen'),
  [route.ROUTE_GARMIN_AUTH_SUCCESS]: placeholder('GarminAuthSuccessScreen'),
  [route.ROUTE_GARMIN_USER_EDUCATION]: placeholder('GarminEducationScreen'),
  [route.ROUTE_CONNECTED_APPS_SETUP_STACK]: ConnectedAppsSetupStackNavigator,
};
