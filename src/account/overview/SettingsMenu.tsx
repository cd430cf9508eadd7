import { View } from 'react-native';

import { openLink } from '@/services/links';
import { navigateTo } from '@/services/navigation';
import * as route from '@/services/routes';
import { strings } from '@/text';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { Cell, cellPosition } from '@/ui/Cell';
import { Icon, type IconName } from '@/ui/Icon';
import { useThemeColors } from '@/ui/theme';

const texts = strings.accountOverview;
const { links } = texts;

type Entry = [
  title: string,
  icon: IconName,
  event: string,
  open: (navigation: ScreenNavigation) => unknown,
  testID?: string,
];

type AccountRoute = route.NameIn<route.AccountScreens>;
type PlainRoute = { [Name in AccountRoute]: undefined extends route.RouteParams[Name] ? Name : never }[AccountRoute];

const to = (name: PlainRoute) => (navigation: ScreenNavigation) => navigateTo(navigation, name);
const page = (address: string) => () => openLink(address);

/** How the app trains and talks with the runner. */
export const TRAINING: Entry[] = [
  [texts.connectedApps, 'watch', 'Connected Apps Pressed', to(route.ROUTE_ACCOUNT_CONNECTED_APPS)],
  [texts.myShoes, 'shoe', 'My Shoes Settings Pressed', to(route.ROUTE_ACCOUNT_MY_SHOES), 'my-shoes-cell'],
  [
    texts.workoutSettings,
    'sliders',
    'Workout Settings Pressed',
    to(route.ROUTE_WORKOUT_SETTINGS),
    'workout-settings-cell',
  ],
  [texts.recordSettings, 'phone', 'Phone Record Settings Pressed', to(route.ROUTE_RECORD_SETTINGS)],
  [texts.uom, 'distance', 'UOM Settings Pressed', to(route.ROUTE_ACCOUNT_UNITS_EDIT)],
  [texts.notificationSettings, 'bell', 'Notification Settings Pressed', to(route.ROUTE_ACCOUNT_NOTIFICATION_SETTINGS)],
  [texts.communitySettings, 'comments', 'Community Settings Pressed', to(route.ROUTE_ACCOUNT_COMMUNITY_SETTINGS)],
];

/** The maker's own pages. */
export const PAGES: Entry[] = [
  [texts.kelvoMerch.title, 'shirt', 'Kelvo Merch Pressed', page(links.shop)],
  [texts.podcast, 'headphones', 'Kelvo Podcast Pressed', page(links.podcast)],
  [texts.upcomingEvents.title, 'calendar', 'Upcoming Events Pressed', page(links.events)],
  [texts.submitRun.title, 'star', 'Submit A Run Pressed', page(links.submitRun)],
];

export const LABS: Entry[] = [[texts.kelvoLabs, 'sparkle', 'Kelvo Labs Pressed', to(route.ROUTE_ACCOUNT_KELVO_LABS)]];

/** How the app looks. */
export const LOOKS: Entry[] = [
  [strings.changeIconScreen.title, 'home', 'Change App Icon Pressed', to(route.ROUTE_ACCOUNT_CHANGE_APP_ICON)],
  [texts.theme.title, 'moon', 'Select Theme Pressed', to(route.ROUTE_ACCOUNT_EDIT_THEME)],
];

export function MenuGroup({ entries, navigation }: { entries: Entry[]; navigation: ScreenNavigation }) {
  const { codBlack } = useThemeColors();
  return (
    <View>
      {entries.map(([title, icon, event, open, testID], index) => (
        <Cell key={title} position={cellPosition(index, entries.length)}>
          <AccountInfoCard
            title={title}
            icon={<Icon name={icon} color={codBlack} />}
            onPress={() => open(navigation)}
            trackingEvent={{ name: event }}
            testID={testID}
          />
        </Cell>
      ))}
    </View>
  );
}
