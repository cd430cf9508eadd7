/**
 * Proves of the phone app what can be proved without Android's and Apple's tools: both bundles in Hermes' bytecode, the
 * generated native projects, our own native code, what React Native generates for its libraries, and the run's card.
 */
import { exec } from 'node:child_process';
import { rmSync } from 'node:fs';
import { promisify } from 'node:util';

import { checkAndroidLibraries } from './androidLibraries.ts';
import { prepareKotlin } from './kotlin.ts';
import { checkNativeProjects } from './nativeProjects.ts';
import { checkStores } from './stores.ts';
import { checkWidget } from './widget.ts';

const SCRATCH = '.cache/phone';
const SYSTEMS = ['android', 'ios'];
const HERMES = `node_modules/hermes-compiler/hermesc/${process.platform === 'darwin' ? 'osx' : 'linux64'}-bin/hermesc`;

/** For each picture that it can't cache, Expo would look for a faster tool again, which costs more than the pictures. */
const SETTINGS = { CI: '1', EXPO_IMAGE_UTILS_NO_SHARP: '1' };

/** A new project's own number would hide that ours is left out. */
process.env.BUILD_NUMBER = '7';

const execute = promisify(exec);

/** A failure holds all that the command has said. */
async function run(command: string) {
  try {
    await execute(command, { env: { ...process.env, ...SETTINGS }, maxBuffer: Infinity });
  } catch (error) {
    const { stdout, stderr } = error as { stdout: string; stderr: string };
    throw new Error(`${command}\n${stdout}\n${stderr}`);
  }
}

/**
 * Expo would have the bytecode optimized, which takes five times as long and proves no more. Each of the bundler's workers
 * warms up a translator of its own, so that few of them do less work.
 */
async function checkBundles() {
  const platforms = SYSTEMS.map((system) => `--platform ${system}`).join(' ');
  const options = `--no-bytecode --no-minify --max-workers ${process.env.TEST_CORES ?? 2}`;
  await run(`expo export ${platforms} ${options} --output-dir ${SCRATCH}/export`);
  const compile = (system: string) =>
    run(`${HERMES} -O0 -w -emit-binary -out ${SCRATCH}/${system}.hbc ${SCRATCH}/export/_expo/static/js/${system}/*.js`);
  await Promise.all(SYSTEMS.map(compile));
}

const generate = (system: string) =>
  run(`node node_modules/react-native/scripts/generate-codegen-artifacts.js -p . -o ${SCRATCH}/${system} -t ${system}`);

async function checkGeneratedCode() {
  for (const system of SYSTEMS) await generate(system);
  checkAndroidLibraries(`${SCRATCH}/android`);
}

async function checkKotlin() {
  await run('java -version').catch(() => {
    throw new Error('Our Kotlin was not compiled: no Java found. Install it ("apt install default-jre-headless").');
  });
  await run(prepareKotlin(`${SCRATCH}/kotlin`));
}

async function checkCard() {
  const bundle = `${SCRATCH}/widget.bundle`;
  await run(`node node_modules/expo-widgets/scripts/build-bundle.mjs . ios ${bundle}`);
  checkWidget(bundle);
}

rmSync(SCRATCH, { recursive: true, force: true });

const projects = run('expo prebuild --no-install --clean');
const results = await Promise.allSettled([
  checkBundles(),
  checkCard(),
  checkGeneratedCode(),
  projects.then(checkKotlin),
  projects.then(checkNativeProjects),
  projects.then(checkStores),
]);
const failures = results.filter((result) => result.status === 'rejected').map(({ reason }) => reason as Error);
for (const { message } of new Set(failures)) console.error(message);
if (failures.length > 0) process.exit(1);

rmSync(SCRATCH, { recursive: true, force: true });
console.log('Bundles, native projects and generated code for Android and iOS are in order.');
