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

interface Entry {
  title: string;
  icon: IconName;
  event: string;
  opens: (navigation: ScreenNavigation) => unknown;
  testID?: string;
}

/** How the app trains and talks with the runner. */
export const TRAINING: Entry[] = [
  {
    title: texts.connectedApps,
    icon: 'watch',
    event: 'Connected Apps Pressed',
    opens: (navigation) => navigateTo(navigation, route.ROUTE_ACCOUNT_CONNECTED_APPS),
  },
  {
    title: texts.myShoes,
    icon: 'shoe',
    event: 'My Shoes Settings Pressed',
    opens: (navigation) => navigateTo(navigation, route.ROUTE_ACCOUNT_MY_SHOES),
    testID: 'my-shoes-cell',
  },
  {
    title: texts.workoutSettings,
    icon: 'sliders',
    event: 'Workout Settings Pressed',
    opens: (navigation) => navigateTo(navigation, route.ROUTE_WORKOUT_SETTINGS),
    testID: 'workout-settings-cell',
  },
  {
    title: texts.recordSettings,
    icon: 'phone',
    event: 'Phone Record Settings Pressed',
    opens: (navigation) => navigateTo(navigation, route.ROUTE_RECORD_SETTINGS),
  },
  {
    title: texts.uom,
    icon: 'distance',
    event: 'UOM Settings Pressed',
    opens: (navigation) => navigateTo(navigation, route.ROUTE_ACCOUNT_UNITS_EDIT),
  },
  {
    title: texts.notificationSettings,
    icon: 'bell',
    event: 'Notification Settings Pressed',
    opens: (navigation) => navigateTo(navigation, route.ROUTE_ACCOUNT_NOTIFICATION_SETTINGS),
  },
  {
    title: texts.communitySettings,
    icon: 'comments',
    event: 'Community Settings Pressed',
    opens: (navigation) => navigateTo(navigation, route.ROUTE_ACCOUNT_COMMUNITY_SETTINGS),
  },
];

/** The maker's own pages. */
export const PAGES: Entry[] = [
  { title: texts.kelvoMerch.title, icon: 'shirt', event: 'Kelvo Merch Pressed', opens: () => openLink(links.shop) },
  { title: texts.podcast, icon: 'headphones', event: 'Kelvo Podcast Pressed', opens: () => openLink(links.podcast) },
  {
    title: texts.upcomingEvents.title,
    icon: 'calendar',
    event: 'Upcoming Events Pressed',
    opens: () => openLink(links.events),
  },
  { title: texts.submitRun.title, icon: 'star', event: 'Submit A Run Pressed', opens: () => openLink(links.submitRun) },
];

export const LABS: Entry[] = [
  {
    title: texts.kelvoLabs,
    icon: 'sparkle',
    event: 'Kelvo Labs Pressed',
    opens: (navigation) => navigateTo(navigation, route.ROUTE_ACCOUNT_KELVO_LABS),
  },
];

/** How the app looks. */
export const LOOKS: Entry[] = [
  {
    title: strings.changeIconScreen.title,
    icon: 'home',
    event: 'Change App Icon Pressed',
    opens: (navigation) => navigateTo(navigation, route.ROUTE_ACCOUNT_CHANGE_APP_ICON),
  },
  {
    title: texts.theme.title,
    icon: 'moon',
    event: 'Select Theme Pressed',
    opens: (navigation) => navigateTo(navigation, route.ROUTE_ACCOUNT_EDIT_THEME),
  },
];

export function MenuGroup({ entries, navigation }: { entries: Entry[]; navigation: ScreenNavigation }) {
  const { codBlack } = useThemeColors();
  return (
    <View>
      {entries.map(({ title, icon, event, opens, testID }, index) => (
        <Cell key={title} position={cellPosition(index, entries.length)}>
          <AccountInfoCard
            title={title}
            icon={<Icon name={icon} color={codBlack} />}
            onPress={() => opens(navigation)}
            trackingEvent={{ name: event }}
            testID={testID}
          />
        </Cell>
      ))}
    </View>
  );
}
