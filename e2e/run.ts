import { type ChildProcess, spawn, spawnSync } from 'node:child_process';
import { globSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { freePort } from '../tools/freePort.ts';
import { buildWebApp } from '../tools/webBuild.ts';
import { findChromium } from './support/chromium.ts';

async function startBackend(address: URL, site: string, data: string): Promise<ChildProcess> {
  const backend = spawn('node', ['server/main.ts', '--port', address.port, '--data', data, '--site', site], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  for (let tries = 0; tries < 100; tries++) {
    const answer = await fetch(address).catch(() => null);
    if (answer?.ok) return backend;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  backend.kill();
  throw new Error('The local backend did not start');
}

// `npm run e2e [-- file …]`: builds the web app if it changed, serves it with a backend of its own, runs the tests.
if (!findChromium()) {
  console.log(
    'Browser tests skipped: no Chromium found. Install it ("apt install chromium") or set CHROMIUM to its path.',
  );
  process.exit(process.env.CI ? 1 : 0);
}

const files = process.argv.slice(2);
const data = mkdtempSync(join(tmpdir(), 'kelvo-worlds-'));
// The app's package declares no module type, which Node would mention for each file that the backend shares.
process.env.NODE_OPTIONS ??= '--disable-warning=MODULE_TYPELESS_PACKAGE_JSON';

const site = buildWebApp();
const address = new URL(`http://localhost:${await freePort()}`);
const backend = await startBackend(address, site, data);
const tests = spawnSync(
  'node',
  ['--test', '--test-concurrency=4', ...(files.length > 0 ? files : globSync('e2e/*.test.ts'))],
  { stdio: 'inherit', env: { ...process.env, E2E_ADDRESS: address.origin } },
);
backend.kill();
rmSync(data, { recursive: true, force: true });
process.exit(tests.status ?? 1);
