import type { IdentitySettings } from './types';

/**
 * Ends a session at the service. The SDK can only do so while the tokens are still on the device. Never fails: a session
 * that the service doesn't hear of runs out by itself, and nobody holds its tokens any more.
 */
export async function revoke(
  { endpoint, userPoolId, clientId }: IdentitySettings,
  refreshToken: string,
): Promise<void> {
  const [region] = userPoolId.split('_');
  await fetch(endpoint ?? `https://cognito-idp.${region}.amazonaws.com/`, {
    method: 'POST',
    headers: {
      'content-type': 'application/x-amz-json-1.1',
      'x-amz-target': 'AWSCognitoIdentityProviderService.RevokeToken',
    },
    body: JSON.stringify({ ClientId: clientId, Token: refreshToken }),
  }).catch(() => {});
}
