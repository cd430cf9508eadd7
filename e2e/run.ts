import { spawn } from 'node:child_process';
import { globSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import { join } from 'node:path';

import { buildWebApp } from '../tools/webBuild.ts';
import { QUIET, startBackend } from './support/backend.ts';
import { findChromium, installChromium } from './support/chromium.ts';

// `npm run e2e [-- file …]`: builds the web app if it changed, serves it with a backend of its own, runs the tests.
if (!findChromium() && !installChromium()) {
  console.log(
    'Browser tests NOT RUN: no Chromium found, and none could be installed. Set CHROMIUM to the path of one.',
  );
  process.exit(1);
}

const files = process.argv.length > 2 ? process.argv.slice(2) : ['e2e/*.test.ts'];
const missing = files.filter((file) => globSync(file).length === 0);
if (missing.length > 0) {
  console.log(`No such tests: ${missing.join(' ')}`);
  process.exit(1);
}
const chosen = files.flatMap((file) => globSync(file));
const backend = await startBackend(buildWebApp());

/** A browser keeps about one busy. */
const CORES = Number(process.env.TEST_CORES) || availableParallelism();
const PARTS = Math.min(CORES, chosen.length);

/** What has passed so far, so that a second attempt leaves it out. A new folder, since no other run's may count. */
const passed = mkdtempSync(join(tmpdir(), 'kelvo-passed-'));
const passedIn = (part: number) => join(passed, `${part}.json`);

/** The files of a part share a process, and so a browser that keeps the app's compiled code. */
function runPart(part: number, atOnce: number, timeout?: number): Promise<boolean> {
  const options = ['--test', '--test-isolation=none', `--test-shard=${part}/${PARTS}`];
  const env = { ...process.env, E2E_ADDRESS: backend.address, TEST_CORES: String(atOnce) };
  const tests = spawn('node', [...QUIET, ...options, `--test-rerun-failures=${passedIn(part)}`, ...chosen], {
    stdio: 'inherit',
    env,
    timeout,
  });
  return new Promise((resolve) => tests.on('close', (code) => resolve(code === 0)));
}

/** Where everything is broken, a whole second attempt would take hours. */
const SECOND_ATTEMPT_MS = 10 * 60_000;

const parts = Array.from({ length: PARTS }, (_, index) => index + 1);
const results = await Promise.all(parts.map((part) => runPart(part, CORES)));
let failed = parts.filter((part) => !results[part - 1]);
if (process.env.TEST_CORES) {
  // `npm test` keeps the machine busy, and a test may have waited for too long. What is broken fails again.
  const again = failed;
  failed = [];
  for (const part of again) if (!(await runPart(part, 1, SECOND_ATTEMPT_MS / again.length))) failed.push(part);
  if (again.length > 0 && failed.length === 0) console.log(`SECOND ATTEMPT: ${again.flatMap(passedLate).join(' | ')}`);
}
backend.stop();
rmSync(passed, { recursive: true, force: true });
process.exit(failed.length > 0 ? 1 : 0);

function passedLate(part: number) {
  type Attempt = Record<string, { name: string; passed_on_attempt: number }>;
  const last = (JSON.parse(readFileSync(passedIn(part), 'utf8')) as Attempt[]).at(-1)!;
  return Object.values(last).flatMap(({ name, passed_on_attempt: attempt }) => (attempt > 0 ? name : []));
}
