import { expoModule } from '../support/nativeHalf';

/** A phone in US English. */
export const localization = expoModule('ExpoLocalization', {
  getLocales: () => [{ languageTag: 'en-US', regionCode: 'US', measurementSystem: 'us' }],
  getCalendars: () => [{ uses24hourClock: false }],
});
