import { spawn } from 'node:child_process';
import { mkdirSync, openSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';

/** `npm test`: everything that can go wrong. A check begins as soon as the cores that it keeps busy are free. */
interface Check {
  name: string;
  command: string;
  /** One when missing. The check finds their number in TEST_CORES. Only with it do failed tests get a second attempt. */
  cores?: number;
}

const CORES = availableParallelism();
const QUARTER = Math.max(1, Math.floor(CORES / 4));
const THIRD = Math.max(1, Math.round(CORES / 3));
const HALF = 2 * QUARTER;

/** In the order in which they begin. */
const checks: Check[] = [
  // Builds the web app first, for the screens too.
  { name: 'browser tests', command: 'node e2e/run.ts "e2e/!(screens).test.ts"', cores: HALF },
  { name: 'phone tests', command: 'node e2e/phone/run.ts', cores: HALF },
  { name: 'imports', command: 'node tools/checks/imports.ts' },
  { name: 'table of screens', command: 'node tools/checks/screens.ts' },
  { name: 'types', command: 'tsc --noEmit' },
  { name: 'types on phones', command: 'tsc --noEmit -p tsconfig.phone.json' },
  { name: 'lint', command: 'eslint . --cache --cache-location .cache/eslint/' },
  { name: 'lost promises', command: 'eslint -c tools/checks/lostPromises.js --no-inline-config src server' },
  { name: 'format', command: 'prettier --check . --log-level warn --cache --cache-location .cache/prettier' },
  { name: 'React Compiler', command: 'node tools/checks/compiler.ts' },
  // In one process, which takes half the work of one for each file.
  { name: 'backend tests', command: 'node --test --test-isolation=none "server/**/*.test.ts"' },
  {
    name: 'unit and component tests',
    // Optimising their code on further threads would take a tenth more, of cores that others want.
    command: 'node --no-concurrent-recompilation node_modules/jest/bin/jest.js --maxWorkers=$TEST_CORES',
    cores: THIRD,
  },
  { name: 'screens in the browser', command: 'node e2e/run.ts e2e/screens.test.ts', cores: QUARTER },
  ...(process.env.CI ? [{ name: 'phone builds', command: 'node tools/checks/phone.ts', cores: QUARTER }] : []),
];

// The app's package declares no module type, which Node would mention for each file that the backend shares.
process.env.NODE_OPTIONS ??= '--disable-warning=MODULE_TYPELESS_PACKAGE_JSON';

/** The large checks let those pass that soon tell of a mistake. On Linux they interrupt each other less, too. */
const PATIENTLY = process.platform === 'linux' ? 'chrt -b 0 nice' : 'nice';

/** The whole output of each check, written as it comes. */
const OUTPUT = '.cache/checks';
mkdirSync(OUTPUT, { recursive: true });

const waiting = [...checks];
/** More than there are: the checks leave some of theirs idle, and those that begin late would run on alone. */
let freeCores = 2 * CORES;
const failed: string[] = [];
const secondAttempts: string[] = [];

function beginNext() {
  while (waiting.length > 0 && (waiting[0]!.cores ?? 1) <= freeCores) run(waiting.shift()!);
}

function run({ name, command, cores }: Check) {
  const taken = cores ?? 1;
  freeCores -= taken;
  const start = performance.now();
  const file = `${OUTPUT}/${name}.log`;
  const log = openSync(file, 'w');
  const env = { ...process.env, TEST_CORES: String(taken) };
  const check = spawn(cores ? `${PATIENTLY} ${command}` : command, { shell: true, stdio: ['ignore', log, log], env });
  check.on('close', (code) => {
    const passed = code === 0;
    const lines = readFileSync(file, 'utf8').trim().split('\n');
    console.log(`\n${passed ? '✔' : '✘'} ${name} (${((performance.now() - start) / 1000).toFixed(1)} s)`);
    console.log((passed ? lines.slice(-8) : lines).join('\n'));
    if (passed) secondAttempts.push(...lines.filter((line) => /RETRY ERRORS|SECOND ATTEMPT/.test(line)));
    else failed.push(name);
    freeCores += taken;
    beginNext();
  });
}

process.on('exit', () => {
  if (secondAttempts.length > 0) console.log(`\nNeeded a second attempt:\n${secondAttempts.join('\n')}`);
  console.log(`\nchecks: ${checks.length - failed.length} passed, ${failed.length} failed`);
  for (const name of failed) console.log(`✘ ${name}`);
  if (failed.length > 0) process.exitCode = 1;
});
beginNext();
