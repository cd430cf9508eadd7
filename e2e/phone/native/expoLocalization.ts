import { expoModule } from '../support/nativeHalf';

/** A phone in US English. */
export const localization = expoModule('ExpoLocalization', { getCalendars: () => [{ uses24hourClock: false }] });
