import { createHash } from 'node:crypto';

import { GarminPermissions } from '../../src/api/enums.ts';
import type { Context } from '../context.ts';
import { escapeHtml, page } from '../http/pages.ts';
import { Refusal } from '../refusal.ts';
import { type Row, table } from '../store.ts';

interface Site {
  name: string;
  /** Where the runner is asked, and where a code is exchanged for tokens. */
  page: string;
  tokens: string;
  /** The others know no proof keys, and take whoever holds the code at their word. */
  provesKeys?: true;
}

/** Stand-ins for the services that hold a runner's other accounts, each at `consent/<name>/`. */
export const SITES = {
  coros: { name: 'COROS', page: 'oauth2/authorize', tokens: 'oauth2/accesstoken', provesKeys: true },
  fitbit: { name: 'Fitbit', page: 'oauth2/authorize', tokens: 'oauth2/token', provesKeys: true },
  strava: { name: 'Strava', page: 'oauth/mobile/authorize', tokens: 'oauth/token' },
  suunto: { name: 'Suunto', page: 'oauth/authorize', tokens: 'oauth/token' },
  google: { name: 'Google', page: 'authorize', tokens: 'token', provesKeys: true },
  microsoft: {
    name: 'Microsoft',
    page: 'common/oauth2/v2.0/authorize',
    tokens: 'common/oauth2/v2.0/token',
    provesKeys: true,
  },
} satisfies Record<string, Site>;

export type SiteName = keyof typeof SITES;

/** What a runner has allowed: first behind a code, then behind the token that the code was exchanged for. */
interface Grant extends Row {
  site: SiteName | 'garmin';
  scopes: string[];
  redirect?: string;
  challenge?: string;
  expires: number;
}

const grants = table<Grant>('service_grants');

const CODE_SECONDS = 300;
const TOKEN_SECONDS = 3600;

const inSeconds = (context: Context, seconds: number) => context.now() + seconds * 1000;
const wordsOf = (scopes: string) => scopes.split(/[ ,]/).filter(Boolean);

/** The runner is asked, and each answer leads on to `answer` with all that the app had sent. */
function choices(name: string, scopes: string[], linkTo: (granted?: string[]) => string): string {
  const choice = (id: string, text: string, granted?: string[]) =>
    `<li><a id="${id}" href="${escapeHtml(linkTo(granted))}">${escapeHtml(text)}</a></li>`;
  return page(
    `Connect ${name}`,
    `<p>Kelvo asks for: ${escapeHtml(scopes.join(', ') || 'your account')}</p>
    <ul>
      ${choice('allow', 'Allow', scopes)}
      ${scopes.length > 1 ? choice('allow-part', `Allow only ${scopes[0]}`, scopes.slice(0, 1)) : ''}
      ${choice('refuse', 'Refuse')}
      <li><a id="close" href="javascript:window.close()">Close</a></li>
    </ul>`,
  );
}

export function consentPage(site: SiteName, address: string, query: URLSearchParams): string {
  const missing = ['client_id', 'redirect_uri', 'state', 'code_challenge'].find((name) => !query.get(name));
  if (missing || query.get('response_type') !== 'code') throw new Refusal(`The request lacks ${missing ?? 'a type'}`);
  return choices(SITES[site].name, wordsOf(query.get('scope') ?? ''), (granted) => {
    const answer = new URLSearchParams({ ...Object.fromEntries(query), site });
    if (granted) answer.set('granted', granted.join(' '));
    return `${address}/consent/answer?${answer}`;
  });
}

/** The address to which the browser goes after the runner's choice. */
export function consentAnswer(context: Context, query: URLSearchParams): string {
  const site = query.get('site') as SiteName;
  if (!Object.hasOwn(SITES, site)) throw new Refusal(`No service "${site}"`);
  const redirect = query.get('redirect_uri') ?? '';
  const state = query.get('state') ?? '';
  const granted = query.get('granted');
  if (granted === null) return `${redirect}?${new URLSearchParams({ state, error: 'access_denied' })}`;
  const { id: code } = grants(context).put({
    id: context.newId(),
    site,
    scopes: wordsOf(granted),
    redirect,
    challenge: query.get('code_challenge') ?? '',
    expires: inSeconds(context, CODE_SECONDS),
  });
  // Strava separates them as it was asked to.
  const scope = site === 'strava' ? granted.replaceAll(' ', ',') : granted;
  return `${redirect}?${new URLSearchParams({ state, code, scope })}`;
}

function take(context: Context, site: Grant['site'], key: string | null | undefined): Grant {
  const grant = key ? grants(context).get(key) : undefined;
  if (!grant || grant.site !== site || grant.expires < context.now())
    throw new Refusal('The authorisation is unknown or too old');
  grants(context).remove(grant.id);
  return grant;
}

/** What was allowed behind this code, which is good for once. */
export function redeemCode(
  context: Context,
  site: SiteName,
  { code, verifier, redirect }: { code?: string | null; verifier?: string | null; redirect?: string | null },
): string[] {
  const { scopes, challenge, redirect: asked } = take(context, site, code);
  const { provesKeys }: Site = SITES[site];
  const proof = createHash('sha256')
    .update(verifier ?? '')
    .digest('base64url');
  if (provesKeys && proof !== challenge) throw new Refusal('The verifier belongs to another authorisation');
  if (typeof redirect === 'string' && redirect !== asked) throw new Refusal('The code was sent to another address');
  return scopes;
}

const keep = (context: Context, site: Grant['site'], scopes: string[]) =>
  grants(context).put({ id: context.newId(), site, scopes, expires: inSeconds(context, TOKEN_SECONDS) }).id;

/** What a token endpoint answers to an app that exchanges its code by itself. */
export function exchangeForTokens(context: Context, site: SiteName, form: URLSearchParams) {
  const scopes = redeemCode(context, site, {
    code: form.get('code'),
    verifier: form.get('code_verifier'),
    redirect: form.get('redirect_uri') ?? '',
  });
  return {
    access_token: keep(context, site, scopes),
    refresh_token: context.newId(),
    token_type: 'Bearer',
    expires_in: TOKEN_SECONDS,
    scope: scopes.join(' '),
  };
}

export const redeemToken = (context: Context, site: Grant['site'], token?: string | null): string[] =>
  take(context, site, token).scopes;

/** Garmin's older way, which our own backend goes through for the app: token and secret come back in the link. */
export function garminPage(address: string, query: URLSearchParams): string {
  return choices('Garmin', Object.values(GarminPermissions), (granted) => {
    const answer = new URLSearchParams({ redirect_uri: query.get('redirectUrl') ?? '' });
    if (granted) answer.set('granted', granted.join(' '));
    return `${address}/consent/garmin?${answer}`;
  });
}

export function garminAnswer(context: Context, query: URLSearchParams): string {
  const granted = query.get('granted');
  const redirect = query.get('redirect_uri') ?? '';
  if (granted === null) return redirect;
  const token = keep(context, 'garmin', wordsOf(granted));
  return `${redirect}?${new URLSearchParams({ access_token: token, access_secret: secretOf(token) })}`;
}

const secretOf = (token: string) => createHash('sha256').update(`garmin ${token}`).digest('hex');

export function redeemGarmin(context: Context, token?: string | null, secret?: string | null): string[] {
  if (!token || secret !== secretOf(token)) throw new Refusal('The secret doesn’t fit the token');
  return redeemToken(context, 'garmin', token);
}
