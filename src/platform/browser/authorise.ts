import { random } from '../random';
import type { Authorisation, Browser, OAuthServiceConfig } from './types';

const toBase64Url = (base64: string) => base64.replace(/\+/g, '-').replace(/\//g, '_').replace(/=/g, '');

/** OAuth's code flow with a proof key, as far as the code. */
export async function authoriseIn(
  openSession: Browser['openSession'],
  config: OAuthServiceConfig,
): Promise<Authorisation> {
  const codeVerifier = random.uuid() + random.uuid();
  const state = random.uuid();
  const query = new URLSearchParams({
    ...config.additionalParameters,
    response_type: 'code',
    client_id: config.clientId,
    redirect_uri: config.redirectUrl,
    ...(config.scopes.length > 0 && { scope: config.scopes.join(' ') }),
    state,
    code_challenge: toBase64Url(await random.sha256(codeVerifier)),
    code_challenge_method: 'S256',
  });
  const link = await openSession(`${config.serviceConfiguration.authorizationEndpoint}?${query}`, config.redirectUrl, {
    isPrivate: config.iosPrefersEphemeralSession,
  });
  if (link === null) throw new Error('The authorisation was cancelled (error -3)');

  const answer = new URLSearchParams(/\?([^#]*)/.exec(link)?.[1]);
  // Any app can send us such a link, with a code for an account of its choice.
  if (answer.get('state') !== state) throw new Error('The answer belongs to another authorisation');
  const authorizationCode = answer.get('code');
  if (!authorizationCode) throw new Error(answer.get('error') ?? 'The answer holds no code');
  return { authorizationCode, codeVerifier, scopes: answer.get('scope')?.split(' ').filter(Boolean) ?? [] };
}
