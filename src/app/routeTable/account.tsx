import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';
import { planOffers } from './planOffers';
import { recordSettings } from './recordSettings';

const ConnectedAppsSetupStackNavigator = createStack<route.ConnectedAppsSetupScreens>(
  route.ROUTE_CONNECTED_APPS_SETUP,
  {
    [route.ROUTE_CONNECTED_APPS_SETUP]: placeholder('ConnectedAppSetupScreen'),
    [route.ROUTE_CONNECTED_APPS_SETUP_APPLE_PERMISSIONS]: placeholder('SyncApplePermissionScreen'),
  },
);

export const AccountStackNavigator = createStack<route.AccountScreens>(route.ROUTE_ACCOUNT_OVERVIEW, {
  [route.ROUTE_ACCOUNT_OVERVIEW]: placeholder('AccountOverviewScreen'),
  [route.ROUTE_ACCOUNT_MANAGE_PROFILE]: placeholder('ManageProfileScreen'),
  [route.ROUTE_ACCOUNT_CONNECTED_APPS]: placeholder('ConnectedAppsScreen'),
  [route.ROUTE_ACCOUNT_APPLE_WATCH_CONNECTIVITY_STATUS]: placeholder('AppleWatchConnectivityStatusScreen'),
  [route.ROUTE_ACCOUNT_CONNECT_CALENDARS]: placeholder('ConnectCalendarsScreen'),
  [route.ROUTE_ACCOUNT_CONNECT_CALENDAR_APP]: placeholder('ConnectCalendarAppScreen'),
  [route.ROUTE_CALENDAR_SYNC]: placeholder('CalendarSyncScreen'),
  [route.ROUTE_GARMIN_AUTH_SUCCESS]: placeholder('GarminAuthSuccessScreen'),
  [route.ROUTE_GARMIN_USER_EDUCATION]: placeholder('GarminEducationScreen'),
  ...recordSettings,
  [route.ROUTE_WORKOUT_SETTINGS]: placeholder('WorkoutSettingsScreen'),
  [route.ROUTE_ACCOUNT_KELVO_LABS]: placeholder('KelvoLabsScreen'),
  [route.ROUTE_ACCOUNT_NOTIFICATION_SETTINGS]: placeholder('NotificationSettingsScreen'),
  [route.ROUTE_ACCOUNT_COMMUNITY_SETTINGS]: placeholder('CommunitySettingsScreen'),
  [route.ROUTE_ACCOUNT_EDIT_NAME]: placeholder('WhatsYourNameScreen'),
  [route.ROUTE_ACCOUNT_EDIT_EMAIL]: placeholder('WhatsYourEmailScreen'),
  [route.ROUTE_ACCOUNT_UNITS_EDIT]: placeholder('UnitsEditScreen'),
  [route.ROUTE_ACCOUNT_CHANGE_APP_ICON]: placeholder('ChangeAppIconScreen'),
  [route.ROUTE_ACCOUNT_EDIT_THEME]: placeholder('SelectThemeScreen'),
  ...planOffers,
  [route.ROUTE_CONNECTED_APPS_SETUP_STACK]: ConnectedAppsSetupStackNavigator,
  [route.ROUTE_ACCOUNT_MY_SHOES]: placeholder('MyShoesScreen'),
  [route.ROUTE_ACCOUNT_EDIT_SHOE]: placeholder('EditShoeScreen'),
  [route.ROUTE_ACCOUNT_SHOE_OVERVIEW]: placeholder('ShoeOverviewScreen'),
});

export const AchievementsStackNavigator = createStack<route.AchievementsScreens>(route.ROUTE_USER_TROPHIES, {
  [route.ROUTE_USER_TROPHIES]: placeholder('UserTrophiesScreen'),
  [route.ROUTE_USER_PB]: placeholder('UserPBScreen'),
  [route.ROUTE_USER_EDIT_PB]: placeholder('UserEditPbScreen'),
});

export const NewFeatureStackNavigator = createStack<route.NewFeatureScreens>(route.ROUTE_NEW_UI_WELCOME, {
  [route.ROUTE_NEW_UI_WELCOME]: placeholder('NewUIWelcomeScreen'),
  [route.ROUTE_THEME_DEMO]: placeholder('ThemeDemoScreen'),
});
