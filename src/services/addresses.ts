import { buildConfig } from '@/platform/buildConfig';

const DEFAULT_WORLD = 'main';

/** Each world of the local backend has its own accounts and data; the page's address names the one to use. */
function localWorld(): string {
  const search = globalThis.location?.search ?? '';
  return new URLSearchParams(search).get('world') || DEFAULT_WORLD;
}

type ServiceAddress =
  | 'COACH_VIDEO_URL'
  | 'MAP_STYLE_URL'
  | 'MW_API_URL'
  | 'MW_WEBHOOK_API_URL'
  | 'COGNITO_ENDPOINT'
  | 'COROS_URL'
  | 'COUNTRY_LOOKUP_URL'
  | 'FITBIT_URL'
  | 'GOOGLE_ISSUER'
  | 'MICROSOFT_SIGN_IN_URL'
  | 'RACE_IMAGE_URL'
  | 'STRAVA_URL'
  | 'SUUNTO_URL';

/** Where a service lives. Builds for the local backend use their world's copy of it. */
export function serviceUrl(service: ServiceAddress): string {
  const address = buildConfig(service) ?? '';
  const backend = buildConfig('LOCAL_BACKEND');
  if (!backend || !address.startsWith(backend)) return address;
  return `${globalThis.localBackend ?? backend}/w/${localWorld()}${address.slice(backend.length)}`;
}

declare global {
  /** Set in pages that a local backend serves itself, on whatever port it runs. */
  var localBackend: string | undefined;
}
