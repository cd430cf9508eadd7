import { createServer as createHttpServer, type IncomingMessage, type Server } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';

import { type Fault, takeFault } from '../dev/faults.ts';
import { createWorld } from '../dev/newWorld.ts';
import type { Worlds } from '../dev/worlds.ts';
import { loadSchema } from './graphql.ts';
import { allowedOrigins, type Answer, type Call, readBody, readJson, send } from './messages.ts';
import { createRoutes, type Route } from './routes.ts';
import { siteFile } from './site.ts';

interface Options {
  worlds: Worlds;
  /** Folder of an exported web app to serve as well. */
  site?: string;
}

const LOCAL = ['127.0.0.1', '::1', '::ffff:127.0.0.1'];
const isLocal = ({ socket }: IncomingMessage) => LOCAL.includes(socket.remoteAddress ?? '');

export function createServer({ worlds, site }: Options): Server {
  const routes = createRoutes(loadSchema);

  async function answer(request: IncomingMessage): Promise<Answer | 'drop'> {
    const url = new URL(request.url ?? '/', `http://${request.headers.host ?? 'localhost'}`);
    const [, worldName, path = ''] = /^\/w\/([^/]+)(?:\/(.*))?$/.exec(url.pathname) ?? [];
    const isDevelopment = path.startsWith('dev/') || url.pathname === '/dev/worlds' || (worldName && !path);
    if (isDevelopment && !isLocal(request)) return { status: 403, body: { error: 'Only from this machine' } };

    const body = await readBody(request);
    if (!body) return { status: 413, body: { error: 'Too large' } };
    if (url.pathname === '/dev/worlds' && request.method === 'POST')
      return createWorld(worlds, url.origin, readJson(body));
    if (!worldName) return site ? siteFile(site, url.pathname) : { status: 404, body: { error: 'No such address' } };

    const world = worlds.get(worldName);
    if (!world) return { status: 404, body: { error: `No world "${worldName}"` } };
    if (!path && request.method === 'DELETE') {
      worlds.remove(worldName);
      return { body: {} };
    }
    const route = routes[`${request.method} ${path}`] ?? routes[`${request.method} ${path.replace(/\/[^/]+$/, '/*')}`];
    if (!route) return { status: 404, body: { error: 'No such address' } };
    const call: Call = {
      method: request.method ?? 'GET',
      path,
      query: url.searchParams,
      header: (name) => String(request.headers[name] ?? ''),
      body,
      world,
      address: `${url.origin}/w/${worldName}`,
    };
    return path.startsWith('dev/') ? route(call) : withFaults(route, call);
  }

  return createHttpServer((request, response) => {
    const headers = allowedOrigins(request);
    if (request.method === 'OPTIONS') return void response.writeHead(204, headers).end();
    answer(request).then(
      (result) => {
        if (result === 'drop') request.socket.destroy();
        else send(response, { ...result, headers: { ...headers, ...result.headers } });
      },
      (error: Error) => {
        console.error(error);
        send(response, { status: 500, headers, body: { error: error.message } });
      },
    );
  });
}

async function withFaults(route: Route, call: Call): Promise<Answer | 'drop'> {
  const fault = takeFault(call.world.store, { path: call.path, ...describe(call) });
  if (!fault) return route(call);
  const answer = fault.after || isOnlyDelay(fault) ? await route(call) : undefined;
  if (fault.delay) await wait(fault.delay);
  return spoil(fault, call) ?? answer!;
}

const isOnlyDelay = ({ status, error, refusal, drop }: Fault) => !status && !error && !refusal && !drop;

/** Names the operation and its sender as a fault would. */
function describe(call: Call): { operation?: string; email?: string } {
  if (call.path === 'identity') {
    const input = readJson<{ Username?: string; AuthParameters?: { USERNAME?: string } }>(call.body);
    const operation = call.header('x-amz-target').split('.').at(-1);
    return { operation, email: input.Username ?? input.AuthParameters?.USERNAME };
  }
  const token = call.header('authorization').replace('Bearer ', '');
  const claims = call.world.tokens.verify(call.world.context(call.address), token, 'id');
  const operation = call.path === 'graphql' ? readJson<{ operationName?: string }>(call.body).operationName : undefined;
  return { operation, email: claims?.email as string | undefined };
}

function spoil({ drop, status, error, refusal }: Fault, call: Call): Answer | 'drop' | undefined {
  if (drop) return 'drop';
  if (refusal) {
    const [, field = ''] = /\{\s*(?:\w+:\s*)?(\w+)/.exec(readJson<{ query: string }>(call.body).query) ?? [];
    return { body: { data: { [field]: { __typename: refusal, message: error ?? 'Not now' } } } };
  }
  if (call.path === 'identity' && error) {
    const [, name = 'InternalErrorException', message = error] = /^(\w+): (.*)$/.exec(error) ?? [];
    return { status: status ?? 400, body: { __type: name, message } };
  }
  if (status || error) return { status: status ?? 200, body: { errors: [{ message: error ?? `Status ${status}` }] } };
  return undefined;
}
