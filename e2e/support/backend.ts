import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { freePort } from '../../tools/freePort.ts';

/** The app's package declares no module type, which Node would mention for each file that the backend shares. */
export const QUIET = ['--disable-warning=MODULE_TYPELESS_PACKAGE_JSON'];

/** A local backend with data of its own, which may also serve a build of the web app. */
export async function startBackend(site?: string) {
  const data = mkdtempSync(join(tmpdir(), 'kelvo-worlds-'));
  const port = await freePort();
  const address = `http://localhost:${port}`;
  const options = ['--port', String(port), '--data', data, ...(site ? ['--site', site] : [])];
  const backend = spawn('node', [...QUIET, 'server/main.ts', ...options], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  const stop = () => {
    backend.kill();
    rmSync(data, { recursive: true, force: true });
  };
  for (let tries = 0; tries < 600 && backend.exitCode === null; tries++) {
    const answer = await fetch(address).catch(() => null);
    if (answer) return { address, stop };
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  stop();
  throw new Error('The local backend did not start');
}
