import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';

export const CommunityNavigator = createStack<route.CommunityScreens>(route.ROUTE_COMMUNITY_FEED, {
  [route.ROUTE_COMMUNITY_FEED]: placeholder('CommunityFeedScreen'),
  [route.ROUTE_COMMUNITY_POST]: placeholder('CommunityPostScreen'),
  [route.ROUTE_COMMUNITY_SPACES]: placeholder('CommunitySpacesScreen'),
  [route.ROUTE_COMMUNITY_EXPLORE_SPACES]: placeholder('CommunityExploreSpacesScreen'),
  [route.ROUTE_COMMUNITY_SPACE]: placeholder('CommunitySpaceScreen'),
  [route.ROUTE_COMMUNITY_COMMENT]: placeholder('CommunityCommentsScreen'),
  [route.ROUTE_COMMUNITY_SUBSCRIBED_SPACES]: placeholder('CommunitySubscribedSpacesScreen'),
  [route.ROUTE_COMMUNITY_FEATURE_TOUR]: placeholder('CommunityFeatureTourScreen'),
  [route.ROUTE_COMMUNITY_SPACES_CODE_INPUT]: placeholder('CommunitySpacesCodeInputScreen'),
  [route.ROUTE_COMMUNITY_CREATE_POST]: placeholder('CommunityCreatePostScreen'),
});
