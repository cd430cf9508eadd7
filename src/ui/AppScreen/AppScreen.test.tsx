/*
 * Checks that each tab gets its own status bar style when switching back and forth. A fake bar
 * records the mounted styles in a list whose last entry stands for the visible one.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStaticNavigation } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useEffect } from 'react';

import { AppScreen } from '.';

const mockBars: string[] = [];

/** As on phones, the bar that was mounted last holds. */
function MockStatusBar({ barStyle }: { barStyle: string }) {
  useEffect(() => {
    mockBars.push(barStyle);
    // Removes its own style wherever it sits, as another screen may have added one since.
    return () => void mockBars.splice(mockBars.lastIndexOf(barStyle), 1);
  }, [barStyle]);
  return null;
}

// Jest lifts this call above the imports and allows it outer names only if they start with `mock`.
jest.mock('react-native-web/dist/exports/StatusBar', () => ({ __esModule: true, default: MockStatusBar }));

test('the clock and battery suit the screen in front, whatever another tab shows', async () => {
  const Tabs = createStaticNavigation(
    createBottomTabNavigator({
      screens: {
        Picture: () => <AppScreen statusBarOverride="light-content" />,
        Plain: () => <AppScreen />,
      },
    }),
  );
  render(<Tabs />);
  const open = (name: string) => act(async () => fireEvent.click(screen.getByRole('tab', { name: new RegExp(name) })));
  expect(mockBars.at(-1)).toBe('light-content');
  await open('Plain');
  expect(mockBars.at(-1)).toBe('dark-content');
  await open('Picture');
  // Plain stays mounted with its dark bar, so Picture passes only by mounting its bar anew on
  // focus.
  expect(mockBars.at(-1)).toBe('light-content');
});
