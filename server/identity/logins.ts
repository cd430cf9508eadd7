import { createHash, randomInt, scryptSync, timingSafeEqual } from 'node:crypto';

import type { Context } from '../context.ts';
import { type Row, table } from '../store.ts';
import { sendMail } from './outbox.ts';

export type SocialProvider = 'GOOGLE' | 'FACEBOOK' | 'APPLE';
export type LoginMethod = 'EMAIL' | SocialProvider;

/** How a runner proves who they are. Listed under the e-mail address. */
export interface Login extends Row {
  /** Also the runner's id. */
  id: string;
  email: string;
  name: string;
  method: LoginMethod;
  createdOn: number;
  /** Names the runner in the links with which friends are invited, and opens the plan: it can't be told from the id. */
  affiliateCode: string | null;
  password?: string;
  wrongPasswords?: number;
  lockedUntil?: number;
  /** One for each mail, oldest first: whoever asks twice may open either. */
  resets?: { code: string; expires: number }[];
  wrongCodes?: number;
  resetsAsked?: number[];
}

interface Session extends Row {
  expires: number;
}

export class IdentityError extends Error {
  constructor(name: string, message: string) {
    super(message);
    this.name = name;
  }
}

const MINUTE = 60_000;
const MAX_WRONG_PASSWORDS = 5;
const MAX_RESETS_AN_HOUR = 5;
const MAX_WRONG_CODES = 5;

export const logins = table<Login>('identity_logins');
const sessions = table<Session>('identity_sessions');

const normal = (email: string) => email.trim().toLowerCase();
export const isEmailAddress = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/.test(text);
const digest = (secret: string) => createHash('sha256').update(secret).digest('hex');
const refuse = (message: string) => new IdentityError('NotAuthorizedException', message);

export const loginOf = (context: Context, email: string) => logins(context).ofParent(normal(email))[0];

export function hashPassword(password: string, salt: string): string {
  return `${salt}:${scryptSync(password, salt, 32, { N: 1024 }).toString('hex')}`;
}

function isPassword(login: Login, password: string): boolean {
  if (!login.password) return false;
  const [salt = ''] = login.password.split(':');
  return timingSafeEqual(Buffer.from(hashPassword(password, salt)), Buffer.from(login.password));
}

function checkPasswordRule(password: string) {
  const missing = [
    [/.{8}/, 'Password not long enough'],
    [/[A-Z]/, 'Password must have uppercase characters'],
    [/[a-z]/, 'Password must have lowercase characters'],
    [/\d/, 'Password must have numeric characters'],
  ].find(([rule]) => !(rule as RegExp).test(password));
  if (missing) {
    throw new IdentityError('InvalidPasswordException', `Password did not conform with policy: ${String(missing[1])}`);
  }
}

export function signUp(context: Context, input: { email: string; password: string; name?: string }): Login {
  const email = normal(input.email);
  if (!isEmailAddress(email)) throw preSignUp('INVALID_EMAIL');
  const existing = loginOf(context, email);
  if (existing?.method === 'EMAIL') throw new IdentityError('UsernameExistsException', 'User already exists');
  if (existing) throw preSignUp('EMAIL_EXISTS');
  checkPasswordRule(input.password);
  return addLogin(context, {
    email,
    name: input.name || 'Runner',
    method: 'EMAIL',
    password: hashPassword(input.password, context.newId()),
  });
}

export const preSignUp = (reason: string) =>
  new IdentityError('UserLambdaValidationException', `PreSignUp failed with error ${reason}.`);

export function addLogin(
  context: Context,
  login: Omit<Login, 'id' | 'createdOn' | 'affiliateCode'> & { id?: string },
): Login {
  const id = login.id ?? context.newId();
  const affiliateCode = digest(context.newId()).slice(0, 12);
  return logins(context).put({
    ...login,
    id,
    affiliateCode,
    runner: id,
    parent: login.email,
    createdOn: context.now(),
  });
}

export function signIn(context: Context, email: string, password: string): Login {
  const login = loginOf(context, email);
  if (!login) throw refuse('Incorrect username or password.');
  if ((login.lockedUntil ?? 0) > context.now()) throw refuse('Password attempts exceeded');
  if (!isPassword(login, password)) {
    const wrongPasswords = (login.wrongPasswords ?? 0) + 1;
    const isLocked = wrongPasswords >= MAX_WRONG_PASSWORDS;
    logins(context).change(login.id, {
      wrongPasswords: isLocked ? 0 : wrongPasswords,
      lockedUntil: isLocked ? context.now() + 15 * MINUTE : 0,
    });
    throw refuse('Incorrect username or password.');
  }
  return login.wrongPasswords ? logins(context).change(login.id, { wrongPasswords: 0 }) : login;
}

/** Short-lived tokens name their session by this, which doesn't give the refresh token away. */
export const sessionId = digest;

/** Answers the refresh token. */
export function startSession(context: Context, login: Login): string {
  const expires = context.now() + context.settings.refreshTokenSeconds * 1000;
  const refreshToken = context.newId();
  sessions(context).put({ id: sessionId(refreshToken), runner: login.id, expires });
  return refreshToken;
}

export function loginOfSession(context: Context, refreshToken: string): Login {
  const session = sessions(context).get(sessionId(refreshToken));
  const login = session && logins(context).get(session.runner!);
  if (!login) throw refuse('Invalid Refresh Token');
  if (session.expires <= context.now()) throw refuse('Refresh Token has expired');
  return login;
}

export const isSession = (context: Context, id: string) => sessions(context).get(id) !== undefined;

export function endSession(context: Context, refreshToken: string) {
  sessions(context).remove(sessionId(refreshToken));
}

export function endAllSessions(context: Context, runner: string) {
  for (const session of sessions(context).ofRunner(runner)) sessions(context).remove(session.id);
}

/** An unknown address gets no mail, but the same answer: nobody can find out who has an account. */
export function requestReset(context: Context, email: string) {
  const login = loginOf(context, email);
  if (login?.method !== 'EMAIL') return;
  const lastHour = (login.resetsAsked ?? []).filter((time) => time > context.now() - 60 * MINUTE);
  if (lastHour.length >= MAX_RESETS_AN_HOUR) {
    throw new IdentityError('LimitExceededException', 'Attempt limit exceeded, please try after some time.');
  }
  const code = String(randomInt(100_000, 1_000_000));
  logins(context).change(login.id, {
    resets: [...(login.resets ?? []), { code, expires: context.now() + 60 * MINUTE }].slice(-MAX_RESETS_AN_HOUR),
    wrongCodes: 0,
    resetsAsked: [...lastHour, context.now()],
  });
  sendMail(context, { to: login.email, subject: 'Reset your password', link: { path: 'resetPassword', code } });
}

export function confirmReset(context: Context, email: string, code: string, password: string) {
  const login = loginOf(context, email);
  const isOpen = ({ expires }: { expires: number }) => expires > context.now();
  const sent = login?.resets?.find((reset) => reset.code === code);
  // After a change of the password, or too many guesses, all count as expired.
  if (!login?.resets?.some(isOpen) || (sent && !isOpen(sent))) {
    throw new IdentityError('ExpiredCodeException', 'Invalid code provided, please request a code again.');
  }
  if (!sent) {
    const wrongCodes = (login.wrongCodes ?? 0) + 1;
    logins(context).change(login.id, { wrongCodes, ...(wrongCodes >= MAX_WRONG_CODES && { resets: undefined }) });
    throw new IdentityError('CodeMismatchException', 'Invalid verification code provided, please try again.');
  }
  checkPasswordRule(password);
  logins(context).change(login.id, {
    password: hashPassword(password, context.newId()),
    resets: undefined,
    wrongPasswords: 0,
    lockedUntil: 0,
  });
  // Whoever knew the old one may still be signed in.
  endAllSessions(context, login.id);
}

export function changeLogin(
  context: Context,
  id: string,
  fields: Partial<Pick<Login, 'email' | 'name' | 'affiliateCode'>>,
) {
  const email = fields.email && normal(fields.email);
  const { name, affiliateCode } = fields;
  logins(context).change(id, {
    ...(name && { name }),
    ...(affiliateCode !== undefined && { affiliateCode }),
    ...(email && { email, parent: email }),
  });
}

export function removeLogin(context: Context, id: string) {
  endAllSessions(context, id);
  logins(context).remove(id);
}
