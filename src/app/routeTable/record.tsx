import * as route from '@/services/routes';
import { AppHeader } from '@/ui/AppHeader';

import { createStack } from '../createStack';
import { lazyScreen } from '../lazyScreen';
import { recordSettings } from './recordSettings';

// A run's screens are left by their own buttons only.
const live = { gestureEnabled: false, animation: 'slide_from_bottom' } as const;
const result = { gestureEnabled: false, animation: 'slide_from_right' } as const;

export const RecordActivityNavigator = createStack<route.RecordActivityScreens>(route.ROUTE_RECORD_HOME, {
  [route.ROUTE_RECORD_HOME]: {
    screen: lazyScreen(() => import('@/record/outdoor/RecordActivityScreenV2'), 'RecordActivityScreenV2'),
    options: live,
  },
  [route.ROUTE_RECORD_TREADMILL_HOME]: {
    screen: lazyScreen(() => import('@/record/treadmill/home/RecordTreadmillHomeScreen'), 'RecordTreadmillHomeScreen'),
    options: live,
  },
  [route.ROUTE_RECORD_RESULT]: {
    screen: lazyScreen(() => import('@/record/result/RecordActivityResultScreen'), 'RecordActivityResultScreen'),
    options: result,
  },
  [route.ROUTE_RECORD_TREADMILL_RESULT]: {
    screen: lazyScreen(
      () => import('@/record/treadmill/result/RecordTreadmillActivityResultScreen'),
      'RecordTreadmillActivityResultScreen',
    ),
    options: result,
  },
  [route.ROUTE_RECORD_PERMISSIONS]: {
    screen: lazyScreen(
      () => import('@/record/permissions/RecordActivityPermissionScreen'),
      'RecordActivityPermissionScreen',
    ),
    options: ({ navigation }) => ({ header: () => <AppHeader navigation={navigation} headerLeft="close" /> }),
  },
  ...recordSettings,
  [route.ROUTE_RECORD_LAP_CONFIRMATION]: {
    screen: lazyScreen(
      () => import('@/record/treadmill/result/RecordActivityLapsConfirmationScreen'),
      'RecordActivityLapsConfirmationScreen',
    ),
    options: { presentation: 'modal' },
  },
});
