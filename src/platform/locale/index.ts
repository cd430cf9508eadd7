import { getLocales } from 'expo-localization';
import { AppState } from 'react-native';

import type { Locale } from './types';

export type { Locale } from './types';

// Every date of a list asks, and each answer is a call to the system. The settings change only while the app is away.
let known: ReturnType<typeof getLocales> | undefined;
AppState.addEventListener('change', () => (known = undefined));
const locales = () => (known ??= getLocales());

export const locale: Locale = {
  tags: () => locales().map(({ languageTag }) => languageTag),
  region: () => locales()[0]?.regionCode ?? undefined,
  isMetric: () => (locales()[0]?.measurementSystem ?? 'metric') === 'metric',
};
