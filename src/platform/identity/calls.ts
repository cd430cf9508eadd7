import type { IdentitySettings } from './types';

/** For what the SDK can't do, or not without changing who is signed in. */
const call = ({ endpoint, userPoolId }: IdentitySettings, operation: string, body: object) =>
  fetch(endpoint ?? `https://cognito-idp.${userPoolId.split('_')[0]}.amazonaws.com/`, {
    method: 'POST',
    headers: {
      'content-type': 'application/x-amz-json-1.1',
      'x-amz-target': `AWSCognitoIdentityProviderService.${operation}`,
    },
    body: JSON.stringify(body),
  });

/**
 * Ends a session at the service. The SDK can only do so while the tokens are still on the device. Never fails: a session
 * that the service doesn't hear of runs out by itself, and nobody holds its tokens any more.
 */
export async function revoke(settings: IdentitySettings, refreshToken: string): Promise<void> {
  await call(settings, 'RevokeToken', { ClientId: settings.clientId, Token: refreshToken }).catch(() => {});
}

/** Whether this password opens the account. Nobody is signed in by it. */
export async function isPassword(settings: IdentitySettings, username: string, password: string): Promise<boolean> {
  const answer = await call(settings, 'InitiateAuth', {
    AuthFlow: 'USER_PASSWORD_AUTH',
    ClientId: settings.clientId,
    AuthParameters: { USERNAME: username, PASSWORD: password },
  });
  if (!answer.ok) return false;
  const { AuthenticationResult: session } = (await answer.json()) as {
    AuthenticationResult?: { RefreshToken: string };
  };
  if (session) await revoke(settings, session.RefreshToken);
  return true;
}
