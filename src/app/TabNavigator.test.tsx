import { TabActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import { Profiler } from 'react';

import { simulatedDevice } from '@/platform/simulator';
import { navigationRef } from '@/services/navigation';
import { ROUTE_ACTIVITIES_TAB } from '@/services/routes';
import { openRouteNames, renderInApp } from '@/testing';

import { tabBarTestIDs, TabNavigator } from './TabNavigator';

jest.mock('./routeTable/train', () => ({ TrainStackNavigator: () => 'the plan' }));
jest.mock('./routeTable/activities', () => ({ ActivitiesStackNavigator: () => 'the activities' }));
jest.mock('./routeTable/today', () => ({ TodayStackNavigator: () => 'the day' }));
jest.mock('./routeTable/community', () => ({ CommunityNavigator: () => 'the feed' }));
jest.mock('./routeTable/support', () => ({ SupportStackNavigator: () => 'the help' }));

const showTabs = () => renderInApp(<TabNavigator />);

const tabs = () => screen.getAllByRole('tab').map((tab) => tab.textContent);
const selected = () => screen.getByRole('tab', { selected: true }).textContent;

it.each([
  [true, ['Train', 'Activities', 'Today', 'Community', 'Support'], 'Today'],
  [false, ['Train', 'Activities', 'Community', 'Support'], 'Train'],
])('with the Today gate %s the tabs are %j, beginning at %s', async (isOn, names, first) => {
  simulatedDevice.flags.setGate('today_screen', isOn);
  await showTabs();
  expect(tabs()).toEqual(names);
  expect(selected()).toBe(first);
  expect(screen.getByText('the feed')).toBeTruthy();
});

it.each([
  [true, 'Today'],
  [false, 'Train'],
])('with the Today gate %s the way back leads to %s, and from there out of the tabs', async (isOn, first) => {
  simulatedDevice.flags.setGate('today_screen', isOn);
  await showTabs();
  const goBack = () => act(async () => navigationRef.goBack());
  await act(async () => fireEvent.click(screen.getByTestId(tabBarTestIDs.activitiesTab)));
  await goBack();
  expect(selected()).toBe(first);
  await goBack();
  expect(openRouteNames()).toEqual([]);
});

it('draws a change of tabs once, and nothing of the screen around them', async () => {
  const Stack = createNativeStackNavigator();
  const drawFrame = jest.fn(() => null);
  const onDrawn = jest.fn();
  const Tabs = () => (
    <Profiler id="tabs" onRender={onDrawn}>
      <TabNavigator />
    </Profiler>
  );
  await renderInApp(
    <Stack.Navigator screenOptions={{ header: drawFrame }} layout={({ children }) => drawFrame() ?? <>{children}</>}>
      <Stack.Screen name="tabs" component={Tabs} />
    </Stack.Navigator>,
  );
  drawFrame.mockClear();
  await act(async () => navigationRef.dispatch(TabActions.jumpTo(ROUTE_ACTIVITIES_TAB)));
  expect(selected()).toBe('Activities');
  onDrawn.mockClear();
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect([drawFrame, onDrawn].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
});

it('clears the badge and reports every press on Community', async () => {
  await showTabs();
  simulatedDevice.calls.length = 0;
  for (let press = 0; press < 2; press++)
    await act(async () => fireEvent.click(screen.getByTestId(tabBarTestIDs.communityTab)));
  expect(simulatedDevice.calls.map(({ facility, call, args }) => [facility, call, args[0]])).toEqual([
    ['notifications', 'setBadge', 0],
    ['analytics', 'track', 'User Opened Community'],
    ['flags', 'logEvent', 'User Opened Community'],
    ['notifications', 'setBadge', 0],
    ['analytics', 'track', 'User Opened Community'],
    ['flags', 'logEvent', 'User Opened Community'],
  ]);
});

it('marks Support while an answer waits there', async () => {
  await showTabs();
  const hasDot = () =>
    [...screen.getByTestId(tabBarTestIDs.supportTab).querySelectorAll('*')].some(
      (element) => getComputedStyle(element).backgroundColor === 'rgb(255, 68, 68)',
    );
  expect(hasDot()).toBe(false);
  await act(() => simulatedDevice.supportChat.write('Have you tried it again?'));
  expect(hasDot()).toBe(true);
});

it.each([
  [0.85, 10],
  [1.15, 11.5],
  [2, 13],
])('at the font scale %d labels measure %d', async (scale, size) => {
  await showTabs();
  act(() => simulatedDevice.textSize.set({ scale }));
  expect(parseFloat(getComputedStyle(screen.getByText('Train')).fontSize)).toBeCloseTo(size);
});
