/**
 * Proves of the phone app what can be proved without Android's and Apple's tools: both bundles in Hermes' bytecode, the
 * generated native projects, our own native code, what React Native generates for its libraries, and the run's card.
 */
import { exec } from 'node:child_process';
import { existsSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';

import { checkAndroidLibraries } from './androidLibraries.ts';
import { prepareKotlin } from './kotlin.ts';
import { checkNativeProjects } from './nativeProjects.ts';
import { checkWidget } from './widget.ts';

const SCRATCH = '.cache/phone';
const SYSTEMS = ['android', 'ios'];

const execute = promisify(exec);

/** A failure holds all that the command has said. */
async function run(command: string) {
  try {
    await execute(command, { env: { ...process.env, CI: '1' }, maxBuffer: Infinity });
  } catch (error) {
    const { stdout, stderr } = error as { stdout: string; stderr: string };
    throw new Error(`${command}\n${stdout}\n${stderr}`);
  }
}

function expect(path: string) {
  if (!existsSync(path)) throw new Error(`${path} is missing`);
}

async function checkBundles() {
  await run(`expo export ${SYSTEMS.map((system) => `--platform ${system}`).join(' ')} --output-dir ${SCRATCH}/export`);
  for (const system of SYSTEMS) {
    const folder = join(SCRATCH, 'export/_expo/static/js', system);
    expect(folder);
    const bundle = readdirSync(folder).find((file) => file.endsWith('.hbc'));
    expect(join(folder, bundle ?? 'a bundle in bytecode'));
  }
}

const generate = (system: string) =>
  run(`node node_modules/react-native/scripts/generate-codegen-artifacts.js -p . -o ${SCRATCH}/${system} -t ${system}`);

async function checkGeneratedCode() {
  for (const system of SYSTEMS) await generate(system);
  checkAndroidLibraries(`${SCRATCH}/android`);
}

async function checkCard() {
  const bundle = `${SCRATCH}/widget.bundle`;
  await run(`node node_modules/expo-widgets/scripts/build-bundle.mjs . ios ${bundle}`);
  checkWidget(bundle);
}

rmSync(SCRATCH, { recursive: true, force: true });

await run('expo prebuild --no-install --clean');
expect('android/app/src/main/AndroidManifest.xml');
expect('ios/Podfile');

const results = await Promise.allSettled([
  checkBundles(),
  checkCard(),
  run(prepareKotlin(`${SCRATCH}/kotlin`)),
  checkGeneratedCode(),
  Promise.resolve().then(checkNativeProjects),
]);
const failures = results.filter((result) => result.status === 'rejected');
for (const { reason } of failures) console.error(reason instanceof Error ? reason.message : reason);
if (failures.length > 0) process.exit(1);

rmSync(SCRATCH, { recursive: true, force: true });
console.log('Bundles, native projects and generated code for Android and iOS are in order.');
