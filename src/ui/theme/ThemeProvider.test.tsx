import { act, fireEvent, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { getStringFromMkkvStorage, setStringToMkkvStorage, USER_THEME_PREFERENCE } from '@/services/store';
import { calls, press, renderInApp } from '@/testing';

import { Themes } from './colors';
import { useAppThemeSelector } from './themeContext';
import { ThemeProvider } from './ThemeProvider';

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

const start = (defaultTheme?: Themes) =>
  renderInApp(
    <ThemeProvider defaultTheme={defaultTheme}>
      <Settings />
    </ThemeProvider>,
  );

const turnPhone = (colourScheme: Themes) => act(() => simulatedDevice.system.set({ colourScheme }));
const wait = (ms: number) => act(() => simulatedDevice.clock.advance(ms));
const choose = (preference: string) => fireEvent.click(screen.getByRole('button', { name: preference }));
const theme = () => screen.getByRole('paragraph').textContent;

beforeEach(() => {
  simulatedDevice.clock.stop();
  simulatedDevice.system.set({ colourScheme: 'light' });
});

test('follows the phone until told otherwise, but not a flicker', async () => {
  await start();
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

test("keeps the runner's choice whatever the phone shows", async () => {
  setStringToMkkvStorage(USER_THEME_PREFERENCE, 'dark');
  await start();
  turnPhone('dark');
  turnPhone('light');
  wait(300);
  expect(theme()).toBe('dark');
  choose('system');
  expect(theme()).toBe('light');
});

test('a fixed theme cannot be changed', async () => {
  await start(Themes.dark);
  choose('light');
  wait(300);
  expect(theme()).toBe('dark');
});

test('analytics hears which theme the signed-in runner sees', async () => {
  const reported = () => calls('analytics', 'setProfile').flatMap(([name, value]) => (name === 'theme' ? [value] : []));
  await start();
  await press('dark');
  expect(reported()).toEqual(['light', 'dark']);
});
