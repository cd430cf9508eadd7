/** What the app reads of an identity token. */
export interface IdTokenClaims {
  /** Seconds since the epoch. */
  exp?: number;
  /** The runner's id in the app's backend. */
  preferred_username?: string;
  email?: string;
  given_name?: string;
}

/** Doesn't check the signature: the server does. Fails on a text that is no token. */
export function decodeJWT(token: string): IdTokenClaims {
  const payload = token.split('.')[1];
  if (!payload) throw new Error('The identity token is damaged');
  const bytes = atob(payload.replaceAll('-', '+').replaceAll('_', '/'));
  const escaped = Array.from(bytes, (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`);
  return JSON.parse(decodeURIComponent(escaped.join('')));
}
