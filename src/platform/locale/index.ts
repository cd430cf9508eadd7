import { getLocales } from 'expo-localization';

import type { Locale } from './types';

export type { Locale } from './types';

export const locale: Locale = {
  tags: () => getLocales().map(({ languageTag }) => languageTag),
  isMetric: () => (getLocales()[0]?.measurementSystem ?? 'metric') === 'metric',
};
