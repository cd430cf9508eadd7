import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { of } from 'rxjs';

import { simulatedDevice } from '@/platform/simulator';
import { AnalyticsContext } from '@/services/analytics/context';
import type { Analytics } from '@/services/analytics/types';
import { AuthContext } from '@/services/authContext';
import type { AuthContextValue } from '@/services/authRef';
import {
  deleteFromMkkvStorage,
  getStringFromMkkvStorage,
  setStringToMkkvStorage,
  USER_THEME_PREFERENCE,
} from '@/services/store';

import { Themes } from './colors';
import { useAppThemeSelector } from './themeContext';
import { ThemeProvider } from './ThemeProvider';

const metrics = { frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };
const userProfile = { __typename: 'UserProfile', id: 'runner-1', email: '', name: '', picture: '' };
const identify = jest.fn(async () => {});
const client = new ApolloClient({
  cache: new InMemoryCache(),
  link: new ApolloLink(() => of({ data: { userProfile: { ...userProfile, isKelvoLabsUser: false } } })),
});

function Root({ children, isLoggedIn = false }: { children: ReactNode; isLoggedIn?: boolean }) {
  return (
    <ApolloProvider client={client}>
      <SafeAreaProvider initialMetrics={metrics}>
        <AnalyticsContext value={{ identify } as unknown as Analytics}>
          <AuthContext value={{ isLoggedIn } as AuthContextValue}>{children}</AuthContext>
        </AnalyticsContext>
      </SafeAreaProvider>
    </ApolloProvider>
  );
}

function Settings() {
  const { theme, updateTheme } = useAppThemeSelector((value) => value);
  return (
    <>
      <p>{theme}</p>
      {['light', 'dark', 'system'].map((preference) => (
        <button key={preference} onClick={() => updateTheme(preference)}>
          {preference}
        </button>
      ))}
    </>
  );
}

const start = (props: { defaultTheme?: Themes; isLoggedIn?: boolean } = {}) =>
  render(
    <Root isLoggedIn={props.isLoggedIn}>
      <ThemeProvider defaultTheme={props.defaultTheme}>
        <Settings />
      </ThemeProvider>
    </Root>,
  );

const turnPhone = (colourScheme: Themes) => act(() => simulatedDevice.system.set({ colourScheme }));
const wait = (ms: number) => act(() => simulatedDevice.clock.advance(ms));
const choose = (preference: string) => fireEvent.click(screen.getByRole('button', { name: preference }));
const theme = () => screen.getByRole('paragraph').textContent;

beforeEach(() => {
  simulatedDevice.clock.stop();
  simulatedDevice.reset();
  simulatedDevice.system.set({ colourScheme: 'light' });
  deleteFromMkkvStorage(USER_THEME_PREFERENCE);
});

test('follows the phone until told otherwise, but not a flicker', () => {
  start();
  expect(getStringFromMkkvStorage(USER_THEME_PREFERENCE)).toBe('system');
  turnPhone('dark');
  wait(200);
  turnPhone('light');
  wait(300);
  expect(theme()).toBe('light');

  turnPhone('dark');
  expect(theme()).toBe('light');
  wait(250);
  expect(theme()).toBe('dark');
});

test("keeps the runner's choice whatever the phone shows", () => {
  setStringToMkkvStorage(USER_THEME_PREFERENCE, 'dark');
  start();
  turnPhone('dark');
  turnPhone('light');
  wait(300);
  expect(theme()).toBe('dark');
  choose('system');
  expect(theme()).toBe('light');
});

test('a fixed theme cannot be changed', () => {
  start({ defaultTheme: Themes.dark });
  choose('light');
  wait(300);
  expect(theme()).toBe('dark');
});

test('analytics hears which theme the signed-in runner sees', async () => {
  start({ isLoggedIn: true });
  await waitFor(() => expect(identify).toHaveBeenLastCalledWith('runner-1', { theme: 'light' }));
  choose('dark');
  await waitFor(() => expect(identify).toHaveBeenLastCalledWith('runner-1', { theme: 'dark' }));
  expect(identify).toHaveBeenCalledTimes(2);
});
