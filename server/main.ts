import './http/fastGraphql.ts';

import { once } from 'node:events';
import { join } from 'node:path';
import { inspect, parseArgs } from 'node:util';

import { readyMadeAccounts } from './dev/accounts.ts';
import { Worlds } from './dev/worlds.ts';
import { listenAddress } from './http/access.ts';
import { createServer } from './http/server.ts';
import { fillWorld } from './sample/index.ts';
import { COMMON_PASSWORD } from './sample/people.ts';
import { troubleOf } from './trouble.ts';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4100' },
    /** Folder for the worlds' files, which two backends can't share: by default one for each port. */
    data: { type: 'string' },
    /** Where the bundler serves the app: the only other page that may steer this backend. */
    app: { type: 'string', default: 'http://localhost:8081' },
    /** Folder of an exported web app, to test it without a bundler. */
    site: { type: 'string' },
  },
});

const folder = values.data ?? join(import.meta.dirname, '.data', values.port);
const access = { app: values.app, phoneHost: process.env.KELVO_HOST || undefined };

/** Node's watcher would say that it waits for a change of the code: `npm start` has a second to end it before. */
function fail(error: unknown) {
  console.error(`\n${troubleOf(error, folder) ?? inspect(error)}\n`);
  if (!process.send) process.exit(1);
  process.send('failed');
  setTimeout(() => process.exit(1), 1000);
}

process.on('uncaughtException', fail);

const worlds = new Worlds(folder, fillWorld);
const server = createServer({ worlds, site: values.site, ...access }).listen(
  Number(values.port),
  listenAddress(access),
);
await once(server, 'listening');
// Not before the port is ours, or this would renew the world of a backend that runs already.
const main = worlds.openMain();
const address = `http://localhost:${values.port}/w/main`;
console.log(`Local backend: ${address}`);
if (access.phoneHost) console.log(`Open to the network, for a phone: http://${access.phoneHost}:${values.port}`);
for (const { email, shows } of readyMadeAccounts(main.context(address))) console.log(`  ${email.padEnd(20)} ${shows}`);
console.log(`Password of all accounts: ${COMMON_PASSWORD}`);
process.send?.('ready');
