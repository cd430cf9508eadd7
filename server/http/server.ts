import { createServer as createHttpServer, type IncomingMessage, type Server } from 'node:http';

import { createWorld, worldWishes } from '../dev/newWorld.ts';
import type { Worlds } from '../dev/worlds.ts';
import { Refusal } from '../refusal.ts';
import { answerWithFaults } from './faults.ts';
import { loadSchema } from './graphql.ts';
import { allowedOrigins, type Answer, type Call, readBody, readJson, send } from './messages.ts';
import { createRoutes } from './routes.ts';
import { siteFile } from './site.ts';

interface Options {
  worlds: Worlds;
  /** Folder of an exported web app to serve as well. */
  site?: string;
}

/** Where the bundler serves the app while it is developed. */
const APP_IN_DEVELOPMENT = 'http://localhost:8081';

const LOCAL = ['127.0.0.1', '::1', '::ffff:127.0.0.1'];
const isLocal = ({ socket }: IncomingMessage) => LOCAL.includes(socket.remoteAddress ?? '');

export function createServer({ worlds, site }: Options): Server {
  const routes = createRoutes(loadSchema, site ? '' : APP_IN_DEVELOPMENT);

  async function answer(request: IncomingMessage): Promise<Answer | 'drop'> {
    const url = new URL(request.url ?? '/', `http://${request.headers.host ?? 'localhost'}`);
    const [, worldName, path = ''] = /^\/w\/([^/]+)(?:\/(.*))?$/.exec(url.pathname) ?? [];
    const isDevelopment = path.startsWith('dev/') || url.pathname === '/dev/worlds' || (worldName && !path);
    if (isDevelopment && !isLocal(request)) return { status: 403, body: { error: 'Only from this machine' } };

    const body = await readBody(request);
    if (!body) return { status: 413, body: { error: 'Too large' } };
    if (url.pathname === '/dev/worlds' && request.method === 'POST')
      return { body: createWorld(worlds, url.origin, readJson(body, worldWishes)) };
    if (!worldName) return site ? siteFile(site, url.pathname) : { status: 404, body: { error: 'No such address' } };

    const world = worlds.get(worldName);
    if (!world) return { status: 404, body: { error: `No world "${worldName}"` } };
    if (!path && request.method === 'DELETE') {
      worlds.remove(worldName);
      if (worldName === 'main') worlds.openMain();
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
    return path.startsWith('dev/') ? route(call) : answerWithFaults(route, call);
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
        const isRefusal = error instanceof Refusal;
        if (!isRefusal) console.error(error);
        send(response, { status: isRefusal ? 400 : 500, headers, body: { error: error.message } });
      },
    );
  });
}
