import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { ShareAppButton } from '@/account/overview/ShareAppButton';
import * as route from '@/services/routes';
import { strings } from '@/text';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { AppHeader } from '@/ui/AppHeader';
import { AppText } from '@/ui/AppText';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';
import { connections } from './connections';
import { planOffers } from './planOffers';
import { recordSettings } from './recordSettings';

const titled =
  (title: string) =>
  ({ navigation }: { navigation: ScreenNavigation }): NativeStackNavigationOptions => ({
    header: () => <AppHeader navigation={navigation} headerLeft="back" headerTitle={title} headerShadow />,
  });

const texts = strings.accountOverview;

export const AccountStackNavigator = createStack<route.AccountScreens>(
  route.ROUTE_ACCOUNT_OVERVIEW,
  {
    [route.ROUTE_ACCOUNT_OVERVIEW]: {
      screen: lazyScreen(() => import('@/account/overview/AccountOverviewScreen'), 'AccountOverviewScreen'),
      options: ({ navigation }) => ({
        animation: 'slide_from_right',
        header: () => <AppHeader navigation={navigation} headerLeft="back" customHeaderRight={<ShareAppButton />} />,
      }),
    },
    [route.ROUTE_ACCOUNT_MANAGE_PROFILE]: {
      screen: lazyScreen(() => import('@/account/profile/ManageProfileScreen'), 'ManageProfileScreen'),
      options: titled(strings.manageProfile.title),
    },
    ...connections,
    ...recordSettings,
    [route.ROUTE_WORKOUT_SETTINGS]: {
      screen: lazyScreen(() => import('@/account/settings/WorkoutSettingsScreen'), 'WorkoutSettingsScreen'),
      options: titled(texts.workoutSettings),
    },
    [route.ROUTE_ACCOUNT_KELVO_LABS]: {
      screen: lazyScreen(() => import('@/account/settings/KelvoLabsScreen'), 'KelvoLabsScreen'),
      options: titled(texts.kelvoLabs),
    },
    [route.ROUTE_ACCOUNT_NOTIFICATION_SETTINGS]: {
      screen: lazyScreen(() => import('@/account/settings/NotificationSettingsScreen'), 'NotificationSettingsScreen'),
      options: titled(texts.notificationSettings),
    },
    [route.ROUTE_ACCOUNT_COMMUNITY_SETTINGS]: {
      screen: lazyScreen(() => import('@/account/settings/CommunitySettingsScreen'), 'CommunitySettingsScreen'),
      options: titled(texts.communitySettings),
    },
    [route.ROUTE_ACCOUNT_EDIT_NAME]: lazyScreen(
      () => import('@/account/profile/WhatsYourNameScreen'),
      'WhatsYourNameScreen',
    ),
    [route.ROUTE_ACCOUNT_EDIT_EMAIL]: lazyScreen(
      () => import('@/account/profile/WhatsYourEmailScreen'),
      'WhatsYourEmailScreen',
    ),
    [route.ROUTE_ACCOUNT_UNITS_EDIT]: lazyScreen(() => import('@/account/settings/UnitsEditScreen'), 'UnitsEditScreen'),
    [route.ROUTE_ACCOUNT_CHANGE_APP_ICON]: {
      screen: lazyScreen(() => import('@/account/settings/ChangeAppIconScreen'), 'ChangeAppIconScreen'),
      options: titled(texts.appIcon),
    },
    [route.ROUTE_ACCOUNT_EDIT_THEME]: lazyScreen(
      () => import('@/account/settings/SelectThemeScreen'),
      'SelectThemeScreen',
    ),
    ...planOffers,
    [route.ROUTE_ACCOUNT_MY_SHOES]: lazyScreen(() => import('@/account/shoes/MyShoesScreen'), 'MyShoesScreen'),
    [route.ROUTE_ACCOUNT_EDIT_SHOE]: lazyScreen(() => import('@/account/shoes/EditShoeScreen'), 'EditShoeScreen'),
    [route.ROUTE_ACCOUNT_SHOE_OVERVIEW]: lazyScreen(
      () => import('@/account/shoes/ShoeOverviewScreen'),
      'ShoeOverviewScreen',
    ),
  },
  { presentation: 'card' },
);

export const AchievementsStackNavigator = createStack<route.AchievementsScreens>(route.ROUTE_USER_TROPHIES, {
  [route.ROUTE_USER_TROPHIES]: {
    screen: lazyScreen(() => import('@/account/achievements/UserTrophiesScreen'), 'UserTrophiesScreen'),
    options: titled(strings.achievementsScreen.title),
  },
  [route.ROUTE_USER_PB]: lazyScreen(() => import('@/account/achievements/UserPBScreen'), 'UserPBScreen'),
  [route.ROUTE_USER_EDIT_PB]: {
    screen: lazyScreen(() => import('@/account/achievements/UserEditPbScreen'), 'UserEditPbScreen'),
    options: ({ navigation, route: { params } }) => ({
      header: () => (
        <AppHeader
          navigation={navigation}
          headerLeft="back"
          headerShadow
          // "Enter your Fastest Half Marathon" takes two lines on a small phone.
          customHeaderTitle={
            <AppText type="titleSm" role="heading" textAlign="center" maxFontSizeMultiplier={1.3} style={{ flex: 4 }}>
              {strings.userEditPbScreen.title(params.title)}
            </AppText>
          }
        />
      ),
    }),
  },
});

export const NewFeatureStackNavigator = createStack<route.NewFeatureScreens>(route.ROUTE_NEW_UI_WELCOME, {
  [route.ROUTE_NEW_UI_WELCOME]: lazyScreen(
    () => import('@/account/announcement/NewUIWelcomeScreen'),
    'NewUIWelcomeScreen',
  ),
  [route.ROUTE_THEME_DEMO]: lazyScreen(() => import('@/account/announcement/ThemeDemoScreen'), 'ThemeDemoScreen'),
});
