import { createHash } from 'node:crypto';

import type { Context } from '../context.ts';
import { escapeHtml, page } from '../http/pages.ts';
import { type Row, table } from '../store.ts';
import { addLogin, type Login, type LoginMethod, loginOf, logins, preSignUp, startSession } from './logins.ts';
import type { Tokens } from './tokens.ts';

/** A sign-in that has been allowed and not yet exchanged for tokens. */
interface Grant extends Row {
  runner: string;
  challenge: string | null;
  redirect: string;
  expires: number;
}

const grants = table<Grant>('identity_grants');

const PROVIDERS = new Map<string, LoginMethod>([
  ['Google', 'GOOGLE'],
  ['Facebook', 'FACEBOOK'],
  ['SignInWithApple', 'APPLE'],
  ['Apple', 'APPLE'],
]);

interface Person {
  key: string;
  name: string;
  email: string;
  note: string;
}

/** People of the provider: one who is new, those known here, and one for each way it can fail. */
function people(context: Context, method: LoginMethod): Person[] {
  const known = logins(context)
    .all()
    .filter(({ email }) => email)
    .map(({ id, name, email, method: used }) => ({
      key: id,
      name,
      email,
      note: used === method ? 'has an account' : `must sign in with ${used === 'EMAIL' ? 'a password' : used}`,
    }));
  const provider = method.toLowerCase();
  const newcomer = { key: 'new', name: 'Nora', email: `nora.${provider}@example.com`, note: 'is new here' };
  const hidden = { key: 'hidden', name: 'Hugo', email: 'x7k2@privaterelay.appleid.com', note: 'hides his address' };
  return [
    ...[newcomer, ...(method === 'APPLE' ? [hidden] : [])].filter(({ email }) => !loginOf(context, email)),
    { key: 'no-address', name: 'Noel', email: '', note: 'has no e-mail address' },
    { key: 'fails', name: 'Fay', email: `fay.${provider}@example.com`, note: 'is refused by our own check' },
    ...known,
  ];
}

function back(query: URLSearchParams, fields: Record<string, string>): string {
  const target = query.get('redirect_uri') ?? '';
  const answer = new URLSearchParams({ ...fields, state: query.get('state') ?? '' });
  return `${target}${target.includes('?') ? '&' : '?'}${answer}`;
}

const failure = (query: URLSearchParams, error: string, description: string) =>
  back(query, { error, error_description: description });

export function authorizePage(context: Context, query: URLSearchParams): string {
  const provider = query.get('identity_provider') ?? '';
  const method = PROVIDERS.get(provider);
  if (!method) return page('Unknown provider', `<p>Choose one of ${[...PROVIDERS.keys()].join(', ')}.</p>`);
  const link = (person: string) =>
    escapeHtml(`choose?${new URLSearchParams({ ...Object.fromEntries(query), person })}`);
  const rows = people(context, method).map(
    ({ key, name, email, note }) =>
      `<li><a id="person-${key}" href="${link(key)}">${escapeHtml(name)} ${escapeHtml(email)}</a> <small>${note}</small></li>`,
  );
  return page(
    `Sign in with ${escapeHtml(provider)}`,
    `<ul>${rows.join('')}</ul>
    <p><a id="refuse" href="${link('refuse')}">Refuse</a> · <a id="close" href="javascript:window.close()">Close</a></p>`,
  );
}

/** The address to which the browser goes after somebody was chosen. */
export function choosePerson(context: Context, query: URLSearchParams): string {
  const method = PROVIDERS.get(query.get('identity_provider') ?? '');
  const key = query.get('person');
  const person = method && people(context, method).find((each) => each.key === key);
  if (!person) return failure(query, 'access_denied', 'User denied access');
  if (key === 'fails') return failure(query, 'invalid_request', preSignUp('SIGN_IN_FAILED').message);

  const existing = person.email ? loginOf(context, person.email) : undefined;
  if (existing && existing.method !== method) {
    const first = existing.method === 'EMAIL' ? 'EMAIL_PASS' : existing.method;
    const reason = `SIGN_IN_WITH_${first}_FIRST EMAIL=${encodeURIComponent(person.email)}`;
    return failure(query, 'invalid_request', preSignUp(reason).message);
  }
  return back(query, { code: grant(context, query, existing ?? newLogin(context, method, person)) });
}

function newLogin(context: Context, method: LoginMethod, { key, name, email }: Person): Login {
  const id = key === 'no-address' ? `no-address-${method.toLowerCase()}` : undefined;
  return (id && logins(context).get(id)) || addLogin(context, { id, email, name, method });
}

function grant(context: Context, query: URLSearchParams, login: Login): string {
  return grants(context).put({
    id: context.newId(),
    runner: login.id,
    challenge: query.get('code_challenge'),
    redirect: query.get('redirect_uri') ?? '',
    expires: context.now() + 5 * 60_000,
  }).id;
}

export function exchangeCode(context: Context, tokens: Tokens, form: URLSearchParams) {
  const code = form.get('code') ?? '';
  const found = grants(context).get(code);
  const verifier = form.get('code_verifier') ?? '';
  const isVerified = !found?.challenge || found.challenge === createHash('sha256').update(verifier).digest('base64url');
  const login = found && logins(context).get(found.runner);
  const isGood = login && isVerified && found.redirect === form.get('redirect_uri') && found.expires > context.now();
  if (found) grants(context).remove(code);
  if (!isGood) return { status: 400, body: { error: 'invalid_grant' } };

  const session = startSession(context, login);
  const issued = tokens.issue(context, login, session, form.get('client_id') ?? undefined);
  return {
    status: 200,
    body: {
      id_token: issued.IdToken,
      access_token: issued.AccessToken,
      refresh_token: session,
      expires_in: issued.ExpiresIn,
      token_type: issued.TokenType,
    },
  };
}
