import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';

import { clock } from '@/platform/clock';
import { isIOS } from '@/platform/device';
import { NavigationBar } from '@/platform/navigationBar';
import { system } from '@/platform/system';
import { useAuthSelector } from '@/services/authContext';
import { ToastHost } from '@/ui/Toast/ToastHost';

import type { Themes } from './colors';
import { followsDevice, getThemeFromPreference, toTheme } from './preference';
import { FIXED_THEME, ThemeContext, useThemeColors } from './themeContext';
import { ThemeReport } from './ThemeReport';

/** Phones flip their appearance for a moment when they photograph an app for the task switcher. */
const FOLLOW_DELAY_MS = 250;

interface ThemeProviderProps {
  children: ReactNode;
  /** Fixes the theme, whatever the runner prefers. */
  defaultTheme?: Themes;
}

/** Each top-level navigator stands in its own. For a fixed area inside a screen, give `ThemeContext` a fixed value. */
export function ThemeProvider({ children, defaultTheme }: ThemeProviderProps) {
  const deviceTheme = useSyncExternalStore(system.onColourScheme, system.colourScheme);
  const [heldTheme, setHeldTheme] = useState(() => defaultTheme ?? getThemeFromPreference(deviceTheme));
  const isLoggedIn = useAuthSelector((auth) => auth.isLoggedIn);

  useEffect(() => {
    if (deviceTheme === heldTheme || !followsDevice()) return;
    const timer = clock.setTimeout(() => setHeldTheme(getThemeFromPreference(deviceTheme)), FOLLOW_DELAY_MS);
    return () => clock.clearTimeout(timer);
  }, [deviceTheme, heldTheme]);

  const live = {
    theme: heldTheme,
    updateTheme: (preference: string) => setHeldTheme(toTheme(preference, system.colourScheme())),
  };

  return (
    <ThemeContext value={defaultTheme ? FIXED_THEME[defaultTheme] : live}>
      {/* Ahead of the children, so that a navigator within this one has the last word. */}
      <NavigationBar style={(defaultTheme ?? heldTheme) === 'dark' ? 'light' : 'dark'} />
      <ToastHost>
        <AppNavigationContainer>{children}</AppNavigationContainer>
      </ToastHost>
      {isLoggedIn && <ThemeReport theme={heldTheme} />}
    </ThemeContext>
  );
}

/** Android shows what is behind the app while screens slide. */
export function AppNavigationContainer({ children }: { children: ReactNode }) {
  const { background } = useThemeColors();
  return isIOS() ? children : <View style={{ flex: 1, backgroundColor: background }}>{children}</View>;
}
