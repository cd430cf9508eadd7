/**
 * `npm run phone`: the phone app's own JavaScript, from its entry file down to the calls of native modules, as iOS and
 * as Android against a backend of its own.
 *
 *   npm run phone -- --ios                       one system (or --android)
 *   npm run phone -- e2e/phone/app.test.ts       some files
 *   npm run phone -- --screens train/,signUp     the screens whose names contain one of these words
 *   npm run phone -- -t 'signs in'               the tests with this in their names
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { parseArgs } from 'node:util';

import { getConfig } from 'expo/config';

import { screens } from '../screens/index.ts';
import { startBackend } from '../support/backend.ts';
import { jestConfig, SYSTEMS } from './support/jestConfig.ts';

const { values, positionals: files } = parseArgs({
  allowPositionals: true,
  options: {
    ios: { type: 'boolean' },
    android: { type: 'boolean' },
    screens: { type: 'string' },
    test: { type: 'string', short: 't' },
  },
});
const chosen = SYSTEMS.filter((system) => values[system]);

const unknown = values.screens?.split(',').find((word) => !screens.some(({ name }) => name.includes(word)));
if (unknown) throw new Error(`No screen has "${unknown}" in its name`);

delete process.env.KELVO_HOST;
const { exp: appConfig } = getConfig(process.cwd(), { skipPlugins: true });

const backend = await startBackend();
const tests = spawn(
  process.execPath,
  [
    'node_modules/jest/bin/jest.js',
    ...(values.screens ? ['e2e/phone/screens'] : files),
    `--config=${JSON.stringify(jestConfig(chosen.length > 0 ? chosen : SYSTEMS))}`,
    `--testNamePattern=${values.screens?.replaceAll(',', '|') ?? values.test ?? ''}`,
  ],
  {
    stdio: 'inherit',
    env: {
      // West of Greenwich, where mixed-up local and UTC days show.
      TZ: 'America/New_York',
      ...process.env,
      E2E_ADDRESS: backend.address,
      PHONE_APP_CONFIG: JSON.stringify(appConfig),
    },
  },
);
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => tests.kill());
const [code] = await once(tests, 'exit');
backend.stop();
process.exit(code ?? 1);
