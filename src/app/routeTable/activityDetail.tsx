import * as route from '@/services/routes';
import { strings } from '@/text';
import { AppHeader } from '@/ui/AppHeader';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';

const titled = (title: string) => ({ header: () => <AppHeader headerLeft="back" headerTitle={title} /> });

export const ActivityDetailNavigator = createStack<route.ActivityDetailScreens>(
  route.ROUTE_ACTIVITY_SUMMARY,
  {
    [route.ROUTE_ACTIVITY_SUMMARY]: lazyScreen(
      () => import('@/activities/detail/summary/ActivitySummaryScreen'),
      'ActivitySummaryScreen',
    ),
    [route.ROUTE_ACTIVITY_MAP]: lazyScreen(
      () => import('@/activities/detail/map/ActivityMapScreen'),
      'ActivityMapScreen',
    ),
    [route.ROUTE_SHARE_WORKOUT_SCREEN]: lazyScreen(
      () => import('@/activities/share/editor/ShareWorkoutScreen'),
      'ShareWorkoutScreen',
    ),
    [route.ROUTE_SHARE_TO_SCREEN]: lazyScreen(() => import('@/activities/share/out/ShareToScreen'), 'ShareToScreen'),
    [route.ROUTE_SHARE_TO_COMMUNITY_SCREEN]: lazyScreen(
      () => import('@/community/editor/ShareToCommunityScreen'),
      'ShareToCommunityScreen',
    ),
    [route.ROUTE_ACTIVITY_ANALYSIS]: lazyScreen(
      () => import('@/activities/detail/analysis/ActivitySummaryAnalysisScreen'),
      'ActivitySummaryAnalysisScreen',
    ),
    [route.ROUTE_ACTIVITY_LAPS]: {
      screen: lazyScreen(
        () => import('@/activities/detail/laps/ActivitySummaryLapsScreen'),
        'ActivitySummaryLapsScreen',
      ),
      options: titled(strings.activityLaps.title),
    },
    [route.ROUTE_ACTIVITY_EDIT]: {
      screen: lazyScreen(() => import('@/activities/detail/edit/ActivityEditScreen'), 'ActivityEditScreen'),
      options: titled(strings.activityEdit.title),
    },
    [route.ROUTE_ACTIVITY_NOTE_MODAL]: {
      screen: lazyScreen(() => import('@/activities/detail/edit/ActivityNoteModal'), 'ActivityNoteModal'),
      options: {
        presentation: 'modal',
        animation: 'default',
        header: () => (
          <AppHeader headerRight="close" headerTitle={strings.activityNote.title} screenPresentationType="modal" />
        ),
      },
    },
  },
  { animation: 'slide_from_right' },
);
