/*
 * Runs OAuth's code flow in a browser session that the caller supplies. It finds the service's
 * endpoints, sends the user to the authorisation page, checks the link that comes back and, for
 * the whole flow, exchanges the code for tokens. The verifier made for the page has to travel
 * along to the exchange, as the service compares it with the hash it was sent.
 */
import { clock } from '../clock';
import { withPatience } from '../patience';
import { random } from '../random';
import type { Authorisation, Browser, OAuthServiceConfig, ServiceEndpoints, ServiceTokens } from './types';

/**
 * The URL-safe alphabet, without padding, that the proof key's challenge requires.
 */
const toBase64Url = (base64: string) => base64.replace(/\+/g, '-').replace(/\//g, '_').replace(/=/g, '');

const ANSWER_LIMIT_MS = 20_000;

const fetchJson = (address: string, options?: RequestInit): Promise<Record<string, unknown>> =>
  withPatience(ANSWER_LIMIT_MS, async (signal) => {
    // The signal comes last, so that the options can't replace it.
    const answer = await fetch(address, { ...options, signal });
    // Without the body, which may repeat what we have sent.
    if (!answer.ok) throw new Error(`The service answered with status ${answer.status}`);
    return answer.json();
  });

async function endpointsOf({ issuer, serviceConfiguration }: OAuthServiceConfig): Promise<ServiceEndpoints> {
  // Given endpoints spare the request for the service's discovery document.
  if (serviceConfiguration) return serviceConfiguration;
  const found = await fetchJson(`${issuer}/.well-known/openid-configuration`);
  return {
    authorizationEndpoint: String(found.authorization_endpoint),
    tokenEndpoint: String(found.token_endpoint),
  };
}

const cancelled = () => new Error('The authorisation was cancelled (error -3)');

async function askForCode(
  openSession: Browser['openSession'],
  config: OAuthServiceConfig,
  { authorizationEndpoint }: ServiceEndpoints,
): Promise<Authorisation> {
  // Two UUIDs make 72 characters; the standard asks for 43 to 128.
  const codeVerifier = random.uuid() + random.uuid();
  const state = random.uuid();
  // Additional parameters come first, so they can't override the ones this flow depends on.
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
  const link = await openSession(`${authorizationEndpoint}?${query}`, config.redirectUrl, {
    isPrivate: config.iosPrefersEphemeralSession,
  });
  // Null means that the session ended without a link.
  if (link === null) throw cancelled();

  // Takes what lies between the question mark and any fragment. A link without a query gives no
  // parameters and fails at the state.
  const answer = new URLSearchParams(/\?([^#]*)/.exec(link)?.[1]);
  // Any app can send us such a link, with a code for an account of its choice.
  if (answer.get('state') !== state) throw new Error('The answer belongs to another authorisation');
  const authorizationCode = answer.get('code');
  if (!authorizationCode) throw new Error(answer.get('error') ?? 'The answer holds no code');
  // Empty if the service names no scopes; here the requested ones are not filled in.
  return { authorizationCode, codeVerifier, scopes: answer.get('scope')?.split(' ').filter(Boolean) ?? [] };
}

/** OAuth's code flow with a proof key, as far as the code. */
export const authoriseIn = async (openSession: Browser['openSession'], config: OAuthServiceConfig) =>
  askForCode(openSession, config, await endpointsOf(config));

/** The whole flow. A service that doesn't say what it has granted has granted all. */
export async function obtainTokensIn(
  openSession: Browser['openSession'],
  config: OAuthServiceConfig,
  isWanted: () => boolean,
): Promise<ServiceTokens> {
  const endpoints = await endpointsOf(config);
  // Finding the endpoints may take a while, so this asks again before a window opens for someone
  // who has moved on.
  if (!isWanted()) throw cancelled();
  const { authorizationCode, codeVerifier } = await askForCode(openSession, config, endpoints);
  // The redirect address must be the same as in the first request, or the service refuses the
  // code.
  const form = new URLSearchParams({
    grant_type: 'authorization_code',
    code: authorizationCode,
    redirect_uri: config.redirectUrl,
    client_id: config.clientId,
    code_verifier: codeVerifier,
  });
  const tokens = await fetchJson(endpoints.tokenEndpoint, {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/x-www-form-urlencoded' },
    body: form.toString(),
  });
  // An answer can have a good status and still lack a token.
  if (typeof tokens.access_token !== 'string') throw new Error('The service gave no token');
  // Without `expires_in` the token counts as expiring now.
  return {
    accessToken: tokens.access_token,
    refreshToken: typeof tokens.refresh_token === 'string' ? tokens.refresh_token : '',
    accessTokenExpirationDate: new Date(clock.now() + Number(tokens.expires_in ?? 0) * 1000).toISOString(),
    scopes: typeof tokens.scope === 'string' ? tokens.scope.split(' ').filter(Boolean) : config.scopes,
  };
}
