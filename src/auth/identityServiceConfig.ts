import { buildConfig } from '@/platform/buildConfig';
import type { IdentitySettings } from '@/platform/identity';
import { serviceUrl } from '@/services/addresses';

const appId = buildConfig('APP_ID');
/** The hosted service is found by its pool; only a stand-in has an address, with its sign-in pages beside it. */
const standIn = serviceUrl('COGNITO_ENDPOINT') || undefined;

export const identityServiceConfig: IdentitySettings = {
  userPoolId: buildConfig('COGNITO_USER_POOL_ID') ?? '',
  clientId: buildConfig('COGNITO_WEB_CLIENT_ID') ?? '',
  endpoint: standIn,
  hostedDomain:
    standIn?.replace(/^https?:\/\//, '').replace(/\/identity$/, '') ??
    `${buildConfig('ENVIRONMENT')}.${buildConfig('HOSTED_SIGN_IN_DOMAIN')}`,
  scopes: ['email', 'openid', 'profile', 'aws.cognito.signin.user.admin'],
  signInLink: `${appId}://app`,
  signOutLink: `${appId}://welcome`,
};
