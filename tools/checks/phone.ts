/**
 * Proves of the phone app what can be proved without Android's and Apple's tools: both bundles in Hermes' bytecode, the
 * generated native projects, and the native code that React Native generates for its libraries.
 */
import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';

import { checkNativeProjects } from './nativeProjects.ts';

const SCRATCH = '.cache/phone';
const SYSTEMS = ['android', 'ios'];

function run(command: string) {
  const { status, stdout, stderr } = spawnSync(command, {
    shell: true,
    encoding: 'utf8',
    env: { ...process.env, CI: '1' },
  });
  if (status === 0) return;
  console.error(`${command}\n${stdout}\n${stderr}`);
  process.exit(1);
}

function expect(path: string) {
  if (existsSync(path)) return;
  console.error(`${path} is missing`);
  process.exit(1);
}

rmSync(SCRATCH, { recursive: true, force: true });

run(`expo export ${SYSTEMS.map((system) => `--platform ${system}`).join(' ')} --output-dir ${SCRATCH}/export`);
for (const system of SYSTEMS) {
  const folder = join(SCRATCH, 'export/_expo/static/js', system);
  expect(folder);
  const bundle = readdirSync(folder).find((file) => file.endsWith('.hbc'));
  expect(join(folder, bundle ?? 'a bundle in bytecode'));
}

run('expo prebuild --no-install --clean');
expect('android/app/src/main/AndroidManifest.xml');
expect('ios/Podfile');
checkNativeProjects();

for (const system of SYSTEMS) {
  run(`node node_modules/react-native/scripts/generate-codegen-artifacts.js -p . -o ${SCRATCH}/${system} -t ${system}`);
}

rmSync(SCRATCH, { recursive: true, force: true });
console.log('Bundles, native projects and generated code for Android and iOS are in order.');
