import { ActivitiesHomeHeader } from '@/activities/history/ActivitiesHomeHeader';
import * as route from '@/services/routes';
import { unsyncedWorkoutsScreen } from '@/text/table/unsyncedWorkoutsScreen';
import { AppHeader } from '@/ui/AppHeader';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';

export const ActivitiesStackNavigator = createStack<route.ActivitiesScreens>(route.ROUTE_ACTIVITIES_HOME, {
  [route.ROUTE_ACTIVITIES_HOME]: {
    screen: lazyScreen(() => import('@/activities/history/ActivitiesHomeScreen'), 'ActivitiesHomeScreen'),
    options: ({ navigation }) => ({ header: () => <ActivitiesHomeHeader navigation={navigation} /> }),
  },
  [route.ROUTE_ACTIVITIES_UNSYNCED]: {
    screen: lazyScreen(() => import('@/activities/unsynced/UnsyncedWorkoutsScreen'), 'UnsyncedWorkoutsScreen'),
    options: ({ navigation }) => ({
      header: () => (
        <AppHeader navigation={navigation} headerLeft="back" headerShadow headerTitle={unsyncedWorkoutsScreen.title} />
      ),
    }),
  },
});
