import { Watch } from '@/api/enums';
import { type Authorisation, browser, type OAuthServiceConfig, type ServiceTokens } from '@/platform/browser';
import { buildConfig, type BuildConfigKey } from '@/platform/buildConfig';
import { device, isIOS } from '@/platform/device';
import type { OAuthService } from '@/running/connections/useConnectService';
import { serviceUrl } from '@/services/addresses';

/** The backend exchanges the code. The service shows its form even to those who are signed in there. */
const forBackend = {
  redirectUrl: `${device.bundleId}://oauth`,
  additionalParameters: { prompt: 'login' },
  iosPrefersEphemeralSession: true,
};
const idOf = (key: BuildConfigKey) => buildConfig(key) ?? '';

const COROS = serviceUrl('COROS_URL');
// Only builds for the local backend name others.
const FITBIT = serviceUrl('FITBIT_URL') || 'https://www.fitbit.com';
const FITBIT_API = serviceUrl('FITBIT_URL') || 'https://api.fitbit.com';
const SUUNTO = serviceUrl('SUUNTO_URL') || 'https://cloudapi-oauth.suunto.com';
const GOOGLE = serviceUrl('GOOGLE_ISSUER') || 'https://accounts.google.com';
const MICROSOFT = serviceUrl('MICROSOFT_SIGN_IN_URL') || 'https://login.microsoftonline.com';

const COROS_CONFIG: OAuthServiceConfig = {
  ...forBackend,
  issuer: COROS,
  clientId: idOf('COROS_CLIENT_ID'),
  scopes: ['userInfo', 'runData'],
  serviceConfiguration: {
    authorizationEndpoint: `${COROS}/oauth2/authorize`,
    tokenEndpoint: `${COROS}/oauth2/accesstoken`,
  },
};

const FITBIT_CONFIG: OAuthServiceConfig = {
  ...forBackend,
  issuer: FITBIT,
  clientId: idOf('FITBIT_CLIENT_ID'),
  scopes: ['activity', 'location', 'profile', 'heartrate'],
  serviceConfiguration: {
    authorizationEndpoint: `${FITBIT}/oauth2/authorize`,
    tokenEndpoint: `${FITBIT_API}/oauth2/token`,
  },
};

const SUUNTO_CONFIG: OAuthServiceConfig = {
  ...forBackend,
  issuer: SUUNTO,
  clientId: idOf('SUUNTO_CLIENT_ID'),
  scopes: [],
  serviceConfiguration: {
    authorizationEndpoint: `${SUUNTO}/oauth/authorize`,
    tokenEndpoint: `${SUUNTO}/oauth/token`,
  },
};

const GOOGLE_CONFIG: OAuthServiceConfig = {
  issuer: GOOGLE,
  clientId: idOf(isIOS() ? 'GOOGLE_IOS_CLIENT_ID' : 'GOOGLE_ANDROID_CLIENT_ID'),
  redirectUrl: `${idOf(
    isIOS() ? 'GOOGLE_IOS_CLIENT_ID_DOT_REVERSED' : 'GOOGLE_ANDROID_CLIENT_ID_DOT_REVERSED',
  )}:/oauth2redirect/google`,
  scopes: [idOf('GOOGLE_CALENDAR_SCOPE')],
  // Google gives no refresh token otherwise.
  additionalParameters: { access_type: 'offline' },
  iosPrefersEphemeralSession: true,
};

const MICROSOFT_CONFIG: OAuthServiceConfig = {
  clientId: idOf('MICROSOFT_EDGE_CLIENT_ID'),
  redirectUrl: idOf(isIOS() ? 'MICROSOFT_EDGE_IOS_REDIRECT_URI' : 'MICROSOFT_EDGE_ANDROID_REDIRECT_URI'),
  scopes: ['offline_access', 'User.Read', 'Calendars.ReadWrite'],
  serviceConfiguration: {
    authorizationEndpoint: `${MICROSOFT}/common/oauth2/v2.0/authorize`,
    tokenEndpoint: `${MICROSOFT}/common/oauth2/v2.0/token`,
  },
  iosPrefersEphemeralSession: true,
};

const withProof = ({ authorizationCode, codeVerifier }: Authorisation) => ({ authorizationCode, codeVerifier });

const withTokens = ({ accessToken, refreshToken, scopes, accessTokenExpirationDate }: ServiceTokens) => ({
  accessToken,
  refreshToken,
  scopes: scopes.join(','),
  expiresAt: accessTokenExpirationDate,
  platform: isIOS() ? 'IOS' : 'ANDROID',
});

export const SERVICES = {
  Coros: {
    watch: Watch.Coros,
    name: 'Coros',
    tokenField: 'corosToken',
    authorise: async () => withProof(await browser.authorise(COROS_CONFIG)),
  },
  Fitbit: {
    watch: Watch.Fitbit,
    name: 'Fitbit',
    tokenField: 'fitbitToken',
    authorise: async () => withProof(await browser.authorise(FITBIT_CONFIG)),
  },
  Suunto: {
    watch: Watch.Suunto,
    name: 'Suunto',
    tokenField: 'suuntoToken',
    async authorise() {
      const { authorizationCode } = await browser.authorise(SUUNTO_CONFIG);
      return { authorizationCode };
    },
  },
  GoogleCalendar: {
    watch: Watch.GoogleCalendar,
    name: 'GoogleCalendar',
    tokenField: 'googleCalendarToken',
    authorise: async (isWanted) => withTokens(await browser.obtainTokens(GOOGLE_CONFIG, isWanted)),
  },
  OutlookCalendar: {
    watch: Watch.OutlookCalendar,
    name: 'OutlookCalendar',
    tokenField: 'outlookCalendarToken',
    authorise: async (isWanted) => withTokens(await browser.obtainTokens(MICROSOFT_CONFIG, isWanted)),
  },
} satisfies Record<string, OAuthService>;
