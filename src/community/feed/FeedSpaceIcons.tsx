import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { type SubscribedCommunitySpaceFragment, useGetPinnedSpacesQuery } from '@/api';
import { useNextPage } from '@/services/hooks/useNextPage';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_COMMUNITY_EXPLORE_SPACES,
  ROUTE_COMMUNITY_SPACE,
  ROUTE_COMMUNITY_SUBSCRIBED_SPACES,
} from '@/services/routes';
import { community } from '@/text/table/community';
import { Icon } from '@/ui/Icon';
import { Skeleton } from '@/ui/Skeleton';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { communityKeyExtractor } from '../communityKeyExtractor';
import { FEED_ICON_BUTTON_SIZE, FEED_ICON_HEIGHT, FEED_ICON_ICON_SIZE, FeedSpaceIcon } from './FeedSpaceIcon';

interface Item {
  id: string;
  space?: SubscribedCommunitySpaceFragment;
}

const PAGE_SIZE = 10;
const MANAGE = { id: 'manage-spaces' };
const EXPLORE = { id: 'explore-all-spaces' };
const LOADING: readonly Item[] = Array.from({ length: 5 }, (_, index) => ({ id: `feed-space-icon-loading-${index}` }));

function tellOfFailure(error: unknown) {
  logger.error('FeedSpaceIcons.useGetPinnedSpacesQuery: Error fetching pinned spaces', error);
  Toast.show({ type: 'error', text1: community.errors.pinnedSpaces });
}

/** The ways from the feed to the runner's pinned spaces, to all of theirs and to everybody's. */
export function FeedSpaceIcons() {
  const colors = useThemeColors();
  const navigation = useNavigation();
  const { data, fetchMore } = useGetPinnedSpacesQuery({
    variables: { pagination: { limit: PAGE_SIZE, offset: 0 } },
    fetchPolicy: 'cache-and-network',
    onError: tellOfFailure,
  });
  const { spaces, hasMore } = data?.getSubscribedSpaces ?? {};
  const paging = useNextPage(
    hasMore && spaces?.length,
    (offset) => fetchMore({ variables: { pagination: { limit: PAGE_SIZE, offset } } }),
    tellOfFailure,
  );

  const { manageSpaces, exploreAll } = community.feedScreen.feedHeader;
  const renderItem = ({ item }: { item: Item }): ReactElement => {
    if (item === MANAGE) {
      return (
        <FeedSpaceIcon
          icon={<Icon name="settings" size={FEED_ICON_ICON_SIZE} color={colors.codBlack} />}
          backgroundColor={colors.white}
          borderColor={colors.porcelain.border}
          textContent={manageSpaces}
          onPress={() => navigateTo(navigation, ROUTE_COMMUNITY_SUBSCRIBED_SPACES)}
        />
      );
    }
    if (item === EXPLORE) {
      return (
        <FeedSpaceIcon
          icon={<Icon name="search" size={FEED_ICON_ICON_SIZE} color={colors.white} />}
          backgroundColor={colors.burntSienna}
          textContent={exploreAll}
          onPress={() => navigateTo(navigation, ROUTE_COMMUNITY_EXPLORE_SPACES)}
        />
      );
    }
    const { space } = item;
    if (!space) return <SkeletonFeedSpaceIcon />;
    return (
      <FeedSpaceIcon
        type="image"
        image={{ uri: space.iconUri }}
        spaceType={space.type}
        backgroundColor={colors.white}
        textContent={space.name ?? ''}
        onPress={() => navigateTo(navigation, ROUTE_COMMUNITY_SPACE, { spaceId: space.id })}
      />
    );
  };

  return (
    <FlatList
      horizontal
      data={spaces ? [...spaces.map((space) => ({ id: space.id, space })), MANAGE, EXPLORE] : LOADING}
      keyExtractor={communityKeyExtractor}
      renderItem={renderItem}
      showsHorizontalScrollIndicator={false}
      {...paging}
      style={styles.row}
      contentContainerStyle={styles.content}
    />
  );
}

const SkeletonFeedSpaceIcon = () => (
  <View style={styles.skeleton}>
    <Skeleton width={FEED_ICON_BUTTON_SIZE} height={FEED_ICON_BUTTON_SIZE} borderRadius={SPACING.s12} />
    <Skeleton width={0.8 * FEED_ICON_BUTTON_SIZE} height={SPACING.s8} borderRadius={SPACING.s2} style={styles.name} />
    <Skeleton width={0.5 * FEED_ICON_BUTTON_SIZE} height={SPACING.s8} borderRadius={SPACING.s2} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexGrow: 0, height: FEED_ICON_HEIGHT + 2 * SPACING.s8 },
  content: { paddingHorizontal: SPACING.s8, paddingVertical: SPACING.s8 },
  skeleton: {
    height: FEED_ICON_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING.s2,
    paddingHorizontal: SPACING.s8,
  },
  name: { marginTop: SPACING.s2 },
});
