import { secureStore } from '../secureStore';
import { simulatedDevice } from '../simulator';
import { identity, type SocialSignInEvent } from '.';

const HOST = 'localhost:4100/w/test';

const part = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const token = (claims: object) => `${part({ alg: 'none' })}.${part(claims)}.signature`;

let issued = 0;
const tokens = () => {
  const claims = { username: 'ana@example.com', exp: 4_000_000_000, iat: 1, origin_jti: 'session', issue: ++issued };
  return { IdToken: token(claims), AccessToken: token(claims), ExpiresIn: 3600, TokenType: 'Bearer' };
};

/** Answers as the service does: one function per operation, and the hosted pages' exchange of a code. */
const service: Record<string, (input: { AuthParameters: { PASSWORD: string } }) => object | Promise<object>> = {
  InitiateAuth: ({ AuthParameters }) => {
    if (AuthParameters.PASSWORD !== 'Running1') {
      return { __type: 'NotAuthorizedException', message: 'Incorrect username or password.' };
    }
    return { ChallengeParameters: {}, AuthenticationResult: { ...tokens(), RefreshToken: 'refresh-me' } };
  },
  GetTokensFromRefreshToken: () => ({ AuthenticationResult: tokens() }),
  RevokeToken: () => ({}),
};

/** Runs before the hosted pages give tokens for a code. */
let beforeExchange = async () => {};

function answer(body: object) {
  const text = JSON.stringify(body);
  const headers = new Map([['content-type', 'application/x-amz-json-1.1']]);
  const status = '__type' in body ? 400 : 200;
  return { status, ok: status === 200, headers, text: async () => text, json: async () => body, body: null };
}

globalThis.fetch = jest.fn(async (input: string | URL, init: RequestInit) => {
  const operation = (init.headers as Record<string, string>)['x-amz-target']?.split('.')[1];
  if (operation) return answer(await service[operation]!(JSON.parse(init.body as string)));
  const { IdToken, AccessToken } = tokens();
  await beforeExchange();
  return answer({ id_token: IdToken, access_token: AccessToken, refresh_token: 'refresh-me', expires_in: 3600 });
}) as never;

beforeAll(() =>
  identity.configure({
    userPoolId: 'eu-west-1_test',
    clientId: 'client',
    endpoint: `http://${HOST}/identity`,
    hostedDomain: HOST,
    scopes: ['openid'],
    signInLink: 'com.example://app',
    signOutLink: 'com.example://welcome',
  }),
);

/** Signs in, and stays. */
async function enter(username = 'ana@example.com') {
  expect(await identity.signIn(username, 'Running1')).toBe(true);
  await identity.keepSignedIn();
}

test('signs in, keeps the tokens on the device, renews them, and forgets them at sign-out', async () => {
  await expect(identity.signIn('ana@example.com', 'wrong')).rejects.toMatchObject({
    name: 'NotAuthorizedException',
    message: 'Incorrect username or password.',
  });
  expect(await identity.storedToken('idToken')).toBeNull();

  await enter();
  const first = await identity.storedToken('idToken');
  expect(first).toContain('.');
  expect(await identity.freshToken()).toBe(first);
  expect(await identity.freshToken({ force: true })).not.toBe(first);
  expect(await identity.storedToken('refreshToken')).toBe('refresh-me');

  await identity.signOut();
  expect(await identity.storedToken('idToken')).toBeNull();
});

test('a sign-out has taken the tokens off the device by the time it tells the service', async () => {
  await enter();
  const heard: unknown[] = [];
  jest.spyOn(service, 'RevokeToken').mockImplementationOnce(async (input) => {
    heard.push(input, await identity.storedToken('idToken'), await identity.storedToken('refreshToken'));
    throw new TypeError('Load failed');
  });
  await identity.signOut();
  expect(heard).toEqual([{ ClientId: 'client', Token: 'refresh-me' }, null, null]);
});

test('what the vault can no longer read keeps nobody out', async () => {
  await enter();
  const former = await identity.storedToken('idToken');
  jest.spyOn(secureStore, 'read').mockRejectedValueOnce(new Error('Invalid key blob'));
  await enter();
  expect(await identity.storedToken('idToken')).not.toBe(former);
});

test('a sign-in answered after the next one leaves nothing on the device', async () => {
  const usual = service.InitiateAuth!;
  let answerLate = () => {};
  const asked = new Promise<void>((hear) => {
    jest.spyOn(service, 'InitiateAuth').mockImplementationOnce(async (input) => {
      hear();
      await new Promise<void>((resolve) => (answerLate = resolve));
      return usual(input);
    });
  });
  const late = identity.signIn('ana@example.com', 'Running1');
  await asked;
  await enter('ben@example.com');
  const ben = await identity.storedToken('idToken');
  answerLate();
  await late;
  expect(await identity.storedToken('idToken')).toBe(ben);
  expect(JSON.stringify(localStorage)).toMatch(/refresh-me/);
  await identity.signOut();
  expect(JSON.stringify(localStorage)).not.toMatch(/example\.com|refresh-me/);
});

test.each([
  ['is not told of an expired link', 'Running1', undefined],
  ['is told of one that has really expired', 'Walking2', 'ExpiredCodeException'],
])('who changes a password and gets no answer %s', async (_, password, refusal) => {
  let asked = 0;
  service.ConfirmForgotPassword = () => {
    if (asked++ === 0) throw new TypeError('Load failed');
    return { __type: 'ExpiredCodeException', message: 'Invalid code provided, please request a code again.' };
  };
  const outcome = identity.confirmPasswordReset('ana@example.com', '123456', password);
  expect(await outcome.catch((error: Error) => error.name)).toBe(refusal);
  expect([asked, await identity.storedToken('idToken')]).toEqual([2, null]);
});

describe('a refresh', () => {
  const usual = service.GetTokensFromRefreshToken!;
  beforeEach(() => enter());
  afterEach(() => {
    service.GetTokensFromRefreshToken = usual;
    return identity.signOut();
  });

  test.each([
    ['refused for good gives nothing', () => ({ __type: 'NotAuthorizedException', message: 'Expired' }), null],
    ['without an answer fails', () => Promise.reject(new TypeError('Load failed')), 'Network error'],
  ])('%s, and leaves the stored token in place', async (_name, refresh, expected) => {
    const stored = await identity.storedToken('idToken');
    service.GetTokensFromRefreshToken = refresh;
    expect(await identity.freshToken({ force: true }).catch((error: Error) => error.message)).toBe(expected);
    expect(await identity.storedToken('idToken')).toBe(stored);
  });

  test('answered after the sign-out brings nobody back, nor takes the next runner’s place', async () => {
    let answerLate = (_tokens: object) => {};
    const asked = new Promise<void>((hear) => {
      service.GetTokensFromRefreshToken = () => {
        hear();
        return new Promise((resolve) => (answerLate = resolve));
      };
    });
    const refresh = identity.freshToken({ force: true });
    await asked;
    await identity.signOut();
    expect(await identity.storedToken('idToken')).toBeNull();
    await enter('ben@example.com');
    const ben = await identity.storedToken('idToken');
    answerLate({ AuthenticationResult: tokens() });
    await refresh;
    expect(await identity.storedToken('idToken')).toBe(ben);
  });
});

describe('social sign-in', () => {
  const events: SocialSignInEvent[] = [];
  beforeAll(() => void identity.onSocialSignIn((event) => events.push(event)));
  beforeEach(() => events.splice(0));

  /** The provider's page: closed by the runner, or going to the return page with these fields. */
  function openPage(fields: Record<string, string> | null) {
    window.open = jest.fn((address: string) => {
      const { searchParams, origin } = new URL(address);
      expect(origin).toBe('http://localhost:4100');
      const query = new URLSearchParams({ ...fields, state: searchParams.get('state')! });
      const data = `${searchParams.get('redirect_uri')}?${query}`;
      if (fields)
        setTimeout(() => window.dispatchEvent(new MessageEvent('message', { data, origin: location.origin })));
      return { closed: !fields };
    }) as never;
  }

  test.each([
    ['allowed', { code: 'one' }, [{ event: 'signInWithRedirect' }]],
    [
      'refused',
      { error: 'invalid_request', error_description: 'PreSignUp failed' },
      [{ event: 'signInWithRedirect_failure', error: expect.objectContaining({ message: 'PreSignUp failed' }) }],
    ],
    ['closed by the runner', null, []],
  ])('%s', async (outcome, fields, expected) => {
    history.replaceState(null, '', '/?world=test');
    openPage(fields);
    await identity.signInSocial('Google', () => true);
    expect(events).toEqual(expected);
    expect(location.search).toBe('?world=test');
    await identity.keepSignedIn();
    expect((await identity.storedToken('idToken')) !== null).toBe(outcome === 'allowed');
    await identity.signOut();
  });

  test('doesn’t wait for ever once the page is gone', async () => {
    simulatedDevice.clock.stop();
    openPage({ code: 'one' });
    const exchanging = new Promise<void>((resolve) => {
      beforeExchange = () => {
        resolve();
        return new Promise(() => {});
      };
    });
    const outcome = expect(identity.signInSocial('Google', () => true)).rejects.toThrow('Network error');
    await exchanging;
    simulatedDevice.clock.advance(20_000);
    await outcome;
  });
});
