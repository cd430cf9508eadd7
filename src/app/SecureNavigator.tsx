import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { ManualActivityProvider } from '@/activities/ManualActivityProvider';
import * as route from '@/services/routes';

import { createStack, withTheme } from './createStack';
import { lazyScreen } from './lazyScreen';
import { Outbox } from './Outbox';
import { RebuildWatch } from './RebuildWatch';
import { CommunityNavigator, createPost } from './routeTable/community';
import { TabNavigator } from './TabNavigator';
import { withHeaderFeed } from './withHeaderFeed';
import { withSheets } from './withSheets';
import { WorkoutsDoneHere } from './WorkoutsDoneHere';

export { TodayHome } from './routeTable/today';

const loadAccount = () => import('./routeTable/account');
const loadStrength = () => import('./routeTable/strength');
const loadTrain = () => import('./routeTable/train');

const card: NativeStackNavigationOptions = { presentation: 'card' };
const cardFromRight: NativeStackNavigationOptions = { presentation: 'card', animation: 'slide_from_right' };
const fullScreen: NativeStackNavigationOptions = { presentation: 'fullScreenModal' };
const modalFromBottom: NativeStackNavigationOptions = { presentation: 'modal', animation: 'slide_from_bottom' };

/** The tabs, and every flow that opens over them. */
const SecureStack = createStack<route.SecureScreens>(
  route.ROUTE_SECURE_ROOT,
  {
    [route.ROUTE_SECURE_ROOT]: { screen: TabNavigator, options: { animation: 'none' } },
    // They get ready in this order, and today's workout is what most runners come for.
    [route.ROUTE_WORKOUT_STACK]: {
      screen: lazyScreen(() => import('./routeTable/workout'), 'WorkoutStackNavigator'),
      options: cardFromRight,
    },
    [route.ROUTE_NOTIFICATIONS_STACK]: {
      screen: lazyScreen(() => import('./routeTable/notifications'), 'NotificationNavigator'),
      options: card,
    },
    [route.ROUTE_SECURE_ONBOARDING_STACK_ROOT]: {
      screen: lazyScreen(() => import('./routeTable/planning'), 'OnboardingStackNavigator'),
      options: card,
    },
    [route.ROUTE_ACCOUNT_STACK]: { screen: lazyScreen(loadAccount, 'AccountStackNavigator'), options: cardFromRight },
    [route.ROUTE_PLAN_INFO_STACK]: { screen: lazyScreen(loadTrain, 'PlanInfoStackNavigator'), options: card },
    [route.ROUTE_PLAN_EDIT_STACK]: {
      screen: lazyScreen(() => import('./routeTable/planEditing'), 'PlanEditStackNavigator'),
      options: cardFromRight,
    },
    [route.ROUTE_RECORD_STACK]: {
      screen: lazyScreen(() => import('./routeTable/record'), 'RecordActivityNavigator'),
      // A swipe by a wet thumb must not end a run.
      options: { presentation: 'card', animation: 'slide_from_bottom', gestureEnabled: false },
    },
    [route.ROUTE_ACTIVITY_STACK]: {
      screen: lazyScreen(() => import('./routeTable/activityDetail'), 'ActivityDetailNavigator'),
      options: card,
    },
    [route.ROUTE_ACTIVITIES_STACK]: {
      screen: lazyScreen(() => import('./routeTable/activities'), 'ActivitiesStackNavigator'),
      options: card,
    },
    [route.ROUTE_STRENGTH_STACK]: { screen: lazyScreen(loadStrength, 'StrengthNavigator'), options: fullScreen },
    [route.ROUTE_MOBILITY_PILATES_STACK]: {
      screen: lazyScreen(loadStrength, 'MobilityPilatesNavigator'),
      options: fullScreen,
    },
    [route.ROUTE_MOBILITY_PILATES_ONBOARDING_STACK]: {
      screen: lazyScreen(loadStrength, 'MobilityPilatesOnboardingStackNavigator'),
      options: fullScreen,
    },
    [route.ROUTE_STRENGTH_ONBOARDING_STACK]: {
      screen: lazyScreen(loadStrength, 'StrengthOnboardingStackNavigator'),
      options: fullScreen,
    },
    [route.ROUTE_ACHIEVEMENTS_STACK]: {
      screen: lazyScreen(loadAccount, 'AchievementsStackNavigator'),
      options: cardFromRight,
    },
    [route.ROUTE_NEW_FEATURE_STACK]: {
      screen: lazyScreen(loadAccount, 'NewFeatureStackNavigator'),
      options: modalFromBottom,
    },
    [route.ROUTE_MANUAL_ACTIVITY_STACK]: {
      screen: lazyScreen(() => import('./routeTable/manualActivity'), 'ManualActivityStackNavigator'),
      options: cardFromRight,
    },
    [route.ROUTE_INSTANT_WORKOUTS_STACK]: lazyScreen(
      () => import('./routeTable/instantWorkouts'),
      'InstantWorkoutsNavigator',
    ),
    [route.ROUTE_PLAN_MILESTONE]: {
      screen: lazyScreen(() => import('@/train/milestone/PlanMilestoneModal'), 'PlanMilestoneModal'),
      options: modalFromBottom,
    },
    [route.ROUTE_COMMUNITY_CREATE_POST]: createPost,
    [route.ROUTE_COMMUNITY_STACK]: { screen: CommunityNavigator, options: fullScreen },
  },
  { presentation: 'modal' },
);

const SecureApp = () => (
  <>
    <RebuildWatch />
    <Outbox />
    <WorkoutsDoneHere />
    <ManualActivityProvider>
      <SecureStack />
    </ManualActivityProvider>
  </>
);

/** The signed-in app, in the runner's theme. */
export const SecureNavigator = withTheme(withSheets(withHeaderFeed(SecureApp)));
