import { type Row, type Store, table } from './store.ts';

/** What a developer or a test may set for one world. */
export interface Settings {
  planSeconds: number;
  /** Every plan that is built now fails. */
  plansFail: boolean;
  uploadSeconds: number;
  runTypeSeconds: number;
  tokenSeconds: number;
  refreshTokenSeconds: number;
  minimumAppVersion: string;
  recommendedAppVersion: string;
  migrationEnabled: boolean;
  /** Where the phone's address seems to be. */
  country: string;
}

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
};

const rows = table<Row & { values: Partial<Settings> }>('dev_settings');

export const readSettings = (store: Store): Settings => ({ ...DEFAULTS, ...rows({ store }).get('settings')?.values });

export function changeSettings(store: Store, values: Partial<Settings>) {
  const unknown = Object.keys(values).find((key) => !(key in DEFAULTS));
  if (unknown) throw new Error(`Unknown setting "${unknown}"`);
  rows({ store }).put({ id: 'settings', values: { ...rows({ store }).get('settings')?.values, ...values } });
}
