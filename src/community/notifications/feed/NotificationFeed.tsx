import { useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { FlashList } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useNextPage } from '@/services/hooks/useNextPage';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_NOTIFICATION_COMMUNITY_STACK, type ROUTE_NOTIFICATION_FEED, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppRefreshControl } from '@/ui/AppRefreshControl';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { LoadedContent } from '@/ui/LoadedContent';
import { LoadingDots } from '@/ui/LoadingDots';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { communityKeyExtractor } from '../../communityKeyExtractor';
import {
  type Notification,
  useMarkAllNotificationsAsSeenAndRead,
  useMarkNotificationAsRead,
  useNotifications,
  useUnseenNotificationCount,
} from '../../NotificationCentreProvider';
import { CommunityNotification } from './CommunityNotification';
import { actorsOf, targetOf } from './describe';
import { EmptyNotificationFeedScreen } from './EmptyNotificationFeedScreen';

/** What other runners did with this one's posts and comments. Opening it counts as having read it all. */
export function NotificationFeed({ navigation }: NativeStackScreenProps<RouteParams, typeof ROUTE_NOTIFICATION_FEED>) {
  const { notifications, hasMoreNotifications, loading, fetchMoreNotifications, fetchLatestNotifications } =
    useNotifications();
  const markAll = useMarkAllNotificationsAsSeenAndRead();
  const markAsRead = useMarkNotificationAsRead();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const paging = useNextPage(hasMoreNotifications && notifications?.length, fetchMoreNotifications);

  // Only what the runner gets to see may count as seen.
  const isOpened = useRef(false);
  const open = () => {
    fetchLatestNotifications()
      .then(markAll)
      .then(
        () => void (isOpened.current = true),
        (error: unknown) => logger.info('No news of notifications', error),
      );
  };
  const start = useEffectEvent(open);
  useEffect(() => start(), []);
  useOnReconnect(() => isOpened.current || open());
  // A push message adds to the open list.
  const unseen = useUnseenNotificationCount();
  const isFocused = useIsFocused();
  const see = useEffectEvent(() => void (isOpened.current && markAll()));
  useEffect(() => {
    if (isFocused && unseen > 0) see();
  }, [isFocused, unseen]);

  const refresh = () => {
    setIsRefreshing(true);
    fetchLatestNotifications()
      .then(markAll, (error: unknown) => {
        logger.info('No news of notifications', error);
        Toast.show({ type: 'error', text1: strings.common.error });
      })
      .finally(() => setIsRefreshing(false));
  };

  const press = (notification: Notification) => {
    if (!notification.read) void markAsRead(notification.id);
    const target = targetOf(notification);
    if (target) navigateTo(navigation, ROUTE_NOTIFICATION_COMMUNITY_STACK, target);
  };

  return (
    <AppScreen testID="notification-feed-screen">
      <LoadedContent data={notifications} loading={loading || isRefreshing} onPressRefresh={refresh}>
        {(all) => (
          <FlashList
            data={all.filter((notification) => actorsOf(notification).length > 0)}
            keyExtractor={communityKeyExtractor}
            renderItem={({ item }) => <CommunityNotification notification={item} onPress={() => press(item)} />}
            {...paging}
            onEndReachedThreshold={1}
            refreshControl={<AppRefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
            ListEmptyComponent={EmptyNotificationFeedScreen}
            ListFooterComponent={all.length > 0 ? <EndOfFeed hasMore={hasMoreNotifications} /> : null}
          />
        )}
      </LoadedContent>
    </AppScreen>
  );
}

function EndOfFeed({ hasMore }: { hasMore: boolean }) {
  const { shuttleGrey } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.end, { paddingBottom: SPACING.s24 + bottom }]}>
      {hasMore ? (
        <LoadingDots />
      ) : (
        <AppText type="bodySm" color={shuttleGrey.text}>
          {strings.notificationCentre.endOfFeedMessage}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ end: { alignItems: 'center', padding: SPACING.s24 } });
