import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';

import { navigateTo, navigationGoBackDeepLink, navigationRef } from '.';

type Navigation = Parameters<typeof navigateTo>[0] & Parameters<typeof navigationGoBackDeepLink>[0];

/** Each screen's own navigation, by route name; the latest copy counts. */
const held: Record<string, Navigation> = {};
const screen = (name: string) =>
  function TestScreen() {
    held[name] = useNavigation() as unknown as Navigation;
    return null;
  };

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();

const stackOf = (...names: string[]) =>
  function TestStack() {
    return (
      <Stack.Navigator>
        {names.map((name) => (
          <Stack.Screen key={name} name={name} component={screen(name)} />
        ))}
      </Stack.Navigator>
    );
  };
const Train = stackOf('TrainPlanOverview', 'TrainWeekDetail');
const Community = stackOf('CommunityFeed', 'CommunityPost');
const Workout = stackOf('TrainDayDetail', 'WorkoutWarmCool');
const Record = stackOf('RecordActivityHome');

const TestTabs = () => (
  <Tabs.Navigator screenOptions={{ lazy: false }}>
    <Tabs.Screen name="Train" component={Train} />
    <Tabs.Screen name="Community" component={Community} />
  </Tabs.Navigator>
);

/** Open screens from the bottom up, only where something is in front: "Train>TrainWeekDetail". */
function openScreens(state = navigationRef.getRootState()!): string {
  const routes = state.type === 'tab' ? [state.routes[state.index]!] : state.routes;
  return routes
    .map(({ name, state: inner }) => (inner ? `${name}(${openScreens(inner as typeof state)})` : name))
    .join(' ');
}

const go = (from: string, ...rest: [name: unknown, params?: unknown, options?: unknown]) =>
  act(async () => navigateTo(held[from]!, ...(rest as [never])));

beforeEach(() => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="SecureRoot" component={TestTabs} />
        <Stack.Screen name="WorkoutStack" component={Workout} />
        <Stack.Screen name="RecordActivityStack" component={Record} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

it('returns to an open screen, closing those above it and giving it the new parameters', async () => {
  await go('TrainPlanOverview', 'TrainWeekDetail', { weekIndex: 2 });
  await go('TrainWeekDetail', 'TrainPlanOverview', { sourceWeekIndex: 2 });
  expect(openScreens()).toBe('SecureRoot(Train(TrainPlanOverview))');
  expect(navigationRef.getCurrentRoute()!.params).toEqual({ sourceWeekIndex: 2 });
});

it('merges parameters only when asked', async () => {
  const params = () => navigationRef.getCurrentRoute()!.params;
  await go('TrainPlanOverview', 'TrainPlanOverview', { sourceWeekIndex: 2 });
  await go('TrainPlanOverview', 'TrainPlanOverview', { hideBackButton: true }, { merge: true });
  expect(params()).toEqual({ sourceWeekIndex: 2, hideBackButton: true });
  await go('TrainPlanOverview', 'TrainPlanOverview', { hideBackButton: true });
  expect(params()).toEqual({ hideBackButton: true });
});

it('returns to a screen inside an open stack instead of opening the stack again', async () => {
  await go('TrainPlanOverview', 'WorkoutStack', { screen: 'TrainDayDetail', params: { dayId: 'a' } });
  await go('TrainDayDetail', 'WorkoutWarmCool', { dayId: 'a' });
  await go('WorkoutWarmCool', 'RecordActivityStack', { screen: 'RecordActivityHome' });
  await go('RecordActivityHome', 'TrainDayDetail', { dayId: 'a', newActivityId: 'b' });
  expect(openScreens()).toBe('SecureRoot(Train(TrainPlanOverview)) WorkoutStack(TrainDayDetail)');
  expect(navigationRef.getCurrentRoute()!.params).toEqual({ dayId: 'a', newActivityId: 'b' });

  await go('TrainDayDetail', 'RecordActivityStack', { screen: 'RecordActivityHome' });
  await go('RecordActivityHome', 'WorkoutStack', { screen: 'TrainDayDetail', params: { dayId: 'c' } });
  expect(openScreens()).toBe('SecureRoot(Train(TrainPlanOverview)) WorkoutStack(TrainDayDetail)');
});

it('brings another tab to the front for a screen that only its stack knows', async () => {
  await go('TrainPlanOverview', 'WorkoutStack');
  await go('TrainDayDetail', 'CommunityPost', { postId: 'a' });
  expect(openScreens()).toBe('SecureRoot(Community(CommunityFeed CommunityPost))');
});

it('shows the tabs when there is nothing to go back to', async () => {
  await act(async () => navigationRef.resetRoot({ routes: [{ name: 'WorkoutStack' }] }));
  await act(async () => navigationGoBackDeepLink(held.TrainDayDetail!));
  expect(openScreens()).toBe('SecureRoot(Train(TrainPlanOverview))');
});
