import { getCalendars, getLocales } from 'expo-localization';
import { AppState } from 'react-native';

import type { Locale } from './types';

export type { Locale } from './types';

// Every date of a list asks, and each answer is a call to the system. The settings change only while the app is away.
let known: { locales?: ReturnType<typeof getLocales>; calendars?: ReturnType<typeof getCalendars> } = {};
AppState.addEventListener('change', () => (known = {}));
const locales = () => (known.locales ??= getLocales());
const calendars = () => (known.calendars ??= getCalendars());

export const locale: Locale = {
  tags: () => locales().map(({ languageTag }) => languageTag),
  region: () => locales()[0]?.regionCode ?? undefined,
  isMetric: () => (locales()[0]?.measurementSystem ?? 'metric') === 'metric',
  has24HourClock: () => calendars()[0]?.uses24hourClock ?? undefined,
};
