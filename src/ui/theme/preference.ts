import type { ColourScheme } from '@/platform/system';
import { getStringFromMkkvStorage, setStringToMkkvStorage, USER_THEME_PREFERENCE } from '@/services/store';

import { SystemTheme, Themes } from './colors';

/** "system", or anything unknown, is whatever the phone shows now. */
export const toTheme = (preference: string | undefined, device: ColourScheme | null | undefined): Themes =>
  preference === Themes.light || preference === Themes.dark ? preference : (device ?? Themes.light);

export function getThemeFromPreference(device: ColourScheme | null | undefined): Themes {
  const preference = getStringFromMkkvStorage(USER_THEME_PREFERENCE);
  if (!preference) setStringToMkkvStorage(USER_THEME_PREFERENCE, SystemTheme.system);
  return toTheme(preference, device);
}

export const followsDevice = () => getStringFromMkkvStorage(USER_THEME_PREFERENCE) === SystemTheme.system;
