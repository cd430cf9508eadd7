import { useIsFocused, useScrollToTop } from '@react-navigation/native';
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type CommunityPostWithReactionsFragment, useGetPinnedPostsQuery } from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import { CommunityFeedSorting } from '@/api/enums';
import { useOnChange } from '@/services/hooks/useOnChange';
import { logger } from '@/services/logger';
import { community } from '@/text/table/community';
import { AppRefreshControl } from '@/ui/AppRefreshControl';
import { AppText } from '@/ui/AppText';
import { LoadFailed } from '@/ui/LoadedContent';
import { LoadingDots } from '@/ui/LoadingDots';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { useBottomInset } from '@/ui/useBottomInset';

import { communityKeyExtractor } from '../communityKeyExtractor';
import { SKELETONS } from '../content/skeletonItems';
import { CreatePostButton } from '../editor/CreatePostButton';
import { EmptyPostFeed } from '../editor/EmptyPostFeed';
import { PostPreview } from '../post/PostPreview';
import { SkeletonPostPreview } from '../post/SkeletonPostPreview';
import { useCatchUp } from './useCatchUp';
import { useCommunityFeedViewedPosts } from './useCommunityFeedViewedPosts';
import { usePostFeed } from './usePostFeed';

type Post = CommunityPostWithReactionsFragment;

/** The posts themselves, so that a further page or a like draws no row anew that it doesn't change. */
type Row = { id: string } | Post;

interface PostFeedProps {
  /** Shows this space alone, with its pinned posts on top. */
  spaceId?: string;
  sortingMethod?: CommunityFeedSorting;
  /** A press on a post opens it. */
  shouldNavigateToPost?: boolean;
  shouldShowCreatePostButton?: boolean;
  shouldShowSpaceDetails?: boolean;
  /** Asks for nothing until its screen is first seen. */
  shouldFetchOnFocus?: boolean;
  /** May scroll inside another scrolling view. */
  isNestedScrollView?: boolean;
  feedHasMultipleSpaces?: boolean;
  headerComponent?: ReactElement;
  /** Over the list. */
  stickyComponent?: ReactNode;
  /** In place of the posts. */
  alternateComponent?: ReactElement;
  shouldRenderAlternateComponent?: boolean;
  onScroll?: FlashListProps<Row>['onScroll'];
  shouldUseInsetsOnRefreshControl?: boolean;
}

const VIEWED = { itemVisiblePercentThreshold: 60, minimumViewTime: 1500 };
/** In heights of the list. */
const LOADS_AHEAD = 1.5;
const isPost = (row: Row): row is Post => 'reactions' in row;
/** A row is given to posts of its kind only: little has to change. */
const typeOf = (row: Row) => (isPost(row) ? Math.min(row.images?.length ?? 0, 2) : 'skeleton');

/** A list of posts that goes on for as long as there are any. */
export function PostFeed({
  spaceId,
  sortingMethod = CommunityFeedSorting.Recent,
  shouldNavigateToPost = false,
  shouldShowCreatePostButton = false,
  shouldShowSpaceDetails = false,
  shouldFetchOnFocus = false,
  isNestedScrollView = false,
  feedHasMultipleSpaces = false,
  headerComponent,
  stickyComponent,
  alternateComponent,
  shouldRenderAlternateComponent = false,
  onScroll,
  shouldUseInsetsOnRefreshControl = false,
}: PostFeedProps) {
  const client = useAppClient();
  const { top } = useSafeAreaInsets();
  const bottom = useBottomInset();
  const list = useRef<FlashListRef<Row>>(null);
  useScrollToTop(list);
  // Whoever wants the newest posts, or has just written one, would otherwise stand somewhere below them.
  const scrollToTop = (animated: boolean) => void list.current?.scrollToOffset({ offset: 0, animated });
  useOnChange(sortingMethod, () => scrollToTop(false));
  const isFocused = useIsFocused();
  const [wasSeen, setWasSeen] = useState(isFocused || !shouldFetchOnFocus);
  if (isFocused && !wasSeen) setWasSeen(true);

  const feed = usePostFeed({ spaceId, sorting: sortingMethod, skip: !wasSeen });
  const pinnedQuery = useGetPinnedPostsQuery({
    variables: { spaceId: spaceId ?? '' },
    skip: !spaceId,
    fetchPolicy: 'cache-and-network',
    onError: tellOfPinnedFailure,
  });
  const isPinnedKnown = !spaceId || !!pinnedQuery.data;
  const pinned = isPinnedKnown ? (pinnedQuery.data?.getCommunityPinnedPosts?.posts ?? NO_POSTS) : undefined;
  const hasFailed = feed.hasFailed || (!!pinnedQuery.error && !pinned);
  const addNewViewedPost = useCommunityFeedViewedPosts();

  const refreshPinned = () =>
    void client.refetch(spaceId ? ['GetPinnedPosts', 'GetPinnedSpaces'] : ['GetPinnedSpaces']).catch(() => {});
  const refresh = () => {
    refreshPinned();
    return feed.refresh();
  };
  useCatchUp(() => {
    refreshPinned();
    return feed.catchUp();
  });

  // The tab stands there from the start of the app, which has better things to draw.
  if (!wasSeen) return null;

  const isLoaded = !!feed.posts && !!pinned;
  const rows: readonly Row[] =
    shouldRenderAlternateComponent || (hasFailed && !isLoaded)
      ? NO_ROWS
      : isLoaded
        ? rowsOf(pinned, feed.posts!)
        : SKELETONS;

  return (
    <View style={styles.fill}>
      <FlashList<Row>
        ref={list}
        data={rows}
        keyExtractor={communityKeyExtractor}
        getItemType={typeOf}
        renderItem={({ item }) =>
          isPost(item) ? (
            <PostPreview
              post={item}
              isPinned={pinned?.includes(item)}
              shouldNavigateToPost={shouldNavigateToPost}
              shouldShowSpaceDetails={shouldShowSpaceDetails}
            />
          ) : (
            <SkeletonPostPreview shouldShowSpaceDetails />
          )
        }
        maintainVisibleContentPosition={STAYS_AT_TOP}
        nestedScrollEnabled={isNestedScrollView}
        onScroll={onScroll}
        onEndReached={feed.loadMore}
        onTouchStart={feed.retry}
        onEndReachedThreshold={LOADS_AHEAD}
        viewabilityConfig={VIEWED}
        onViewableItemsChanged={({ viewableItems }) => {
          for (const { item } of viewableItems) if (isPost(item)) addNewViewedPost(item.id);
        }}
        refreshControl={
          <AppRefreshControl
            refreshing={feed.isRefreshing}
            onRefresh={refresh}
            progressViewOffset={shouldUseInsetsOnRefreshControl ? top : 0}
          />
        }
        ListHeaderComponent={headerComponent}
        ListEmptyComponent={
          shouldRenderAlternateComponent ? (
            alternateComponent
          ) : hasFailed ? (
            <LoadFailed title={community.errors.posts} onPressRefresh={refresh} />
          ) : (
            <EmptyPostFeed feedHasMultipleSpaces={feedHasMultipleSpaces} />
          )
        }
        ListFooterComponent={rows !== SKELETONS && rows.length ? <EndOfFeed hasMore={feed.hasMore} /> : null}
        contentContainerStyle={{ paddingBottom: bottom + (shouldShowCreatePostButton ? SPACING.s32 : 0) }}
      />
      {stickyComponent}
      {shouldShowCreatePostButton && <CreatePostButton defaultSpaceId={spaceId} onPosted={() => scrollToTop(true)} />}
    </View>
  );
}

const NO_POSTS: readonly Post[] = [];
const NO_ROWS: readonly Row[] = [];
/** A new post would otherwise arrive above the window. */
const STAYS_AT_TOP = { disabled: true };

function rowsOf(pinned: readonly Post[], posts: readonly Post[]): readonly Row[] {
  const onTop = new Set(pinned.map(({ id }) => id));
  return [...pinned, ...posts.filter(({ id }) => !onTop.has(id))];
}

function tellOfPinnedFailure(error: unknown) {
  logger.error('PostFeed.useGetPinnedPostsQuery: Error fetching pinned posts', error);
  Toast.show({ type: 'error', text1: community.errors.pinnedPosts });
}

function EndOfFeed({ hasMore }: { hasMore: boolean }) {
  const { newGrey } = useThemeColors();
  return (
    <View style={styles.end}>
      {hasMore ? (
        <LoadingDots />
      ) : (
        <AppText type="bodySm" color={newGrey}>
          {community.postFeed.endOfFeed}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  end: { alignItems: 'center', marginVertical: SPACING.s28 },
});
