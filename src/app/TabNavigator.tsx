import {
  type BottomTabBarButtonProps,
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import { useDeferredValue } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useNotificationsSelector } from '@/community/NotificationsProvider';
import { notifications } from '@/platform/notifications';
import { useFontScale } from '@/platform/textSize';
import { useAnalytics } from '@/services/analytics';
import { isAndroid } from '@/services/environment';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import * as route from '@/services/routes';
import { Icon, type IconName } from '@/ui/Icon';
import { COLORS_V2, useThemeColors } from '@/ui/theme';

import { ActivitiesStackNavigator } from './routeTable/activities';
import { CommunityNavigator } from './routeTable/community';
import { SupportStackNavigator } from './routeTable/support';
import { TodayStackNavigator } from './routeTable/today';
import { TrainStackNavigator } from './routeTable/train';
import { tabLayout } from './tabLayout';

export const tabBarTestIDs = {
  trainTab: 'train-tab',
  activitiesTab: 'activities-tab',
  todayTab: 'today-tab',
  communityTab: 'community-tab',
  supportTab: 'appTabBarSupportTab',
};

const Tab = createBottomTabNavigator<Pick<route.RouteParams, route.NameIn<route.TabScreens>>>();

const LABEL_SIZE = 10;
const MOST_SCALED = 1.3;

/** Larger ones would run into each other. */
const labelSize = (fontScale: number): number => LABEL_SIZE * Math.min(Math.max(fontScale, 1), MOST_SCALED);

const tab = (icon: IconName, testID: string, hasDot = false): BottomTabNavigationOptions => ({
  tabBarIcon: ({ color }) => <TabIcon icon={icon} color={color} hasDot={hasDot} />,
  tabBarButtonTestID: testID,
});

/** Drawn twice by the navigator, in both colours; a press only changes which one is seen. */
function TabIcon({ icon, color, hasDot }: { icon: IconName; color: string; hasDot: boolean }) {
  return (
    <View>
      <Icon name={icon} color={color} />
      {/* The navigator's own badge needs a library that the browser build leaves out. */}
      {hasDot && <View style={styles.dot} />}
    </View>
  );
}

/** The navigator's own button fades at a press, here from full to full: some ten frames of drawing for nothing. */
const tabButton = ({ href, pressOpacity, hoverEffect, ...button }: BottomTabBarButtonProps) => (
  <Pressable {...button} android_ripple={RIPPLE} />
);
const RIPPLE = { color: 'rgba(0, 0, 0, .32)', borderless: true };

/** The signed-in app's start: each tab is a stack of its own. */
export function TabNavigator() {
  const colors = useThemeColors();
  const size = labelSize(useFontScale());
  const { track } = useAnalytics();
  const hasToday = useFeatureFlags().evaluate({ flag: FeatureFlag.TODAY_SCREEN });
  const hasUnreadChats = useNotificationsSelector(({ intercomCount }) => !!intercomCount);

  // The tabs behind the first one follow its first picture.
  const isStarting = useDeferredValue(false, true);

  const openCommunity = () => {
    void notifications.setBadge(0);
    track('User Opened Community', {}, false, true);
  };

  return (
    <Tab.Navigator
      initialRouteName={hasToday ? route.ROUTE_TODAY_TAB : route.ROUTE_TRAIN_TAB}
      // Android's back key leads from the other tabs to that one, and from there out of the app.
      backBehavior="initialRoute"
      screenLayout={tabLayout}
      screenOptions={{
        headerShown: false,
        lazy: isStarting,
        // On iOS the keyboard covers the tabs.
        tabBarHideOnKeyboard: isAndroid(),
        tabBarAllowFontScaling: false,
        tabBarButton: tabButton,
        // Beside their icons, as in a wide window, they would overlap: with its keyboard open a small phone is one.
        tabBarLabelPosition: 'below-icon',
        tabBarActiveTintColor: colors.codBlack,
        tabBarInactiveTintColor: colors.newGrey,
        tabBarStyle: { backgroundColor: colors.white, borderTopColor: colors.porcelain.border },
        tabBarLabelStyle: {
          fontFamily: 'Inter-Medium',
          fontWeight: '500',
          lineHeight: 1.2 * size,
          flexShrink: 0,
          fontSize: size,
          // On a narrow phone "Community" reaches into the room beside its shorter neighbours.
          marginHorizontal: -10,
          maxWidth: '140%',
        },
        sceneStyle: { backgroundColor: colors.white },
      }}
    >
      <Tab.Screen
        name={route.ROUTE_TRAIN_TAB}
        component={TrainStackNavigator}
        options={tab('run', tabBarTestIDs.trainTab)}
      />
      <Tab.Screen
        name={route.ROUTE_ACTIVITIES_TAB}
        component={ActivitiesStackNavigator}
        options={tab('activity', tabBarTestIDs.activitiesTab)}
      />
      {hasToday && (
        <Tab.Screen
          name={route.ROUTE_TODAY_TAB}
          component={TodayStackNavigator}
          options={tab('sun', tabBarTestIDs.todayTab)}
        />
      )}
      <Tab.Screen
        name={route.ROUTE_COMMUNITY_TAB}
        component={CommunityNavigator}
        options={tab('people', tabBarTestIDs.communityTab)}
        listeners={{ tabPress: openCommunity }}
      />
      <Tab.Screen
        name={route.ROUTE_SUPPORT_TAB}
        component={SupportStackNavigator}
        options={tab('support', tabBarTestIDs.supportTab, hasUnreadChats)}
      />
    </Tab.Navigator>
  );
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -2,
    right: -4,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: COLORS_V2.secondary.red,
  },
});
