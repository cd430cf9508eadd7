import { runInThisContext } from 'node:vm';

import { madeUpAnswer, type ServerAnswer, type ServerRequest, startServer } from '@/api/testing/server';
import { buildConfig } from '@/platform/buildConfig';
import { network } from '@/platform/network';

import { createWorld, type World } from '../../e2e/support/world.ts';
import type { WorldWishes } from '../../server/dev/newWorld.ts';

const YEAR_SECONDS = 365 * 24 * 3600;

/** The test's browser has none; this is Node's own. */
const realFetch: typeof fetch = runInThisContext('fetch');

let world: World | undefined;
const onTheirWay = new Set<Promise<unknown>>();

/** The app believes in the backend of `npm start`. */
const APP_WORLD = `${buildConfig('LOCAL_BACKEND')}/w/main`;

function sendToWorld(path: string, { method, headers, body }: RequestInit = {}): Promise<Response> {
  if (!world) throw new TypeError(`Nobody answers ${path} in a test without a world`);
  const answer = realFetch(world.address + path, { method, headers, body })
    .then(async (response) => {
      // It counts as on its way until all of it is there.
      await response.clone().arrayBuffer();
      return response;
    })
    .finally(() => onTheirWay.delete(answer));
  onTheirWay.add(answer);
  return answer;
}

async function usualAnswer(request: ServerRequest): Promise<ServerAnswer> {
  if (!world) return madeUpAnswer(request);
  const { headers, ...body } = request;
  const answer = await sendToWorld('/graphql', { method: 'POST', headers, body: JSON.stringify(body) });
  return { status: answer.status, ...JSON.parse(await answer.text()) };
}

/** What the app has asked, and a way to answer in the backend's place: `server.on('SkipToWeek', { status: 500 })`. */
export const server = startServer(usualAnswer);
const serverFetch = globalThis.fetch;

/** No requests yet, and made-up answers to those that come. */
export function resetServer(): void {
  world = undefined;
  server.requests.length = 0;
  server.answer = undefined;
  server.change = (_key, value) => value;
  globalThis.fetch = async (address, options) => {
    if (!String(address).startsWith(APP_WORLD)) return realFetch(address, options);
    if (network.state() === 'offline') throw new TypeError('Network request failed');
    const path = String(address).slice(APP_WORLD.length);
    return path === '/graphql' ? serverFetch(address, options) : sendToWorld(path, options);
  };
}

/** From here on the local backend answers, with a world of the test's own. */
export async function enterWorld(wishes: WorldWishes = {}): Promise<World> {
  // However far a test moves the clock, the runner stays signed in.
  const config = { tokenSeconds: YEAR_SECONDS, ...wishes.config };
  return (world = await createWorld(process.env.TEST_BACKEND!, { ...wishes, config }));
}

/** Waits for the answers that the backend owes, and says whether there were any. */
export const takeAnswers = async (): Promise<boolean> => (await Promise.allSettled([...onTheirWay])).length > 0;
