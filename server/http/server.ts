import { createServer as createHttpServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';

import { createWorld, worldWishes } from '../dev/newWorld.ts';
import type { Worlds } from '../dev/worlds.ts';
import { Refusal } from '../refusal.ts';
import { troubleOf } from '../trouble.ts';
import { type Access, callerOf, crossOriginHeaders } from './access.ts';
import { answerWithFaults } from './faults.ts';
import { loadSchema } from './graphql.ts';
import { type Answer, type Call, readBody, readJson, send } from './messages.ts';
import { createRoutes, type Route } from './routes.ts';
import { siteFile } from './site.ts';

interface Options extends Access {
  worlds: Worlds;
  /** Folder of an exported web app to serve as well. */
  site?: string;
}

const failure = (status: number, error: string): Answer => ({ status, body: { error } });

/** The world that an address names, and what follows. The identity service's client ends its address with a slash. */
function placeOf({ pathname }: URL) {
  const [, world, path = ''] = /^\/w\/([^/]+)(?:\/(.*?))?\/?$/.exec(pathname) ?? [];
  const isForDevelopers = world ? /^(dev\/|outbox$|$)/.test(path) : pathname === '/dev/worlds';
  return { world, path, isForDevelopers };
}

/** A route that throws leaves nothing behind. One that has to wait must write only as its last step. */
const allOrNothing =
  (route: Route): Route =>
  (call) =>
    call.world.store.transaction(() => route(call));

export function createServer({ worlds, site, ...access }: Options): Server {
  const routes = createRoutes(loadSchema, site ? '' : access.app);

  async function answer(request: IncomingMessage, url: URL): Promise<Answer | 'drop'> {
    const { method = 'GET' } = request;
    if (method === 'OPTIONS') return { status: 204 };
    const body = await readBody(request);
    if (!body) return failure(413, 'Too large');
    // Whose backend this is: several checkouts may have theirs running.
    if (url.pathname === '/dev/worlds' && method === 'GET') return { body: { folder: worlds.folder, app: access.app } };
    if (url.pathname === '/dev/worlds' && method === 'POST')
      return { body: createWorld(worlds, url.origin, readJson(body, worldWishes)) };

    const { world: name, path } = placeOf(url);
    if (!name) return site ? siteFile(site, url.pathname) : failure(404, 'No such address');
    const world = worlds.get(name);
    if (!world) return failure(404, `No world "${name}"`);
    if (!path && method === 'DELETE') {
      worlds.remove(name);
      if (name === 'main') worlds.openMain();
      return { body: {} };
    }
    const route = routes[`${method} ${path}`] ?? routes[`${method} ${path.replace(/\/[^/]+$/, '/*')}`];
    if (!route) return failure(404, 'No such address');
    const call: Call = {
      method,
      path,
      query: url.searchParams,
      header: (header) => String(request.headers[header] ?? ''),
      body,
      world,
      address: `${url.origin}/w/${name}`,
    };
    return path.startsWith('dev/') ? allOrNothing(route)(call) : answerWithFaults(allOrNothing(route), call);
  }

  async function serve(request: IncomingMessage, response: ServerResponse) {
    const caller = callerOf(request, access);
    if (!caller) return send(response, failure(403, 'Not for this name or page. A real phone needs KELVO_HOST.'));
    if (placeOf(caller.url).isForDevelopers && !caller.isDeveloper)
      return send(response, failure(403, 'Only for the app and its tests, at localhost'));

    for (const [name, value] of Object.entries(crossOriginHeaders(request))) response.setHeader(name, value);
    const result = await answer(request, caller.url);
    if (result === 'drop') request.socket.destroy();
    else await send(response, result);
  }

  // Idle connections stay open: a caller that was busy wouldn't have seen its own close, and would lose a request in it.
  return createHttpServer({ keepAliveTimeout: 0 }, (request, response) => {
    serve(request, response)
      .catch((error: Error) => {
        if (error instanceof Refusal) return send(response, failure(error.status, error.message));
        // A caller who hangs up is no fault of ours.
        if (!request.socket.destroyed) console.error(troubleOf(error, worlds.folder) ?? error);
        return send(response, failure(500, error.message));
      })
      .catch(() => request.socket.destroy());
  });
}
