import assert from 'node:assert/strict';
import { type IncomingMessage, request } from 'node:http';
import { json } from 'node:stream/consumers';
import { test } from 'node:test';

import { documentText } from '../testing/documents.ts';
import { startTestServer } from '../testing/index.ts';
import { callerOf, listenAddress } from './access.ts';

const PHONE_HOST = '192.168.1.20';
const APP = 'http://localhost:8081';
const { origin, newWorld } = await startTestServer(PHONE_HOST);
const world = await newWorld();

/** Unlike fetch, this may name any host. */
const call = (method: string, address: string, headers: Record<string, string>, body?: object) =>
  new Promise<IncomingMessage>((resolve, reject) =>
    request(address, { method, headers }, resolve)
      .on('error', reject)
      .end(body && JSON.stringify(body)),
  );

test('the outbox and the levers answer only the app and its tests, the API also phones, nothing a foreign page', async () => {
  const callers: [name: string, headers: Record<string, string>, api: number, levers: number][] = [
    ['a test', {}, 200, 200],
    ['the app in development', { origin: APP }, 200, 200],
    ['the app that the backend serves', { origin }, 200, 200],
    ['another page of this machine', { origin: 'http://localhost:3000' }, 200, 403],
    ['a phone', { host: `${PHONE_HOST}:4100` }, 200, 403],
    ['an emulator', { host: '10.0.2.2:4100' }, 200, 403],
    ['a foreign page', { origin: 'https://evil.example', 'content-type': 'text/plain' }, 403, 403],
    ['a sandboxed frame', { origin: 'null' }, 403, 403],
    ['a name that was pointed here', { host: 'evil.example:4100' }, 403, 403],
    ['a name that begins like ours', { host: 'localhost.evil.example' }, 403, 403],
  ];
  for (const [name, headers, api, levers] of callers) {
    const answers = [
      await call('GET', `${world.address}/json/`, headers),
      await call('GET', `${world.address}/outbox/`, headers),
      await call('POST', `${world.address}/dev/clock`, headers, {}),
      await call('POST', `${origin}/dev/worlds`, headers, {}),
      await call('DELETE', (await newWorld()).address, headers),
    ];
    assert.deepEqual(
      answers.map((answer) => answer.resume().statusCode),
      [api, levers, levers, levers, levers],
      name,
    );
    for (const answer of answers) {
      const reader = answer.statusCode === 200 ? headers.origin : undefined;
      assert.equal(answer.headers['access-control-allow-origin'], reader, name);
    }
  }
});

test('other machines need the setting for a phone, and never count as the developer, whatever host they name', () => {
  assert.equal(listenAddress({ app: APP }), '127.0.0.1');
  const from = (host: string) =>
    ({ url: '/', headers: { host }, socket: { remoteAddress: '192.168.1.66' } }) as IncomingMessage;
  assert.equal(callerOf(from(PHONE_HOST), { app: APP }), undefined);
  assert.equal(callerOf(from('localhost'), { app: APP, phoneHost: PHONE_HOST })?.isDeveloper, false);
});

test('addresses in an answer lead back the way that the caller came', async () => {
  const query = documentText('UpdateProfilePicture');
  const variables = { input: { image: 'aGVsbG8=', mime: 'image/png' } };
  for (const host of [`${PHONE_HOST}:4100`, 'localhost:5555']) {
    const headers = { host, authorization: world.accounts.ana!.idToken };
    const answer = await json(await call('POST', `${world.address}/graphql`, headers, { query, variables }));
    assert.ok(JSON.stringify(answer).includes(`"http://${host}/w/${world.world}/pictures/`));
  }
});

test('large answers are compressed for those who can read that', async () => {
  const overview = async (encoding: string) => {
    const headers = { authorization: world.accounts.ana!.idToken, 'accept-encoding': encoding };
    const answer = await call('POST', `${world.address}/graphql`, headers, { query: documentText('GetPlanOverview') });
    return { encoding: answer.headers['content-encoding'], size: Buffer.concat(await answer.toArray()).length };
  };
  const [plain, small] = [await overview('identity'), await overview('br, gzip')];
  assert.deepEqual([plain.encoding, small.encoding], [undefined, 'gzip']);
  assert.ok(small.size < plain.size / 10);
});
