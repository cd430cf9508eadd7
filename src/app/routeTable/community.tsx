import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { lazy, Suspense } from 'react';

import * as route from '@/services/routes';
import { strings } from '@/text';
import { AppHeader } from '@/ui/AppHeader';
import { useThemeColors } from '@/ui/theme';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';

const { community } = strings;

const titled = (headerTitle: string): NativeStackNavigationOptions => ({
  header: () => <AppHeader headerLeft="back" headerTitle={headerTitle} />,
});
const modal: NativeStackNavigationOptions = { presentation: 'modal' };

function CreatePostHeader() {
  const { whiteBackground } = useThemeColors();
  return (
    <AppHeader
      headerRight="close"
      headerTitle={community.createPost.title}
      screenPresentationType="modal"
      customBackgroundColor={whiteBackground}
    />
  );
}

/** Its menu moves, and the tabs stand before anybody opens it. */
const FeedTitle = lazy(async () => ({
  default: (await import('@/community/spaces/CommunityTimelineHeaderTitle')).CommunityTimelineHeaderTitle,
}));

/** The editor of a shared run is also opened from outside the community. */
export const createPost = {
  screen: lazyScreen(() => import('@/community/editor/CommunityCreatePostScreen'), 'CommunityCreatePostScreen'),
  options: { ...modal, header: () => <CreatePostHeader /> },
};

export const CommunityNavigator = createStack<route.CommunityScreens>(route.ROUTE_COMMUNITY_FEED, {
  [route.ROUTE_COMMUNITY_FEED]: {
    screen: lazyScreen(() => import('@/community/feed/CommunityFeedScreen'), 'CommunityFeedScreen'),
    options: {
      header: ({ navigation, route: { key } }) => (
        <AppHeader
          // Opened over a notification's post it has no tabs to leave by.
          {...(navigation.getState().routes[0]?.key === key ? { showNotificationIcon: true } : { headerLeft: 'back' })}
          customHeaderTitle={
            <Suspense fallback={null}>
              <FeedTitle />
            </Suspense>
          }
          showStatus
          showProfileIcon
        />
      ),
    },
  },
  [route.ROUTE_COMMUNITY_POST]: {
    screen: lazyScreen(() => import('@/community/post/CommunityPostScreen'), 'CommunityPostScreen'),
    options: titled(community.postScreen.title),
  },
  [route.ROUTE_COMMUNITY_SPACES]: {
    screen: lazyScreen(() => import('@/community/spaces/CommunitySpacesScreen'), 'CommunitySpacesScreen'),
    options: {
      header: () => <AppHeader headerLeft="back" headerLeftTitle={community.spacesScreen.header.backButtonTitle} />,
    },
  },
  [route.ROUTE_COMMUNITY_EXPLORE_SPACES]: {
    screen: lazyScreen(() => import('@/community/spaces/CommunityExploreSpacesScreen'), 'CommunityExploreSpacesScreen'),
    options: titled(community.exploreSpacesScreen.title),
  },
  [route.ROUTE_COMMUNITY_SPACE]: lazyScreen(
    () => import('@/community/spaces/CommunitySpaceScreen'),
    'CommunitySpaceScreen',
  ),
  [route.ROUTE_COMMUNITY_COMMENT]: {
    screen: lazyScreen(() => import('@/community/comments/CommunityCommentsScreen'), 'CommunityCommentsScreen'),
    options: titled(community.commentScreen.title),
  },
  [route.ROUTE_COMMUNITY_SUBSCRIBED_SPACES]: {
    screen: lazyScreen(
      () => import('@/community/spaces/CommunitySubscribedSpacesScreen'),
      'CommunitySubscribedSpacesScreen',
    ),
    options: titled(community.subscribedSpacesScreen.title),
  },
  [route.ROUTE_COMMUNITY_FEATURE_TOUR]: {
    screen: lazyScreen(() => import('@/community/tour/CommunityFeatureTourScreen'), 'CommunityFeatureTourScreen'),
    options: modal,
  },
  [route.ROUTE_COMMUNITY_SPACES_CODE_INPUT]: {
    screen: lazyScreen(
      () => import('@/community/spaces/CommunitySpacesCodeInputScreen'),
      'CommunitySpacesCodeInputScreen',
    ),
    options: modal,
  },
  [route.ROUTE_COMMUNITY_CREATE_POST]: createPost,
});
