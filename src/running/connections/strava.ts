import { Watch } from '@/api/enums';
import { type Authorisation, browser, type OAuthServiceConfig } from '@/platform/browser';
import { buildConfig } from '@/platform/buildConfig';
import { device } from '@/platform/device';
import { serviceUrl } from '@/services/addresses';

import type { OAuthService } from './useConnectService';

/** Only builds for the local backend name another. */
const ORIGIN = serviceUrl('STRAVA_URL') || 'https://www.strava.com';

export const STRAVA_CONFIG: OAuthServiceConfig = {
  issuer: ORIGIN,
  clientId: buildConfig('STRAVA_CLIENT_ID') ?? '',
  redirectUrl: `${device.bundleId}://oauth`,
  // Strava wants a comma between its scopes, where OAuth puts a space.
  scopes: ['activity:read_all,activity:write'],
  serviceConfiguration: {
    authorizationEndpoint: `${ORIGIN}/oauth/mobile/authorize`,
    tokenEndpoint: `${ORIGIN}/oauth/token`,
  },
  additionalParameters: { prompt: 'login' },
  iosPrefersEphemeralSession: true,
};

/** The runner can untick either on Strava's page. */
const stravaScopes = ({ scopes: [granted = ''] }: Pick<Authorisation, 'scopes'>): boolean =>
  granted.includes('activity:write') && granted.includes('activity:read_all');

export const STRAVA: OAuthService = {
  watch: Watch.Strava,
  name: 'Strava',
  tokenField: 'stravaToken',
  async authorise() {
    const authorisation = await browser.authorise(STRAVA_CONFIG);
    if (!stravaScopes(authorisation)) return null;
    const { authorizationCode, scopes } = authorisation;
    return { authorizationCode, scopes: scopes[0], isStravaV2: true };
  },
};
