/**
 * `npm run check -- <files or folders>`: the checks that take seconds, on these files only. Formatting and the order of
 * imports are put right; everything else is reported.
 */
import { spawn } from 'node:child_process';

import { filesIn, isSource } from './files.ts';

function run(command: string, options: string[], files: string[]): Promise<boolean> {
  if (files.length === 0) return Promise.resolve(true);
  const child = spawn(command, [...options, ...files], { stdio: 'inherit' });
  return new Promise((resolve) => child.on('close', (code) => resolve(code === 0)));
}

const files = filesIn(process.argv.slice(2));
if (files.length === 0) {
  console.error('Name the files or folders: npm run check -- src/train/plan');
  process.exit(1);
}
const scripts = files.filter((file) => /\.[jt]sx?$/.test(file));
const sources = files.filter(isSource);
/** Whether each screen has its picture is seen from the whole tables. */
const tables = files.filter((file) => /^(src\/app\/routeTable|e2e\/screens)\//.test(file));

// The first two write, so the others wait for them.
const results = [
  await run('eslint', ['--fix', '--fix-type', 'layout', '--no-warn-ignored', '--max-warnings', '0'], scripts),
  await run('prettier', ['--write', '--ignore-unknown', '--log-level', 'warn'], files),
  ...(await Promise.all([
    run('node', ['tools/checks/compiler.ts'], sources),
    run('node', ['tools/checks/imports.ts'], sources),
    run('node', ['tools/checks/screens.ts'], tables),
  ])),
];
console.log(results.every(Boolean) ? `✔ ${files.length} files` : '✘ see above');
process.exit(results.every(Boolean) ? 0 : 1);
