import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedRef, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

import { AppTabBar, type AppTabBarItem } from '@/ui/AppTabBar';
import type { TextType } from '@/ui/AppText';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';

export interface AppTabViewTab {
  tabBarItem: AppTabBarItem;
  component?: ReactNode;
}

interface AppTabViewProps {
  tabs: AppTabViewTab[];
  /** Opened when a link asks for it. */
  initialTab?: number;
  /** The window's width unless given. */
  tabWidth?: number;
  isSwipeable?: boolean;
  tabBarBackgroundColor?: string;
  customTabBarTextType?: TextType;
  /** A link waits for `initialTab` to be opened. */
  isDeeplinking?: boolean;
  /** Called with false once that tab is open, or the runner has chosen one. */
  setIsDeeplinking?: (isDeeplinking: boolean) => void;
  onTabBarItemPressed?: (index: number, isActive: boolean) => void;
}

/** Browsers wrap each page in a column, where it would take its content's height and never scroll. */
const FILLS_HEIGHT = Platform.select({ web: { flex: 1 } });

/** Pages side by side, to be swiped or chosen by their titles. */
export function AppTabView({
  tabs,
  initialTab = 0,
  tabWidth,
  isSwipeable = true,
  tabBarBackgroundColor,
  customTabBarTextType,
  isDeeplinking = false,
  setIsDeeplinking,
  onTabBarItemPressed,
}: AppTabViewProps) {
  const { width: windowWidth } = useWindowDimensions();
  const width = tabWidth ?? windowWidth;
  const isReduced = useReducedMotion();
  const pages = useAnimatedRef<Animated.ScrollView>();
  const currentOffset = useSharedValue(initialTab * width);
  const [isLaidOut, setIsLaidOut] = useState(false);
  const onScroll = useAnimatedScrollHandler((event) => currentOffset.set(event.contentOffset.x));
  const enabled = tabs.filter(({ tabBarItem }) => !tabBarItem.disabled);

  /** Where the runner left the pages: a phone that is unfolded, or shares its screen, would show two halves. */
  const page = useRef(initialTab);
  const contentWidth = useRef(0);
  const stay = (newWidth: number) => {
    // Browsers stay on their page by themselves.
    if (Platform.OS === 'web' || newWidth === contentWidth.current) return;
    contentWidth.current = newWidth;
    pages.current?.scrollTo({ x: page.current * width, animated: false });
  };

  const onLinkFollowed = useEffectEvent(() => setIsDeeplinking?.(false));
  useEffect(() => {
    if (!isLaidOut || !isDeeplinking) return;
    page.current = initialTab;
    pages.current?.scrollTo({ x: initialTab * width, animated: false });
    currentOffset.set(initialTab * width);
    onLinkFollowed();
  }, [isLaidOut, isDeeplinking, initialTab, width, pages, currentOffset]);

  const choose = (index: number, isActive: boolean) => {
    const tab = tabs[index]!;
    onTabBarItemPressed?.(index, isActive);
    setIsDeeplinking?.(false);
    if (isActive) return tab.tabBarItem.onPressTabWhenActive?.();
    page.current = enabled.indexOf(tab);
    pages.current?.scrollTo({ x: page.current * width, animated: !isReduced });
  };

  return (
    <View style={{ flex: 1 }} onLayout={() => setIsLaidOut(true)}>
      <AppTabBar
        tabBarItems={tabs.map(({ tabBarItem }) => tabBarItem)}
        onTabBarItemPressed={choose}
        tabWidth={width}
        currentOffset={currentOffset}
        backgroundColor={tabBarBackgroundColor}
        customTextType={customTabBarTextType}
      />
      <Animated.ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        scrollEnabled={isSwipeable}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        onScroll={onScroll}
        onMomentumScrollEnd={({ nativeEvent }) => {
          page.current = Math.round(nativeEvent.contentOffset.x / width);
        }}
        // Not sooner: Android scrolls only as far as the last layout went.
        onContentSizeChange={stay}
      >
        {enabled.map(({ tabBarItem, component }) => (
          <View key={tabBarItem.title} role="tabpanel" aria-label={tabBarItem.title} style={[FILLS_HEIGHT, { width }]}>
            {component}
          </View>
        ))}
      </Animated.ScrollView>
    </View>
  );
}
