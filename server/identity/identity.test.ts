import assert from 'node:assert/strict';
import { createHash } from 'node:crypto';
import { test } from 'node:test';

import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, post, ask } = await startTestServer();

const call = (world: TestWorld, operation: string, input: object) =>
  post(`${world.address}/identity`, input, { 'X-Amz-Target': `AWSCognitoIdentityProviderService.${operation}` });

const signIn = (world: TestWorld, USERNAME: string, PASSWORD: string) =>
  call(world, 'InitiateAuth', { AuthFlow: 'USER_PASSWORD_AUTH', AuthParameters: { USERNAME, PASSWORD } });

const refusal = ({ status, body }: Awaited<ReturnType<typeof post>>) => `${status} ${body.__type}: ${body.message}`;

test('signs up, and refuses addresses and passwords that cannot be used', async () => {
  const world = await newWorld();
  const signUp = (Username: string, Password = 'Running1') => call(world, 'SignUp', { Username, Password });

  assert.equal((await signUp(' Zoe@Example.com ')).body.UserConfirmed, true);
  assert.equal((await signIn(world, 'zoe@example.com', 'Running1')).status, 200);
  assert.match(refusal(await signUp('zoe@example.com')), /^400 UsernameExistsException/);
  assert.match(refusal(await signUp('zoe@example')), /UserLambdaValidationException: PreSignUp .*INVALID_EMAIL/);
  assert.match(refusal(await signUp('yan@example.com', 'running1')), /InvalidPasswordException/);
});

test('locks an account after five wrong passwords, for a quarter of an hour', async () => {
  const world = await newWorld();
  for (let i = 0; i < 5; i++) {
    assert.match(refusal(await signIn(world, 'ana@example.com', 'wrong')), /Incorrect username or password/);
  }
  assert.match(refusal(await signIn(world, 'ana@example.com', 'Running1')), /Password attempts exceeded/);
  await post(`${world.address}/dev/clock`, { advance: 16 * 60_000 });
  assert.equal((await signIn(world, 'ana@example.com', 'Running1')).status, 200);
});

test('resets a password with the code from the mail, once, within the hour and in five tries', async () => {
  const world = await newWorld();
  const forget = () => call(world, 'ForgotPassword', { Username: 'ana@example.com' });
  const mails = async () =>
    (await fetch(`${world.address}/outbox`, { headers: { Accept: 'application/json' } })).json() as Promise<
      { code: string }[]
    >;
  const confirm = (ConfirmationCode: string) =>
    call(world, 'ConfirmForgotPassword', { Username: 'ana@example.com', ConfirmationCode, Password: 'Walking2' });

  await forget();
  const [first] = await mails();
  assert.match(refusal(await confirm('000000')), /CodeMismatchException/);
  await post(`${world.address}/dev/clock`, { advance: 61 * 60_000 });
  assert.match(refusal(await confirm(first!.code)), /ExpiredCodeException/);

  await forget();
  const [second] = await mails();
  assert.equal((await confirm(second!.code)).status, 200);
  assert.equal((await signIn(world, 'ana@example.com', 'Walking2')).status, 200);
  assert.match(refusal(await confirm(second!.code)), /ExpiredCodeException/);
  await assert.rejects(ask(world, 'ana', 'GetPlanOverview'), 'whoever knew the old password is signed out');

  await forget();
  await forget();
  const [newer, older] = await mails();
  assert.notEqual(newer!.code, older!.code);
  assert.equal((await confirm(older!.code)).status, 200);
  assert.match(refusal(await confirm(newer!.code)), /ExpiredCodeException/);

  await post(`${world.address}/dev/clock`, { advance: 61 * 60_000 });
  await forget();
  const [third] = await mails();
  for (let i = 0; i < 5; i++) assert.match(refusal(await confirm('000000')), /CodeMismatchException/);
  assert.match(refusal(await confirm(third!.code)), /ExpiredCodeException/);

  for (let i = 0; i < 4; i++) await forget();
  assert.match(refusal(await forget()), /LimitExceededException/);
  assert.equal((await call(world, 'ForgotPassword', { Username: 'nobody@example.com' })).status, 200);
});

test('refreshes a session until it is revoked or too old', async () => {
  const world = await newWorld();
  const { refreshToken, accessToken } = world.accounts.ana!;
  const refresh = () => call(world, 'GetTokensFromRefreshToken', { RefreshToken: refreshToken });

  assert.ok((await refresh()).body.AuthenticationResult.IdToken);
  await call(world, 'RevokeToken', { Token: refreshToken });
  assert.match(refusal(await refresh()), /NotAuthorizedException/);
  assert.match(refusal(await call(world, 'GetUser', { AccessToken: accessToken })), /NotAuthorizedException/);

  const old = world.accounts.new!.refreshToken;
  await post(`${world.address}/dev/clock`, { advance: 31 * 86_400_000 });
  assert.match(refusal(await call(world, 'GetTokensFromRefreshToken', { RefreshToken: old })), /expired/);
});

test('signs in with a provider, checking the code verifier and the method an account must use first', async () => {
  const world = await newWorld();
  const verifier = 'v'.repeat(64);
  const query = {
    identity_provider: 'Google',
    redirect_uri: 'app.kelvo://app',
    state: 'keep-me',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
    code_challenge_method: 'S256',
  };
  const choose = async (person: string, changes = {}) => {
    const address = `${world.address}/oauth2/choose?${new URLSearchParams({ ...query, ...changes, person })}`;
    const target = (await fetch(address, { redirect: 'manual' })).headers.get('location')!;
    assert.ok(target.startsWith(query.redirect_uri));
    return new URL(target).searchParams;
  };
  const exchange = async (code: string, code_verifier: string) => {
    const body = new URLSearchParams({ code, code_verifier, redirect_uri: query.redirect_uri });
    return (await fetch(`${world.address}/oauth2/token`, { method: 'POST', body })).status;
  };

  const allowed = await choose('new');
  assert.equal(allowed.get('state'), 'keep-me');
  assert.equal(await exchange(allowed.get('code')!, 'another'), 400);
  assert.equal(await exchange((await choose(await idOf('nora.google@example.com'))).get('code')!, verifier), 200);

  assert.equal((await choose('refuse')).get('error'), 'access_denied');
  assert.match(
    (await choose(world.accounts.ana!.id)).get('error_description')!,
    /PreSignUp .*SIGN_IN_WITH_EMAIL_PASS_FIRST EMAIL=ana%40example\.com\.$/,
  );
  const nora = await idOf('nora.google@example.com');
  assert.match(
    (await choose(nora, { identity_provider: 'Facebook' })).get('error_description')!,
    /SIGN_IN_WITH_GOOGLE_FIRST/,
  );

  async function idOf(email: string) {
    const html = await (await fetch(`${world.address}/oauth2/authorize?${new URLSearchParams(query)}`)).text();
    return new RegExp(`person-(\\S+)"[^>]*>[^<]*${email}`).exec(html)![1]!;
  }
});

test('neither a token nor a public id gives away what must stay secret', async () => {
  const world = await newWorld();
  const { IdToken, AccessToken, RefreshToken } = (await signIn(world, 'ana@example.com', 'Running1')).body
    .AuthenticationResult;
  for (const token of [IdToken, AccessToken]) {
    const claims = Buffer.from(token.split('.')[1], 'base64url').toString();
    assert.ok(!claims.includes(RefreshToken));
    assert.equal(
      (await call(world, 'GetTokensFromRefreshToken', { RefreshToken: JSON.parse(claims).origin_jti })).status,
      400,
    );
  }
  const { id, affiliateCode } = (await ask(world, 'ana', 'GetPlanOverview')).userProfile;
  assert.ok(!id.replaceAll('-', '').includes(affiliateCode));
});

test("answers at the address to which the service's own client posts", async () => {
  const { address, accounts } = await newWorld();
  const headers = { 'X-Amz-Target': 'AWSCognitoIdentityProviderService.GetUser' };
  const { body } = await post(`${address}/identity/`, { AccessToken: accounts.ana!.accessToken }, headers);
  assert.equal(body.Username, accounts.ana!.id);
});
