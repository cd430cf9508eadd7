import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';
import { connections } from './connections';
import { planOffers } from './planOffers';
import { recordSettings } from './recordSettings';

export const AccountStackNavigator = createStack<route.AccountScreens>(route.ROUTE_ACCOUNT_OVERVIEW, {
  [route.ROUTE_ACCOUNT_OVERVIEW]: placeholder('AccountOverviewScreen'),
  [route.ROUTE_ACCOUNT_MANAGE_PROFILE]: placeholder('ManageProfileScreen'),
  ...connections,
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
