import { spawnSync } from 'node:child_process';
import { globSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';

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

const files = process.argv.slice(2);
const backend = await startBackend(buildWebApp());

/** A browser keeps about one busy. */
const CORES = Number(process.env.TEST_CORES) || availableParallelism();

/** What has passed so far, so that a second attempt leaves it out. */
const PASSED = `.cache/browser-tests-${process.pid}.json`;

function runTests(atOnce: number, timeout?: number): number {
  const options = [...QUIET, '--test', `--test-concurrency=${atOnce}`, `--test-rerun-failures=${PASSED}`];
  const env = { ...process.env, E2E_ADDRESS: backend.address, TEST_CORES: String(atOnce) };
  const chosen = files.length > 0 ? files : globSync('e2e/*.test.ts');
  return spawnSync('node', [...options, ...chosen], { stdio: 'inherit', env, timeout }).status ?? 1;
}

/** Where everything is broken, a whole second attempt would take hours. */
const SECOND_ATTEMPT_MS = 10 * 60_000;

let status = runTests(CORES);
if (status !== 0 && process.env.CI) {
  // A busy machine may have kept a test waiting for too long. What is broken fails again.
  status = runTests(1, SECOND_ATTEMPT_MS);
  if (status === 0) console.log(`SECOND ATTEMPT: ${passedLate().join(' | ')}`);
}
backend.stop();
rmSync(PASSED, { force: true });
process.exit(status);

function passedLate() {
  type Attempt = Record<string, { name: string; passed_on_attempt: number }>;
  const last = (JSON.parse(readFileSync(PASSED, 'utf8')) as Attempt[]).at(-1)!;
  return Object.values(last).flatMap(({ name, passed_on_attempt: attempt }) => (attempt > 0 ? name : []));
}
