import { z } from 'zod';

import { WeatherStatus } from '../../src/api/enums.ts';
import { between } from '../input.ts';
import { type Row, type Store, table } from '../store.ts';

const seconds = between(0, 1e9);

const SETTINGS = z.strictObject({
  planSeconds: seconds,
  /** Every plan that is built now fails. */
  plansFail: z.boolean(),
  uploadSeconds: seconds,
  runTypeSeconds: seconds,
  tokenSeconds: seconds,
  refreshTokenSeconds: seconds,
  minimumAppVersion: z.string(),
  recommendedAppVersion: z.string(),
  migrationEnabled: z.boolean(),
  /** Where the phone's address seems to be. */
  country: z.string(),
  /** Laid over the weather that is made up for a place and a day; null is none to be had. */
  weather: z
    .strictObject({ status: z.enum(WeatherStatus), windSpeed: between(0, 400), temperature: between(-90, 60) })
    .partial()
    .nullable(),
});

/** What a developer or a test may set for one world. */
export type Settings = z.infer<typeof SETTINGS>;

export const someSettings = SETTINGS.partial();

const DEFAULTS: Settings = {
  planSeconds: 4,
  plansFail: false,
  uploadSeconds: 3,
  runTypeSeconds: 3,
  tokenSeconds: 3600,
  refreshTokenSeconds: 30 * 24 * 3600,
  minimumAppVersion: '1.0.0',
  recommendedAppVersion: '1.0.0',
  migrationEnabled: false,
  country: 'GB',
  weather: {},
};

const rows = table<Row & { values: Partial<Settings> }>('dev_settings');

export const readSettings = (store: Store): Settings => ({ ...DEFAULTS, ...rows({ store }).get('settings')?.values });

export function changeSettings(store: Store, values: Partial<Settings>) {
  rows({ store }).put({ id: 'settings', values: { ...rows({ store }).get('settings')?.values, ...values } });
}
