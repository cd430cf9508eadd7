import { createHash } from 'node:crypto';
import { mkdtempSync, rmSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after } from 'node:test';

import type { NewWorld, WorldWishes } from '../dev/newWorld.ts';
import { Worlds } from '../dev/worlds.ts';
import { listenAddress } from '../http/access.ts';
import { createServer } from '../http/server.ts';
import { fillWorld } from '../sample/index.ts';
import { documentText } from './documents.ts';

export type TestWorld = NewWorld;

/** The whole server on a free port, gone when the tests of the file are done. */
export async function startTestServer(phoneHost?: string) {
  const folder = mkdtempSync(join(tmpdir(), 'backend-'));
  const worlds = new Worlds(folder, fillWorld);
  const access = { app: 'http://localhost:8081', phoneHost };
  const server = createServer({ worlds, ...access });
  await new Promise<void>((resolve) => server.listen(0, listenAddress(access), resolve));
  const origin = `http://localhost:${(server.address() as AddressInfo).port}`;
  after(() => {
    server.closeAllConnections();
    server.close();
    worlds.close();
    rmSync(folder, { recursive: true });
  });

  const post = async (address: string, body: unknown, headers: Record<string, string> = {}) => {
    const response = await fetch(address, { method: 'POST', headers, body: JSON.stringify(body) });
    const text = await response.text();
    return { status: response.status, body: text ? JSON.parse(text) : undefined };
  };
  async function newWorld(wishes: WorldWishes = {}): Promise<TestWorld> {
    const { status, body } = await post(`${origin}/dev/worlds`, wishes);
    if (status !== 200) throw new Error(body.error);
    return body;
  }

  /** Sends one of the app's operations as a runner and answers its data; an error fails the test. */
  async function ask(world: TestWorld, account: string, operationName: string, variables: object = {}) {
    const headers = { authorization: world.accounts[account]!.idToken };
    const request = { operationName, query: documentText(operationName), variables };
    const { body } = await post(`${world.address}/graphql`, request, headers);
    if (body.errors) throw new Error(`${operationName}: ${body.errors[0].message}`);
    // eslint-disable-next-line @typescript-eslint/no-explicit-any
    return body.data as any;
  }

  /** Every row of a world, to see that a request has left none. */
  function rowsOf(world: TestWorld) {
    const { store } = worlds.get(world.world)!;
    const rows = store.tableNames().flatMap((name) => store.sql.prepare(`SELECT facts FROM ${name}`).all());
    return createHash('sha256').update(JSON.stringify(rows)).digest('hex');
  }

  return { origin, worlds, rowsOf, post, newWorld, ask };
}
