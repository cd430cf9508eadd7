import {
  createPrivateKey,
  createPublicKey,
  createSign,
  createVerify,
  generateKeyPairSync,
  type KeyObject,
} from 'node:crypto';
import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';

import type { Context } from '../context.ts';
import { Trouble } from '../trouble.ts';
import { type Login, sessionId } from './logins.ts';

export interface KeyPair {
  publicKey: KeyObject;
  privateKey: KeyObject;
}

interface Claims {
  iss: string;
  sub: string;
  token_use: 'id' | 'access';
  origin_jti: string;
  iat: number;
  exp: number;
  [claim: string]: unknown;
}

/** Made at the first start, so that tokens outlive a restart. */
export function loadKeys(file: string): KeyPair {
  if (!existsSync(file)) {
    const keys = generateKeyPairSync('rsa', {
      modulusLength: 2048,
      publicKeyEncoding: { type: 'spki', format: 'pem' },
      privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
    });
    // In one step: half a key would stop every later start.
    writeFileSync(`${file}.new`, JSON.stringify(keys), { mode: 0o600 });
    renameSync(`${file}.new`, file);
  }
  const text = readFileSync(file, 'utf8');
  try {
    const { publicKey, privateKey } = JSON.parse(text) as Record<keyof KeyPair, string>;
    return { publicKey: createPublicKey(publicKey), privateKey: createPrivateKey(privateKey) };
  } catch {
    throw new Trouble(`${file} is damaged: delete it, start again, and sign in anew.`);
  }
}

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
const decode = <T>(part: string) => JSON.parse(Buffer.from(part, 'base64url').toString()) as T;

export type Tokens = ReturnType<typeof createTokens>;

/** Signs and checks the tokens of one world; other worlds refuse them. */
export function createTokens({ publicKey, privateKey }: KeyPair, issuer: string) {
  function sign(claims: Claims): string {
    const text = `${encode({ alg: 'RS256', kid: 'local', typ: 'JWT' })}.${encode(claims)}`;
    return `${text}.${createSign('RSA-SHA256').update(text).sign(privateKey, 'base64url')}`;
  }

  function issue(context: Context, login: Login, refreshToken: string, clientId = 'local-web-client') {
    const iat = Math.floor(context.now() / 1000);
    const common = {
      iss: issuer,
      sub: login.id,
      origin_jti: sessionId(refreshToken),
      iat,
      exp: iat + context.settings.tokenSeconds,
    };
    return {
      IdToken: sign({
        ...common,
        token_use: 'id',
        aud: clientId,
        'cognito:username': login.id,
        preferred_username: login.id,
        email: login.email || undefined,
        email_verified: true,
        name: login.name,
        given_name: login.name,
      }),
      AccessToken: sign({
        ...common,
        token_use: 'access',
        client_id: clientId,
        username: login.id,
        scope: 'aws.cognito.signin.user.admin',
      }),
      ExpiresIn: context.settings.tokenSeconds,
      TokenType: 'Bearer',
    };
  }

  /** The claims of a token that this world signed and that is still good, else nothing. */
  function verify(context: Context, token: string, use: Claims['token_use']): Claims | undefined {
    const [header, payload, signature] = token.split('.');
    if (!header || !payload || !signature) return undefined;
    const text = `${header}.${payload}`;
    if (!createVerify('RSA-SHA256').update(text).verify(publicKey, signature, 'base64url')) return undefined;
    const claims = decode<Claims>(payload);
    const isGood = claims.iss === issuer && claims.token_use === use && claims.exp * 1000 > context.now();
    return isGood ? claims : undefined;
  }

  return { issue, verify };
}
