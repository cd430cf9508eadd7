import { spawnSync } from 'node:child_process';
import { globSync } from 'node:fs';

import { buildWebApp } from '../tools/webBuild.ts';
import { QUIET, startBackend } from './support/backend.ts';
import { findChromium } from './support/chromium.ts';

// `npm run e2e [-- file …]`: builds the web app if it changed, serves it with a backend of its own, runs the tests.
if (!findChromium()) {
  console.log(
    'Browser tests skipped: no Chromium found. Install it ("apt install chromium") or set CHROMIUM to its path.',
  );
  process.exit(process.env.CI ? 1 : 0);
}

const files = process.argv.slice(2);
const backend = await startBackend(buildWebApp());
const tests = spawnSync(
  'node',
  [...QUIET, '--test', '--test-concurrency=4', ...(files.length > 0 ? files : globSync('e2e/*.test.ts'))],
  { stdio: 'inherit', env: { ...process.env, E2E_ADDRESS: backend.address } },
);
backend.stop();
process.exit(tests.status ?? 1);
