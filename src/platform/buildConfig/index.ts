import Constants from 'expo-constants';

import type developmentValues from '../../../config/development.json';

export type BuildConfigKey = keyof typeof developmentValues;

const values = (Constants.expoConfig?.extra?.buildConfig ?? {}) as Partial<Record<BuildConfigKey, string>>;

/** A value fixed when the app was built; undefined where this build leaves it out. */
export const buildConfig = (key: BuildConfigKey): string | undefined => values[key];
