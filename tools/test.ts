import { spawn } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';

/** `npm test`: everything that can go wrong, the cheap checks side by side first. */
interface Check {
  name: string;
  command: string;
}

const sideBySide: Check[] = [
  { name: 'types', command: 'tsc --noEmit' },
  { name: 'types on phones', command: 'tsc --noEmit -p tsconfig.phone.json' },
  { name: 'lint', command: 'eslint . --cache --cache-location .cache/eslint/' },
  { name: 'format', command: 'prettier --check . --log-level warn --cache --cache-location .cache/prettier' },
  { name: 'imports', command: 'node tools/checks/imports.ts' },
  { name: 'React Compiler', command: 'node tools/checks/compiler.ts' },
  { name: 'table of screens', command: 'node tools/checks/screens.ts' },
  { name: 'unit and component tests', command: 'jest --maxWorkers=4' },
  { name: 'backend tests', command: 'node --test "server/**/*.test.ts"' },
];

// These need most of the machine, so each has it to itself.
const oneByOne: Check[] = [
  { name: 'browser tests', command: 'node e2e/run.ts' },
  { name: 'phone tests', command: 'node e2e/phone/run.ts' },
];
if (process.env.CI) oneByOne.push({ name: 'phone builds', command: 'node tools/checks/phone.ts' });

const AT_ONCE = 4;

// The app's package declares no module type, which Node would mention for each file that the backend shares.
process.env.NODE_OPTIONS ??= '--disable-warning=MODULE_TYPELESS_PACKAGE_JSON';

/** The whole output of each check: why a test needed a second attempt stands only there. */
const OUTPUT = '.cache/checks';
mkdirSync(OUTPUT, { recursive: true });

/** The end of the output, after the names of tests that passed at their second attempt only. */
function summaryOf(output: string): string {
  const lines = output.split('\n');
  return [...lines.slice(0, -8).filter((line) => /RETRY ERRORS|SECOND ATTEMPT/.test(line)), ...lines.slice(-8)].join(
    '\n',
  );
}

function run({ name, command }: Check): Promise<boolean> {
  const start = performance.now();
  return new Promise((resolve) => {
    const child = spawn(command, { shell: true, stdio: ['ignore', 'pipe', 'pipe'] });
    const output: Buffer[] = [];
    child.stdout.on('data', (data: Buffer) => output.push(data));
    child.stderr.on('data', (data: Buffer) => output.push(data));
    child.on('close', (code) => {
      const seconds = ((performance.now() - start) / 1000).toFixed(1);
      console.log(`\n${code === 0 ? '✔' : '✘'} ${name} (${seconds} s)`);
      const text = Buffer.concat(output).toString().trim();
      writeFileSync(`${OUTPUT}/${name}.log`, text);
      console.log(code === 0 ? summaryOf(text) : text);
      resolve(code === 0);
    });
  });
}

async function runAll(checks: Check[], atOnce: number): Promise<boolean[]> {
  const waiting = [...checks];
  const results: boolean[] = [];
  const worker = async () => {
    for (let check = waiting.shift(); check; check = waiting.shift()) results.push(await run(check));
  };
  await Promise.all(Array.from({ length: atOnce }, worker));
  return results;
}

const results = [...(await runAll(sideBySide, AT_ONCE)), ...(await runAll(oneByOne, 1))];
const failed = results.filter((passed) => !passed).length;
console.log(`\nchecks: ${results.length - failed} passed, ${failed} failed`);
process.exit(failed > 0 ? 1 : 0);
