/**
 * `npm run phone`: the phone app's own JavaScript, from its entry file down to the calls of native modules, as iOS and
 * as Android against a backend of its own.
 *
 *   npm run phone -- --ios                       one system (or --android)
 *   npm run phone -- e2e/phone/app.test.ts       some files
 *   npm run phone -- --screens train/,signUp     the screens whose names contain one of these words
 *   npm run phone -- -t 'signs in'               the tests with this in their names
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { parseArgs } from 'node:util';

import { getConfig } from 'expo/config';

import { screens } from '../screens/index.ts';
import { startBackend } from '../support/backend.ts';
import { jestConfig, type System, SYSTEMS } from './support/jestConfig.ts';

const { values, positionals: files } = parseArgs({
  allowPositionals: true,
  options: {
    ios: { type: 'boolean' },
    android: { type: 'boolean' },
    screens: { type: 'string' },
    test: { type: 'string', short: 't' },
  },
});
const named = SYSTEMS.filter((system) => values[system]);
const systems = named.length > 0 ? named : SYSTEMS;

const unknown = values.screens?.split(',').find((word) => !screens.some(({ name }) => name.includes(word)));
if (unknown) throw new Error(`No screen has "${unknown}" in its name`);

const CORES = Number(process.env.TEST_CORES) || 4;

delete process.env.KELVO_HOST;
// West of Greenwich, where mixed-up local and UTC days show. The made-up runners have lived there as well, or it would be
// tomorrow for them in the evening.
process.env.TZ ??= 'America/New_York';
// Builds leave Health Connect out until the app reads its records. Its switch is tested all the same.
process.env.HEALTH_CONNECT ??= 'on';
const { exp: appConfig } = getConfig(process.cwd(), { skipPlugins: true });

const backend = await startBackend();
const running: ChildProcess[] = [];
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(1));
process.on('exit', () => {
  for (const tests of running) tests.kill();
  backend.stop();
});

async function test(on: readonly System[], processes: number, ...options: string[]): Promise<boolean> {
  const config = `--config=${JSON.stringify(jestConfig(on, processes))}`;
  const flags = [
    // Without the garbage collector at hand, Jest's processes would seem full after each file, and end. Without a limit
    // they would let the garbage of a hundred apps pile up first: 400 MB are in use.
    ...['--expose-gc', '--max-old-space-size=1300'],
    // Optimising their code on further threads would take more work than it saves.
    '--no-concurrent-recompilation',
  ];
  const tests = spawn(process.execPath, [...flags, 'node_modules/jest/bin/jest.js', config, ...options], {
    stdio: 'inherit',
    env: {
      ...process.env,
      E2E_ADDRESS: backend.address,
      PHONE_APP_CONFIG: JSON.stringify(appConfig),
    },
  });
  running.push(tests);
  const [code] = await once(tests, 'exit');
  return code === 0;
}

const words = values.screens?.replaceAll(',', '|') ?? values.test;
let results: boolean[];
if (words || files.length > 0) {
  const chosen = values.screens ? ['e2e/phone/screens'] : files;
  results = [await test(systems, CORES, ...chosen, `--testNamePattern=${words ?? ''}`)];
} else {
  // In a fresh clone, each process would translate the whole app. So one does it first, for both systems.
  results = [await test(systems.slice(0, 1), 1, 'e2e/phone/app.test.ts')];
  const share = Math.ceil(CORES / systems.length);
  results.push(...(await Promise.all(systems.map((system) => test([system], share)))));
}
process.exit(results.every(Boolean) ? 0 : 1);
