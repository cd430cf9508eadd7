import './http/fastGraphql.ts';

import { join } from 'node:path';
import { parseArgs } from 'node:util';

import { readyMadeAccounts } from './dev/accounts.ts';
import { Worlds } from './dev/worlds.ts';
import { createServer } from './http/server.ts';
import { fillWorld } from './sample/index.ts';
import { COMMON_PASSWORD } from './sample/people.ts';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4100' },
    /** Folder for the worlds' files. */
    data: { type: 'string', default: join(import.meta.dirname, '.data') },
    /** Folder of an exported web app, to test it without a bundler. */
    site: { type: 'string' },
  },
});

const worlds = new Worlds(values.data, fillWorld);
const main = worlds.openMain();

createServer({ worlds, site: values.site }).listen(Number(values.port), () => {
  const address = `http://localhost:${values.port}/w/main`;
  console.log(`Local backend: ${address}`);
  for (const { email, shows } of readyMadeAccounts(main.context(address)))
    console.log(`  ${email.padEnd(20)} ${shows}`);
  console.log(`Password of all accounts: ${COMMON_PASSWORD}`);
});
